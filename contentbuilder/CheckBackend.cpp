/*
 * Compares the JSON files that the local backend starts with against the lists, and notes each
 * difference as a mistake. The constructor gathers the known skills and cities; Run() then looks
 * for unknown skill names in all files of the folder, and after that compares skill rows, house
 * prices and the tables of the title data one by one. A mistake doesn't stop the checks, so one
 * run can report many. The order of the cities in the lists matters, since prices and some tables
 * are matched by position.
 */
#include <algorithm>
#include <regex>
#include <set>

#include "contentbuilder/Catalogue.h"
#include "contentbuilder/Check.h"
#include "contentbuilder/Tables.h"

namespace content {

namespace fs = std::filesystem;

namespace {

class BackendCheck {
 public:
  BackendCheck(const Lists& lists, const fs::path& folder, Mistakes& mistakes)
      : lists_(lists), folder_(folder), mistakes_(mistakes) {
    // Staging and the styles have skill ids as well, so they must be in the set, or CheckNames()
    // would report them as unknown.
    skills_.insert(stagingSkill);
    for (const Skill& skill : lists.skills) skills_.insert(skill.id);
    for (const Style& style : lists.styles) skills_.insert(style.skill);
    for (const City& city : lists.cities) cities_.insert(city.key);
  }

  void Run() {
    for (const auto& entry : fs::directory_iterator(folder_))
      if (entry.path().extension() == ".json") CheckNames(entry.path().filename(), ReadJson(entry.path()));
    CheckSkillRows();
    CheckHousePrices();
    CheckTitleData(ReadJson(folder_ / "title-data.json"));
  }

 private:
  // A word that looks like a skill must be one, wherever it stands: "PAM01", "SK0PAM01", "PAM01,TIL01".
  void CheckNames(const std::string& where, const Json& value) {
    // The comma after a skill is only looked at, not taken, so it can begin the next match:
    // "PAM01,TIL01" gives both. In "SK0PAM01" the second group holds just PAM01. Static, as the
    // method calls itself for each value and the pattern is costly to build.
    static const std::regex skill("(^|,|SK[0-2]|RTH)([A-Z]{3}0[0-9])(?=$|,)");
    auto check = [&](const std::string& text) {
      for (std::sregex_iterator at(text.begin(), text.end(), skill), end; at != end; ++at)
        if (!skills_.contains((*at)[2])) mistakes_.Add(where, "there is no skill {}", (*at)[2].str());
    };
    if (value.is_string()) check(value);
    if (value.is_object())
      for (const auto& [name, member] : value.items()) {
        // Names of members can be skills too, as in skills.json, where they are the keys of the
        // rows.
        check(name);
        CheckNames(where + ", " + name, member);
      }
    if (value.is_array())
      for (const Json& member : value) CheckNames(where, member);
  }

  void CheckSkillRows() {
    const Json rows = ReadJson(folder_ / "skills.json");
    auto check = [&](const std::string& id, size_t levels, int tier, bool atStart,
                     const std::string& successor) {
      const std::string where = "backend/skills.json: " + id;
      if (!rows.contains(id)) return mistakes_.Add(where, "is missing");
      const Json& row = rows[id];
      // A cell that is left out counts as 0, false or empty, so a row may omit what has that value
      // in the lists.
      if (row.value("levels", size_t(0)) != levels) mistakes_.Add(where, "the lists say {} levels", levels);
      if (row.value("tier", 0) != tier) mistakes_.Add(where, "the lists say tier {}", tier);
      if (row.value("start", false) != atStart)
        mistakes_.Add(where, "the lists say \"start\" is {}", atStart);
      if (row.value("opens", "") != successor)
        mistakes_.Add(where, "the lists say it opens \"{}\"", successor);
    };
    for (const Skill& skill : lists_.skills)
      check(skill.id, skill.levels.size(), skill.tier, skill.atStart, skill.successor);
    // Styles have no levels of their own in the lists: each must have the fixed number of staging
    // levels.
    for (const Style& style : lists_.styles)
      check(style.skill, stagingLevels, style.tier, style.atStart, style.successor);
  }

  void CheckHousePrices() {
    // Three prices for each city, in the order of the lists: two cities make six numbers. The
    // whole list is compared, so a wrong order or length is a mistake too.
    std::vector<int> prices;
    for (const City& city : lists_.cities)
      for (int m = 0; m < 3; ++m) prices.push_back(city.PriceIn(m));
    if (ReadJson(folder_ / "neighborhoods.json").at("maxHousePrice") != prices)
      mistakes_.Add("backend/neighborhoods.json", "its prices are not those of the neighbourhoods");
  }

