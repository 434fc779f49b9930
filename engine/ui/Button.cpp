#include "engine/ui/Button.h"

#include "engine/scene/Describe.h"

namespace engine {

DESCRIBE(Button) {
  Field("onClick", &Button::onClick);
  Action("Click", &Button::Click);
}

void Button::OnPointerClick(const PointerEvent&) {
  if (CanInteract()) Click();
}

}  // namespace engine
