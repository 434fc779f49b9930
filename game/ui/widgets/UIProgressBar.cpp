/*
 * Shows progress as text, as a fill and, at the goal, as an optional sign. The ring and the
 * vertical bar run the base step first, then turn the image or move a marker by the same share.
 * LerpProgress calls the virtual SetProgress, so it animates them as well.
 */
#include "ui/widgets/UIProgressBar.h"

#include "core/WhileAlive.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(UIProgressBar) {
  Field("ProgressBarImage", &UIProgressBar::ProgressBarImage).Optional();
  Field("ProgressBarText", &UIProgressBar::ProgressBarText).Optional();
  Field("FullSign", &UIProgressBar::FullSign).Optional();
}
DESCRIBE(UIProgressBarRing) {}
DESCRIBE(UIProgressBarVertical) {
  Field("ProgressBarIndicator", &UIProgressBarVertical::ProgressBarIndicator);
}

void UIProgressBar::SetText(const std::string& text) {
  if (ProgressBarText) ProgressBarText->SetText(text);
}

void UIProgressBar::SetFillPercentage(float fraction) {
  if (ProgressBarImage) ProgressBarImage->SetFillAmount(fraction);
}

// A bar without any way to go is full as soon as there is something.
float UIProgressBar::Share(float value, float maxValue) {
  // The result isn't clamped: 3 of 10 gives 0.3, 12 of 10 gives 1.2.
  return maxValue != 0 ? value / maxValue : value > 0 ? 1.0f : 0.0f;
}

void UIProgressBar::SetProgress(float value, float maxValue, const std::string& format) {
  SetText(FormatValue(value).ToText(format) + "/" + FormatValue(maxValue).ToText(format));
  SetFillPercentage(Share(value, maxValue));
  if (!FullSign) return;
  FullSign->SetActive(value >= maxValue);
  ProgressBarText->SetActive(value < maxValue);
}

Task UIProgressBar::LerpProgress(float startValue, float endValue, float maxValue, float duration,
                                 std::string format) {
  // The task runs on after this call, so format is captured by value and WhileAlive guards the use
  // of this.
  return AnimationUtils::LerpFloatWithAction(
      WhileAlive(this, [this, maxValue, format](float value) { SetProgress(value, maxValue, format); }),
      startValue, endValue, duration);
}

void UIProgressBarRing::SetProgress(float value, float maxValue, const std::string& format) {
  UIProgressBar::SetProgress(value, maxValue, format);
  if (!ProgressBarImage) return;
  Transform& image = *ProgressBarImage->GetTransform();
  Vector3 angles = image.LocalEuler();
  // Half the way gives -180 degrees; the other two angles stay as they were.
  image.SetLocalEuler({angles.x, angles.y, Share(value, maxValue) * -360});
}

void UIProgressBarVertical::SetProgress(float value, float maxValue, const std::string& format) {
  UIProgressBar::SetProgress(value, maxValue, format);
  if (!ProgressBarIndicator) return;
  Vector2 anchor{ProgressBarIndicator->AnchorMin().x, Share(value, maxValue)};
  // With both anchors on one point the marker sits at a share of its parent's height, 0.3 being 30
  // percent up. The offset is then cleared so it lies exactly there.
  ProgressBarIndicator->SetAnchors(anchor, anchor);
  ProgressBarIndicator->SetAnchoredPosition({ProgressBarIndicator->AnchoredPosition().x, 0});
}

}  // namespace casmora
