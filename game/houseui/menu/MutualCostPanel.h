#pragma once
#include "houseui/menu/RenovationChoices.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// What all cards of the menu have in common: the elbow grease and time of a job, and the skill's level.
class MutualCostPanel : public Component {
 public:
  void Setup(const RenovationChoice& choice);

  Ref<CMTextUIHelper> mutualCostSoftText, mutualTimerText;
  Ref<UIProgressBar> mutualCostLevelProgressBar;
};

}  // namespace casmora
