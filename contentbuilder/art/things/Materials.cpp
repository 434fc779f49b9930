// What houses are built, tiled and painted with.
#include <cmath>

#include "contentbuilder/art/clay/Stage.h"

namespace content::things {

using namespace clay;

namespace {

void Wallpaper(Model& m, Pose& pose) {
  const Solid heart =
      Join(Mirrored(Circle({0.06f, 0.04f}, 0.08f)), Outline({{-0.11f, 0}, {0.11f, 0}, {0, -0.13f}}, 0.02f));
  m.Add("#BFE0CF", Matte, Box({0.22f, 0, 0}, {0.8f, 1, 0.05f}, 0.03f));
  for (int row = -2; row <= 2; ++row)
    for (int i = -1; i <= 2; ++i) {
      // Every other row is shifted by half a step of 0.44. "row & 1" is 1 for row -1 too, where
      // "row % 2" would be -1 and shift it the other way.
      Vector2 at{0.1f + 0.44f * float(i) - 0.22f * float(row & 1), 0.42f * float(row)};
      m.Draw(kCoral, Moved(heart, {at, 0}));
    }
  // The part still rolled up, at the left edge of the sheet, with a paper core that is 0.06 longer
  // at both ends.
  m.Add("#A9D2BE", Matte, Lathe(Field({}, {0.3f, 1}, 0.03f), {-0.66f, 0, 0.16f}));
  m.Add(kPaper, Matte, Lathe(Field({}, {0.17f, 1.06f}, 0.03f), {-0.66f, 0, 0.16f}));
  pose = {.turn = 24, .pitch = 20};
}

void Planks(Model& m, Pose& pose) {
  const char* woods[] = {"#B9793F", "#E3AE6E", "#CE9150"};
  for (int i = 0; i < 3; ++i) {
    // Turns of -18, -4 and 10 degrees fan the planks out. The pale ends need the same turn to stay
    // on their plank; they stand out of it by 0.02.
    Vector3 turn{0, 14 * float(i) - 18, 0};
    m.Add(woods[i], Matte, Turned(Box({0, -0.5f + 0.44f * float(i), 0}, {1.02f, 0.2f, 0.44f}, 0.06f), turn));
    m.Add("#F3D2A0", Matte,
          Turned(Mirrored(Box({1, -0.5f + 0.44f * float(i), 0}, {0.04f, 0.15f, 0.38f}, 0.03f)), turn));
  }
  pose = {.turn = 30, .pitch = 30};
}

// Tiles, stones and boards lie on a slab that is seen from above.
void AddSlab(Model& m, const char* color) {
  // The top is at y -0.11. What is laid on it has its middle only a little higher, at -0.08 or
  // -0.06, and so sinks in and leaves no gap below.
  m.Add(color, Matte, Box({0, -0.24f, 0}, {1.02f, 0.13f, 1.02f}, 0.07f));
}

void Tiles(Model& m, Pose& pose) {
  AddSlab(m, "#CDBFAE");
  // Column is i % 3 and row i / 3. As a row has an odd number of tiles, i % 2 alone gives a
  // chequered pattern. The joints are 0.64 - 2 * 0.29 = 0.06 wide.
  for (int i = 0; i < 9; ++i)
    m.Add(i % 2 ? kPaper : kTeal, Enamel,
          Box({0.64f * float(i % 3 - 1), -0.08f, 0.64f * float(i / 3 - 1)}, {0.29f, 0.1f, 0.29f}, 0.05f));
  pose = {.turn = 38, .pitch = 40};
}

void Flooring(Model& m, Pose& pose) {
  AddSlab(m, "#96602F");
  const char* woods[] = {"#D99F62", "#E8B87C", "#C98A4C", "#DFA869"};
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 2; ++i) {
      // Two boards fill a row from -0.98 to 0.98 and meet at "split", which changes sides so that
      // the joints are staggered. In row 0 they run from -0.98 to -0.32 and on to 0.98. Taking
      // 0.015 off each half length leaves a joint of 0.03, the same as between rows.
      float split = row % 2 ? 0.36f : -0.32f, from = i ? split : -0.98f, to = i ? 0.98f : split;
      m.Add(woods[(row * 3 + i) % 4], Enamel,
            Box({(from + to) / 2, -0.08f, 0.49f * float(row) - 0.735f},
                {(to - from) / 2 - 0.015f, 0.1f, 0.23f}, 0.03f));
    }
  pose = {.turn = 38, .pitch = 40};
}

void Paving(Model& m, Pose& pose) {
  AddSlab(m, kLeaf);
  constexpr Vector3 stones[] = {{-0.54f, 0.4f, 0.52f}, {0.4f, 0.46f, 0.5f},     {-0.12f, 0.34f, -0.16f},
                                {0.66f, 0.3f, -0.3f},  {-0.72f, 0.25f, -0.22f}, {-0.5f, 0.32f, -0.74f},
                                {0.22f, 0.35f, -0.76f}};
  const char* greys[] = {"#D8CFC2", "#BFB4A8", "#E6DED2"};
  int i = 0;
  // Squeezing z to 0.86 makes the round stones oval. It would pull their places together as well,
  // so z is divided by 0.86 beforehand.
  for (const Vector3& stone : stones)  // their width stands in the place of their height
    m.Add(
        greys[i++ % 3], Matte,
        Scaled(Lathe(Field({}, {stone.y, 0.1f}, 0.07f), {stone.x, -0.06f, stone.z / 0.86f}), {1, 1, 0.86f}));
  pose = {.turn = 38, .pitch = 40};
}

void Bricks(Model& m, Pose& pose) {
  // The mortar. Its half depth of 0.26 against 0.34 for the bricks lets the joints lie 0.08 deep.
  m.Add("#E9DCC6", Matte, Box({0, -0.04f, 0}, {0.96f, 0.8f, 0.26f}, 0.02f));
  const char* reds[] = {"#D8603F", "#E77A55", "#C9522F"};
  // Rows of three bricks, at x -0.68, 0 and 0.68, take turns with rows of two, at -0.34 and 0.34,
  // so each joint lies over the middle of a brick. The joints are 0.06 wide both ways.
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 3 - row % 2; ++i)
      m.Add(reds[(row + 2 * i) % 3], Matte,
            Box({0.68f * float(i) - (row % 2 ? 0.34f : 0.68f), -0.68f + 0.42f * float(row), 0},
                {0.31f, 0.18f, 0.34f}, 0.05f));
  pose = {.turn = 30, .pitch = 22};
}

