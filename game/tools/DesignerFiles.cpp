/*
 * Looks a document up first among the saved files of its kind and then among the texts of the
 * archive that the kind's bundle names. Writing and deleting touch the saved files alone, so a
 * saved document covers a built one of the same name. Looking up ignores the letters' case, while
 * writing and deleting use the name as it is given.
 */
#include "tools/DesignerFiles.h"

#include <map>

#include "core/GameConstants.h"
#include "engine/assets/Archive.h"

namespace casmora::DesignerFiles {

const Kind kTemplates{"template", FileManager::SAVE_TEMPLATE_FOLDER_PATH, "templates"};
const Kind kNeighborhoods{"neighborhood", FileManager::SAVE_NEIGHBORHOOD_FOLDER_PATH, "neighbortexts"};
const Kind kCities{"city", FileManager::SAVE_CITY_FOLDER_PATH, "city"};
const Kind kTechTree{"skill tree", FileManager::SAVE_TECHTREE_FOLDER_PATH, "spreadsheets"};
const Kind kSpreadsheets{"table", FileManager::SAVE_SPREADSHEET_FOLDER_PATH, "spreadsheets"};

namespace {

std::vector<TextAsset> Built(const Kind& kind) {
  return Archive(GameConstants::ContentFolder() / "AssetBundles" / "Android" / kind.bundle).Texts();
}

}  // namespace

std::vector<std::string> Names(const Kind& kind) {
  std::map<std::string, std::string> names;  // whatever their letters' case
  for (const std::string& name : FileManager::ReadSaveFileNames(kind.folder())) names[ToLower(name)] = name;
  // emplace leaves a key that is there already, so a saved "House" keeps its spelling over a built
  // "house", and the name is listed once.
  for (const TextAsset& document : Built(kind)) names.emplace(ToLower(document.name), document.name);
  std::vector<std::string> all;
  for (const auto& [key, name] : names) all.push_back(name);
  return all;
}

bool IsSaved(const Kind& kind, const std::string& name) {
  // A saved file without text counts as not saved, because ReadJSON returns an empty string for
  // both.
  return !FileManager::ReadJSON(kind.folder(), name).empty();
}

std::string Read(const Kind& kind, const std::string& name) {
  if (std::string text = FileManager::ReadJSON(kind.folder(), name); !text.empty()) return text;
  for (const TextAsset& document : Built(kind))
    if (EqualIgnoringCase(document.name, name)) return document.text;
  return "";
}

std::optional<std::string> Write(const Kind& kind, const std::string& name, const std::string& text) {
  return FileManager::WriteJSON(kind.folder(), name, text);
}

void Delete(const Kind& kind, const std::string& name) {
  FileManager::DeleteFile(kind.folder(), name);
}

}  // namespace casmora::DesignerFiles
