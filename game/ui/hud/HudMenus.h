#pragma once
#include <map>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/effects/Veil.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/Menus.h"

namespace casmora {

// The menus and pop-ups over the HUD, and what lies between them and the scene.
class HudMenus : public Component {
 public:
  using Callback = MenuUIScript::Callback;

  MenuUIScript* Get(HudMenu menu);  // null when the game has no such menu
  void Toggle(HudMenu menu, bool show, Callback animAction = {});
  void Flip(HudMenu menu) { Toggle(menu, !IsOpen(menu)); }
  bool IsOpen(HudMenu menu) const;
  void CloseAll(std::initializer_list<HudMenu> except);
  Ref<MenuUIScript> FindOpen() const;  // one that CloseAll would close
  // Any other template, made once; null when there is none. Those of HudMenuScript lie below the player's
  // balances, which stay bright, all others above.
  Object* GetPopup(const std::string& path) { return Make(path, popupRoot); }
  Object* GetPopupBelowBalances(const std::string& path) { return Make(path, menuRoot); }
  bool ShowPopup(const std::string& path);
  bool IsShown(const std::string& path) const;

  // The backdrop, which also softens the scene.
  void HideMenu(bool hide, bool checkIfAnyOpen);
  void AddUIFlag(UIFlags flag) { uiFlags |= flag; }
  void RemoveUIFlag(UIFlags flag) { uiFlags &= ~flag; }
  bool IsBackdropShown() const { return menu->IsShown(); }
  uint32_t uiFlags = FLAG_UI_EMPTY;

  // Takes all taps, for as long as nothing else may happen.
  void ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette, Callback buttonAction);
  void ToggleDownloadAssetBundleIndicator(bool show);

  Ref<SharedShade> menu;            // the backdrop
  Ref<Object> menuRoot, popupRoot;  // the player's balances lie between them
  Ref<UIImage> blocker;             // its first child turns while something loads
  Ref<Object> DownloadingAssetBundles;

 private:
  Object* Make(const std::string& path, const Ref<Object>& root);

  std::map<std::string, Ref<Object>> made_;
};

}  // namespace casmora
