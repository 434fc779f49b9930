#pragma once
#include <string_view>

namespace engine {

// May a line end before this character? Blanks never begin one. Chinese and Japanese have no blanks and break
// almost everywhere; Thai breaks before the vowels that begin a syllable.
bool MayBreakBefore(std::u32string_view text, size_t at);

bool IsBlank(char32_t c);

}  // namespace engine
