// The street around the house that one visits: its neighbours, trees and lamps, and who is out there.
#include <fmt/format.h>

#include <cmath>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/houses/Panes.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

constexpr float kMiddle = 6, kStreet = land::kStreetZ - 26;   // as far in front as on the map
constexpr float kEdge = land::kStreetHalf + land::kPavement;  // from the middle of the street

// They sink slowly, all around the house.
Json Flakes() {
  // The flakes grow during the first tenth of their life and shrink during the last, so that none
  // pops up or vanishes at full size. No flake lives longer than the 8 of one loop.
  return {{"type", "ParticleSystem"},
          {"loops", true},
          {"prewarm", true},
          {"duration", 8},
          {"rate", 32},
          {"shape", "Box"},
          {"shapeSize", {46, 2, 40}},
          {"gravity", 0.45},
          {"life", {{"min", 7}, {"max", 8}}},
          {"speed", {{"min", 0}, {"max", 0.2}}},
          {"size", {{"min", 0.18}, {"max", 0.38}}},
          {"sizeOverLife", {{0, 0}, {0.1, 1}, {0.9, 1}, {1, 0}}},
          {"startColors", {"#FFFFFF"}}};
}

void AddGround(Prefab& scene, const City& city, const std::string& field) {
  WithoutShadows(AddSeasons(scene, city, "Ground", field, "snow_field"));
  if (field == "meadows") WithoutShadows(AddSeasons(scene, city, "Tufts", "tufts", ""));
  // The flakes hang on the first child that AddSeasons made for the drifts, so they share its
  // place and whether it is active. That child has to exist.
  if (city.snow)
    WithoutShadows(AddSeasons(scene, city, "Drifts", "", "snow_drifts"))
        .children[0]
        .Add({.name = "Flakes", .at = {kMiddle, 15, 8}, .components = {Flakes()}});
  // The pavement is one wide plate that runs on beneath the street. The street lies 0.01 higher,
  // since two faces in the same plane would flicker.
  Shape road;
  Plate(road, {-300, kStreet - kEdge, 300, kStreet + kEdge}, 0.02f, "#F1DDCA");
  Plate(road, {-300, kStreet - land::kStreetHalf, 300, kStreet + land::kStreetHalf}, 0.03f,
        houses::kStreetStone);
  land::TopFirst(road);
  scene.Add({.name = "Road", .shape = road, .castsShadow = false});
  scene.Add(Thing("kerbs_" + field, {})).castsShadow = false;
}

// For those who look into rooms: instead of the street a hedge on each side, and a few tree tops.
void AddBackdrop(Prefab& scene, const land::Land& land) {
  constexpr float away = 15.6f, length = 14.4f;
  for (int side = 0; side < 4; ++side) {
    // Each row is laid out along its own x axis and then turned as a whole by 0, 90, 180 or 270
    // degrees about the middle of the house, so the numbers below hold for all four sides.
    Prefab& row = scene.Add({.name = fmt::format("Inside{}", side),
                             .at = {kMiddle, 0, houseDepth / 2},
                             .turn = 90.f * float(side)});
    for (float along : {-length, 0.f, length}) row.Add(Thing("leafy_hedge", {along, -0.5f, away + 1.4f}));
    // Seeds run from 0 to 15 over the four sides, so no two trees share one. A tree starts 9 after
    // the one before and is shifted by up to 4, which keeps them in order along the row.
    for (unsigned i = 0; i < 4; ++i) {
      const unsigned seed = unsigned(side) * 4 + i;
      row.Add(
          Thing(TreeOf(land, seed, scenery::kNearTree),
                {-14 + 9 * float(i) + 4 * Noise::Random(seed, 61), 0, away + 0.8f * Noise::Random(seed, 62)},
                float(seed) * 50, 0.42f + 0.2f * Noise::Random(seed, 63)));
    }
  }
}