  void CheckTitleData(const Json& data) {
    // These two tables may leave cities out; the ones checked with true below must name them all.
    for (const char* table : {"TimersModifier", "OverrideTimers"})
      CheckCityKeys(table, data.at(table), false);
    CheckCityKeys("CityUnlockProgression", data.at("CityUnlockProgression"), true);
    CheckCityKeys("MoneyTrees", data.at("MoneyTrees").at("rewards"), true);
    CheckCityKeys("HouseRush", data.at("HouseRush").at("rewards"), true);
    CheckCityKeys("VoteData", data.at("VoteData").at("anteSystem"), true);
    CheckCityKeys("SpecialEvents", data.at("SpecialEvents").at("rewards"), true);

    const size_t cities = lists_.cities.size();
    for (const char* table : {"ProgressionTable", "RenovationTimers", "MissionCityMultiplier"})
      CheckCount(table, data.at(table).size(), cities);
    // This list is flat, with three numbers for each city: 30 for ten cities.
    CheckCount("OfferData", data.at("OfferData").at("targetListPricePercentageArray").size(), 3 * cities);
    CheckProblemAreas(data.at("ProblemAreasScaling").at("Problemareasscaling"));
    CheckStore(data.at("StoreData").at("storePrices"));
    CheckRoad(data.at("CityUnlockProgression"), data.at("ProgressionTable"));
  }

  void CheckCityKeys(const std::string& table, const Json& rows, bool all) {
    for (const auto& [key, row] : rows.items())
      if (!cities_.contains(key)) mistakes_.Add("title data " + table, "there is no city {}", key);
    // Keys of an object are unique and strange ones are reported above, so fewer rows than cities
    // means that some city is missing.
    if (all && rows.size() < cities_.size())
      mistakes_.Add("title data " + table, "{} cities of {}", rows.size(), cities_.size());
  }

  void CheckCount(const std::string& table, size_t rows, size_t expected) {
    if (rows != expected) mistakes_.Add("title data " + table, "{} rows, not {}", rows, expected);
  }

  void CheckProblemAreas(const Json& rows) {
    bool hasFirst = false;
    for (const Json& row : rows) {
      const size_t skills = Catalogue::List(row, "T").size();
      hasFirst |= row.value("N", 0) == 1;
      // More skills than problem areas are fine, fewer are not: two skills for three problem areas
      // is a mistake.
      if (skills < row.value("M", size_t(0)))
        mistakes_.Add("title data ProblemAreasScaling", "neighbourhood {} has {} skills for {} problem areas",
                      row.value("N", 0), skills, row.value("M", 0));
    }
    if (!hasFirst) mistakes_.Add("title data ProblemAreasScaling", "neighbourhood 1 has no row");
  }

  void CheckStore(const Json& prices) {
    auto check = [&](const std::string& id, bool fromStore) {
      // Works both ways: a thing for sale needs a price, and a thing that isn't for sale must not
      // have one.
      if (fromStore != prices.contains(id))
        mistakes_.Add("title data StoreData", "{} {}", id, fromStore ? "has no price" : "is not for sale");
    };
    for (const Skill& skill : lists_.skills) check(skill.id, skill.fromStore);
    for (const Style& style : lists_.styles) check(style.skill, style.fromStore);
  }

  // A city's last milestone opens the next one, and not before the level that it belongs to.
  void CheckRoad(const Json& road, const Json& levels) {
    // The last city has no next one to open. Adding to i, rather than taking 1 from the size, also
    // keeps an empty list from wrapping around.
    for (size_t i = 0; i + 1 < lists_.cities.size(); ++i) {
      const std::string& key = lists_.cities[i].key;
      // A missing city has already been reported by CheckCityKeys(), so it is passed over here.
      if (!road.contains(key) || road[key].empty()) continue;
      const Json& last = road[key].back();
      const std::string where = "title data CityUnlockProgression: " + key;
      if (last.value("type", "") != "city" || last.value("subType", "") != lists_.cities[i + 1].key)
        mistakes_.Add(where, "its last milestone must open {}", lists_.cities[i + 1].key);
      // The row of the levels is found by the city's position. If the level asks for 10 houses, a
      // milestone at 8 is too early. With too few rows at() throws, and ReadSources() turns that
      // into a mistake.
      if (last.value("amountToUnlock", 0) < levels.at(i).value("housesToFlip", 0))
        mistakes_.Add(where, "opens the next city before its {} houses are sold",
                      levels[i].value("housesToFlip", 0));
    }
  }

  const Lists& lists_;
  const fs::path folder_;
  Mistakes& mistakes_;
  std::set<std::string> skills_, cities_;
};

}  // namespace

void CheckBackend(const Lists& lists, const fs::path& folder, Mistakes& mistakes) {
  // Without title data the whole check is left out, so content without a backend can still be
  // built.
  if (fs::exists(folder / "title-data.json")) BackendCheck(lists, folder, mistakes).Run();
}

}  // namespace content
