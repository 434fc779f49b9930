#pragma once
#include "core/Engine.h"

namespace casmora {

// The sounds of a greyed button that explains itself in a tooltip.
class UI_Tooltip_GreyWithButtonSoundController : public Component {
 public:
  void PlayToggleSound();
  void PlayHideSound();

  Ref<Object> tooltip;

 protected:
  void OnEnable() override { HideTooltip(); }
  void OnDisable() override { HideTooltip(); }

 private:
  void HideTooltip();
};

}  // namespace casmora
