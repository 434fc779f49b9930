/*
 * Builds the pieces of landmarks from flat faces, boxes and turned profiles, and adds them to the
 * Shape that the caller hands in. Of picks the colour for the calls that follow it, so the order
 * of calls decides what is painted how. Larger pieces rest on smaller ones: Temple and Spire start
 * from Body, which fills its walls through AddPane, tiled roofs go through Tiles, MissionGable
 * draws its rim with Rope, and Mountain hands its slope to Ridges. Pieces that can be turned are
 * mostly made around the origin first, then added with their place and turn. Glass that glows is
 * kept in a Shape of its own until AddLit changes its material.
 */
#include "contentbuilder/art/landmarks/Monuments.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::landmarks {

namespace {

// The glass reaches half to each side of x, and from low to top. The frame lies outside these
// bounds, so a pane needs half + frame on each side.
struct Pane {
  float x, half, low, top;
  float frame;  // how wide it is
};

// In a wall that looks to +z: a frame, glass, a sill that stands out, and a bar between its two wings.
void AddPane(Shape& frames, Shape& glazing, std::string_view glass, const Pane& pane, float z) {
  const auto& [x, half, low, top, frame] = pane;
  // With half 0.5 and frame 0.13, the trim reaches 0.63 to each side and the sill lies 0.13 below
  // the glass.
  const float wide = half + frame, sill = low - frame, out = z + 0.16f, bar = frame * 0.35f;
  auto Add = [](Shape& s, float left, float right, float bottom, float high, float front) {
    FaceToward(s, {{left, bottom, front}, {right, bottom, front}, {right, high, front}, {left, high, front}},
               {0, 0, 1});
  };
  // The frame is a full sheet behind the glass, not a ring. Glass at 0.02 and the bar at 0.04 lie
  // before it, since faces in one plane would flicker.
  Add(frames.Of(kTrim), x - wide, x + wide, sill, top + frame, z);
  Add(glazing.Of(glass), x - half, x + half, low, top, z + 0.02f);
  // Trim has to be picked again here: frames and glazing may be one and the same Shape, whose
  // colour the glass has just changed. The two calls after this one draw in it too.
  FaceToward(frames.Of(kTrim),
             {{x - wide, sill, z}, {x + wide, sill, z}, {x + wide, sill, out}, {x - wide, sill, out}},
             Vector3::Up());
  Add(frames, x - wide, x + wide, sill - 0.12f, sill, out);
  Add(frames, x - bar, x + bar, sill + frame, top, z + 0.04f);
}

}  // namespace

// Foot is the middle of the base. Windows counts those of the two walls along x, and the other two
// get a number that fits their length.
void Body(Shape& s, const Vector3& foot, const Vector3& size, std::string_view color, int floors, int windows,
          std::string_view glass) {
  const Vector3 half{size.x / 2, 0, size.z / 2}, edge{0.07f, 0, 0.07f};
  s.Of(color).Box(foot - half, foot + Vector3{half.x, size.y, half.z});
  // A colour that can't be parsed gives white here. The tone serves the roof panel and the plinth,
  // while the walls take the name as it is.
  const Color stone = Color::Parse(color).value_or(Color::White());
  constexpr float rim = 0.3f, above = 0.02f;  // behind which a flat roof lies lower
  s.Of(stone * Color{0.8f, 0.79f, 0.78f, 1});
  // The darker panel starts 0.3 inside the walls and floats 0.02 above the top of the box, so the
  // two don't share a plane. It is left out unless both sides are longer than 1.2, as half - 0.3
  // must exceed 0.3.
  if (const Vector3 in = half - Vector3{rim, 0, rim}, top{0, size.y + above, 0}; std::min(in.x, in.z) > rim)
    FaceToward(s,
               {foot + top + Vector3{-in.x, 0, -in.z}, foot + top + Vector3{in.x, 0, -in.z},
                foot + top + Vector3{in.x, 0, in.z}, foot + top + Vector3{-in.x, 0, in.z}},
               Vector3::Up());
  s.Of(stone * Color{0.84f, 0.83f, 0.82f, 1});
  // The plinth stands out by 0.07 and takes 12% of the height, but at most 0.4: walls 2 high get
  // 0.24, walls 5 high get 0.4.
  s.Box(foot - half - edge, foot + half + edge + Vector3{0, std::min(0.4f, size.y * 0.12f), 0});
  // Makes one wall's windows as if it looked to +z, at the distance away from the middle, and then
  // turns them around foot. Thus one piece of code serves all four walls.
  auto Side = [&](float length, float away, float turn, int count) {
    Shape panes, lit;
    // A wall 6 long with 3 windows has steps of 2 and a frame of 0.13. The frame gets thinner than
    // that once a step is below about 1.44, so that narrow windows aren't all trim.
    const float step = length / float(count), high = size.y / float(floors),
                frame = std::min(0.13f, step * 0.09f);
    for (int f = 0; f < floors; ++f)
      for (int i = 0; i < count; ++i) {
        // Windows sit in the middle of their step: for length 6 and 3 windows, x is -2, 0 and 2.
        const float x = -length / 2 + step * (float(i) + 0.5f), y = high * float(f);
        // Glass fills half of its step, and from 27% to 80% of the floor's height. Lit glass goes
        // to a Shape of its own, so that the frames around it don't glow as well.
        AddPane(panes, glass == kLit ? lit : panes, glass,
                {x, step * 0.25f, y + high * 0.27f, y + high * 0.8f, frame}, away);
      }
    s.Add(panes, foot, turn);
    AddLit(s, std::move(lit), foot, turn);
  };
  // Keeps about the same spacing on the other two walls, with at least one window. With 4 windows
  // on 8, a depth of 5 gives 2.5, which rounds to 3. The width may not be zero, since it divides.
  const int across = std::max(1, int(std::lround(float(windows) * size.z / size.x)));
  // Walls along x lie half.z from the middle, and those along z lie half.x, so length and distance
  // swap for the quarter turns. The extra 0.02 lifts the frames off the wall.
  Side(size.x, half.z + 0.02f, 0, windows);
  Side(size.x, half.z + 0.02f, 180, windows);
  Side(size.z, half.x + 0.02f, 90, across);
  Side(size.z, half.x + 0.02f, 270, across);
}

