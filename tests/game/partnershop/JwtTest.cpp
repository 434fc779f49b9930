/*
 * Encrypts card data for the partner and opens the token again with the partner's private key, so
 * the tests compare the plain payload and not just the token's form. The fixture makes a fresh
 * identity and puts its certificate into the configuration. The header is read without a key, and
 * bad input has to end in an exception instead of a token.
 */
#include "partnershop/Jwt.h"

#include <gtest/gtest.h>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/SealedToken.h"

namespace casmora {
namespace {

const std::string kCard = "4111111111111111";

struct JwtTest : testing::Test {
  // These three are initialised in this order, and each needs the one before it.
  SealedToken::Identity partner = SealedToken::MakeIdentity("Partner");
  std::string certificate = ToBase64(partner.certificate);
  JwtConfig config = JwtConfig::From(JSONObject{
      {"WMJwtCertificate", certificate},
      {"WMJwtHeaders",
       JSONObject{{"kid", "k7"}, {"x5t", "print"}, {"x5c", std::vector<std::string>{certificate}}}}});
};

TEST_F(JwtTest, ThePartnerReadsTheCard) {
  // A month that is no number becomes 0 while the year stays; without a year the month becomes 0
  // too.
  struct {
    const char *month, *year, *expiry;
  } cases[] = {{"07", "2028", R"("expirationYear":2028,"expirationMonth":7)"},
               {"10", "2030", R"("expirationYear":2030,"expirationMonth":10)"},
               {"x", "2030", R"("expirationYear":2030,"expirationMonth":0)"},
               {"07", "", R"("expirationYear":0,"expirationMonth":0)"}};
  for (const auto& [month, year, expiry] : cases) {
    EXPECT_EQ(SealedToken::Open(Jwt::EncryptCard(kCard, month, year, config), partner.privateKey),
              fmt::format(R"({{"paymentMethodDetails":{{{},"pan":"{}"}}}})", expiry, kCard));
  }
}

TEST_F(JwtTest, TheHeaderNamesThePartnersKey) {
  const std::string token = Jwt::EncryptCard(kCard, "07", "2028", config);
  // The header is the part before the first dot. It is compared as parsed JSON, not as text.
  EXPECT_EQ(
      JSONObject::Parse(*FromBase64Url(token.substr(0, token.find('.')))),
      JSONObject::Parse(fmt::format(R"({{"alg":"RSA-OAEP","enc":"A128CBC-HS256","kty":"RSA","kid":"k7",)"
                                    R"("x5t":"print","x5c":["{}"]}})",
                                    certificate)));
}

TEST_F(JwtTest, WithoutAKeyOrANumberThereIsNoToken) {
  EXPECT_THROW(Jwt::EncryptCard(kCard, "07", "2028", {}), SealedToken::Error);
  // The last one would close the string in the payload and add a member x to it.
  for (const char* number : {"", "4111 1111", R"(4","x":")"}) {
    EXPECT_THROW(Jwt::EncryptCard(number, "07", "2028", config), SealedToken::Error) << number;
  }
}

}  // namespace
}  // namespace casmora
