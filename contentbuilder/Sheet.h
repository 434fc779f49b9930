#pragma once
#include <filesystem>
#include <string>

namespace content {

// Draws the pictures of a finished bundle, or of "resources", in rows with their names. Returns the exit
// status.
int DrawSheet(const std::filesystem::path& target, const std::string& bundle,
              const std::filesystem::path& picture);

}  // namespace content
