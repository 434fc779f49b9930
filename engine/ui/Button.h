#pragma once
#include "engine/scene/Event.h"
#include "engine/ui/Selectable.h"

namespace engine {

class Button : public Selectable, public IPointerClick {
 public:
  Event<> onClick;

  // As if tapped, also when it is hidden, covered or not interactable.
  void Click() { onClick.Raise(); }

  void OnPointerClick(const PointerEvent& event) override;
};

}  // namespace engine
