#include "contentbuilder/art/Sources.h"

#include "contentbuilder/art/Icons.h"
#include "contentbuilder/art/Models.h"

namespace content {

std::filesystem::path RecipeFolder() {
  return CASMORA_SOURCE_DIR "/content/recipes";
}

Json RecipeFile(std::string_view name) {
  return ReadJson(RecipeFolder() / (std::string(name) + ".json"));
}

const IconSets& Icons() {
  static const IconSets sets(CASMORA_SOURCE_DIR "/node_modules");
  return sets;
}

std::filesystem::path IconVersions() {
  return CASMORA_SOURCE_DIR "/package-lock.json";
}

const ModelPacks& Models() {
  static const ModelPacks packs;
  return packs;
}

}  // namespace content
