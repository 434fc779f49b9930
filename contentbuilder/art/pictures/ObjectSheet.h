#pragma once
#include <filesystem>

namespace content::pictures {

// Draws what has been built, to look at: materials, furniture, houses new and run down, furnished rooms, a
// city.
void DrawObjectSheets(const std::filesystem::path& content, const std::filesystem::path& folder);

}  // namespace content::pictures
