/*
 * Finds the recipe files in the source tree and reads them anew on each call, while icon sets and
 * model packs are built on first use and shared from then on.
 */
#include "contentbuilder/art/Sources.h"

#include <algorithm>

#include "contentbuilder/art/Icons.h"
#include "contentbuilder/art/Models.h"
#include "engine/base/SourceFile.h"

namespace content {

std::filesystem::path RecipeFolder() {
  return engine::SourceFile("content/recipes");
}

Json RecipeFile(std::string_view name) {
  return ReadJson(RecipeFolder() / (std::string(name) + ".json"));
}

const IconSets& Icons() {
  static const IconSets sets(engine::SourceFile("node_modules"));
  return sets;
}

std::vector<std::filesystem::path> IconSources(std::vector<std::filesystem::path> others) {
  const std::filesystem::path here = engine::SourceFile("contentbuilder/art");
  for (const auto& models : std::filesystem::directory_iterator(here / "things"))
    others.push_back(models.path());
  // A directory iterator promises no order, so sorting keeps the list alike from run to run; the
  // two files below are added after it.
  std::ranges::sort(others);
  others.push_back(here / "Clay.cpp");
  others.push_back(engine::SourceFile("package-lock.json"));
  return others;
}

const ModelPacks& Models() {
  static const ModelPacks packs;
  return packs;
}

}  // namespace content
