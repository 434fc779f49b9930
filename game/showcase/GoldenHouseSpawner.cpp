#include "showcase/GoldenHouseSpawner.h"

#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/AssetManager.h"
#include "hub/Place.h"

namespace casmora {

DESCRIBE(GoldenHouseSpawner) {
  Field("LotsGroup", &GoldenHouseSpawner::LotsGroup);
  Action("SpawnHouse", &GoldenHouseSpawner::SpawnHouse);
}

void GoldenHouseSpawner::SpawnHouse(const std::string& houseNumber) {
  constexpr int kGoldenLot = 24;
  std::string layout = "House" + houseNumber;
  const Object* model = The<AssetManager>().GetNeighborhoodHouseLODObject(layout + "_LOD_v01");
  if (!model) return;
  if (LotsGroup->ChildCount() == kGoldenLot + 1) Destroy(LotsGroup->Child(kGoldenLot));
  Object* house = Instantiate(*model, LotsGroup.Get());
  house->name = std::to_string(kGoldenLot);
  house->GetTransform()->SetPosition(GetTransform()->Position());

  int neighborhoodID = 3 * The<Place>().CityID() + Random::Effects().Int(1, 3);
  auto neighborhood = The<AssetManager>().neighborhoods.find(neighborhoodID);
  if (neighborhood == The<AssetManager>().neighborhoods.end()) return;
  auto& houses = The<AssetManager>().cities.at(neighborhood->second.neighborhoodCityName).houses;
  if (houses.size() == kGoldenLot + 1) houses.pop_back();
  if (houses.size() == kGoldenLot) houses.push_back({layout, neighborhoodID});
}

}  // namespace casmora
