/*
 * Builds landmarks and scenery from boxes, lathed outlines, beams and single faces, most of them
 * appended to a Shape that the caller passes in. Larger pieces use smaller ones: Temple and Spire
 * start from Body, Mountain goes through Ridges, and Bridge lays a Lake and a Boat before its
 * road, towers and cables. Parts that have to be turned are modelled around their own origin first
 * and then added with a placement. Of sets the colour for what is drawn after it, so the order of
 * calls matters.
 */
#include "contentbuilder/art/Monuments.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Plants.h"

namespace content {

void Body(Shape& s, const Vector3& foot, const Vector3& size, std::string_view color, int floors, int windows,
          std::string_view glass) {
  Vector3 half{size.x / 2, 0, size.z / 2}, edge{0.07f, 0, 0.07f};
  s.Of(color).Box(foot - half, foot + Vector3{half.x, size.y, half.z});
  const Color stone = Color::Parse(color).value_or(Color::White());
  constexpr float rim = 0.3f, above = 0.02f;  // behind which a flat roof lies lower
  s.Of(stone * Color{0.8f, 0.79f, 0.78f, 1});
  // Walls up to 1.2 wide get no inner roof, since half of that less the rim leaves just 0.3. The
  // face lies 0.02 above the box, as two faces in one plane would flicker.
  if (const Vector3 in = half - Vector3{rim, 0, rim}, top{0, size.y + above, 0}; std::min(in.x, in.z) > rim)
    FaceToward(s,
               {foot + top + Vector3{-in.x, 0, -in.z}, foot + top + Vector3{in.x, 0, -in.z},
                foot + top + Vector3{in.x, 0, in.z}, foot + top + Vector3{-in.x, 0, in.z}},
               Vector3::Up());
  s.Of(stone * Color{0.84f, 0.83f, 0.82f, 1});
  // The plinth takes 12 % of the height but at most 0.4: a wall 2 high gets 0.24.
  s.Box(foot - half - edge, foot + half + edge + Vector3{0, std::min(0.4f, size.y * 0.12f), 0});
  // Draws the windows of one wall as if it faced +z, with the middle of the building at x = 0, and
  // then turns them about foot. So away is half the depth for front and back, but half the width
  // for the two sides.
  auto Side = [&](float length, float away, float turn, int count) {
    Shape panes;
    float step = length / float(count), high = size.y / float(floors), frame = std::min(0.13f, step * 0.09f);
    // The glass is half a step wide and reaches from 27 to 80 % of the floor's height. A positive
    // more widens it on all four sides, which gives the frame.
    auto Pane = [&](float x, float y, float more, float z) {
      float wide = step * 0.25f + more, low = y + high * 0.27f - more, top = y + high * 0.8f + more;
      FaceToward(panes, {{x - wide, low, z}, {x + wide, low, z}, {x + wide, top, z}, {x - wide, top, z}},
                 {0, 0, 1});
    };
    for (int f = 0; f < floors; ++f) {
      for (int i = 0; i < count; ++i) {
        float x = -length / 2 + step * (float(i) + 0.5f), y = high * float(f);
        // Frame, glass and bar lie 0.02 apart from back to front, so that each covers the one
        // before without flickering.
        panes.Of(kTrim), Pane(x, y, frame, away);
        panes.Of(glass), Pane(x, y, 0, away + 0.02f);
        const float wide = step * 0.25f + frame, sill = y + high * 0.27f - frame, out = away + 0.16f;
        panes.Of(kTrim);
        FaceToward(
            panes,
            {{x - wide, sill, away}, {x + wide, sill, away}, {x + wide, sill, out}, {x - wide, sill, out}},
            Vector3::Up());
        FaceToward(panes,
                   {{x - wide, sill - 0.12f, out},
                    {x + wide, sill - 0.12f, out},
                    {x + wide, sill, out},
                    {x - wide, sill, out}},
                   {0, 0, 1});
        const float bar = frame * 0.35f, low = sill + frame, top = y + high * 0.8f;  // between its two wings
        FaceToward(panes,
                   {{x - bar, low, away + 0.04f},
                    {x + bar, low, away + 0.04f},
                    {x + bar, top, away + 0.04f},
                    {x - bar, top, away + 0.04f}},
                   {0, 0, 1});
      }
    }
    s.Add(panes, foot, turn);
  };
  // Keeps the spacing alike around the corner: 6 windows on a house of 12 by 8 give 4 on its side.
  // Even a very narrow side gets one.
  int across = std::max(1, int(std::lround(float(windows) * size.z / size.x)));
  Side(size.x, half.z + 0.02f, 0, windows);
  Side(size.x, half.z + 0.02f, 180, windows);
  Side(size.z, half.x + 0.02f, 90, across);
  Side(size.z, half.x + 0.02f, 270, across);
}

void Pyramid(Shape& s, const Vector3& foot, float width, float depth, float height, std::string_view color) {
  Vector3 top = foot + Vector3{0, height, 0}, half{width / 2, 0, depth / 2};
  std::array<Vector3, 4> corners{
      {{-half.x, 0, -half.z}, {half.x, 0, -half.z}, {half.x, 0, half.z}, {-half.x, 0, half.z}}};
  s.Of(color);
  for (size_t i = 0; i < 4; ++i) {
    Vector3 a = foot + corners[i], b = foot + corners[(i + 1) % 4];
    // Two neighbouring corners added together point out through the middle of their side, which
    // tells FaceToward where the outside is.
    FaceToward(s, {a, b, top}, (corners[i] + corners[(i + 1) % 4]) + Vector3{0, 0.1f, 0});
  }
}

void Dome(Shape& s, const Vector3& foot, float radius, std::string_view color, float drum,
          std::string_view lantern) {
  s.Of(kMarble).Lathe(foot,
                      std::array<Vector2, 4>{{{radius * 1.05f, 0},
                                              {radius * 0.98f, 0.2f},
                                              {radius * 0.98f, drum},
                                              {radius * 1.06f, drum + 0.15f}}},
                      14);
  std::vector<Vector2> curve;
  // Six steps of 0.2618, or 15 degrees, make a quarter circle from the rim to the top.
  for (int i = 0; i <= 6; ++i)
    curve.push_back({radius * std::cos(float(i) * 0.2618f),
                     drum + 0.15f + radius * 1.05f * std::sin(float(i) * 0.2618f)});
  // The cosine of 1.5708 is a hair below zero, so the last point is set on the axis itself to
  // close the top.
  curve.back().x = 0;
  s.Of(color).Lathe(foot, curve, 14);
  s.Of(lantern).Lathe(foot + Vector3{0, drum + radius * 1.15f, 0},
                      std::array<Vector2, 4>{{{radius * 0.14f, 0},
                                              {radius * 0.14f, radius * 0.3f},
                                              {radius * 0.05f, radius * 0.42f},
                                              {0, radius * 0.8f}}},
                      8);
}

// Needs at least two columns, as their spacing divides by columns - 1. The same number is used for
// the windows behind them. The steps, the beam and the roof reach further out toward +z, where the
// columns stand.
void Temple(Shape& s, const Vector3& foot, float width, float depth, float height, int columns,
            std::string_view color, std::string_view roof) {
  for (int step = 0; step < 3; ++step) {
    float more = 0.4f * float(3 - step);
    s.Of("#F6E2C4").Box(foot + Vector3{-width / 2 - more, 0.2f * float(step), -depth / 2 - more},
                        foot + Vector3{width / 2 + more, 0.2f * float(step + 1), depth / 2 + 1.2f + more});
  }
  Vector3 floor = foot + Vector3{0, 0.6f, 0};
  Body(s, floor, {width, height, depth}, color, 1, columns);
  for (int i = 0; i < columns; ++i) {
    // The outer columns stand 0.35 in from the corners: at a width of 8, five of them go from
    // -3.65 to 3.65 in steps of 1.825.
    float x = -width / 2 + 0.35f + (width - 0.7f) * float(i) / float(columns - 1);
    s.Of(kMarble).Cylinder(floor + Vector3{x, 0, depth / 2 + 0.9f}, 0.24f, height, 8);
  }
  s.Of(kMarble).Box(floor + Vector3{-width / 2 - 0.2f, height, -depth / 2 - 0.2f},
                    floor + Vector3{width / 2 + 0.2f, height + 0.45f, depth / 2 + 1.3f});
  // The eave lies 0.1 below the top of the beam, so that no gap opens between them. With the ridge
  // along z, a gable looks out over the columns.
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

// A square tower with one window per side on each floor, whose roof juts out by 6 % of the width
// all around. The gold pole starts 0.2 below the tip, so that it is rooted in the roof.
void Spire(Shape& s, const Vector3& foot, float width, float height, float roof, std::string_view wall,
           std::string_view color, int floors) {
  Body(s, foot, {width, height, width}, wall, floors, 1, "#6F8FA0");
  Pyramid(s, foot + Vector3{0, height, 0}, width * 1.12f, width * 1.12f, roof, color);
  s.Of(kGold).Box(foot + Vector3{-0.04f, height + roof - 0.2f, -0.04f},
                  foot + Vector3{0.04f, height + roof + 0.6f, 0.04f});
}

// The clock is modelled lying on its back, because Lathe turns outlines about y. The rotations
// apply from right to left: the first raises it, so that the face looks to +z and the long hand,
// which lay toward -z, points up; the second turns it to its wall.
void Clock(Shape& s, const Vector3& at, float radius, float turn) {
  Shape clock;
  const float hand = 0.08f * radius, edge = 1.18f * radius;
  clock.Of(kGold).Lathe({}, std::array<Vector2, 3>{{{edge, 0}, {edge, 0.1f}, {0, 0.1f}}}, 20);
  clock.Of("#FFFDF6").Lathe({}, std::array<Vector2, 3>{{{radius, 0}, {radius, 0.14f}, {0, 0.14f}}}, 20);
  clock.Of("#4A3728").Box({-hand, 0.14f, -0.72f * radius}, {hand, 0.2f, hand});
  clock.Box({-hand, 0.14f, -hand}, {0.5f * radius, 0.2f, hand});
  s.Add(clock,
        engine::Placement(
            at, engine::Quaternion::FromEuler({0, turn, 0}) * engine::Quaternion::FromEuler({90, 0, 0}),
            Vector3::One()));
}

void Lawn(Shape& s, float width, float depth, std::string_view color) {
  s.Of(color).SoftBox({-width / 2, -0.2f, -depth / 2}, {width / 2, 0.06f, depth / 2}, 0.05f);
}

// Three layers, each smaller and 0.03 higher than the last, leave rims 0.7 and 0.4 wide around the
// water. Both halves must be greater than 1.1, which the innermost layer takes off.
void Lake(Shape& s, float halfWidth, float halfDepth) {
  auto Layer = [&](std::string_view color, float edge, float height) {
    std::array<Vector2, 32> shore;
    for (size_t i = 0; i < shore.size(); ++i) {
      const float angle = 6.2832f * float(i) / float(shore.size()), x = std::cos(angle), z = std::sin(angle);
      // Puts the point where the cubes of x and z add up to 1. On the axes nothing changes, but at
      // 45 degrees reach is 1.12, and the shore lies at 0.79 of each half instead of 0.71.
      const float reach = 1 / std::cbrt(std::abs(x * x * x) + std::abs(z * z * z));  // fuller than an oval
      shore[i] = Vector2{x * (halfWidth - edge), z * (halfDepth - edge)} * reach;
    }
    Shape layer;
    layer.Of(color).Prism(shore, -height, 0.2f);
    // Once the prism lies flat, its side at -height is on top and the one at 0.2 is below the
    // ground.
    s.Add(layer, engine::Placement({}, engine::Quaternion::FromEuler({90, 0, 0}), Vector3::One()));
  };
  Layer("#E3D3A8", 0, 0.05f);
  Layer("#A9DDEA", 0.7f, 0.08f);
  Layer(kWater, 1.1f, 0.11f);
}

void Boat(Shape& s, const Vector3& at, float turn) {
  Shape boat, hull;
  hull.Of("#F2786B").Lathe({}, std::array<Vector2, 4>{{{0.3f, 0}, {0.55f, 0.35f}, {0.45f, 0.35f}, {0, 0.2f}}},
                           12);
  boat.Add(hull, engine::Placement({}, {}, {2, 1, 1}));
  boat.Of(kMarble).Prism(std::array<Vector2, 3>{{{-0.1f, 0.6f}, {0.9f, 0.6f}, {-0.1f, 2.4f}}}, -0.04f, 0.04f);
  boat.Of("#8A6244").Cylinder({-0.15f, 0.2f, 0}, 0.06f, 2.3f, 6);
  s.Add(boat, at, turn);
}

// A tower of stone, through whose pointed arches a road leads along x.
static Shape Gate(const BridgeLook& look) {
  constexpr float half = 1.9f, wall = 0.5f, thick = 0.55f;
  // There is one pier more than there are arches. With two arches, wide is (3.8 - 0.5) / 2 = 1.65,
  // and the last pier ends exactly at 1.9. Arches must not be 0 here, which Bridge checks before
  // it calls.
  const float foot = look.height * 0.56f, top = foot + 1.5f, wide = (2 * half - wall) / float(look.arches);
  Shape gate;
  gate.Of(look.tower);
  for (int i = 0; i <= look.arches; ++i) {
    const float x = wide * float(i) - half;
    gate.Box({x, 0, -thick}, {x + wall, top, thick});
    if (i == look.arches) break;
    // Two triangles fill the upper corners of the opening and meet above its middle, which leaves
    // the pointed arch.
    const float left = x + wall, right = x + wide, middle = (left + right) / 2;
    gate.Prism(std::array<Vector2, 3>{{{left, foot}, {middle, top}, {left, top}}}, -thick, thick);
    gate.Prism(std::array<Vector2, 3>{{{right, foot}, {right, top}, {middle, top}}}, -thick, thick);
  }
  gate.Box({-half, top, -thick}, {half, look.height, thick});
  for (float y : {top + 0.2f, look.height})
    gate.Of(kStone).Box({-half - 0.15f, y, -thick - 0.15f}, {half + 0.15f, y + 0.3f, thick + 0.15f});
  // The openings were built looking along z; a quarter turn lets the road through.
  return gate.Moved({}, 90);
}

Shape Bridge(const BridgeLook& look) {
  Shape s;
  constexpr float half = 11;
  Lake(s, half, 6);
  Boat(s, {0.6f, 0.1f, 3.4f}, 25);
  constexpr float deck = 2.2f;
  for (float side : {-1.f, 1.f})
    s.Of(kStone).Prism(std::array<Vector2, 3>{{{side < 0 ? -half : half - 3, 0},
                                               {side < 0 ? -half + 3 : half, 0},
                                               {side < 0 ? -half + 3 : half - 3, deck}}},
                       -1.2f, 1.2f);
  for (float side : {-1.f, 1.f}) {
    const Vector3 foot{side * half, -0.02f, 0}, top{side * (half - 3), deck - 0.1f, 0}, up{0, 0.17f, 0};
    s.Of(look.deck).Beam(foot, top, 2.6f, 0.2f);
    s.Of("#F4EFE6").Beam(foot + up, top + up, 0.12f, 0.02f);
  }
  s.Of(look.deck).Box({-half + 3, deck - 0.25f, -1.3f}, {half - 3, deck, 1.3f});
  s.Of("#F4EFE6").Box({-half + 3, deck, -0.06f}, {half - 3, deck + 0.02f, 0.06f});
  float first = look.towers == 2 ? 4.2f : 0;
  for (float x : {-first, first}) {
    for (float z : {-1.45f, 1.45f}) {
      // At 0.13 it lies just above the lake's top layer, which is at 0.11 and would hide it
      // otherwise.
      s.Of("#A9DDEA").Lathe({x, 0.13f, z}, std::array<Vector2, 2>{{{1.05f, 0}, {0, 0}}}, 12);  // foam
      if (!look.arches) s.Of(look.tower).Box({x - 0.5f, 0, z - 0.42f}, {x + 0.5f, look.height, z + 0.42f});
    }
    // Without arches, the two legs above are tied by a crossbeam, which takes its colour from
    // their last call of Of.
    if (look.arches)
      s.Add(Gate(look), {x, 0, 0});
    else
      s.Box({x - 0.45f, look.height * 0.72f, -1.2f}, {x + 0.45f, look.height - 0.1f, 1.2f});
    // A single tower has x = 0 both times and would be drawn twice.
    if (look.towers == 1) break;
  }
  for (float z : {-1.45f, 1.45f}) {
    // Eight straight beams follow a parabola. The factor 4 * share * (1 - share) is 1 halfway, so
    // sag is how far the middle hangs below a straight line. Inner points get a hanger down to the
    // deck if they are more than 0.3 above it.
    auto Cable = [&](float from, float to, float fromY, float toY, float sag) {
      Vector3 last{from, fromY, z};
      for (int i = 1; i <= 8; ++i) {
        float share = float(i) / 8;
        Vector3 next{from + (to - from) * share,
                     fromY + (toY - fromY) * share - sag * 4 * share * (1 - share), z};
        s.Of(look.cable).Beam(last, next, 0.12f, 0.12f);
        if (i < 8 && next.y > deck + 0.3f)
          s.Box({next.x - 0.03f, deck, z - 0.03f}, {next.x + 0.03f, next.y, z + 0.03f});
        last = next;
      }
    };
    // The outer cables end at x = -8 and 8, where the ramps meet the deck. The middle one, drawn
    // only between two towers, sags to deck + 0.8 however high they are.
    Cable(-half + 3, -first, deck + 0.2f, look.height - 0.2f, 1);
    if (look.towers == 2)
      Cable(-first, first, look.height - 0.2f, look.height - 0.2f, look.height - deck - 1);
    Cable(first, half - 3, look.height - 0.2f, deck + 0.2f, 1);
  }
  return s;
}

void Plane(Shape& s, const Vector3& at, float turn) {
  Shape plane;
  plane.Of("#F5B83D").SoftBox({-0.2f, 0.1f, -1.1f}, {0.2f, 0.5f, 1.1f}, 0.08f);
  plane.Of("#FFFDF6").Box({-1.2f, 0.28f, -0.2f}, {1.2f, 0.38f, 0.4f});
  plane.Box({-0.5f, 0.4f, -1.1f}, {0.5f, 0.48f, -0.75f});
  s.Add(plane, at, turn);
}

void FerrisWheel(Shape& s, const Vector3& foot, float radius) {
  // The lowest cabin hangs at 1.2 and reaches 0.7 further down, which leaves 0.5 above the ground.
  Vector3 hub = foot + Vector3{0, radius + 1.2f, 0};
  for (float side : {-1.f, 1.f}) {
    s.Of(kMarble).Beam(foot + Vector3{side * radius * 0.5f, 0, -0.5f}, hub, 0.22f, 0.22f);
    s.Beam(foot + Vector3{side * radius * 0.5f, 0, 0.5f}, hub, 0.22f, 0.22f);
  }
  constexpr int cabins = 12;
  constexpr std::array colors = {"#F2786B", "#F5B83D", "#2BA59A", "#559FCB"};
  for (int i = 0; i < cabins; ++i) {
    // 0.5236 is 30 degrees, so Point(12) falls on Point(0) and the last beam closes the rim. The
    // cabins are only shifted to these points, not turned, and so hang upright.
    auto Point = [&](int k) {
      return hub + Vector3{std::cos(float(k) * 0.5236f) * radius, std::sin(float(k) * 0.5236f) * radius, 0};
    };
    s.Of(kMarble).Beam(hub, Point(i), 0.08f, 0.08f);
    s.Beam(Point(i), Point(i + 1), 0.12f, 0.12f);
    s.Of(colors[size_t(i) % 4])
        .SoftBox(Point(i) + Vector3{-0.32f, -0.7f, -0.3f}, Point(i) + Vector3{0.32f, -0.15f, 0.3f}, 0.08f);
  }
}

// Rings lead from the foot to the summit. Slope gives their distance and height as shares of size,
// and cover colours the bands between them, so slope needs at least one entry more than cover. The
// seed is used as an angle in radians that turns the whole hill.
void Ridges(Shape& s, const Vector3& foot, const Vector2& size, std::span<const Vector2> slope,
            std::span<const std::string_view> cover, unsigned seed) {
  constexpr int ridges = 8;
  constexpr float narrow = 0.86f;
  auto At = [&](size_t ring, int side) {
    // Odd sides are valleys: nearer to the middle on every ring, but lowered only between the
    // first ring and the last two, so that the foot stays on the ground and the peak keeps its
    // height. Of six rings, these are 1, 2 and 3.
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
      FaceToward(s, {a, b, c}, {out.x, 1, out.z});
      // Where the next ring has shrunk to a point, c and d coincide and this triangle would have
      // no area.
      if (slope[ring + 1].x > 0) FaceToward(s, {a, c, d}, {out.x, 1, out.z});
    }
}

// Six rings make five bands, with white from 63 % of the height upward. The seed turns the ring of
// pines together with the ridges, and gives each tree a seed of its own.
void Mountain(Shape& s, const Vector3& foot, float radius, float height, unsigned seed) {
  constexpr std::array<Vector2, 6> slope = {
      {{1, 0}, {0.76f, 0.2f}, {0.5f, 0.46f}, {0.36f, 0.63f}, {0.14f, 0.92f}, {0, 1}}};
  constexpr std::array<std::string_view, 5> cover = {"#8DB56B", "#93A39C", "#93A39C", "#F7FAFB", "#F7FAFB"};
  Ridges(s, foot, {radius, height}, slope, cover, seed);
  for (unsigned i = 0; i < 9; ++i) {
    float angle = float(i) * 0.7f + float(seed);
    s.Add(Tree("pine", seed + i, 6),
          foot + Vector3{std::cos(angle) * radius * 0.95f, 0, std::sin(angle) * radius * 0.95f}, 0, 0.35f);
  }
}

void Statue(Shape& s, const Vector3& foot, float height, std::string_view color) {
  float h = height;
  s.Of(color).Lathe(foot,
                    std::array<Vector2, 5>{{{h * 0.17f, 0},
                                            {h * 0.13f, h * 0.45f},
                                            {h * 0.11f, h * 0.6f},
                                            {h * 0.13f, h * 0.74f},
                                            {h * 0.05f, h * 0.8f}}},
                    10);
  // The head spans 0.8 to 0.96 of the height, so it sits right on the neck.
  s.Ball(foot + Vector3{0, h * 0.88f, 0}, {h * 0.07f, h * 0.08f, h * 0.07f}, 8);
}

void Fountain(Shape& s, const Vector3& foot) {
  s.Of(kStone).Lathe(foot, std::array<Vector2, 4>{{{1.6f, 0}, {1.7f, 0.45f}, {1.45f, 0.45f}, {1.45f, 0.25f}}},
                     16);
  // The water reaches 0.05 into the wall, whose inner side is at 1.45, so no gap shows at its
  // edge.
  s.Of(kWater).Lathe(foot, std::array<Vector2, 2>{{{1.5f, 0.32f}, {0, 0.32f}}}, 16);
  s.Of(kStone).Lathe(
      foot, std::array<Vector2, 5>{{{0.18f, 0.3f}, {0.14f, 1.1f}, {0.7f, 1.35f}, {0.6f, 1.35f}, {0, 1.25f}}},
      12);
  s.Of("#D6EEF5").Ball(foot + Vector3{0, 1.6f, 0}, {0.12f, 0.4f, 0.12f}, 6);
}

}  // namespace content
