/*
 * A switch with a mark that shows its state. Clicks and setters meet in Set, which asks the group,
 * if there is one, before the mark and the event follow.
 */
#include "engine/ui/Toggle.h"

#include "engine/scene/Describe.h"
#include "engine/ui/ToggleGroup.h"

namespace engine {

DESCRIBE(Toggle) {
  Field("onChange", &Toggle::onChange);
  Field("mark", &Toggle::Mark, &Toggle::SetMark).Optional();
  Field("isOn", &Toggle::IsOn, &Toggle::SetOnSilently);
  Field("group", &Toggle::Group, &Toggle::SetGroup).Optional();  // after its state: see SetGroup
  Action("SetOn", &Toggle::SetOn);
}

void Toggle::SetGroup(Ref<ToggleGroup> group) {
  if (group_ == group) return;
  if (group_) group_->Remove(this);
  group_ = std::move(group);
  if (!group_) return;
  // group_ is already set here, but this toggle is not yet in its list, so AnyOn speaks of the
  // others.
  if (on_ && group_->AnyOn()) SetOnSilently(false);  // a copy of the chosen one leaves that chosen
  group_->Add(this);
}

void Toggle::SetMark(Ref<Object> mark) {
  mark_ = std::move(mark);
  ShowMark();
}

void Toggle::Set(bool on, bool raise) {
  if (on_ == on) return;
  // Changed before the group is asked: AnyOn then sees the new state, and the others can go off
  // because this one counts as on.
  on_ = on;
  if (group_) {
    if (!on && !group_->allowsAllOff && !group_->AnyOn()) {
      on_ = true;  // one has to stay on
      return;
    }
    if (on) group_->SwitchOthersOff(*this, raise);
  }
  ShowMark();
  if (raise) onChange.Raise(on_);
}

void Toggle::ShowMark() {
  // A mark that is the toggle's own object is left alone, or switching off would deactivate the
  // toggle too.
  if (mark_ && mark_ != Owner()) mark_->SetActive(on_);
}

void Toggle::OnPointerClick(const PointerEvent&) {
  if (CanInteract()) SetOn(!on_);
}

}  // namespace engine
