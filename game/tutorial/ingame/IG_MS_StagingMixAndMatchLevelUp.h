#pragma once
#include <string>

#include "tutorial/ingame/AccountLesson.h"

namespace casmora {

// Decor that stands on furniture. The room is full, so something has to go first.
class IG_MS_StagingMixAndMatchLevelUp : public AccountLesson {
 public:
  IG_MS_StagingMixAndMatchLevelUp();

  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;

 private:
  bool ChoosePieces();

  std::string single_, set_, decor_;  // what goes, and what comes on which piece
};

}  // namespace casmora
