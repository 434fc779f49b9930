#pragma once
#include <map>

#include "data/HouseData.h"
#include "data/PricingTables.h"

namespace casmora {

// The houses of the player and of the market.
class HouseManager : public Component {
 public:
  // Takes a house off the market.
  void StopListingHouse(int cityId, HouseDataInstance& house);

  HouseData houseData;
  bool owned = false;                                              // the house being visited is the player's
  std::map<int, ProblemAreasScalingRow> tableProblemAreasScaling;  // by neighbourhood
};

}  // namespace casmora
