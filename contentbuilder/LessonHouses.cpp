// The houses in which players learn: everything is done in them but what the lesson is about.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "contentbuilder/Documents.h"
#include "contentbuilder/Houses.h"

namespace content {

namespace {

constexpr int furniture = 1, walls = 2, floors = 3;  // kinds of renovations
constexpr int style = 10'000, material = 100;        // a look is style, material and colour in one number
constexpr const char* never = "9999999999999";       // the job is collected by the lesson, not by time

Json Renovation(int room, int type, int set, int look, bool isDone) {
  return {{"r", room}, {"t", type}, {"s", set}, {"c", fmt::format("{}{}|0", isDone ? "" : "d", look)}};
}

// The first look that is not run down.
int PlainLook(const Lists& lists, const FurnitureSet& set) {
  constexpr int whiteCabinets = 4 * style + 4;
  if (set.name == "Cabinets") return whiteCabinets;
  constexpr int whiteDoor = 4;
  if (set.name == "Door") return whiteDoor;
  const Skill& skill = lists.SkillWithId(set.skill);
  return skill.HasWornSet() ? style : skill.layout == Layout::Worn ? material : 0;
}

// A wall, a floor or a set of furniture, as house records name it.
struct Spot {
  int room, type, set;
  bool operator==(const Spot&) const = default;
};

Json Renovations(const Lists& lists, const Plan& plan, int staging, const std::vector<Spot>& toDo) {
  Json all = Json::array();
  auto add = [&](const Spot& spot, int look, int before = 0) {
    const bool isDone = !std::ranges::count(toDo, spot);
    all.push_back(Renovation(spot.room, spot.type, spot.set, isDone ? look : before, isDone));
  };
  const std::vector<ExteriorSet> exterior = ExteriorSets(lists, plan);
  for (size_t i = 0; i < exterior.size(); ++i) {
    const int look = exterior[i].type == "Yard_Props" ? style : 0;
    add({0, furniture, static_cast<int>(i)}, look, look);
  }
  for (int room = 1; room <= static_cast<int>(plan.rooms.size()); ++room) {
    add({room, floors, -1}, 0);
    constexpr std::array colors = {1, 3, 2};  // honey, sky, mint
    add({room, walls, -1}, material + colors[size_t(room - 1) % colors.size()]);
    const std::vector<FurnitureSet>& sets = lists.Room(plan.rooms[room - 1].kind).sets;
    for (size_t i = 0; i < sets.size(); ++i)
      add({room, furniture, static_cast<int>(i)},
          sets[i].skill.empty() ? staging : PlainLook(lists, sets[i]));
  }
  return all;
}

Json Places(const std::vector<Spot>& spots) {
  Json places = Json::array();
  for (const Spot& spot : spots)
    places.push_back({{"x", spot.room}, {"y", spot.set}, {"z", spot.type}, {"w", 0}});
  return places;
}

// Here players learn to make a Showcase. A wall is left to do, and somebody is at it.
void AddPracticeHouse(const Lists& lists, Documents& documents) {
  constexpr Spot wall{1, walls, -1};
  const Plan& plan = lists.plans.at(0);
  const std::vector<int>& lots = lists.cities.at(0).houses;
  constexpr int friends = 9;  // lots before the first that is for sale
  const int lot =
      static_cast<int>(std::ranges::find(lots.begin() + friends, lots.end(), plan.number) - lots.begin());
  const int price = lists.cities.at(0).PriceIn(0);
  const Json job = {{"neighborhood", "1"},
                    {"house", std::to_string(lot)},
                    {"room", std::to_string(wall.room)},
                    {"type", std::to_string(walls)},
                    {"set", "-1"},
                    {"collection", std::to_string(material)},
                    {"multiplier", "1"},
                    {"deadLines", never},
                    {"originalDeadline", never},
                    {"renovationTime", "30000"},
                    {"hadEvents", "27002"},
                    {"isRushed", "False"}};
  documents["fake-houses/submissiontutorial.json"] = {
      {"houseUniqueId", "submissiontutorial"},
      {"template", plan.File()},
      {"style", plan.style},
      {"houseOwned", {{"x", 1}, {"y", lot}}},
      {"originalSeed", 1},
      {"originalPrice", price},
      {"investment", price * 3 / 2},  // with the work
      {"problemAreas", Places({wall})},
      {"needImprovements", Json::array()},
      {"renovations", Renovations(lists, plan, style, {wall})},
      {"workers", {job}}};
}

// The very first house. The hosts have its walls painted outside, new countertops, and a bed for the bedroom.
void AddFirstHouse(const Lists& lists, Documents& documents) {
  constexpr Spot outerWall{0, furniture, 1}, roof{0, furniture, 2}, siding{0, furniture, 3},
      windows{0, furniture, 5}, garden{0, furniture, 6}, countertops{2, furniture, 1}, bed{3, furniture, 2};
  constexpr int modern = 2 * style + 7 * material;
  const Plan& plan = lists.plans.at(0);
  documents["fake-houses/firsthouse.json"] = {
      {"houseUniqueId", "firsthouse"},
      {"template", plan.File()},
      {"style", plan.style},
      {"houseOwned", {{"x", 1}, {"y", 0}}},
      {"originalSeed", 1},
      {"originalPrice", 50'000},
      {"problemAreas", Places({outerWall})},
      {"needImprovements", Places({countertops, bed})},
      {"renovations",
       Renovations(lists, plan, modern, {outerWall, roof, siding, windows, garden, countertops, bed})},
      {"workers", Json::array()}};
}

}  // namespace

void AddLessonHouses(const Lists& lists, Documents& documents) {
  AddPracticeHouse(lists, documents);
  AddFirstHouse(lists, documents);
}

}  // namespace content
