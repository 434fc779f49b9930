// Houses with flat roofs, on which people live too.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/HouseParts.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Snow.h"

namespace content::exteriors {
namespace {

constexpr std::string_view kCedar = "#C08955", kIron = "#4B5054";

Shape Parasol() {
  constexpr float radius = 1.7f, high = 2.5f, rim = 1.9f;
  Shape parasol;
  parasol.Of(kTrim).Cylinder({}, 0.06f, 2.2f, 6);
  for (int i = 0; i < 8; ++i) {
    const float from = 0.7854f * float(i), to = from + 0.7854f;
    parasol.Of(i % 2 ? kTrim : "#FF6F5E");
    for (float way : {1.f, -1.f}) {
      FaceToward(parasol,
                 {{0, high, 0},
                  {radius * std::cos(from), rim, radius * std::sin(from)},
                  {radius * std::cos(to), rim, radius * std::sin(to)}},
                 {0, way, 0});
    }
  }
  return parasol;
}

// On flat roofs, which one looks upon in towns: boards with a pergola, at home in each season.
Shape TerraceFromAfar(float wide, float deep) {
  Shape terrace;
  Plate(terrace, {-wide, -deep, wide, deep}, 0.04f, "#D9A066");
  Plate(terrace, {-0.6f * wide, -0.75f * deep, 0.9f * wide, 0.75f * deep}, 0.07f, "#FFF1DA");
  terrace.Of("#2FA69B").Box({0.35f * wide, 0.1f, -0.9f}, {0.35f * wide + 0.9f, 0.45f, 0.9f});
  const float middle = -0.3f * wide, half = 0.38f * wide;
  for (int i = 0; i < 5; ++i) {
    const float x = middle + half * (0.5f * float(i) - 1);
    terrace.Of(kTrim).Box({x - 0.11f, 1.7f, -1.4f}, {x + 0.11f, 1.86f, 1.4f});
  }
  for (const float z : {-1.1f, 1.1f}) {
    terrace.Of("#B9794A").Box({middle - half, 1.5f, z - 0.1f}, {middle + half, 1.7f, z + 0.1f});
    for (const float x : {middle - half, middle + half})
      terrace.Box({x - 0.1f, 0, z - 0.1f}, {x + 0.1f, 1.6f, z + 0.1f});
  }
  return terrace;
}

// A fire in a bowl, and two logs to sit on.
Shape Brazier() {
  Shape fire;
  for (float turn : {0.f, 2.1f, 4.2f})
    fire.Of(kIron).Beam({0.55f * std::cos(turn), 0, 0.55f * std::sin(turn)},
                        {0.3f * std::cos(turn), 0.5f, 0.3f * std::sin(turn)}, 0.08f, 0.08f);
  fire.Lathe({0, 0.4f, 0}, Profile{{0, 0}, {0.45f, 0.1f}, {0.7f, 0.4f}, {0, 0.34f}}, 14);
  for (float side : {-0.2f, 0.2f})
    fire.Of("#8A5A3C").Beam({-0.42f, 0.82f, side}, {0.42f, 0.82f, -side}, 0.16f, 0.16f);
  constexpr std::array<Vector2, 4> flame = {{{0.2f, 0}, {0.27f, 0.22f}, {0.13f, 0.55f}, {0, 0.85f}}};
  fire.Of("#FF8A3C").Lathe({0, 0.8f, 0}, flame, 10);
  for (const Vector3& at : {Vector3{0.24f, 0.78f, 0.14f}, {-0.22f, 0.78f, 0.16f}, {0.02f, 0.78f, -0.26f}})
    fire.Of("#FFC845").Lathe(at, Profile{{0.14f, 0}, {0.16f, 0.16f}, {0, 0.5f}}, 8);
  for (float x : {-1.5f, 1.5f}) {
    fire.Of("#A9744A").Cylinder({x, 0, 0.3f}, 0.36f, 0.5f, 12);
    fire.Of("#E0503F").Cylinder({x, 0.5f, 0.3f}, 0.38f, 0.1f, 12);
  }
  return fire;
}

// Whatever a flat roof is made of, it lies there in long strips, with seams between them. Its edges are
// smooth.
void LayInStrips(House& house) {
  constexpr float row = 0.155f;  // of the texture, where each has nothing but its sides
  for (Part& part : house.out.roofing.parts)
    for (size_t i = 0; i < part.corners.size() && part.material == kRoof; ++i) {
      const bool isEdge = IsNarrow(&part.corners[i - i % 3]);
      part.corners[i].uv = {isEdge ? row : part.corners[i].position.z / kTextureSpan, row};
    }
}

// Between the windows at the driveway, dark before the pale wall.
void AddCypress(House& house, float z, float tall) {
  constexpr float wide = 0.42f;
  const Vector3 foot{house.area.right + wide + 0.08f, kLawn, z};
  Shape tree;
  tree.Of(kShrub).Lathe({},
                        Profile{{0.6f * wide, 0.05f},
                                {wide, 0.25f * tall},
                                {0.9f * wide, 0.55f * tall},
                                {0.5f * wide, 0.85f * tall},
                                {0, tall}},
                        10);
  tree.Shade(0, 0.9f * tall, 0.62f);
  house.out.pillars.Add(tree, foot);
}

void HangPlants(House& house, const Vector3& from, const Vector3& to) {
  constexpr float step = 0.55f;
  const int count = int((to - from).Length() / step);
  std::vector<Lump> lumps;
  for (int i = 0; i <= count; ++i) {
    const float wave = 0.5f + 0.5f * std::sin(2.2f * float(i) + from.x), wide = 0.4f + 0.12f * wave;
    const Vector3 at = engine::Lerp(from, to, float(i) / float(count));
    lumps.push_back({at, {wide, 0.3f + 0.08f * wave, wide}});
    if (i % 2) lumps.push_back({at - Vector3{0, 0.3f + 0.15f * wave, 0}, {0.32f, 0.36f + 0.1f * wave, 0.3f}});
  }
  Shape leaves;
  AddFoliage(leaves, lumps, *Color::Parse("#7DB84C"), house.isFar ? 6 : 10, false);
  Shape& kept = house.isFar ? house.out.pillars : house.out.porch;  // by whoever lives there
  kept.Add(leaves);
  if (!house.isFar) AddBlossoms(kept, leaves, *Color::Parse("#FFB3C4"), 0.12f, 7);
}

// In a golden frame, between plants in pots.
void FrameDoor(House& house) {
  constexpr float half = 1.05f, thick = 0.32f, deep = 0.26f, high = 2.72f;
  const Vector3 foot{house.door.x, 0, house.area.front};
  Shape& p = house.out.pillars;
  p.Of(house.style.accent).Box(foot + Vector3{-half, high - thick, 0}, foot + Vector3{half, high, deep});
  for (float side : {-half, half - thick})
    p.Box(foot + Vector3{side, 0, 0}, foot + Vector3{side + thick, high, deep});
  for (float side : {-1.6f, 1.6f})
    house.out.care.Add(PottedPlant(side > 0 ? 9 : 5, 1.3f), foot + Vector3{side, 0, 0.6f});
}

// In front of a modern living room, under a thin roof.
void AddTerrace(House& house) {
  constexpr float roof = 2.95f, post = 2.8f;
  const Area& area = house.area;
  const Area terrace{0.4f, area.front, 8.3f, area.front + 2.4f};
  const float left = terrace.left, right = terrace.right, front = terrace.front;
  Shape& p = house.out.pillars;
  p.Of("#CFC8BC").Box({left, kLawn, terrace.back}, {right, 0, front});
  house.before.push_back(terrace);
  Steps(p, {house.door.x, 0, front}, 2.4f, -kLawn, kStepStone);
  house.stepsEnd = front + 0.6f;
  Slab(house.out.roofing,
       {{left, roof, front}, {right, roof, front}, {right, roof, terrace.back}, {left, roof, terrace.back}},
       0.16f, kRoof, house.style.trim);
  if (!house.isFar) {  // at its other end the stones carry it, so that the door is free to see
    const float from = left + 0.1f, to = house.door.x - 1.3f, z = front - 0.1f;
    p.Of(kCedar).SoftBox({from, 2.9f, z - 0.35f}, {to, 3.25f, z + 0.2f}, 0.04f);
    house.perch = {from + 1, 3.15f, z};
    HangPlants(house, {from + 0.4f, 3.35f, z}, {to - 0.4f, 3.35f, z});
  }
  const float corner = left + 0.2f;
  p.Of(house.style.trim).Box({corner - 0.06f, 0, front - 0.26f}, {corner + 0.06f, post, front - 0.14f});
  for (float x = corner; x < left + 1.5f && !house.isFar; x += 0.18f)
    p.Of("#B98152").Box({x, 0, front - 0.25f}, {x + 0.08f, post, front - 0.15f});
  if (!house.isFar) FrameDoor(house);
}

// As long as the low wing.
void AddRaisedBed(House& house) {
  constexpr float left = 10;
  const float right = house.area.right - 0.3f, back = house.area.front, front = back + 0.95f;
  Shape& p = house.out.pillars;
  house.before.push_back({left, back, right, front});
  p.Of("#E8E3DA").SoftBox({left, kLawn, back + 0.15f}, {right, 0.15f, front}, 0.05f);
  for (float x = left + 0.4f; x < house.area.right - 0.6f; x += 0.75f)
    (house.isFar ? p : house.out.porch)
        .Add(DrawShrub(house, unsigned(x * 10), 0.6f), {x, 0.05f, back + 0.55f});
}

// One half of a modern house, below a roof of its own.
struct Wing {
  Area area;
  float atLeft, atRight;  // how high its roof is there
  float left, right;      // where it ends