// Takes the panes by value, since it rewrites their material: a caller can pass the same Shape
// again for another turn. Colours stay as they were, and an empty Shape passes through its loop
// unchanged.
void AddLit(Shape& s, Shape panes, const Vector3& at, float turn) {
  for (Part& part : panes.parts) part.material = "art/glow";
  s.Add(panes, at, turn);
}

void StainedWindow(Shape& s, const Vector3& sill, float width, float height, float turn) {
  constexpr std::array colors = {"#FF8E6B", "#FFD35C", "#6FCBE8", "#FFB0A0", "#8FDDB4", "#C79BEA"};
  // The upright part ends at shoulder, and the point above it takes 0.8 of the width. Height
  // therefore has to be more than that. A window 1 wide and 3 high has its shoulder at 2.2 and 5
  // rows, each 0.44 high.
  const float half = width / 2, rim = 0.14f, shoulder = height - width * 0.8f;
  const int rows = std::max(2, int(std::lround(shoulder / (0.9f * half))));
  const float tall = shoulder / float(rows);
  Shape frame, glass;
  // A solid sheet whose front lies at 0.08, with the glass before it at 0.11. Where panes leave
  // gaps, this trim shows through as the bars between them.
  frame.Of(kTrim).Prism(std::array<Vector2, 5>{{{-half - rim, -rim},
                                                {half + rim, -rim},
                                                {half + rim, shoulder},
                                                {0, height + rim * 1.6f},
                                                {-half - rim, shoulder}}},
                        -0.1f, 0.08f);
  // Panes draw back by lead on the edges where they meet, which leaves bars 0.07 wide between
  // them.
  constexpr float lead = 0.035f, z = 0.11f;
  for (const int side : {0, 1}) {
    const float left = side ? lead : -half, right = side ? half : -lead;
    for (int row = 0; row < rows; ++row) {
      const float low = tall * float(row) + lead, high = tall * float(row + 1) - lead;
      // Steps of 2 keep the left side on even colours and the right on odd ones: rows take 0 and
      // 3, 2 and 5, 4 and 1, then start over. Panes beside or above each other in these rows thus
      // differ.
      FaceToward(glass.Of(colors[size_t(2 * row + 3 * side) % colors.size()]),
                 {{left, low, z}, {right, low, z}, {right, high, z}, {left, high, z}}, {0, 0, 1});
    }
    // The third corner is the inner edge of its side, so the two triangles lean together into the
    // point.
    FaceToward(glass.Of(colors[side ? 1 : 2]),
               {{left, shoulder + lead, z}, {right, shoulder + lead, z}, {side ? left : right, height, z}},
               {0, 0, 1});
  }
  s.Add(frame, sill, turn);
  AddLit(s, std::move(glass), sill, turn);
}

