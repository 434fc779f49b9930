/*
 * Ties a full-screen menu to the HUD's backdrop: showing it raises the backdrop and sets the
 * menu's flag, and hiding it takes the flag back and lets the backdrop go if no flag is left.
 */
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
  const bool isLast = !show && !animAction;  // or else something may follow, over the same backdrop
  MenuUIScript::ShowHide(show, std::move(animAction));
  if (isLast && hud && Owner()->IsActiveSelf()) ClearView();
}

// The scene comes back while the menu still leaves.
void HudMenuScript::ClearView() {
  // The flag has to go first, as HideMenu returns early while any flag is set.
  OnHidden();
  ManagerUIScript::S()->menus->HideMenu(true, true);
}

void HudMenuScript::OnHidden() {
  auto* hud = ManagerUIScript::S();
  if (!hud) return;
  bool isShared = std::ranges::any_of(hud->menus->menuRoot->GetAllInChildren<HudMenuScript>(),
                                      [this](const HudMenuScript* other) {
                                        // Menus may share a flag, as those with FLAG_UI_OTHER do,
                                        // so it stays while another such menu isn't leaving.
                                        return other != this && other->flag_ == flag_ && !other->IsLeaving();
                                      });
  if (!isShared) hud->menus->RemoveUIFlag(flag_);
}

}  // namespace casmora
