#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "data/HousePtr.h"
#include "minigames/MiniGameData.h"
#include "minigames/carpentry/BoardStack.h"
#include "minigames/frame/RushLevels.h"

namespace casmora {

struct MiniGameTicketData {
  int amount = 0;
  int64_t heartsCost = 0, bonus = 0;

  template <typename Members>
  void List(Members& members) {
    members("amount", amount);
    members("heartsCost", heartsCost);
    members("bonus", bonus);
  }
};

// The player's tickets for the mini-games, how far he is in each, and how the games are tuned.
class MiniGamesManager : public Component {
 public:
  void SetupTitleData(const JSONObject& miniGameData);
  void SetupMiniGamesData(const JSONObject& miniGameData);                     // the player's
  int MaxDailyTicketCount() const;                                             // one for each contractor
  std::vector<MiniGameTicketData> GetMiniGameTicketsData(int houseLvl) const;  // the packs for sale
  int GetMiniGameHighestAchievementScore(MiniGameType type) const;
  static MiniGameType GetMiniGameTypeFromSkillId(
      std::string_view skillId);  // the game that shortens its jobs

  static bool HasGameFor(std::string_view skillId);

  // No ticket is needed before the daily gifts are open, nor while a booster runs.
  bool HasInfiniteTickets() const;
  // Leaves the house for the game of a running job. False when it is over, and without a ticket, of which the
  // player has been told.
  bool Play(const HousePtr& house, int slot, const std::string& skillId);
  // Tells the server of a job that a game has shortened.
  void ReduceRenovationDeadline(const HousePtr& house, int slot, const std::string& skillId,
                                MiniGameType type, int tier, bool useTicket);

  std::map<MiniGameType, MiniGameData> MiniGames;
  MiniGameType LastMiniGameType = MiniGameType::none;  // of the job that was started last

  std::map<MiniGameType, std::vector<LevelShares>> TitleDataTimerReductions;  // by tier
  std::map<int, int> ConcentrationTimeBonuses, CircuitLevelDurations,
      JigsawLevelDurations;  // seconds by level
  BoardStack::Levels CarpentryLevels;

 private:
  std::vector<std::vector<MiniGameTicketData>> tickets_;  // by house level
};

}  // namespace casmora
