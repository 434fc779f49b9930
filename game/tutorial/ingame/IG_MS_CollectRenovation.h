#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// A finished job wants to be seen before its contractor is free again. For a beginner who has begun another.
class IG_MS_CollectRenovation : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  Script Steps() override;
};

}  // namespace casmora
