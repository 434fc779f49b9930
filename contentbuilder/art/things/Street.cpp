// The street of the title picture: toy houses with gardens, and hands that wave.
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// Half of its width and depth, the height of its walls, and how far the ridge lies above them.
struct Shell {
  // The middle of the floor: the walls rise from foot.y to foot.y + high.
  Vector3 foot;
  float wide, deep, high, rise;
  bool alongX = true;  // the ridge; else it runs towards the viewer
};

Solid Put(const Shell& shell, Solid solid) {
  // Parts are built around the origin with the ridge along x. The turn has to come before the
  // move, or it would swing the house around the origin.
  if (!shell.alongX) solid = Turned(std::move(solid), {0, 90, 0});
  return Moved(std::move(solid), shell.foot);
}

// Rows of thick shingles, each a little over the next one.
Solid Shingles(float half, float run, float rise) {
  constexpr int kRows = 5;
  // The factor 57.3 turns radians into degrees.
  const float slope = std::hypot(run, rise), angle = std::atan2(rise, run) * 57.3f;
  Solid all;
  for (int i = 0; i < kRows; ++i) {
    // The middle of each row, as a part of the way down: 0.1, 0.3, 0.5, 0.7 and 0.9.
    const float down = (float(i) + 0.5f) / kRows;
    // Half a row is 0.62 of the distance between rows, so a row is 1.24 of it long and overlaps
    // its neighbours. Five degrees more than the slope make the rows read as steps.
    Solid row = Moved(Turned(Box({}, {half, 0.045f, slope / kRows * 0.62f}, 0.035f), {angle + 5, 0, 0}),
                      {0, rise * (1 - down) + 0.03f, run * down});
    // An empty Solid tests false, so the first row starts the chain without a Join.
    all = all ? Join(std::move(all), std::move(row)) : std::move(row);
  }
  // Only the slope towards +z was built; half a turn adds the other one.
  return Join(all, Turned(all, {0, 180, 0}));
}

void AddShell(Model& m, const Shell& s, const char* wall, const char* roof) {
  // Gables and roof are made with the ridge along x, so width and depth change roles when it runs
  // towards the viewer. The box of the walls is already in final axes, which is why it is only
  // moved and does not go through Put.
  const float across = s.alongX ? s.deep : s.wide, along = s.alongX ? s.wide : s.deep;
  m.Add(wall, Matte, Moved(Box({0, s.high / 2, 0}, {s.wide, s.high / 2, s.deep}, 0.02f), s.foot));
  // The gable starts 0.02 below the top of the walls, so no slit shows between them.
  m.Add(wall, Matte,
        Put(s,
            Turned(Plate(Outline({{-across, s.high - 0.02f}, {across, s.high - 0.02f}, {0, s.high + s.rise}}),
                         along, 0.01f),
                   {0, 90, 0})));
  // The roof keeps its slope but runs 22 percent further down to form eaves. Lowering it by the
  // same share of the rise keeps the ridge at high + rise and lets the slope still pass over the
  // top edge of the wall. With a rise of 0.56 that is about 0.12.
  const float over = 1.22f;
  m.Add(roof, Matte,
        Put(s, Moved(Shingles(along + 0.1f, across * over, s.rise * over),
                     {0, s.high - s.rise * (over - 1), 0})));
  m.Add(roof, Matte,
        Put(s, Moved(Rod({-along - 0.06f, s.rise + 0.05f, 0}, {along + 0.06f, s.rise + 0.05f, 0}, 0.05f),
                     {0, s.high, 0})));
}

// In the wall that faces the viewer, or in the one on the right.
void AddWindow(Model& m, Vector3 at, float wide, float high, bool onRight = false) {
  auto Pane = [&](float grow, float out) {
    Vector3 half{wide + grow, high + grow, out};
    // On the right wall the width runs along z and the thickness along x.
    if (onRight) std::swap(half.x, half.z);
    return Box(at, half, 0.015f);
  };
  // Frame, pane and bars stand out by 0.035, 0.045 and 0.055, so each shows in front of the last.
  // `at` has to lie on the face of the wall.
  m.Add(kPaper, Matte, Pane(0.05f, 0.035f));
  m.Add("#FFE9A8", Glow, Pane(0, 0.045f));
  const float bar = 0.016f;
  Solid bars = onRight ? Join(Box(at, {0.055f, high, bar}, 0), Box(at, {0.055f, bar, wide}, 0))
                       : Join(Box(at, {bar, high, 0.055f}, 0), Box(at, {wide, bar, 0.055f}, 0));
  m.Add(kPaper, Matte, std::move(bars));
}

