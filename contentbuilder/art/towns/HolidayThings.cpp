// What cities put up for holidays and seasons.
#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <span>

#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/towns/HolidayParts.h"

namespace content::towns {
namespace {

// Builds each decoration from simple solids in code, as a fresh Shape whenever the table at the
// end is asked for it. What glows is gathered in a Shape of its own, passed through Shining and
// then added to the rest, because Shining changes the material of all it is given. The pool of
// lamplight comes after that, or it would lose its own material. A colour chosen with Of holds for
// the solids that follow until the next Of.
constexpr std::array kBright = {"#E9453C", "#F5B83D", "#3E9BD6", "#7CC25B", "#F4EFE6", "#D86BB0"};

// On a line or on a tree; there are hundreds of them.
void AddBulb(Shape& lights, const Vector3& at, float size) {
  // The points are radius and height, so four sides make two small pyramids base to base, eight
  // triangles in all. That is what makes hundreds affordable.
  lights.Of("#FFD98A").Lathe(at, std::array<Vector2, 3>{{{0, -size}, {size, 0}, {0, size}}}, 4);
}

// Lit from within.
Shape Shining(Shape lamp) {
  // Replaces the material of every part, so hand it only what should glow. The lamp is a copy, and
  // the caller's shape stays as it was.
  for (Part& part : lamp.parts) part.material = "art/glow";
  return lamp;
}

// Call this after Shining. The light lies 0.04 up, clear of the ground's own plane.
void AddLightAround(Shape& lamp, float reach) {
  LayOnGround(lamp, "art/lamplight", {0, 0.04f, 0}, reach, reach);
}

// ---- Winter

// Round what stands where, from the lowest bulb to the highest.
void AddBulbs(Shape& lights, int count, float turn,
              const std::function<Vector3(float up, float angle)>& place) {
  // The share runs from 0 to just under 1: with 48 bulbs the last is at 47/48. The turn is in
  // radians, so 0.9 winds a spiral of about seven bulbs a round, while 2.4 scatters them so that
  // neighbours in height stand far apart.
  for (int i = 0; i < count; ++i) AddBulb(lights, place(float(i) / float(count), float(i) * turn), 0.2f);
}

void AddPresents(Shape& tree) {
  // Five steps of 1.25 make 6.25, nearly a full round. The count may not exceed the colours in
  // kBright, which the index reads unchecked.
  for (int i = 0; i < 5; ++i) {
    float angle = float(i) * 1.25f, x = std::cos(angle) * 1.9f, z = std::sin(angle) * 1.9f,
          size = 0.3f + 0.16f * Noise::Random(unsigned(i), 1);
    tree.Of(kBright[size_t(i)]).SoftBox({x - size, 0, z - size}, {x + size, size * 1.5f, z + size}, 0.04f);
    // The ribbon stands out 0.01 in front and behind and 0.02 on top, since faces in the same
    // plane as the box would flicker.
    tree.Of("#FFFDF6").Box({x - 0.06f, 0, z - size - 0.01f},
                           {x + 0.06f, size * 1.5f + 0.02f, z + size + 0.01f});
  }
}

// Whatever grows in a land wears the lights.
Shape ChristmasTree(std::string_view kind) {
  const bool isPine = kind == "pine", isPalm = kind == "palm";
  Shape tree = isPine || isPalm ? land::Tree(kind, 3, 7) : land::Tree(kind, 3, 7).Moved({}, 0, 1.5f), lights;
  // Measured before star and presents are added, as bulbs and star are placed by the height of the
  // bare tree.
  const float height = tree.Extent().max.y;
  if (isPalm) {
    constexpr float trunk = 5.2f;
    Vector3 top;  // it leans there
    // Takes the last corner of the first part that lies within 0.01 of the trunk height. The
    // constant therefore has to match a ring of corners in the palm that land::Tree draws.
    for (const Vertex& corner : tree.parts[0].corners)
      if (std::abs(corner.position.y - trunk) < 0.01f) top = corner.position;
    AddBulbs(lights, 48, 0.9f, [&](float up, float angle) {
      // Follows the bend of the trunk, which leans most near the foot: at half height, 0.5 * 1.5
      // gives 0.75 of the whole sideways shift.
      const Vector3 middle = top * (up * (2 - up));
      return Vector3{middle.x + 0.3f * std::cos(angle), up * trunk, middle.z + 0.3f * std::sin(angle)};
    });
  } else {
    AddBulbs(lights, 54, 2.4f, [&](float share, float angle) {
      // Bulbs keep between 0.24 and about 0.93 of the height. On a pine they follow a cone:
      // halfway up one that is 6 high they are 0.5 * 6 * 0.31 + 0.06 = 0.99 from the middle. On a
      // cactus they keep the same distance all the way up.
      const float up = 0.24f + 0.7f * share,
                  away = isPine ? (1 - up) * height * 0.31f + 0.06f : height * 0.09f;
      return Vector3{std::cos(angle) * away, up * height, std::sin(angle) * away};
    });
    for (int i = 0; i < 5; ++i) {  // the star
      // A fifth of a turn between rays, and a quarter turn added so that the first one points
      // straight up.
      float angle = float(i) * 1.2566f + 1.5708f;
      lights.Of("#FFE27A").Beam({0, height + 0.25f, 0},
                                {std::cos(angle) * 0.65f, height + 0.25f + std::sin(angle) * 0.65f, 0}, 0.24f,
                                0.24f);
    }
  }
  AddPresents(tree);
  tree.Add(Shining(lights));
  AddLightAround(tree, 4);
  return tree;
}

// In lands where nobody puts up trees: paper lanterns between two posts.
Shape Lanterns() {
  Shape frame, lights;
  for (float x : {-1.9f, 1.9f}) frame.Of("#8C3B2E").Cylinder({x, 0, 0}, 0.14f, 5, 7);
  frame.Beam({-2.4f, 5, 0}, {2.4f, 5, 0}, 0.24f, 0.24f);
  // Radius and height from the bottom up. The last point closes the top, and the bottom stays open
  // at radius 0.2, where the lower collar of the same radius covers it.
  constexpr std::array<Vector2, 7> paper = {
      {{0.2f, 0}, {0.48f, 0.2f}, {0.6f, 0.55f}, {0.6f, 0.8f}, {0.48f, 1.15f}, {0.2f, 1.35f}, {0, 1.35f}}};
  for (int row = 0; row < 2; ++row)
    for (int i = -1; i <= 1; ++i) {
      // The upper row ends just under the beam: 3.45 + 1.32 + 0.14 = 4.91. The lower row hangs 1.6
      // deeper, which leaves 0.06 between the collars of the two rows.
      const Vector3 foot{1.22f * float(i), 3.45f - 1.6f * float(row), 0};
      // Alternates like a chessboard. For i = -1 the remainder may be -1, which counts as true
      // just as 1 does.
      lights.Of((i + row) % 2 ? "#FFF0C4" : "#FF6A4A").Lathe(foot, paper, 10);
      frame.Of("#4A2B26").Cylinder(foot + Vector3{0, 1.32f, 0}, 0.2f, 0.14f, 7);
      frame.Cylinder(foot - Vector3{0, 0.08f, 0}, 0.2f, 0.12f, 7);
    }
  frame.Add(Shining(lights));
  AddLightAround(frame, 4);
  return frame;
}

// Somebody has pulled a sledge across the snow, and left it there.
Shape SledgeTracks() {
  constexpr int steps = 26;
  constexpr float stride = 0.8f, high = 0.02f, runner = 0.42f;
  auto At = [](int step, float side) {
    // The path swings 3.6 to either side and runs from z = -10 to 10.8 in 26 steps. The side is
    // added along x, not across the path, so the runners stay 0.84 apart in x however it bends.
    return Vector3{3.6f * std::sin(0.26f * float(step)) + side, high, stride * float(step) - 10};
  };
  Shape tracks;
  tracks.Of("#BFD2E8");
  auto Print = [&](const Vector3& from, const Vector3& to, float half) {
    // Widened along x alone, so the end of one print has the same corners as the start of the next
    // and the runner tracks show no gaps in bends.
    const Vector3 side{half, 0, 0};
    FaceToward(tracks, {from - side, from + side, to + side, to - side}, Vector3::Up());
  };
  for (int step = 0; step < steps; ++step) {
    for (float side : {-runner, runner}) Print(At(step, side), At(step + 1, side), 0.06f);
    // Feet fall left and right in turn, 0.17 from the middle. With a half width of 0.12 they reach
    // 0.29 and stay between the runners at 0.42.
    const Vector3 foot = At(step, step % 2 ? 0.17f : -0.17f);
    Print(foot, foot + Vector3{0, 0, 0.4f}, 0.12f);
  }
  // The sledge stands where the last runner prints end. This point already carries their height of
  // 0.02.
  const Vector3 end = At(steps, 0);
  for (float side : {-runner, runner}) {
    tracks.Of("#D99F62").Beam(end + Vector3{side, 0.1f, -1}, end + Vector3{side, 0.1f, 1}, 0.09f, 0.14f);
    tracks.Beam(end + Vector3{side, 0.1f, 1}, end + Vector3{side, 0.6f, 1.35f}, 0.09f, 0.12f);
  }
  tracks.Of("#E9453C").SoftBox(end + Vector3{-0.55f, 0.4f, -1}, end + Vector3{0.55f, 0.55f, 0.9f}, 0.05f);
  return tracks;
}

// What is green and red in the beds while their flowers sleep.
Shape Holly() {
  Shape bed;
  bed.Of("#4F9468").Box({-2, 0, -0.62f}, {2, 0.5f, 0.62f});
  // Every fourth berry is white: 0, 4, 8 and 12. They run from x = -1.75 to 1.76, inside the bed,
  // and start at 0.48, slightly sunk into its top at 0.5.
  for (unsigned i = 0; i < 14; ++i)
    bed.Of(i % 4 ? "#EE4B40" : "#F7FBFF")
        .Lathe({-1.75f + 0.27f * float(i), 0.48f, 0.8f * (Noise::Random(i, 5) - 0.5f)},
               std::array<Vector2, 2>{{{0.24f, 0}, {0, 0.28f}}}, 4);
  return bed;
}

// What blooms at Christmas where no snow falls.
Shape PoinsettiaBed() {
  Shape bed;
  // As long and as wide as the holly bed, so either can take the other's place.
  bed.Of("#2F7A45").Box({-2, 0, -0.62f}, {2, 0.3f, 0.62f});
  for (int i = 0; i < 7; ++i)
    land::AddPoinsettia(bed, {-1.65f + 0.55f * float(i), 0.38f, i % 2 ? 0.26f : -0.26f}, 0.6f, float(i));
  return bed;
}

// Lights on a line along a fence, where they cross nobody.
Shape Garland() {
  constexpr float length = 9.5f, high = 1.3f, sag = 0.4f;
  auto At = [](float share) {
    float middle = 2 * share - 1;
    // A parabola: 1.3 high at both ends and 0.9 in the middle. The garland starts at x = 0 instead
    // of being centred there.
    return Vector3{share * length, high - sag * (1 - middle * middle), 0};
  };
  Shape line, lights;
  for (int i = 0; i < 4; ++i) line.Of("#7F9A88").Beam(At(float(i) / 4), At(float(i + 1) / 4), 0.07f, 0.07f);
  // Starts at 1, so garlands set end to end have one bulb at a joint and not two. A bulb hangs
  // 0.16 down but is 0.22 high above its middle, so it still touches the line.
  for (int i = 1; i <= 8; ++i) AddBulb(lights, At(float(i) / 8) - Vector3{0, 0.16f, 0}, 0.22f);
  line.Add(Shining(lights));
  return line;
}

// ---- Halloween, autumn and spring

// Plump and round, with deep soft grooves.
Shape PumpkinBody() {
  constexpr int ribs = 9, sides = 4 * ribs, rings = 9;
  constexpr float radius = 1.06f, half = 0.72f;
  const Color orange = *Color::Parse("#FF9430");
  // Four sides to a rib give 1, 0.71, 0, 0.71 and 1 again. The root taken of it below keeps the
  // ribs broad and the grooves narrow: 1, 0.98 and 0.86 of the radius.
  auto Ridge = [](int side) { return std::abs(std::cos(3.1416f * ribs * float(side) / sides)); };
  auto At = [&](int ring, int side) {
    // At the poles the rounded pi makes the cosine slightly negative, and pow of that with a
    // broken exponent would be NaN, hence the max. The added quarter turn puts a rib at the front,
    // toward +z, where the face goes.
    const float up = 3.1416f * (float(ring) / rings - 0.5f), angle = 6.2832f * float(side) / sides + 1.571f,
                out = std::pow(std::max(std::cos(up), 0.f), 0.72f) * radius *
                      (0.86f + 0.14f * std::sqrt(Ridge(side)));
    // The eighth power acts almost only at the poles. The top comes down to 0.72 * 1.8 = 1.30, a
    // little below the ring around it at 1.31, and the underside is lifted likewise.
    const float dent = 0.2f * std::pow(std::abs(std::sin(up)), 8.f);  // around the stalk
    return Vector3{out * std::cos(angle), half * (1 + std::sin(up) * (1 - dent)), out * std::sin(angle)};
  };
  Shape body;
  for (int ring = 0; ring < rings; ++ring)
    for (int side = 0; side < sides; ++side) {
      const std::array<std::pair<int, int>, 4> corners = {
          {{ring, side}, {ring, side + 1}, {ring + 1, side + 1}, {ring + 1, side}}};
      std::vector<Vector3> face;
      for (const auto& [up, along] : corners) face.push_back(At(up, along));
      // Outward is away from the middle of the body, at height half. The diagonal is used because
      // at the poles two of the four corners coincide.
      FaceToward(body.Of(orange), face, (face[0] + face[2]) * 0.5f - Vector3{0, half, 0});
    }
  SmoothNormals(body, 100);
  for (Vertex& corner : body.parts[0].corners) {
    // Finds the rib again from the position alone. Where atan2 jumps by a full turn, the cosine's
    // angle jumps by 9 pi, which changes only its sign, so no seam shows while ribs is a whole
    // number.
    const float angle = std::atan2(corner.position.z, corner.position.x) - 1.571f,
                ridge = std::abs(std::cos(0.5f * ribs * angle)),
                light = 0.62f + 0.38f * std::min(1.f, 1.5f * ridge);
    corner.color = orange * Color{light, light, light, 1};
  }
  return body;
}

Shape Pumpkin() {
  Shape pumpkin = PumpkinBody(), face;
  pumpkin.Of("#5E8A3C").Beam({0, 1.3f, 0}, {0.1f, 1.66f, 0}, 0.26f, 0.26f);
  pumpkin.Beam({0.1f, 1.62f, 0}, {0.36f, 1.84f, 0.05f}, 0.2f, 0.2f);
  // Nothing is cut out. These are solids from inside the body to z = 1.09, just in front of the
  // widest rib at 1.06.
  auto Carve = [&](std::span<const Vector2> hole) { face.Prism(hole, 0.86f, 1.09f); };
  face.Of("#FFE04A");
  for (float side : {-1.f, 1.f})
    Carve(std::array<Vector2, 3>{
        {{side * 0.36f - 0.2f, 0.86f}, {side * 0.36f + 0.2f, 0.86f}, {side * 0.27f, 1.2f}}});
  constexpr std::array<Vector2, 4> teeth = {{{-0.56f, 0.66f}, {-0.19f, 0.5f}, {0.19f, 0.5f}, {0.56f, 0.66f}}};
  for (size_t i = 1; i < teeth.size(); ++i) {  // a grin with gaps
    // Each of the three pieces gives up 0.09 of its length at both ends. The middle one runs from
    // -0.156 to 0.156 instead of 0.19 either way.
    const Vector2 from = teeth[i - 1], to = teeth[i], gap = (to - from) * 0.09f;
    Carve(std::array<Vector2, 4>{{{from.x + gap.x, from.y - 0.24f},
                                  {to.x - gap.x, to.y - 0.24f},
                                  {to.x - gap.x, to.y},
                                  {from.x + gap.x, from.y}}});
  }
  pumpkin.Add(Shining(face));
  AddLightAround(pumpkin, 5);
  return pumpkin;
}

// A sheet that floats, with raised arms, and is not to be feared.
Shape Ghost() {
  constexpr Vector3 light{0.3f, 0.6f, 0.74f};
  constexpr int folds = 8;
  Shape sheet, face;
  sheet.Of("#FFFFFF").Lathe(
      {0, 1, 0},
      std::array<Vector2, 7>{
          {{0.98f, 0}, {0.8f, 0.5f}, {0.72f, 1.1f}, {0.7f, 1.6f}, {0.58f, 2}, {0.34f, 2.26f}, {0, 2.36f}}},
      2 * folds);
  for (int i = 0; i < folds; ++i) {
    const float angle = float(i) * 6.283f / folds;
    sheet.Ball({0.78f * std::cos(angle), 0.98f, 0.78f * std::sin(angle)}, {0.27f, 0.36f, 0.27f}, 7);
  }
  for (float side : {-1.f, 1.f}) {
    sheet.Ball({side * 0.86f, 2.15f, 0.2f}, {0.36f, 0.22f, 0.24f}, 8);
    sheet.Ball({side * 1.12f, 2.42f, 0.28f}, {0.2f, 0.26f, 0.2f}, 8);
  }
  // Paints light and shade into the colours. It has to happen before the face is added, and it
  // covers sheet, folds and arms, which are all in the first part.
  for (Vertex& corner : sheet.parts[0].corners) {
    const float lit = std::clamp(0.3f + 0.6f * corner.normal.Dot(light), 0.f, 1.f);
    corner.color = engine::Lerp(Color{0.48f, 0.54f, 0.92f, 1}, {0.95f, 1, 1, 1}, lit);
  }
  for (float side : {-1.f, 1.f}) {
    face.Of("#2C2148").Ball({side * 0.25f, 2.62f, 0.66f}, {0.13f, 0.2f, 0.1f}, 9);
    face.Of("#FFFFFF").Ball({side * 0.25f + 0.05f, 2.7f, 0.74f}, {0.045f, 0.06f, 0.04f}, 6);
    face.Of("#FF9DB0").Ball({side * 0.46f, 2.38f, 0.56f}, {0.12f, 0.07f, 0.08f}, 7);
  }
  face.Of("#2C2148").Ball({0, 2.3f, 0.68f}, {0.15f, 0.19f, 0.08f}, 9);
  face.Of("#FF7A86").Ball({0, 2.2f, 0.73f}, {0.09f, 0.08f, 0.05f}, 7);
  sheet.Add(face);
  // Here the whole figure glows, face included, unlike the other things, where only lamps or eyes
  // do.
  Shape ghost = Shining(sheet);
  AddLightAround(ghost, 2.6f);
  return ghost;
}

constexpr std::string_view kFur = "#7B55D0";

// Plump, with a smile and two teeth.
Shape Bat() {
  Shape bat, eyes;
  bat.Of(kFur).Ball({0, -0.5f, 0}, {0.42f, 0.5f, 0.38f}, 10);
  bat.Ball({0, 0.3f, 0.1f}, {0.62f, 0.56f, 0.5f}, 12);
  for (float side : {-1.f, 1.f}) {
    bat.Of(kFur).Lathe({side * 0.38f, 0.66f, 0.05f}, std::array<Vector2, 2>{{{0.24f, 0}, {0, 0.62f}}}, 8);
    bat.Of("#FF9DB0").Ball({side * 0.42f, 0.12f, 0.48f}, {0.13f, 0.08f, 0.08f}, 7);
    // The profile starts at radius 0 below and widens upward, so the tooth points down.
    bat.Of("#FFFFFF").Lathe({side * 0.1f, -0.1f, 0.6f}, std::array<Vector2, 2>{{{0, -0.15f}, {0.06f, 0}}}, 5);
    eyes.Of("#FFF3B0").Ball({side * 0.23f, 0.38f, 0.52f}, {0.2f, 0.23f, 0.12f}, 10);
    eyes.Of("#2C2148").Ball({side * 0.2f, 0.36f, 0.62f}, {0.09f, 0.12f, 0.06f}, 8);
  }
  bat.Of("#B99AF2").Ball({0, -0.5f, 0.14f}, {0.28f, 0.36f, 0.3f}, 9);
  bat.Of("#2C2148").Ball({0, -0.04f, 0.57f}, {0.2f, 0.06f, 0.05f}, 8);
  bat.Add(Shining(eyes));
  return bat;
}

// From its shoulder, with round bays between three fingers.
Shape BatWing() {
  constexpr Vector2 shoulder{0, 0.1f}, wrist{0.95f, 0.85f};
  constexpr std::array<Vector2, 4> tips = {{{2.2f, 0.35f}, {1.6f, -0.6f}, {0.85f, -0.75f}, {0, -0.6f}}};
  constexpr int pieces = 5;
  Shape wing;
  auto Fill = [&](const Vector2& a, const Vector2& b, const Vector2& c) {
    // Each triangle is laid twice, facing front and back, since a wing without thickness is seen
    // from both sides.
    for (float side : {-1.f, 1.f})
      FaceToward(wing, {{a.x, a.y, 0}, {b.x, b.y, 0}, {c.x, c.y, 0}}, {0, 0, side});
  };
  wing.Of("#9A74EA");
  Fill(shoulder, wrist, tips.back());
  for (size_t i = 1; i < tips.size(); ++i) {
    auto Edge = [&](int piece) {
      const float way = float(piece) / pieces;
      const Vector2 edge = tips[i - 1] * (1 - way) + tips[i] * way;
      // Pulls the edge toward the wrist, by nothing at the tips and most between them. At way 0.4
      // the pull is 0.264, which moves (1.96, -0.03) to about (1.69, 0.20).
      return edge + (wrist - edge) * (1.1f * way * (1 - way));
    };
    for (int piece = 0; piece < pieces; ++piece) Fill(wrist, Edge(piece), Edge(piece + 1));
  }
  wing.Of("#5A3AA6");
  const Vector3 hand{wrist.x, wrist.y, 0};
  wing.Beam({shoulder.x, shoulder.y, 0}, hand, 0.13f, 0.13f);
  // Stops before the last tip, which lies at the body and has no finger.
  for (size_t i = 0; i + 1 < tips.size(); ++i) wing.Beam(hand, {tips[i].x, tips[i].y, 0}, 0.08f, 0.08f);
  return wing;
}

Shape LeafHeap() {
  constexpr std::array colors = {"#D9772F", "#E8A53A", "#B9502C", "#C98A3C"};
  Shape heap;
  for (unsigned i = 0; i < 26; ++i) {
    // The root spreads the leaves evenly over the disc; without it they would crowd in the middle.
    // Height falls from 0.55 there to 0 at the rim.
    float away = 1.3f * std::sqrt(Noise::Random(i, 1)), angle = 6.283f * Noise::Random(i, 2);
    heap.Of(colors[i % colors.size()])
        .Ball({std::cos(angle) * away, 0.42f * (1.3f - away), std::sin(angle) * away}, {0.34f, 0.2f, 0.34f},
              5);
  }
  return heap;
}

Shape FlowerBed() {
  return land::Flowers(5, 5, 2.2f);
}

}  // namespace

const std::map<std::string, std::function<Shape()>>& Decorations() {
  // Made at the first call and kept, so the reference stays valid. It holds functions, not shapes:
  // every call of one builds its shape anew.
  static const std::map<std::string, std::function<Shape()>> all = {
      {"holiday_tree", [] { return ChristmasTree("pine"); }},
      {"holiday_cactus", [] { return ChristmasTree("cactus"); }},
      {"holiday_palm", [] { return ChristmasTree("palm"); }},
      {"holiday_lanterns", Lanterns},
      {"holiday_snowman", scenery::Snowman},
      {"holiday_sledge", SledgeTracks},
      {"holiday_holly", Holly},
      {"holiday_poinsettias", PoinsettiaBed},
      {"holiday_garland", Garland},
      {"holiday_pumpkin", Pumpkin},
      {"holiday_ghost", Ghost},
      {"holiday_bat", Bat},
      {"holiday_batwing", BatWing},
      {"holiday_leaves", LeafHeap},
      {"holiday_flowers", FlowerBed}};
  return all;
}

}  // namespace content::towns
