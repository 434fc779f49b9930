#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "core/EventSystem.h"
#include "core/Singleton.h"
#include "data/ProgressionTables.h"

namespace casmora {

// A reward for each day that the player comes back.
class LoginBonusManager : public Singleton<LoginBonusManager> {
 public:
  enum class LoginBonusType { none, weekly, newPlayer };
  enum class LoginBonusEvent { DataUpdated };
  struct LoginBonusData {
    std::vector<RewardTitleData> rewards;  // by day
    uint64_t endTime = 0, dailyResetTime = 0;
    int unlocked = 0, collected = 0;  // days
    uint64_t lastUnlockLogin = 0, lastCollectedLogin = 0;
    int city = 0;
  };

  void SetupTitleData(const JSONObject& programmes);
  void SetupUserData(const JSONObject& userData);
  void CheckAndUpdateLoginBonus();  // asks the server, which unlocks the days
  // The next unlocked day. What it brings flies from the given point of the screen.
  void CollectLoginBonusReward(LoginBonusType type, Vector2 rewardPosition,
                               std::function<void(const JSONObject& reward)> collected,
                               std::function<void()> failed);

  const LoginBonusData& GetLoginBonusData(LoginBonusType type) { return loginBonusData_[type]; }
  int GetUnlockedCount(LoginBonusType type) const;
  int GetCollectedCount(LoginBonusType type) const;
  bool NewUnlockedRewardExists(LoginBonusType type) const;

  CMEventSystem::EventSystem<LoginBonusEvent> LoginBonusEventSystem;
  LoginBonusType activeLoginBonusType = LoginBonusType::none;

 private:
  const LoginBonusData* Find(LoginBonusType type) const;
  void ChooseActive();
  void TakeCollected(LoginBonusType type, Vector2 rewardPosition, const JSONObject& answer);
  void RemindOfNextDay();

  std::map<LoginBonusType, LoginBonusData> loginBonusData_;
  bool userDataExists_ = false;
};

}  // namespace casmora
