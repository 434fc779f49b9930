/*
 * Builds small furnished scenes out of coloured solids, measured in floats with y pointing up and
 * the origin on the floor. A scene function fills a local Shape piece by piece and returns it,
 * while AddBonsai and AddPouf add to a Shape the caller owns. Of picks the colour for the solids
 * that come after it, so the order of those calls matters. Heights are stacked by hand: a cup's y
 * is the top of the table under it, written as a plain number, so moving one surface means moving
 * what stands on it. Pieces that need their own turn, scale or smoothing are first built in a
 * separate Shape and then added.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/signatures/Parts.h"

namespace content::signatures {

// Sweet things on three floors.
Shape TeaTable() {
  Shape nook;
  AddRugDisc(nook, furniture::kPaleCoral, kGold);
  Turn(nook, kGold, {}, {{0.24f, 0.018f}, {0.2f, 0.06f}, {0.05f, 0.12f}, {0.04f, 0.5f}, {0.12f, 0.56f}});
  // The marble starts at 0.56, where the foot ends, and is 0.07 thick. That puts its top at 0.63,
  // the height used for the teapot and the cup.
  Turn(nook, kMarble, {0, 0.56f, 0}, {{0, 0}, {0.44f, 0}, {0.47f, 0.03f}, {0.44f, 0.07f}, {0, 0.07f}}, 28);
  constexpr std::array<std::string_view, 4> sweets = {"#F2A6B4", "#B9D98F", "#FFDF8E", "#C9B3E6"};
  for (int floor = 0; floor < 3; ++floor) {
    // Going up, the plates shrink and carry fewer sweets. Floor 1, for example, has radius 0.21 -
    // 0.055 = 0.155, height 0.68 + 0.17 = 0.85 and 6 - 2 = 4 sweets.
    const float wide = 0.21f - 0.055f * float(floor), high = 0.68f + 0.17f * float(floor);
    Turn(nook, kGold, {-0.08f, high - 0.02f, 0}, {{0, 0}, {wide, 0.01f}, {wide, 0.03f}, {0, 0.02f}}, 18);
    for (int i = 0; i < 6 - 2 * floor; ++i) {
      const float angle = 6.2832f * float(i) / float(6 - 2 * floor);
      // Adding the floor to the index starts each plate on another colour, so equal colours don't
      // line up above each other. The ring is 0.06 narrower than the plate, and the shift of -0.08
      // keeps it centred on the pole.
      nook.Of(sweets[size_t(i + floor) % 4])
          .Ball({(wide - 0.06f) * std::cos(angle) - 0.08f, high + 0.05f, (wide - 0.06f) * std::sin(angle)},
                {0.055f, 0.045f, 0.055f}, 9);
    }
  }
  nook.Of(kGold).Cylinder({-0.08f, 0.62f, 0}, 0.016f, 0.56f, 6);
  AddTeapot(nook, {0.24f, 0.63f, -0.1f}, kPaper, 0.1f);
  AddCup(nook, {0.22f, 0.63f, 0.2f}, kPaper, 0.055f);
  AddStool(nook, {-0.64f, 0.018f, 0.22f}, furniture::kCoral, kGold, 0.46f);
  AddStool(nook, {0.64f, 0.018f, -0.14f}, furniture::kCoral, kGold, 0.46f);
  FootShade(nook, {}, 1, 1);
  return nook;
}

// The tree is modelled around its own origin, with the bottom of the pot at y 0, and only the last
// line moves it to foot and scales it. Foot is therefore the point where the pot stands, and size
// scales about that point.
void AddBonsai(Shape& shape, const Vector3& foot, float size) {
  Shape tree;
  Board(tree, "#3E7C8C", -0.2f, 0.2f, 0, 0.12f, -0.13f, 0.13f, 0.025f);
  furniture::Rods(tree, "#7A5238",
                  {{-0.02f, 0.1f, 0}, {0.08f, 0.24f, 0}, {-0.02f, 0.38f, 0.02f}, {0.06f, 0.5f, 0}}, 0.065f);
  furniture::Rods(tree, "#7A5238", {{-0.02f, 0.36f, 0.02f}, {-0.2f, 0.42f, 0}}, 0.045f);
  // Only the first entry names its type. The list takes its element type from that one, and the
  // bare braces after it are converted to match.
  for (const auto& [x, y, wide] :
       {std::tuple{-0.23f, 0.45f, 0.16f}, {0.2f, 0.4f, 0.15f}, {0.05f, 0.58f, 0.21f}}) {
    Shape crown;
    crown.Of("#4E8F4E").Ball({x, y, 0}, {wide, 0.08f, wide * 0.9f}, 12);
    // The lighter ball is narrower but sits 0.035 higher, so it reaches 0.105 above y where the
    // dark one stops at 0.08. Light green comes out on top and the dark green stays visible as a
    // rim below.
    crown.Of("#7DB565").Ball({x, y + 0.035f, 0}, {wide * 0.8f, 0.07f, wide * 0.72f}, 12);
    tree.Add(crown);
  }
  shape.Add(tree, foot, 0, size);
}

Shape TeaOnMats() {
  constexpr float x = 0.82f, z = 0.52f;
  Shape nook;
  for (float side : {-1.f, 1.f}) {
    // The two mats run from -0.82 to -0.01 and from 0.01 to 0.82, which leaves a gap of 0.02
    // between them.
    const float left = side < 0 ? -x : 0.01f, right = side < 0 ? -0.01f : x;
    nook.Of("#3F6B52").Box({left, 0, -z}, {right, 0.03f, z});
    // The straw is 0.05 shorter at both x ends, so the green remains there as a border. It is
    // 0.005 higher and 0.001 longer in z because faces in exactly the same plane would flicker.
    nook.Of(kStraw).Box({left + 0.05f, 0, -z - 0.001f}, {right - 0.05f, 0.035f, z + 0.001f});
  }
  Board(nook, furniture::kOak, -0.5f, 0.5f, 0.24f, 0.31f, -0.28f, 0.28f, 0.025f);
  // The legs end at 0.25, a little inside the table top that begins at 0.24, so no slit can appear
  // between them.
  for (float side : {-0.4f, 0.4f})
    Board(nook, furniture::kOak, side - 0.04f, side + 0.04f, 0.03f, 0.25f, -0.24f, 0.24f, 0.01f);
  AddBonsai(nook, {-0.18f, 0.31f, -0.04f}, 1.05f);
  AddTeapot(nook, {0.22f, 0.31f, -0.06f}, kInk, 0.1f);
  AddCup(nook, {0.36f, 0.31f, 0.14f}, furniture::kTeal, 0.05f);
  AddCup(nook, {0.12f, 0.31f, 0.16f}, furniture::kTeal, 0.05f);
  AddMat(nook, {0.02f, 0.03f, 0.5f}, furniture::kCoral, 8, 0.5f);
  AddMat(nook, {-0.72f, 0.03f, 0.1f}, furniture::kCoral, -10, 0.42f);
  FootShade(nook, {}, 1.1f, 0.7f);
  return nook;
}

// Too old for the sea, just right for an afternoon with a book.
Shape BoatBed() {
  constexpr int ribs = 18;
  constexpr float half = 0.92f;
  Shape boat, hull;
  // Gives a point of the hull: rib runs from stern to bow, side is -1 or 1, and row climbs from
  // the keel side to the rim. The middle rib 9 has way 0 and full 1, so its rim point is {0, 0.42,
  // 0.408 * side}. At rib 18 way is about 1 and full about 0, which gives about {0.92, 0.52, 0}:
  // both sides meet in a point, and the rim has risen by 0.1.
  auto At = [&](int rib, float side, int row) {
    // The max keeps rounding at the two ends from handing sqrt a negative number, which would turn
    // the tips into NaN.
    const float way = std::sin(3.1416f * (float(rib) / ribs - 0.5f)),  // closest where it bends
        full = std::sqrt(std::max(1 - way * way * std::abs(way), 0.f));
    const std::array<Vector2, 4> rows = {{{0.55f, 0.05f}, {0.86f, 0.2f}, {0.98f, 0.33f}, {1.02f, 0.42f}}};
    const Vector2& at = rows[size_t(row)];
    return Vector3{half * way, at.y + 0.1f * way * way * float(row) / 3, side * 0.4f * full * at.x};
  };
  for (int rib = 0; rib < ribs; ++rib)
    for (float side : {-1.f, 1.f})
      for (int row = 1; row < 4; ++row) {
        // Each band joins a row to the one below it, which is why row starts at 1. Only the
        // topmost band is blue.
        hull.Of(row == 3 ? "#2F6FA5" : kPaper);
        FaceToward(
            hull,
            {At(rib, side, row - 1), At(rib + 1, side, row - 1), At(rib + 1, side, row), At(rib, side, row)},
            {0, -0.1f, side});
        // The same four corners again, in wood and facing inwards. The hull has no thickness, so
        // the inside needs faces of its own to be seen over the rim.
        hull.Of("#D9B27A");
        FaceToward(
            hull,
            {At(rib, side, row - 1), At(rib + 1, side, row - 1), At(rib + 1, side, row), At(rib, side, row)},
            {0, 0.1f, -side});
      }
  // Smoothing runs while the hull is still a Shape by itself, so the rim, mattress and cushions
  // added later keep their own normals.
  SmoothNormals(hull, 60);
  boat.Add(hull);
  for (float side : {-1.f, 1.f}) {
    std::vector<Vector3> rim;
    for (int rib = 0; rib <= ribs; ++rib) rim.push_back(At(rib, side, 3));
    furniture::Rods(boat, "#B98150", rim, 0.055f);
  }
  furniture::Lay(boat, kPaper, {1.24f, 0.16f, 0.58f}, {0, 0.32f, 0}, {}, 0.07f);
  // The stripes are slightly higher and wider than the mattress and sit 0.003 further up, so they
  // cover it instead of sharing its surface.
  for (float x : {-0.1f, 0.16f, 0.42f})
    furniture::Lay(boat, "#4FA6D8", {0.12f, 0.165f, 0.585f}, {x, 0.323f, 0}, {}, 0.05f);
  furniture::Lay(boat, "#F2836B", {0.16f, 0.36f, 0.42f}, {-0.56f, 0.5f, 0.02f}, {0, 0, 24}, 0.06f);
  furniture::Lay(boat, kPaper, {0.14f, 0.3f, 0.34f}, {-0.42f, 0.48f, 0.04f}, {0, 12, 30}, 0.06f);
  AddBook(boat, kLemon, {0.2f, 0.43f, 0.1f}, 24);
  furniture::Rods(boat, "#B98150", {{-0.62f, 0.08f, 0.62f}, {0.42f, 0.06f, 0.56f}}, 0.05f);
  furniture::Lay(boat, "#F2836B", {0.36f, 0.03f, 0.14f}, {0.58f, 0.06f, 0.55f}, {0, 3, 0}, 0.01f);
  FootShade(boat, {}, 2, 0.9f);
  return boat;
}

Shape WineBarrel() {
  Shape nook;
  AddRugDisc(nook, kClay, furniture::kCream, 0.92f);
  const Profile staves = {{0.27f, 0.018f}, {0.33f, 0.2f}, {0.35f, 0.36f},
                          {0.33f, 0.52f},  {0.27f, 0.7f}, {0, 0.7f}};
  Turn(nook, "#A9713F", {}, staves, 20);
  // The hoops have to follow the belly of the staves: radius 0.316 near the ends and 0.348 around
  // the middle, where the wood reaches 0.35. Change the profile above and these radii must change
  // too, or hoops sink in or float.
  for (const auto& [y, wide] : {std::pair{0.12f, 0.316f}, {0.26f, 0.348f}, {0.46f, 0.348f}, {0.6f, 0.316f}})
    Turn(nook, kInk, {0, y, 0}, {{wide, 0}, {wide, 0.045f}}, 20);
  Turn(nook, "#C98F55", {0, 0.7f, 0}, {{0, 0}, {0.44f, 0}, {0.44f, 0.05f}, {0, 0.05f}}, 24);
  Turn(nook, "#3F6B45", {-0.14f, 0.75f, -0.08f},
       {{0.065f, 0}, {0.065f, 0.2f}, {0.025f, 0.28f}, {0.025f, 0.38f}, {0, 0.38f}}, 12);
  // The label has a radius of 0.068 against 0.065 for the bottle, just enough to lie outside the
  // glass.
  nook.Of(kPaper).Cylinder({-0.14f, 0.81f, -0.08f}, 0.068f, 0.1f, 12);
  for (const auto& [x, z] : {std::pair{0.08f, 0.2f}, {0.26f, 0.06f}})
    Turn(nook, "#B8324A", {x, 0.75f, z},
         {{0.04f, 0}, {0.012f, 0.02f}, {0.012f, 0.1f}, {0.055f, 0.15f}, {0.05f, 0.22f}, {0, 0.2f}}, 10);
  // Integer division lays out the grapes: i % 3 is the column, i / 3 the row, and i / 6 is 1 only
  // for the last three, which lifts that row by 0.04. Grape 7 lands at {0.16, 0.83, -0.09}.
  for (int i = 0; i < 9; ++i)
    nook.Of("#7E4A8C").Ball(
        {0.1f + 0.06f * float(i % 3), 0.79f + 0.04f * float(i / 6), -0.2f + 0.055f * float(i / 3)},
        {0.038f, 0.038f, 0.038f}, 7);
  Turn(nook, kLemon, {-0.2f, 0.75f, 0.18f}, {{0.11f, 0}, {0.11f, 0.08f}, {0, 0.08f}}, 14);
  AddStool(nook, {-0.62f, 0.018f, 0.24f}, kStraw, "#8A5A38", 0.5f);
  AddStool(nook, {0.62f, 0.018f, -0.2f}, kStraw, "#8A5A38", 0.5f);
  FootShade(nook, {}, 0.9f, 0.9f);
  return nook;
}

// Around a tray of brass, everybody on a cushion of his own.
Shape FloorCushions() {
  Shape nook;
  AddRugDisc(nook, furniture::kCoral, furniture::kCream);
  for (int i = 0; i < 16; ++i) {
    // 0.3927 is a sixteenth of a full turn, so the dots close the circle evenly. An even number of
    // them also lets the two colours alternate without a clash where the ring ends.
    const float angle = 0.3927f * float(i);
    nook.Of(i % 2 ? furniture::kTeal : furniture::kCream)
        .Lathe({0.62f * std::cos(angle), 0, 0.62f * std::sin(angle)}, {{0.06f, 0.021f}, {0, 0.021f}}, 8);
  }
  for (int leg = 0; leg < 4; ++leg) {
    const float angle = 1.571f * float(leg) + 0.785f;
    // The upper end of a leg is turned 0.8 radians further than its foot and lies closer to the
    // middle, so the four legs lean past each other in a twist. They end at 0.3, the underside of
    // the tray.
    nook.Of("#8A5A38").Beam({0.22f * std::cos(angle), 0.02f, 0.22f * std::sin(angle)},
                            {0.12f * std::cos(angle + 0.8f), 0.3f, 0.12f * std::sin(angle + 0.8f)}, 0.045f,
                            0.045f);
  }
  // The profile rises to a rim at 0.04 and falls back to 0.025 in the middle. Teapot and cups
  // therefore stand at 0.3 + 0.025 = 0.325, below the rim.
  Turn(nook, kGold, {0, 0.3f, 0}, {{0, 0}, {0.36f, 0}, {0.4f, 0.04f}, {0.36f, 0.03f}, {0, 0.025f}}, 28);
  AddTeapot(nook, {-0.04f, 0.325f, -0.04f}, "#4A6FA5", 0.12f);
  for (const auto& [x, z] : {std::pair{0.2f, 0.08f}, {-0.1f, 0.22f}, {0.14f, -0.2f}})
    AddCup(nook, {x, 0.325f, z}, furniture::kTeal, 0.045f);
  constexpr std::array<std::string_view, 4> colors = {furniture::kTeal, furniture::kYellow, "#7B5EA7",
                                                      "#E8604F"};
  for (int i = 0; i < 4; ++i) {
    const float angle = 1.571f * float(i) + 0.5f;
    const Vector3 at{0.66f * std::cos(angle), 0.02f, 0.66f * std::sin(angle)};
    Turn(nook, colors[size_t(i)], at, {{0.2f, 0}, {0.27f, 0.07f}, {0.26f, 0.15f}, {0.16f, 0.2f}, {0, 0.19f}},
         18);
    // At radius 0.1 the cushion is about 0.196 high, so 0.197 puts the cream patch barely above
    // the cloth.
    Turn(nook, furniture::kCream, at + Vector3{0, 0.197f, 0}, {{0.1f, 0}, {0.06f, 0.004f}}, 14);
  }
  FootShade(nook, {}, 0.9f, 0.9f);
  return nook;
}

Shape ReadingTable() {  // with a lamp of stained glass
  Shape nook;
  AddRugDisc(nook, "#4E7D62", furniture::kCream);
  Board(nook, furniture::kOak, -0.36f, 0.36f, 0.5f, 0.57f, -0.36f, 0.36f, 0.02f);
  for (float x : {-0.28f, 0.28f})
    for (float z : {-0.28f, 0.28f})
      Board(nook, furniture::kOak, x - 0.04f, x + 0.04f, 0.018f, 0.51f, z - 0.04f, z + 0.04f, 0.01f);
  // Nine tiles in cells of 0.2, each cut back by 0.008 on every side, so strips of oak 0.016 wide
  // remain as joints. With three tiles to a row, i % 2 alone gives a chequered pattern; an even
  // number would give stripes.
  for (int i = 0; i < 9; ++i)
    Board(nook, i % 2 ? "#57A67C" : "#3F8F6A", -0.3f + 0.2f * float(i % 3) + 0.008f,
          -0.1f + 0.2f * float(i % 3) - 0.008f, 0.55f, 0.585f, -0.3f + 0.2f * float(i / 3) + 0.008f,
          -0.1f + 0.2f * float(i / 3) - 0.008f, 0.01f);
  Turn(nook, "#5A4434", {-0.06f, 0.585f, -0.06f}, {{0.12f, 0}, {0.04f, 0.05f}, {0.03f, 0.34f}, {0, 0.36f}});
  AddStainedShade(nook, {-0.06f, 0.88f, -0.06f}, 0.29f);
  AddBook(nook, furniture::kCoral, {0.18f, 0.61f, 0.2f}, 20);
  AddBook(nook, furniture::kCream, {0.18f, 0.66f, 0.2f}, -6);
  AddStool(nook, {-0.66f, 0.018f, 0.2f}, "#A9552F", furniture::kOak, 0.42f, 0.26f);
  AddStool(nook, {0.66f, 0.018f, -0.1f}, "#A9552F", furniture::kOak, 0.42f, 0.26f);
  FootShade(nook, {}, 1, 1);
  return nook;
}

Shape Telescope() {
  Shape nook;
  AddRugDisc(nook, "#2F4F66", furniture::kYellow);
  for (int leg = 0; leg < 3; ++leg) {
    const float angle = 2.094f * float(leg) + 0.4f;
    nook.Of(kPaper).Beam({0.36f * std::cos(angle), 0.018f, 0.36f * std::sin(angle)}, {0, 0.86f, 0}, 0.05f,
                         0.05f);
  }
  // The tube is built upright around the origin and tilted only when it is added, so it turns
  // about its own middle at height 0.95, just above the point where the legs meet.
  Shape tube;
  Turn(tube, kPaper, {},
       {{0.07f, -0.5f},
        {0.07f, -0.36f},
        {0.1f, -0.34f},
        {0.1f, 0.34f},
        {0.13f, 0.36f},
        {0.13f, 0.5f},
        {0.1f, 0.5f}},
       18);
  Turn(tube, furniture::kYellow, {0, -0.12f, 0}, {{0.108f, 0}, {0.108f, 0.1f}}, 18);
  // The lens is 0.11 wide, its edge hidden behind the front lip that narrows to 0.1. It bulges to
  // 0.49 and so stays inside the tube, which ends at 0.5.
  tube.Of("#8FD0E8").Lathe({0, 0.47f, 0}, {{0.11f, 0}, {0, 0.02f}}, 18);
  nook.Add(tube, {0, 0.95f, 0}, {-10, 0, 56});
  AddStool(nook, {0.58f, 0.018f, 0.3f}, furniture::kYellow, kInk, 0.4f);
  furniture::Lay(nook, kPaper, {0.4f, 0.012f, 0.3f}, {-0.42f, 0.026f, 0.44f}, {0, 20, 0}, 0.003f);
  AddBook(nook, "#E8604F", {-0.56f, 0.045f, 0.3f}, 50);
  FootShade(nook, {}, 0.8f, 0.8f);
  return nook;
}

Shape RecordPlayer() {
  Shape nook;
  AddRugDisc(nook, furniture::kCoral, furniture::kYellow);
  Board(nook, furniture::kOak, -0.46f, 0.46f, 0.32f, 0.58f, -0.28f, 0.28f, 0.03f);
  // The feet stand 1.15 times as far out as the tops, so the legs splay. Their tops at 0.34 reach
  // 0.02 into the case.
  for (float x : {-0.36f, 0.36f})
    for (float z : {-0.2f, 0.2f})
      nook.Of(kInk).Beam({x * 1.15f, 0.018f, z * 1.15f}, {x, 0.34f, z}, 0.045f, 0.045f);
  Turn(nook, kInk, {-0.14f, 0.58f, 0}, {{0.23f, 0}, {0.23f, 0.03f}, {0, 0.03f}}, 28);
  Turn(nook, furniture::kCoral, {-0.14f, 0.612f, 0}, {{0.09f, 0}, {0, 0.002f}}, 16);
  // The arm ends at x 0.02, z 0.1. That is about 0.19 from the middle of the record, inside its
  // radius of 0.23, so the tip hangs over the disc.
  furniture::Rods(nook, kSteel, {{0.18f, 0.64f, -0.16f}, {0.14f, 0.65f, 0.08f}, {0.02f, 0.63f, 0.1f}},
                  0.028f);
  constexpr std::array<std::string_view, 5> sleeves = {furniture::kTeal, furniture::kYellow, kPaper,
                                                       furniture::kCoral, "#7B5EA7"};
  for (int i = 0; i < 5; ++i)
    furniture::Lay(nook, sleeves[size_t(i)], {0.36f, 0.36f, 0.025f}, {0.56f, 0.2f, 0.1f + 0.07f * float(i)},
                   {-14, 12, 0}, 0.006f);
  Turn(nook, furniture::kTeal, {-0.5f, 0.018f, 0.5f},
       {{0.22f, 0}, {0.28f, 0.1f}, {0.27f, 0.24f}, {0.18f, 0.32f}, {0, 0.32f}}, 18);
  FootShade(nook, {}, 1.1f, 0.8f);
  return nook;
}

// Under repair since last spring.
Shape Bicycle() {
  Shape nook;
  AddRugDisc(nook, "#4F5C63", furniture::kYellow);
  Shape bike;
  // Adds one wheel with its hub at height 0.34. The spokes go straight into bike, but the tyre
  // gets a Shape of its own so that SmoothNormals rounds its 20 pieces without touching spokes or
  // frame. Every fourth piece starts a spoke, which makes five.
  auto Wheel = [&](float x) {
    constexpr int parts = 20;
    constexpr float wide = 0.31f;
    Shape tyre;
    for (int i = 0; i < parts; ++i) {
      const float a = 6.2832f * float(i) / parts, b = 6.2832f * float(i + 1) / parts;
      tyre.Of(kInk).Beam({x + wide * std::cos(a), 0.34f + wide * std::sin(a), 0},
                         {x + wide * std::cos(b), 0.34f + wide * std::sin(b), 0}, 0.055f, 0.055f);
      if (i % 4 == 0)
        bike.Of(kSteel).Beam({x, 0.34f, 0}, {x + wide * std::cos(a), 0.34f + wide * std::sin(a), 0}, 0.016f,
                             0.016f);
    }
    SmoothNormals(tyre, 80);
    bike.Add(tyre);
  };
  Wheel(-0.5f), Wheel(0.5f);
  // back and front must stay on the hubs, x -0.5 and 0.5 at height 0.34, because the wheels are
  // placed by separate numbers above.
  const Vector3 back{-0.5f, 0.34f, 0}, pedal{-0.08f, 0.32f, 0}, seat{-0.2f, 0.76f, 0}, fork{0.36f, 0.78f, 0},
      front{0.5f, 0.34f, 0};
  for (const auto& [from, to] : {std::pair{back, pedal},
                                 {pedal, seat},
                                 {seat, back},
                                 {pedal, fork},
                                 {seat + Vector3{0.02f, -0.06f, 0}, fork},
                                 {fork, front}})
    bike.Of("#E8604F").Beam(from, to, 0.05f, 0.05f);
  Board(bike, "#8A5A38", -0.34f, -0.08f, 0.8f, 0.87f, -0.07f, 0.07f, 0.03f);
  furniture::Rods(bike, kSteel, {fork, {0.34f, 0.95f, 0}, {0.3f, 0.96f, -0.2f}}, 0.035f);
  furniture::Rods(bike, kSteel, {{0.34f, 0.95f, 0}, {0.3f, 0.96f, 0.2f}}, 0.035f);
  // Everything that belongs to the bicycle has to be in bike by now, since the turn of 14 is
  // applied here. The box and its handle are placed directly in nook and don't turn with it.
  nook.Add(bike, Vector3(), 14);
  furniture::Lay(nook, furniture::kYellow, {0.4f, 0.2f, 0.22f}, {0.32f, 0.12f, 0.6f}, {0, 20, 0}, 0.03f);
  furniture::Rods(nook, kInk,
                  {{0.2f, 0.22f, 0.64f}, {0.22f, 0.32f, 0.63f}, {0.42f, 0.32f, 0.56f}, {0.44f, 0.22f, 0.55f}},
                  0.035f);
  FootShade(nook, {}, 1.5f, 0.6f);
  return nook;
}

// On a slice of the tree that the storm threw over.
Shape CocoaOnStumps() {
  Shape nook;
  AddRugDisc(nook, "#8F3F34", furniture::kCream);
  // Makes a stump with a flared, open bark wall and closes it with four discs, large to small.
  // Smaller discs lie higher, by 0.004 * (1 - share): 0.0011 for share 0.72 and 0.0028 for 0.3.
  // Each one covers the middle of the one before, and what stays visible are the year rings.
  auto Stump = [&](const Vector3& foot, float wide, float high) {
    Turn(nook, "#7A5238", foot, {{wide * 1.1f, 0}, {wide, 0.08f}, {wide, high}}, 24);
    for (const auto& [color, share] :
         {std::pair{"#F0CE96", 1.f}, {"#D2A468", 0.72f}, {"#F0CE96", 0.6f}, {"#D2A468", 0.3f}})
      Turn(nook, color, foot + Vector3{0, high + 0.004f * (1 - share), 0}, {{wide * share, 0}, {0, 0.001f}},
           24);
  };
  Stump({0, 0.018f, 0}, 0.36f, 0.44f);
  Stump({-0.66f, 0.018f, 0.22f}, 0.2f, 0.34f);
  Stump({0.64f, 0.018f, -0.16f}, 0.2f, 0.34f);
  AddCup(nook, {-0.14f, 0.46f, 0.12f}, "#E8503F", 0.07f);
  AddCup(nook, {0.16f, 0.46f, 0.08f}, "#E8503F", 0.07f);
  AddCandle(nook, {0, 0.46f, -0.14f}, 0.16f, 0.05f);
  FootShade(nook, {}, 1, 1);
  return nook;
}

Shape PieOnCrate() {
  Shape nook;
  AddRugDisc(nook, furniture::kPaleCoral, furniture::kCream);
  // Boards 0.13 high at steps of 0.16 leave slits of 0.03 between them.
  for (float y : {0.03f, 0.19f, 0.35f})
    Board(nook, "#D9B27A", -0.42f, 0.42f, y, y + 0.13f, -0.3f, 0.3f, 0.015f);
  Board(nook, "#C79A60", -0.46f, 0.46f, 0.48f, 0.54f, -0.34f, 0.34f, 0.02f);
  // Eight strips of 0.06 run from -0.24 to 0.24 and make one striped cloth. They start inside the
  // lid and stand out 0.012 above it and 0.005 past its edges, so the wood doesn't come through.
  for (int i = 0; i < 8; ++i)
    Board(nook, i % 2 ? kPaper : furniture::kCoral, -0.24f + 0.06f * float(i), -0.18f + 0.06f * float(i),
          0.53f, 0.552f, -0.345f, 0.345f, 0.005f);
  Turn(nook, kPaper, {-0.06f, 0.55f, 0}, {{0.17f, 0}, {0.23f, 0.07f}, {0, 0.07f}}, 20);
  Turn(nook, "#DE9A4E", {-0.06f, 0.61f, 0}, {{0.225f, 0}, {0.2f, 0.05f}, {0, 0.07f}}, 20);
  for (float at : {-0.1f, 0.f, 0.1f}) {
    // The strips that run the other way lie 0.008 higher, so the lattice crosses with one layer
    // over the other and their top faces never coincide.
    furniture::Lay(nook, "#F3C988", {0.34f, 0.02f, 0.04f}, {-0.06f, 0.682f, at}, {}, 0.008f);
    furniture::Lay(nook, "#F3C988", {0.04f, 0.02f, 0.34f}, {-0.06f + at, 0.69f, 0}, {}, 0.008f);
  }
  for (const auto& [x, z] : {std::pair{0.3f, 0.14f}, {0.34f, -0.06f}, {0.27f, -0.2f}})
    nook.Of("#E8503F").Ball({x, 0.61f, z}, {0.07f, 0.065f, 0.07f}, 10);
  AddStool(nook, {-0.68f, 0.018f, 0.2f}, furniture::kTeal, kPaper);
  AddStool(nook, {0.68f, 0.018f, -0.1f}, furniture::kTeal, kPaper);
  FootShade(nook, {}, 1.1f, 0.9f);
  return nook;
}

// Painted red, as every child up there has one.
Shape RedHorse() {
  using clay::Ball, clay::Egg, clay::Join, clay::Rod, clay::Finish;
  constexpr std::string_view red = "#DE4A3C";
  constexpr float size = 0.5f;
  // The trunk is kept by itself because the blue cover further down is cut from a larger copy of
  // it. Taken from body, that copy would bring neck and legs along.
  const clay::Solid trunk = Egg({0, 1.04f, 0}, {0.74f, 0.4f, 0.36f});
  clay::Solid body = Join(trunk, Rod({0.46f, 1.12f, 0}, {0.74f, 1.74f, 0}, 0.27f, 0.2f), 0.14f);
  body = Join(body, Rod({0.74f, 1.82f, 0}, {1.14f, 1.6f, 0}, 0.21f, 0.15f), 0.06f);
  clay::Solid rockers, mane;
  // One pass per side: z only flips the sign, so legs, ears and rockers come out as mirror images.
  for (float z : {-1.f, 1.f}) {
    for (float x : {-0.44f, 0.44f})
      body = Join(body, Rod({x, 0.86f, 0.17f * z}, {x * 1.14f, 0.26f, 0.25f * z}, 0.16f, 0.12f), 0.08f);
    body = Join(body, Rod({0.68f, 1.94f, 0.1f * z}, {0.66f, 2.16f, 0.12f * z}, 0.07f, 0.03f), 0.04f);
    for (int i = 0; i < 6; ++i) {
      auto At = [&](int step) {
        // Steps 0 to 6 give x from -1.2 to 1.2. The height follows a parabola, 0.1 in the middle
        // and 0.1 + 0.2 * 1.44 = 0.388 at the tips, which gives the runner its curve.
        const float x = 0.4f * float(step) - 1.2f;
        return Vector3{x, 0.1f + 0.2f * x * x, 0.27f * z};
      };
      const clay::Solid part = Rod(At(i), At(i + 1), 0.06f, 0.06f);
      // An empty Solid tests as false, so the first part is taken as it is and later ones are
      // joined to it. Both runners end up in this one solid.
      rockers = rockers ? Join(rockers, part, 0.02f) : part;
    }
  }
  for (const Vector2& at :
       {Vector2{0.26f, 1.42f}, {0.36f, 1.62f}, {0.46f, 1.82f}, {0.58f, 1.98f}, {0.74f, 2.06f}}) {
    const clay::Solid lock = Ball({at.x, at.y, 0}, 0.13f);
    mane = mane ? Join(mane, lock, 0.05f) : lock;
  }
  clay::Model model;
  model.Add(red, Finish::Enamel, body);
  model.Add(kLemon, Finish::Enamel, mane);
  model.Add(kLemon, Finish::Enamel, Rod({-0.7f, 1.14f, 0}, {-0.94f, 0.7f, 0}, 0.07f, 0.13f));
  model.Add(
      "#3F7FA5", Finish::Enamel,
      clay::Meet(clay::Grown(trunk, 0.035f), clay::Box({-0.02f, 1.3f, 0}, {0.3f, 0.4f, 0.5f}, 0.05f), 0.03f));
  model.Add(furniture::kOak, Finish::Matte, rockers);
  for (float z : {-1.f, 1.f}) {
    // The eyes, and the studs after them, are added as separate solids because each entry in the
    // model has one colour and finish.
    model.Add(kInk, Finish::Glass, Ball({0.84f, 1.86f, 0.17f * z}, 0.05f));
    for (float x : {-0.2f, 0.f, 0.2f})
      model.Add(kLemon, Finish::Enamel, Ball({x - 0.02f, 1.02f, 0.39f * z}, 0.05f));
  }
  Shape nook;
  Turn(nook, "#F0E2CC", {}, {{0.88f, 0}, {0.92f, 0.03f}, {0.86f, 0.05f}, {0, 0.05f}}, 40);  // sheepskin
  // The horse is modelled at twice its final size and halved here. Its base is set at 0.05, the
  // top of the sheepskin.
  nook.Add(clay::Sculpture(model, 30), {0, 0.05f, 0}, 162, size);
  nook.Of("#7FB3CC").Ball({-0.5f, 0.14f, 0.5f}, {0.1f, 0.1f, 0.1f}, 18);
  FootShade(nook, {}, 1.1f, 0.6f);
  return nook;
}

// A fire in the floor, with a kettle over it.
Shape SunkenHearth() {
  Shape nook;
  nook.Of("#B9A684").Box({-0.74f, 0, -0.62f}, {0.74f, 0.02f, 0.62f});
  for (float z : {-0.42f, 0.42f})
    Board(nook, furniture::kOak, -0.5f, 0.5f, 0.02f, 0.16f, z - 0.07f, z + 0.07f, 0.02f);
  for (float x : {-0.43f, 0.43f})
    Board(nook, furniture::kOak, x - 0.07f, x + 0.07f, 0.02f, 0.16f, -0.42f, 0.42f, 0.02f);
  nook.Of("#DAD3C8").Box({-0.4f, 0.02f, -0.38f}, {0.4f, 0.09f, 0.38f});
  for (int i = 0; i < 8; ++i) {
    // A turn of 2.4 radians per step and a distance that grows with the square root spread the
    // embers evenly without visible rows. The first lies in the centre, the last about 0.13 out.
    const float angle = 2.4f * float(i), out = 0.05f * std::sqrt(float(i));
    nook.Of(i % 3 == 0   ? "#FFB13D"
            : i % 3 == 1 ? "#F2673A"
                         : "#4A3B36")
        .Ball({out * std::cos(angle), 0.11f, out * std::sin(angle)}, {0.055f, 0.045f, 0.055f}, 7);
  }
  for (int leg = 0; leg < 3; ++leg) {
    const float angle = 2.094f * float(leg) + 0.5f;
    nook.Of(kInk).Beam({0.3f * std::cos(angle), 0.09f, 0.3f * std::sin(angle)}, {0, 0.92f, 0}, 0.035f,
                       0.035f);
  }
  // The hanger runs down from just below the point where the three legs meet, at 0.92, to 0.5
  // above the kettle.
  nook.Of(kInk).Beam({0, 0.5f, 0}, {0, 0.9f, 0}, 0.02f, 0.02f);
  AddTeapot(nook, {0, 0.24f, 0}, kInk, 0.17f);
  AddMat(nook, {0.02f, 0.02f, 0.76f}, furniture::kCoral, 5, 0.42f);
  AddMat(nook, {-0.72f, 0.02f, 0}, furniture::kCoral, -5, 0.42f);
  FootShade(nook, {}, 1.2f, 1.1f);
  return nook;
}

// Adds a pouf standing at foot, together with its own shade, so a caller doesn't need to shade it
// again. The body is made in a separate Shape because its corners are repainted before it is
// added.
void AddPouf(Shape& shape, const Vector3& foot, std::string_view color) {
  Shape pouf;
  pouf.Of(color).Lathe(foot, {{0.24f, 0}, {0.3f, 0.1f}, {0.3f, 0.26f}, {0.22f, 0.36f}, {0, 0.38f}}, 16);
  pouf = furniture::Smooth(pouf);
  // Sewn from eight pieces, with a button in the middle.
  auto& corners = pouf.parts[0].corners;
  for (size_t i = 0; i + 2 < corners.size(); i += 3) {
    const Vector3 middle =
        (corners[i].position + corners[i + 1].position + corners[i + 2].position) / 3 - foot;
    // The angle around the pouf, moved to run from 0 to a full turn, is divided into eighths, and
    // odd eighths are darkened. At 1 radian it gives 4.1416 / 0.7854 = 5.27, so piece 5, a dark
    // one. The triangle's middle decides, not its corners, since those can lie right on a seam.
    const bool isDarker = int((std::atan2(middle.z, middle.x) + 3.1416f) / 0.7854f) % 2 != 0;
    for (size_t k = i; isDarker && k < i + 3; ++k) corners[k].color = corners[k].color * Grey(0.86f);
  }
  shape.Add(pouf);
  shape.Of(furniture::kCream).Ball(foot + Vector3{0, 0.375f, 0}, {0.05f, 0.02f, 0.05f}, 10);
  FootShade(shape, foot, 0.7f, 0.7f);
}

// In large rooms: a game of draughts that goes on when the guests come back.
Shape GameOnRug() {
  Shape game = Shape();
  AddRugDisc(game, furniture::kPaleYellow, furniture::kCream);
  game.Of(furniture::kOak).Cylinder({}, 0.1f, 0.36f, 10);
  // There is no Of here, so the table top keeps the oak of the leg.
  game.Lathe({0, 0.34f, 0}, {{0.4f, 0}, {0.4f, 0.07f}, {0, 0.07f}}, 18);
  constexpr int squares = 4;
  constexpr float size = 0.12f, top = 0.415f;
  for (int i = 0; i < squares * squares; ++i) {
    const float x = size * (float(i % squares) - 2), z = size * (float(i / squares) - 2);
    // The row number is added because a row has four squares; without it the dark ones would stand
    // in columns. Squares 3 and 4 are both dark, at the end of one row and the start of the next.
    const bool isDark = (i + i / squares) % 2 != 0;
    game.Of(isDark ? furniture::kTeal : furniture::kCream);
    FaceToward(game, {{x, top, z}, {x + size, top, z}, {x + size, top, z + size}, {x, top, z + size}},
               Vector3::Up());
    // Of the dark squares, those whose number divides by three stay empty. That leaves pieces on 1
    // and 4 in coral and on 11 and 14 in yellow, two for each player.
    if (isDark && i % 3 != 0)
      game.Of(i < 8 ? furniture::kCoral : furniture::kYellow)
          .Cylinder({x + size / 2, top, z + size / 2}, 0.045f, 0.04f, 8);
  }
  AddPouf(game, {-0.66f, 0, 0.12f}, furniture::kCoral);
  AddPouf(game, {0.62f, 0, -0.18f}, furniture::kTeal);
  return game;
}

// Raked every morning.
Shape SandGarden() {
  Shape garden;
  constexpr float x = 0.62f, z = 0.46f;
  Board(garden, furniture::kOak, -x, x, 0, 0.09f, -z, z, 0.02f);
  // The sand ends 0.06 inside the frame and rises 0.005 above it, leaving a wooden border all
  // round.
  garden.Of("#F4EBD6").Box({-x + 0.06f, 0.05f, -z + 0.06f}, {x - 0.06f, 0.095f, z - 0.06f});
  for (int line = 0; line < 6; ++line) {
    const float at = -z + 0.13f + 0.13f * float(line);
    garden.Of("#D8C9A8").Box({-x + 0.08f, 0.09f, at}, {x - 0.08f, 0.0975f, at + 0.03f});
  }
  for (const auto& [left, ahead, size] :
       {std::tuple{-0.24f, -0.06f, 0.17f}, {0.24f, 0.12f, 0.1f}, {-0.02f, 0.2f, 0.07f}}) {
    garden.Of("#F4EBD6").Lathe({left, 0.098f, ahead}, {{size + 0.1f, 0}, {0, 0.001f}}, 16);
    garden.Of("#D8C9A8").Lathe({left, 0.1f, ahead}, {{size + 0.07f, 0}, {size + 0.04f, 0.001f}}, 16);
    Shape stone;
    stone.Of("#7C8580").Ball({left, 0.11f, ahead}, {size, size * 0.9f, size * 0.8f}, 10);
    // The moss tops out at size above the stone's middle, while the stone reaches only 0.9 of
    // that, so it shows as a cap.
    stone.Of("#8FB36A").Ball({left - 0.02f, 0.11f + size * 0.5f, ahead - 0.02f},
                             {size * 0.72f, size * 0.5f, size * 0.6f}, 9);
    garden.Add(stone);
  }
  furniture::Rods(garden, "#B98150", {{0.3f, 0.12f, -0.3f}, {0.52f, 0.14f, 0.3f}}, 0.03f);
  FootShade(garden, {}, 1.3f, 1);
  return garden;
}

// On a rug of his own, with his ball.
Shape OnRug(const Shape& pet, std::string_view rug) {
  Shape place;
  AddRugDisc(place, rug, furniture::kCream, kFriendReach);
  place.Add(pet, {0, 0.03f, 0});
  constexpr float overLarger = 0.016f;
  // Lifts rug and pet together, so this small rug comes to lie above a larger one on the same
  // floor. The pet ends up at 0.03 + 0.016 = 0.046.
  return place.Moved({0, overLarger, 0});
}

}  // namespace content::signatures
