/*
 * Builds the neglected things of a house, each as one shape near the origin with the floor at
 * height 0. Pieces that lean or turn are made upright or flat in a shape of their own first, so
 * that they turn about a known point, and are then added to the whole. Disorder comes from fixed
 * tables, remainders and Noise::Random fed with an index, and no state is kept between calls. Flat
 * things lie a few thousandths above one another, because surfaces at the same height would
 * flicker.
 */
#include "contentbuilder/art/furniture/OldThings.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {
namespace {

constexpr std::string_view kPaper = "#F2EEE6";

// A sheet over something that is so high at each place. It falls in soft folds and lies a little on the
// floor.
Shape Drape(const Vector2& half, const std::function<float(const Vector2&)>& height) {
  // Nine folds over 54 points leave six points for each. The folds have to be a whole number, or
  // the sheet wouldn't meet itself where the circle closes.
  constexpr int kPoints = 54, kFolds = 9;
  struct Ring {
    float reach, fall;  // shares of the half and of the height
  };
  // From the middle outward: flat on top up to 0.75, over the edge around 1, and out to 1.25 on
  // the floor. The first ring is a single point, so the quads around it collapse to triangles.
  constexpr std::array<Ring, 11> rings = {{{0, 0},
                                           {0.3f, 0},
                                           {0.55f, 0},
                                           {0.75f, 0},
                                           {0.9f, 0.02f},
                                           {0.98f, 0.08f},
                                           {1.03f, 0.2f},
                                           {1.06f, 0.45f},
                                           {1.1f, 0.75f},
                                           {1.17f, 0.97f},
                                           {1.25f, 1}}};
  // Pushes a circle toward a rectangle with round corners and keeps the sign. At 45 degrees 0.707
  // becomes about 0.83, while 0 and 1 stay as they are.
  auto Round = [](float value) { return std::copysign(std::pow(std::abs(value), 0.55f), value); };
  auto At = [&](int point, const Ring& ring) {
    // The remainder brings point 54 back to exactly point 0, so the seam closes. Folds grow with
    // the fall, so the flat top has none.
    const float angle = float(point % kPoints) * 6.2832f / kPoints,
                fold = 0.1f * ring.fall * std::cos(angle * kFolds);
    const Vector2 rim{half.x * Round(std::cos(angle)), half.y * Round(std::sin(angle))};
    // Beyond the rim the height is still asked at the rim and then reduced by the fall, so the
    // callback never has to answer outside the half. For a table 0.83 high, the ring with a fall
    // of 0.45 hangs at 0.01 + 0.83 * 0.55, about 0.47.
    return Vector3{rim.x * (ring.reach + fold),
                   0.01f + height(rim * std::min(ring.reach, 1.f)) * (1 - ring.fall),
                   rim.y * (ring.reach + fold)};
  };
  Shape sheet;
  sheet.Of("#E6E8EA");
  for (size_t i = 1; i < rings.size(); ++i)
    for (int point = 0; point < kPoints; ++point) {
      const Vector3 in = At(point, rings[i - 1]), next = At(point + 1, rings[i - 1]);
      sheet.Quad(next, in, At(point, rings[i]), At(point + 1, rings[i]));
    }
  SmoothNormals(sheet, 80);
  return sheet;
}

}  // namespace

Shape Bucket() {
  Shape bucket;
  bucket.Of("#8FA9AE").Lathe({0.16f, 0, 0.1f}, {{0.42f, 0.006f}, {0, 0.008f}}, 16);
  bucket.Lathe({-0.2f, 0, 0.3f}, {{0.2f, 0.005f}, {0, 0.007f}}, 12);
  bucket.Of("#C9705C").Lathe({}, {{0.2f, 0}, {0.3f, 0.46f}, {0.34f, 0.46f}, {0.34f, 0.53f}, {0.28f, 0.53f}},
                             18);
  // The bucket's wall is about 0.293 from the axis at this height, so water of 0.29 fills it
  // without showing outside. A higher surface may be wider, a lower one has to be narrower.
  bucket.Of("#7FA3AE").Lathe({0, 0.43f, 0}, {{0.29f, 0}, {0, 0.01f}}, 18);
  bucket.Of("#BFE0EA").Lathe({-0.09f, 0.445f, -0.08f}, {{0.08f, 0}, {0, 0}}, 10);
  constexpr int parts = 8;
  // Half a circle seen from above, from one side of the rim to the other, sagging by 0.08 in the
  // middle. The grip spans points 3 to 5, so it sits evenly around point 4; another number of
  // parts would need other points.
  auto Handle = [](int i) {  // it hangs over the rim
    const float angle = 3.1416f * float(i) / parts;
    return Vector3{0.35f * std::cos(angle), 0.52f - 0.08f * std::sin(angle), 0.46f * std::sin(angle)};
  };
  for (int i = 0; i < parts; ++i) bucket.Of("#5F6B70").Beam(Handle(i), Handle(i + 1), 0.035f, 0.035f);
  bucket.Of(kGreyWood[1]).Beam(Handle(3), Handle(5), 0.075f, 0.075f);
  for (float high : {0.85f, 1.45f, 2.15f})  // the next drops
    bucket.Of("#7CC8E6").Lathe({0.06f, high, 0.04f},
                               {{0, 0}, {0.06f, 0.04f}, {0.066f, 0.08f}, {0.024f, 0.18f}, {0, 0.24f}}, 9);
  return bucket;
}

Shape LooseBoards() {
  Shape boards;
  for (int i = 0; i < 4; ++i) {
    // Each board is as thick as the step, so it rests on the one below. The turns come out as -25,
    // 22, 9 and -4 degrees, and the lengths fall from 1.5 to 0.9.
    const Vector3 at{0, 0.03f + 0.05f * float(i), 0.12f * float(i % 2)};
    Lay(boards, kGreyWood[size_t(i) % 2], {1.5f - 0.2f * float(i), 0.05f, 0.2f}, at,
        {0, float(i * 47 % 60) - 25, 0}, 0.01f);
  }
  return boards;
}

