// The cities by level, which are also their ids, as content/lists/cities.json has them.
#pragma once
#include <string>
#include <vector>

namespace casmora::Cities {

extern const std::vector<std::string> cityNameIds;             // "kansas_city"; also the key of its name
extern const std::vector<std::vector<std::string>> landmarks;  // "Liberty_Memorial"

extern const int HIGHEST_AVAILABLE_CITY_ID;
extern const int EUROPE_FIRST_CITY_ID;
extern const int ASIA_FIRST_CITY_ID;

}  // namespace casmora::Cities
