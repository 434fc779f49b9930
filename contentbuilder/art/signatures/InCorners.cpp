/*
 * Builds the tall or striking pieces that stand in the corners of rooms, from a harp to a jar of
 * blossom. Some are modelled in clay and turned into a Shape by clay::Sculpture; others are lathed
 * from profiles of radius and height or put together from boards, beams and balls. Two helpers
 * serve several places or one large step: Lifebelt goes to the surfboards and the beach basket,
 * AddStainedShade onto the lamp's stem. Smoothing, glazing and scaling are done before FootShade,
 * which ends each piece that stands on the floor, so that the shade stays out of them.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/furniture/HousePlants.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/signatures/Parts.h"

namespace content::signatures {

Shape Harp() {
  constexpr std::string_view wood = "#B9733F", light = "#E2AE70";
  constexpr float size = 0.82f;
  const Vector3 low{-0.22f, 0.24f, 0}, high{0.52f, 1.78f, 0};
  clay::Model model;
  model.Add(kGold, clay::Finish::Metal,
            clay::Join(clay::Join(clay::Rod({-0.46f, 0.1f, 0}, {-0.46f, 2.05f, 0}, 0.06f),
                                  clay::Join(clay::Egg({-0.46f, 2.08f, 0}, {0.13f, 0.1f, 0.13f}),
                                             clay::Ball({-0.46f, 2.24f, 0}, 0.08f), 0.05f),
                                  0.03f),
                       clay::Egg({-0.46f, 0.24f, 0}, {0.11f, 0.12f, 0.11f}), 0.04f));
  model.Add(kGold, clay::Finish::Metal,
            clay::Join(clay::Join(clay::Rod({-0.46f, 2.02f, 0}, {-0.22f, 1.74f, 0}, 0.09f),
                                  clay::Rod({-0.22f, 1.74f, 0}, {0.06f, 1.68f, 0}, 0.09f), 0.08f),
                       clay::Join(clay::Rod({0.06f, 1.68f, 0}, {0.32f, 1.86f, 0}, 0.09f),
                                  clay::Rod({0.32f, 1.86f, 0}, high, 0.1f), 0.08f),
                       0.08f));
  model.Add(wood, clay::Finish::Enamel, clay::Rod(low, high, 0.23f, 0.1f));
  model.Add(light, clay::Finish::Enamel,
            clay::Rod(low + Vector3{-0.05f, 0.06f, 0}, high + Vector3{-0.05f, -0.02f, 0}, 0.2f, 0.075f));
  model.Add(kGold, clay::Finish::Metal, clay::Egg({-0.14f, 0.08f, 0}, {0.56f, 0.1f, 0.28f}));
  Shape harp = clay::Sculpture(model, 34);
  // The feet climb along the sounding board while all strings end at 1.76, so they shorten from
  // about 1.38 to 0.25. Half a step is added so that they keep clear of the lower end, and 0.84
  // keeps them away from the upper one.
  for (int string = 0; string < 8; ++string) {
    const float share = (float(string) + 0.5f) / 8;
    const Vector3 foot = engine::Lerp(low, high, 0.84f * share) + Vector3{-0.1f, 0.06f, 0};
    harp.Of(kPaper).Beam({-foot.x, foot.y, 0}, {-foot.x, 1.76f, 0}, 0.014f, 0.014f);
  }
  // The strings are in place by now and shrink with the frame. The shade comes after this, so its
  // 1 by 0.5 are final measures.
  harp = harp.Moved({}, 0, size);
  FootShade(harp, {}, 1, 0.5f);
  return harp;
}

Shape Bamboo() {
  Shape pot;
  Board(pot, kInk, -0.4f, 0.4f, 0, 0.34f, -0.18f, 0.18f, 0.03f);
  Board(pot, "#D9D2C4", -0.36f, 0.36f, 0.3f, 0.36f, -0.14f, 0.14f, 0.02f);
  for (int stalk = 0; stalk < 5; ++stalk) {
    // Here tall is a length and not a height: the stalk begins at 0.3 and ends at 0.3 + tall.
    const float x = -0.28f + 0.14f * float(stalk), tall = 1.35f + 0.42f * Noise::Random(unsigned(stalk), 3),
                z = stalk % 2 ? 0.05f : -0.04f;
    pot.Of(stalk % 2 ? kFreshLeaf : "#74A94F").Cylinder({x, 0.3f, z}, 0.036f, tall, 8);
    // The joints are a little thicker than the stalk, 0.043 against 0.036, or they would vanish in
    // it. As y stays below tall, the topmost 0.3 of the stalk is left bare.
    for (float y = 0.55f; y < tall; y += 0.3f) pot.Of("#C6DD8E").Cylinder({x, y, z}, 0.043f, 0.03f, 8);
    for (int leaf = 0; leaf < 5; ++leaf) {
      // Steps of 2.4 radians, about 137.5 degrees, keep leaves from standing above one another,
      // and adding the stalk's number turns neighbours differently. They grow from 55 to 99 per
      // cent of the stalk's length.
      const float angle = 2.4f * float(leaf + stalk), y = 0.3f + tall * (0.55f + 0.11f * float(leaf)),
                  reach = 0.26f;
      const Vector3 out{std::cos(angle), 0, 0.7f * std::sin(angle)}, from{x, y, z},
          side = Vector3{-out.z, 0, out.x} * 0.055f;
      // The middle is raised by 0.05 and the tip lowered by 0.04, so that the leaf bends over.
      const Vector3 middle = from + out * reach * 0.5f + Vector3{0, 0.05f, 0},
                    tip = from + out * reach - Vector3{0, 0.04f, 0};
      pot.Of(leaf % 2 ? kLeaf : kFreshLeaf);
      // Drawn once facing up and once facing down, so that the leaf can be seen from below too.
      for (const Vector3& up : {Vector3::Up(), -Vector3::Up()})
        FaceToward(pot, {from, middle + side, tip, middle - side}, up);
    }
  }
  FootShade(pot, {}, 1, 0.6f);
  return pot;
}

// Of stone; the water comes through a cane, and one sees the lamp beside it.
Shape WaterBowl() {
  constexpr std::string_view cane = "#8DB858", joint = "#C6DD8E", moss = "#7DB652";
  Shape bowl, stone;
  Turn(stone, "#B9B4AA", {},
       {{0.26f, 0}, {0.36f, 0.1f}, {0.38f, 0.26f}, {0.34f, 0.36f}, {0.28f, 0.37f}, {0.25f, 0.31f}}, 20);
  // The water's radius of 0.27 is larger than the opening at that height, about 0.25, so its edge
  // ends inside the stone and leaves no gap. The paler patch lies just above it, near where the
  // cane pours.
  Turn(stone, "#7CCFE0", {0, 0.315f, 0}, {{0.27f, 0}, {0, 0.002f}}, 20);
  Turn(stone, "#C9F0F5", {0.04f, 0.32f, 0.04f}, {{0.11f, 0}, {0, 0.002f}}, 14);
  bowl.Add(furniture::Smooth(stone));
  furniture::Tube(bowl.Of(cane), {{-0.24f, 0, -0.3f}, {-0.24f, 0.68f, -0.3f}}, {0.045f}, 8);
  // The spout slopes down from behind the post to above the water. It passes through the post at
  // about 0.63, a little below its end at 0.68.
  furniture::Tube(bowl, {{-0.3f, 0.66f, -0.36f}, {0.02f, 0.5f, 0.02f}}, {0.038f}, 8);
  for (const float y : {0.2f, 0.45f})
    furniture::Tube(bowl.Of(joint), {{-0.24f, y, -0.3f}, {-0.24f, y + 0.03f, -0.3f}}, {0.052f}, 8);
  for (const auto& [x, z, size, color] : {std::tuple{0.34f, 0.24f, 0.1f, moss},
                                          {-0.36f, 0.2f, 0.12f, moss},
                                          {0.4f, -0.02f, 0.07f, std::string_view("#D9D2C4")},
                                          {-0.2f, 0.38f, 0.065f, std::string_view("#D9D2C4")}})
    bowl.Of(color).Ball({x, size * 0.5f, z}, {size, size * 0.75f, size}, 10);
  FootShade(bowl, {}, 1, 0.9f);
  return bowl;
}

Shape Lifebelt() {
  // The ring lies around the origin and not on a floor, so callers must lift it. It is modelled
  // large and brought to 0.3 of that at the end.
  const clay::Solid ring = clay::Ring({}, 0.74f, 0.24f);
  clay::Model belt;
  belt.Add(kPaper, clay::Finish::Enamel, ring);
  belt.Add(
      "#EF4B3C", clay::Finish::Enamel,
      clay::Meet(clay::Grown(ring, 0.02f),
                 clay::Join(clay::Box({}, {1.2f, 0.17f, 0.5f}), clay::Box({}, {0.17f, 1.2f, 0.5f})), 0.02f));
  Shape shape = clay::Sculpture(belt, 28);
  return shape.Moved({}, 0, 0.3f);
}

// Wait in their rack for the next wave, with a ring for whoever can't swim yet.
Shape Surfboards() {
  constexpr float lean = -9, back = -0.3f;
  Shape boards;
  auto Stand = [&](std::string_view color, std::string_view stripe, float x, float high) {
    Shape board;
    // The board's lower tip lies at -0.16, so once placed it is hidden in the foot of the rack.
    // The tilt takes its top towards -z, against the bars.
    board.Of(color).Ball({0, high / 2 - 0.1f, 0}, {0.21f, high / 2 + 0.06f, 0.045f}, 24);
    // The stripe is thinner than the board but moved forward: its front reaches 0.012 + 0.04 =
    // 0.052 against 0.045, and its back stays hidden.
    board.Of(stripe).Ball({0, high / 2 - 0.1f, 0.012f}, {0.06f, high / 2 + 0.04f, 0.04f}, 18);
    boards.Add(board, {x, 0.1f, 0.08f}, {lean, 0, 0});
  };
  Stand(kPaper, "#F2836B", -0.2f, 1.9f);
  Stand("#4FB3D9", kPaper, 0.24f, 1.66f);
  for (float x : {-0.45f, 0.02f, 0.47f})
    Board(boards, furniture::kOak, x - 0.03f, x + 0.03f, 0, 1.15f, back, back + 0.07f);
  Board(boards, furniture::kOak, -0.48f, 0.5f, 1.05f, 1.15f, back, back + 0.1f, 0.03f);
  Board(boards, furniture::kOak, -0.48f, 0.5f, 0, 0.1f, back, 0.2f, 0.03f);
  boards.Add(Lifebelt(), {0.14f, 0.36f, 0.24f}, {-12, 0, 20});
  FootShade(boards, {}, 1.1f, 0.8f);
  return boards;
}

// Towels for who comes from the beach, and the ring.
Shape BeachBasket() {
  Shape basket;
  // The profile climbs the outside, goes over the rim and down the inside to a floor at 0.3, which
  // closes the basket well above its foot.
  Turn(basket, kStraw, {},
       {{0.24f, 0},
        {0.3f, 0.1f},
        {0.32f, 0.24f},
        {0.3f, 0.38f},
        {0.33f, 0.4f},
        {0.33f, 0.45f},
        {0.28f, 0.45f},
        {0.26f, 0.3f},
        {0, 0.3f}},
       28);
  // The band follows the bulge of the basket about 0.006 further out; if the profile above
  // changes, these radii must too.
  Turn(basket, "#3F8FC4", {0, 0.14f, 0}, {{0.312f, 0}, {0.326f, 0.1f}, {0.318f, 0.16f}}, 28);
  constexpr std::array<std::string_view, 4> colors = {kPaper, "#5FB0DE", "#F2836B", kPaper};
  for (int i = 0; i < 4; ++i) {
    const float angle = 1.571f * float(i) + 0.4f;
    Shape roll;
    Turn(roll, colors[size_t(i)], {}, {{0.1f, 0}, {0.1f, 0.3f}, {0.08f, 0.33f}, {0, 0.33f}}, 18);
    // The two tilts follow the sine and cosine of the roll's place, so that each leans 10 degrees
    // outwards. There are as many rolls as colours, and the index relies on it.
    basket.Add(roll, {0.13f * std::cos(angle), 0.32f, 0.13f * std::sin(angle)},
               {10 * std::sin(angle), 0, -10 * std::cos(angle)});
  }
  basket.Add(Lifebelt(), {-0.1f, 0.29f, 0.4f}, {-18, 0, 20});
  FootShade(basket, {}, 0.95f, 0.95f);
  return basket;
}

Shape LemonTree() {
  Shape tree;
  Turn(tree, kClay, {},
       {{0.22f, 0}, {0.3f, 0.36f}, {0.36f, 0.36f}, {0.36f, 0.48f}, {0.29f, 0.48f}, {0, 0.42f}}, 20);
  Turn(tree, "#E0906A", {0, 0.16f, 0}, {{0.268f, 0}, {0.288f, 0.06f}}, 20);
  furniture::Rods(tree, "#8A6244", {{0, 0.4f, 0}, {0.03f, 0.8f, 0}, {0, 1.15f, 0}}, 0.08f);
  furniture::Leaves(tree, "#4F8F47", {0, 1.4f, 0}, 0.42f);
  for (int i = 0; i < 9; ++i) {
    const float angle = 2.4f * float(i), up = 1.2f + 0.055f * float(i),
                out = 0.41f - 0.2f * std::abs(up - 1.4f);
    tree.Of(kLemon).Ball({out * std::cos(angle), up, out * std::sin(angle)}, {0.06f, 0.075f, 0.06f}, 9);
  }
  FootShade(tree, {}, 0.9f, 0.9f);
  return tree;
}

// A little tree in bloom.
Shape Blooming(std::string_view pot, std::string_view band, std::string_view petals) {
  Shape tree, pottery;
  Turn(pottery, pot, {},
       {{0.2f, 0}, {0.27f, 0.3f}, {0.31f, 0.32f}, {0.31f, 0.42f}, {0.26f, 0.42f}, {0, 0.37f}}, 18);
  Turn(pottery, band, {0, 0.14f, 0}, {{0.242f, 0}, {0.26f, 0.08f}}, 18);
  // Only the pot is glazed; it is a Shape of its own until here so that wood and leaves stay dull.
  tree.Add(furniture::Glazed(pottery));
  tree.Of("#8A6244").Beam({0, 0.36f, 0}, {0, 1, 0}, 0.06f, 0.06f);
  furniture::Leaves(tree, kLeaf, {0, 1.16f, 0}, 0.32f, 2);
  for (int i = 0; i < 16; ++i) {
    // On a ball of radius 1, up runs from about 0.95 down to -0.65, and out is the radius at that
    // height. The 1.7 in place of 2 leaves the underside around the trunk without flowers. The max
    // keeps the root from a negative number.
    const float up = 1 - 1.7f * (float(i) + 0.5f) / 16, out = 0.36f * std::sqrt(std::max(1 - up * up, 0.f)),
                angle = 2.4f * float(i);
    tree.Of(petals).Ball({out * std::cos(angle), 1.18f + 0.3f * up, out * std::sin(angle)},
                         {0.055f, 0.05f, 0.055f}, 10);
  }
  SmoothNormals(tree, 60);
  FootShade(tree, {}, 0.8f, 0.8f);
  return tree;
}

// Somebody swings in it all day.
Shape HangingChair() {
  constexpr std::string_view cane = "#E0B272";
  Shape chair, shell;
  // An egg of cane, open towards the room: outside, its thick rim, inside.
  Turn(shell, cane, {},
       {{0, -1}, {0.5f, -0.87f}, {0.87f, -0.5f}, {1, 0}, {0.9f, 0.42f}, {0.82f, 0.5f}, {0.76f, 0.42f}}, 24);
  // The inside runs from the rim back down and ends at -0.86, above the outer -1, which gives the
  // shell its thickness.
  Turn(shell, "#B98A55", {}, {{0.76f, 0.42f}, {0.88f, 0}, {0.74f, -0.5f}, {0, -0.86f}}, 24);
  // The profile opens towards +y; 76 degrees about x turn the opening to +z and slightly up. The
  // scale acts before the turn, so 0.54, along z here, becomes the height of the chair.
  chair.Add(shell, engine::Placement({0, 0.98f, 0}, engine::Quaternion::FromEuler({76, 0, 0}),
                                     {0.44f, 0.42f, 0.54f}));
  chair.Of(furniture::kTeal).Ball({0, 0.67f, 0.04f}, {0.29f, 0.1f, 0.25f}, 12);
  furniture::Lay(chair, furniture::kCoral, {0.38f, 0.34f, 0.13f}, {0, 0.9f, -0.06f}, {-16, 0, 6}, 0.05f);
  // From a bow of bent wood, which one sees on both sides of it.
  constexpr float wide = 0.66f, high = 1.98f;
  constexpr int bends = 20;
  std::vector<Vector3> bow;
  for (int step = 0; step <= bends; ++step) {
    const float angle = 3.1416f * float(step) / bends, up = std::sin(angle);
    bow.push_back({-wide * std::cos(angle) * (1 - 0.12f * (1 - up)),
                   0.05f + (high - 0.05f) * std::pow(up, 0.7f), -0.12f});
  }
  furniture::Tube(chair.Of(furniture::kOak), bow, {0.05f});
  for (const float side : {-0.58f, 0.58f})
    furniture::Tube(chair, {{side, 0.05f, -0.46f}, {side, 0.05f, 0.3f}}, {0.05f});
  chair.Of("#F3DFB8").Beam({0, 1.46f, 0}, {0, high - 0.02f, -0.12f}, 0.05f, 0.05f);
  chair.Of(kGold).Ball({0, high - 0.06f, -0.11f}, {0.06f, 0.06f, 0.06f}, 10);
  FootShade(chair, {}, 1.2f, 1);
  return chair;
}

// Glass of many colours over a foot of bronze.
void AddStainedShade(Shape& lamp, const Vector3& foot, float wide) {
  constexpr std::array<std::string_view, 4> glass = {"#4FA57A", "#FFCF5C", "#57A67C", "#F08A48"};
  constexpr int parts = 12;
  const Profile dome = {
      {wide, 0}, {wide * 0.93f, wide * 0.24f}, {wide * 0.62f, wide * 0.56f}, {wide * 0.16f, wide * 0.72f}};
  for (int i = 0; i < parts; ++i)
    for (size_t row = 1; row < dome.size(); ++row) {
      auto At = [&](int step, const Vector2& ring) {
        // Step 12 comes round to step 0, which closes the dome.
        const float angle = 6.2832f * float(step) / parts;
        return foot + Vector3{ring.x * std::cos(angle), ring.y, ring.x * std::sin(angle)};
      };
      // These are opposite corners of a pane. The point halfway between them, seen from the foot,
      // gives the way out of the dome.
      const Vector3 a = At(i, dome[row - 1]), c = At(i + 1, dome[row]);
      // The lowest row alternates between the glasses 1 and 3, the next between 0 and 2, and the
      // last is all pale. With an odd number of parts, two panes of one colour would meet.
      lamp.Of(row == 1 ? glass[size_t(i % 2) * 2 + 1] : row == 2 ? glass[size_t(i % 2) * 2] : "#FFE3A0");
      FaceToward(lamp, {a, At(i + 1, dome[row - 1]), c, At(i, dome[row])},
                 (a + c) / 2 - foot + Vector3{0, 0.2f, 0});
    }
  lamp.Of(kInk).Ball(foot + Vector3{0, wide * 0.76f, 0}, {0.04f, 0.05f, 0.04f}, 8);
  // The rim is made of straight pieces, one for each part, because the panes above have straight
  // lower edges.
  for (int i = 0; i < parts; ++i) {
    const float a = 6.2832f * float(i) / parts, b = 6.2832f * float(i + 1) / parts;
    lamp.Of("#5A4434").Beam(foot + Vector3{wide * std::cos(a), 0, wide * std::sin(a)},
                            foot + Vector3{wide * std::cos(b), 0, wide * std::sin(b)}, 0.035f, 0.035f);
  }
}

Shape StainedLamp() {
  Shape lamp;
  Turn(
      lamp, "#5A4434", {},
      {{0.24f, 0}, {0.22f, 0.05f}, {0.06f, 0.1f}, {0.035f, 0.2f}, {0.035f, 1.3f}, {0.07f, 1.36f}, {0, 1.4f}});
  AddStainedShade(lamp, {0, 1.36f, 0}, 0.42f);
  FootShade(lamp, {}, 0.7f, 0.7f);
  return lamp;
}

Shape TallClock() {
  Shape clock;
  Board(clock, furniture::kOak, -0.27f, 0.27f, 0, 0.4f, -0.17f, 0.17f, 0.03f);
  // The cases overlap by 0.02, so that no gap opens between them.
  Board(clock, furniture::kOak, -0.21f, 0.21f, 0.38f, 1.35f, -0.14f, 0.13f, 0.03f);
  Board(clock, furniture::kOak, -0.29f, 0.29f, 1.33f, 1.9f, -0.17f, 0.17f, 0.03f);
  Board(clock, "#5B3D2A", -0.13f, 0.13f, 0.48f, 1.25f, 0.1f, 0.14f, 0.01f);
  clock.Of(kGold).Beam({0, 1.22f, 0.15f}, {0.03f, 0.74f, 0.15f}, 0.025f, 0.02f);
  Disc(clock, kGold, {0.03f, 0.7f, 0.165f}, 0.085f);
  // Gilt, face and hands lie at 0.175, 0.18 and 0.19, each in front of the last and all before the
  // case at 0.17; in one plane they would flicker.
  Disc(clock, kGold, {0, 1.62f, 0.175f}, 0.23f);
  Disc(clock, kPaper, {0, 1.62f, 0.18f}, 0.19f);
  clock.Of(kInk).Beam({0, 1.62f, 0.19f}, {0, 1.76f, 0.19f}, 0.025f, 0.01f);
  clock.Beam({0, 1.62f, 0.19f}, {-0.09f, 1.58f, 0.19f}, 0.025f, 0.01f);
  for (float side : {-0.24f, 0.f, 0.24f})
    clock.Of(kGold).Ball({side, side == 0 ? 2.03f : 1.96f, 0}, {0.06f, 0.08f, 0.06f}, 9);
  clock.Of(furniture::kOak).Prism({{-0.3f, 1.88f}, {0.3f, 1.88f}, {0, 2.02f}}, -0.15f, 0.15f);
  FootShade(clock, {}, 0.8f, 0.6f);
  return clock;
}

// Of white tiles, up to the shelf where the cat sleeps.
Shape TiledStove() {
  constexpr float wide = 0.36f;
  Shape stove;
  Turn(stove, kPaper, {},
       {{wide + 0.05f, 0},
        {wide + 0.05f, 0.12f},
        {wide, 0.15f},
        {wide, 1.7f},
        {wide + 0.06f, 1.76f},
        {wide + 0.06f, 1.86f},
        {wide * 0.7f, 1.98f},
        {0, 2.04f}},
       24);
  for (int row = 0; row < 5; ++row) {
    // The joints stand out by 0.003, enough to be seen on the wall.
    Turn(stove, "#D5DEE2", {0, 0.42f + 0.29f * float(row), 0}, {{wide + 0.003f, 0}, {wide + 0.003f, 0.015f}},
         24);
    for (int i = 0; i < 12; ++i) {
      // Twelve flowers, 30 degrees apart. The half step puts them beside the middle of the front
      // and not on it, where the door is.
      const float angle = 0.5236f * (float(i) + 0.5f);
      stove.Of("#5F9CC0").Ball({wide * std::cos(angle), 0.57f + 0.29f * float(row), wide * std::sin(angle)},
                               {0.03f, 0.045f, 0.03f}, 6);
    }
  }
  // The door is flat and the stove is round: at x = 0.17 the wall has drawn back to about 0.32, so
  // the board starts at 0.26 to leave no gap behind its edges. The fire reaches 0.01 further out
  // than the door.
  Board(stove, kGold, -0.17f, 0.17f, 0.22f, 0.6f, wide - 0.1f, wide + 0.04f, 0.03f);
  Board(stove, "#F08A3C", -0.1f, 0.1f, 0.29f, 0.48f, wide, wide + 0.05f, 0.02f);
  FootShade(stove, {}, 1, 1);
  return stove;
}

Shape Searchlight() {
  Shape lamp;
  for (int leg = 0; leg < 3; ++leg) {
    const float angle = 2.094f * float(leg) + 0.5f;
    lamp.Of(furniture::kOak)
        .Beam({0.4f * std::cos(angle), 0, 0.4f * std::sin(angle)}, {0, 1.32f, 0}, 0.055f, 0.055f);
  }
  // Built along +y around its own pivot and then turned as a whole, so that lens and housing point
  // the same way. The lens begins at 0.27, inside the metal, whose opening is 0.26.
  Shape head;
  Turn(head, kSteel, {},
       {{0, -0.3f}, {0.18f, -0.26f}, {0.27f, 0.05f}, {0.31f, 0.08f}, {0.31f, 0.14f}, {0.26f, 0.14f}}, 20);
  head.Of(kGlow).Lathe({}, {{0.27f, 0.1f}, {0, 0.16f}}, 20);
  lamp.Add(head, {0, 1.52f, 0}, {68, 24, 0});
  lamp.Of(kInk).Ball({0, 1.33f, 0}, {0.08f, 0.08f, 0.08f}, 10);
  FootShade(lamp, {}, 0.9f, 0.9f);
  return lamp;
}

Shape Firewood() {
  Shape wood;
  for (float side : {-0.42f, 0.42f})
    Board(wood, kInk, side - 0.03f, side + 0.03f, 0, 1.5f, -0.16f, 0.16f, 0.01f);
  Board(wood, kInk, -0.42f, 0.42f, 0.04f, 0.1f, -0.16f, 0.16f, 0.01f);
  Board(wood, kInk, -0.45f, 0.45f, 1.46f, 1.52f, -0.16f, 0.16f, 0.01f);
  constexpr float thick = 0.095f;
  for (int row = 0; row < 7; ++row)
    for (int i = 0; i < 4 - row % 2; ++i) {
      // In spite of its name this is the back end of the log; it runs from there 0.42 forward,
      // where the pale discs close it.
      const Vector3 middle{thick * 2.05f * (float(i) - (row % 2 ? 1 : 1.5f)), 0.2f + 0.172f * float(row),
                           -0.2f};
      TurnAhead(wood, "#8A5A38", middle, {{thick, 0}, {thick, 0.42f}}, 10);
      Disc(wood, "#EBC78C", middle + Vector3{0, 0, 0.42f}, thick, 10);
      Disc(wood, "#CF9F62", middle + Vector3{0, 0, 0.424f}, thick * 0.5f, 8);
    }
  furniture::Lay(wood, furniture::kCoral, {0.6f, 0.12f, 0.3f}, {0, 1.58f, 0}, {0, 4, 0}, 0.04f);
  FootShade(wood, {}, 1.1f, 0.7f);
  return wood;
}

Shape QuiltLadder() {
  Shape ladder;
  const Vector3 lean{0, 0, -0.3f};
  for (float side : {-0.3f, 0.3f})
    ladder.Of(furniture::kOak).Beam({side, 0, 0.14f}, Vector3{side, 1.9f, 0.14f} + lean, 0.07f, 0.07f);
  constexpr std::array<std::string_view, 3> cloths = {furniture::kCoral, furniture::kCream, furniture::kTeal};
  for (int rung = 0; rung < 4; ++rung) {
    // The rungs follow the rails, which draw back by 0.3 over a height of 1.9: the top rung, at
    // 1.72, lies at z = -0.13.
    const float up = 0.4f + 0.44f * float(rung), z = 0.14f - 0.3f * up / 1.9f;
    ladder.Of(furniture::kOak).Beam({-0.3f, up, z}, {0.3f, up, z}, 0.05f, 0.05f);
    // The lowest rung stays bare; its index into the cloths would be below zero.
    if (rung == 0) continue;
    Board(ladder, cloths[size_t(rung - 1)], -0.23f, 0.23f, up - 0.34f, up + 0.04f, z - 0.05f, z + 0.06f,
          0.04f);
    for (float x : {-0.12f, 0.06f})
      Board(ladder, kPaper, x, x + 0.07f, up - 0.33f, up + 0.03f, z + 0.03f, z + 0.068f, 0.01f);
  }
  Turn(ladder, kSteel, {0.16f, 0, 0.3f}, {{0.15f, 0}, {0.16f, 0.26f}, {0.08f, 0.36f}, {0.11f, 0.42f}});
  for (int flower = 0; flower < 4; ++flower) {
    const float angle = 1.571f * float(flower) + 0.4f;
    const Vector3 head{0.16f + 0.13f * std::cos(angle), 0.74f + 0.08f * float(flower % 2),
                       0.3f + 0.1f * std::sin(angle)};
    ladder.Of(kLeaf).Beam({0.16f, 0.38f, 0.3f}, head, 0.03f, 0.03f);
    TurnAhead(ladder, kLemon, head, {{0.13f, 0}, {0.05f, 0.03f}}, 12);
    Disc(ladder, "#6B4630", head + Vector3{0, 0, 0.035f}, 0.06f, 10);
  }
  FootShade(ladder, {}, 0.9f, 0.8f);
  return ladder;
}

// Everybody wanted one after the first satellite.
Shape StarLamp() {
  Shape lamp;
  Turn(lamp, kGold, {}, {{0.22f, 0}, {0.2f, 0.04f}, {0.025f, 0.07f}, {0.025f, 1.4f}});
  const Vector3 middle{0, 1.5f, 0};
  lamp.Of(kGold).Ball(middle, {0.11f, 0.11f, 0.11f}, 12);
  for (int i = 0; i < 14; ++i) {
    // Equal steps in height share out the surface of a ball evenly, and 2.4 radians between rays
    // keep them from lining up. As up stays within 0.93 of the middle, the root is never taken of
    // a negative number, and each ray has the same length.
    const float up = 1 - 2 * (float(i) + 0.5f) / 14, out = std::sqrt(1 - up * up), angle = 2.4f * float(i);
    const Vector3 way{out * std::cos(angle), up, out * std::sin(angle)}, end = middle + way * 0.38f;
    lamp.Of(kGold).Beam(middle, end, 0.025f, 0.025f);
    // Every third ray, starting with the first, ends in coral: five of fourteen.
    lamp.Of(i % 3 ? kGlow : furniture::kCoral).Ball(end, {0.06f, 0.06f, 0.06f}, 8);
  }
  FootShade(lamp, {}, 0.7f, 0.7f);
  return lamp;
}

// A dog of balloons, as large as a real one.
Shape BalloonDog() {
  constexpr float top = 0.4f;
  Shape art, dog;
  Board(art, kPaper, -0.4f, 0.4f, 0, top, -0.24f, 0.24f, 0.02f);
  auto Balloon = [&](const Vector3& from, const Vector3& to, float thick) {
    const Vector3 along = to - from;
    // Turns the upright ball until it points from one end to the other, about z alone. Both ends
    // must therefore have the same z, as they do in all calls below.
    const float angle = std::atan2(along.x, along.y) * -57.2958f;
    Shape balloon;
    // The extra 0.03 at each end lets the balloons run into one another where they are knotted.
    // Their heights count from the top of the block.
    balloon.Of(furniture::kCoral).Ball({}, {thick, along.Length() / 2 + 0.03f, thick}, 10);
    dog.Add(balloon, (from + to) / 2 + Vector3{0, top, 0}, {0, 0, angle});
  };
  for (float z : {-0.11f, 0.11f}) {
    for (float x : {-0.18f, 0.28f}) Balloon({x, 0.02f, z}, {x, 0.32f, z}, 0.115f);
    Balloon({-0.16f, 0.84f, z}, {-0.06f, 1.12f, z}, 0.095f);
  }
  Balloon({0.3f, 0.4f, 0}, {-0.2f, 0.4f, 0}, 0.14f);
  Balloon({-0.2f, 0.46f, 0}, {-0.24f, 0.76f, 0}, 0.1f);
  Balloon({-0.18f, 0.83f, 0}, {-0.5f, 0.78f, 0}, 0.115f);
  Balloon({0.3f, 0.48f, 0}, {0.4f, 0.8f, 0}, 0.07f);
  art.Add(furniture::Glazed(dog));
  FootShade(art, {}, 0.9f, 0.9f);
  return art;
}

Shape BlossomBranch() {
  Shape jar;
  Turn(jar, "#8F7A66", {},
       {{0.2f, 0},
        {0.34f, 0.26f},
        {0.33f, 0.46f},
        {0.14f, 0.66f},
        {0.13f, 0.74f},
        {0.17f, 0.78f},
        {0.12f, 0.78f}},
       20);
  Turn(jar, "#D8C6AC", {0, 0.4f, 0}, {{0.346f, 0}, {0.338f, 0.08f}}, 20);
  // The second and third branch begin at bends of the first, whose points are repeated here;
  // moving one means moving the other. The first begins at 0.7, hidden below the jar's mouth.
  const std::array<std::vector<Vector3>, 3> branches = {
      {{{0, 0.7f, 0}, {-0.06f, 1.1f, 0}, {-0.26f, 1.5f, 0.04f}, {-0.3f, 1.9f, 0}},
       {{-0.06f, 1.1f, 0}, {0.2f, 1.4f, 0.06f}, {0.4f, 1.5f, 0.1f}},
       {{-0.26f, 1.5f, 0.04f}, {-0.02f, 1.74f, 0}, {0.06f, 1.96f, 0}}}};
  for (const auto& branch : branches) {
    furniture::Rods(jar, "#6B4F3E", branch, 0.045f);
    for (size_t i = 1; i < branch.size(); ++i)
      for (float part : {0.35f, 0.7f, 1.f})
        jar.Of(part > 0.5f ? "#FFE6E2" : "#F4B9B4")
            .Ball(engine::Lerp(branch[i - 1], branch[i], part) + Vector3{0.03f, 0.02f, 0.04f},
                  {0.065f, 0.055f, 0.065f}, 7);
  }
  FootShade(jar, {}, 0.9f, 0.9f);
  return jar;
}

}  // namespace content::signatures
