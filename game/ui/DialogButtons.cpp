// What the dialogs of single situations show beside their texts, and where their buttons lead.
#include "backend/SignedIn.h"
#include "backend/operations/Account.h"
#include "backend/operations/Purchaser.h"
#include "backend/operations/Social.h"
#include "core/DebugInfo.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "engine/platform/Outside.h"
#include "hub/Account.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/TitleTables.h"
#include "liveops/InterfaceAnalytics.h"
#include "liveops/PowerUpManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/GiftManager.h"
#include "renovation/Jobs.h"
#include "squads/ChatManager.h"
#include "squads/Squad.h"
#include "ui/DialogUIScript.h"
#include "ui/Dialogs.h"
#include "ui/UIDialog.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

// Indexes handed to Hud::ToggleStore as the shelf to open. The elbow grease shelf also serves the
// tickets: FillTickets opens it with "Tickets_0" as the second argument.
constexpr int kContractorShelf = 0, kHeartsShelf = 1, kElbowGreaseShelf = 2;  // of the store
// The power-up that FillWorkers asks PowerUpManager about, to tell whether the squad already lends
// its worker.
constexpr std::string_view kSquadWorker = "time_based_guild_worker";

// Puts the scene back to idle before the menus are cancelled, so that a menu opened right
// afterwards, as FillTickets does with the free gifts, starts from neither a busy house nor
// another menu.
void CloseHouseAndMenus() {
  SceneScreen::ReturnToIdle();
  Hud::Cancel();
}

}  // namespace

// An empty text hides the label instead of leaving an empty one on the panel. Callers rely on
// this, for example FillLostConnection when there is no player ID yet.
void DialogUIScript::Say(const Ref<CMTextUIHelper>& label, const std::string& text) {
  label->SetActive(!text.empty());
  label->SetText(text);
}

// Earlier listeners go first, so a later call replaces the action and does not add to it. That is
// how a Fill method overrides what Fill or ShowDialog has put on the same button. An empty action
// leaves a visible button without a listener.
void DialogUIScript::SetButton(const Ref<Button>& button, Callback action) {
  button->SetActive(true);
  button->onClick.RemoveAll();
  if (action) button->onClick.Add(std::move(action));
}

// The words are a key for GameText, not the text that is shown.
void DialogUIScript::SetLabel(const Ref<Button>& button, std::string_view words) {
  button->GetInChildren<CMTextUIHelper>(true)->SetText(GameText(words));
}

// The action is kept inside the listener and copied into HideAnd at each tap. It may be empty, and
// then the button just hides the dialog.
void DialogUIScript::SetErrorButton(std::string_view words, Callback action) {
  SetLabel(guidePanelErrorTryAgainButton, words);
  SetButton(guidePanelErrorTryAgainButton, [this, action = std::move(action)] { HideAnd(action); });
}

// Leaves it to ShowHide to run the next step as part of hiding. Use HideAnd when the step has to
// run at once.
void DialogUIScript::HideThen(Callback next) {
  ShowHide(false, std::move(next));
}

// Starts hiding and calls the next step straight away, without waiting for ShowHide. The step is
// held by value, so it stays valid even if it opens another dialog that replaces this one.
void DialogUIScript::HideAnd(Callback next) {
  ShowHide(false);
  if (next) next();
}

// It is in the city.
void DialogUIScript::GoToStore(int position) {
  // LeavePartnerShop decides the way: if it returns true the store is queued as an action of the
  // Hud, otherwise it opens immediately. The visit is registered in both cases, under the dialog
  // type that led there.
  ShowHide(false);
  auto open = [position] { Hud::ToggleStore(position); };
  Hud::LeavePartnerShop() ? Hud::EnqueueAction(open) : open();
  InterfaceAnalytics::RegisterGoToMarket(std::string(EnumName(curPanelType)));
}

// Shared by the dialogs for things the store sells. The hint names the amount from
// currencyMissing, and the button leads to the given shelf.
void DialogUIScript::AskForMissing(std::string_view currency, int storePosition) {
  Say(guidePanelHint, GameText("buyMoreElbowGrease", request_.currencyMissing, GameText(currency)));
  SetButton(guidePanelWarningStoreButton, [this, storePosition] { GoToStore(storePosition); });
}

