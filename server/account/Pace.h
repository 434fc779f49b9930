// Whoever plays does one thing after the other, and each takes its time.
#pragma once
#include "server/core/Call.h"

namespace server {

// Work on houses has times of its own, in Prices.
enum class Pastime : int64_t {  // ms; nobody is quicker
  LookAround = 1'000,
  WatchAdvert = 3'000,
  ChooseLook = 3'000,  // for a job
  WriteMessage = 1'000,
  CompareHouses = 1'000,
  WinLevel = 2'000,
  BuyHouse = 8'000,
  SellHouse = 8'000,
};

// False when nobody can have been so quick. Calls may be held up for a minute and then come at once.
bool HadTimeFor(const Call& call, Pastime what, int64_t times = 1);

}  // namespace server
