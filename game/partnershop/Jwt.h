#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// The partner's certificate and what its tokens must name, as they come with each prepared order.
struct JwtConfig {
  std::string certificate;  // DER in Base64
  std::string kid, x5t;
  std::vector<std::string> x5c;

  static JwtConfig From(const JSONObject& answer);  // the order's "WMjwtConfig"
};

namespace Jwt {

// The card as a token that only the partner can open. `month` as typed, `year` with four digits. Throws
// SealedToken::Error when the certificate or the number is unusable: a plain number is then sent to nobody.
std::string EncryptCard(std::string_view cardNumber, std::string_view month, std::string_view year,
                        const JwtConfig& config);

}  // namespace Jwt

}  // namespace casmora
