/*
 * Loads and shows rewarded adverts through the platform layer and pays the player for those
 * watched to the point of reward. Init comes first, because the outcome of an advert arrives only
 * through the listeners it sets. An earned reward is merely noted; the closing of the advert pays
 * it and loads the next one. Failures show a dialog and load again, and failed loads are retried
 * after a pause. Other code follows all this through IsWatchingAd, RewardType and the events of
 * AdEventSystem.
 */
#include "store/AdvertisementManager.h"

#include "backend/GDPRManager.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/platform/Outside.h"
#include "hub/AudioManager.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

constexpr int kQuickRetries = 6;
constexpr float kQuickly = 3, kSlowly = 10;  // seconds until the next try

JSONObject Unit() {
  return {{"unit", GameConstants::Setting("REWARDED_ADVERT_UNIT")}};
}

void PauseSounds(bool pause) {
  if (auto* audio = AudioManager::S()) audio->PauseSounds(pause);
}

void Report(const char* step) {
  Analytics::SendNamedEvent("Core_Gameplay/rewardedVideos",
                            {{"adnetwork", "mediation"}, {"rewardedVideoType", step}});
}

// Gives 0 without a house or for a slot beyond its workers. A negative slot must be kept out by
// the caller, as it would turn into a huge index.
int WatchedFor(int slot) {
  HousePtr house = Place::PresentHouse();
  if (!house || slot >= static_cast<int>(house->workers.size())) return 0;
  return house->workers[static_cast<size_t>(slot)]->numRenoAdsWatched;
}

}  // namespace

void AdvertisementManager::Init() {
  // A second call does nothing, so no news is heard twice.
  if (std::exchange(isInit_, true)) return;
  Outside::Listen(
      News::AdvertEarned, [this](const JSONObject&) { earnedReward_ = true; }, this);
  Outside::Listen(
      News::AdvertClosed, [this](const JSONObject&) { Close(); }, this);
  Outside::Listen(
      News::AdvertFailed, [this](const JSONObject&) { AdWatchError(); }, this);
  Outside::Listen(
      News::AdvertPaid,
      [](const JSONObject& paid) {
        Analytics::SendAttributionEvent("ad_revenue", {{"network", paid.Text("network")},
                                                       {"currency", paid.Text("currency")},
                                                       {"millionths", paid.Text("value")}});
      },
      this);
  Outside::Ask(
      Service::StartAdverts, {{"consent", GDPRManager::IsLatestPrivacyPolicyAccepted()}},
      [this](const JSONObject&) { StartTask(LoadLater()); }, this);
}

void AdvertisementManager::LoadRewardedAd() {
  Outside::Ask(
      Service::LoadAdvert, Unit(),
      [this](const JSONObject& answer) {
        ResetAdGameData(false);
        if (!answer.Has("error")) {
          retries_ = 0;
          return;
        }
        ++retries_;
        StartTask(LoadLater());
      },
      this);
}

Task AdvertisementManager::LoadLater() {
  // The sixth failure in a row still waits 3 seconds, the seventh 10. A load that succeeds starts
  // the count anew.
  float delay = retries_ > kQuickRetries ? kSlowly : kQuickly;
  co_await UnscaledSeconds(delay);
  LoadRewardedAd();
}

bool AdvertisementManager::IsRewardedAdReady() const {
  return Outside::Read(Service::IsAdvertReady, Unit()).Get<bool>("ready");
}

bool AdvertisementManager::WatchAd(GameConstants::RewardType type) {
  // Set before the check for an advert, since AdWatchError resets both fields when none is ready.
  IsWatchingAd = true;
  RewardType = type;
  Report("request");
  if (!IsRewardedAdReady()) {
    AdWatchError();
    return false;
  }
  PauseSounds(true);
  Outside::Ask(Service::ShowAdvert, Unit());
  Report("fulfilled");
  return true;
}

void AdvertisementManager::Close() {
  // The flag is cleared as it is read, so one earned reward is paid once and can't count for the
  // next advert.
  if (std::exchange(earnedReward_, false)) GiveAdWatchReward();
  ResetAdGameData(false);
  LoadRewardedAd();
}

void AdvertisementManager::GiveAdWatchReward() {
  ++PlayerProfile().numTotalAdsWatched;
  // Raised before the reset below, so listeners still find the RewardType they are to pay.
  AdEventSystem.TriggerEvent(AdEvent::AdRewarded, {.param2 = Index});
  Report("watched");
  ResetAdGameData(true);
}

void AdvertisementManager::AdWatchError() {
  ResetAdGameData(true);
  Dialogs::ShowDialog(DialogType::Error, GameText("adNotAvailableDescription"),
                      GuidePanelAdditionalAction::noAds);
  LoadRewardedAd();
}

// With false the RewardType outlives the reset, so a load or a return to the game does not forget
// what the advert was for.
void AdvertisementManager::ResetAdGameData(bool resetRewardType) {
  IsWatchingAd = false;
  PauseSounds(false);
  if (resetRewardType) RewardType = GameConstants::RewardType::NONE;
  AdEventSystem.TriggerEvent(AdEvent::ResetAdGameData, {.param4 = resetRewardType});
}

bool AdvertisementManager::AdCapReached(int renovationIndex) const {
  // Offers are counted by house, renovations by slot. Without a house the cap for offers is not
  // reached.
  if (renovationIndex == kOffers) {
    HousePtr house = Place::PresentHouse();
    return house && house->numOfferAdsWatched >= MAX_NUM_AD_PER_LISTING;
  }
  return GetNumAdsLeftToWatch(renovationIndex) <= 0;
}

int AdvertisementManager::GetNumAdsLeftToWatch(int renovationIndex) const {
  // A negative index counts as nothing watched and gives the full allowance.
  return MAX_NUM_AD_PER_RENOVATION - (renovationIndex < 0 ? 0 : WatchedFor(renovationIndex));
}

void AdvertisementManager::OnApplicationPause(bool paused) {
  // Only the return to the game matters, and before Init there is nothing to reset or load.
  if (paused || !isInit_) return;
  ResetAdGameData(false);
  if (!IsRewardedAdReady()) LoadRewardedAd();
}

}  // namespace casmora
