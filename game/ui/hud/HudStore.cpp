#include "ui/hud/HudStore.h"

#include "engine/assets/Assets.h"
#include "hub/Account.h"
#include "hub/ManagerScript.h"
#include "liveops/AnalyticsManager.h"
#include "ui/BackButtonManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(HudStore) {
  Field("storeButton", &HudStore::storeButton);
  Field("storeIcon", &HudStore::storeIcon);
  Field("closeIcon", &HudStore::closeIcon);
  Action("ToggleStore", &HudStore::ToggleStore);
}

namespace {

constexpr const char* kWindow = "UI/Menu/StoreMenu";
constexpr const char* kBackKey = "ManagerUIScript_ToggleStore";
constexpr int kClose = -1;

ManagerUIScript& Hud() {
  return *ManagerUIScript::S();
}

}  // namespace

bool HudStore::Exists() {
  return HudMenus::TemplateExists(kWindow);
}

void HudStore::OnCreate() {
  if (auto* back = BackButtonManager::S())
    back->AddBackButton(
        kBackKey, [this] { ToggleStore(kClose); }, this);
}

void HudStore::OnStart() {
  PutCurrencyToFront(false, false);
}

void HudStore::ToggleStore(int position, const std::string& defaultItemId) {
  if (!Exists()) {
    Hud().doingAction = false;
    return;
  }
  SceneScreen* scene = SceneScreen::S();
  if (scene && scene->HasOpenMenu()) scene->Cancel();
  if (IsOpen() && position == kClose) return Close();
  if (!IsOpen()) Open();
  HideStoreMenu(false, position, defaultItemId);
}

void HudStore::Open() {
  ManagerUIScript& hud = Hud();
  hud.Cancel();
  ManagerScript::S()->inMenu = true;
  if (SceneScreen* scene = SceneScreen::S()) scene->HideUI(true);
  hud.badges->storeNotification->ToggleNotificationIcon(false);
  hud.menus->Toggle(HudMenu::Inventory, false);
  hud.menus->Toggle(HudMenu::ProgressionRoad, false);
  hud.menus->menu->SetActive(true);
  hud.HideHouseSelectionButton(true);
  PutCurrencyToFront(false, true);
  BackButtonManager::S()->QueueBackButton(kBackKey);
}

void HudStore::Close() {
  ManagerUIScript& hud = Hud();
  hud.doingAction = false;
  ManagerScript::S()->inMenu = false;
  BackButtonManager::S()->DequeueBackButton(kBackKey);
  if (SceneScreen* scene = SceneScreen::S()) scene->HideUI(hud.trips->IsMapOpen());
  hud.HideHouseSelectionButton(false);
  PutCurrencyToFront(false, false);
  HideStoreMenu(true);
  hud.HideMenu(true, true);
  if (std::exchange(advertIsDue_, false)) OfferAdvert();
}

// For a player who has left without buying the help that he came for.
void HudStore::OfferAdvert() {
  ManagerScript& hub = *ManagerScript::S();
  if (hub.account->monetizer || hub.GetAvailableWorkersCount() > 0) return;
  Hud().doingAction = true;
  DialogManager::S()->ShowDialog(DialogUIScript::DialogType::WatchAd);
}

void HudStore::HideStoreMenu(bool hide, int position, const std::string& defaultItemId) {
  if (!hide && !window_) window_ = Hud().menus->GetPopup(kWindow);
  if (window_) window_->SetActive(!hide);
  storeIcon->SetActive(hide);
  closeIcon->SetActive(!hide);
  if (hide) return Hud().menus->RemoveUIFlag(FLAG_UI_STORE);
  Hud().menus->AddUIFlag(FLAG_UI_STORE);
  HudMenus::Fill(*window_, StoreShelf{position, defaultItemId});
  AnalyticsManager::RegisterStoreEntered();
}

void HudStore::PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton) {
  bool canBuy = Exists() && !disableStoreButton;
  storeButton->SetActive(canBuy);
  const CurrencyUIScript& bar = *Hud().currencyUIScript;
  for (const auto& display : {bar.heartsDisplay, bar.elbowGreaseDisplay}) display->SetInteractable(canBuy);
  bar.reputationDisplay->SetInteractable(!disableStoreButton && HudMenus::Exists(HudMenu::VotingSubmitted));
  bar.workersDisplay->SetInteractable(canBuy);
  bar.workersDisplay->SetActive(!disableWorkersButton);
}

}  // namespace casmora
