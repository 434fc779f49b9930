#include "ui/widgets/UI_Tooltip_GreyWithButtonSoundController.h"

#include "hub/AudioManager.h"

namespace casmora {

DESCRIBE(UI_Tooltip_GreyWithButtonSoundController) {
  Field("tooltip", &UI_Tooltip_GreyWithButtonSoundController::tooltip);
  Action("PlayToggleSound", &UI_Tooltip_GreyWithButtonSoundController::PlayToggleSound);
  Action("PlayHideSound", &UI_Tooltip_GreyWithButtonSoundController::PlayHideSound);
}

void UI_Tooltip_GreyWithButtonSoundController::PlayToggleSound() {
  if (tooltip && tooltip->IsActiveInHierarchy()) return PlayHideSound();
  AudioManager::Play(AudioManager::UISoundType::OFFER_DECLINED);
}

void UI_Tooltip_GreyWithButtonSoundController::PlayHideSound() {
  AudioManager::Play(AudioManager::UISoundType::SELECT_CITY_BUTTON);
}

void UI_Tooltip_GreyWithButtonSoundController::HideTooltip() {
  if (tooltip) tooltip->SetActive(false);
}

}  // namespace casmora
