/*
 * Brings text from a call into a form that can be shown to others. NameFrom and WordsFrom share a
 * path: surplus marks go first, then odd blanks or signs become plain blanks, the ends are
 * trimmed, and only then is the length checked, in characters rather than bytes. NameFrom at last
 * refuses the signs it doesn't allow, where WordsFrom has replaced its own. WordFrom takes a few
 * ASCII characters only, and SmallLetters makes a key to compare by.
 */
#include "server/core/PlayerText.h"

#include <hb.h>
#include <wctype.h>

#include <algorithm>
#include <clocale>

#include "engine/base/Strings.h"

namespace server {
namespace {

constexpr char32_t kJoiners[] = {0x200C, 0x200D};  // between letters of some scripts, and within pictures

// Nothing that turns the writing around or breaks the line.
bool IsWriting(char32_t c) {
  switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), c)) {
    case HB_UNICODE_GENERAL_CATEGORY_CONTROL:
    case HB_UNICODE_GENERAL_CATEGORY_FORMAT:
    case HB_UNICODE_GENERAL_CATEGORY_LINE_SEPARATOR:
    case HB_UNICODE_GENERAL_CATEGORY_PARAGRAPH_SEPARATOR:
      return std::ranges::count(kJoiners, c) > 0;
    default:
      return true;
  }
}

bool IsPlain(char32_t c) {
  if (c < 0x80) return std::isalnum(static_cast<int>(c)) || c == ' ' || c == '\'';
  return IsWriting(c);
}

bool IsOf(std::initializer_list<hb_unicode_general_category_t> categories, char32_t c) {
  return std::ranges::count(categories, hb_unicode_general_category(hb_unicode_funcs_get_default(), c)) > 0;
}

// A letter has some marks at most: a pile of them would cover what others have written.
std::u32string CharactersOf(std::string_view text) {
  constexpr int kMostMarks = 4;
  std::u32string characters;
  int marks = 0;
  for (char32_t c : engine::ToCharacters(text)) {
    const bool isMark =
        IsOf({HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK, HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK}, c);
    // Anything but a mark starts the count again; of seven marks on one letter the first four
    // stay.
    marks = isMark ? marks + 1 : 0;
    if (marks <= kMostMarks) characters += c;
  }
  return characters;
}

bool IsVisible(char32_t c) {
  // Unicode counts these among letters or signs, though they show nothing: a name made of them
  // would look empty.
  constexpr char32_t kBlankLetters[] = {0x115F, 0x1160, 0x2800, 0x3164, 0xFFA0};
  switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), c)) {
    case HB_UNICODE_GENERAL_CATEGORY_CONTROL:
    case HB_UNICODE_GENERAL_CATEGORY_FORMAT:
    case HB_UNICODE_GENERAL_CATEGORY_SPACE_SEPARATOR:
    case HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_UNASSIGNED:
      return false;
    default:
      return std::ranges::count(kBlankLetters, c) == 0;
  }
}

void RequireLength(const std::u32string& text, std::string_view member, size_t least, size_t most) {
  // With `least` at 0 an empty text passes, and so does one in which there is nothing to see.
  bool isSeen = least == 0 || std::ranges::any_of(text, IsVisible);
  if (!isSeen || text.size() < least || text.size() > most)
    throw Refused(fmt::format("{} has {} to {} characters", member, least, most));
}

}  // namespace

std::string NameFrom(const Call& call, std::string_view member, size_t least, size_t most) {
  std::u32string characters = CharactersOf(call.request.Text(member));
  // Wide and other blanks become the plain one first, since the next step joins only plain ones: a
  // wide and a plain blank between two words end as one.
  std::ranges::replace_if(
      characters, [](char32_t c) { return IsOf({HB_UNICODE_GENERAL_CATEGORY_SPACE_SEPARATOR}, c); }, U' ');
  const auto more =
      std::ranges::unique(characters, [](char32_t a, char32_t b) { return a == U' ' && b == U' '; });
  characters.erase(more.begin(), more.end());
  std::string text = engine::FromCharacters(characters), name(engine::Trim(text));
  characters = engine::ToCharacters(name);
  RequireLength(characters, member, least, most);
  Require(std::ranges::all_of(characters, IsPlain), "a name has no special characters");
  return name;
}

std::string WordsFrom(const Call& call, std::string_view member, size_t least, size_t most) {
  std::u32string characters = CharactersOf(call.request.Text(member));
  // A line break between two words becomes a blank, so that they don't run together. Several
  // blanks in a row stay, unlike in a name.
  std::ranges::replace_if(
      characters, [](char32_t c) { return !IsWriting(c); }, U' ');
  std::string text = engine::FromCharacters(characters), words(engine::Trim(text));
  RequireLength(engine::ToCharacters(words), member, least, most);
  return words;
}

std::string WordFrom(const Call& call, std::string_view member) {
  constexpr size_t kLongest = 60;
  std::string word = call.request.Text(member);
  // An empty word passes. The cast is needed because std::isalnum is undefined for a negative
  // char.
  bool isWord = word.size() <= kLongest && std::ranges::all_of(word, [](char c) {
                  return std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '-' || c == ' ';
                });
  if (!isWord) throw Refused(fmt::format("{} is no word of the game", member));
  return word;
}

std::string SmallLetters(std::string_view text) {
  // Made once and kept for good. Where it can't be had, capitals stay as they are and only the
  // joiners go.
  static const locale_t kAnyLanguage = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
  std::u32string characters = engine::ToCharacters(text);
  std::erase_if(characters, [](char32_t c) { return std::ranges::count(kJoiners, c) > 0; });
  for (char32_t& c : characters) {
    c = kAnyLanguage ? static_cast<char32_t>(towlower_l(static_cast<wint_t>(c), kAnyLanguage)) : c;
  }
  return engine::FromCharacters(characters);
}

}  // namespace server
