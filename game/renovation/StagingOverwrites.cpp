/*
 * Reads and changes the caller's map of replaced staging pieces. Names become piece ids through
 * the catalogue, and Key turns an id into the map's key by cutting off the style and adding the
 * index where pieces are changed singly. Reading and writing share Key, so an entry is found under
 * the key it was stored with; values are split at the bar into piece and colour.
 */
#include "renovation/StagingOverwrites.h"

#include <algorithm>
#include <array>

#include "core/GameUtility.h"
#include "hub/Catalogue.h"

namespace casmora::GameUtility {
namespace {

constexpr size_t kStyleDigits = 3;  // "14001" is piece 14 in style 1
constexpr int kStyles = 1000;

// By name and by piece.
constexpr std::array<std::string_view, 4> kGrouped = {"dr_chair", "14", "dr_tableware", "19"};
constexpr std::array<std::string_view, 4> kTooLargeForHallways = {"hw_floorplants", "50", "hw_artpiece",
                                                                  "49"};

std::string BaseId(std::string_view itemId) {
  return std::string(itemId.substr(0, itemId.size() - std::min(itemId.size(), kStyleDigits)));
}

std::string PropId(std::string_view itemName) {
  const MetaDataPropRow* prop = Catalogue::GetMetaDataProp(itemName);
  return prop ? prop->propID : "";
}

// An item matches by its base name or, when an id is passed, by the number without its style, so
// "19002" matches "19".
template <size_t count>
bool Lists(const std::array<std::string_view, count>& items, std::string_view itemName) {
  auto has = [&](const std::string& item) { return std::ranges::find(items, item) != items.end(); };
  return has(GetFurnitureBaseName(itemName)) || has(BaseId(itemName));
}

std::string Key(const std::string& itemId, int itemIndex) {
  std::string base = BaseId(itemId);
  // Piece 15001 gets "15|2" at index 2 and "15" at index -1, while 14001 gets "14" at any index.
  bool isForAll = itemIndex < 0 || std::ranges::find(kGrouped, base) != kGrouped.end();
  return isForAll ? base : base + "|" + std::to_string(itemIndex);
}

std::string WithColor(const std::string& itemId, int colorIndex) {
  return itemId + "|" + std::to_string(colorIndex);
}

// The staging style of what an overwrite puts there; nothing when it only recolours.
std::optional<int> StyleOf(const std::string& value) {
  // "15003|1" gives style 3; "|1" has no number in front and gives nothing.
  auto id = ParseNumber<int>(Split(value, "|")[0]);
  return id ? std::optional(*id % kStyles) : std::nullopt;
}

}  // namespace

std::optional<OverwriteItem> GetOverwriteItem(const Overwrites& overwrites, std::string_view itemName,
                                              int itemIndex) {
  std::string id = PropId(itemName);
  if (id.size() < kStyleDigits) return std::nullopt;
  auto found = overwrites.find(Key(id, itemIndex));
  // A piece without a choice of its own takes the one for its whole kind.
  if (found == overwrites.end()) found = overwrites.find(BaseId(id));
  if (found == overwrites.end()) return std::nullopt;
  std::vector<std::string> parts = Split(found->second, "|");
  OverwriteItem item;
  if (parts.size() > 1) item.colorIndex = ParseNumber<int>(parts[1]).value_or(0);
  // An empty id is a valid choice and returns an item without a name, unlike nullopt, which means
  // no overwrite.
  if (parts[0].empty()) return item;
  const MetaDataPropRow* other = Catalogue::GetMetaDataPropByPropId(parts[0]);
  if (!other) return std::nullopt;
  item.name = other->id;
  return item;
}

void SetOverwriteItemByName(Overwrites& overwrites, std::string_view itemName, int itemIndex,
                            std::string_view overwriteItemName, int colorIndex) {
  std::string id = PropId(itemName), other = overwriteItemName.empty() ? "" : PropId(overwriteItemName);
  // An empty name takes the piece away, but a name that the catalogue doesn't know changes
  // nothing, so a wrong name can't remove a piece by accident.
  bool isKnown = overwriteItemName.empty() || !other.empty();
  if (id.size() >= kStyleDigits && isKnown) SetOverwriteItem(overwrites, id, itemIndex, other, colorIndex);
}

void SetOverwriteItem(Overwrites& overwrites, const std::string& itemId, int itemIndex,
                      const std::string& overwriteItemId, int colorIndex) {
  // Colour 0 is left out and read back as 0. Entries for single pieces stay when the whole kind is
  // set, and GetOverwriteItem prefers them.
  overwrites[Key(itemId, itemIndex)] =
      colorIndex > 0 ? WithColor(overwriteItemId, colorIndex) : overwriteItemId;
}

void UpdateSameStagingStyleOverwrites(Overwrites& overwrites, int stagingStyle, int colorIndex) {
  for (auto& [key, value] : overwrites) {
    if (StyleOf(value) == stagingStyle) value = WithColor(Split(value, "|")[0], colorIndex);
  }
}

bool IsThereMixedStagingStyleOverwrites(const Overwrites& overwrites, int stagingStyle) {
  return std::ranges::any_of(overwrites, [&](const auto& entry) {
    // Removed pieces have no style and don't count as a mix.
    auto style = StyleOf(entry.second);
    return style && *style != stagingStyle;
  });
}

bool IsItemGrouped(std::string_view itemName) {
  return Lists(kGrouped, itemName);
}

bool IsItemRestricted(std::string_view roomType, std::string_view itemName) {
  return roomType == "hallway" && Lists(kTooLargeForHallways, itemName);
}

}  // namespace casmora::GameUtility
