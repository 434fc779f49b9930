#pragma once
#include "tutorial/ingame/AccountLesson.h"

namespace casmora {

// Buyers may fight for a house, which the offers announce.
class IG_MS_BiddingWar : public AccountLesson {
 public:
  IG_MS_BiddingWar();

  bool CheckMilestoneStart() override { return IsIn("House") && !IsKnown(); }

 protected:
  Script Steps() override;
};

}  // namespace casmora
