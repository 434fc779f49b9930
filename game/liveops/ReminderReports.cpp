/*
 * Tells the statistics about the permission to notify, and about reminders that are planned, shown
 * or opened. Start hooks up the permission check and the delivered ones, while OnOpened and
 * ReportNew are called from outside. Two local preferences remember the last permission state and
 * the times already told, and new facts are compared with them.
 */
#include "liveops/ReminderReports.h"

#include <charconv>
#include <map>

#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/LocalPrefsUtil.h"
#include "engine/platform/Outside.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/NotificationManager.h"

namespace casmora::ReminderReports {
namespace {

using Times = std::map<std::string, int64_t>;  // when which kind will appear, UTC milliseconds

// ---- The permission

bool IsOneOf(const std::string& state, std::initializer_list<const char*> states) {
  return std::ranges::count(states, state) > 0;
}

std::string StateNow() {
  // The game's own answer comes first. Of the platform's states only the two denials count as a
  // refusal; anything else, an empty status too, is "NotAsked".
  if (NotificationManager::GetNotificationsEnabled()) return "Allowed";
  const std::string status = Outside::Read(Service::NotificationPermission).Text("status");
  return IsOneOf(status, {"Denied", "DeniedDontAskAgain"}) ? "Rejected" : "NotAsked";
}

// From the one that was told last. The first time it may come from an older version of the game.
std::string Transition(const std::string& before, const std::string& now) {
  if (now == "NotAsked") return now;
  if (before.empty()) return now + "Update";
  const bool isAllowed = now == "Allowed";
  // A yes after a no is told as "Reenabled", and below a no after a yes as "Disallowed". From
  // "NotAsked" neither list matches, so the plain "Allowed" or "Rejected" is told.
  if (isAllowed && IsOneOf(before, {"Rejected", "Disallowed", "RejectedUpdate"})) return "Reenabled";
  if (!isAllowed && IsOneOf(before, {"Allowed", "Reenabled", "AllowedUpdate"})) return "Disallowed";
  return now;
}

// Has no data of its own: what was told last is in the preferences and so outlasts the program.
struct Permission {
  void Check() {
    const std::string before = LocalPrefsUtil::GetString(LocalPrefsType::STATE_NOTIFICATION_ANALYTICS),
                      now = StateNow();
    if (before == now) return;
    const std::string state = Transition(before, now);
    LocalPrefsUtil::SetString(LocalPrefsType::STATE_NOTIFICATION_ANALYTICS, state);
    AnalyticsManager::RegisterNotificationStateUpdated(state);
  }
};
// Listens to an event by its address, and so has to live as long as the program.
Permission permission;

// ---- Reminders

std::string NameOf(const JSONObject& notification) {
  // The platform gives the ID as a number, which has to fit the order of NotificationID. The name
  // is also the key in the saved times, so a renamed value counts as a new reminder.
  return std::string(EnumName(static_cast<NotificationID>(notification.Get<int>("id"))));
}

void Report(const JSONObject& notification, const char* action) {
  AnalyticsManager::SendNamedEvent(
      "Push_Notifications/clientNotification",
      {{"eventName", notification.Text("channel")}, {"eventId", NameOf(notification)}, {"actionId", action}});
}

// "ThreeDaysInactive,1700000000000,MiniGame,…"; what can't be read is left out.
Times ReadTold() {
  Times told;
  const std::vector<std::string> parts =
      Split(LocalPrefsUtil::GetString(LocalPrefsType::NOTIFICATION_ANALYTICS), ",");
  // Takes name and time in pairs; a last name without a time is dropped.
  for (size_t i = 0; i + 1 < parts.size(); i += 2) {
    int64_t time = 0;
    const std::string& text = parts[i + 1];
    // from_chars reports an error instead of throwing, so a damaged preference can't stop the
    // report.
    if (std::from_chars(text.data(), text.data() + text.size(), time).ec == std::errc())
      told[parts[i]] = time;
  }
  return told;
}

// Writes the form that ReadTold reads. Names are identifiers and hold no comma, so they can't
// break the pairs.
std::string AsText(const Times& times) {
  std::vector<std::string> parts;
  for (const auto& [name, time] : times) parts.push_back(fmt::format("{},{}", name, time));
  return Join(parts, ",");
}

// By so much a reminder may move without being told again. Those for players who stay away move all the time.
int64_t Tolerance(const std::string& name) {
  // Has to come before the general test, which these two names would pass as well.
  if (IsOneOf(name, {"ThreeDaysInactive", "SevenDaysInactive"})) return 8 * GameConstants::HourMS;
  return name.find("Inactive") != std::string::npos ? GameConstants::DayMS : 5000;
}

}  // namespace

void Start(Component& owner) {
  Outside::Listen(
      News::NotificationDelivered, [](const JSONObject& shown) { Report(shown, "receive"); }, &owner);
  // The permission is looked at whenever this event is raised, as the player can change it outside
  // the game.
  GlobalEventSystem::Instance()->EventSystem.StartListening(Events::GetCurrentServerTime, &permission,
                                                            &Permission::Check);
}

void OnOpened() {
  Report(Outside::Read(Service::OpenedNotification), "open");
}

void ReportNew() {
  const Times told = ReadTold();
  Times waiting, news;
  for (const JSONObject& notification :
       Outside::Read(Service::PendingNotifications).Objects("notifications")) {
    const std::string name = NameOf(notification);
    const auto time = notification.Get<int64_t>("time");
    const auto before = told.find(name);
    const bool isKnown = before != told.end() && time - before->second <= Tolerance(name);
    // Keeps the time that was told, not the new one, so that small shifts add up. A MiniGame told
    // for 100,000 and now at 104,000 stays at 100,000; when it moves on to 106,000 it is 6000
    // late, over the 5000 allowed, and is told again.
    waiting[name] = isKnown ? before->second : time;
    if (!isKnown) news[name] = time;
  }
  // Replaces the whole list, so a kind that no longer waits is forgotten and will be news when it
  // returns.
  LocalPrefsUtil::SetString(LocalPrefsType::NOTIFICATION_ANALYTICS, AsText(waiting));
  if (!news.empty()) AnalyticsManager::SendFactsEvent("push_notification_scheduled_pause", AsText(news));
}

}  // namespace casmora::ReminderReports
