/*
 * Keeps a single panel across scenes in debug builds, and lets debugging count as active only
 * while that panel is active in the hierarchy.
 */
#include "tools/GetProfileCurrency.h"

#include "core/GameConstants.h"
#include "tools/DebugUtils.h"

namespace casmora {

DESCRIBE(GetProfileCurrency) {}

void GetProfileCurrency::OnCreate() {
  if (instance_ || !GameConstants::IsDebugBuild()) return Destroy(Owner());
  instance_ = this;
  World::KeepAcrossScenes(Owner());
}

bool DebugUtils::IsDebugActive() {
  const GetProfileCurrency* panel = GetProfileCurrency::S();
  return GameConstants::IsDebugBuild() && panel && panel->Owner()->IsActiveInHierarchy();
}

}  // namespace casmora
