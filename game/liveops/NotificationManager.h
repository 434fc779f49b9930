#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Numbers.h"
#include "liveops/NotificationTable.h"

namespace casmora {

// Reminders on the device while the game is closed. Without the player's permission nothing is sent.
class NotificationManager : public Component {
 public:
  static NotificationManager* Instance();

  // Takes the place of a waiting one of the same kind. The values fill its text.
  void ScheduleLocalNotification(NotificationID id, uint64_t milliseconds,
                                 const std::vector<FormatValue>& values = {},
                                 const JSONObject& userData = {});
  void Cancel(NotificationID id);
  void ScheduleLocalIdleNotifications();  // for a player who stays away
  void ScheduleNextRavurerRushNotification();

  // What came with the one that brought the player here; each is told once.
  std::optional<JSONObject> GetLastNotificationClicked();

  void SetNotificationsEnabled(bool enabled);  // asks for the permission; it can't be taken back here
  static bool GetNotificationsEnabled();
  static bool WasNotificationsPromptShown();

  // The player may want only some kinds.
  static bool IsChannelEnabled(ProfileType channel);
  static void SetChannelEnabled(ProfileType channel, bool enabled);

 protected:
  void OnCreate() override;
  void OnApplicationFocus(bool focused) override;

 private:
  void Initialize();
  Task RequestPermission();
  void ScheduleElbowGreaseCap();

  bool initialized_ = false;
  JSONObject lastProcessedNotification_;
};

}  // namespace casmora
