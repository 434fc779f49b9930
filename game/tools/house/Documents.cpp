// Houses as files.
#include "tools/DesignerFiles.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

namespace {

FurnitureTypeSet PlaceholderSet(const std::string& type) {
  return {.setType = type, .collections = {{.collectionName = "Initial Collection"}}};
}

// Missing ones are added at the end, so the sets that are there keep their numbers. Case is
// ignored: "yard_props" is enough for "Yard_Props".
void AddMissingExteriorSets(std::vector<FurnitureTypeSet>& sets) {
  for (const char* type : GridSystemScript::kExteriorSetNames) {
    const bool isThere =
        std::ranges::any_of(sets, [&](const auto& set) { return EqualIgnoringCase(set.setType, type); });
    if (!isThere) sets.push_back(PlaceholderSet(type));
  }
}

// Of what is told by several lists, each has an entry.
bool Match(const auto& list, const auto&... others) {
  // Entries with the same index describe one wall or tile, and later code reads these lists side
  // by side without checking again.
  return ((others.size() == list.size()) && ...);
}

}  // namespace

std::optional<std::string> GridSystemScript::LoadTemplate(const std::string& filename, int propsLevel) {
  auto house = DesignerFiles::Load<Template>(DesignerFiles::kTemplates, filename);
  if (!house) return "the file can't be read";
  if (auto failure = Edit(std::move(*house), filename, propsLevel)) return failure;
  // Taken after Edit, which may have added exterior sets; those alone don't make the house count
  // as unsaved.
  saved_ = ToText();
  return std::nullopt;
}

std::string GridSystemScript::Unsaved() const {
  // The whole text is compared, so a change that is taken back by hand counts as saved again.
  std::string text = ToText();
  return text == saved_ ? "" : text;
}

std::optional<std::string> GridSystemScript::TakeUp(const std::string& unsaved) {
  auto document = DesignerFiles::Parse<Template>(unsaved, "unsaved house");
  if (!document) return "the file can't be read";
  if (auto failure = Edit(std::move(document->record), document->name, 1)) return failure;
  // Edit left the text of an empty house here. Cleared, it differs from the document, which
  // therefore still counts as unsaved.
  saved_.clear();
  return std::nullopt;
}

std::optional<std::string> GridSystemScript::Edit(Template house, const std::string& filename,
                                                  int propsLevel) {
  // The outside has no entry in roomTypes: five rooms need four names. This also ensures that
  // rooms[0] exists below.
  if (house.rooms.size() != house.roomTypes.size() + 1) return "its rooms and their names don't match";
  if (!Match(house.wallLocations, house.wallRotations, house.wallConnectedRooms, house.wallID))
    return "the lists of its walls don't match";
  for (const RoomData& room : house.rooms)
    if (!Match(room.roomTiles, room.roomTileID, room.roomTileRotation))
      return "the lists of its floor tiles don't match";
  // Comes after all checks, so a refused house leaves the current one untouched, and before the
  // new house is stored, which it would wipe.
  ResetTemplate(house.lotType);
  house_ = std::move(house);
  fileName_ = filename;
  AddMissingExteriorSets(house_.rooms[0].props);
  shown_.assign(house_.rooms.size(), {});
  for (size_t room = 0; room < shown_.size(); ++room) {
    for (const FurnitureTypeSet& set : house_.rooms[room].props) {
      const int last = static_cast<int>(set.collections.size()) - 1;
      // Outside, the second collection is shown if the first is "Dilapidated", else the first.
      // Inside it is propsLevel, limited by the last one: level 1 with a single collection gives
      // 0, and a set without any gives −1.
      const bool isWornYard = room == 0 && last > 0 && set.collections[0].collectionName == "Dilapidated";
      shown_[room].sets.push_back(std::min(room == 0 ? int{isWornYard} : propsLevel, last));
    }
  }
  Changed();
  return std::nullopt;
}

std::optional<std::string> GridSystemScript::SaveTemplate(const std::string& filename) {
  auto failure = DesignerFiles::Save(DesignerFiles::kTemplates, filename, house_);
  if (failure) return failure;
  // The name is part of the text, so it is set before saved_ is taken. After a failure both stay
  // as they were.
  fileName_ = filename;
  saved_ = ToText();
  changed.Raise();
  return std::nullopt;
}

void GridSystemScript::ResetTemplate(int lotType) {
  if (hand_.object) Destroy(hand_.object.Get());
  hand_ = {};
  // The outside is there even in an empty house, so rooms[0] can be relied on.
  house_ = {.lotType = lotType, .rooms = {RoomData()}};
  AddMissingExteriorSets(house_.rooms[0].props);
  shown_ = {{.sets = std::vector<int>(house_.rooms[0].props.size(), 0)}};
  fileName_ = "";
  room_ = set_ = -1;
  floor_ = 0;
  // Only the choice of bright floors outlasts a change of house.
  view_ = {.brightFloors = view_.brightFloors};
  hiddenRooms_.clear();
  // A new house has nothing to save until something is changed in it.
  saved_ = ToText();
  Changed();
}

GridSystemScript::Facts GridSystemScript::GetFacts() const {
  return {house_.houseName, house_.style, house_.entranceFloor, house_.lotPrice,
          house_.minMaxStartingRenovations};
}

void GridSystemScript::SetFacts(const Facts& facts) {
  house_.houseName = facts.houseName;
  house_.style = facts.style;
  house_.entranceFloor = facts.entranceFloor;
  house_.lotPrice = facts.lotPrice;
  house_.minMaxStartingRenovations = facts.startingLevels;
  changed.Raise();
}

}  // namespace casmora
