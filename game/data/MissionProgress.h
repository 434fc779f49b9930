/*
 * Carries mission progress between memory and JSON. MissionProgress holds a daily and a weekly set
 * of the same type, and each set holds its missions in order. Reading forgives errors level by
 * level: a mission that can't be read turns into a default one inside its set.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

struct DailyMissionProgress {
  std::string id;
  bool unclaimed = false;
  bool completed = false;
  int citySelect = -1;  // any
  int target = 0;
  int progress = 0;
  std::string skill;

  template <typename Members>
  void List(Members& members) {
    members("id", id);
    members.AsText("unclaimed", unclaimed);
    members.AsText("completed", completed);
    members.AsText("citySelect", citySelect);
    members.AsText("target", target);
    members.AsText("progress", progress);
    members("skill", skill);
  }
};

// The missions of a day or a week.
struct DailyMission {
  uint64_t deadline = 0;
  int rerollCount = 0;
  std::vector<DailyMissionProgress>
      dailyMissionProgress;  // a mission's place in here is its number for the server

  template <typename Members>
  void List(Members& members) {
    members.AsText("deadline", deadline);
    members("rerollCount", rerollCount);
    if constexpr (Members::reads) {
      // A broken mission still gets an entry, because leaving it out would shift the numbers of
      // those after it. Of three missions with the second unreadable, the third stays at index 2.
      // The loop appends without clearing, so it counts on starting with an empty list.
      for (const JSONObject& mission : members.object.Objects("dailies")) {
        dailyMissionProgress.push_back(
            TryReadRecord<DailyMissionProgress>(mission).value_or(DailyMissionProgress()));
      }
    } else {
      members("dailies", dailyMissionProgress);
    }
  }
};

struct MissionProgress {
  int tierUnlocked = 0;
  std::vector<std::string> unclaimed;
  std::vector<std::string> currentLinearTypes;
  std::vector<std::string> finishedLinearTypes;
  DailyMission dailyMission;
  DailyMission weeklyMission;

  template <typename Members>
  void List(Members& members) {
    members.AsText("tier", tierUnlocked);
    members("unclaimed", unclaimed);
    members("linearCurrent", currentLinearTypes);
    members("linearDone", finishedLinearTypes);
    ListSet(members, "dailyMission", dailyMission);
    // The stored name is plural although the field is not. Keep it as it is, or weekly sets
    // written before would no longer be found.
    ListSet(members, "weeklyMissions", weeklyMission);
  }

 private:
  // An unreadable set is an empty one; the rest of the progress stays.
  template <typename Members>
  static void ListSet(Members& members, const char* name, DailyMission& set) {
    if constexpr (Members::reads) {
      // The whole set is replaced, so nothing it held before the read is left, even when the read
      // fails.
      set = TryReadRecord<DailyMission>(members.object.Object(name)).value_or(DailyMission());
    } else {
      members(name, set);
    }
  }
};

}  // namespace casmora
