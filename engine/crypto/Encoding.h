// Bytes as text and back. Reading gives nothing for a text that is not wholly valid.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

std::string ToHex(std::string_view bytes);  // lower case
std::optional<std::string> FromHex(std::string_view text);

std::string ToBase64(std::string_view bytes);
std::optional<std::string> FromBase64(std::string_view text);

std::string ToBase64Url(std::string_view bytes);  // without padding
std::optional<std::string> FromBase64Url(std::string_view text);

}  // namespace engine
