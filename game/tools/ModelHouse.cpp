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
};
constexpr Surfaces kSurfaces[] = {{"LR", 20302, 300},  {"KT", 201, 203},   {"BDR", 10103, 303},
                                  {"BTH", 20103, 204}, {"DR", 20304, 301}, {"LD", 20102, 4}};
constexpr Surfaces kOtherRooms{"hub/AssetManager.h", 20300, 300};

const Surfaces& SurfacesOf(const Room& room) {
  auto found = std::ranges::find_if(kSurfaces, [&](const Surfaces& one) {
    return room.roomName.find(fmt::format("_{}_", one.room)) != std::string::npos;
  });
  return found == std::end(kSurfaces) ? kOtherRooms : *found;
}

int BestOf(const FurnitureTypeSet& set, int stagingStyle) {
  const int last = static_cast<int>(set.collections.size()) - 1;
  if (set.setType == "Staging") return stagingStyle * 10000 + 800;
  if (set.setType == "Yard_Props") return last * 10000 + 500;
  return last > 0 ? last * 10000 + 1 : 2;
}

int LookFor(const IRenovation& place, const Template& layout, int stagingStyle) {
  const auto room = static_cast<size_t>(place.room), set = static_cast<size_t>(place.set);
  if (place.Element() == RenovatedElement::Furniture)
    return BestOf(layout.rooms.at(room).props.at(set), stagingStyle);
  if (room == 0) return place.collection;
  const Surfaces& surfaces = SurfacesOf(layout.roomTypes.at(room - 1));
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
