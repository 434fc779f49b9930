/*
 * Takes a house through buying, listing and selling, and keeps the buttons, the song and the
 * checklist in step. Requests go to HouseManager, and the outcome comes back through the events
 * that OnCreate subscribes to. A purchase, a listing or a sale starts a fanfare, whose end decides
 * what follows: the checklist, the offers or the street. SetupHouseData has to set the screen's
 * currentSaveState first, because ownership and sale state are read from it each time.
 */
#include "houseui/HouseSale.h"

#include "core/Engine.h"
#include "core/GameEvents.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "house/GameManagerScript.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "hub/AudioManager.h"
#include "hub/Place.h"
#include "progression/AchievementManager.h"
#include "selling/OfferManager.h"
#include "showcase/Showcase.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_BiddingWar.h"
#include "tutorial/ingame/IG_MS_Facebook.h"
#include "ui/BackKey.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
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
  // A job with deadline 0 doesn't count, nor does one at another house, so neither keeps this
  // house off the market.
  return job->deadline != 0 && job->neighborhood == Place::NeighborhoodID() && job->house == Place::HouseID();
}

// Does nothing unless the pop-up for this very content shows, so Close can call it for both kinds.
template <typename Content>
void ClosePopup() {
  if (Hud::IsShowing<Content>()) Hud::GetPopup<MenuUIScript>(kPopupFor<Content>)->ShowHide(false);
}

}  // namespace

void HouseSale::OnCreate() {
  if (!GameRuns()) return;
  HouseManager& market = The<HouseManager>();
  market.purchaseEnded.Add([this](const HousePurchase& purchase) { CompletePurchasing(purchase); }, this);
  market.houseListed.Add(
      [this] {
        // The answer may arrive when another house is on the screen, hence the check that this one
        // is the player's and on sale.
        if (IsOnSale()) Screen().fanfares->Show(HouseFanfare::HouseListed);
      },
      this);
  market.listingFailed.Add([this] { ShowState(); }, this);
  market.listingStopped.Add([this] { ShowState(); }, this);
  The<OfferManager>().houseSold.Add([this](const SoldHouse& sale) { CompleteSale(sale); }, this);
  Screen().fanfares->ended.Add([this](HouseFanfare fanfare) { OnFanfareEnded(fanfare); }, this);
}

void HouseSale::SetupHouseData(const HousePtr& house, bool isFirstOpen) {
  HousePtr own = Place::CurrentCityHouse();
  // houseOwned holds the neighborhood in x and the house in y: house 14 in neighborhood 2 is (2,
  // 14).
  bool isHere = own && own->houseOwned == Vector2(static_cast<float>(Place::NeighborhoodID()),
                                                  static_cast<float>(Place::HouseID()));
  // A given house goes first, then the player's own if he stands before it. Otherwise null marks a
  // house that isn't his, and ShowState offers the preview button.
  Screen().currentSaveState = house ? house : isHere ? own : nullptr;
  ShowState();
  if (isFirstOpen && IsOnSale()) ShowOfferUI();
}

bool HouseSale::IsOwn() const {
  // Both are needed: SetupHouseData takes whatever house it is given, so a save state alone
  // doesn't prove ownership.
  return The<HouseManager>().owned && Screen().currentSaveState;
}

bool HouseSale::IsOnSale() const {
  return IsOwn() && Screen().currentSaveState->isSelling;
}

void HouseSale::ShowState() {
  const bool isOwn = IsOwn(), hidesChecklist = !isOwn || IsSubmittingHouse();
  previewButton->SetActive(!isOwn);
  Hud::HideCheckListButton(hidesChecklist, hidesChecklist);
  // Renovating is heard just in the player's own house while it is unlisted; a listed one sounds
  // like one he could buy.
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
  if (!The<HouseManager>().Buy(Place::HouseID())) return buyHouseUIScript->Refresh();
  // Off until CompletePurchasing closes the panel or refreshes it after a failure, so that one
  // can't buy twice meanwhile.
  buyHouseUIScript->ToggleButtons(false);
}

void HouseSale::CompletePurchasing(const HousePurchase& purchase) {
  if (purchase.house != Place::VisitedHouse()) return;  // the player has gone on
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
  Hud::Cancel();
  Hud::Show(HouseToList{Screen().currentSaveState});
}

bool HouseSale::MayList() const {
  // IsOwn has to come first, as it makes sure that there is a save state whose workers can be
  // read.
  return IsOwn() && !IsOnSale() && std::ranges::none_of(Screen().currentSaveState->workers, IsJobHere);
}

void HouseSale::ListHouse() {
  BackKey::Clear();
  // If refused, the dialog stays open. The fanfare isn't started here but by houseListed.
  if (!The<HouseManager>().ListHouse(Place::HouseID(), Place::NeighborhoodID())) return;
  ClosePopup<HouseToList>();
  GameManagerScript::S()->flights->GoTo(UIState::Exterior);
  ShowState();
}

// ---- Offers

void HouseSale::ShowOfferUI() {
  Hud::Cancel();
  Hud::Show(HouseOnSale{Screen().currentSaveState});
  if (auto* lessons = InGameTutorialMainManager::S())
    lessons->RunInGameTutorialMilestone<IG_MS_BiddingWar>(false);
}

void HouseSale::Close() {
  if (IsBuying()) buyHouseUIScript->ShowHide(false);
  ClosePopup<HouseToList>();
  ClosePopup<HouseOnSale>();
}

void HouseSale::CompleteSale(const SoldHouse& sale) {
  BackKey::Clear();  // the offers close by themselves
  GameManagerScript::S()->UpdateBackground();
  // The house is left only in OnFanfareEnded, when this is over.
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
  // The player may have left by the time the queue gets here, so the house is checked again. If it
  // is gone, the HUD is told that no action is being done.
  Hud::EnqueueAction([self = Ref(this)] {
    const bool isStillThere = self && self->IsOwn();
    isStillThere ? Hud::ToggleChecklist(true) : Hud::SetDoingAction(false);
  });
}

// The key is handed over: back to the street.
void HouseSale::ConfirmHouseSold() {
  Hud::Cancel();
  Hud::HideCurrency(false);
  Hud::HideHouseSelectionButton(false);
  Hud::GotoNeighborhood(Place::OpenCity(), false);
}

}  // namespace casmora
