#pragma once
#include <string>

#include "engine/ui/InputField.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// A line of a form, with its caption and what is wrong with it.
class FormInputTextController : public Component {
 public:
  std::string GetLabel() const;  // what the player wrote, trimmed
  bool IsFilled() const;         // or may stay empty
  void ShowError(const std::string& message);
  void HideError();

  Ref<CMTextUIHelper> title, errorText;
  Ref<InputField> input_field;
  Ref<UIImage> frame;     // around it
  std::string inputName;  // of Globals.h; the rule by which it is checked
  bool isOptional = false;

 protected:
  void OnCreate() override;

 private:
  void SetFieldColor(const Color& color, CMTextUIHelper::ColorType caption);
};

}  // namespace casmora
