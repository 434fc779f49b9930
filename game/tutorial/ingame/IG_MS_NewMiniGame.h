#pragma once
#include "core/LocalPrefsUtil.h"
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// A mini-game that would shorten the job which has just begun: once for each game, and once more for those
// who haven't tried it a day later.
class IG_MS_NewMiniGame : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;

 private:
  Step Explain();

  LocalPrefsType lastTime_ = LocalPrefsType::TIME_LAST_TUTORIAL_PAINT_MIXING;  // of this game
  bool playReminder_ = false;
};

}  // namespace casmora
