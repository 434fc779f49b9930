#include "contentbuilder/Showcases.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <numbers>

#include "contentbuilder/Files.h"
#include "contentbuilder/Houses.h"

namespace content {

using engine::Vector3;

namespace {

constexpr int kCollection = 10'000, kMaterial = 100;  // a look is collection, material and colour in one
constexpr int kFurniture = 1, kWalls = 2, kFloors = 3;
constexpr int kWholeSet = 8;  // level at which a staging set is complete
constexpr float kCloseUp = 20, kFromAbove = 4, kInRoom = 62,
                kFromStreet = 26;  // degrees that the camera sees

// One of a skill's materials, as "PAM06L3_c1" names it.
struct Material {
  std::string skill;
  int level = 0, color = 0;
};

Material ReadMaterial(const Lists& lists, const std::string& name) {
  const size_t level = name.find('L', 5), color = name.find("_c");
  Material material;
  auto read = [&](size_t at, int& number) {
    return at < name.size() &&
           std::from_chars(name.data() + at, name.data() + name.size(), number).ec == std::errc();
  };
  if (level != 5 || color == name.npos || !read(level + 1, material.level) ||
      !read(color + 2, material.color))
    throw ListError(fmt::format("showcases.json: \"{}\" is no material", name));
  material.skill = name.substr(0, level);
  const int levels = static_cast<int>(lists.SkillWithId(material.skill).levels.size());
  if (material.level < 1 || material.level > levels || material.color < 0 || material.color >= colorCount)
    throw ListError(fmt::format("showcases.json: there is no {}", name));
  return material;
}

// As house records have it.
int LookOf(const Skill& skill, int level, int color) {
  const int looks = static_cast<int>(skill.looks.size());
  switch (skill.layout) {
    case Layout::Dense:
      return (level - 1) * kMaterial + color;
    case Layout::Worn:
      return level * kMaterial + color;
    case Layout::Sets:
      return ((level - 1) * looks + (skill.HasWornSet() ? 1 : 0)) * kCollection + color;
    case Layout::Piecemeal:
      return kCollection + (level - 1) * kMaterial + color;
  }
  return 0;
}

// Which skill works on an exterior set; the others have one look.
std::string_view SkillOfExterior(std::string_view set) {
  constexpr std::pair<std::string_view, std::string_view> kSkills[] = {
      {"Wall", "PAM01"},       {"Roofing", "PAM03"},  {"Siding", "PAM05"}, {"Windows", "CAR04"},
      {"Yard_Props", "SPE02"}, {"Driveway", "TIL02"}, {"Door", "CAR03"}};
  for (const auto& [name, skill] : kSkills)
    if (name == set) return skill;
  return "";
}

Json Turned(const Vector3& from, const Vector3& to) {
  const Vector3 way = to - from;
  auto degrees = [](float y, float x) {
    const float angle = std::atan2(y, x) * 180 / std::numbers::pi_v<float>;
    return std::round((angle < 0 ? angle + 360 : angle) * 100) / 100;
  };
  return {{"x", degrees(-way.y, std::hypot(way.x, way.z))}, {"y", degrees(way.x, way.z)}, {"z", 0}};
}

Json Pose(const Vector3& from, const Vector3& to, float fieldOfView) {
  return {{"position", {{"x", from.x}, {"y", from.y}, {"z", from.z}}},
          {"rotation", Turned(from, to)},
          {"fieldOfView", fieldOfView}};
}

// One house of the list.
class Showcase {
 public:
  Showcase(const Lists& lists, const Json& common, const Json& row, int number)
      : lists_(lists), common_(common), row_(row), number_(number) {
    const size_t house = row.at("house").get<size_t>();
    if (house < 1 || house > lists.plans.size())
      throw ListError(fmt::format("showcases.json: there is no house {}", house));
    plan_ = &lists.plans[house - 1];
    style_ = Find(lists.styles, &Style::name, row.at("style"));
    city_ = Find(lists.cities, &City::key, row.at("city"));
  }

  Json Record() const {
    const std::string owner = row_.at("owner");
    return {{"owner", owner},
            {"avatar", row_.at("avatar")},
            {"frame", row_.value("frame", "")},
            {"liked", row_.value("liked", 50)},
            {"house",
             {{"houseUniqueId", fmt::format("sample{:02}", number_)},
              {"template", plan_->File()},
              {"style", plan_->style},
              {"renovated", true},
              {"houseOwned", {{"x", city_->index * 3 + 1}, {"y", 9 + number_ % 15}}},
              {"renovations", Renovations()},
              {"anchoredProps", row_.value("decor", Json::object())},
              {"votingCamera", Views()},
              {"isSubmitted", true}}}};
  }

 private:
  template <typename T>
  static const T* Find(const std::vector<T>& list, std::string T::*name, const std::string& wanted) {
    auto found = std::ranges::find(list, wanted, name);
    if (found == list.end()) throw ListError(fmt::format("showcases.json: there is no \"{}\"", wanted));
    return &*found;
  }

  // The room's own wish wins, then the house's, then what suits such rooms everywhere.
  std::optional<Material> Chosen(const std::string& room, auto isWanted) const {
    auto of = [&](const Json& all) -> std::optional<Material> {
      for (const std::string name : all)
        if (Material material = ReadMaterial(lists_, name); isWanted(material.skill)) return material;
      return {};
    };
    for (const Json& choice : {row_.value("rooms", Json::object()).value(room, Json::array()),
                               row_.value("materials", Json::array()), common_.value(room, Json::array()),
                               Json::array({style_->wall, style_->floor})})
      if (auto material = of(choice)) return material;
    return {};
  }

