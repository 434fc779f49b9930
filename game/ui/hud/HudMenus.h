#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/hud/HudMenuScript.h"

namespace casmora {

// Menus that the HUD opens. Each is a template of its own, below "UI/Menu/", and is made when it is first
// needed.
enum class HudMenu {
  Options,
  TechTree,
  FreeGifts,
  Checklist,
  Missions,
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
  MenuUIScript* Get(HudMenu menu);  // null when the game has no such menu
  template <typename T>
  T* Get(HudMenu menu) {
    return dynamic_cast<T*>(Get(menu));
  }
  void Toggle(HudMenu menu, bool show, Callback animAction = {});
  void Flip(HudMenu menu) { Toggle(menu, !IsOpen(menu)); }
  bool IsOpen(HudMenu menu) const;
  void Close(HudMenu menu);  // also when it was never made

  // Any other template with a menu on it; null when there is none.
  MenuUIScript* GetPopup(const std::string& path, Object* parent = nullptr);
  template <typename T>
  T* GetPopup(const std::string& path) {
    return dynamic_cast<T*>(GetPopup(path));
  }

  void CloseAll();  // but inventory and road, which stay over changes of the scene

  // The backdrop
  void HideMenu(bool hide, bool checkIfAnyOpen);
  void AddUIFlag(UIFlags flag) { uiFlags |= flag; }
  void RemoveUIFlag(UIFlags flag) { uiFlags &= ~flag; }
  bool IsBackdropShown() const { return menu->IsActiveInHierarchy(); }
  uint32_t uiFlags = FLAG_UI_EMPTY;

  // Takes all taps, for as long as nothing else may happen.
  void ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette, Callback buttonAction);
  void ToggleDownloadAssetBundleIndicator(bool show);

  Ref<Object> menu;      // the backdrop
  Ref<Object> menuRoot;  // above it
  Ref<UIImage> blocker;  // its first child turns while something loads
  Ref<Object> DownloadingAssetBundles;

 private:
  std::map<std::string, Ref<MenuUIScript>> made_;
};

}  // namespace casmora
