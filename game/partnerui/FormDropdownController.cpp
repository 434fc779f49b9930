/*
 * Keeps a list of states and a text field in step. A choice from the list writes its caption into
 * the field, and a change of the field selects the entry that matches exactly, or none.
 */
#include "partnerui/FormDropdownController.h"

#include <algorithm>

#include "partnershop/Globals.h"

namespace casmora {

DESCRIBE(FormDropdownController) {
  Field("inputDropdown", &FormDropdownController::inputDropdown);
  Field("input_field", &FormDropdownController::input_field);
}

void FormDropdownController::OnCreate() {
  using Globals::StatesAbbrList;
  inputDropdown->SetOptions({StatesAbbrList.begin(), StatesAbbrList.end()});
  inputDropdown->SetValueSilently(-1);
  inputDropdown->onChange.Add([this](int) { input_field->SetText(inputDropdown->CaptionText()); }, this);
  input_field->onChange.Add(
      [this](const std::string& text) {
        const auto* state = std::ranges::find(StatesAbbrList, std::string_view(text));
        const bool isOne = state != StatesAbbrList.end();
        // Silent, so that the list doesn't write back into the field: a half-typed code selects -1
        // and stays as typed.
        inputDropdown->SetValueSilently(isOne ? static_cast<int>(state - StatesAbbrList.begin()) : -1);
      },
      this);
}

}  // namespace casmora
