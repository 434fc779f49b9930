/*
 * Runs the panel that offers ways to end a running job early: hearts, an advert, a mini game or
 * the ravurer. JobTimers opens it for a slot through rushOpened, Setup decides which ways are
 * offered, and OnUpdate keeps cost and adverts current until the job is finished or gone. The
 * state is little more than the slot index; the job is looked up anew through Job each time. The
 * taps hand over to the managers and close the panel, but an advert pays later, through
 * OnAdRewarded, when the panel may long be closed.
 */
#include "renovation/ui/RenovationRushUIScript.h"

#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "data/HouseData.h"
#include "data/Template.h"
#include "house/GameManagerScript.h"
#include "hub/AudioManager.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "minigames/MiniGamesManager.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"
#include "store/AdvertisementManager.h"

namespace casmora {

DESCRIBE(RenovationRushUIScript) {
  using Panel = RenovationRushUIScript;
  Field("panel", &Panel::panel);
  Field("bloodButton", &Panel::bloodButton);
  Field("videoButton", &Panel::videoButton);
  Field("miniGameButton", &Panel::miniGameButton);
  Field("ravurerButton", &Panel::ravurerButton);
  Field("bloodCostText", &Panel::bloodCostText);
  Field("miniGameCostText", &Panel::miniGameCostText);
  Field("videoTimeReduction", &Panel::videoTimeReduction);
  Action("OnHeartsButtonTapped", &Panel::OnHeartsButtonTapped);
  Action("OnVideoButtonTapped", &Panel::OnVideoButtonTapped);
  Action("OnMiniGameButtonTapped", &Panel::OnMiniGameButtonTapped);
  Action("OnRavurerButtonTapped", &Panel::OnRavurerButtonTapped);
}

namespace {

using AdEvent = AdvertisementManager::AdEvent;

ManagerScript& Hub() {
  return *ManagerScript::S();
}

}  // namespace

void RenovationRushUIScript::OnStart() {
  panel->SetActive(false);
  JobTimers& timers = *GameManagerScript::S()->timers;
  timers.rushOpened.Add([this](int slot) { Setup(slot); }, this);
  timers.rushClosed.Add([this] { panel->SetActive(false); }, this);
  Hub().advertisementManager->AdEventSystem.StartListening(AdEvent::AdRewarded, this,
                                                           &RenovationRushUIScript::OnAdRewarded);
}

// The hub may be gone before this panel when the game shuts down, so it is tested here, unlike in
// Hub().
void RenovationRushUIScript::OnDestroy() {
  if (auto* hub = ManagerScript::S())
    hub->advertisementManager->AdEventSystem.StopListening(AdEvent::AdRewarded, this,
                                                           &RenovationRushUIScript::OnAdRewarded);
}

// Null without a house, for a slot outside the list of workers, or when that slot holds no job.
// The initial index of -1 is caught here as well.
JobPtr RenovationRushUIScript::Job() const {
  HousePtr house = Hub().PresentHouse();
  const bool isThere = house && index >= 0 && index < static_cast<int>(house->workers.size());
  return isThere ? house->workers[static_cast<size_t>(index)] : nullptr;
}

// Needs a present house. When the layout or the job's collection isn't found, the skill is empty,
// and Setup passes that on to HasGameFor.
std::string RenovationRushUIScript::SkillOf(const RenovationInProgress& job) const {
  auto layout = Hub().Load(Hub().PresentHouse()->houseTemplate);
  auto info = layout ? GameUtility::RetrieveCollectionInfo(job, *layout) : std::nullopt;
  return info ? GameUtility::SkillOf(info->abilityID) : "";
}

void RenovationRushUIScript::Setup(int slot) {
  index = slot;
  JobPtr job = Job();
  if (!job) return;
  const MiniGamesManager& games = *Hub().miniGamesManager;
  // A job that was rushed already gets no mini game, nor does one whose skill has none.
  miniGameButton->SetActive(!job->isRushed && Hub().IsFeatureUnlocked(GameConstants::Feature::dailyGifts) &&
                            MiniGamesManager::HasGameFor(SkillOf(*job)));
  // With three tickets it reads "1 / 3": the price, then what the player has.
  miniGameCostText->SetText(games.HasInfiniteTickets() ? "∞"
                                                       : fmt::format("1 / {}", Hub().balances->Tickets()));
  ravurerButton->SetActive(Hub().profileManager->profile.ravurerRushAvailable);
  // Filled in before the panel appears, so that it doesn't show the numbers of the last job.
  Refresh();
  panel->SetActive(true);
}

// Uses the job without a test, so whoever calls it must have found one first, as Setup and
// OnUpdate do.
void RenovationRushUIScript::Refresh() {
  JobPtr job = Job();
  // Worked out on every frame while the panel is open, since the price depends on the deadline.
  bloodCostText->SetText(
      std::to_string(Hub().appraiseManager->GetRenoBlood(job->deadline, job->Multiplier())));
  const AdvertisementManager& adverts = *Hub().advertisementManager;
  videoButton->SetInteractable(!adverts.IsWatchingAd && !adverts.AdCapReached(index));
  videoTimeReduction->SetText(fmt::format("{} / {}", adverts.GetNumAdsLeftToWatch(index),
                                          AdvertisementManager::MAX_NUM_AD_PER_RENOVATION));
}

void RenovationRushUIScript::OnUpdate() {
  if (!panel->IsActiveSelf()) return;
  JobPtr job = Job();
  // The job can end by itself while the panel is open. Leaving here also keeps Refresh from a null
  // job.
  if (!job || Hub().renovationManager->IsFinished(index)) return Close();
  Refresh();
}

void RenovationRushUIScript::Close() {
  // Goes through the timers instead of hiding the panel directly; the listener on rushClosed does
  // that.
  GameManagerScript::S()->timers->HideRenovationRushUI();
}

// ---- The ways

void RenovationRushUIScript::OnHeartsButtonTapped() {
  // The fanfare plays only if the rush went through, but the panel closes either way.
  if (Hub().renovationManager->RushRenovation(index))
    AudioManager::Play(AudioManager::UISoundType::FANFARE_GENERIC_02);
  Close();
}

void RenovationRushUIScript::OnVideoButtonTapped() {
  AdvertisementManager& adverts = *Hub().advertisementManager;
  // The slot must be set before the advert starts, because the panel closes at once and may open
  // for another job meanwhile.
  adverts.Index = index;
  adverts.WatchAd(GameConstants::RewardType::RENOVATION);
  Close();
}

void RenovationRushUIScript::OnAdRewarded(const EventParam& reward) {
  // The event is shared with the adverts for other rewards, which must not shorten a job.
  if (Hub().advertisementManager->RewardType != GameConstants::RewardType::RENOVATION) return;
  // The slot comes with the reward, as index may have moved on since the tap.
  index = reward.param2;
  // Counted on the job itself, and before the rush, which could finish it.
  if (JobPtr job = Job()) ++job->numRenoAdsWatched;
  Hub().renovationManager->AdRushRenovation(index, Hub().HouseLvl());
}

void RenovationRushUIScript::OnMiniGameButtonTapped() {
  // Taken before closing; the shared pointer keeps the job alive for SkillOf.
  JobPtr job = Job();
  Close();
  if (job) Hub().miniGamesManager->Play(Hub().PresentHouse(), index, SkillOf(*job));
}

void RenovationRushUIScript::OnRavurerButtonTapped() {
  Hub().renovationManager->RavurerRushRenovation(index);
  AudioManager::Play(AudioManager::UISoundType::FANFARE_GENERIC_02);
  Close();
}

}  // namespace casmora
