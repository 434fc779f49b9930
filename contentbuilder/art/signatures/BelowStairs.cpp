/*
 * Builds four ways to fill the space below a staircase: shelves with coats, a piano, an aquarium
 * and a bed. They share one set of coordinates: x runs along the alcove towards its high end, y
 * goes up, and z is 0 at the front and negative towards the back. AlcoveHeight gives the slanted
 * ceiling that columns, shelves and panels have to stay under. LowShelves fills the low end for
 * the first three, while the bed takes the whole length.
 */
#include "contentbuilder/art/signatures/BelowStairs.h"

#include <algorithm>
#include <array>
#include <utility>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/signatures/HomeThings.h"
#include "contentbuilder/art/signatures/Pets.h"

namespace content::signatures {
namespace {

constexpr std::string_view kPaint = "#FFF5E4";
// kApart is used both to set the boards and to put things on them, so the two stay together. kBack
// is 0.01 in front of the alcove's back, and kOnShelf is the middle of its depth.
constexpr float kApart = 0.44f, kBack = 0.01f - kAlcoveDepth, kOnShelf = -kAlcoveDepth / 2, kBoard = 0.07f;

void AddColumn(Shape& shape, float x) {
  // Measured at the left edge, where the ceiling is lower, so that no corner of the top goes
  // through the stairs.
  shape.Of(kPaint).Box({x - kBoard / 2, 0, kBack}, {x + kBoard / 2, AlcoveHeight(x - kBoard / 2), 0});
}

void AddShelves(Shape& shape, float from, float to) {
  // The lowest row stands on the floor and needs no board. A board is added while more than 0.25
  // is left above it at its high end.
  for (float y = kAlcoveFloor + kApart; y < AlcoveHeight(to) - 0.25f; y += kApart) {
    // Moves the low end to where the ceiling is as high as the board. This stops before to,
    // because the loop has made sure that the ceiling there is higher than y.
    float start = from;
    while (AlcoveHeight(start) < y) start += 0.01f;
    shape.Of(kPaint).Box({start, y - 0.05f, kBack}, {to, y, -0.01f});
  }
}

void Put(Shape& shape, const Shape& thing, int row, float x, float scale = 1) {
  // Row 0 is the floor and row 1 the first board. Things float 0.006 above it: row 2 is at 2 *
  // 0.44 + 0.006 = 0.886 over the floor.
  shape.Add(thing, {x, kAlcoveFloor + 0.006f + kApart * float(row), kOnShelf}, 0, scale);
}

Shape Box(std::string_view color) {
  Shape box;
  box.Of(color).SoftBox({-0.17f, 0, -0.15f}, {0.17f, 0.27f, 0.15f}, 0.03f);
  // The label begins inside the box and stands out by 0.015, so there is no gap behind it.
  box.Of(furniture::kCream).SoftBox({-0.06f, 0.12f, 0.14f}, {0.06f, 0.18f, 0.165f}, 0.01f);
  return box;
}

// Where it is too low for anything else.
Shape LowShelves() {
  Shape shelves;
  // This column also holds the left end of the shelves that CoatsBelowStairs goes on with.
  AddColumn(shelves, kAlcoveMiddle);
  AddShelves(shelves, kAlcoveFrom, kAlcoveMiddle);
  Put(shelves, Books(0.3f, 2), 0, -1.03f);
  Put(shelves, Box(furniture::kPaleCoral), 0, -0.57f);
  Put(shelves, Books(0.5f, 5), 1, -0.92f);
  return shelves;
}

// Shines by itself; its lamp hangs above it.
void MakeBright(Shape& shape) {
  constexpr Vector3 lamp{-0.35f, 0.8f, 0.48f};
  // Has to come first, as the light below is worked out from the normals.
  SmoothNormals(shape, 60);
  for (Part& part : shape.parts) {
    part.material = furniture::kShining;
    for (Vertex& corner : part.corners) {
      // Light painted into the colours: a face that looks up gets 0.8 + 0.27, cut to 1, one to the
      // front 0.96, and one that looks down 0.53.
      const float light = 0.8f + 0.34f * corner.normal.Dot(lamp);
      // The shaded colour moves into the place on the palette, and the corner itself turns white,
      // so the colour does not count twice.
      corner.uv = PaletteUV(std::exchange(corner.color, Color::White()) * Grey(std::min(light, 1.f)));
    }
  }
}

Shape Fish(std::string_view color, std::string_view fins) {
  // Looks towards smaller x, with the tail at the other end. The eye and the side fin are just on
  // the side of larger z, the one towards the room, so a fish that is turned round would show
  // neither.
  Shape fish;
  fish.Of(color).Ball({}, {0.1f, 0.075f, 0.055f}, 14);
  fish.Of(fins).Prism({{0.07f, 0}, {0.17f, -0.07f}, {0.17f, 0.07f}}, -0.012f, 0.012f);
  fish.Prism({{-0.02f, 0.05f}, {0.07f, 0.04f}, {0.05f, 0.11f}}, -0.01f, 0.01f);
  for (const auto& [x, size] : {std::pair{-0.02f, 1.f}, {0.05f, 0.78f}})
    fish.Of(kPaint).Ball({x, 0, 0}, {0.013f, 0.077f * size, 0.057f * size}, 12);
  fish.Of(fins).Prism({{-0.01f, -0.02f}, {0.05f, -0.055f}, {0.045f, -0.005f}}, 0.052f, 0.062f);
  fish.Of(kPaint).Ball({-0.06f, 0.02f, 0.034f}, {0.022f, 0.022f, 0.018f}, 10);
  fish.Of("#2E2A3A").Ball({-0.064f, 0.02f, 0.046f}, {0.013f, 0.014f, 0.01f}, 8);
  return fish;
}

Shape Water(float left, float right, float low, float high) {
  constexpr float back = kBack + 0.04f, front = -0.03f, sand = 0.08f;
  constexpr Color deep{0.03f, 0.28f, 0.62f, 1}, bright{0.3f, 0.86f, 0.92f, 1};
  Shape water;
  water.Of(bright);
  // A back and two sides, turned inwards. The front stays open to look in, and the sand covers the
  // ground.
  FaceToward(water, {{left, low, back}, {right, low, back}, {right, high, back}, {left, high, back}},
             {0, 0, 1});
  for (const auto& [x, inwards] : {std::pair{left, 1.f}, {right, -1.f}})
    FaceToward(water, {{x, low, back}, {x, low, front}, {x, high, front}, {x, high, back}}, {inwards, 0, 0});
  // Done while these faces are still the only content, so that sand, plants and fish keep their
  // colours. Corners at the bottom become deep and those at the top bright.
  for (Vertex& corner : water.parts[0].corners) corner.color = corner.position.y > low + 0.1f ? bright : deep;
  water.Of("#F2CF8A").SoftBox({left, low, back}, {right, low + sand, front}, 0.03f);
  for (const auto& [x, tall, color] : {std::tuple{left + 0.14f, 0.42f, "#2FA65A"},
                                       {left + 0.24f, 0.28f, "#7CCB4E"},
                                       {right - 0.1f, 0.5f, "#7CCB4E"},
                                       {right - 0.2f, 0.36f, "#2FA65A"},
                                       {right - 0.32f, 0.22f, "#2FA65A"}})
    water.Of(color).Ball({x, low + tall / 2, back + 0.12f}, {0.045f, tall / 2, 0.03f}, 10);
  water.Of("#F0705E").Ball({left + 0.62f, low + 0.12f, back + 0.14f}, {0.14f, 0.1f, 0.08f}, 12);
  water.Of("#B77BD6").Ball({left + 0.78f, low + 0.1f, back + 0.18f}, {0.09f, 0.08f, 0.07f}, 12);
  const Shape orange = Fish("#FF8A2B", "#FFB52E"), yellow = Fish("#FFD83D", "#FF9E2C");
  water.Add(orange, {left + 0.45f, low + 0.42f, -0.14f}, 0, 1.25f);
  water.Add(yellow, {left + 0.96f, low + 0.36f, -0.2f}, 0, 0.9f);
  water.Add(orange, {right - 0.3f, low + 0.24f, -0.12f}, 0, 0.95f);
  for (const float up : {0.3f, 0.4f, 0.52f})
    water.Of("#D8FBFF").Ball({left + 0.72f + 0.05f * up, low + up, -0.2f}, {0.02f, 0.02f, 0.02f}, 8);
  // Comes last, as it goes over the parts that are there by then; what is added later would not
  // shine.
  MakeBright(water);
  return water;
}

// Of the water on the floor before it.
Shape BlueLight(float left, float right) {
  constexpr float high = 0.05f, far = 0.95f, aside = 0.5f;
  constexpr Color lit{0.5f, 0.62f, 0.66f, 1}, none{0.5f, 0.5f, 0.5f, 1};
  Shape light;
  light.Of("art/daylight");
  // Three fields side by side. The two inner lines are 0.2 inside the water and the outer ones 0.5
  // beyond it, which leaves room for the light to fade.
  const std::array<float, 4> x = {left - aside, left + 0.2f, right - 0.2f, right + aside};
  for (size_t i = 0; i + 1 < x.size(); ++i)
    FaceToward(light, {{x[i], high, 0}, {x[i + 1], high, 0}, {x[i + 1], high, far}, {x[i], high, far}},
               Vector3::Up());
  for (Vertex& corner : light.parts[0].corners) {
    // True just for the two inner corners at the front of the alcove, so the light falls off to
    // both sides and into the room. The comparison with 0 works because z is given as exactly 0
    // above.
    const bool isLit = corner.position.z == 0 && corner.position.x > left && corner.position.x < right;
    corner.color = isLit ? lit : none;
  }
  return light;
}

Shape Piano() {
  constexpr std::string_view wood = "#8A4B33", dark = "#6A3527";
  // The piano stands around x = 0. high and the 0.06 of the lid add up to the 1.28 at which
  // PianoBelowStairs puts things on top; change them together.
  constexpr float half = 0.68f, high = 1.22f, front = 0.02f, keys = 0.68f, reach = 0.27f;
  Shape piano;
  piano.Of(wood).SoftBox({-half, 0, kBack}, {half, high, front}, 0.03f);
  piano.SoftBox({-half - 0.03f, high, kBack}, {half + 0.03f, high + 0.06f, front + 0.04f}, 0.025f);
  piano.SoftBox({-half, keys - 0.1f, 0}, {half, keys, reach}, 0.03f);
  piano.Of(dark).SoftBox({-half + 0.1f, 0.16f, 0}, {half - 0.1f, keys - 0.16f, front + 0.015f}, 0.02f);
  piano.SoftBox({-half + 0.1f, keys + 0.16f, 0}, {half - 0.1f, high - 0.07f, front + 0.015f}, 0.02f);
  for (const float side : {-1.f, 1.f}) {
    const float x = side * (half - 0.05f);
    piano.Of(wood).SoftBox({x - 0.05f, keys - 0.02f, 0}, {x + 0.05f, keys + 0.12f, reach}, 0.03f);
    piano.Lathe({x, 0, reach - 0.06f}, {{0.045f, 0}, {0.03f, 0.1f}, {0.055f, 0.4f}, {0.04f, keys - 0.1f}},
                12);
  }
  constexpr int count = 15;
  // Leaves 0.11 free at both ends: from -0.57 to 0.57, 15 white keys are 0.076 wide each.
  constexpr float from = 0.11f - half, wide = -2 * from / count;
  for (int i = 0; i < count; ++i) {
    const float x = from + wide * float(i);
    piano.Of("#FFFBF0").SoftBox({x + 0.004f, keys, 0.03f}, {x + wide - 0.004f, keys + 0.03f, reach - 0.02f},
                                0.008f);
    // A black key lies over the joint with the next white one, from 0.7 to 1.3 widths. Counted
    // from a C, there is none after the third and the seventh key of an octave, E and B, and the
    // last key has no neighbour to share one with.
    if (i % 7 != 2 && i % 7 != 6 && i + 1 < count)
      piano.Of("#3A2E38").SoftBox({x + 0.7f * wide, keys + 0.02f, 0.03f},
                                  {x + 1.3f * wide, keys + 0.055f, 0.16f}, 0.008f);
  }
  for (const float x : {-0.1f, 0.1f})
    piano.Of(furniture::kBrass).SoftBox({x - 0.03f, 0.05f, 0}, {x + 0.03f, 0.08f, 0.13f}, 0.01f);
  furniture::Lay(piano, kPaint, {0.24f, 0.3f, 0.015f}, {-0.125f, keys + 0.32f, 0.07f}, {-10, 3, 0}, 0.005f);
  furniture::Lay(piano, kPaint, {0.24f, 0.3f, 0.015f}, {0.125f, keys + 0.32f, 0.07f}, {-10, -3, 0}, 0.005f);
  // The lines lean back with the sheets: 0.06 higher is 0.01 further back, close to 0.06 * tan(10
  // degrees) = 0.0106.
  for (int line = 0; line < 4; ++line)
    for (const float x : {-0.125f, 0.125f})
      furniture::Lay(piano, "#7A6A78", {0.17f, 0.018f, 0.01f},
                     {x, keys + 0.23f + 0.06f * float(line), 0.084f - 0.01f * float(line)}, {-10, 0, 0},
                     0.003f);
  return piano;
}

}  // namespace

float AlcoveHeight(float x) {
  // A straight line along the steps, not the steps themselves. It would go below 0 before their
  // foot, so it is held at 0 there.
  return std::max((x - furniture::kStairHole.back + 0.05f) * furniture::kStepRise / furniture::kStepRun, 0.f);
}

Shape CoatsBelowStairs() {
  // The middle of the highest part, which gets no boards, so that coats can hang there with the
  // shoes below them.
  constexpr float coats = (kAlcoveHigh + kAlcoveTo) / 2;
  Shape things = LowShelves();
  AddColumn(things, kAlcoveHigh);
  // Starts at the column that LowShelves has put up, so the rows go on at the same heights.
  AddShelves(things, kAlcoveMiddle, kAlcoveHigh);
  Put(things, Box(furniture::kTeal), 0, -0.14f);
  Put(things, Box(furniture::kYellow), 0, 0.2f);
  Put(things, Books(0.66f, 9), 1, -0.3f);
  Put(things, Books(0.36f, 15), 2, -0.02f);
  Put(things, Sunflowers(), 2, -0.17f, 0.52f);
  Put(things, land::PottedPlant(3, 1), 3, 0.22f, 0.26f);
  things.Add(Painted(furniture::DrawFurnishing("coats", {}), furniture::kTeal),
             {coats + 0.05f, 1.66f, kBack + 0.02f}, 0, 0.72f);
  things.Add(ShoeRack(), {coats, kAlcoveFloor, kOnShelf}, 0, 0.86f);
  return things;
}

Shape PianoBelowStairs() {
  constexpr float middle = 0.5f, top = 1.28f, glow = 0.62f;
  Shape things = LowShelves();
  things.Add(Piano(), {middle, 0, 0});
  Shape stool;
  stool.Of("#8A4B33").Lathe({}, {{0.2f, 0}, {0.17f, 0.05f}, {0.05f, 0.09f}, {0.05f, 0.36f}, {0.18f, 0.4f}},
                            16);
  stool.Of(furniture::kCoral)
      .Lathe({0, 0.39f, 0}, {{0.21f, 0}, {0.23f, 0.04f}, {0.2f, 0.1f}, {0, 0.12f}}, 20);
  // In front of the keys, which reach out to 0.27.
  things.Add(furniture::Smooth(stool), {middle + 0.1f, 0.03f, 0.62f});
  things.Add(Sunflowers(), {middle + 0.45f, top, kOnShelf}, 0, 0.8f);
  things.Add(Painted(furniture::TableLamp(Craft::Lamp::Shade), furniture::kCoral),
             {middle - 0.25f, top, kOnShelf}, 0, 0.62f);
  // A square glow around a point 0.1 above the lid. At 0.045 it is in front of the piano's panels,
  // which end at 0.035.
  FrontPicture(things.Of(furniture::kRoomLamplight), {middle - 0.25f - glow, top - glow + 0.1f},
               {middle - 0.25f + glow, top + 0.1f + glow}, 0.045f);
  return things;
}

Shape AquariumBelowStairs() {
  constexpr float left = -0.28f, right = kAlcoveTo - 0.05f, low = 0.62f, high = 1.3f, rim = 0.05f;
  constexpr std::string_view frame = "#2F4A5E";
  Shape things = LowShelves();
  things.Of(kPaint).SoftBox({left - 0.03f, kAlcoveFloor, kBack}, {right + 0.03f, low, 0}, 0.02f);
  constexpr int doors = 3;
  // The doors share the width evenly. Each leaves 0.025 free on both sides, which makes gaps of
  // 0.05 between them.
  for (int i = 0; i < doors; ++i) {
    const float wide = (right - left) / doors, from = left + wide * float(i);
    things.Of(furniture::kTeal)
        .SoftBox({from + 0.025f, 0.15f, 0}, {from + wide - 0.025f, low - 0.05f, 0.025f}, 0.015f);
    things.Of(furniture::kBrass).Ball({from + wide / 2, low - 0.14f, 0.04f}, {0.025f, 0.025f, 0.025f}, 10);
  }
  // Begins at the top of the lower rim, and ends where the upper one starts.
  things.Add(Water(left, right, low + rim, high));
  things.Of(frame).SoftBox({left - 0.02f, low, kBack}, {right + 0.02f, low + rim, 0.02f}, 0.015f);
  things.SoftBox({left - 0.02f, high, kBack}, {right + 0.02f, high + 0.07f, 0.02f}, 0.02f);
  for (const float x : {left, right}) {
    things.SoftBox({x - 0.02f, low, -0.02f}, {x + 0.02f, high, 0.015f}, 0.01f);
    // The sign tells the ends apart, so left has to stay below 0 and right above it. Both walls
    // lie 0.005 outside the water: at the left, from -0.295 to -0.285.
    const float outside = x < 0 ? x - 0.015f : x + 0.005f;
    things.Box({outside, low, kBack}, {outside + 0.01f, high, 0});
  }
  // Not part of Water, because MakeBright would give it the shining material in place of its own.
  things.Add(BlueLight(left, right));
  constexpr float shelf = 1.78f;
  things.Of(kPaint).Box({0.3f, shelf - 0.05f, kBack}, {kAlcoveTo, shelf, -0.01f});
  things.Add(Books(0.5f, 9), {0.8f, shelf, kOnShelf});
  things.Add(land::PottedPlant(3, 1), {0.56f, shelf, kOnShelf}, 0, 0.26f);
  return things;
}

Shape BedBelowStairs() {
  constexpr float left = kAlcoveFrom + 0.06f, right = kAlcoveTo - 0.04f, front = 0.14f, seat = 0.42f,
                  top = seat + 0.14f, light = 0.75f, board = 0.2f;
  constexpr Vector2 lamp{0.7f, 1.5f};
  Shape things;
  for (float x = left; x < right; x += board) {  // panelled with warm wood
    // Leaves a gap of 0.012 between boards and cuts the last one off at the end of the bed. The
    // slanted top follows the ceiling, 0.02 below it.
    const float to = std::min(x + board - 0.012f, right);
    things.Of("#C98B55").Prism(
        {{x, seat}, {to, seat}, {to, AlcoveHeight(to) - 0.02f}, {x, AlcoveHeight(x) - 0.02f}}, kBack + 0.004f,
        kBack + 0.02f);
  }
  things.Of(kPaint).SoftBox({left, 0, kBack}, {right, seat, front}, 0.02f);
  constexpr int drawers = 3;
  for (int i = 0; i < drawers; ++i) {
    const float wide = (right - left) / drawers, from = left + wide * float(i);
    things.Of(furniture::kTeal)
        .SoftBox({from + 0.04f, 0.08f, front - 0.01f}, {from + wide - 0.04f, seat - 0.05f, front + 0.025f},
                 0.015f);
    things.Of(furniture::kBrass).Ball({from + wide / 2, 0.24f, front + 0.045f}, {0.03f, 0.03f, 0.03f}, 10);
  }
  // Gathered apart from the rest, so that Smooth works on the mattress and cushions and leaves the
  // woodwork as it is.
  Shape soft;
  soft.Of(furniture::kCoral).SoftBox({left, seat, kBack + 0.02f}, {right, top, front + 0.04f}, 0.065f);
  auto Cushion = [&](std::string_view color, float size, const Vector3& at, const Vector3& turn) {
    Shape cushion;
    cushion.Of(color).Ball({}, {0.5f * size, 0.5f * size, 0.17f * size}, 24);
    for (Vertex& corner : cushion.parts[0].corners) {  // from round to square
      // Scaled so that the rim of the ball is at 1.
      const Vector3 own = corner.position * (2 / size);
      const float most = std::max(std::abs(own.x), std::abs(own.y)), away = std::hypot(own.x, own.y);
      // away / most is 1 along the axes and 1.41 on the diagonals, where a full stretch would make
      // a square. At 0.62 of the way, a diagonal point moves out by 1.26 and the corners stay
      // round. The middle is left alone, as most is close to 0 there.
      const float wider = most > 0.01f ? engine::Lerp(1.f, away / most, 0.62f) : 1;
      corner.position.x *= wider, corner.position.y *= wider;
    }
    // Turned after the stretching, which counts on the cushion still lying along its own axes.
    soft.Add(cushion, at, turn);
  };
  Cushion(furniture::kYellow, 0.56f, {right - 0.2f, top + 0.25f, -0.2f}, {-12, 24, 4});
  Cushion(furniture::kTeal, 0.5f, {right - 0.58f, top + 0.22f, -0.22f}, {-14, 4, -5});
  Cushion(furniture::kCream, 0.4f, {right - 0.36f, top + 0.18f, -0.02f}, {-18, 14, 8});
  things.Add(furniture::Smooth(soft));
  furniture::Lay(things, furniture::kTeal, {0.3f, 0.04f, 0.22f}, {0.26f, top + 0.02f, 0}, {0, 18, 0}, 0.012f);
  // Lies on the one below: that is 0.04 thick, and half of this one's 0.03 puts its middle at
  // 0.055.
  furniture::Lay(things, kPaint, {0.27f, 0.03f, 0.2f}, {0.27f, top + 0.055f, 0}, {0, 30, 0}, 0.01f);
  things.Add(SleepingCat(), {-0.3f, top, -0.1f}, 0, 0.66f);
  things.Add(WallLamp(), {lamp.x, lamp.y + 0.1f, kBack + 0.02f}, 0, 0.95f);
  Shape pool;  // wider than the lamp's own
  // A shape of its own, so that the loop below thins out this light and nothing else. Its lower
  // edge, 1.5 - 0.94, ends just above the mattress at 0.56.
  FrontPicture(pool.Of(furniture::kRoomLamplight), {lamp.x - light, lamp.y - 1.25f * light},
               {lamp.x + light, lamp.y + 0.75f * light}, kBack + 0.06f);
  for (Vertex& corner : pool.parts[0].corners) corner.color.a = 0.4f;
  things.Add(pool);
  // Lies on the mattress rather than the floor, 0.008 above it so that the two do not share a
  // plane.
  FloorPicture(things.Of(furniture::kRoomLamplight), {lamp.x - light, kBack - 0.2f}, {lamp.x + light, 0.5f},
               top + 0.008f);
  return things;
}

}  // namespace content::signatures
