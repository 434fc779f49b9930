// What stands about in a room while somebody works there.
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/rooms/FreeFloor.h"
#include "contentbuilder/art/rooms/Light.h"
#include "contentbuilder/art/rooms/Trimmings.h"

namespace content::rooms {
namespace {

// Its back leans towards -z.
Shape Stepladder() {
  Shape ladder;
  constexpr float high = 1.5f, wide = 0.3f, deep = 0.42f;
  for (float side : {-wide, wide}) {
    ladder.Of(furniture::kCoral).Beam({side, 0, deep}, {side * 0.8f, high, 0.04f}, 0.07f, 0.07f);
    ladder.Of(furniture::kOak).Beam({side, 0, -deep}, {side * 0.8f, high, -0.04f}, 0.06f, 0.06f);
  }
  // Each step lies further back the higher it is, as the front legs lean: 0.315 before the middle
  // at a quarter of the height, 0.105 at three quarters.
  for (float up : {0.25f, 0.5f, 0.75f})
    ladder.Of(furniture::kCream)
        .SoftBox({-wide, up * high - 0.025f, deep * (1 - up) - 0.08f},
                 {wide, up * high + 0.025f, deep * (1 - up) + 0.12f}, 0.015f);
  ladder.Of(furniture::kOak).SoftBox({-wide, high, -0.17f}, {wide, high + 0.06f, 0.17f}, 0.02f);
  return ladder;
}

void AddPaintPot(Shape& shape, const Vector3& foot, std::string_view color) {
  shape.Of("#D2DCE4").Lathe(foot, {{0.15f, 0}, {0.16f, 0.3f}, {0.135f, 0.3f}}, 14);
  shape.Of(furniture::kCream).Lathe(foot, {{0.163f, 0.08f}, {0.165f, 0.22f}}, 14);
  // The disc of paint is wider than the opening, 0.14 to 0.135, so that no gap shows around it
  // from above.
  shape.Of(color).Lathe(foot + Vector3{0, 0.27f, 0}, {{0.14f, 0}, {0, 0}}, 14);
}

// Pots, a tray and a roller on the sheet that keeps the floor clean.
Shape PaintersCorner() {
  Shape corner;
  furniture::Lay(corner, "#F6EEDF", {1.7f, 0.02f, 1.3f}, {0, 0.01f, 0}, {0, 12, 0}, 0.005f);
  // Its top is at 0.035, above the 0.02 of the first sheet; at the same height the two would
  // flicker where they overlap.
  furniture::Lay(corner, "#E9DDC8", {0.5f, 0.03f, 1.2f}, {0.66f, 0.02f, -0.1f}, {0, 18, 0}, 0.01f);
  corner.Add(Stepladder(), {-0.3f, 0.02f, -0.16f}, 24);
  AddPaintPot(corner, {0.32f, 0.03f, -0.3f}, furniture::kTeal);
  AddPaintPot(corner, {0.62f, 0.03f, 0.02f}, furniture::kYellow);
  // On top of the ladder: 0.02 for the sheet and 1.56 for the ladder with its board. Change it
  // along with Stepladder.
  AddPaintPot(corner, {-0.36f, 1.58f, -0.19f}, furniture::kCoral);
  furniture::Lay(corner, "#9FB3BF", {0.44f, 0.07f, 0.32f}, {0.22f, 0.06f, 0.36f}, {0, -14, 0}, 0.02f);
  furniture::Lay(corner, furniture::kTeal, {0.34f, 0.02f, 0.24f}, {0.22f, 0.1f, 0.36f}, {0, -14, 0}, 0.005f);
  // It is 0.11 thick around a height of 0.17, which keeps it just above the paint, whose top is at
  // 0.11.
  corner.Of(furniture::kCream).Beam({0.06f, 0.17f, 0.32f}, {0.34f, 0.17f, 0.38f}, 0.11f, 0.11f);
  corner.Of(furniture::kCoral).Beam({0.2f, 0.17f, 0.4f}, {0.16f, 0.14f, 0.72f}, 0.05f, 0.05f);
  return corner;
}

void AddMovingBox(Shape& shape, const Vector3& foot, float size, float turn, std::string_view mark) {
  Shape box;
  const float half = size / 2, high = size * 0.8f;
  box.Of("#D9AE78").SoftBox({-half, 0, -half}, {half, high, half}, 0.025f);
  box.Of("#F3E0BC").Box({-0.05f, high - 0.14f, -half - 0.004f}, {0.05f, high + 0.004f, half + 0.004f});
  for (float side : {-1.f, 1.f})
    box.Of(mark).Box({-0.11f, high * 0.25f, side > 0 ? half : -half - 0.006f},
                     {0.11f, high * 0.55f, side > 0 ? half + 0.006f : -half});
  shape.Add(box, foot, turn);
}

// Somebody can hardly wait to move in.
Shape MovingBoxes() {
  Shape pile;
  AddMovingBox(pile, {-0.22f, 0, -0.16f}, 0.66f, 8, furniture::kTeal);
  // A box is 0.8 of its size high: 0.66 gives 0.528, so the next one stands at 0.54, clear of the
  // tape. The plant below stands at 0.42 on a box of 0.416.
  AddMovingBox(pile, {-0.2f, 0.54f, -0.17f}, 0.5f, -14, furniture::kCoral);
  AddMovingBox(pile, {0.36f, 0, 0.22f}, 0.52f, 30, furniture::kYellow);
  pile.Add(land::PottedPlant(3, 1), {0.37f, 0.42f, 0.22f}, 0, 0.42f);
  return pile;
}

// A break between two coats of paint.
Shape LunchBreak() {
  Shape lunch;
  furniture::Lay(lunch, "#C99A63", {0.62f, 0.42f, 0.46f}, {0, 0.21f, 0}, {0, 8, 0}, 0.02f);
  // The slats are 0.01 larger than the crate on each side and share its turn, or they would sink
  // into it.
  for (float y : {0.14f, 0.28f})
    furniture::Lay(lunch, "#A97A48", {0.64f, 0.03f, 0.48f}, {0, y, 0}, {0, 8, 0}, 0.005f);
  // What stands on the crate starts at its top, 0.42, so the middle of something 0.2 high is at
  // 0.52.
  furniture::Lay(lunch, furniture::kCoral, {0.3f, 0.2f, 0.12f}, {-0.12f, 0.52f, -0.1f}, {0, 16, 0},
                 0.03f);  // a radio
  lunch.Of(furniture::kCream).Ball({-0.17f, 0.52f, -0.03f}, {0.06f, 0.06f, 0.02f}, 10);
  lunch.Of("#4B5054").Beam({0, 0.6f, -0.1f}, {0.08f, 0.84f, -0.12f}, 0.014f, 0.014f);
  lunch.Of(furniture::kTeal).Cylinder({0.18f, 0.42f, -0.06f}, 0.055f, 0.24f, 10);  // a flask
  lunch.Of(furniture::kCream).Cylinder({0.18f, 0.66f, -0.06f}, 0.045f, 0.05f, 10);
  furniture::Lay(lunch, "#F6EEDF", {0.26f, 0.015f, 0.2f}, {0.06f, 0.43f, 0.13f}, {0, -12, 0}, 0.003f);
  furniture::Lay(lunch, "#E5B76B", {0.16f, 0.06f, 0.1f}, {0.06f, 0.46f, 0.13f}, {0, 20, 0}, 0.02f);
  for (const auto& [x, z, color] :
       {std::tuple{-0.66f, 0.2f, furniture::kYellow}, {0.62f, 0.34f, furniture::kTeal}}) {
    lunch.Of(color).Lathe({x, 0, z}, {{0.21f, 0}, {0.17f, 0.36f}, {0.17f, 0.38f}, {0, 0.38f}}, 14);
    FootShade(lunch, {x, 0, z}, 0.4f, 0.4f);
  }
  FootShade(lunch, {}, 0.62f, 0.46f);
  return lunch;
}

// What the shop has delivered already.
Shape RolledRug() {
  Shape rug;
  // Built upright around its middle, then laid along x by the 90 degrees. Its radius of 0.14 is
  // also the height at which it has to lie to touch the floor.
  auto Roll = [&](std::string_view color, const Vector3& at, float turn, float length) {
    Shape roll;
    roll.Of(color).Cylinder({0, -length / 2, 0}, 0.14f, length, 14);
    // Slightly longer than the roll, so that its lighter core shows at both ends.
    roll.Of(furniture::kCream).Cylinder({0, -length / 2 - 0.004f, 0}, 0.1f, length + 0.008f, 12);
    for (float y : {-0.5f, 0.5f}) roll.Of(furniture::kYellow).Cylinder({0, y, 0}, 0.146f, 0.07f, 14);
    rug.Add(roll, at, {0, turn, 90});
  };
  Roll(furniture::kTeal, {0, 0.14f, 0}, 0, 1.7f);
  Roll(furniture::kCoral, {0.05f, 0.14f, 0.29f}, 3, 1.5f);
  FootShade(rug, {0, 0, 0.14f}, 1.7f, 0.6f);
  return rug;
}

}  // namespace

Shape WorkInProgress(const furniture::RoomShell& shell) {
  Shape things;
  FreeFloor floor(shell);
  // KeepViewClear comes after the corners and before the two groups in the open, so keep this
  // order. The last numbers follow half the width of a group: the sheet is 1.7 wide, which gives
  // 0.85, and at lunch the farther seat reaches 0.66 + 0.21 = 0.87, hence 0.9. A group that grows
  // needs a larger one.
  floor.InCorner(things, PaintersCorner(), 0.85f);
  floor.InCorner(things, MovingBoxes(), 0.65f);
  floor.KeepViewClear();
  floor.InTheOpen(things, LunchBreak(), 0.9f);
  floor.InTheOpen(things, RolledRug(), 0.85f);
  // Made from the shell itself, so it takes no spot from the free floor.
  things.Add(SunOnFloor(shell));
  return things;
}

}  // namespace content::rooms
