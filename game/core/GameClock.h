#pragma once
#include <cstdint>

#include "core/Engine.h"

namespace casmora {

// The server's time in milliseconds, also between two of its answers.
class GameClock {
 public:
  uint64_t currentTime = 0;

  // Open houses, money trees and gifts begin anew with each rollover.
  uint64_t NextRollover(uint64_t after) const {
    return rolloverCoolDownInterval * (after / rolloverCoolDownInterval + 1);
  }
  uint64_t rolloverCoolDownInterval = 6 * 3'600'000;
  uint64_t timeNextRollover = 0, lastOpenHouseRefresh = 0;
  Event<> rolledOver;
};

}  // namespace casmora
