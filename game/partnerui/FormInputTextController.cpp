/*
 * Runs one line of a form: it hands out the trimmed text, shows or hides an error together with
 * the colours of frame and caption, and tidies the text when editing ends. A line starts without
 * an error, and a change of its text takes the error away until it is marked again.
 */
#include "partnerui/FormInputTextController.h"

#include "engine/base/Strings.h"
#include "partnershop/Globals.h"
#include "partnershop/Validators.h"

namespace casmora {

DESCRIBE(FormInputTextController) {
  Field("title", &FormInputTextController::title);
  Field("errorText", &FormInputTextController::errorText);
  Field("input_field", &FormInputTextController::input_field);
  Field("frame", &FormInputTextController::frame);
  Field("inputName", &FormInputTextController::inputName);
  Field("isOptional", &FormInputTextController::isOptional);
}

void FormInputTextController::OnCreate() {
  HideError();
  input_field->onChange.Add([this](const std::string&) { HideError(); }, this);
  input_field->onEndEdit.Add(
      [this](const std::string&) {
        const bool isCard = inputName == Globals::Input_Credit_Card_Number,
                   isExpiry = inputName == Globals::Input_Credit_Card_Expiration_Date;
        const std::string typed = GetLabel();
        // Silent, because the handler above would otherwise take this for a change and hide the
        // error. The card format is trimmed once more, so that no gap is left at its end.
        input_field->SetTextSilently(isCard     ? std::string(Trim(InputFormatter::FormatCreditCard(typed)))
                                     : isExpiry ? InputFormatter::FormatExpiry(typed)
                                                : typed);
      },
      this);
}

std::string FormInputTextController::GetLabel() const {
  return std::string(Trim(input_field->GetText()));
}

bool FormInputTextController::IsFilled() const {
  // Spaces alone don't fill a field, but an optional one passes even when empty.
  return isOptional || !Trim(input_field->GetText()).empty();
}

void FormInputTextController::SetFieldColor(const Color& color, CMTextUIHelper::ColorType caption) {
  frame->SetColor(color);
  title->SetTextColor(caption);
}

void FormInputTextController::ShowError(const std::string& message) {
  errorText->SetText(message);
  errorText->SetActive(true);
  SetFieldColor(Globals::ErrorColor, CMTextUIHelper::ColorType::RedText);
}

void FormInputTextController::HideError() {
  errorText->SetActive(false);
  SetFieldColor(Globals::DefaultColor, CMTextUIHelper::ColorType::StandardText);
}

}  // namespace casmora
