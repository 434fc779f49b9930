/*
 * Keeps each document as one ".json" file directly in the folder it is given. Reading goes through
 * the folder's list and ignores case, while writing and deleting build the path from the exact
 * name. Errors in writing and deleting are caught and logged here, and WriteJSON also returns the
 * reason.
 */
#include "tools/FileManager.h"

#include "engine/base/Strings.h"

namespace casmora {
namespace {

// None before the first one is saved.
std::vector<Files::Path> Documents(const Files::Path& folder) {
  return std::filesystem::exists(folder) ? Files::List(folder, "*.json") : std::vector<Files::Path>();
}

}  // namespace

std::vector<std::string> FileManager::ReadSaveFileNames(const Files::Path& folder) {
  std::vector<std::string> names;
  for (const Files::Path& file : Documents(folder)) names.push_back(file.stem().string());
  return names;
}

std::vector<std::string> FileManager::ReadJSONFoldertoList(const Files::Path& folder) {
  std::vector<std::string> texts;
  // A file that can't be read still adds an empty text, so the list has one entry for each file.
  for (const Files::Path& file : Documents(folder)) texts.push_back(Files::Read(file).value_or(""));
  return texts;
}

std::string FileManager::ReadJSON(const Files::Path& folder, const std::string& name) {
  for (const Files::Path& file : Documents(folder)) {
    // If two files differ only in case, the one listed first is read.
    if (ToLower(file.stem().string()) == ToLower(name)) return Files::Read(file).value_or("");
  }
  return "";
}

std::optional<std::string> FileManager::WriteJSON(const Files::Path& folder, const std::string& name,
                                                  const std::string& json) {
  try {
    // Without a slash the file stays directly in this folder. The exception is thrown inside the
    // try, so a bad name is logged and returned like a failure of the disk.
    if (name.empty() || name.find_first_of("/.") != std::string::npos)  // the game's names end at a dot
      throw std::invalid_argument("a name has letters, no \"/\" and no dot");
    Files::CreateFolder(folder);
    Files::Write(folder / (name + ".json"), json);
    return std::nullopt;
  } catch (const std::exception& error) {
    log::Error("Writing error! {} failed to write: {}", (folder / name).string(), error.what());
    return error.what();
  }
}

void FileManager::DeleteFile(const Files::Path& folder, const std::string& name) {
  try {
    Files::Delete(folder / (name + ".json"));
  } catch (const std::exception&) {
    log::Error("Failed to delete {}", name);
  }
}

}  // namespace casmora
