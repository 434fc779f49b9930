/*
 * Books deeds one after the other in the private busyUntil and refuses one that would end after
 * now.
 */
#include "server/account/Pace.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "server/account/Prices.h"

namespace server {

bool HadTimeFor(const Call& call, Pastime what, int64_t times) {
  JSONObject remembered = call.account.Private();
  auto busyUntil = remembered.Get<int64_t>("busyUntil");
  if (busyUntil > call.now) busyUntil = 0;  // the clock was ahead
  // Idle time is credited up to kLongestWay only; three SellHouse at once use 24'000 ms of it.
  int64_t end = std::max(busyUntil, call.now - kLongestWay) +
                static_cast<int64_t>(what) * std::clamp<int64_t>(times, 0, 1000);
  if (end > call.now) {
    engine::log::Warning("{}: {} is too quick", call.path, call.account.Id());
    return false;
  }
  remembered.Set("busyUntil", end);
  return true;
}

}  // namespace server
