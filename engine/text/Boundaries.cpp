/*
 * Decides from neighbouring characters where a line may break and where a caret may not stand.
 * Both functions look back from an index and keep no state. For line breaks the first test that
 * applies settles the answer, so the order of the tests matters: blanks, hyphens, Thai and Lao
 * vowels, then characters that stand alone.
 */
#include "engine/text/Boundaries.h"

#include <hb.h>

namespace engine {
namespace {

bool IsIn(char32_t c, char32_t first, char32_t last) {
  return c >= first && c <= last;
}

// Characters that stand for a word or a syllable by themselves. Korean is written with blanks between words.
bool StandsAlone(char32_t c) {
  // The gap from 0x3130 to 0x318F holds Korean letters, and the Korean syllables from 0xAC00 lie
  // outside too.
  return IsIn(c, 0x2E80, 0x312F) || IsIn(c, 0x3190, 0x9FFF) || IsIn(c, 0xF900, 0xFAFF) ||
         IsIn(c, 0xFE30, 0xFE4F) || IsIn(c, 0xFF01, 0xFF9F) || IsIn(c, 0x1F000, 0x1FAFF) ||
         IsIn(c, 0x20000, 0x3FFFF);
}

constexpr std::u32string_view kNeverFirst =
    U"!%),.:;?]}\u00A2\u00B0\u2019\u201D\u2026\u2030\u2103"
    U"\u3001\u3002\u3003\u3005\u3009\u300B\u300D\u300F\u3011\u3015\u3017\u301C\u301F\u303B"
    U"\u3041\u3043\u3045\u3047\u3049\u3063\u3083\u3085\u3087\u308E\u3095\u3096\u309D\u309E"
    U"\u30A1\u30A3\u30A5\u30A7\u30A9\u30C3\u30E3\u30E5\u30E7\u30EE\u30F5\u30F6\u30FB\u30FC\u30FD\u30FE"
    U"\uFF01\uFF05\uFF09\uFF0C\uFF0E\uFF1A\uFF1B\uFF1F\uFF3D\uFF5D\uFF60\uFF61\uFF63\uFF64";
constexpr std::u32string_view kBehindFrenchBlank = U"!%:;?\u00BB";
constexpr std::u32string_view kNeverLast =
    U"$([{\u00A3\u00A5\u2018\u201C\u20AC"
    U"\u3008\u300A\u300C\u300E\u3010\u3014\u3016\u301D\uFF04\uFF08\uFF3B\uFF5B\uFF5F\uFF62\uFFE5";

bool Holds(std::u32string_view list, char32_t c) {
  return list.find(c) != list.npos;
}

bool IsLetter(char32_t c) {
  // Setting bit 0x20 turns "A" (0x41) into "a" (0x61), so one range covers both cases.
  return IsIn(c | 0x20, U'a', U'z') || IsIn(c, 0xC0, 0x1FFF);
}
bool IsDigit(char32_t c) {
  return IsIn(c, U'0', U'9');
}
bool IsHyphen(char32_t c) {
  return c == U'-' || c == 0x2010 || c == 0x2013 || c == 0x2014;
}
bool IsThaiOrLao(char32_t c) {
  return IsIn(c, 0x0E01, 0x0EFF);
}
bool IsLeadingVowel(char32_t c) {
  return IsIn(c, 0x0E40, 0x0E44) || IsIn(c, 0x0EC0, 0x0EC4);
}

bool IsFlagLetter(char32_t c) {
  return IsIn(c, 0x1F1E6, 0x1F1FF);
}

bool IsMark(char32_t c) {
  if (c < 0x300) return false;
  // Joiners, skin tones and tags aren't marks by their Unicode category, so they are named here.
  if (c == 0x200C || c == 0x200D || c == 0x20E3 || IsIn(c, 0xFE00, 0xFE0F) || IsIn(c, 0x1F3FB, 0x1F3FF) ||
      IsIn(c, 0xE0020, 0xE007F)) {
    return true;
  }
  auto category = hb_unicode_general_category(hb_unicode_funcs_get_default(), c);
  return category == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK ||
         category == HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK ||
         category == HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK;
}

}  // namespace

bool IsBlank(char32_t c) {
  // The no-break blanks 0x00A0, 0x202F and 0x2007 are left out, so no line breaks at them.
  return c == U' ' || c == U'\t' || c == 0x3000 || c == 0x1680 || (IsIn(c, 0x2000, 0x200B) && c != 0x2007);
}

bool MayBreakBefore(std::u32string_view text, size_t at) {
  if (at == 0 || at >= text.size()) return false;
  char32_t before = text[at - 1], next = text[at];
  // In a run of blanks only the place behind the last one is left: "a", two blanks and "b" can
  // break at index 3 alone.
  if (IsBlank(next)) return false;
  // The second part keeps a word with the opening French quote and the blank behind it.
  if (IsBlank(before)) return !Holds(kBehindFrenchBlank, next) && !(at > 1 && text[at - 2] == 0xAB);
  // "well-known" may break before the "k", but "-5" and "3-4" stay whole.
  if (IsHyphen(before)) return at > 1 && IsLetter(text[at - 2]) && IsLetter(next);
  if (IsThaiOrLao(before) && IsLeadingVowel(next)) return true;
  if (StandsAlone(before) || StandsAlone(next)) {
    // A number stays with the sign behind it: no break between "5" and "年", though one is allowed
    // between "年" and "5".
    return !Holds(kNeverFirst, next) && !Holds(kNeverLast, before) && !IsDigit(before);
  }
  return false;
}

bool ContinuesCharacter(std::u32string_view text, size_t at) {
  if (at == 0 || at >= text.size()) return false;
  if (IsMark(text[at])) return true;
  // A letter behind the joiner begins a character of its own.
  if (text[at - 1] == 0x200D) return IsIn(text[at], 0x2190, 0x1FAFF);  // joins emoji
  if (!IsFlagLetter(text[at])) return false;
  // Counts the flag letters directly before this one. In a row of four, those at 1 and 3 have an
  // odd count and continue a flag, while the one at 2 begins the next.
  size_t before = 0;  // two letters make a flag
  while (before < at && IsFlagLetter(text[at - 1 - before])) ++before;
  return before % 2 == 1;
}

}  // namespace engine
