#include "ui/menus/AccountDeletionUI.h"

#include "backend/CloudStorageDataManager.h"
#include "core/GameTextManager.h"
#include "engine/base/Strings.h"
#include "hub/Account.h"
#include "hub/ManagerScript.h"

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
    "Your request to delete your account has been sent. This can take up to 30 days.";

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
    requestConfirmStatusText->SetText(
        GameTextManager::GetTextStatic("deleteAccountConfirmation_body", kRequestSent));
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
      [self = Ref(this)] {
        ManagerScript::S()->account->deletionRequestSubmitted = true;
        if (self) self->Setup(true);
      },
      [self = Ref(this)](const std::string& error) {
        if (self) self->Setup(true, error);
      });
}

}  // namespace casmora
