// Days and weeks of the game, in milliseconds since 1970: a day ends at midnight UTC, a week on Monday.
#pragma once
#include <cstdint>

namespace server {

constexpr int64_t kHour = 3'600'000;
constexpr int64_t kDay = 24 * kHour;

constexpr int64_t NextMidnight(int64_t now) {
  return (now / kDay + 1) * kDay;
}
constexpr int64_t NextMonday(int64_t now) {
  constexpr int64_t kFirstMonday = 4;  // 1970 began on a Thursday
  int64_t weeks = (now / kDay + 7 - kFirstMonday) / 7;
  return (weeks * 7 + kFirstMonday) * kDay;
}

}  // namespace server
