#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/storage/Files.h"

namespace casmora {

// The folders in which the designers' tools keep their work, a JSON file for each document.
class FileManager {
 public:
  static Files::Path SAVE_CITY_FOLDER_PATH() { return Files::DataFolder() / "Cities"; }
  static Files::Path SAVE_NEIGHBORHOOD_FOLDER_PATH() { return Files::DataFolder() / "Neighborhoods"; }
  static Files::Path SAVE_TEMPLATE_FOLDER_PATH() { return Files::DataFolder() / "Templates"; }
  static Files::Path SAVE_TECHTREE_FOLDER_PATH() { return Files::DataFolder() / "TechTree"; }
  static Files::Path SAVE_SPREADSHEET_FOLDER_PATH() { return Files::DataFolder() / "SpreadsheetsJSON"; }

  static std::vector<std::string> ReadSaveFileNames(const Files::Path& folder);  // without ".json"
  static std::vector<std::string> ReadJSONFoldertoList(const Files::Path& folder);
  // Of the first file whose name contains the given one, whatever the letters' case; else empty.
  static std::string ReadJSON(const Files::Path& folder, const std::string& name);
  // Failures are logged: the designer goes on with what is on the disk.
  static void WriteJSON(const Files::Path& folder, const std::string& name, const std::string& json);
  static void DeleteFile(const Files::Path& folder, const std::string& name);
};

}  // namespace casmora
