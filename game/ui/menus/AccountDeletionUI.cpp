/*
 * Runs the two pages on which a player asks for his account to be deleted. Setup chooses the page:
 * false brings the form with an empty field and a dead button, true brings the result, which is a
 * confirmation or the error it was given. Typing the right word wakes the button, the button sends
 * the request, and both answers of the server come back through Setup(true).
 */
#include "ui/menus/AccountDeletionUI.h"

#include "backend/operations/UserData.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "data/PlayerFacts.h"
#include "engine/base/Strings.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(AccountDeletionUI) {
  Field("headerText", &AccountDeletionUI::headerText);
  Field("requestConfirmStatusText", &AccountDeletionUI::requestConfirmStatusText);
  Field("deleteRequestModal", &AccountDeletionUI::deleteRequestModal);
  Field("deleteRequestConfirmModal", &AccountDeletionUI::deleteRequestConfirmModal);
  Field("loadingIcon", &AccountDeletionUI::loadingIcon);
  Field("manageIDCapchaInputTextBox", &AccountDeletionUI::manageIDCapchaInputTextBox);
  Field("manageIDModalDeleteButton", &AccountDeletionUI::manageIDModalDeleteButton);
  Action("ManageIDCapchaBoxUpdate", &AccountDeletionUI::ManageIDCapchaBoxUpdate);
  Action("TriggerAccountDeleteRequest", &AccountDeletionUI::TriggerAccountDeleteRequest);
}

namespace {

constexpr std::string_view kConfirmation = "DELETE";

// The sentence with the address is added only when the setting has one; otherwise the body stands
// alone.
std::string RequestSent() {
  std::string text = GameText("deleteAccountConfirmation_body");
  std::string address = GameConstants::Setting("SUPPORT_ADDRESS");
  if (address.empty()) return text;
  return text + " " + GameText("deleteAccountConfirmation_address", address);
}

}  // namespace

void AccountDeletionUI::Setup(bool showConfirmation, const std::string& error) {
  loadingIcon->SetActive(false);
  deleteRequestModal->SetActive(!showConfirmation);
  deleteRequestConfirmModal->SetActive(showConfirmation);
  if (!showConfirmation) {
    headerText->SetText(GameText("deleteAccount_header"));
    manageIDCapchaInputTextBox->SetText("");
    manageIDCapchaInputTextBox->SetInteractable(true);
    manageIDModalDeleteButton->SetInteractable(false);
  } else if (error.empty()) {
    headerText->SetText(GameText("deleteAccountConfirmation_header"));
    requestConfirmStatusText->SetText(RequestSent());
  } else {
    headerText->SetText(GameText("error_header"));
    requestConfirmStatusText->SetText(error);
  }
}

void AccountDeletionUI::ManageIDCapchaBoxUpdate() {
  std::string typed = ToUpper(manageIDCapchaInputTextBox->GetText());
  // Written back in capitals, so "delete" is accepted too. It is set silently because this method
  // itself answers to changes of the field.
  manageIDCapchaInputTextBox->SetTextSilently(typed);
  manageIDModalDeleteButton->SetInteractable(typed == kConfirmation);
}

void AccountDeletionUI::TriggerAccountDeleteRequest() {
  loadingIcon->SetActive(true);
  // Field and button stay locked while the request is under way, so that it can't be sent twice.
  // Setup(false) frees the field again.
  manageIDCapchaInputTextBox->SetInteractable(false);
  manageIDModalDeleteButton->SetInteractable(false);
  CloudStorageDataManager::RequestPlayerAccountDeletion(
      [confirm = WhileAlive(this, [this] { Setup(true); })] {
        // The record is marked even if the menu is gone by now. Only the change of page depends on
        // the menu being alive.
        ThisPlayer().deletionRequestSubmitted = true;
        confirm();
      },
      WhileAlive(this, [this](const std::string& error) { Setup(true, error); }));
}

}  // namespace casmora
