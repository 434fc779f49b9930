// A stave church: roof above roof, with dragons' heads.
#include <algorithm>
#include <array>

#include "contentbuilder/art/LandmarkParts.h"
#include "contentbuilder/art/Monuments.h"
#include "contentbuilder/art/Plants.h"

namespace content::landmarks {
namespace {

// Upright planks on all four sides, with their gaps in the shade.
void Planks(Shape& s, const Vector3& half, float foot, float high) {
  // Each box runs through the whole tier and comes out 0.04 beyond both walls, so one box makes a
  // strip on two opposite sides. Frames and windows must reach further out than this, or the
  // strips would cover them.
  constexpr float wide = 0.62f, deep = 0.04f;
  s.Of("#8C5732");
  // The loop ends 0.2 before the corner so that no strip crowds it. For half.x = 4.4 the strips
  // stand from -3.78 to 3.66, thirteen in all; the next, at 4.28, is past 4.2. The y of half is
  // not read.
  for (float x = -half.x + wide; x < half.x - 0.2f; x += wide)
    s.Box({x - 0.05f, foot, -half.z - deep}, {x + 0.05f, foot + high, half.z + deep});
  for (float z = -half.z + wide; z < half.z - 0.2f; z += wide)
    s.Box({-half.x - deep, foot, z - 0.05f}, {half.x + deep, foot + high, z + 0.05f});
}

// Light falls through the windows and the open door below each gable.
void ChurchEnds(Shape& s, float wall) {
  Shape lit;
  auto Through = [&](Shape& to, std::string_view color, float z, float wide, float low, float high,
                     float out) {
    // The box reaches through both gable walls, so one call serves the two ends of the church. A
    // larger out puts a part in front: the light at 0.12 covers the middle of its frame at 0.08
    // and leaves a rim.
    to.Of(color).Box({-wall - out, low, z - wide}, {wall + out, high, z + wide});
  };
  Through(s, "#5A3D2E", 0, 0.98f, 0, 2.3f, 0.08f);
  Through(lit, kLit, 0, 0.7f, 0, 2.05f, 0.12f);
  for (float z : {-2.2f, 2.2f}) {
    Through(s, "#5A3D2E", z, 0.5f, 0.8f, 2, 0.08f);
    Through(lit, kLit, z, 0.34f, 0.94f, 1.86f, 0.12f);
  }
  AddLit(s, std::move(lit));
}

// Of the church: half as wide as it is, where it begins, and its walls.
struct Tier {
  float half, foot, wall;

