/*
 * Turns each plan of the lists into the JSON document of one house. Template computes the walls of
 * a plan once, and that list feeds the wall arrays, the exterior and the interiors, so that they
 * speak of the same walls. Entry 0 of "rooms" is the exterior and entry n is plan.rooms[n - 1];
 * the same n is compared with the ahead and behind of a wall. Indexes written as roomTypeIndex or
 * under "linked" count from 0 instead.
 */
#include <fmt/format.h>

#include "contentbuilder/Documents.h"
#include "contentbuilder/Houses.h"

namespace content {

using engine::Quaternion;
using engine::Vector3;

namespace {

double Rounded(float value) {
  return std::round(value * 10'000.0) / 10'000.0 + 0.0;
}  // never -0

Json World(const Vector3& v) {
  return {{"x", v.x}, {"y", v.y}, {"z", v.z}};
}

// Walls and furniture are stored with their height last.
Json Stored(const Vector3& v) {
  return {{"x", v.x}, {"y", v.z}, {"z", v.y}};
}

Json Turned(float degrees) {
  const Quaternion turn = Quaternion::FromAxis(Vector3::Up(), degrees);
  // The turn is about the upright axis, so x and z are 0 by nature. For 90 degrees y and w are
  // both about 0.7071.
  return {{"x", 0}, {"y", Rounded(turn.y)}, {"z", 0}, {"w", Rounded(turn.w)}};
}

Json Covers(std::span<const Cover> covers) {
  Json list = Json::array();
  for (const Cover& cover : covers)
    list.push_back({{"collectionName", cover.name}, {"structureIndex", cover.object}});
  return list;
}

Json Set(const std::string& type, const Place& place, const std::vector<Collection>& collections) {
  Json list = Json::array();
  for (const Collection& c : collections)
    list.push_back({{"collectionName", c.name}, {"furnitureIndex", c.object}});
  return {{"setType", type},
          {"setLocation", Stored(place.position)},
          {"setRotation", Turned(place.turn)},
          {"collections", list}};
}

Json RoomRecord(int typeIndex) {
  const Json none = Json::array();
  return {{"roomTypeIndex", typeIndex}, {"roomTiles", none},       {"roomTileID", none},
          {"roomTileRotation", none},   {"windowLocation", none},  {"doorLocation", none},
          {"wallCollection", none},     {"doorCollection", none},  {"props", none},
          {"floorCollection", none},    {"windowCollection", none}};
}

Json Exterior(const Lists& lists, const Plan& plan, const std::vector<WallPiece>& walls) {
  Json room = RoomRecord(-1);
  const WallPiece& door = FrontDoor(walls);
  // Only the set of type "Door" moves to where the front door is; the others keep the default
  // Place.
  for (const ExteriorSet& set : ExteriorSets(lists, plan))
    room["props"].push_back(
        Set(set.type, set.type == "Door" ? Place{door.position, door.turn} : Place(), set.collections));
  return room;
}

Json Interior(const Lists& lists, const Plan& plan, const std::vector<WallPiece>& walls, int number) {
  const PlanRoom& room = plan.rooms[number - 1];
  // RoomTypes writes one entry for each room of the plan in the same order, so number - 1 fits
  // both lists: room 3 is plan.rooms[2] and has type index 2.
  Json json = RoomRecord(number - 1);
  // Rooms lie in two rows: a front one ends at houseDepth, the other starts at 0, and the middle
  // of each is half a roomDepth further in.
  const float z = room.front ? houseDepth - roomDepth / 2 : roomDepth / 2;
  json["roomTiles"].push_back(World({room.x + room.width / 2.0f, room.floor * storeyHeight, z}));
  json["roomTileID"].push_back(FloorTile(plan, room));
  json["roomTileRotation"].push_back(Turned(0));
  for (const WallPiece& wall : walls) {
    // A wall between two rooms matches from either side, so its door appears in the records of
    // both.
    if (wall.kind == WallPiece::Kind::Plane || (wall.ahead != number && wall.behind != number)) continue;
    json[wall.kind == WallPiece::Kind::Door ? "doorLocation" : "windowLocation"].push_back(
        World(wall.position));
  }
  json["wallCollection"] = Covers(wallCovers);
  json["floorCollection"] = Covers({&floorCover, 1});
  for (const FurnitureSet& set : lists.Room(room.kind).sets)
    json["props"].push_back(Set(set.name, PlaceOf(plan, number, set), Collections(lists, room, set)));
  return json;
}

// Stairs belong to the hallway or living room of their floor and are never entered alone.
Json LinkedRooms(const Plan& plan, const PlanRoom& room) {
  Json linked = Json::array();
  if (room.kind != "ST") return linked;
  // The hallway is sought first. Once a room is found, linked is no longer empty and the inner
  // loop adds nothing more, so at most one index goes in.
  for (const char* kind : {"HALLWAY", "LR"})
    for (size_t i = 0; i < plan.rooms.size() && linked.empty(); ++i)
      if (plan.rooms[i].kind == kind && plan.rooms[i].floor == room.floor) linked.push_back(i);
  return linked;
}

Json RoomTypes(const Lists& lists, const Plan& plan) {
  Json types = Json::array();
  std::map<std::string, int> count;
  for (const PlanRoom& room : plan.rooms) {
    // Counts within a kind, so the second room of a kind gets 2 in its display name and 02 in its
    // room name.
    const int number = ++count[room.kind];
    types.push_back({{"roomDisplayName", fmt::format("{} {}", lists.Room(room.kind).type, number)},
                     {"roomName", fmt::format("{}_{}_{:02}", room.Size(), room.kind, number)},
                     {"startWith", true},
                     {"linked", LinkedRooms(plan, room)}});
  }
  return types;
}

Json Template(const Lists& lists, const Plan& plan) {
  const std::vector<WallPiece> walls = Walls(plan);
  const Json none = Json::array();
  Json house = {{"lotType", 0},
                {"lotPrice", 0},
                {"houseName", plan.name},
                {"style", plan.style},
                {"entranceFloor", 0},
                {"minMaxStartingRenovations", {{"x", 0}, {"y", 2}}},
                {"wallLocations", none},
                {"wallRotations", none},
                {"wallConnectedRooms", none},
                {"wallID", none},
                {"roomTypes", RoomTypes(lists, plan)},
                {"rooms", none}};
  // The four wall lists run side by side: entry n of each is about the same wall, so a wall must
  // add to all four.
  for (const WallPiece& wall : walls) {
    house["wallLocations"].push_back(Stored(wall.position));
    house["wallRotations"].push_back(Turned(wall.turn));
    house["wallConnectedRooms"].push_back({{"x", wall.ahead}, {"y", -1}, {"z", wall.behind}, {"w", -1}});
    house["wallID"].push_back(wall.Object());
  }
  // The exterior has to go in first, or a room's place in the list would no longer be its number.
  house["rooms"].push_back(Exterior(lists, plan, walls));
  for (size_t i = 1; i <= plan.rooms.size(); ++i)
    house["rooms"].push_back(Interior(lists, plan, walls, static_cast<int>(i)));
  return house;
}

}  // namespace

void AddTemplates(const Lists& lists, Documents& documents) {
  // The doubled braces make an object whose only key is the file name of the plan, with the house
  // under it.
  for (const Plan& plan : lists.plans)
    documents["templates/" + plan.File() + ".json"] = {{plan.File(), Template(lists, plan)}};
}

}  // namespace content
