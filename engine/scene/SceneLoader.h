#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Event.h"

namespace engine {

class Scene;

// A scene on its way. It is built in the background, a part each frame, and waits for its release, while the
// present scene runs on undisturbed. Releasing or cancelling it again, or after its end, does no harm.
class SceneLoad {
 public:
  const std::string& Name() const { return name_; }
  float Progress() const;                        // 0..1
  bool IsReady() const;                          // all is built, and it waits for its release
  bool IsDone() const;                           // the scene is active, all of it has started
  void Release() { released_ = true; }
  void Cancel();                                 // its callback never runs

 private:
  friend class SceneLoader;
  struct Work;
  explicit SceneLoad(std::string name);

  std::string name_;
  std::shared_ptr<Work> work_;
  bool released_ = false;
};

using SceneLoadPtr = std::shared_ptr<SceneLoad>;

// Changes scenes. At the end of a frame: the old scene's objects are destroyed for good; the new ones are created
// and enabled; `loaded` is raised; they start; the load's callback runs.
class SceneLoader {
 public:
  // Names are those of the scenes packed with the program and of all mounted bundles. Null when there is none,
  // which is logged. A newer load replaces one that still waits.
  static SceneLoadPtr Prepare(std::string_view name, std::function<void()> whenDone = {});  // waits for Release
  static SceneLoadPtr Load(std::string_view name, std::function<void()> whenDone = {});     // with this frame
  static bool Exists(std::string_view name);

  static const std::string& ActiveScene();  // its name
  static Event<std::string> loaded;         // the scene's name
};

}  // namespace engine
