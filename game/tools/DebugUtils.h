// What developers' tools share.
#pragma once
#include <algorithm>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"

namespace casmora::DebugUtils {

bool IsDebugActive();  // the panel of GetProfileCurrency is open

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

}  // namespace casmora::DebugUtils
