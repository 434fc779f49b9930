#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/Events.h"

namespace casmora {

// The special event that runs now, if any, and the boards on which players compare themselves.
class EventManager : public Component {
 public:
  static constexpr const char* ACTIVE_EVENT = "ACTIVE_EVENT";

  void SetupTitleData(const JSONObject& specialEvents);
  void CheckEvents(bool forceShow);  // asks the server

  void GetAllGlobalLeaderboards();
  void GetFriendsLeaderboard(const std::string& facebookToken);

  // What a rank wins. Ranks begin at 1.
  std::vector<std::string> GetPowerUpRarities(int ranking) const;
  int GetHeartsRewards(int houseLvl, int ranking) const;

  std::optional<LadderEventInstance> activeEvent;
  std::optional<MiniEventInstance> activeMiniEvent;
  std::map<EventType, GlobalLeaderboard> globalLeaderboards;
  std::optional<FriendLeaderboard> friendLeaderboard;
  Event<> leaderboardsChanged;

 private:
  void CheckMiniEvents();

  std::map<int, std::vector<std::string>> powerUpRarities_;  // by rank
  JSONObject heartsRewards_;                                 // by city, then rank or "default"
};

}  // namespace casmora
