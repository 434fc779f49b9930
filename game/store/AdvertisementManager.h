#pragma once
#include "core/EventSystem.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"

namespace casmora {

// Adverts that the player watches for a reward. Whoever asks for one grants its reward, on AdRewarded.
class AdvertisementManager : public Component {
 public:
  static constexpr int MAX_NUM_AD_PER_RENOVATION = 4, MAX_NUM_AD_PER_LISTING = 6;
  static constexpr int kNothing = -1, kOffers = -2;

  enum class AdEvent {
    ResetAdGameData,  // param4: the reward type was cleared
    AdRewarded,       // param2: the index
  };

  void Init();

  bool WatchAd(GameConstants::RewardType type);  // false, and he is told, when there is none
  bool IsRewardedAdReady() const;
  bool AdCapReached(int renovationIndex) const;
  int GetNumAdsLeftToWatch(int renovationIndex) const;

  CMEventSystem::EventSystemWithParam<AdEvent, EventParam> AdEventSystem;
  GameConstants::RewardType RewardType = GameConstants::RewardType::NONE;
  int Index = kNothing;  // the contractor's slot that it concerns, or kOffers for those of the house
  bool IsWatchingAd = false;

 protected:
  void OnApplicationPause(bool paused) override;

 private:
  void LoadRewardedAd();
  void Close();
  void GiveAdWatchReward();
  void AdWatchError();
  void ResetAdGameData(bool resetRewardType);
  Task LoadLater();

  bool isInit_ = false, earnedReward_ = false;
  int retries_ = 0;  // since the last advert came
};

}  // namespace casmora
