#pragma once
#include <functional>
#include <string>

#include "liveops/InterfaceAnalytics.h"

namespace casmora {

// What the game itself reports: starts, accounts, errors, lessons and jobs.
class AnalyticsManager : public InterfaceAnalytics {
 public:
  static void Init();  // from now on it hears of sales and new cities by itself
  static void SetUserId(const std::string& userId);
  static void PlayerLogin(const std::string& ip);
  static void NewPlayerCreatedAdId(const std::string& advertisingId);
  static void RegisterFacebookConnected(bool isAfterPlayerIdUpdate, const std::string& otherPlayerId,
                                        std::function<void()> answered = {});
  static void RegisterErrorEvent(const std::string& errorType, const std::string& description);
  static void RegisterSuccessfulLaunch(bool success);

  static void PlayerPausedApp() { SendFactsEvent("player_paused"); }
  static void PlayerReturn() { SendFactsEvent("player_returned"); }
  static void PlayerClosedApp() { SendFactsEvent("player_logoff"); }
  static void RegisterPrivacyPolicyTapTermsOfService() { SendFactsEvent("privacy_policy_tap_terms"); }
  static void RegisterPrivacyPolicyAgree() { SendFactsEvent("privacy_policy_agree"); }
  static void PlayerReconnected(const std::string& function) {
    SendFactsEvent("player_reconnected", function);
  }
  static void RegisterDynamicLinkReceived(const std::string& type) {
    SendFactsEvent("dynamic_link_received", type);
  }
  static void RegisterNewFallbackFont(const std::string& file) { SendFactsEvent("font_loaded", file); }
  static void RegisterSkillLevelUp(const std::string& skillId, int level);
  static void SendInGameTutorialAnalyticEventHelper(const std::string& event) {
    SendFactsEvent("tutorial_in_game", event);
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
};

}  // namespace casmora