  int LookFor(const std::string& room, const std::string& id) const {
    if (id.empty()) return 0;
    const Skill& skill = lists_.SkillWithId(id);
    const auto chosen = Chosen(room, [&](const std::string& one) { return one == id; });
    return LookOf(skill, chosen ? chosen->level : static_cast<int>(skill.levels.size()),
                  chosen ? chosen->color : 0);
  }

  int WallsOf(const std::string& room) const {
    auto cover = [](const std::string& skill) { return std::ranges::find(wallCovers, skill, &Cover::skill); };
    const auto chosen =
        Chosen(room, [&](const std::string& skill) { return cover(skill) != wallCovers.end(); });
    return static_cast<int>(cover(chosen->skill) - wallCovers.begin()) * kCollection +
           LookOf(lists_.SkillWithId(chosen->skill), chosen->level, chosen->color);
  }

  int StagingOf(const std::string& room) const {
    const Json colors = row_.value("colors", Json::object());
    return style_->number * kCollection + kWholeSet * kMaterial + colors.value(room, colors.value("all", 0));
  }

  Json Renovations() const {
    Json all = Json::array();
    auto add = [&all](int room, int type, int set, int look) {
      all.push_back({{"r", room}, {"t", type}, {"s", set}, {"c", fmt::format("{}|0", look)}});
    };
    const std::vector<ExteriorSet> exterior = ExteriorSets(lists_, *plan_);
    for (size_t i = 0; i < exterior.size(); ++i)
      add(0, kFurniture, static_cast<int>(i), LookFor("EX", std::string(SkillOfExterior(exterior[i].type))));
    for (size_t i = 0; i < plan_->rooms.size(); ++i) {
      const std::string& kind = plan_->rooms[i].kind;
      const int room = static_cast<int>(i) + 1;
      add(room, kFloors, -1, LookFor(kind, floorCover.skill));
      add(room, kWalls, -1, WallsOf(kind));
      const std::vector<FurnitureSet>& sets = lists_.Room(kind).sets;
      for (size_t set = 0; set < sets.size(); ++set)
        add(room, kFurniture, static_cast<int>(set),
            sets[set].skill.empty() ? StagingOf(kind) : LookFor(kind, sets[set].skill));
    }
    return all;
  }

  Json Views() const { return {{"exterior", Outside()}, {"floorplan", FloorPlan()}, {"room", InRoom()}}; }

  // "outside": degrees to the left of the front door's side, height of the eye, and how near one stands.
  Json Outside() const {
    const auto [turn, eye, nearness] = row_.value("outside", std::array<float, 3>{30, 10, 1});
    const float width = static_cast<float>(plan_->Width()), height = plan_->Floors() * storeyHeight;
    const Vector3 middle(width / 2, height * 0.45f + 2, houseDepth / 2);
    constexpr float eaves = 1.3f;
    const float half = std::hypot(width, houseDepth) / 2 + eaves,
                away = half / std::tan(kFromStreet / 2 * std::numbers::pi_v<float> / 180) / nearness,
                angle = turn * std::numbers::pi_v<float> / 180;
    return Pose({middle.x - std::sin(angle) * away, eye, middle.z + std::cos(angle) * away}, middle,
                kFromStreet);
  }

  Json FloorPlan() const {
    const int floor = row_.value("floor", 0);
    const float width = static_cast<float>(plan_->Width()), side = std::max(width, houseDepth) + 1;
    const Vector3 middle(width / 2, floor * storeyHeight, houseDepth / 2);
    const float away = side / 2 / std::tan(kFromAbove / 2 * std::numbers::pi_v<float> / 180) + storeyHeight;
    Json pose = Pose(middle + Vector3(0, away, 0), middle, kFromAbove);
    pose["rotation"] = {{"x", 90}, {"y", 180}, {"z", 0}};  // the street lies below
    pose["floorLevel"] = floor;
    return pose;
  }

  // "room": its number. One looks from the inner wall at what stands at the outer one and beside it, or with
  // "eye" from and to other places: shares of width and depth from the left corner at the back of the house.
  Json InRoom() const {
    const int number = row_.at("room");
    const PlanRoom& room = plan_->rooms.at(static_cast<size_t>(number) - 1);
    using Eye = std::array<float, 4>;
    // Stools stand in the corner of a living room.
    const Eye usual = room.kind == "LR" ? Eye{0.55f, 0.04f, 0.25f, 0.8f}
                      : room.front      ? Eye{0.93f, 0.08f, 0.32f, 0.75f}
                                        : Eye{0.07f, 0.92f, 0.68f, 0.25f};
    const auto [fromX, fromZ, toX, toZ] = row_.value("eye", usual);
    auto at = [&room](float x, float height, float z) {
      return Vector3(static_cast<float>(room.x) + x * static_cast<float>(room.width),
                     room.floor * storeyHeight + height, (room.front ? roomDepth : 0) + z * roomDepth);
    };
    Json pose = Pose(at(fromX, 1.9f, fromZ), at(toX, 0.9f, toZ), kInRoom);
    pose["roomIndex"] = number;
    pose["roomType"] = lists_.Room(room.kind).name;
    return pose;
  }

  const Lists& lists_;
  const Json &common_, &row_;
  int number_;
  const Plan* plan_;
  const Style* style_;
  const City* city_;
};

}  // namespace

void WriteShowcases(const Lists& lists, const std::filesystem::path& source,
                    const std::filesystem::path& target) {
  const Json list = ReadJson(source / "lists" / "showcases.json");
  const Json common = list.at("rooms");
  Json records = Json::array();
  for (const Json& row : list.at("houses"))
    records.push_back(Showcase(lists, common, row, static_cast<int>(records.size()) + 1).Record());
  WriteFile(target, Json{{"houses", records}}.dump());
}

}  // namespace content
