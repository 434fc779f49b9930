/*
 * Reads the built-in list of cities once and spreads it into the constants of Cities.h. A city's
 * place in the list is its id, so reordering the list changes the ids.
 */
#include "core/Cities.h"

#include "core/Engine.h"

namespace casmora {
namespace {

constexpr const char* kList =
#include CASMORA_CITIES  // the list, as the build has wrapped it
    ;

struct City {
  std::string key, map;
  std::vector<std::string> landmarks;
};

// Parsed at the first call, which comes from the constants below while they are being set up.
const std::vector<City>& All() {
  static const std::vector<City> all = [] {
    std::vector<City> read;
    for (const JSONObject& city : JSONObject::Parse(kList).Objects("cities"))
      read.push_back({city.Text("key"), city.Text("map"), city.Get<std::vector<std::string>>("landmarks")});
    return read;
  }();
  return all;
}

template <typename Member>
std::vector<Member> Column(Member City::*member) {
  std::vector<Member> column;
  for (const City& city : All()) column.push_back(city.*member);
  return column;
}

// Gives the index of the first city on that map. If there is none, it is the number of cities, one
// past the last id.
int FirstOn(std::string_view map) {
  return static_cast<int>(std::ranges::find(All(), map, &City::map) - All().begin());
}

}  // namespace

const std::vector<std::string> Cities::cityNameIds = Column(&City::key);
const std::vector<std::vector<std::string>> Cities::landmarks = Column(&City::landmarks);
const int Cities::HIGHEST_AVAILABLE_CITY_ID = static_cast<int>(All().size()) - 1;
const int Cities::EUROPE_FIRST_CITY_ID = FirstOn("europemap");
const int Cities::ASIA_FIRST_CITY_ID = FirstOn("asiamap");

}  // namespace casmora
