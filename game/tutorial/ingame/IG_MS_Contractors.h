#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// Several contractors can work at once. For a beginner who has begun a job.
class IG_MS_Contractors : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  Script Steps() override;
};

}  // namespace casmora
