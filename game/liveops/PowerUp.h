/*
 * Holds one booster as the server describes it, and lists its fields by name for whatever reads or
 * writes records. The same List serves both directions, so a field added there is both read and
 * written.
 */
#pragma once
#include <cstdint>
#include <string>

#include "data/Record.h"

namespace casmora {

// A booster that the player holds or has switched on.
struct PowerUp {
  static constexpr uint64_t kNoEnd = 0;

  int quantity = 0;
  uint64_t durationInMs = 0;
  // In ms on the game's clock; kNoEnd marks one that doesn't run out.
  uint64_t endTime = kNoEnd;
  std::string status;          // "Inventory" or "Active"
  std::string consumableType;  // "Time_Based" or "Permanent"
  std::string powerUpRarity;
  std::string powerUpType;  // its category
  std::string powerUpId;
  int powerUpAmount = 0;

  template <typename Members>
  void List(Members& members) {
    members("quantity", quantity);
    members("durationInMs", durationInMs);
    // The record holds the end as text, so it goes through a string and back: 0 becomes "NO_END"
    // and returns as 0, 5000 becomes "5000" and returns as 5000. An empty text also means no end.
    // When members leaves the string alone, endTime keeps its value.
    std::string end = endTime == kNoEnd ? "NO_END" : std::to_string(endTime);
    members("endTime", end);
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
