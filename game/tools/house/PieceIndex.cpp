/*
 * Lists the pieces of the house editor by the names found in the asset bundles. Each list picks
 * bundles by a word in their name and files by a test on the file name, and returns the objects'
 * own names. Whether furniture fits a room is read from the parts between underscores: KindOfRoom
 * splits the room's name, and the tests compare its kind and size with the piece. Nothing is kept
 * between calls, so each one goes through the bundles again.
 */
#include "tools/house/PieceIndex.h"

#include <filesystem>

#include "core/Engine.h"
#include "engine/assets/Bundles.h"
#include "hub/AssetBundleLoader.h"

namespace casmora::PieceIndex {

namespace {

constexpr std::string_view kDigits = "0123456789";

// Cuts the digits at the end: "in_0_door_a_01" becomes "in_0_door_a_". A name of digits alone
// becomes empty, as npos + 1 is 0.
std::string WithoutNumber(const std::string& name) {
  return name.substr(0, name.find_last_not_of(kDigits) + 1);
}

// The objects whose files fit, in the bundles with that word in their name. Files are written small.
template <typename Fits>
std::vector<std::string> Objects(std::string_view word, Fits fits) {
  std::vector<std::string> names;
  for (const BundlePtr& bundle : AssetBundleLoader::S()->AssetBundles()) {
    if (!bundle || bundle->Name().find(word) == std::string::npos) continue;
    for (const std::string& path : bundle->AssetPaths()) {
      const std::string file = std::filesystem::path(path).stem();
      const Object* object =
          path.ends_with(".tpl") && fits(file) ? bundle->Files().FindTemplate(file) : nullptr;
      if (object) names.push_back(object->name);
    }
  }
  return names;
}

bool All(const std::string&) {
  return true;
}

bool IsNumber(char letter) {
  return kDigits.find(letter) != std::string_view::npos;
}

bool IsSize(const std::string& part) {
  return part.size() > 2 && IsNumber(part[0]) && part.find('x') != std::string::npos;
}

// "bdr_5x6_staging_south01", "kt_0_cabinets_5x6_01", "in_0_door_a_01". Others are parts of a staging set.
bool IsForRooms(const std::vector<std::string>& parts) {
  return parts.size() > 2 && !parts[1].empty() && IsNumber(parts[1][0]) && parts[0] != "ex" &&
         parts[0] != "front";
}

bool FitsRoom(const std::string& piece, const RoomKind& room) {
  const std::vector<std::string> parts = Split(piece, "_");
  if (!IsForRooms(parts) || (parts[0] != ToLower(room.kind) && parts[0] != "in")) return false;
  const auto size = std::ranges::find_if(parts, IsSize);
  // A piece without a size fits a room of any size, and a room without a size takes pieces of any.
  // "in_0_door_a_01" fits "5x6_BDR_01", but "kt_0_cabinets_5x6_01" doesn't fit a kitchen of 4x6.
  return size == parts.end() || room.size.empty() || *size == room.size;
}

// Of its levels the first that isn't run down.
template <typename Fits>
std::vector<std::string> OneOfEach(Fits fits) {
  std::string last;
  return Objects("furniture", [&](const std::string& file) {
    if (!fits(file) || file.ends_with("00")) return false;
    // A level is compared only with the file accepted before it, so levels of one piece must
    // follow each other. "a_01" sets last to "a_"; "a_02" finds "a_" there and is dropped; "b_01"
    // is taken.
    return std::exchange(last, WithoutNumber(file)) != WithoutNumber(file);
  });
}

bool FitsOutside(const std::string& piece) {
  return !piece.ends_with("_lod") &&
         (piece.starts_with("ex_") || piece.starts_with("front_") || piece.starts_with("collectible_"));
}

}  // namespace

std::vector<std::string> Walls() {
  return Objects("wall-pieces", All);
}

std::vector<std::string> FloorTiles() {
  return Objects("floor-tiles", All);
}

std::vector<std::string> Structures() {
  return Objects("material-roots", All);
}

std::vector<std::string> Furniture(const std::string& roomName) {
  const RoomKind room = KindOfRoom(roomName);
  return OneOfEach(
      [&](const std::string& file) { return room.kind.empty() ? FitsOutside(file) : FitsRoom(file, room); });
}

std::vector<std::string> FurnitureOfAllRooms() {
  return OneOfEach([](const std::string& file) { return IsForRooms(Split(file, "_")); });
}

std::vector<std::string> StagingPieces() {
  return Objects("furniture-staging", [](const std::string& file) {
    const std::vector<std::string> parts = Split(file, "_");
    return parts.size() == 4 && !IsForRooms(parts);
  });
}

std::map<std::string, std::vector<std::string>> ByPart(const std::vector<std::string>& pieces, size_t part) {
  std::map<std::string, std::vector<std::string>> groups;
  for (const std::string& piece : pieces) {
    const std::vector<std::string> parts = Split(piece, "_");
    // Only the third part loses its number, so "door01" and "door02" share a group. Names with too
    // few parts are left out.
    if (part < parts.size()) groups[part == 2 ? WithoutNumber(parts[part]) : parts[part]].push_back(piece);
  }
  return groups;
}

RoomKind KindOfRoom(const std::string& roomName) {
  const std::vector<std::string> parts = Split(roomName, "_");
  // "5x6_BDR_01" gives size and kind, "HALLWAY_01" only the kind. A name without an underscore,
  // such as "Exterior", gives neither, and Furniture takes the empty kind for the outside.
  if (parts.size() > 2) return {parts[0], parts[1]};
  return {"", parts.size() == 2 ? parts[0] : ""};
}

}  // namespace casmora::PieceIndex
