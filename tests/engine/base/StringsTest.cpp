/*
 * Checks changes of case, character counts and cuts in UTF-8 text, and the splitting, trimming and
 * replacing of pieces.
 */
#include "engine/base/Strings.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(Strings, LettersOfAllScripts) {
  EXPECT_EQ(ToLower("ÉCOLE Ünï ИВАН"), "école ünï иван");
  EXPECT_EQ(ToUpper("straße é"), "STRASSE É");
  EXPECT_EQ(ToTitle("living ROOM's élan-vital"), "Living Room's Élan-Vital");
  // A word in capitals stays as it is under Stay and is lowered after its first letter under
  // Follow.
  EXPECT_EQ(ToTitle("TV room", Capitals::Stay), "TV Room");
  EXPECT_EQ(ToTitle("TV room", Capitals::Follow), "Tv Room");
}

TEST(Strings, CountsAndCutsCharactersNotBytes) {
  // The characters take 1, 2, 3, 4 and 1 bytes: 11 bytes, but 5 characters.
  const std::string text = "a\u00e9\u65e5\U0001F600z";
  EXPECT_EQ(CharacterCount(text), 5u);
  EXPECT_EQ(FirstCharacters(text, 4), "a\u00e9\u65e5\U0001F600");
  EXPECT_EQ(FirstCharacters(text, 99), text);
  EXPECT_EQ(ToCharacters(text), U"a\u00e9\u65e5\U0001F600z");
  // Damaged bytes, overlong forms and lone halves never read past the end or as something else.
  for (const char* bad : {"\xff", "\xe6\x97", "\xc0\xaf", "\xed\xa0\x80", "\xf0\x9f\x98"}) {
    EXPECT_EQ(ToCharacters(bad)[0], U'\xFFFD');
  }
}

TEST(Strings, Pieces) {
  EXPECT_EQ(Trim(" \t a b\n"), "a b");
  EXPECT_EQ(Trim("  "), "");
  EXPECT_EQ(Split("a||b", "|"), (std::vector<std::string>{"a", "", "b"}));
  // An empty text is one empty piece, not none.
  EXPECT_EQ(Split("", ","), std::vector<std::string>{""});
  EXPECT_EQ(Replace("a_b_", "_", " "), "a b ");
  EXPECT_TRUE(ContainsIgnoringCase("Living Room", "ROOM"));
}

}  // namespace
}  // namespace engine
