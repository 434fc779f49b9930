#pragma once
#include "engine/scene/Event.h"
#include "engine/ui/Selectable.h"

namespace engine {

class ToggleGroup;

class Toggle : public Selectable, public IPointerClick {
 public:
  Event<bool> onChange;  // after the flip, and only for a real change

  bool IsOn() const { return on_; }
  void SetOn(bool on) { Set(on, true); }
  void SetOnSilently(bool on) { Set(on, false); }

  const Ref<ToggleGroup>& Group() const { return group_; }
  void SetGroup(Ref<ToggleGroup> group);

  const Ref<Object>& Mark() const { return mark_; }  // active only while it is on
  void SetMark(Ref<Object> mark);

  void OnPointerClick(const PointerEvent& event) override;

 private:
  friend class ToggleGroup;
  void Set(bool on, bool raise);
  void ShowMark();

  bool on_ = false;
  Ref<ToggleGroup> group_;
  Ref<Object> mark_;
};

}  // namespace engine
