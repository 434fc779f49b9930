#pragma once
#include <string_view>

namespace engine {

bool IsBlank(char32_t c);

// May a line end before this character? Blanks never begin one. French has blanks before marks such as "!",
// which stay with their word. Chinese and Japanese have no blanks and break almost everywhere; Thai breaks
// before the vowels that begin a syllable.
bool MayBreakBefore(std::u32string_view text, size_t at);

// An accent, or a further part of a composed emoji: a caret never stands before it.
bool ContinuesCharacter(std::u32string_view text, size_t at);

}  // namespace engine
