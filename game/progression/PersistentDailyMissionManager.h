#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "core/Singleton.h"
#include "progression/PersistentDailyMission.h"

namespace casmora {

// What the designers say of one of them.
struct PersistentDailyMissionTitleData {
  struct Reward {
    explicit Reward(const JSONObject& row);
    int Amount(int streak, int houseLevel) const;

    PersistentDailyMission::RewardType type = PersistentDailyMission::RewardType::capital;
    std::vector<std::vector<int>> amounts;  // by streak and house level; the last one serves all above
  };

  explicit PersistentDailyMissionTitleData(const JSONObject& row);
  int Quantity(int city) const;

  Reward reward;
  std::optional<Reward> secondaryReward;
  std::vector<int> quantities;  // by city
};

// Goals that come back every day. The server counts them.
class PersistentDailyMissionManager : public Singleton<PersistentDailyMissionManager> {
 public:
  using ID = PersistentDailyMission::ID;

  void ParseTitleDataJSON(const JSONObject& catalogue);
  void ParseServerJSON(const JSONObject& answer);  // changes nothing when the answer tells nothing of them

  // Does a mission that the player lacks only wait for the next day?
  static bool IsLinkedFeatureUnlocked(ID id);

  std::map<ID, PersistentDailyMissionTitleData> persistentDailyMissionsTitleData;
  std::map<ID, PersistentDailyMission> persistentDailyMissions;
  uint64_t deadline = 0;
  int streak = 0;
};

}  // namespace casmora
