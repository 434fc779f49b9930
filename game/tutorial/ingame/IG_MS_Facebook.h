#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// With the second house: friends may come along. The player can say no.
class IG_MS_Facebook : public InGameTutorialMilestone {
 public:
  static void Offer();  // once

  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;

 private:
  void AskToConnect();

  bool isConnecting_ = false;
};

}  // namespace casmora
