// Every lesson is followed to its end by a tour, so that a screen that changes stops a tour and not a player.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>
#include <set>

#include "engine/base/SourceFile.h"

namespace {

std::set<std::string> Find(const std::filesystem::path& file, const char* pattern) {
  std::ifstream stream(file);
  const std::string text{std::istreambuf_iterator<char>(stream), {}};
  const std::regex name(pattern);
  std::set<std::string> found;
  for (std::sregex_iterator one(text.begin(), text.end(), name), end; one != end; ++one)
    found.insert((*one)[1]);
  return found;
}

TEST(Lessons, EachHasATourToItsEnd) {
  std::set<std::string> followed;
  for (const auto& tour : std::filesystem::directory_iterator(engine::SourceFile("tests/tours")))
    if (tour.is_regular_file()) followed.merge(Find(tour.path(), R"re(\{"lesson": "(\w+)"\})re"));
  const auto lessons = Find(engine::SourceFile("content/ui/UI/Tutorial/InGame.tpl"), R"re("(IG_MS_\w+)")re");
  EXPECT_FALSE(lessons.empty());
  for (const std::string& lesson : lessons) EXPECT_TRUE(followed.contains(lesson)) << lesson;
}

}  // namespace
