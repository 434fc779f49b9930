/*
 * Checks what the analytics service is told and when, by reading back the requests that Outside
 * has recorded. One test covers consent, which has to come before any event; the other covers
 * reminders, which are first scheduled, then reported. The recorded requests add up during a test,
 * so each count is a total and not the news since the last check.
 */
#include "backend/GDPRManager.h"
#include "core/GameConstants.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/NotificationManager.h"
#include "liveops/ReminderReports.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

class ReportsTest : public Session {
 protected:
  // The events of this name that the makers have heard of.
  std::vector<JSONObject> Told(std::string_view event) {
    std::vector<JSONObject> told = Outside::RequestsOf(Service::LogEvent);
    std::erase_if(told, [&](const JSONObject& one) { return one.Text("event") != event; });
    return told;
  }
};

TEST_F(ReportsTest, NothingIsToldBeforeThePlayerAgreesAndNeverWhoHeIs) {
  SignIn();
  AnalyticsManager::PlayerLogin("10.0.0.1");
  AnalyticsManager::PlayerPausedApp();
  EXPECT_TRUE(Outside::RequestsOf(Service::LogEvent).empty());
  EXPECT_TRUE(Outside::RequestsOf(Service::SetUser).empty());

  GDPRManager::AcceptLatestPrivacyPolicy();
  AnalyticsManager::PlayerLogin("10.0.0.1");
  // Exactly one login shows that the call made before the consent was dropped, not kept back and
  // sent later.
  const auto logins = Told("Core_Gameplay/playerLogin");
  ASSERT_EQ(logins.size(), 1u);
  EXPECT_FALSE(logins[0].Has("ip"));
}

TEST_F(ReportsTest, RemindersWaitForTheirTimeAndAreToldOnce) {
  SignIn();
  GDPRManager::AcceptLatestPrivacyPolicy();
  Outside::Provide(Service::NotificationPermission, [](const JSONObject&) {
    return JSONObject{{"status", "Allowed"}};
  });
  auto* reminders = Object::Create("Reminders")->Add<NotificationManager>();
  Until([] { return false; }, 0.2f);
  auto waiting = [] { return Outside::Read(Service::PendingNotifications).Objects("notifications").size(); };
  // Counting has a side effect: new reminders are reported first, then the total so far is
  // returned.
  auto told = [this] {
    ReminderReports::ReportNew();
    return Told("push_notification_scheduled_pause").size();
  };

  using enum NotificationID;
  reminders->ScheduleLocalNotification(ThreeDaysInactive, 3 * GameConstants::DayMS);
  reminders->ScheduleLocalNotification(MiniGame, GameConstants::DayMS);
  EXPECT_EQ(waiting(), 2u);
  // Two reminders wait but one is told. It is MiniGame, since moving ThreeDaysInactive leaves this
  // count alone and moving MiniGame raises it.
  EXPECT_EQ(told(), 1u);
  reminders->ScheduleLocalNotification(ThreeDaysInactive, 3 * GameConstants::DayMS + GameConstants::HourMS);
  EXPECT_EQ(told(), 1u) << "it moves whenever he plays";
  reminders->ScheduleLocalNotification(MiniGame, 2 * GameConstants::DayMS);
  EXPECT_EQ(told(), 2u);

  // Unsigned, 5 - 10 wraps around to 2^64 - 5. It has to be taken as a time already past, which
  // also removes the MiniGame reminder that was waiting.
  reminders->ScheduleLocalNotification(MiniGame, uint64_t{5} - 10);
  EXPECT_EQ(waiting(), 1u) << "its time was over";
  NotificationManager::SetChannelEnabled(ProfileType::Default, false);
  EXPECT_EQ(waiting(), 0u) << "he wants none of these";
}

}  // namespace
}  // namespace casmora