void AddFlowers(Model& m, Vector3 at, float wide) {
  m.Add(kWood, Matte, Box(at, {wide, 0.05f, 0.06f}, 0.02f));
  constexpr const char* colors[] = {kCoral, kGold, "#FF9DB4"};
  // The count is rounded down: a box with `wide` 0.16 gets two flowers, at -0.08 and 0.08 from its
  // middle.
  const int count = int(wide / 0.06f);
  for (int color = 0; color < 3; ++color) {
    Solid row;
    // Each colour takes every third flower, so the colours alternate along the box.
    for (int i = color; i < count; i += 3) {
      Solid one =
          Ball(at + Vector3{-wide + wide * 2 * (float(i) + 0.5f) / float(count), 0.08f, 0.02f}, 0.055f);
      row = row ? Join(std::move(row), std::move(one)) : std::move(one);
    }
    // With fewer than three flowers a colour has none, and its empty row must not be added.
    if (row) m.Add(colors[color], Matte, std::move(row));
  }
}

void AddDoor(Model& m, Vector3 foot, const char* color) {
  // Frame, door and knob stand out further in turn, so `foot` has to lie on the face of the wall,
  // at the ground.
  m.Add(kPaper, Matte, Box(foot + Vector3{0, 0.22f, 0}, {0.16f, 0.25f, 0.03f}, 0.02f));
  m.Add(color, Enamel, Box(foot + Vector3{0, 0.21f, 0}, {0.12f, 0.21f, 0.05f}, 0.03f));
  m.Add(kGold, Metal, Ball(foot + Vector3{0.07f, 0.2f, 0.06f}, 0.025f));
  m.Add("#D9CDB8", Matte, Box(foot + Vector3{0, 0.03f, 0.1f}, {0.2f, 0.04f, 0.12f}, 0.02f));
}

void AddChimney(Model& m, Vector3 foot) {
  // The stack reaches 0.06 below `foot`, so that it sinks into the sloping roof.
  m.Add("#D8603F", Matte, Box(foot + Vector3{0, 0.2f, 0}, {0.09f, 0.26f, 0.09f}, 0.02f));
  m.Add(kPaper, Matte, Box(foot + Vector3{0, 0.47f, 0}, {0.12f, 0.035f, 0.12f}, 0.02f));
}

void AddGarden(Model& m, float wide) {
  // The lawn is a flat disc of radius one, stretched to an oval. Its top is at -0.96, so the
  // houses, which stand at -1, are sunk a little into it.
  m.Add("#8CC45C", Matte,
        Scaled(Lathe(Field({0.5f, -1.03f}, {0.5f, 0.07f}, 0.06f)), {wide, 1, wide * 0.72f}));
}

// Needs at least one ball, since the joined solid is handed to the model without a check.
void AddBushes(Model& m, const std::vector<std::pair<Vector3, float>>& balls) {
  Solid all;
  for (const auto& [at, radius] : balls) {
    Solid one = Ball(at, radius);
    all = all ? Join(std::move(all), std::move(one), 0.04f) : std::move(one);
  }
  m.Add("#5FA843", Matte, std::move(all));
}

// One view for the three houses, so that they appear at the same scale and angle.
constexpr Pose kView{
    .width = 416, .height = 416, .turn = 26, .pitch = 12, .view = {-1.35f, -1.32f, 2.7f, 2.7f}};

// With a cat on its roof.
void Cottage(Model& m, Pose& pose) {
  AddGarden(m, 1.2f);
  AddShell(m, {{0, -1, -0.05f}, 0.82f, 0.5f, 0.62f, 0.56f}, kCream, kTeal);
  // A front wing with its ridge towards the viewer. Its face is at 0.3 + 0.34 = 0.64, the z of the
  // door and the window above it; when a shell changes, they have to follow.
  AddShell(m, {{-0.3f, -1, 0.3f}, 0.36f, 0.34f, 0.62f, 0.42f, false}, kCream, kTeal);
  AddDoor(m, {-0.3f, -1, 0.64f}, kCoral);
  AddWindow(m, {-0.3f, -0.22f, 0.64f}, 0.08f, 0.08f);
  AddWindow(m, {0.42f, -0.66f, 0.45f}, 0.17f, 0.15f);
  AddFlowers(m, {0.42f, -0.9f, 0.52f}, 0.24f);
  AddWindow(m, {0.82f, -0.66f, -0.05f}, 0.16f, 0.15f, true);
  AddChimney(m, {0.5f, -0.02f, -0.2f});
  AddBushes(
      m, {{{0.78f, -0.9f, 0.62f}, 0.15f}, {{-0.86f, -0.9f, 0.4f}, 0.17f}, {{-0.72f, -0.94f, 0.58f}, 0.12f}});
  // The ridge is at -1 + 0.62 + 0.56 = 0.18, and the body reaches 0.12 below this point, so the
  // cat sits right on it. Its head, ears, tail and eyes are placed from here too.
  const Vector3 cat{0.02f, 0.3f, -0.05f};
  m.Add(
      "#5B5560", Matte,
      Join(Join(Egg(cat, {0.09f, 0.12f, 0.1f}), Ball(cat + Vector3{0, 0.17f, 0.05f}, 0.085f), 0.03f),
           Join(Rod(cat + Vector3{-0.05f, 0.22f, 0.05f}, cat + Vector3{-0.065f, 0.28f, 0.05f}, 0.025f, 0.01f),
                Join(Rod(cat + Vector3{0.05f, 0.22f, 0.05f}, cat + Vector3{0.065f, 0.28f, 0.05f}, 0.025f,
                         0.01f),
                     Rod(cat + Vector3{0.08f, -0.06f, -0.02f}, cat + Vector3{0.2f, 0.1f, 0}, 0.025f)))));
  m.Draw(kGold, Join(Circle({cat.x - 0.03f, cat.y + 0.18f}, 0.016f),
                     Circle({cat.x + 0.03f, cat.y + 0.18f}, 0.016f)));
  pose = kView;
}

