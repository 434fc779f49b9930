/*
 * Carries one scene load at a time, held in `current`, from a hook in the frame's Free step.
 * Prepare reads and parses the text and makes the new load current. Continue builds it in
 * portions, and once it is both built and released, Finish swaps the scenes, raises `loaded`, runs
 * the starts and then the callback.
 */
#include "engine/scene/SceneLoader.h"

#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

SceneLoadPtr current;

// Few enough for the present scene to run on smoothly.
constexpr int kStepsEachFrame = 200;

}  // namespace

struct SceneLoaderHook {
  FrameHook hook{FrameStep::Free, SceneLoader::Continue, 1};
} sceneLoaderHook;

void SceneLoad::Cancel() {
  // A load that was replaced or is already finishing is no longer current, so a late call leaves
  // the newer one alone.
  if (current.get() == this) current = nullptr;
}

SceneLoadPtr SceneLoader::Prepare(std::string_view name, std::function<void()> whenDone) {
  Json content;
  try {
    auto text = FileSources::Get().findScene ? FileSources::Get().findScene(name) : std::nullopt;
    if (!text) throw std::runtime_error("there is none");
    // The last two flags make a syntax error throw, which ends in the catch below, and allow
    // comments in the text.
    content = Json::parse(*text, nullptr, true, true);
  } catch (const std::exception& error) {
    log::Error("scene {}: {}", name, error.what());
    return nullptr;
  }
  auto load = std::make_shared<SceneLoad>();
  load->name_ = name;
  load->file_ = std::make_unique<SceneFile>(load->name_, std::move(content));
  load->whenDone_ = std::move(whenDone);
  // A failed read returns before this line, so the load that waited until then goes on.
  return current = load;
}

SceneLoadPtr SceneLoader::Load(std::string_view name, std::function<void()> whenDone) {
  SceneLoadPtr load = Prepare(name, std::move(whenDone));
  if (load) load->Release();
  return load;
}

bool SceneLoader::Exists(std::string_view name) {
  return FileSources::Get().findScene && FileSources::Get().findScene(name);
}

const std::string& SceneLoader::ActiveScene() {
  return World::ActiveScene().name;
}

void SceneLoader::Continue() {
  SceneLoadPtr load = current;
  if (!load) return;
  // Unreleased, a scene of 450 steps takes three frames (200, 200, 50); once released, all that is
  // left is built in one go.
  if (!load->built_) load->built_ = load->file_->Build(load->released_ ? SceneFile::kAll : kStepsEachFrame);
  if (!load->built_ || !load->released_) return;
  // Cleared before Finish, so that a load prepared by a start or by the callback stays current.
  current = nullptr;
  Finish(*load);
}

void SceneLoader::Finish(SceneLoad& load) {
  for (const FileMistake& mistake : load.file_->Mistakes()) log::Error("{}", mistake.Text());
  std::unique_ptr<Scene> scene = load.file_->TakeScene();
  load.file_ = nullptr;
  scene->name = load.name_;
  World::Activate(std::move(scene));
  loaded.Raise(load.name_);
  World::RunStarts();
  load.done_ = true;
  if (load.whenDone_) Guarded("scene " + load.name_, load.whenDone_);
}

}  // namespace engine
