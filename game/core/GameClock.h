#pragma once
#include <cstdint>

namespace casmora::GameClock {

// The server's time in milliseconds, also between two of its answers.
uint64_t Now();
// Open houses, money trees and gifts begin anew with each rollover.
uint64_t NextRollover();

}  // namespace casmora::GameClock
