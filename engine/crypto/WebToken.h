#pragma once
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

// What game and server say to each other travels as a JSON Web Token, signed with HMAC-SHA256.
namespace WebToken {

class Error : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

std::string Sign(std::string_view payload, std::string_view key);

// The payload. Throws Error when the token is malformed, signed with another key, or past its "exp" time. A
// token inside double quotes is accepted.
std::string Open(std::string_view token, std::string_view key, int64_t utcMilliseconds);

}  // namespace WebToken

}  // namespace engine
