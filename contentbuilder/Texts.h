// What players read. Names come from the lists, everything else is typed in content/texts/<language>/.
#pragma once
#include <filesystem>
#include <set>
#include <string>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"

namespace content {

// A language's own names for what the lists name in English: texts/<language>/names.json.
inline constexpr std::string_view namesFile = "names.json";

// Category, then id, then text. A typed text takes the place of one made from the lists, another language's
// that of the English one.
Json MakeTexts(const Lists& lists, const std::filesystem::path& source, const std::string& language);

// All that names.json must hold, in English.
std::set<std::string> EnglishNames(const Lists& lists);

// A folder for each language with a file for each category, which the backend serves.
void WriteTexts(const Lists& lists, const std::filesystem::path& source, const std::filesystem::path& target);

}  // namespace content
