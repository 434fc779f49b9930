// Special events and the boards on which players compare themselves.
#pragma once
#include <algorithm>
#include <cstdint>
#include <limits>
#include <string>
#include <vector>

#include "core/GameQueries.h"
#include "data/PowerUp.h"
#include "data/Record.h"

namespace casmora {

// Records carry these through ByName, so their spelling matters there and not their order.
enum class EventType { profitLadderEvent, cloutLadderEvent, elbowGreaseEvent };

// What the rows of the event and global boards share. isExtraEntry is left out of List, so it is
// neither read nor written and stays false until code sets it.
struct LeaderboardEntry {
  std::string playerId;
  std::string username;
  std::string avatarName;
  bool isExtraEntry = false;  // a row that a screen added

  template <typename Members>
  void List(Members& members) {
    members("playerId", playerId);
    members("username", username);
    members("avatarName", avatarName);
  }
};

// List is a template and can't be virtual, so this one hides that of the base and must call it
// first. Without that call the row would lose its player, and PlayerIndex would find nobody.
struct EventLeaderboardEntry : LeaderboardEntry {
  int64_t eventProfit = 0;

  template <typename Members>
  void List(Members& members) {
    LeaderboardEntry::List(members);
    members.AsText("eventProfit", eventProfit);
  }
};

struct GlobalLeaderboardEntry : LeaderboardEntry {
  std::string city;
  int64_t overallProfit = 0;

  template <typename Members>
  void List(Members& members) {
    LeaderboardEntry::List(members);
    members("city", city);
    members.AsText("overallProfit", overallProfit);
  }
};

// Stands apart from LeaderboardEntry because its record has other names, "name" and "picture", and
// holds the profit as a plain member where the other boards use AsText. It still has a playerId,
// which PlayerIndex needs.
struct FriendLeaderboardEntry {
  std::string name;
  std::string picture;
  std::string city;
  int64_t overallProfit = 0;
  int64_t overallClout = 0;
  std::string playerId;

  template <typename Members>
  void List(Members& members) {
    members("name", name);
    members("picture", picture);
    members("city", city);
    members("overallProfit", overallProfit);
    members("overallClout", overallClout);
    members("playerId", playerId);
  }
};

// The player's own row, −1 when he is not on the board.
template <typename Entry>
int PlayerIndex(const std::vector<Entry>& board) {
  // Works for any row type with a playerId. It asks GameQueries who the player is, so that must be
  // able to answer whenever a board is read. Places count from 0.
  auto own = std::ranges::find(board, GameQueries::Get().playerId(), &Entry::playerId);
  return own == board.end() ? -1 : static_cast<int>(own - board.begin());
}

struct GlobalLeaderboard {
  std::vector<GlobalLeaderboardEntry> leaderboard;
  int playerIndex = -1;

  template <typename Members>
  void List(Members& members) {
    members("globalLeaderboard", leaderboard);
    // The index isn't part of the record: it is worked out on reading, after the board has been
    // filled. Code that changes the board later must set it anew.
    if constexpr (Members::reads) playerIndex = PlayerIndex(leaderboard);
  }
};

struct FriendLeaderboard {
  std::vector<FriendLeaderboardEntry> profitLeaderboard;
  std::vector<FriendLeaderboardEntry> cloutLeaderboard;  // the same friends, most clout first
  int profitLeaderboardPlayerIndex = -1;
  int cloutLeaderboardPlayerIndex = -1;

  template <typename Members>
  void List(Members& members) {
    members("friends", profitLeaderboard);
    if constexpr (Members::reads) {
      // The record holds one list, and the clout board is a sorted copy of it. The sort is stable,
      // so friends with equal clout keep their order from the profit list: A, B, C with clout 5,
      // 9, 5 become B, A, C. If the player is A, his index is 0 on the profit board and 1 on the
      // clout board, hence two searches, the second after the sort.
      cloutLeaderboard = profitLeaderboard;
      std::ranges::stable_sort(cloutLeaderboard, std::greater(), &FriendLeaderboardEntry::overallClout);
      profitLeaderboardPlayerIndex = PlayerIndex(profitLeaderboard);
      cloutLeaderboardPlayerIndex = PlayerIndex(cloutLeaderboard);
    }
  }
};

struct EventInstance {
  std::string specialEventId;
  EventType eventType = EventType::profitLadderEvent;
  uint64_t eventStartTime = 0;
  // Until a record gives an end, the event runs on without one, as its start of 0 lies before any
  // time.
  uint64_t eventEndTime = std::numeric_limits<uint64_t>::max();
  std::string eventStatus;

