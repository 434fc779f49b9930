// What an old house asks for: the things of our icons, as one finds them there.
#include <cmath>

#include "contentbuilder/art/clay/Stage.h"

namespace content::things {

using namespace clay;

namespace {

// Models the worn and broken parts of a house, from a crooked lamp to a cracked flower pot. Most
// builders start from a sound body and then damage it: they cut holes, leave pieces out, or turn a
// part about the point where it still hangs. That pivot decides what stays attached, so it has to
// move along with its part. Three helpers add the bandages, nailed boards and bolts that several
// scenes share, and some scenes set another named thing into the damage. The table at the end
// gives each builder its name.
constexpr auto kPlaster = "#F6E3C4", kBareWood = "#C98A4C", kHollow = "#5B3A29", kPatch = "#FFB28A";

// Strips of plaster that hold a thing together, crossed.
void AddBandage(Model& m, Vector3 at, float size) {
  // Both strips turn about at, so they cross there whatever the size. Length and width grow with
  // size, but the thickness is fixed.
  for (float turn : {38.f, -42.f}) {
    m.Add(kPatch, Matte, Turned(Box(at, {size, 0.3f * size, 0.05f}, 0.04f), {0, 0, turn}, at));
    // The pad is drawn once for each strip and does not turn with it, so both marks fall on the
    // same spot.
    m.Draw("#F08A62", Moved(Field({}, {0.22f * size, 0.2f * size}, 0.03f), at));
  }
}

// half is half the board's length. The nail heads use the board's own turn and pivot, so they stay
// on it at any angle; with half 0.96 they sit about 0.81 from the middle.
void AddBoard(Model& m, Vector3 at, float half, float turn, const char* color = kWood) {
  m.Add(color, Enamel, Turned(Box(at, {half, 0.15f, 0.06f}, 0.03f), {0, 0, turn}, at));
  for (float side : {-0.84f, 0.84f})
    m.Add(kDarkSteel, Metal, Turned(Ball(at + Vector3{side * half, 0, 0.07f}, 0.045f), {0, 0, turn}, at));
}

void AddBolt(Model& m, Vector3 at, float size, float turn) {
  // Turned at the origin before it is moved, so that turn tips the bolt in place and does not
  // shift it.
  m.Add(kGold, Glow, Moved(Turned(Plate(BoltSign(size), 0.06f, 0.03f), {0, 0, turn}), at));
}

void OldLamp(Model& m, Pose& pose) {
  const Vector3 socket{0.1f, 0.74f, 0};
  // Bulb and shade are modelled with the socket at the origin. They move there and tilt about it
  // together, so both stay on the end of the cord.
  auto Hang = [&](const Solid& solid) { return Turned(Moved(solid, socket), {0, 0, 17}, socket); };
  m.Add(kPaper, Enamel, Lathe(Field({0, 1.3f}, {0.42f, 0.08f}, 0.05f)));
  m.Add(kInk, Enamel,
        Join(Rod({0, 1.2f, 0}, {-0.1f, 0.98f, 0}, 0.07f), Rod({-0.1f, 0.98f, 0}, socket, 0.07f), 0.04f));
  m.Add("#FFDF70", Glow, Hang(Ball({0, -1.02f, 0}, 0.46f)));
  // The profile starts at x 0 because it is spun around the upright axis. The cut takes only the
  // underside, up to -0.84, and the bulb hangs out below the rim.
  m.Add(kCoral, Enamel,
        Hang(Cut(Lathe(Outline({{0, -0.98f}, {0.98f, -0.98f}, {0.84f, -0.46f}, {0.26f, 0.06f}, {0, 0.06f}},
                               0.06f)),
                 Lathe(Field({0, -1.04f}, {0.84f, 0.2f}, 0.1f)), 0.02f)));
  AddBolt(m, {-0.9f, 0.86f, 0.2f}, 0.4f, 24);
  AddBolt(m, {0.98f, 0.82f, 0.1f}, 0.36f, -26);
  pose = {.turn = 12, .pitch = 2};
}

void OldFloor(Model& m, Pose& pose) {
  // The star is made standing and then laid flat, so that it runs down through the floor. All four
  // boards are cut with this one solid, which makes the broken edges line up from board to board.
  const Solid hole = Turned(Plate(Star(7, 0.92f, 0.56f, 0.04f), 1), {90, 0, 0}, {});
  m.Add(kHollow, Matte, Box({0, -0.3f, 0}, {1.02f, 0.12f, 1.02f}, 0.07f));
  const char* woods[] = {"#D99F62", "#E8B87C", "#C98A4C", "#DFA869"};
  // The boards are 0.45 wide and 0.49 apart, which leaves gaps of 0.04. Their middles run from
  // -0.735 to 0.735, and each row needs its own entry in woods.
  for (int row = 0; row < 4; ++row)
    m.Add(woods[row], Enamel,
          Cut(Box({0, -0.08f, 0.49f * float(row) - 0.735f}, {0.98f, 0.12f, 0.225f}, 0.03f), hole, 0.01f));
  // The two loose boards turn about their own middles, so changing the angles does not shift them.
  m.Add("#E8B87C", Enamel,
        Turned(Box({-0.62f, 0.16f, 0.22f}, {0.44f, 0.07f, 0.19f}, 0.03f), {0, 24, -34},
               {-0.62f, 0.16f, 0.22f}));
  m.Add(
      "#F0C48C", Enamel,
      Turned(Box({0.66f, 0.14f, -0.1f}, {0.42f, 0.07f, 0.19f}, 0.03f), {0, -12, 36}, {0.66f, 0.14f, -0.1f}));
  Put(m, Thing("flower_pink"), {.at = {0, 0.42f, 0}, .size = 0.62f, .turn = -20});
  pose = {.turn = 30, .pitch = 32};
}

void OldWallpaper(Model& m, Pose& pose) {
  m.Add(kPlaster, Matte, Box({0, 0.04f, 0}, {1.06f, 1.02f, 0.1f}, 0.05f));
  // The crack lies wholly in the upper right, where the torn paper below leaves the plaster bare.
  m.Draw(kBareWood, Stroke({{0.2f, 0.9f}, {0.36f, 0.62f}, {0.26f, 0.44f}, {0.5f, 0.2f}}, 0.03f));
  // The points from (-0.3, 1) to (1.02, -0.26) are the tear; the others are the straight sides of
  // the sheet.
  const Solid torn = Outline({{-1.02f, 1},
                              {-0.3f, 1},
                              {-0.1f, 0.62f},
                              {0, 0.3f},
                              {0.44f, -0.08f},
                              {1.02f, -0.26f},
                              {1.02f, -0.8f},
                              {-1.02f, -0.8f}},
                             0.03f);
  m.Add("#FF9FA8", Matte, Plate(torn, 0.03f, 0.01f, 0.12f));
  // The stripes run from -2 to 2, well past both ends of the sheet. They are drawn right after the
  // paper they belong to, and before the curls are added.
  for (int i = -2; i <= 2; ++i) m.Draw("#FFC3C4", Field({0.44f * float(i) - 0.1f, 0}, {0.09f, 2}));
  // The curl follows the tear from its upper part down to the right, in the paler colour of the
  // paper's back. The next two rods give it a rolled inside and a closed end.
  m.Add("#FFEDE4", Matte, Rod({-0.16f, 0.66f, 0.26f}, {0.98f, -0.2f, 0.3f}, 0.19f));
  m.Add("#FF9FA8", Matte, Rod({0.0f, 0.38f, 0.24f}, {0.84f, -0.26f, 0.28f}, 0.13f));
  m.Add("#FF9FA8", Matte, Rod({-0.18f, 0.68f, 0.26f}, {-0.1f, 0.62f, 0.26f}, 0.1f));
  // Covers the lower edge of the paper, which ends at -0.8.
  m.Add(kPaper, Enamel, Box({0, -0.88f, 0.1f}, {1.1f, 0.15f, 0.14f}, 0.05f));
  pose = {.turn = 22, .pitch = 10};
}

void OldSiding(Model& m, Pose& pose) {
  for (int i = 0; i < 5; ++i) {
    // The boards are 0.46 tall but only 0.38 apart, so each laps over its neighbour by about 0.08.
    const Vector3 middle{0, -0.76f + 0.38f * float(i), 0};
    Solid board = Turned(Box(middle, {0.92f, 0.23f, 0.07f}, 0.03f), {-12, 0, 0}, middle);
    // The middle board comes forward first, to clear its neighbours, and then turns about a point
    // near its left end. The right end, 1.72 away, swings by about 0.39.
    if (i == 2) board = Turned(Moved(board, {0, -0.04f, 0.16f}), {0, 0, -13}, {-0.8f, middle.y, 0});
    m.Add(i % 2 ? "#62B6E4" : "#7CC7EE", Enamel, board);
    const float x = i % 2 ? 0.44f : -0.42f;
    // The bare patch is placed from middle alone, so it does not follow the turn of the loose
    // board.
    m.Draw("#DDA566",
           Moved(Join(Scaled(Circle({}, 0.2f), {2.1f, 0.8f, 1}), Circle({0.26f, 0.1f}, 0.13f), 0.08f),
                 middle + Vector3{x, 0.02f * float(i), 0}));
  }
  // Dark backing that shows where the loose board no longer covers the wall.
  m.Add(kHollow, Matte, Box({0, 0, -0.12f}, {0.9f, 0.92f, 0.04f}, 0.02f));
  m.Add(kPaper, Enamel, Mirrored(Box({0.98f, 0, 0.02f}, {0.13f, 1.06f, 0.17f}, 0.05f)));
  pose = {.turn = 24, .pitch = 12};
}

void OldCountertop(Model& m, Pose& pose) {
  m.Add("#4DB8AE", Enamel, Box({0, -0.56f, 0}, {0.94f, 0.42f, 0.5f}, 0.05f));
  // No hole is cut here: a dark slab stands 0.02 in front of the cabinet and passes for the
  // opening.
  m.Add(kHollow, Matte, Box({-0.47f, -0.58f, 0.47f}, {0.36f, 0.3f, 0.05f}, 0.04f));
  m.Add("#62CEC3", Enamel, Box({0.47f, -0.56f, 0.5f}, {0.4f, 0.34f, 0.06f}, 0.05f));
  // The pivot is just inside the door's upper left corner, so the door hangs from one hinge.
  m.Add(
      "#62CEC3", Enamel,
      Turned(Box({-0.5f, -0.64f, 0.6f}, {0.38f, 0.32f, 0.06f}, 0.05f), {0, 0, -17}, {-0.84f, -0.34f, 0.6f}));
  m.Add(kGold, Metal, Ball({0.17f, -0.4f, 0.62f}, 0.08f));
  // The worktop is broken in two. Each half turns about its outer end, which stays put, while the
  // inner edge about 1.02 away moves by roughly 0.23.
  for (float side : {-1.f, 1.f}) {
    const Vector3 end{side * 1.1f, 0.16f, 0.04f};
    m.Add(kPaper, Enamel,
          Turned(Box({side * 0.6f, 0.12f, 0.04f}, {0.52f, 0.14f, 0.7f}, 0.04f), {0, 0, side * 13}, end));
  }
  m.Add(kSteel, Metal,
        Join(Rod({0.62f, 0.2f, -0.3f}, {0.62f, 0.7f, -0.3f}, 0.1f),
             Rod({0.62f, 0.7f, -0.3f}, {0.62f, 0.7f, 0.06f}, 0.1f), 0.06f));
  // The first drop names its type so that the list has one. Each tail points down and 0.4 of the
  // way back to the tap at x 0.62: the drop at 0.3 gets a shift of 0.128, the middle one none.
  for (Vector3 drop : {Vector3{0.3f, 1, -0.2f}, {0.62f, 1.2f, -0.1f}, {0.96f, 0.98f, -0.2f}})
    m.Add(kBlue, Glass,
          Join(Ball(drop, 0.13f), Rod(drop, drop + Vector3{(0.62f - drop.x) * 0.4f, -0.24f, 0}, 0.09f, 0.02f),
               0.06f));
  pose = {.turn = 28, .pitch = 22};
}

void OldCupboard(Model& m, Pose& pose) {
  // The cut goes back to z -0.2 and leaves a back wall. The dark panel added next reaches -0.19,
  // so it just covers that wall.
  m.Add("#4DB8AE", Enamel,
        Cut(Box({0, -0.08f, 0}, {0.86f, 0.98f, 0.46f}, 0.05f),
            Box({0, -0.08f, 0.3f}, {0.74f, 0.84f, 0.5f}, 0.03f)));
  m.Add(kHollow, Matte, Box({0, -0.08f, -0.22f}, {0.74f, 0.84f, 0.03f}, 0));
  m.Add(kPaper, Enamel, Box({0, 0.94f, 0.04f}, {0.96f, 0.1f, 0.56f}, 0.05f));
  m.Add("#62CEC3", Enamel, Box({0.4f, -0.08f, 0.5f}, {0.38f, 0.84f, 0.06f}, 0.05f));
  m.Add(kGold, Metal, Ball({0.14f, -0.04f, 0.62f}, 0.08f));
  Put(m, Thing("teddy"), {.at = {-0.36f, -0.46f, 0.2f}, .size = 0.44f, .turn = 10});
  // Hangs from its upper right corner, beside the cupboard. The knob below is placed by hand and
  // not turned with the door, so a new angle needs a new knob position.
  m.Add("#62CEC3", Enamel,
        Turned(Box({-1.1f, -0.14f, 0.54f}, {0.34f, 0.78f, 0.06f}, 0.05f), {0, 0, -13}, {-0.84f, 0.6f, 0.5f}));
  m.Add(kGold, Metal, Ball({-1.42f, -0.2f, 0.66f}, 0.08f));
  pose = {.turn = 20, .pitch = 12, .lean = 7};
}

void OldBath(Model& m, Pose& pose) {
  // The box takes away everything above 0.14, which leaves a flat rim at that height.
  m.Add(kPaper, Enamel,
        Cut(Egg({0, 0.2f, 0}, {1.02f, 0.86f, 0.64f}), Box({0, 1.14f, 0}, {2, 1, 2}, 0), 0.04f));
  // A round ring stretched to the oval of the tub. The upright factor is 1, so it stays at 0.14;
  // the water uses the same stretch and has to keep it to fit inside the ring.
  m.Add(kTeal, Enamel, Scaled(Lathe(Circle({1, 0}, 0.09f), {0, 0.14f, 0}), {1.04f, 1, 0.66f}));
  m.Add(kGlass, Glass, Scaled(Lathe(Field({0, 0.14f}, {0.94f, 0.03f}), {}), {1.04f, 1, 0.66f}));
  AddBandage(m, {-0.2f, -0.24f, 0.62f}, 0.3f);
  m.Add(kBlue, Glass,
        Join(Rod({0.36f, -0.24f, 0.58f}, {0.62f, -0.5f, 0.84f}, 0.09f, 0.11f),
             Rod({0.62f, -0.5f, 0.84f}, {0.7f, -0.92f, 0.9f}, 0.11f, 0.13f), 0.06f));
  m.Add(kBlue, Glass, Scaled(Lathe(Field({0, -1}, {0.6f, 0.05f}, 0.05f), {0.66f, 0, 0.8f}), {1, 1, 1}));
  m.Add(kSteel, Metal,
        Join(Rod({-0.7f, 0.2f, -0.3f}, {-0.7f, 0.86f, -0.3f}, 0.09f),
             Rod({-0.7f, 0.86f, -0.3f}, {-0.34f, 0.86f, -0.1f}, 0.09f), 0.06f));
  m.Add(kBlue, Glass,
        Join(Ball({-0.3f, 0.5f, -0.08f}, 0.12f),
             Rod({-0.3f, 0.54f, -0.08f}, {-0.3f, 0.74f, -0.08f}, 0.08f, 0.02f), 0.05f));
  m.Add(kGold, Metal, Mirrored(Rod({0.56f, -0.46f, -0.2f}, {0.66f, -0.9f, -0.3f}, 0.1f, 0.08f)));
  const char* books[] = {kCoral, kGold, kPurple};
  // A stack of books under the tub, 0.14 from one to the next and each 0.12 thick. The turns come
  // to -8, 6 and -8 degrees, so the pile looks uneven.
  for (int i = 0; i < 3; ++i)
    m.Add(books[i], Enamel,
          Turned(Box({-0.6f, -0.92f + 0.14f * float(i), 0.3f}, {0.28f, 0.06f, 0.2f}, 0.03f),
                 {0, 14 * float(i % 2) - 8, 0}, {-0.6f, 0, 0.3f}));
  pose = {.turn = 18, .pitch = 20};
}

void OldRoof(Model& m, Pose& pose) {
  // Roof parts are laid out on an upright plane and sloped last, so the positions below are plain
  // rows and columns.
  auto Slope = [](const Solid& solid) { return Turned(solid, {-38, 0, 0}); };
  // Trims the tiles at the sides. Odd rows have five tiles, from -1.04 to 1.04, and without this
  // the outer ones would stick out by half their width.
  const Solid edges = Slope(Box({}, {1.04f, 2, 1}, 0.04f));
  m.Add(kDarkWood, Matte, Slope(Box({0, 0, -0.08f}, {1.02f, 0.84f, 0.06f}, 0.04f)));
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 4 + row % 2; ++i) {
      const Vector2 at{0.52f * float(i) - (row % 2 ? 1.04f : 0.78f), -0.6f + 0.44f * float(row)};
      // Three neighbouring tiles are left out, one in the lowest row and two above it, so that the
      // wood shows.
      if ((row == 0 && i == 2) || (row == 1 && (i == 3 || i == 2))) continue;
      const float slip = row == 2 && i == 3 ? 24.f : 0;
      const Solid tile =
          Plate(Join(Circle(at, 0.25f), Field(at + Vector2{0, 0.2f}, {0.25f, 0.22f})), 0.08f, 0.05f, 0.06f);
      // Each tile turns about its own centre, so the slipped one stays near its place. Tile and
      // edges get the same slope, which keeps the trimming straight.
      m.Add((row + i) % 2 ? kTeal : "#2CC4B5", Enamel,
            Meet(Slope(Turned(tile, {4, 0, slip}, {at, 0})), edges, 0.02f));
    }
  const char* cloths[] = {kCoral, kGold, kPaper, kPurple};
  // Four patches, two by two, 0.38 wide and 0.36 apart so that they overlap. They turn about their
  // common middle (-0.44, 0.28) and stay together as one cloth.
  for (int i = 0; i < 4; ++i)
    m.Add(cloths[i], Matte,
          Slope(Turned(Box({-0.62f + 0.36f * float(i % 2), 0.1f + 0.36f * float(i / 2), 0.2f},
                           {0.19f, 0.19f, 0.05f}, 0.04f),
                       {0, 0, 12}, {-0.44f, 0.28f, 0.2f})));
  m.Add(kCoral, Enamel, Slope(Rod({-0.98f, 1.02f, 0.02f}, {0.98f, 1.02f, 0.02f}, 0.15f)));
  pose = {.turn = 26, .pitch = 14};
}

void OldPaving(Model& m, Pose& pose) {
  m.Add("#62AE43", Matte, Box({0, -0.24f, 0}, {1.02f, 0.13f, 1.02f}, 0.07f));
  const char* greys[] = {"#D8CFC2", "#BFB4A8", "#E6DED2"};
  int i = 0;
  for (Vector2 at : {Vector2{-0.56f, 0.56f}, {0.5f, 0.58f}, {-0.6f, -0.5f}, {0.56f, -0.46f}}) {
    const Vector3 middle{at.x, -0.05f, at.y};
    // i varies the slabs: the first tilts by -6, -24 and 11 degrees, the second by 2, -4 and -13.
    const Vector3 tilt{8 * float(i % 3) - 6, 20 * float(i) - 24, i % 2 ? -13.f : 11.f};
    const Solid crack = Turned(Box(middle, {0.035f, 1, 1}, 0), {0, 34 * float(i), 0}, middle);
    // i goes up inside this call, so tilt and crack must be worked out before it. The crack is cut
    // before the slab is tilted and therefore tilts with it.
    m.Add(greys[i++ % 3], Matte,
          Turned(Cut(Box(middle, {0.42f, 0.1f, 0.4f}, 0.07f), crack, 0.02f), tilt, middle));
  }
  // Three tufts of three blades; the middle blade rises 0.42, the outer ones 0.31.
  for (Vector3 root : {Vector3{0, -0.1f, 0.1f}, {-0.1f, -0.1f, 0.94f}, {0.96f, -0.1f, 0.08f}})
    for (float side : {-0.22f, 0.f, 0.22f})
      m.Add("#4FA23E", Matte,
            Rod(root, root + Vector3{side, 0.42f - std::abs(side) * 0.5f, 0.05f}, 0.08f, 0.02f));
  Put(m, Thing("flower_yellow"), {.at = {0.02f, 0.38f, 0}, .size = 0.56f, .turn = -20});
  pose = {.turn = 34, .pitch = 34};
}

void OldDoor(Model& m, Pose& pose) {
  // The opening runs past the foot of the frame, so there is no sill. The dark panel covers what
  // is left at the back.
  m.Add(kPaper, Matte,
        Cut(Box({}, {0.82f, 1.12f, 0.12f}, 0.05f), Box({0, -0.08f, 0.1f}, {0.64f, 1.06f, 0.14f}, 0.03f)));
  m.Add(kHollow, Matte, Box({0, -0.08f, -0.02f}, {0.64f, 1.04f, 0.04f}, 0));
  Solid leaf = Box({0, -0.06f, 0.16f}, {0.58f, 0.98f, 0.09f}, 0.05f);
  // The panels are cut before the leaf is turned, so they lean with it. The turn is about the
  // lower left corner.
  for (float y : {0.44f, -0.5f}) leaf = Cut(leaf, Box({0, y, 0.28f}, {0.38f, 0.34f, 0.09f}, 0.04f), 0.02f);
  m.Add(kCoral, Enamel, Turned(leaf, {0, 0, -8}, {-0.58f, -1, 0}));
  m.Add(kGold, Metal, Ball({0.5f, -0.2f, 0.34f}, 0.1f));
  AddBoard(m, {0, 0.44f, 0.42f}, 0.96f, 9);
  AddBoard(m, {0, -0.4f, 0.46f}, 0.96f, -14, "#E8B87C");
  pose = {.turn = 24, .pitch = 12};
}

void OldWindow(Model& m, Pose& pose) {
  m.Add(kPaper, Enamel, Cut(Box({}, {0.96f, 0.96f, 0.14f}, 0.06f), Box({}, {0.76f, 0.76f, 1})));
  // Slightly larger than the opening of 0.76, so no gap shows between glass and frame.
  m.Add("#4E7C9A", Glass, Box({0, 0, -0.04f}, {0.78f, 0.78f, 0.04f}, 0));
  m.Draw("#22384A", Star(7, 0.44f, 0.16f, 0.01f));
  m.Add(kPaper, Enamel, Box({0, -1, 0.14f}, {1.08f, 0.1f, 0.28f}, 0.05f));
  AddBoard(m, {0, 0.06f, 0.24f}, 1.14f, 27);
  // The second board lies 0.12 in front of the first, exactly the thickness of a board, so they
  // cross without running into each other.
  AddBoard(m, {0, 0.06f, 0.36f}, 1.14f, -24, "#E8B87C");
  pose = {.turn = 24, .pitch = 12};
}

void OldFridge(Model& m, Pose& pose) {
  // One body with a groove 0.1 deep across the front, which makes it read as two doors.
  m.Add("#54C6BA", Enamel,
        Cut(Box({}, {0.64f, 1.06f, 0.52f}, 0.14f), Box({0, 0.3f, 0.56f}, {1, 0.03f, 0.14f}, 0)));
  m.Add(kSteel, Metal, Rod({-0.44f, 0.5f, 0.6f}, {-0.44f, 0.8f, 0.6f}, 0.06f));
  // The lower handle turns about its upper end and hangs from there.
  m.Add(kSteel, Metal,
        Turned(Rod({-0.44f, -0.36f, 0.6f}, {-0.44f, 0.1f, 0.6f}, 0.065f), {0, 0, -32}, {-0.44f, 0.1f, 0.6f}));
  AddBandage(m, {0.2f, -0.22f, 0.54f}, 0.34f);
  m.Add(kInk, Enamel, Box({0, -1.08f, 0}, {0.54f, 0.07f, 0.42f}, 0.04f));
  m.Add(kBlue, Glass, Lathe(Field({0, -1.14f}, {0.62f, 0.04f}, 0.04f), {0.3f, 0, 0.6f}));
  AddBolt(m, {0.96f, 0.72f, 0.1f}, 0.36f, -22);
  AddBolt(m, {-0.98f, 0.34f, 0.1f}, 0.3f, 24);
  pose = {.turn = 26, .pitch = 14, .lean = -5};
}

void OldGarden(Model& m, Pose& pose) {
  // The piece broken out is a jagged plate, deep enough to go through the whole pot, on the right
  // side only.
  m.Add("#E27A4E", Enamel,
        Cut(Lathe(Outline({{0, -1}, {0.46f, -1}, {0.66f, -0.28f}, {0, -0.28f}}, 0.05f)),
            Plate(Outline({{0.16f, 0}, {0.28f, -0.5f}, {0.42f, -0.42f}, {0.66f, -0.78f}, {1, 0}}, 0.02f), 2),
            0.02f));
  m.Add("#7A4B30", Matte, Egg({-0.06f, -0.34f, 0}, {0.52f, 0.16f, 0.5f}));
  for (float side : {-1.f, 1.f}) {
    // The stem bends at top and droops to tip. The flower is placed from tip, so it follows when
    // the stem changes.
    const Vector3 top{side * 0.34f, 0.66f, 0}, tip{side * 0.86f, 0.2f, 0.1f};
    m.Add("#A9A23C", Matte, Join(Rod({0, -0.3f, 0}, top, 0.07f), Rod(top, tip, 0.07f, 0.05f), 0.08f));
    m.Add(side < 0 ? "#E9A6B8" : "#F0B25A", Enamel,
          Join(Egg(tip - Vector3{0, 0.12f, 0}, {0.2f, 0.24f, 0.2f}), Ball(tip - Vector3{0, 0.36f, 0}, 0.08f),
               0.1f));
    m.Add("#B9AE48", Matte,
          Turned(Egg({side * 0.3f, 0, 0.1f}, {0.26f, 0.1f, 0.08f}), {0, 0, side * -34}, {0, 0, 0}));
  }
  pose = {.turn = 16, .pitch = 14};
}

const Things table{{{"old_lamp", OldLamp},
                     {"old_floor", OldFloor},
                     {"old_wallpaper", OldWallpaper},
                     {"old_siding", OldSiding},
                     {"old_countertop", OldCountertop},
                     {"old_cupboard", OldCupboard},
                     {"old_bath", OldBath},
                     {"old_roof", OldRoof},
                     {"old_paving", OldPaving},
                     {"old_door", OldDoor},
                     {"old_window", OldWindow},
                     {"old_fridge", OldFridge},
                     {"old_garden", OldGarden}}};

}  // namespace
}  // namespace content::things
