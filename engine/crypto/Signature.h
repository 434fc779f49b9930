#pragma once
#include <string>
#include <string_view>

namespace engine {

// RSA (PKCS #1, version 1.5) over SHA-256, as raw bytes. The private key is DER. Throws std::runtime_error
// when it is none.
std::string SignWithRsa(std::string_view text, std::string_view privateKey);

}  // namespace engine
