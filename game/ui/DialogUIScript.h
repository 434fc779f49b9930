#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Dialogs.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The dialog of the game's fixed situations, one object for all of them: each has a panel, texts, a picture
// and buttons.
class DialogUIScript : public MenuUIScript {
 public:
  using DialogType = casmora::DialogType;

  // What a caller says about the situation.
  struct Request {
    std::string message;
    GuidePanelAdditionalAction action = GuidePanelAdditionalAction::none;
    // For PartnerRenovation the renovation's index, for SubmissionCapital the smallest wager.
    int64_t currencyMissing = 0;
    Callback functionAction;  // the caller's next step: to the mini-game, to the house's offers …
    uint64_t biddingWarExpirationTime = 0;
    std::function<bool()> isOver;  // then the panel goes by itself: what it is about is gone
  };

  void ShowDialog(DialogType panelType, Request request);
  void HideDialog(Callback whenHidden = {}) { ShowHide(false, std::move(whenHidden)); }
  void KeepUpToDate();  // each frame

  void RestartGame();  // hides it first
  void FacebookLinkRestartGame(const std::string& oldPlayerId);
  void OnPlayerIdTapped();

  DialogType curPanelType = DialogType::None;

  Ref<CMTextUIHelper> guidePanelTitle;
  Ref<Button> guidePanelCloseButton;

  Ref<Object> guideWarningPanel, guideLostConnectionPanel, guideMaintenancePanel, guideErrorPanel,
      guideLoginFacebookPanel, guideOutOfContractorsPanel, guideOutOfContractorPanelWithFinishedJob,
      guideJoinGuildPanel, guidePanelWatchAdPanel, guideBiddingWarStartedPanel, guidePartnerRenovationPanel;

  Ref<Button> guidePanelWarningStoreButton, guidePanelErrorTryAgainButton, guidePanelFacebookLoginButton,
      guidePanelContractorWaitButton, guidePanelContractorGuildButton,
      guidePanelContractorCollectJobDoneButton, guidePanelContractorStoreButton,
      guidePanelMaintenanceTryAgainButton, guidePanelWatchAdAcceptButton, guidePanelWatchAdDeclineButton,
      guidePanelJoinGuildButton, guidePanelNotifyPartnerButton, guidePanelCancelRenovationButton,
      guidePanelGoToBiddingWarButton;

  Ref<CMTextUIHelper> guidePanelPlayerId, guidePanelText, guidePanelHint, guidePanelMaintenanceMessage,
      guidePanelErrorMessage, guidePanelLostConnectionHintText, guidePanelWatchAdHintText,
      guidePanelJoinGuildHintText, guidePanelBiddingWarText, guidePanelBiddingWarTimerText;

  Ref<UIImage> guidePanelIcon, guidePanelErrorIcon, guidePanelNoAdsIcon, guidePanelUpdateAppIcon,
      guidePanelWatchAdIcon;

 private:
  struct PanelParts;
  struct Situation;
  static const PanelParts kPanels[];
  static const Situation kSituations[];

  void Fill(const Situation& situation);

  // The buttons and numbers of single situations; the others have what their panel has.
  void FillSweat();
  void FillCapital();
  void FillHearts();
  void FillWorkers();
  void FillFinishedJob();
  void FillLostConnection();
  void FillMaintenance();
  void FillRestart();
  void FillError();
  void FillUpdate();
  void FillFacebook();
  void FillWatchAd();
  void FillVote();
  void FillVotingMaxSweat();
  void FillMiniGameMaxSweat();
  void FillWager();
  void FillThanks();
  void FillJoinGuild();
  void FillDownloadAssets();
  void FillTickets();
  void FillPartnerRenovation();
  void FillBiddingWar();
  void FillPartnerAccount();

  static void Say(const Ref<CMTextUIHelper>& label, const std::string& text);
  static void SetButton(const Ref<Button>& button, Callback action);
  static void SetLabel(const Ref<Button>& button, std::string_view words);
  void SetErrorButton(std::string_view words, Callback action);
  void AskForMissing(std::string_view currency, int storePosition);
  void AskWhetherToGoOn(Callback goOn);
  void HideThen(Callback next);  // when it is hidden
  void HideAnd(Callback next);   // at once
  void GoToStore(int position);
  void OfferWatchAd();
  bool IsLatestJobRunning() const;
  void LogInToFacebook();
  void NotifyPartner(const std::string& house, const std::string& job);
  void AskToCancelRenovation(const std::string& house, const std::string& job);

  Request request_;
  float timer_ = 1;
};

}  // namespace casmora
