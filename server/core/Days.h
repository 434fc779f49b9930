// Days and weeks of the game, in milliseconds since 1970: a day ends at midnight UTC, a week on Monday.
#pragma once
#include <chrono>
#include <cstdint>
#include <string_view>
#include <utility>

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

inline std::pair<int, int> MonthAndDay(int64_t now) {
  std::chrono::year_month_day date{std::chrono::sys_days(std::chrono::days(now / kDay))};
  return {static_cast<int>(static_cast<unsigned>(date.month())),
          static_cast<int>(static_cast<unsigned>(date.day()))};
}

// What cities are decorated for: "christmas", "halloween" or "none".
inline std::string_view HolidayOn(int64_t now) {
  auto [month, day] = MonthAndDay(now);
  if (month == 12 || (month == 1 && day <= 6)) return "christmas";
  return (month == 10 && day >= 18) || (month == 11 && day == 1) ? "halloween" : "none";
}

inline std::string_view SeasonOn(int64_t now) {
  int month = MonthAndDay(now).first;
  if (month <= 2 || month == 12) return "winter";
  return month <= 5 ? "spring" : month <= 8 ? "summer" : "autumn";
}

}  // namespace server
