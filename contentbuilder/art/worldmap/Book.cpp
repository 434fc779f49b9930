// The maps of the world on which players travel, and the welcome that each city gives.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Studio.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {
namespace {

const std::string kBundle = "worldmaps";

// Photographed twice, on grey paper and on black, the models leave their shadows on the painted ground.
engine::Image DrawMap(const Made& made, const std::string& map, const std::vector<const City*>& cities) {
  constexpr int width = 3072, height = width * kHeight / kWidth;
  // Half the painted width in model units, with the sea margin on both sides, so that the
  // photographs and the painting cover the same strip.
  constexpr float half = (0.5f + kSea) * kPaperWidth / kModelUnit;
  const Layout layout = LayOut(map, cities);
  const Relief relief(layout);
  engine::Image drawn = relief.Seen(Paint(layout, cities, width, height));
  Shot shot{.shapes = {Models(layout, cities, relief), relief.Ground("#000000")},
            .width = width,
            .height = height,
            .yaw = 0,
            .pitch = kPitch,
            .fieldOfView = 0,
            .room = 1,
            .view = engine::Bounds{{-half, 0, 0}, {half, 0, 0}}};
  // On black paper a pixel holds the model's light alone; on grey it also holds what is seen of
  // the paper. Nothing but the paper may change between the two shots, because the loop below
  // subtracts one from the other pixel by pixel.
  const engine::Image onBlack = Studio::Take(made, shot);
  shot.shapes[1] = relief.Ground("#B0B0B0");
  const engine::Image onGrey = Studio::Take(made, shot);
  // The first pixel of the grey shot stands for paper without shadow. No model may reach that
  // corner, and its colours must not be zero, as they divide below.
  const uint8_t* flat = onGrey.At(0, 0);
  for (size_t i = 0; i < drawn.pixels.size(); ++i) {
    if (i % 4 == 3) continue;
    const int model = onBlack.pixels[i], paper = std::max(onGrey.pixels[i] - model, 0);
    // What is left of the paper dims the painting, and the model is laid over it a twelfth
    // brighter. With flat paper at 176, shadowed paper at 88 and no model, a painted 200 becomes
    // 88 * 200 / 176 = 100. Where a model hides the paper, paper is 0 and a model value of 120
    // becomes 130.
    drawn.pixels[i] = uint8_t(std::min(model * 13 / 12 + paper * drawn.pixels[i] / flat[i % 4], 255));
  }
  return drawn;
}

Json Picture(const std::string& name, const std::string& sprite, std::array<float, 2> at,
             std::array<float, 2> size) {
  return {{"name", name},
          {"rect", {{"at", at}, {"size", size}}},
          {"components", {{{"type", "Image"}, {"sprite", sprite}, {"raycastTarget", false}}}}};
}

// What drives or flies on to the next city. It lies between the two, turned so that the way leads from its
// lower left to its upper right corner.
Json Travel(const City& city, const City* next) {
  // A truck needs a next city on the same map and a start with an index below 10; otherwise it is
  // the plane.
  bool water = !next || next->map != city.map || (city.index >= 10);
  float x = next && next->map == city.map ? (next->x - city.x) * kWidth : 520,
        y = next && next->map == city.map ? (next->y - city.y) * kHeight : 160;
  int right = x < 0 ? -1 : 1, up = y < 0 ? -1 : 1;
  Json vehicle =
      Picture("Vehicle", water ? "UI/Sprites/World/plane" : "UI/Sprites/World/truck", {0, 0}, {210, 210});
  vehicle["rect"]["anchor"] = "bottomLeft";
  // The holder is mirrored too, so up is applied twice and cancels out: the vehicle stays upright
  // on a way that leads down. On a way to the left the holder's -1 undoes the -1 here, and the
  // vehicle looks left as drawn.
  vehicle["scale"] = {-1, up, 1};  // they are drawn looking left
  Json holder{{"name", water ? "TravelAnimation" : "TruckAnimation"},
              {"active", false},
              {"rect", {{"at", {x * 0.5f, y * 0.5f}}, {"size", {std::abs(x), std::abs(y)}}}},
              {"scale", {right, up, 1}},
              {"components", {{{"type", "Animator"}, {"controller", "UI/World/Travel"}, {"unscaled", true}}}},
              {"children", {vehicle}}};
  return holder;
}

Json CityButton(const Lists& lists, const City& city) {
  // city.index must be the city's position in the list, since the next city is looked up by it.
  // The last one gets null.
  const City* next =
      size_t(city.index) + 1 < lists.cities.size() ? &lists.cities[size_t(city.index) + 1] : nullptr;
  Json travel = Travel(city, next);
  return {{"name", std::to_string(city.index)},
          {"use", "UI/World/MapCity"},
          {"rect", {{"anchor", "bottomLeft"}, {"at", {city.x * kWidth, city.y * kHeight}}}},
          {"cityIndex", city.index},
          {"truckAnimation", travel["name"]},
          {"title", city.name},
          {"key", city.key},
          {"children", {travel}}};
}

// The way into a new part of the world can be watched again.
Json FanfareButton(const City& city) {
  return {{"name", city.name},
          {"use", "UI/World/CityFanfareButton"},
          {"rect", {{"anchor", "bottomLeft"}, {"at", {city.x * kWidth + 230, city.y * kHeight}}}},
          {"cityFanfareName", city.name}};
}

Json MapObject(const Lists& lists, const std::string& map) {
  // Negative margins push both grounds beyond the map's rect by the share kSea on each side, the
  // same strip that Paint adds around the paper.
  const float x = -kSea * kWidth, y = -kSea * kHeight;
  const Json rect{{"anchor", "stretch"}, {"margins", {x, y, x, y}}};
  Json children = {
      {{"name", "BlurredGround"},
       {"rect", rect},
       {"components", {{{"type", "Image"}, {"sprite", map + "_blurred_picture"}, {"raycastTarget", false}}}}},
      {{"name", "Ground"},
       {"rect", rect},
       {"components", {{{"type", "Image"}, {"sprite", map + "_picture"}}, "BehindVeil"}}}};
  const std::vector<const City*> cities = CitiesOn(lists, map);
  for (const City* city : cities) children.push_back(CityButton(lists, *city));
  // front() needs at least one city on this map.
  if (map == "asiamap") children.push_back(FanfareButton(*cities.front()));
  return {{"name", map},
          {"rect", {{"size", {kWidth, kHeight}}}},
          {"components", {{{"type", "BoxCollider"}, {"size", {kWidth, kHeight, 1}}}}},
          {"children", children}};
}

Json Fanfare(const City& city) {
  return {{"name", city.name},
          {"use", "UI/World/CityFanfare"},
          {"sight", "city_sight_" + city.key},
          {"city", city.name},
          {"cityKey", city.key}};
}

void AddWorld(const Lists& lists, Recipes& recipes) {
  for (const std::string& map : Names()) {
    const std::vector<const City*> cities = CitiesOn(lists, map);
    std::string places;
    for (const City* city : cities)
      places += fmt::format("{} {} {} {} {};", city->key, city->x, city->y, city->land,
                            fmt::join(city->landmarks, " "));
    const std::string file = fmt::format("{}/{}", kBundle, map);
    // The recipe keeps a reference to lists, which must outlive it; map and file are copied, as
    // they end with this turn of the loop.
    recipes.push_back({.name = file + ".tpl", .settings = places, .make = [&lists, map, file](const Made&) {
                         return MadeFiles{{file + ".tpl", MapObject(lists, map).dump()}};
                       }});
    // One recipe gives both pictures, so the map is drawn once and the blurred one comes from the
    // same drawing. The copied vector points into lists.cities, whose elements must stay where
    // they are until the recipe has run.
    recipes.push_back({.name = file + "_picture.png",
                       .settings = places,
                       .rows = {},
                       .uses = {"resources/art/palette.mat"},
                       .onMainThread = true,
                       .make = [map, cities, file](const Made& made) {
                         const engine::Image drawn = DrawMap(made, map, cities);
                         return MadeFiles{
                             {file + "_picture.png", engine::EncodePng(drawn)},
                             {file + "_blurred_picture.png", engine::EncodePng(Blurred(drawn, 24, 36))}};
                       }});
  }
  for (const City& city : lists.cities) {
    // city refers to the element in the list, not to a copy in the loop, so the capture holds as
    // long as the list does.
    recipes.push_back({.name = "cfanfares/" + city.name, .settings = city.key, .make = [&city](const Made&) {
                         return MadeFiles{{"cfanfares/" + city.name + ".tpl", Fanfare(city).dump()}};
                       }});
  }
}

const RecipeBook world{AddWorld};

}  // namespace
}  // namespace content::worldmap
