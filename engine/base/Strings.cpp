/*
 * Handles UTF-8 text by character instead of by byte. NextCharacter decodes and AppendCharacter
 * encodes; changes of case, titles, counting and the conversions to and from UTF-32 are loops over
 * these two. Broken input becomes U+FFFD rather than an error, so these functions have no failure
 * to report. Searching, splitting and replacing compare bytes, and the versions that ignore case
 * lower both sides first.
 */
#include "engine/base/Strings.h"

#include <locale.h>
#include <wctype.h>

#include <algorithm>

namespace engine {
namespace {

constexpr char32_t kBroken = 0xFFFD;
constexpr std::string_view kBlanks = " \t\r\n\v\f";

// Letter case of all scripts, whatever the device is set to.
locale_t Letters() {
  static const locale_t locale = [] {
    locale_t unicode = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    return unicode ? unicode : newlocale(LC_CTYPE_MASK, "C", nullptr);
  }();
  return locale;
}

char32_t Lower(char32_t c) {
  return static_cast<char32_t>(towlower_l(static_cast<wint_t>(c), Letters()));
}
char32_t Upper(char32_t c) {
  return static_cast<char32_t>(towupper_l(static_cast<wint_t>(c), Letters()));
}
bool IsLetter(char32_t c) {
  return iswalpha_l(static_cast<wint_t>(c), Letters()) != 0;
}

// Surrogates, D800 to DFFF, are halves of UTF-16 pairs and not characters, so UTF-8 must not hold
// them.
bool IsCharacter(char32_t c) {
  return c <= 0x10FFFF && (c < 0xD800 || c >= 0xE000);
}

template <typename Change>
std::string EachCharacter(std::string_view text, Change change) {
  std::string result;
  result.reserve(text.size());
  for (size_t at = 0; at < text.size();) AppendCharacter(result, change(NextCharacter(text, at)));
  return result;
}

// With Stay, "TV" equals its own capitals and is copied as it is; with Follow it becomes "Tv".
void AppendTitleWord(std::string& result, std::string_view word, Capitals capitals) {
  bool stays = capitals == Capitals::Stay && word == ToUpper(word) && CharacterCount(word) > 1;
  bool first = true;
  for (size_t at = 0; at < word.size(); first = false) {
    char32_t c = NextCharacter(word, at);
    AppendCharacter(result, stays ? c : first ? Upper(c) : Lower(c));
  }
}

}  // namespace

// The result points into `text` and lives no longer than it does.
std::string_view Trim(std::string_view text) {
  size_t first = text.find_first_not_of(kBlanks);
  if (first == std::string_view::npos) return {};
  return text.substr(first, text.find_last_not_of(kBlanks) - first + 1);
}

// `separator` must not be empty: it would be found at 0 again and again and nothing would be
// removed. "a,,b" gives "a", "" and "b"; an empty text gives one empty part.
std::vector<std::string> Split(std::string_view text, std::string_view separator) {
  std::vector<std::string> parts;
  for (size_t end; (end = text.find(separator)) != std::string_view::npos;) {
    parts.emplace_back(text.substr(0, end));
    text.remove_prefix(end + separator.size());
  }
  parts.emplace_back(text);
  return parts;
}

std::string Join(const std::vector<std::string>& parts, std::string_view separator) {
  std::string text;
  for (size_t i = 0; i < parts.size(); ++i) {
    if (i > 0) text += separator;
    text += parts[i];
  }
  return text;
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
  // An empty `what` has to be caught here because Split can't take it.
  return what.empty() ? std::string(text) : Join(Split(text, what), with);
}

bool ContainsIgnoringCase(std::string_view text, std::string_view part) {
  return ToLower(text).find(ToLower(part)) != std::string::npos;
}

bool EqualIgnoringCase(std::string_view a, std::string_view b) {
  return ToLower(a) == ToLower(b);
}

std::string ToLower(std::string_view text) {
  return EachCharacter(text, Lower);
}

std::string ToUpper(std::string_view text) {
  // The upper-case table maps one character to one and so can't turn ß into two letters; it is
  // replaced afterwards, and "straße" gives "STRASSE".
  return Replace(EachCharacter(text, Upper), "ß", "SS");
}

// Collects letters into a word and writes it only when something else follows. Everything between
// words is copied.
std::string ToTitle(std::string_view text, Capitals capitals) {
  std::string result;
  size_t word = std::string_view::npos;  // where the present word began
  for (size_t at = 0; at < text.size();) {
    size_t start = at;
    char32_t c = NextCharacter(text, at);
    bool inWord = word != std::string_view::npos;
    // An apostrophe belongs to a word that has begun, so "don't" gives "Don't" and not "Don'T".
    // Before a word it is plain text.
    if (IsLetter(c) || (inWord && c == U'\'')) {
      if (!inWord) word = start;
      continue;
    }
    if (inWord) AppendTitleWord(result, text.substr(word, start - word), capitals);
    word = std::string_view::npos;
    AppendCharacter(result, c);
  }
  // A word that reaches the end of the text has nothing behind it to trigger its writing.
  if (word != std::string_view::npos) AppendTitleWord(result, text.substr(word), capitals);
  return result;
}

// `at` must be below the text's size. It moves by one byte at once and by the rest only when the
// whole sequence is valid, so after a broken start the next byte is read afresh and each loop
// still comes to an end.
char32_t NextCharacter(std::string_view text, size_t& at) {
  auto first = static_cast<unsigned char>(text[at++]);
  if (first < 0x80) return first;
  int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
  // 80 to BF only continue a character, C0 and C1 could only begin needlessly long forms, and what
  // is above F4 lies beyond U+10FFFF.
  if (first < 0xC2 || first > 0xF4) return kBroken;
  // The longer the sequence, the fewer bits its first byte carries: five, four or three.
  char32_t character = first & (0x3F >> more);
  size_t next = at;
  for (int i = 0; i < more; ++i, ++next) {
    if (next >= text.size() || (text[next] & 0xC0) != 0x80) return kBroken;
    character = character << 6 | (static_cast<unsigned char>(text[next]) & 0x3F);
  }
  // The least value that needs each length. E0 80 AF would decode to 2F, a slash, but three bytes
  // start at 800, so it is refused.
  constexpr char32_t kLowest[] = {0, 0x80, 0x800, 0x10000};
  if (character < kLowest[more] || !IsCharacter(character)) return kBroken;
  at = next;
  return character;
}

// Lead bits tell the length, then each byte carries six bits: U+20AC becomes E2 82 AC.
void AppendCharacter(std::string& text, char32_t c) {
  auto add = [&text](char32_t byte) { text += static_cast<char>(byte); };
  if (!IsCharacter(c)) c = kBroken;
  if (c < 0x80) {
    add(c);
  } else if (c < 0x800) {
    add(0xC0 | c >> 6), add(0x80 | (c & 0x3F));
  } else if (c < 0x10000) {
    add(0xE0 | c >> 12), add(0x80 | (c >> 6 & 0x3F)), add(0x80 | (c & 0x3F));
  } else {
    add(0xF0 | c >> 18), add(0x80 | (c >> 12 & 0x3F)), add(0x80 | (c >> 6 & 0x3F)), add(0x80 | (c & 0x3F));
  }
}

// Each byte that can't be decoded counts as a character of its own.
size_t CharacterCount(std::string_view text) {
  size_t count = 0;
  for (size_t at = 0; at < text.size(); ++count) NextCharacter(text, at);
  return count;
}

// Cuts between characters, never within a valid one, and returns a view into `text`; a shorter
// text comes back whole.
std::string_view FirstCharacters(std::string_view text, size_t count) {
  size_t at = 0;
  for (; count > 0 && at < text.size(); --count) NextCharacter(text, at);
  return text.substr(0, at);
}

std::u32string ToCharacters(std::string_view text) {
  std::u32string characters;
  characters.reserve(text.size());
  for (size_t at = 0; at < text.size();) characters += NextCharacter(text, at);
  return characters;
}

std::string FromCharacters(std::u32string_view characters) {
  std::string text;
  text.reserve(characters.size());
  for (char32_t character : characters) AppendCharacter(text, character);
  return text;
}

}  // namespace engine
