#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/ProgressionTables.h"

namespace casmora {

// What the player can have for nothing right now, and when there will be more.
struct FreeGifts {
  struct Gift {
    bool isUnlocked = false, isReady = false;
    std::string text;  // what to do, or the time until then
  };

  static FreeGifts Now();
  static int HighestCity();  // whose money trees count

  Gift loginBonus, dailyGift, miniGame, trees, tickets;
  std::optional<RewardTitleData> nextLoginBonus;  // nothing after the last day
  std::vector<Vector4> uncollectedTrees;          // of the highest city
  bool isTreeCityKnown = false;                   // its houses for sale have been seen today
  uint64_t untilNextGift = 0;                     // ms

  bool BringsHearts() const {
    return loginBonus.isReady && nextLoginBonus && nextLoginBonus->subType == "hearts";
  }
  bool Any() const {
    return loginBonus.isReady || dailyGift.isReady || miniGame.isReady || trees.isReady || tickets.isReady;
  }
};

}  // namespace casmora