// Nobody has to buy what waits for him in town.
void DialogUIScript::FillSweat() {
  // Sets the hint anew, so the line appended below cannot pile up.
  AskForMissing("elbowGrease", kElbowGreaseShelf);
  const int64_t waiting = The<ElbowGreaseMarket>().Waiting();
  // The extra line appears only if the waiting amount covers the whole gap. With 50 missing, 30
  // waiting returns here and 80 goes on. The minimum of 1 matters when nothing is reported
  // missing: 0 waiting is then still less than 1, and no empty offer shows.
  if (waiting < std::max<int64_t>(request_.currencyMissing, 1)) return;
  const std::string hint = GameText("elbowGreaseWaiting_label", FormatNumber(waiting, "N0"));
  Say(guidePanelHint, guidePanelHint->GetText() + "\n" + hint);
}

void DialogUIScript::FillHearts() {
  AskForMissing("hearts", kHeartsShelf);
  // One missing heart gets a sentence of its own in place of the one with a number. With 3 missing
  // the text of AskForMissing stays.
  if (request_.currencyMissing == 1) Say(guidePanelHint, GameText("buyMissingHeart_label"));
}

void DialogUIScript::FillCapital() {
  Say(guidePanelHint, GameText("renovateOrList"));
  // Fill has switched this panel on just before, so it has to be switched off here, after it.
  guideWarningPanel->SetActive(false);  // it holds the way to the store, and capital is not for sale
}

// Chooses between three offers. Above house level 0 and without an active squad worker, the squad
// button and the close button show. Otherwise the wait button takes their place, and at level 0 it
// may lead to an advert. The store button is set up in every case.
void DialogUIScript::FillWorkers() {
  // The power-up counts only while the player is in a squad. A member whose squad has no active
  // worker is therefore still sent to the squad menu.
  bool hasSquadWorker = PlayerSquad().isInGuild && The<PowerUpManager>().IsPowerUpActive(kSquadWorker);
  bool offersSquad = !hasSquadWorker && PlayerProgress::HouseLvl() > 0;
  // Needs level 0, while the squad offer needs a level above 0, so the two can never be made
  // together.
  bool offersAdvert =
      The<TitleTables>().instantAds && PlayerProgress::HouseLvl() == 0 && !The<Account>().monetizer;
  Say(guidePanelHint, GameText("hireContractor"));
  // Membership is looked up on the tap, not when the dialog is filled. A member lands on the
  // ranking tab, anybody else on the menu as it opens.
  SetButton(guidePanelContractorGuildButton, [this] {
    SceneScreen::ReturnToIdle();
    HideThen([] {
      Hud::Toggle(HudMenu::Guild, true);
      if (PlayerSquad().isInGuild) Hud::Open(HudMenu::Guild, SquadTab::RANKING);
    });
  });
  SetButton(guidePanelContractorWaitButton,
            [this, offersAdvert] { offersAdvert ? OfferWatchAd() : ShowHide(false); });
  SetButton(guidePanelContractorStoreButton, [this, offersAdvert] {
    // Has to be arranged before the store is toggled below, and only while a job is still running
    // that an advert could shorten.
    if (offersAdvert && IsLatestJobRunning()) Hud::Store()->OfferAdvertWhenClosed();
    ShowHide(false);
    Hud::ToggleStore(kContractorShelf);
    InterfaceAnalytics::RegisterGoToMarket(std::string(EnumName(curPanelType)));
  });
  // SetButton has switched all three buttons on, so these lines must come after it. Exactly one of
  // the squad and wait buttons remains.
  guidePanelContractorGuildButton->SetActive(offersSquad);
  guidePanelContractorWaitButton->SetActive(!offersSquad);
  guidePanelCloseButton->SetActive(offersSquad);
}

// Compares the clock with the deadline of the job that ends last. At the deadline itself the job
// no longer counts as running.
bool DialogUIScript::IsLatestJobRunning() const {
  int slot = LastJobToEnd();
  // A negative slot means that there is no job. It must not reach the cast below, where -1 would
  // become a huge index and at() would throw.
  if (slot < 0) return false;
  return GameClock::Now() < Place::PresentHouse()->workers.at(static_cast<size_t>(slot))->deadline;
}

void DialogUIScript::OfferWatchAd() {
  // ShowDialog replaces the present panel with a fresh one, so nothing is hidden here first.
  if (IsLatestJobRunning()) Dialogs::ShowDialog(DialogType::WatchAd);
}

