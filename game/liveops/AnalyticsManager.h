#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Tells the makers what players do. Nothing of the game waits for it.
class AnalyticsManager {
 public:
  using Fields = std::vector<std::pair<std::string, std::string>>;

  static void Init();  // from now on it hears of sales and new cities by itself
  static void SetUserId(const std::string& userId);
  static void PlayerLogin(const std::string& ip);
  static void NewPlayerCreatedAdId(const std::string& advertisingId);
  static void RegisterFacebookConnected(bool isAfterPlayerIdUpdate, const std::string& otherPlayerId,
                                        std::function<void()> answered = {});
  static void RegisterErrorEvent(const std::string& errorType, const std::string& description);
  static void RegisterSuccessfulLaunch(bool success);
  static void RegisterGoToMarket(const std::string& eventId);
  static void RegisterStoreEntered();

  static void PlayerPausedApp() { SendFactsEvent("player_paused"); }
  static void PlayerReturn() { SendFactsEvent("player_returned"); }
  static void PlayerClosedApp() { SendFactsEvent("player_logoff"); }
  static void RegisterPrivacyPolicyTapTermsOfService() { SendFactsEvent("privacy_policy_tap_terms"); }
  static void RegisterPrivacyPolicyAgree() { SendFactsEvent("privacy_policy_agree"); }
  static void RegisterWorkerButtonTapped() { SendFactsEvent("add_worker_hud"); }
  static void ShowRateUs() { SendFactsEvent("show_rate_us"); }
  static void PlayerRateUs() { SendFactsEvent("rate_us"); }
  static void PlayerTapSupport() { SendFactsEvent("customer_support"); }
  static void PlayerReconnected(const std::string& function) {
    SendFactsEvent("player_reconnected", function);
  }
  static void RegisterDynamicLinkReceived(const std::string& type) {
    SendFactsEvent("dynamic_link_received", type);
  }
  static void RegisterFirstPersonTapped(bool entered, const std::string& room) {
    SendFactsEvent(entered ? "first_person_enter" : "first_person_exit", room);
  }
  static void RegisterDialogPopup(const std::string& type) { SendFactsEvent("dialog_popup", type); }
  static void RegisterNewFallbackFont(const std::string& file) { SendFactsEvent("font_loaded", file); }
  static void RegisterSkillLevelUp(const std::string& skillId, int level);
  static void RegisterSkillTreeOpen() { SendFactsEvent("skill_tree_open"); }
  static void RegisterSkillTreeStagingTab() { SendFactsEvent("skill_tree_staging_tab"); }
  static void RegisterSkillTreeRenovationTab() { SendFactsEvent("skill_tree_renovation_tab"); }
  static void RegisterSkillTreeStagingClick(const std::string& id) {
    SendFactsEvent("skill_tree_staging_click", id);
  }
  static void RegisterSkillTreeRenovationClick(const std::string& id) {
    SendFactsEvent("skill_tree_renovation_click", id);
  }
  static void RegisterSkillTreeStagingCriteriaClick(const std::string& id) {
    SendFactsEvent("skill_tree_staging_criteria_click", id);
  }
  static void RegisterLandmarkTapped(const std::string& landmark);
  static void RegisterLoginBonusMenuOpen(const std::string& source) {
    SendFactsEvent("login_bonus_menu_open", source);
  }
  static void RegisterThreeStepTutorialOpened(const std::string& type) {
    SendFactsEvent("three_step_tutorial_opened", type);
  }
  static void SendInGameTutorialAnalyticEventHelper(const std::string& event) {
    SendFactsEvent("tutorial_in_game", event);
  }
  static void RegisterPropAnnoucementShown(const std::string& prop) {
    SendFactsEvent("prop_announcement_shown", prop);
  }
  static void RegisterPropAnnoucementClicked(const std::string& prop) {
    SendFactsEvent("prop_announcement_clicked", prop);
  }
  static void RegisterMiniGameWatchAd(const std::string& game) { SendFactsEvent("mini_game_watch_ad", game); }
  static void RegisterMiniGameContinue(const std::string& game) {
    SendFactsEvent("mini_game_continue", game);
  }
  static void RegisterMiniGameCollect(const std::string& game) { SendFactsEvent("mini_game_collect", game); }
  static void RegisterMiniGameExit(const std::string& game) { SendFactsEvent("mini_game_exit", game); }
  static void RegisterMiniGamePause(const std::string& game) { SendFactsEvent("mini_game_pause", game); }
  static void RegisterNotificationStateUpdated(const std::string& state) {
    SendFactsEvent("push_notification_state", state);
  }
  static void CapitalRankUp(const std::string& rank);
  static void RegisterMovedIntoView(const std::string& id);
  static void RegisterMovedOutOfView(const std::string& id, const std::string& eventId);

  // The ways on which all of them travel.
  static void SendFactsEvent(const std::string& eventName, const std::string& eventId = "null");
  static void SendNamedEvent(const std::string& path, const Fields& fields);  // to the game's own server
  static void SendAttributionEvent(const std::string& name, const Fields& fields);
  static void LogProductAnalyticsEvent(const std::string& name, const std::string& parameter = "",
                                       const std::string& value = "");
  static void LogDesignEvent(const std::string& name);  // parts joined by ":"
  static void LogDesignEvent(const std::string& name, int64_t value);
  // What the player has got or spent, and for what: "reward" or "purchase", and the item.
  static void LogHeartsEarned(int64_t hearts, const std::string& type, const std::string& item);
  static void LogHeartsSpent(int64_t hearts, const std::string& type, const std::string& item);
};

}  // namespace casmora
