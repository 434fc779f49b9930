// The house in which players learn to make a Showcase: everything is done but one wall, and somebody is at
// it.
#include <fmt/format.h>

#include <algorithm>

#include "contentbuilder/Documents.h"
#include "contentbuilder/Houses.h"

namespace content {

namespace {

constexpr int furniture = 1, walls = 2, floors = 3;  // kinds of renovations
constexpr int style = 10'000, material = 100;        // a look is style, material and colour in one number
constexpr int livingRoom = 1;                        // whose walls are still to do
constexpr const char* never = "9999999999999";       // the job is collected by the lesson, not by time

Json Renovation(int room, int type, int set, int look, bool isDone = true) {
  return {{"r", room},
          {"t", type},
          {"s", set},
          {"c", fmt::format("{}{}|0", isDone ? "" : "d", isDone ? look : 0)}};
}

// The first look that is not run down.
int PlainLook(const Lists& lists, const FurnitureSet& set) {
  if (set.skill.empty()) return style;
  const Skill& skill = lists.SkillWithId(set.skill);
  return skill.HasWornSet() ? style : skill.layout == Layout::Worn ? material : 0;
}

Json Renovations(const Lists& lists, const Plan& plan) {
  Json done = Json::array();
  const std::vector<ExteriorSet> exterior = ExteriorSets(lists, plan);
  for (size_t i = 0; i < exterior.size(); ++i)
    done.push_back(
        Renovation(0, furniture, static_cast<int>(i), exterior[i].type == "Yard_Props" ? style : 0));
  for (int room = 1; room <= static_cast<int>(plan.rooms.size()); ++room) {
    done.push_back(Renovation(room, floors, -1, 0));
    done.push_back(Renovation(room, walls, -1, material, room != livingRoom));
    const std::vector<FurnitureSet>& sets = lists.Room(plan.rooms[room - 1].kind).sets;
    for (size_t i = 0; i < sets.size(); ++i)
      done.push_back(Renovation(room, furniture, static_cast<int>(i), PlainLook(lists, sets[i])));
  }
  return done;
}

}  // namespace

void AddPracticeHouse(const Lists& lists, Documents& documents) {
  const Plan& plan = lists.plans.at(0);
  const std::vector<int>& lots = lists.cities.at(0).houses;
  constexpr int friends = 9;  // lots before the first that is for sale
  const int lot =
      static_cast<int>(std::ranges::find(lots.begin() + friends, lots.end(), plan.number) - lots.begin());
  const Json job = {{"neighborhood", "1"},
                    {"house", std::to_string(lot)},
                    {"room", std::to_string(livingRoom)},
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
      {"originalPrice", lists.cities[0].PriceIn(0)},
      {"problemAreas", {{{"x", livingRoom}, {"y", -1}, {"z", walls}, {"w", 0}}}},
      {"needImprovements", Json::array()},
      {"renovations", Renovations(lists, plan)},
      {"workers", {job}}};
}

}  // namespace content
