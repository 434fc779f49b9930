/*
 * Converts bytes to hex and to two alphabets of Base64, and back. Encode and Decode hold the
 * shared Base64 work and know nothing of padding: ToBase64 adds it and FromBase64 strips it, while
 * the Url pair goes without. Reading stops with nothing at the first character outside the
 * alphabet.
 */
#include "engine/crypto/Encoding.h"

#include <cstdint>

namespace engine {
namespace {

constexpr std::string_view kHex = "0123456789abcdef";
constexpr std::string_view kBase64 = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::string_view kBase64Url = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";

// Bytes enter `bits` from the right and leave six at a time; `waiting` says how many low bits are
// still unwritten. "M" is 77: 77 >> 2 gives 19, "T", and the two bits left are filled up with
// zeros to 16, "Q".
std::string Encode(std::string_view bytes, std::string_view digits) {
  std::string text;
  text.reserve((bytes.size() * 4 + 2) / 3);
  uint32_t bits = 0;
  int waiting = 0;
  for (unsigned char byte : bytes) {
    bits = bits << 8 | byte;
    for (waiting += 8; waiting >= 6; waiting -= 6) text += digits[bits >> (waiting - 6) & 63];
  }
  if (waiting > 0) text += digits[bits << (6 - waiting) & 63];
  return text;
}

std::optional<std::string> Decode(std::string_view text, std::string_view digits) {
  // A single digit left over holds six bits, too few for a byte, so no encoding has this length.
  if (text.size() % 4 == 1) return std::nullopt;
  int8_t valueOf[256];
  for (int8_t& value : valueOf) value = -1;
  for (size_t i = 0; i < digits.size(); ++i) {
    valueOf[static_cast<unsigned char>(digits[i])] = static_cast<int8_t>(i);
  }
  std::string bytes;
  bytes.reserve(text.size() * 3 / 4);
  uint32_t bits = 0;
  int waiting = 0;
  for (unsigned char digit : text) {
    if (valueOf[digit] < 0) return std::nullopt;
    bits = bits << 6 | static_cast<uint32_t>(valueOf[digit]);
    waiting += 6;
    if (waiting < 8) continue;
    waiting -= 8;
    bytes += static_cast<char>(bits >> waiting);
  }
  return bytes;
}

}  // namespace

std::string ToHex(std::string_view bytes) {
  std::string text;
  text.reserve(bytes.size() * 2);
  for (unsigned char byte : bytes) {
    text += kHex[byte >> 4];
    text += kHex[byte & 15];
  }
  return text;
}

std::optional<std::string> FromHex(std::string_view text) {
  if (text.size() % 2 != 0) return std::nullopt;
  std::string bytes;
  // Capitals are accepted as well: "4D" and "4d" both give byte 77.
  auto digit = [](char c) { return kHex.find(c >= 'A' && c <= 'F' ? static_cast<char>(c + 32) : c); };
  for (size_t i = 0; i < text.size(); i += 2) {
    size_t high = digit(text[i]), low = digit(text[i + 1]);
    if (high == std::string_view::npos || low == std::string_view::npos) return std::nullopt;
    bytes += static_cast<char>(high << 4 | low);
  }
  return bytes;
}

std::string ToBase64(std::string_view bytes) {
  std::string text = Encode(bytes, kBase64);
  // The outer remainder turns 4 into 0 when the length is already a multiple of four.
  text.append((4 - text.size() % 4) % 4, '=');
  return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
  if (text.size() % 4 != 0) return std::nullopt;
  // Two are the most that padding can need. A third one stays and Decode refuses it, as it is no
  // digit.
  for (int i = 0; i < 2 && text.ends_with('='); ++i) text.remove_suffix(1);
  return Decode(text, kBase64);
}

std::string ToBase64Url(std::string_view bytes) {
  return Encode(bytes, kBase64Url);
}

std::optional<std::string> FromBase64Url(std::string_view text) {
  return Decode(text, kBase64Url);
}

}  // namespace engine
