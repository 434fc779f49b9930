/*
 * Runs the store's window and the parts of the HUD that depend on it: the store button with its
 * two icons, the offer timer and the currency bar. ToggleStore decides between Open, Close and a
 * mere change of shelf, and HideStoreMenu does the visible switch for all three. Open remembers
 * how to get back to what was on the screen, and Close runs that as its last step.
 */
#include "ui/hud/HudStore.h"

#include "core/OnScreen.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Arrival.h"
#include "hub/Account.h"
#include "hub/PlayerProgress.h"
#include "liveops/InterfaceAnalytics.h"
#include "store/LimitedTimeOffers.h"
#include "store/StoreOfferManager.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/CurrencyUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/HudTrips.h"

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

ManagerUIScript& Ui() {
  return *ManagerUIScript::S();
}

// Opens again what lies over the scene now.
std::function<void()> FindWayBack() {
  if (auto menu = Ui().menus->FindOpen()) return [menu] { menu->ShowHide(true); };
  SceneScreen* scene = SceneScreen::S();
  return scene ? scene->WayBack() : nullptr;
}

}  // namespace

bool HudStore::Exists() {
  return Hud::TemplateExists(kWindow);
}

void HudStore::OnCreate() {
  BackKey::Add(
      kBackKey, [this] { ToggleStore(kClose); }, this);
}

void HudStore::OnStart() {
  PutCurrencyToFront(false, false);
  Ui().secondPassed.Add([this] { UpdateOfferTimer(); }, this);
  // Fills the label at once instead of waiting for the first secondPassed.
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
    // Nothing will open, so an action that was marked as running for the store's sake must not
    // stay marked.
    Ui().doingAction = false;
    return;
  }
  // With the store open, −1 closes it, while 2 skips Open and only fills the window again with
  // shelf 2. The remembered way back therefore survives a change of shelf.
  if (IsOpen() && position == kClose) return Close();
  if (!IsOpen()) Open();
  HideStoreMenu(false, position, defaultItemId);
}

void HudStore::Open() {
  ManagerUIScript& hud = Ui();
  // A way back kept by MakeRoom wins over a new search. The search has to come before the scene is
  // sent to idle and the HUD is cancelled, because it looks for the menu that is open at this
  // moment.
  std::function<void()> wayBack = keptWayBack_ ? keptWayBack_ : FindWayBack();
  SceneScreen::ReturnToIdle();
  hud.Cancel();
  wayBack_ = std::move(wayBack);
  The<OnScreen>().inMenu = true;
  if (SceneScreen* scene = SceneScreen::S()) scene->HideUI(true);
  hud.badges->storeNotification->ToggleNotificationIcon(false);
  hud.menus->Toggle(HudMenu::Inventory, false);
  hud.menus->Toggle(HudMenu::ProgressionRoad, false);
  hud.menus->menu->Show(true);
  Hud::HideHouseSelectionButton(true);
  PutCurrencyToFront(false, true);
  BackKey::Queue(kBackKey);
}

void HudStore::Close() {
  ManagerUIScript& hud = Ui();
  hud.doingAction = false;
  The<OnScreen>().inMenu = false;
  BackKey::Dequeue(kBackKey);
  // The scene's own UI stays hidden when the map of cities still lies over it.
  if (SceneScreen* scene = SceneScreen::S()) scene->HideUI(hud.trips->IsMapOpen());
  Hud::HideHouseSelectionButton(false);
  PutCurrencyToFront(false, false);
  HideStoreMenu(true);
  hud.HideMenu(true, true);
  if (std::exchange(advertIsDue_, false)) OfferAdvert();
  // The member is emptied before the call. If going back opens the store again, the new way back
  // is not overwritten.
  if (auto goBack = std::exchange(wayBack_, nullptr)) goBack();
}

void HudStore::MakeRoom() {
  if (!IsOpen()) return;
  // Close would run the way back at once and fill the screen again, so it is taken out first and
  // put aside for the next Open.
  std::function<void()> wayBack = std::exchange(wayBack_, nullptr);
  Close();
  keptWayBack_ = std::move(wayBack);
}

// For a player who has left without buying the help that he came for.
void HudStore::OfferAdvert() {
  // No advert for a monetizer, nor for a player who has a free worker by now.
  if (The<Account>().monetizer || PlayerProgress::GetAvailableWorkersCount() > 0) return;
  Ui().doingAction = true;
  Dialogs::ShowDialog(DialogType::WatchAd);
}

void HudStore::HideStoreMenu(bool hide, int position, const std::string& defaultItemId) {
  // The window is fetched when first shown and reused afterwards. Hiding it before that leaves it
  // null and still sets the icons.
  if (!hide && !window_) window_ = Ui().menus->GetPopupBelowBalances(kWindow);
  if (window_) window_->SetActive(!hide);
  storeIcon->SetActive(hide);
  closeIcon->SetActive(!hide);
  Arrival::Of(*storeButton->Owner()).Come();  // a double tap doesn't undo itself
  // Has to follow the switch of the window, since the timer is hidden while IsOpen is true.
  UpdateOfferTimer();
  if (hide) return Ui().menus->RemoveUIFlag(FLAG_UI_STORE);
  Ui().menus->AddUIFlag(FLAG_UI_STORE);
  Hud::Fill(*window_, StoreShelf{position, defaultItemId});
  InterfaceAnalytics::RegisterStoreEntered();
}

void HudStore::PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton) {
  bool canBuy = Exists() && !disableStoreButton;
  storeButton->SetActive(canBuy);
  const CurrencyUIScript& bar = *Ui().currencyUIScript;
  for (const auto& display : {bar.heartsDisplay, bar.elbowGreaseDisplay}) display->SetInteractable(canBuy);
  bar.reputationDisplay->SetInteractable(!disableStoreButton && Hud::Exists(HudMenu::VotingSubmitted));
  bar.workersDisplay->SetInteractable(canBuy);
  bar.workersDisplay->SetActive(!disableWorkersButton);
}

}  // namespace casmora
