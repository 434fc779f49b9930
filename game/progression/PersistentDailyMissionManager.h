#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "core/Singleton.h"
#include "data/Record.h"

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
    DLY99999,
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

// Goals that come back every day. The server counts them.
class PersistentDailyMissionManager : public Singleton<PersistentDailyMissionManager> {
 public:
  void ParseTitleDataJSON(const JSONObject& catalogue) { titleData = catalogue; }
  void ParseServerJSON(const JSONObject& answer);  // changes nothing when the answer tells nothing of them

  JSONObject titleData;  // by mission: rewards and requirement
  std::map<PersistentDailyMission::ID, PersistentDailyMission> persistentDailyMissions;
  uint64_t deadline = 0;
  int streak = 0;
};

}  // namespace casmora
