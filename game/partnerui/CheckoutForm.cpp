/*
 * Gathers the text fields below one object and treats them as a form: it finds them by input name,
 * checks them with the validators, marks the wrong ones and moves the focus along. The list is
 * filled once in OnCreate, and its order is also the one in which Tab and Return lead on. A name
 * that no field bears reads as empty text, and is skipped when marking or filling.
 */
#include "partnerui/CheckoutForm.h"

#include <algorithm>

#include "core/GameText.h"
#include "engine/input/Keys.h"
#include "partnershop/Globals.h"
#include "partnershop/Validators.h"

namespace casmora {

DESCRIBE(CheckoutForm) {}

void CheckoutForm::OnCreate() {
  for (FormInputTextController* field : Owner()->GetAllInChildren<FormInputTextController>()) {
    fields_.push_back(field);
    field->input_field->onChange.Add([this](const std::string&) { changed.Raise(); }, this);
    field->input_field->onSubmit.Add([this](const std::string&) { GoOn(); }, this);
  }
}

void CheckoutForm::OnUpdate() {
  if (Keys::WentDown(Key::Tab)) GoOn();
}

// From the last one nowhere: the player looks at it all once more.
void CheckoutForm::GoOn() {
  // With no field focused this is end(). The two tests below keep present[1], the field after the
  // focused one, inside the list.
  auto present =
      std::ranges::find_if(fields_, [](const auto& field) { return field->input_field->IsFocused(); });
  if (present != fields_.end() && present + 1 != fields_.end()) present[1]->input_field->Focus();
}

FormInputTextController* CheckoutForm::Find(std::string_view inputName) const {
  auto found =
      std::ranges::find_if(fields_, [&](const auto& field) { return field->inputName == inputName; });
  return found == fields_.end() ? nullptr : found->Get();
}

std::string CheckoutForm::Text(std::string_view inputName) const {
  const auto* field = Find(inputName);
  return field ? field->GetLabel() : "";
}

bool CheckoutForm::IsAllInputFilled() const {
  return std::ranges::all_of(fields_, [](const auto& field) { return field->IsFilled(); });
}

std::vector<std::string> CheckoutForm::ValidateInputs() {
  // Done before the loop, so that a state typed as co is checked, and later read by Text, as CO.
  if (auto* state = Find(Globals::Input_State)) state->input_field->SetText(ToUpper(state->GetLabel()));
  std::vector<std::string> invalid;
  for (const auto& field : fields_) {
    field->HideError();
    if (Validators::IsValid(field->inputName, field->GetLabel())) continue;
    MarkWrong(field->inputName);
    invalid.push_back(field->inputName);
  }
  return invalid;
}

void CheckoutForm::MarkWrong(std::string_view inputName) {
  auto* field = Find(inputName);
  if (!field) return;
  field->ShowError(GameText("ravurer_checkout_invalidInput", field->title->GetText()));
}

void CheckoutForm::Fill(std::initializer_list<std::pair<const char*, const char*>> texts) {
  for (const auto& [inputName, text] : texts) {
    auto* field = Find(inputName);
    // What the player has typed is kept. A field with nothing but spaces counts as empty, since
    // GetLabel trims.
    if (field && field->GetLabel().empty()) field->input_field->SetText(text);
  }
}

void CheckoutForm::ClearInputs() {
  for (const auto& field : fields_) {
    field->input_field->SetText({});
    field->HideError();
  }
}

}  // namespace casmora