// The corners go a to b along the eave, then c above b and d above a. If c and d are the same
// point, the slope is a triangle.
void Tiles(Shape& s, const std::array<Vector3, 4>& slope, std::string_view color) {
  const auto& [a, b, c, d] = slope;
  // along has length 1, but up keeps the full length of the slope at right angles to the eave, so
  // a share from 0 to 1 of it runs from eave to ridge.
  const Vector3 along = (b - a).Normalized(), up = (d - a) - along * (d - a).Dot(along);
  Vector3 out = along.Cross(up).Normalized();
  // The order of the corners may give a normal that points down. Turning it up keeps the tiles on
  // the outer side of the roof.
  if (out.y < 0) out = -out;
  // in and back tell how far the ridge draws in from the two ends of the eave. With an eave of 10
  // and 2 for both, tiles halfway up lie between 1 and 9.
  const float length = (b - a).Length(), in = (d - a).Dot(along), back = (b - c).Dot(along);
  const int rows = std::max(2, int(std::lround(up.Length() / 0.62f))),
            columns = std::max(2, int(std::lround(length / 0.55f)));
  const Color tone = Color::Parse(color).value_or(Color::White());
  constexpr float lift = 0.1f;
  for (int row = 0; row < rows; ++row) {
    const float low = float(row) / float(rows), high = float(row + 1) / float(rows);
    auto At = [&](float x, float share, float above) { return a + along * x + up * share + out * above; };
    // The dark front of a row closes the step between its raised lower edge and the row below. Its
    // direction leans down the slope, so that it looks away from the ridge.
    s.Of(tone * Color{0.62f, 0.6f, 0.66f, 1});
    FaceToward(s,
               {At(in * low, low, 0), At(length - back * low, low, 0), At(length - back * low, low, lift),
                At(in * low, low, lift)},
               out - up.Normalized() * 2);
    for (int column = 0; column < columns; ++column) {
      const float left = length * float(column) / float(columns),
                  right = length * float(column + 1) / float(columns);
      // Holds x within the slope at this height first, then within the column. A column that lies
      // wholly outside gets the same edge twice, and so no width. The slope's two ends may not
      // cross, as clamp needs its bounds in order.
      auto Within = [&](float share, float x) {
        return std::clamp(std::clamp(x, in * share, length - back * share), left, right);
      };
      const float lowLeft = Within(low, left), lowRight = Within(low, right), highLeft = Within(high, left),
                  highRight = Within(high, right);
      // The lower edge is the one to test on a slope that narrows upward. A tile with a lower edge
      // but no upper one stays, as a triangle.
      if (lowRight - lowLeft < 0.01f) continue;
      const float light = 0.84f + 0.16f * Noise::Random(unsigned(column), unsigned(row + 50));
      s.Of(tone * Color{light, light, light, 1});
      // A tile falls from 0.1 above the slope at its lower edge to 0.01 at its upper one, where
      // the next row rises again. This makes the steps.
      FaceToward(s,
                 {At(lowLeft, low, lift), At(lowRight, low, lift), At(highRight, high, 0.01f),
                  At(highLeft, high, 0.01f)},
                 out);
    }
  }
}

// Lays tiles 0.2 above the plain hip roof, which stays beneath them. Both sides of the area must
// be longer than zero, as the shorter one divides the rise.
void TiledHipRoof(Shape& s, const Roof& roof) {
  HipRoof(s, roof);
  const Area& area = roof.area;
  const bool isLong = area.Width() >= area.Depth();
  // The overhang carries the same slope on below the eave. For 10 by 6 with a rise of 3 the slope
  // is 1, so an overhang of 0.5 lowers the edge by 0.5 before the 0.2 is added.
  const float half = std::min(area.Width(), area.Depth()) / 2, slope = roof.rise / half, thick = 0.2f,
              eave = roof.eave - slope * roof.overhang + thick, ridge = roof.Ridge() + thick;
  const Area low = area.Grown(roof.overhang);
  // Half the ridge's length, along the longer side: 10 by 6 gives x = 2 and z = 0. On a square
  // both are zero, and all four tops fall on one point.
  const float x = isLong ? area.Width() / 2 - half : 0, z = isLong ? 0 : area.Depth() / 2 - half;
  // Corners and tops go round in the same order, which lets one index pair each corner with its
  // end of the ridge.
  const std::array<Vector3, 4> corners = {{{low.left, eave, low.back},
                                           {low.right, eave, low.back},
                                           {low.right, eave, low.front},
                                           {low.left, eave, low.front}}},
                               tops = {{{area.MiddleX() - x, ridge, area.MiddleZ() - z},
                                        {area.MiddleX() + x, ridge, area.MiddleZ() - z},
                                        {area.MiddleX() + x, ridge, area.MiddleZ() + z},
                                        {area.MiddleX() - x, ridge, area.MiddleZ() + z}}};
  for (size_t i = 0; i < 4; ++i) {
    const size_t next = (i + 1) % 4;
    Tiles(s, {corners[i], corners[next], tops[next], tops[i]}, roof.material);
    // The cap on a hip stops 3% short of the corner.
    RidgeCap(s, tops[i], engine::Lerp(corners[i], tops[i], 0.03f), roof.material);
  }
  // Opposite entries are the two ends of the ridge in either direction, because x or z is zero.
  RidgeCap(s, tops[0], tops[2], roof.material);
}

// Tiles alone, without a body beneath. The ridge is the single point top, given twice.
void TiledPyramid(Shape& s, const Vector3& foot, float width, float height, std::string_view color) {
  const Vector3 top = foot + Vector3{0, height, 0};
  for (float turn : {0.f, 90.f, 180.f, 270.f}) {
    // The slope at +z is turned around foot, while top lies on the axis and needs no turn.
    const engine::Quaternion side = engine::Quaternion::FromEuler({0, turn, 0});
    Tiles(s,
          {foot + side * Vector3{-width / 2, 0, width / 2}, foot + side * Vector3{width / 2, 0, width / 2},
           top, top},
          color);
  }
}

