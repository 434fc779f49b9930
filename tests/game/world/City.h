// The real game, started from its content and standing in the first city.
#pragma once
#include "backend/GDPRManager.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "engine/assets/Archive.h"
#include "engine/scene/SceneLoader.h"
#include "hub/AssetManager.h"
#include "hub/LoadingSceneScript.h"
#include "renovation/ProfileManager.h"
#include "tests/game/backend/Session.h"
#include "ui/ManagerUIScript.h"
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

  // They would be in the way of whoever tests with fingers.
  void SkipGreetings() {
    GDPRManager::AcceptLatestPrivacyPolicy();
    auto isFree = [] {
      for (auto* menu : World::FindAll<MenuUIScript>()) menu->ShowHide(false);
      const ManagerUIScript& hud = *ManagerUIScript::S();
      return hud.QueuedActionCount() == 0 && !hud.doingAction && !MenuUIScript::OpenMenuExists();
    };
    ASSERT_TRUE(Until(isFree, 30));
  }

  HouseManager& Market() { return The<HouseManager>(); }
  Profile& PlayerProfile() { return The<ProfileManager>().profile; }
};

}  // namespace casmora