// On all sides but behind, and beyond the meadows.
void AddNeighbours(Prefab& scene, const City& city, bool areAcrossLake) {
  const land::Land& land = land::LandNamed(city.land);
  // The first four places, numbers 0 to 3, are beside the house and the other three across the
  // street, so the order of this list matters. Across, z is mirrored in the middle of the street:
  // 2 * kStreet - houseDepth / 2 is as far beyond it as houseDepth / 2 is before it.
  int number = 0;
  for (float x : {-56.f, -28.f, 28.f, 56.f, -28.f, 0.f, 28.f}) {
    const bool isAcross = number >= 4;
    Prefab& neighbour =
        scene.Add(Dwelling("home", city, (number + city.index) % homes::kHomes,
                           {kMiddle + x, 0.02f, isAcross ? 2 * kStreet - houseDepth / 2 : houseDepth / 2},
                           isAcross ? 180.f : 0.f));
    neighbour.name = fmt::format("Neighbour{}", number++);
    // Four letters come off for the folder, so art/home_2 would get art/snow_home_2. A mesh with
    // another prefix would ask for a wrong name.
    if (city.snow) neighbour.Add(Snow("art/snow_" + neighbour.mesh.substr(4)));
    if (isAcross) continue;
    // The 24 keeps the number for TreeOf above zero, as a negative float must not become a size_t:
    // z of -4.6, -1.8 and 4.4 give 5, 16 and 41.
    for (const auto& [z, size] : {std::pair{-4.6f, 0.62f}, {-1.8f, 0.5f}, {4.4f, 0.42f}})
      neighbour.Add(  // before the wall that one sees from the house
          Thing(TreeOf(land, size_t(4 * z + 24), scenery::kRoundTree), {9.3f, 0, z}, 50 * z, size));
  }
  // The digits are outlooks as AddOutlooks counts them, from 0. Number 2 is left out: it is the
  // one with the lake.
  Prefab& homes = scene.Add(areAcrossLake ? "Neighbours_Outlook0134" : "Neighbours");
  // The kind is raised before its first use, so the same number picks both the distance, from 56
  // to 70 behind, and the house.
  for (int kind = city.index; float x : {-66.f, -40.f, -10.f, 16.f, 54.f}) {
    const float z = -56 - 14 * Noise::Random(unsigned(++kind), 6);
    homes.Add(Dwelling("neighbour", city, kind % homes::kFarHomes, {x, 0, z}, 0.7f * x)).castsShadow = false;
  }
}

// Groves behind the lane, and a wood behind the houses across the street.
void AddTrees(Prefab& scene, const land::Land& land) {
  // With i = 3, 4 and 5 all belong to grove 1: the first stands 0.4 from its centre at size 1.2,
  // the others 2.6 away at 0.72 and 0.82. The turn is in radians, and 2.1 more for each tree puts
  // the two small ones about 120 degrees apart.
  for (size_t i = 0; i < 3 * houses::kGroves.size(); ++i) {  // a tall one, and two beside it
    const size_t grove = i / 3;
    const float turn = 2.1f * float(i) + float(grove), away = i % 3 ? 2.6f : 0.4f;
    scene.Add(Thing(TreeOf(land, grove + i % 2, scenery::kRoundTree),
                    {houses::kGroves[grove].x + away * std::cos(turn), 0,
                     houses::kGroves[grove].y + away * std::sin(turn)},
                    float(i * 40), i % 3 ? 0.72f + 0.1f * float(i % 2) : 1.2f));
  }
  // Ten trees, 16.2 apart before the noise shifts each by up to 3.
  for (int i = 0; i < 30; i += 3) {
    const float x = -78 + 5.4f * float(i) + 3 * Noise::Random(unsigned(i), 1),
                z = 2 * kStreet + 10 + 10 * Noise::Random(unsigned(i), 3);
    scene.Add(Thing(TreeOf(land, size_t(i), scenery::kRoundTree), {x, 0, z}, float(i * 40),
                    0.9f + 0.4f * Noise::Random(unsigned(i), 4)));
  }
}

