/*
 * Runs the options menu: OnShow copies the current settings and account into the widgets, and the
 * bound actions pass changes straight on to the managers. Language is the exception, as the choice
 * waits in languageSelectionUI until HideLanguageOptions confirms it and restarts the game. The
 * remaining actions open other panels, popups or web pages.
 */
#include "ui/menus/OptionMenuUIScript.h"

#include "backend/SignedIn.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "core/StringExtensions.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "engine/platform/Outside.h"
#include "hub/PlayerRecords.h"
#include "hub/QualityManager.h"
#include "hub/UISoundType.h"
#include "liveops/NotificationManager.h"
#include "liveops/SupportDeskManager.h"
#include "ui/DialogManager.h"
#include "ui/hud/Menus.h"
#include "ui/menus/WebPageUIScript.h"

namespace casmora {

DESCRIBE(OptionMenuUIScript) {
  Field("qualityToggle", &OptionMenuUIScript::qualityToggle);
  Field("qualityGroup", &OptionMenuUIScript::qualityGroup);
  Field("languageGroup", &OptionMenuUIScript::languageGroup);
  Field("notificationButton", &OptionMenuUIScript::notificationButton);
  Field("notificationSettingsButton", &OptionMenuUIScript::notificationSettingsButton);
  Field("communityButton", &OptionMenuUIScript::communityButton);
  Field("creditsPanel", &OptionMenuUIScript::creditsPanel);
  Field("creditsText", &OptionMenuUIScript::creditsText);
  Field("languageButtonText", &OptionMenuUIScript::languageButtonText);
  Field("playerIdText", &OptionMenuUIScript::playerIdText);
  Field("playerNameText", &OptionMenuUIScript::playerNameText);
  Field("playerAvatar", &OptionMenuUIScript::playerAvatar);
  Field("languageSelectionUI", &OptionMenuUIScript::languageSelectionUI);
  Field("accountDeletionUI", &OptionMenuUIScript::accountDeletionUI);
  Field("notificationSettings", &OptionMenuUIScript::notificationSettings);
  Action("ToggleQuality", &OptionMenuUIScript::ToggleQuality);
  Action("ToggleNotifications", &OptionMenuUIScript::ToggleNotifications);
  Action("ShowNotificationSettings", &OptionMenuUIScript::ShowNotificationSettings);
  Action("ShowLanguageOptions", &OptionMenuUIScript::ShowLanguageOptions);
  Action("HideLanguageOptions", &OptionMenuUIScript::HideLanguageOptions);
  Action("OnPlayerIdTapped", &OptionMenuUIScript::OnPlayerIdTapped);
  Action("OnAvatarTapped", &OptionMenuUIScript::OnAvatarTapped);
  Action("ToggleCredits", &OptionMenuUIScript::ToggleCredits);
  Action("OnHelpButtonTapped", &OptionMenuUIScript::OnHelpButtonTapped);
  Action("GotoTermsOfService", &OptionMenuUIScript::GotoTermsOfService);
  Action("GotoPrivacyPolicy", &OptionMenuUIScript::GotoPrivacyPolicy);
  Action("GotoHelp", &OptionMenuUIScript::GotoHelp);
  Action("ShowAccountDeletionUI", &OptionMenuUIScript::ShowAccountDeletionUI);
}

namespace {

// Both decides whether the community button shows and names the page that it opens.
constexpr const char* kCommunity = "COMMUNITY_URL";

}  // namespace

// The panels inside the menu are closed along with it, otherwise they would still be open the next
// time it is shown.
void OptionMenuUIScript::OnDisable() {
  if (World::IsQuitting()) return;  // the whole interface goes
  creditsPanel->SetActive(false);
  languageSelectionUI->ShowHide(false);
  accountDeletionUI->SetActive(false);
  notificationSettings->SetActive(false);
}

void OptionMenuUIScript::OnShow() {
  // Set silently, so that opening the menu doesn't call ToggleQuality with the value just read.
  qualityToggle->SetOnSilently(QualityManager::isHighFPS);
  qualityGroup->SetActive(QualityManager::IsHighFPSPossible());
  communityButton->SetActive(!GameConstants::Setting(kCommunity).empty());
  const GameTextManager& texts = *GameTextManager::Instance();
  // With a single language there is nothing to choose, so the whole group goes.
  languageGroup->SetActive(texts.supportedLanguages.size() > 1);
  languageButtonText->SetText(ToUpper(LanguageSelectionUI::DisplayName(texts.language)));
  ShowAccount();
}

void OptionMenuUIScript::ShowAccount() {
  const PlayerFacts& player = ThisPlayer();
  playerAvatar->SetAvatar(player.avatarName);
  playerNameText->SetText(CMTextUIHelper::PlainText(player.userName));
  playerIdText->SetText(GameText("playerId_label", PlayerID()));
  ShowReminders();
}

void OptionMenuUIScript::ShowReminders() {
  bool areAllowed = NotificationManager::GetNotificationsEnabled();
  // There are three cases. If reminders are allowed, only the settings button shows; if they
  // aren't and the prompt hasn't been shown, only the button to allow them; if the prompt was
  // shown and they are still off, neither.
  notificationButton->SetActive(!areAllowed && !NotificationManager::WasNotificationsPromptShown());
  notificationSettingsButton->SetActive(areAllowed);
}

void OptionMenuUIScript::ToggleQuality(bool on) {
  QualityManager::SetHighFPS(on);
}

void OptionMenuUIScript::ToggleNotifications() {
  if (auto* notifications = NotificationManager::Instance()) notifications->SetNotificationsEnabled(true);
  notificationButton->SetActive(false);
  // The state is read again instead of taken for granted, because asking for reminders doesn't
  // mean that they are now allowed.
  ShowReminders();
}

// ---- Language

void OptionMenuUIScript::ShowLanguageOptions() {
  languageSelectionUI->ShowHide(true);
}

// Without changeLanguage the pick is dropped: the selection panel starts again from the game's
// language when it is next shown. With it, the language must be stored before the restart.
// Confirming the language already in use restarts the game too.
void OptionMenuUIScript::HideLanguageOptions(bool changeLanguage) {
  languageSelectionUI->ShowHide(false);
  if (!changeLanguage) return;
  GameTextManager::Instance()->SetPreferredLanguage(languageSelectionUI->currentLanguage);
  RestartGame();
}

// ---- Account

void OptionMenuUIScript::OnPlayerIdTapped() {
  StringExtensions::CopyToClipboard(PlayerID());
  // The notice takes the place of the ID and stays until ShowAccount writes the label again.
  playerIdText->SetText(GameText("copied_label"));
}

void OptionMenuUIScript::OnAvatarTapped() {
  // The profile is opened from the callback of ShowHide, so that it follows the closing of this
  // menu instead of being opened beside it.
  ShowHide(false, [] { Hud::ShowPopup("UI/Profile"); });
}

void OptionMenuUIScript::ShowAccountDeletionUI() {
  accountDeletionUI->ShowHide(true);
  // Tells the panel whether the player has already asked for deletion. It comes after ShowHide, so
  // it is applied to a panel that is already being shown.
  accountDeletionUI->Setup(ThisPlayer().deletionRequestSubmitted);
}

// ---- The small print

void OptionMenuUIScript::ToggleCredits() {
  // The state has to be read before the toggle below changes it. Text and fanfare belong to
  // opening only, and a missing credits text leaves the panel empty.
  if (!creditsPanel->Owner()->IsActiveSelf()) {
    creditsText->SetText(Assets::FindText("UI/Credits").value_or(""));
    PlayUISound(UISoundType::FANFARE_GENERIC_01);
  }
  creditsPanel->ToggleShowHide();
}

void OptionMenuUIScript::OnHelpButtonTapped() {
  // Help leads to the support FAQ, while GotoHelp below opens the community page.
  SupportDeskManager::ShowSupportFAQ();
}

void OptionMenuUIScript::GotoTermsOfService() {
  WebPageUIScript::Open(GameTextManager::Instance()->PageURL("TERMS_OF_SERVICE_URL"));
}

void OptionMenuUIScript::GotoPrivacyPolicy() {
  WebPageUIScript::Open(GameTextManager::Instance()->PageURL("PRIVACY_POLICY_URL"));
}

void OptionMenuUIScript::GotoHelp() {
  WebPageUIScript::Open(GameTextManager::Instance()->PageURL(kCommunity));
}

}  // namespace casmora
