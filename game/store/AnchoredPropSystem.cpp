#include "store/AnchoredPropSystem.h"

namespace casmora {

void AnchoredPropSystem::SetupOwnedProps(const JSONObject& items) {
  if (!items.Has("props")) return;
  ownedProps_.clear();
  for (const JSONObject& prop : items.Objects("props")) AddOwnedProp(prop.Text("propId"));
}

}  // namespace casmora