// Boards that overlap, between two posts.
void Siding(Model& m, Pose& pose) {
  // Each board is tipped around its own middle, which brings its foot forward. Boards are 0.46
  // high but only 0.38 apart, so the foot covers the top of the one below.
  for (int i = 0; i < 5; ++i)
    m.Add(i % 2 ? "#7FB4D4" : "#8FC2E0", Enamel,
          Turned(Box({0, -0.76f + 0.38f * float(i), 0}, {0.9f, 0.23f, 0.07f}, 0.03f), {-12, 0, 0},
                 {0, -0.76f + 0.38f * float(i), 0}));
  m.Add(kPaper, Enamel, Mirrored(Box({0.96f, 0, 0.02f}, {0.13f, 1.06f, 0.17f}, 0.05f)));
  pose = {.turn = 28, .pitch = 12};
}

// Narrow boards below a rail.
void Paneling(Model& m, Pose& pose) {
  const char* woods[] = {"#E8B87C", "#D99F62"};
  // The boards are 0.4 wide and 0.4 apart, so they touch; the grooves between them come from their
  // rounded edges alone.
  for (int i = 0; i < 5; ++i)
    m.Add(woods[i % 2], Enamel, Box({0.4f * float(i) - 0.8f, -0.1f, 0}, {0.2f, 0.8f, 0.12f}, 0.06f));
  m.Add(kDarkWood, Enamel,
        Join(Box({0, 0.78f, 0.06f}, {1.08f, 0.13f, 0.24f}, 0.06f),
             Box({0, -0.94f, 0.04f}, {1.08f, 0.17f, 0.18f}, 0.05f)));
  pose = {.turn = 28, .pitch = 14};
}