// Four sides and no bottom, so it should stand on something that covers its base.
void Pyramid(Shape& s, const Vector3& foot, float width, float depth, float height, std::string_view color) {
  Vector3 top = foot + Vector3{0, height, 0}, half{width / 2, 0, depth / 2};
  std::array<Vector3, 4> corners{
      {{-half.x, 0, -half.z}, {half.x, 0, -half.z}, {half.x, 0, half.z}, {-half.x, 0, half.z}}};
  s.Of(color);
  for (size_t i = 0; i < 4; ++i) {
    Vector3 a = foot + corners[i], b = foot + corners[(i + 1) % 4];
    // The sum of two neighbouring corners points straight out from the edge between them, which
    // tells the face which way to look.
    FaceToward(s, {a, b, top}, (corners[i] + corners[(i + 1) % 4]) + Vector3{0, 0.1f, 0});
  }
}

// With radius 2 and drum 1 the curve starts at 1.15 and ends at 3.25. The drum's profile rises in
// order only if drum is more than 0.2.
void Dome(Shape& s, const Vector3& foot, float radius, std::string_view color, float drum,
          std::string_view lantern) {
  s.Of(kMarble).Lathe(foot,
                      std::array<Vector2, 4>{{{radius * 1.05f, 0},
                                              {radius * 0.98f, 0.2f},
                                              {radius * 0.98f, drum},
                                              {radius * 1.06f, drum + 0.15f}}},
                      14);
  std::vector<Vector2> curve;
  for (int i = 0; i <= 6; ++i)
    curve.push_back({radius * std::cos(float(i) * 0.2618f),
                     drum + 0.15f + radius * 1.05f * std::sin(float(i) * 0.2618f)});
  // The rounded angle leaves the last cosine just off zero. Setting it puts the last point exactly
  // on the axis and closes the dome.
  curve.back().x = 0;
  s.Of(color).Lathe(foot, curve, 14);
  s.Of(lantern).Lathe(foot + Vector3{0, drum + radius * 1.15f, 0},
                      std::array<Vector2, 4>{{{radius * 0.14f, 0},
                                              {radius * 0.14f, radius * 0.3f},
                                              {radius * 0.05f, radius * 0.42f},
                                              {0, radius * 0.8f}}},
                      8);
}

// Needs at least two columns, as their spacing is divided by columns - 1. The body behind the
// porch gets as many windows across its front.
void Temple(Shape& s, const Vector3& foot, float width, float depth, float height, int columns,
            std::string_view color, std::string_view roof) {
  for (int step = 0; step < 3; ++step) {
    // The steps stand out by 1.2, 0.8 and 0.4, and reach 1.2 further in front to carry the porch.
    // Together they are 0.6 high, which is where the floor lies.
    float more = 0.4f * float(3 - step);
    s.Of("#F6E2C4").Box(foot + Vector3{-width / 2 - more, 0.2f * float(step), -depth / 2 - more},
                        foot + Vector3{width / 2 + more, 0.2f * float(step + 1), depth / 2 + 1.2f + more});
  }
  Vector3 floor = foot + Vector3{0, 0.6f, 0};
  Body(s, floor, {width, height, depth}, color, 1, columns);
  for (int i = 0; i < columns; ++i) {
    // The outer columns stand 0.35 in from the ends: for width 6 and 4 columns, x is about -2.65,
    // -0.88, 0.88 and 2.65.
    float x = -width / 2 + 0.35f + (width - 0.7f) * float(i) / float(columns - 1);
    s.Of(kMarble).Cylinder(floor + Vector3{x, 0, depth / 2 + 0.9f}, 0.24f, height, 8);
  }
  // Lies on the columns and reaches beyond their front. The roof's eave starts 0.1 below its top,
  // so no gap opens between them.
  s.Of(kMarble).Box(floor + Vector3{-width / 2 - 0.2f, height, -depth / 2 - 0.2f},
                    floor + Vector3{width / 2 + 0.2f, height + 0.45f, depth / 2 + 1.3f});
  GableRoof(
      s, s,
      {.area = {floor.x - width / 2, floor.z - depth / 2, floor.x + width / 2, floor.z + depth / 2 + 1.2f},
       .eave = floor.y + height + 0.35f,
       .rise = width * 0.17f,
       .alongX = false,
       .overhang = 0.2f,
       .gableOverhang = 0.1f,
       .gable = color,
       .trim = kMarble,
       .material = roof});
}

