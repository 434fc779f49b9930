/*
 * Passes on the times that the one ServerTime object holds, without computing anything.
 */
#include "core/GameClock.h"

#include "core/ServerTime.h"
#include "core/The.h"

namespace casmora {

uint64_t GameClock::Now() {
  return The<ServerTime>().currentTime;
}

uint64_t GameClock::NextRollover() {
  return The<ServerTime>().timeNextRollover;
}

}  // namespace casmora
