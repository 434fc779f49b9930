/*
 * Gives the rest of the game static calls into the HUD, so that callers need not hold or check it.
 * A call fetches the ManagerUIScript through Ui and passes its arguments to it or to one of its
 * parts, such as menus, trips, store or badges. While there is no HUD, orders are dropped and
 * questions answer false, 0 or null. A callback handed over at such a time is lost and never runs,
 * so code that must go on afterwards should ask Exists first.
 */
#include "ui/hud/Hud.h"

#include "ui/ManagerUIScriptRunning.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

ManagerUIScript* Ui() {
  // Fetched at each call and not kept, so no pointer here can outlast the HUD.
  return ManagerUIScript::S();
}

}  // namespace

Object* Hud::Root() {
  auto* hud = Ui();
  return hud ? hud->Owner() : nullptr;
}
bool Hud::Exists() {
  return Ui() != nullptr;
}
bool Hud::IsProfileLoaded() {
  auto* hud = Ui();
  // A missing HUD counts as a profile that isn't loaded, so whoever waits for this waits for both.
  return hud && hud->isProfileLoaded;
}
bool Hud::LoadingScene() {
  auto* hud = Ui();
  // False can also mean that there is no HUD yet, not just that no scene is loading.
  return hud && hud->LoadingScene();
}

// ---- What can be seen

void Hud::HideUI(bool hide) {
  if (auto* hud = Ui()) hud->HideUI(hide);
}
void Hud::HideHouseSelectionButton(bool hide) {
  // The callers say hide and the object wants show, hence the negation; HideCurrency does the
  // same.
  if (auto* hud = Ui()) hud->leftButtons->SetActive(!hide);
}
void Hud::HideCheckListButton(bool hide, bool force) {
  // force matters only when the player is a guest in a house; elsewhere hide alone decides.
  if (auto* hud = Ui()) hud->checklist->HideCheckListButton(hide, force);
}
void Hud::HideCurrency(bool hide) {
  if (auto* hud = Ui()) hud->currencyUIScript->ToggleMainPanel(!hide);
}
void Hud::PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton) {
  if (auto* hud = Ui()) hud->store->PutCurrencyToFront(disableStoreButton, disableWorkersButton);
}
void Hud::ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette, Action buttonAction) {
  if (auto* hud = Ui())
    hud->menus->ToggleBlocker(show, showLoadingIcon, showVignette, std::move(buttonAction));
}
void Hud::ToggleDisconnectIcon(bool show) {
  if (auto* hud = Ui()) hud->disconnectIcon->SetActive(show);
}
bool Hud::ShowsDisconnectIcon() {
  auto* hud = Ui();
  // Asks for the icon's own switch, which ToggleDisconnectIcon sets, and not whether its parents
  // can be seen.
  return hud && hud->disconnectIcon->IsActiveSelf();
}
void Hud::ToggleDownloadAssetBundleIndicator(bool show) {
  if (auto* hud = Ui()) hud->menus->ToggleDownloadAssetBundleIndicator(show);
}
void Hud::PlayNoWorkers() {
  if (auto* hud = Ui()) hud->currencyUIScript->workersDisplay->PlayNoWorkers();
}
void Hud::UpdateDisplayWorkers() {
  if (auto* hud = Ui()) hud->currencyUIScript->workersDisplay->UpdateWorkers();
}
SpritePtr Hud::RankIcon(int rank) {
  auto* hud = Ui();
  // Ranks count from 0 and are held to the icons that there are. Null means no HUD or no icons at
  // all.
  return hud ? hud->currencyUIScript->RankIcon(rank) : SpritePtr();
}
void Hud::EachSecond(Action refresh, Component* owner) {
  // Subscribes only to a HUD that exists now. A call made before that isn't made up for later, and
  // refresh never runs.
  if (auto* hud = Ui()) hud->secondPassed.Add(std::move(refresh), owner);
}
void Hud::MarkButton(Button button, bool mark) {
  if (auto* hud = Ui()) {
    const HudBadges& badges = *hud->badges;
    // The order must match the values of Button, which serve as the index below: events first,
    // then inventory, new city, store and the last one. The index isn't checked, so a new button
    // needs its mark at the same place here.
    const Ref<UINotification> marks[] = {badges.eventsNotification, badges.inventoryNotification,
                                         badges.newCityNotification, badges.storeNotification,
                                         badges.amazonNotification};
    marks[static_cast<size_t>(button)]->ToggleNotificationIcon(mark);
  }
}

