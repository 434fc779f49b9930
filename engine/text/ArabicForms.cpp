/*
 * Puts Arabic letters into their joined forms with FriBidi. The text becomes code points, and each
 * call fills an array that later ones need: types, brackets, levels, joining. Shaping then
 * overwrites the letters in place, and nothing is put into display order.
 */
#include "engine/text/ArabicForms.h"

#include <fribidi.h>

#include <algorithm>
#include <vector>

#include "engine/base/Strings.h"

namespace engine {
namespace {

bool IsArabic(char32_t c) {
  // Includes the blocks of ready-made forms, so shaped text counts too. The last range ends before
  // U+FEFF, the byte order mark.
  return (c >= 0x0600 && c <= 0x08FF) || (c >= 0xFB50 && c <= 0xFDFF) || (c >= 0xFE70 && c <= 0xFEFC);
}

}  // namespace

bool HasArabic(std::string_view text) {
  return std::ranges::any_of(ToCharacters(text), IsArabic);
}

std::string JoinedForms(std::string_view text) {
  std::u32string characters = ToCharacters(text);
  if (std::ranges::none_of(characters, IsArabic)) return std::string(text);
  std::vector<FriBidiChar> letters(characters.begin(), characters.end());
  auto count = static_cast<FriBidiStrIndex>(letters.size());
  std::vector<FriBidiCharType> types(letters.size());
  std::vector<FriBidiBracketType> brackets(letters.size());
  std::vector<FriBidiLevel> levels(letters.size());
  std::vector<FriBidiArabicProp> joining(letters.size());
  // Neutral: FriBidi takes the direction from the first letter that has one.
  FriBidiParType direction = FRIBIDI_PAR_ON;

  fribidi_get_bidi_types(letters.data(), count, types.data());
  fribidi_get_bracket_types(letters.data(), count, types.data(), brackets.data());
  if (!fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &direction, levels.data())) {
    return std::string(text);
  }
  fribidi_get_joining_types(letters.data(), count, joining.data());
  fribidi_join_arabic(types.data(), count, levels.data(), joining.data());
  // The array keeps its length: lam and alef become one sign and a filler.
  fribidi_shape_arabic(FRIBIDI_FLAGS_ARABIC, levels.data(), count, joining.data(), letters.data());

  std::erase(letters, FriBidiChar(FRIBIDI_CHAR_FILL));  // stands behind two letters that became one
  return FromCharacters(std::u32string(letters.begin(), letters.end()));
}

}  // namespace engine
