/*
 * Feeds ladder events in different states to RemindOfLadder and compares the notifications that
 * are then pending, as a map from id to hours. Each case begins with the same two old reminders,
 * so it shows which ones are added, replaced, cancelled or left alone. The server's time is fixed,
 * while the pending times are measured against the device's clock.
 */
#include "showcase/EventReminders.h"

#include <map>

#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "liveops/NotificationManager.h"
#include "showcase/EventManager.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

using enum NotificationID;
using Hours = std::map<NotificationID, int>;  // from now
// Far enough from zero that a start 80 hours ago is still a positive time.
constexpr uint64_t kNow = 1'000 * GameConstants::DayMS;

class EventRemindersTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    Outside::Ask(Service::RequestNotificationPermission, {});
    Object::Create("Hub")->Add<ManagerScript>();
    Object* services = Object::Create("Services");
    services->Add<GameTextManager>();
    services->Add<NotificationManager>();
    RunFrame(0.1F);
    The<ServerTime>().currentTime = kNow;
  }
  static Hours Pending() {
    Hours pending;
    for (const JSONObject& one : Outside::Read(Service::PendingNotifications).Objects("notifications")) {
      // A little time passes between scheduling and reading, so five hours have become slightly
      // less. The added second keeps the division from giving 4.
      const int64_t wait = one.Get<int64_t>("time") - Clock::UtcMilliseconds();
      pending[static_cast<NotificationID>(one.Get<int>("id"))] =
          static_cast<int>((wait + 1000) / static_cast<int64_t>(GameConstants::HourMS));
    }
    return pending;
  }
};

TEST_F(EventRemindersTest, FollowWhatTheServerTellsOfALadder) {
  struct Case {
    EventType type;
    const char *status, *place;
    int start, end;  // hours from now
    Hours expected;  // beside those that were waiting
  };
  const char *kWaits = EventManager::WAITING_FOR_EVENT, *kRuns = EventManager::ACTIVE_EVENT,
             *kOutside = EventManager::NO_PROFIT, *kInside = EventManager::PLAYERS_SET;
  const EventType kProfit = EventType::profitLadderEvent, kClout = EventType::cloutLadderEvent;
  // Both join reminders wait at 50 hours before each case. An expected 0 means that the call must
  // cancel one, and an id that a case doesn't name must still be at 50.
  constexpr int kOld = 50;  // "no reminder any more" is 0
  for (const Case& one :
       {Case{kProfit, kWaits, kOutside, 5, 77, {{EventStarted, 5}, {EventAboutToEnd, 76}}},
        Case{kClout, kWaits, kOutside, 5, 77, {{CloutEventStarted, 5}, {CloutEventAboutToEnd, 76}}},
        Case{kProfit, kRuns, kOutside, -1, 71, {{JoinEvent, 1}}},
        Case{kProfit, kRuns, kInside, -1, 71, {{JoinEvent, 0}, {KeepPlaying, 8}, {CollectReward, 71}}},
        Case{kClout, kRuns, kInside, -1, 71, {{JoinCloutEvent, 0}, {CollectCloutEventReward, 71}}},
        Case{kProfit, kRuns, kInside, -80, -8, {}}}) {  // its time has passed
    SCOPED_TRACE(fmt::format("{} {} {}", EnumName(one.type), one.status, one.place));
    Hours expected{{JoinEvent, kOld}, {JoinCloutEvent, kOld}};
    // Pending returns a map of its own, so cancelling during the loop doesn't disturb it.
    for (const auto& [id, hours] : Pending()) NotificationManager::Instance()->Cancel(id);
    for (const auto& [id, hours] : expected)
      NotificationManager::Instance()->ScheduleLocalNotification(id, kOld * GameConstants::HourMS);
    for (const auto& [id, hours] : one.expected) expected[id] = hours;
    std::erase_if(expected, [](const auto& reminder) { return reminder.second == 0; });

    LadderEventInstance ladder;
    ladder.eventDetails.eventType = one.type;
    ladder.eventDetails.eventStatus = one.status;
    ladder.eventDetails.leaderboardStatus = one.place;
    // The factor is signed so that negative hours give times before now; the sum with the unsigned
    // kNow wraps round to the right value.
    auto at = [](int hours) { return kNow + hours * static_cast<int64_t>(GameConstants::HourMS); };
    ladder.eventDetails.eventStartTime = at(one.start);
    ladder.eventDetails.eventEndTime = at(one.end);
    RemindOfLadder(ladder);
    // Whole maps are compared, so a reminder too many fails as well as one that is missing or an
    // hour off.
    EXPECT_EQ(Pending(), expected);
  }
}

}  // namespace
}  // namespace casmora