void Hud::HideAchievementNotification(bool hide) {
  if (auto* hud = Ui()) hud->badges->HideAchievementNotification(hide);
}

// ---- Its parts

ChecklistButton* Hud::Checklist() {
  auto* hud = Ui();
  // Null without a HUD, as with the other parts below, so callers must test the pointer before
  // using it.
  return hud ? hud->checklist.Get() : nullptr;
}
CurrencyUIScript* Hud::Currency() {
  auto* hud = Ui();
  return hud ? hud->currencyUIScript.Get() : nullptr;
}
HudBadges* Hud::Badges() {
  auto* hud = Ui();
  return hud ? hud->badges.Get() : nullptr;
}
HudStore* Hud::Store() {
  auto* hud = Ui();
  return hud ? hud->store.Get() : nullptr;
}

// ---- One thing at a time

void Hud::EnqueueAction(Action action, bool dequeueWithActiveMenus) {
  // Without a HUD the action isn't kept for later but dropped, and the same goes for the two calls
  // below.
  if (auto* hud = Ui()) hud->EnqueueAction(std::move(action), dequeueWithActiveMenus);
}
void Hud::EnqueuePriorityAction(Action action, bool dequeueWithActiveMenus) {
  if (auto* hud = Ui()) hud->EnqueuePriorityAction(std::move(action), dequeueWithActiveMenus);
}
void Hud::EnqueueInstantAction(Action action) {
  if (auto* hud = Ui()) hud->EnqueueInstantAction(std::move(action));
}
size_t Hud::QueuedActionCount() {
  auto* hud = Ui();
  return hud ? hud->QueuedActionCount() : 0;
}
bool Hud::IsDoingAction() {
  auto* hud = Ui();
  return hud && hud->doingAction;
}
void Hud::SetDoingAction(bool doing) {
  // Whoever ends an action has to clear this; CityFanfare does so once its closing clip is over.
  if (auto* hud = Ui()) hud->doingAction = doing;
}
void Hud::ShowFanfare(SpritePtr icon, const std::string& bodyText, const std::string& titleText,
                      bool showTavikAndOslen, UISoundType sound, Action callback, bool showGuildsButton) {
  if (auto* hud = Ui())
    hud->ShowFanfare(std::move(icon), bodyText, titleText, showTavikAndOslen, sound, std::move(callback),
                     showGuildsButton);
}
void Hud::ShowCapitalProgressionFanfare(int currentRank, int updatedRank, int64_t lastValue,
                                        int64_t updatedValue, const std::string& text) {
  // UpdateCapitalProgression calls this with ranks that count from 0 and with the thresholds of
  // the old and new rank as values.
  if (auto* hud = Ui())
    hud->ShowCapitalProgressionFanfare(currentRank, updatedRank, lastValue, updatedValue, text);
}
void Hud::HideFanfare() {
  if (auto* hud = Ui()) hud->HideFanfare();
}
bool Hud::ShowingFanfare() {
  auto* hud = Ui();
  return hud && hud->ShowingFanfare();
}
void Hud::SetShowingFanfare(bool showing) {
  // The cards clear this themselves at their end: FanfareUIScript in OnHidden, CityFanfare when it
  // completes or is disabled.
  if (auto* hud = Ui()) hud->SetShowingFanfare(showing);
}

// ---- Menus