Shape FallenCeiling() {
  constexpr std::array<std::string_view, 3> plaster = {"#EBDCC2", "#D9C3A2", "#C4AA8A"};
  Shape heap;
  heap.Of(plaster[2]).Ball({}, {0.52f, 0.24f, 0.46f}, 12);
  for (unsigned i = 0; i < 10; ++i) {
    // A turn of 2.4 radians with a distance that grows by the root spreads the pieces evenly, with
    // no visible rows. They sink from 0.28 in the middle to about 0.145 for the last; the lower
    // limit of 0.06 would first count at a sixteenth piece.
    const float angle = 2.4f * float(i), away = 0.21f * std::sqrt(float(i)),
                size = 0.48f * (1.2f - 0.05f * float(i)) * (0.7f + 0.5f * Noise::Random(i, 4));
    Lay(heap, plaster[i % 3], {size, 0.14f, size * 0.76f},
        {away * std::cos(angle), std::max(0.28f - 0.34f * away * away, 0.06f), away * std::sin(angle)},
        {34.f * (Noise::Random(i, 5) - 0.5f), 67.f * float(i), 34.f * (Noise::Random(i, 6) - 0.5f)}, 0.012f);
  }
  for (int i = 0; i < 4; ++i)  // its laths
    Lay(heap, kGreyWood[size_t(i) % 2], {0.9f, 0.03f, 0.07f},
        {-0.2f + 0.1f * float(i), 0.34f, 0.1f - 0.13f * float(i)},
        {0, 24.f * float(i) - 10, 8.f * float(i % 2) - 3}, 0.008f);
  // The chair is built standing, then smoothed and tipped as one. Smoothing it before it joins the
  // heap leaves the plaster's edges alone.
  Shape chair;
  constexpr std::string_view red = "#B9604C";
  chair.Of(red).SoftBox({-0.25f, 0.46f, -0.25f}, {0.25f, 0.53f, 0.25f}, 0.025f);
  for (float x : {-0.21f, 0.21f}) {
    chair.Of(red).SoftBox({x - 0.035f, 0, -0.25f}, {x + 0.035f, 1.05f, -0.18f}, 0.015f);
    chair.SoftBox({x - 0.035f, x > 0 ? 0.24f : 0, 0.16f}, {x + 0.035f, 0.48f, 0.23f}, 0.015f);  // one broke
  }
  for (float y : {0.72f, 0.92f}) chair.Of(red).SoftBox({-0.22f, y, -0.24f}, {0.22f, y + 0.1f, -0.19f}, 0.02f);
  heap.Add(Smooth(chair), {0.32f, 0.36f, 0.06f}, {-72, 38, 12});
  return heap;
}

Shape TornPaperStrips() {
  Shape strips;
  // The first row names the tuple, and the rows in bare braces take its type. So a new row needs
  // four floats in the same order.
  for (const auto& [x, z, turn, length] :
       {std::tuple{-0.3f, -0.1f, 24.f, 1.1f}, {0.16f, 0.12f, -38.f, 0.8f}, {-0.1f, 0.4f, 70.f, 0.6f}}) {
    Shape strip;
    strip.Of("#E8D9BC").Box({-length / 2, 0, -0.15f}, {length / 2, 0.012f, 0.15f});
    // The pattern keeps clear of both ends. On the strip of 1.1 the flowers come at -0.43, -0.23,
    // -0.03, 0.17 and 0.37, and change sides past the middle.
    for (float at = -length / 2 + 0.12f; at < length / 2 - 0.05f; at += 0.2f)
      strip.Of("#C98E7E").Lathe({at, 0.013f, at > 0 ? 0.05f : -0.05f}, {{0.05f, 0}, {0, 0.002f}}, 8);
    Shape roll;
    // The roll is made upright around its own middle, so a quarter turn lays it across the strip.
    // It is lifted by its radius and rests on the floor.
    roll.Of("#F6EDDB").Cylinder({0, -0.15f, 0}, 0.055f, 0.3f, 10);
    strip.Add(roll, {length / 2, 0.055f, 0}, {90, 0, 0});
    // The turn also sets the height: 24, -38 and 70 degrees give about 0.006, 0 and 0.011. Strips
    // that cross therefore don't share a surface.
    strips.Add(strip, {x, 0.004f * (turn + 40) / 40, z}, turn);
  }
  return strips;
}

Shape OldBox() {
  Shape box;
  Lay(box, "#B08F64", {0.6f, 0.46f, 0.5f}, {0, 0.23f, 0}, {0, 14, 0}, 0.01f);
  // The lid has the same turn of 14 degrees as the box, so it still belongs to it, and tilts by
  // 38.
  Lay(box, "#C9A876", {0.56f, 0.02f, 0.26f}, {0.06f, 0.5f, 0.29f}, {38, 14, 0}, 0.005f);
  return box;
}

Shape Sweepings() {
  Shape dirt, broom;
  dirt.Of("#B9AF9F").Ball({0.3f, 0, -0.1f}, {0.34f, 0.05f, 0.28f}, 9);
  dirt.Ball({0, 0, 0.3f}, {0.2f, 0.04f, 0.17f}, 8);
  Lay(dirt, "#D8CFBD", {0.36f, 0.012f, 0.27f}, {0.4f, 0.012f, 0.35f}, {0, 35, 0}, 0.003f);
  Lay(dirt, "#C9BFAB", {0.36f, 0.012f, 0.27f}, {0.1f, 0.012f, -0.5f}, {0, 70, 0}, 0.003f);
  // The broom stands upright here, from its bristles at 0 to the end of the stick at 1.75, and
  // leans only when it is added.
  broom.Of("#B98152").Cylinder({0, 0.3f, 0}, 0.03f, 1.45f, 6);
  broom.Of("#C9705C").SoftBox({-0.2f, 0.24f, -0.06f}, {0.2f, 0.34f, 0.06f}, 0.02f);
  broom.Of("#E0BE7C").SoftBox({-0.22f, 0, -0.07f}, {0.22f, 0.25f, 0.07f}, 0.03f);
  dirt.Add(broom, {-0.08f, 0, -0.3f}, {0, 90, 16});
  return dirt;
}

