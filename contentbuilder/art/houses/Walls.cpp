// The walls of houses, and what they stand on.
#include <array>

#include "contentbuilder/art/houses/Parts.h"

namespace content::houses {
namespace {

// The gap in the front wall, from left to right as x in the world.
struct Doorway {
  float left, right;
  float high = 0;  // 0: the wall goes on beside it, but not above
};

// The corners of each wall go in the same order as seen from outside, up its left edge and down
// its right one, which decides the side it faces. Keep that order when adding a wall.
void AddWallsAround(Shape& s, const Area& a, float height, const Doorway& door) {
  s.Quad({a.left, 0, a.front}, {a.left, height, a.front}, {door.left, height, a.front},
         {door.left, 0, a.front});
  s.Quad({door.right, 0, a.front}, {door.right, height, a.front}, {a.right, height, a.front},
         {a.right, 0, a.front});
  if (door.high > 0)
    s.Quad({door.left, door.high, a.front}, {door.left, height, a.front}, {door.right, height, a.front},
           {door.right, door.high, a.front});
  s.Quad({a.right, 0, a.back}, {a.right, height, a.back}, {a.left, height, a.back}, {a.left, 0, a.back});
  s.Quad({a.right, 0, a.front}, {a.right, height, a.front}, {a.right, height, a.back}, {a.right, 0, a.back});
  s.Quad({a.left, 0, a.back}, {a.left, height, a.back}, {a.left, height, a.front}, {a.left, 0, a.front});
}

// Below the windows, with a ledge on its upper edge.
void AddSidingBand(House& house) {
  constexpr float half = kDoorWidth / 2, frame = 0.15f, ledge = 0.07f, deep = 0.1f;
  const float high = house.style.band, top = high + ledge;
  // Leaves high at 0, so the band is open at the door, and wider than the door by its frame on
  // both sides.
  const Doorway door{house.door.x - half - frame, house.door.x + half + frame};
  Shape& s = house.out.siding;
  // The siding stands 0.05 before the walls and the ledge 0.09, so that no two faces share a
  // plane.
  AddWallsAround(s.Of(kSiding), house.area.Grown(0.05f), high, door);
  const Area a = house.area.Grown(0.09f);
  s.Of(kTrim);
  // The front ledge is in two pieces that stop at the door; the other three sides run through.
  s.Box({a.left, high, a.front - deep}, {door.left, top, a.front});
  s.Box({door.right, high, a.front - deep}, {a.right, top, a.front});
  s.Box({a.left, high, a.back}, {a.right, top, a.back + deep});
  s.Box({a.left, high, a.back}, {a.left + deep, top, a.front});
  s.Box({a.right - deep, high, a.back}, {a.right, top, a.front});
}

}  // namespace

void AddBlock(const House& house, Shape& shape, const Vector3& min, const Vector3& max, float round) {
  if (house.isFar)
    shape.Box(min, max);
  else
    shape.SoftBox(min, max, round);
}

void AddShell(House& house) {
  constexpr float deep = 0.12f, round = 0.04f;  // of boards, which lie farther out than the siding
  const Area& a = house.area;
  Shape& w = house.out.walls;
  // The front door stands in its doorway; from afar it is painted on.
  const float half = house.isFar ? 0 : kDoorWidth / 2;
  // From afar the doorway has no width, so the two front pieces meet at the middle of the door and
  // close the wall.
  AddWallsAround(w.Of(kWall), a, house.height,
                 {house.door.x - half, house.door.x + half, house.isFar ? 0 : kDoorHeight});
  w.Of(house.style.trim);
  const float wide = house.style.corner;
  for (float x : {a.left, a.right}) {
    // A style with a corner of 0 has no boards at its corners.
    if (wide == 0) break;
    for (float z : {a.back, a.front}) {
      // Boards stand out by deep and reach inwards by wide. On a house from 0 to 10 with a width
      // of 0.75, they go from -0.12 to 0.75 and from 9.25 to 10.12. Comparing with == is exact
      // here, as x and z are copies of the sides.
      const float left = x == a.left ? x - deep : x - wide, back = z == a.back ? z - deep : z - wide;
      AddBlock(house, w, {left, 0, back}, {left + wide + deep, house.height, back + wide + deep}, round);
    }
  }
  // Stops 1 below the top, so that no belt lies right under the roof. Each is one box through the
  // whole house, and its rim stands out from the walls.
  for (float y = storeyHeight; y < house.height - 1; y += storeyHeight)  // a belt between storeys
    AddBlock(house, w, {a.left - deep, y - 0.14f, a.back - deep}, {a.right + deep, y + 0.12f, a.front + deep},
             round);
}

// Stone from the lawn up to top, with single stones laid on it only when the house is near.
void AddFoundation(House& house, const Area& a, float top) {
  house.out.pillars.Of(kFieldStone).Box({a.left, kLawn, a.back}, {a.right, top, a.front});
  if (!house.isFar) LayStones(house.out.pillars, a, kLawn, top);
}

void AddPlinth(House& house) {
  // Ends at 0, where the walls begin, and reaches 0.08 beyond them.
  AddFoundation(house, house.area.Grown(0.08f), 0);
  if (house.style.band > 0) AddSidingBand(house);
}

// Where a part of the house stands out at the front.
void AddCornerBoards(House& house, const Area& a, float low, float high) {
  constexpr float wide = 0.22f, deep = 0.1f;
  if (house.isFar) return;
  // The outer edge of each board lies 0.1 outside the area, at the side as well as at the front,
  // so the right one starts its own width farther in.
  for (float x : {a.left - deep, a.right + deep - wide})
    house.out.walls.Of(house.style.trim)
        .SoftBox({x, low, a.front + deep - wide}, {x + wide, high, a.front + deep}, 0.04f);
}

// Where a room is a little larger than the house, below a gable.
void AddBay(House& house, const Area& bay, float eave) {
  // Notes the space around the front wall, from 1 behind it to 2 before it, across the bay up to
  // the first storey. It uses houseDepth, so the bay has to be at the front of the house.
  house.hidden.push_back({{bay.left, 0, houseDepth - 1}, {bay.right, storeyHeight, houseDepth + 2}});
  house.before.push_back(bay);
  Shape &w = house.out.walls, &foot = house.out.pillars, &siding = house.out.siding;
  w.Of(kWall).Quad({bay.left, 0, bay.front}, {bay.left, eave, bay.front}, {bay.right, eave, bay.front},
                   {bay.right, 0, bay.front});
  // The distance from the middle is negative on the left and positive on the right, so each side
  // wall faces away from the bay. There is no wall at its back, towards the house.
  for (float x : {bay.left, bay.right})
    FaceToward(w, {{x, 0, bay.back}, {x, eave, bay.back}, {x, eave, bay.front}, {x, 0, bay.front}},
               {x - bay.MiddleX(), 0, 0});
  AddCornerBoards(house, bay, 0, eave);
  // Each layer goes round the two sides and the front but stops at bay.back. The ledge reaches out
  // 0.09 and the siding 0.05, as on the rest of the house.
  auto Around = [&](Shape& all, float out, float low, float high) {
    all.Box({bay.left - out, low, bay.back}, {bay.right + out, high, bay.front + out});
  };
  const float band = house.style.band;
  Around(foot.Of(kFieldStone), 0.05f, kLawn, 0);
  if (!house.isFar) LayStones(foot, bay.Grown(0.05f), kLawn, 0);
  Around(siding.Of(kSiding), 0.05f, 0, band);
  Around(siding.Of(kTrim), 0.09f, band, band + 0.07f);
}

// Below eaves, so that the roof stands out from them, whatever its colour.
void ShadeWalls(House& house) {
  constexpr float lift = 0.02f, below = 1.5f, dark = 0.1f;
  if (house.eave == 0) return;
  // Grown by 0.02, so that the strips lie just before the walls and don't flicker with them.
  const std::array<Vector3, 4> tops = CornersOf(house.area.Grown(lift), house.eave);
  for (size_t side = 0; side < tops.size(); ++side) {
    // With the ridge along x, the odd sides are the gables; otherwise the even ones are. Gables
    // have no eaves above them and stay bright. This relies on the order in which CornersOf goes
    // round. Without a roof, or with a hipped one, all four sides are shaded.
    const bool isGable = house.roof && !house.roof->isHipped && house.roof->alongX == (side % 2 == 1);
    if (isGable) continue;
    const Vector3 &from = tops[side], &to = tops[(side + 1) % 4], down{0, -below, 0};
    SoftStrip(house.out.shade, from, to, to + down, from + down, dark);
  }
}

}  // namespace content::houses
