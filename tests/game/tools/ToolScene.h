/*
 * Gives the tool tests a session in which the game's resources and scenes are mounted, and ways to
 * open a scene. Open just loads it and lets it run briefly; OpenWithContent also waits until the
 * game has finished its setup, which tools that use game data need.
 */
#pragma once
#include "core/GameConstants.h"
#include "core/GamePhase.h"
#include "core/The.h"
#include "engine/assets/Archive.h"
#include "engine/scene/SceneLoader.h"
#include "tests/game/backend/Session.h"

namespace casmora {

// With the scenes of the designers' windows.
class ToolScene : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    const Files::Path content = GameConstants::ContentFolder();
    Assets::SetResources(std::make_shared<Archive>(content / "Resources"));
    scenes_ = std::make_shared<Archive>(content / "AssetBundles/Android/scenes");
    Assets::Mount(scenes_);
  }
  void TearDown() override {
    // The session ends first, while its assets are still mounted.
    Session::TearDown();
    Assets::Unmount(scenes_);
    Assets::SetResources(Assets::NoFiles());
  }
  void Open(const std::string& scene) {
    SceneLoader::Load(scene);
    // The condition is never met, so this simply lets the game run for 0.1.
    Until([] { return false; }, 0.1f);
  }
  void OpenWithContent(const std::string& scene) {
    Open(scene);
    ASSERT_TRUE(Until([] { return GameRuns() && The<GamePhase>().setupComplete; }));
    Until([] { return false; }, 0.1f);
  }

 private:
  std::shared_ptr<Archive> scenes_;
};

}  // namespace casmora