Object* Hud::Get(HudMenu menu) {
  auto* hud = Ui();
  auto* found = hud ? hud->menus->Get(menu) : nullptr;
  // Null has two reasons, no HUD or no such menu, and the caller can't tell them apart.
  return found ? found->Owner() : nullptr;
}
void Hud::Toggle(HudMenu menu, bool show, Action animAction) {
  if (auto* hud = Ui()) hud->menus->Toggle(menu, show, std::move(animAction));
}
void Hud::Flip(HudMenu menu) {
  if (auto* hud = Ui()) hud->menus->Flip(menu);
}
bool Hud::IsOpen(HudMenu menu) {
  auto* hud = Ui();
  return hud && hud->menus->IsOpen(menu);
}
void Hud::Cancel() {
  if (auto* hud = Ui()) hud->Cancel();
}
void Hud::ToggleChecklist(bool show, Action onComplete, bool autoSetupCurrentCity) {
  // onComplete goes along with the request, so nothing calls it when there is no HUD.
  if (auto* hud = Ui()) hud->ToggleChecklist(show, std::move(onComplete), autoSetupCurrentCity);
}
void Hud::ToggleStore(int position, const std::string& defaultItemId) {
  if (auto* hud = Ui()) hud->store->ToggleStore(position, defaultItemId);
}
bool Hud::StoreUIOpen() {
  auto* hud = Ui();
  return hud && hud->store->IsOpen();
}
Object* Hud::GetPopup(const std::string& path) {
  auto* hud = Ui();
  return hud ? hud->menus->GetPopup(path) : nullptr;
}
bool Hud::ShowPopup(const std::string& path) {
  auto* hud = Ui();
  return hud && hud->menus->ShowPopup(path);
}
bool Hud::AnnouncePopup(const std::string& path) {
  const bool isShown = ShowPopup(path);
  // The sound goes with a popup that really came up; when ShowPopup fails, the player hears
  // nothing and the caller gets false.
  if (isShown) PlayUISound(UISoundType::FANFARE_GENERIC_01);
  return isShown;
}
bool Hud::IsShown(const std::string& path) {
  auto* hud = Ui();
  return hud && hud->menus->IsShown(path);
}
Object* Hud::PopupRoot() {
  auto* hud = Ui();
  return hud ? hud->menus->popupRoot.Get() : nullptr;
}

UIDialog* Hud::ShowGiftPropPopup(const GiftPropOffer& offer) {
  auto* hud = Ui();
  return hud ? hud->ShowGiftPropPopup(offer) : nullptr;
}

// ---- Trips

void Hud::GotoNeighborhood(int cityIndex, bool clearUI) {
  // CityFanfare comes this way after its clip, with the player's clamped house level as the city
  // and without clearing the UI.
  if (auto* hud = Ui()) hud->trips->GotoNeighborhood(cityIndex, clearUI);
}
void Hud::GotoOwnedHouseInCity(int cityIndex) {
  if (auto* hud = Ui()) hud->trips->GotoOwnedHouseInCity(cityIndex);
}
void Hud::QuickGoto(int neighborhoodId, int houseId, int cityIndex) {
  if (auto* hud = Ui()) hud->trips->QuickGoto(neighborhoodId, houseId, cityIndex);
}
void Hud::QuickGotoRoom(int neighborhoodId, int houseId, int room, int set) {
  if (auto* hud = Ui()) hud->trips->QuickGotoRoom(neighborhoodId, houseId, room, set);
}
void Hud::GoToHouseData(const HousePtr& house, bool owned, int room) {
  if (auto* hud = Ui()) hud->trips->GoToHouseData(house, owned, room);
}
void Hud::GoToGuildEventHouse(const std::string& houseTemplate, int neighborhoodId, int houseId) {
  if (auto* hud = Ui()) hud->trips->GoToGuildEventHouse(houseTemplate, neighborhoodId, houseId);
}
void Hud::HouseRushToRoom(int slot) {
  if (auto* hud = Ui()) hud->trips->HouseRushToRoom(slot);
}
void Hud::RushByVideo(int slot) {
  if (auto* hud = Ui()) hud->trips->RushByVideo(slot);
}
void Hud::GoToVoteHouse(bool checkMaxSweat) {
  if (auto* hud = Ui()) hud->trips->GoToVoteHouse(checkMaxSweat);
}
void Hud::MultiFunctionButtonClicked() {
  if (auto* hud = Ui()) hud->trips->MultiFunctionButtonClicked();
}
void Hud::SetHouseState(const HousePtr& house, bool owned, bool updateCurrentCity) {
  if (auto* hud = Ui()) hud->trips->SetHouseState(house, owned, updateCurrentCity);
}
void Hud::ToggleOverworld(bool show) {
  if (auto* hud = Ui()) hud->trips->ToggleOverworld(show);
}
bool Hud::IsMapOpen() {
  auto* hud = Ui();
  return hud && hud->trips->IsMapOpen();
}
void Hud::ShowNewCityOnMap(bool openMap) {
  // Goes to the manager itself and not to trips, unlike its neighbours here.
  if (auto* hud = Ui()) hud->ShowNewCityOnMap(openMap);
}
void Hud::GoToRavurerInterior(RavurerInteriorLocation location) {
  if (auto* hud = Ui()) hud->trips->GoToRavurerInterior(location);
}
bool Hud::LeavePartnerShop() {
  auto* hud = Ui();
  // False covers a missing HUD too, so it doesn't prove that the player was outside a shop.
  return hud && hud->trips->LeavePartnerShop();
}

}  // namespace casmora
