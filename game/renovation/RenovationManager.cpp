#include "renovation/RenovationManager.h"

#include "data/HouseData.h"
#include "data/SkillColor.h"
#include "hub/ManagerScript.h"

namespace casmora {

void RenovationManager::ParseTitleDataJSON(const JSONObject& table) {
  colorUnlocks.clear();
  for (const std::string& skill : table.Names()) {
    JSONObject levels = table.Object(skill);
    for (const std::string& name : levels.Names()) {
      auto level = ParseNumber<int>(name);
      if (!level) continue;
      std::vector<SkillColor>& colors = colorUnlocks[skill][*level];
      for (const JSONObject& color : levels.Object(name).Objects("colors"))
        colors.push_back(ReadRecord<SkillColor>(color));
    }
  }
}

bool RenovationManager::CheckRenovations(HouseDataInstance& house, int slotIndex) {
  const JobPtr& job = house.workers.at(static_cast<size_t>(slotIndex));
  bool isFinished = job->deadline > 0 && job->deadline < ManagerScript::S()->currentTime;
  if (isFinished && job->IsOwnedByPlayer()) SetRenovationReadyToCollect(true);
  return false;
}

void RenovationManager::SetRenovationReadyToCollect(bool ready) {
  if (ready == renovationReadyToCollect_) return;
  renovationReadyToCollect_ = ready;
  OnRenovationReadyToCollectChanged.Raise(ready);
}

int RenovationManager::GetLatestDeadlineWorker() const {
  HousePtr house = ManagerScript::S()->PresentHouse();
  int latest = -1;
  for (size_t i = 0; house && i < house->workers.size(); ++i) {
    uint64_t deadline = house->workers[i]->deadline;
    if (deadline > (latest < 0 ? 0 : house->workers[static_cast<size_t>(latest)]->deadline))
      latest = static_cast<int>(i);
  }
  return latest;
}

}  // namespace casmora