  template <typename Members>
  void List(Members& members) {
    members("specialEventId", specialEventId);
    members.ByName("eventType", eventType);
    members.AsText("eventStartTime", eventStartTime);
    members.AsText("eventEndTime", eventEndTime);
    members("status", eventStatus);
  }
};

struct MiniEventInstance : EventInstance {
  float eventEffect = 0;

  template <typename Members>
  void List(Members& members) {
    EventInstance::List(members);
    members("eventEffect", eventEffect);
  }
};

struct CollectibleReward {
  int hearts = 0;
  int capital = 0;
  int elbowGrease = 0;
  std::vector<PowerUp> powerUps;
  int numRewards = 0;  // currencies and power-ups together

  template <typename Members>
  void List(Members& members) {
    // Each member of the object counts as one reward, except "powerUps", which the 1 takes off
    // because its entries are added below. Hearts, capital and three power-ups make 3 - 1 + 3 = 5.
    // This relies on "powerUps" being in the object, even if empty, and on no members that aren't
    // rewards. A currency that is there with 0 counts too.
    if constexpr (Members::reads) numRewards = static_cast<int>(members.object.Count()) - 1;
    members.AsText("hearts", hearts);
    members.AsText("capital", capital);
    members.AsText("elbowgrease", elbowGrease);
    members("powerUps", powerUps);
    // Must come after powerUps has been read, or its size would still be 0.
    if constexpr (Members::reads) numRewards += static_cast<int>(powerUps.size());
  }
};

// How a finished event ended for the player.
struct EventReward {
  std::vector<EventLeaderboardEntry> finalLeaderboard;
  std::string status;
  std::string city;
  EventType eventType = EventType::profitLadderEvent;
  int64_t oldOverallProfit = 0;
  int64_t newOverallProfit = 0;
  int playerRank = 0;
  CollectibleReward collectibleReward;

  template <typename Members>
  void List(Members& members) {
    members.Readable("finalLeaderboard", finalLeaderboard, "LeaderboardEntry");
    members("status", status);
    members("city", city);
    members.ByName("eventType", eventType);
    members.AsText("oldOverallProfit", oldOverallProfit);
    members.AsText("newOverallProfit", newOverallProfit);
    members.AsText("playerRank", playerRank);
    members("collectibleReward", collectibleReward);
  }
};

// A ladder event as the player sees it: the event with his own standing and reward, and beside it
// the board he is on.
struct LadderEventInstance {
  struct Details : EventInstance {
    int eventProfit = 0;
    EventReward reward;
    std::string leaderboardStatus;
    int houseLvl = 0;

    template <typename Members>
    void List(Members& members) {
      EventInstance::List(members);
      members.AsText("eventProfit", eventProfit);
      // An event without a readable reward is still good, so a failure here gives an empty
      // EventReward instead of spoiling the whole record. The branch is chosen at compile time
      // because members.object is used on reading alone; writing takes the usual way.
      if constexpr (Members::reads) {
        reward = TryReadRecord<EventReward>(members.object.Object("reward")).value_or(EventReward());
      } else {
        members("reward", reward);
      }
      members("leaderboardStatus", leaderboardStatus);
      members("houseLvl", houseLvl);
    }
  };

  Details eventDetails;
  std::vector<EventLeaderboardEntry> playerLeaderboard;
  int playerIndex = -1;

  template <typename Members>
  void List(Members& members) {
    members("eventDetails", eventDetails);
    members("playerLeaderboard", playerLeaderboard);
    // Needs the board from the line above; -1 also covers an empty one.
    if constexpr (Members::reads) playerIndex = PlayerIndex(playerLeaderboard);
  }
};

}  // namespace casmora
