#include "houseui/HouseSale.h"

#include "core/Engine.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/AudioManager.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "progression/AchievementManager.h"
#include "selling/OfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_BiddingWar.h"
#include "tutorial/ingame/IG_MS_Facebook.h"
#include "ui/BackButtonManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(HouseSale) {
  Field("buyHouseUIScript", &HouseSale::buyHouseUIScript);
  Field("previewButton", &HouseSale::previewButton);
  Action("ToggleBuyHouseUI", &HouseSale::ToggleBuyHouseUI);
  Action("ShowListHouseUI", &HouseSale::ShowListHouseUI);
}

namespace {

GameUIScript& Screen() {
  return *GameUIScript::S();
}

bool IsJobHere(const JobPtr& job) {
  return job->deadline != 0 && job->neighborhood == The<Place>().NeighborhoodID() &&
         job->house == The<Place>().HouseID();
}

template <typename Content>
void ClosePopup() {
  HudMenus& menus = *ManagerUIScript::S()->menus;
  if (menus.IsShowing<Content>()) menus.GetPopup<MenuUIScript>(kPopupFor<Content>)->ShowHide(false);
}

}  // namespace

void HouseSale::OnCreate() {
  if (!GameRuns()) return;
  HouseManager& market = The<HouseManager>();
  market.purchaseEnded.Add([this](const HousePurchase& purchase) { CompletePurchasing(purchase); }, this);
  market.houseListed.Add([this] { Screen().fanfares->Show(HouseFanfare::HouseListed); }, this);
  market.listingFailed.Add([this] { ShowState(); }, this);
  market.listingStopped.Add([this] { ShowState(); }, this);
  The<OfferManager>().houseSold.Add([this](const OfferManager::Sale& sale) { CompleteSale(sale); }, this);
  Screen().fanfares->ended.Add([this](HouseFanfare fanfare) { OnFanfareEnded(fanfare); }, this);
}

void HouseSale::SetupHouseData(const HousePtr& house, bool isFirstOpen) {
  HousePtr own = The<Place>().CurrentCityHouse();
  bool isHere = own && own->houseOwned == Vector2(static_cast<float>(The<Place>().NeighborhoodID()),
                                                  static_cast<float>(The<Place>().HouseID()));
  Screen().currentSaveState = house ? house : isHere ? own : nullptr;
  ShowState();
  if (isFirstOpen && IsOnSale()) ShowOfferUI();
}

bool HouseSale::IsOwn() const {
  return The<HouseManager>().owned && Screen().currentSaveState;
}

bool HouseSale::IsOnSale() const {
  return IsOwn() && Screen().currentSaveState->isSelling;
}

void HouseSale::ShowState() {
  bool isOwn = IsOwn();
  previewButton->SetActive(!isOwn);
  ManagerUIScript::S()->HideCheckListButton(!isOwn, !isOwn);
  AudioManager::S()->PlaySong(isOwn && !IsOnSale() ? AudioManager::SongType::RENOVATING
                                                   : AudioManager::SongType::FOR_SALE);
  GameManagerScript::S()->UpdateBackground();
  Screen().ShowButtons();
}

// ---- Buying

void HouseSale::ToggleBuyHouseUI() {
  if (!IsOwn()) buyHouseUIScript->ToggleShowHide();
}

void HouseSale::Buy() {
  if (!The<HouseManager>().Buy(The<Place>().HouseID())) return buyHouseUIScript->Refresh();
  buyHouseUIScript->ToggleButtons(false);
}

void HouseSale::CompletePurchasing(const HousePurchase& purchase) {
  if (!purchase.success) return buyHouseUIScript->Refresh();
  buyHouseUIScript->ShowHide(false);
  ShowState();
  Screen().fanfares->Show(HouseFanfare::HouseBought);
  if (purchase.gotAchievements) {
    for (const char* achievement : {"ARCH0", "ARCH1"})
      The<AchievementManager>().CheckAchievements(achievement);
  }
  Raise(Events::HouseBought);
}

// ---- Listing

void HouseSale::ShowListHouseUI() {
  ManagerUIScript::S()->Cancel();
  ManagerUIScript::S()->menus->Show(HouseToList{Screen().currentSaveState});
}

bool HouseSale::MayList() const {
  return IsOwn() && !IsOnSale() && std::ranges::none_of(Screen().currentSaveState->workers, IsJobHere);
}

void HouseSale::ListHouse() {
  BackButtonManager::S()->CurrentBackButtonQueue.clear();
  if (!The<HouseManager>().ListHouse(The<Place>().HouseID(), The<Place>().NeighborhoodID())) return;
  ClosePopup<HouseToList>();
  GameManagerScript::S()->flights->GoTo(UIState::Exterior);
  ShowState();
}

// ---- Offers

void HouseSale::ShowOfferUI() {
  ManagerUIScript::S()->Cancel();
  ManagerUIScript::S()->menus->Show(HouseOnSale{Screen().currentSaveState});
  if (auto* lessons = InGameTutorialMainManager::S())
    lessons->RunInGameTutorialMilestone<IG_MS_BiddingWar>(false);
}

void HouseSale::Close() {
  if (IsBuying()) buyHouseUIScript->ShowHide(false);
  ClosePopup<HouseToList>();
  ClosePopup<HouseOnSale>();
}

void HouseSale::CompleteSale(const OfferManager::Sale& sale) {
  BackButtonManager::S()->CurrentBackButtonQueue.clear();  // the offers close by themselves
  GameManagerScript::S()->UpdateBackground();
  Screen().fanfares->ShowSale(sale);
}

void HouseSale::OnFanfareEnded(HouseFanfare fanfare) {
  if (fanfare == HouseFanfare::HouseSoldWithBiddingWar || fanfare == HouseFanfare::HouseSoldWithoutBiddingWar)
    return ConfirmHouseSold();
  if (fanfare == HouseFanfare::HouseListed) ShowOfferUI();
  if (fanfare != HouseFanfare::HouseBought) return;
  Screen().Cancel();
  if (InGameTutorialMainManager::IsInLesson()) return;  // it opens the checklist itself
  IG_MS_Facebook::Offer();
  ManagerUIScript::S()->EnqueueAction([self = Ref(this)] {
    const bool isStillThere = self && self->IsOwn();
    isStillThere ? ManagerUIScript::S()->ToggleChecklist(true)
                 : void(ManagerUIScript::S()->doingAction = false);
  });
}

// The key is handed over: back to the street.
void HouseSale::ConfirmHouseSold() {
  auto& hud = *ManagerUIScript::S();
  hud.Cancel();
  hud.HideCurrency(false);
  hud.HideHouseSelectionButton(false);
  hud.GotoNeighborhood(std::min(The<Place>().CityID(), The<PlayerProgress>().HouseLvlClamped()), false);
}

}  // namespace casmora
