#include "ui/menus/AccountDeletionUI.h"

#include "backend/operations/UserData.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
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
constexpr std::string_view kRequestSent =
    "Your request to delete your account has been sent. This can take up to 30 days. If you want to be told "
    "when it is done, contact us through Help in the options.";

std::string RequestSent() {
  std::string text = GameTextManager::GetTextStatic("deleteAccountConfirmation_body", kRequestSent);
  std::string address = GameConstants::Setting("SUPPORT_ADDRESS");
  if (address.empty()) return text;
  return text + " " +
         GameTextManager::GetTextStatic("deleteAccountConfirmation_address",
                                        "You can also write to {0}, subject: Account Deletion.",
                                        GameTextManager::GameTextType::game, address);
}

}  // namespace

void AccountDeletionUI::Setup(bool showConfirmation, const std::string& error) {
  loadingIcon->SetActive(false);
  deleteRequestModal->SetActive(!showConfirmation);
  deleteRequestConfirmModal->SetActive(showConfirmation);
  if (!showConfirmation) {
    headerText->SetText(GameTextManager::GetTextStatic("deleteAccount_header", "DELETE ACCOUNT"));
    manageIDCapchaInputTextBox->SetText("");
    manageIDCapchaInputTextBox->SetInteractable(true);
    manageIDModalDeleteButton->SetInteractable(false);
  } else if (error.empty()) {
    headerText->SetText(
        GameTextManager::GetTextStatic("deleteAccountConfirmation_header", "REQUEST SUBMITTED"));
    requestConfirmStatusText->SetText(RequestSent());
  } else {
    headerText->SetText(GameTextManager::GetTextStatic("error_header", "Error"));
    requestConfirmStatusText->SetText(error);
  }
}

void AccountDeletionUI::ManageIDCapchaBoxUpdate() {
  std::string typed = ToUpper(manageIDCapchaInputTextBox->GetText());
  manageIDCapchaInputTextBox->SetTextSilently(typed);
  manageIDModalDeleteButton->SetInteractable(typed == kConfirmation);
}

void AccountDeletionUI::TriggerAccountDeleteRequest() {
  loadingIcon->SetActive(true);
  manageIDCapchaInputTextBox->SetInteractable(false);
  manageIDModalDeleteButton->SetInteractable(false);
  CloudStorageDataManager::RequestPlayerAccountDeletion(
      [confirm = WhileAlive(this, [this] { Setup(true); })] {
        ThisPlayer().deletionRequestSubmitted = true;
        confirm();
      },
      WhileAlive(this, [this](const std::string& error) { Setup(true, error); }));
}

}  // namespace casmora
