#include "contentbuilder/art/Sources.h"

#include <algorithm>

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

std::vector<std::filesystem::path> IconSources(std::vector<std::filesystem::path> others) {
  const std::filesystem::path here = CASMORA_SOURCE_DIR "/contentbuilder/art";
  for (const auto& models : std::filesystem::directory_iterator(here / "things"))
    others.push_back(models.path());
  std::ranges::sort(others);
  others.push_back(here / "Clay.cpp");
  others.push_back(CASMORA_SOURCE_DIR "/package-lock.json");
  return others;
}

const ModelPacks& Models() {
  static const ModelPacks packs;
  return packs;
}

}  // namespace content
