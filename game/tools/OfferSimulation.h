#pragma once
#include <string>
#include <vector>

#include "data/Offer.h"
#include "selling/AppraiseManager.h"
#include "selling/BuyerWeights.h"

namespace casmora {

// What buyers of a chosen mix would offer for a house with chosen renovations: the game's own draw, prices
// and appraisal, without a house.
class OfferSimulation {
 public:
  BuyerWeights mockNeighborhood;
  int neighborhoodID = 1;  // its prices count
  int HousePrice = 0;
  std::vector<MaterialChoice> renovations;
  std::vector<Offer> buyers;

  void AddBuyer();
  int PriceOf(const MaterialChoice& renovation) const;
  int ValueFor(const Offer& buyer) const;

  // What can be chosen, sorted. Staging is left out: it sells by rooms, not by pieces.
  static std::vector<std::string> Capabilities();
  std::vector<std::string> MaterialsFor(const std::string& capability, RenovationType::Size size) const;
  // The ability that players need for it, on which prices and buyers depend.
  static std::string AbilityFor(const std::string& capability, const std::string& material);
};

}  // namespace casmora
