#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "core/Singleton.h"

namespace casmora {

struct PersistentDailyMission {
  enum class ID {
    DLY00001,
    DLY00002,
    DLY00003,
    DLY00004,
    DLY00005,
    DLY00006,
    DLY00007,
    DLY00008,
    DLY00009,
    DLY00010,
    DLY00011,
    DLY99999,  // all the others
  };
  enum class RewardType { capital, hearts, elbowgrease, reputationPoints };

  ID id = ID::DLY00001;
  bool unclaimed = false, completed = false;
  int target = 0, progress = 0;
  RewardType rewardType = RewardType::capital;
  int rewardAmount = 0;

  template <typename Members>
  void List(Members& members) {
    members.ByName("id", id);
    members("unclaimed", unclaimed);
    members("completed", completed);
    members("target", target);
    members("progress", progress);
    members.ByName("rewardType", rewardType);
    members("rewardAmount", rewardAmount);
  }
};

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
