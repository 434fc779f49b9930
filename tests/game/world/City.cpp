/*
 * Starts the real game for the city tests. SetUp opens the content and then calls Arrive, which
 * loads the starting scene and waits for the neighborhood; a test can call Arrive again to start
 * anew.
 */
#include "tests/game/world/City.h"

#include "backend/GDPRManager.h"
#include "core/The.h"
#include "engine/assets/Archive.h"
#include "engine/scene/SceneLoader.h"
#include "hub/SceneChange.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/ScreenQueue.h"
#include "world/HouseManager.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

void CityTest::SetUp() {
  Session::SetUp();
  Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
  Arrive();
}

void CityTest::TearDown() {
  Session::TearDown();
  Assets::SetResources(Assets::NoFiles());
}

void CityTest::Arrive() {
  SceneLoader::Load(Loading::startingScene);
  // The manager is null until the scene has made it, so that is asked first.
  ASSERT_TRUE(Until(
      [] { return NeighborhoodManagerScript::S() && NeighborhoodManagerScript::S()->IsSetupComplete(); },
      60));
}

void CityTest::SkipGreetings() {
  GDPRManager::AcceptLatestPrivacyPolicy();
  auto isFree = [] {
    // Hiding is part of the condition, because the queue may open another menu once one has
    // closed.
    for (auto* menu : World::FindAll<MenuUIScript>()) menu->ShowHide(false);
    return Hud::QueuedActionCount() == 0 && !Hud::IsDoingAction() && !MenuUIScript::OpenMenuExists();
  };
  ASSERT_TRUE(Until(isFree, 30));
}

HouseManager& CityTest::Market() {
  return The<HouseManager>();
}

}  // namespace casmora