// None before a front door.
void AddLamps(Prefab& scene) {
  for (float x : {-46.f, -6.f, 34.f})
    for (float side : {-1.f, 1.f}) {
      Prefab& lamp = scene.Add(Thing("lamp", {x, 0.02f, kStreet + side * (land::kStreetHalf + 0.5f)}));
      // A child of the lamp, so its pools of light are placed from the lamp's foot. It starts
      // inactive and shows nothing until something switches it on.
      Prefab& light = lamp.Add(Prefab{.name = "Lamplight", .active = false, .castsShadow = false});
      houses::PoolOnGround(light.shape, {0, 0.06f, 0}, 4.5f, 4.5f);
      houses::PoolOnWall(light.shape, {0, 3.3f, -0.2f}, 1.7f, 1.7f);
    }
}

// Behind the pavement across the street, between the drives.
void AddFarSide(Prefab& scene, const land::Land& land) {
  // Here x is still measured from the middle of the house, and the limits below count from there.
  // Hedges are left at -64, -36, 48 and 76; trees drop out at -22, -8, 6 and 20.
  for (int i = 0; i < 13; ++i) {
    const float x = -78 + 14 * float(i), z = kStreet + kEdge + 1.6f;
    if (i % 2 && std::abs(x) > 25)  // low in front of a house it would stand in its pictures
      scene.Add(Thing(HedgeOf(land), {kMiddle + x, 0, z}, 0, 0.62f));
    if (std::abs(x) > 32)  // or their tops would stand before the garden
      scene.Add(Thing(TreeOf(land, size_t(i), scenery::kRoundTree),
                      {kMiddle + x + (i % 2 ? 6.2f : -1.5f), 0, z + 0.6f}, float(i * 70), 0.72f));
  }
}

void AddPassersby(Prefab& scene, const City& city) {
  // Cities with neighbouring indices start one figure apart in the list, and the remainder lets it
  // begin again at its end. The turns lie 50 to either side of 180, so the left and the right pair
  // mirror each other.
  for (size_t number = size_t(city.index); float x : {-44.f, -27.f, 29.f, 46.f})  // across the street
    Dress(scene.Add(Resting(scenery::kResting[++number % scenery::kResting.size()],
                            {kMiddle + x, 0.02f, kStreet + land::kStreetHalf + 0.6f}, x < 0 ? 130.f : 230.f,
                            0.95f)),
          city);
  // Car alone gives no MoveOn, so these two stay where they are, pointing opposite ways along the
  // street.
  scene.Add(Car("car_2", {-14, 0.03f, kStreet - 1.6f}, 270));
  scene.Add(Car("car_5", {54, 0.03f, kStreet + 0.1f}, 90));
}

}  // namespace

Prefab Street(const City& city) {
  const land::Land& land = land::LandNamed(city.land);
  const bool isDesert = land.name == "desert";
  Prefab scene{.name = "street_" + city.key, .at = {0, houses::kLawn - 0.04f, 0}};
  AddGround(scene, city, isDesert ? "desert" : "meadows");
  AddBackdrop(scene, land);
  AddGardens(scene, city, kMiddle);
  isDesert ? AddDesertOutlooks(scene) : AddOutlooks(scene, kMiddle);
  AddNeighbours(scene, city, !isDesert);
  AddTrees(scene, land);
  AddLamps(scene);
  AddFarSide(scene, land);
  AddSeasons(scene, city, "verge", "verge", "", {kMiddle, 0, kStreet + kEdge});
  AddSeasons(scene, city, "side_garden", "side_garden", "side_snow", {kMiddle + 28, 0, 0});
  AddPassersby(scene, city);
  // This has to come last, as it covers only what is in the scene by now. Children with a shape of
  // their own, such as the road and the gardens, are passed over.
  if (city.snow)
    for (Prefab& thing : scene.children)
      if (thing.shape.Empty()) CoverWithSnow(thing);
  return scene;
}

}  // namespace content::towns
