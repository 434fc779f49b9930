#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Services beside the game's own server: links that open the game, messages to the device, values set from
// afar.
class HostedServicesManager : public Component {
 public:
  enum class DynamicLinkType { None, GuildEvent, HouseProgressionRoad, LootboxSeason };

  static HostedServicesManager* S();

  bool AnalyticsInitialized = false;
  bool RealtimeDatabaseInitialized = false;
  std::string SourceLocation;                           // the last link that opened the game
  DynamicLinkType DynamicLink = DynamicLinkType::None;  // until the HUD has followed it

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void Begin();
  Task StartAnalytics();
  Task SendPushToken(std::string token);
  void OnDynamicLink(const std::string& link);
  Task ReportDynamicLink();
};

// Values that the makers set from afar: which variant of something this player sees.
class ABTestingManager {
 public:
  static std::string GetValue(std::string_view key);  // empty when it is not set
  static std::vector<std::string> GetKeys(std::string_view prefix = "");
};

// What a report of a crash tells besides the crash.
class CrashReportManager {
 public:
  static void SetCustomKey(const std::string& key, const std::string& value);
  static void ReportException(const std::string& message);  // the game goes on
};

}  // namespace casmora
