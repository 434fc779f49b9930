#pragma once
#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace server {

// The rows of a damaged database, found page by page: the way that leads to them may be broken. Each begins
// with its number. Former versions of some are among them, and nothing tells which values are sound.
using LooseRow = std::vector<std::optional<std::string>>;
void ForEachLooseRow(const std::filesystem::path& file, size_t columns,
                     const std::function<void(const LooseRow&)>& then);

}  // namespace server
