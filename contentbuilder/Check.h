// Finds what doesn't fit together: wrong ids, names that break a rule, things that nothing makes.
#pragma once
#include <fmt/format.h>
#include <filesystem>
#include <string>
#include <vector>

#include "contentbuilder/Documents.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"

namespace content {

constexpr size_t housesInCity = 24;  // as many as a map has lots

// Each one line: where, and what is wrong there.
class Mistakes {
 public:
  template <typename... Args>
  void Add(std::string_view where, fmt::format_string<Args...> what, Args&&... args) {
    lines.push_back(fmt::format("{}: {}", where, fmt::format(what, std::forward<Args>(args)...)));
  }

  std::vector<std::string> lines;
};

void CheckLists(const Lists& lists, Mistakes& mistakes);

// What a designer saved must be put together like what the lists make, though parts may be missing.
void CheckForm(const std::string& file, const Json& saved, const Documents& made, Mistakes& mistakes);

// Also finds the mistakes of documents that a designer saved.
void CheckDocuments(const Lists& lists, const Documents& documents, Mistakes& mistakes);

// What the local backend starts with must name only things of the lists.
void CheckBackend(const Lists& lists, const std::filesystem::path& folder, Mistakes& mistakes);

// Every text that screens and code ask for is there, and each language says all that English says.
void CheckTexts(const Lists& lists, const std::filesystem::path& source, Mistakes& mistakes);

// The clips of the interface after which the game goes on must tell it so.
void CheckClips(const std::filesystem::path& folder, Mistakes& mistakes);

// Everything that documents, tables and game code ask for by name is there.
void CheckFiles(const Lists& lists, const Documents& documents, const Made& made, Mistakes& mistakes);

}  // namespace content
