#include "core/Cities.h"

namespace casmora {

const std::array<std::string, Cities::kCities> Cities::cityNameIds = {
    "waco",    "kansas_city", "phoenix",     "salt_lake_city", "san_diego", "seattle",
    "chicago", "new_york",    "new_orleans", "miami",          "london",    "dublin",
    "lisbon",  "valencia",    "marseille",   "hamburg",        "oslo",      "budapest",
    "athens",  "naples",      "kyoto",       "sapporo"};
const std::array<std::string, Cities::kCities> Cities::cityNamesShort = {
    "WACO",    "KANSAS CITY", "PHOENIX",     "SALT LAKE CITY", "SAN DIEGO", "SEATTLE",
    "CHICAGO", "NEW YORK",    "NEW ORLEANS", "MIAMI",          "LONDON",    "DUBLIN",
    "LISBON",  "VALENCIA",    "MARSEILLE",   "HAMBURG",        "OSLO",      "BUDAPEST",
    "ATHENS",  "NAPLES",      "KYOTO",       "SAPPORO"};

}  // namespace casmora
