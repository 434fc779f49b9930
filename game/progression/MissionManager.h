#pragma once
#include <set>
#include <string>
#include <vector>

#include "data/MissionProgress.h"

namespace casmora {

struct MissionCityMultiplierRow {
  std::string id;
  float quantityMultiplier = 0, materialMultiplier = 0, cityBasedMultiplier = 0;

  template <typename Members>
  void List(Members& members) {
    members("id", id);
    members("quantityMultiplier", quantityMultiplier);
    members("materialMultiplier", materialMultiplier);
    members("cityBasedMultiplier", cityBasedMultiplier);
  }
};

// The missions of the player.
class MissionManager : public Component {
 public:
  enum class Triggers {
    undefined,
    buyHouse,
    renovation,  // with the level that was reached and the ability that was needed
    sellHouse,
    clearProblems,
    clearNeedsImprovements,
    clearStaging,
  };

  void Setup() {}  // builds the missions from the progress; the player has none yet
  void CheckMissionProgress(Triggers, const std::string& = "", int = 0, int = 0) {}
  // True when the mission is new.
  bool GenerateTutorialMission(const std::string&) { return false; }

  MissionProgress missionProgress;
  std::vector<MissionCityMultiplierRow> missionCityMultipliers;
  std::set<std::string> activeMissionLandmarks;  // which a mission sends the player to
};

}  // namespace casmora
