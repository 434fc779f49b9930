// The real game, started from its content and standing in the first city.
#pragma once
#include "core/GameConstants.h"
#include "engine/assets/Archive.h"
#include "engine/scene/SceneLoader.h"
#include "hub/AssetManager.h"
#include "hub/LoadingSceneScript.h"
#include "hub/ManagerScript.h"
#include "renovation/ProfileManager.h"
#include "tests/game/backend/Session.h"
#include "world/HouseManager.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

class CityTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    Arrive();
  }
  void TearDown() override {
    Session::TearDown();
    Assets::SetResources(Assets::NoFiles());
  }

  void Arrive() {
    SceneLoader::Load(LoadingSceneScript::startingScene);
    ASSERT_TRUE(Until(
        [] { return NeighborhoodManagerScript::S() && NeighborhoodManagerScript::S()->IsSetupComplete(); },
        60));
  }

  ManagerScript& Hub() { return *ManagerScript::S(); }
  HouseManager& Market() { return *Hub().houseManager; }
  Profile& PlayerProfile() { return Hub().profileManager->profile; }
};

}  // namespace casmora
