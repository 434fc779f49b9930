#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// A letter to the people who help players. What is written stays until it is sent.
class SupportLetterUIScript : public MenuUIScript {
 public:
  static void Open();

  // Bound in the template
  void OnEdit();
  void Send();

  Ref<Object> letter, thanks;
  Ref<InputField> messageField;
  Ref<Button> sendButton;

 protected:
  void OnShow() override;

 private:
  bool isOnItsWay_ = false;
};

}  // namespace casmora
