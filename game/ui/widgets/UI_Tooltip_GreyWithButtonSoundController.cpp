/*
 * Picks the sound for a tap by whether the tooltip is showing, and hides the tooltip each time the
 * component is enabled or disabled.
 */
#include "ui/widgets/UI_Tooltip_GreyWithButtonSoundController.h"

#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(UI_Tooltip_GreyWithButtonSoundController) {
  Field("tooltip", &UI_Tooltip_GreyWithButtonSoundController::tooltip);
  Action("PlayToggleSound", &UI_Tooltip_GreyWithButtonSoundController::PlayToggleSound);
  Action("PlayHideSound", &UI_Tooltip_GreyWithButtonSoundController::PlayHideSound);
}

void UI_Tooltip_GreyWithButtonSoundController::PlayToggleSound() {
  // A tooltip still visible counts as about to close, so this expects to run before the tooltip is
  // switched.
  if (tooltip && tooltip->IsActiveInHierarchy()) return PlayHideSound();
  PlayUISound(UISoundType::OFFER_DECLINED);
}

void UI_Tooltip_GreyWithButtonSoundController::PlayHideSound() {
  PlayUISound(UISoundType::SELECT_CITY_BUTTON);
}

void UI_Tooltip_GreyWithButtonSoundController::HideTooltip() {
  if (tooltip) tooltip->SetActive(false);
}

}  // namespace casmora
