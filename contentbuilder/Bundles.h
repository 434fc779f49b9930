// Which files become which bundle, and the finished content on disk.
#pragma once
#include <filesystem>
#include <string>
#include <string_view>

#include "contentbuilder/Recipe.h"

namespace content {

// The game tells a bundle's kind by the first of its words that the name contains: "furniture-interior" holds
// "furniture". Nothing when it knows none.
std::string_view KindOf(std::string_view bundle);

constexpr std::string_view packedFiles = "resources";  // in a bundle's place: what the program itself carries

// Writes below the folder:
//   Resources                       an archive of the files packed with the program
//   AssetBundles/Android/<bundle>   an archive each, "Android" itself being the manifest of all
void WriteBundles(const Made& made, const std::string& version, const std::filesystem::path& folder);

}  // namespace content
