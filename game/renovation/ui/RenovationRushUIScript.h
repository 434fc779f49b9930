#pragma once
#include "core/GlobalEventSystem.h"
#include "engine/ui/Button.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

struct RenovationInProgress;

// Below the timer of a running job: the ways to end it early.
class RenovationRushUIScript : public Component {
 public:
  void Setup(int slot);
  void OnHeartsButtonTapped();
  void OnVideoButtonTapped();
  void OnMiniGameButtonTapped();
  void OnRavurerButtonTapped();

  Ref<Object> panel;
  Ref<Button> bloodButton, videoButton, miniGameButton, ravurerButton;
  Ref<CMTextUIHelper> bloodCostText, miniGameCostText, videoTimeReduction;

 protected:
  void OnStart() override;
  void OnDestroy() override;
  void OnUpdate() override;

 private:
  std::shared_ptr<RenovationInProgress> Job() const;  // null when it is gone
  std::string SkillOf(const RenovationInProgress& job) const;
  void Refresh();
  void Close();
  void OnAdRewarded(const EventParam& reward);

  int index = -1;  // the contractor's slot
};

}  // namespace casmora
