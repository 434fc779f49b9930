// The map of a city: 24 lots along two streets, a square with landmarks between them, and the land around.
// All cities follow one rule; trees, land and landmarks tell them apart.
#include <fmt/format.h>

#include <cmath>

#include "contentbuilder/art/land/Shore.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/SideYards.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Daylight.h"
#include "contentbuilder/art/towns/Parts.h"
#include "contentbuilder/art/towns/Square.h"

namespace content::towns {
namespace {

Prefab Ground(const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  Shape ground;
  if (land.style == "adobe") {
    AddSand(ground, city);
    land::PaintTones(ground);
    AddOases(ground, city);
  }
  ground.Add(land::DrawLand(land, unsigned(city.index)));
  return {.name = "Land", .shape = ground, .castsShadow = false};
}

// Thick over the stones around the landmark, with a way to its door.
Prefab PlazaSnow(const City& city) {
  constexpr float half = land::kBetweenPaths - 3, deep = 11.6f, way = 1.5f, high = 0.115f;
  constexpr int corners = 44;
  const float middle = land::LandNamed(city.land).LandmarkPlace();
  Prefab snow = Snow();
  snow.shape.Of("#F4F9FF");
  for (const float side : {-1.f, 1.f}) {
    const Vector3 heart{middle + side * (half + way) / 2, high + 0.03f, 0};
    auto Edge = [&](int corner) {  // nearly a rectangle
      const float angle = 6.2832f * float(corner % corners) / corners, x = std::cos(angle),
                  z = std::sin(angle),
                  wave = 0.9f + 0.1f * Noise::Random(unsigned(city.index), unsigned(corner % corners) + 300);
      auto Full = [&](float part) { return std::copysign(std::pow(std::abs(part), 0.35f), part) * wave; };
      return heart + Vector3{Full(x) * (half - way) / 2, high - heart.y, Full(z) * deep};
    };
    for (int corner = 0; corner < corners; ++corner)
      FaceToward(snow.shape, {heart, Edge(corner), Edge(corner + 1)}, Vector3::Up());
  }
  return snow;
}

// Somebody went through the snow from the square to the streets, past each house.
Prefab Trails() {
  Prefab snow = Snow();
  for (float x = -84; x < 90; x += 28)
    for (const auto& [from, to] : {std::pair{22.f, 42.f}, {52.f, 74.f}})
      for (const float side : {-1.f, 1.f}) {
        const float away = x / 28;
        scenery::AddFootprints(snow.shape, {x + 1.2f * std::sin(5 * away), 0.06f, side * from},
                               {x + 5 * std::sin(3 * away + side), 0.06f, side * to});
      }
  return snow;
}

// Nobody sits at a table or a pool in the snow.
int GardenOf(const City& city, int number) {
  constexpr int vegetables = 1, washing = 3;
  if (city.snow) return number % 2 ? vegetables : washing;
  return number * 5 / 3 % land::kGardens;
}

// The next streets and their gardens, and woods.
void AddSurroundings(Prefab& scenery, const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  auto Put = [&](Prefab thing) { scenery.Add(std::move(thing)).castsShadow = false; };
  for (int number = 0; number < land::kOutskirts; ++number) {
    Prefab slice = Thing(fmt::format("outskirts_{}_{}", land.name, number), {});
    slice.materials.clear();
    for (const Part& part : land::DrawOutskirts(land, number).parts) slice.materials.push_back(part.material);
    if (!slice.materials.empty()) Put(std::move(slice));
  }
  const std::string hedges = land.style == "adobe" ? "garden_desert" : "garden_hedges";
  for (int number = 0; const land::Neighbour& house : land::Neighbours(land)) {
    const Vector3 at{house.x, 0, house.z};
    Put(Dwelling("neighbour", city, house.kind, at, house.turn));
    Put(Thing(hedges, at, house.turn));
    Put(Thing(fmt::format("garden_{}", GardenOf(city, ++number)), at, house.turn));
  }
  for (const land::Planted& tree : land::Woods(land))
    Put(Thing(fmt::format("tree_{}_{}", tree.kind, tree.shape), tree.at, tree.turn, tree.size));
}

// Small stories, and trees in pairs.
void AddAlongPromenades(Prefab& scenery, Prefab& summer, const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  int number = 0;
  for (float x = -79; x < 80; x += 9.5f)
    for (float z : {-18.7f, 18.7f}) {
      ++number;
      if (land::IsInWater(land, x, z)) continue;
      if (number % 5 == 3) {
        const int story = (number / 5 + city.index) % scenery::kStoryCount;
        (scenery::IsForSummer(story) ? summer : scenery)
            .Add(InSeason(city, Thing(fmt::format("story_{}", story),
                                      {x, 0.05f, z > 0 ? z - 2.6f : z * 0.94f}, 0, 1.15f)));
      } else if (number / 2 % 4 == 1) {
        for (const auto& [beside, size] : {std::pair{-1.6f, 1.05f}, {1.9f, 0.7f}})
          scenery.Add(Thing(TreeOf(land, 0, int(size)), {x + beside, 0, z}, x * 13, size));
      }
    }
}

// Where people meet it is brightest, at any hour, and a little towards the market.
Prefab SunOnSquare(const land::Land& land) {
  const float front = land.plaza == "river" ? 11.f : 5.f;  // which stays blue
  return LightOnGround("Sun_on_square", {land.LandmarkPlace() + 4, 0.15f, front}, 22, 11,
                       {1, 0.88f, 0.64f, 0.68f});
}

Prefab Scenery(const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  Prefab scenery{.name = "Scenery"}, summer{.name = "Summer"};
  scenery.Add(Ground(city));
  AddTraffic(scenery, city);
  Crowd crowd;
  AddPlazaLife(scenery, city, crowd);
  AddStreetLife(scenery, summer, city, crowd);
  if (city.snow) {
    const bool isSwept = land.style == "bricks" || city.key == "kansas_city";  // as large cities do
    if (!isSwept) scenery.Add(PlazaSnow(city));
    scenery.Add(Trails());
  }
  AddSurroundings(scenery, city);
  AddAlongPromenades(scenery, summer, city);
  scenery.Add(SunOnSquare(land));
  if (land.feature == "sea") land::AddSeaside(scenery, land);
  if (city.snow)
    for (Prefab& thing : scenery.children)
      if (thing.shape.Empty()) CoverWithSnow(thing);
  summer.Add(Daylight(city));
  scenery.Add(std::move(summer));
  if (city.snow) scenery.Add(WinterLight(city));  // the first sun counts
  return scenery;
}

}  // namespace

Prefab Town(const Lists& lists, const City& city) {
  Prefab town{.name = city.key};
  Prefab& lots = town.Add("Lots");
  for (int i = 0; i < int(city.houses.size()); ++i) lots.Add(Lot(lists, city, i));
  Prefab& landmarks = town.Add(Landmarks(city));
  if (city.snow) CoverWithSnow(landmarks);
  for (Prefab& landmark : landmarks.children) AddCourses(landmark.shape);
  // The camera begins along its diagonal: where there is a sea, it is in sight.
  const float deep = land::LandNamed(city.land).feature == "sea" ? 116.f : 80.f;
  town.AddAnchor("Neighbourhood_Anchor", {{-98, 0, -deep}, {98, 1, deep}});
  town.children.back().components.back().erase("isTrigger");
  town.Add({.name = "GoldenHouseLot",
            .at = kGoldenHouse,
            .components = {{{"type", "GoldenHouseSpawner"}, {"LotsGroup", "Lots"}}}});
  town.Add(Scenery(city));
  if (IsEvening(city)) LightLamps(town);
  return town;
}

}  // namespace content::towns
