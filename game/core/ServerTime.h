#pragma once
#include <cstdint>

#include "core/Engine.h"

namespace casmora {

// The time that the hub keeps. Who only wants to know it asks GameClock.h.
class ServerTime {
 public:
  uint64_t currentTime = 0;

  uint64_t RolloverAfter(uint64_t time) const {
    return rolloverCoolDownInterval * (time / rolloverCoolDownInterval + 1);
  }
  uint64_t rolloverCoolDownInterval = 6 * 3'600'000;
  uint64_t timeNextRollover = 0, lastOpenHouseRefresh = 0;
  Event<> rolledOver;
};

}  // namespace casmora
