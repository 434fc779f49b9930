/*
 * Turns a finger's place into a value and the value into anchors. Follow finds the finger's share
 * of the way, Set rounds and limits the value, and Show moves fill and handle to match. Changes of
 * the range go through Set as well, but silently, so value_ stays within the limits without an
 * event.
 */
#include "engine/ui/Slider.h"

#include "engine/scene/Describe.h"
#include "engine/ui/Canvas.h"

namespace engine {

DESCRIBE(Slider) {
  Field("onChange", &Slider::onChange);
  Field("fill", &Slider::fill).Optional();
  Field("handle", &Slider::handle).Optional();
  Field("vertical", &Slider::IsVertical, &Slider::SetVertical);
  Field("min", &Slider::Min, &Slider::SetMin);
  Field("max", &Slider::Max, &Slider::SetMax);
  Field("wholeNumbers", &Slider::WholeNumbers, &Slider::SetWholeNumbers);
  // Comes after the range, because Set limits by the range of that moment: 5 would become 1 while
  // max is still 1.
  Field("value", &Slider::Value, &Slider::SetValueSilently);
}

float Slider::Share() const {
  return max_ > min_ ? std::clamp((value_ - min_) / (max_ - min_), 0.0f, 1.0f) : 0;
}

void Slider::SetMin(float min) {
  min_ = min;
  SetValueSilently(value_);
}

void Slider::SetMax(float max) {
  max_ = max;
  SetValueSilently(value_);
}

void Slider::SetWholeNumbers(bool whole) {
  whole_ = whole;
  SetValueSilently(value_);
}

void Slider::SetVertical(bool vertical) {
  vertical_ = vertical;
  Show();
}

void Slider::Set(float value, bool raise) {
  // The inner max keeps the limits in order for clamp while max_ is below min_; the value is then
  // min_.
  value = std::clamp(whole_ ? std::nearbyint(value) : value, min_, std::max(min_, max_));
  bool changed = std::exchange(value_, value) != value;
  Show();
  // Raised last, so that listeners find the new value in place and shown.
  if (changed && raise) onChange.Raise(value_);
}

void Slider::Show() {
  float share = Share();
  // At a share of 0.25 a horizontal fill reaches from 0 to 0.25, and both handle anchors stand at
  // 0.25.
  if (fill) fill->SetAnchors({0, 0}, vertical_ ? Vector2{1, share} : Vector2{share, 1});
  if (handle) {
    handle->SetAnchors(vertical_ ? Vector2{0, share} : Vector2{share, 0},
                       vertical_ ? Vector2{1, share} : Vector2{share, 1});
  }
}

void Slider::OnEnable() {
  Selectable::OnEnable();
  Show();
}

void Slider::OnPointerDown(const PointerEvent& event) {
  Selectable::OnPointerDown(event);
  Follow(event);
}

void Slider::OnDrag(const PointerEvent& event) {
  Follow(event);
}

void Slider::Follow(const PointerEvent& event) {
  if (!CanInteract()) return;
  // The handle moves within its parent.
  const RectTransform* way = handle && handle->ParentRect() ? handle->ParentRect() : RectTransform::Of(*this);
  const Canvas* canvas = way->GetCanvas();
  std::optional<Vector2> point = canvas ? canvas->ScreenToLocal(event.Position(), *way) : std::nullopt;
  if (!point) return;
  Rect area = way->GetRect();
  // The rectangle counts from its pivot: 200 wide with a central pivot, it starts at -100, so a
  // point at -50 gives 0.25. The lower limit avoids dividing by 0.
  float share = vertical_ ? (point->y - area.y) / std::max(area.height, 1e-3f)
                          : (point->x - area.x) / std::max(area.width, 1e-3f);
  SetValue(min_ + (max_ - min_) * std::clamp(share, 0.0f, 1.0f));
}

}  // namespace engine