void Roof(Model& m, Pose& pose) {
  auto Slope = [](Solid solid) { return Turned(solid, {-38, 0, 0}); };
  // Laid on the same slope as the tiles, this box cuts them off at x 1.04 on both sides. In the
  // other directions it is too large to touch them.
  const Solid edges = Slope(Box({}, {1.04f, 2, 1}, 0.04f));
  m.Add(kWood, Matte, Slope(Box({0, 0, -0.08f}, {1.02f, 0.84f, 0.06f}, 0.04f)));
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 4 + row % 2; ++i) {
      // Even rows have four tiles from x -0.78, odd rows five from -1.04. The outer ones of an odd
      // row reach 1.29 and are cut to about half a tile by "edges".
      Vector2 at{0.52f * float(i) - (row % 2 ? 1.04f : 0.78f), -0.6f + 0.44f * float(row)};
      Solid tile =
          Plate(Join(Circle(at, 0.25f), Field(at + Vector2{0, 0.2f}, {0.25f, 0.22f})), 0.08f, 0.05f, 0.06f);
      // The turn by 4 degrees is around the tile's own place and before the slope, so overlapping
      // rows do not lie in one plane.
      m.Add((row + i) % 2 ? kTeal : "#2CC4B5", Enamel,
            Meet(Slope(Turned(tile, {4, 0, 0}, {at, 0})), edges, 0.02f));
    }
  m.Add(kCoral, Enamel, Slope(Rod({-0.98f, 1.02f, 0.02f}, {0.98f, 1.02f, 0.02f}, 0.15f)));
  pose = {.turn = 26, .pitch = 14};
}

void Tap(Model& m, Pose& pose) {
  m.Add(kSteel, Metal, Lathe(Field({0, -0.96f}, {0.4f, 0.1f}, 0.06f), {-0.4f, 0, 0}));
  std::vector<Vector2> bow{{-0.4f, -0.9f}, {-0.4f, 0.3f}};
  // Half a circle around (0.1, 0.3) in twenty steps of 0.157: from (-0.4, 0.3), where the upright
  // pipe ends, over (0.1, 0.8) to (0.6, 0.3), from where the spout goes down.
  for (int i = 0; i <= 20; ++i)
    bow.push_back({0.1f - 0.5f * std::cos(float(i) * 0.157f), 0.3f + 0.5f * std::sin(float(i) * 0.157f)});
  bow.push_back({0.6f, 0.08f});
  // Half width and half depth are both 0.17 and the edges are rounded by 0.16, so the flat stroke
  // becomes a pipe that is almost round.
  m.Add(kSteel, Metal, Plate(Stroke(bow, 0.17f), 0.17f, 0.16f));
  m.Add(
      kCoral, Enamel,
      Join(Rod({-0.4f, -0.3f, 0}, {-0.4f, -0.24f, 0.42f}, 0.11f), Ball({-0.4f, -0.22f, 0.5f}, 0.17f), 0.05f));
  m.Add(kBlue, Glass,
        Join(Ball({0.6f, -0.56f, 0}, 0.21f), Rod({0.6f, -0.46f, 0}, {0.6f, -0.2f, 0}, 0.11f, 0.02f), 0.14f));
  pose = {.turn = 20, .pitch = 14};
}