namespace {

// It has found all the light that there is.
Shape TallSunflower() {
  constexpr std::string_view stem = "#6FA648", petal = "#FFC52E", inner = "#FFDD6A", seeds = "#7A4A2C";
  constexpr int petals = 15;
  Shape plant, head;
  plant.Of(stem).Beam({}, {0.05f, 0.55f, 0}, 0.06f, 0.06f);
  plant.Beam({0.05f, 0.53f, 0}, {0, 1.16f, 0.02f}, 0.055f, 0.055f);
  for (const auto& [side, low, size] :
       {std::tuple{-1.f, 0.34f, 1.f}, {1.f, 0.5f, 0.95f}, {-1.f, 0.72f, 0.75f}}) {
    // A leaf grows along x from the stem, so its size and turn keep the stalk end in place. The
    // left ones are the same leaf turned by 180 degrees.
    Shape leaf;
    // Compares with the very number in the table above. If that leaf moves, this has to follow, or
    // it loses its lighter green.
    leaf.Of(low == 0.5f ? "#8CC25A" : stem).Ball({0.2f, 0, 0}, {0.22f, 0.025f, 0.13f}, 12);
    plant.Add(leaf.Moved({}, 0, size), {0.03f, low, 0.02f}, {-24, side > 0 ? 0.f : 180.f, 22});
  }
  // Two rows of 15 petals, 24 degrees apart. The inner row is turned by half a step, 12 degrees,
  // and lies a little higher, so it fills the gaps of the outer one.
  for (const auto& [count, away, color] : {std::tuple{petals, 0.245f, petal}, {petals, 0.2f, inner}})
    for (int i = 0; i < count; ++i) {
      Shape one;
      one.Of(color).Ball({away, color == inner ? 0.02f : 0, 0}, {0.1f, 0.02f, 0.05f}, 8);
      head.Add(one, {}, (float(i) + (color == inner ? 0.5f : 0)) * 360 / float(count));
    }
  head.Of(seeds).Ball({0, 0.02f, 0}, {0.155f, 0.05f, 0.155f}, 16);
  head.Of("#9A6238").Ball({0, 0.045f, 0}, {0.09f, 0.04f, 0.09f}, 14);
  // The head was made flat, looking up, and tips forward here with all its petals and seeds.
  plant.Add(head, {0, 1.2f, 0.05f}, {56, 0, 0});
  return plant;
}

}  // namespace

Shape FloorWeeds() {
  Shape weeds;
  Lay(weeds, "#5E4A3C", {0.5f, 0.012f, 0.13f}, {0, 0.004f, 0}, {0, 24, 0}, 0.004f);
  for (unsigned i = 0; i < 3; ++i) weeds.Add(land::Weeds(i + 4, 0.6f), {0.15f * float(i) - 0.15f, 0, 0.05f});
  weeds.Add(TallSunflower(), {0.04f, 0, 0});
  return weeds;
}

Shape BrokenFloor() {
  constexpr float plank = 0.23f;
  // For each plank, where the hole begins and ends along x. Their number is tied to the 2.5 below,
  // which centres five rows of 0.23 on the origin, from -0.575 to 0.575.
  constexpr std::array<Vector2, 5> rows = {
      {{-0.42f, 0.3f}, {-0.78f, 0.62f}, {-0.6f, 0.9f}, {-0.85f, 0.55f}, {-0.3f, 0.44f}}};
  Shape hole;
  // The hole is only painted on: each layer repeats the same ragged outline a little higher. A
  // negative inset makes it wider, so the light wood at -0.05 stays visible around the dark layer
  // laid over it.
  auto Layer = [&](std::string_view color, float inset, float lower, float height) {
    for (size_t row = 0; row < rows.size(); ++row) {
      const float back = plank * (float(row) - 2.5f), front = back + plank, left = rows[row].x + inset,
                  right = rows[row].y - inset;
      // Only the first row has an edge at the back. There the dark layer starts 0.05 later to let
      // the fresh wood show; in the other rows this would leave gaps between planks.
      const float from = row == 0 ? back + lower : back, tooth = 0.09f;
      // A large inset can use up a narrow row, and its outline would then turn inside out.
      if (left >= right) continue;
      // The middle of each plank's end sticks out farther than its corners, which gives the
      // splintered look. The two ends use different shares of the tooth so that they don't mirror
      // each other.
      FaceToward(hole.Of(color),
                 {{left, height, from},
                  {right - tooth, height, from},
                  {right, height, (back + front) / 2},
                  {right - 0.6f * tooth, height, front},
                  {left + 0.7f * tooth, height, front},
                  {left - 0.5f * tooth, height, (back + front) / 2}},
                 Vector3::Up());
    }
  };
  Layer("#E3C79C", -0.05f, 0, 0.014f);  // fresh wood, where it broke
  Layer("#4A352B", 0, 0.05f, 0.018f);
  // Beams seen through the hole. They have to be above the dark layer at 0.018 to show at all.
  for (float x : {-0.36f, 0.3f})
    FaceToward(hole.Of("#8A6547"),
               {{x - 0.07f, 0.022f, -0.4f},
                {x + 0.07f, 0.022f, -0.4f},
                {x + 0.07f, 0.022f, 0.36f},
                {x - 0.07f, 0.022f, 0.36f}},
               Vector3::Up());
  return hole;
}

