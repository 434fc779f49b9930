// What stands on the square of each city for good: landmarks, the buildings of the game, and parks.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"
#include "contentbuilder/art/towns/Square.h"

namespace content::towns {
namespace {

constexpr float kLargeSight = 1.65f;  // on two places
constexpr float kPath = 2.4f;         // between them and the next

void AddSparkles(Prefab& landmark, const Vector3& at, std::string_view color) {
  const Json sparkles{{"type", "ParticleSystem"},
                      {"loops", true},
                      {"rate", 7},
                      {"shape", "Box"},
                      {"shapeSize", {9, 1, 6}},
                      {"life", {{"min", 1.2}, {"max", 2.2}}},
                      {"speed", {{"min", 0.8}, {"max", 1.6}}},
                      {"size", {{"min", 0.25}, {"max", 0.5}}},
                      {"startColors", {color}}};
  landmark.Add({.name = "VFX_0", .at = at, .components = {sparkles}});
}

// The game puts the insignia of the player's squad on them.
Json Insignias() {
  return {{"type", "ParticleSystem"},
          {"loops", true},
          {"prewarm", true},
          {"duration", 4},
          {"rate", 0.8},
          {"shape", "Box"},
          {"shapeSize", {7, 0.5, 3}},
          {"life", {{"min", 3}, {"max", 4}}},
          {"speed", {{"min", 0.7}, {"max", 1}}},
          {"size", {{"min", 1.5}, {"max", 1.9}}},
          {"sizeOverLife", {{0, 0}, {0.15, 1}, {0.8, 1}, {1, 0}}},
          {"sprite", "UI/Sprites/HUD/squads"}};
}

Prefab Landmark(const std::string& name, float x, std::string_view tag) {
  return {.name = name, .tag = std::string(tag), .at = {x, 0.05f, 0}};
}

// Stands in every city, so all share its mesh.
Prefab CommonLandmark(const std::string& name, const std::string& scenery, float x) {
  constexpr float size = 1.12f;
  Prefab landmark = Landmark(name, x, "SpecialStructure");
  landmark.scale = Vector3::One() * size;
  const Shape shape = scenery::DrawScenery(scenery);
  landmark.mesh = "art/" + scenery;
  landmark.materials = MaterialsOf(shape);
  landmark.AddBox(shape.Extent());
  return landmark;
}

// Towers are slimmer than what they stand on, and must not take the taps on what is behind them. Nor does the
// pavement around them those beside it.
void AddTapBoxes(Prefab& landmark) {
  constexpr float step = 0.3f;
  const float middle = landmark.shape.Extent().max.y * 0.4f;
  Bounds foot = landmark.shape.Extent(step), towers = landmark.shape.Extent(middle);
  foot.min.y = 0;
  foot.max.y = towers.min.y = middle;
  landmark.AddBox(foot);
  landmark.AddBox(towers);
}

// No larger than its place between the paths. What is long lies along them.
Prefab CityLandmark(const std::string& name, float x, int places = 1, bool isOverRiver = false) {
  Prefab landmark = Landmark(name, x, "Landmark");
  Shape& shape = landmark.shape;
  shape = landmarks::DrawLandmark(name);
  if (name != "Central_Park") scenery::TakeLawn(shape);    // which is what it is known for
  if (isOverRiver) scenery::TakeLawn(shape, true, 0.14f);  // with its lake
  const float room = land::kBetweenPaths * float(places) - kPath;
  if (places == 1 && shape.Extent().Size().x > 1.2f * room) shape = shape.Moved({}, 90);
  shape = shape.Moved({}, 0, std::min(places == 1 ? 1 : kLargeSight, room / shape.Extent().Size().x));
  AddTapBoxes(landmark);
  // Roads lead on to the promenades.
  if (const float end = shape.Extent().max.z; name.ends_with("_Bridge") && places == 1)
    for (const float side : {-1.f, 1.f}) {
      const float from = side * (end - 0.3f), to = side * 13.4f;
      shape.Of("#98A2A7").Box({-1.1f, 0, std::min(from, to)}, {1.1f, 0.08f, std::max(from, to)});
    }
  return landmark;
}

// It grows with the squad.
Prefab SquadHouse(float x, const std::string& style) {
  Prefab club = Landmark("Guild_House", x, "SpecialStructure");
  std::vector<std::string> looks;
  for (int look = 0; look < 4; ++look) {
    looks.push_back(fmt::format("Look{}", look + 1));
    Prefab& house = club.Add({.name = looks.back(),
                              .active = look == 0,
                              .mesh = fmt::format("art/club_{}", look),
                              .materials = MaterialsOf(landmarks::ClubHouse(look))});
    std::ranges::replace(house.materials, "art/shingles_purple", "art/shingles_club_" + style);
    Shape tapped = landmarks::ClubHouse(look);
    scenery::TakeLawn(tapped);
    club.AddBox(tapped.Extent());
    house
        .Add({.name = "Insignia",
              .at = landmarks::ClubHouseSign(look),
              .components = {{{"type", "GuildInsigniaAnchor"},
                              {"parentObject", "Sign"},
                              {"insigniaImage", "Sign"}}}})
        .Add({.name = "Sign",
              .turn = 180,
              .components = {{{"type", "SpriteRenderer"}, {"size", {2.4, 2.4}}}}});
  }
  club.components.push_back(
      {{"type", "GuildLandmarkScript"}, {"levelBuildings", looks}, {"levelThresholds", {0, 2, 3, 5}}});
  club.Add({.name = "VFX_0", .at = {0, 9, 0}, .active = false, .components = {Insignias()}});
  return club;
}

void AddClub(Prefab& all, const City& city) {
  const float x = land::LandNamed(city.land).ClubPlace();
  all.Add(SquadHouse(x, StyleIn(city)));
  for (const Vector2& at : {Vector2{-6, -7.4f}, {5.6f, -8}})
    all.Add(Thing(fmt::format("tree_{}_0", land::LandNamed(city.land).trees[0]), {x + at.x, 0.03f, at.y},
                  at.x * 40, 0.6f));
  for (float side : {-1.f, 1.f}) {  // its garden
    all.Add(InSeason(city,
                     Thing(fmt::format("flowerbed_{}", city.index % 4), {x + side * 2.1f, 0.03f, 5.6f}, 90)));
    all.Add(InSeason(city, Thing(PlanterOf(city), {x + side * 2.3f, 0.03f, 2.4f})));
    all.Add(InSeason(city, Thing(side < 0 ? "cafe_0" : "cafe_1", {x + side * 5.6f, 0.03f, 4.6f}, side * 40)));
  }
}

// What the city is known for, on two places, so that it is seen from every street.
void AddMainSight(Prefab& all, const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  const float middle = land.LandmarkPlace();
  float top = 0;
  if (city.landmarks.empty()) {
    Prefab& sight = all.Add({.name = "Sight", .at = {middle, 0.05f, 0}});
    sight.shape = landmarks::DrawSight(city.key).Moved({}, 0, kLargeSight);
    scenery::TakeLawn(sight.shape);
    if (const Shape sheltered = landmarks::SnowOnSight(city.key); city.snow && !sheltered.Empty())
      sight.Add(Snow()).shape = sheltered.Moved({}, 0, kLargeSight);
    top = sight.shape.Extent().max.y;
  } else {
    Prefab& landmark = all.Add(CityLandmark(city.landmarks[0], middle, 2, land.plaza == "river"));
    if (land.plaza == "beach")  // so that the sea has room before it, and homes are seen behind it
      landmark.at.z = -4, landmark.scale = Vector3::One() * 0.86f;
    top = landmark.shape.Extent().max.y * landmark.scale.y;
  }
  all.Add({.name = "Sight_Anchor", .at = {middle, top, 0}});
}

}  // namespace

Prefab Landmarks(const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  const std::string& order = land.square;
  auto Place = [&](char what) { return land::PlaceOnSquare(int(order.find(what))); };
  Prefab all{.name = "Landmarks"};
  const std::string stall = "market_" + StyleIn(city);
  Prefab& market = all.Add(CommonLandmark("Renovation_Station", stall, Place('M')));
  market.Add({.name = "Market_Anchor", .at = {0, scenery::DrawScenery(stall).Extent().max.y, 0}});
  AddSparkles(market, {0, 6, -2}, "#BFEAF5");
  AddSparkles(all.Add(CommonLandmark("Hearts_Building", "hearts", Place('H'))), {0, 6.5f, 0}, "#FF9C92");
  AddSparkles(all.Add(CommonLandmark("Velmar_Realty_Office", "voting", Place('V'))), {0, 6.5f, 0}, "#FFE08A");
  AddClub(all, city);

  std::vector<float> places;
  for (size_t i = 0; i < order.size(); ++i)
    if (order[i] == 'p') places.push_back(land::PlaceOnSquare(int(i)));
  size_t next = 0;
  if (const float middle = land.LandmarkPlace(); city.landmarks.size() > 3) {
    // The first two may be much alike, and the third greets who arrives.
    places.insert(places.end(), {middle + land::kBetweenPaths / 2, middle - land::kBetweenPaths / 2});
  } else {
    AddMainSight(all, city);
    next = 1;
  }
  if (city.key == "kansas_city") all.Add(Thing("fountain", {Place('C'), 0.04f, 8.6f}, 0, 2.1f));
  for (float x : places) {
    if (next < city.landmarks.size()) {
      const bool greets = next == 2 && city.landmarks.size() > 3;
      const Prefab& landmark =
          all.Add(CityLandmark(city.landmarks[next++], x, 1, land::IsInWater(land, x, 0)));
      if (greets) all.Add({.name = "Sight_Anchor", .at = {x, landmark.shape.Extent().max.y, 0}});
    } else if (x == places.back()) {  // the partner's shop, where there is room for it
      all.Add(CityLandmark("Ravurer", x)).tag = "SpecialStructure";
    } else {
      const bool hasPond = land.name == "gardens";
      all.Add(
          Thing(fmt::format("park_{}", hasPond ? 0 : (city.index + int(std::abs(x))) % 4), {x, 0.03f, 0}));
    }
  }
  return all;
}

}  // namespace content::towns
