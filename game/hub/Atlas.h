#pragma once
#include <map>
#include <string>
#include <vector>

#include "data/City.h"

// The cities and their neighbourhoods, as the content describes them.
namespace casmora::Atlas {

const std::map<std::string, City>& Cities();         // by name
const std::vector<std::string>& CityNames();         // by level, from 1
const std::map<int, Neighborhood>& Neighborhoods();  // by id
bool IsUnderSnow(const std::string& city);           // by name, at this time of the year
bool IsEvening(const std::string& city);             // also because of a holiday

}  // namespace casmora::Atlas
