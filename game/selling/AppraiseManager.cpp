#include "selling/AppraiseManager.h"

#include "hub/ManagerScript.h"
#include "world/HouseManager.h"

namespace casmora {

void AppraiseManager::Setup() {
  SetupProblemAreasScaling();
}

void AppraiseManager::SetupProblemAreasScaling() {
  auto& table = ManagerScript::S()->houseManager->tableProblemAreasScaling;
  for (const JSONObject& item :
       ManagerScript::S()->ReadTitleData("ProblemAreasScaling").Objects("Problemareasscaling")) {
    auto row = ReadRecord<ProblemAreasScalingRow>(item);
    table[row.neighborhoodID] = row;
  }
}

}  // namespace casmora
