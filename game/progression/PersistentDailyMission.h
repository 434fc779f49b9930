/*
 * Holds the state of one daily goal as plain data, and names its fields once in List so that
 * generic code can walk over them by key.
 */
#pragma once

namespace casmora {

// A goal that comes back every day.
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
    // Both enums are listed by name, not number, so renaming an enumerator changes what the data
    // has to contain.
    members.ByName("id", id);
    members("unclaimed", unclaimed);
    members("completed", completed);
    members("target", target);
    members("progress", progress);
    members.ByName("rewardType", rewardType);
    members("rewardAmount", rewardAmount);
  }
};

}  // namespace casmora
