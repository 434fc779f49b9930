#pragma once
#include <string>
#include <utility>
#include <vector>

#include "data/Offer.h"
#include "selling/BuyerWeights.h"
#include "selling/Prices.h"

namespace casmora {

// What was done to the house: a material, or the furniture of a whole room, which sells as one. Its ability
// is that of its style.
struct SimulatedRenovation : MaterialChoice {
  SimulatedRenovation(MaterialChoice choice) : MaterialChoice(std::move(choice)) {}
  std::string stagingSet;  // "BDR_5x6_Staging_South01"
};

// What buyers of a chosen mix would offer for a house with chosen renovations: the game's own draw, prices
// and appraisal, without a house.
class OfferSimulation {
 public:
  BuyerWeights mockNeighborhood;
  int neighborhoodID = 1;  // its prices count
  int HousePrice = 0;
  std::vector<SimulatedRenovation> renovations;
  std::vector<Offer> buyers;

  void AddBuyer();
  int PriceOf(const SimulatedRenovation& renovation) const;
  int ValueFor(const Offer& buyer) const;

  // What can be chosen. The materials of staging are its styles.
  static constexpr const char* kStaging = "Staging";
  static std::vector<std::string> StagingSets();
  static std::vector<std::string> Capabilities();
  std::vector<std::string> MaterialsFor(const std::string& capability, RenovationType::Size size) const;
  // The ability that players need for it, on which prices and buyers depend.
  static std::string AbilityFor(const std::string& capability, const std::string& material);
};

}  // namespace casmora
