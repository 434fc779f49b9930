// City maps: 24 lots along two streets, a square with landmarks between them, and the land around. All cities
// follow one rule; trees, land and landmarks tell them apart.
#include <fmt/format.h>

#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Exteriors.h"
#include "contentbuilder/art/Landmarks.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Paint.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/Scenery.h"
#include "contentbuilder/art/Sources.h"
#include "contentbuilder/art/Textures.h"

namespace content {
namespace {

constexpr std::string_view kBundle = "neighborhood-maps", kArt = "resources/art";

// ---- houses from afar

struct FarPiece {
  std::string_view name, object, skill;
  Shape Exterior::*shape;
};
constexpr std::array<FarPiece, 5> kFarPieces = {{{"Wall", "exwall", kWall, &Exterior::walls},
                                                 {"Roofing", "exroofing", kRoof, &Exterior::roofing},
                                                 {"Siding", "exsiding", kSiding, &Exterior::siding},
                                                 {"Windows", "exwindows", kFrame, &Exterior::windows},
                                                 {"Driveway", "exdriveway", kPaving, &Exterior::driveway}}};

// Houses of the same plan come in several colours along a street.
constexpr int kFarLooks = 3;
constexpr std::array<std::array<int, kFarLooks>, 7>
    kWallColors = {{{2, 1, 3}, {1, 4, 6}, {0, 3, 1}, {5, 4, 2}, {0, 2, 3}, {0, 6, 1}, {4, 1, 3}}},
    kRoofColors = {{{2, 5, 4}, {5, 4, 2}, {4, 6, 2}, {4, 2, 6}, {6, 4, 5}, {2, 1, 4}, {1, 2, 1}}};

std::string FarMaterial(std::string_view skill, int color) {
  return fmt::format("art/far_{}_{}", skill, color);
}

int FarColor(const Plan& plan, std::string_view skill, int look) {
  size_t number = size_t(plan.number - 1) % kWallColors.size();
  if (skill == kWall) return kWallColors[number][size_t(look)];
  if (skill == kRoof) return kRoofColors[number][size_t(look)];
  return skill == kFrame ? 5 : 0;
}

std::string FarMesh(const Plan& plan, std::string_view piece) {
  return fmt::format("far_{}_{}", plan.Code(), piece);
}

Prefab FarObject(const Lists& lists, const Plan& plan, const FarPiece& piece, int look) {
  Prefab object{.name = fmt::format("EX_0_{}_{}_01_LOD", piece.name, plan.Code()), .layer = "Furniture"};
  object.components = {Renovation(lists, piece.object), Json{{"type", "RenovationMaterialRoot"}}};
  object.Add({.name = lists.SkillWithId(piece.skill).Surface(),
              .layer = "Furniture",
              .mesh = "art/" + FarMesh(plan, piece.name),
              .materials = {FarMaterial(piece.skill, FarColor(plan, piece.skill, look))}});
  return object;
}

MadeFiles MakeFarHouse(const Lists& lists, const Plan& plan) {
  MadeFiles files;
  Exterior house = DrawExterior(plan, true);
  Shape fixed;
  for (Shape Exterior::*shape : {&Exterior::walls, &Exterior::roofing, &Exterior::siding, &Exterior::windows,
                                 &Exterior::driveway, &Exterior::pillars, &Exterior::ground}) {
    if (const Part* plain = (house.*shape).Find(kPlain)) {
      Shape alone;
      alone.parts.push_back(*plain);
      fixed.Add(alone);
    }
  }
  files.push_back(WriteMesh(fixed, kArt, FarMesh(plan, "Fixed")));
  for (const FarPiece& piece : kFarPieces) {
    Shape surface;
    if (const Part* part = (house.*piece.shape).Find(piece.skill)) surface.parts.push_back(*part);
    files.push_back(WriteMesh(surface, kArt, FarMesh(plan, piece.name)));
    for (auto& file : WritePrefab(FarObject(lists, plan, piece, 0), "furniture-exterior"))
      files.push_back(std::move(file));
  }
  return files;
}

void AddFarMaterials(const Lists& lists, Recipes& recipes) {
  const Json book = RecipeFile("materials");
  for (const FarPiece& piece : kFarPieces) {
    Json surface = book.at(std::string(piece.skill)).at(0);
    surface["size"] = 128;
    const Palette& palette = lists.PaletteNamed(lists.SkillWithId(piece.skill).palette);
    recipes.push_back({.name = fmt::format("{}/far_{}", kArt, piece.skill),
                       .version = "far material 2",
                       .settings = surface.dump() + Json(palette.colors).dump(),
                       .make = [surface, palette, piece, skill = std::string(piece.skill)](const Made&) {
                         MadeFiles files{{fmt::format("{}/far_{}.png", kArt, skill),
                                          engine::EncodePng(DrawSurface(ReadSurface(surface)))}};
                         for (int color = 0; color < colorCount; ++color) {
                           Json material{{"shader", "Lit"},
                                         {"_Color", piece.skill == kWall || piece.skill == kSiding
                                                        ? UnderTheSky(palette.colors[size_t(color)])
                                                        : palette.colors[size_t(color)]},
                                         {"_MainTex", "art/far_" + skill}};
                           files.emplace_back(fmt::format("resources/{}.mat", FarMaterial(skill, color)),
                                              material.dump());
                         }
                         return files;
                       }});
  }
}

// ---- the map

struct LotPlace {
  float x, z;   // of the house's middle
  bool turned;  // looks towards -z
};

// Each neighbourhood has two columns of four lots; its friends live behind the houses for sale.
LotPlace PlaceOfLot(int lot) {
  constexpr std::array<float, 4> rows = {32, -32, 62, -62};
  constexpr std::array<int, 8> order = {0, 1, 2, 3, 4, 5, 6, 7};  // column first, then row
  int block = lot < 9 ? lot / 3 : (lot - 9) / 5, number = lot < 9 ? 5 + lot % 3 : (lot - 9) % 5;
  int place = order[size_t(number)];
  float x = -70 + 28 * float(block * 2 + place % 2), z = rows[size_t(place / 2)];
  return {x, z, z == -32 || z == 62};
}

Prefab Lot(const Lists& lists, const City& city, int number) {
  const Plan& plan = lists.plans.at(size_t(city.houses.at(size_t(number)) - 1));
  LotPlace place = PlaceOfLot(number);
  float middle = float(plan.Width()) / 2, side = place.turned ? -1.f : 1.f,
        height = storeyHeight * float(plan.Floors());
  Prefab lot{.name = std::to_string(number),
             .tag = "Structure",
             .at = {place.x - side * middle, 0.04f - kLawn, place.z - side * houseDepth / 2},
             .turn = place.turned ? 180.f : 0.f};
  lot.AddBox({{-1, kLawn, -1}, {float(plan.Width()) + 1, height + 3, houseDepth + 1}});
  lot.Add({.name = "PriceTag_center", .at = {middle, height + 4.5f, houseDepth / 2}});
  int look = (number * 5 + city.index) % kFarLooks;
  for (const FarPiece& piece : kFarPieces) lot.Add(FarObject(lists, plan, piece, look));
  lot.Add({.name = "Fixed", .mesh = "art/" + FarMesh(plan, "Fixed"), .materials = {std::string(kPlain)}});
  lot.Add(Thing("fence", {middle, kLawn, kLotBack + 0.3f}));
  lot.Add(Thing("hedge", {middle + kLotHalfWidth + 1, kLawn, 2}, 90));
  lot.Add(Thing(fmt::format("backyard_{}", (number * 3 + city.index) % kBackyards),
                {middle + (number % 2 ? 4.5f : -4.5f), kLawn, -3.2f}, number % 3 == 0 ? 180.f : 0.f));
  // A tree or two of the land in each garden.
  const Land& land = LandNamed(city.land);
  for (int i = 0; i < 2; ++i) {
    unsigned seed = unsigned(city.index * 100 + number * 2 + i);
    std::string tree = fmt::format("tree_{}_{}", land.trees[seed % land.trees.size()], seed % 2);
    float x = middle + (i ? 1.f : -1.f) * (kLotHalfWidth - 2.2f),
          z = i ? -4.f : 1 + 6 * Noise::Random(seed, 3);
    lot.Add(Thing(tree, {x, kLawn, z}, float(seed * 77 % 360), 0.75f + 0.3f * Noise::Random(seed, 4)));
  }
  return lot;
}

Json Sparkles(std::string_view color) {
  return {{"type", "ParticleSystem"},
          {"loops", true},
          {"rate", 7},
          {"shape", "Box"},
          {"shapeSize", {9, 1, 6}},
          {"life", {{"min", 1.2}, {"max", 2.2}}},
          {"speed", {{"min", 0.8}, {"max", 1.6}}},
          {"size", {{"min", 0.25}, {"max", 0.5}}},
          {"startColors", {color}}};
}

Prefab Landmark(const std::string& name, float x, std::string_view tag) {
  return {.name = name, .tag = std::string(tag), .at = {x, 0.05f, 0}};
}

// Stands in every city, so all share its mesh.
Prefab CommonLandmark(const std::string& name, const std::string& scenery, float x) {
  Prefab landmark = Landmark(name, x, "SpecialStructure");
  landmark.mesh = "art/" + scenery;
  landmark.materials = {std::string(kPlain)};
  landmark.AddBox(DrawScenery(scenery).Extent());
  return landmark;
}

// Towers are slimmer than what they stand on, and must not take the taps on what is behind them.
void AddTapBoxes(Prefab& landmark) {
  Bounds foot = landmark.shape.Extent(), towers{foot.max, foot.max};
  float middle = foot.max.y * 0.4f;
  bool isFirst = true;
  for (const Part& part : landmark.shape.parts) {
    for (const Vertex& corner : part.corners) {
      if (corner.position.y <= middle) continue;
      if (std::exchange(isFirst, false)) towers = {corner.position, corner.position};
      towers.Include(corner.position);
    }
  }
  foot.max.y = towers.min.y = middle;
  landmark.AddBox(foot);
  landmark.AddBox(towers);
}

Prefab CityLandmark(const std::string& name, float x) {
  Prefab landmark = Landmark(name, x, "Landmark");
  landmark.shape = DrawLandmark(name);
  AddTapBoxes(landmark);
  return landmark;
}

Prefab Landmarks(const City& city) {
  Prefab all{.name = "Landmarks"};
  Prefab market = CommonLandmark("Renovation_Station", "market", 0);
  market.Add({.name = "Market_Anchor", .at = {0, 7.5f, 0}});
  market.Add({.name = "VFX_0", .at = {0, 6, -2}, .components = {Sparkles("#BFEAF5")}});
  all.Add(market);
  Prefab hearts = CommonLandmark("Hearts_Building", "hearts", -19);
  hearts.Add({.name = "VFX_0", .at = {0, 6.5f, 0}, .components = {Sparkles("#FF9C92")}});
  all.Add(hearts);
  Prefab voting = CommonLandmark("Velmar_Realty_Office", "voting", 19);
  voting.Add({.name = "VFX_0", .at = {0, 6.5f, 0}, .components = {Sparkles("#FFE08A")}});
  all.Add(voting);
  Prefab club = Landmark("Guild_House", -38, "SpecialStructure");
  std::vector<std::string> looks;
  for (int look = 0; look < 4; ++look) {
    looks.push_back(fmt::format("Look{}", look + 1));
    club.Add({.name = looks.back(),
              .active = look == 0,
              .mesh = fmt::format("art/club_{}", look),
              .materials = {std::string(kPlain)}});
  }
  club.components.push_back(
      {{"type", "GuildLandmarkScript"}, {"levelBuildings", looks}, {"levelThresholds", {0, 5, 10, 15}}});
  club.AddBox(ClubHouse(3).Extent());
  all.Add(club);
  constexpr std::array<float, 4> places = {38, 57, -57, -76};
  for (size_t i = 0; i < places.size(); ++i) {
    if (i < city.landmarks.size()) {
      all.Add(CityLandmark(city.landmarks[i], places[i]));
    } else {
      all.Add(Thing(fmt::format("park_{}", (city.index + int(i)) % 4), {places[i], 0.03f, 0}));
    }
  }
  return all;
}

// Cars go round the block on the right side of the street.
void AddTraffic(Prefab& scenery, const City& city) {
  constexpr float lane = 1.6f;
  for (int direction : {0, 1}) {
    float x = kStreetX + (direction ? lane : -lane), z = kStreetZ + (direction ? lane : -lane);
    std::vector<Vector3> corners{{-x, 0.1f, -z}, {x, 0.1f, -z}, {x, 0.1f, z}, {-x, 0.1f, z}};
    if (direction) std::ranges::reverse(corners);
    std::string pathName = fmt::format("Path{}", direction);
    Prefab path{.name = pathName};
    std::vector<std::string> points;
    for (size_t i = 0; i < corners.size(); ++i) {
      points.push_back(fmt::format("Point{}", i));
      path.Add({.name = points.back(), .at = corners[i]});
    }
    path.components.push_back({{"type", "EditorPathScript"}, {"path_objs", points}});
    scenery.Add(path);
    for (int i = 0; i < 4; ++i) {
      size_t from = size_t(i), next = (from + 1) % 4;
      float share = 0.2f + 0.6f * Noise::Random(unsigned(city.index * 8 + i), unsigned(direction));
      Vector3 at = engine::Lerp(corners[from], corners[next], share), along = corners[next] - corners[from];
      Prefab car = Thing(fmt::format("car_{}", (i * 2 + direction + city.index) % 8), at,
                         engine::Degrees(std::atan2(along.x, along.z)));
      car.components.push_back({{"type", "MoveOnPathScript"},
                                {"PathToFollow", pathName},
                                {"CurrentWayPointID", next},
                                {"speed", 4 + i % 3}});
      scenery.Add(car);
    }
  }
}

void AddStreetLife(Prefab& scenery, const City& city) {
  unsigned seed = unsigned(city.index) * 1000;
  auto Random = [&](float low, float high) { return low + (high - low) * Noise::Random(++seed, 1); };
  for (float side : {-1.f, 1.f}) {
    for (int i = 0; i < 7; ++i) {
      float x = -84 + 28 * float(i);
      for (float edge : {-1.f, 1.f})
        scenery.Add(Thing("lamp", {x, 0.07f, side * kStreetZ + edge * (kStreetHalf + 0.5f)}));
      scenery.Add(Thing(i % 2 ? "hydrant" : "mailbox", {x + 2, 0.07f, side * (kStreetZ - kStreetHalf - 0.6f)},
                        side > 0 ? 0 : 180));
      scenery.Add(Thing("bench", {x + 9, 0.05f, side * 17.6f}, side > 0 ? 180 : 0));
      scenery.Add(Thing("lamp", {x + 5, 0.05f, side * 13}));
    }
  }
  for (int path = 0; path < 8; ++path) {  // flowers on both sides of the paths over the square
    for (float side : {-1.f, 1.f}) {
      std::string flowers = fmt::format("flowerbed_{}", (path + city.index) % 4);
      float x = kFirstPath + kBetweenPaths * float(path);
      for (float edge : {-1.f, 1.f}) scenery.Add(Thing(flowers, {x + edge * 3.6f, 0.03f, side * 12.1f}));
    }
  }
  for (int i = 0; i < 26; ++i) {
    bool onSquare = i % 3 != 0;
    float x = Random(-82, 82), z = onSquare ? (i % 2 ? 1.f : -1.f) * Random(13.6f, 16.2f)
                                            : (i % 2 ? 1.f : -1.f) * (kStreetZ + kStreetHalf + 0.6f);
    scenery.Add(Thing(fmt::format("person_{}", i % 8), {x, 0.07f, z}, Random(0, 360), i % 7 == 0 ? 0.7f : 1));
  }
}

void AddTrees(Prefab& scenery, const City& city) {
  const Land& land = LandNamed(city.land);
  unsigned seed = unsigned(city.index) * 577 + 13;
  auto Random = [&](float low, float high) { return low + (high - low) * Noise::Random(++seed, 2); };
  auto Plant = [&](float x, float z) {
    const std::string& kind = land.trees[size_t(Random(0, float(land.trees.size()) - 0.01f))];
    scenery.Add(
        Thing(fmt::format("tree_{}_{}", kind, seed % 2), {x, 0, z}, Random(0, 360), Random(0.8f, 1.35f)));
  };
  float back = land.feature == "sea"                               ? -82.f
               : land.feature == "river" || land.feature == "lake" ? -86.f
                                                                   : -108.f;
  for (int i = 0; i < land.density; ++i) {
    int edge = i % 4;
    if (edge == 0) Plant(Random(-105, 105), Random(77, 108));
    if (edge == 1) Plant(Random(-105, 105), Random(back, -76));
    if (edge == 2) Plant(Random(97, 116), Random(-80, 80));
    if (edge == 3) Plant(Random(-116, -97), Random(-80, 80));
  }
  for (float x = -79; x < 80; x += 9.5f) {  // along the promenade
    for (float z : {-18.7f, 18.7f})
      scenery.Add(Thing(fmt::format("tree_{}_{}", land.trees[0], int(x + 80) % 2), {x, 0, z}, x * 13, 0.62f));
  }
}

Prefab CityMap(const Lists& lists, const City& city) {
  Prefab map{.name = city.key};
  Prefab lots{.name = "Lots"};
  for (int i = 0; i < int(city.houses.size()); ++i) lots.Add(Lot(lists, city, i));
  map.Add(lots);
  map.Add(Landmarks(city));
  map.AddAnchor("Neighbourhood_Anchor", {{-98, 0, -80}, {98, 1, 80}});
  map.children.back().components.back().erase("isTrigger");
  map.Add({.name = "GoldenHouseLot",
           .at = {76, 0, 0},
           .components = {{{"type", "GoldenHouseSpawner"}, {"LotsGroup", "Lots"}}}});
  Prefab scenery{.name = "Scenery"};
  scenery.Add(
      {.name = "Land", .shape = DrawLand(LandNamed(city.land), unsigned(city.index)), .castsShadow = false});
  AddTraffic(scenery, city);
  AddStreetLife(scenery, city);
  AddTrees(scenery, city);
  map.Add(scenery);
  return map;
}

// A whole house from afar, for lots that events add to a city.
Prefab WholeHouse(const Lists& lists, const Plan& plan) {
  Prefab house{.name = plan.File() + "_LOD_v01", .tag = "Structure"};
  float width = float(plan.Width()), height = storeyHeight * float(plan.Floors());
  house.AddBox({{-1, kLawn, -1}, {width + 1, height + 3, houseDepth + 1}});
  house.Add({.name = "PriceTag_center", .at = {width / 2, height + 4.5f, houseDepth / 2}});
  for (const FarPiece& piece : kFarPieces) house.Add(FarObject(lists, plan, piece, 0));
  house.Add({.name = "Fixed", .mesh = "art/" + FarMesh(plan, "Fixed"), .materials = {std::string(kPlain)}});
  return house;
}

// Around the house that one works on: its street, and neighbours on all sides but behind. The house's own lot
// is free.
Prefab Street(const Lists& lists) {
  constexpr float middle = 6, street = kStreetZ - 26;  // as far in front as on the map
  Prefab scene{.name = "Street", .at = {0, kLawn - 0.04f, 0}};
  Shape ground;
  auto Plate = [&](float back, float front, float height, std::string_view color) {
    ground.Of(color);
    FaceToward(ground,
               {{-300, height, back}, {-300, height, front}, {300, height, front}, {300, height, back}},
               Vector3::Up());
  };
  Plate(-300, 300, 0, "#9CC56B");
  Plate(street - kStreetHalf - kPavement, street + kStreetHalf + kPavement, 0.02f, "#E2DCCF");
  Plate(street - kStreetHalf, street + kStreetHalf, 0.03f, "#98A2A7");
  for (float x = -120; x < 120; x += 5) {
    ground.Of("#FBF7EF");
    FaceToward(ground,
               {{x, 0.04f, street - 0.09f},
                {x, 0.04f, street + 0.09f},
                {x + 2.4f, 0.04f, street + 0.09f},
                {x + 2.4f, 0.04f, street - 0.09f}},
               Vector3::Up());
  }
  scene.Add({.name = "Ground", .shape = ground, .castsShadow = false});
  int number = 0;
  for (float x : {-56.f, -28.f, 28.f, 56.f, -28.f, 0.f, 28.f}) {
    const Plan& plan = lists.plans.at(size_t(number * 3 + 1) % lists.plans.size());
    bool across = number >= 4;
    float half = float(plan.Width()) / 2;
    Prefab neighbour{
        .name = fmt::format("Neighbour{}", number),
        .at = {across ? middle + x + half : middle + x - half, -kLawn + 0.02f, across ? 2 * street : 0},
        .turn = across ? 180.f : 0.f};
    for (const FarPiece& piece : kFarPieces) {
      neighbour.Add(
          {.name = std::string(piece.name),
           .mesh = "art/" + FarMesh(plan, piece.name),
           .materials = {FarMaterial(piece.skill, FarColor(plan, piece.skill, number % kFarLooks))}});
    }
    neighbour.Add(
        {.name = "Fixed", .mesh = "art/" + FarMesh(plan, "Fixed"), .materials = {std::string(kPlain)}});
    scene.Add(std::move(neighbour));
    ++number;
  }
  for (int i = 0; i < 30; ++i) {
    float x = -78 + 5.4f * float(i) + 3 * Noise::Random(unsigned(i), 1),
          z = i % 3 ? -10 - 14 * Noise::Random(unsigned(i), 2)
                    : 2 * street + 10 + 10 * Noise::Random(unsigned(i), 3);
    scene.Add(Thing(fmt::format("tree_{}_{}", i % 4 == 1 ? "maple" : "oak", i % 2), {x, 0, z}, float(i * 40),
                    0.9f + 0.4f * Noise::Random(unsigned(i), 4)));
  }
  for (float x : {-20.f, 8.f, 36.f}) {
    scene.Add(Thing("lamp", {x, 0.02f, street - kStreetHalf - 0.5f}));
    scene.Add(Thing("lamp", {x - 14, 0.02f, street + kStreetHalf + 0.5f}));
  }
  scene.Add(Thing("car_2", {-14, 0.03f, street - 1.6f}, 270));
  scene.Add(Thing("car_5", {31, 0.03f, street + 1.6f}, 90));
  return scene;
}

void AddCities(const Lists& lists, Recipes& recipes) {
  recipes.push_back(
      {.name = "resources/prefabs/street", .version = "street 1", .make = [&lists](const Made&) {
         return WritePrefab(Street(lists), "resources/prefabs", kArt);
       }});
  AddFarMaterials(lists, recipes);
  for (const Plan& plan : lists.plans) {
    recipes.push_back({.name = fmt::format("{}/far_{}", kArt, plan.Code()),
                       .version = "far house 3",
                       .settings = plan.style,
                       .sources = {CASMORA_SOURCE_DIR "/content/lists/plans/" + plan.File() + ".txt"},
                       .make = [&lists, &plan](const Made&) { return MakeFarHouse(lists, plan); }});
  }
  recipes.push_back({.name = "houselod", .version = "whole house 1", .make = [&lists](const Made&) {
                       MadeFiles files;
                       for (const Plan& plan : lists.plans) {
                         for (auto& file : WritePrefab(WholeHouse(lists, plan), "houselod"))
                           files.push_back(std::move(file));
                       }
                       return files;
                     }});
  for (const std::string& name : SceneryNames()) {
    recipes.push_back(
        {.name = fmt::format("{}/{}", kArt, name), .version = "scenery 5", .make = [name](const Made&) {
           return MadeFiles{WriteMesh(DrawScenery(name), kArt, name)};
         }});
  }
  for (const City& city : lists.cities) {
    recipes.push_back(
        {.name = fmt::format("{}/{}", kBundle, city.key),
         .version = "city 7",
         .settings = Json(city.houses).dump() + Json(city.landmarks).dump() + city.land,
         .make = [&lists, &city](const Made&) { return WritePrefab(CityMap(lists, city), kBundle); }});
  }
}

const RecipeBook cities{AddCities};

}  // namespace
}  // namespace content
