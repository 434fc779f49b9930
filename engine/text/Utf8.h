#pragma once
#include <string>
#include <string_view>

namespace engine {

// Bytes that are no UTF-8 become the replacement character.
std::u32string FromUtf8(std::string_view text);
std::string ToUtf8(std::u32string_view characters);

}  // namespace engine