void AddTin(Model& m, std::string_view label = kPaper) {
  m.Add(kSteel, Metal, Lathe(Field({0, -0.2f}, {0.66f, 0.66f}, 0.04f)));
  // The label is a band 0.02 wider than the tin. AddPaint puts its sign at the same place as the
  // house that is drawn on it here.
  m.Add(label, Enamel, Lathe(Field({0, -0.3f}, {0.68f, 0.34f}, 0.02f)));
  m.Draw("#E2CCA6", Moved(HouseSign(0.3f), {0, -0.3f, 0}));
  m.Add(kSteel, Metal, Lathe(Circle({0.66f, 0.46f}, 0.07f)));
}

void AddHandle(Model& m) {
  // Half a ring with an inner radius of 0.69, so that it clears the label at 0.68, tipped to the
  // front.
  m.Add(kSteel, Metal,
        Turned(Meet(Ring({}, 0.74f, 0.05f), Box({0, 1, 0}, {2, 1, 1}, 0)), {28, 0, 0}, {0, 0.3f, 0}));
}

void AddPaint(Model& m, std::string_view paint, Finish finish) {
  // The sign goes through the tin with a half depth of 0.74 and so stands 0.06 out of the label.
  m.Add(paint, finish, Plate(Moved(HouseSign(0.3f), {0, -0.3f, 0}), 0.74f, 0.02f));
  Solid drips = Lathe(Field({0, 0.46f}, {0.58f, 0.09f}, 0.06f));
  // Each drip ends about 0.72 from the axis, outside the tin's wall at 0.66, and so runs down over
  // the rim. The ball further in ties it to the pool on top, and one solid for all lets them flow
  // together.
  for (Vector3 drip : {Vector3{-0.5f, 0.04f, 0.52f}, {-0.26f, 0.26f, 0.68f}, {0.64f, 0.1f, 0.34f}})
    drips = Join(drips,
                 Join(Rod({drip.x, 0.5f, drip.z * 0.96f}, drip, 0.11f, 0.1f),
                      Ball({drip.x * 0.8f, 0.52f, drip.z * 0.8f}, 0.1f)),
                 0.08f);
  m.Add(paint, finish, drips);
}

void Paint(Model& m, Pose& pose) {
  AddTin(m);
  AddPaint(m, kCoral, Enamel);
  AddHandle(m);
  pose = {.turn = 20, .pitch = 24};
}

// Shared by PaintTin and WhitePaint: the two pictures are laid on each other, so angle and view
// must be the same to the last digit.
constexpr Pose kColoredTin{.turn = 20, .pitch = 24, .view = {-1, -1.13f, 2, 2}};

void PaintTin(Model& m, Pose& pose) {
  AddTin(m);
  pose = kColoredTin;
}

// Lies on that tin, and takes any colour in the game.
void WhitePaint(Model& m, Pose& pose) {
  AddTin(m);
  // Has to stand between the tin and the paint, so that it acts on the tin and not on the paint.
  m.LayBelow();
  AddPaint(m, "#FFFFFF", Enamel);
  pose = kColoredTin;
}

// Kinds of paint differ in their shine: a large wall mirrors the window across from it, and the glossier it
// is the less it blurs it. The best paint comes in stripes.
struct PaintKind {
  // "light" is the colour of the mirrored window, "paint" that of the wall.
  const char *paint, *light;
  // From 2, where the window dissolves into a soft glow, down to 0.02, where its edges are sharp.
  float blur;
  const char* stripes = nullptr;
};

