/*
 * Turns the plan of a house into wall pieces, and places and names the furniture sets of its
 * rooms. Walls cuts the outlines of the rooms into pieces, chooses some as doors and windows and
 * marks those that continue each other. Rooms are numbered from 1 in the order of plan.rooms, and
 * 0 is the outside. Each wall knows the room ahead, at the larger coordinate, and the one behind.
 * Places at walls and doors come from walls built anew, so Walls must give the same result for the
 * same plan each time.
 */
#include "contentbuilder/Houses.h"

#include <fmt/format.h>
#include <algorithm>
#include <map>
#include <numeric>
#include <set>

#include "engine/base/Strings.h"

namespace content {

using engine::Vector3;

namespace {

// Gives the number of the room, or 0 for none. A point exactly on a side wall belongs to no room,
// which is why callers ask for points beside a wall.
int RoomAt(const Plan& plan, int floor, float x, float z) {
  if (z < 0 || z > houseDepth) return 0;
  for (size_t i = 0; i < plan.rooms.size(); ++i) {
    const PlanRoom& room = plan.rooms[i];
    if (room.floor == floor && room.front == (z > roomDepth) && x > room.x && x < room.x + room.width)
      return static_cast<int>(i) + 1;
  }
  return 0;
}

// An inner wall shorter than doorLength gets no door, and an outer one shorter than windowLength
// no window.
constexpr int frontDoorLength = 3, doorLength = 2, windowLength = 3;

bool HasFrontDoor(const PlanRoom& room) {
  return room.kind == "LR" && room.front && room.floor == 0;
}

// Makes the walls at the back, between the two rows and at the front. The middle line has the
// corners of both rows: rooms that meet at 5 in one row and at 4 in the other, in a house from 0
// to 9, give pieces of 4, 1 and 4. So each piece has just one room on either side.
void AddWallsAcross(const Plan& plan, int floor, std::vector<WallPiece>& walls) {
  for (float z : {0.0f, roomDepth, houseDepth}) {
    std::set<int> corners;
    for (const PlanRoom& room : plan.rooms)
      if (room.floor == floor && (z == roomDepth || room.front == (z > 0)))
        corners.insert({room.x, room.x + room.width});
    for (const PlanRoom& room : plan.rooms)  // leaves room for a window beside the door
      if (floor == 0 && z == houseDepth && HasFrontDoor(room))
        corners.insert(room.x + room.width - frontDoorLength);
    // Counts on at least one room in the row, for an empty set has no first corner to step on
    // from.
    for (auto from = corners.begin(), to = std::next(from); to != corners.end(); ++from, ++to) {
      const float middle = (*from + *to) / 2.0f;
      walls.push_back({WallPiece::Kind::Plane, *to - *from, Vector3(middle, floor * storeyHeight, z), 0,
                       RoomAt(plan, floor, middle, z + 1), RoomAt(plan, floor, middle, z - 1)});
    }
  }
}

// Neighbours share an edge, and the set keeps it once, so there is one wall between them. Ahead is
// the room to the right, behind the one to the left.
void AddWallsAlong(const Plan& plan, int floor, std::vector<WallPiece>& walls) {
  for (bool front : {false, true}) {
    const float middle = front ? houseDepth - roomDepth / 2 : roomDepth / 2;
    std::set<int> edges;
    for (const PlanRoom& room : plan.rooms)
      if (room.floor == floor && room.front == front) edges.insert({room.x, room.x + room.width});
    for (int x : edges)
      walls.push_back({WallPiece::Kind::Plane, static_cast<int>(roomDepth),
                       Vector3(x, floor * storeyHeight, middle), 90, RoomAt(plan, floor, x + 0.5f, middle),
                       RoomAt(plan, floor, x - 0.5f, middle)});
  }
}

// A stair stands along the right wall of its room and comes up there in the room above.
bool HasStair(const Plan& plan, const PlanRoom& room) {
  if (room.kind == "ST") return true;
  // A room lies above a stair if its middle is over a stair room of the same row one storey down.
  // On the ground floor there is nothing to ask.
  const float z = room.front ? houseDepth - 1 : 1;
  const int below = room.floor == 0 ? 0 : RoomAt(plan, room.floor - 1, room.x + room.width / 2.0f, z);
  return below > 0 && plan.rooms[below - 1].kind == "ST";
}

// How much people mind to walk through a room on their way to another.
int Privacy(const PlanRoom& room) {
  static const std::map<std::string, int> privacy = {{"HALLWAY", 0}, {"ST", 0}, {"LR", 1},  {"KT", 2},
                                                     {"DR", 2},      {"LD", 6}, {"BDR", 8}, {"BTH", 12}};
  auto found = privacy.find(room.kind);
  // Kinds that aren't in the table count 4, more than those with 2 and less than those with 6.
  return found == privacy.end() ? 4 : found->second;
}

// Every room of a storey can be reached, with as few doors as possible and through the least private rooms.
void AddInnerDoors(const Plan& plan, std::vector<WallPiece>& walls) {
  std::vector<WallPiece*> candidates;
  for (WallPiece& wall : walls) {
    if (wall.IsOutside() || wall.length < doorLength) continue;
    // The room behind has this wall at its right, where its stair stands.
    if (wall.turn == 90 && HasStair(plan, plan.rooms[wall.behind - 1])) continue;
    candidates.push_back(&wall);
  }
  // The sum of both privacies comes first, then the longer wall: living room and kitchen cost 1 +
  // 2 = 3 and come before hallway and bath with 0 + 12.
  auto cost = [&](const WallPiece* wall) {
    return std::pair(Privacy(plan.rooms[wall->ahead - 1]) + Privacy(plan.rooms[wall->behind - 1]),
                     -wall->length);
  };
  std::ranges::stable_sort(candidates, {}, cost);

  std::vector<int> group(plan.rooms.size() + 1);  // rooms that can reach each other
  std::iota(group.begin(), group.end(), 0);
  for (WallPiece* wall : candidates) {
    // These must be copies, since the replacement overwrites the very entries they are read from.
    const int from = group[wall->ahead], to = group[wall->behind];
    if (from == to) continue;
    std::ranges::replace(group, from, to);
    wall->kind = WallPiece::Kind::Door;
  }
}

// A dresser or a TV stands where the inner wall meets the side wall that one looks at.
bool IsBlocked(const Plan& plan, const PlanRoom& room, float x) {
  // The stair fills the right side, so a door may only open in the left half.
  if (HasStair(plan, room)) return x > room.x + room.width / 2.0f;
  if (room.kind != "BDR" && room.kind != "LR") return false;
  // Front rooms are turned half round, so the distance from the middle is mirrored for them. With
  // a seenSide of 1, a back room 8 wide is blocked at 3 right of its middle, as 4 - 3 is less than
  // 1.5.
  const float half = room.width / 2.0f, middle = room.x + half, own = room.front ? middle - x : x - middle;
  return half - own * seenSide < 1.5f;
}

// A door between the rows stands where nobody has to climb over furniture. The rest of its wall stays plain.
void MoveDoors(const Plan& plan, std::vector<WallPiece>& walls) {
  std::vector<WallPiece> moved;
  for (const WallPiece& wall : walls) {
    // Doors in side walls keep their whole piece, and a piece of just doorLength leaves nothing to
    // choose.
    if (wall.kind != WallPiece::Kind::Door || wall.turn != 0 || wall.length == doorLength) {
      moved.push_back(wall);
      continue;
    }
    const float left = wall.position.x - wall.length / 2.0f;
    int best = 0;
    // Fewer blocked rooms win, then the place nearer to the middle, and on a tie the left one. A
    // free wall of 5 has its best starts at 1 and 2, so it takes 1 and is cut into 1, 2 and 2.
    auto badness = [&](int start) {
      const float x = left + start + doorLength / 2.0f;
      const int blocked =
          IsBlocked(plan, plan.rooms[wall.ahead - 1], x) + IsBlocked(plan, plan.rooms[wall.behind - 1], x);
      return std::pair(blocked, std::abs(x - wall.position.x));
    };
    for (int start = 1; start + doorLength <= wall.length; ++start)
      if (badness(start) < badness(best)) best = start;

    auto add = [&](WallPiece::Kind kind, int start, int length) {
      // A door at the end of its wall leaves no rest on that side.
      if (length == 0) return;
      WallPiece piece = wall;
      piece.kind = kind;
      piece.length = length;
      piece.position.x = left + start + length / 2.0f;
      moved.push_back(piece);
    };
    add(WallPiece::Kind::Plane, 0, best);
    add(WallPiece::Kind::Door, best, doorLength);
    add(WallPiece::Kind::Plane, best + doorLength, wall.length - best - doorLength);
  }
  walls = std::move(moved);
}

bool Touches(const WallPiece& wall, int room) {
  return wall.ahead == room || wall.behind == room;
}

// Where a bath or a fireplace can stand: a side wall without a door, best an outer one.
const WallPiece& SideWall(const std::vector<WallPiece>& walls, int room) {
  const WallPiece* best = nullptr;
  // An outer wall without a door ranks 3, an inner one 2, and walls with doors come last. Of
  // equals the first in the list wins, which is the left one. Windows don't count, so AtSideWall
  // finds in the finished walls the same piece that AddWindows left plain.
  auto rank = [](const WallPiece& wall) {
    return (wall.kind != WallPiece::Kind::Door) * 2 + wall.IsOutside();
  };
  for (const WallPiece& wall : walls)
    if (wall.turn == 90 && Touches(wall, room) && (!best || rank(wall) > rank(*best))) best = &wall;
  return *best;
}

void AddWindows(const Plan& plan, std::vector<WallPiece>& walls) {
  // Holds addresses of elements in walls, so the vector must not grow or move before the loop
  // below is done.
  std::set<const WallPiece*> blocked;
  for (size_t i = 0; i < plan.rooms.size(); ++i)
    if (plan.rooms[i].kind == "BTH" || plan.rooms[i].kind == "LR")
      blocked.insert(&SideWall(walls, static_cast<int>(i) + 1));
  auto isBesideStairs = [&](const WallPiece& wall) {
    return wall.turn == 90 && std::ranges::any_of(plan.rooms, [&](const PlanRoom& room) {
             // The room's number comes from its address in plan.rooms, so the lambda has to take
             // the room by reference.
             return room.kind == "ST" && Touches(wall, static_cast<int>(&room - plan.rooms.data()) + 1);
           });
  };
  for (WallPiece& wall : walls)
    if (wall.IsOutside() && wall.kind == WallPiece::Kind::Plane && wall.length >= windowLength &&
        !blocked.contains(&wall) && !isBesideStairs(wall))
      wall.kind = WallPiece::Kind::Window;
}

// Pieces of one wall that the same room has before it.
void JoinWalls(std::vector<WallPiece>& walls) {
  for (WallPiece& wall : walls)
    for (WallPiece& next : walls) {
      // The pieces touch if their middles are half their common length apart: lengths of 4 and 2
      // at 2 and 5 are 3 apart. Comparing exactly works because all middles along x are multiples
      // of a half.
      const Vector3 way = next.position - wall.position;
      const bool isNext = wall.turn == 0 && next.turn == 0 && way.y == 0 && way.z == 0 &&
                          way.x == static_cast<float>(wall.length + next.length) / 2;
      const bool isSame =
          (wall.ahead > 0 && wall.ahead == next.ahead) || (wall.behind > 0 && wall.behind == next.behind);
      if (isNext && isSame) wall.isJoinedRight = next.isJoinedLeft = true;
    }
}

Vector3 Middle(const PlanRoom& room) {
  return {room.x + room.width / 2.0f, room.floor * storeyHeight,
          room.front ? houseDepth - roomDepth / 2 : roomDepth / 2};
}

Place AtSideWall(const Plan& plan, int room) {
  const std::vector<WallPiece> walls = Walls(plan);
  const WallPiece& wall = SideWall(walls, room);
  // The turn also tells the side: 90 is the left wall of the room, 270 its right one.
  // IsOnOtherSide relies on that.
  return {wall.position, wall.ahead == room ? 90.0f : 270.0f};
}

// Of several inner doors it takes the one to the least private neighbour. Outer walls must be
// ruled out before other is called, as the outside has no entry in plan.rooms.
Place InDoor(const Plan& plan, int room) {
  const std::vector<WallPiece> walls = Walls(plan);
  const WallPiece* door = nullptr;
  auto other = [&](const WallPiece& wall) {
    return plan.rooms[(wall.ahead == room ? wall.behind : wall.ahead) - 1];
  };
  for (const WallPiece& wall : walls)
    if (wall.kind == WallPiece::Kind::Door && !wall.IsOutside() && Touches(wall, room) &&
        (!door || Privacy(other(wall)) < Privacy(other(*door))))
      door = &wall;
  if (!door) throw ListError(plan.File() + ": room " + std::to_string(room) + " has no door");
  return {door->position, door->turn + (door->behind == room ? 0.0f : 180.0f)};
}

}  // namespace

std::string WallPiece::Object() const {
  // The names are picked by the value of Kind and must keep its order. A plain piece of 4 that
  // goes on to the right is "HOUSE_PlaneWall_04R".
  static constexpr std::string_view names[] = {"PlaneWall", "WindowWall", "DoorWall"};
  return fmt::format("HOUSE_{}_{:02}{}{}", names[static_cast<int>(kind)], length, isJoinedLeft ? "L" : "",
                     isJoinedRight ? "R" : "");
}

// The order of the steps matters. The front door is chosen after MoveDoors, which would cut it up
// and look for a room outside, and which replaces all pieces, so that earlier pointers would be
// lost. Windows come when all doors are known, and joining comes last, on the final pieces.
std::vector<WallPiece> Walls(const Plan& plan) {
  std::vector<WallPiece> walls;
  for (int floor = 0; floor < plan.Floors(); ++floor) {
    AddWallsAcross(plan, floor, walls);
    AddWallsAlong(plan, floor, walls);
  }
  AddInnerDoors(plan, walls);
  MoveDoors(plan, walls);
  // The last match is kept. Pieces run from left to right, so this is the one that AddWallsAcross
  // cut off at the right end of the living room.
  WallPiece* front = nullptr;
  for (WallPiece& wall : walls)
    if (wall.ahead == 0 && wall.turn == 0 && wall.behind > 0 && HasFrontDoor(plan.rooms[wall.behind - 1]))
      front = &wall;
  if (front) front->kind = WallPiece::Kind::Door;
  AddWindows(plan, walls);
  JoinWalls(walls);
  return walls;
}

// The result refers into the caller's vector and is valid only as long as that is kept unchanged.
const WallPiece& FrontDoor(const std::vector<WallPiece>& walls) {
  auto door = std::ranges::find_if(
      walls, [](const WallPiece& wall) { return wall.IsOutside() && wall.kind == WallPiece::Kind::Door; });
  if (door == walls.end()) throw ListError("a house without a living room at the street has no front door");
  return *door;
}

// Takes the room's number from 1 on and throws if there is no such room. Sets without a case of
// their own stand in the middle, turned half round in front rooms.
Place PlaceOf(const Plan& plan, int number, const FurnitureSet& set) {
  const PlanRoom& room = plan.rooms.at(number - 1);
  const Vector3 middle = Middle(room);
  const float turn = room.front ? 180 : 0;
  if (set.name == "Staging") return {middle, 0};
  if (set.name == "Lighting") return {middle + Vector3(0, storeyHeight, 0), 0};
  if (set.name == "Plumbing" || set.name == "Fireplace") return AtSideWall(plan, number);
  if (set.name == "Door") return InDoor(plan, number);
  if (set.name == "Appliances") {
    // Seen from a back room this is a point at the outer wall, applianceWidth short of the right
    // corner. The factor -1 turns it half round for a front room.
    const Vector3 end(room.width / 2.0f - applianceWidth, 0, -roomDepth / 2);
    return {middle + end * (room.front ? -1.0f : 1.0f), turn};
  }
  return {middle, turn};
}

bool IsOnOtherSide(const Plan& plan, int room) {
  const bool isAtRightWall = AtSideWall(plan, room).turn == 270;
  // Front rooms are turned half round, so their right wall matches the left wall of a back room.
  // Both count as the other side.
  return isAtRightWall == plan.rooms.at(room - 1).front;
}

float SeenSideOf(const PlanRoom& room) {
  const bool isAboveStairs = room.kind == "HALLWAY" && room.arrangement > 0;  // they lie along that wall
  const bool isOther = isAboveStairs || room.isTurned || (room.kind == "BTH" && room.arrangement > 0);
  return isOther ? -seenSide : seenSide;
}

std::vector<Collection> Collections(const Lists& lists, const PlanRoom& room, const FurnitureSet& set) {
  std::string object = engine::Replace(set.object, "{room}", room.kind);
  object = engine::Replace(object, "{size}", room.Size());
  std::string side = room.front ? "South" : "North";
  // The first arrangement has no letter, the second gets B, as in "SouthB". Turned rooms go on
  // after the letters of the unturned ones, which stay distinct while arrangement is below
  // arrangementCount.
  if (const int number = room.arrangement + (room.isTurned ? arrangementCount : 0); number > 0)
    side += char('A' + number);
  object = engine::Replace(object, "{side}", side);
  auto entry = [&](const std::string& name, int number) {
    return Collection{name, fmt::format("{}{:02}", object, number)};
  };

  std::vector<Collection> collections;
  // A set that belongs to no skill comes worn, with the number 00, and once in each style.
  if (set.skill.empty()) {
    collections.push_back(entry("Dilapidated", 0));
    for (const Style& style : lists.styles) collections.push_back(entry(style.name, style.number));
    return collections;
  }
  const Skill& skill = lists.SkillWithId(set.skill);
  if (skill.layout != Layout::Sets) return {entry(skill.name, 1)};
  if (skill.HasWornSet()) collections.push_back(entry("Dilapidated", 0));
  // Numbers run through all looks of a level before the next level: with three looks, the first
  // look of level 2 is 04. The worn set, where there is one, has 00.
  int number = 0;
  for (int level = 1; level <= static_cast<int>(skill.levels.size()); ++level)
    for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look)
      collections.push_back(entry(skill.MaterialType(level, look), ++number));
  return collections;
}

