#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The player asks to have his account deleted, by typing a word. The server takes its time for it.
class AccountDeletionUI : public MenuUIScript {
 public:
  void Setup(bool showConfirmation, const std::string& error = "");

  void ManageIDCapchaBoxUpdate();      // bound to the field
  void TriggerAccountDeleteRequest();  // bound to the button

  Ref<CMTextUIHelper> headerText, requestConfirmStatusText;
  Ref<Object> deleteRequestModal, deleteRequestConfirmModal, loadingIcon;
  Ref<InputField> manageIDCapchaInputTextBox;
  Ref<Button> manageIDModalDeleteButton;
};

}  // namespace casmora
