/*
 * Serves the files below a folder as an asset set. The constructor lists them once, by lower-case
 * path, and the other methods look names up in that list, so files added later aren't seen;
 * contents are read from disk at each Read.
 */
#include "engine/assets/FolderSet.h"

#include <fstream>

#include "engine/base/Log.h"
#include "engine/base/Strings.h"

namespace engine {

FolderSet::FolderSet(std::filesystem::path folder) : folder_(std::move(folder)) {
  std::error_code error;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder_, error)) {
    if (!entry.is_regular_file()) continue;
    std::string file = entry.path().lexically_relative(folder_).generic_string();
    // "UI/Icon.png" is stored under "ui/icon.png". If "ui/icon.PNG" follows, emplace keeps the
    // first.
    if (!files_.emplace(ToLower(file), file).second) log::Error("{}: two files differ only in case", file);
  }
  if (error) log::Error("{}: {}", folder_.string(), error.message());
}

std::vector<std::string> FolderSet::Files() const {
  std::vector<std::string> files;
  // The map is ordered by its keys, which gives the sorted order that AssetSet asks for.
  for (const auto& [file, written] : files_) files.push_back(file);
  return files;
}

std::optional<std::string> FolderSet::Read(std::string_view file) const {
  auto found = files_.find(file);
  if (found == files_.end()) return std::nullopt;
  // Opens the path as written, since the lower-case one may not exist on a disk that heeds case.
  std::ifstream stream(folder_ / found->second, std::ios::binary);
  if (!stream) return std::nullopt;
  return std::string(std::istreambuf_iterator<char>(stream), {});
}

std::string FolderSet::WrittenPath(std::string_view file) const {
  auto found = files_.find(file);
  return found == files_.end() ? std::string(file) : found->second;
}

}  // namespace engine
