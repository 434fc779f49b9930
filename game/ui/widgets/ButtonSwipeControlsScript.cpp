/*
 * Remembers where a drag began and hands the way to its end to one callback: from (100, 50) to
 * (40, 50) it reports (-60, 0). Setup also puts the scroll view, if there is one, back to zero.
 */
#include "ui/widgets/ButtonSwipeControlsScript.h"

#include "engine/ui/ScrollView.h"

namespace casmora {

DESCRIBE(ButtonSwipeControlsScript) {}

void ButtonSwipeControlsScript::Setup(ButtonSwipeControls controls) {
  buttonSwipeControls_ = std::move(controls);
  ResetPosition();
}

void ButtonSwipeControlsScript::ResetPosition() {
  auto* scroll = Get<ScrollView>();
  if (!scroll) return;
  scroll->SetHorizontalPosition(0);
  scroll->SetVerticalPosition(0);
}

void ButtonSwipeControlsScript::OnDragEnd(const PointerEvent& event) {
  if (buttonSwipeControls_) buttonSwipeControls_(event.Position() - dragPosition_);
}

}  // namespace casmora
