#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// The first week in which each visit brings something.
class IG_MS_LoginBonusLegacy : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override { return true; }

 protected:
  Script Steps() override;
};

}  // namespace casmora
