#include "world/HolidayPropSpawner.h"

#include "core/The.h"
#include "hub/AssetManager.h"
#include "hub/Place.h"
#include "hub/TitleTables.h"

namespace casmora {

DESCRIBE(HolidayPropSpawner) {}

namespace {

bool AllowsSnow() {
  const AssetManager& assets = The<AssetManager>();
  auto neighborhood = assets.neighborhoods.find(The<Place>().NeighborhoodID());
  if (neighborhood == assets.neighborhoods.end()) return false;
  auto city = assets.cities.find(neighborhood->second.neighborhoodCityName);
  return city != assets.cities.end() && city->second.allowSnow;
}

}  // namespace

void HolidayPropSpawner::OnStart() {
  CheckAndSpawnHolidayProps(Replace(Owner()->name, "_", ""), *Owner());
}

std::vector<Object*> HolidayPropSpawner::CheckAndSpawnHolidayProps(const std::string& id, Object& parent) {
  std::vector<Object*> spawned;
  for (const char* key : {"Holiday", "Season"}) {
    std::string value(Trim(The<TitleTables>().ReadTitleDataText(key)));
    bool isSnow = std::string_view(key) == "Season" && value == "winter";
    if (value.empty() || value == "none" || (isSnow && !AllowsSnow())) continue;
    value[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(value[0])));
    if (Object* group = SpawnProps(id + "_" + value + "_Props", parent)) spawned.push_back(group);
  }
  return spawned;
}

Object* HolidayPropSpawner::SpawnProps(const std::string& propName, Object& parent) {
  std::string copy = propName + "(Clone)";
  AssetManager& assets = The<AssetManager>();
  if (parent.Child(copy) || !assets.FurnitureExists(propName)) return nullptr;
  const Object* group = assets.GetFurnitures(propName);
  if (!group) return nullptr;
  Object* spawned = Instantiate(*group, &parent);
  spawned->name = copy;
  return spawned;
}

}  // namespace casmora