void Spire(Shape& s, const Vector3& foot, float width, float height, float roof, std::string_view wall,
           std::string_view color, int floors, std::string_view glass) {
  Body(s, foot, {width, height, width}, wall, floors, 1, glass);
  // The roof is 1.12 times as wide as the walls, so it stands out by 0.12 on each side of a tower
  // 2 wide.
  const float half = width * 0.56f;
  Pyramid(s, foot + Vector3{0, height, 0}, 2 * half, 2 * half, roof, color);
  const Vector3 top = foot + Vector3{0, height, 0}, tip = top + Vector3{0, roof, 0};
  s.Of(kTrim).SoftBox(top - Vector3{half, 0.26f, half}, top + Vector3{half, 0.04f, half}, 0.06f);
  for (const float x : {-half, half})
    for (const float z : {-half, half}) {
      const Vector3 corner = top + Vector3{x, 0, z}, thick{0.15f, 0, 0.15f};
      // Gold beams run from the corners to the tip along the four edges of the pyramid.
      s.Of(kGold).Beam(corner, tip, 0.11f, 0.11f);
      s.Of(kTrim).Box(corner - thick - Vector3{0, 0.4f, 0}, corner + thick + Vector3{0, 0.4f, 0});
      Pyramid(s, corner + Vector3{0, 0.4f, 0}, 0.42f, 0.42f, 0.8f, color);
    }
  // Starts 0.2 below the tip, inside the roof, so that the rod doesn't seem to float.
  s.Of(kGold).Box(foot + Vector3{-0.04f, height + roof - 0.2f, -0.04f},
                  foot + Vector3{0.04f, height + roof + 0.6f, 0.04f});
}

// Made lying down with its face up. The quarter turn around x then brings the face to +z and what
// lay towards -z to the top, and only after that does turn apply.
void Clock(Shape& s, const Vector3& at, float radius, float turn) {
  Shape clock;
  const float hand = 0.08f * radius, edge = 1.18f * radius;
  clock.Of(kGold).Lathe({}, std::array<Vector2, 3>{{{edge, 0}, {edge, 0.1f}, {0, 0.1f}}}, 20);
  clock.Of("#FFFDF6").Lathe({}, std::array<Vector2, 3>{{{radius, 0}, {radius, 0.14f}, {0, 0.14f}}}, 20);
  // Face and hands lie in layers above the gold rim, at 0.14 and 0.2. The long hand points up and
  // the short one to +x, which is three o'clock.
  clock.Of("#4A3728").Box({-hand, 0.14f, -0.72f * radius}, {hand, 0.2f, hand});
  clock.Box({-hand, 0.14f, -hand}, {0.5f * radius, 0.2f, hand});
  s.Add(clock,
        engine::Placement(
            at, engine::Quaternion::FromEuler({0, turn, 0}) * engine::Quaternion::FromEuler({90, 0, 0}),
            Vector3::One()));
}

// Centred on the origin, with its top at 0.06: what stands on it at height zero sinks in a little.
void Lawn(Shape& s, float width, float depth, std::string_view color) {
  s.Of(color).SoftBox({-width / 2, -0.2f, -depth / 2}, {width / 2, 0.06f, depth / 2}, 0.05f);
}

// Centred on the origin. Both halves should be more than 3.4, the largest edge of a ring, or the
// inner rings would turn inside out.
void Lake(Shape& s, float halfWidth, float halfDepth) {
  constexpr int points = 40;
  auto Shore = [&](int number, float edge, float height) {
    // Bays take up to 7% off the reach. Their wave runs a whole five times around, so the shore
    // meets itself where it began.
    const float angle = 6.2832f * float(number) / points, x = std::cos(angle), z = std::sin(angle),
                bays = 1 - 0.035f * (1 + std::sin(5 * angle + 1));
    // The third power pushes the diagonals out: at 45 degrees the reach is about 1.12, which puts
    // x at 0.79 of its half instead of 0.71.
    const float reach = bays / std::cbrt(std::abs(x * x * x) + std::abs(z * z * z));  // fuller than an oval
    return Vector3{x * (halfWidth - edge) * reach, height, z * (halfDepth - edge) * reach};
  };
  struct Ring {
    std::string_view color;
    float edge, height;  // outside
  };
  constexpr float water = 0.11f;
  // Sand, foam, and water that grows deeper.
  constexpr std::array<Ring, 7> rings = {{{"#EFDDB0", 0, 0.05f},
                                          {"#D9C08C", 0.55f, 0.12f},
                                          {"#F4FDFB", 0.8f, water},
                                          {"#B4E9E2", 0.95f, water},
                                          {"#8EDADB", 1.6f, water},
                                          {"#6CC5D3", 2.4f, water},
                                          {"#55B0CB", 3.4f, water}}};
  // Each band takes its own colour and runs to the edge and height of the next ring. The first
  // climbs from 0.05 to 0.12, and the second dips to the water at 0.11.
  for (size_t ring = 0; ring < rings.size(); ++ring)
    for (int i = 0; i < points; ++i) {
      auto Out = [&](int number) { return Shore(number, rings[ring].edge, rings[ring].height); };
      s.Of(rings[ring].color);
      // The last ring has no next one, so it closes in triangles to the middle.
      if (ring + 1 == rings.size()) {
        FaceToward(s, {Out(i), Out(i + 1), {0, water, 0}}, Vector3::Up());
        continue;
      }
      auto In = [&](int number) { return Shore(number, rings[ring + 1].edge, rings[ring + 1].height); };
      FaceToward(s, {Out(i), Out(i + 1), In(i + 1), In(i)}, Vector3::Up());
    }
  for (unsigned i = 0; i < 12; ++i) {  // small waves
    // A random value of 0.5 falls on the middle of the lake, and the factors keep the waves well
    // inside the shore. They lie 0.015 above the water so as not to share its plane.
    const float x = halfWidth * (1.3f * Noise::Random(i, 1) - 0.65f),
                z = halfDepth * (1.2f * Noise::Random(i, 2) - 0.6f), wide = 0.4f + 0.5f * Noise::Random(i, 3),
                y = water + 0.015f;
    FaceToward(s.Of(i % 3 ? "#8EDADB" : "#E2F8F6"),
               {{x - wide, y, z}, {x, y, z - 0.09f}, {x + wide, y, z}, {x, y, z + 0.05f}}, Vector3::Up());
  }
}

