/*
 * Makes and opens tokens of three Base64url parts joined by dots: header, payload and the
 * HMAC-SHA256 of the first two in their encoded form. Open compares the signature before it looks
 * at header and expiry.
 */
#include "engine/crypto/WebToken.h"

#include <cmath>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/json/JSONObject.h"

namespace engine::WebToken {
namespace {

constexpr std::string_view kHeader = R"({"typ":"jwt","alg":"HS256"})";

std::string Decoded(std::string_view part) {
  if (auto bytes = FromBase64Url(part)) return *std::move(bytes);
  throw Error("Invalid token encoding");
}

bool HasExpired(std::string_view payload, int64_t utcMilliseconds) {
  auto object = JSONObject::TryParse(payload);
  // A payload that is no JSON object, or has no "exp", doesn't expire.
  if (!object || !object->Has("exp")) return false;
  try {
    // The clock is rounded to whole seconds: 1999600 milliseconds become 2000, so an "exp" of 2000
    // has passed by then.
    return std::nearbyint(static_cast<double>(utcMilliseconds) / 1000) >= object->Get<double>("exp");
  } catch (const JSONError& error) {
    throw Error(error.what());
  }
}

}  // namespace

std::string Sign(std::string_view payload, std::string_view key) {
  std::string token = ToBase64Url(kHeader) + '.' + ToBase64Url(payload);
  return token + '.' + ToBase64Url(HmacSha256(key, token));
}

std::string Open(std::string_view token, std::string_view key, int64_t utcMilliseconds) {
  std::vector<std::string> parts = Split(token, ".");
  if (parts.size() != 3) throw Error("A token has three parts");
  // Quotes around the token end up in its first and last part; they must go before the signature
  // is computed.
  std::erase(parts[0], '"');
  std::erase(parts[2], '"');
  std::string payload = Decoded(parts[1]);
  if (!SameSecret(HmacSha256(key, parts[0] + '.' + parts[1]), Decoded(parts[2]))) {
    throw Error("Invalid signature");
  }
  if (!JSONObject::TryParse(Decoded(parts[0]))) throw Error("Invalid token header");
  if (HasExpired(payload, utcMilliseconds)) throw Error("Token has expired");
  return payload;
}

}  // namespace engine::WebToken