  float Deep() const { return half * 0.8f; }
  float Rise() const { return half * 0.42f + 0.5f; }
};
// A foot lies lower than the ridge of the tier below it: the first ridge is at 2.5 + 0.42 * 4.4 +
// 0.5 = 4.85, the second foot at 4. Keep this when a height changes.
constexpr std::array<Tier, 4> kTiers = {{{4.4f, 0, 2.5f}, {2.9f, 4, 2}, {1.8f, 7.2f, 1.6f}, {1, 9.9f, 1.3f}}};
constexpr float kChurchEaves = 0.4f;

// Carved from a board that lies on the ridge, looking out towards +x.
Shape DragonHead() {
  struct Rib {
    Vector2 at;
    float half;
  };
  // Its neck rises in one bow, and its nose curls up.
  constexpr std::array<Rib, 13> ribs = {{{{-0.7f, 0}, 0.13f},
                                         {{-0.2f, 0}, 0.17f},
                                         {{0.12f, 0.12f}, 0.17f},
                                         {{0.3f, 0.36f}, 0.14f},
                                         {{0.33f, 0.64f}, 0.11f},
                                         {{0.32f, 0.92f}, 0.1f},
                                         {{0.38f, 1.16f}, 0.12f},
                                         {{0.54f, 1.3f}, 0.15f},
                                         {{0.74f, 1.28f}, 0.13f},
                                         {{0.92f, 1.2f}, 0.09f},
                                         {{1.08f, 1.2f}, 0.07f},
                                         {{1.18f, 1.3f}, 0.05f},
                                         {{1.16f, 1.42f}, 0.02f}}};
  constexpr float thick = 0.1f;
  auto At = [&](size_t rib, float side, float z) {
    // The edge lies square to the line between the two neighbours of a rib. The first and last rib
    // stand in for a missing neighbour, since rib - 1 would wrap around at 0. Rib 0 runs along
    // {0.5, 0}, so side 1 gives {-0.7, 0.13}. Neighbours must not coincide, as their distance
    // divides.
    const Vector2 along = ribs[std::min(rib + 1, ribs.size() - 1)].at - ribs[rib > 0 ? rib - 1 : 0].at,
                  edge = ribs[rib].at + Vector2{-along.y, along.x} * (side * ribs[rib].half / along.Length());
    return Vector3{edge.x, edge.y, z};
  };
  Shape head;
  head.Of("#8F4A2C");
  for (size_t i = 0; i + 1 < ribs.size(); ++i)
    for (float side : {-1.f, 1.f}) {
      const float z = side * thick;
      FaceToward(head, {At(i, -1, z), At(i + 1, -1, z), At(i + 1, 1, z), At(i, 1, z)}, {0, 0, side});
      const Vector3 a = At(i, side, -thick), b = At(i + 1, side, -thick);
      // The rim between the two flat faces looks away from the opposite edge of the same rib,
      // which holds in every bend of the neck.
      FaceToward(head, {a, b, At(i + 1, side, thick), At(i, side, thick)}, a - At(i, -side, -thick));
    }
  head.Beam({0.6f, 1.14f, 0}, {0.94f, 0.96f, 0}, 0.16f, 0.08f);  // its open mouth
  head.Of("#E0503F").Beam({0.66f, 1.14f, 0}, {1.02f, 1.06f, 0}, 0.1f, 0.05f);
  // One ball is enough for two eyes: it reaches 0.03 out of the board on either side.
  head.Of(kGold).Ball({0.6f, 1.33f, 0}, {0.06f, 0.06f, thick + 0.03f}, 7);
  head.Beam({0.46f, 1.36f, 0}, {0.14f, 1.56f, 0}, 0.1f, 0.08f);  // its horn
  return head;
}

}  // namespace

Shape StaveChurch() {
  Shape s, lit;
  Lawn(s, 16, 14);
  constexpr std::string_view wood = "#B07444", dark = "#5A3D2E";
  for (const Tier& tier : kTiers) {
    const float half = tier.half, deep = tier.Deep(), eave = tier.foot + tier.wall;
    s.Of(wood).Box({-half, tier.foot, -deep}, {half, eave, deep});
    Planks(s, {half, 0, deep}, tier.foot, tier.wall);
    GableRoof(s, s,
              {.area = {-half, -deep, half, deep},
               .eave = eave,
               .rise = tier.Rise(),
               .overhang = kChurchEaves,
               .gable = "#D99F62",
               .trim = "#F0C48A",
               .material = "#84583F"});
    float ridge = eave + tier.Rise() + 0.2f;
    // Side 1 gives a turn of 0 and side -1 one of 180, so both heads look outwards. They shrink
    // with the tier, from a scale of 1.48 to 1.07.
    for (float side : {-1.f, 1.f})
      s.Add(DragonHead(), {side * (half + 0.3f), ridge, 0}, 90 - 90 * side, 0.95f + 0.12f * half);
    // The lowest tier gets its door and windows from ChurchEnds. Its foot is a plain 0 from the
    // table, so the comparison is exact.
    if (tier.foot == 0) continue;
    for (const float side : {-0.45f, 0.45f}) {  // one sees from afar that somebody is there
      const float x = side * half, z = side * deep, low = eave - 1.05f, high = eave - 0.3f,
                  wide = 0.12f * half;
      // Strips reach out 0.04, frames 0.07 and panes 0.1, which keeps them in this order from the
      // wall outwards.
      s.Of(dark).Box({x - wide - 0.1f, low - 0.1f, -deep - 0.07f},
                     {x + wide + 0.1f, high + 0.1f, deep + 0.07f});
      s.Box({-half - 0.07f, low - 0.1f, z - wide - 0.1f}, {half + 0.07f, high + 0.1f, z + wide + 0.1f});
      lit.Of(kLit).Box({x - wide, low, -deep - 0.1f}, {x + wide, high, deep + 0.1f});
      lit.Box({-half - 0.1f, low, z - wide}, {half + 0.1f, high, z + wide});
    }
  }
  ChurchEnds(s, kTiers[0].half);
  s.Of(wood).SoftBox({-0.62f, 11.6f, -0.62f}, {0.62f, 13, 0.62f}, 0.08f);
  TiledPyramid(s, {0, 12.8f, 0}, 1.9f, 3.6f, "#95684A");
  s.Of(kGold).Ball({0, 16.5f, 0}, {0.24f, 0.24f, 0.24f}, 10);
  s.Cylinder({0, 16.6f, 0}, 0.07f, 0.9f, 6);
  s.Of("#E0503F").Box({-0.8f, 0, 3.4f}, {0.8f, 1.9f, 3.7f});
  for (float x : {-3.3f, -2.f, 2.f, 3.3f}) lit.Of(kLit).Box({x - 0.3f, 0.9f, 3.4f}, {x + 0.3f, 1.8f, 3.58f});
  AddLit(s, std::move(lit));
  // Adding 9 keeps the number positive before it becomes unsigned: -6.6 gives 2 and 6.6 gives 15,
  // so the two trees differ but stay the same in every run.
  for (float x : {-6.6f, 6.6f}) s.Add(Tree("pine", unsigned(x + 9), 6), {x, 0, -4}, 0, 0.8f);
  return s;
}

}  // namespace content::landmarks
