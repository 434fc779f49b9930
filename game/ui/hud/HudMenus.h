#pragma once
#include <map>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// Menus that the HUD opens. Each is a template of its own, "UI/Menu/OptionsMenu" and so on, which is made
// when it is first needed.
enum class HudMenu {
  Options,
  TechTree,
  FreeGifts,
  Checklist,
  Mission,
  VotingSubmitted,
  Guild,
  Event,
  PrimeRewards,
  News,
  LoginBonus,
  Inventory,
  ProgressionRoad,
};

// The menus and pop-ups over the HUD, and what lies between them and the scene.
class HudMenus : public Component {
 public:
  using Callback = MenuUIScript::Callback;

  static bool Exists(HudMenu menu);
  static bool TemplateExists(std::string_view path);
  MenuUIScript* Get(HudMenu menu);  // null when the game has no such menu
  void Toggle(HudMenu menu, bool show, Callback animAction = {});
  void Flip(HudMenu menu) { Toggle(menu, !IsOpen(menu)); }
  bool IsOpen(HudMenu menu) const;
  void CloseAll(std::initializer_list<HudMenu> except);
  Ref<MenuUIScript> FindOpen() const;  // one that CloseAll would close
  // At a certain place of it.
  template <typename Content>
  void Open(HudMenu menu, const Content& content) {
    if (!IsOpen(menu)) Toggle(menu, true);
    if (IsOpen(menu)) Fill(*Get(menu)->Owner(), content);
  }

  // Any other template, made once; null when there is none. Those of HudMenuScript lie below the player's
  // balances, which stay bright, all others above.
  Object* GetPopup(const std::string& path) { return Make(path, popupRoot); }
  template <typename T>
  T* GetPopup(const std::string& path) {
    Object* popup = GetPopup(path);
    return popup ? popup->Get<T>() : nullptr;
  }
  Object* GetPopupBelowBalances(const std::string& path) { return Make(path, menuRoot); }
  bool ShowPopup(const std::string& path);
  // The one for a thing, which may wait with it; false when the game has none.
  template <typename Content>
  bool Prepare(const Content& content) {
    Object* popup = GetPopup(kPopupFor<Content>);
    if (popup) Fill(*popup, content);
    return popup != nullptr;
  }
  template <typename Content>
  bool Show(const Content& content) {
    return ShowPopup(kPopupFor<Content>) && Prepare(content);
  }
  template <typename Content>
  bool Present(const Content& content) {  // with a fanfare
    return Announce(kPopupFor<Content>) && Prepare(content);
  }
  template <typename Content>
  bool IsShowing() const {
    return IsShown(kPopupFor<Content>);
  }
  template <typename Content>
  static void Fill(Object& popup, const Content& content) {
    if (auto* shows = popup.Get<HudPopup<Content>>()) shows->Setup(content);
  }

  // The backdrop, which also softens the scene.
  void HideMenu(bool hide, bool checkIfAnyOpen);
  void AddUIFlag(UIFlags flag) { uiFlags |= flag; }
  void RemoveUIFlag(UIFlags flag) { uiFlags &= ~flag; }
  bool IsBackdropShown() const { return menu->IsActiveInHierarchy(); }
  uint32_t uiFlags = FLAG_UI_EMPTY;

  // Takes all taps, for as long as nothing else may happen.
  void ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette, Callback buttonAction);
  void ToggleDownloadAssetBundleIndicator(bool show);

  Ref<Object> menu;                 // the backdrop
  Ref<Object> menuRoot, popupRoot;  // the player's balances lie between them
  Ref<UIImage> blocker;             // its first child turns while something loads
  Ref<Object> DownloadingAssetBundles;

 private:
  Object* Make(const std::string& path, const Ref<Object>& root);
  bool Announce(const std::string& path);
  bool IsShown(const std::string& path) const;

  std::map<std::string, Ref<Object>> made_;
};

}  // namespace casmora
