/*
 * Picks one of three faces for the HUD's main button and decides when its stars, mark and sheens
 * show. UpdateState looks at the present house, chooses the face and sets up the checklist for an
 * own house. The mark has two sources, offers and finished renovations, each with its own pending
 * flag. The idle event lights the sheens, and HideCheckListButton puts them out.
 */
#include "ui/hud/ChecklistButton.h"

#include "core/Engine.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "renovation/Jobs.h"
#include "renovation/RenovationChecklist.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

DESCRIBE(ChecklistButton) {
  Field("checklistButton", &ChecklistButton::checklistButton);
  Field("checklistButtonChecklistIcon", &ChecklistButton::checklistButtonChecklistIcon);
  Field("checklistButtonBuyHouseIcon", &ChecklistButton::checklistButtonBuyHouseIcon);
  Field("checklistButtonOffersIcon", &ChecklistButton::checklistButtonOffersIcon);
  Field("checklistNotification", &ChecklistButton::checklistNotification);
  Field("checklistSheen", &ChecklistButton::checklistSheen);
  Field("buyHouseSheen", &ChecklistButton::buyHouseSheen);
  Field("stars", &ChecklistButton::stars);
}

namespace {

constexpr int kManyStars = 2;

// Not one that he only visits.
bool IsOwn(const HousePtr& house) {
  return IsInOwnHouse() || house == Place::CurrentCityHouse();
}

bool HasHouse() {
  // An empty slot in the current city counts as no house.
  HousePtr house = Place::CurrentCityHouse();
  return IsInOwnHouse() || (house && !house->IsEmptySlot());
}

}  // namespace

void ChecklistButton::OnCreate() {
  if (auto* bus = GlobalEventSystem::Instance()) {
    bus->EventSystemWithParam.StartListening(Events::IdleStateUpdated, this,
                                             &ChecklistButton::OnIdleStateUpdated);
  }
}

void ChecklistButton::OnStart() {
  if (!GameRuns()) return;
  JobNews().OnRenovationReadyToCollectChanged.Add(
      [this](bool ready) { SetRenovationCompleteButtonNotification(ready); }, this);
  Checklist().changed.Add([this] { ShowStars(); }, this);
  ShowStars();
}

// New ones glow.
void ChecklistButton::ShowStars() {
  const RenovationChecklist& checklist = Checklist();
  for (int i = 0; i < static_cast<int>(stars.size()); ++i) {
    Object& star = *stars[static_cast<size_t>(i)];
    star.SetActive(i < checklist.Stars());
    // With 1 star before and 3 now, the first three show and those at index 1 and 2 glow. A
    // negative previous count means that there is nothing to compare with, so none glows.
    star.Child("Checklist_Star_VFX")
        ->SetActive(checklist.PreviousStars() >= 0 && i >= checklist.PreviousStars());
  }
}

void ChecklistButton::OnDestroy() {
  if (auto* bus = GlobalEventSystem::Instance()) {
    bus->EventSystemWithParam.StopListening(Events::IdleStateUpdated, this,
                                            &ChecklistButton::OnIdleStateUpdated);
  }
}

void ChecklistButton::UpdateState() {
  HousePtr house = Place::PresentHouse();
  // The offer flag is worked out anew on each pass, so a value from SetOfferButtonNotification
  // lasts only until the next one.
  newOfferPending_ = false;
  if (!house || !HasHouse()) {
    SetChecklistState(ChecklistState::BuyHouse);
    // The next house that he owns gets its checklist set up again.
    setupChecklist_ = false;
  } else if (house->isSelling) {
    SetChecklistState(ChecklistState::Offers);
    newOfferPending_ = !house->offers.empty();
  } else {
    SetChecklistState(ChecklistState::Checklist);
    // Setup runs once and not on each pass. IsOwn is asked first, so a visited house leaves the
    // flag as it is, and his own is still set up when he returns.
    if (IsOwn(house) && !std::exchange(setupChecklist_, true)) Checklist().Setup(house);
  }
  SetCheckListButtonNotification(newOfferPending_);
}

void ChecklistButton::SetChecklistState(ChecklistState state) {
  state_ = state;
  checklistButtonChecklistIcon->SetActive(state == ChecklistState::Checklist);
  checklistButtonBuyHouseIcon->SetActive(state == ChecklistState::BuyHouse);
  checklistButtonOffersIcon->SetActive(state == ChecklistState::Offers);
  // The stars share one parent, so a single switch hides the whole row.
  if (!stars.empty()) stars.front()->Parent()->SetActive(state == ChecklistState::Checklist);
}

void ChecklistButton::SetCheckListButtonNotification(bool active) {
  // Callers change their own flag first and then ask. If an offer is gone but a renovation still
  // waits to be collected, the request to clear is ignored and the mark stays.
  if (!active && (newOfferPending_ || renovationCompletePending_)) return;
  checklistNotification->ToggleNotificationIcon(active);
}

void ChecklistButton::SetOfferButtonNotification(bool active) {
  newOfferPending_ = active;
  SetCheckListButtonNotification(active);
}

void ChecklistButton::SetRenovationCompleteButtonNotification(bool active) {
  renovationCompletePending_ = active;
  SetCheckListButtonNotification(active);
}

void ChecklistButton::HideCheckListButton(bool hide, bool force) {
  for (const Ref<Object>& star : stars) star->Child("Checklist_Star_VFX")->SetActive(false);
  for (const Ref<Object>& sheen : {buyHouseSheen, checklistSheen}) sheen->SetActive(false);  // until he idles
  bool isGuest = SceneLoader::ActiveScene() == "House" && !IsInOwnHouse();
  checklistButton->SetInteractable(!isGuest);
  // For a guest, hide has no effect: without force the button stays as visible as it was and
  // merely takes no taps.
  if (!isGuest) {
    checklistButton->SetActive(!hide);
  } else if (force) {
    checklistButton->SetActive(false);
  }
}

void ChecklistButton::OnIdleStateUpdated(const EventParam& param) {
  // A hidden button gets no sheen, nor does one behind an open menu. When the player stops idling
  // this turns false, and both sheens go out below.
  const bool isIdle = param.param4 && ManagerUIScript::S()->menus->uiFlags == FLAG_UI_EMPTY &&
                      checklistButton->Owner()->IsActiveSelf();
  const std::string& place = SceneLoader::ActiveScene();
  buyHouseSheen->SetActive(isIdle && place == "Neighborhood" && !HasHouse());
  const SceneScreen* scene = SceneScreen::S();
  const HousePtr house = Place::PresentHouse();
  // There is something to do with a free worker, or without one from 3 stars on.
  const bool canGoOn = PlayerProgress::GetAvailableWorkersCount() > 0 || Checklist().Stars() > kManyStars;
  checklistSheen->SetActive(isIdle && place == "House" && scene && !scene->HasOpenMenu() && IsInOwnHouse() &&
                            house && !house->isSelling && canGoOn);
}

}  // namespace casmora
