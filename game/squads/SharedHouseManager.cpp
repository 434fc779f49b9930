#include "squads/SharedHouseManager.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"

namespace casmora {

bool SharedHouseManager::IsCurrentlyInSharedHouse() const {
  const HousePtr& visited = The<Place>().VisitedHouse();
  return SceneLoader::ActiveScene() == "House" && visited && sharedHouses.contains(visited->houseUniqueId);
}

}  // namespace casmora
