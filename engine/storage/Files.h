#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine::Files {

using Path = std::filesystem::path;

// Where this running copy keeps all that it stores. By default the program's own folder in the user's data
// home.
const Path& DataFolder();
void SetDataFolder(const Path& folder);  // created when it is missing, and closed to other users

std::optional<std::string> Read(const Path& file);  // nothing when it is missing; other reasons are logged

// Either the whole new content or the old one is there afterwards, also when the program is killed or the
// power fails meanwhile. Throws std::filesystem::filesystem_error; its code tells a missing folder from other
// reasons.
void Write(const Path& file, std::string_view bytes);

void Delete(const Path& file);                                                 // a missing one is fine
void CreateFolder(const Path& folder);                                         // with those above it
void MakePrivate(const Path& folder);  // the same; other users of the machine can't look in any more
std::vector<Path> List(const Path& folder, const std::string& pattern = "*");  // files like "*.json", by name

}  // namespace engine::Files
