/*
 * Switches the images of its children by position, leaving the objects themselves active.
 */
#include "ui/widgets/ImageToggle.h"

namespace casmora {

DESCRIBE(ImageToggle) {
  Action("ToggleImage", &ImageToggle::ToggleImage);
  Action("SetCheckMarkOn", &ImageToggle::SetCheckMarkOn);
}

void ImageToggle::ShowChild(int index, bool show) {
  // Children that don't exist are skipped, so a toggle can do without a check mark.
  if (index >= Owner()->ChildCount()) return;
  if (auto* image = Owner()->Child(index)->Get<UIImage>()) image->SetEnabled(show);
}

void ImageToggle::ToggleImage(bool isOn) {
  // The check mark has precedence: until it is taken off, toggling changes nothing.
  if (showCheckmark_) return;
  ShowChild(0, isOn);
  ShowChild(1, !isOn);
}

void ImageToggle::SetCheckMarkOn(bool isOn) {
  showCheckmark_ = isOn;
  // Both pictures go even when the mark is taken off; ToggleImage has to follow to show one again.
  ShowChild(0, false);
  ShowChild(1, false);
  ShowChild(2, isOn);
}

}  // namespace casmora
