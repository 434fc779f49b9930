/*
 * Finds text keys that are used but not defined, and translations that don't match the English
 * texts. CheckTexts first gathers the keys of the English texts, then searches the label files by
 * pattern and the C++ sources with a small scanner of quoted words, where IsKey judges from the
 * surroundings whether a word is a key. After that it holds the files of each other language
 * against the English ones. What it finds goes into the shared Mistakes and the run goes on, but a
 * file that can't be read or parsed still throws.
 */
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
  // Sorted, so that a translation may put the marks in another order but not drop or repeat one:
  // "{0} of {1}" and "{1}: {0}" give the same list.
  std::ranges::sort(marks);
  return marks;
}

// It takes two passes: the first finds keys that the translation lacks or whose marks differ, the
// second finds keys that only the translation has.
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
  // Matches "key", "textID" and names such as "titleKey", but only where the value is a single
  // word of letters, digits and underscores. Other values are passed over.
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

// Is the word that code has in quotes at this place the key of a text? It is when the code asks for it, and
// in tables its ending tells.
bool IsKey(std::string_view code, size_t begin, size_t end) {
  // The word starts just after the opening quote and ends before the closing one. It must not be
  // empty, since its first character is read below.
  const std::string_view word = code.substr(begin, end - begin);
  const size_t next = code.find_first_not_of(" \n", end + 1);
  const bool isPart =
      word[0] == '_' || (next != code.npos && code[next] == '+');  // the rest comes at run time
  if (isPart) return false;
  // The nearest sign before the quote tells the word's place in a call: for GameText("a_b") it is
  // the bracket, and the code before it ends with the function's name.
  const size_t sign = code.find_last_of("(,;)", begin);
  const std::string_view before = code.substr(0, sign == code.npos ? 0 : sign);
  if (before.ends_with("GameText") || before.ends_with("GetTextStatic")) return code[sign] == '(';
  if (before.ends_with("Report")) return false;  // a name for the statistics
  // Here the nearest opening bracket finds the call, because the words come after a comma. In
  // Say(x, "a_b") the sign is that comma, while a first argument follows the bracket and doesn't
  // count.
  const std::string_view call = code.substr(0, code.rfind('(', begin));
  if (call.ends_with("Say") || call.ends_with("SayTogether")) return code[sign] == ',';  // a host's words
  const size_t bar = word.rfind('_');
  if (bar == word.npos || !std::islower(static_cast<unsigned char>(word[0]))) return false;
  static const std::set<std::string_view> endings = {
      "header", "subHeader", "body", "detail", "tooltip", "button", "label", "description", "hint", "option"};
  const std::string_view ending = word.substr(bar + 1);
  // Digits at the end don't count: "shop_button12" is looked up as "button". Of "shop_12" nothing
  // is left, as npos + 1 is 0, and so it is no key.
  return endings.contains(ending.substr(0, ending.find_last_not_of("0123456789") + 1));
}

void CheckCode(const fs::path& folder, const std::set<std::string>& keys, Mistakes& mistakes) {
  if (!fs::exists(folder)) return;  // the content alone
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    const fs::path file = entry.path();
    if (file.extension() != ".cpp" && file.extension() != ".h") continue;
    const std::string code = ReadFile(file);
    for (size_t begin = code.find('"'); begin != code.npos; begin = code.find('"', begin)) {
      size_t end = ++begin;
      while (end < code.size() && (std::isalnum(static_cast<unsigned char>(code[end])) || code[end] == '_'))
        ++end;
      // The search goes on just after the opening quote, so the closing quote of a string with
      // other characters is tried next as an opening one and normally fails here too.
      if (end == begin || code[end] != '"') continue;
      const std::string word = code.substr(begin, end - begin);
      if (IsKey(code, begin, end) && !keys.contains(engine::ToLower(word)))
        mistakes.Add(file.filename().string(), "there is no text \"{}\"", word);
      // Steps over the closing quote, which would otherwise be taken for the start of the next
      // string.
      begin = end + 1;
    }
  }
}

// A set gives the mistakes a fixed order, which a directory iterator doesn't promise, and lets
// CheckTexts strike out the files it has met.
std::set<fs::path> FilesIn(const fs::path& folder) {
  std::set<fs::path> files;
  for (const auto& entry : fs::directory_iterator(folder)) files.insert(entry.path().filename());
  return files;
}

}  // namespace

void CheckTexts(const Lists& lists, const fs::path& source, Mistakes& mistakes) {
  const fs::path folder = source / "texts";
  if (!fs::exists(folder)) return;
  // Keys are kept as MakeTexts gives them, while the checks look up the word in lower case, so
  // only a key in lower case can be found.
  std::set<std::string> keys;
  for (const Json& category : MakeTexts(lists, source, "english"))
    for (const auto& [key, text] : category.items()) keys.insert(key);
  for (const char* screens : {"ui", "world", "scenes"}) CheckLabels(source / screens, keys, mistakes);
  CheckCode(source / ".." / "game", keys, mistakes);

  std::map<fs::path, Json> english;
  for (const fs::path& file : FilesIn(folder / "english"))
    english[file] = ReadJson(folder / "english" / file);
  // The names from the lists join the texts of namesFile with themselves as keys, so each language
  // has to translate them as well.
  for (const std::string& name : EnglishNames(lists)) english[namesFile][name] = name;

  // Every entry here except "english" is opened as a folder, so a loose file beside the languages
  // would make FilesIn throw.
  for (const fs::path& language : FilesIn(folder)) {
    if (language == "english") continue;
    // Each file with an English counterpart is struck from this set. Whatever remains after the
    // loop has none.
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
