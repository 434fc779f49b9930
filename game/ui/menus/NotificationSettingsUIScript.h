#pragma once
#include "engine/ui/Toggle.h"
#include "liveops/NotificationTable.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

// The switch for one kind of reminders.
class NotificationSettingToggleItemUIScript : public Component {
 public:
  void Setup(ProfileType channel);
  void OnToggleSelected(bool on);  // bound in the template

  Ref<CMTextUIHelper> TitleText;
  Ref<Toggle> toggle;

 private:
  ProfileType channel_ = ProfileType::Default;
};

// What the player wants to be reminded of while he is away.
class NotificationSettingsUIScript : public MenuUIScript {
 public:
  Rows<NotificationSettingToggleItemUIScript> items;

 protected:
  void OnShow() override;
};

// Asks whether the game may send reminders at all.
class NotificationsRequestUIScript : public MenuUIScript {
 public:
  static void Show();
  static bool WasAnswered();

  // Bound in the template
  void OnAllowButtonTapped() { Answer(true); }
  void OnNotNowButtonTapped() { Answer(false); }

 private:
  void Answer(bool allowed);
};

}  // namespace casmora
