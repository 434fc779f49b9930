#include "ui/menus/NotificationSettingsUIScript.h"

#include "core/GameTextManager.h"
#include "engine/storage/Preferences.h"
#include "liveops/NotificationManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(NotificationSettingToggleItemUIScript) {
  Field("TitleText", &NotificationSettingToggleItemUIScript::TitleText);
  Field("toggle", &NotificationSettingToggleItemUIScript::toggle);
  Action("OnToggleSelected", &NotificationSettingToggleItemUIScript::OnToggleSelected);
}

DESCRIBE(NotificationSettingsUIScript) {
  Field("list", &NotificationSettingsUIScript::list);
  Field("item", &NotificationSettingsUIScript::item);
}

DESCRIBE(NotificationsRequestUIScript) {
  Action("OnAllowButtonTapped", &NotificationsRequestUIScript::OnAllowButtonTapped);
  Action("OnNotNowButtonTapped", &NotificationsRequestUIScript::OnNotNowButtonTapped);
}

namespace {

constexpr std::string_view kReminder = "PushNotificationReminder";  // -1: the player has been asked

}  // namespace

void NotificationSettingToggleItemUIScript::Setup(ProfileType channel) {
  channel_ = channel;
  TitleText->SetText(GameTextManager::GetTextStatic("notificationChannel_" + ToLower(EnumName(channel)),
                                                    NotificationKind::TitleOf(channel)));
  toggle->SetOnSilently(NotificationManager::IsChannelEnabled(channel));
}

void NotificationSettingToggleItemUIScript::OnToggleSelected(bool on) {
  NotificationManager::SetChannelEnabled(channel_, on);
}

void NotificationSettingsUIScript::OnStart() {
  for (int i = 0; i <= static_cast<int>(ProfileType::SquadLeagues); ++i) {
    auto channel = static_cast<ProfileType>(i);
    Object* row = Instantiate(*item->Owner(), list->content->Owner());
    row->name = EnumName(channel);
    row->SetActive(true);
    row->Get<NotificationSettingToggleItemUIScript>()->Setup(channel);
  }
}

void NotificationsRequestUIScript::Show() {
  ManagerUIScript::S()->menus->ShowPopup("UI/NotificationsRequest");
}

bool NotificationsRequestUIScript::WasAnswered() {
  return Preferences::GetInt(kReminder) != 0;
}

void NotificationsRequestUIScript::Answer(bool allowed) {
  Preferences::SetInt(kReminder, -1);
  if (auto* notifications = NotificationManager::Instance()) notifications->SetNotificationsEnabled(allowed);
  ShowHide(false);
}

}  // namespace casmora
