#pragma once
#include "tutorial/ingame/AccountLesson.h"

namespace casmora {

// A bedroom becomes a playroom. The partner pays for its style, and sells its rug.
class IG_MS_RoomSwap : public AccountLesson {
 public:
  IG_MS_RoomSwap();

  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

}  // namespace casmora
