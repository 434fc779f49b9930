// Keeps folders in the order that the guides show.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>

#include "engine/base/SourceFile.h"

namespace {

namespace fs = std::filesystem;

// Gives each folder its place in the guide's table, counted from 0 at the top. A first cell may
// name several folders, which get successive places as written. When a name comes again, emplace
// changes nothing and its first place stays.
std::map<std::string, size_t> FoldersInOrder(const char* guide) {
  std::map<std::string, size_t> places;
  std::ifstream page(engine::SourceFile(guide));
  const std::regex row(R"(^\| (`\w+`.*?) \|)"), name("`(\\w+)`");
  for (std::string line; std::getline(page, line);) {
    std::smatch folders;
    if (!std::regex_search(line, folders, row)) continue;
    const std::string names = folders[1];
    for (std::sregex_iterator one(names.begin(), names.end(), name), end; one != end; ++one)
      places.emplace((*one)[1], places.size());
  }
  return places;
}

struct Include {
  std::string file;           // that has it: "house/Walls.cpp"
  std::string folder, other;  // its own, and the one that it takes a header from
  std::string header;
};

// In all folders below this one, whose headers are included with these words before their folder.
std::vector<Include> IncludesBelow(const char* top, const std::string& before) {
  // Splits the path after the prefix at its first slash: "house/Walls.h" gives the folder house
  // and the header Walls.h. An include without a folder doesn't match. The prefix goes into the
  // pattern as it is, so it mustn't contain characters that mean something there.
  const std::regex include("^#include \"" + before + R"re((\w+)/([^"]+)")re");
  const fs::path all = engine::SourceFile(top);
  std::vector<Include> includes;
  for (const auto& folder : fs::directory_iterator(all)) {
    if (!folder.is_directory()) continue;
    for (const auto& file : fs::recursive_directory_iterator(folder)) {
      if (file.path().extension() != ".h" && file.path().extension() != ".cpp") continue;
      std::ifstream text(file.path());
      std::smatch other;
      for (std::string line; std::getline(text, line);)
        if (std::regex_search(line, other, include))
          includes.push_back({fs::relative(file.path(), all), folder.path().filename(), other[1], other[2]});
    }
  }
  return includes;
}

TEST(Folders, HeadersIncludeOnlyWhatStandsAboveThemInTheList) {
  const auto places = FoldersInOrder("docs/game.md");
  for (const Include& one : IncludesBelow("game", "")) {
    // Stops the test here, since places.at below would throw for an unknown folder.
    ASSERT_TRUE(places.contains(one.folder)) << "docs/game.md doesn't know game/" << one.folder;
    if (!places.contains(one.other)) continue;  // of the engine
    // A greater place is further down in the table. Only headers are held to this order; a .cpp
    // file may include from below, except from start, which is closed to both kinds.
    const bool isBelow = places.at(one.other) > places.at(one.folder);
    EXPECT_FALSE(isBelow && one.file.ends_with(".h")) << one.file << ": " << one.other << "/" << one.header;
    EXPECT_FALSE(one.other == "start" && one.folder != "start") << one.file << ": " << one.header;
  }
}

TEST(Folders, ArtStandsOnWhatIsListedAboveIt) {
  const auto places = FoldersInOrder("docs/content.md");
  for (const Include& one : IncludesBelow("contentbuilder/art", "contentbuilder/art/")) {
    ASSERT_TRUE(places.contains(one.folder)) << "docs/content.md doesn't know art/" << one.folder;
    // Stricter than for the game, as .cpp files are held to the order too. An included folder that
    // the guide doesn't list makes at throw, and so fails the test.
    EXPECT_LE(places.at(one.other), places.at(one.folder))
        << one.file << ": " << one.other << "/" << one.header;
    // Such a header is only for its own folder, even where the order would allow others to include
    // it.
    const bool isPrivate = one.header.ends_with("Parts.h");
    EXPECT_FALSE(isPrivate && one.other != one.folder) << one.file << ": " << one.other << "/" << one.header;
  }
}

}  // namespace
