#pragma once
#include <cstdint>
#include <vector>

#include "liveops/NotificationTable.h"

namespace casmora {

// Tells a player who is away that jobs are finished: the first ones, about half of them, most, and all.
struct JobReminder {
  NotificationID id;
  int finishedJobs;
  uint64_t time;

  bool operator==(const JobReminder&) const = default;
};

std::vector<JobReminder> PlanJobReminders(std::vector<uint64_t> deadlines, uint64_t now);
void ScheduleJobReminders(std::vector<uint64_t> deadlines, uint64_t now);  // instead of those before
void UpdateJobReminders();                                                 // of all that are under way

}  // namespace casmora
