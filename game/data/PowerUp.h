/*
 * Holds one booster's amount, kind and end time, and finds the booster id that belongs to a
 * category. The end time is a number in memory but text in the record, where "NO_END" stands for a
 * booster that doesn't run out.
 */
#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>

#include "data/Record.h"

namespace casmora {

// A booster that the player holds or has switched on.
struct PowerUp {
  // Zero is taken as the mark, so it can't serve as a real end time: it would be written as
  // "NO_END".
  static constexpr uint64_t kNoEnd = 0;

  int quantity = 0;
  uint64_t durationInMs = 0;
  uint64_t endTime = kNoEnd;
  std::string status;          // "Inventory" or "Active"
  std::string consumableType;  // "Time_Based" or "Permanent"
  std::string powerUpRarity;
  std::string powerUpType;  // its category
  std::string powerUpId;
  int powerUpAmount = 0;

  // The one booster of a category; "None" for any other word.
  static std::string IdOfCategory(std::string_view category) {
    // Built once, on the first call. The keys are views of string literals, which last as long as
    // the program; a key made from a temporary string would dangle.
    static const std::map<std::string_view, std::string> kIds = {
        {"renovationPowerUps", "time_based_rush_renovation"},
        {"offerPowerUps", "time_based_better_offers"},
        {"elbowGreasePowerUps", "time_based_increased_elbow_grease"},
        {"cloutPowerUps", "time_based_increased_clout"},
        {"workerPowerUps", "time_based_guild_worker"},
        {"miniGameTicketPowerUps", "time_based_infinite_tickets"},
        {"multiplePowerUps", "permanent_guild_benefits"},
    };
    auto id = kIds.find(category);
    return id == kIds.end() ? "None" : id->second;
  }

  template <typename Members>
  void List(Members& members) {
    members("quantity", quantity);
    members("durationInMs", durationInMs);
    // This text is what gets written or overwritten by a read, and the number is then made from it
    // again. On writing, 1500 goes out as "1500" and comes back as 1500.
    std::string end = endTime == kNoEnd ? "NO_END" : std::to_string(endTime);
    members("endTime", end);
    // An empty text counts as no end too, so it never reaches the number conversion.
    endTime = end.empty() || end == "NO_END" ? kNoEnd : JSONValue(end).As<uint64_t>();
    members("status", status);
    members("consumableType", consumableType);
    members("powerUpRarity", powerUpRarity);
    members("powerUpType", powerUpType);
    members("powerUpId", powerUpId);
    members("powerUpAmount", powerUpAmount);
  }
};

}  // namespace casmora
