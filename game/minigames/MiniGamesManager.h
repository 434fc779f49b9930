#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

enum class MiniGameType { none, paintMixing, carpentry, concentration, landscaping, circuit, jigsaw };

// What the player has reached in one of the games.
struct MiniGameData {
  int tutorial = 0;  // lessons done
  int tier = 0;
  int highestScore = 0, highestAchievementScore = 0;
  int playCount = 0;

  template <typename Members>
  void List(Members& members) {
    members("tutorial", tutorial);
    members("tier", tier);
    members("highestScore", highestScore);
    members("highestAchievementScore", highestAchievementScore);
    members("playCount", playCount);
  }
};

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

// The player's tickets for the mini-games, and how far he is in each.
class MiniGamesManager : public Component {
 public:
  void SetupTitleData(const JSONObject& miniGameData);
  void SetupMiniGamesData(const JSONObject& miniGameData);                     // the player's
  int MaxDailyTicketCount() const;                                             // one for each contractor
  std::vector<MiniGameTicketData> GetMiniGameTicketsData(int houseLvl) const;  // the packs for sale

  std::map<MiniGameType, MiniGameData> MiniGames;
  MiniGameType LastMiniGameType = MiniGameType::none;  // of the job that was started last

 private:
  std::vector<std::vector<MiniGameTicketData>> tickets_;  // by house level
};

}  // namespace casmora
