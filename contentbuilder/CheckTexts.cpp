#include <algorithm>
#include <regex>

#include "contentbuilder/Check.h"
#include "contentbuilder/Texts.h"

namespace content {

namespace fs = std::filesystem;

namespace {

// What the game fills in or reads in a text: "{0}", a tag, the bar between the forms for one and for several.
std::vector<std::string> MarksOf(const std::string& text) {
  static const std::regex mark(R"(\{[^}]*\}|<[^>]*>|\|)");
  std::vector<std::string> marks;
  for (std::sregex_iterator at(text.begin(), text.end(), mark), end; at != end; ++at)
    marks.push_back(at->str());
  std::ranges::sort(marks);
  return marks;
}

void Compare(const std::string& where, const Json& english, const Json& translated, Mistakes& mistakes) {
  for (const auto& [key, text] : english.items()) {
    if (!translated.contains(key))
      mistakes.Add(where, "\"{}\" is missing", key);
    else if (MarksOf(text) != MarksOf(translated[key]))
      mistakes.Add(where, "\"{}\" must hold {}", key, fmt::join(MarksOf(text), " "));
  }
  for (const auto& [key, text] : translated.items())
    if (!english.contains(key)) mistakes.Add(where, "\"{}\" is no English text", key);
}

std::set<fs::path> FilesIn(const fs::path& folder) {
  std::set<fs::path> files;
  for (const auto& entry : fs::directory_iterator(folder)) files.insert(entry.path().filename());
  return files;
}

}  // namespace

void CheckTexts(const Lists& lists, const fs::path& folder, Mistakes& mistakes) {
  if (!fs::exists(folder)) return;
  std::map<fs::path, Json> english;
  for (const fs::path& file : FilesIn(folder / "english"))
    english[file] = ReadJson(folder / "english" / file);
  for (const std::string& name : EnglishNames(lists)) english[namesFile][name] = name;

  for (const fs::path& language : FilesIn(folder)) {
    if (language == "english") continue;
    std::set<fs::path> files = FilesIn(folder / language);
    for (const auto& [file, texts] : english) {
      const std::string where = (language / file).string();
      if (files.erase(file) == 0)
        mistakes.Add(where, "is missing");
      else
        Compare(where, texts, ReadJson(folder / language / file), mistakes);
    }
    for (const fs::path& file : files) mistakes.Add((language / file).string(), "has no English file");
  }
}

}  // namespace content
