/*
 * Paints light and shade as thin pictures just ahead of floors and walls. Sunlight on the floor
 * and the beams get their places from the same function, so that beams end where the floor is lit.
 * The shades of walls share one builder and differ in their doors and in how dark each place is;
 * those of floors share a frame that runs from the walls inwards. Nothing is kept between calls.
 * Heights above the floor differ, with shade lowest and sun highest, so that layers don't flicker.
 */
#include "contentbuilder/art/rooms/Light.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/paint/Noise.h"

namespace content::rooms {
namespace {

constexpr float kNear = 1.9f, kFar = 5.75f;  // so far from its window the sun lies on the floor

// So far beside the window's middle, and away from it.
Vector3 SunlitPlace(const furniture::RoomShell& shell, const Opening& window, float x, float away) {
  constexpr float overRugs = 0.042f, aslant = 0.42f;
  // The light drifts towards -x by up to 0.42 for each unit away from the window, and less if the
  // wall is near. With a half of 2 and a window 1 wide at 0.5, its left edge is 2 from the wall,
  // so it drifts 2 / 5.75 = 0.35 and just meets the wall at kFar.
  const float toWall = window.at - window.width / 2 + shell.half,  // narrow rooms would cut a corner off it
      aside = std::clamp(toWall / kFar, 0.f, aslant);
  return {std::clamp(window.at + x - aside * away, -shell.half, shell.half), overRugs, away - shell.deep};
}

float HalfBeam(const Opening& window) {
  return std::min(window.width, 2.1f) / 2;
}

void AddSun(Shape& lit, const furniture::RoomShell& shell, const Opening& window, float half, float near,
            float far) {
  auto At = [&](float x, float away) { return SunlitPlace(shell, window, x, away); };
  lit.Of("art/sunlight").PictureQuad(At(-half, near), At(half, near), At(half, far), At(-half, far));
}

}  // namespace

Shape SunOnFloor(const furniture::RoomShell& shell) {
  Shape lit;
  for (const Opening& window : shell.windows) AddSun(lit, shell, window, HalfBeam(window), kNear, kFar);
  return lit;
}

Shape SunFromDoor(const furniture::RoomShell& shell) {
  constexpr float half = 0.42f, near = 1, far = 3.1f, atWall = 0.5f;
  Shape lit;
  for (const Area& way : shell.ways) {
    // Only ways in the back wall, where the windows are, lead outside.
    if (way.back > atWall - shell.deep) continue;  // into another room
    // A door stands in for a window here. Only its middle and width matter to the place on the
    // floor; height and sill are just filled in.
    AddSun(lit, shell, {.width = 2 * half, .height = 1, .sill = 1, .at = way.MiddleX()}, half, near, far);
  }
  return lit;
}

Vector3 MiddleOfSun(const furniture::RoomShell& shell, const Opening& window) {
  // Halfway between the near and far end, 3.825 from the window wall, and then put down on the
  // floor itself.
  const Vector3 middle = SunlitPlace(shell, window, 0, (kNear + kFar) / 2);
  return {middle.x, 0, middle.z};
}

Shape SunOnWall(const furniture::RoomShell& shell) {
  constexpr float ahead = 0.024f, low = 0.95f, high = 2.35f, sinks = 0.18f;  // for each unit along the wall
  constexpr float faint = 0.75f;
  const float side = shell.IsNarrow() ? shell.seen : -1, x = side * (shell.half - ahead);
  Shape lit;
  // The second stretch is only tried if something bright is in the way of the first. If both are
  // blocked, the shape stays empty.
  for (const auto& [near, far] : {std::pair{-1.5f, 0.75f}, {1.3f, 2.7f}}) {
    if (Area{x - 0.1f, near, x + 0.1f, far}.Overlaps(shell.bright)) continue;
    // The far end is lower, as the sun sinks along the wall: over 2.25 units by 0.405, so its top
    // goes from 2.35 to 1.945.
    const float sunk = sinks * (far - near);
    std::array<Vector3, 4> at = {
        {{x, high - sunk, far}, {x, high, near}, {x, low, near}, {x, low - sunk, far}}};
    // On the wall at +x the corners have to go round the other way, or the picture would face out
    // of the room.
    if (side > 0) std::swap(at[0], at[1]), std::swap(at[2], at[3]);
    lit.Of("art/sunlight").PictureQuad(at[0], at[1], at[2], at[3]);
    for (Vertex& corner : lit.parts[0].corners) corner.color.a = faint;
    break;
  }
  return lit;
}

Shape Sunbeams(const furniture::RoomShell& shell) {
  constexpr int sheets = 3;
  constexpr float faint = 0.45f, atWindow = 0.08f;
  Shape beams;
  for (const Opening& window : shell.windows) {
    const float half = HalfBeam(window), z = atWindow - shell.deep;
    for (int sheet = 0; sheet < sheets; ++sheet) {
      // What enters higher up lands farther away: the sheets leave the window at 1/6, 1/2 and 5/6
      // of its height and reach the floor 2.54, 3.83 and 5.11 from it.
      const float share = (float(sheet) + 0.5f) / float(sheets), high = window.sill + window.height * share,
                  away = engine::Lerp(kNear, kFar, share);
      beams.Of("art/sunbeam")
          .PictureQuad({window.at + half, high, z}, SunlitPlace(shell, window, half, away),
                       SunlitPlace(shell, window, -half, away), {window.at - half, high, z});
    }
  }
  for (Part& part : beams.parts)
    for (Vertex& corner : part.corners) corner.color = {1, 1, 1, corner.position.y > 0.1f ? 1 : faint};
  return beams;
}

Shape GlowAboveStairs(const furniture::RoomShell& shell) {
  constexpr float ahead = 0.022f, wide = 2.3f, high = 1.7f, middle = 0.25f;
  const float x = ahead - shell.half;
  Shape glow;
  glow.Of(furniture::kRoomLamplight)
      .PictureQuad({x, high, middle + wide}, {x, high, middle - wide}, {x, 0, middle - wide},
                   {x, 0, middle + wide});
  // Shows only half of the picture, from 0.5 at the floor to 1 at the top, so that the middle of
  // the glow is at floor level.
  for (Vertex& corner : glow.parts[0].corners)
    corner.uv = {0.5f + (corner.position.z - middle) / (2 * wide), 0.5f + corner.position.y / (2 * high)};
  return glow;
}

namespace {

// Shade over a wall: how much there is at a place along it. Doors stay as they are painted, and some more
// lies over them, towards the ceiling. The game gives it the colour of the wall.
template <class ShadeAt>
Shape WallShade(float half, const std::vector<float>& doors, ShadeAt shadeAt) {
  constexpr float ahead = -0.038f, column = 0.35f, end = 0.19f, belowCeiling = 0.42f, beside = 0.6f;
  half += end;  // the wall's own; it lies so close to it that its woodwork stands out
  auto At = [&](float x) {
    // Near several doors the closest one decides.
    float free = 1;
    for (const float door : doors)
      free = std::min(free, Rise(kDoorWidth / 2, kDoorWidth / 2 + beside, std::abs(x - door)));
    return shadeAt(x) * free;
  };
  // Shade is set at the corners only and runs straight between them, so columns must stay narrow
  // enough to follow its curve. A half of 2 grows to 2.19 and gets 13 columns of 0.34.
  const int count = int(2 * half / column) + 1;
  Shape wall;
  wall.Of("art/daylight");
  for (int i = 0; i < count; ++i) {
    const float left = half * (2 * float(i) / float(count) - 1), right = left + 2 * half / float(count);
    // Below the top of the doors columns without shade are left out; above it there is always
    // some.
    if (std::max(At(left), At(right)) > 0) FrontPicture(wall, {left, 0}, {right, kDoorHeight}, ahead);
    FrontPicture(wall, {left, kDoorHeight}, {right, storeyHeight}, ahead);
  }
  for (Part& part : wall.parts)
    for (Vertex& corner : part.corners) {
      const float x = corner.position.x, y = corner.position.y;
      // Darkens what is left of the light by 0.42 at the ceiling: a shade of 0.6 becomes 1 - 0.4 *
      // 0.58 = 0.77, and none becomes 0.42. Corners exactly at door height count as below, so it
      // sets in gradually from there.
      const float shade = y > kDoorHeight ? 1 - (1 - shadeAt(x)) * (1 - belowCeiling) : At(x);
      corner.color = {0.5f, 0.5f, 0.5f, shade};
    }
  return wall;
}

constexpr float kFarCorner = 0.6f;  // is the deepest shade

Shape SideWallShade(const furniture::RoomShell& shell, float side, float least, float most) {
  // The wall is drawn as if it looked towards +z, so places along it are z times side. The same
  // product below leads back to the distance from the window wall.
  std::vector<float> doors;
  for (const Area& way : shell.ways)
    if (way.left < side * shell.half && way.right > side * shell.half)
      doors.push_back(side * (way.back + way.front) / 2);
  return WallShade(shell.deep, doors, [&](float x) {
    constexpr float lit = 1.6f;  // by the windows of the outer wall
    return std::max(least, most * Rise(lit, 2 * shell.deep, shell.deep + side * x));
  });
}

}  // namespace

Shape OuterWallShade(const furniture::RoomShell& shell) {
  constexpr float atWall = 0.5f;
  std::vector<float> doors;
  for (const Area& way : shell.ways)
    if (way.back < atWall - shell.deep) doors.push_back(way.MiddleX());
  return WallShade(shell.half, doors, [&](float x) {
    constexpr float lit = 0.5f, reach = 2.6f;
    // Without a window near, this start value gives the full shade. In front of a window the
    // distance is negative, which counts as lit.
    float away = lit + reach;
    for (const Opening& window : shell.windows)
      away = std::min(away, std::abs(x - window.at) - window.width / 2);
    return kFarCorner * Rise(lit, lit + reach, away);
  });
}

Shape SeenWallShade(const furniture::RoomShell& shell) {
  return SideWallShade(shell, shell.seen, 0, kFarCorner);
}

Shape OppositeWallShade(const furniture::RoomShell& shell) {
  constexpr float least = 0.16f;  // the sun shines past it
  return SideWallShade(shell, -shell.seen, least, 0.6f * kFarCorner);
}

Shape HallWallShade() {
  // Works like the outer wall, with lamps instead of windows and no doors to spare.
  constexpr float half = roomDepth / 2 - 0.12f, lit = 0.7f, reach = 2.4f;
  constexpr std::array<float, 2> lamps = {-0.55f, -2.42f};
  return WallShade(half, {}, [&](float x) {
    float away = lit + reach;
    for (const float lamp : lamps) away = std::min(away, std::abs(x - lamp));
    return kFarCorner * Rise(lit, lit + reach, away);
  });
}

Shape Gloom(float width) {
  Shape gloom;
  FrontPicture(gloom.Of("art/shade"), {-width / 2, 0}, {width / 2, storeyHeight}, 0.02f);
  // Takes just the stretch from 0.52 to 0.92 of the picture, so that the boards are never wholly
  // without gloom.
  for (Vertex& corner : gloom.parts[0].corners) corner.uv.y = 0.52f + 0.4f * corner.uv.y;
  return gloom;
}

namespace {

// From the walls, where it is darkest, to another rectangle within.
Shape ShadeOnFloor(const Vector2& half, const Vector2& inner, float y) {
  constexpr std::array<Vector2, 4> corners = {{{-1, -1}, {1, -1}, {1, 1}, {-1, 1}}};
  Shape shade;
  shade.Of("art/shade");
  // Each piece spans one wall and its inner edge, and shares its slanted ends with its neighbours.
  // The wall comes first, so the picture starts at its dark end there.
  for (size_t i = 0; i < corners.size(); ++i) {
    const Vector2 &from = corners[i], &to = corners[(i + 1) % corners.size()];
    shade.PictureQuad({from.x * half.x, y, from.y * half.y}, {to.x * half.x, y, to.y * half.y},
                      {to.x * inner.x, y, to.y * inner.y}, {from.x * inner.x, y, from.y * inner.y});
  }
  return shade;
}

}  // namespace

Shape GloomOnFloor(const furniture::RoomShell& shell) {
  constexpr float lit = 0.3f;
  const Vector2 half{shell.half, shell.deep};
  // The inner rectangle has 0.3 of the room's size, so the shade keeps its proportions in a room
  // of any size.
  Shape gloom = ShadeOnFloor(half, half * lit, 0.012f);
  for (Vertex& corner : gloom.parts[0].corners) corner.uv.y = 0.3f + 0.5f * corner.uv.y;
  return gloom;
}

Shape FloorShade(float width, float depth) {
  constexpr float reach = 1.45f;
  const Vector2 half{width / 2, depth / 2};
  // Reaches equally far from every wall, so both width and depth have to be more than 2.9, or the
  // inner corners would change sides.
  Shape shade = ShadeOnFloor(half, half - Vector2{reach, reach}, 0.004f);
  for (Vertex& corner : shade.parts[0].corners) corner.uv.y = 0.05f + 0.9f * corner.uv.y;  // pictures repeat
  return shade;
}

}  // namespace content::rooms
