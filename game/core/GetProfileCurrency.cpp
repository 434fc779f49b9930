/*
 * Keeps a single developer panel alive across scenes in debug builds and tells other code which
 * debug aids are on.
 */
#include "core/GetProfileCurrency.h"

#include "core/GameConstants.h"
#include "engine/assets/Assets.h"

namespace casmora {

DESCRIBE(GetProfileCurrency) {}

void GetProfileCurrency::OnCreate() {
  // A second panel, or any in another build, removes its whole object, so S() stays null outside
  // debug builds.
  if (instance_ || !GameConstants::IsDebugBuild()) return Destroy(Owner());
  instance_ = this;
  World::KeepAcrossScenes(Owner());
  if (const Object* panel = Assets::FindTemplate("UI/Tools/DebugPanel")) Instantiate(*panel, Owner());
}

bool DebugUtils::IsDebugActive() {
  const GetProfileCurrency* panel = GetProfileCurrency::S();
  return GameConstants::IsDebugBuild() && panel && panel->Owner()->IsActiveInHierarchy();
}

// Unlike IsDebugActive, doesn't need the panel to be there or active.
bool DebugUtils::ShowsAllColors() {
  return GameConstants::IsDebugBuild() && GetProfileCurrency::showAllColorsAndProps;
}

}  // namespace casmora
