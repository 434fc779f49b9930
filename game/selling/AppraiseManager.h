#pragma once
#include <map>
#include <optional>
#include <string>

#include "data/City.h"
#include "data/PricingTables.h"

namespace casmora {

// What houses and renovations are worth.
class AppraiseManager : public Component {
 public:
  void Setup();  // once the tables are there
  void SetupProblemAreasScaling();

  // What the table says of a renovation, with the price for rooms of this size.
  std::optional<RCToBCRow> GetRenoPreferences(const std::string& abilityID, RenovationType::Size size,
                                              const std::string& renoCapability,
                                              const std::string& material) const;
  // In the current neighbourhood, as a round number.
  float GetRenoPrice(int capitalCurrency, bool isStaging) const;
  int GetStagingItemPrice(const std::string& itemName) const;

  std::map<std::string, NeighborhoodLevelRow> tableNeighborhoodLevels;  // by level

 private:
  static std::optional<float> PriceMultiplier(const std::string& abilityID, RenovationType::Size size);
};

}  // namespace casmora