Shape SplitPlanks() {
  Shape planks;
  for (const auto& [x, z, turn, rises, length] : {std::tuple{-0.72f, -0.12f, 6.f, 24.f, 0.75f},
                                                  {0.72f, 0.1f, 176.f, 32.f, 0.6f},
                                                  {0.5f, -0.36f, 160.f, 14.f, 0.5f}}) {
    // One turn at a time, so their order is certain: lay the plank flat, raise its far end, then
    // swing it around. The near end stays at the origin throughout. The plank of 0.75 at 24
    // degrees lifts its tip by about 0.3.
    Shape plank;
    plank.Of(x < 0 ? "#C9A67C" : "#B8926A")
        .Prism({{0, -0.1f}, {length - 0.16f, -0.1f}, {length, -0.02f}, {length - 0.1f, 0.1f}, {0, 0.1f}},
               -0.025f, 0.025f);
    Shape flat;
    flat.Add(plank, {}, {90, 0, 0});
    Shape raised;
    // The rise comes before the turn. After it, the plank would tilt about the room's axis and not
    // its own end.
    raised.Add(flat, {}, {0, 0, rises});
    planks.Add(raised, {x, 0.03f, z}, turn);
  }
  return planks;
}

namespace {

// Somebody has forgotten him, and he hasn't forgotten anybody.
Shape OldTeddy() {
  // The eyes are centred on the surface of the head: at their place it is about 0.17 forward, so
  // half of each shows. Moving or resizing the head would bury them or leave them floating.
  constexpr std::string_view fur = "#C99B6C", pale = "#EBD2AC", dark = "#4A3728";
  Shape bear;
  bear.Of(fur).Ball({0, 0.22f, 0}, {0.19f, 0.2f, 0.16f}, 12);
  bear.Ball({0, 0.53f, 0.02f}, {0.2f, 0.18f, 0.17f}, 14);
  for (float side : {-1.f, 1.f}) {
    bear.Of(fur).Ball({side * 0.16f, 0.69f, 0}, {0.075f, 0.075f, 0.045f}, 9);
    bear.Ball({side * 0.21f, 0.24f, 0.07f}, {0.065f, 0.14f, 0.075f}, 9);
    bear.Ball({side * 0.13f, 0.07f, 0.2f}, {0.085f, 0.085f, 0.15f}, 9);
    bear.Of(pale).Ball({side * 0.13f, 0.08f, 0.33f}, {0.06f, 0.06f, 0.03f}, 8);
    bear.Of(dark).Ball({side * 0.085f, 0.56f, 0.17f}, {0.026f, 0.032f, 0.02f}, 8);
  }
  bear.Of(pale).Ball({0, 0.48f, 0.16f}, {0.09f, 0.07f, 0.07f}, 10);
  bear.Of(dark).Ball({0, 0.51f, 0.225f}, {0.034f, 0.024f, 0.02f}, 8);
  bear.Of("#C9705C").SoftBox({0.02f, 0.17f, 0.12f}, {0.14f, 0.29f, 0.175f}, 0.01f);  // a patch
  return bear;
}

}  // namespace

Shape LeaningCupboard() {
  constexpr float half = 0.66f, high = 1.95f, deep = 0.3f, wall = 0.06f, foot = 0.14f, leans = 8;
  constexpr std::string_view paint = "#9FBFBA", light = "#C4D6CC", inside = "#7A5F4C", wood = "#B98E63";
  // The box is built upright with everything in it and leans only at the end, bear and doors
  // included. The books go into the whole afterwards, so they stay level.
  Shape box, all;
  box.Of(inside).Box({-half, foot, -deep}, {half, high, 0.05f - deep});
  // Left side, middle wall and right side. The left door covers the first half, and the right half
  // stays open for the shelf and the bear.
  for (float x : {-half, -wall / 2, half - wall})
    box.Of(paint).SoftBox({x, foot, -deep}, {x + wall, high, deep}, 0.015f);
  for (float y : {foot, high - wall})
    box.Of(paint).SoftBox({-half, y, -deep}, {half, y + wall, deep}, 0.015f);
  box.Of(light).SoftBox({-half - 0.07f, high, -deep}, {half + 0.07f, high + 0.1f, deep + 0.07f}, 0.03f);
  box.Of(wood).SoftBox({0, 1.12f, -deep}, {half - wall, 1.17f, deep - 0.04f}, 0.01f);
  for (float x : {-half + 0.02f, half - 0.16f})
    box.Of(wood).SoftBox({x, x < 0 ? 0.f : 0.04f, deep - 0.16f}, {x + 0.14f, foot, deep}, 0.02f);
  // A door with its hinge at x = 0, so that any turn swings it there. It is 0.65 wide, just short
  // of the middle wall's centre.
  auto Leaf = [&] {
    Shape leaf;
    const float width = half - 0.01f, tall = high - foot - 0.04f;
    leaf.Of(paint).SoftBox({0, 0, 0}, {width, tall, 0.05f}, 0.015f);
    // Two panels, with 0.1 left around and between them. With a door 1.77 high they go from 0.1 to
    // about 0.74 and from 0.84 to 1.67.
    for (const auto& [low, top] : {std::pair{0.1f, 0.42f * tall}, {0.42f * tall + 0.1f, tall - 0.1f}})
      leaf.Of(light).SoftBox({0.1f, low, 0.04f}, {width - 0.1f, top, 0.065f}, 0.01f);
    leaf.Of(kBrass).Ball({width - 0.05f, 0.48f * tall, 0.08f}, {0.035f, 0.035f, 0.035f}, 8);
    return leaf;
  };
  box.Add(Leaf(), {-half, foot + 0.02f, deep});
  Shape open;  // by its lower hinge
  // It sags by 9 degrees in its own plane first and swings open by 68 afterwards. The other way
  // round, the sag would no longer follow the door.
  open.Add(Leaf(), {0, 0, 0}, {0, 0, 9});
  box.Add(open, {half + 0.02f, foot - 0.02f, deep + 0.02f}, -68);
  box.Add(OldTeddy(), {0.3f, foot + wall, 0.02f}, 0, 1.05f);
  all.Add(box, {0, 0.02f, 0}, {0, 0, leans});
  for (int book = 0; book < 3; ++book)  // what holds it
    Lay(all, std::array{"#C9705C", "#E0BE7C", "#7FA3AE"}[size_t(book)], {0.34f, 0.055f, 0.26f},
        {half - 0.1f, 0.03f + 0.056f * float(book), deep - 0.1f}, {0, 11.f * float(book) - 8, 0}, 0.01f);
  return all;
}

