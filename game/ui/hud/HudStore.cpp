#include "ui/hud/HudStore.h"

#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/Account.h"
#include "hub/ManagerScript.h"
#include "liveops/AnalyticsManager.h"
#include "store/LimitedTimeOffers.h"
#include "store/StoreOfferManager.h"
#include "ui/BackButtonManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(HudStore) {
  Field("storeButton", &HudStore::storeButton);
  Field("storeIcon", &HudStore::storeIcon);
  Field("closeIcon", &HudStore::closeIcon);
  Field("offerTimer", &HudStore::offerTimer);
  Field("offerTimerText", &HudStore::offerTimerText);
  Action("ToggleStore", &HudStore::ToggleStore);
}

namespace {

constexpr const char* kWindow = "UI/Menu/StoreMenu";
constexpr const char* kBackKey = "ManagerUIScript_ToggleStore";
constexpr int kClose = -1;

ManagerUIScript& Hud() {
  return *ManagerUIScript::S();
}

// Opens again what lies over the scene now.
std::function<void()> FindWayBack() {
  if (auto menu = Hud().menus->FindOpen()) return [menu] { menu->ShowHide(true); };
  SceneScreen* scene = SceneScreen::S();
  return scene ? scene->WayBack() : nullptr;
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
  Hud().secondPassed.Add([this] { UpdateOfferTimer(); }, this);
  UpdateOfferTimer();
}

// The offer that ends next shows its time on the store's button.
void HudStore::UpdateOfferTimer() {
  const auto* offer = GameRuns() && Exists() ? The<StoreOfferManager>().ExpiringLimitedTimeOffer() : nullptr;
  offerTimer->SetActive(offer && !IsOpen());
  if (offer) offerTimerText->SetText(GetDurationFormatted(*offer));
}

void HudStore::ToggleStore(int position, const std::string& defaultItemId) {
  if (!Exists()) {
    Hud().doingAction = false;
    return;
  }
  if (IsOpen() && position == kClose) return Close();
  if (!IsOpen()) Open();
  HideStoreMenu(false, position, defaultItemId);
}

void HudStore::Open() {
  ManagerUIScript& hud = Hud();
  std::function<void()> wayBack = keptWayBack_ ? keptWayBack_ : FindWayBack();
  SceneScreen::ReturnToIdle();
  hud.Cancel();
  wayBack_ = std::move(wayBack);
  The<ManagerScript>().inMenu = true;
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
  The<ManagerScript>().inMenu = false;
  BackButtonManager::S()->DequeueBackButton(kBackKey);
  if (SceneScreen* scene = SceneScreen::S()) scene->HideUI(hud.trips->IsMapOpen());
  hud.HideHouseSelectionButton(false);
  PutCurrencyToFront(false, false);
  HideStoreMenu(true);
  hud.HideMenu(true, true);
  if (std::exchange(advertIsDue_, false)) OfferAdvert();
  if (auto goBack = std::exchange(wayBack_, nullptr)) goBack();
}

void HudStore::MakeRoom() {
  if (!IsOpen()) return;
  std::function<void()> wayBack = std::exchange(wayBack_, nullptr);
  Close();
  keptWayBack_ = std::move(wayBack);
}

// For a player who has left without buying the help that he came for.
void HudStore::OfferAdvert() {
  if (The<Account>().monetizer || The<ManagerScript>().GetAvailableWorkersCount() > 0) return;
  Hud().doingAction = true;
  DialogManager::S()->ShowDialog(DialogUIScript::DialogType::WatchAd);
}

void HudStore::HideStoreMenu(bool hide, int position, const std::string& defaultItemId) {
  if (!hide && !window_) window_ = Hud().menus->GetPopupBelowBalances(kWindow);
  if (window_) window_->SetActive(!hide);
  storeIcon->SetActive(hide);
  closeIcon->SetActive(!hide);
  UpdateOfferTimer();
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
