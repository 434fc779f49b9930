#include "tools/ModelHouse.h"

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"

namespace casmora {

namespace {

// Packed as in records: collection × 10000 + material × 100 + colour.
struct Surfaces {
  std::string_view room;
  int walls, floor;
  int lamp = 50003;
};
constexpr Surfaces kSurfaces[] = {
    {"LR", 20302, 300}, {"KT", 201, 203, 20003}, {"BDR", 10103, 303},           {"BTH", 20103, 203, 10003},
    {"DR", 20304, 301}, {"LD", 20102, 4, 10003}, {"HALLWAY", 20101, 204, 10003}};
constexpr Surfaces kOtherRooms{"", 20300, 300};

// The roof is darker than the walls, and the door is what one sees first.
constexpr std::pair<std::string_view, int> kOutside[] = {
    {"Wall", 100}, {"Siding", 103}, {"Roofing", 4}, {"Windows", 105}, {"Driveway", 300}};
constexpr int kDoorColor = 7;

const Surfaces& SurfacesOf(const Room& room) {
  auto found = std::ranges::find_if(kSurfaces, [&](const Surfaces& one) {
    return room.roomName.find(fmt::format("_{}_", one.room)) != std::string::npos;
  });
  return found == std::end(kSurfaces) ? kOtherRooms : *found;
}

int BestOf(const FurnitureTypeSet& set, bool isOutside, int stagingStyle) {
  const int last = static_cast<int>(set.collections.size()) - 1;
  if (set.setType == "Staging") return stagingStyle * 10000 + 800;
  if (set.setType == "Yard_Props") return last * 10000 + 500;
  if (isOutside && set.setType == "Door") return last * 10000 + kDoorColor;
  if (isOutside)
    for (const auto& [type, look] : kOutside)
      if (set.setType == type) return look;
  return last > 0 ? last * 10000 + 1 : 2;
}

int LookFor(const IRenovation& place, const Template& layout, int stagingStyle) {
  const auto room = static_cast<size_t>(place.room), index = static_cast<size_t>(place.set);
  const Surfaces& surfaces = room == 0 ? kOtherRooms : SurfacesOf(layout.roomTypes.at(room - 1));
  if (place.Element() == RenovatedElement::Furniture) {
    const FurnitureTypeSet& set = layout.rooms.at(room).props.at(index);
    return set.setType == "Lighting" ? surfaces.lamp : BestOf(set, room == 0, stagingStyle);
  }
  if (room == 0) return place.collection;
  return place.Element() == RenovatedElement::Walls ? surfaces.walls : surfaces.floor;
}

}  // namespace

void FurnishHouse(HouseDataInstance& house, int stagingStyle) {
  const auto layout = Catalogue::Load(house.houseTemplate);
  if (!layout) return;
  house.problemAreas.clear();
  house.needsImprovements.clear();
  for (const RenovationPtr& record : house.renovations) {
    record->renovated = true;
    record->collection = LookFor(*record, *layout, stagingStyle);
  }
}

int StartJob(const HousePtr& house, int seconds, MiniGameType game) {
  const auto layout = Catalogue::Load(house->houseTemplate);
  RenovationManager& jobs = The<RenovationManager>();
  jobs.checklist.Setup(house);
  for (const ChecklistCard& card : jobs.checklist.sections[RenovationChecklist::ProblemAreas].cards) {
    IRenovation look = card;
    look.collection = LookFor(card, *layout, 0);
    const auto info = GameUtility::RetrieveCollectionInfo(look, *layout);
    if (card.complete || card.slot >= 0 || card.room == 0 || !info) continue;
    const std::string skill = GameUtility::SkillOf(info->abilityID);
    if (game != MiniGameType::none && MiniGamesManager::GetMiniGameTypeFromSkillId(skill) != game) continue;
    const auto material =
        static_cast<size_t>(GameUtility::ExtractCollectionMaterialColor(look.collection).material);
    const MetaDataRow& row = *info->metadata;
    const AppraiseManager& prices = The<AppraiseManager>();
    const int cost = prices.GetRenoPrice(
        {info->abilityID, row.size, row.renovationCapability, info->metaDataType->materialTypes.at(material)},
        look, *layout);
    const int softCost = prices.GetRenoSoftPrice(row.size, info->abilityID, row.isStaging, *layout);
    RenovationAnalytics analytics;
    analytics.skillId = info->abilityID;
    if (jobs.SetRenovation(look, cost, softCost, seconds, -1, analytics)) return card.room;
  }
  throw std::runtime_error("no job can begin");
}

}  // namespace casmora
