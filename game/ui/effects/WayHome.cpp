/*
 * Moves a popup's "Panel" child into the button it belongs to while the panel shrinks. Come
 * remembers what was pressed, Go measures the way once, OnLateUpdate follows the panel's scale
 * along it, and OnDisable puts the panel back and plays the button's clip. Without a visible
 * button outside the popup, Go leaves the panel where it is.
 */
#include "ui/effects/WayHome.h"

#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

DESCRIBE(WayHome) {}

namespace {

RectTransform* MovingPart(const Component& panel) {
  return RectTransform::Of(panel.Child("Panel"));
}

}  // namespace

WayHome& WayHome::Of(Object& panel) {
  auto* way = panel.Get<WayHome>();
  return way ? *way : *panel.Add<WayHome>();
}

void WayHome::Come() {
  Stop();
  Object* pressed = PointerInput::Current().Pressed();
  auto* moving = pressed ? pressed->GetInParents<CMAnimUIObjectScript>() : nullptr;
  pressed_ = moving ? moving->Owner() : nullptr;
}

Object* WayHome::Home() const {
  Object* home = button ? button.Get() : pressed_.Get();
  return home && home->IsActiveInHierarchy() && !home->IsBelow(*Owner()) ? home : nullptr;
}

void WayHome::Go() {
  const RectTransform* panel = MovingPart(*this);
  Object* home = panel ? Home() : nullptr;
  if (!home || isLeaving_) return;
  const Vector3 place = panel->ParentRect()->ToLocal(RectTransform::Of(home)->WorldCenter());
  start_ = panel->AnchoredPosition();
  // Both centres are in the parent's space, so their difference can be added to the anchored
  // position.
  way_ = place.XY() - panel->ParentRect()->ToLocal(panel->WorldCenter()).XY();
  isLeaving_ = true;
}

// The smaller, the nearer.
void WayHome::OnLateUpdate() {
  if (!isLeaving_) return;
  RectTransform* panel = MovingPart(*this);
  // At scale 1 the panel is at its start, at 0.25 three quarters of the way along.
  panel->SetAnchoredPosition(start_ + way_ * (1 - panel->LocalScale().x));
}

void WayHome::OnDisable() {
  if (!isLeaving_) return;
  Stop();
  Animator* home = Home() ? Home()->Get<Animator>() : nullptr;
  if (home && home->Controller()->Find("Button_Catch")) home->Play("Button_Catch");
}

void WayHome::Stop() {
  if (std::exchange(isLeaving_, false)) MovingPart(*this)->SetAnchoredPosition(start_);
}

}  // namespace casmora
