#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The player tells his name, once. Nobody gets past it without one.
class PlayerNameUIScript : public MenuUIScript {
 public:
  // Bound in the template.
  void OnInputFieldEdit();
  void OnSubmitTapped();

  Ref<InputField> inputField;
  Ref<CMTextUIHelper> warningText;
  Ref<Button> primaryButton;

 protected:
  void OnCreate() override;

 private:
  void SetWarningText(bool isRefused);
  void Wait(bool isWaiting);
};

}  // namespace casmora
