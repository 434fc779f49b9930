#pragma once
#include <filesystem>
#include <string>

namespace content {

// Draws the pictures of a bundle whose names contain the word onto one, each also at 48 pixels on white, grass
// and dark brown. "things" photographs those of our icons anew, whether they are built or not.
void DrawSheet(const std::filesystem::path& target, const std::string& bundle,
               const std::filesystem::path& picture, const std::string& word = "");

}  // namespace content