std::vector<ExteriorSet> ExteriorSets(const Lists& lists, const Plan& plan) {
  auto piece = [&](const char* name) { return fmt::format("EX_0_{}_{}_01", name, plan.Code()); };
  ExteriorSet doors = {"Door", {}};
  const std::vector<std::string>& doorNames = lists.SkillWithId("CAR03").levels;
  // The position of a level in the skill gives the number of its door, from 01 on, so a level put
  // in between shifts the doors after it.
  for (size_t i = 0; i < doorNames.size(); ++i)
    doors.collections.push_back({doorNames[i], fmt::format("Front_0_Door{:02}", i + 1)});
  return {{"Initial Set", {{"Initial Collection", ""}}},
          {"Wall", {{"Walls", piece("Wall")}}},
          {"Roofing", {{"Roof", piece("Roofing")}}},
          {"Siding", {{"Siding", piece("Siding")}}},
          {"Pillars_Structure", {{"Pillars", piece("Pillars")}}},
          {"Windows", {{"Windows", piece("Windows")}}},
          {"Yard_Props", {{"Dilapidated", piece("YardPropsDil")}, {"Landscaping", piece("YardProps")}}},
          {"Driveway", {{"Driveway", piece("Driveway")}}},
          {"Ground", {{"Ground", piece("Ground")}}},
          doors,
          {"Collectible_Tree", {{"Tree", "Collectible_Tree"}}}};
}

std::string FloorTile(const Plan& plan, const PlanRoom& room) {
  // The kind must be asked first, because HasStair is true for the stair room itself as well as
  // for the room above it.
  return "Tile" + room.Size() + (room.kind == "ST" ? "Stair" : HasStair(plan, room) ? "Open" : "");
}

}  // namespace content
