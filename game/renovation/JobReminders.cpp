/*
 * Plans local notifications for jobs that end while the player is away. PlanJobReminders turns the
 * deadlines into a list and changes nothing else; ScheduleJobReminders cancels the earlier ones
 * and schedules that list as delays from now.
 */
#include "renovation/JobReminders.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "liveops/NotificationManager.h"

namespace casmora {
namespace {

using enum NotificationID;

constexpr NotificationID kKinds[] = {RenovationFinished, RenovationFinishedSingular, SomeRenovationFinished,
                                     HalfRenovationFinished, MostRenovationFinished};

// After which share of the jobs the player hears of them; 0: not at all.
struct Shares {
  size_t jobs;  // from this many on
  float some, half, most;
};
// Sorted from many jobs to few, as the search takes the first row that fits. The last row fits
// even 0 jobs, so the search always finds one.
constexpr Shares kShares[] = {{11, 0.15f, 0.3f, 0.7f}, {5, 0.2f, 0.4f, 0}, {2, 0.25f, 0, 0}, {0, 0, 0, 0}};

}  // namespace

std::vector<JobReminder> PlanJobReminders(std::vector<uint64_t> deadlines, uint64_t now) {
  std::ranges::sort(deadlines);
  const size_t count = deadlines.size();
  const Shares& shares = *std::ranges::find_if(kShares, [&](const Shares& one) { return count >= one.jobs; });
  // With 12 jobs the shares give 2, 4 and 8; with 2 jobs 0.5 rounds to 0 and that reminder is
  // dropped.
  auto part = [&](float share) { return static_cast<int>(RoundHalfEven(static_cast<float>(count) * share)); };
  std::vector<JobReminder> reminders;
  // Largest number first: of two that fall on the same time, the one that tells of more jobs
  // stays.
  for (auto [id, jobs] : {std::pair{RenovationFinished, static_cast<int>(count)},
                          {MostRenovationFinished, part(shares.most)},
                          {HalfRenovationFinished, part(shares.half)},
                          {SomeRenovationFinished, part(shares.some)}}) {
    if (jobs < 1) continue;
    // In sorted deadlines the n-th is the moment when n jobs are finished.
    uint64_t time = deadlines[static_cast<size_t>(jobs) - 1];
    bool isTold = std::ranges::find(reminders, time, &JobReminder::time) != reminders.end();
    if (time > now && !isTold) reminders.push_back({jobs == 1 ? RenovationFinishedSingular : id, jobs, time});
  }
  return reminders;
}

void ScheduleJobReminders(std::vector<uint64_t> deadlines, uint64_t now) {
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  for (NotificationID id : kKinds) notifications->Cancel(id);
  for (const JobReminder& reminder : PlanJobReminders(std::move(deadlines), now))
    notifications->ScheduleLocalNotification(reminder.id, reminder.time - now, {reminder.finishedJobs});
}

}  // namespace casmora
