#include <algorithm>
#include <regex>

#include "contentbuilder/Check.h"
#include "contentbuilder/Texts.h"
#include "engine/base/Strings.h"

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

// Labels name their texts by keys.
void CheckLabels(const fs::path& folder, const std::set<std::string>& keys, Mistakes& mistakes) {
  static const std::regex naming(R"re("(?:key|\w+Key|textID)": *"(\w+)")re");
  if (!fs::exists(folder)) return;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    const fs::path file = entry.path();
    if (file.extension() != ".tpl" && file.extension() != ".scene") continue;
    const std::string text = ReadFile(file);
    for (std::sregex_iterator at(text.begin(), text.end(), naming), end; at != end; ++at)
      if (const std::string key = (*at)[1]; !keys.contains(engine::ToLower(key)))
        mistakes.Add(file.filename().string(), "there is no text \"{}\"", key);
  }
}

std::set<fs::path> FilesIn(const fs::path& folder) {
  std::set<fs::path> files;
  for (const auto& entry : fs::directory_iterator(folder)) files.insert(entry.path().filename());
  return files;
}

}  // namespace

void CheckTexts(const Lists& lists, const fs::path& source, Mistakes& mistakes) {
  const fs::path folder = source / "texts";
  if (!fs::exists(folder)) return;
  std::set<std::string> keys;
  for (const Json& category : MakeTexts(lists, source, "english"))
    for (const auto& [key, text] : category.items()) keys.insert(key);
  for (const char* screens : {"ui", "world", "scenes"}) CheckLabels(source / screens, keys, mistakes);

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
