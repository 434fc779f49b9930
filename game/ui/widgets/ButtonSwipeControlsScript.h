#pragma once
#include <functional>

#include "core/Engine.h"
#include "engine/ui/Pointer.h"

namespace casmora {

// Reports a drag over a scroll view as one swipe, in pixels.
class ButtonSwipeControlsScript : public Component, public IDragBegin, public IDragEnd {
 public:
  using ButtonSwipeControls = std::function<void(Vector2 swipe)>;

  void Setup(ButtonSwipeControls controls);
  void ResetPosition();

  void OnDragBegin(const PointerEvent& event) override { dragPosition_ = event.Position(); }
  void OnDragEnd(const PointerEvent& event) override;

 private:
  ButtonSwipeControls buttonSwipeControls_;
  Vector2 dragPosition_;
};

}  // namespace casmora
