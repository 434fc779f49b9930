/*
 * Decides whether an object may be interacted with: no enabled group from it up to the root may
 * forbid it, and then Arrival has the last word.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/scene/Describe.h"
#include "engine/ui/Arrival.h"

namespace engine {

DESCRIBE(CanvasGroup) {
  Field("alpha", &CanvasGroup::alpha);
  Field("interactable", &CanvasGroup::interactable);
  Field("blocksInput", &CanvasGroup::blocksInput);
}

bool CanvasGroup::AllowsInteraction(const Object& object) {
  for (const Object* one = &object; one; one = one->Parent()) {
    const CanvasGroup* group = one->Get<CanvasGroup>();
    // Groups that are switched off are passed over.
    if (group && group->IsEnabled() && !group->interactable) return false;
  }
  return Arrival::IsOver(object);
}

}  // namespace engine
