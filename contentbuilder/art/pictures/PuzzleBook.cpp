// Pictures to take apart and put together again, "images-large/puzzle_<number>": a home of clay at a
// beautiful hour, with something to know each piece by.
#include <fmt/format.h>

#include <array>
#include <cmath>

#include "contentbuilder/Files.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Garden.h"
#include "contentbuilder/art/clay/Stage.h"
#include "contentbuilder/art/things/Things.h"
#include "engine/base/Random.h"

namespace content::pictures {

using namespace clay;

namespace {

// Models small landscapes from solids, functions that tell how far a point lies from a surface and
// are below zero inside it, and makes PNGs of them. AddPuzzles turns each entry of kPictures into
// a recipe; when it runs, Compose fills a Model and a Pose from the entry and Photograph makes the
// image. Compose begins with the sky and needs the ground before whatever stands on it. MakeHome
// builds the house as a model around its own origin, which Compose then sizes and places. Draw
// paints on what was added before it, so those calls have to keep their order.
constexpr auto kSnow = "#EDF2FC";

// ---- The home

struct Paints {
  // Colours as text that isn't owned here; the scenes fill them from literals and constants, which
  // last as long as the program.
  const char *wall, *roof, *dark, *door, *shutter;
};

// Which of the tiles that lie side by side, each row half a tile aside, and the place on it.
constexpr float kTileWide = 0.15f, kTileLong = 0.125f;
struct TileAt {
  float column, row, x, z;
};
TileAt FindTile(const Vector3& p, float row) {
  // Odd rows are moved by 0.075, and abs gives rows below zero the same shift. For x 0.2 in row 1,
  // (0.2 - 0.075) / 0.15 is 0.83 and rounds to column 1, which leaves x at -0.025.
  const float shift = std::fmod(std::abs(row), 2.f) * kTileWide / 2,
              column = std::round((p.x - shift) / kTileWide);
  return {column, row, p.x - shift - column * kTileWide, p.z - row * kTileLong};
}

// A slope that falls from the ridge towards the viewer; each tile has a round end and lies on the next one.
Solid Tiles(float half, float length) {
  const Solid slope = Box({0, 0.02f, length / 2}, {half, 0.075f, length / 2 + 0.03f}, 0.03f);
  auto Away = [](const Vector3& p) {
    const float first = std::round(p.z / kTileLong);
    float nearest = 9;
    // A tile reaches 0.2 back from its middle and about 0.07 forward, more than the 0.125 between
    // rows, so the rows on both sides can cover the point too.
    for (float row : {first - 1, first, first + 1}) {
      const TileAt at = FindTile(p, row);
      // Behind the middle of the tile z counts as 0, which gives straight sides; in front of it
      // the distance makes a half circle. The tilt of 0.16 lifts the front: on the next row the
      // same point has a z smaller by 0.125, so that tile is 0.02 lower there and slips under this
      // one.
      const float end = std::hypot(at.x, std::max(at.z, 0.f)) - kTileWide * 0.47f,
                  thick = std::abs(p.y - 0.025f - 0.16f * at.z) - 0.02f;
      nearest = std::min(nearest, std::max({end, thick, -at.z - 0.2f}));
    }
    // The tilt makes the thickness grow about 1.3 percent faster than a true distance, and 0.8
    // more than makes up for that. Taking away 0.006 swells the tiles a little.
    return 0.8f * nearest - 0.006f;
  };
  return Join(Meet(Solid(Away), slope, 0.01f),
              Box({0, -0.02f, length / 2}, {half, 0.03f, length / 2}, 0.02f));
}

// Some have been burnt darker than others.
float IsDarkTile(const Vector3& p) {
  // The sine scatters the dark tiles but gives the same answer for a tile each time: column 3 of
  // row 0 has sin(38.7), about 0.84, and is dark, while column 0 has 0. The results -1 and 1 say
  // inside or outside, not a distance.
  const TileAt at = FindTile(p, std::round(p.z / kTileLong));
  return std::sin(12.9f * at.column + 5.3f * at.row) > 0.7f ? -1.f : 1.f;
}

// Described from its ridge: half is half the width along the ridge, length runs down the slope,
// and turn swings it about the upright axis after it has been tilted by fall.
struct Slope {
  Vector3 ridge;
  float half, length, fall, turn = 0;  // degrees
};

// A plump pillow on the upper part of a slope, with a wavy lip.
Solid Pillow(const Slope& s) {
  Solid snow = Box({0, 0.08f, 0.1f * s.length}, {s.half + 0.01f, 0.06f, 0.13f * s.length}, 0.055f);
  // One lip for every 0.11 of half: 0.5 gives four, at x -0.375, -0.125, 0.125 and 0.375. With
  // half below 0.11 there are none, and the division by lips isn't reached.
  const int lips = int(s.half / 0.11f);
  for (int i = 0; i < lips; ++i) {
    const float x = s.half * (2 * (float(i) + 0.5f) / float(lips) - 1);
    snow =
        Join(snow,
             Egg({x, 0.085f, (0.23f + 0.07f * std::sin(2.3f * float(i))) * s.length}, {0.14f, 0.055f, 0.13f}),
             0.05f);
  }
  return snow;
}

void AddSlope(Model& m, const Slope& s, const Paints& paints, bool hasSnow) {
  // Tiles, dark spots and snow are made with the ridge at the origin and go through the same three
  // steps, so they stay on each other. Tilting has to come before turning, and both before moving,
  // while the ridge still lies at the origin.
  auto There = [&](Solid solid) {
    return Moved(Turned(Turned(std::move(solid), {s.fall, 0, 0}), {0, s.turn, 0}), s.ridge);
  };
  m.Add(paints.roof, Matte, There(Tiles(s.half, s.length)));
  m.Draw(paints.dark, There(Solid(IsDarkTile)));
  if (hasSnow) m.Add(kSnow, Matte, There(Pillow(s)));
}

Solid Boards(const Solid& wall) {
  return [=](const Vector3& p) {
    constexpr float high = 0.095f;
    // Goes from 0 at the foot of a board to nearly 1 at its top, and floor keeps that true below
    // zero: y -0.05 gives 0.47. Adding it to the distance draws the wall in by up to 0.011, so
    // that each board juts out over the one below.
    const float up = p.y / high - std::floor(p.y / high);
    return wall(p) + 0.011f * up;
  };
}

void AddWindow(Model& m, Vector3 at, Vector2 half, const Paints& paints, bool hasShutters = true) {
  // The window is measured from the middle of its glass, and half is half the size of the glass.
  // The layers reach further forward one by one, 0.03 for the frame, 0.036 for the glass and 0.045
  // for the bars, or the later ones would be hidden.
  m.Add(kPaper, Matte, Box(at, {half.x + 0.04f, half.y + 0.04f, 0.03f}, 0.012f));
  m.Add(kPaper, Matte, Box(at + Vector3{0, -half.y - 0.05f, 0.03f}, {half.x + 0.07f, 0.022f, 0.05f}, 0.012f));
  m.Add("#FFD873", Glow, Box(at, {half.x, half.y, 0.036f}, 0.01f));
  m.Draw("#FFF3B8", Circle({at.x, at.y - half.y * 0.3f}, half.x * 1.1f), half.x);
  m.Add(kPaper, Matte,
        Join(Box(at, {0.011f, half.y, 0.045f}, 0.004f), Box(at, {half.x, 0.011f, 0.045f}, 0.004f)));
  if (hasShutters)
    for (float side : {-1.f, 1.f})
      m.Add(paints.shutter, Enamel,
            Boards(Box(at + Vector3{side * (half.x + 0.1f), 0, 0.01f}, {0.052f, half.y + 0.03f, 0.026f},
                       0.014f)));
}

void AddFlowerBox(Model& m, Vector3 at, float half) {
  m.Add("#B9784A", Matte, Box(at, {half, 0.04f, 0.05f}, 0.014f));
  const char* colors[] = {"#5FA843", kCoral, "#FFD24A", "#FF9DC0"};
  const int count = int(half / 0.026f);
  for (int color = 0; color < 4; ++color) {
    std::vector<Solid> tufts;
    // Green takes every second place and each flower colour every fourth, beginning at its own
    // index: of ten places green has 0, 2, 4, 6 and 8, and the next colour 1, 5 and 9. Flowers are
    // smaller, higher and nearer to the viewer than the leaves.
    for (int i = color; i < count; i += color ? 4 : 2)
      tufts.push_back(
          Ball(at + Vector3{-half + half * 2 * (float(i) + 0.5f) / float(count),
                            color ? 0.085f + 0.02f * float(i % 3) : 0.05f, color ? 0.035f : 0.01f},
               color ? 0.034f : 0.055f));
    m.Add(colors[color], Matte, All(tufts, 0.01f));
  }
}

// With a lamp beside it, and two steps.
void AddDoor(Model& m, const Vector3& foot, const char* color) {
  auto At = [&](float x, float y, float z) { return foot + Vector3{x, y, z}; };
  m.Add(kPaper, Matte, Box(At(0, 0.33f, 0), {0.18f, 0.33f, 0.03f}, 0.02f));
  m.Add(color, Enamel, Box(At(0, 0.31f, 0.01f), {0.14f, 0.3f, 0.04f}, 0.03f));
  m.Add("#FFD873", Glow, Disc(At(0, 0.46f, 0.04f), 0.06f, 0.016f, 0.01f));
  m.Add(kGold, Metal, Ball(At(0.1f, 0.28f, 0.07f), 0.024f));
  m.Add("#E2D3BC", Matte,
        Join(Box(At(0, 0.03f, 0.12f), {0.24f, 0.03f, 0.14f}, 0.02f),
             Box(At(0, 0, 0.22f), {0.3f, 0.03f, 0.16f}, 0.02f)));
  m.Add("#FFF0B0", Glow, Ball(At(0.27f, 0.55f, 0.08f), 0.036f));
  m.Add("#4A3B3A", Metal,
        Join(Rod(At(0.27f, 0.6f, 0.08f), At(0.27f, 0.6f, 0), 0.012f),
             Disc(At(0.27f, 0.59f, 0.08f), 0.032f, 0.03f, 0.01f)));
}

struct Look {
  Paints paints;
  float upper = 0;  // height of the floor above the first
  bool isChristmas = false;
};

// Somebody is stuck in the chimney.
void AddLegs(Model& m, const Vector3& chimney) {
  for (float side : {-1.f, 1.f}) {
    // The legs rise from the top of the chimney and spread by side. Along the shin from knee to
    // toe, the white cuff covers the first fifth and the boot begins at two fifths.
    const Vector3 hip = chimney + Vector3{0.05f * side, 0, 0},
                  knee = hip + Vector3{0.05f * side, 0.2f, 0.02f},
                  toe = knee + Vector3{0.02f * side, 0.14f, 0};
    m.Add(kRed, Matte, Rod(hip, knee, 0.062f));
    m.Add(kSnow, Matte, Rod(knee, knee + (toe - knee) * 0.2f, 0.08f));
    m.Add(kInk, Enamel,
          Join(Rod(knee + (toe - knee) * 0.4f, toe, 0.062f),
               Rod(toe, toe + Vector3{0.11f * side, 0.03f, 0.03f}, 0.058f), 0.03f));
  }
}

Model MakeHome(const Look& look) {
  Model m;
  const Paints& paints = look.paints;
  // The heights hang on upper: 0 puts the eaves at -0.3 and the ridge at 0.42, and 0.56 lifts them
  // to 0.26 and 0.98. The foot stays at -1.
  const float eaves = look.upper - 0.3f, ridge = eaves + 0.72f, gable = eaves + 0.6f;
  constexpr float foot = -1, deep = -1.05f, left = -0.42f;  // its walls reach into the ground
  m.Add(paints.wall, Matte,
        Boards(Box({0, (deep + eaves) / 2, -0.1f}, {0.95f, (eaves - deep) / 2, 0.5f}, 0.01f)));
  m.Add(paints.wall, Matte,
        Boards(Plate(Outline({{left - 0.4f, deep},
                              {left - 0.4f, eaves + 0.05f},
                              {left, eaves + 0.5f},
                              {left + 0.4f, eaves + 0.05f},
                              {left + 0.4f, deep}}),
                     0.4f, 0.01f, 0.25f)));
  // At 47 degrees a length of 0.98 drops about 0.72, the height of the ridge over the eaves;
  // change one and the others must follow. The main roof has just this front slope.
  AddSlope(m, {{0, ridge, -0.1f}, 1.06f, 0.98f, 47}, paints, look.isChristmas);
  m.Add(look.isChristmas ? kSnow : paints.roof, Matte,
        Rod({-1.06f, ridge + 0.03f, -0.1f}, {1.06f, ridge + 0.03f, -0.1f}, 0.06f));
  for (float side : {-1.f, 1.f}) {
    // Turned by 90 degrees either way, the slope falls to the left or right, and its width along
    // the ridge becomes depth.
    AddSlope(m, {{left, gable, 0.24f}, 0.5f, 0.68f, 46, side * 90}, paints, look.isChristmas);
    m.Add(kPaper, Matte,
          Rod({left, gable - 0.03f, 0.72f}, {left + side * 0.48f, gable - 0.53f, 0.72f}, 0.035f));
  }
  AddWindow(m, {left, gable - 0.42f, 0.66f}, {0.08f, 0.1f}, paints, false);
  // Without the upper floor, eaves - 0.32 would be -0.62, the height of the window beside the
  // door, and these two would run into it.
  if (look.upper > 0) {
    AddWindow(m, {0.24f, eaves - 0.32f, 0.41f}, {0.1f, 0.14f}, paints);
    AddWindow(m, {0.7f, eaves - 0.32f, 0.41f}, {0.1f, 0.14f}, paints);
  }
  AddDoor(m, {left, foot, 0.66f}, paints.door);
  AddWindow(m, {0.46f, -0.62f, 0.41f}, {0.2f, 0.17f}, paints);
  AddFlowerBox(m, {0.46f, -0.88f, 0.48f}, 0.26f);
  if (look.isChristmas) {  // along all of its eaves
    std::array<std::vector<Solid>, 4> bulbs;
    size_t count = 0;
    // The count runs on from string to string, so the colours keep taking turns. Both ends get a
    // bulb: 6 steps hang 7, and steps must not be 0 because it divides.
    auto Hang = [&](const Vector3& from, const Vector3& to, int steps) {
      for (int i = 0; i <= steps; ++i)
        bulbs[count++ % 4].push_back(Ball(from + (to - from) * (float(i) / float(steps)), 0.042f));
    };
    Hang({0.2f, eaves, 0.6f}, {1.04f, eaves, 0.6f}, 6);
    for (float side : {-1.f, 1.f})
      Hang({left, gable - 0.05f, 0.78f}, {left + side * 0.5f, gable - 0.57f, 0.78f}, 5);
    const char* colors[] = {"#FF5A4A", "#FFD23F", "#3FC46A", "#4FA8FF"};
    for (size_t i = 0; i < 4; ++i) m.Add(colors[i], Enamel, All(bulbs[i]));
  }
  const Vector3 chimney{0.6f, ridge + (look.isChristmas ? 0.14f : 0.34f), -0.25f};  // its top
  m.Add("#C4684A", Matte, Box(chimney - Vector3{0, 0.31f, 0}, {0.1f, 0.3f, 0.1f}, 0.015f));
  m.Add("#E9DCC8", Matte, Box(chimney, {0.13f, 0.035f, 0.13f}, 0.02f));
  if (look.isChristmas) {
    AddLegs(m, chimney);
    Put(m, Thing("gift"), {.at = {0.42f, ridge - 0.24f, 0.5f}, .size = 0.17f, .turn = 16});
    Put(m, Thing("star"), {.at = {left, gable + 0.14f, 0.74f}, .size = 0.15f});
  }
  return m;
}

// ---- What is around it

struct Hour {
  const char *high, *low, *glow, *sun;  // the sky above, above the hills, and around the sun
  Leaves hills;                         // the farthest first, and the meadow
  Leaves leaves;
  const char *path, *blossoms;
  Light light;
  bool isNight = false;
};

void AddSky(Model& m, const Hour& hour) {
  constexpr Vector2 sun{-0.9f, 0.5f};
  m.Add(hour.high, Glow, Box({0, 0, 0.01f}, {2, 2, 0.02f}, 0));
  m.Draw(hour.low, Field({0, -1.2f}, {3, 2}), 1.0f);
  if (hour.isNight) {
    // The fixed seed repeats the same stars on each run; another number or order of calls would
    // move them.
    engine::Random random(7);
    std::vector<Solid> stars;
    for (int i = 0; i < 90; ++i)
      stars.push_back(
          Circle({random.Float(-1.4f, 1.4f), random.Float(0.1f, 1.1f)}, random.Float(0.003f, 0.009f)));
    m.Draw("#FFF6D8", All(stars), 0.003f);
  }
  m.Draw(hour.glow, Circle(sun, 0.9f), 0.9f);
  m.Draw(hour.sun, Circle(sun, 0.26f), 0.16f);
  m.Draw(hour.sun, Circle(sun, 0.12f), 0.012f);
}

// Two rows of hills, each painted lighter along its top.
void AddHills(Model& m, const Hour& hour) {
  auto AddRow = [&](const char* color, const std::vector<Vector3>& tops, float z) {  // x, y and how wide
    std::vector<Solid> hills, lit;
    for (const Vector3& top : tops) {
      hills.push_back(Egg({top.x, top.y - 0.7f, z}, {top.z, 0.7f, 0.03f}));
      // Scaled stretches the middle along with the circle, so it is divided by the same factors
      // first and lands on the hill.
      lit.push_back(Scaled(Circle({top.x / top.z, (top.y - 0.7f) / 0.7f}, 1), {top.z, 0.7f, 1}));
    }
    m.Add(color, Glow, All(hills, 0.1f));
    // Taking out the same outline shrunk by 0.26 leaves a rim along the edge for the light.
    m.Draw(hour.glow, Cut(All(lit), Grown(All(lit), -0.26f)), 0.5f);
  };
  AddRow(hour.hills[0], {{-0.9f, 0.12f, 1.1f}, {0.95f, 0.26f, 1}}, 0.06f);
  AddRow(hour.hills[1], {{-1.1f, -0.04f, 0.9f}, {0.2f, -0.1f, 0.8f}, {1.2f, 0.06f, 0.8f}}, 0.14f);
}

// Far away, so that there is something to look for on each side.
struct Sight {
  const char* thing;
  float x, y, size;
};
constexpr Sight kSights[] = {{"home_tower", -1.14f, 0.1f, 0.16f},
                             {"house", -0.88f, 0.07f, 0.12f},
                             {"pine", -1.3f, 0.07f, 0.13f},
                             {"pine", -1, 0.05f, 0.1f},
                             {"lighthouse", 1.2f, 0.3f, 0.17f}};

void AddSights(Model& m, const Hour& hour) {
  for (const Sight& sight : kSights)
    Put(m, Thing(sight.thing),
        {.at = {sight.x, sight.y, 0.2f}, .size = sight.size, .turn = 10, .haze = 0.4f, .air = hour.hills[0]});
}

void AddCat(Model& m, const Vector3& foot, float size, const char* fur) {
  // The numbers are for a cat of size 1, and At scales the places from the foot; radii must be
  // multiplied by size one by one. With size 0.17 the head, 0.84 up, sits about 0.14 above the
  // foot.
  auto At = [&](float x, float y, float z) { return foot + Vector3{x, y, z} * size; };
  std::vector<Solid> cat{Egg(At(0, 0.34f, 0), Vector3{0.27f, 0.36f, 0.27f} * size),
                         Ball(At(0, 0.84f, 0.06f), 0.27f * size)};
  for (float side : {-1.f, 1.f}) {
    cat.push_back(
        Rod(At(side * 0.15f, 0.98f, 0.06f), At(side * 0.21f, 1.2f, 0.06f), 0.09f * size, 0.02f * size));
    cat.push_back(Egg(At(side * 0.12f, 0.05f, 0.24f), Vector3{0.1f, 0.08f, 0.14f} * size));
  }
  cat.push_back(Rod(At(0.2f, 0.08f, 0), At(0.5f, 0.16f, 0), 0.07f * size));
  cat.push_back(Rod(At(0.5f, 0.16f, 0), At(0.56f, 0.46f, 0), 0.07f * size, 0.05f * size));
  m.Add(fur, Matte, All(cat, 0.05f * size));
  const Vector3 face = At(0, 0.84f, 0);
  m.Draw(kPaper,
         Join(Circle({face.x, face.y - 0.1f * size}, 0.1f * size),
              Circle({face.x, face.y - 0.4f * size}, 0.13f * size)),
         0.02f * size);
  m.Draw(kInk,
         Join(Circle({face.x - 0.1f * size, face.y + 0.03f * size}, 0.035f * size),
              Circle({face.x + 0.1f * size, face.y + 0.03f * size}, 0.035f * size)),
         0.01f * size);
}

void AddBalloon(Model& m, const Vector3& at, float size) {
  auto Stripe = [at](int which) -> Solid {
    return [=](const Vector3& p) {
      // Adding 3.15 keeps the angle above zero, as a negative remainder would match no stripe.
      // Slices of 0.524, about 30 degrees, make twelve round the balloon: straight ahead gives
      // 3.15 / 0.524, slice 6, whose remainder 0 is the paper stripe. Remainder 2 stays coral.
      return int(std::floor((std::atan2(p.x - at.x, p.z - at.z) + 3.15f) / 0.524f)) % 3 == which ? -1.f : 1.f;
    };
  };
  m.Add(kCoral, Enamel,
        Join(Ball(at, 0.5f * size), Rod(at, at + Vector3{0, -0.62f, 0} * size, 0.4f * size, 0.14f * size),
             0.1f * size));
  m.Draw(kPaper, Stripe(0));
  m.Draw("#FFC94A", Stripe(1));
  for (float x : {-0.1f, 0.1f})
    m.Add("#8A5A38", Matte,
          Rod(at + Vector3{x, -0.7f, 0.06f} * size, at + Vector3{x * 0.8f, -0.98f, 0.06f} * size,
              0.012f * size));
  m.Add("#C08850", Matte,
        Box(at + Vector3{0, -1.06f, 0} * size, Vector3{0.14f, 0.11f, 0.12f} * size, 0.03f * size));
}

struct Stand {
  const char* thing;
  float x, z, size, turn = 0;
};

struct Picture {
  Hour hour;
  Look home;
  const char* cat;
  std::vector<Stand> things;
};

void AddPath(Model& m, const Solid& ground, const char* color) {
  std::vector<Solid> stones;
  for (int i = 0; i < 7; ++i) {
    // Goes from 0 at the first stone to 1 at the seventh; the path winds from x -0.2, z 1.18 to
    // about x -0.05, z 1.58, with half widths growing from 0.08 to 0.11.
    const float way = float(i) / 6;
    stones.push_back(
        Egg(OnGround(ground, -0.2f - 0.07f * std::sin(4 * way) + 0.1f * way * way, 1.18f + 0.4f * way),
            {0.08f + 0.03f * way, 0.016f, 0.032f}));
  }
  m.Add(color, Matte, All(stones));
}

void Compose(const Picture& picture, Model& m, Pose& pose) {
  const Hour& hour = picture.hour;
  AddSky(m, hour);
  AddCloud(m, {0.06f, 0.7f, 0.12f}, 0.8f);
  AddCloud(m, {-0.6f, 0.44f, 0.12f}, 0.62f);
  AddBalloon(m, {0.76f, 0.78f, 0.4f}, 0.27f);
  Put(m, Thing("plane"), {.at = {-1.02f, 0.78f, 0.3f}, .size = 0.17f, .turn = 10});
  AddHills(m, hour);
  AddSights(m, hour);
  // The same solid is shown as the meadow and handed to OnGround for the places of things, so
  // whatever stands on it follows when its shape changes.
  const Solid ground =
      Join(Box({0, -0.94f, 1}, {2, 0.3f, 0.6f}, 0.1f), Egg({0, -0.8f, 0.7f}, {1.3f, 0.34f, 0.5f}), 0.3f);
  m.Add(hour.hills[2], Matte, ground);
  AddPath(m, ground, hour.path);
  // The home's foot is at -1 in its own model, so lifting it by 0.97 of its size instead of all of
  // it sinks it slightly into the ground.
  auto Stands = [&](Model thing, const Stand& s) {
    Put(m, std::move(thing),
        {.at = OnGround(ground, s.x, s.z) + Vector3{0, 0.97f * s.size, 0}, .size = s.size, .turn = s.turn});
  };
  // A taller home is made smaller: upper 0.56 brings the size from 0.67 down to about 0.56. The
  // name is left out because Stands reads just the place, size and turn.
  Stands(MakeHome(picture.home), {"", 0.02f, 0.75f, 0.67f - 0.19f * picture.home.upper, 8});
  AddLeafyTree(m, OnGround(ground, 1.04f, 0.8f), 0.7f, hour.leaves, 3);
  AddLeafyTree(m, OnGround(ground, -1.08f, 0.7f), 0.5f, hour.leaves, 5);
  AddBush(m, OnGround(ground, -0.7f, 1), 0.13f, hour.leaves[0], hour.blossoms, 1);
  AddBush(m, OnGround(ground, 0.66f, 1.1f), 0.11f, hour.leaves[0], hour.blossoms, 2);
  AddFence(m, ground, -1.45f, -0.46f, 1.42f);
  AddFence(m, ground, 0.24f, 1.45f, 1.42f);
  AddCat(m, OnGround(ground, 0.1f, 1.36f), 0.17f, picture.cat);
  for (const Stand& s : picture.things) Stands(Thing(s.thing), s);
  // The view has the proportions of the image, as 2.7 / 1.8 and 960 / 640 are both 1.5, so change
  // them together.
  pose = {.width = 960,
          .height = 640,
          .turn = 0,
          .pitch = 15,
          .view = {-1.35f, -1.01f, 2.7f, 1.8f},
          .light = hour.light};
}

// The index becomes the number in the file name, and the first entry is the television's picture
// as well, so new scenes belong at the end if the present names are to stay.
const std::vector<Picture> kPictures{
    // Evening
    {{.high = "#86B8E8",
      .low = "#FFD2A4",
      .glow = "#FFE6A8",
      .sun = "#FFF8DC",
      .hills = {"#DDBBC4", "#C4C98A", "#93BE50"},
      .leaves = {"#4C8A3C", "#69A843", "#92C653"},
      .path = "#F0D3AC",
      .blossoms = "#FF8FB0",
      .light = {.sun = {1.02f, 0.74f, 0.42f},
                .sky = {0.47f, 0.47f, 0.60f},
                .ground = {0.50f, 0.36f, 0.28f},
                .aside = 46,
                .height = 34}},
     {{.wall = "#FFE9CC", .roof = "#2FA79B", .dark = "#25948C", .door = kCoral, .shutter = "#4C8FB0"}},
     "#F2A04A",
     {{"mailbox", 0.42f, 1.5f, 0.13f, 10},
      {"sunflower", -0.92f, 1.2f, 0.17f},
      {"sunflower", -1.12f, 1.16f, 0.19f},
      {"tulip", 0.9f, 1.3f, 0.1f},
      {"tulip", 1.05f, 1.32f, 0.1f},
      {"flower_pink", 1.2f, 1.3f, 0.11f},
      {"flower_white", 0.76f, 1.3f, 0.1f}}},
    // A morning in spring
    {{.high = "#7CC4EE",
      .low = "#E4F6F4",
      .glow = "#FFF6D2",
      .sun = "#FFFDF0",
      .hills = {"#B4DCE0", "#B2DDA0", "#8CCB5C"},
      .leaves = {"#E87FA4", "#FF9DBB", "#FFC4D4"},
      .path = "#EFE0CC",
      .blossoms = "#FFFFFF",
      .light = {.sun = {0.86f, 0.78f, 0.62f},
                .sky = {0.5f, 0.56f, 0.64f},
                .ground = {0.46f, 0.42f, 0.34f},
                .aside = 42,
                .height = 42}},
     {{.wall = "#FDF6EA", .roof = "#F0705C", .dark = "#DD5C4C", .door = "#2FA79B", .shutter = "#5FB8AE"},
      0.56f},
     "#F8F0E4",
     {{"mailbox", 0.42f, 1.5f, 0.13f, 10},
      {"tulip", -0.9f, 1.24f, 0.13f},
      {"tulip", -1.06f, 1.22f, 0.14f},
      {"tulip", -1.22f, 1.24f, 0.13f},
      {"flower_yellow", 0.9f, 1.3f, 0.11f},
      {"flower_white", 1.06f, 1.3f, 0.11f},
      {"flower_blue", 1.22f, 1.3f, 0.11f}}},
    // An afternoon in autumn
    {{.high = "#8FB4D8",
      .low = "#FCE0B4",
      .glow = "#FFE3A0",
      .sun = "#FFF6D4",
      .hills = {"#D8B0A0", "#DDB070", "#B9AE52"},
      .leaves = {"#C9562C", "#EC7F2E", "#FFB347"},
      .path = "#E8CFA8",
      .blossoms = "#FFC94A",
      .light = {.sun = {1.0f, 0.74f, 0.44f},
                .sky = {0.46f, 0.46f, 0.56f},
                .ground = {0.52f, 0.38f, 0.28f},
                .aside = 50,
                .height = 36}},
     {{.wall = "#FFD98C", .roof = "#3F6E9C", .dark = "#355F8A", .door = "#B8443A", .shutter = "#FFF4E0"}},
     "#5B5560",
     {{"pumpkin", -0.74f, 1.5f, 0.12f, -10},
      {"pumpkin", -0.96f, 1.5f, 0.09f, 20},
      {"pumpkin", 0.46f, 1.5f, 0.1f, 14},
      {"sunflower", 0.92f, 1.24f, 0.16f},
      {"sunflower", 1.1f, 1.22f, 0.18f}}},
    // The first stars in summer
    {{.high = "#3568B4",
      .low = "#FFBE98",
      .glow = "#FFD79A",
      .sun = "#FFF8DC",
      .hills = {"#C49AB8", "#8FA88C", "#72AC54"},
      .leaves = {"#2F7A4E", "#479A52", "#74B85C"},
      .path = "#F0D3AC",
      .blossoms = "#FFB3D0",
      .light = {.sun = {0.92f, 0.66f, 0.48f},
                .sky = {0.42f, 0.46f, 0.64f},
                .ground = {0.48f, 0.36f, 0.34f},
                .aside = 46,
                .height = 36},
      .isNight = true},
     {{.wall = "#F2DCC8", .roof = "#7C62B8", .dark = "#6E55A6", .door = "#FFB83C", .shutter = "#5FA8B8"},
      0.56f},
     "#5B5560",
     {{"mailbox", 0.42f, 1.5f, 0.13f, 10},
      {"flower_white", -0.9f, 1.28f, 0.12f},
      {"flower_pink", -1.06f, 1.26f, 0.13f},
      {"flower_white", -1.22f, 1.28f, 0.12f},
      {"tulip", 0.9f, 1.3f, 0.1f},
      {"tulip", 1.05f, 1.32f, 0.1f}}},
    // Noon among lavender
    {{.high = "#5CB4EC",
      .low = "#D8F0F8",
      .glow = "#FFFBE4",
      .sun = "#FFFFFF",
      .hills = {"#B8B4E4", "#B49ADC", "#8CC85A"},
      .leaves = {"#3F8F56", "#5CAE5C", "#8ACB68"},
      .path = "#F4E4CC",
      .blossoms = "#A97BE0",
      .light = {.sun = {0.88f, 0.76f, 0.56f},
                .sky = {0.5f, 0.55f, 0.64f},
                .ground = {0.46f, 0.4f, 0.34f},
                .aside = 40,
                .height = 44}},
     {{.wall = "#BFE0EC", .roof = "#E8963C", .dark = "#D6842E", .door = "#8A5FC4", .shutter = "#FFFAF0"}},
     "#F8F0E4",
     {{"flower_purple", -0.72f, 1.32f, 0.12f},
      {"flower_purple", -0.9f, 1.26f, 0.13f},
      {"flower_purple", -1.06f, 1.3f, 0.12f},
      {"flower_purple", -1.22f, 1.26f, 0.13f},
      {"gnome", 0.46f, 1.5f, 0.13f, -10},
      {"flower_pink", 0.92f, 1.3f, 0.11f},
      {"flower_purple", 1.08f, 1.3f, 0.12f},
      {"flower_white", 1.24f, 1.3f, 0.11f}}},
    // Christmas
    {{.high = "#5C9BE0",
      .low = "#FFD0B0",
      .glow = "#FFE2B0",
      .sun = "#FFFBE6",
      .hills = {"#F0C4C8", "#E6D4EC", "#FFFAF6"},
      .leaves = {"#2F9468", "#55B584", "#FFFFFF"},
      .path = "#E8C8A8",
      .blossoms = "#E8483C",
      .light = {.sun = {0.96f, 0.72f, 0.52f},
                .sky = {0.48f, 0.53f, 0.68f},
                .ground = {0.5f, 0.42f, 0.42f},
                .aside = 46,
                .height = 38}},
     {{.wall = "#F0604A", .roof = "#2F9A8C", .dark = "#26877C", .door = "#FFC94A", .shutter = "#FFF4E0"},
      0,
      true},
     "#F2A04A",
     {{"snowman", 0.66f, 1.3f, 0.2f, -14},
      {"christmastree", -0.86f, 1.12f, 0.32f},
      {"gift", 0.98f, 1.34f, 0.1f, 20}}}};

// An evening in the country, on every television.
void AddTelevision(Recipes& recipes) {
  // The recipe may hold on to this reference because kPictures lives as long as the program.
  const Picture& evening = kPictures[0];
  recipes.push_back(
      {.name = "resources/art/television", .code = things::kCode, .make = [&evening](const Made&) {
         Model model;
         Pose pose;
         Compose(evening, model, pose);
         // Has to follow Compose, which sets the whole pose. The view keeps its width but loses
         // height at both ends, so that 2.7 / 1.485 matches 480 / 264.
         pose.width = 480, pose.height = 264;
         pose.view = {-1.35f, -0.86f, 2.7f, 1.485f};
         return MadeFiles{
             {"resources/art/television_picture.png", engine::EncodePng(Photograph(model, pose))},
             {"resources/art/television.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/television_picture"}}.dump()}};
       }});
}

void AddPuzzles(Recipes& recipes) {
  AddTelevision(recipes);
  for (size_t i = 0; i < kPictures.size(); ++i) {
    const std::string file = fmt::format("images-large/puzzle_{}.png", i);
    recipes.push_back({.name = file, .code = things::kCode, .standsAlone = true, .make = [=](const Made&) {
                         Model model;
                         Pose pose;
                         Compose(kPictures[i], model, pose);
                         return MadeFiles{{file, engine::EncodePng(Photograph(model, pose))}};
                       }});
  }
}

const RecipeBook puzzles{AddPuzzles};

}  // namespace
}  // namespace content::pictures
