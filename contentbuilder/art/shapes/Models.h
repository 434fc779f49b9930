// The packaged furniture: models by the hundred, from many hands. They are turned into our style here: real
// size, standing on the floor, front towards +z, few triangles, plain clean colours.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Archive.h"
#include "contentbuilder/art/shapes/Shape.h"
#include "engine/base/Math.h"

namespace content {

// What is asked of a model, from content/recipes/models.json.
struct ModelRecipe {
  std::string source;                         // "sc/bed1": a pack and the model's name in it
  std::vector<std::string> tint;              // its materials that take the player's colour
  std::vector<std::string> drop;              // its materials that are left out
  std::map<std::string, std::string> colors;  // its materials that get another colour
  Vector3 size;                               // zero: as the catalogue says
  float turn = 0;
  int triangles = 1500;
};

// What takes the player's colour carries this material, for the caller to rename.
inline constexpr std::string_view kTint = "tint";

class ModelPacks {
 public:
  explicit ModelPacks(const std::string& folder = "/usr/share/sweethome3d/furniture");

  Shape Read(const ModelRecipe& recipe) const;
  std::string FileOf(std::string_view source) const;  // the pack that holds it
  std::vector<std::string> Sources() const;
  std::string Fault(std::string_view source) const;  // why it can't be read, and what can

 private:
  struct Entry {
    std::string file;
    Vector3 size;
    engine::Matrix turn = engine::Matrix(1);
  };
  struct Pack {
    std::string path;
    std::unique_ptr<Archive> archive;
    std::map<std::string, Entry, std::less<>> entries;
  };
  const Pack& PackOf(std::string_view source) const;

  std::map<std::string, Pack, std::less<>> packs_;
};

}  // namespace content
