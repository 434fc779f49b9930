#include "ui/DialogUIScript.h"

#include "backend/LoginManager.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/platform/Outside.h"
#include "hub/ManagerScript.h"
#include "liveops/AnalyticsManager.h"

namespace casmora {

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

  Action("OnPlayerIdTapped", &DialogUIScript::OnPlayerIdTapped);
  Action("RestartGame", &DialogUIScript::RestartGame);
}

using Guide = DialogUIScript;

// Which label and picture of a panel belong to its situation.
struct DialogUIScript::PanelParts {
  Ref<Object> Guide::*panel;
  Ref<CMTextUIHelper> Guide::*text = nullptr;
  Ref<UIImage> Guide::*icon = nullptr;
};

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
  Ref<Object> Guide::*panel;
  Words title;
  const char* icon = nullptr;
  Words text;    // without one: what the caller says
  Words button;  // of the error panel
  void (Guide::*fill)() = nullptr;
};

// clang-format off
const DialogUIScript::Situation DialogUIScript::kSituations[] = {
    {DialogType::Sweat, &Guide::guideWarningPanel, {"oopsHeader", "Oops!"},
     "UI/Sprites/Store Icons/icons_featured_tears", {"oopsDescription", "Not enough Elbow Grease."}, {},
     &Guide::FillSweat},
    {DialogType::Capital, &Guide::guideWarningPanel, {"oopsHeader", "Oops!"}, "UI/Sprites/Misc/icon_capital",
     {"notEnoughCapital", "Not enough Capital!"}, {}, &Guide::FillCapital},
    {DialogType::Workers, &Guide::guideOutOfContractorsPanel, {"noMoreContractorsHeader", "No more Contractors!"},
     "UI/Sprites/Store Icons/icon_workers_2_360",
     {"noMoreContractorsDescription", "Your Contractors are all busy."}, {}, &Guide::FillWorkers},
    {DialogType::WorkersCollect, &Guide::guideOutOfContractorPanelWithFinishedJob,
     {"contractorReady", "Jobs Waiting!"}, "UI/Sprites/Store Icons/icon_worker_thumb_up", {}, {},
     &Guide::FillFinishedJob},
    {DialogType::Blood, &Guide::guideWarningPanel, {"missingHearts", "You're missing Hearts!"},
     "UI/Sprites/Store Icons/icon_heartDirty", {"needMoreHearts", "You need more Hearts."}, {}, &Guide::FillHearts},
    {DialogType::Disconnect, &Guide::guideLostConnectionPanel, {"lostConnectionHeader", "Lost Connection"}, nullptr,
     {"lostConnectionDescription",
      "Connection with our server is lost. Please check your connection and try again."},
     {}, &Guide::FillLostConnection},
    {DialogType::Maintenance, &Guide::guideMaintenancePanel, {"maintenance_header", "Maintenance"}, nullptr, {}, {},
     &Guide::FillMaintenance},
    {DialogType::AdminChange, &Guide::guideErrorPanel, {"adminChange_header", "ACCOUNT MAINTENANCE"}, nullptr,
     {"adminChange_body",
      "Our Player Experience Team has conducted maintenance on your account. Please restart the game!"},
     {"gotItButton", "GOT IT!"}, &Guide::FillRestart},
    {DialogType::MultipleDevices, &Guide::guideErrorPanel, {"multipleDevices_header", "MULTIPLE DEVICES IN USE"},
     nullptr,
     {"multipleDevices_body",
      "Your player account has been logged in from another device, and you've been logged out of this one. Please "
      "contact us if you believe this is an error."},
     {"tryAgainButton", "TRY AGAIN"}, &Guide::FillRestart},
    {DialogType::Error, &Guide::guideErrorPanel, {"error_header", "Error"}, nullptr, {},
     {"tryAgainButton", "TRY AGAIN"}, &Guide::FillError},
    {DialogType::Facebook, &Guide::guideLoginFacebookPanel, {"connectToFacebook", "Connect To Facebook"}, nullptr, {},
     {}, &Guide::FillFacebook},
    {DialogType::WatchAd, &Guide::guidePanelWatchAdPanel, {"watchAd_header", "SKIP THE WAIT!"}, nullptr,
     {"watchAd_detail", "Watch a video and your Contractors finish sooner."}, {}, &Guide::FillWatchAd},
    {DialogType::SubmissionKey, &Guide::guideErrorPanel, {"noSubmissionKey_header", "OUT OF KEYS!"},
     "UI/Sprites/Voting/icon_key",
     {"noSubmissionKey_body",
      "You have no more keys to submit a house. You need to complete voting on a set to submit another house. If you "
      "would like to immediately enter voting mode, please press 'Yes' below."},
     {"voting_button", "VOTE!"}, &Guide::FillVote},
    {DialogType::VotingMaxSweat, &Guide::guidePanelWatchAdPanel, {"votingMaxEGWarning_header", "ELBOW GREASE FULL!"},
     "UI/Sprites/Store Icons/icons_featured_tears",
     {"votingMaxEGWarning_detail",
      "You already have max elbow grease and cannot gain any more at this time. You are still eligible to obtain keys. "
      "Continue to voting?"},
     {}, &Guide::FillVotingMaxSweat},
    {DialogType::MiniGameMaxSweat, &Guide::guidePanelWatchAdPanel, {"MaxEGWarning_header", "ELBOW GREASE FULL!"},
     "UI/Sprites/Store Icons/icons_featured_tears",
     {"minigameMaxEGWarning_detail",
      "You already have max elbow grease and cannot gain any more at this time. Do you still want to play the "
      "mini-game?"},
     {}, &Guide::FillMiniGameMaxSweat},
    {DialogType::GuildRewardMaxSweat, &Guide::guideErrorPanel, {"guildMaxEGWarning_header", "ELBOW GREASE FULL!"},
     "UI/Sprites/Store Icons/icons_featured_tears",
     {"guildMaxEGWarning_detail",
      "Your Elbow Grease is currently full! Squad sharing will not reward any extra Elbow Grease."},
     {"gotItButton", "GOT IT!"}},
    {DialogType::SubmissionCapital, &Guide::guideErrorPanel, {"noShowcaseWager_header", "NOT ENOUGH CAPITAL!"},
     "UI/Sprites/Misc/icon_capital", {}, {"continue", "CONTINUE"}, &Guide::FillWager},
    {DialogType::ReportVoting, &Guide::guideErrorPanel, {"reportVotingError_header ", "REPORT AN ISSUE"},
     "UI/Sprites/Misc/icon_report",
     {"reportVotingError_body",
      "Do you want to report this photo for not displaying properly? Please note that this will not affect your vote."},
     {"confirm_button", "YES"}},
    {DialogType::ReportVotingSuccess, &Guide::guideErrorPanel,
     {"reportVotingErrorSuccess_header", "BUG REPORT RECEIVED"}, "UI/Sprites/Misc/icon_checkmark",
     {"reportVotingErrorSuccess_body", "Our team will investigate these Showcase photos. Thank you!"},
     {"continue", "CONTINUE"}, &Guide::FillThanks},
    {DialogType::ReportGuildSuccess, &Guide::guideErrorPanel, {"reportGuildSuccess_header", "THANKS FOR YOUR REPORT"},
     "UI/Sprites/Misc/icon_checkmark",
     {"reportGuildSuccess_detail", "Your report has been received! We will investigate this issue shortly."},
     {"continue", "CONTINUE"}, &Guide::FillThanks},
    {DialogType::RemovedFromGuild, &Guide::guideErrorPanel, {"kickedGuildMessage_header", "SORRY!"}, nullptr,
     {"kickedGuildMessage_detail", "Someone from your Squad removed you from the team."}, {"gotItButton", "GOT IT!"}},
    {DialogType::JoinGuild, &Guide::guideJoinGuildPanel, {"joinGuildConfirm_header", "JOIN SQUAD?"}, nullptr,
     {"notEnoughHeartsNoGuild_body",
      "Did you know you can team up in a Squad and get more Elbow Grease with a bonus Contractor?"},
     {}, &Guide::FillJoinGuild},
    {DialogType::DownloadAssets, &Guide::guideErrorPanel, {"downloadAssetsError_header", "UPDATE REQUIRED"}, nullptr,
     {"downloadAssetsError_body", "Restart is needed to receive new assets!"}, {"continue", "CONTINUE"},
     &Guide::FillDownloadAssets},
    {DialogType::MiniGameTickets, &Guide::guideErrorPanel, {"noMiniGameTickets_header", "OUT OF TICKETS"},
     "UI/Sprites/Store Icons/icon_ticket_5",
     {"noMiniGameTickets_body",
      "Visit the Hearts Landmark daily to collect Quick Fix Tickets.\nYou can also visit the Store to purchase more!"},
     {}, &Guide::FillTickets},
    {DialogType::PartnerRenovation, &Guide::guidePartnerRenovationPanel,
     {"guildEventPartnerRenoCollect_header", "SQUAD REMINDER!"}, nullptr, {}, {}, &Guide::FillPartnerRenovation},
    {DialogType::BiddingWar, &Guide::guideBiddingWarStartedPanel, {"biddingWarStarted_header", "BIDDING WAR STARTED"},
     "UI/Sprites/HUD/fire", {}, {}, &Guide::FillBiddingWar},
    {DialogType::RavurerAccount, &Guide::guideErrorPanel, {"ravurer_checkout_update_account_header", "UPDATE ACCOUNT"},
     nullptr, {}, {"ravurer_checkout_update_account_label", "GOT IT!"}, &Guide::FillPartnerAccount},
};
// clang-format on