void AddPaintedWall(Model& m, Pose& pose, const PaintKind& kind) {
  // Wall, skirting and floor are 12 wide while the view shows 3, so their ends stay out of the
  // picture.
  m.Add(kind.paint, Matte, Box({0, 0, -0.1f}, {6, 3, 0.12f}, 0));
  if (kind.stripes)
    for (int i = -4; i <= 11; ++i) m.Draw(kind.stripes, Field({0.44f * float(i), 0}, {0.11f, 3}), 0.01f);
  // Mirrored makes two panes and the copy 0.6 higher another two, with bars of 0.06 left between
  // them.
  const Solid pane = Mirrored(Field({0.29f, 0}, {0.26f, 0.27f}, 0.02f)),
              window = Join(pane, Moved(pane, {0, 0.6f, 0}));
  m.Draw(kind.light, Grown(Moved(Turned(window, {0, 0, -9}), {-0.86f, -0.1f, 0}), kind.blur / 2), kind.blur);
  m.Add(kPaper, Enamel, Box({0, -0.72f, 0.06f}, {6, 0.12f, 0.06f}, 0.03f));
  // The floor's top is at -0.94 + 0.1 = -0.84, where the skirting ends too. FurnishedWall and
  // Facade use that number for the feet of what they put there.
  m.Add("#D99F62", Enamel, Box({0, -0.94f, 0.8f}, {6, 0.1f, 1}, 0));
  pose = {.width = 768, .height = 512, .turn = 0, .pitch = 12, .view = {-1.5f, -1.1f, 3, 2}};
}

// Wall, facade, tin and roller all take this, so the painter's tools match what was painted.
constexpr const char* kFresh = "#FFD145";

// The painter is still there.
void AddPainter(Model& m) {
  // Built in a model of its own, so that Put can shrink, turn and place the tin as a whole.
  Model tin;
  AddTin(tin);
  AddPaint(tin, kFresh, Enamel);
  AddHandle(tin);
  Put(m, std::move(tin), {.at = {0.76f, -0.2f, 0.5f}, .size = 0.74f, .turn = 16});
  Model roller = Thing("roller");
  // Relies on the first part of the roller being the one that carries paint. The roller is a local
  // model, so the thing itself keeps its colour.
  roller.parts[0].color = engine::Color::Parse(kFresh).value();
  Put(m, std::move(roller), {.at = {-0.6f, 0.12f, 0.24f}, .size = 0.6f});
}

void FreshWall(Model& m, Pose& pose) {
  AddPaintedWall(m, pose, {kFresh, "#FFDE78", 2});
  AddPainter(m);
}

// Somebody lives there; "feet" is how far they are below the middle of what stands before it.
Things::Make FurnishedWall(const PaintKind& kind, const char* thing, float feet, float size) {
  // Captures by copy, as "kind" is a temporary in the table below and gone when this runs.
  return [=](Model& m, Pose& pose) {
    AddPaintedWall(m, pose, kind);
    Put(m, Thing("picture"), {.at = {0.02f, 0.5f, 0.12f}, .size = 0.3f});
    Put(m, Thing("pottedplant"), {.at = {-0.4f, -0.36f, 0.4f}, .size = 0.46f});
    // The feet are "feet" times "size" below the middle, so this puts them on the floor at -0.84.
    // For the rocking chair: 1.17 * 0.76 - 0.84 = 0.05 for its middle.
    Put(m, Thing(thing), {.at = {0.7f, feet * size - 0.84f, 0.5f}, .size = size, .turn = -24});
  };
}

// The boards of a house, each with its foot over the next one.
void AddFacade(Model& m, Pose& pose, const char* paint) {
  constexpr float board = 0.3f, slope = 0.24f;
  // Within a board the height runs from -0.15 to 0.15, and the slope makes of that a face from z
  // 0.056 at the foot to -0.016 at the top. At the next board it jumps back, which gives the
  // overlap. The factor 0.7 tempers the value, which is no exact distance near the jump.
  const Solid boards = [=](const Vector3& p) {
    return (p.z - 0.02f + slope * (p.y - board * std::round(p.y / board))) * 0.7f;
  };
  m.Add(paint, Matte, Meet(Box({0, 0, -0.1f}, {6, 3, 0.2f}, 0), boards));
  // As high as the floor in AddPaintedWall, so the painter and the feet in Facade fit here too.
  m.Add(kLeaf, Matte, Box({0, -0.94f, 0.8f}, {6, 0.1f, 1}, 0));
  pose = {.width = 768, .height = 512, .turn = 0, .pitch = 12, .view = {-1.5f, -1.1f, 3, 2}};
}

