/*
 * Schedules reminders through the device's notification service and takes up the one that the
 * player opened. One instance lives across scenes. It sets up the channels once the permission is
 * there, and initialized_ turns true when the service answers; until then scheduling, cancelling
 * and reading an opened reminder do nothing. The player's choice of channels is kept in the
 * preferences and checked at each scheduling.
 */
#include "liveops/NotificationManager.h"

#include <algorithm>
#include <array>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/platform/Outside.h"
#include "engine/storage/Preferences.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "liveops/ReminderReports.h"

namespace casmora {
namespace {

// Days away, counted from the latest scheduling.
constexpr std::array<std::pair<NotificationID, uint64_t>, 6> kIdleReminders = {{
    {NotificationID::ThreeDaysInactive, 3},
    {NotificationID::SevenDaysInactive, 7},
    {NotificationID::TwentyEightDaysInactive, 28},
    {NotificationID::SixtyDaysInactive, 60},
    {NotificationID::NinetyDaysInactivePush, 90},
    {NotificationID::OneHundredEightyDaysInactive, 180},
}};

const std::string kFilter = "NOTIFICATION_FILTER";  // with the channel's name

constexpr uint64_t kSoon = 120;  // seconds, while developers try them

// A time that is past already comes as a huge number.
constexpr uint64_t kLongest = 1000 * GameConstants::DayMS;

Ref<NotificationManager> instance;

std::string PermissionStatus() {
  return Outside::Read(Service::NotificationPermission).Text("status");
}

// This name is both the channel's id on the device and part of the preference key: SquadLeagues
// gives "squadleagues". Renaming a value of the enum would lose the player's choice for it.
std::string ChannelId(ProfileType channel) {
  return ToLower(EnumName(channel));
}

}  // namespace

DESCRIBE(NotificationManager) {}

NotificationManager* NotificationManager::Instance() {
  return instance.Get();
}

// A second instance destroys its owner and leaves before it changes anything shared. The reports
// start even without the permission.
void NotificationManager::OnCreate() {
  if (instance) return Destroy(Owner());
  instance = this;
  World::KeepAcrossScenes(Owner());
  if (GetNotificationsEnabled()) Initialize();
  ReminderReports::Start(*this);
}

// The player may have given the permission in the device's settings and now comes back.
void NotificationManager::OnApplicationFocus(bool focused) {
  if (focused && !initialized_ && GetNotificationsEnabled()) Initialize();
}

// The loop runs from 0 up to and including SquadLeagues, so a channel placed after it in the enum
// would not be set up.
void NotificationManager::Initialize() {
  std::vector<JSONValue> channels;
  for (int i = 0; i <= static_cast<int>(ProfileType::SquadLeagues); ++i) {
    auto channel = static_cast<ProfileType>(i);
    std::string title(NotificationKind::TitleOf(channel));
    JSONObject entry = {{"id", ChannelId(channel)}, {"name", title}, {"description", title}};
    channels.emplace_back(entry);
  }
  JSONObject request;
  request.Set("channels", channels);
  Outside::Ask(
      Service::StartNotifications, request, [this](const JSONObject&) { initialized_ = true; }, this);
}

void NotificationManager::ScheduleLocalNotification(NotificationID id, uint64_t milliseconds,
                                                    const std::vector<FormatValue>& values,
                                                    const JSONObject& userData) {
  const NotificationKind& kind = NotificationKind::Of(id);
  // A channel that is turned off needs no cancelling here, as SetChannelEnabled has already
  // cancelled what was waiting.
  if (!initialized_ || !IsChannelEnabled(kind.channel)) return;
  // Cancels instead of just returning, so that an earlier reminder of this kind doesn't come at
  // its old time.
  if (milliseconds > kLongest) return Cancel(id);
  std::string text = GameText(kind.textKey);
  // Parts of a second are dropped: 90500 milliseconds become 90 seconds, and 90000 are added to
  // the present time.
  uint64_t seconds = milliseconds / 1000;
  if (GameConstants::IsDebugBuild() && GetProfileCurrency::fastNotifications) seconds = kSoon;
  Guarded("notification", [&] {
    Outside::Ask(Service::ScheduleNotification,
                 {{"id", static_cast<int>(id)},
                  {"title", "Casmora"},
                  {"body", values.empty() ? text : FormatText(text, values)},
                  {"data", userData.Count() == 0 ? std::string() : userData.ToText()},
                  {"channel", ChannelId(kind.channel)},
                  {"icon", "icon_small"},
                  {"time", static_cast<uint64_t>(Clock::UtcMilliseconds()) + seconds * 1000}});
  });
}

void NotificationManager::Cancel(NotificationID id) {
  if (initialized_) Outside::Ask(Service::CancelNotification, {{"id", static_cast<int>(id)}});
}

// The opened one is remembered, so reading it again gives nothing. Data that can't be parsed gives
// an empty object, which still tells the caller that a reminder was opened; nullopt means there
// was none.
std::optional<JSONObject> NotificationManager::GetLastNotificationClicked() {
  if (!initialized_) return std::nullopt;
  JSONObject opened = Outside::Read(Service::OpenedNotification);
  if (opened.Count() == 0 || opened == lastProcessedNotification_) return std::nullopt;
  lastProcessedNotification_ = opened;
  ReminderReports::OnOpened();
  return JSONObject::TryParse(opened.Text("data")).value_or(JSONObject());
}

// Each call puts the reminders off, since those with the same ids are replaced: the first one
// comes three days after the last call.
void NotificationManager::ScheduleLocalIdleNotifications() {
  for (const auto& [id, days] : kIdleReminders) ScheduleLocalNotification(id, days * GameConstants::DayMS);
  ScheduleElbowGreaseCap();
}

// Works out the hours until the cap is reached. With a cap of 100, 20 per hour and a Rate() of 40,
// that is 100 / 20 * (1 - 0.4) = 3 hours. The test before it keeps out a division by 0, and at the
// cap or above it the result isn't positive, so nothing is scheduled.
void NotificationManager::ScheduleElbowGreaseCap() {
  float cap = static_cast<float>(The<ElbowGreaseMarket>().currencySoftCap),
        ratePerHour = The<ElbowGreaseMarket>().RatePerHour();
  if (cap <= 0 || ratePerHour <= 0) return;
  float hours = cap / ratePerHour * (1 - The<ElbowGreaseMarket>().Rate() / cap);
  if (hours > 0) {
    ScheduleLocalNotification(NotificationID::ElbowGreaseTimeCap,
                              static_cast<uint64_t>(hours * GameConstants::HourMS));
  }
}

// The deadline has to lie ahead, as the difference is passed on as an unsigned number.
void NotificationManager::ScheduleNextRavurerRushNotification() {
  const Profile& profile = PlayerProfile();
  if (profile.ravurerRushAvailable || profile.ravurerRushDeadline <= GameClock::Now()) return;
  ScheduleLocalNotification(NotificationID::RavurerRushCooldown,
                            profile.ravurerRushDeadline - GameClock::Now());
}

bool NotificationManager::GetNotificationsEnabled() {
  return PermissionStatus() == "Allowed";
}

// Every status but "NotRequested" counts as shown, a refusal and a pending request too.
bool NotificationManager::WasNotificationsPromptShown() {
  return PermissionStatus() != "NotRequested";
}

// A channel without a stored choice is on.
bool NotificationManager::IsChannelEnabled(ProfileType channel) {
  return Preferences::GetInt(kFilter + ChannelId(channel), 1) == 1;
}

void NotificationManager::SetChannelEnabled(ProfileType channel, bool enabled) {
  Preferences::SetInt(kFilter + ChannelId(channel), enabled ? 1 : 0);
  if (enabled) return;  // they are scheduled again as the game goes on
  for (const JSONObject& waiting : Outside::Read(Service::PendingNotifications).Objects("notifications")) {
    if (waiting.Text("channel") == ChannelId(channel))
      Outside::Ask(Service::CancelNotification, {{"id", waiting.Get<int>("id")}});
  }
}

// Turning off does nothing here, and neither does turning on once the service has started.
void NotificationManager::SetNotificationsEnabled(bool enabled) {
  if (enabled && !initialized_) StartTask(RequestPermission());
}

// Sends one event when the player is asked and a second one only if he allows it. The trigger is
// read before the wait, so both events carry the same one.
Task NotificationManager::RequestPermission() {
  const std::string trigger = ToLower(Preferences::GetText("PushNotificationTrigger"));
  Analytics::SendFactsEvent("push_notification", trigger);
  Outside::Ask(Service::RequestNotificationPermission);
  // Gives the request a frame to become pending; otherwise the wait below could end at once on the
  // status from before.
  co_await NextFrame();
  co_await Until([] { return PermissionStatus() != "RequestPending"; });
  if (!GetNotificationsEnabled()) co_return;
  Initialize();
  Analytics::SendFactsEvent("push_notification_allow", trigger);
}

}  // namespace casmora
