#include "contentbuilder/art/Homes.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Lands.h"

namespace content {
namespace {

using Colors = std::vector<std::string_view>;

constexpr std::string_view kCream = "#FFF3DC", kStone = "#D9C7AC", kWood = "#A9714A", kGlow = "#FFE9A8",
                           kGreen = "#5F9E4A";
constexpr float kStorey = 2.7f;

std::string_view Pick(const Colors& colors, int number) {
  return colors[size_t(number) % colors.size()];
}

// Joints and grain make it darker.
Color PaintOn(std::string_view color) {
  constexpr float lighter = 1.13f;
  return *Color::Parse(color) * Color{lighter, lighter, lighter, 1};
}

// The texture takes that colour, and all else that is drawn keeps its own.
void Colored(Shape& home, std::string_view material, std::string_view color,
             const std::function<void(Shape&)>& draw) {
  Shape part;
  draw(part.Of(material));
  const Color paint = PaintOn(color);
  for (Part& painted : part.parts)
    if (painted.material == material && material != kPlain)
      for (Vertex& corner : painted.corners) corner.color = paint;
  home.Add(part);
}

// Without its floor.
void Block(Shape& home, std::string_view material, std::string_view color, const Vector3& low,
           const Vector3& high, bool hasTop = false) {
  Colored(home, material, color, [&](Shape& s) {
    if (material == kPlain) s.Of(color);
    for (const float x : {low.x, high.x})
      FaceToward(s, {{x, low.y, low.z}, {x, low.y, high.z}, {x, high.y, high.z}, {x, high.y, low.z}},
                 {x == low.x ? -1.f : 1.f, 0, 0});
    for (const float z : {low.z, high.z})
      FaceToward(s, {{low.x, low.y, z}, {high.x, low.y, z}, {high.x, high.y, z}, {low.x, high.y, z}},
                 {0, 0, z == low.z ? -1.f : 1.f});
    if (hasTop)
      FaceToward(s,
                 {{low.x, high.y, low.z},
                  {high.x, high.y, low.z},
                  {high.x, high.y, high.z},
                  {low.x, high.y, high.z}},
                 Vector3::Up());
  });
}

void Box(Shape& home, std::string_view color, const Vector3& low, const Vector3& high) {
  Block(home, kPlain, color, low, high, true);
}

void Covered(Shape& home, std::string_view tiles, std::string_view color, std::string_view wall,
             std::string_view wallColor, Roof roof) {
  Shape roofing, gables;
  roof.material = tiles, roof.gable = wall;
  roof.isHipped ? HipRoof(roofing, roof) : GableRoof(roofing, gables, roof);
  for (auto& [shape, material, paint] :
       {std::tuple{&roofing, tiles, color}, std::tuple{&gables, wall, wallColor}})
    for (Part& part : shape->parts)
      if (part.material == material)
        for (Vertex& corner : part.corners) corner.color = PaintOn(paint);
  home.Add(roofing);
  home.Add(gables);
}

struct Sash {
  float wide = 1.15f, high = 1.55f;
  std::string_view frame = kCream, shutters = "";
};

// On a wall that looks out that way, with its lower edge at the place.
void Glaze(Shape& home, const Vector3& at, float turn, const Sash& sash, bool isFar) {
  Shape window;
  const Opening opening{sash.wide, sash.high, 0};
  if (isFar) {
    Pane(window, {-sash.wide / 2, 0}, {sash.wide / 2, sash.high}, 0.04f);
    const float rim = 0.17f, half = sash.wide / 2 + rim;
    FaceToward(window.Of(sash.frame),
               {{-half, -rim, 0.02f},
                {half, -rim, 0.02f},
                {half, sash.high + rim, 0.02f},
                {-half, sash.high + rim, 0.02f}},
               {0, 0, 1});
  } else {
    Window(window, opening, sash.frame, true);
  }
  if (!sash.shutters.empty()) Shutters(window, opening, sash.shutters, true);
  home.Add(window, at, turn);
}

// Side by side along a wall whose middle is there.
void Row(Shape& home, const Vector3& middle, float turn, float length, int count, const Sash& sash,
         bool isFar, int without = -1) {
  const engine::Quaternion way = engine::Quaternion::FromEuler({0, turn, 0});
  for (int i = 0; i < count; ++i)
    if (i != without)
      Glaze(home, middle + way * Vector3{length * ((float(i) + 0.5f) / float(count) - 0.5f), 0, 0}, turn,
            sash, isFar);
}

// A board on a wall that looks to the front.
void Board(Shape& home, const Vector3& foot, float half, float high, float lift, std::string_view color) {
  const float z = foot.z + lift;
  FaceToward(home.Of(color),
             {{foot.x - half, foot.y, z},
              {foot.x + half, foot.y, z},
              {foot.x + half, foot.y + high, z},
              {foot.x - half, foot.y + high, z}},
             {0, 0, 1});
}

void Door(Shape& home, const Vector3& foot, std::string_view color, bool isFar,
          std::string_view frame = kCream) {
  constexpr float high = 2.2f;
  if (isFar) {
    Board(home, foot, 0.85f, high + 0.28f, 0.03f, frame);
    Board(home, foot, 0.6f, high, 0.05f, color);
    return;
  }
  Box(home, frame, foot + Vector3{-0.85f, 0, 0}, foot + Vector3{0.85f, high + 0.28f, 0.1f});
  Box(home, color, foot + Vector3{-0.6f, 0, 0}, foot + Vector3{0.6f, high, 0.16f});
}

void Flue(Shape& home, const Vector3& foot, float high, bool isFar, std::string_view color = "#D07558",
          int pots = 2) {
  Box(home, color, foot + Vector3{-0.3f - 0.25f * float(pots), 0, -0.5f},
      foot + Vector3{0.3f + 0.25f * float(pots), high, 0.5f});
  for (int i = 0; i < pots && !isFar; ++i) {
    const float x = 0.6f * (float(i) - float(pots - 1) / 2);
    Box(home, "#F0AC7C", foot + Vector3{x - 0.18f, high, -0.18f},
        foot + Vector3{x + 0.18f, high + 0.5f, 0.18f});
  }
}

void WaterTower(Shape& home, const Vector3& foot) {
  constexpr float legs = 1.3f, radius = 1.15f, high = 1.9f;
  for (const float x : {-0.75f, 0.75f})
    for (const float z : {-0.75f, 0.75f})
      Box(home, "#7C6A62", foot + Vector3{x - 0.13f, 0, z - 0.13f},
          foot + Vector3{x + 0.13f, legs, z + 0.13f});
  home.Of("#C98A55").Lathe(foot + Vector3{0, legs, 0}, std::array<Vector2, 2>{{{radius, 0}, {radius, high}}},
                           10);
  home.Of("#E8C48E").Lathe(foot + Vector3{0, legs + 0.8f, 0},
                           std::array<Vector2, 2>{{{radius + 0.05f, 0}, {radius + 0.05f, 0.22f}}}, 10);
  home.Of("#5C86AC").Lathe(foot + Vector3{0, legs + high - 0.1f, 0},
                           std::array<Vector2, 2>{{{radius + 0.25f, 0}, {0, 1.05f}}}, 10);
}

void Shrub(Shape& home, const Vector3& at, float size, std::string_view color = kGreen) {
  home.Of(color).Ball(at + Vector3{0, 0.8f * size, 0}, {size, size, size}, 7);
}

// ---- Houses in a row

enum class Top { Cornice, Gables, Eaves, Parapet, Mansard, Terraces };

struct Terrace {
  Top top;
  int units, floors;
  float width;
  std::string_view wall;  // its material
  Colors walls, roofs, doors;
  std::string_view frame = kCream, shutters = "", tiles = kHomeTiles;
  bool hasStoop = false, hasBay = false, hasBalconies = false, isUneven = false, hasTimber = false;
  Colors awnings = {};
};

void AddStoop(Shape& home, const Vector3& door, float high, bool isFar) {
  constexpr float half = 0.95f, step = 0.42f;
  const int steps = isFar ? 1 : int(std::lround(high / 0.4f));
  for (int i = 0; i < steps; ++i) {
    const float top = high * float(steps - i) / float(steps);
    Box(home, "#E6CDAE", {door.x - half, 0, door.z + step * float(i)},
        {door.x + half, top, door.z + step * float(i + 1) + 0.1f});
  }
  if (isFar) return;
  for (const float side : {-1.f, 1.f}) {
    const float x = door.x + side * (half + 0.17f);
    Box(home, "#B98262", {x - 0.17f, 0, door.z}, {x + 0.17f, high + 0.55f, door.z + 0.6f});
    Box(home, "#B98262", {x - 0.17f, 0, door.z + 0.6f},
        {x + 0.17f, 0.5f * high + 0.35f, door.z + 0.4f + step * float(steps)});
  }
}

void AddBalcony(Shape& home, const Vector3& at, float half, std::string_view flowers, bool isFar) {
  Box(home, kCream, at + Vector3{-half, -0.2f, 0}, at + Vector3{half, 0, 1});
  if (isFar) return;
  home.Of("#4F6F86");
  for (const float high : {0.25f, 0.75f})
    FaceToward(home,
               {at + Vector3{-half, high, 1}, at + Vector3{half, high, 1},
                at + Vector3{half, high + 0.14f, 1}, at + Vector3{-half, high + 0.14f, 1}},
               {0, 0, 1});
  Box(home, kGreen, at + Vector3{-0.7f * half, 0.3f, 0.85f}, at + Vector3{0.7f * half, 0.72f, 1.2f});
  Box(home, flowers, at + Vector3{-0.62f * half, 0.72f, 0.9f}, at + Vector3{0.62f * half, 0.9f, 1.16f});
}

// Beams between light plaster.
void AddTimber(Shape& home, float left, float right, float low, float high, float front) {
  home.Of("#94543A");
  constexpr float thick = 0.13f;
  auto Post = [&](const Vector2& from, const Vector2& to) {
    const Vector2 along = (to - from) / (to - from).Length(), side{-along.y * thick, along.x * thick};
    FaceToward(home,
               {{from.x - side.x, from.y - side.y, front},
                {from.x + side.x, from.y + side.y, front},
                {to.x + side.x, to.y + side.y, front},
                {to.x - side.x, to.y - side.y, front}},
               {0, 0, 1});
  };
  for (const float x : {left + thick, (left + right) / 2, right - thick}) Post({x, low}, {x, high});
  for (float y = low; y < high + 0.1f; y += kStorey) Post({left, y}, {right, y});
  Post({left, low + kStorey}, {left + 0.9f, low});
  Post({right, low + kStorey}, {right - 0.9f, low});
}

void AddUnit(Shape& home, const Terrace& row, int number, int unit, bool isFar) {
  const float left = row.width * (float(unit) - float(row.units) / 2), right = left + row.width,
              x = (left + right) / 2, foot = row.hasStoop ? 1.2f : 0.3f, deep = 4.4f;
  const int look = number * 2 + unit * 3 + number / 3,
            floors = row.floors - (row.isUneven && (unit + number) % 2);
  const float eave = foot + kStorey * float(floors) + 0.2f;
  const std::string_view wall = Pick(row.walls, look),
                         roof = Pick(row.roofs, number + unit * int(row.isUneven));
  const bool isLast = unit == row.units - 1, isFirst = unit == 0;
  Block(home, row.wall, wall, {left, 0, -deep}, {right, eave, deep});
  Box(home, kStone, {left, 0, -deep - 0.1f}, {right + (isLast ? 0.1f : 0), foot, deep + 0.1f});

  // The door is on one side, with windows beside and above it.
  const float door = x + (row.hasBay ? 0.27f : unit % 2 ? 0.25f : -0.25f) * row.width;
  const Sash sash{std::min(1.2f, 0.26f * row.width), 1.6f, row.frame, row.shutters};
  const int across = row.width > 5.6f && row.shutters.empty() ? 3 : 2;
  for (int floor = 0; floor < floors; ++floor) {
    const float sill = foot + 0.75f + kStorey * float(floor);
    if (row.hasBay) {
      Glaze(home, {door, sill, deep}, 0, sash, isFar);
    } else if (floor > 0) {
      Row(home, {x, sill, deep}, 0, row.width, across, sash, isFar);
    } else {
      Glaze(home, {2 * x - door, sill, deep}, 0, {1.35f, 1.5f, row.frame}, isFar);
    }
    if (floor % 2 == 0 || !isFar)
      Row(home, {x, sill, -deep}, 180, row.width, 2, {1.1f, 1.4f, row.frame}, true);
    for (const float side : {-1.f, 1.f})
      if (side > 0 ? isLast : isFirst)
        Row(home, {side > 0 ? right : left, sill, 0}, side * 90, 2 * deep, 2, {1.2f, 1.6f, row.frame}, isFar);
  }
  Door(home, {door, foot, deep}, Pick(row.doors, look), isFar, row.frame);
  if (row.hasStoop) AddStoop(home, {door, 0, deep}, foot, isFar);
  if (row.hasBay) {  // half a tower
    const float middle = x - 0.2f * row.width, half = 0.25f * row.width, out = 1.25f;
    const std::array<Vector2, 4> plan = {{{-half, 0}, {-0.55f * half, out}, {0.55f * half, out}, {half, 0}}};
    for (size_t i = 1; i < plan.size(); ++i) {
      const Vector3 from{middle + plan[i - 1].x, 0, deep + plan[i - 1].y},
          to{middle + plan[i].x, 0, deep + plan[i].y}, up{0, eave + 0.25f, 0}, ahead{float(i) - 2, 0, 1};
      Colored(home, row.wall, wall, [&](Shape& s) { FaceToward(s, {from, to, to + up, from + up}, ahead); });
      const Vector3 along = to - from;
      const float turn = engine::Degrees(std::atan2(-along.z, along.x)),
                  wide = std::min(0.62f * along.Length(), 1.3f);
      for (int floor = 0; floor < floors; ++floor)
        Glaze(home, (from + to) / 2 + Vector3{0, foot + 0.75f + kStorey * float(floor), 0}, turn,
              {wide, 1.6f, row.frame}, isFar || i != 2);
    }
    home.Of(kCream);
    std::vector<Vector3> cap;
    for (const Vector2& p : plan) cap.push_back({middle + 1.12f * p.x, eave + 0.3f, deep + 1.15f * p.y});
    Slab(home, cap, 0.45f, kCream, kCream);
  }
  if (row.hasBalconies && floors > 1)
    AddBalcony(home, {x, foot + kStorey + 0.45f, deep}, 0.42f * row.width,
               Pick({"#FF7A8A", "#FFCB3D", "#FF8F5C"}, look), isFar);
  if (!row.awnings.empty()) {
    const float high = foot + 2.9f;
    Slab(home,
         {{left + 0.3f, high - 0.7f, deep + 1.5f},
          {right - 0.3f, high - 0.7f, deep + 1.5f},
          {right - 0.3f, high, deep},
          {left + 0.3f, high, deep}},
         0.16f, Pick(row.awnings, look), kCream);
  }
  if (row.hasTimber) AddTimber(home, left, right, foot + kStorey, eave, deep + 0.015f);

  const Area area{left, -deep, right, deep};
  const float end = isLast || isFirst ? 0.35f : 0;
  switch (row.top) {
    case Top::Cornice: {
      Box(home, Pick(row.roofs, look), {left, eave - 0.5f, deep}, {right, eave + 0.55f, deep + 0.75f});
      Box(home, kCream, {left, eave - 0.85f, deep}, {right, eave - 0.5f, deep + 0.35f});
      if (isLast)
        Box(home, Pick(row.roofs, look), {right, eave - 0.1f, -deep},
            {right + 0.3f, eave + 0.55f, deep + 0.75f});
      if (isFirst)
        Box(home, "#F2D8B4", {left, eave - 0.3f, -deep},
            {left + row.width * float(row.units), eave + 0.12f, deep});
      Box(home, wall, {left, eave - 0.3f, -deep}, {left + 0.25f, eave + 0.5f, deep});
      if (isFar) break;
      if (unit == (number + 1) % row.units) {
        WaterTower(home, {x, eave, -1.2f});
      } else if ((number + unit) % 2) {  // a garden on the roof
        Box(home, "#C9905E", {left + 0.7f, eave, -2.6f}, {right - 0.7f, eave + 0.25f, 1.8f});
        for (const float z : {-2.2f, 1.2f}) Shrub(home, {x - 0.9f, eave + 0.2f, z}, 0.62f);
        Box(home, "#FFCB3D", {x + 0.1f, eave + 0.25f, -1.4f}, {x + 1.2f, eave + 0.7f, 0.4f});
      } else {
        Flue(home, {x, eave, -2.2f}, 1.4f, isFar);
      }
      break;
    }
    case Top::Gables:
      Covered(home, row.tiles, roof, row.wall, wall,
              {.area = area,
               .eave = eave,
               .rise = 0.78f * row.width,
               .alongX = false,
               .overhang = 0.1f,
               .gableOverhang = 0.55f});
      Glaze(home, {x, eave + 0.6f, deep}, 0, {0.95f, 1.2f, row.frame}, isFar);
      if (row.hasTimber && !isFar) AddTimber(home, x - 0.95f, x + 0.95f, eave, eave + 0.2f, deep + 0.012f);
      if (unit % 2 == 0) Flue(home, {right, eave + 0.6f, -1.6f}, 3.1f, isFar, "#D07558", 3);
      break;
    case Top::Eaves:
      Covered(home, row.tiles, roof, row.wall, wall,
              {.area = area, .eave = eave, .rise = 2.1f, .overhang = 0.75f, .gableOverhang = end});
      if ((unit + number) % 2) Flue(home, {x, eave + 0.8f, -1.8f}, 2, isFar, kCream);
      break;
    case Top::Parapet: {
      Box(home, kCream, {left, eave - 0.15f, deep - 0.1f}, {right, eave + 0.3f, deep + 0.3f});
      Covered(home, row.tiles, roof, row.wall, wall,
              {.area = {left, -deep, right, deep - 0.4f},
               .eave = eave,
               .rise = 1.6f,
               .overhang = 0,
               .gableOverhang = 0});
      Flue(home, {right - 0.1f, eave, 0}, 3, isFar, wall, 4);
      break;
    }
    case Top::Mansard: {
      constexpr float rise = 2.5f, in = 1;
      Box(home, kCream, {left, eave - 0.2f, -deep - 0.35f}, {right + end, eave + 0.15f, deep + 0.45f});
      const float open = isLast ? in : 0, shut = isFirst ? in : 0;
      const std::array<Vector3, 4> low = {{{left, eave, deep + 0.2f},
                                           {right, eave, deep + 0.2f},
                                           {right, eave, -deep},
                                           {left, eave, -deep}}},
                                   top = {{{left + shut, eave + rise, deep - in},
                                           {right - open, eave + rise, deep - in},
                                           {right - open, eave + rise, in - deep},
                                           {left + shut, eave + rise, in - deep}}};
      Colored(home, row.tiles, roof, [&](Shape& s) {
        for (size_t i = 0; i < 4; ++i) {
          const size_t next = (i + 1) % 4;
          FaceToward(s, {low[i], low[next], top[next], top[i]},
                     low[i] + low[next] - Vector3{2 * x, 2 * eave - 1, 0});
        }
      });
      Slab(home, {top.begin(), top.end()}, 0.2f, "#E8DCC4", kCream);
      for (const float z : {-1.6f, 1.6f})
        if (!isFar)
          Box(home, z < 0 ? std::string_view("#D07558") : Glass().high, {x - 0.9f, eave + rise, z - 0.6f},
              {x + 0.9f, eave + rise + (z < 0 ? 1.5f : 0.3f), z + 0.6f});
      for (const float side : {-0.25f, 0.25f}) {
        const float at = x + side * row.width;
        Box(home, kCream, {at - 0.75f, eave + 0.2f, deep - 1.2f}, {at + 0.75f, eave + 2.1f, deep + 0.1f});
        Glaze(home, {at, eave + 0.45f, deep + 0.1f}, 0, {0.85f, 1.25f, kCream}, true);
      }
      if (isLast) {  // a dome over the corner
        const Vector3 corner{right - 0.6f, 0, deep - 0.6f};
        home.Of(wall).Cylinder(corner, 1.7f, eave + 1.2f, 10);
        home.Of(roof).Lathe(
            corner + Vector3{0, eave + 1.1f, 0},
            std::array<Vector2, 5>{{{2, 0}, {2.05f, 0.7f}, {1.5f, 1.9f}, {0.4f, 2.7f}, {0, 3.8f}}}, 10);
      }
      break;
    }
    case Top::Terraces:
      Box(home, wall, {left, eave, -deep}, {right, eave + 0.5f, deep});
      Box(home, "#E89A6C", {left + 0.35f, eave + 0.1f, 0.35f - deep},
          {right - 0.35f, eave + 0.52f, deep - 0.35f});
      if (isFar) break;
      if ((unit + number) % 2) {  // washing
        for (const float side : {-1.f, 1.f})
          Box(home, kCream, {x + side * 1.6f - 0.08f, eave + 0.5f, -0.08f},
              {x + side * 1.6f + 0.08f, eave + 2.3f, 0.08f});
        for (int i = 0; i < 3; ++i)
          Box(home, Pick({"#FFFDF6", "#FF8F7A", "#6FB8E8"}, i + number),
              {x - 1.4f + float(i), eave + 1.1f, -0.05f}, {x - 0.6f + float(i), eave + 2.2f, 0.05f});
      } else {
        Slab(home,
             {{x - 1.6f, eave + 2.4f, 1.5f},
              {x + 1.6f, eave + 2.4f, 1.5f},
              {x + 1.6f, eave + 2.8f, -1.8f},
              {x - 1.6f, eave + 2.8f, -1.8f}},
             0.14f, "#FFCB6A", kCream);
        for (const float side : {-1.5f, 1.5f})
          for (const float z : {-1.6f, 1.3f})
            Box(home, kCream, {x + side - 0.09f, eave + 0.5f, z - 0.09f},
                {x + side + 0.09f, eave + 2.5f, z + 0.09f});
      }
  }
}

Shape DrawTerrace(const Terrace& row, int number, bool isFar) {
  Shape home;
  for (int unit = 0; unit < row.units; ++unit) AddUnit(home, row, number, unit, isFar);
  return home;
}

// ---- Houses that stand alone

struct Cottage {
  float half, deep, eave, rise;
  bool alongX = false;
  std::string_view wall;
  Colors walls, roofs, doors;
  std::string_view tiles = kHomeShingles, frame = kCream, trim = kCream;
  float overhang = 0.8f;
  bool hasPorch = false, hasBalcony = false, isBarn = false, hasSilo = false, hasDormer = false,
       isStone = false;
};

// Its roof is bent, steep below and flat above.
void AddBarnRoof(Shape& home, const Cottage& look, std::string_view tiles, std::string_view wall) {
  const float half = look.half + 0.35f, knee = 0.62f * look.half, bend = look.eave + 0.68f * look.rise,
              top = look.eave + look.rise, end = look.deep + 0.6f;
  for (const float side : {-1.f, 1.f})
    for (const auto& [from, to] : {std::pair{Vector2{half, look.eave - 0.25f}, Vector2{knee, bend}},
                                   {Vector2{knee, bend}, Vector2{0, top}}})
      Colored(home, look.tiles, tiles, [&](Shape& s) {
        Slab(s,
             {{side * from.x, from.y, -end},
              {side * from.x, from.y, end},
              {side * to.x, to.y, end},
              {side * to.x, to.y, -end}},
             0.3f, look.tiles, look.trim);
      });
  for (const float side : {-1.f, 1.f})
    Colored(home, look.wall, wall, [&](Shape& s) {
      const float z = side * look.deep;
      FaceToward(s,
                 {{-look.half, look.eave, z},
                  {look.half, look.eave, z},
                  {knee, bend - 0.2f, z},
                  {0, top - 0.2f, z},
                  {-knee, bend - 0.2f, z}},
                 {0, 0, side});
    });
}

void AddPorch(Shape& home, float half, float back, float high, float deep, std::string_view tiles,
              std::string_view color, std::string_view trim) {
  Box(home, "#D9A873", {-half, 0, back}, {half, 0.45f, back + deep});
  Colored(home, tiles, color, [&](Shape& s) {
    Slab(s,
         {{-half - 0.4f, high, back + deep + 0.5f},
          {half + 0.4f, high, back + deep + 0.5f},
          {half + 0.4f, high + 1, back},
          {-half - 0.4f, high + 1, back}},
         0.28f, tiles, trim);
  });
  for (int i = 0; i < 4; ++i) {
    const float x = (half - 0.3f) * (2 * float(i) / 3 - 1), z = back + deep - 0.3f;
    Box(home, trim, {x - 0.2f, 0.4f, z - 0.2f}, {x + 0.2f, high, z + 0.2f});
  }
  for (const float side : {-1.f, 1.f})
    Box(home, trim, {side < 0 ? -half : 0.34f * half, 1.05f, back + deep - 0.36f},
        {side < 0 ? -0.34f * half : half, 1.28f, back + deep - 0.24f});
}

Shape DrawCottage(const Cottage& look, int number, bool isFar) {
  const std::string_view wall = Pick(look.walls, number), tiles = Pick(look.roofs, number + number / 3),
                         door = Pick(look.doors, number);
  const float half = look.half + 0.35f * float(number % 3), deep = look.deep;
  Shape home;
  const bool isTent = look.eave < 2.5f;  // its roof comes down to the ground
  Block(home, look.wall, wall, {-half, 0, -deep}, {half, look.eave, deep});
  if (!isTent) Box(home, kStone, {-half - 0.12f, 0, -deep - 0.12f}, {half + 0.12f, 0.5f, deep + 0.12f});
  if (!isTent && look.wall == kHomeBoards)
    for (const float x : {-half, half})
      for (const float z : {-deep, deep})
        Box(home, look.trim, {x - 0.22f, 0.5f, z - 0.22f}, {x + 0.22f, look.eave, z + 0.22f});
  const Sash sash{1.25f, 1.55f, look.frame};
  const int across = half > 5 ? 4 : 3;
  for (float low = 1.25f; low + 1.5f < look.eave; low += kStorey) {
    Row(home, {0, low, deep}, 0, 2 * half, across, sash, isFar, low < 2 ? 1 : -1);
    Row(home, {0, low, -deep}, 180, 2 * half, 3, sash, true);
    for (const float side : {-1.f, 1.f})
      Row(home, {side * half, low, 0}, side * 90, 2 * deep, 2, sash, isFar);
  }
  const float entry = isTent ? 0 : half * ((2 * 1 + 1) / float(across) - 1);
  Door(home, {entry, 0.4f, deep}, door, isFar, look.frame);
  if (!isFar) {
    Box(home, kStone, {entry - 1, 0, deep}, {entry + 1, 0.4f, deep + 1});
    if (!look.hasPorch && !isTent)  // flowers below the windows
      for (int i = 0; i < across; ++i)
        if (const float x = half * ((2 * float(i) + 1) / float(across) - 1); i != 1) {
          Box(home, kGreen, {x - 0.8f, 0.75f, deep}, {x + 0.8f, 1.1f, deep + 0.45f});
          Box(home, Pick({"#FF6F7A", "#FFCB3D", "#FF9F5C"}, number), {x - 0.7f, 1.1f, deep + 0.05f},
              {x + 0.7f, 1.28f, deep + 0.4f});
        }
  }
  if (look.isBarn) {
    Cottage own = look;
    own.half = half;
    AddBarnRoof(home, own, tiles, wall);
  } else {
    Covered(home, look.tiles, tiles, look.wall, wall,
            {.area = {-half, -deep, half, deep},
             .eave = look.eave,
             .rise = look.rise,
             .alongX = look.alongX,
             .overhang = isTent ? 0.05f : look.overhang,
             .gableOverhang = look.overhang,
             .trim = look.trim});
  }
  if (!look.alongX)  // what looks out of the gables
    for (const float side : {-1.f, 1.f}) {
      const float sill = look.eave + (isTent ? 3.4f : 0.35f);
      if (isTent)
        for (const float x : {-1.9f, 1.9f})
          Glaze(home, {x, 0.9f, side * deep}, side > 0 ? 0 : 180, {1.5f, 1.9f, look.frame}, isFar);
      if (look.rise > 3.3f)
        Row(home, {0, sill, side * deep}, side > 0 ? 0 : 180, isTent ? 3.2f : 0.9f * half, 2,
            {1.1f, 1.5f, look.frame}, isFar);
    }
  if (isTent) {
    for (const float side : {-1.f, 1.f})  // windows in its roof
      for (const float z : {-2.f, 1.6f}) {
        const Vector3 up = Vector3{look.rise, half, 0}.Normalized() * Vector3{side, 1, 1},
                      rise{-side * half / look.rise, 1, 0};
        auto Lying = [&](float wide, float high, float lift, std::string_view color) {
          const Vector3 at = Vector3{side * 0.5f * half, look.eave + 0.5f * look.rise, z} + up * lift,
                        along{0, 0, wide};
          FaceToward(home.Of(color),
                     {at - along - rise * high, at + along - rise * high, at + along + rise * high,
                      at - along + rise * high},
                     up);
        };
        Lying(1.05f, 1.25f, 0.3f, look.frame);
        Lying(0.85f, 1.05f, 0.34f, Glass().high);
      }
    Box(home, "#DDC8A8", {-0.5f * half - 0.7f, 0.4f * look.rise, -3},
        {-0.5f * half + 0.7f, look.rise + 1, -1.8f});
    Box(home, "#D9A873", {-half + 0.6f, 0, deep}, {half - 0.6f, 0.4f, deep + 2.2f});
    for (const float side : {-1.f, 1.f})
      Box(home, look.trim, {side < 0 ? 0.6f - half : 1.2f, 0.9f, deep + 2},
          {side < 0 ? -1.2f : half - 0.6f, 1.15f, deep + 2.2f});
  }
  if (look.hasPorch) AddPorch(home, half - 0.1f, deep, 2.75f, 2.3f, look.tiles, tiles, look.trim);
  if (look.hasBalcony) {
    const float floor = look.eave + 0.1f;
    Box(home, "#B97A4C", {-0.8f * half, floor - 0.25f, deep}, {0.8f * half, floor, deep + 1.25f});
    Box(home, "#B97A4C", {-0.8f * half, floor + 0.3f, deep + 1.05f},
        {0.8f * half, floor + 0.85f, deep + 1.25f});
    Box(home, "#F0574A", {-0.7f * half, floor + 0.85f, deep + 1}, {0.7f * half, floor + 1.15f, deep + 1.35f});
  }
  if (look.hasDormer)
    for (const float x : {-0.45f * half, 0.45f * half}) {
      const float front = 0.62f * deep, foot = look.eave + 0.3f * look.rise;
      Block(home, look.wall, wall, {x - 1.1f, look.eave, 0}, {x + 1.1f, foot + 1.5f, front});
      Covered(home, look.tiles, tiles, look.wall, wall,
              {.area = {x - 1.1f, 0, x + 1.1f, front},
               .eave = foot + 1.5f,
               .rise = 1,
               .alongX = false,
               .overhang = 0.35f,
               .gableOverhang = 0.4f});
      Glaze(home, {x, foot + 0.15f, front}, 0, {1.15f, 1.1f, look.frame}, isFar);
    }
  if (look.isStone) {  // a broad chimney along the wall
    const float top = look.eave + look.rise + 0.9f;
    Box(home, "#CDBBA2", {half - 0.1f, 0, -1.3f}, {half + 1, 0.5f * top, 1.3f});
    Box(home, "#CDBBA2", {half - 0.6f, 0.4f * top, -0.8f}, {half + 0.5f, top, 0.8f});
    Box(home, "#E9DCC6", {half - 0.75f, top, -0.95f}, {half + 0.65f, top + 0.3f, 0.95f});
  } else if (!look.hasSilo && !isTent) {
    Flue(home, {0.5f * half, look.eave + 0.3f * look.rise, -0.4f * deep}, 0.7f * look.rise + 1.2f, isFar);
  }
  if (look.hasSilo) {
    const Vector3 foot{half + 1.9f, 0, -1.6f};
    const float high = look.eave + 0.75f * look.rise;
    home.Of("#D9795C").Cylinder(foot, 1.6f, high, 12);
    for (const float ring : {0.35f, 0.7f})
      home.Of(kCream).Lathe(foot + Vector3{0, ring * high, 0},
                            std::array<Vector2, 2>{{{1.66f, 0}, {1.66f, 0.3f}}}, 12);
    home.Of(tiles).Lathe(foot + Vector3{0, high, 0},
                         std::array<Vector2, 4>{{{1.9f, 0}, {1.5f, 0.8f}, {0.7f, 1.4f}, {0, 1.6f}}}, 12);
  }
  return home;
}

// ---- What only one land builds

// Clay blocks on each other, with beams that reach through the walls and a ladder to the roof.
Shape DrawPueblo(int number, bool isFar) {
  static const Colors walls = {"#F2965A", "#FFD08A", "#E87A50", "#FFE9C4", "#F5A878", "#FFBE6A"};
  const std::string_view wall = Pick(walls, number), door = Pick({"#1FA6A0", "#3E86C4", "#E8594A"}, number);
  const float flip = number % 2 ? -1.f : 1.f;
  Shape home;
  auto Clay = [&](float left, float low, float back, float right, float high, float front,
                  std::string_view color) {
    if (flip < 0) std::swap(left = -left, right = -right);
    if (isFar)
      Box(home, color, {left, low, back}, {right, high, front});
    else
      home.Of(color).SoftBox({left, low, back}, {right, high, front}, 0.45f);
    Box(home, "#E9B98E", {left + 0.55f, high - 0.2f, back + 0.55f},
        {right - 0.55f, high + 0.02f, front - 0.55f});
  };
  Clay(-7, -0.4f, -4.6f, 6.4f, 3.5f, 4, wall);
  Clay(-6.6f, 3, -4.4f, 1.6f, 6.4f, 1, wall);
  if (number % 3 == 0) Clay(-6, 6, -4.2f, -2, 8.8f, -0.6f, wall);
  if (number % 3 == 1) Clay(2.4f, -0.4f, 2.6f, 6.8f, 2.9f, 6, Pick(walls, number + 1));
  for (const auto& [from, to, high, front] : {std::tuple{-6.2f, 2.f, 2.9f, 4.f}, {-5.8f, 1.2f, 5.8f, 1.f}})
    for (float x = from; x < to; x += 1.35f)
      Box(home, "#94583A", {flip * x - 0.2f, high - 0.4f, front - 0.1f},
          {flip * x + 0.2f, high, front + 0.85f});
  const Sash sash{1.2f, 1.2f, door};
  for (const float x : {-5.f, 0.9f}) Glaze(home, {flip * x, 1.1f, 4}, 0, sash, isFar);
  for (const float x : {-4.6f, -0.6f}) Glaze(home, {flip * x, 4.1f, 1}, 0, sash, isFar);
  for (const float side : {-1.f, 1.f}) {
    const float x = side * flip < 0 ? -7 : 6.4f;
    for (const float z : {-2.6f, 1.6f}) Glaze(home, {flip * x, 1.1f, z}, side * 90, sash, isFar);
  }
  Row(home, {0, 1.1f, -4.6f}, 180, 12, 3, sash, true);
  Door(home, {flip * -2.1f, 0, 4}, door, isFar, "#FBE3BC");
  const float ladder = flip * 3.6f;
  for (const float x : {-0.5f, 0.5f})
    home.Of("#A9683F").Beam({ladder + x, 0, number % 3 == 1 ? 6.9f : 5.6f},
                            {ladder + x, 5.4f, number % 3 == 1 ? 4.6f : 3.4f}, 0.2f, 0.2f);
  if (!isFar)
    for (const float share : {0.2f, 0.4f, 0.6f, 0.8f})
      Box(home, "#A9683F",
          {ladder - 0.5f, 5.4f * share - 0.08f, 5.55f - 2.2f * share + (number % 3 == 1 ? 1.3f : 0)},
          {ladder + 0.5f, 5.4f * share + 0.08f, 5.7f - 2.2f * share + (number % 3 == 1 ? 1.3f : 0)});
  for (const auto& [x, size] : {std::pair{-8.6f, 1.f}, {8.2f, 0.75f}}) {  // cacti beside it
    const Vector3 at{flip * x, 0, 3.4f};
    home.Of("#4F9A62").Lathe(
        at,
        std::array<Vector2, 4>{
            {{0.5f * size, 0}, {0.62f * size, 2.2f * size}, {0.42f * size, 3.6f * size}, {0, 3.9f * size}}},
        7);
    if (!isFar)
      for (const float side : {-1.f, 1.f})
        home.Lathe(at + Vector3{side * 1.1f * size, (side > 0 ? 1.2f : 1.6f) * size, 0},
                   std::array<Vector2, 4>{
                       {{0.1f, 0}, {0.38f * size, 0.2f}, {0.32f * size, 1.3f * size}, {0, 1.6f * size}}},
                   6);
  }
  return home;
}

// White blocks with stairs outside, and a blue dome.
Shape DrawCubes(int number, bool isFar) {
  constexpr std::string_view white = "#FFF9EE", blue = "#3E8FD0";
  const float flip = number % 2 ? -1.f : 1.f;
  const std::string_view door = Pick({blue, "#2FA6B8", blue}, number),
                         warm = Pick({white, "#FFF1D8", "#FFE3CF"}, number);
  Shape home;
  auto Cube = [&](float left, float low, float back, float right, float high, float front,
                  std::string_view color) {
    if (flip < 0) std::swap(left = -left, right = -right);
    Box(home, color, {left, low, back}, {right, high, front});
    for (const float x : {left, right - 0.3f})
      Box(home, color, {x, high, back}, {x + 0.3f, high + 0.4f, front});
    for (const float z : {back, front - 0.3f})
      Box(home, color, {left, high, z}, {right, high + 0.4f, z + 0.3f});
  };
  Cube(-6.4f, 0, -4.4f, 2, 5.8f, 3, white);
  Cube(2, 0, -4.4f, 6.6f, 3, 4.2f, warm);
  if (number % 3 != 1) Cube(-6.4f, 5.6f, -4.4f, -2, 8.2f, 0, warm);
  const Sash sash{1.1f, 1.35f, white, door};
  for (const float x : {-4.8f, -0.2f}) {
    Glaze(home, {flip * x, 1, 3}, 0, sash, isFar);
    Glaze(home, {flip * x, 3.8f, 3}, 0, sash, isFar);
  }
  Glaze(home, {flip * 4.3f, 0.9f, 4.2f}, 0, sash, isFar);
  for (const float side : {-1.f, 1.f})
    Row(home, {side * flip < 0 ? -6.4f * flip : 6.6f * flip, 0.9f, -0.4f}, side * 90, 7, 2, sash, isFar);
  Row(home, {0, 1, -4.4f}, 180, 11, 3, sash, true);
  Door(home, {flip * -2.5f, 0.1f, 3}, door, isFar, white);
  for (int i = 0; i < 7; ++i)  // up to the terrace
    Box(home, i % 2 ? white : "#F3E4CC", {std::min(flip * 2.1f, flip * 3.3f), 0, 7.4f - 0.46f * float(i + 1)},
        {std::max(flip * 2.1f, flip * 3.3f), 0.43f * float(i + 1), 7.4f - 0.46f * float(i)});
  if (number % 3 != 2) {
    const Vector3 dome{flip * (number % 3 ? -3.6f : 4.4f), number % 3 ? 5.8f : 3, -1.4f};
    home.Of(white).Cylinder(dome, 1.9f, 1.1f, 12);
    home.Of(blue).Lathe(
        dome + Vector3{0, 1, 0},
        std::array<Vector2, 5>{{{2.05f, 0}, {1.95f, 0.7f}, {1.4f, 1.5f}, {0.6f, 1.95f}, {0, 2.05f}}}, 12);
  }
  if (isFar) return home;
  for (const auto& [x, y] :
       {std::pair{-1.2f, 2.9f}, {0.2f, 3.3f}, {1.3f, 2.8f}, {1.5f, 1.6f}})  // flowers climb
    home.Of(y > 3 ? "#FF5F9A" : "#F2488A").Ball({flip * (x - 2), y, 3.1f}, {0.85f, 0.65f, 0.4f}, 6);
  return home;
}

// Round at one corner, with bands like a ship's, and a fin above the door.
Shape DrawDeco(int number, bool isFar) {
  static const Colors walls = {"#FFB3BE", "#8FE0D6", "#FFE39A", "#FFF6E8", "#B5CCF8", "#FFC7A0"},
                      bands = {"#FFFFFF", "#FFFFFF", "#FF8F7A", "#2FB5B0", "#FFFFFF", "#FFFFFF"},
                      fins = {"#2FB5B0", "#FF7A8A", "#2E9FD8", "#FF7A8A", "#FFCB3D", "#2FB5B0"};
  const std::string_view wall = Pick(walls, number), band = Pick(bands, number), fin = Pick(fins, number);
  const int floors = number % 3 == 1 ? 3 : 2;
  constexpr float half = 6, deep = 4.2f, round = 2.6f;
  const float top = 0.4f + 2.9f * float(floors);
  // Its plan, and that of its bands, which stand out.
  auto Plan = [&](float out) {
    std::vector<Vector2> plan{{-half - out, -deep - out}, {-half - out, deep + out}};
    for (int i = 0; i <= 5; ++i) {
      const float angle = 1.5708f * (1 - float(i) / 5);
      plan.push_back(
          {half - round + (round + out) * std::cos(angle), deep - round + (round + out) * std::sin(angle)});
    }
    plan.push_back({half + out, -deep - out});
    return plan;
  };
  Shape home;
  auto Ring = [&](float out, float low, float high, std::string_view color, bool hasTop) {
    const std::vector<Vector2> plan = Plan(out);
    home.Of(color);
    std::vector<Vector3> lid;
    for (size_t i = 0; i < plan.size(); ++i) {
      const Vector2 &a = plan[i], &b = plan[(i + 1) % plan.size()];
      FaceToward(home, {{a.x, low, a.y}, {b.x, low, b.y}, {b.x, high, b.y}, {a.x, high, a.y}},
                 {a.x + b.x, 0, (a.y + b.y) * 1.4f});
      lid.push_back({a.x, high, a.y});
    }
    if (hasTop) FaceToward(home, lid, Vector3::Up());
  };
  Ring(0, 0, top, wall, false);
  Ring(0.35f, top - 0.1f, top + 0.55f, band, true);
  Ring(-0.1f, top + 0.5f, top + 0.57f, "#F3DCC0", true);
  for (int floor = 0; floor < floors; ++floor) {
    const float low = 0.4f + 2.9f * float(floor);
    if (floor) Ring(0.3f, low - 0.2f, low + 0.15f, band, true);
    for (const float x : {-4.2f, 2.1f}) Glaze(home, {x, low + 0.8f, deep}, 0, {1.9f, 1.35f, band}, isFar);
    for (const float x : {-1.8f, 1.4f})
      Glaze(home, {half, low + 0.8f, x - 1.2f}, 90, {1.5f, 1.35f, band}, isFar);
    Glaze(home, {half - round + round * 0.72f, low + 0.8f, deep - round + round * 0.72f}, 45,
          {1.3f, 1.35f, band}, isFar);
    Row(home, {-half, low + 0.8f, 0}, 270, 2 * deep, 2, {1.4f, 1.35f, band}, isFar);
    Row(home, {0, low + 0.8f, -deep}, 180, 2 * half, 3, {1.4f, 1.35f, band}, true);
  }
  Box(home, band, {-2, 0, deep}, {0.4f, top + 1.3f, deep + 0.5f});
  Box(home, fin, {-1.2f, 2.9f, deep}, {-0.4f, top + 2.6f, deep + 1});
  Door(home, {-0.8f, 0.2f, deep + 0.5f}, fin, isFar, "#FFFFFF");
  Box(home, fin, {-2.4f, 2.7f, deep}, {0.8f, 3, deep + 1.9f});
  if (!isFar) {  // a sunshade on the roof
    Box(home, "#FFFFFF", {2.4f, top + 0.5f, -2.6f}, {2.6f, top + 2.5f, -2.4f});
    home.Of(fin).Lathe({2.5f, top + 2.1f, -2.5f}, std::array<Vector2, 2>{{{1.7f, 0}, {0, 0.8f}}}, 8);
  }
  return home;
}

// White walls around an arcade, below red tiles, with a bell in the gable.
Shape DrawMission(int number, bool isFar) {
  static const Colors walls = {"#FFF6E6", "#FFE9C4", "#FFF6E6", "#FFDCC0", "#FFF1DA", "#FFE3B0"},
                      tiles = {"#E8744A", "#DE6A42", "#EE8455"}, doors = {"#2E8FB8", "#2FA08A", "#B5573E"};
  const std::string_view wall = Pick(walls, number), tile = Pick(tiles, number), door = Pick(doors, number);
  const float flip = number % 2 ? -1.f : 1.f;
  Shape home;
  auto Wing = [&](float left, float back, float right, float front, float high, float rise) {
    if (flip < 0) std::swap(left = -left, right = -right);
    Block(home, kPlain, wall, {left, 0, back}, {right, high, front});
    Covered(home, kHomeTiles, tile, kPlain, wall,
            {.area = {left, back, right, front},
             .eave = high,
             .rise = rise,
             .alongX = right - left > front - back,
             .overhang = 0.7f,
             .isHipped = true});
  };
  Wing(-6.6f, -4.4f, 6.6f, 1.6f, 3.2f, 1.7f);
  Wing(-6.6f, -4.4f, -1.8f, 3.6f, number % 3 == 1 ? 5.8f : 3.4f, 1.9f);
  // The arcade
  Colored(home, kHomeTiles, tile, [&](Shape& s) {
    const float left = std::min(flip * -1.8f, flip * 6.9f), right = std::max(flip * -1.8f, flip * 6.9f);
    Slab(s, {{left, 2.7f, 4.4f}, {right, 2.7f, 4.4f}, {right, 3.4f, 1.6f}, {left, 3.4f, 1.6f}}, 0.3f,
         kHomeTiles, kCream);
  });
  for (const float x : {-1.4f, 1.3f, 4.f, 6.4f})
    Box(home, wall, {flip * x - 0.33f, 0, 3.5f}, {flip * x + 0.33f, 2.7f, 4.1f});
  for (const float x : {-0.05f, 2.65f, 5.2f}) {  // arches between its pillars
    home.Of(wall);
    for (const float side : {-1.f, 1.f})
      FaceToward(home,
                 {{flip * x + side * 1.1f, 2.7f, 4.05f},
                  {flip * x, 2.7f, 4.05f},
                  {flip * x + side * 0.55f, 2.35f, 4.05f},
                  {flip * x + side * 1.1f, 1.7f, 4.05f}},
                 {0, 0, 1});
  }
  if (number % 3 == 1) {  // a tower instead of the gable
    Row(home, {flip * -4.2f, 3.7f, 3.6f}, 0, 4, 2, {0.95f, 1.3f, wall}, isFar);
  } else {
    const float x = flip * -4.2f;
    constexpr std::array<Vector2, 7> half = {
        {{2.7f, 3.2f}, {2.7f, 4}, {1.9f, 4.4f}, {1.5f, 5.4f}, {0.9f, 6.1f}, {0, 6.4f}, {0, 3.2f}}};
    for (const float z : {3.4f, 3.9f})
      for (const float side : {-1.f, 1.f}) {
        std::vector<Vector3> outline;
        for (const Vector2& p : half) outline.push_back({x + side * p.x, p.y, z});
        home.Of(wall);
        for (size_t i = 1; i + 1 < outline.size(); ++i)
          FaceToward(home, {outline.back(), outline[i - 1], outline[i]}, {0, 0, z > 3.5f ? 1.f : -1.f});
        if (z < 3.5f) continue;
        home.Of("#F0B48A");
        for (size_t i = 1; i + 1 < outline.size(); ++i) {
          const Vector3 &a = outline[i - 1], &b = outline[i], back{0, 0, -0.5f};
          FaceToward(home, {a, b, b + back, a + back}, {side * 0.6f, 1, 0});
        }
      }
    Box(home, "#7A5A4A", {x - 0.5f, 4.2f, 3.9f}, {x + 0.5f, 5.4f, 3.93f});
    home.Of("#FFCB3D").Lathe({x, 4.4f, 3.95f}, std::array<Vector2, 3>{{{0.42f, 0}, {0.28f, 0.5f}, {0, 0.7f}}},
                             7);
  }
  const Sash sash{1.2f, 1.5f, "#FFFFFF", door};
  Glaze(home, {flip * -4.2f, 1, 3.6f}, 0, {1.7f, 1.6f, "#FFFFFF", door}, isFar);
  for (const float x : {0.f, 4.8f}) Glaze(home, {flip * x, 0.9f, 1.6f}, 0, sash, true);
  Door(home, {flip * 2.5f, 0, 1.6f}, door, isFar);
  for (const float side : {-1.f, 1.f}) Row(home, {side * 6.6f, 1, -1.4f}, side * 90, 6, 2, sash, isFar);
  Row(home, {0, 1, -4.4f}, 180, 12, 3, sash, true);
  return home;
}

// Balconies of iron lace around two sides, with ferns and flowers.
Shape DrawGalleries(int number, bool isFar) {
  static const Colors walls = {"#FF8A70", "#FFCB5C", "#6FCBC8", "#FFA6BC", "#B9A8F0", "#8FD59A"},
                      roofs = {"#5FB89C", "#6FB0C8", "#F08A5C"},
                      shutters = {"#2F7F6A", "#3E6FB0", "#FFF6E4", "#2F7F6A", "#FFF6E4", "#C24F6A"},
                      flowers = {"#FF5F8A", "#FFCB3D", "#FF8F5C", "#B57AF0"};
  const std::string_view wall = Pick(walls, number), roof = Pick(roofs, number),
                         shutter = Pick(shutters, number);
  constexpr std::string_view iron = "#FFF9EC";
  constexpr float half = 6, deep = 4, out = 1.6f, foot = 0.4f, storey = 3.1f;
  const int floors = number % 3 == 2 ? 2 : 3;
  const float eave = foot + storey * float(floors);
  Shape home;
  Block(home, kPlain, wall, {-half, 0, -deep}, {half, eave, deep});
  Box(home, kStone, {-half - out, 0, -deep}, {half + out, foot, deep + out});
  Covered(home, kHomeShingles, roof, kPlain, wall,
          {.area = {-half - 1.6f, -deep, half + 1.6f, deep + 1.6f},
           .eave = eave,
           .rise = 2.6f,
           .overhang = 0.7f,
           .isHipped = true});
  for (const float x : {-3.f, 3.f}) Flue(home, {x, eave + 0.8f, -1.6f}, 2.3f, isFar);
  struct Side {
    Vector3 middle;
    float turn, half;
  };
  for (const Side& side :
       {Side{{0, 0, deep}, 0, half + out}, {{half, 0, 0}, 90, deep}, {{-half, 0, 0}, 270, deep}}) {
    Shape gallery;
    const int posts = side.turn == 0 ? 5 : 2;
    const float end = side.half - 0.15f;
    for (int floor = 1; floor <= floors; ++floor) {
      const float level = foot + storey * float(floor);
      if (floor < floors) {
        Box(gallery, iron, {-side.half, level - 0.28f, 0}, {side.half, level, out});
        gallery.Of(iron);
        for (const float y : {0.1f, 0.85f})  // the railing
          FaceToward(gallery,
                     {{-side.half, level + y, out},
                      {side.half, level + y, out},
                      {side.half, level + y + 0.17f, out},
                      {-side.half, level + y + 0.17f, out}},
                     {0, 0, 1});
        if (!isFar)
          for (float x = -side.half + 0.3f; x < side.half - 0.3f; x += 0.75f)  // crossed bars
            for (const float way : {-1.f, 1.f})
              FaceToward(gallery,
                         {{x + 0.3f - way * 0.36f, level + 0.2f, out},
                          {x + 0.46f - way * 0.36f, level + 0.2f, out},
                          {x + 0.46f + way * 0.36f, level + 0.9f, out},
                          {x + 0.3f + way * 0.36f, level + 0.9f, out}},
                         {0, 0, 1});
        for (int i = 0; i < posts / 2 && !isFar; ++i) {
          const float x = side.half * ((float(i) + 0.5f) * 4 / float(posts) - 1);
          Box(gallery, "#57A352", {x - 0.85f, level + 0.65f, out - 0.15f},
              {x + 0.85f, level + 1.15f, out + 0.3f});
          Box(gallery, Pick(flowers, number + i + floor), {x - 0.7f, level + 1.15f, out - 0.1f},
              {x + 0.7f, level + 1.4f, out + 0.25f});
        }
      }
      gallery.Of(iron);
      for (int i = 0; i <= posts; ++i) {  // brackets like lace
        const float x = -end + 2 * end * float(i) / float(posts);
        for (const float way : {-1.f, 1.f})
          if (std::abs(x + way) < end)
            FaceToward(gallery,
                       {{x, level - 0.25f, out - 0.02f},
                        {x + way * 0.95f, level - 0.25f, out - 0.02f},
                        {x, level - 1.15f, out - 0.02f}},
                       {0, 0, 1});
      }
    }
    for (int i = 0; i <= posts; ++i) {
      const float x = -end + 2 * end * float(i) / float(posts);
      Box(gallery, iron, {x - 0.13f, foot, out - 0.26f}, {x + 0.13f, eave, out});
    }
    const int across = side.turn == 0 ? 4 : 2;
    for (int floor = 0; floor < floors; ++floor)
      Row(gallery, {0, foot + 0.35f + storey * float(floor), 0}, 0, side.turn == 0 ? 2 * half : 2 * deep,
          across, {1.1f, 1.95f, kCream, shutter}, isFar, side.turn == 0 && floor == 0 ? 1 : -1);
    home.Add(gallery, side.middle, side.turn);
  }
  Door(home, {-0.25f * half, foot, deep}, shutter == iron ? "#3E6FB0" : shutter, isFar);
  for (int floor = 0; floor < floors; ++floor)
    Row(home, {0, foot + 0.8f + storey * float(floor), -deep}, 180, 2 * half, 3,
        {1.1f, 1.5f, kCream, shutter}, true);
  return home;
}

// Lattices below deep tiled eaves, the upper storey set back, and a curtain in the door.
Shape DrawMachiya(int number, bool isFar) {
  static const Colors woods = {"#A9694A", "#8F5840", "#BA7A52"}, tiles = {"#86A4D0", "#7C9AC8", "#8FB0BC"},
                      cloths = {"#D8402E", "#3A62A8", "#E8913C", "#7A5AA8"};
  constexpr std::string_view plaster = "#FFF6E4", trim = "#F1DDB8";
  const std::string_view wood = Pick(woods, number), tile = Pick(tiles, number), cloth = Pick(cloths, number);
  const float half = 6.2f + 0.5f * float(number % 2), deep = 4.2f, low = 3;
  Shape home;
  auto Curve = [&](const Area& area, float eave, float rise, float overhang) {
    Shape roof;
    CurvedRoof(roof,
               {.area = area,
                .eave = eave,
                .rise = rise,
                .overhang = overhang,
                .trim = trim,
                .material = kHomeTiles},
               true);
    for (Part& part : roof.parts)
      if (part.material == kHomeTiles)
        for (Vertex& corner : part.corners) corner.color = PaintOn(tile);
    home.Add(roof);
  };
  Box(home, kStone, {-half - 0.5f, 0, -deep - 0.5f}, {half + 0.5f, 0.35f, deep + 0.5f});
  Block(home, kPlain, plaster, {-half, 0.3f, -deep}, {half, low, deep});
  const bool isHigh = number % 3 != 2;
  Curve({-half, -deep, half, deep}, low, isHigh ? 2.1f : 3.2f, 1.7f);
  const Sash paper{1.7f, 1.35f, wood};
  if (isHigh) {
    const float in = 1.7f;
    Block(home, kPlain, plaster, {in - half, low + 0.6f, in - deep}, {half - in, low + 3.9f, deep - in});
    Curve({in - half, in - deep, half - in, deep - in}, low + 3.7f, 2.2f, 1.6f);
    Row(home, {0, low + 1.95f, deep - in}, 0, 2 * (half - in), 3, paper, isFar);
    for (const float side : {-1.f, 1.f})
      Glaze(home, {side * (half - in), low + 1.95f, 0}, side * 90, paper, isFar);
    Row(home, {0, low + 1.95f, in - deep}, 180, 2 * (half - in), 2, paper, true);
  }
  // Posts and rails
  for (const float turn : {0.f, 90.f, 180.f, 270.f}) {
    const bool across = turn == 90 || turn == 270;
    const float wide = across ? deep : half;
    Shape side;
    const int fields = isFar ? 1 : across ? 3 : 5;
    for (int i = 0; i <= fields; ++i) {
      const float x = -wide + 2 * wide * float(i) / float(fields);
      Box(side, wood, {x - 0.16f, 0.3f, 0}, {x + 0.16f, low, 0.14f});
    }
    for (const float y : {0.3f, 1.05f, 2.55f}) {
      side.Of(wood);
      FaceToward(side, {{-wide, y, 0.1f}, {wide, y, 0.1f}, {wide, y + 0.22f, 0.1f}, {-wide, y + 0.22f, 0.1f}},
                 {0, 0, 1});
    }
    for (int i = 0; i < fields; ++i) {
      if (turn == 0 && i == 2) continue;
      const float x = -wide + 2 * wide * (float(i) + 0.5f) / float(fields),
                  open = wide / float(fields) - 0.16f;
      if (i % 2 == 0 || turn != 0) Pane(side, {x - open, 1.2f}, {x + open, 2.6f}, 0.05f);
    }
    home.Add(side, engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{0, 0, across ? half : deep}, turn);
  }
  Box(home, "#6E4636", {-1, 0.35f, deep}, {1, 2.5f, deep + 0.08f});
  if (isFar) return home;
  for (const float x : {-1.05f, -0.35f, 0.35f})
    Box(home, cloth, {x, 1.5f, deep + 0.2f}, {x + 0.66f, 2.7f, deep + 0.3f});
  for (const float x : {-1.7f, 1.7f}) home.Of("#FF8A4A").Ball({x, 2, deep + 0.9f}, {0.38f, 0.5f, 0.38f}, 7);
  return home;
}

// Along the front and to the street; trodden in winter.
void AddPath(Shape& home) {
  constexpr float front = 4.3f, street = 10.5f, high = 0.07f;
  const float half = std::min(home.Extent().Size().x / 2, 7.6f);
  Plate(home, {-half, front, half, front + 2.6f}, high, kLane);
  Plate(home, {-1.3f, front + 2.6f, 1.3f, street}, high, kLane);
}

using Draw = std::function<Shape(int number, bool isFar)>;

const std::map<std::string, Draw, std::less<>>& Kinds() {
  static const Colors bricks = {"#D9785A", "#F0B184", "#C9674E", "#E8CBA2", "#DB8E66"},
                      bright = {"#2F7FB8", "#E8513E", "#FFC23C", "#2FA08A"},
                      slates = {"#7F9FCC", "#8CAAD2", "#7593C2"}, tiles = {"#E27A4E", "#DA6C44", "#EA8C5C"};
  static const std::map<std::string, Terrace, std::less<>> rows = {
      {"brownstones",
       {.top = Top::Cornice,
        .units = 3,
        .floors = 3,
        .width = 5,
        .wall = kHomeBricks,
        .walls = {"#C96E52", "#E3A27A", "#B85F4A", "#DDB98E", "#D0805C"},
        .roofs = {"#8A5442", "#FFE9C8", "#6F9C8A", "#FFE9C8"},
        .doors = bright,
        .hasStoop = true}},
      {"greystones",
       {.top = Top::Cornice,
        .units = 2,
        .floors = 3,
        .width = 6.8f,
        .wall = kHomeBricks,
        .walls = {"#EBDCC0", "#C96F56", "#D9C2A0", "#E09A74"},
        .roofs = {"#7FA8B8", "#FFF0D2", "#8FB8A0"},
        .doors = bright,
        .hasStoop = true,
        .hasBay = true}},
      {"gabled_terraces",
       {.top = Top::Gables,
        .units = 3,
        .floors = 2,
        .width = 4.9f,
        .wall = kHomeBricks,
        .walls = {"#CF6A52", "#D98462", "#C25E48"},
        .roofs = slates,
        .doors = {"#2B5C9E", "#D93A36", "#2F7F5A"},
        .tiles = kHomeShingles,
        .hasBay = true}},
      {"georgian",
       {.top = Top::Parapet,
        .units = 3,
        .floors = 3,
        .width = 4.8f,
        .wall = kHomeBricks,
        .walls = {"#C9725A", "#E6C398", "#D08A68"},
        .roofs = slates,
        .doors = {"#FFC23C", "#E8413C", "#2E8FD8", "#3FA86A", "#F07AA8"},
        .tiles = kHomeShingles,
        .hasStoop = true}},
      {"tiled_fronts",
       {.top = Top::Eaves,
        .units = 3,
        .floors = 3,
        .width = 4.7f,
        .wall = kPlain,
        .walls = {"#8CC4EE", "#FFF3DC", "#FFD36A", "#FFB0A0", "#9EDCC8"},
        .roofs = tiles,
        .doors = {"#2F7F6A", "#B5573E", "#2E6FB0"},
        .frame = "#FFFFFF",
        .hasBalconies = true,
        .isUneven = true}},
      {"awnings",
       {.top = Top::Terraces,
        .units = 3,
        .floors = 2,
        .width = 5.2f,
        .wall = kPlain,
        .walls = {"#FFF3DC", "#FFD98A", "#FFE9C4", "#FFBE8A"},
        .roofs = tiles,
        .doors = {"#2E8FB8", "#3F9A6A"},
        .hasBalconies = true,
        .isUneven = true,
        .awnings = {"#3FA88A", "#FF8F3C", "#2E9FD0"}}},
      {"shuttered",
       {.top = Top::Eaves,
        .units = 2,
        .floors = 3,
        .width = 6.4f,
        .wall = kPlain,
        .walls = {"#FFD9A0", "#FFC08A", "#FFEBC4", "#F9AE94"},
        .roofs = tiles,
        .doors = {"#3E86C4", "#5FA8C8"},
        .shutters = "#5F9FD0"}},
      {"harbour_fronts",
       {.top = Top::Terraces,
        .units = 4,
        .floors = 3,
        .width = 4.1f,
        .wall = kPlain,
        .walls = {"#FF9E80", "#FFD56A", "#FFB8C0", "#9EDCC0", "#FFF0D0", "#F28468"},
        .roofs = tiles,
        .doors = {"#2F7F6A", "#2E6FB0", "#A84F3E"},
        .hasBalconies = true,
        .isUneven = true}},
      {"timbered",
       {.top = Top::Gables,
        .units = 3,
        .floors = 3,
        .width = 4.6f,
        .wall = kPlain,
        .walls = {"#FFF1D8", "#FFDDA0", "#FFE6CC", "#F6C9A4"},
        .roofs = {"#D9694A", "#C95C42", "#E07C58"},
        .doors = {"#2F8F78", "#3E6FB0", "#C2483A"},
        .frame = "#FFFFFF",
        .isUneven = true,
        .hasTimber = true}},
      {"mansards",
       {.top = Top::Mansard,
        .units = 2,
        .floors = 2,
        .width = 6.6f,
        .wall = kPlain,
        .walls = {"#FFDC8A", "#FFC9A4", "#F6E8C8", "#BFE0C8"},
        .roofs = {"#5FA890", "#D97A58", "#7A98C4"},
        .doors = {"#8A5A42", "#2F7F6A"},
        .tiles = kHomeShingles}}};
  static const std::map<std::string, Cottage, std::less<>> cottages = {
      {"verandas",
       {.half = 5.2f,
        .deep = 3.9f,
        .eave = 3.4f,
        .rise = 3.3f,
        .alongX = true,
        .wall = kHomeBoards,
        .walls = {"#FFE9A8", "#A9DEC5", "#FFC2A8", "#A9D6F4", "#FFF3DC", "#D6C4F2"},
        .roofs = {"#5FA8A0", "#7FA0C8", "#D9795C"},
        .doors = {"#FF6F5E", "#2F8FB0"},
        .hasPorch = true,
        .hasDormer = true}},
      {"barn_roofs",
       {.half = 4.4f,
        .deep = 4.4f,
        .eave = 3.4f,
        .rise = 5,
        .wall = kHomeBoards,
        .walls = {"#FFF3DC", "#E8705A", "#FFDF9A", "#A9CFE8"},
        .roofs = {"#6F93B8", "#7FA890", "#D9795C"},
        .doors = {"#2F8FB0", "#E8513E"},
        .hasPorch = true,
        .isBarn = true}},
      {"log_cabins",
       {.half = 4.6f,
        .deep = 4.2f,
        .eave = 3.8f,
        .rise = 4.6f,
        .wall = kHomeLogs,
        .walls = {"#E0A468", "#D0905A", "#EBBB80"},
        .roofs = {"#E07C58", "#6F9CC8", "#5FA890", "#F0B25C"},
        .doors = {"#E8513E", "#2F8F78"},
        .overhang = 1,
        .hasBalcony = true,
        .isStone = true}},
      {"tents",
       {.half = 5.4f,
        .deep = 4.6f,
        .eave = 2,
        .rise = 7.4f,
        .wall = kHomeBoards,
        .walls = {"#E8B07A", "#F2CE9A", "#D99A68"},
        .roofs = {"#4F9C84", "#D9694E", "#5F8CB0", "#7FA85C"},
        .doors = {"#FFCB3D", "#E8513E"},
        .overhang = 0.9f}},
      {"steep_gables",
       {.half = 4.3f,
        .deep = 4.4f,
        .eave = 4.1f,
        .rise = 5.6f,
        .wall = kHomeBoards,
        .walls = {"#E2472F", "#FFBE3C", "#FFF3DC", "#D63C2A", "#5FA8C8", "#F08A3C"},
        .roofs = {"#86B85C", "#5F7FA8", "#86B85C", "#6C6F90"},
        .doors = {"#FFF3DC", "#2F6FA8"},
        .frame = "#FFFFFF",
        .trim = "#FFFFFF",
        .overhang = 0.7f}},
      {"dairies",
       {.half = 4.6f,
        .deep = 4.6f,
        .eave = 3.2f,
        .rise = 5.2f,
        .wall = kHomeBoards,
        .walls = {"#FFF6E8", "#FFE3B0", "#C4E0F2"},
        .roofs = {"#E2503E", "#3F9C78", "#E2503E", "#3E86C4"},
        .doors = {"#2F8F78", "#E8513E"},
        .tiles = kHomeSheets,
        .isBarn = true,
        .hasSilo = true}}};
  static const std::map<std::string, Draw, std::less<>> kinds = [] {
    std::map<std::string, Draw, std::less<>> all = {{"pueblos", DrawPueblo},      {"cubes", DrawCubes},
                                                    {"deco", DrawDeco},           {"missions", DrawMission},
                                                    {"galleries", DrawGalleries}, {"machiya", DrawMachiya}};
    for (const auto& [name, row] : rows)
      all[name] = [&row](int number, bool isFar) { return DrawTerrace(row, number, isFar); };
    for (const auto& [name, look] : cottages)
      all[name] = [&look](int number, bool isFar) { return DrawCottage(look, number, isFar); };
    return all;
  }();
  return kinds;
}

}  // namespace

std::vector<std::string> HomeKinds() {
  std::vector<std::string> names;
  for (const auto& [name, draw] : Kinds()) names.push_back(name);
  return names;
}

Shape DrawHome(const std::string& kind, int number, bool isFar) {
  const auto found = Kinds().find(kind);
  if (found == Kinds().end()) throw std::runtime_error("nobody builds " + kind);
  Shape home = found->second(number, isFar);
  if (!isFar) AddPath(home);
  return home;
}

}  // namespace content
