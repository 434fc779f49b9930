// Builds objects from scene and template files; docs/assets.md describes their form.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Describe.h"
#include "engine/scene/Object.h"

namespace engine {

class Scene;

// Something that is wrong in a file. It is left out, and the rest of the file goes on.
struct FileMistake {
  std::string file, object, field, reason;

  std::string Text() const;  // "UI/HouseCard: Panel/Buy, onClick: HouseCard has no action Bye"
};

// A file on its way to objects. They stay inactive and outside of any scene until they are taken.
class SceneFile {
 public:
  SceneFile(std::string name, Json content);
  ~SceneFile();

  bool Build(int steps = kAll);  // true when all is built; a step is one object or what is written about one
  float Progress() const;        // 0..1

  std::unique_ptr<Scene> TakeScene();
  std::unique_ptr<Object> TakeTemplate();

  const std::vector<FileMistake>& Mistakes() const;
  // References that nothing filled and that are not marked as optional: for a checker of files, since code
  // may fill them later.
  std::vector<FileMistake> EmptyReferences() const;

  static constexpr int kAll = 1 << 30;

 private:
  struct Work;
  std::unique_ptr<Work> work_;
};

// Where the names of templates and scenes lead. The assets set it.
struct FileSources {
  std::function<const Object*(std::string_view path)> findTemplate;
  std::function<std::optional<std::string>(std::string_view name)> findScene;

  static FileSources& Get();
};

// At once. Mistakes are logged; a checker gets them, empty references included, instead.
std::unique_ptr<Object> ReadTemplate(std::string_view name, std::string_view text,
                                     std::vector<FileMistake>* mistakes = nullptr);

}  // namespace engine