Shape SheetedArmchair() {
  return Drape({0.6f, 0.52f}, [](const Vector2& at) {
    // The seat is at 0.5 and climbs to arms of 0.7 between 0.3 and 0.42 from the middle. The back
    // is 1.14 high and drops to about 1.03 at its sides, where x is 0.6. Its bounds run from 0 to
    // -0.26, so it takes over toward negative z.
    const float seat = 0.5f + 0.2f * Rise(0.3f, 0.42f, std::abs(at.x)), back = 1.14f - 0.3f * at.x * at.x;
    return engine::Lerp(seat, back, Rise(0, -0.26f, at.y));
  });
}

Shape SheetedTable() {
  Shape table = Drape({0.85f, 0.5f}, [](const Vector2&) { return 0.83f; });
  // The sheet adds 0.01 to the height it is given, so its top is at 0.84, where the candlestick
  // has to stand.
  table.Of(kBrass).Cylinder({0.3f, 0.84f, 0}, 0.1f, 0.03f, 12);
  table.Cylinder({0.3f, 0.84f, 0}, 0.03f, 0.16f, 8);
  table.Of("#FBF3E4").Cylinder({0.3f, 1, 0}, 0.045f, 0.2f, 8);
  return table;
}

Shape OldMattress() {
  Shape bed;
  bed.Of("#E2D8C4").SoftBox({-0.6f, 0.02f, -1}, {0.6f, 0.28f, 1}, 0.08f);
  // The stripes are boxes sunk into the mattress and stand out by 0.003. The stain goes 0.001
  // higher still, or it would vanish under them.
  for (float x : {-0.4f, -0.13f, 0.14f, 0.41f})
    bed.Of("#A9BCC4").Box({x - 0.05f, 0.1f, -0.94f}, {x + 0.05f, 0.283f, 0.94f});
  bed.Of("#C9B48F").Lathe({0.16f, 0.284f, 0.5f}, {{0.24f, 0}, {0, 0.004f}}, 10);
  Lay(bed, "#D9CFBC", {0.66f, 0.15f, 0.4f}, {-0.1f, 0.35f, -0.7f}, {0, 14, 4}, 0.07f);
  // The blanket is two pieces, one on top and one tilted by 34 degrees that falls over the side.
  Lay(bed, "#B5796A", {0.8f, 0.1f, 0.62f}, {-0.28f, 0.32f, 0.1f}, {0, 22, 5}, 0.05f);
  Lay(bed, "#B5796A", {0.42f, 0.12f, 0.5f}, {-0.68f, 0.13f, 0.3f}, {0, 30, 34}, 0.05f);
  // Each ring's outline ends where it began, which makes it a closed hoop. They climb by 0.065 and
  // drift by 0.012, so together they look like a coil that leans.
  for (int ring = 0; ring < 4; ++ring)  // a spring has had enough
    bed.Of("#87919A").Lathe({0.36f + 0.012f * float(ring), 0.3f + 0.065f * float(ring), 0.72f},
                            {{0.06f, 0}, {0.1f, 0.018f}, {0.06f, 0.036f}, {0.06f, 0}}, 10);
  return bed;
}

