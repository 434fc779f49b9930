/*
 * Turns the state of an event into notifications on the device. Each function reads status and
 * times from the record it is given, schedules what still lies ahead and, for ladders, cancels
 * what no longer applies. It keeps no state of its own, so it can be called after each answer from
 * the server.
 */
#include "showcase/EventReminders.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "liveops/NotificationManager.h"
#include "showcase/EventManager.h"

namespace casmora {
namespace {

using GameConstants::HourMS;

// One set for each sort of ladder, so that the rules below are written once. Any ladder that isn't
// a profit ladder uses the clout set.
struct Kinds {
  NotificationID start, end, join, collect;
};
constexpr Kinds kProfit{NotificationID::EventStarted, NotificationID::EventAboutToEnd,
                        NotificationID::JoinEvent, NotificationID::CollectReward};
constexpr Kinds kClout{NotificationID::CloutEventStarted, NotificationID::CloutEventAboutToEnd,
                       NotificationID::JoinCloutEvent, NotificationID::CollectCloutEventReward};

// At a time of the server's clock; one that has passed is left out.
void Remind(NotificationID id, uint64_t time) {
  // The scheduler wants a delay, not a moment. The times are unsigned, so the comparison has to
  // come before the subtraction.
  auto* notifications = NotificationManager::Instance();
  const uint64_t now = GameClock::Now();
  if (notifications && time > now) notifications->ScheduleLocalNotification(id, time - now);
}

void Cancel(NotificationID id) {
  if (auto* notifications = NotificationManager::Instance()) notifications->Cancel(id);
}

}  // namespace

void RemindOfLadder(const LadderEventInstance& ladder) {
  const LadderEventInstance::Details& event = ladder.eventDetails;
  const uint64_t now = GameClock::Now();
  const bool isProfit = event.eventType == EventType::profitLadderEvent;
  const Kinds& kinds = isProfit ? kProfit : kClout;
  if (event.eventStatus == EventManager::WAITING_FOR_EVENT && event.eventStartTime > now) {
    Remind(kinds.start, event.eventStartTime);
    Remind(kinds.end, event.eventEndTime - HourMS);
    // A ladder yet to start has nothing to collect, unless a reward is still waiting.
    if (event.reward.status != EventManager::REWARD_READY) Cancel(kinds.collect);
  }
  if (event.eventStatus != EventManager::ACTIVE_EVENT || event.eventEndTime <= now) return;
  const uint64_t left = event.eventEndTime - now;
  // With 90 minutes left the player is called in 60, which leaves 30 to join; with 45 left the
  // call would come after the end, so there is none.
  if (event.leaderboardStatus == EventManager::NO_PROFIT && left > HourMS) Remind(kinds.join, now + HourMS);
  if (event.leaderboardStatus != EventManager::PLAYERS_SET) return;
  constexpr uint64_t kPause = 8 * HourMS;
  // The player has a place now, so the call to join is withdrawn and the one to collect is set for
  // the end.
  Cancel(kinds.join);
  if (isProfit && left > kPause) Remind(NotificationID::KeepPlaying, now + kPause);
  Remind(kinds.collect, event.eventEndTime);
}

void RemindOfMiniEvent(const MiniEventInstance& event) {
  if (event.eventStatus == EventManager::WAITING_FOR_EVENT)
    Remind(NotificationID::ElbowGreaseEventStart, event.eventStartTime);
  // Rings two hours before the end: in three hours if five are left, and not at all if less than
  // two are.
  if (event.eventStatus == EventManager::WAITING_FOR_EVENT || event.eventStatus == EventManager::ACTIVE_EVENT)
    Remind(NotificationID::ElbowGreaseEventEnd, event.eventEndTime - 2 * HourMS);
}

}  // namespace casmora
