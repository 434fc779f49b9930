#pragma once
#include "core/Engine.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// How much elbow grease the player has, and how much waits on the market.
class ElbowGreaseView : public Component {
 public:
  void OnCollectButtonTapped();
  void ToggleToolTip(int index);  // 0 the storage's, 1 the market's

  Ref<CMTextUIHelper> storageAmountText, collectionAmountText, timeLeft;
  Ref<UIProgressBar> storageProgressBar, collectionProgressBar;
  Ref<Object> collectButton, storageTooltip, collectionTooltip;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Refresh();
  void HideToolTips();

  float untilRefresh_ = 0;
};

}  // namespace casmora