Shape FadedRug() {
  Shape rug;
  constexpr float x = 1.15f, z = 0.8f, fold = 0.5f;
  // A rectangle without one corner. The cut shrinks by 0.6 of the inset, close to 2 minus the root
  // of 2, which keeps the border nearly as wide along the slanted edge as elsewhere. An inset of
  // 0.1 gives a cut of 0.44.
  auto Flat = [&](std::string_view color, float inset, float height) {
    const float right = x - inset, front = z - inset, cut = fold - inset * 0.6f;
    rug.Of(color);
    FaceToward(rug,
               {{-right, height, -front},
                {right, height, -front},
                {right, height, front - cut},
                {right - cut, height, front},
                {-right, height, front}},
               Vector3::Up());
  };
  Flat("#A9806E", 0, 0.014f);
  Flat("#D8C7AC", 0.1f, 0.017f);
  Flat("#9FA79A", 0.22f, 0.02f);
  for (float at : {-0.5f, 0.f, 0.5f}) {
    rug.Of("#D8C7AC");
    FaceToward(rug,
               {{at - 0.2f, 0.023f, 0}, {at, 0.023f, -0.26f}, {at + 0.2f, 0.023f, 0}, {at, 0.023f, 0.26f}},
               Vector3::Up());
  }
  // Moths have been here, and somebody's foot.
  for (const auto& [left, deep, size] :
       {std::tuple{-0.72f, 0.4f, 0.1f}, {0.3f, -0.5f, 0.13f}, {0.42f, -0.38f, 0.07f}})
    rug.Of("#6E5443").Lathe({left, 0.025f, deep}, {{size, 0}, {0, 0}}, 7);
  // One corner has curled over. It is as thick as it was, and throws a shadow.
  constexpr float deep = fold * 0.7071f;
  // The curl seen from the side: how far it has come in from the slanted edge, and how high it is.
  // It bulges out by 0.03 first, then bends back over the rug. It ends at deep, the distance from
  // that edge to the missing corner, so the flap is as large as what was cut off.
  constexpr std::array<Vector2, 6> curl = {
      {{0, 0.014f}, {-0.03f, 0.05f}, {0.01f, 0.1f}, {0.09f, 0.11f}, {0.2f, 0.075f}, {deep, 0.05f}}};
  Shape corner;
  corner.Of("#CDB89C");
  // Goes inward along the diagonal by way.x, then to one side along the cut. The flap narrows as
  // it comes in: half of it is 0.354 at the edge, 0.154 at 0.2 and 0 at the tip, where the last
  // quad becomes a triangle. In the outward bulge the width stays full.
  auto At = [&](const Vector2& way, float side) {
    const float half = deep - std::max(way.x, 0.f);
    return Vector3{x - fold / 2 - way.x * 0.7071f + side * half * 0.7071f, way.y,
                   z - fold / 2 - way.x * 0.7071f - side * half * 0.7071f};
  };
  for (size_t i = 1; i < curl.size(); ++i) {
    const Vector2 &a = curl[i - 1], &b = curl[i];
    // The first two strips bend around the outside, so they have to face outward as well as up.
    // The others lie over the rug and face up.
    FaceToward(corner, {At(a, -1), At(a, 1), At(b, 1), At(b, -1)}, {i < 3 ? 1.f : 0.f, 1, i < 3 ? 1.f : 0.f});
  }
  SmoothNormals(corner, 80);
  rug.Add(corner);
  FootShade(rug, {x - fold * 0.62f, 0, z - fold * 0.62f}, fold * 0.7f, fold * 0.7f);
  return rug.Moved({}, 9);
}

Shape DirtyDishes() {
  Shape dishes;
  for (int i = 0; i < 7; ++i) {  // a pile that nobody dares to touch
    // Remainders shift each plate a little, so the pile is crooked but the same every time. Plates
    // are 0.045 high and 0.042 apart, so each sits in the one below.
    const Vector3 foot{-0.62f + 0.03f * float(i * 3 % 4), 0.042f * float(i), 0.04f * float(i * 2 % 3)};
    dishes.Of(i % 3 == 1 ? kPaleTeal : kPaper)
        .Lathe(foot, {{0.1f, 0}, {0.21f, 0.035f}, {0.2f, 0.045f}, {0, 0.02f}}, 14);
  }
  dishes.Of(kCoral).Lathe({-0.58f, 0.3f, 0.04f}, {{0.06f, 0}, {0.085f, 0.14f}, {0.07f, 0.14f}, {0, 0.04f}},
                          10);
  dishes.Of(kPaleTeal).Lathe({-0.2f, 0, 0.3f}, {{0.06f, 0}, {0.085f, 0.14f}, {0.07f, 0.14f}, {0, 0.04f}}, 10);
  // The last dinner came in a box.
  Lay(dishes, "#CDAE7E", {0.56f, 0.05f, 0.56f}, {0.5f, 0.026f, 0}, {0, 12, 0}, 0.01f);
  Lay(dishes, "#DDC297", {0.56f, 0.56f, 0.03f}, {0.44f, 0.3f, -0.3f}, {-14, 12, 0}, 0.01f);
  // The slice is drawn standing, with its topping on the front, and a quarter turn lays it in the
  // box with that side up.
  Shape slice;
  slice.Of("#F2BE55").Prism({{-0.13f, 0.16f}, {0, -0.2f}, {0.13f, 0.16f}}, 0, 0.03f);
  slice.Of("#D9694F").Ball({0, 0.06f, 0}, {0.045f, 0.045f, 0.02f}, 6);
  dishes.Add(slice, {0.52f, 0.08f, 0.02f}, {90, 40, 0});
  return dishes;
}

// Rests on height 0 and looks toward positive z. Puddle and FallenBath place it by that, so a
// change to its base or direction shows in both.
Shape RubberDuck() {
  Shape duck;
  duck.Of(kYellow).Ball({0, 0.12f, 0}, {0.15f, 0.12f, 0.2f}, 12);
  duck.Ball({0, 0.3f, 0.1f}, {0.11f, 0.11f, 0.11f}, 12);
  duck.Ball({0, 0.2f, -0.18f}, {0.06f, 0.05f, 0.07f}, 8);
  duck.Of("#F08A3C").Ball({0, 0.28f, 0.22f}, {0.055f, 0.025f, 0.06f}, 8);
  duck.Of("#4A3728");
  for (float eye : {-0.06f, 0.06f}) duck.Ball({eye, 0.33f, 0.185f}, {0.02f, 0.026f, 0.018f}, 6);
  return duck;
}

Shape Puddle() {
  Shape puddle;
  puddle.Of("#9CC6D2").Lathe({}, {{0.44f, 0.006f}, {0, 0.01f}}, 16);
  puddle.Lathe({0.3f, 0, 0.26f}, {{0.24f, 0.005f}, {0, 0.008f}}, 12);
  puddle.Of("#BFDDE5").Lathe({0.02f, 0, 0}, {{0.3f, 0.011f}, {0.25f, 0.012f}}, 16);
  puddle.Add(RubberDuck(), {0.02f, 0, 0}, 35);  // the only one who stayed
  return puddle;
}

