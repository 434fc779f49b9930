#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace casmora {

// Tells the makers what players do. Nothing of the game waits for it.
class Analytics {
 public:
  using Fields = std::vector<std::pair<std::string, std::string>>;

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
