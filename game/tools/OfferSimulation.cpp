#include "tools/OfferSimulation.h"

#include <set>

#include "core/The.h"
#include "data/MetaData.h"
#include "data/Template.h"
#include "hub/AssetManager.h"
#include "selling/OfferMaker.h"

namespace casmora {
namespace {

constexpr const char* kStaging = "Staging";

}  // namespace

void OfferSimulation::AddBuyer() {
  Offer buyer;
  OfferMaker::DetermineCharacteristics(buyer, mockNeighborhood);
  buyers.push_back(buyer);
}

int OfferSimulation::PriceOf(const MaterialChoice& renovation) const {
  AppraiseManager& prices = The<AppraiseManager>();
  const AppraiseManager::Elsewhere there(prices, neighborhoodID);
  return prices.GetRenoPrice(renovation, Renovation(), Template());
}

int OfferSimulation::ValueFor(const Offer& buyer) const {
  AppraiseManager& prices = The<AppraiseManager>();
  const AppraiseManager::Elsewhere there(prices, neighborhoodID);
  AppraiseManager::Score score{1, 1, 1, 1};
  int value = HousePrice;
  for (const MaterialChoice& renovation : renovations)
    value += prices.Appraise(
        score, renovation,
        {buyer.familySizeCharacteristics, buyer.jobCharacteristics, buyer.aestheticsCharacteristics}, false,
        Renovation(), Template());
  return value;
}

std::vector<std::string> OfferSimulation::Capabilities() {
  std::set<std::string> names;
  for (const RCToBCRow& row : The<AssetManager>().tableRCToBC.rows)
    if (row.renoCapability != kStaging) names.insert(row.renoCapability);
  return {names.begin(), names.end()};
}

std::vector<std::string> OfferSimulation::MaterialsFor(const std::string& capability,
                                                       RenovationType::Size size) const {
  std::set<std::string> names;
  for (const RCToBCRow& row : The<AssetManager>().tableRCToBC.rows) {
    if (row.renoCapability != capability || row.material.empty()) continue;
    const std::string ability = AbilityFor(capability, row.material);
    if (PriceOf({ability, size, capability, row.material}) >= 1) names.insert(row.material);
  }
  return {names.begin(), names.end()};
}

std::string OfferSimulation::AbilityFor(const std::string& capability, const std::string& material) {
  const AssetManager& assets = The<AssetManager>();
  for (const MetaDataRow& piece : assets.metaDataTable.rows) {
    if (piece.renovationCapability != capability) continue;
    for (int collection = 0;; ++collection) {
      int skipped = 0;
      const auto* type = assets.GetMetaDataType(piece.metaTypeID, collection, piece.size, skipped);
      if (!type) break;
      const auto found = std::ranges::find(type->materialTypes, material);
      const auto place = static_cast<size_t>(found - type->materialTypes.begin());
      if (place < std::min(type->materialTypes.size(), type->requiredIDs.size()))
        return type->requiredIDs[place];
    }
  }
  return "";
}

}  // namespace casmora
