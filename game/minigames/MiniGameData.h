#pragma once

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

}  // namespace casmora
