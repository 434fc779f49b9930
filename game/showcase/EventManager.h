#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/Events.h"
#include "engine/render/Texture.h"

namespace casmora {

// The special events, as the server runs them: a ladder on which players compete, beside it at times a mini
// event, and the boards on which players compare themselves.
class EventManager : public Component {
 public:
  static constexpr const char *NO_EVENT = "NO_EVENT", *WAITING_FOR_EVENT = "WAITING_FOR_EVENT",
                              *ACTIVE_EVENT = "ACTIVE_EVENT";
  static constexpr const char *NO_PROFIT = "NO_PROFIT", *NEED_PLAYERS = "NEED_PLAYERS",
                              *PLAYERS_SET = "PLAYERS_SET";  // the player's own place on the ladder
  static constexpr const char* REWARD_READY = "READY_TO_COLLECT";
  using Done = std::function<void()>;

  void SetupTitleData(const JSONObject& specialEvents);

  // Ask the server. What is new shows itself at once, or waits until the player opens the events.
  void CheckEvents(bool forceShowImmediately);
  void GetMiniEvents(bool forceShowImmediately);
  void JoinEvent(Done joined, Done failed);
  void CollectEventReward(Done collected);
  void ShowWaitingNews();

  // Sales, votes and showcases bring the ladder along. What they have earned on it is shown as soon as
  // somebody says that the player has time for it.
  void TakeSale(const JSONObject& answer, int64_t profit, bool isOwnHouse);
  void TakeClout(const JSONObject& answer, int64_t clout, bool isWorthShowing);
  void ShowEarned();

  void GetAllGlobalLeaderboards();
  void GetFriendsLeaderboard(const std::string& facebookToken);
  GlobalLeaderboard GetGlobalLeaderboard(EventType type) const;

  // What a rank wins. Ranks begin at 1.
  std::vector<std::string> GetPowerUpRarities(int ranking) const;
  int GetHeartsRewards(int houseLvl, int ranking) const;
  struct GiftBox {
    SpritePtr base, lid;
  };
  GiftBox GetGiftBoxSprites(int ranking) const;

  bool IsRunning(EventType type) const;
  float GreaseFactor() const;  // what the mini event makes of collected elbow grease
  bool IsRewardReady() const;

  std::optional<LadderEventInstance> activeEvent;
  std::optional<MiniEventInstance> activeMiniEvent;
  std::map<EventType, GlobalLeaderboard> globalLeaderboards;
  std::optional<FriendLeaderboard> friendLeaderboard;
  bool doneCheckingEvent = false, doneGettingLeaderboard = false;  // the last question is answered
  Event<> eventsChanged, leaderboardsChanged;

 protected:
  void OnUpdate() override;

 private:
  void TakeLadder(const JSONObject& answer);
  void ShowIcon() const;
  void TellOfReward(bool forceShowImmediately);
  void TellOfStart(EventType type, bool forceShowImmediately);
  void QueueReward();
  static void QueueStart(EventType type);

  std::map<int, std::vector<std::string>> powerUpRarities_;  // by rank
  JSONObject heartsRewards_;                                 // by city, then rank or "default"
  std::vector<EventType> waitingStarts_;                     // that the player hasn't seen yet
  bool isRewardWaiting_ = false;
  int64_t earned_ = 0;  // that he hasn't seen yet
  uint64_t nextCheck_ = 0;
};

}  // namespace casmora
