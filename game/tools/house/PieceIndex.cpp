#include "tools/house/PieceIndex.h"

#include <filesystem>
#include <set>

#include "core/Engine.h"
#include "engine/assets/Bundles.h"
#include "hub/AssetBundleLoader.h"

namespace casmora::PieceIndex {

namespace {

// All objects of the bundles with that word in their name.
std::vector<std::string> Objects(std::string_view word) {
  std::set<std::string> names;
  for (const BundlePtr& bundle : AssetBundleLoader::S()->AssetBundles()) {
    if (!bundle || bundle->Name().find(word) == std::string::npos) continue;
    for (const std::string& path : bundle->AssetPaths())
      if (path.ends_with(".tpl"))
        names.insert(std::filesystem::path(bundle->Files().WrittenPath(path)).stem());
  }
  return {names.begin(), names.end()};
}

bool IsSize(const std::string& part) {
  return part.find('x') != std::string::npos && std::isdigit(static_cast<unsigned char>(part[0]));
}

// "BDR_5x6_Staging_South01", "KT_0_Cabinets_5x6_01", "IN_0_Door_A_01". Others are parts of a staging set.
bool Fits(const std::string& piece, const RoomKind& room) {
  const std::vector<std::string> parts = Split(piece, "_");
  if (parts.size() < 3 || !std::isdigit(static_cast<unsigned char>(parts[1][0]))) return false;
  if (parts[0] != room.kind && parts[0] != "IN") return false;
  const auto size = std::ranges::find_if(parts, IsSize);
  return size == parts.end() || room.size.empty() || *size == room.size;
}

}  // namespace

std::vector<std::string> Walls() {
  return Objects("wall-pieces");
}

std::vector<std::string> FloorTiles() {
  return Objects("floor-tiles");
}

std::vector<std::string> Structures() {
  std::vector<std::string> names = Objects("material-roots");
  for (std::string& name : names)  // their files are written small
    if (const Object* root = Assets::FindTemplate(name)) name = root->name;
  return names;
}

std::vector<std::string> Furniture(const std::string& roomName) {
  const RoomKind room = KindOfRoom(roomName);
  const bool isOutside = room.kind.empty();
  std::vector<std::string> names;
  for (const std::string& name : Objects("furniture")) {
    const bool isForOutside =
        name.starts_with("EX_") || name.starts_with("Front_") || name.starts_with("Collectible_");
    if (isOutside ? !isForOutside || name.ends_with("_LOD") : !Fits(name, room)) continue;
    const std::string_view digits = "0123456789";
    auto kindOf = [&](const std::string& one) { return one.substr(0, one.find_last_not_of(digits) + 1); };
    if (!names.empty() && kindOf(names.back()) == kindOf(name)) {
      if (names.back().ends_with("00")) names.back() = name;  // that one is run down
      continue;
    }
    names.push_back(name);
  }
  return names;
}

RoomKind KindOfRoom(const std::string& roomName) {
  const std::vector<std::string> parts = Split(roomName, "_");
  if (parts.size() > 2) return {parts[0], parts[1]};
  return {"", parts.size() == 2 ? parts[0] : ""};
}

}  // namespace casmora::PieceIndex