void DialogUIScript::FillWatchAd() {
  SetLabel(guidePanelWatchAdAcceptButton, "watchAd_button");
  SetLabel(guidePanelWatchAdDeclineButton, "noThanks_button");
  SetButton(guidePanelWatchAdAcceptButton, [this] {
    // The slot is looked up again on the tap, because jobs may have ended while the dialog was
    // open. If none is left, the dialog just closes.
    int slot = LastJobToEnd();
    if (slot >= 0) Hud::RushByVideo(slot);
    ShowHide(false);
  });
  SetButton(guidePanelWatchAdDeclineButton, [this] { ShowHide(false); });
}

void DialogUIScript::FillFinishedJob() {
  SetButton(guidePanelContractorCollectJobDoneButton, [this] {
    // The scene is idle before the dialog goes, so the way to the finished job does not begin in
    // the middle of some other mode.
    SceneScreen::ReturnToIdle();
    HideThen([] { GoToFinishedJob(); });
  });
}

void DialogUIScript::FillLostConnection() {
  Say(guidePanelPlayerId, PlayerID().empty() ? "" : GameText("playerId_label", PlayerID()));
  if (!request_.message.empty()) {
    // Fill has just set the standard text, so the message is appended once: "A" with the message
    // "B" becomes "A B".
    guidePanelLostConnectionHintText->SetText(guidePanelLostConnectionHintText->GetText() + " " +
                                              request_.message);
  }
  // Added beside the hiding that ShowDialog has put on the button, not in its place. Closing this
  // dialog therefore restarts the game.
  guidePanelCloseButton->onClick.Add([this] { RestartGame(); });
}

void DialogUIScript::FillMaintenance() {
  bool restarts = request_.action == GuidePanelAdditionalAction::restart;
  SetButton(guidePanelMaintenanceTryAgainButton, [this] { RestartGame(); });
  // SetButton switches on the button itself, but its parent decides whether it can be seen.
  // Without the restart action the whole parent is hidden, and closing only hides the dialog.
  guidePanelMaintenanceTryAgainButton->Owner()->Parent()->SetActive(restarts);
  if (restarts) guidePanelCloseButton->onClick.Add([this] { RestartGame(); });
}

// Makes both ways out restart the game. SetButton drops the caller's step that Fill has put on the
// error button, while the close button gets the restart in addition to its hiding.
void DialogUIScript::FillRestart() {
  SetButton(guidePanelErrorTryAgainButton, [this] { RestartGame(); });
  guidePanelCloseButton->onClick.Add([this] { RestartGame(); });
}

void DialogUIScript::FillError() {
  // ShowDisconnectPopup builds such messages. "Cannot write|Not saved" shows "Cannot write" as the
  // message and "Not saved" as the title. Without a bar the title from the table stays. Fill has
  // put the unsplit message on the label, so it is set again here.
  std::vector<std::string> parts = Split(request_.message, "|");  // the message, and maybe a title
  Say(guidePanelErrorMessage, parts.empty() ? "" : parts[0]);
  if (parts.size() > 1) guidePanelTitle->SetText(parts[1]);
  switch (request_.action) {
    case GuidePanelAdditionalAction::restart:
      // This replaces the hide-and-continue action of the error button. With the action none, that
      // one stays.
      FillRestart();
      break;
    case GuidePanelAdditionalAction::update:
      FillUpdate();
      break;
    case GuidePanelAdditionalAction::noAds:
      guidePanelErrorIcon->SetActive(false);
      guidePanelNoAdsIcon->SetActive(true);
      SetLabel(guidePanelErrorTryAgainButton, "gotItButton");
      SetButton(guidePanelErrorTryAgainButton, [this] { ShowHide(false); });
      break;
    case GuidePanelAdditionalAction::none:
      break;
  }
}

// Runs after the title has been taken from the message, so the title of the update wins.
void DialogUIScript::FillUpdate() {
  guidePanelTitle->SetText(GameText("newUpdate_header"));
  SetLabel(guidePanelErrorTryAgainButton, "newUpdate_button");
  guidePanelErrorIcon->SetActive(false);
  guidePanelUpdateAppIcon->SetActive(true);
  SetButton(guidePanelErrorTryAgainButton, [this] {
    Outside::Ask(Service::OpenAddress, {{"address", GameConstants::Setting("APP_STORE_URL")}});
    RestartGame();
  });
  // Closing counts as accepting: it passes the click on, so the address is opened and the game
  // restarts either way.
  guidePanelCloseButton->onClick.Add([this] { guidePanelErrorTryAgainButton->Click(); });
}

