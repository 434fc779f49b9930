#include "houseui/menu/GameSelectionUIScript.h"

#include "engine/ui/CanvasGroup.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

DESCRIBE(GameSelectionUIScript) {}

void GameSelectionUIScript::DoSetupTechSelection(ConstructionState, const std::string&) {}

void GameSelectionUIScript::SetupRenovation(int, const Direct&, int) {}

void GameSelectionUIScript::Close(std::function<void()> closed) {
  Get<CMAnimUIObjectScript>()->PlayObjectDisappearAnim(std::move(closed));
}

void GameSelectionUIScript::UpdateSkillNotifications() {}

}  // namespace casmora