  float At(float x) const { return atLeft + (atRight - atLeft) * (x - area.left) / area.Width(); }
};
constexpr float kWingRoof = 0.3f, kWingEaves = 0.7f;

void AddWing(House& house, const Wing& wing) {
  constexpr float sheet = 1, seam = 0.05f;
  constexpr std::array rafters = {0.2f,  2.72f, 5.18f, 7.7f, 10.3f,
                                  11.6f, 12.9f, 14.2f, 15.5f};  // between windows
  const Area& a = wing.area;
  const float left = wing.left, right = wing.right, front = a.front + kWingEaves, back = a.back - kWingEaves;
  Shape &w = house.out.walls, &roofing = house.out.roofing;
  w.Of(kWall);
  for (float z : {a.back, a.front})
    FaceToward(w,
               {{a.left, 3, z},
                {a.left, wing.atLeft - kWingRoof, z},
                {a.right, wing.atRight - kWingRoof, z},
                {a.right, 3, z}},
               {0, 0, z - a.MiddleZ()});
  for (float x : {a.left, a.right}) {
    const float top = wing.At(x) - kWingRoof;
    FaceToward(w, {{x, 3, a.back}, {x, top, a.back}, {x, top, a.front}, {x, 3, a.front}},
               {x - a.MiddleX(), 0, 0});
  }
  const std::vector<Vector3> top{{left, wing.At(left), front},
                                 {right, wing.At(right), front},
                                 {right, wing.At(right), back},
                                 {left, wing.At(left), back}};
  if (house.isFar) return Slab(roofing, top, kWingRoof, kRoof, house.style.trim);
  ThickRoof(roofing, top, {true, true, true, true}, kRoof, house.style.trim);
  for (float x : rafters) {
    if (x < a.left || x > a.right) continue;
    const float y = wing.At(x) - 0.66f;
    house.out.siding.Of(kCedar).Beam({x, y, a.front}, {x, y, front - 0.12f}, 0.2f, 0.24f);
  }
  for (float z = std::ceil(back + 0.3f); z < front - 0.2f; z += sheet)
    roofing.Of(kRoof).Beam({left + 0.1f, wing.At(left + 0.1f) + seam, z},
                           {right - 0.1f, wing.At(right - 0.1f) + seam, z}, seam, 2 * seam);
}

// Below both roofs, and from the higher one on the lower.
void ShadeWings(House& house, const Wing& high, const Wing& low) {
  constexpr float out = 0.03f, below = 1.3f, lift = 0.04f, wide = 2.6f;
  const Area& area = house.area;
  auto Under = [&](const Vector3& from, const Vector3& to) {
    const Vector3 down{0, -below, 0};
    SoftStrip(house.out.shade, from, to, to + down, from + down);
  };
  const float side = low.atRight - kWingRoof, split = low.area.left, end = split + wide,
              front = area.front + kWingEaves, back = area.back - kWingEaves;
  Under({area.right + out, side, area.front}, {area.right + out, side, area.back});
  Under({area.left, high.atLeft - kWingRoof, area.front + out},
        {split, high.atRight - kWingRoof, area.front + out});
  SoftStrip(house.out.shade, {split, low.At(split) + lift, front}, {split, low.At(split) + lift, back},
            {end, low.At(end) + lift, back}, {end, low.At(end) + lift, front});
}

// The sun heats their water.
void AddSolarPanels(House& house, const Wing& wing) {
  constexpr float wide = 1.7f, front = 6.4f, back = 4;
  Shape& p = house.out.pillars;
  for (float x : {10.4f, 12.4f, 14.4f}) {
    if (x + wide > house.area.right) continue;
    Slab(p,
         {{x, wing.At(x) + 0.25f, front},
          {x + wide, wing.At(x + wide) + 0.25f, front},
          {x + wide, wing.At(x + wide) + 0.95f, back},
          {x, wing.At(x) + 0.95f, back}},
         0.12f, "#3F78AE", kTrim);
    auto At = [&](float along, float up) {
      const float right = x + wide * along;
      return Vector3{right, wing.At(right) + 0.27f + 0.7f * up, front + (back - front) * up};
    };
    p.Of("#9CCBE8");
    for (float along : {0.33f, 0.67f}) p.Beam(At(along, 0), At(along, 1), 0.05f, 0.02f);
    if (house.isFar) continue;
    for (float up : {0.25f, 0.5f, 0.75f}) p.Beam(At(0, up), At(1, up), 0.05f, 0.02f);
  }
}

// Beside the door, around the corner, and all along the low wing.
void AddWoodenWalls(House& house, const Wing& wing) {
  const Area& area = house.area;
  const float split = wing.area.left, board = house.isFar ? area.right - split : 0.33f,
              z = area.front + 0.026f;
  house.out.siding.Of(kSiding).Box({house.door.x + 0.75f, 0, area.front},
                                   {split + 0.1f, 3, area.front + 0.1f});
  house.out.siding.Box({area.left - 0.1f, 0, 7}, {area.left, 3, area.front + 0.1f});
  unsigned number = 0;
  for (float x = split + 1.1f; x < area.right; x += board) {
    const float right = std::min(x + board, area.right);
    FaceToward(
        house.out.walls.Of(++number % 2 ? kCedar : "#B47D4B"),
        {{x, 0, z}, {right, 0, z}, {right, wing.At(right) - kWingRoof, z}, {x, wing.At(x) - kWingRoof, z}},
        {0, 0, 1});
  }
  house.lasting.push_back({{8, 0, houseDepth}, {area.right, 5, houseDepth + 1}});
}

// Its plants hang over the parapet, at the front beside the gable.
void AddHangingGarden(House& house) {
  constexpr float top = 4.5f, out = 0.22f;
  const float right = house.area.right + out, front = house.area.front + out;
  for (const auto& [from, to] : {std::pair{Vector3{0.2f, top, front}, Vector3{2.7f, top, front}},
                                 {{house.width - 2.7f, top, front}, {right, top, front}},
                                 {{right, top, front - 0.5f}, {right, top, front - 3.4f}},
                                 {{right, top, 1.6f}, {right, top, 4.6f}}}) {
    HangPlants(house, from, to);
  }
}

// With a tank for all that grows there. Only where somebody lives, a parasol is open, or a fire burns.
void AddRoofGarden(House& house) {
  constexpr float deck = 3.85f;
  const Vector3 tank{2.7f, deck, 3.4f};
  const int sides = house.isFar ? 8 : 16;
  Shape& r = house.out.pillars;
  for (float x : {-0.75f, 0.75f})
    for (float z : {-0.75f, 0.75f})
      r.Of(kIron).Beam(tank + Vector3{x, 0, z}, tank + Vector3{x * 0.8f, 1.3f, z * 0.8f}, 0.14f, 0.14f);
  r.Of("#C08B5C").Lathe(tank + Vector3{0, 1.25f, 0}, Profile{{0, 0}, {1.25f, 0}, {1.15f, 1.7f}}, sides);
  r.Of(house.style.accent)
      .Lathe(tank + Vector3{0, 2.9f, 0}, Profile{{1.1f, 0}, {1.4f, 0}, {0, 0.95f}}, sides);
  if (!house.isFar)
    for (float y : {1.5f, 2.05f, 2.6f})
      r.Of("#7E5A40").Lathe(
          tank + Vector3{0, y, 0},
          Profile{{1.2f, 0}, {1.29f - 0.05f * y / 3, 0.02f}, {1.29f - 0.05f * y / 3, 0.1f}, {1.18f, 0.12f}},
          sides);
  // The staircase to the roof garden.
  const Area hut{house.width - 4.2f, 1.4f, house.width - 0.9f, 5.2f};
  house.out.walls.Of(kWall).Box({hut.left, deck - 0.05f, hut.back}, {hut.right, 6.2f, hut.front});
  if (house.isFar)
    FlatRoof(house.out.roofing, {.area = hut, .eave = 6.2f, .overhang = 0.25f}, 0);
  else
    HipRoof(house.out.roofing,
            {.area = hut, .eave = 6.2f, .rise = 1.3f, .overhang = 0.4f, .isHipped = true, .isThick = true});
  AddWindow(house, {1.9f, 1.9f, 0.05f, 2}, {hut.MiddleX(), deck, hut.front});
  if (house.isFar) {
    r.Add(DrawShrub(house, 1, 0.9f), {2.4f, deck, 10.9f});
    r.Add(TerraceFromAfar(3, 1.9f), {7.4f, deck, 8.5f});
    return;
  }
  for (float x : {0.9f, 2.4f, 10.1f}) r.Add(PottedPlant(unsigned(x), 1.4f), {x, deck, 10.9f});
  for (float x : {0.8f, 5.8f}) r.Of(kIron).Cylinder({x, deck, 7.6f}, 0.05f, 2.4f, 6);
  for (int i = 1; i < 10; ++i) {
    const float share = float(i) / 10;
    r.Of("#FFDF8E").Ball({0.8f + 5 * share, 6.2f - 1.6f * share * (1 - share), 7.6f}, {0.09f, 0.11f, 0.09f},
                         5);
  }
  Shape used = Parasol().Moved({8.6f, deck, 8.4f});
  used.Of("#F5C64A").SoftBox({7.9f, deck + 0.25f, 8.7f}, {8.5f, deck + 0.4f, 10.2f}, 0.05f);
  house.out.care.Add(Only(kInSummer, std::move(used)));
  house.out.care.Add(Only(kInWinter, Brazier()), {8.2f, deck + 0.3f, 8.8f});
}

// A frieze below the cornice, a pier between the windows, and corners.
void AddBrickwork(House& house) {
  constexpr float out = 0.12f, frieze = 0.6f, pier = 5.2f;
  const float top = house.height, wide = house.style.corner + out;
  const Area a = house.area.Grown(out);
  Shape& brick = house.out.walls;
  brick.Of(house.style.trim).Box({a.left, top, a.back}, {a.right, top + frieze, a.front});
  brick.Box({pier, 0, house.area.front}, {5.8f, top, a.front});
  if (house.isFar) return;
  for (float x = 0.5f; x < house.width; x += 0.75f)
    brick.Of("#F2C9A4").SoftBox({x - 0.14f, top + 0.16f, a.front},
                                {x + 0.14f, top + 0.46f, house.area.front + 0.24f}, 0.03f);
  LayStones(brick, a, top, top + frieze, kBricks);
  for (const Area& corner : {Area{a.left, a.front - wide, a.left + wide, a.front},
                             {a.right - wide, a.front - wide, a.right, a.front},
                             {a.right - wide, a.back, a.right, a.back + wide}})
    LayStones(brick, corner, 0, top, kBricks);
  LayStones(brick, {pier, 0, a.front}, {0.42f, 0, 0}, top, {0, 0, 1}, kBricks);  // up to a window
}

// It still tells what the house was built for.
void AddAnchorGable(House& house) {
  const float middle = house.width / 2, sill = house.height + 1.3f, face = house.area.front + 0.25f;
  Shape& s = house.out.walls;
  auto Arch = [&](std::string_view color, float wide, float tall, float from, float to) {
    std::vector<Vector2> outline;
    for (int i = 0; i <= 10; ++i) {
      const float angle = 3.1416f * float(i) / 10;
      outline.push_back({middle + wide * std::cos(angle), sill + tall * std::sin(angle)});
    }
    s.Of(color).Prism(outline, from, to);
  };
  Arch(kTrim, 2.6f, 1.7f, face - 0.36f, face + 0.05f);
  Arch(house.style.trim, 2.3f, 1.42f, face, face + 0.1f);
  house.perch = {middle, sill + 1.7f, face - 0.15f};
  const Vector3 anchor{middle, sill + 0.2f, face + 0.13f};
  auto Bar = [&](const Vector3& from, const Vector3& to, float wide) {
    s.Beam(anchor + from, anchor + to, wide, 0.06f);
  };
  s.Of("#FFF1DA");
  Bar({}, {0, 0.85f, 0}, 0.13f);
  Bar({-0.3f, 0.66f, 0}, {0.3f, 0.66f, 0}, 0.12f);
  for (float side : {-1.f, 1.f}) {
    Bar({}, {side * 0.36f, 0.12f, 0}, 0.13f);
    Bar({side * 0.34f, 0.1f, 0}, {side * 0.52f, 0.42f, 0}, 0.13f);
  }
  s.Ball(anchor + Vector3{0, 0.95f, 0}, {0.14f, 0.14f, 0.04f}, 8);
}

// Below its own awning.
void AddStoop(House& house) {
  constexpr float half = 1.2f, deep = 1.5f;
  const float door = house.door.x, wall = house.area.front, front = wall + deep;
  Shape& p = house.out.pillars;
  p.Of(kStepStone).Box({door - half, kLawn, wall}, {door + half, 0, front});
  house.before.push_back({door - half, wall, door + half, front});
  Steps(p, {door, 0, front}, 1.7f, -kLawn, kStepStone);
  house.stepsEnd = wall + 2.1f;
  AddAwning(house, {door, 2.95f, wall}, 0, 2.5f);
}

void FurnishStoop(House& house) {
  const float door = house.door.x, wall = house.area.front;
  Shape& p = house.out.pillars;
  for (float side : {-1.2f, 1.2f}) {
    Railing(p, {door + side, 0, wall + 0.1f}, {door + side, 0, wall + 1.45f}, "#3B3F43", false);
    p.Add(PottedPlant(side > 0 ? 9 : 5, 1), {door + 0.72f * side, 0, wall + 0.42f}, 0, 0.85f);
  }
}

// Round tiles lie over the top of a wall, out to its other side.
void TileWall(House& house, const Vector3& from, const Vector3& to, const Vector3& out) {
  constexpr float wide = 0.49f, over = 0.62f, falls = 0.34f, inside = 0.3f;
  const Vector3 low = out * over - Vector3{0, falls, 0};
  if (house.isFar) {
    FaceToward(house.out.roofing.Of(kRoof), {from - out * inside, to - out * inside, to + low, from + low},
               Vector3::Up());
    return;
  }
  const Vector3 along = (to - from).Normalized(), under{0, -0.12f, 0};
  const int tiles = std::max(1, int((to - from).Length() / wide + 0.5f));
  FaceToward(house.out.roofing.Of(kTrim), {from + under, to + under, to + low + under, from + low + under},
             -Vector3::Up());
  const Vector3 edge = low - out * 0.1f - Vector3{0, 0.18f, 0};
  house.out.roofing.Beam(from + edge, to + edge, 0.12f, 0.26f);
  for (int i = 0; i < tiles; i += 5) {  // snow lies in cushions on them
    const float share = (float(i) + 2.5f) / float(tiles),
                size = 0.85f + 0.3f * Noise::Random(unsigned(i), 12);
    const Vector3 at = engine::Lerp(from, to, std::min(share, 1.f)) + Vector3{0, 0.06f, 0},
                  half{std::abs(along.x) * 1.4f + std::abs(out.x) * 0.36f, 0.27f * size,
                       std::abs(along.z) * 1.4f + std::abs(out.z) * 0.36f};
    house.out.ice.Of(kSnow).Ball(at, half, 10);
  }
  for (int i = 0; i < tiles; ++i) {
    const Vector3 at = from + along * ((float(i) + 0.5f) * (to - from).Length() / float(tiles));
    RidgeCap(house.out.roofing, at - out * inside, at + low);
  }
}

// Above the door, where a bell once called everybody to eat.
void AddBellGable(House& house, const Vector3& foot) {
  constexpr float half = 1.45f, shoulder = 0.55f, thick = 0.5f;
  auto Arch = [&](Shape& all, float wide, float low, float high, float from, float to) {
    std::vector<Vector2> outline{{foot.x + wide, foot.y + low}};
    const int steps = house.isFar ? 4 : 12;
    for (int i = 0; i <= steps; ++i) {
      const float angle = 3.1416f * float(i) / float(steps);
      outline.push_back({foot.x + wide * std::cos(angle), foot.y + high + wide * std::sin(angle)});
    }
    outline.push_back({foot.x - wide, foot.y + low});
    all.Prism(outline, foot.z + from, foot.z + to);
  };
  Shape& w = house.out.walls;
  w.Of(kWall).Box(foot + Vector3{-half - shoulder, -0.6f, -thick}, foot + Vector3{half + shoulder, 0.45f, 0});
  Arch(w.Of(kWall), half, 0, 0.5f, -thick, 0);
  Arch(w.Of(kTrim), half + 0.14f, 0.42f, 0.5f, -thick - 0.08f, -0.12f);
  Arch(w.Of("#2C8F8A"), 0.78f, 0.1f, 0.55f, -0.1f, 0.02f);
  if (house.isFar) return;
  for (float side : {-1.f, 1.f})
    w.Of(kTrim).SoftBox(foot + Vector3{side * (half + 0.35f) - 0.42f, 0.42f, -thick - 0.08f},
                        foot + Vector3{side * (half + 0.35f) + 0.42f, 0.58f, 0.08f}, 0.04f);
  const Vector3 bell = foot + Vector3{0, 0.22f, 0.16f};
  w.Of("#8A5A3C").Box(bell + Vector3{-0.7f, 0.76f, -0.14f}, bell + Vector3{0.7f, 0.9f, 0.06f});
  w.Of("#F2B63A").Lathe(
      bell, Profile{{0.46f, 0}, {0.4f, 0.1f}, {0.28f, 0.28f}, {0.25f, 0.56f}, {0.14f, 0.7f}, {0, 0.74f}}, 14);
  w.Of("#8A5A3C").Ball(bell, {0.1f, 0.12f, 0.1f}, 7);
}

// A soft parapet around a roof, whose lower edge lies behind the wall.
void AddClayTop(House& house, const Area& a, float eave) {
  constexpr float rim = kParapet, wide = 0.35f, hidden = 0.15f;
  Shape& w = house.out.walls;
  w.Of(kWall);
  for (const Area& side : {Area{a.left, a.back, a.right, a.back + wide},
                           {a.left, a.front - wide, a.right, a.front},
                           {a.left, a.back, a.left + wide, a.front},
                           {a.right - wide, a.back, a.right, a.front}})
    AddBlock(house, w, {side.left, eave - hidden, side.back}, {side.right, eave + rim, side.front}, 0.1f);
  FlatRoof(house.out.roofing, {.area = a, .eave = eave, .overhang = -0.1f}, 0);
}

// At the corners of a wall's tiles.
void CapCorners(House& house, const Area& a, float height) {
  for (const auto& [x, side] : {std::pair{a.right, 1.f}, {a.left, -1.f}}) {
    const Vector3 at{x, height + 0.06f, a.front};
    RidgeCap(house.out.roofing, at - Vector3{side * 0.2f, 0, 0.2f},
             at + Vector3{side * 0.66f, -0.34f, 0.66f});
  }
}

}  // namespace

// Two wings spread from a wall of stones, with glass below the higher one.
void DrawModern(House& house) {
  constexpr float split = 8.3f;
  const auto& [left, back, right, front] = house.area;
  const Wing high{{left, back, split, front}, 6, 4.4f, left - kWingEaves, split + 0.35f},
      low{{split, back, right, front}, 3.5f, 4.5f, split, right + kWingEaves};
  house.eave = 0;
  AddWing(house, low);
  AddWing(house, high);
  if (!house.isFar) {
    ShadeWings(house, high, low);
    for (const auto& [z, tall] : {std::pair{0.4f, 2.3f}, {6.f, 2.9f}, {11.5f, 2.5f}})
      AddCypress(house, z, tall);
  }
  for (const auto& [x, tall] : {std::pair{1.5f, 1.7f}, {3.95f, 1.25f}, {6.4f, 0.8f}})
    AddWindow(house, {2.05f, tall, 3.4f, 2}, {x, 0, front});
  AddStoneChimney(house, {split, front - 1.2f, split + 1.1f, front + 0.5f}, 6.3f);
  AddSolarPanels(house, low);
  AddWoodenWalls(house, low);
  AddTerrace(house);
  AddRaisedBed(house);
  LayInStrips(house);
}

// A harbour's old store: bricks, striped awnings, and a tank between the deck chairs on its roof.
void DrawCondo(House& house) {
  FlatRoof(house.out.roofing,
           {.area = house.area, .eave = house.height + 0.55f, .overhang = 0.25f, .isThick = !house.isFar},
           0.6f);
  AddBrickwork(house);
  AddAnchorGable(house);
  AddStoop(house);
  AddRoofGarden(house);
  AddHangingGarden(house);
  if (!house.isFar) FurnishStoop(house);
}

// Thick walls of clay with a crown of round tiles, and a second roof to live on.
void DrawAdobe(House& house) {
  constexpr float tower = 1.3f, bell = 2;
  const float door = house.door.x, eave = house.height + tower, low = house.height + kParapet + 0.1f,
              top = low + tower;
  const Area &a = house.area, high{door - 3.4f, 5.5f, door + 3.4f, a.front};
  house.eave = 0;
  house.out.walls.Of(kWall).Box({high.left, house.height, high.back}, {high.right, eave, high.front});
  AddClayTop(house, a, house.height);
  AddClayTop(house, high, eave);
  auto TileSides = [&](const Area& wall, float height) {
    const float back = wall.back - 0.3f, front = wall.front + 0.5f;
    TileWall(house, {wall.right, height, front}, {wall.right, height, back}, Vector3::Right());
    TileWall(house, {wall.left, height, back}, {wall.left, height, front}, -Vector3::Right());
  };
  TileWall(house, {a.left - 0.5f, low, a.front}, {a.right + 0.5f, low, a.front}, Vector3::Forward());
  TileSides(a, low);
  if (!house.isFar) {  // in towns people sit up there
    TileWall(house, {high.left - 0.5f, top, high.front}, {door - bell, top, high.front}, Vector3::Forward());
    TileWall(house, {door + bell, top, high.front}, {high.right + 0.5f, top, high.front}, Vector3::Forward());
    TileSides(high, top);
    CapCorners(house, a, low);
    CapCorners(house, high, top);
  }
  house.perch = {a.left + 1.6f, low + 0.15f, a.front - 0.1f};
  AddBellGable(house, {door, top - 0.1f, high.front + 0.06f});
  const Area porch{door - 2.6f, a.front, door + 2.6f, a.front + 2.2f};
  AddPorch(house, porch, 2.3f, false);
  LeanRoof(house.out.roofing, {.area = porch,
                               .eave = 2.42f,
                               .rise = 0.6f,
                               .overhang = 0.3f,
                               .gableOverhang = 0.2f,
                               .isThick = !house.isFar});
  if (house.isFar) {
    Shape& p = house.out.pillars;
    p.Add(TerraceFromAfar(2.5f, 1.9f), {high.MiddleX(), eave + 0.3f, high.MiddleZ()});
    p.Add(TerraceFromAfar(3, 1.5f), {a.right - 4, house.height + 0.3f, 2.8f}, 180);
    return;
  }
  for (float z : {7.2f, 9.4f})
    AddWindow(house, {0.9f, 0.62f, 0, 2}, {high.right, house.height + 0.62f, z}, 90);
}

// Up the ladder, where one sleeps in summer.
void AddRoofBed(House& house) {
  const Vector3 at{house.area.right - 2.9f, house.height + 0.3f, 7.2f};
  Shape all;
  all.Of("#E9A15B").SoftBox({-1.9f, 0.02f, -2}, {1.9f, 0.05f, 2}, 0.01f);
  all.Of("#FFF1DA").SoftBox({-1.65f, 0.04f, -1.75f}, {1.65f, 0.07f, 1.75f}, 0.01f);
  all.Of("#C9975E").SoftBox({-1.3f, 0.06f, -1.2f}, {0.1f, 0.24f, 1.2f}, 0.04f);
  all.Of("#FFFBF0").SoftBox({-1.25f, 0.22f, -1.15f}, {0.05f, 0.48f, 1.15f}, 0.1f);
  all.Of("#2FA69B").SoftBox({-1.29f, 0.24f, -0.4f}, {0.09f, 0.53f, 1.19f}, 0.1f);
  all.Of("#FFCB3D").SoftBox({-1.05f, 0.46f, -1.05f}, {-0.15f, 0.64f, -0.6f}, 0.08f);
  all.Add(Parasol(), {1.0f, 0, -0.7f});
  for (const auto& [x, z, high] : {std::tuple{-2.2f, -3.f, 1.5f}, {1.9f, 2.9f, 1.2f}, {1.6f, -4.f, 1.4f}})
    all.Add(PottedPlant(unsigned(high * 10), high), {x, 0, z});
  house.out.care.Add(Only(kInSummer, std::move(all)), at);
}

}  // namespace content::exteriors
