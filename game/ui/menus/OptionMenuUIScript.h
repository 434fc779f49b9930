/*
 * Lays out the options menu: handlers for the template, the widgets they work on, and the OnShow
 * and OnDisable hooks it overrides. The constructor tells HudMenuScript which menu this is by
 * passing FLAG_UI_OPTIONS. Settings with a panel of their own, such as language, notifications and
 * account deletion, are reached through the Ref members near the end.
 */
#pragma once
#include "engine/ui/Toggle.h"
#include "engine/ui/UIImage.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/menus/AccountDeletionUI.h"
#include "ui/menus/LanguageSelectionUI.h"
#include "ui/menus/NotificationSettingsUIScript.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// The player's settings, his account, and the small print.
class OptionMenuUIScript : public HudMenuScript {
 public:
  OptionMenuUIScript() : HudMenuScript(FLAG_UI_OPTIONS) {}

  // All below are bound in the template.
  void ToggleQuality(bool on);
  void ToggleNotifications();
  // Needs notificationSettings to be bound already, since it is used without a check. The panel is
  // a menu of its own, so this one doesn't hide itself here.
  void ShowNotificationSettings() { notificationSettings->ShowHide(true); }

  void ShowLanguageOptions();
  void HideLanguageOptions(bool changeLanguage);  // a new language starts the game anew

  void OnPlayerIdTapped();
  void OnAvatarTapped();

  void ToggleCredits();
  void OnHelpButtonTapped();
  void GotoTermsOfService();
  void GotoPrivacyPolicy();
  void GotoHelp();  // by other players
  void ShowAccountDeletionUI();

  Ref<Toggle> qualityToggle;
  Ref<Object> qualityGroup, languageGroup;
  Ref<Object> notificationButton, notificationSettingsButton;
  Ref<Object> communityButton;
  Ref<MenuUIScript> creditsPanel;
  Ref<CMTextUIHelper> creditsText, languageButtonText, playerIdText, playerNameText;
  Ref<AvatarSelectButtonUIScript> playerAvatar;
  Ref<LanguageSelectionUI> languageSelectionUI;
  Ref<AccountDeletionUI> accountDeletionUI;
  Ref<NotificationSettingsUIScript> notificationSettings;

 protected:
  void OnShow() override;
  void OnDisable() override;

 private:
  void ShowAccount();
  void ShowReminders();
};

}  // namespace casmora
