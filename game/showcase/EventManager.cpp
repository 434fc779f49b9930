#include "showcase/EventManager.h"

#include "backend/operations/UserData.h"
#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GlobalEventSystem.h"
#include "core/WhileAlive.h"

namespace casmora {

void EventManager::SetupTitleData(const JSONObject& specialEvents) {
  powerUpRarities_.clear();
  JSONObject rarities = specialEvents.Object("powerUpRarities");
  for (const std::string& rank : rarities.Names()) {
    if (auto number = ParseNumber<int>(rank))
      powerUpRarities_[*number] = rarities.Get<std::vector<std::string>>(rank);
  }
  heartsRewards_ = specialEvents.Object("rewards");
}

std::vector<std::string> EventManager::GetPowerUpRarities(int ranking) const {
  if (powerUpRarities_.empty()) return {};
  auto own = ranking < 1 ? powerUpRarities_.end() : powerUpRarities_.find(ranking);
  return own == powerUpRarities_.end() ? powerUpRarities_.rbegin()->second : own->second;
}

int EventManager::GetHeartsRewards(int houseLvl, int ranking) const {
  JSONObject city = heartsRewards_.Object(Cities::cityNameIds.at(static_cast<size_t>(houseLvl)));
  std::string rank = std::to_string(ranking);
  return city.Object(city.Has(rank) ? rank : "default").Get<int>("hearts");
}

void EventManager::CheckEvents(bool) {
  CloudStorageDataManager::CM_CheckEvents(WhileAlive(this, [this](const JSONObject& answer) {
    activeEvent = TryReadRecord<LadderEventInstance>(answer.Object("specialEvents"), "LadderEventInstance");
    if (answer.Get<bool>("newEvent")) Raise(Events::NewEvent);
    CheckMiniEvents();
  }));
}

void EventManager::CheckMiniEvents() {
  CloudStorageDataManager::CM_GetMiniEvents(WhileAlive(this, [this](const JSONObject& answer) {
    activeMiniEvent = TryReadRecord<MiniEventInstance>(answer.Object("miniEvent"), "MiniEventInstance");
    if (answer.Get<bool>("newEvent")) Raise(Events::NewMiniEvent);
  }));
}

void EventManager::GetAllGlobalLeaderboards() {
  CloudStorageDataManager::CM_GetAllGlobalLeaderboards(WhileAlive(this, [this](const JSONObject& answer) {
    for (const std::string& name : answer.Names()) {
      auto type = ParseEnum<EventType>(name);
      if (type) globalLeaderboards[*type] = ReadRecord<GlobalLeaderboard>(answer.Object(name));
    }
    leaderboardsChanged.Raise();
  }));
}

void EventManager::GetFriendsLeaderboard(const std::string& facebookToken) {
  CloudStorageDataManager::CM_GetFriendsLeaderboard(
      facebookToken, WhileAlive(this, [this](const JSONObject& answer) {
        friendLeaderboard = TryReadRecord<FriendLeaderboard>(answer, "FriendLeaderboard");
        leaderboardsChanged.Raise();
      }));
}

}  // namespace casmora
