/*
 * Stands a golden house on the lot after the city's 24 and enters it in the content tables.
 * SpawnHouse() does both, while OnCreate() only puts up the model again when the city's list
 * already has a 25th house. Both build through Show(), which touches nothing if the model is
 * missing.
 */
#include "showcase/GoldenHouseSpawner.h"

#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/AssetManager.h"
#include "hub/Atlas.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"

namespace casmora {

DESCRIBE(GoldenHouseSpawner) {
  Field("LotsGroup", &GoldenHouseSpawner::LotsGroup);
  Action("SpawnHouse", &GoldenHouseSpawner::SpawnHouse);
}

namespace {

// Both the number of ordinary lots and the index of the golden one, since counting starts at 0.
constexpr int kGoldenLot = 24;

}  // namespace

// It is still there when the player comes back to the town.
void GoldenHouseSpawner::OnCreate() {
  if (!GameRuns()) return;
  const auto& cities = Atlas::Cities();
  const auto city = cities.find(Place::CityName());
  if (city != cities.end() && city->second.houses.size() == kGoldenLot + 1)
    Show(city->second.houses.back().houseTemplateFileName);
}

bool GoldenHouseSpawner::Show(const std::string& houseTemplate) {
  const Object* model = The<AssetManager>().GetNeighborhoodHouseLODObject(houseTemplate + "_LOD_v01");
  if (!model) return false;
  // An earlier golden house has to go first, or the lots would grow to 26.
  if (LotsGroup->ChildCount() == kGoldenLot + 1) Destroy(LotsGroup->Child(kGoldenLot));
  Object* house = Instantiate(*model, LotsGroup.Get());
  house->name = std::to_string(kGoldenLot);
  house->GetTransform()->SetPosition(GetTransform()->Position());
  return true;
}

void GoldenHouseSpawner::SpawnHouse(const std::string& houseNumber) {
  const std::string layout = "House" + houseNumber;
  // Comes before the tables are changed, so a house without a model is never entered.
  if (!Show(layout)) return;
  // Neighbourhood ids run in threes: those of city 2 follow 6.
  int neighborhoodID = 3 * Place::CityID() + Random::Effects().Int(1, 3);
  auto neighborhood = Atlas::Neighborhoods().find(neighborhoodID);
  if (neighborhood == Atlas::Neighborhoods().end()) return;
  auto& houses = The<ContentTables>().cities.at(neighborhood->second.neighborhoodCityName).houses;
  // The old entry makes room for the new one, so the list never passes 25. A list of fewer than 24
  // is left alone, as its last house would not be the golden one.
  if (houses.size() == kGoldenLot + 1) houses.pop_back();
  if (houses.size() == kGoldenLot) houses.push_back({layout, neighborhoodID});
}

}  // namespace casmora
