/*
 * Keeps the login bonus programmes, with what each pays and how far the player has come, and
 * chooses the active one. SetupTitleData takes the rewards and times, SetupUserData the player's
 * counts, and both write into loginBonusData_ under the same type. Title data has to come first,
 * because SetupUserData ends in ChooseActive, which caps the counts by the number of rewards.
 * Collecting goes through the server; its answer raises the count, pays the reward and may have
 * everything fetched again.
 */
#include "progression/LoginBonusManager.h"

#include <algorithm>

#include "backend/operations/Reward.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Record.h"
#include "liveops/NotificationManager.h"
#include "progression/Rewards.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

void LoginBonusManager::SetupTitleData(const JSONObject& programmes) {
  for (const std::string& name : programmes.Names()) {
    auto type = ParseEnum<LoginBonusType>(name);
    if (!type) continue;
    JSONObject programme = programmes.Object(name);
    LoginBonusData& data = loginBonusData_[*type];
    // The same programme can arrive again through CheckAndUpdateLoginBonus, and without this its
    // days would be listed twice.
    data.rewards.clear();
    for (const JSONObject& reward : programme.Objects("rewards"))
      data.rewards.push_back(ReadRecord<RewardTitleData>(reward));
    data.endTime = programme.Get<uint64_t>("endTime");
    data.dailyResetTime = programme.Get<uint64_t>("dailyResetTime");
  }
}

void LoginBonusManager::SetupUserData(const JSONObject& userData) {
  // Only a programme with a known name sets this again, so data without one leaves no bonus
  // active.
  userDataExists_ = false;
  for (const std::string& name : userData.Names()) {
    auto type = ParseEnum<LoginBonusType>(name);
    if (!type) continue;
    userDataExists_ = true;
    JSONObject state = userData.Object(name);
    LoginBonusData& data = loginBonusData_[*type];
    data.unlocked = state.Get<int>("unlocked");
    data.collected = state.Get<int>("collected");
    data.lastUnlockLogin = state.Get<uint64_t>("lastUnlockLogin");
    data.lastCollectedLogin = state.Get<uint64_t>("lastCollectedLogin");
    data.city = state.Get<int>("city");
  }
  ChooseActive();
}

// New players finish their own programme first.
void LoginBonusManager::ChooseActive() {
  if (!userDataExists_) {
    activeLoginBonusType = LoginBonusType::none;
    return;
  }
  const LoginBonusData* fresh = Find(LoginBonusType::newPlayer);
  int days = fresh ? static_cast<int>(fresh->rewards.size()) : 0;
  // With 7 rewards the new player's programme is finished at 7 collected, but the weekly one must
  // have a day unlocked too; until then the finished one stays active. If the new player's rewards
  // are unknown, his counts are 0 and the weekly one is chosen.
  bool isFinished =
      GetCollectedCount(LoginBonusType::newPlayer) >= days && GetUnlockedCount(LoginBonusType::weekly) > 0;
  bool isWeekly = GetUnlockedCount(LoginBonusType::newPlayer) < 1 || isFinished;
  activeLoginBonusType = isWeekly ? LoginBonusType::weekly : LoginBonusType::newPlayer;
}

void LoginBonusManager::CheckAndUpdateLoginBonus() {
  CloudStorageDataManager::CM_CheckAndUpdateLoginBonus(WhileAlive(this, [this](const JSONObject& answer) {
    if (answer.Has("titleDataLoginBonus")) SetupTitleData(answer.Object("titleDataLoginBonus"));
    if (answer.Has("userDataLoginBonus")) SetupUserData(answer.Object("userDataLoginBonus"));
    LoginBonusEventSystem.TriggerEvent(LoginBonusEvent::DataUpdated);
  }));
}

// Both functions must be set, as they are called without a test. When collected runs, the reward
// has already been counted and paid.
void LoginBonusManager::CollectLoginBonusReward(LoginBonusType type, Vector2 rewardPosition,
                                                std::function<void(const JSONObject& reward)> collected,
                                                std::function<void()> failed) {
  auto take = [this, type, rewardPosition, collected = std::move(collected)](const JSONObject& answer) {
    TakeCollected(type, rewardPosition, answer);
    collected(answer.Object("returnReward"));
  };
  CloudStorageDataManager::CM_CollectLoginBonusReward(std::string(EnumName(type)), WhileAlive(this, take),
                                                      [failed](const std::string&) { failed(); });
}

void LoginBonusManager::TakeCollected(LoginBonusType type, Vector2 rewardPosition, const JSONObject& answer) {
  const JSONObject reward = answer.Object("returnReward");
  if (reward.Count() > 0) ++loginBonusData_[type].collected;  // else the server had paid it before
  CollectReward(reward, rewardPosition);
  // Comes after the count is raised, since the count tells whether this was the last day.
  if (type == LoginBonusType::weekly) RemindOfNextDay();
  if (!answer.Get<bool>("loginBonusTypeChanged")) return;
  CheckAndUpdateLoginBonus();
  Hud::EnqueueAction([] { Hud::Open(HudMenu::LoginBonus, LoginBonusView{.showConfetti = true}); });
}

// After the last day the next one is that of a new week.
void LoginBonusManager::RemindOfNextDay() {
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  // The old reminder goes first, and it stays away if the next time has already passed.
  notifications->Cancel(NotificationID::LoginBonusReminder);
  const LoginBonusData& data = loginBonusData_[LoginBonusType::weekly];
  bool isLast = data.collected == static_cast<int>(data.rewards.size());
  // With 7 rewards, the third collected day leads to dailyResetTime and the seventh to endTime.
  uint64_t next = isLast ? data.endTime : data.dailyResetTime, now = GameClock::Now();
  if (next > now) notifications->ScheduleLocalNotification(NotificationID::LoginBonusReminder, next - now);
}

const LoginBonusManager::LoginBonusData* LoginBonusManager::Find(LoginBonusType type) const {
  // A search and not [], which would add an empty programme for a type that has none; null tells
  // the callers so.
  auto data = loginBonusData_.find(type);
  return data == loginBonusData_.end() ? nullptr : &data->second;
}

int LoginBonusManager::GetUnlockedCount(LoginBonusType type) const {
  const LoginBonusData* data = Find(type);
  // Held to the rewards known here: 9 unlocked with 7 rewards gives 7, and without title data it
  // gives 0.
  return data ? std::min(data->unlocked, static_cast<int>(data->rewards.size())) : 0;
}

int LoginBonusManager::GetCollectedCount(LoginBonusType type) const {
  const LoginBonusData* data = Find(type);
  return data ? std::min(data->collected, static_cast<int>(data->rewards.size())) : 0;
}

bool LoginBonusManager::NewUnlockedRewardExists(LoginBonusType type) const {
  const LoginBonusData* data = Find(type);
  // Asks for an unlocked day not yet collected and for a reward to go with it. With 7 rewards, 3
  // collected of 4 unlocked is true, but 7 of 8 is false.
  return data && data->collected < data->unlocked && data->collected < static_cast<int>(data->rewards.size());
}

}  // namespace casmora
