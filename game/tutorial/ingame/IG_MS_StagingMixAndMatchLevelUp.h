#pragma once
#include "tutorial/ingame/DecorLesson.h"

namespace casmora {

// For somebody who has sold a house since he learned to choose single pieces
class IG_MS_StagingMixAndMatchLevelUp : public DecorLesson {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

}  // namespace casmora