void FreshFacade(Model& m, Pose& pose) {
  AddFacade(m, pose, kFresh);
  AddPainter(m);
}

// With what stands in the garden before it.
Things::Make Facade(const char* paint, const char* thing, float feet, float size) {
  return [=](Model& m, Pose& pose) {
    AddFacade(m, pose, paint);
    Put(m, Thing("window"), {.at = {-0.5f, 0.18f, 0.12f}, .size = 0.56f});
    Put(m, Thing(thing), {.at = {0.7f, feet * size - 0.84f, 0.5f}, .size = size, .turn = -24});
  };
}

void Palette(Model& m, Pose& pose) {
  // The board is an oval with a bulge; the thumb hole is joined with a bite from the lower edge,
  // so it is open to that side.
  Solid board = Cut(Join(Scaled(Circle({}, 1), {1.08f, 0.82f, 1}), Circle({0.5f, 0.2f}, 0.6f), 0.2f),
                    Join(Circle({0.52f, -0.4f}, 0.17f), Circle({0.5f, -1}, 0.3f), 0.1f), 0.04f);
  m.Add(kWood, Enamel, Plate(board, 0.1f, 0.06f));
  const char* colors[] = {kRed, kGold, kLeaf, kBlue, kPurple};
  constexpr Vector2 places[] = {
      {-0.72f, -0.18f}, {-0.58f, 0.3f}, {-0.12f, 0.5f}, {0.4f, 0.5f}, {0.78f, 0.18f}};
  for (int i = 0; i < 5; ++i) m.Add(colors[i], Enamel, Egg({places[i], 0.12f}, {0.21f, 0.19f, 0.13f}));
  // Handle and tip start from the same point, and both lie at about z 0.3, in front of the blobs
  // of paint.
  m.Add(kTeal, Enamel, Rod({0.2f, -0.1f, 0.34f}, {-0.86f, -0.94f, 0.3f}, 0.06f, 0.09f));
  m.Add(kPaper, Matte, Rod({0.2f, -0.1f, 0.34f}, {0.42f, 0.07f, 0.34f}, 0.1f, 0.03f));
  pose = {.turn = 20, .pitch = 10};
}

void Saw(Model& m, Pose& pose) {
  std::vector<Vector2> blade{{-0.3f, 0.56f}, {1.16f, 0.26f}, {1.16f, -0.16f}};
  // Goes on along the lower edge from right to left, as an outline needs its corners in order.
  // Each tooth takes 0.16: for i = 0 from (1.1, -0.2) to (0.98, -0.36), then i = 1 starts at 0.94.
  for (int i = 0; i < 9; ++i) {
    float x = 1.1f - 0.16f * float(i);
    blade.push_back({x, -0.2f});
    blade.push_back({x - 0.12f, -0.36f});
  }
  m.Add(kSteel, Metal, Plate(Outline(blade, 0.02f), 0.09f, 0.03f));
  m.Add(kCoral, Enamel,
        Plate(Cut(Outline({{-1.14f, 0.5f}, {-0.22f, 0.68f}, {-0.08f, -0.4f}, {-0.9f, -0.58f}}, 0.14f),
                  Turned(Field({-0.62f, 0}, {0.16f, 0.2f}, 0.1f), {0, 0, 12}, {-0.62f, 0, 0}), 0.05f),
              0.22f, 0.12f));
  pose = {.turn = 16, .lean = -28};
}

void Ladder(Model& m, Pose& pose) {
  // The rails cover x 0.34 to 0.54, so the ends of the rungs at 0.4 vanish in them.
  m.Add(kGold, Enamel, Mirrored(Box({0.44f, 0, 0}, {0.1f, 1.2f, 0.1f}, 0.05f)));
  for (int i = 0; i < 5; ++i)
    m.Add(kWood, Enamel,
          Rod({-0.4f, -0.9f + 0.45f * float(i), 0}, {0.4f, -0.9f + 0.45f * float(i), 0}, 0.085f));
  pose = {.turn = 30, .pitch = 12, .lean = 16};
}

