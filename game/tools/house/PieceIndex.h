// The pieces that houses are made of, by name.
#pragma once
#include <map>
#include <string>
#include <vector>

namespace casmora::PieceIndex {

std::vector<std::string> Walls();
std::vector<std::string> FloorTiles();
std::vector<std::string> Structures();  // what walls and floors can be covered with
// Furniture for a room by its name, "5x6_BDR_01", or for the outside: one piece of each kind.
std::vector<std::string> Furniture(const std::string& roomName);
std::vector<std::string> FurnitureOfAllRooms();
std::vector<std::string> StagingPieces();  // of which the sets "Staging" are made

// By one of the parts of their names, without its number: "KT_0_Cabinets_5x6_01" has KT, 0, Cabinets, 5x6.
std::map<std::string, std::vector<std::string>> ByPart(const std::vector<std::string>& pieces, size_t part);

// What stands between the underscores of a room's name.
struct RoomKind {
  std::string size, kind;  // "5x6" and "BDR"; no size for "HALLWAY_01"
};
RoomKind KindOfRoom(const std::string& roomName);

}  // namespace casmora::PieceIndex
