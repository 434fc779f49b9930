/*
 * Sums up a house for pricing: its renovated pieces with their catalogue data, its problem areas
 * and the improvements still open. Of takes this snapshot and uses Describe for the single pieces;
 * Adjust and PenaltyPercent then work on the stored counts alone. The items point into the house's
 * renovations, so they must not outlive them.
 */
#include "selling/HouseCondition.h"

#include <set>
#include <tuple>

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "world/RoomNames.h"

namespace casmora {
namespace {

// Of the house's value, for each
constexpr int PROBLEM_AREA_PERCENT_PENALTY = 5, NEEDS_IMPROVEMENT_PERCENT_PENALTY = 1, STAR_PERCENT_BONUS = 1;

// How a room is described; none for the outside.
const Room* FindRoom(const Template& layout, int room) {
  // Rooms count from 1 while the list starts at 0. For room 0 the subtraction wraps around, which
  // does no harm because room >= 1 is tested before the index is used.
  auto type = static_cast<size_t>(room) - 1;
  return room >= 1 && type < layout.roomTypes.size() ? &layout.roomTypes[type] : nullptr;
}

}  // namespace

std::optional<HouseCondition::Item> HouseCondition::Describe(const Renovation& renovation,
                                                             const Template& layout) {
  const Room* room = FindRoom(layout, renovation.room);
  if (room && !room->linkedToRoom.empty()) return std::nullopt;
  std::string name = layout.PieceOf(renovation);
  if (name.empty()) return std::nullopt;  // nothing stands there
  auto look = GameUtility::ExtractCollectionMaterialColor(renovation.collection);
  const MetaDataRow* row = Catalogue::GetMetaData(name);
  int skipped = 0;
  const MetaDataType* type =
      row ? Catalogue::GetMetaDataType(row->metaTypeID, look.collection, row->size, skipped) : nullptr;
  if (!type || type->requiredIDs.empty()) {
    log::Debug("Missing material root for {}!", name);
    return std::nullopt;
  }
  // A negative material becomes a huge number here and so falls back to 0 like one that is too
  // large. Index 0 exists in requiredIDs, since an empty list has returned above.
  auto material = static_cast<size_t>(look.material);
  if (material >= type->requiredIDs.size() || material >= type->materialTypes.size()) material = 0;
  auto size = room ? RoomSizeOf(room->roomName) : RenovationType::Size::Small;
  return Item{
      &renovation,
      {type->requiredIDs[material], size, row->renovationCapability, type->materialTypes.at(material)},
      row,
      type};
}

HouseCondition HouseCondition::Of(const HouseDataInstance& house) {
  HouseCondition condition;
  condition.layout = Catalogue::Load(house.houseTemplate);
  condition.problemAreas = static_cast<int>(
      std::ranges::count_if(house.problemAreas, [](const Vector4& area) { return area.z > 0; }));
  using Place = std::tuple<int, int, int>;
  // A set, so that an improvement listed twice counts once. The sign of z is dropped to make the
  // key comparable with a renovation's type.
  std::set<Place> open;
  for (const Vector4& area : house.needsImprovements) {
    open.emplace(static_cast<int>(area.x), static_cast<int>(area.y), std::abs(static_cast<int>(area.z)));
  }
  // Without a layout no piece can be described: items stays empty and the listed improvements all
  // stay open.
  if (condition.layout) {
    for (const RenovationPtr& one : house.renovations) {
      if (!one->renovated) continue;
      const Room* room = FindRoom(*condition.layout, one->room);
      if (room && !room->linkedToRoom.empty()) continue;
      // Comes before Describe, so a renovated piece closes its improvement even when the catalogue
      // knows nothing about it.
      open.erase({one->room, one->set, one->type});
      if (auto item = Describe(*one, *condition.layout)) condition.items.push_back(std::move(*item));
    }
  }
  condition.openImprovements = static_cast<int>(open.size());
  return condition;
}

int64_t HouseCondition::Adjust(int64_t price, int stars) const {
  // The percentages are applied one after another, not added up, with rounding after each. With 2
  // problem areas, 3 open improvements and 4 stars, 200,000 becomes 180,000, then 174,600, then
  // 181,584.
  for (int percent : {-PROBLEM_AREA_PERCENT_PENALTY * problemAreas,
                      -NEEDS_IMPROVEMENT_PERCENT_PENALTY * openImprovements, STAR_PERCENT_BONUS * stars}) {
    price = RoundHalfEven(static_cast<double>(price) * (100 + percent) / 100);
  }
  return price;
}

int HouseCondition::PenaltyPercent() const {
  constexpr int64_t kPrice = 10'000;
  // Runs a sample price through Adjust without stars, so it can't drift from the real deduction. 2
  // problem areas and 3 open improvements leave 8,730 of 10,000; the 12.7 percent lost are cut to
  // 12.
  return static_cast<int>((kPrice - Adjust(kPrice, 0)) * 100 / kPrice);
}

}  // namespace casmora
