#pragma once
#include <typeinfo>

#include "engine/scene/Event.h"
#include "engine/ui/Pointer.h"

namespace engine {

// Pointer events bound in scene data. Kinds without a listener go on to the objects above.
class EventTrigger : public Component,
                     public IPointerEnter,
                     public IPointerExit,
                     public IPointerDown,
                     public IPointerUp,
                     public IPointerClick,
                     public IDragBegin,
                     public IDrag,
                     public IDragEnd {
 public:
  Event<PointerEvent> onEnter, onExit, onDown, onUp, onClick, onDragBegin, onDrag, onDragEnd;

  // Does anybody listen to what comes through this interface?
  bool Hears(const std::type_info& handler) const;

  void OnPointerEnter(const PointerEvent& event) override { onEnter.Raise(event); }
  void OnPointerExit(const PointerEvent& event) override { onExit.Raise(event); }
  void OnPointerDown(const PointerEvent& event) override { onDown.Raise(event); }
  void OnPointerUp(const PointerEvent& event) override { onUp.Raise(event); }
  void OnPointerClick(const PointerEvent& event) override { onClick.Raise(event); }
  void OnDragBegin(const PointerEvent& event) override { onDragBegin.Raise(event); }
  void OnDrag(const PointerEvent& event) override { onDrag.Raise(event); }
  void OnDragEnd(const PointerEvent& event) override { onDragEnd.Raise(event); }
};

}  // namespace engine
