/*
 * Shows one power-up in a popup and, if it isn't running yet, lets the player start it. Prompt
 * fills the popup before showing it, and powerUp_ and isActive_ then steer the texts, the
 * countdown in OnUpdate and what the button does. Use runs after the popup has been told to close
 * and asks once more if another of the same type is active.
 */
#include "ui/menus/PowerUpUsePromptUI.h"

#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/Pictures.h"
#include "liveops/PowerUpManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(PowerUpUsePromptUI) {
  Field("Title", &PowerUpUsePromptUI::titleText);
  Field("mainText", &PowerUpUsePromptUI::mainText);
  Field("multiplierText", &PowerUpUsePromptUI::multiplierText);
  Field("durationText", &PowerUpUsePromptUI::durationText);
  Field("useButtonText", &PowerUpUsePromptUI::useButtonText);
  Field("iconImage", &PowerUpUsePromptUI::iconImage);
  Action("OnUseButtonClicked", &PowerUpUsePromptUI::OnUseButtonClicked);
}

namespace {

std::string ItemText(const std::string& key) {
  return GameTexts::GetTextStatic(key, "", GameTexts::GameTextType::items);
}

}  // namespace

void PowerUpUsePromptUI::Prompt(const PowerUp& powerUp, bool isActive) {
  auto* prompt = Hud::GetPopup<PowerUpUsePromptUI>("UI/UsePowerUp");
  // A popup that is still up isn't leaving, so a second request can't swap its contents under the
  // player.
  if (!prompt || !prompt->IsLeaving()) return;
  prompt->SetPowerUp(powerUp, isActive);
  prompt->ShowHide(true);
}

void PowerUpUsePromptUI::SetPowerUp(const PowerUp& powerUp, bool isActive) {
  powerUp_ = powerUp;
  isActive_ = isActive;
  const PowerUpManager& powerUps = The<PowerUpManager>();
  titleText->SetText(ItemText(powerUp.powerUpId + "_name"));
  mainText->SetText(
      powerUps.Describe(powerUp, isActive ? "fullDescription_active" : "fullDescription_inactive"));
  multiplierText->SetText(powerUps.Label(powerUp));
  // The full duration, for one not yet started. For an active one ShowTimeLeft replaces it below,
  // so the order matters.
  durationText->SetText(GameUtility::FormatTime(powerUp.durationInMs));
  useButtonText->SetText(isActive ? GameText("gotItButton") : ItemText("activate_button"));
  iconImage->SetSprite(Pictures::GetLargeImages(powerUp.powerUpId));
  if (isActive) ShowTimeLeft();
}

void PowerUpUsePromptUI::OnUpdate() {
  // The text of an inactive one stands still, so it needs no refresh.
  if (isActive_) ShowTimeLeft();
}

void PowerUpUsePromptUI::ShowTimeLeft() {
  durationText->SetText(
      GameText("boosterTimeLeft_label", GameUtility::FormatTime(PowerUpManager::TimeLeft(powerUp_))));
}

void PowerUpUsePromptUI::OnUseButtonClicked() {
  if (IsLeaving()) return;
  // The callback takes copies and calls a static method, so it doesn't depend on the prompt or on
  // what it shows by then. For an active one the button just closes.
  ShowHide(false, [powerUp = powerUp_, isActive = isActive_] {
    if (!isActive) Use(powerUp);
  });
}

// What is left of another one of its category would be lost.
void PowerUpUsePromptUI::Use(const PowerUp& powerUp) {
  // Holds its own copy, because the dialog may be answered long after Use has returned.
  const auto use = [powerUp] { The<PowerUpManager>().UsePowerUp(powerUp); };
  // With nothing of this type running there is nothing to lose, so it starts without a question.
  if (!The<PowerUpManager>().FindActive(powerUp.powerUpType)) return use();
  const std::string name = ItemText(powerUp.powerUpId + "_name");
  Dialogs::CreateGenericDialog(name, GameText("overwriteWarning_body", name), ItemText("activate_button"),
                               use, Pictures::GetLargeImages(powerUp.powerUpId));
}

}  // namespace casmora