// The bow looks to +x before it is turned. The hull has no bottom, as it sits in water.
void Boat(Shape& s, const Vector3& at, float turn) {
  constexpr std::array<Vector2, 8> outline = {{{-1.05f, -0.34f},
                                               {-0.3f, -0.5f},
                                               {0.5f, -0.42f},
                                               {1.05f, -0.18f},
                                               {1.35f, 0},
                                               {1.05f, 0.18f},
                                               {0.5f, 0.42f},
                                               {-0.3f, 0.5f}}};
  Shape boat;
  // Draws a band around the hull between two sizes of the outline at two heights. The outline
  // lacks its last stern corner, which is put in at both ends of the loop, so nine sides close the
  // ring.
  auto Around = [&](std::string_view color, const Vector2& low, const Vector2& high) {  // of size and height
    boat.Of(color);
    for (size_t i = 0; i <= outline.size(); ++i) {
      const Vector2 a = i ? outline[i - 1] : Vector2{-1.05f, 0.34f},
                    b = i < outline.size() ? outline[i] : Vector2{-1.05f, 0.34f}, out = a + b;
      FaceToward(boat,
                 {{a.x * low.x, low.y, a.y * low.x},
                  {b.x * low.x, low.y, b.y * low.x},
                  {b.x * high.x, high.y, b.y * high.x},
                  {a.x * high.x, high.y, a.y * high.x}},
                 {out.x, high.y > low.y ? 0.f : 5.f, out.y});
    }
  };
  Around("#E9624D", {0.72f, 0}, {0.97f, 0.36f});
  Around(kMarble, {1, 0.36f}, {1.02f, 0.5f});
  Around(kMarble, {1.02f, 0.5f}, {0.86f, 0.5f});
  // The upper size is zero, so the deck's sides all run to one point, slightly lower than the rim.
  Around("#C79A66", {0.86f, 0.5f}, {0, 0.4f});
  boat.Of("#8A6244").Cylinder({0.1f, 0.3f, 0}, 0.06f, 2.8f, 6);
  boat.Of("#FFFDF6").Prism(std::array<Vector2, 3>{{{-1, 0.85f}, {0.02f, 0.85f}, {0.02f, 3}}}, -0.04f, 0.04f);
  boat.Of("#FFCB3D").Prism(std::array<Vector2, 3>{{{0.2f, 0.85f}, {1.15f, 0.85f}, {0.2f, 2.6f}}}, -0.04f,
                           0.04f);
  s.Add(boat, at, turn);
}

// The way between points may not run straight up or down, because across comes from a cross
// product with up. Fewer than two points draw nothing, and the ends stay open.
void Rope(Shape& s, std::span<const Vector3> points, float radius, std::string_view color) {
  constexpr int sides = 6;
  Shape rope;
  rope.Of(color);
  auto At = [&](size_t point, int side) {
    // The direction comes from the neighbours on both sides, or from one at an end. Both stretches
    // that meet at a point use the same ring, so bends leave no gap.
    const size_t before = point > 0 ? point - 1 : 0, after = std::min(point + 1, points.size() - 1);
    const Vector3 along = (points[after] - points[before]).Normalized(),
                  across = Vector3::Up().Cross(along).Normalized(), up = along.Cross(across);
    const float angle = 6.2832f * float(side % sides) / sides;
    return points[point] + (across * std::cos(angle) + up * std::sin(angle)) * radius;
  };
  for (size_t i = 1; i < points.size(); ++i)
    for (int side = 0; side < sides; ++side) {
      const Vector3 a = At(i - 1, side), b = At(i - 1, side + 1), c = At(i, side + 1), d = At(i, side);
      FaceToward(rope, {a, b, c, d}, (a + b) * 0.5f - points[i - 1]);
    }
  // Neighbouring sides meet at 60 degrees, within the 75 given here. Smoothing the rope before it
  // is added leaves the rest of s alone.
  SmoothNormals(rope, 75);
  s.Add(rope);
}