void DialogUIScript::ShowDialog(DialogType panelType, Request request) {
  if (panelType == DialogType::None) return SetActive(false);
  curPanelType = panelType;
  request_ = std::move(request);
  ShowHide(true);
  for (const PanelParts& parts : kPanels) (this->*parts.panel)->SetActive(false);
  guidePanelCloseButton->SetActive(true);
  SetButton(guidePanelCloseButton, [this] { ShowHide(false); });
  for (const Situation& situation : kSituations) {
    if (situation.type == panelType) Fill(situation);
  }
  AddBackButton([this] { guidePanelCloseButton->Click(); }, true);
  if (panelType != DialogType::Disconnect && panelType != DialogType::Error) {
    AnalyticsManager::RegisterDialogPopup(std::string(EnumName(panelType)));
  }
}

void DialogUIScript::Fill(const Situation& situation) {
  guidePanelTitle->SetText(situation.title.Text());
  for (const PanelParts& parts : kPanels) {
    if (parts.panel != situation.panel) continue;
    (this->*parts.panel)->SetActive(true);
    std::string text = situation.text.fallback.empty() ? request_.message : situation.text.Text();
    if (parts.text && !text.empty()) Say(this->*parts.text, text);
    if (parts.icon && situation.icon) {
      const Ref<UIImage>& icon = this->*parts.icon;
      icon->SetActive(true);
      icon->SetOverrideSprite(Assets::FindSprite(situation.icon));
    }
  }
  if (!situation.button.fallback.empty()) SetErrorButton(situation.button, request_.functionAction);
  if (situation.fill) (this->*situation.fill)();
}

void DialogUIScript::UpdateCountdown() {
  if (curPanelType != DialogType::BiddingWar) return;
  timer_ += Clock::Delta();
  if (timer_ < 1) return;
  timer_ = 0;
  uint64_t now = GameRuns() ? The<ManagerScript>().currentTime : 0, end = request_.biddingWarExpirationTime;
  if (now > end) {
    curPanelType = DialogType::None;
    ShowHide(false);
  } else {
    guidePanelBiddingWarTimerText->SetText(GameUtility::FormatTime(end - now));
  }
}

void DialogUIScript::RestartGame() {
  ShowHide(false);
  LoginManager::S()->RestartGame();
}

void DialogUIScript::FacebookLinkRestartGame(const std::string& oldPlayerId) {
  ShowHide(false);
  LoginManager::S()->FacebookLinkRestartGame(oldPlayerId);
}

void DialogUIScript::OnPlayerIdTapped() {
  Outside::Ask(Service::CopyText, {{"text", LoginManager::S()->PlayerID()}});
}

}  // namespace casmora
