#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/json/JSONObject.h"

namespace engine {

// A JSON Web Encryption token: anybody who has the certificate can seal one, only the owner of its private
// key can read it. Key wrapping is RSA-OAEP, the content is A128CBC-HS256.
namespace SealedToken {

class Error : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Certificates and private keys are DER bytes.
struct Identity {
  std::string certificate, privateKey;
};
Identity MakeIdentity(const std::string& name);  // signed by itself, valid for ten years

// `header` may add members to "alg" and "enc"; whoever holds the token can read them.
std::string Seal(std::string_view payload, const JSONObject& header, std::string_view certificate);

// Throws Error when anything in the token was changed or it was sealed for another key.
std::string Open(std::string_view token, std::string_view privateKey);

// The content part alone, with a key of 32 and a start vector of 16 bytes.
struct Content {
  std::string ciphertext, tag;
};
Content SealContent(std::string_view plain, std::string_view key, std::string_view start,
                    std::string_view header);
std::string OpenContent(const Content& content, std::string_view key, std::string_view start,
                        std::string_view header);

}  // namespace SealedToken

}  // namespace engine
