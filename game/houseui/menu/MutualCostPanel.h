#pragma once
#include "houseui/menu/RenovationChoices.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// What all cards of the menu have in common: the skill with its level, and the elbow grease and time of a
// job.
class MutualCostPanel : public Component {
 public:
  void Setup(const RenovationChoice& choice);

  Ref<CMTextUIHelper> mutualCostSoftText, mutualTimerText;
  Ref<UIProgressBar> mutualCostLevelProgressBar;
};

}  // namespace casmora
