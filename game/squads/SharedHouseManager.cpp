#include "squads/SharedHouseManager.h"

#include "data/HouseData.h"
#include "engine/scene/SceneLoader.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"

namespace casmora {

bool SharedHouseManager::IsCurrentlyInSharedHouse() const {
  const HousePtr& visited = ManagerScript::S()->place->VisitedHouse();
  return SceneLoader::ActiveScene() == "House" && visited && sharedHouses.contains(visited->houseUniqueId);
}

}  // namespace casmora
