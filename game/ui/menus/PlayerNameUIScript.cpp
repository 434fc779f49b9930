/*
 * Asks for the player's name and keeps the menu open until the cloud accepts one. Each edit
 * decides whether the button can be used and puts the neutral hint back. Submitting locks field
 * and button through Wait; acceptance stores the name and closes the menu, while refusal unlocks
 * both and shows a red warning.
 */
#include "ui/menus/PlayerNameUIScript.h"

#include "backend/operations/UserData.h"
#include "core/GameText.h"
#include "data/PlayerFacts.h"
#include "engine/base/Strings.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(PlayerNameUIScript) {
  Field("inputField", &PlayerNameUIScript::inputField);
  Field("warningText", &PlayerNameUIScript::warningText);
  Field("primaryButton", &PlayerNameUIScript::primaryButton);
  Action("OnInputFieldEdit", &PlayerNameUIScript::OnInputFieldEdit);
  Action("OnSubmitTapped", &PlayerNameUIScript::OnSubmitTapped);
}

namespace {

// Picks the wording after a refusal and nothing more: a name with one of these is still sent.
constexpr std::string_view kSpecialCharacters = "~!#$%^&*()_+-=[]{};:\\|,.<>/?@`\"";

}  // namespace

void PlayerNameUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  BlockBackButton();
  // Sets button and hint for the field as it is at the start, before any edit has happened.
  OnInputFieldEdit();
}

void PlayerNameUIScript::OnInputFieldEdit() {
  // Spaces alone don't count as a name.
  primaryButton->SetInteractable(!engine::Trim(inputField->GetText()).empty());
  SetWarningText(false);
}

void PlayerNameUIScript::SetWarningText(bool isRefused) {
  using enum CMTextUIHelper::ColorType;
  if (!isRefused) {
    return warningText->SetTextAndColor(GameText("yourName_warning"), StandardText);
  }
  bool hasSpecial = inputField->GetText().find_first_of(kSpecialCharacters) != std::string::npos;
  warningText->SetTextAndColor(hasSpecial ? GameText("yourName_specialError") : GameText("yourName_error"),
                               RedText);
}

// For the answer; it is about the name as it was sent.
void PlayerNameUIScript::Wait(bool isWaiting) {
  inputField->readOnly = isWaiting;
  primaryButton->SetInteractable(!isWaiting);
}

void PlayerNameUIScript::OnSubmitTapped() {
  // This also stops a second Return while the first name is on its way, since Wait has turned the
  // button off.
  if (!primaryButton->IsInteractable()) return;  // Return was pressed
  const std::string name = inputField->GetText();
  Wait(true);
  CloudStorageDataManager::SetPlayerUsername(
      name,
      [name, leave = WhileAlive(this, [this] { ShowHide(false); })] {
        ThisPlayer().userName = name;
        leave();
      },
      WhileAlive(this, [this] {
        // The field was locked, so SetWarningText still finds the refused name in it and can look
        // for special characters.
        Wait(false);
        SetWarningText(true);
      }));
}

}  // namespace casmora
