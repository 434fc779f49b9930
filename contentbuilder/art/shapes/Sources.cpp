/*
 * Finds the recipe files in the source folder and keeps one ModelPacks, made at the first call of
 * Models, for all callers.
 */
#include "contentbuilder/art/shapes/Sources.h"

#include "contentbuilder/art/shapes/Models.h"
#include "engine/base/SourceFile.h"

namespace content {

std::filesystem::path RecipeFolder() {
  return engine::SourceFile("content/recipes");
}

Json RecipeFile(std::string_view name) {
  return ReadJson(RecipeFolder() / (std::string(name) + ".json"));
}

const ModelPacks& Models() {
  static const ModelPacks packs;
  return packs;
}

}  // namespace content
