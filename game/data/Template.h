#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/Renovation.h"

namespace casmora {

// The pieces among which a wall, floor, window or door can be chosen.
struct StructureCollection {
  std::string collectionName;
  std::string structureIndex;

  template <typename Members>
  void List(Members& members) {
    members("collectionName", collectionName);
    members("structureIndex", structureIndex);
  }
};

struct FurnitureCollection {
  std::string collectionName;
  std::string furnitureIndex;

  template <typename Members>
  void List(Members& members) {
    members("collectionName", collectionName);
    members("furnitureIndex", furnitureIndex);
  }
};

struct FurnitureTypeSet {
  std::string setType;
  Vector3 setLocation;  // x, z, height
  Vector4 setRotation{0, 0, 0, 1};
  std::vector<FurnitureCollection> collections;

  template <typename Members>
  void List(Members& members) {
    members("setType", setType);
    members("setLocation", setLocation);
    members("setRotation", setRotation);
    members("collections", collections);
  }
};

// What a room is.
class Room {
 public:
  std::string roomType;  // first word of the display name
  std::string roomName;
  bool isActive = true;
  std::vector<int> linkedToRoom;

  const std::string& StoredDisplayName() const { return roomDisplayName_; }
  void SetDisplayName(std::string name);
  std::string RoomDisplayName() const;  // for players: "Bedroom 2" in their language

  template <typename Members>
  void List(Members& members) {
    std::string name = roomDisplayName_;
    members("roomDisplayName", name);
    if constexpr (Members::reads) SetDisplayName(name);
    members("roomName", roomName);
    members("startWith", isActive);
    members("linked", linkedToRoom);
  }

 private:
  std::string roomDisplayName_;
};

// What stands in a room.
struct RoomData {
  int roomTypeIndex = -1;  // -1: outside
  std::vector<Vector3> roomTiles;
  std::vector<std::string> roomTileID;
  std::vector<Vector4> roomTileRotation;
  std::vector<Vector3> windowLocations;
  std::vector<Vector3> doorLocations;
  std::vector<StructureCollection> wallCollection;
  std::vector<StructureCollection> doorCollection;
  std::vector<FurnitureTypeSet> props;
  std::vector<StructureCollection> floorCollection;
  std::vector<StructureCollection> windowCollection;

  template <typename Members>
  void List(Members& members) {
    members("roomTypeIndex", roomTypeIndex);
    members("roomTiles", roomTiles);
    members("roomTileID", roomTileID);
    members("roomTileRotation", roomTileRotation);
    members("windowLocation", windowLocations);
    members("doorLocation", doorLocations);
    members("wallCollection", wallCollection);
    members("doorCollection", doorCollection);
    members("props", props);
    members("floorCollection", floorCollection);
    members("windowCollection", windowCollection);
  }
};

// The layout of a house, as designers draw it.
struct Template {
  int lotType = 0;
  int lotPrice = 0;
  std::string houseName;
  std::string style;
  std::string sytleName;  // the style in title case
  int entranceFloor = 0;
  Vector2 minMaxStartingRenovations;
  // One entry a wall in each of the four.
  std::vector<Vector3> wallLocations;
  std::vector<Vector4> wallRotations;
  std::vector<Vector4> wallConnectedRooms;
  std::vector<std::string> wallID;
  std::vector<Room> roomTypes;  // entry k describes rooms[k + 1]
  std::vector<RoomData> rooms;  // the outside first

  std::string Style() const;  // for players, in their language
  // The piece that stands where something was renovated; empty when the house has no such place.
  std::string PieceOf(const IRenovation& renovation) const;

  template <typename Members>
  void List(Members& members) {
    members("lotType", lotType);
    members("lotPrice", lotPrice);
    members("houseName", houseName);
    members("style", style);
    if constexpr (Members::reads) sytleName = ToTitle(style);
    members.WhenPresent("entranceFloor", entranceFloor);
    members("minMaxStartingRenovations", minMaxStartingRenovations);
    members("wallLocations", wallLocations);
    members("wallRotations", wallRotations);
    members("wallConnectedRooms", wallConnectedRooms);
    members("wallID", wallID);
    members("roomTypes", roomTypes);
    members("rooms", rooms);
  }
};

}  // namespace casmora
