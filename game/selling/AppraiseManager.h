#pragma once
#include <map>
#include <string>

#include "data/City.h"
#include "data/PricingTables.h"

namespace casmora {

// What houses and renovations are worth.
class AppraiseManager : public Component {
 public:
  void Setup();  // once the tables are there
  void SetupProblemAreasScaling();

  std::map<std::string, NeighborhoodLevelRow> tableNeighborhoodLevels;  // by level
};

}  // namespace casmora
