/*
 * Counts time only while the label has a text, then empties and hides it. The timer goes back to
 * zero so that the next text gets its full time.
 */
#include "ui/widgets/ErrorTextUIScript.h"

namespace casmora {

DESCRIBE(ErrorTextUIScript) {
  Field("fadeTime", &ErrorTextUIScript::fadeTime);
}

void ErrorTextUIScript::OnCreate() {
  instance_ = this;
  errorText = Get<CMTextUIHelper>();
}

void ErrorTextUIScript::OnUpdate() {
  if (!errorText || errorText->GetText().empty()) return;
  timer_ += Clock::Delta();
  if (timer_ <= fadeTime) return;
  errorText->SetText("");
  timer_ = 0;
  SetActive(false);
}

}  // namespace casmora
