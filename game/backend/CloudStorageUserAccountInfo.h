#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/NewAddedTimeOffers.h"
#include "data/PlayerFacts.h"

namespace casmora {

// The account as the login tells it.
struct CloudStorageUserAccountInfo : PlayerFacts {
  static CloudStorageUserAccountInfo Read(const JSONObject& answer);

  std::string FacebookId, AppleId, PlayerId, PlayerCode, AccountToken;
  uint64_t lastLogin = 0;
  bool isNewPlayer = false;
  JSONObject userData;                     // saved sections by name
  JSONObject virtualCurrency;              // "ch", "sw" and "ht"
  std::vector<std::string> userInventory;  // what was bought with real money
  std::vector<JSONObject> userInventoryJson;
  NewAddedTimeOffers newAddedTimeOffers;
  std::vector<JSONObject> seasonalColors;
  uint64_t feedTimestamp = 0;
};

}  // namespace casmora