void Plug(Model& m, Pose& pose) {
  m.Add(kTeal, Enamel,
        Join(Lathe(Outline({{0, -0.36f}, {0.26f, -0.36f}, {0.5f, 0.1f}, {0.5f, 0.34f}, {0, 0.34f}}, 0.08f)),
             Rod({0, -0.3f, 0}, {0, -0.62f, 0}, 0.16f), 0.06f));
  m.Add(kSteel, Metal, Mirrored(Rod({0.22f, 0.3f, 0}, {0.22f, 0.86f, 0}, 0.1f)));
  m.Add(kInk, Enamel,
        Join(Rod({0, -0.6f, 0}, {0.06f, -0.94f, 0}, 0.08f), Rod({0.06f, -0.94f, 0}, {0.5f, -1.1f, 0}, 0.08f),
             0.1f));
  pose = {.turn = 22, .lean = 30};
}

void Logs(Model& m, Pose& pose) {
  // The logs just touch: with a radius of 0.43, the two below are 0.88 apart and the upper one is
  // 0.86 from each.
  for (Vector2 at : {Vector2{-0.44f, -0.4f}, {0.44f, -0.4f}, {0, 0.34f}}) {
    // A lathe stands upright; the turn lays the log along z, with its end at 0.9. The pale disc
    // reaches 0.93 and so shows before the bark.
    m.Add(kDarkWood, Matte, Moved(Turned(Lathe(Field({}, {0.43f, 0.9f}, 0.05f)), {90, 0, 0}), {at, 0}));
    m.Add("#F0C98F", Matte, Disc({at, 0.88f}, 0.35f, 0.05f, 0.03f));
    m.Draw("#D99F62", Moved(Cut(Circle({}, 0.24f), Circle({}, 0.18f)), {at, 0}));
    m.Draw("#D99F62", Moved(Circle({}, 0.08f), {at, 0}));
  }
  pose = {.turn = 34, .pitch = 18};
}

// The walls and facades ask for other things by name only when they are drawn, not while this
// table is built, so it does not matter which table is set up first.
const Things table{
    {{"wallpaper", Wallpaper},
     {"planks", Planks},
     {"tiles", Tiles},
     {"flooring", Flooring},
     {"paving", Paving},
     {"bricks", Bricks},
     {"siding", Siding},
     {"paneling", Paneling},
     {"roof", Roof},
     {"tap", Tap},
     {"paint", Paint},
     {"whitepaint", WhitePaint},
     {"painttin", PaintTin},
     {"paint_1", FreshWall},
     {"paint_2", FurnishedWall({"#5FD6A4", "#A6F0CF", 0.6f}, "rockingchair", 1.17f, 0.76f)},
     {"paint_3", FurnishedWall({"#48AEFF", "#A9DDFF", 0.2f}, "armchair", 0.87f, 0.84f)},
     {"paint_4", FurnishedWall({"#FF6274", "#FFFFFF", 0.02f}, "sofa", 0.87f, 0.62f)},
     {"paint_5", FurnishedWall({"#9A68EC", "#FFFFFF", 0.02f, "#B68DF6"}, "cupboard", 0.95f, 0.66f)},
     {"facade_1", FreshFacade},
     {"facade_2", Facade("#48AEFF", "wateringcan", 0.8f, 0.6f)},
     {"facade_3", Facade("#FF6274", "mailbox", 1.32f, 0.62f)},
     {"facade_4", Facade("#5FD6A4", "gnome", 1.1f, 0.62f)},
     {"facade_5", Facade("#9A68EC", "door", 1.23f, 0.7f)},
     {"palette", Palette},
     {"saw", Saw},
     {"ladder", Ladder},
     {"plug", Plug},
     {"logs", Logs}}};

}  // namespace
}  // namespace content::things
