#pragma once
#include <map>
#include <string>

#include "data/HouseData.h"
#include "data/SkillColor.h"

namespace casmora {

// The contractors' jobs.
class RenovationManager : public Component {
 public:
  void ParseTitleDataJSON(const JSONObject& table);

  // Looks after one contractor's slot; true when that was work enough for a frame.
  bool CheckRenovations(HouseDataInstance& house, int slotIndex);
  bool RenovationReadyToCollect() const { return renovationReadyToCollect_; }
  void SetRenovationReadyToCollect(bool ready);

  // The slot that is busy longest; -1 when none is.
  int GetLatestDeadlineWorker() const;

  Event<bool> OnRenovationReadyToCollectChanged;
  std::map<int, int> tableAdRushRenovation;  // city → how much an advert saves
  int lastStartedRenovationIndex = -1;

  // Colours that a skill's levels bring, for each kind of skill and for some by themselves.
  using ColorsByLevel = std::map<int, std::vector<SkillColor>>;
  std::map<std::string, ColorsByLevel> colorUnlocks;  // by "construction", "staging" or the skill

 private:
  bool renovationReadyToCollect_ = false;
};

}  // namespace casmora
