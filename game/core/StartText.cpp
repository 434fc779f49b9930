/*
 * Finds texts in JSON files delivered with the game and words the errors that stop it from
 * opening. StartText reads the files of the player's language and of English into one map, kept
 * until the language changes, and CantOpen's makers take their words from it.
 */
#include "core/StartText.h"

#include <map>
#include <vector>

#include "core/GameConstants.h"
#include "core/Languages.h"
#include "engine/storage/Files.h"

namespace casmora {

namespace {

using Texts = std::map<std::string, std::string>;

Texts ReadTexts(const std::string& preferred) {
  Texts texts;
  // The preferred language goes first because emplace keeps a text that is already there, so
  // English fills the gaps. For the same reason it does no harm that "*.json" finds game.json a
  // second time.
  for (const std::string& language : {preferred, std::string("english")}) {
    const std::filesystem::path folder = GameConstants::ContentFolder() / "texts" / language;
    if (!std::filesystem::exists(folder)) continue;
    std::vector<std::filesystem::path> files = Files::List(folder, "*.json");
    files.insert(files.begin(), folder / "game.json");  // the first text of a name counts
    for (const auto& file : files) {
      // A file that can't be read or parsed counts as empty, so the others still serve.
      const JSONObject category = JSONObject::TryParse(Files::Read(file).value_or("")).value_or(JSONObject());
      for (const std::string& id : category.Names()) texts.emplace(ToLower(id), category.Text(id));
    }
  }
  return texts;
}

}  // namespace

std::string StartText(std::string_view id, std::string_view fallback) {
  static std::pair<std::string, Texts> read;
  std::string language = "english";
  Guarded("language", [&] { language = ToLower(Languages::Preferred()); });  // it lies in the player's folder
  if (read.first != language) read = {language, ReadTexts(language)};
  const Texts& texts = read.second;
  auto text = texts.find(ToLower(id));
  return text == texts.end() ? std::string(fallback) : text->second;
}

CantOpen CantOpen::Again() {
  return CantOpen(StartText("start_again"));
}

CantOpen CantOpen::WithoutSaving(const std::filesystem::path& folder) {
  std::string text = StartText(
      "start_unsaved",
      "Your game can't be saved. Either the disk is full,\nor Casmora may not write to its folder:\n{0}");
  return CantOpen(FormatText(text, {folder.string()}));
}

}  // namespace casmora
