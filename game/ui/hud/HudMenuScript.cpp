#include "ui/hud/HudMenuScript.h"

#include "ui/ManagerUIScript.h"

namespace casmora {

void HudMenuScript::OnCreate() {
  MenuUIScript::OnCreate();
  AddHideListener(this, &HudMenuScript::OnHidden);
}

void HudMenuScript::ShowHide(bool show, Callback animAction) {
  auto* hud = ManagerUIScript::S();
  if (show && hud) {
    hud->menus->HideMenu(false, false);
    hud->menus->AddUIFlag(flag_);
  }
  MenuUIScript::ShowHide(show, std::move(animAction));
}

void HudMenuScript::OnHidden() {
  if (auto* hud = ManagerUIScript::S()) hud->menus->RemoveUIFlag(flag_);
}

}  // namespace casmora
