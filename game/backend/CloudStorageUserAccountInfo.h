#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "store/StoreOfferManager.h"

namespace casmora {

enum class AvatarPart { Accessory, Body, Eyes, Glasses, Hair, Head, Count };

// The account as the login tells it.
struct CloudStorageUserAccountInfo {
  static CloudStorageUserAccountInfo Read(const JSONObject& answer);

  std::string userName, avatarName;
  std::map<AvatarPart, std::string> avatarParts;
  std::map<AvatarPart, std::vector<std::string>> avatarPartsUnlocked;
  std::string FacebookId, AppleId, PlayerId, PlayerCode, AccountToken;
  uint64_t lastLogin = 0;
  bool isNewPlayer = false;
  JSONObject userData;         // saved sections by name
  JSONObject virtualCurrency;  // "ch", "sw" and "ht"
  bool hasRavurerLinked = false, hasRavurerPlus = false, hasAmazonLinked = false, hasPrimeBenefits = false;
  std::string ravurerFirstName, ravurerLastName;
  std::vector<std::string> userInventory;  // what was bought with real money
  std::vector<JSONObject> userInventoryJson;
  NewAddedTimeOffers newAddedTimeOffers;
  std::vector<JSONObject> seasonalColors;
  bool isSeasonEnded = false;
  uint64_t swatchSeasonEndTime = 0, swatchSeasonFreeResetEndTime = 0;
  int remainingMysterySwatches = 0, remainingSwatches = 0;
  uint64_t feedTimestamp = 0;
  bool deletionRequestSubmitted = false;
};

}  // namespace casmora
