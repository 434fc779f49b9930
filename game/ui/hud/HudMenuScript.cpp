#include "ui/hud/HudMenuScript.h"

#include "hub/UISoundType.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"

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
  if (show) PlayUISound(UISoundType::WINDOW_POPUP_MEDIUM);
  MenuUIScript::ShowHide(show, std::move(animAction));
}

void HudMenuScript::OnHidden() {
  auto* hud = ManagerUIScript::S();
  if (!hud) return;
  bool isShared = std::ranges::any_of(hud->menus->menuRoot->GetAllInChildren<HudMenuScript>(),
                                      [this](const HudMenuScript* other) {
                                        return other != this && other->flag_ == flag_ && !other->IsLeaving();
                                      });
  if (!isShared) hud->menus->RemoveUIFlag(flag_);
}

}  // namespace casmora