Shape FallenBath() {
  constexpr std::array<std::string_view, 3> plaster = {"#EBDCC2", "#D9C3A2", "#C4AA8A"};
  constexpr std::string_view white = "#FFFDF4", paint = "#3FA79C", water = "#8FE0F0";
  constexpr float longer = 1.72f;
  Shape bath, around;
  // The tub is round here and is stretched along x by 1.72 after smoothing. Its feet, the duck and
  // the pipe come afterwards, to keep their own proportions, so their places are in stretched
  // lengths: the rim of 0.56 ends at about 0.96, and the pipe starts just outside, at 0.98.
  around.Of(paint).Lathe({}, {{0.2f, 0.1f}, {0.36f, 0.14f}, {0.45f, 0.3f}, {0.49f, 0.56f}}, 28);
  around.Of(white).Lathe(
      {}, {{0.49f, 0.55f}, {0.55f, 0.57f}, {0.56f, 0.61f}, {0.53f, 0.64f}, {0.46f, 0.62f}, {0.42f, 0.4f}},
      28);
  // The inner wall is about 0.44 from the axis at this height. The water goes slightly into it, so
  // no gap opens along the edge.
  around.Of(water).Lathe({}, {{0.45f, 0.52f}, {0, 0.53f}}, 28);
  around.Of("#DDF8FD").Lathe({0.06f, 0, 0.06f}, {{0.2f, 0.535f}, {0.16f, 0.537f}}, 20);
  bath.Add(Smooth(around), engine::Placement({}, {}, {longer, 1, 1}));
  for (const float x : {-0.5f, 0.5f})
    for (const float z : {-0.24f, 0.24f}) {
      bath.Of(kBrass).Ball({x, 0.1f, z}, {0.075f, 0.12f, 0.075f}, 12);
      bath.Ball({x, 0.02f, z * 1.15f}, {0.09f, 0.055f, 0.09f}, 12);
    }
  bath.Add(RubberDuck(), {-0.18f, 0.5f, 0.1f}, 30, 1.15f);
  // Its pipe came down with it.
  Tube(bath.Of(kBrass),
       {{0.98f, 0.3f, 0}, {1, 0.75f, 0}, {0.96f, 0.98f, 0}, {0.8f, 1.04f, 0}, {0.66f, 0.94f, 0}},
       {0.04f, 0.04f, 0.04f, 0.04f, 0.05f}, 10);
  bath.Of("#7CC8E6").Ball({0.66f, 0.8f, 0}, {0.035f, 0.055f, 0.035f}, 10);

  Shape heap;
  heap.Of("#9FDCE8").Lathe({0.2f, 0, 0.35f}, {{0.95f, 0.012f}, {0, 0.016f}}, 24);
  heap.Of("#CFF2F7").Lathe({0.5f, 0, 0.7f}, {{0.3f, 0.017f}, {0.25f, 0.018f}}, 18);
  heap.Of(plaster[2]).Ball({-0.25f, 0, -0.05f}, {0.8f, 0.3f, 0.55f}, 16);
  for (unsigned i = 0; i < 13; ++i) {
    // The pieces form an oval of 0.92 by 0.62 around the mound and hide where it meets the floor.
    const float angle = 6.2832f * float(i) / 13, size = 0.26f + 0.22f * Noise::Random(i, 4);
    Lay(heap, plaster[i % 3], {size, 0.13f, size * 0.8f},
        {0.92f * std::cos(angle) - 0.08f, 0.08f, 0.62f * std::sin(angle)},
        {30.f * (Noise::Random(i, 5) - 0.5f), 67.f * float(i), 40.f * (Noise::Random(i, 6) - 0.5f)}, 0.02f);
  }
  for (const auto& [x, z, turn, lean] :
       {std::tuple{-0.95f, 0.1f, 20.f, 52.f}, {-0.75f, -0.45f, -30.f, 64.f}, {0.85f, -0.4f, 200.f, 58.f}})
    Lay(heap, kGreyWood[x < 0], {1.05f, 0.06f, 0.2f}, {x, 0.42f, z}, {0, turn, lean}, 0.01f);
  // Tub, water, duck and pipe tip together. Anything that should stay level belongs in the heap.
  heap.Add(bath, {0, 0.2f, 0}, {9, 0, -13});
  return heap;
}

Shape BrokenTiles(float width, unsigned seed) {
  constexpr std::array<std::string_view, 3> glaze = {"#DCE7E1", "#CBDCD8", "#E5E6D8"};
  constexpr float size = 0.27f, foot = 0.2f, gap = 0.012f, plaster = 0.016f, face = 0.024f;
  constexpr int rows = 4;
  Shape wall;
  auto Put = [&](std::string_view color, const std::vector<Vector2>& outline, float ahead) {
    std::vector<Vector3> corners;
    for (const Vector2& at : outline) corners.emplace_back(at.x, at.y, ahead);
    wall.Of(color);
    FaceToward(wall, corners, Vector3::Forward());
  };
  // The inset applies on all four sides: a tile of 0.27 with a gap of 0.012 is 0.246 wide and
  // leaves a joint of 0.024.
  auto Square = [](float left, float low, float inset) {
    const float right = left + size - inset, high = low + size - inset;
    return std::vector<Vector2>{
        {left + inset, low + inset}, {right, low + inset}, {right, high}, {left + inset, high}};
  };
  // Only whole tiles count, centred on the origin. A width of 1.5 gives 5 columns, from -0.675 to
  // 0.675, and a width under 0.27 gives an empty shape.
  const int columns = int(width / size);
  for (int column = 0; column < columns; ++column) {
    // The chance of losing a tile changes slowly from column to column, between -0.04 and 0.64.
    // Below zero, a column keeps all its tiles.
    const float left = size * (float(column) - float(columns) / 2),
                lost = 0.3f + 0.34f * std::sin(float(column) * 0.8f + float(seed));  // in groups
    for (int row = 0; row < rows; ++row) {
      // Each tile gets its own number, and the next seed starts 400 later. So two seeds share no
      // numbers up to 100 columns of 4 rows.
      const unsigned number = seed * 400 + unsigned(column * rows + row);
      const float low = foot + size * float(row), luck = Noise::Random(number, 91);
      const bool isGone = luck < lost;
      // A missing tile in the top row leaves no plaster either, which makes the upper edge uneven.
      if (isGone && row == rows - 1) continue;
      Put(isGone ? "#A98F72" : "#9C9484", Square(left, low, 0), plaster);
      if (isGone) continue;
      std::vector<Vector2> tile = Square(left, low, gap);
      // The chosen corner moves to the middle of the tile, which lies on the line between its two
      // neighbours, so a triangle is left. Such luck is always above lost, which goes no higher
      // than 0.64.
      if (luck > 0.86f) tile[size_t(number) % 4] = {left + size / 2, low + size / 2};  // a corner broke off
      Put(glaze[number % 3], tile, face);
    }
  }
  return wall;
}

