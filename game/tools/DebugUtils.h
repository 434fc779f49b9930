// What developers' tools share.
#pragma once
#include <algorithm>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "data/Offer.h"

namespace casmora {
struct HouseDataInstance;
struct RCToBCRow;
}  // namespace casmora

namespace casmora::DebugUtils {

// Inactive ones too: those of the scene, then those that outlive it.
template <typename T>
std::vector<T*> FindObjectsOfTypeAll() {
  std::vector<T*> all = World::FindAll<T>(true);
  std::ranges::stable_partition(all,
                                [](T* one) { return one->Owner()->GetScene() == &World::ActiveScene(); });
  return all;
}

// Which of an enumeration's values have the largest multiplier, "J0", "J1" ... by the kind's letter. Throws
// when one is missing.
template <typename E>
std::vector<int> GetMaxMultiplierIndices(const std::map<std::string, float>& multipliers,
                                         std::string_view kind) {
  std::vector<int> best;
  float most = 0;
  for (int i = 0; !EnumName(static_cast<E>(i)).empty(); ++i) {
    float value = multipliers.at(std::string(kind) + std::to_string(i));
    if (!best.empty() && value < most) continue;
    if (value > most) best.clear();
    most = value;
    best.push_back(i);
  }
  return best;
}

// The buyers who give most for it, as "High/VeryHigh"; empty where the designers have said nothing.
struct RenovationCharacteristics {
  std::string budget, size, style;
};
RenovationCharacteristics GetRenovationCharacteristics(const RCToBCRow& row, const std::string& requiredID);

// Finishes what is open in the house that is being visited, with materials for buyers of about this budget,
// or in a staging style such as "SCL01". Returns how many things it did.
int ForceFinishProblemAreaItems(HouseDataInstance& house, Offer::JobCharacteristic budget);
int ForceFinishNeedsImprovementItems(HouseDataInstance& house, Offer::JobCharacteristic budget);
int ForceFinishStagingItems(HouseDataInstance& house, const std::string& stagingStyle);

// After rooms were deleted from the house's template: what was in them goes, and later rooms move up.
void FixShiftedRoomIndices(HouseDataInstance& house, const std::vector<int>& deletedRooms);

}  // namespace casmora::DebugUtils
