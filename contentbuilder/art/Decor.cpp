/*
 * Draws the garden ornaments from simple solids and finds the places around a house where they may
 * stand. Each drawing function builds a shape about the origin, with the ground at height zero and
 * its front mostly towards positive z. A table maps ids to these functions; at start-up it is
 * turned into recipes, which draw a piece and write it as a prefab only when they are made.
 * Separately, anchors are worked out from the plan of a house, each with a hidden drop area that
 * shows the mesh written by a recipe here.
 */
#include "contentbuilder/art/Decor.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <map>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Exteriors.h"
#include "contentbuilder/art/Plants.h"

namespace content {
namespace {

constexpr std::string_view kBundle = "anchoredpropsystem", kArt = "resources/art";
// Of picks the colour for the solids that follow, so a call without Of goes on in the last one.
// The drawing functions below lean on this, and moving a line can therefore recolour it.
constexpr std::string_view kWood = "#D99F62", kDarkWood = "#A9744A", kStone = "#CFC8BC",
                           kDarkStone = "#A9A196", kIron = "#4B5054", kWater = "#7CCBEA", kCream = "#FFF1DA",
                           kCoral = "#FF6F5E", kTeal = "#1FB0A2", kGold = "#FFCB3D", kRed = "#EE3B37",
                           kBlue = "#2E9FF0", kPink = "#F78FB0", kLeaf = "#6E9E48", kInk = "#4A3728";

using Profile = std::vector<Vector2>;  // radius and height, from below to the top

// A tube laid in a circle.
Profile Ring(float radius, float thick, float height) {
  Profile profile;
  for (int i = 0; i <= 8; ++i) {
    float angle = -1.5708f + 6.2832f * float(i) / 8;
    profile.emplace_back(radius + std::cos(angle) * thick, height + std::sin(angle) * thick);
  }
  return profile;
}

// The height is that of the top face. A rim of 0.02 hangs below it, and there is no underside, so
// it suits surfaces seen from above.
void Disc(Shape& shape, float radius, float height, std::string_view color, int sides = 16) {
  shape.Of(color).Lathe({}, Profile{{radius, height - 0.02f}, {radius, height}, {0, height}}, sides);
}

Shape Bench() {
  Shape bench;
  for (float x : {-0.82f, 0.82f}) {
    bench.Of(kTeal).SoftBox({x - 0.06f, 0, 0.16f}, {x + 0.06f, 0.74f, 0.3f});
    bench.SoftBox({x - 0.06f, 0, -0.36f}, {x + 0.06f, 1.14f, -0.24f});
    bench.SoftBox({x - 0.09f, 0.7f, -0.3f}, {x + 0.09f, 0.8f, 0.36f}, 0.04f);
  }
  // The slats begin at z -0.24, -0.05 and 0.14 and are 0.16 deep, which leaves gaps of 0.03
  // between them. The last ends at 0.3, flush with the front legs.
  for (int i = 0; i < 3; ++i) {
    float z = -0.24f + 0.19f * float(i);
    bench.Of(i == 1 ? "#E2AE73" : kWood).SoftBox({-1, 0.44f, z}, {1, 0.53f, z + 0.16f});
  }
  for (float y : {0.66f, 0.9f})
    bench.Of(y > 0.8f ? kWood : "#E2AE73").SoftBox({-1, y, -0.26f}, {1, y + 0.19f, -0.17f});
  return bench;
}

Shape Gnome() {
  Shape gnome;
  for (float x : {-0.15f, 0.15f}) gnome.Of(kInk).Ball({x, 0.09f, 0.06f}, {0.13f, 0.1f, 0.2f}, 8);
  gnome.Of(kBlue).Lathe({}, Profile{{0.3f, 0.1f}, {0.34f, 0.25f}, {0.24f, 0.62f}, {0, 0.7f}}, 14);
  // The belt follows the coat a little further out, or it would vanish inside. At height 0.34 the
  // coat has a radius of about 0.316 and the belt 0.345.
  gnome.Of(kInk).Lathe({}, Profile{{0.335f, 0.3f}, {0.345f, 0.34f}, {0.315f, 0.4f}}, 14);
  gnome.Of(kGold).SoftBox({-0.07f, 0.29f, 0.31f}, {0.07f, 0.41f, 0.38f}, 0.02f);
  for (float x : {-1.f, 1.f}) {
    gnome.Of(kBlue).Ball({x * 0.29f, 0.48f, 0.08f}, {0.1f, 0.15f, 0.12f}, 8);
    gnome.Of("#F3C39B").Ball({x * 0.27f, 0.38f, 0.2f}, {0.08f, 0.08f, 0.08f}, 7);
  }
  gnome.Of("#F3C39B").Ball({0, 0.76f, 0.02f}, {0.21f, 0.2f, 0.2f}, 10);
  gnome.Of(kCream).Ball({0, 0.62f, 0.13f}, {0.21f, 0.22f, 0.14f}, 10);
  gnome.Of("#F0A080").Ball({0, 0.76f, 0.24f}, {0.06f, 0.055f, 0.05f}, 7);
  for (float x : {-0.09f, 0.09f}) gnome.Of(kInk).Ball({x, 0.83f, 0.19f}, {0.025f, 0.035f, 0.02f}, 5);
  gnome.Of(kRed).Lathe({}, Profile{{0.25f, 0.85f}, {0.26f, 0.9f}, {0.17f, 1.12f}, {0.07f, 1.36f}, {0, 1.42f}},
                       12);
  return gnome;
}

// The sign of lean says to which side the neck bends, so that a pair can mirror each other.
Shape Flamingo(float lean) {
  Shape bird;
  for (float x : {-0.06f, 0.06f}) bird.Of("#E0607F").Cylinder({x, 0, 0}, 0.03f, 0.55f, 6);
  bird.Of(kPink).Ball({0, 0.72f, 0}, {0.2f, 0.21f, 0.33f}, 10);
  bird.Ball({0, 0.8f, -0.3f}, {0.1f, 0.1f, 0.16f}, 7);
  // Each pair is forward distance and height, so x becomes z below. Neighbours are at most about
  // 0.165 apart, less than two radii of 0.085, and the balls merge into one neck. Wider steps
  // would show as beads.
  constexpr std::array<Vector2, 6> neck = {
      {{0.28f, 0.82f}, {0.38f, 0.95f}, {0.38f, 1.1f}, {0.3f, 1.22f}, {0.26f, 1.34f}, {0.31f, 1.45f}}};
  for (size_t i = 0; i < neck.size(); ++i) {
    // The last point is the head and gets a larger ball. Its sideways shift is 5 * 0.02 = 0.1
    // times lean, the same shift that the two parts of the beak use.
    float size = i + 1 == neck.size() ? 0.11f : 0.085f;
    bird.Ball({lean * float(i) * 0.02f, neck[i].y, neck[i].x}, {size, size, size}, 7);
  }
  bird.Of(kCream).Ball({lean * 0.1f, 1.43f, 0.42f}, {0.05f, 0.05f, 0.08f}, 6);
  bird.Of(kInk).Ball({lean * 0.1f, 1.38f, 0.49f}, {0.04f, 0.07f, 0.045f}, 6);
  return bird;
}

Shape Flamingos() {
  Shape pair = Flamingo(1).Moved({-0.35f, 0, 0}, 30);
  pair.Add(Flamingo(-1), {0.4f, 0, -0.1f}, -40, 0.82f);
  Disc(pair, 0.75f, 0.05f, "#84B457");
  return pair;
}

Shape BirdBath() {
  Shape bath;
  bath.Of(kStone).Lathe({},
                        Profile{{0.36f, 0},
                                {0.36f, 0.1f},
                                {0.2f, 0.2f},
                                {0.13f, 0.5f},
                                {0.19f, 0.7f},
                                {0.55f, 0.86f},
                                {0.6f, 0.98f},
                                {0.5f, 0.98f},
                                {0.46f, 0.92f}},
                        16);
  // The bowl's profile stops at radius 0.46 without a floor, and the water closes the hole. Its
  // edge at 0.5 lies between the inner and outer wall, so no gap shows at the rim. The basins of
  // the fountain, the well and the pool are closed in the same way.
  Disc(bath, 0.5f, 0.93f, kWater);
  bath.Of(kGold).Ball({0.36f, 1.12f, 0.2f}, {0.13f, 0.13f, 0.18f}, 9);
  bath.Ball({0.36f, 1.27f, 0.31f}, {0.1f, 0.1f, 0.1f}, 8);
  bath.Of(kCoral).Ball({0.36f, 1.26f, 0.42f}, {0.03f, 0.03f, 0.06f}, 5);
  for (float x : {-0.05f, 0.05f}) bath.Of(kInk).Ball({0.36f + x, 1.31f, 0.39f}, {0.02f, 0.025f, 0.02f}, 4);
  bath.Of("#F2B43A").Ball({0.36f, 1.15f, 0.02f}, {0.06f, 0.04f, 0.12f}, 6);
  return bath;
}

Shape Fountain() {
  Shape fountain;
  fountain.Of(kStone).Lathe(
      {}, Profile{{1.1f, 0}, {1.14f, 0.12f}, {1.06f, 0.2f}, {1.1f, 0.44f}, {0.94f, 0.46f}, {0.92f, 0.2f}},
      20);
  Disc(fountain, 0.95f, 0.34f, kWater, 20);
  fountain.Of(kStone).Lathe(
      {}, Profile{{0.24f, 0.3f}, {0.15f, 0.5f}, {0.15f, 0.9f}, {0.5f, 1.06f}, {0.56f, 1.16f}, {0.46f, 1.16f}},
      16);
  Disc(fountain, 0.48f, 1.11f, kWater);
  fountain.Of(kDarkStone).Lathe({}, Profile{{0.12f, 1.1f}, {0.08f, 1.4f}, {0.15f, 1.48f}, {0, 1.52f}}, 12);
  fountain.Of("#D5F1FB");
  for (int i = 0; i < 6; ++i) {
    float angle = float(i) * 1.0472f;
    for (int drop = 0; drop < 4; ++drop) {
      // The drops follow a parabola outwards. From the first to the last, the distance grows from
      // 0.195 to 0.42 while the height falls from about 1.61 to 1.18, so the jet ends just above
      // the upper water, which lies at 1.11 with a radius of 0.48.
      float way = float(drop + 1) / 4, away = 0.12f + 0.3f * way, size = 0.055f - 0.006f * float(drop);
      fountain.Ball({std::cos(angle) * away, 1.6f + 0.2f * way - 0.62f * way * way, std::sin(angle) * away},
                    {size, size * 1.3f, size}, 5);
    }
    // Half a radian further round, between two jets, water spills over the upper rim. Its three
    // drops start outside the rim's 0.56, at 0.6, and sink from 1.0 to 0.56, still above the lower
    // basin's water at 0.34.
    float x = std::cos(angle + 0.5f), z = std::sin(angle + 0.5f);
    for (int drop = 0; drop < 3; ++drop)
      fountain.Ball(
          {x * (0.6f + 0.05f * float(drop)), 1.0f - 0.22f * float(drop), z * (0.6f + 0.05f * float(drop))},
          {0.05f, 0.09f, 0.05f}, 5);
  }
  return fountain;
}

Shape Swing() {
  Shape swing;
  for (float x : {-1.05f, 1.05f}) {
    // Both legs of a side lean to z 0 at height 2.05, inside the crossbar that spans 2 to 2.18, so
    // the joint is hidden.
    for (float z : {-0.62f, 0.62f}) swing.Of(kWood).Beam({x, 0, z}, {x, 2.05f, 0}, 0.13f, 0.13f);
    swing.Of(kDarkWood).Beam({x, 0.75f, -0.4f}, {x, 0.75f, 0.4f}, 0.1f, 0.1f);
  }
  swing.Of(kWood).SoftBox({-1.25f, 2, -0.09f}, {1.25f, 2.18f, 0.09f});
  for (float x : {-0.42f, 0.42f}) swing.Of(kCream).Beam({x, 2.05f, 0}, {x, 0.55f, 0.12f}, 0.05f, 0.05f);
  swing.Of(kCoral).SoftBox({-0.52f, 0.48f, -0.08f}, {0.52f, 0.58f, 0.32f}, 0.04f);
  return swing;
}

// A small gable roof over a box, its ridge along z.
void LittleRoof(Shape& shape, float half, float eave, float rise, float front, float back,
                std::string_view color) {
  const float thick = 0.08f;
  for (float side : {-1.f, 1.f})
    Slab(shape,
         {{side * half, eave, back},
          {side * half, eave, front},
          {0, eave + rise, front},
          {0, eave + rise, back}},
         thick, color, kTrim);
}

Shape MailBox() {
  Shape box;
  box.Of("#84B457").Lathe({}, Profile{{0.46f, 0}, {0.42f, 0.07f}, {0.2f, 0.12f}, {0, 0.12f}}, 16);
  constexpr std::array petals = {kPink, kGold, kCoral, kCream, kPink};
  for (size_t i = 0; i < petals.size(); ++i) {
    // 1.2566 is a fifth of a full turn, so the angle fits five flowers. Another number of petals
    // needs another step.
    const float angle = 0.3f + 1.2566f * float(i), x = std::cos(angle) * 0.28f, z = std::sin(angle) * 0.28f;
    box.Of(kLeaf).Ball({x, 0.14f, z}, {0.12f, 0.1f, 0.12f}, 8);
    box.Of(petals[i]).Ball({x, 0.27f, z}, {0.1f, 0.07f, 0.1f}, 8);
  }
  box.Of(kDarkWood).SoftBox({-0.09f, 0, -0.09f}, {0.09f, 0.76f, 0.09f});
  std::array<Vector2, 5> house{{{-0.32f, 0.72f}, {0.32f, 0.72f}, {0.32f, 1.14f}, {0, 1.42f}, {-0.32f, 1.14f}}};
  box.Of(kCream).Prism(house, -0.36f, 0.36f);
  LittleRoof(box, 0.44f, 1.08f, 0.42f, 0.46f, -0.44f, kTeal);
  box.Of(kWood).SoftBox({-0.2f, 0.8f, 0.33f}, {0.2f, 1.1f, 0.4f}, 0.03f);
  box.Of(kGold).Ball({0, 0.96f, 0.42f}, {0.045f, 0.045f, 0.035f}, 8);
  box.Of(kRed).SoftBox({0.32f, 0.78f, -0.02f}, {0.38f, 1.02f, 0.05f}, 0.02f);
  box.SoftBox({0.32f, 0.88f, 0.0f}, {0.38f, 1.02f, 0.24f}, 0.02f);
  return box;
}

Shape DogHouse() {
  Shape house;
  std::array<Vector2, 5> front{{{-0.55f, 0}, {0.55f, 0}, {0.55f, 0.72f}, {0, 1.15f}, {-0.55f, 0.72f}}};
  house.Of(kCream).Prism(front, -0.75f, 0.5f);
  // The boards stand out 0.02 at the sides but end 0.01 short of the front and back walls, so they
  // show only on the sides and do not flicker against the gables.
  for (float y : {0.2f, 0.42f, 0.64f})
    house.Of("#EBD9BC").Box({-0.57f, y, -0.74f}, {0.57f, y + 0.03f, 0.49f});
  LittleRoof(house, 0.74f, 0.64f, 0.66f, 0.64f, -0.86f, kCoral);
  house.Of(kInk).SoftBox({-0.26f, 0.02f, 0.44f}, {0.26f, 0.42f, 0.53f}, 0.02f);
  house.Ball({0, 0.42f, 0.47f}, {0.26f, 0.24f, 0.06f}, 12);
  house.Of(kGold).SoftBox({-0.24f, 0.76f, 0.5f}, {0.24f, 0.86f, 0.57f}, 0.03f);
  house.Of(kBlue).Lathe({0.78f, 0, 0.72f},
                        Profile{{0.24f, 0}, {0.18f, 0.16f}, {0.13f, 0.16f}, {0.12f, 0.1f}, {0, 0.1f}}, 12);
  house.Of(kCream).Beam({-0.9f, 0.07f, 0.7f}, {-0.6f, 0.07f, 0.86f}, 0.07f, 0.07f);
  // Each end of the bone gets two knobs, set apart nearly square to its shaft. The two points
  // repeat the ends of the beam above and must move with it.
  for (const Vector3& end : {Vector3{-0.9f, 0.07f, 0.7f}, Vector3{-0.6f, 0.07f, 0.86f}}) {
    for (float side : {-0.05f, 0.05f})
      house.Ball(end + Vector3{side, 0, -side * 1.6f}, {0.065f, 0.06f, 0.065f}, 6);
  }
  return house;
}

Shape Barbecue() {
  Shape grill;
  // Three legs a third of a turn apart, splayed from radius 0.2 under the bowl to 0.42 on the
  // ground.
  for (int i = 0; i < 3; ++i) {
    float angle = 0.52f + float(i) * 2.094f, x = std::cos(angle), z = std::sin(angle);
    grill.Of(kIron).Beam({x * 0.42f, 0, z * 0.42f}, {x * 0.2f, 0.62f, z * 0.2f}, 0.07f, 0.07f);
  }
  grill.Of(kRed).Lathe({}, Profile{{0.1f, 0.52f}, {0.33f, 0.6f}, {0.45f, 0.78f}, {0.46f, 0.88f}}, 16);
  grill.Of(kIron).Lathe({}, Profile{{0.48f, 0.86f}, {0.48f, 0.93f}, {0.44f, 0.93f}}, 16);
  grill.Of(kRed).Lathe({}, Profile{{0.46f, 0.92f}, {0.42f, 1.08f}, {0.26f, 1.22f}, {0, 1.27f}}, 16);
  grill.Of(kWood).SoftBox({-0.12f, 1.3f, -0.04f}, {0.12f, 1.37f, 0.04f}, 0.02f);
  grill.Of(kIron).Cylinder({0, 1.24f, 0}, 0.035f, 0.1f, 6);
  grill.Of(kWood).SoftBox({0.46f, 0.82f, -0.28f}, {1.0f, 0.9f, 0.28f}, 0.03f);
  grill.Of(kIron).Beam({0.9f, 0, 0}, {0.9f, 0.84f, 0}, 0.07f, 0.07f);
  grill.Of(kCream).Lathe({0.73f, 0.9f, 0}, Profile{{0.17f, 0}, {0.2f, 0.04f}, {0, 0.04f}}, 12);
  for (float z : {-0.07f, 0.07f}) grill.Of("#C9643E").Ball({0.73f, 0.97f, z}, {0.12f, 0.045f, 0.045f}, 7);
  return grill;
}

Shape WheelBarrow() {
  Shape barrow;
  std::array<Vector2, 4> tray{{{-0.5f, 0.4f}, {0.36f, 0.4f}, {0.62f, 0.78f}, {-0.68f, 0.78f}}};
  barrow.Of(kTeal).Prism(tray, -0.36f, 0.36f);
  barrow.Of("#6F4D38").SoftBox({-0.6f, 0.74f, -0.3f}, {0.54f, 0.82f, 0.3f}, 0.03f);
  for (float z : {-0.3f, 0.3f}) {
    barrow.Of(kWood).Beam({0.85f, 0.25f, z * 0.3f}, {-1.05f, 0.62f, z * 1.15f}, 0.08f, 0.08f);
    barrow.Of(kIron).Beam({-0.42f, 0, z}, {-0.36f, 0.46f, z}, 0.07f, 0.07f);
  }
  // Lathe turns about the upright axis, so the wheel is made lying down and then tipped by 90
  // degrees about x. Starting at -0.06 with a thickness of 0.12 centres it on its axle. Its radius
  // of 0.27 equals the height of the axle, so it just touches the ground.
  Shape wheel;
  wheel.Of(kIron).Lathe({0, -0.06f, 0},
                        Profile{{0.16f, 0}, {0.27f, 0}, {0.27f, 0.12f}, {0.16f, 0.12f}, {0.16f, 0}}, 14);
  wheel.Of(kGold).Lathe({0, -0.05f, 0}, Profile{{0.17f, 0}, {0.17f, 0.1f}, {0, 0.1f}}, 14);
  barrow.Add(wheel,
             engine::Placement({0.82f, 0.27f, 0}, engine::Quaternion::FromEuler({90, 0, 0}), Vector3::One()));
  barrow.Add(Flowers(7, 1.15f, 0.55f), {-0.03f, 0.78f, 0});
  return barrow;
}

Shape Well() {
  Shape well;
  well.Of(kStone).Lathe({}, Profile{{0.72f, 0}, {0.72f, 0.62f}, {0.55f, 0.62f}, {0.55f, 0.3f}}, 16);
  for (int row = 0; row < 3; ++row) {
    for (int i = 0; i < 8; ++i) {
      // Eight stones are 45 degrees apart, and the odd row is shifted by half a stone, 22.5
      // degrees, so that the joints do not line up.
      float angle = 0.7854f * (float(i) + 0.5f * float(row % 2));
      well.Of((i + row) % 3 ? "#BDB5A8" : "#DCD6CB")
          .Ball({std::cos(angle) * 0.68f, 0.11f + 0.2f * float(row), std::sin(angle) * 0.68f},
                {0.17f, 0.1f, 0.17f}, 6);
    }
  }
  Disc(well, 0.56f, 0.4f, kWater);
  for (float x : {-0.66f, 0.66f})
    well.Of(kDarkWood).SoftBox({x - 0.07f, 0.3f, -0.07f}, {x + 0.07f, 1.75f, 0.07f});
  well.Of(kWood).Beam({-0.8f, 1.36f, 0}, {0.8f, 1.36f, 0}, 0.12f, 0.12f);
  // LittleRoof lays its ridge along z, but the posts stand apart along x. Built as a shape of its
  // own, the roof can be turned by 90 degrees to run over both of them.
  Shape roof;
  LittleRoof(roof, 0.68f, 1.66f, 0.52f, 0.95f, -0.95f, kRed);
  well.Add(roof, {}, 90);
  well.Of(kCream).Beam({0, 1.36f, 0}, {0, 0.98f, 0}, 0.04f, 0.04f);
  well.Of(kWood).Lathe({0, 0.72f, 0}, Profile{{0.12f, 0}, {0.17f, 0.26f}, {0.12f, 0.26f}, {0, 0.18f}}, 10);
  return well;
}

Shape Trampoline() {
  Shape trampoline;
  for (int i = 0; i < 6; ++i) {
    float angle = float(i) * 1.0472f;
    trampoline.Of(kIron).Cylinder({std::cos(angle) * 0.98f, 0, std::sin(angle) * 0.98f}, 0.05f, 0.5f, 7);
  }
  Disc(trampoline, 0.95f, 0.5f, "#3E4A5C", 24);
  // The pad reaches inwards to 0.9 and lies above the mat, covering the mat's edge at 0.95.
  trampoline.Of(kBlue).Lathe({}, Profile{{1.15f, 0.44f}, {1.17f, 0.52f}, {1.1f, 0.57f}, {0.9f, 0.55f}}, 24);
  for (int i = 0; i < 6; ++i) {
    Shape patch;
    patch.Of(kGold).SoftBox({-0.12f, 0.5f, 0.9f}, {0.12f, 0.585f, 1.18f}, 0.02f);
    // Each patch is drawn at positive z, while the legs are counted from x. The extra 30 degrees
    // bring the patches over the legs: the second one, turned by 90, lands on the x axis where the
    // first leg stands.
    trampoline.Add(patch, {}, 60 * float(i) + 30);
  }
  return trampoline;
}

// A heart of leaves, cut with patience.
Shape Topiary() {
  Shape tree;
  tree.Of(kCoral).Lathe(
      {}, Profile{{0.27f, 0}, {0.36f, 0.42f}, {0.4f, 0.42f}, {0.4f, 0.52f}, {0.33f, 0.52f}, {0, 0.46f}}, 14);
  tree.Of(kDarkWood).Cylinder({0, 0.45f, 0}, 0.06f, 0.5f, 7);
  tree.Of(kLeaf);
  for (int i = 0; i < 22; ++i) {
    float t = 6.2832f * float(i) / 22, s = std::sin(t);
    // The well-known heart curve, walked once in 22 steps and scaled by 0.031. At i = 0 y is 5,
    // the notch at height 1.555; at i = 11 it is -17, the tip at about 0.87. The trunk ends at
    // 0.95 and so reaches into the tip. A change of scale or of the 1.4 has to keep that contact.
    float x = 16 * s * s * s,
          y = 13 * std::cos(t) - 5 * std::cos(2 * t) - 2 * std::cos(3 * t) - std::cos(4 * t);
    // The inner round, at half size, fills the middle with balls that are deeper in z, so the
    // heart bulges. It takes the other green than the outer ball of the same step.
    for (float inner : {0.5f, 1.f}) {
      tree.Of((i + (inner < 1 ? 1 : 0)) % 2 ? "#78A94F" : kLeaf)
          .Ball({x * 0.031f * inner, 1.4f + y * 0.031f * inner, 0}, {0.15f, 0.15f, inner < 1 ? 0.24f : 0.17f},
                7);
    }
  }
  return tree;
}

Shape Lantern() {
  Shape lantern;
  // Six sides make the foot hexagonal, and the roof below uses six as well, so their edges line
  // up.
  lantern.Of(kStone).Lathe(
      {},
      Profile{
          {0.4f, 0}, {0.4f, 0.12f}, {0.2f, 0.2f}, {0.17f, 0.62f}, {0.36f, 0.72f}, {0.36f, 0.82f}, {0, 0.82f}},
      6);
  lantern.Of("#FFE08A").SoftBox({-0.17f, 0.8f, -0.17f}, {0.17f, 1.12f, 0.17f}, 0.02f);
  for (float x : {-0.2f, 0.2f}) {
    for (float z : {-0.2f, 0.2f})
      lantern.Of(kStone).Box({x - 0.05f, 0.8f, z - 0.05f}, {x + 0.05f, 1.14f, z + 0.05f});
  }
  lantern.Of(kDarkStone)
      .Lathe({},
             Profile{{0.54f, 1.16f},
                     {0.52f, 1.1f},
                     {0.56f, 1.2f},
                     {0.24f, 1.36f},
                     {0.08f, 1.42f},
                     {0.12f, 1.5f},
                     {0, 1.6f}},
             6);
  lantern.Of(kLeaf).Ball({0.34f, 0.06f, 0.24f}, {0.2f, 0.13f, 0.18f}, 7);
  lantern.Of("#84B457").Ball({-0.33f, 0.05f, 0.3f}, {0.16f, 0.1f, 0.15f}, 7);
  return lantern;
}

Shape Pool() {
  Shape pool;
  // The lower tube spans the heights 0 to 0.3 and the upper one 0.25 to 0.51. The overlap keeps a
  // slit from opening between them.
  pool.Of(kCoral).Lathe({}, Ring(0.94f, 0.15f, 0.15f), 22);
  pool.Of(kCream).Lathe({}, Ring(0.92f, 0.13f, 0.38f), 22);
  Disc(pool, 0.86f, 0.32f, kWater, 22);
  pool.Of(kGold).Ball({0.24f, 0.42f, 0.12f}, {0.24f, 0.17f, 0.3f}, 10);
  pool.Ball({0.24f, 0.66f, 0.28f}, {0.16f, 0.16f, 0.16f}, 9);
  pool.Of(kCoral).Ball({0.24f, 0.63f, 0.45f}, {0.08f, 0.035f, 0.07f}, 7);
  for (float x : {-0.07f, 0.07f}) pool.Of(kInk).Ball({0.24f + x, 0.72f, 0.41f}, {0.025f, 0.03f, 0.02f}, 5);
  pool.Of(kRed).Ball({-0.42f, 0.42f, -0.2f}, {0.18f, 0.18f, 0.18f}, 10);
  pool.Of(kCream).Ball({-0.42f, 0.5f, -0.15f}, {0.14f, 0.13f, 0.15f}, 9);
  return pool;
}

Shape Hammock() {
  Shape hammock;
  for (float side : {-1.f, 1.f}) {
    hammock.Of(kDarkWood).Beam({side * 0.5f, 0.08f, 0}, {side * 1.25f, 1.3f, 0}, 0.13f, 0.13f);
    hammock.Beam({side * 0.72f, 0.07f, -0.5f}, {side * 0.72f, 0.07f, 0.5f}, 0.13f, 0.12f);
    hammock.Of(kCream).Beam({side * 1.2f, 1.22f, 0}, {side * 0.9f, 0.86f, 0}, 0.05f, 0.05f);
  }
  hammock.Of(kDarkWood).Beam({-0.8f, 0.08f, 0}, {0.8f, 0.08f, 0}, 0.13f, 0.12f);
  constexpr int strips = 9;
  // Points on a parabola that sags to 0.45 in the middle and rises to about 0.87 at the ends,
  // where the ropes arrive at 0.86. Strip i runs from point i to i + 1, so nine strips use ten
  // points. The lambda needs no capture because strips is a constant expression.
  auto At = [](int i) {
    float x = -0.92f + 1.84f * float(i) / strips;
    return Vector3{x, 0.45f + 0.5f * x * x, 0};
  };
  for (int i = 0; i < strips; ++i)
    hammock.Of(i % 2 ? kCream : i % 4 ? kTeal : kGold).Beam(At(i), At(i + 1), 0.84f, 0.07f);
  hammock.Of(kCoral).Ball({-0.66f, 0.8f, 0}, {0.18f, 0.1f, 0.26f}, 9);
  return hammock;
}

// The id ends up in the prefab's name, in its ID property and in the name of its recipe, so
// renaming a key changes all three. The map sorts by id, which is also the order of DecorIds.
// Being local and static, it is built on first use and is ready even while other globals are still
// being set up.
const std::map<std::string, std::function<Shape()>>& Decor() {
  static const std::map<std::string, std::function<Shape()>> all = {{"bench", Bench},
                                                                    {"gnome", Gnome},
                                                                    {"flamingos", Flamingos},
                                                                    {"birdbath", BirdBath},
                                                                    {"fountain", Fountain},
                                                                    {"swing", Swing},
                                                                    {"mailbox", MailBox},
                                                                    {"doghouse", DogHouse},
                                                                    {"barbecue", Barbecue},
                                                                    {"well", Well},
                                                                    {"wheelbarrow", WheelBarrow},
                                                                    {"trampoline", Trampoline},
                                                                    {"topiary", Topiary},
                                                                    {"lantern", Lantern},
                                                                    {"pool", Pool},
                                                                    {"hammock", Hammock}};
  return all;
}

Prefab Piece(const std::string& id, const Shape& shape) {
  constexpr float room = 0.15f, low = 0.6f;  // fingers are thick, and the garden around is tapped too
  Prefab piece{.name = "aps_prop_" + id, .tag = "AnchoredPropSystem", .layer = "Furniture", .shape = shape};
  piece.components.push_back({{"type", "PropProperties"}, {"ID", id}});
  // The box that is tapped grows sideways but not upwards, unless the piece is lower than 0.6. The
  // trampoline, whose patches end at 0.585, gets a box of 0.6. The drawn shape itself stays as it
  // is.
  Bounds extent = shape.Extent();
  extent.min = extent.min - Vector3{room, 0, room};
  extent.max = extent.max + Vector3{room, 0, room};
  extent.max.y = std::max(extent.max.y, low);
  piece.AddBox(extent);
  return piece;
}

// ---- Where it may stand

// A dashed circle on the lawn.
Shape DropArea() {
  // An even number, or the first and last dash would meet in the same colour.
  constexpr int dashes = 14;
  Shape area;
  for (int i = 0; i < dashes; ++i) {
    Shape dash;
    dash.Of(i % 2 ? kGold : kCream).SoftBox({-0.17f, 0.02f, 1.12f}, {0.17f, 0.08f, 1.28f}, 0.025f);
    area.Add(dash, {}, 360 * float(i) / dashes);
  }
  return area;
}

// Builds the place with its children: an empty parent for the prop, the animated preview, the drop
// area and the particles. The id goes into both the name and the ID property, so it has to be
// unique within a house.
Prefab Anchor(const std::string& id, const Vector3& at, float turn) {
  Prefab anchor{.name = "Anchor_" + id, .at = at, .turn = turn};
  anchor.components = {{{"type", "AnchorProperties"}, {"ID", id}}, {{"type", "AnchorUI"}}};
  anchor.Add("PropParent");
  anchor.Add(
      {.name = "Preview",
       .components = {{{"type", "Animator"}, {"controller", "UI/House/DecorAnchor"}, {"unscaled", true}}}});
  // The name is that of the mesh which the first recipe in AddDecor writes; rename both together.
  Prefab area = Thing("drop_area", {});
  area.name = "Area";
  area.tag = "AnchoredPropSystem";
  area.layer = "Furniture";
  // Starts switched off, so neither the circle nor its box is there until something activates it.
  // The box reaches 1.3, just past the dashes that end at 1.28.
  area.active = area.castsShadow = false;
  area.AddBox({{-1.3f, 0, -1.3f}, {1.3f, 0.5f, 1.3f}});
  anchor.Add(std::move(area));
  anchor.Add({.name = "SpawnVFX",
              .at = {0, 0.3f, 0},
              .components = {{{"type", "ParticleSystem"},
                              {"playsAtOnce", false},
                              {"duration", 0.3},
                              {"bursts", {{{"min", 16}, {"max", 20}}}},
                              {"shape", "Sphere"},
                              {"shapeSize", {1.4, 0.4, 1.4}},
                              {"life", {{"min", 0.4}, {"max", 0.9}}},
                              {"speed", {{"min", 0.5}, {"max", 1.6}}},
                              {"drag", 2},
                              {"size", {{"min", 0.14}, {"max", 0.34}}},
                              {"startColors", {"#FFFFFF", "#FFF1DA", "#FFE08A"}},
                              {"sizeOverLife", {{0, 0.5}, {0.3, 1}, {1, 0}}}}}});
  return anchor;
}

void AddDecor(Recipes& recipes) {
  recipes.push_back({.name = "resources/art/drop_area", .version = "drop area 1", .make = [](const Made&) {
                       return MadeFiles{WriteMesh(DropArea(), kArt, "drop_area")};
                     }});
  // Drawing happens inside make, not here. The id and the function are copied into the lambda, so
  // it does not depend on the loop's variables. All pieces share one version string, which cannot
  // be raised for a single one.
  for (const auto& [id, draw] : Decor()) {
    recipes.push_back(
        {.name = fmt::format("{}/aps_prop_{}", kBundle, id),
         .version = "decor 3",
         .make = [id = id, draw = draw](const Made&) { return WritePrefab(Piece(id, draw()), kBundle); }});
  }
}

// Nothing refers to this object by name; constructing it at start-up is what hands AddDecor over.
const RecipeBook decor{AddDecor};

}  // namespace

std::vector<std::string> DecorIds() {
  std::vector<std::string> ids;
  for (const auto& [id, draw] : Decor()) ids.push_back(id);
  return ids;
}

// Yields three to eight anchors: one to three on the front lawn, three or none beside the drive,
// and two behind the house, which are turned by 180 degrees. Numbers in the ids start at 1 in each
// group.
std::vector<Prefab> DecorAnchors(const Plan& plan) {
  constexpr float wide = 2.9f;  // of one place
  const Lot lot(plan);
  std::vector<Prefab> anchors;
  const float lawn = lot.path.right + 1.6f, drive = lot.drive.left;
  // The cast rounds down and the clamp keeps at least one place, even on a strip narrower than
  // 2.9. A strip of 7 gives 2.41, so two places, at 1.75 and 5.25 from its left edge: each sits in
  // the middle of its share. lawn1 therefore moves when the count changes, and lawn3 needs a strip
  // of 8.7.
  const int count = std::clamp(int((drive - lawn) / wide), 1, 3);
  for (int i = 0; i < count; ++i)
    anchors.push_back(Anchor(fmt::format("lawn{}", i + 1),
                             {lawn + (drive - lawn) * (float(i) + 0.5f) / float(count), kLawn, 15}, 0));
  // The strip right of the drive needs more than 2.32 of width. Its places share one x, halfway
  // across, and step back by 4 in z: 13.8, 9.8 and 5.8.
  if (lot.right - lot.drive.right > wide * 0.8f)
    for (int i = 0; i < 3; ++i)
      anchors.push_back(Anchor(fmt::format("side{}", i + 1),
                               {(lot.right + lot.drive.right) / 2, kLawn, 13.8f - 4 * float(i)}, 0));
  // At 0.3 and 0.75 of the plan's width, so a house 10 wide has them at 3 and 7.5. These two do
  // not depend on the room left on the lot.
  for (int i = 0; i < 2; ++i)
    anchors.push_back(Anchor(fmt::format("back{}", i + 1),
                             {float(plan.Width()) * (0.3f + 0.45f * float(i)), kLawn, -3.2f}, 180));
  return anchors;
}

}  // namespace content
