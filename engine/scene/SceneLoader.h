#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/scene/Event.h"
#include "engine/scene/SceneFile.h"

namespace engine {

// A scene on its way. It is built in the background, a part each frame, and waits for its release, while the
// present scene runs on undisturbed. Releasing or cancelling it again, or after its end, does no harm.
class SceneLoad {
 public:
  const std::string& Name() const { return name_; }
  float Progress() const { return file_ ? file_->Progress() : 1; }  // 0..1
  bool IsReady() const { return built_; }                           // only its release is missing
  bool IsDone() const { return done_; }                             // active and started
  void Release() { released_ = true; }
  void Cancel();  // its callback never runs

 private:
  friend class SceneLoader;

  std::string name_;
  std::unique_ptr<SceneFile> file_;
  std::function<void()> whenDone_;
  bool built_ = false, released_ = false, done_ = false;
};

using SceneLoadPtr = std::shared_ptr<SceneLoad>;

// Changes scenes, at the end of a frame: the old scene's objects are destroyed for good; the new ones are
// created and enabled; `loaded` is raised; they start; the load's callback runs.
class SceneLoader {
 public:
  // Names are those of the scenes packed with the program and of all mounted bundles. Null when there is
  // none, or it can't be read, which is logged. A newer load cancels one that still waits.
  static SceneLoadPtr Prepare(std::string_view name,
                              std::function<void()> whenDone = {});                      // waits for Release
  static SceneLoadPtr Load(std::string_view name, std::function<void()> whenDone = {});  // with this frame
  static bool Exists(std::string_view name);

  static const std::string& ActiveScene();  // its name
  inline static Event<std::string> loaded;  // with the scene's name

 private:
  friend struct SceneLoaderHook;
  static void Continue();
  static void Finish(SceneLoad& load);
};

}  // namespace engine
