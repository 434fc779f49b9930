/*
 * Runs two screens about reminders: a list with a switch for each channel, and a popup that asks
 * for permission once. A switch writes straight to NotificationManager, so there is nothing to
 * confirm or undo on closing. The popup also records in the preferences that it was answered.
 */
#include "ui/menus/NotificationSettingsUIScript.h"

#include "core/GameText.h"
#include "engine/storage/Preferences.h"
#include "liveops/NotificationManager.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(NotificationSettingToggleItemUIScript) {
  Field("TitleText", &NotificationSettingToggleItemUIScript::TitleText);
  Field("toggle", &NotificationSettingToggleItemUIScript::toggle);
  Action("OnToggleSelected", &NotificationSettingToggleItemUIScript::OnToggleSelected);
}

DESCRIBE(NotificationSettingsUIScript) {
  Field("item", &NotificationSettingsUIScript::items);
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
  Owner()->name = EnumName(channel);
  // The key comes from the enumerator's name in lower case, such as
  // "notificationChannel_squadleagues", so renaming an enumerator changes the text that is looked
  // up.
  TitleText->SetText(GameTexts::GetTextStatic("notificationChannel_" + ToLower(EnumName(channel)),
                                              NotificationKind::TitleOf(channel)));
  // Set silently, so that showing the stored state doesn't count as a tap and write it back.
  toggle->SetOnSilently(NotificationManager::IsChannelEnabled(channel));
}

void NotificationSettingToggleItemUIScript::OnToggleSelected(bool on) {
  NotificationManager::SetChannelEnabled(channel_, on);
}

void NotificationSettingsUIScript::OnShow() {
  // Counts the channels from 0 up to SquadLeagues, so the values must have no gaps, and a channel
  // added after SquadLeagues gets no row until this line names it.
  constexpr size_t kChannels = static_cast<size_t>(ProfileType::SquadLeagues) + 1;
  items.Fill(kChannels, [](NotificationSettingToggleItemUIScript& item, size_t channel) {
    item.Setup(static_cast<ProfileType>(channel));
  });
}

void NotificationsRequestUIScript::Show() {
  Hud::ShowPopup("UI/NotificationsRequest");
}

bool NotificationsRequestUIScript::WasAnswered() {
  return Preferences::GetInt(kReminder) != 0;
}

void NotificationsRequestUIScript::Answer(bool allowed) {
  // Stored for a refusal as well, and even if there is no manager to pass the answer to, so
  // WasAnswered is true from here on.
  Preferences::SetInt(kReminder, -1);
  if (auto* notifications = NotificationManager::Instance()) notifications->SetNotificationsEnabled(allowed);
  ShowHide(false);
}

}  // namespace casmora