void DialogUIScript::FillDownloadAssets() {
  guidePanelErrorIcon->SetActive(false);
  guidePanelUpdateAppIcon->SetActive(true);
  // Only this button restarts. The close button keeps its plain hiding, unlike in FillRestart.
  SetButton(guidePanelErrorTryAgainButton, [this] { RestartGame(); });
}

void DialogUIScript::FillFacebook() {
  SetButton(guidePanelFacebookLoginButton, [this] { LogInToFacebook(); });
}

// Works in two steps, the login and then the linking of the account, each with its own failure
// callback. The callbacks do not hold the dialog, which is already being hidden while they wait.
void DialogUIScript::LogInToFacebook() {
  auto linkAccount = [](const JSONObject&) {
    Hud::ToggleBlocker(true, true, true, {});
    log::Info("{}", DebugInfo::ColorString("LOGIN Facebook successful.", {0, 1, 1, 1}));
    // The player ID is captured when the request is made, before its answer can change who is
    // signed in. The namespace in front of FacebookLinkRestartGame is needed, since the plain name
    // would find the member function, which cannot be called without the dialog.
    CloudStorageDataManager::LinkFacebook(
        [oldPlayerId = PlayerID()](const JSONObject&) {
          log::Info("{}", DebugInfo::ColorString("LINK Facebook successful.", {0, 1, 1, 1}));
          casmora::FacebookLinkRestartGame(oldPlayerId);
        },
        [](const std::string& error) { log::Error("Failed to LINK Facebook:{}", error); });
  };
  CloudStorageDataManager::LoginFacebookOnly(
      {"user_friends"}, true, linkAccount,
      [](const std::string& error) { log::Error("Failed to LOGIN Facebook:{}", error); });
  ShowHide(false);
}

void DialogUIScript::FillVote() {
  SetButton(guidePanelErrorTryAgainButton, [this] { HideAnd([] { Hud::GoToVoteHouse(); }); });
}

// Borrows the two buttons of the advert panel for a plain yes or no. It fits only situations that
// use guidePanelWatchAdPanel, such as the two warnings about a full store of elbow grease.
void DialogUIScript::AskWhetherToGoOn(Callback goOn) {
  SetLabel(guidePanelWatchAdAcceptButton, "continue");
  SetLabel(guidePanelWatchAdDeclineButton, "cancel_button");
  SetButton(guidePanelWatchAdAcceptButton, [this, goOn = std::move(goOn)] { HideAnd(goOn); });
  SetButton(guidePanelWatchAdDeclineButton, [this] { ShowHide(false); });
}

void DialogUIScript::FillVotingMaxSweat() {
  AskWhetherToGoOn([] { Hud::GoToVoteHouse(false); });
}

void DialogUIScript::FillMiniGameMaxSweat() {
  AskWhetherToGoOn(request_.functionAction);
}

// The wager travels in currencyMissing. The table has no text for this situation because city and
// amount go into it. The button keeps what Fill gave it: hide, then the caller's step.
void DialogUIScript::FillWager() {
  std::string city = GameText(Cities::cityNameIds.at(static_cast<size_t>(Place::CityID())));
  Say(guidePanelErrorMessage,
      GameText("noShowcaseWager_detail", city, FormatNumber(request_.currencyMissing, "N0")));
}

void DialogUIScript::FillThanks() {
  // Leaves the error button as the one visible way on, so the caller's next step is not skipped by
  // closing.
  guidePanelCloseButton->SetActive(false);
}

void DialogUIScript::FillJoinGuild() {
  SetButton(guidePanelJoinGuildButton, [this] {
    HideThen([] {
      // Other menus are cancelled before the squad menu opens. The other way round, the cancel
      // would hit the new menu.
      Hud::Cancel();
      Hud::Toggle(HudMenu::Guild, true);
    });
  });
}

void DialogUIScript::FillTickets() {
  // Read once for both the label and the action, so that the button does what it says even if the
  // tickets are collected meanwhile.
  bool collected = The<GiftManager>().dailyTicketsCollected;
  SetErrorButton(collected ? "store_button" : "collect", [this, collected] {
    if (collected) {
      Hud::ToggleStore(kElbowGreaseShelf, "Tickets_0");
      return InterfaceAnalytics::RegisterGoToMarket(std::string(EnumName(curPanelType)));
    }
    CloseHouseAndMenus();
    Hud::Toggle(HudMenu::FreeGifts, true);
  });
}

