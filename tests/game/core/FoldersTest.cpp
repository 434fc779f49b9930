// Keeps the folders of the game in the order that docs/game.md shows.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>

#include "engine/base/SourceFile.h"

namespace {

namespace fs = std::filesystem;

std::map<std::string, size_t> FoldersInOrder() {
  std::map<std::string, size_t> places;
  std::ifstream page(engine::SourceFile("docs/game.md"));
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

TEST(Folders, HeadersIncludeOnlyWhatStandsAboveThemInTheList) {
  const auto places = FoldersInOrder();
  const std::regex include(R"re(^#include "(\w+)/[^"]+")re");
  const fs::path game = engine::SourceFile("game");
  for (const auto& folder : fs::directory_iterator(game)) {
    if (!folder.is_directory()) continue;
    const std::string own = folder.path().filename();
    ASSERT_TRUE(places.contains(own)) << "docs/game.md doesn't know game/" << own;
    for (const auto& file : fs::recursive_directory_iterator(folder)) {
      const bool isHeader = file.path().extension() == ".h";
      if (!isHeader && file.path().extension() != ".cpp") continue;
      std::ifstream text(file.path());
      std::smatch other;
      for (std::string line; std::getline(text, line);) {
        if (!std::regex_search(line, other, include) || !places.contains(other[1])) continue;
        const bool isBelow = places.at(other[1]) > places.at(own);
        EXPECT_FALSE(isBelow && isHeader) << fs::relative(file.path(), game) << ": " << line;
        EXPECT_FALSE(other[1] == "start" && own != "start")
            << fs::relative(file.path(), game) << ": " << line;
      }
    }
  }
}

}  // namespace
