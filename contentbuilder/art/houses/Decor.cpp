/*
 * Builds ornaments for gardens out of simple solids such as balls, boxes, rods and turned
 * profiles. GardenDecor maps names to builder functions, so nothing is built until a caller picks
 * an entry and calls it, and each call makes a new Toy. Builders work around the origin with y
 * upwards from the ground, and larger pieces take in smaller ones with a position, turn and scale.
 * Of selects a material that stays in force until the next Of, so the order of the lines decides
 * what has which colour. The palette and the helpers for tubes, discs and tiled roofs are shared,
 * and changing one alters several ornaments.
 */
#include "contentbuilder/art/houses/Decor.h"

#include <array>
#include <cmath>
#include <functional>
#include <map>

#include "contentbuilder/art/houses/Toy.h"

namespace content::houses {
namespace {

using enum clay::Finish;

// An entry without a second value has the finish that Stuff takes by default. The local colours
// further down are shades that only one ornament needs.
constexpr Stuff kWood{"#D99F62"}, kPaleWood{"#E8B57A"}, kDarkWood{"#A9744A"}, kStone{"#D2CBBF"},
    kDarkStone{"#A9A196"}, kGrass{"#84B457"}, kLeaf{"#6E9E48"}, kSkin{"#F3C39B", Skin}, kCream{"#FFF1DA"},
    kCoral{"#FF6F5E", Enamel}, kTeal{"#1FB0A2", Enamel}, kGold{"#FFCB3D", Enamel}, kRed{"#EE3B37", Enamel},
    kBlue{"#2E9FF0", Enamel}, kPink{"#F78FB0", Enamel}, kInk{"#4A3728", Enamel}, kIron{"#4B5054", Enamel},
    kWater{"#7CCBEA", Glass};

using Profile = std::vector<Vector2>;  // radius and height, from below to the top

// A tube laid in a circle.
Profile Ring(float radius, float thick, float height) {
  // Eight points that start at the bottom and go round by way of the outside. Ring(1.04, 0.13,
  // 0.5) begins at radius 1.04 and height 0.37 and has its outermost point at radius 1.17.
  Profile profile;
  for (int i = 0; i < 8; ++i) {
    float angle = -1.5708f + 6.2832f * float(i) / 8;
    profile.emplace_back(radius + std::cos(angle) * thick, height + std::sin(angle) * thick);
  }
  // Repeats the first point to close the tube; otherwise one strip between the last point and the
  // first would stay open.
  profile.push_back(profile[0]);
  return profile;
}

// height is that of the upper face. The edge goes 0.05 further down, so that no gap shows where
// the disc meets the wall of a basin.
void Disc(Toy& toy, float radius, float height, const Stuff& stuff, int sides = 16) {
  toy.Of(stuff).Lathe({}, {{radius, height - 0.05f}, {radius, height}, {0, height}}, sides);
}

// Three rows of tiles on each side, the ridge along z.
void Roof(Toy& toy, float half, float eave, float rise, float front, float back, const Stuff& light,
          const Stuff& dark) {
  constexpr int rows = 3;
  // Rounds down, and the tiles are then widened to fill the whole depth: 1.9 gives 6 tiles of
  // about 0.317. front has to be at least 0.3 beyond back, or there are no tiles.
  const int tiles = int((front - back) / 0.3f);
  const float wide = (front - back) / float(tiles);
  for (float side : {-1.f, 1.f})
    for (int row = 0; row < rows; ++row)
      for (int i = 0; i < tiles; ++i) {
        // Rows count from the ridge down. Each tile is a quarter longer than its row and its lower
        // end is raised by 0.06, so it lies over the next row. The last row reaches 3.25 / 3 of
        // the way and so juts out past the eave.
        const float from = float(row) / rows, to = (float(row) + 1.25f) / rows,
                    z = back + wide * (float(i) + 0.5f);
        // Row and tile together choose the shade, which gives a chequered pattern.
        toy.Of((row + i) % 2 ? light : dark);
        toy.Beam({side * half * from, eave + rise * (1 - from), z},
                 {side * half * to, eave + rise * (1 - to) + 0.06f, z}, wide, 0.09f);
      }
  // Covers the line where the topmost tiles of both sides meet.
  toy.Of(light).Rod({0, eave + rise + 0.04f, back}, {0, eave + rise + 0.04f, front}, 0.07f);
}

// Looks towards +z and reaches down to about y = 0. BirdBath and Pool set it a little below their
// water, so that it seems to swim.
Toy Duck() {
  Toy duck;
  duck.Of(kGold, 0.06f).Ball({0, 0.17f, 0}, {0.24f, 0.18f, 0.3f});
  duck.Ball({0, 0.28f, -0.26f}, {0.09f, 0.07f, 0.1f}, 6);
  duck.Ball({0, 0.43f, 0.15f}, {0.17f, 0.17f, 0.17f}, 9);
  duck.Of(kCoral).Ball({0, 0.4f, 0.33f}, {0.09f, 0.04f, 0.08f}, 7);
  // Selected once for both eyes; the loop draws with whatever is in force.
  duck.Of(kInk);
  for (float x : {-0.08f, 0.08f}) duck.Ball({x, 0.48f, 0.29f}, {0.028f, 0.036f, 0.025f}, 5);
  return duck;
}

Toy Bench() {
  Toy bench;
  for (float x : {-0.82f, 0.82f}) {
    bench.Of(kTeal).Box({x - 0.07f, 0, 0.16f}, {x + 0.07f, 0.74f, 0.3f});
    bench.Box({x - 0.07f, 0, -0.38f}, {x + 0.07f, 1.14f, -0.24f});
    bench.Box({x - 0.1f, 0.7f, -0.3f}, {x + 0.1f, 0.82f, 0.36f}, 0.04f);
  }
  for (int i = 0; i < 3; ++i) {
    // Planks 0.17 deep at steps of 0.19 leave gaps of 0.02.
    float z = -0.24f + 0.19f * float(i);
    bench.Of(i == 1 ? kPaleWood : kWood).Box({-1, 0.43f, z}, {1, 0.53f, z + 0.17f});
  }
  for (float y : {0.64f, 0.9f})
    bench.Of(y > 0.8f ? kWood : kPaleWood).Box({-1, y, -0.27f}, {1, y + 0.21f, -0.16f});
  return bench;
}

Toy Gnome() {
  Toy gnome;
  for (float x : {-0.15f, 0.15f}) gnome.Of(kInk).Ball({x, 0.09f, 0.08f}, {0.14f, 0.1f, 0.2f}, 8);
  gnome.Of(kBlue).Lathe({}, {{0.3f, 0.1f}, {0.35f, 0.26f}, {0.24f, 0.62f}, {0, 0.7f}}, 14);
  // The belt is wider than the coat at the same height, 0.36 against about 0.33, or it would be
  // hidden inside.
  gnome.Of(kInk).Lathe({}, {{0.34f, 0.27f}, {0.36f, 0.33f}, {0.33f, 0.39f}}, 14);
  gnome.Of(kGold).Box({-0.08f, 0.26f, 0.31f}, {0.08f, 0.4f, 0.39f}, 0.02f);
  for (float x : {-1.f, 1.f}) {
    gnome.Of(kBlue).Rod({x * 0.24f, 0.56f, 0.04f}, {x * 0.31f, 0.44f, 0.14f}, 0.095f);
    gnome.Of(kSkin).Ball({x * 0.28f, 0.38f, 0.23f}, {0.085f, 0.085f, 0.085f}, 7);
  }
  gnome.Of(kSkin).Ball({0, 0.78f, 0.02f}, {0.22f, 0.2f, 0.2f});
  gnome.Of(kCream, 0.06f).Ball({0, 0.6f, 0.15f}, {0.17f, 0.2f, 0.12f});
  // Continues in the cream of the beard.
  for (float x : {-0.1f, 0.1f}) gnome.Ball({x, 0.7f, 0.17f}, {0.12f, 0.08f, 0.08f}, 7);
  gnome.Of({"#F0A080", Skin}).Ball({0, 0.78f, 0.25f}, {0.065f, 0.06f, 0.055f}, 7);
  for (float x : {-0.09f, 0.09f}) gnome.Of(kInk).Ball({x, 0.83f, 0.2f}, {0.03f, 0.036f, 0.022f}, 5);
  // The brim starts at 0.91, below the top of the head at 0.98, so no gap shows between head and
  // hat.
  gnome.Of(kRed).Lathe({}, {{0.25f, 0.91f}, {0.27f, 0.96f}, {0.17f, 1.14f}, {0.07f, 1.38f}, {0, 1.44f}}, 12);
  return gnome;
}

Toy Flamingo() {
  constexpr Stuff legs{"#E0607F", Enamel};
  Toy bird;
  bird.Of(legs).Rod({-0.07f, 0.06f, 0}, {-0.06f, 0.6f, 0}, 0.035f);
  bird.Rod({0.07f, 0.06f, 0}, {0.06f, 0.6f, 0}, 0.035f);
  bird.Of(kPink, 0.08f).Ball({0, 0.74f, 0}, {0.2f, 0.2f, 0.32f});
  bird.Ball({0, 0.84f, -0.3f}, {0.09f, 0.09f, 0.15f}, 7);
  const std::array<Vector3, 5> neck = {
      {{0, 0.82f, 0.24f}, {0, 0.98f, 0.36f}, {0, 1.16f, 0.34f}, {0, 1.3f, 0.26f}, {0, 1.44f, 0.3f}}};
  // One rod for each pair of neighbouring points; starting at 1 keeps i - 1 valid.
  for (size_t i = 1; i < neck.size(); ++i) bird.Rod(neck[i - 1], neck[i], 0.07f);
  bird.Ball({0, 1.46f, 0.33f}, {0.11f, 0.11f, 0.13f}, 8);
  for (float x : {-1.f, 1.f}) {
    bird.Of(legs).Ball({x * 0.17f, 0.77f, -0.05f}, {0.06f, 0.12f, 0.22f}, 7);
    bird.Of(kInk).Ball({x * 0.095f, 1.49f, 0.37f}, {0.02f, 0.03f, 0.025f}, 5);
  }
  bird.Of(kCream).Ball({0, 1.43f, 0.46f}, {0.055f, 0.055f, 0.08f}, 6);
  bird.Of(kInk).Ball({0, 1.38f, 0.53f}, {0.045f, 0.08f, 0.05f}, 6);
  return bird;
}

Toy Flamingos() {
  Toy pair;
  pair.Of(kGrass).Lathe({}, {{0.78f, 0}, {0.72f, 0.08f}, {0, 0.1f}}, 16);
  // The feet end at 0.06, and 0.04 more brings them to the top of the mound at 0.1. The second
  // bird is the same model, but smaller and turned the other way, so the two don't look like
  // copies.
  pair.Add(Flamingo(), {0.35f, 0.04f, 0}, {0, -35, 0});
  pair.Add(Flamingo(), {-0.36f, 0.04f, -0.06f}, {0, 50, 0}, 0.82f);
  return pair;
}

Toy BirdBath() {
  Toy bath;
  // The profile climbs the outside, crosses the rim and stops a little way down the inside. It has
  // no floor; the water closes the basin.
  bath.Of(kStone).Lathe({},
                        {{0.36f, 0},
                         {0.36f, 0.1f},
                         {0.2f, 0.2f},
                         {0.13f, 0.5f},
                         {0.19f, 0.7f},
                         {0.55f, 0.86f},
                         {0.62f, 1.0f},
                         {0.5f, 1.0f},
                         {0.46f, 0.9f}},
                        16);
  // Slightly wider than the basin is at that height, 0.5 against 0.48, so its edge disappears in
  // the stone.
  Disc(bath, 0.5f, 0.95f, kWater);
  bath.Add(Duck(), {-0.14f, 0.9f, 0.06f}, {0, -10, 0}, 0.85f);
  return bath;
}

Toy Fountain() {
  constexpr Stuff spray{"#D5F1FB", Glass};
  Toy fountain;
  fountain.Of(kStone).Lathe(
      {}, {{1.1f, 0}, {1.14f, 0.12f}, {1.06f, 0.2f}, {1.12f, 0.46f}, {0.94f, 0.46f}, {0.92f, 0.2f}}, 20);
  // Like the bird bath, the lower basin is open inside until this disc covers it. The upper one
  // gets its own further down.
  Disc(fountain, 0.95f, 0.36f, kWater, 20);
  fountain.Of(kStone).Lathe({},
                            {{0.24f, 0.3f},
                             {0.15f, 0.5f},
                             {0.15f, 0.9f},
                             {0.5f, 1.06f},
                             {0.58f, 1.18f},
                             {0.46f, 1.18f},
                             {0.44f, 1.08f}},
                            16);
  Disc(fountain, 0.48f, 1.13f, kWater);
  fountain.Of(kDarkStone).Lathe({}, {{0.12f, 1.1f}, {0.08f, 1.4f}, {0.15f, 1.48f}, {0, 1.54f}}, 12);
  for (int i = 0; i < 6; ++i) {
    // Six jets, 60 degrees apart, each with the same drops.
    const float angle = float(i) * 1.0472f, x = std::cos(angle), z = std::sin(angle);
    fountain.Of(spray);
    for (int drop = 0; drop < 4; ++drop) {
      const float way = float(drop + 1) / 4, away = 0.1f + 0.3f * way, size = 0.07f - 0.005f * float(drop);
      // The drops follow a parabola outwards from the tip. The first is at radius 0.175 and height
      // 1.64, the last at 0.4 and 1.24, still above the upper water at 1.13. They shrink a little
      // on the way.
      fountain.Ball({x * away, 1.62f + 0.24f * way - 0.62f * way * way, z * away}, {size, size * 1.35f, size},
                    5);
    }
    for (int drop = 0; drop < 3; ++drop) {
      const float away = 0.64f + 0.05f * float(drop);
      // Three more drops fall from the rim of the upper basin. They start at 0.64, outside its
      // radius of 0.58, and end at 0.6 above the ground, over the lower water.
      fountain.Ball({x * away, 1.02f - 0.21f * float(drop), z * away}, {0.06f, 0.1f, 0.06f}, 5);
    }
  }
  return fountain;
}

Toy Swing() {
  Toy swing;
  for (float x : {-1.05f, 1.05f}) {
    // Both legs of a side lean towards z = 0 and meet at 2.08, inside the beam that is laid across
    // them.
    for (float z : {-0.62f, 0.62f}) swing.Of(kWood).Beam({x, 0, z}, {x, 2.08f, 0}, 0.16f, 0.16f);
    swing.Of(kDarkWood).Beam({x, 0.75f, -0.44f}, {x, 0.75f, 0.44f}, 0.12f, 0.12f);
  }
  swing.Of(kPaleWood).Box({-1.25f, 2, -0.11f}, {1.25f, 2.2f, 0.11f});
  // The ropes end at z = 0.12, the middle of the seat, and reach into it, so that it hangs level.
  for (float x : {-0.42f, 0.42f}) swing.Of(kCream).Rod({x, 2.02f, 0}, {x, 0.55f, 0.12f}, 0.04f);
  swing.Of(kCoral).Box({-0.56f, 0.45f, -0.1f}, {0.56f, 0.58f, 0.34f}, 0.04f);
  return swing;
}

Toy MailBox() {
  Toy box;
  box.Of(kGrass).Lathe({}, {{0.5f, 0}, {0.46f, 0.08f}, {0.2f, 0.13f}, {0, 0.13f}}, 16);
  constexpr std::array petals = {kPink, kGold, kCoral, kGold, kPink};
  for (size_t i = 0; i < petals.size(); ++i) {
    // Five flowers around the post, 72 degrees apart. The start of 0.35 turns the whole ring.
    const float angle = 0.35f + 1.2566f * float(i), x = std::cos(angle) * 0.3f, z = std::sin(angle) * 0.3f;
    box.Of(kLeaf).Ball({x, 0.15f, z}, {0.12f, 0.11f, 0.12f}, 8);
    box.Of(petals[i]).Blossom({x * 1.1f, 0.27f, z * 1.1f + 0.04f}, 0.12f, -30);
  }
  box.Of(kDarkWood).Box({-0.1f, 0, -0.1f}, {0.1f, 0.76f, 0.1f});
  box.Of(kCream).Prism({{-0.32f, 0.72f}, {0.32f, 0.72f}, {0.32f, 1.14f}, {0, 1.42f}, {-0.32f, 1.14f}}, -0.36f,
                       0.36f);
  // Wider and deeper than the body under it, so that the tiles jut out on each side.
  Roof(box, 0.44f, 1.07f, 0.42f, 0.46f, -0.44f, kTeal, {"#1A9E92", Enamel});
  box.Of(kWood).Box({-0.2f, 0.8f, 0.33f}, {0.2f, 1.1f, 0.41f}, 0.03f);
  box.Of(kGold).Ball({0, 0.96f, 0.44f}, {0.05f, 0.05f, 0.04f}, 8);
  // A flag on the left wall: an upright, and below it an arm towards the front, both in the red
  // chosen here.
  box.Of(kRed).Box({-0.39f, 0.76f, -0.04f}, {-0.32f, 1.02f, 0.04f}, 0.02f);
  box.Box({-0.39f, 0.87f, 0}, {-0.32f, 1.02f, 0.25f}, 0.02f);
  return box;
}

Toy DogHouse() {
  Toy house;
  house.Of(kCream).Prism({{-0.55f, 0}, {0.55f, 0}, {0.55f, 0.72f}, {0, 1.15f}, {-0.55f, 0.72f}}, -0.75f,
                         0.5f);
  for (float y : {0.2f, 0.42f, 0.64f})
    house.Of({"#EBD9BC"}).Box({-0.57f, y, -0.74f}, {0.57f, y + 0.04f, 0.49f}, 0.01f);
  Roof(house, 0.74f, 0.62f, 0.66f, 0.64f, -0.86f, kCoral, {"#EC6252", Enamel});
  house.Of(kInk, 0.01f).Box({-0.26f, 0.02f, 0.44f}, {0.26f, 0.42f, 0.53f}, 0.02f);
  // A flattened ball on top of the dark box makes the doorway round. Both end at z = 0.53, so they
  // look like one opening.
  house.Ball({0, 0.42f, 0.47f}, {0.26f, 0.24f, 0.06f}, 12);
  house.Of(kGold).Box({-0.24f, 0.74f, 0.5f}, {0.24f, 0.87f, 0.58f}, 0.03f);
  house.Of(kBlue).Lathe({-0.8f, 0, 0.66f},
                        {{0.26f, 0}, {0.2f, 0.18f}, {0.14f, 0.18f}, {0.12f, 0.1f}, {0, 0.1f}}, 12);
  house.Of(kPaleWood).Ball({-0.8f, 0.13f, 0.66f}, {0.13f, 0.07f, 0.13f}, 8);
  const Vector3 left{0.5f, 0.08f, 0.86f}, right{0.86f, 0.08f, 0.72f};
  house.Of(kCream, 0.03f).Rod(left, right, 0.05f);
  for (const Vector3& end : {left, right})
    for (float side : {-0.06f, 0.06f})
      house.Ball(end + Vector3{side * 0.4f, 0, side}, {0.075f, 0.07f, 0.075f}, 6);
  return house;
}

Toy Barbecue() {
  Toy grill;
  for (int i = 0; i < 3; ++i) {
    // Three legs, 120 degrees apart, that lean inwards to the bowl.
    float angle = 0.52f + float(i) * 2.094f, x = std::cos(angle), z = std::sin(angle);
    grill.Of(kIron).Rod({x * 0.42f, 0.04f, z * 0.42f}, {x * 0.2f, 0.62f, z * 0.2f}, 0.045f);
  }
  grill.Of(kRed).Lathe({}, {{0.1f, 0.5f}, {0.33f, 0.58f}, {0.46f, 0.76f}, {0.47f, 0.88f}}, 16);
  // The iron band overlaps the bowl below and the lid above, which hides the seam between the two
  // red parts.
  grill.Of(kIron).Lathe({}, {{0.47f, 0.85f}, {0.5f, 0.86f}, {0.5f, 0.94f}, {0.44f, 0.95f}}, 16);
  grill.Of(kRed).Lathe({}, {{0.47f, 0.92f}, {0.43f, 1.1f}, {0.26f, 1.24f}, {0, 1.29f}}, 16);
  grill.Of(kWood).Rod({-0.11f, 1.39f, 0}, {0.11f, 1.39f, 0}, 0.05f);
  grill.Of(kIron).Rod({0, 1.26f, 0}, {0, 1.34f, 0}, 0.04f);
  // The shelf rests on the bowl with its inner edge at -0.46 and has one leg of its own at the
  // outer end.
  grill.Of(kWood).Box({-1.04f, 0.81f, -0.3f}, {-0.46f, 0.91f, 0.3f}, 0.03f);
  grill.Of(kIron).Rod({-0.94f, 0.04f, 0}, {-0.94f, 0.84f, 0}, 0.045f);
  grill.Of(kCream).Lathe({-0.75f, 0.91f, 0}, {{0.17f, 0}, {0.22f, 0.05f}, {0, 0.04f}}, 12);
  for (float z : {-0.07f, 0.07f})
    grill.Of({"#C9643E", Enamel}).Rod({-0.84f, 0.99f, z}, {-0.66f, 0.99f, z}, 0.052f);
  return grill;
}

Toy WheelBarrow() {
  constexpr Stuff earth{"#6F4D38"};
  Toy barrow;
  barrow.Of(kTeal).Prism({{-0.5f, 0.38f}, {0.36f, 0.38f}, {0.64f, 0.8f}, {-0.7f, 0.8f}}, -0.38f, 0.38f);
  barrow.Of(earth).Box({-0.6f, 0.74f, -0.31f}, {0.54f, 0.85f, 0.31f}, 0.03f);
  for (float z : {-0.3f, 0.3f}) {
    barrow.Of(kWood).Beam({0.85f, 0.25f, z * 0.3f}, {-1.05f, 0.62f, z * 1.15f}, 0.1f, 0.1f);
    barrow.Of(kIron).Rod({-0.44f, 0.04f, z}, {-0.36f, 0.46f, z}, 0.045f);
  }
  // Built lying down, because Lathe turns a profile around the upright axis, and then tipped by 90
  // degrees around x. The profile reaches from -0.07 to 0.07, so the wheel stays centred when it
  // is tipped.
  Toy wheel;
  wheel.Of(kIron).Lathe({0, -0.07f, 0}, {{0.16f, 0}, {0.29f, 0}, {0.29f, 0.14f}, {0.16f, 0.14f}, {0.16f, 0}},
                        14);
  wheel.Of(kGold).Lathe({0, -0.06f, 0}, {{0.17f, 0}, {0.17f, 0.12f}, {0, 0.12f}}, 14);
  // The height equals the radius of the wheel, 0.29, so it just touches the ground.
  barrow.Add(wheel, {0.84f, 0.29f, 0}, {90, 0, 0});
  constexpr std::array petals = {kCoral, kGold, kPink, kCream, kCoral, kPink, kGold};
  for (size_t i = 0; i < petals.size(); ++i) {
    // Odd flowers are at the back and higher, even ones in front and lower, so that none hides
    // another.
    const float x = -0.48f + 0.15f * float(i), z = i % 2 ? -0.14f : 0.14f, y = i % 2 ? 1.12f : 0.99f;
    // The leaves are as tall as their flower needs: they end at 1.14 under the one at 1.12 and at
    // 1.01 under the one at 0.99.
    barrow.Of(kLeaf).Ball({x, 0.88f, z}, {0.13f, y - 0.86f, 0.13f}, 6);
    barrow.Of(petals[i]).Blossom({x, y, z + 0.04f}, 0.13f, -30);
  }
  return barrow;
}

Toy Well() {
  Toy well;
  well.Of(kStone).Lathe({}, {{0.7f, 0}, {0.7f, 0.6f}, {0.56f, 0.6f}, {0.55f, 0.3f}}, 16);
  for (int row = 0; row < 3; ++row) {
    for (int i = 0; i < 8; ++i) {
      // Eight stones in a row, 45 degrees apart; the middle row is shifted by half a stone, as in
      // a real wall.
      float angle = 0.7854f * (float(i) + 0.5f * float(row % 2));
      well.Of((i + row) % 3 ? kDarkStone : Stuff{"#E2DCD1"})
          .Ball({std::cos(angle) * 0.66f, 0.12f + 0.2f * float(row), std::sin(angle) * 0.66f},
                {0.2f, 0.1f, 0.2f}, 6);
    }
  }
  Disc(well, 0.56f, 0.42f, kWater);
  for (float x : {-0.66f, 0.66f})
    well.Of(kDarkWood).Box({x - 0.08f, 0.3f, -0.08f}, {x + 0.08f, 1.75f, 0.08f});
  well.Of(kWood).Rod({-0.84f, 1.36f, 0}, {0.84f, 1.36f, 0}, 0.07f);
  // Roof lays its ridge along z, but the posts stand along x. So it is built by itself and added
  // with a quarter turn.
  Toy roof;
  Roof(roof, 0.68f, 1.64f, 0.52f, 0.95f, -0.95f, kRed, {"#D8302D", Enamel});
  well.Add(roof, {}, {0, 90, 0});
  well.Of(kCream).Rod({0, 1.36f, 0}, {0, 0.98f, 0}, 0.03f);
  // The bucket's rim is at 0.98, just where the rope ends.
  well.Of(kPaleWood).Lathe({0, 0.7f, 0}, {{0.13f, 0}, {0.19f, 0.28f}, {0.14f, 0.28f}, {0, 0.18f}}, 10);
  return well;
}

Toy Trampoline() {
  Toy trampoline;
  for (int i = 0; i < 6; ++i) {
    const float x = std::cos(float(i) * 1.0472f), z = std::sin(float(i) * 1.0472f);
    trampoline.Of(kIron).Rod({x, 0.05f, z}, {x, 0.45f, z}, 0.055f);
  }
  // The mat fills the ring to within its tube, whose inner edge is at 0.91, and so leaves no gap.
  Disc(trampoline, 0.98f, 0.5f, {"#3E4A5C"}, 24);
  trampoline.Of(kBlue).Lathe({}, Ring(1.04f, 0.13f, 0.5f), 24);
  for (int i = 0; i < 6; ++i) {
    Toy patch;
    patch.Of(kGold).Box({-0.13f, 0.4f, 0.88f}, {0.13f, 0.65f, 1.2f}, 0.05f);
    // A patch is modelled at the front, on +z, and the extra 30 degrees bring the six of them
    // above the legs, which start on the x axis. Without it they would be halfway between.
    trampoline.Add(patch, {}, {0, 60 * float(i) + 30, 0});
  }
  return trampoline;
}

// A heart of leaves, cut with patience.
Toy Topiary() {
  Toy tree;
  tree.Of({"#E8825A"})
      .Lathe({}, {{0.27f, 0}, {0.35f, 0.4f}, {0.41f, 0.4f}, {0.41f, 0.53f}, {0.33f, 0.53f}, {0, 0.46f}}, 14);
  tree.Of(kDarkWood).Rod({0, 0.45f, 0}, {0, 1, 0}, 0.06f);
  tree.Of(kLeaf, 0.05f);
  // The smaller heart has fewer but thicker tufts and fills the middle; the larger one draws the
  // outline.
  for (float inner : {0.5f, 1.f}) {
    const int tufts = inner < 1 ? 9 : 20;
    for (int i = 0; i < tufts; ++i) {
      // A well-known curve for a heart. With t = 0 it gives y = 5, the notch at a height of about
      // 1.69, and half way round y = -17, the tip at about 0.87. The trunk ends at 1, inside the
      // leaves.
      const float t = 6.2832f * float(i) / float(tufts), s = std::sin(t), x = 16 * s * s * s,
                  y = 13 * std::cos(t) - 5 * std::cos(2 * t) - 2 * std::cos(3 * t) - std::cos(4 * t);
      const Vector3 size = inner < 1 ? Vector3{0.2f, 0.17f, 0.24f} : Vector3{0.13f, 0.13f, 0.17f};
      tree.Ball({x * 0.037f * inner, 1.5f + y * 0.037f * inner, 0}, size, 7);
    }
  }
  return tree;
}

Toy Lantern() {
  Toy lantern;
  // Six sides instead of many make the stone look cut at the edges. The roof uses the same number,
  // so that their corners line up.
  lantern.Of(kStone).Lathe(
      {},
      {{0.4f, 0}, {0.4f, 0.12f}, {0.2f, 0.2f}, {0.17f, 0.62f}, {0.36f, 0.72f}, {0.36f, 0.82f}, {0, 0.82f}},
      6);
  // The light reaches into the roof and is held by four posts that stand a little further out, so
  // it can be seen between them.
  lantern.Of({"#FFE08A", Glow}).Box({-0.17f, 0.8f, -0.17f}, {0.17f, 1.14f, 0.17f}, 0.02f);
  for (float x : {-0.2f, 0.2f}) {
    for (float z : {-0.2f, 0.2f})
      lantern.Of(kStone).Box({x - 0.055f, 0.8f, z - 0.055f}, {x + 0.055f, 1.16f, z + 0.055f}, 0.01f);
  }
  lantern.Of(kDarkStone)
      .Lathe({}, {{0.5f, 1.12f}, {0.58f, 1.2f}, {0.24f, 1.38f}, {0.08f, 1.43f}, {0.12f, 1.52f}, {0, 1.62f}},
             6);
  lantern.Of(kLeaf, 0.04f).Ball({-0.36f, 0.08f, 0.24f}, {0.2f, 0.15f, 0.18f}, 7);
  lantern.Ball({-0.2f, 0.06f, 0.38f}, {0.13f, 0.1f, 0.12f}, 6);
  lantern.Of(kGrass).Ball({0.33f, 0.06f, 0.3f}, {0.17f, 0.12f, 0.16f}, 7);
  return lantern;
}

Toy Pool() {
  Toy pool;
  pool.Of(kCoral).Lathe({}, Ring(0.94f, 0.15f, 0.15f), 22);
  // The upper tube starts at 0.25, below the top of the lower one at 0.3, so they look pressed
  // together.
  pool.Of({"#FFF1DA", Enamel}).Lathe({}, Ring(0.92f, 0.13f, 0.38f), 22);
  Disc(pool, 0.86f, 0.34f, kWater, 22);
  pool.Add(Duck(), {-0.2f, 0.28f, 0.14f}, {0, -15, 0}, 1.15f);
  pool.Of(kRed).Ball({0.44f, 0.44f, -0.16f}, {0.19f, 0.19f, 0.19f});
  // A smaller pale ball is moved up inside the red one, so only a cap of it comes through.
  pool.Of(kCream).Ball({0.43f, 0.52f, -0.13f}, {0.145f, 0.135f, 0.155f}, 9);
  return pool;
}

Toy Hammock() {
  Toy hammock;
  for (float side : {-1.f, 1.f}) {
    hammock.Of(kDarkWood).Beam({side * 0.5f, 0.08f, 0}, {side * 1.25f, 1.3f, 0}, 0.15f, 0.15f);
    hammock.Beam({side * 0.72f, 0.07f, -0.5f}, {side * 0.72f, 0.07f, 0.5f}, 0.15f, 0.14f);
    hammock.Of(kCream).Rod({side * 1.2f, 1.22f, 0}, {side * 0.9f, 0.86f, 0}, 0.035f);
  }
  hammock.Of(kDarkWood).Beam({-0.8f, 0.08f, 0}, {0.8f, 0.08f, 0}, 0.15f, 0.14f);
  constexpr int strips = 9;
  // Points on a hanging curve: 0.45 high in the middle and about 0.87 at both ends, where the
  // ropes arrive. Index 0 is the left end and index strips the right one.
  auto At = [](int i) {
    float x = -0.92f + 1.84f * float(i) / strips;
    return Vector3{x, 0.45f + 0.5f * x * x, 0};
  };
  for (int i = 0; i < strips; ++i)
    hammock.Of(i % 2   ? kCream
               : i % 4 ? Stuff{"#1FB0A2"}
                       : Stuff{"#FFCB3D"})
        .Beam(At(i), At(i + 1) + (At(i + 1) - At(i)) * 0.25f, 0.86f, 0.07f);
  hammock.Of({"#FF6F5E"}).Ball({-0.68f, 0.82f, 0}, {0.19f, 0.11f, 0.28f}, 9);
  return hammock;
}

}  // namespace

// The map is made on the first call and kept until the program ends, so the reference stays valid.
// It is const, so look names up with find or at; operator[] doesn't compile. A new ornament needs
// its function above and an entry here.
const std::map<std::string, std::function<Toy()>>& GardenDecor() {
  static const std::map<std::string, std::function<Toy()>> all = {{"bench", Bench},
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

}  // namespace content::houses
