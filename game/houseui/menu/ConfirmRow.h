#pragma once
#include "engine/ui/Button.h"
#include "houseui/menu/RenovationChoices.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Below the chosen card: starts the job, or ends the one that runs here already.
class ConfirmRow : public Component {
 public:
  void Setup(const RenovationChoice& choice, int runningSlot);  // −1: no job runs here
  void Rush();
  void Collect();

  Ref<Object> confirmRenoPanel, confirmRushPanel, confirmCollectPanel;
  Ref<CMTextUIHelper> capitalText, rushCostText;

 protected:
  void OnUpdate() override;

 private:
  int slot_ = -1;
};

}  // namespace casmora