void Tower(Model& m, Pose& pose) {
  AddGarden(m, 1.16f);
  AddShell(m, {{-0.1f, -1, -0.1f}, 0.6f, 0.5f, 1.12f, 0.5f, false}, "#FBC3B4", "#E4574A");
  // The round tower shares the centre 0.5, 0.28 with its ring, cone and ball, which are stacked on
  // top of it. Its windows lie 0.29 from that centre, just within the radius of 0.3.
  m.Add("#FBC3B4", Matte, Moved(Lathe(Field({0, 0}, {0.3f, 0.72f}, 0.02f)), {0.5f, -0.3f, 0.28f}));
  m.Add(kPaper, Matte, Moved(Lathe(Field({0, 0}, {0.34f, 0.04f}, 0.02f)), {0.5f, 0.42f, 0.28f}));
  m.Add("#E4574A", Matte,
        Moved(Lathe(Outline({{0, 0}, {0.42f, 0}, {0.2f, 0.34f}, {0, 0.74f}}, 0.03f)), {0.5f, 0.46f, 0.28f}));
  m.Add(kGold, Metal, Ball({0.5f, 1.24f, 0.28f}, 0.05f));
  AddDoor(m, {-0.34f, -1, 0.4f}, kTeal);
  for (float y : {-0.62f, -0.04f}) {
    AddWindow(m, {0.5f, y, 0.57f}, 0.09f, 0.15f);
    AddWindow(m, {0.79f, y, 0.28f}, 0.08f, 0.15f, true);
  }
  AddWindow(m, {-0.34f, -0.1f, 0.4f}, 0.14f, 0.15f);
  AddFlowers(m, {-0.34f, -0.32f, 0.46f}, 0.2f);
  AddWindow(m, {-0.1f, 0.3f, 0.4f}, 0.08f, 0.08f);
  AddBushes(m,
            {{{0.06f, -0.9f, 0.6f}, 0.14f}, {{0.86f, -0.92f, 0.5f}, 0.13f}, {{-0.84f, -0.88f, 0.3f}, 0.17f}});
  pose = kView;
}

void TownHouse(Model& m, Pose& pose) {
  AddGarden(m, 1.1f);
  AddShell(m, {{0, -1, -0.1f}, 0.6f, 0.52f, 1.1f, 0.46f}, "#FFD983", "#2C7F9E");
  // The dormer stands on the level where the walls end, -1 + 1.1 = 0.1, and its face at z 0.48 is
  // 0.06 in front of the house.
  AddShell(m, {{0, 0.1f, 0.22f}, 0.19f, 0.26f, 0.16f, 0.2f, false}, "#FFD983", "#2C7F9E");
  AddWindow(m, {0, 0.17f, 0.48f}, 0.08f, 0.07f);
  for (float x : {-0.34f, 0.34f}) {
    AddWindow(m, {x, -0.2f, 0.42f}, 0.11f, 0.15f);
    AddFlowers(m, {x, -0.42f, 0.48f}, 0.16f);
  }
  AddWindow(m, {0.34f, -0.68f, 0.42f}, 0.13f, 0.16f);
  AddDoor(m, {-0.28f, -1, 0.42f}, kPaper);
  // The awning tilts about a line on the face of the wall, z 0.42, so its back stays at the wall
  // while the front slopes.
  m.Add(kCoral, Matte,
        Turned(Box({-0.28f, -0.46f, 0.54f}, {0.24f, 0.03f, 0.16f}, 0.03f), {18, 0, 0},
               {-0.28f, -0.46f, 0.42f}));
  for (float y : {-0.68f, -0.2f}) AddWindow(m, {0.6f, y, -0.1f}, 0.13f, 0.15f, true);
  AddChimney(m, {-0.36f, 0.2f, -0.2f});
  AddBushes(
      m, {{{0.2f, -0.92f, 0.62f}, 0.11f}, {{0.46f, -0.92f, 0.58f}, 0.13f}, {{-0.74f, -0.9f, 0.4f}, 0.15f}});
  pose = kView;
}

const Things table{{{"home_cottage", Cottage}, {"home_tower", Tower}, {"home_town", TownHouse}}};

}  // namespace
}  // namespace content::things