// Foot is the middle of the base at the front, and the wall reaches back by deep. With half 3 and
// high 4, it is 4 high in the middle and 2 at its ends.
void MissionGable(Shape& s, const Vector3& foot, float half, float high, float deep) {
  constexpr int bends = 36;
  auto At = [&](int bend) {  // steps, each in a curve of its own
    const float along = 2 * float(bend) / bends - 1, away = std::abs(along);
    // The three curves meet at 0.84 and 0.66 of the height. 0.1765 is just over 0.42 squared,
    // which keeps the root from going negative, and max does the same for rounding at the outer
    // end.
    const float up = away < 0.42f ? 0.84f + 0.16f * std::sqrt(1 - away * away / 0.1765f)
                     : away < 0.72f
                         ? 0.66f + 0.18f * std::pow((0.72f - away) / 0.3f, 2.2f)
                         : 0.5f + 0.16f * std::sqrt(std::max(0.f, 1 - std::pow((away - 0.72f) / 0.28f, 2.f)));
    return Vector2{half * along, high * up};
  };
  Shape gable;
  std::vector<Vector3> edge;
  for (int i = 0; i <= bends; ++i) edge.push_back({At(i).x, At(i).y, 0});
  // The front is cut into upright strips, since the outline as a whole bends inward.
  for (int i = 0; i < bends; ++i)
    gable.Of("#FFF1D8").Prism(std::array<Vector2, 4>{{{At(i).x, 0}, {At(i + 1).x, 0}, At(i + 1), At(i)}},
                              -deep, 0);
  for (float z : {-deep, 0.f}) {
    // One list of points serves both rims, as only its depth changes.
    for (Vector3& point : edge) point.z = z;
    Rope(gable, edge, 0.17f, "#F0A56C");
  }
  s.Add(gable, foot);
}

// The nose looks to +z, with the tail's small wing at the other end.
void Plane(Shape& s, const Vector3& at, float turn) {
  Shape plane;
  plane.Of("#F5B83D").SoftBox({-0.2f, 0.1f, -1.1f}, {0.2f, 0.5f, 1.1f}, 0.08f);
  plane.Of("#FFFDF6").Box({-1.2f, 0.28f, -0.2f}, {1.2f, 0.38f, 0.4f});
  plane.Box({-0.5f, 0.4f, -1.1f}, {0.5f, 0.48f, -0.75f});
  s.Add(plane, at, turn);
}

void FerrisWheel(Shape& s, const Vector3& foot, float radius) {
  // The lowest point of the wheel is 1.2 above the foot, and a cabin hangs 0.7 below its point, so
  // 0.5 stays free.
  Vector3 hub = foot + Vector3{0, radius + 1.2f, 0};
  for (float side : {-1.f, 1.f}) {
    s.Of(kMarble).Beam(foot + Vector3{side * radius * 0.5f, 0, -0.5f}, hub, 0.22f, 0.22f);
    s.Beam(foot + Vector3{side * radius * 0.5f, 0, 0.5f}, hub, 0.22f, 0.22f);
  }
  constexpr int cabins = 12;
  constexpr std::array colors = {"#F2786B", "#F5B83D", "#2BA59A", "#559FCB"};
  for (int i = 0; i < cabins; ++i) {
    // Steps of 30 degrees, so that point 12 falls back on point 0 and closes the rim.
    auto Point = [&](int k) {
      return hub + Vector3{std::cos(float(k) * 0.5236f) * radius, std::sin(float(k) * 0.5236f) * radius, 0};
    };
    s.Of(kMarble).Beam(hub, Point(i), 0.08f, 0.08f);
    s.Beam(Point(i), Point(i + 1), 0.12f, 0.12f);
    // Boxes are placed by their point and not turned with the spoke, so cabins hang upright all
    // the way round.
    s.Of(colors[size_t(i) % 4])
        .SoftBox(Point(i) + Vector3{-0.32f, -0.7f, -0.3f}, Point(i) + Vector3{0.32f, -0.15f, 0.3f}, 0.08f);
  }
}

