// What the recipes draw from, read once and shared by all of them.
#pragma once
#include <filesystem>
#include <string_view>

#include "contentbuilder/Files.h"

namespace content {

class ModelPacks;

std::filesystem::path RecipeFolder();
Json RecipeFile(std::string_view name);  // content/recipes/<name>.json

const ModelPacks& Models();

}  // namespace content