void DialogUIScript::FillPartnerRenovation() {
  const HousePtr visited = Place::VisitedHouse();  // the partner may leave, and the house goes with him
  const std::string house = visited ? visited->houseUniqueId : "";
  // Strictly later than the stored time: with 1000 stored, 1000 still offers the cancelling and
  // 1001 the notification. Without a visited house there is nobody to notify.
  bool canNotify = visited && GameClock::Now() > visited->nextPartnerNotificationTime;
  // Here currencyMissing carries the number of the job, not an amount. The name taken from it
  // identifies the job from now on, because the number may come to mean another one.
  const JobPtr job = FindJob(static_cast<int>(request_.currencyMissing));  // news may bring it elsewhere
  const std::string name = job ? CloudStorageDataManager::NameOfJob(*job) : "";
  // Replaces any condition of the caller. KeepUpToDate asks it about once a second and hides the
  // dialog when the shared house is gone or none of its jobs bears the name.
  request_.isOver = [name] {  // his partner has come back to it, or has left
    const HousePtr shared = PlayerSquad().GetSquadHouseDataInstance();
    return !shared || std::ranges::none_of(shared->workers, [&name](const JobPtr& one) {
      return CloudStorageDataManager::NameOfJob(*one) == name;
    });
  };
  SetButton(guidePanelNotifyPartnerButton, [this, house, name] { NotifyPartner(house, name); });
  SetButton(guidePanelCancelRenovationButton, [this, house, name] { AskToCancelRenovation(house, name); });
  // After SetButton, which shows both. Exactly one stays.
  guidePanelNotifyPartnerButton->SetActive(canNotify);
  guidePanelCancelRenovationButton->SetActive(!canNotify);
}

void DialogUIScript::NotifyPartner(const std::string& house, const std::string& job) {
  // Blocks a second tap while the request is under way. Both answers release the button, and only
  // success hides the dialog. WhileAlive ties them to the dialog, which may be gone by then.
  guidePanelNotifyPartnerButton->SetInteractable(false);
  CloudStorageDataManager::CM_NotifySharedHousePartner(
      house, static_cast<int>(request_.currencyMissing), job, The<ChatManager>().GetCurrentChannelId(),
      WhileAlive(this,
                 [this] {
                   guidePanelNotifyPartnerButton->SetInteractable(true);
                   ShowHide(false);
                 }),
      WhileAlive(this, [this] { guidePanelNotifyPartnerButton->SetInteractable(true); }));
}

void DialogUIScript::AskToCancelRenovation(const std::string& house, const std::string& job) {
  Ref<UIDialog> question = Dialogs::CreateGenericDialog(GameText("guildCancelRenovation_button"),
                                                        GameText("guildCancelRenovationConfirmation_body"),
                                                        GameText("confirm_button"));
  // Replaces the usual listener of the generic dialog, which would close it on the tap. The
  // question stays open, its button blocked, until the server has answered.
  question->SetButtonListener(
      [self = Ref(this), question, house, job, renovation = static_cast<int>(request_.currencyMissing)] {
        question->SetButtonInteractable(false);
        // Serves as the answer for success and failure alike, hence the generic parameter.
        // Question and dialog are checked separately, since either may have been destroyed while
        // the call was under way.
        auto close = [self, question](const auto&) {
          if (question) question->CancelButton->Click();
          if (self) self->ShowHide(false);
        };
        CloudStorageDataManager::CM_CancelSharedHouseRenovation(house, renovation, job, close, close);
      });
}

void DialogUIScript::FillBiddingWar() {
  // The message is inserted into the sentence. This overwrites the bare message that Fill has put
  // on the same label.
  Say(guidePanelBiddingWarText, GameText("biddingWarStarted_body1", request_.message));
  SetButton(guidePanelGoToBiddingWarButton, [this] { HideThen(request_.functionAction); });
}

void DialogUIScript::FillPartnerAccount() {
  // Same label as in the table, but another action: the caller's step is dropped and the button
  // leads to the external page of the partner shop.
  SetErrorButton("ravurer_checkout_update_account_label",
                 [] { The<RavurerManager>().GoToRavurerExternal(); });
}

}  // namespace casmora
