// Windows and doors of houses.
#include <algorithm>

#include "contentbuilder/art/houses/Parts.h"

namespace content::houses {
namespace {

// Larger than from inside: modern ones reach from the siding to the ceiling, others stand above it.
Opening FromOutside(const House& house, Opening window) {
  // Sill and height are set together so that the top stays put whatever the band is: at 2.67 for
  // modern houses, otherwise at 2.65 or 2.45. A modern window that is 0.8 wide counts as 1 and
  // becomes 1.6.
  const float band = house.style.band;
  if (house.style.isModern) {
    window.width = std::max(1.f, window.width) * 1.6f;
    window.sill = band + 0.12f, window.height = 2.55f - band;
    window.isWhole = true;
    return window;
  }
  window.width *= 1.15f;
  window.sill = std::max(0.65f, band + 0.15f);
  window.height = (house.style.hasHighEaves ? 2.65f : 2.45f) - window.sill;
  return window;
}

struct Spot {
  Vector3 at;
  float turn;
};

// Moves the middle of a wall piece out to the edge of the house's area, and keeps its height and
// its place along the wall. Pieces with turn 0 belong to the front or back, told apart by z; the
// others to the right or left, told apart by x.
Spot OnOuterWall(const House& house, const WallPiece& wall) {
  const auto& [x, y, z] = wall.position;
  if (wall.turn == 0) return z > 1 ? Spot{{x, y, house.area.front}, 0} : Spot{{x, y, house.area.back}, 180};
  return x > 1 ? Spot{{house.area.right, y, z}, 90} : Spot{{house.area.left, y, z}, 270};
}

// With HighSides, the front gets none, nor does the ground floor; the back counts as a side.
bool HasShutters(const House& house, const Spot& spot) {
  if (house.style.shutters != ShutterPlaces::HighSides) return house.style.shutters == ShutterPlaces::All;
  return spot.turn != 0 && spot.at.y >= 1;
}

// One large pane between slim bars of dark metal; only its inner rim is painted.
void WindowOfMetal(Shape& window, const Opening& o) {
  constexpr float metal = 0.11f, deep = 0.16f, rim = 0.045f, bar = 0.035f;
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height;
  Pane(window, {-half, low}, {half, high}, 0.03f);
  // Four boxes around a hole that is larger than the opening by "inner" on each side. With 0 the
  // frame lies outside the opening; with -rim it lies within and ends at the opening's edge. The
  // uprights take the corners, and the others fit between them.
  auto Around = [&](std::string_view material, float inner, float wide, float out) {
    window.Of(material);
    const float left = half + inner, bottom = low - inner, top = high + inner;
    for (float side : {-left - wide, left})
      window.Box({side, bottom - wide, 0}, {side + wide, top + wide, out});
    for (float y : {bottom - wide, top}) window.Box({-left, y, 0}, {left, y + wide, out});
  };
  Around(kAnthracite, 0, metal, deep);
  Around(kFrame, -rim, rim, 0.6f * deep);
  window.Of(kAnthracite);
  // Three panes get bars at a third and two thirds of the width; a single one gets none.
  for (int i = 1; i < o.panes; ++i) {
    const float x = -half + o.width * float(i) / float(o.panes);
    window.Box({x - bar, low, 0.02f}, {x + bar, high, 0.09f});
  }
}

// With its awning or shutters, where nothing stands before it.
void AddWallWindow(House& house, const Opening& opening, Vector3 at, float turn) {
  const bool isHidden = std::ranges::any_of(house.hidden, [&](const Bounds& b) {
    return at.x > b.min.x && at.x < b.max.x && at.y >= b.min.y && at.y < b.max.y && at.z > b.min.z &&
           at.z < b.max.z;
  });
  if (isHidden) return;
  // Windows on the front and the right give way to the tower, towards smaller x or z. One that is
  // 1.2 wide keeps 3.7 away from its middle. The place itself changes, so awning and shutters move
  // along.
  if (house.tower) {
    const float clear = 3.1f + opening.width / 2;
    if (turn == 0) at.x = std::min(at.x, house.tower->x - clear);
    if (turn == 90) at.z = std::min(at.z, house.tower->z - clear);
  }
  AddWindow(house, opening, at, turn);
  if (house.style.hasAwnings)
    AddAwning(house, at + Vector3{0, opening.sill + opening.height + 0.3f, 0}, turn, opening.width + 0.7f);
  if (!HasShutters(house, {at, turn})) return;
  Shape shutters;
  Shutters(shutters, opening, house.style.accent, house.isFar);
  house.out.windows.Add(shutters, at, turn);
}

}  // namespace

// Adds the shape and also records the window in house.windows with its place. Both have to agree,
// so add windows through here.
void AddWindow(House& house, const Opening& opening, const Vector3& at, float turn) {
  Shape window;
  if (house.style.isModern && !house.isFar)
    WindowOfMetal(window, opening);
  else
    Window(window, opening, kFrame, house.isFar);
  house.out.windows.Add(window, at, turn);
  house.windows.push_back({opening, at, turn});
}

// Striped cloth over a window or a door; its upper edge lies at the wall.
void AddAwning(House& house, const Vector3& at, float turn, float wide) {
  constexpr float out = 0.95f, drop = 0.5f, hem = 0.2f;
  // The lowest bit makes the count odd, so that both outer stripes have the accent colour: 2.2 /
  // 0.36 gives 6, which becomes 7.
  const int stripes = house.isFar ? 1 : std::max(3, int(wide / 0.36f) | 1);
  Shape cloth;
  for (int i = 0; i < stripes; ++i) {
    const float left = wide * (float(i) / float(stripes) - 0.5f), right = left + wide / float(stripes);
    const std::vector<Vector3> slope{{left, 0, 0}, {right, 0, 0}, {right, -drop, out}, {left, -drop, out}},
        edge{{left, -drop, out}, {right, -drop, out}, {right, -drop - hem, out}, {left, -drop - hem, out}};
    cloth.Of(i % 2 ? kTrim : house.style.accent);
    FaceToward(cloth, slope, {0, 1, 0});
    FaceToward(cloth, edge, {0, 0, 1});
    // From afar the underside is left out; near by, each face is drawn again for those who look
    // from below or behind.
    if (house.isFar) continue;
    FaceToward(cloth, slope, {0, -1, 0});
    FaceToward(cloth, edge, {0, 0, -1});
  }
  // Triangles close both ends, drawn for either direction.
  for (float side : {-wide / 2, wide / 2})
    for (float way : {-1.f, 1.f})
      FaceToward(cloth, {{side, 0, 0}, {side, -drop, out}, {side, -drop, 0}}, {way, 0, 0});
  house.out.pillars.Add(cloth, at, turn);
}

void AddWindows(House& house) {
  for (const WallPiece& wall : house.pieces) {
    if (!wall.IsOutside() || wall.kind == WallPiece::Kind::Plane) continue;
    const auto [middle, turn] = OnOuterWall(house, wall);
    const bool hasDoor = wall.kind == WallPiece::Kind::Door;
    for (const Opening& usual : hasDoor ? WindowsBesideDoor(wall.length) : WindowsIn(wall.length)) {
      // The offset along the wall runs against the x axis of a wall that looks outwards, hence the
      // minus.
      const Vector3 aside = engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{-usual.at, 0, 0};
      AddWallWindow(house, FromOutside(house, usual), middle + aside, turn);
    }
  }
}

void AddDoorFrame(House& house) {
  constexpr float half = kDoorWidth / 2, high = kDoorHeight, board = 0.16f;
  Shape frame;
  frame.Of(kTrim).Box({-half - board, 0, 0}, {-half, high, 0.1f});
  frame.Box({half, 0, 0}, {half + board, high, 0.1f});
  frame.Box({-half - 0.22f, high, 0}, {half + 0.22f, high + 0.2f, 0.14f});
  if (house.isFar) {  // there the door itself belongs to the house
    frame.Of(house.style.accent).Box({-half, 0, 0}, {half, high, 0.05f});
  } else {
    // Both are z values counted from the outer wall: the lining ends at houseDepth, and the dark
    // face stands 0.1 further in.
    const float deep = houseDepth - house.area.front, hall = deep - 0.1f;
    for (float side : {-half, half})
      FaceToward(frame, {{side, 0, 0}, {side, high, 0}, {side, high, deep}, {side, 0, deep}}, {-side, 0, 0});
    FaceToward(frame, {{-half, high, 0}, {half, high, 0}, {half, high, deep}, {-half, high, deep}},
               {0, -1, 0});
    frame.Of("#5A4438");  // a dark hall, should the door be away
    FaceToward(frame, {{-half, 0, hall}, {half, 0, hall}, {half, high, hall}, {-half, high, hall}},
               {0, 0, 1});
  }
  house.out.windows.Add(frame, {house.door.x, 0, house.area.front});
}

}  // namespace content::houses
