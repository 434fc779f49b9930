#include "houseui/menu/GameSelectionUIScript.h"

#include "ui/CMAnimUIObjectScript.h"
#include "ui/hud/HudMenus.h"

namespace casmora {

DESCRIBE(GameSelectionUIScript) {}

bool GameSelectionUIScript::Exists() {
  return HudMenus::TemplateExists("UI/TechSelectButton");
}

void GameSelectionUIScript::DoSetupTechSelection(ConstructionState, const std::string&) {}

void GameSelectionUIScript::SetupRenovation(int, const Direct&, int) {}

void GameSelectionUIScript::Close(std::function<void()> closed) {
  Get<CMAnimUIObjectScript>()->PlayObjectDisappearAnim(std::move(closed));
}

void GameSelectionUIScript::UpdateSkillNotifications() {}

}  // namespace casmora