Shape ForgottenLaundry() {
  constexpr std::array<std::string_view, 5> colors = {"#C9C3B4", "#93AEB8", "#C98474", "#DDD3BF", "#A9B49A"};
  Shape heap;
  heap.Of("#B48A5E").Lathe({0.36f, 0, -0.28f},
                           {{0.2f, 0}, {0.28f, 0.36f}, {0.3f, 0.36f}, {0.3f, 0.42f}, {0, 0.34f}}, 14);
  for (int i = 0; i < 9; ++i) {
    // The distance shrinks as the pile grows, from 0.39 for the first piece to 0.13 for the last,
    // so the wide layers are at the bottom.
    const float angle = float(i) * 2.4f, away = 0.1f * std::sqrt(float(9 - i)) * 1.3f;
    Lay(heap, colors[size_t(i) % 5], {0.44f, 0.13f, 0.3f},
        {away * std::cos(angle) - 0.12f, 0.07f + 0.035f * float(i), away * std::sin(angle) + 0.1f},
        {8.f * float(i % 3) - 8, float(i) * 53, 10.f * float(i % 2) - 5}, 0.06f);
  }
  return heap;
}

Shape UnreadLetters() {
  Shape letters;
  for (int i = 0; i < 14; ++i) {
    // The first letters lie farthest out, at about 0.49, and the last at 0.13. Each is 0.012
    // higher than the one before, less than its thickness, so they sink into each other a little
    // and never share a top.
    const float angle = float(i) * 2.4f, away = 0.13f * std::sqrt(float(14 - i));
    Shape letter;
    letter.Of(i % 4 == 3   ? "#C9DCE0"
              : i % 4 == 1 ? "#E5D5B4"
                           : kPaper)
        .Box({-0.17f, 0, -0.11f}, {0.17f, 0.02f, 0.11f});
    letter.Of(i % 3 ? "#A9A293" : "#D9694F").Box({0.08f, 0.02f, -0.08f}, {0.14f, 0.022f, -0.02f});
    letter.Of("#A9A293").Box({-0.11f, 0.02f, 0.01f}, {0.05f, 0.022f, 0.03f});
    letters.Add(letter, {away * std::cos(angle), 0.012f * float(i), away * std::sin(angle)}, float(i) * 67);
  }
  return letters;
}

Shape Cobweb(float reach) {
  // Two ends are level and the third is lower and farther back, so the web spans a corner. All of
  // it scales with reach, except the thickness of the threads and the spider.
  const std::array<Vector3, 3> ends = {{{-reach, 0, 0}, {reach, 0, 0}, {0, -1.5f * reach, -reach}}};
  const Vector3 middle = (ends[0] + ends[1] + ends[2]) / 3;
  Shape web;
  web.Of("#F6F3EC");
  // A thread is a flat ribbon, at most 0.022 wide, turned toward the front and slightly up. Its
  // two ends have to differ, since its direction comes from the line between them.
  auto Strand = [&](const Vector3& from, const Vector3& to) {
    const Vector3 along = (to - from).Normalized(),
                  side = along.Cross(Vector3{0, 0.2f, 1}.Normalized()) * 0.011f;
    FaceToward(web, {from - side, from + side, to + side, to - side}, {0, 0.2f, 1});
  };
  // The three ends alternate with the middles of the sides, pulled in to 0.86 so that the web
  // looks slack. The order has to go around, since the cross threads join each point to the next
  // one.
  std::vector<Vector3> rim;
  for (size_t i = 0; i < 3; ++i) {
    rim.push_back(ends[i]);
    rim.push_back(middle + ((ends[i] + ends[(i + 1) % 3]) / 2 - middle) * 0.86f);
  }
  // Six spokes with three cross threads between each pair of neighbours. The remainder joins the
  // last spoke to the first.
  for (size_t i = 0; i < rim.size(); ++i) {
    Strand(middle, rim[i]);
    for (float out : {0.3f, 0.55f, 0.8f})
      Strand(middle + (rim[i] - middle) * out, middle + (rim[(i + 1) % rim.size()] - middle) * out);
  }
  const Vector3 spider = ends[0] * 0.4f + Vector3{0, -0.62f * reach, 0.05f};
  Strand(ends[0] * 0.4f, spider);
  // The spider is a shape of its own, so that only it loses its back and the threads stay whole.
  Shape body;
  body.Of("#6B5750").Ball(spider, {0.1f, 0.11f, 0.09f}, 10);
  for (float eye : {-0.04f, 0.04f}) {
    body.Of("#FFFDF6").Ball(spider + Vector3{eye, 0.015f, 0.08f}, {0.034f, 0.042f, 0.025f}, 6);
    body.Of("#2F2622").Ball(spider + Vector3{eye, 0.01f, 0.102f}, {0.016f, 0.022f, 0.01f}, 5);
  }
  constexpr float front = 0.25f;  // nothing of it is left to see when its wall is out of the way
  web.Add(WithoutBack(body, front), Vector3());
  return web;
}

}  // namespace content::furniture
