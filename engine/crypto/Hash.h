// Hashes are raw bytes; ToHex or ToBase64Url of Encoding.h make text of them.
#pragma once
#include <string>
#include <string_view>

namespace engine {

std::string Sha1(std::string_view data);
std::string Sha256(std::string_view data);
std::string HmacSha256(std::string_view key, std::string_view data);
std::string ContentHash(std::string_view data);  // 32 hex digits that name a file's content

std::string RandomBytes(size_t count);                    // for keys and tokens
bool SameSecret(std::string_view a, std::string_view b);  // takes as long for a near miss as for a far one

}  // namespace engine
