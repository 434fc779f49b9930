#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/storage/Files.h"

namespace casmora {

// The folders in which the designers' tools keep their work, a JSON file for each document.
class FileManager {
 public:
  // The sources of the content, while a designer works; otherwise the data folder, so that tours change
  // nothing.
  static inline Files::Path designFolder;

  static Files::Path SAVE_CITY_FOLDER_PATH() { return Root() / "Cities"; }
  static Files::Path SAVE_NEIGHBORHOOD_FOLDER_PATH() { return Root() / "Neighborhoods"; }
  static Files::Path SAVE_TEMPLATE_FOLDER_PATH() { return Root() / "Templates"; }
  static Files::Path SAVE_TECHTREE_FOLDER_PATH() { return Root() / "TechTree"; }
  static Files::Path SAVE_SPREADSHEET_FOLDER_PATH() { return Root() / "SpreadsheetsJSON"; }

  static std::vector<std::string> ReadSaveFileNames(const Files::Path& folder);  // without ".json"
  static std::vector<std::string> ReadJSONFoldertoList(const Files::Path& folder);
  // Whatever the letters' case; empty when there is none.
  static std::string ReadJSON(const Files::Path& folder, const std::string& name);
  // Returns why nothing was written; the file is then as it was before.
  static std::optional<std::string> WriteJSON(const Files::Path& folder, const std::string& name,
                                              const std::string& json);
  static void DeleteFile(const Files::Path& folder, const std::string& name);

 private:
  static Files::Path Root() { return designFolder.empty() ? Files::DataFolder() : designFolder; }
};

}  // namespace casmora
