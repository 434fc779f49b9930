/*
 * Values renovations and buyers for the simulator by handing the game's appraisal made-up house
 * data. AddBuyer draws a buyer from the weights in mockNeighborhood; PriceOf and ValueFor then ask
 * AppraiseManager, with an Elsewhere object for the chosen neighbourhood held during the call. The
 * lists of choices are read from the content tables, so those must be loaded before they are asked
 * for. MaterialsFor leans on AbilityFor and PriceOf to leave out materials that have no price.
 */
#include "tools/OfferSimulation.h"

#include <set>

#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "hub/ContentTables.h"
#include "selling/AppraiseManager.h"
#include "selling/OfferMaker.h"
#include "tools/StagingStyles.h"
#include "tools/house/PieceIndex.h"

namespace casmora {
namespace {

// Buyers look at furniture in its house: here one with a single room.
struct StagedHouse {
  // Stays empty for a plain material. For style 2 the collection becomes 2 * 10'000 + 800 = 20800,
  // and the prop gets three equal entries, so that place 2 exists. Rooms are resized to two
  // because the furniture stands in room 1.
  explicit StagedHouse(const SimulatedRenovation& staging) {
    if (staging.stagingSet.empty()) return;
    constexpr int kAllPieces = 800;  // of the set, in packed records
    const int style = GameUtility::GetSkillCollectionNum(GameUtility::SkillOf(staging.abilityID), 1);
    furniture.room = 1;
    furniture.type = static_cast<int>(RenovatedElement::Furniture);
    furniture.set = 0;
    furniture.collection = style * 10'000 + kAllPieces;
    layout.roomTypes.resize(1);
    layout.roomTypes[0].roomType = ToLower(Split(staging.stagingSet, "_")[0]);  // hallways have less room
    layout.rooms.resize(2);
    layout.rooms[1].props.resize(1);
    layout.rooms[1].props[0].collections.assign(static_cast<size_t>(style) + 1, {"", staging.stagingSet});
  }

  Template layout;
  Renovation furniture;
};

}  // namespace

void OfferSimulation::AddBuyer() {
  Offer buyer;
  OfferMaker::DetermineCharacteristics(buyer, mockNeighborhood);
  buyers.push_back(buyer);
}

int OfferSimulation::PriceOf(const SimulatedRenovation& renovation) const {
  AppraiseManager& prices = The<AppraiseManager>();
  const AppraiseManager::Elsewhere there(prices, neighborhoodID);
  const StagedHouse house(renovation);
  return prices.GetRenoPrice(renovation, house.furniture, house.layout);
}

// Begins with the price of the house and adds one appraisal for each renovation. The score lives
// outside the loop, so all of them share it.
int OfferSimulation::ValueFor(const Offer& buyer) const {
  AppraiseManager& prices = The<AppraiseManager>();
  const AppraiseManager::Elsewhere there(prices, neighborhoodID);
  AppraiseManager::Score score{1, 1, 1, 1};
  int value = HousePrice;
  for (const SimulatedRenovation& renovation : renovations) {
    const StagedHouse house(renovation);
    value += prices.Appraise(
        score, renovation,
        {buyer.familySizeCharacteristics, buyer.jobCharacteristics, buyer.aestheticsCharacteristics},
        !renovation.stagingSet.empty(), house.furniture, house.layout);
  }
  return value;
}

std::vector<std::string> OfferSimulation::Capabilities() {
  std::set<std::string> names;
  for (const RCToBCRow& row : The<ContentTables>().tableRCToBC.rows) names.insert(row.renoCapability);
  return {names.begin(), names.end()};
}

std::vector<std::string> OfferSimulation::StagingSets() {
  return PieceIndex::ByPart(PieceIndex::FurnitureOfAllRooms(), 2)[kStaging];
}

std::vector<std::string> OfferSimulation::MaterialsFor(const std::string& capability,
                                                       RenovationType::Size size) const {
  // Styles keep the order of their table and aren't checked for a price.
  if (capability == kStaging) {
    std::vector<std::string> styles;
    for (const StagingStyle& style : kStagingStyles) styles.emplace_back(style.name);
    return styles;
  }
  std::set<std::string> names;
  for (const RCToBCRow& row : The<ContentTables>().tableRCToBC.rows) {
    if (row.renoCapability != capability || row.material.empty()) continue;
    const std::string ability = AbilityFor(capability, row.material);
    // The price depends on the size, so a material can be missing for one size and present for
    // another.
    if (PriceOf(MaterialChoice{ability, size, capability, row.material}) >= 1) names.insert(row.material);
  }
  return {names.begin(), names.end()};
}

std::string OfferSimulation::AbilityFor(const std::string& capability, const std::string& material) {
  if (capability == kStaging) {
    const auto* style = std::ranges::find(kStagingStyles, material, &StagingStyle::name);
    return style == std::end(kStagingStyles) ? "" : GameUtility::AbilityOf(style->skill, 1);
  }
  for (const MetaDataRow& piece : The<ContentTables>().metaDataTable.rows) {
    if (piece.renovationCapability != capability) continue;
    // The number of collections isn't known here: the loop ends at the first one without a type,
    // and the search goes on with the next piece.
    for (int collection = 0;; ++collection) {
      int skipped = 0;
      const auto* type = Catalogue::GetMetaDataType(piece.metaTypeID, collection, piece.size, skipped);
      if (!type) break;
      const auto found = std::ranges::find(type->materialTypes, material);
      const auto place = static_cast<size_t>(found - type->materialTypes.begin());
      // An unknown material gives a place equal to the size of the list, which fails here. The
      // smaller size counts because the ids may be fewer: with three materials and two ids, place
      // 2 is passed over.
      if (place < std::min(type->materialTypes.size(), type->requiredIDs.size()))
        return type->requiredIDs[place];
    }
  }
  return "";
}

}  // namespace casmora
