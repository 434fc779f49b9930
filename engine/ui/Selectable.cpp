/*
 * Keeps whether an element is switched on and pressed, and shows that on a graphic. Pointer events
 * and setters change the state and then call ShowState, which derives tint and sprite afresh, so
 * no look has to be undone step by step. Presses also ask the canvas groups through CanInteract;
 * the look goes by the element's own switch.
 */
#include "engine/ui/Selectable.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Describe.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UIImage.h"

namespace engine {

DESCRIBE(SelectableLooks) {
  Field("normal", &SelectableLooks::normal);
  Field("pressed", &SelectableLooks::pressed);
  Field("disabled", &SelectableLooks::disabled);
  Field("pressedSprite", &SelectableLooks::pressedSprite);
  Field("disabledSprite", &SelectableLooks::disabledSprite);
}

DESCRIBE(Selectable) {
  Field("interactable", &Selectable::IsInteractable, &Selectable::SetInteractable);
  Field("targetGraphic", &Selectable::TargetGraphic, &Selectable::SetTargetGraphic).Optional();
  Field("looks", &Selectable::Looks, &Selectable::SetLooks);
}

void Selectable::SetInteractable(bool interactable) {
  if (interactable_ == interactable) return;
  interactable_ = interactable;
  ShowState();
}

bool Selectable::CanInteract() const {
  return interactable_ && CanvasGroup::AllowsInteraction(*Owner());
}

Ref<Graphic> Selectable::TargetGraphic() const {
  return target_ ? target_ : Get<Graphic>();
}

void Selectable::SetTargetGraphic(Ref<Graphic> graphic) {
  // The graphic it leaves would otherwise keep the tint of the last state.
  if (Ref<Graphic> before = TargetGraphic(); before && before != graphic) before->SetTint(Color::White());
  target_ = std::move(graphic);
  ShowState();
}

void Selectable::SetLooks(const SelectableLooks& looks) {
  looks_ = looks;
  ShowState();
}

void Selectable::OnPointerDown(const PointerEvent&) {
  if (!CanInteract()) return;
  pressed_ = true;
  ShowState();
}

void Selectable::OnPointerUp(const PointerEvent&) {
  // Doesn't ask CanInteract, so that a press also ends when the element was switched off
  // meanwhile.
  if (!pressed_) return;
  pressed_ = false;
  ShowState();
}

void Selectable::OnDisable() {
  pressed_ = false;
  ShowState();
}

void Selectable::ShowState() {
  Ref<Graphic> graphic = TargetGraphic();
  if (!graphic) return;
  // Disabled comes before pressed: switched off under the finger, it looks disabled at once.
  graphic->SetTint(!interactable_ ? looks_.disabled : pressed_ ? looks_.pressed : looks_.normal);
  if (auto* image = dynamic_cast<UIImage*>(graphic.Get())) {
    image->SetStateSprite(!interactable_ ? looks_.disabledSprite : pressed_ ? looks_.pressedSprite : nullptr);
  }
}

}  // namespace engine
