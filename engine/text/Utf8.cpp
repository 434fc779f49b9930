#include "engine/text/Utf8.h"

#include <cstdint>

namespace engine {
namespace {

constexpr char32_t kReplacement = 0xFFFD;

bool IsCharacter(char32_t c) {
  return c <= 0x10FFFF && (c < 0xD800 || c > 0xDFFF);
}

// Reads one character and moves on behind it.
char32_t Next(std::string_view text, size_t& at) {
  auto first = static_cast<uint8_t>(text[at++]);
  if (first < 0x80) return first;
  int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
  if (first < 0xC2 || first > 0xF4) return kReplacement;
  char32_t c = first & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    if (at >= text.size() || (static_cast<uint8_t>(text[at]) & 0xC0) != 0x80) return kReplacement;
    c = c << 6 | (static_cast<uint8_t>(text[at++]) & 0x3F);
  }
  constexpr char32_t kSmallest[] = {0, 0x80, 0x800, 0x10000};
  return c >= kSmallest[more] && IsCharacter(c) ? c : kReplacement;
}

}  // namespace

std::u32string FromUtf8(std::string_view text) {
  std::u32string characters;
  characters.reserve(text.size());
  for (size_t at = 0; at < text.size();) characters += Next(text, at);
  return characters;
}

std::string ToUtf8(std::u32string_view characters) {
  std::string text;
  text.reserve(characters.size());
  for (char32_t c : characters) {
    if (!IsCharacter(c)) c = kReplacement;
    if (c < 0x80) {
      text += static_cast<char>(c);
      continue;
    }
    int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    constexpr uint8_t kLead[] = {0, 0xC0, 0xE0, 0xF0};
    text += static_cast<char>(kLead[more] | c >> (6 * more));
    while (more-- > 0) text += static_cast<char>(0x80 | ((c >> (6 * more)) & 0x3F));
  }
  return text;
}

}  // namespace engine
