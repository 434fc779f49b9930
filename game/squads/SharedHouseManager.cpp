#include "squads/SharedHouseManager.h"

#include "engine/scene/SceneLoader.h"
#include "hub/ManagerScript.h"

namespace casmora {

bool SharedHouseManager::IsCurrentlyInSharedHouse() const {
  const HousePtr& visited = ManagerScript::S()->visitingSaveState;
  return SceneLoader::ActiveScene() == "House" && visited && sharedHouses.contains(visited->houseUniqueId);
}

}  // namespace casmora
