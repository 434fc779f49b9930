// The cities by level, which are also their ids.
#pragma once
#include <array>
#include <string>

namespace casmora::Cities {

inline constexpr size_t kCities = 22;
inline constexpr int HIGHEST_AVAILABLE_CITY_ID = 21;
inline constexpr int EUROPE_FIRST_CITY_ID = 10;
inline constexpr int ASIA_FIRST_CITY_ID = 20;

extern const std::array<std::string, kCities> cityNameIds;  // "kansas_city"
extern const std::array<std::string, kCities> cityNamesShort;

}  // namespace casmora::Cities
