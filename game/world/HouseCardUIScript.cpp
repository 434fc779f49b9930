/*
 * Draws the card of one city and sends a tap on it to the right place. Setup looks up the house,
 * binds the button and picks the first state; Refresh then draws anew within the same kind of
 * state. Both end in Show, which alone writes the state and all that depends on it.
 */
#include "world/HouseCardUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "ui/ButtonSounds.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

DESCRIBE(HouseCardUIScript) {
  Field("houseButton", &HouseCardUIScript::houseButton);
  Field("backgroundColor", &HouseCardUIScript::backgroundColor);
  Field("houseIcon", &HouseCardUIScript::houseIcon);
  Field("familyAvatar", &HouseCardUIScript::familyAvatar);
  Field("stateText", &HouseCardUIScript::stateText);
  Field("glowVFX", &HouseCardUIScript::glowVFX);
}

namespace {

using ImageColor = ImageColorHelper::ImageColor;
using ColorType = CMTextUIHelper::ColorType;
using GameTextType = GameTexts::GameTextType;

}  // namespace

void HouseCardUIScript::Setup(int cityId) {
  cityId_ = cityId;
  const auto& houses = PlayerHouses().Houses();
  auto city = static_cast<size_t>(cityId);
  // The list is indexed by city. An entry counts as a house only when houseOwned.x is above -1;
  // otherwise house_ is null and the card offers to buy one.
  house_ = city < houses.size() && houses[city]->houseOwned.x > -1 ? houses[city] : nullptr;
  // Setup may run again for the same card, and a handler left from before would make one tap act
  // twice.
  houseButton->onClick.RemoveAll();
  houseButton->onClick.Add([this] { OnTapped(); }, this);
  if (!house_) return ShowNoHouse();
  ShowIcon(*houseIcon, HouseIcon(house_->style));
  house_->isSelling ? ShowOffers() : ShowRenovations();
}

void HouseCardUIScript::Refresh() {
  // There is no house_ to read in this state. A house bought or put up for sale later shows only
  // after a new Setup.
  if (state_ == HouseCardState::NO_HOUSE) return;
  bool isOffer = state_ == HouseCardState::OFFER_WAIT || state_ == HouseCardState::OFFER_READY;
  isOffer ? ShowOffers() : ShowRenovations();
}

void HouseCardUIScript::Show(HouseCardState state, const std::string& text) {
  state_ = state;
  bool needsPlayer = state == HouseCardState::RENO_READY || state == HouseCardState::OFFER_READY;
  backgroundColor->SetImageColor(needsPlayer ? ImageColor::COLOR_GOLD : ImageColor::COLOR_F5F5F5);
  glowVFX->SetActive(needsPlayer);
  bool isOffer = state == HouseCardState::OFFER_WAIT || state == HouseCardState::OFFER_READY;
  // isOffer is tested first because house_ is null in the state NO_HOUSE.
  bool hasBuyer = isOffer && !house_->offers.empty();
  if (hasBuyer) familyAvatar->ShowAvatar(house_->offers[0]->iconCode);
  familyAvatar->SetActive(hasBuyer);
  houseIcon->SetActive(!hasBuyer);
  stateText->SetTextAndColor(text, needsPlayer ? ColorType::WhiteText : ColorType::StandardText);
}

void HouseCardUIScript::ShowNoHouse() {
  ShowIcon(*houseIcon, HouseIcon("Ranch_black"));
  Show(HouseCardState::NO_HOUSE, GameText("buyNow"));
}

// Jobs to collect, or else how many contractors are free.
void HouseCardUIScript::ShowRenovations() {
  int busy = 0, ready = 0;
  for (const JobPtr& job : house_->workers) {
    // A deadline of 0 marks a contractor without a job. A finished job still keeps its contractor
    // busy: of 3 with one running and one finished, the card reports the 1 finished; with two
    // running it reports 1 of 3 free.
    if (job->deadline == 0) continue;
    ++busy;
    if (job->deadline < GameClock::Now()) ++ready;
  }
  if (ready > 0) {
    const char* key = ready == 1 ? "completedSingularJobsMapLabel" : "completedPluralJobsMapLabel";
    return Show(HouseCardState::RENO_READY, GameText(key, ready));
  }
  int total = PlayerProgress::GetTotalWorkersCount();
  // The count of free contractors never drops below 0, even if more are busy than the total says.
  Show(HouseCardState::RENO_WAIT, GameText("contractorsFreeMapLabel", std::max(total - busy, 0), total));
}

void HouseCardUIScript::ShowOffers() {
  // Any status other than PreWar means there is something to collect, whatever the release time
  // is.
  if (house_->biddingWarCurrentStatus != HouseDataInstance::HouseBiddingWarStatus::PreWar)
    return Show(HouseCardState::OFFER_READY, GameText("collect"));
  uint64_t release = house_->offerSchedule.offerReleaseTime, now = GameClock::Now();
  Show(HouseCardState::OFFER_WAIT, GameUtility::FormatTime(release > now ? release - now : 0));
}

void HouseCardUIScript::OnTapped() const {
  auto* map = OverworldManagerScript::S();
  if (map->UnlockingCity()) return;
  PlaySound_Select();
  if (house_)
    return map->GoToHouse(static_cast<int>(house_->houseOwned.x), static_cast<int>(house_->houseOwned.y),
                          cityId_);
  auto* city = NeighborhoodManagerScript::S();
  // In the city where the player already is, the camera flies to an open house; from elsewhere the
  // map travels there first.
  if (city && cityId_ == Place::CityID()) return city->FlyToNextOpenHouse();
  map->GoToNeighborhood(cityId_);
}

}  // namespace casmora
