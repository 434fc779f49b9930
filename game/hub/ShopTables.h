#pragma once
#include <map>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/ProgressionTables.h"

namespace casmora {

// What the shop sells for real money, and for how much.
class ShopTables : public Component {
 public:
  std::map<std::string, int> heartsPackages;
  std::map<std::string, std::vector<RewardTitleData>> bundlePackages;
  std::map<std::string, std::string> productPriceTable;  // in the player's currency, by product of the store
};

}  // namespace casmora
