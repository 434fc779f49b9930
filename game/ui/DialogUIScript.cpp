/*
 * Turns a dialog type and a request into a filled panel. Two tables drive it: one pairs each panel
 * with its label and icon, the other gives every situation its panel, texts, icon and an optional
 * method for the rest. ShowDialog stores the request, resets panels and close button, and lets
 * Fill apply the matching row, whose own method comes last and may override what the table set.
 * While the dialog shows, KeepUpToDate has to be called each frame, for it runs the countdown and
 * hides the dialog once its reason is gone.
 */
#include "ui/DialogUIScript.h"

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/platform/Outside.h"
#include "engine/ui/Arrival.h"
#include "liveops/InterfaceAnalytics.h"

namespace casmora {

// Connects the members to their names for the engine. None is marked optional, and the code mostly
// uses them without a check, so a template for this dialog needs all of them.
DESCRIBE(DialogUIScript) {
  Field("guidePanelTitle", &DialogUIScript::guidePanelTitle);
  Field("guidePanelCloseButton", &DialogUIScript::guidePanelCloseButton);

  Field("guideWarningPanel", &DialogUIScript::guideWarningPanel);
  Field("guideLostConnectionPanel", &DialogUIScript::guideLostConnectionPanel);
  Field("guideMaintenancePanel", &DialogUIScript::guideMaintenancePanel);
  Field("guideErrorPanel", &DialogUIScript::guideErrorPanel);
  Field("guideLoginFacebookPanel", &DialogUIScript::guideLoginFacebookPanel);
  Field("guideOutOfContractorsPanel", &DialogUIScript::guideOutOfContractorsPanel);
  Field("guideOutOfContractorPanelWithFinishedJob",
        &DialogUIScript::guideOutOfContractorPanelWithFinishedJob);
  Field("guideJoinGuildPanel", &DialogUIScript::guideJoinGuildPanel);
  Field("guidePanelWatchAdPanel", &DialogUIScript::guidePanelWatchAdPanel);
  Field("guideBiddingWarStartedPanel", &DialogUIScript::guideBiddingWarStartedPanel);
  Field("guidePartnerRenovationPanel", &DialogUIScript::guidePartnerRenovationPanel);

  Field("guidePanelWarningStoreButton", &DialogUIScript::guidePanelWarningStoreButton);
  Field("guidePanelErrorTryAgainButton", &DialogUIScript::guidePanelErrorTryAgainButton);
  Field("guidePanelFacebookLoginButton", &DialogUIScript::guidePanelFacebookLoginButton);
  Field("guidePanelContractorWaitButton", &DialogUIScript::guidePanelContractorWaitButton);
  Field("guidePanelContractorGuildButton", &DialogUIScript::guidePanelContractorGuildButton);
  Field("guidePanelContractorCollectJobDoneButton",
        &DialogUIScript::guidePanelContractorCollectJobDoneButton);
  Field("guidePanelContractorStoreButton", &DialogUIScript::guidePanelContractorStoreButton);
  Field("guidePanelMaintenanceTryAgainButton", &DialogUIScript::guidePanelMaintenanceTryAgainButton);
  Field("guidePanelWatchAdAcceptButton", &DialogUIScript::guidePanelWatchAdAcceptButton);
  Field("guidePanelWatchAdDeclineButton", &DialogUIScript::guidePanelWatchAdDeclineButton);
  Field("guidePanelJoinGuildButton", &DialogUIScript::guidePanelJoinGuildButton);
  Field("guidePanelNotifyPartnerButton", &DialogUIScript::guidePanelNotifyPartnerButton);
  Field("guidePanelCancelRenovationButton", &DialogUIScript::guidePanelCancelRenovationButton);
  Field("guidePanelGoToBiddingWarButton", &DialogUIScript::guidePanelGoToBiddingWarButton);

  Field("guidePanelPlayerId", &DialogUIScript::guidePanelPlayerId);
  Field("guidePanelText", &DialogUIScript::guidePanelText);
  Field("guidePanelHint", &DialogUIScript::guidePanelHint);
  Field("guidePanelMaintenanceMessage", &DialogUIScript::guidePanelMaintenanceMessage);
  Field("guidePanelErrorMessage", &DialogUIScript::guidePanelErrorMessage);
  Field("guidePanelLostConnectionHintText", &DialogUIScript::guidePanelLostConnectionHintText);
  Field("guidePanelWatchAdHintText", &DialogUIScript::guidePanelWatchAdHintText);
  Field("guidePanelJoinGuildHintText", &DialogUIScript::guidePanelJoinGuildHintText);
  Field("guidePanelBiddingWarText", &DialogUIScript::guidePanelBiddingWarText);
  Field("guidePanelBiddingWarTimerText", &DialogUIScript::guidePanelBiddingWarTimerText);

  Field("guidePanelIcon", &DialogUIScript::guidePanelIcon);
  Field("guidePanelErrorIcon", &DialogUIScript::guidePanelErrorIcon);
  Field("guidePanelNoAdsIcon", &DialogUIScript::guidePanelNoAdsIcon);
  Field("guidePanelUpdateAppIcon", &DialogUIScript::guidePanelUpdateAppIcon);
  Field("guidePanelWatchAdIcon", &DialogUIScript::guidePanelWatchAdIcon);

  // These two can be reached by name as well as from code.
  Action("OnPlayerIdTapped", &DialogUIScript::OnPlayerIdTapped);
  Action("RestartGame", &DialogUIScript::RestartGame);
}

using Guide = DialogUIScript;

// Which label and picture of a panel belong to its situation.
struct DialogUIScript::PanelParts {
  // Pointers to members, so one table serves every dialog object. They are applied with this->* in
  // ShowDialog and Fill.
  Ref<Object> Guide::*panel;
  // Null where the panel has no label for the situation's text, as with the Facebook login. Fill
  // then skips it.
  Ref<CMTextUIHelper> Guide::*text = nullptr;
  Ref<UIImage> Guide::*icon = nullptr;
};

// Every panel a situation names has to stand here. ShowDialog switches off just the panels of this
// list, and Fill switches on only one it finds in it.
const DialogUIScript::PanelParts DialogUIScript::kPanels[] = {
    {&Guide::guideWarningPanel, &Guide::guidePanelText, &Guide::guidePanelIcon},
    {&Guide::guideOutOfContractorsPanel, &Guide::guidePanelText, &Guide::guidePanelIcon},
    {&Guide::guideOutOfContractorPanelWithFinishedJob, &Guide::guidePanelText, &Guide::guidePanelIcon},
    {&Guide::guideBiddingWarStartedPanel, &Guide::guidePanelBiddingWarText, &Guide::guidePanelIcon},
    {&Guide::guideErrorPanel, &Guide::guidePanelErrorMessage, &Guide::guidePanelErrorIcon},
    {&Guide::guidePanelWatchAdPanel, &Guide::guidePanelWatchAdHintText, &Guide::guidePanelWatchAdIcon},
    {&Guide::guideLostConnectionPanel, &Guide::guidePanelLostConnectionHintText},
    {&Guide::guideMaintenancePanel, &Guide::guidePanelMaintenanceMessage},
    {&Guide::guideJoinGuildPanel, &Guide::guidePanelJoinGuildHintText},
    {&Guide::guideLoginFacebookPanel},
    {&Guide::guidePartnerRenovationPanel},
};

// An error panel's button hides the dialog and goes on with the caller's next step, unless the situation says
// more.
struct DialogUIScript::Situation {
  DialogType type;
  // Compared with the panels in kPanels to find the label and the icon that go with it.
  Ref<Object> Guide::*panel;
  // A key for GameText, like text and button below.
  std::string_view title;
  // The path of the sprite. Null leaves the icon of the panel as the template has it.
  const char* icon = nullptr;
  std::string_view text;    // without one: what the caller says
  // Empty where the panel has no such button or where the fill method sets it up itself, as
  // FillTickets does.
  std::string_view button;  // of the error panel
  // Runs after everything else from the row. Null if the table says all there is, as for
  // RemovedFromGuild.
  void (Guide::*fill)() = nullptr;
};

// clang-format off
const DialogUIScript::Situation DialogUIScript::kSituations[] = {
    {DialogType::Sweat, &Guide::guideWarningPanel, "oopsHeader",
     "UI/Sprites/Store Icons/icons_featured_tears", "oopsDescription", {},
     &Guide::FillSweat},
    {DialogType::Capital, &Guide::guideWarningPanel, "oopsHeader", "UI/Sprites/Misc/icon_capital",
     "notEnoughCapital", {}, &Guide::FillCapital},
    {DialogType::Workers, &Guide::guideOutOfContractorsPanel, "noMoreContractorsHeader",
     "UI/Sprites/Store Icons/icon_workers_2_360",
     "noMoreContractorsDescription", {}, &Guide::FillWorkers},
    {DialogType::WorkersCollect, &Guide::guideOutOfContractorPanelWithFinishedJob,
     "contractorReady", "UI/Sprites/Store Icons/icon_worker_thumb_up", {}, {},
     &Guide::FillFinishedJob},
    {DialogType::Blood, &Guide::guideWarningPanel, "missingHearts",
     "UI/Sprites/Store Icons/icon_heartDirty", "needMoreHearts", {}, &Guide::FillHearts},
    {DialogType::Disconnect, &Guide::guideLostConnectionPanel, "lostConnectionHeader", nullptr,
     "lostConnectionDescription",
     {}, &Guide::FillLostConnection},
    {DialogType::Maintenance, &Guide::guideMaintenancePanel, "maintenance_header", nullptr, {}, {},
     &Guide::FillMaintenance},
    {DialogType::AdminChange, &Guide::guideErrorPanel, "adminChange_header", nullptr,
     "adminChange_body",
     "gotItButton", &Guide::FillRestart},
    {DialogType::MultipleDevices, &Guide::guideErrorPanel, "multipleDevices_header",
     nullptr,
     "multipleDevices_body",
     "tryAgainButton", &Guide::FillRestart},
    {DialogType::Error, &Guide::guideErrorPanel, "error_header", nullptr, {},
     "tryAgainButton", &Guide::FillError},
    {DialogType::Facebook, &Guide::guideLoginFacebookPanel, "connectToFacebook", nullptr, {},
     {}, &Guide::FillFacebook},
    {DialogType::WatchAd, &Guide::guidePanelWatchAdPanel, "watchAd_header", nullptr,
     "watchAd_detail", {}, &Guide::FillWatchAd},
    {DialogType::SubmissionKey, &Guide::guideErrorPanel, "noSubmissionKey_header",
     "UI/Sprites/Voting/icon_key",
     "noSubmissionKey_body",
     "voting_button", &Guide::FillVote},
    {DialogType::VotingMaxSweat, &Guide::guidePanelWatchAdPanel, "votingMaxEGWarning_header",
     "UI/Sprites/Store Icons/icons_featured_tears",
     "votingMaxEGWarning_detail",
     {}, &Guide::FillVotingMaxSweat},
    {DialogType::MiniGameMaxSweat, &Guide::guidePanelWatchAdPanel, "MaxEGWarning_header",
     "UI/Sprites/Store Icons/icons_featured_tears",
     "minigameMaxEGWarning_detail",
     {}, &Guide::FillMiniGameMaxSweat},
    {DialogType::GuildRewardMaxSweat, &Guide::guideErrorPanel, "guildMaxEGWarning_header",
     "UI/Sprites/Store Icons/icons_featured_tears",
     "guildMaxEGWarning_detail",
     "gotItButton"},
    {DialogType::SubmissionCapital, &Guide::guideErrorPanel, "noShowcaseWager_header",
     "UI/Sprites/Misc/icon_capital", {}, "continue", &Guide::FillWager},
    {DialogType::ReportVoting, &Guide::guideErrorPanel, "reportVotingError_header ",
     "UI/Sprites/Misc/icon_report",
     "reportVotingError_body",
     "confirm_button"},
    {DialogType::ReportVotingSuccess, &Guide::guideErrorPanel,
     "reportVotingErrorSuccess_header", "UI/Sprites/Misc/icon_checkmark",
     "reportVotingErrorSuccess_body",
     "continue", &Guide::FillThanks},
    {DialogType::ReportGuildSuccess, &Guide::guideErrorPanel, "reportGuildSuccess_header",
     "UI/Sprites/Misc/icon_checkmark",
     "reportGuildSuccess_detail",
     "continue", &Guide::FillThanks},
    {DialogType::RemovedFromGuild, &Guide::guideErrorPanel, "kickedGuildMessage_header", nullptr,
     "kickedGuildMessage_detail", "gotItButton"},
    {DialogType::JoinGuild, &Guide::guideJoinGuildPanel, "joinGuildConfirm_header", nullptr,
     "notEnoughHeartsNoGuild_body",
     {}, &Guide::FillJoinGuild},
    {DialogType::DownloadAssets, &Guide::guideErrorPanel, "downloadAssetsError_header", nullptr,
     "downloadAssetsError_body", "continue",
     &Guide::FillDownloadAssets},
    {DialogType::MiniGameTickets, &Guide::guideErrorPanel, "noMiniGameTickets_header",
     "UI/Sprites/Store Icons/icon_ticket_5",
     "noMiniGameTickets_body",
     {}, &Guide::FillTickets},
    {DialogType::PartnerRenovation, &Guide::guidePartnerRenovationPanel,
     "guildEventPartnerRenoCollect_header", nullptr, {}, {}, &Guide::FillPartnerRenovation},
    {DialogType::BiddingWar, &Guide::guideBiddingWarStartedPanel, "biddingWarStarted_header",
     "UI/Sprites/HUD/fire", {}, {}, &Guide::FillBiddingWar},
    {DialogType::RavurerAccount, &Guide::guideErrorPanel, "ravurer_checkout_update_account_header",
     nullptr, {}, "ravurer_checkout_update_account_label", &Guide::FillPartnerAccount},
};
// clang-format on

void DialogUIScript::ShowDialog(DialogType panelType, Request request) {
  if (panelType == DialogType::None) return SetActive(false);
  // Type and request are stored before anything is filled, because the fill methods and the
  // listeners read them from the members, some of them only at the tap.
  curPanelType = panelType;
  request_ = std::move(request);
  ShowHide(true);
  // Clears the whole list first, so that the one panel Fill switches on stands alone.
  for (const PanelParts& parts : kPanels) (this->*parts.panel)->SetActive(false);
  guidePanelCloseButton->SetActive(true);
  // Has to come before Fill: it clears the listeners and puts the plain hiding there, to which
  // methods such as FillRestart add their own step. Set afterwards, it would wipe those out.
  SetButton(guidePanelCloseButton, [this] { ShowHide(false); });
  // Each type has one row at most. A type without a row would show the frame and its close button
  // but no panel.
  for (const Situation& situation : kSituations) {
    if (situation.type == panelType) Fill(situation);
  }
  auto close = [this] {
    // Pressed just as the connection broke, the key was meant for what lies below: nothing is lost for it.
    if (curPanelType == DialogType::Disconnect && !Arrival::IsOver(*guidePanelCloseButton->Owner())) return;
    // The back key clicks the close button instead of hiding the dialog itself, so it also takes
    // along what a situation has added, such as the restart.
    guidePanelCloseButton->Click();
  };
  AddBackButton(close, true);
  // Broken connections and errors are not registered as popups. ShowDisconnectPopup reports its
  // failures as error events.
  if (panelType != DialogType::Disconnect && panelType != DialogType::Error) {
    InterfaceAnalytics::RegisterDialogPopup(std::string(EnumName(panelType)));
  }
}

// Applies one row in a fixed order: title, panel, text, icon, button, then the method of the
// situation. The method must be last, since many of them replace the text or the button set
// before.
void DialogUIScript::Fill(const Situation& situation) {
  guidePanelTitle->SetText(GameText(situation.title));
  for (const PanelParts& parts : kPanels) {
    if (parts.panel != situation.panel) continue;
    (this->*parts.panel)->SetActive(true);
    // The fixed text of the row wins over the caller's message. The message is used only when the
    // row has none, as for DialogType::Error.
    std::string text = situation.text.empty() ? request_.message : GameText(situation.text);
    // With both empty the label is left alone, where Say would hide it.
    if (parts.text && !text.empty()) Say(this->*parts.text, text);
    if (parts.icon && situation.icon) {
      const Ref<UIImage>& icon = this->*parts.icon;
      // Needed for an icon that is inactive in the template. A row without a sprite path never
      // gets here.
      icon->SetActive(true);
      icon->SetOverrideSprite(Assets::FindSprite(situation.icon));
    }
  }
  // The error button gets the caller's step by default: it hides the dialog, then runs
  // functionAction if there is one.
  if (!situation.button.empty()) SetErrorButton(situation.button, request_.functionAction);
  if (situation.fill) (this->*situation.fill)();
}

void DialogUIScript::KeepUpToDate() {
  timer_ += Clock::Delta();
  // A dialog on its way out is left alone, so it is not hidden a second time.
  if (timer_ < 1 || IsLeaving()) return;
  timer_ = 0;
  const bool isWar = curPanelType == DialogType::BiddingWar;
  // Before the game runs its clock is not asked. The time is then 0, which cannot lie past the end
  // of a bidding war.
  uint64_t now = GameRuns() ? GameClock::Now() : 0, end = request_.biddingWarExpirationTime;
  // The end condition holds for dialogs of every type, the expiry only for a bidding war. At the
  // exact end the war still shows, with 0 left.
  if ((isWar && now > end) || (request_.isOver && request_.isOver())) return ShowHide(false);
  // Both times are unsigned. The return above makes sure that now is not past the end, or the
  // difference would wrap to a huge number. With an end of 100 and a time of 97, 3 is formatted.
  if (isWar) guidePanelBiddingWarTimerText->SetText(GameUtility::FormatTime(end - now));
}

void DialogUIScript::RestartGame() {
  ShowHide(false);
  // The namespace is needed: the plain name would call this very method again without end.
  casmora::RestartGame();
}

void DialogUIScript::FacebookLinkRestartGame(const std::string& oldPlayerId) {
  ShowHide(false);
  // Qualified for the same reason as in RestartGame.
  casmora::FacebookLinkRestartGame(oldPlayerId);
}

// Asks the platform to copy the player ID, so that the player need not type it out.
void DialogUIScript::OnPlayerIdTapped() {
  Outside::Ask(Service::CopyText, {{"text", PlayerID()}});
}

}  // namespace casmora
