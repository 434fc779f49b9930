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

  ToggleGroup* Group() const { return group_.Get(); }
  void SetGroup(Ref<ToggleGroup> group);

  Graphic* Mark() const { return mark_.Get(); }  // seen only while it is on
  void SetMark(Ref<Graphic> mark);

  void OnPointerClick(const PointerEvent& event) override;

 protected:
  void OnEnable() override;

 private:
  friend class ToggleGroup;
  void Set(bool on, bool raise);
  void ShowMark();

  bool on_ = false;
  Ref<ToggleGroup> group_;
  Ref<Graphic> mark_;
};

}  // namespace engine
