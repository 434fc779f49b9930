#pragma once
#include "core/Engine.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"

namespace casmora {

// The states as a list beside the field that takes one of them. Who knows the code can type it.
class FormDropdownController : public Component {
 public:
  Ref<DropDown> inputDropdown;
  Ref<InputField> input_field;

 protected:
  void OnCreate() override;
};

}  // namespace casmora
