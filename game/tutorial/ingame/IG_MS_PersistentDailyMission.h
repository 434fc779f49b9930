#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// Missions that come every day, in their menu.
class IG_MS_PersistentDailyMission : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override { return true; }

 protected:
  Script Steps() override;
};

}  // namespace casmora
