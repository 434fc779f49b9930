/*
 * Connects on-screen toggles to the music, sound effect and notification settings. Enabling a
 * toggle sets it silently from the manager's state, and a later change goes through SetSetting
 * back to the manager.
 */
#include "ui/widgets/SettingToggles.h"

#include "hub/AudioManager.h"
#include "liveops/NotificationManager.h"

namespace casmora {

DESCRIBE(MusicToggleScript) {}
DESCRIBE(SFXToggleScript) {}
DESCRIBE(NotificationsToggleScript) {}

void SettingToggle::OnCreate() {
  toggle = Get<Toggle>();
  toggle->onChange.Add([this](bool on) { SetSetting(on); }, this);
}

bool MusicToggleScript::IsSettingOn() const {
  return AudioManager::IsMusicEnabled();
}
void MusicToggleScript::SetSetting(bool on) {
  AudioManager* audio = AudioManager::S();
  // The manager can only flip its state, so it is asked to only when muted equals the wanted "on".
  // A repeated call changes nothing.
  if (audio && audio->MusicMuted() == on) audio->ToggleMusic();
}

bool SFXToggleScript::IsSettingOn() const {
  return AudioManager::IsSFXEnabled();
}
void SFXToggleScript::SetSetting(bool on) {
  AudioManager* audio = AudioManager::S();
  if (audio && audio->SFXMuted() == on) audio->ToggleSFX();
}

bool NotificationsToggleScript::IsSettingOn() const {
  return NotificationManager::GetNotificationsEnabled();
}
void NotificationsToggleScript::SetSetting(bool on) {
  if (auto* notifications = NotificationManager::Instance()) notifications->SetNotificationsEnabled(on);
}

}  // namespace casmora
