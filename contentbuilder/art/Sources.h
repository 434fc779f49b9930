// What the recipes draw from, read once and shared by all of them.
#pragma once
#include <filesystem>
#include <string_view>
#include <vector>

#include "contentbuilder/Files.h"

namespace content {

class IconSets;
class ModelPacks;

std::filesystem::path RecipeFolder();
Json RecipeFile(std::string_view name);  // content/recipes/<name>.json

const IconSets& Icons();
// Files that change whenever the icons do, ours among them, and others that a recipe reads.
std::vector<std::filesystem::path> IconSources(std::vector<std::filesystem::path> others = {});
const ModelPacks& Models();

}  // namespace content
