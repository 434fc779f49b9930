// What renovations cost and bring, for those who ask for one price.
#pragma once
#include <string>

#include "data/RenovationType.h"

namespace casmora {

struct IRenovation;
struct RenovationInProgress;
struct Template;

// A material that the player can choose, or has chosen: by the ability that it needs ("PAM01003") and its row
// in the price table.
struct MaterialChoice {
  std::string abilityID;
  RenovationType::Size size = RenovationType::Size::Small;
  std::string renoCapability;
  std::string material;
};

struct PriceRange {
  int low = 0, high = 0;
};

int StagingItemPrice(const std::string& itemName);
int HeartsToFinish(const RenovationInProgress& job);  // now
// In capital. What stood there before counts when it was renovated; give none for a run-down piece.
int PredictedGain(const IRenovation& renovation, const Template& layout,
                  const IRenovation* replaced = nullptr);

}  // namespace casmora
