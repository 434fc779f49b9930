/*
 * Counts collected trees up to a limit, telling them by a seed with negative x and positive w and
 * remembering those already counted.
 */
#include "world/QuillonTreeManager.h"

#include "data/Profile.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(QuillonTreeManager) {}

void QuillonTreeManager::QuillonTreeCheck() {
  if (areTreesCollected_) return;
  for (const Vector4& seed : PlayerProfile().visitedSeeds) {
    bool isCollectedTree = seed.x < 0 && seed.w > 0;
    if (!isCollectedTree || std::ranges::find(seedChecker_, seed) != seedChecker_.end()) continue;
    seedChecker_.push_back(seed);
    ++Tracker;
    // The flag stays set even if Tracker falls later.
    areTreesCollected_ = Tracker >= quillonTreeCounter;
    if (areTreesCollected_) return;
  }
}

}  // namespace casmora
