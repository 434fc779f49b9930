/*
 * Makes menus and pop-ups from their templates on first use, keeps them by path, and shows, finds
 * and closes them. Make is the one place that creates them, and it puts each under the root that
 * decides whether it lies below or above the balances. The backdrop is governed by uiFlags, which
 * the menus set and clear themselves, and HideMenu brings the game's inMenu state, the disconnect
 * icon and the main camera in line with it.
 */
#include "ui/hud/HudMenus.h"

#include "core/Engine.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Arrival.h"
#include "hub/UISoundType.h"
#include "ui/ManagerUIScript.h"
#include "ui/effects/WayHome.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/HudTrips.h"

namespace casmora {

DESCRIBE(HudMenus) {
  Field("menu", &HudMenus::menu);
  Field("menuRoot", &HudMenus::menuRoot);
  Field("popupRoot", &HudMenus::popupRoot);
  Field("blocker", &HudMenus::blocker);
  Field("DownloadingAssetBundles", &HudMenus::DownloadingAssetBundles);
}

namespace {

std::string PathOf(HudMenu menu) {
  return fmt::format("UI/Menu/{}Menu", EnumName(menu));
}

// Between the balances and the title of a card; menus have theirs higher up.
void PlaceDisconnectIcon(Object& icon, bool isMenuOpen) {
  // With a menu open it hangs 26 above the lower edge, otherwise 124 below the upper one.
  const Vector2 edge{0.5f, isMenuOpen ? 0.0f : 1.0f};
  RectTransform* rect = RectTransform::Of(&icon);
  rect->SetAnchors(edge, edge);
  rect->SetAnchoredPosition({0, isMenuOpen ? 26.0f : -124.0f});
}

}  // namespace

bool Hud::Exists(HudMenu menu) {
  return TemplateExists(PathOf(menu));
}

bool Hud::TemplateExists(std::string_view path) {
  return Assets::Resources().Contains(path) ||
         std::ranges::any_of(Assets::Mounted(), [path](const auto& set) { return set->Contains(path); });
}

MenuUIScript* HudMenus::Get(HudMenu menu) {
  Object* made = Make(PathOf(menu), menuRoot);
  return made ? made->Get<MenuUIScript>() : nullptr;
}

Object* HudMenus::Make(const std::string& path, const Ref<Object>& root) {
  // This adds an empty entry even if there turns out to be no template, so whoever looks into
  // made_ has to test the object as well as the key.
  Ref<Object>& made = made_[path];
  if (made) return made.Get();
  const Object* source = Assets::FindTemplate(path);
  if (!source) {
    log::Warning("There is no {}.", path);
    return nullptr;
  }
  // It appears only when it is shown.
  std::unique_ptr<Object> copy = Copy(*source);
  copy->SetActive(false);
  made = copy.get();
  // Buttons that are switched off count too, so the menu knows its way back to one that is hidden
  // just now.
  for (HudScreenButton* button : Owner()->GetAllInChildren<HudScreenButton>(true))
    if (button->screen == path) WayHome::Of(*made).button = button->Owner();
  (copy->Get<HudMenuScript>() ? menuRoot : root)->Adopt(std::move(copy));
  return made.Get();
}

bool HudMenus::ShowPopup(const std::string& path) {
  Object* made = GetPopup(path);
  auto* popup = made ? made->Get<MenuUIScript>() : nullptr;
  if (popup) {
    popup->ShowHide(true);
  } else {
    ManagerUIScript::S()->doingAction = false;  // nothing will close
  }
  return popup != nullptr;
}

void HudMenus::Toggle(HudMenu menu, bool show, Callback animAction) {
  // A menu that was never made isn't created just to be hidden. The callback still runs then, so
  // what should follow the closing isn't lost.
  auto made = made_.find(PathOf(menu));
  bool exists = made != made_.end() && made->second;
  if (MenuUIScript* script = show || exists ? Get(menu) : nullptr)
    return script->ShowHide(show, std::move(animAction));
  ManagerUIScript::S()->doingAction = false;  // nothing will close
  if (animAction) animAction();
}

bool HudMenus::IsOpen(HudMenu menu) const {
  auto made = made_.find(PathOf(menu));
  return made != made_.end() && made->second && !made->second->Get<MenuUIScript>()->IsLeaving();
}

bool HudMenus::IsShown(const std::string& path) const {
  auto made = made_.find(path);
  // Unlike IsOpen, this stays true while the menu is still on its way out, as long as its object
  // is active.
  return made != made_.end() && made->second && made->second->IsActiveSelf();
}

void HudMenus::CloseAll(std::initializer_list<HudMenu> except) {
  ManagerUIScript::S()->doingAction = false;
  // It walks over a copy because ShowHide runs the menus' own code, which may add to made_.
  for (const auto& [path, object] : std::map(made_)) {
    // Only what lies directly under menuRoot counts as a menu here, so pop-ups above the balances
    // stay open.
    auto* menu = object && menuRoot == object->Parent() ? object->Get<MenuUIScript>() : nullptr;
    bool stays = std::ranges::any_of(except, [&](HudMenu one) { return PathOf(one) == path; });
    if (menu && object->IsActiveSelf() && !stays) menu->ShowHide(false);
  }
}

Ref<MenuUIScript> HudMenus::FindOpen() const {
  for (const auto& [path, object] : made_) {
    auto* menu = object && menuRoot == object->Parent() ? object->Get<MenuUIScript>() : nullptr;
    if (menu && object->IsActiveSelf() && !menu->IsLeaving()) return menu;
  }
  return nullptr;
}

void HudMenus::HideMenu(bool hide, bool checkIfAnyOpen) {
  // With the check, the backdrop stays as long as one menu's flag is left. Without it, all flags
  // are dropped below.
  if (checkIfAnyOpen && uiFlags != FLAG_UI_EMPTY) return;
  auto* hud = ManagerUIScript::S();
  // Showing always sets inMenu. Hiding clears it, unless the check was asked for and some menu is
  // still open.
  if (GameRuns()) The<OnScreen>().inMenu = !hide || (checkIfAnyOpen && MenuUIScript::OpenMenuExists());
  // The store keeps the backdrop up even when hiding was asked for.
  menu->Show(!hide || hud->store->IsOpen());
  PlaceDisconnectIcon(*hud->disconnectIcon, menu->IsShown());
  if (!hide)
    Arrival::Of(*menu->Owner()).Come();  // a second quick tap doesn't close what the first one has opened
  if (hide) {
    uiFlags = FLAG_UI_EMPTY;
    hud->trips->ToggleMainCamera(true);
  }
}

void HudMenus::ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette, Callback buttonAction) {
  blocker->SetActive(show);
  // Without the vignette it is only invisible, as the object itself stays active.
  blocker->SetAlpha(showVignette ? 1 : 0);
  blocker->Owner()->Child(0)->SetActive(showLoadingIcon);
  auto& onClick = blocker->Get<Button>()->onClick;
  // The last caller's action must not outlive its blocker; without a new one, a tap sets off
  // nothing here.
  onClick.RemoveAll();
  if (buttonAction) onClick.Add(std::move(buttonAction));
}

void HudMenus::ToggleDownloadAssetBundleIndicator(bool show) {
  DownloadingAssetBundles->SetActive(show);
}

}  // namespace casmora
