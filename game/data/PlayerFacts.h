#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace casmora {

enum class AvatarPart { Accessory, Body, Eyes, Glasses, Hair, Head, Count };

// Who the player is and which services he has linked, as the login tells it and the hub keeps it.
struct PlayerFacts {
  std::string userName, avatarName;
  std::map<AvatarPart, std::string> avatarParts;
  std::map<AvatarPart, std::vector<std::string>> avatarPartsUnlocked;
  bool hasRavurerLinked = false, hasRavurerPlus = false, hasAmazonLinked = false, hasPrimeBenefits = false;
  std::string ravurerFirstName, ravurerLastName;
  bool isSeasonEnded = false, deletionRequestSubmitted = false;
  uint64_t swatchSeasonEndTime = 0, swatchSeasonFreeResetEndTime = 0;
  int remainingSwatches = 0, remainingMysterySwatches = 0;
};

}  // namespace casmora