// Slope holds shares of radius and height, from the foot up. It needs at least one entry more than
// cover, since each colour fills the stretch between two rings.
void Ridges(Shape& s, const Vector3& foot, const Vector2& size, std::span<const Vector2> slope,
            std::span<const std::string_view> cover, unsigned seed) {
  constexpr int ridges = 8;
  constexpr float narrow = 0.86f;
  auto At = [&](size_t ring, int side) {
    // Odd sides are valleys, drawn in to 0.86 of the reach. They are also lowered, except at the
    // foot and in the last two rings: with six rings, those numbered 1 to 3. The seed only turns
    // the whole, as an angle in radians.
    const bool isValley = side % 2 != 0, isSlope = ring > 0 && ring + 2 < slope.size();
    const float angle = 3.1416f * float(side) / ridges + float(seed),
                away = slope[ring].x * size.x * (isValley ? narrow : 1),
                drop = isValley && isSlope ? 0.06f : 0;
    return foot + Vector3{std::cos(angle) * away, (slope[ring].y - drop) * size.y, std::sin(angle) * away};
  };
  for (size_t ring = 0; ring < cover.size(); ++ring)
    for (int side = 0; side < 2 * ridges; ++side) {
      const Vector3 a = At(ring, side), b = At(ring, side + 1), c = At(ring + 1, side + 1),
                    d = At(ring + 1, side), out = (a + b) * 0.5f - foot;
      s.Of(cover[ring]);
      // The four corners seldom lie in one plane, so they are drawn as two triangles. Where the
      // next ring is a single point, c and d are the same and the second one is left out.
      FaceToward(s, {a, b, c}, {out.x, 1, out.z});
      if (slope[ring + 1].x > 0) FaceToward(s, {a, c, d}, {out.x, 1, out.z});
    }
}

// The six rings and five colours here have to stay in step.
void Mountain(Shape& s, const Vector3& foot, float radius, float height, unsigned seed) {
  constexpr std::array<Vector2, 6> slope = {
      {{1, 0}, {0.76f, 0.2f}, {0.5f, 0.46f}, {0.36f, 0.63f}, {0.14f, 0.92f}, {0, 1}}};
  constexpr std::array<std::string_view, 5> cover = {"#8DB56B", "#93A39C", "#93A39C", "#F7FAFB", "#F7FAFB"};
  Ridges(s, foot, {radius, height}, slope, cover, seed);
  for (unsigned i = 0; i < 9; ++i) {
    // Nine trees 0.7 apart span 5.6, less than a full turn, so the last doesn't reach the first.
    // The seed turns them along with the ridges.
    float angle = float(i) * 0.7f + float(seed);
    s.Add(land::Tree("pine", seed + i, 6),
          foot + Vector3{std::cos(angle) * radius * 0.95f, 0, std::sin(angle) * radius * 0.95f}, 0, 0.35f);
  }
}

// In coat and hat, with one hand up.
void Statue(Shape& s, const Vector3& foot, float height, std::string_view color) {
  // All measures are shares of the height. The hat ends at 0.98 of it.
  const float h = height;
  s.Of(color).Lathe(foot,
                    std::array<Vector2, 5>{{{h * 0.13f, 0},
                                            {h * 0.1f, h * 0.36f},
                                            {h * 0.14f, h * 0.6f},
                                            {h * 0.09f, h * 0.7f},
                                            {0, h * 0.72f}}},
                    9);
  // The hand on the +x side goes up to 0.86 of the height and the other hangs at 0.36. Both reach
  // a little forward.
  for (const auto& [side, hand] : {std::pair{1.f, 0.86f}, {-1.f, 0.36f}})
    s.Beam(foot + Vector3{side * h * 0.11f, h * 0.63f, 0},
           foot + Vector3{side * h * 0.24f, h * hand, h * 0.08f}, h * 0.07f, h * 0.07f);
  s.Ball(foot + Vector3{0, h * 0.8f, 0}, {h * 0.09f, h * 0.1f, h * 0.09f}, 8);
  s.Lathe(foot + Vector3{0, h * 0.85f, 0},
          std::array<Vector2, 4>{
              {{h * 0.16f, 0}, {h * 0.09f, h * 0.03f}, {h * 0.08f, h * 0.12f}, {0, h * 0.13f}}},
          9);
}

void Fountain(Shape& s, const Vector3& foot) {
  // The profile climbs the outside, crosses the rim and goes down inside to 0.25, below the water.
  s.Of(kStone).Lathe(foot, std::array<Vector2, 4>{{{1.6f, 0}, {1.7f, 0.45f}, {1.45f, 0.45f}, {1.45f, 0.25f}}},
                     16);
  // Water reaches 1.5, past the inner wall at 1.45, so its edge is hidden in the stone.
  s.Of(kWater).Lathe(foot, std::array<Vector2, 2>{{{1.5f, 0.32f}, {0, 0.32f}}}, 16);
  // The stem starts at 0.3, just under the water, and widens into a bowl whose middle is hollowed
  // to 1.25.
  s.Of(kStone).Lathe(
      foot, std::array<Vector2, 5>{{{0.18f, 0.3f}, {0.14f, 1.1f}, {0.7f, 1.35f}, {0.6f, 1.35f}, {0, 1.25f}}},
      12);
  s.Of("#D6EEF5").Ball(foot + Vector3{0, 1.6f, 0}, {0.12f, 0.4f, 0.12f}, 6);
}

}  // namespace content::landmarks
