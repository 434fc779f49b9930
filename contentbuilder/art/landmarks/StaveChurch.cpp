// A stave church: roof above roof, with dragons' heads.
#include <algorithm>
#include <array>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"

namespace content::landmarks {
namespace {

// Upright planks on all four sides, with their gaps in the shade.
void Planks(Shape& s, const Vector3& half, float foot, float high) {
  // Each strip runs right through the building and sticks out 0.04 at both ends, so one box draws
  // the gap on two opposite walls. half.y is not read.
  constexpr float wide = 0.62f, deep = 0.04f;
  s.Of("#8C5732");
  for (float x = -half.x + wide; x < half.x - 0.2f; x += wide)
    s.Box({x - 0.05f, foot, -half.z - deep}, {x + 0.05f, foot + high, half.z + deep});
  for (float z = -half.z + wide; z < half.z - 0.2f; z += wide)
    s.Box({-half.x - deep, foot, z - 0.05f}, {half.x + deep, foot + high, z + 0.05f});
}

// Light falls through the windows and the open door below each gable.
void ChurchEnds(Shape& s, float wall) {
  // Boxes run through along x and show at both gables. What lies in front must stick out further:
  // gaps 0.04, frames 0.08, light 0.12. With equal values the faces would coincide.
  Shape lit;
  auto Through = [&](Shape& to, std::string_view color, float z, float wide, float low, float high,
                     float out) {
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
  // Half the width, along x. Depth and roof follow from it: for 4.4, Deep() is 3.52 and Rise()
  // about 2.35.
  float half, foot, wall;

  float Deep() const { return half * 0.8f; }
  float Rise() const { return half * 0.42f + 0.5f; }
};
constexpr std::array<Tier, 4> kTiers = {{{4.4f, 0, 2.5f}, {2.9f, 4, 2}, {1.8f, 7.2f, 1.6f}, {1, 9.9f, 1.3f}}};
constexpr float kChurchEaves = 0.4f;

// Carved from the end of a ridge, roaring towards +x, with a golden crest.
Shape DragonHead() {
  using namespace clay;
  constexpr std::string_view scales = "#1FA79A", gold = "#FFC04A", white = "#FFF8E8";
  Model head;
  // Reaches back to x = -1, so that the neck starts inside the roof and not at its edge.
  Solid neck = Rod({-1, -0.08f, 0}, {0, 0, 0}, 0.22f, 0.27f);
  constexpr std::array<Vector3, 5> bow = {
      {{0, 0, 0}, {0.42f, 0.16f, 0}, {0.56f, 0.5f, 0}, {0.44f, 0.86f, 0}, {0.56f, 1.2f, 0}}};
  // Five points make four rods, each beginning where the last one ended, hence the start at 1.
  for (size_t i = 1; i < bow.size(); ++i) neck = Join(neck, Rod(bow[i - 1], bow[i], 0.27f, 0.26f), 0.08f);
  neck = Join(neck, Egg({0.7f, 1.32f, 0}, {0.36f, 0.32f, 0.34f}), 0.08f);
  neck = Join(neck, Rod({0.8f, 1.38f, 0}, {1.5f, 1.5f, 0}, 0.24f, 0.16f), 0.06f);
  head.Add(scales, Finish::Matte, Join(neck, Ball({1.56f, 1.64f, 0}, 0.19f), 0.05f));
  // The jaw stays out of the joined neck and snout, which leaves the mouth open for the tongue and
  // teeth.
  head.Add(scales, Finish::Matte, Rod({0.72f, 1.12f, 0}, {1.34f, 0.8f, 0}, 0.2f, 0.13f));
  head.Add("#EE3B37", Finish::Matte, Rod({0.8f, 1.2f, 0}, {1.5f, 1.06f, 0}, 0.15f, 0.07f));
  for (float x : {1.12f, 1.44f})
    head.Add(white, Finish::Matte, Rod({x, 1.34f, 0}, {x + 0.03f, 1.06f, 0}, 0.13f, 0.03f));
  for (const auto& [from, to] : {std::pair{Vector3{0.56f, 1.54f, 0}, Vector3{0.08f, 1.96f, 0}},
                                 {{0.3f, 1.12f, 0}, {-0.14f, 1.34f, 0}},
                                 {{0.3f, 0.66f, 0}, {-0.12f, 0.86f, 0}},
                                 {{0.14f, 0.2f, 0}, {-0.22f, 0.5f, 0}}})
    head.Add(gold, Finish::Matte, Rod(from, to, 0.19f, 0.03f));
  // One egg makes both eyes: it is 0.36 wide to each side where the skull is 0.34, and the pupil's
  // 0.41 comes out through the white.
  head.Add(white, Finish::Matte, Egg({0.84f, 1.52f, 0}, {0.17f, 0.17f, 0.36f}));
  head.Add("#4A3728", Finish::Matte, Egg({0.9f, 1.5f, 0}, {0.09f, 0.1f, 0.41f}));
  return Sculpture(head, 8, 520).Moved({}, 180);
}

// Before the red door.
void AddPorch(Shape& s) {
  // The front wall stands at 3.52, so the door starts just inside it and comes out to 3.65, past
  // the planks at 3.56.
  constexpr float front = 5.1f, wall = 3.5f, half = 1.25f;
  s.Of("#E0503F").Box({-0.75f, 0, wall}, {0.75f, 1.9f, wall + 0.15f});
  s.Of(kGold).Ball({0.45f, 0.95f, wall + 0.2f}, {0.1f, 0.1f, 0.08f}, 7);
  s.Of("#D9C7AC").SoftBox({-half - 0.3f, 0, wall}, {half + 0.3f, 0.16f, front + 0.4f}, 0.05f);
  for (float x : {-half, half}) s.Of("#C98850").Cylinder({x, 0.1f, front - 0.2f}, 0.17f, 2.1f, 8);
  GableRoof(s, s,
            {.area = {-half, wall - 0.4f, half, front},
             .eave = 2.1f,
             .rise = 1.3f,
             .alongX = false,
             .overhang = 0.35f,
             .gable = "#E9AE6C",
             .trim = "#F0C48A",
             .material = "#84583F"});
}

}  // namespace

Shape StaveChurch() {
  Shape s, lit;
  Lawn(s, 16, 14);
  constexpr std::string_view wood = "#B07444", dark = "#5A3D2E";
  // Sculpted once, then placed eight times, two on each tier.
  const Shape dragon = DragonHead();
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
    // The turn is 0 for side 1 and 180 for side -1, so the two heads look opposite ways. They
    // shrink with their tier, from a scale of 1.2 to 0.83.
    for (float side : {-1.f, 1.f})
      s.Add(dragon, {side * (half + 0.3f), ridge - 0.1f, 0}, 90 - 90 * side, 0.72f + 0.11f * half);
    // The ground floor gets its windows below, from ChurchEnds and the loop along the front.
    if (tier.foot == 0) continue;
    for (const float side : {-0.45f, 0.45f}) {  // one sees from afar that somebody is there
      const float x = side * half, z = side * deep, low = eave - 1.05f, high = eave - 0.3f,
                  wide = 0.12f * half;
      s.Of(dark).Box({x - wide - 0.1f, low - 0.1f, -deep - 0.07f},
                     {x + wide + 0.1f, high + 0.1f, deep + 0.07f});
      s.Box({-half - 0.07f, low - 0.1f, z - wide - 0.1f}, {half + 0.07f, high + 0.1f, z + wide + 0.1f});
      lit.Of(kLit).Box({x - wide, low, -deep - 0.1f}, {x + wide, high, deep + 0.1f});
      lit.Box({-half - 0.1f, low, z - wide}, {half + 0.1f, high, z + wide});
      // Still in the dark color, as only lit has changed its own since. The layers stick out by
      // 0.07, 0.1 and 0.13: frame, pane, bar.
      s.Box({x - 0.05f, low, -deep - 0.13f}, {x + 0.05f, high, deep + 0.13f});
      s.Box({-half - 0.13f, low, z - 0.05f}, {half + 0.13f, high, z + 0.05f});
    }
  }
  ChurchEnds(s, kTiers[0].half);
  // Starts below the topmost ridge, at about 12.1, so it grows out of the roof.
  s.Of(wood).SoftBox({-0.62f, 11.6f, -0.62f}, {0.62f, 13, 0.62f}, 0.08f);
  TiledPyramid(s, {0, 12.8f, 0}, 1.9f, 3.6f, "#95684A");
  s.Of(kGold).Ball({0, 16.5f, 0}, {0.24f, 0.24f, 0.24f}, 10);
  s.Cylinder({0, 16.6f, 0}, 0.07f, 0.9f, 6);
  for (float x : {-3.3f, -2.f, 2.f, 3.3f}) {
    s.Of(dark).Box({x - 0.42f, 0.78f, 3.4f}, {x + 0.42f, 1.92f, 3.56f});
    lit.Of(kLit).Box({x - 0.3f, 0.9f, 3.4f}, {x + 0.3f, 1.8f, 3.6f});
    s.Box({x - 0.05f, 0.9f, 3.4f}, {x + 0.05f, 1.8f, 3.63f});
  }
  AddPorch(s);
  AddLit(s, std::move(lit));
  // Adding 9 keeps the number positive, since converting a negative float to unsigned is
  // undefined. The trees get 2 and 15.
  for (float x : {-6.6f, 6.6f}) s.Add(land::Tree("pine", unsigned(x + 9), 6), {x, 0, -4}, 0, 0.8f);
  return s;
}

}  // namespace content::landmarks
