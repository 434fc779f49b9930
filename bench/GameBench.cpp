// How long a frame takes, and how soon the game is on. Everything is measured against an empty frame.
#include <benchmark/benchmark.h>

#include <filesystem>

#include "backend/LocalBackend.h"
#include "core/GameConstants.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/SceneLoader.h"
#include "engine/scene/Transform.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "hub/LoadingSceneScript.h"
#include "hub/ManagerScript.h"

namespace casmora {
namespace {

constexpr float kFrame = 1.0f / 60;
constexpr int kObjects = 5000;

// A game of its own for each figure.
class Game {
 public:
  Game() {
    folder_ = std::filesystem::temp_directory_path() / fmt::format("casmora-bench-{}", getpid());
    Files::SetDataFolder(folder_);
    Preferences::Reload();
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    backend_ = std::make_unique<LocalBackend>("", true);
  }
  ~Game() {
    World::Clear();
    backend_.reset();
    std::filesystem::remove_all(folder_);
  }

  void PlayIntoCity() {
    SceneLoader::Load(LoadingSceneScript::startingScene);
    while (SceneLoader::ActiveScene() != "Neighborhood") RunFrame(kFrame, Graphics::IsOpen());
  }

 private:
  std::filesystem::path folder_;
  std::unique_ptr<LocalBackend> backend_;
};

void EmptyFrame(benchmark::State& state) {
  Game game;
  for (auto _ : state) RunFrame(kFrame);
}
BENCHMARK(EmptyFrame)->Unit(benchmark::kMillisecond);

void FrameWithManyObjects(benchmark::State& state) {
  Game game;
  for (int i = 0; i < kObjects; ++i) Object::Create("Thing");
  for (auto _ : state) RunFrame(kFrame);
}
BENCHMARK(FrameWithManyObjects)->Unit(benchmark::kMillisecond);

void StartIntoCity(benchmark::State& state) {
  for (auto _ : state) {
    Game game;
    game.PlayIntoCity();
  }
}
BENCHMARK(StartIntoCity)->Unit(benchmark::kMillisecond)->Iterations(3);

// Drawn in software when there is no graphics card.
void CityFrame(benchmark::State& state) {
  Graphics::Open(Graphics::Mode::Offscreen, {"", 1280, 720});
  {
    Game game;
    game.PlayIntoCity();
    for (int i = 0; i < 120; ++i) RunFrame(kFrame, true);
    Transform* eye = Camera::Main()->GetTransform();
    float moved = 0;
    for (auto _ : state) {
      // Moving, so that nothing of the last frame can be kept.
      if (state.range(0) == 1)
        eye->SetPosition(eye->Position() + Vector3{moved++ < 200 ? 0.02f : -0.02f, 0, 0});
      RunFrame(kFrame, true);
    }
  }
  Graphics::Close();
}
BENCHMARK(CityFrame)->ArgName("moving")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace casmora
