#include "partnershop/Jwt.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/SealedToken.h"
#include "engine/crypto/Secret.h"

namespace casmora {
namespace {

constexpr size_t kLongestNumber = 19;

struct Expiry {
  int year = 0, month = 0;
};

// What can't be read stays 0, and the partner refuses the card.
Expiry ReadExpiry(std::string_view month, std::string_view year) {
  Expiry expiry;
  const auto yearNumber = ParseNumber<int>(year), monthNumber = ParseNumber<int>(month);
  if (yearNumber) expiry.year = *yearNumber;
  if (yearNumber && monthNumber) expiry.month = *monthNumber;
  if (!yearNumber || !monthNumber) log::Error("Invalid credit card expiration date!");
  return expiry;
}

}  // namespace

JwtConfig JwtConfig::From(const JSONObject& answer) {
  const JSONObject headers = answer.Object("WMJwtHeaders");
  return {answer.Text("WMJwtCertificate"), headers.Text("kid"), headers.Text("x5t"),
          headers.Get<std::vector<std::string>>("x5c")};
}

std::string Jwt::EncryptCard(std::string_view cardNumber, std::string_view month, std::string_view year,
                             const JwtConfig& config) {
  const bool isNumber = std::ranges::all_of(cardNumber, [](char c) { return c >= '0' && c <= '9'; });
  if (cardNumber.empty() || cardNumber.size() > kLongestNumber || !isNumber) {
    throw SealedToken::Error("A card number has digits only");
  }
  const auto certificate = FromBase64(config.certificate);
  if (!certificate) throw SealedToken::Error("The certificate can't be read");

  // Written by hand: a JSONObject would leave copies of the number in memory.
  const Expiry expiry = ReadExpiry(month, year);
  std::string payload =
      fmt::format(R"({{"paymentMethodDetails":{{"expirationYear":{},"expirationMonth":{},"pan":")",
                  expiry.year, expiry.month);
  constexpr std::string_view end = R"("}})";
  payload.reserve(payload.size() + cardNumber.size() + end.size());
  WipeAtEnd wipe(payload);
  payload.append(cardNumber).append(end);
  return SealedToken::Seal(
      payload, {{"kty", "RSA"}, {"kid", config.kid}, {"x5t", config.x5t}, {"x5c", config.x5c}}, *certificate);
}

}  // namespace casmora
