/*
 * Makes the documents of the cities, of their three neighbourhoods each, and the table that
 * spreads the buyers over their classes. Most values aren't listed by hand but follow from the
 * city's index and the neighbourhood's number m, which counts from 0. The documents refer to each
 * other by the results of DocumentName and NeighborhoodId, so both sides of a link must go through
 * these functions.
 */
#include <fmt/format.h>
#include <algorithm>

#include "contentbuilder/Documents.h"
#include "contentbuilder/art/towns/Daylight.h"

namespace content {

namespace {

// Taste's lists and the blocks in NeighborhoodOfHouse are laid out for three, so this number can't
// change alone.
constexpr int neighborhoodsInCity = 3;

// The order matters in these lists: NeighborhoodRecord picks entries by index, and Distributions
// takes entries that stand side by side for similar classes.
const std::vector<std::string> familySizes = {"single", "couple", "smallFamily", "largeFamily",
                                              "extendedFamily"};
const std::vector<std::string> budgets = {"veryLowBudget", "lowBudget", "mediumBudget", "highBudget",
                                          "veryHighBudget"};
const std::vector<std::string> lifestyles = {
    "emptyNester",          "commuter",          "newFamily", "homebodyAcademic", "ecoConscious",
    "natureLoverOutdoorsy", "socialEntertainer", "luxury",    "fashionista",      "lotsofKids"};
const std::vector<std::string> tastes = {"classic", "americanVintage", "contemporary", "european",
                                         "eastAsianEssential"};

std::string Taste(const City& city, int m) {
  static const std::array<std::string, 3> first = {"classic", "contemporary", "classic"},
                                          america = {"classic", "contemporary", "americanVintage"},
                                          europe = {"european", "classic", "contemporary"},
                                          asia = {"eastAsianEssential", "eastAsianEssential", "contemporary"};
  // The first two cities have the same tastes whatever their map. After them, a map that is
  // neither of the two named below gets the Asian list.
  if (city.index < 2) return first[m];
  return (city.map == "worldmap" ? america : city.map == "europemap" ? europe : asia)[m];
}

std::string DocumentName(const City& city, int m) {
  return fmt::format("{}_{}", city.key, m + 1);
}

// Numbers run on from city to city, starting at 1: the city with index 2 has 7, 8 and 9.
int NeighborhoodId(const City& city, int m) {
  return city.index * neighborhoodsInCity + m + 1;
}

// Houses 0 to 8 are friends' houses, 9 to 23 are for sale; each block is spread over the three
// neighbourhoods.
int NeighborhoodOfHouse(int house) {
  // House 4 gives 1 and house 17 gives 8 / 5 = 1. House 24 would give 3, the next city's first
  // neighbourhood, so a city can have 24 houses at most.
  return house < 9 ? house / 3 : (house - 9) / 5;
}

Json CityRecord(const City& city) {
  // Explicit arrays, so that a city without houses gets an empty list and not null.
  Json neighborhoods = Json::array(), houses = Json::array();
  for (int m = 0; m < neighborhoodsInCity; ++m) neighborhoods.push_back(DocumentName(city, m));
  // The place in the city's list decides the neighbourhood, not the number of the house template.
  for (size_t k = 0; k < city.houses.size(); ++k)
    houses.push_back({{"houseTemplateFileName", fmt::format("House{:02}", city.houses[k])},
                      {"neighborhoodID", NeighborhoodId(city, NeighborhoodOfHouse(static_cast<int>(k)))}});
  return {{"mapID", city.key},
          {"name", city.name},
          {"level", city.index + 1},
          {"allowSnow", city.snow},
          {"isEvening", towns::IsEvening(city)},
          {"neighborhoods", neighborhoods},
          {"houses", houses}};
}

// The remainders let the lists start again when the index grows. With index 4 and m = 1 the
// lifestyle is entry 13 % 10 = 3, "homebodyAcademic". Budgets rise by one step every six cities
// and stop at the highest: index 18 and m = 2 would give 5 and is held at 4.
Json NeighborhoodRecord(const City& city, int m) {
  return {{"neighborhoodID", NeighborhoodId(city, m)},
          {"neighborhoodName", city.neighborhoods[m]},
          {"neighborhoodCityName", city.name},
          {"neighborhoodCityNameId", city.key},
          {"level", city.index + 1},
          {"maxHousePrice", city.PriceIn(m)},
          {"charFamilySize", familySizes[(city.index + m) % familySizes.size()]},
          {"charJob", budgets[std::min(4, m + city.index / 6)]},
          {"charLifestyle", lifestyles[(3 * city.index + m) % lifestyles.size()]},
          {"charAesthetics", Taste(city, m)}};
}

// One row for each class: most buyers belong to it, some to its neighbours, a few to any other.
Json Distributions(const std::vector<std::string>& classes) {
  Json rows;
  for (int i = 0; i < static_cast<int>(classes.size()); ++i) {
    std::vector<int> weights;
    for (int j = 0; j < static_cast<int>(classes.size()); ++j)
      weights.push_back(i == j ? 12 : std::abs(i - j) == 1 ? 2 : 1);
    // The weights are no percentages, as their sums differ: of five classes the middle one gets 1,
    // 2, 12, 2, 1 with the sum 18, the first one 12, 2, 1, 1, 1 with the sum 17.
    rows[classes[i]] = weights;
  }
  return rows;
}

}  // namespace

void AddCities(const Lists& lists, Documents& documents) {
  for (const City& city : lists.cities) {
    // The inner braces are a pair of key and value, which nlohmann::json turns into an object with
    // that one member.
    documents["city/" + city.key + ".json"] = {{city.key, CityRecord(city)}};
    for (int m = 0; m < neighborhoodsInCity; ++m)
      documents["neighbortexts/" + DocumentName(city, m) + ".json"] = {
          {DocumentName(city, m), NeighborhoodRecord(city, m)}};
  }
  documents["neighbor-map/neighbormap.json"] = {{"charFamilySize", Distributions(familySizes)},
                                                {"charJob", Distributions(budgets)},
                                                {"charLifestyle", Distributions(lifestyles)},
                                                {"charAesthetics", Distributions(tastes)}};
}

}  // namespace content
