/*
 * Sends catalogue and order requests to a local handler that stands for the partner's server, and
 * inspects what arrives there. Catalogue requests carry a signature, orders a bearer token that is
 * fetched first; both are kept for a while, so the tests move the clock to see when they are
 * renewed. The handler's status and body can be changed to see how failures reach the caller.
 */
#include "partnershop/OrderCheckOut.h"

#include <gtest/gtest.h>
#include <openssl/evp.h>
#include <openssl/x509.h>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/SealedToken.h"
#include "engine/scene/Frame.h"

namespace casmora {
namespace {

bool IsSigned(std::string_view text, const std::string& signature, const std::string& certificate) {
  // d2i_X509 moves the pointer it is given past what it has read, so it gets one of its own.
  const auto* der = reinterpret_cast<const unsigned char*>(certificate.data());
  X509* owner = d2i_X509(nullptr, &der, static_cast<long>(certificate.size()));
  EVP_MD_CTX* context = EVP_MD_CTX_new();
  // The public key still belongs to the certificate, so owner has to live until the check is done.
  // The text is hashed with SHA-256.
  EVP_DigestVerifyInit(context, nullptr, EVP_sha256(), nullptr, X509_get0_pubkey(owner));
  const int verdict =
      EVP_DigestVerify(context, reinterpret_cast<const unsigned char*>(signature.data()), signature.size(),
                       reinterpret_cast<const unsigned char*>(text.data()), text.size());
  EVP_MD_CTX_free(context);
  X509_free(owner);
  // Only 1 means a match: 0 is a wrong signature, and other values are errors that mustn't count
  // as true.
  return verdict == 1;
}

// The name must match in case as well. A header that is missing gives the same empty string as one
// without a value.
std::string Header(const HttpRequest& request, std::string_view name) {
  const auto found = std::ranges::find(request.headers, name, &HttpHeaders::value_type::first);
  return found == request.headers.end() ? "" : found->second;
}

struct OrderCheckOutTest : testing::Test {
  OrderCheckOutTest() {
    static int64_t day = 1'900'000'000'000;  // nothing that an earlier test was given holds any more
    // The day is static and so outlives the fixture, which is made anew for each test: the first
    // runs at 1'900'086'400'000, the next 86'400'000 milliseconds later.
    Clock::SetUtc(day += 86'400'000);
    // The member us is already made when the constructor's body runs. The secret holds &, = and a
    // space so that a missing escape would show in the token request.
    ApiConfig::Configs() = {.WMClientId = "we",
                            .WMClientSecret = "a&b=c d",
                            .WMPrivateCert = ToBase64(us.privateKey),
                            .WMPrivateKeyVer = "3",
                            .ApiBase = "local:/catalogue/",
                            .AccessTokenUrl = "local:/token",
                            .OrderUrlBase = "local:/orders/",
                            .ProductIds = "1,2"};
    Http::SetLocalHandler([this](const HttpRequest& request) -> HttpAnswer {
      // Noted before the answer is chosen, so requests shows the order in which the calls arrived.
      requests.push_back(request);
      if (request.address != "local:/token") return {.status = orderStatus, .body = "answered"};
      return {.status = tokenStatus, .body = tokenAnswer};
    });
  }
  ~OrderCheckOutTest() override {
    // The handler holds a pointer to this fixture and must not stay behind it.
    Http::SetLocalHandler({});
    ApiConfig::Configs() = {};
  }

  // Starts a call and runs up to five frames until its callback comes. The list is emptied first,
  // so afterwards requests holds what this one call has sent.
  HttpAnswer Ask(const std::function<void(Http::Then)>& call) {
    std::optional<HttpAnswer> answer;
    requests.clear();
    call([&answer](const HttpAnswer& given) { answer = given; });
    for (int frame = 0; frame < 5 && !answer; ++frame) RunFrame(0.01f);
    return answer.value_or(HttpAnswer{.error = "nobody was told"});
  }
  HttpAnswer Prepare() {
    return Ask([](Http::Then then) {
      OrderCheckOut::PrepareOrder({{"name", "Zoë \"Z\""}}, std::move(then));
    });
  }

  SealedToken::Identity us = SealedToken::MakeIdentity("We");
  std::vector<HttpRequest> requests;
  int tokenStatus = 200, orderStatus = 200;
  std::string tokenAnswer = R"({"access_token":"t1","token_type":"Bearer","expires_in":600})";
};

TEST_F(OrderCheckOutTest, TheCatalogueGetsASignatureThatServesForThreeMinutes) {
  EXPECT_EQ(Ask(OrderCheckOut::GetProducts).body, "answered");
  ASSERT_EQ(requests.size(), 1u);
  // A copy, because the next Ask empties the list.
  const HttpRequest first = requests[0];
  // Joined without a gap, so this also shows that the body is empty.
  EXPECT_EQ(first.method + " " + first.address + first.body, "GET local:/catalogue/items?ids=1,2");
  EXPECT_EQ(Header(first, "Authorization"), "");
  const std::string time = Header(first, "WM_CONSUMER.INTIMESTAMP"), name = "WM_SEC.AUTH_SIGNATURE";
  // The signed text is the client's id, the time and the key's version, each ended by a line
  // break.
  EXPECT_TRUE(IsSigned("we\n" + time + "\n3\n", FromBase64(Header(first, name)).value(), us.certificate));

  // After 170 seconds the signature is still the old one; 11 more make 181, just past the three
  // minutes, and a new one is due.
  Clock::SetUtc(Clock::UtcMilliseconds() + 170'000);
  Ask(OrderCheckOut::GetProducts);
  EXPECT_EQ(Header(requests.at(0), name), Header(first, name));
  Clock::SetUtc(Clock::UtcMilliseconds() + 11'000);
  Ask(OrderCheckOut::GetProducts);
  EXPECT_NE(Header(requests.at(0), name), Header(first, name));
}

TEST_F(OrderCheckOutTest, OrdersShareATokenUntilItEnds) {
  EXPECT_TRUE(Prepare().IsSuccess());
  // The token is fetched first, then the order goes out with it.
  ASSERT_EQ(requests.size(), 2u);
  EXPECT_EQ(requests[0].body, "grant_type=client_credentials&client_id=we&client_secret=a%26b%3Dc%20d");
  EXPECT_EQ(requests[1].method + " " + requests[1].address, "POST local:/orders/prepare");
  EXPECT_EQ(requests[1].body, R"({"name":"Zoë \"Z\""})");
  EXPECT_EQ(Header(requests[1], "Authorization"), "Bearer t1");

  Ask([](Http::Then then) { OrderCheckOut::PlaceOrder({}, std::move(then)); });
  // One request: the token from before is used again.
  ASSERT_EQ(requests.size(), 1u);
  EXPECT_EQ(requests[0].address, "local:/orders/place");
  // The token was given for 600 seconds, and at exactly that age it no longer counts.
  Clock::SetUtc(Clock::UtcMilliseconds() + 600'000);
  Prepare();
  EXPECT_EQ(requests.size(), 2u);
}

TEST_F(OrderCheckOutTest, WhoeverAsksHearsOfEachFailure) {
  tokenStatus = 401;
  EXPECT_EQ(Prepare().status, 401);
  EXPECT_EQ(requests.size(), 1u);  // the order stayed here
  tokenStatus = 200;
  tokenAnswer = "<html>";
  EXPECT_EQ(Prepare().error, "the partner's token can't be read");
  // A token without a token_type will do as well, so the 500 below comes from the order and not
  // from the token.
  tokenAnswer = R"({"access_token":"t1","expires_in":600})";
  orderStatus = 500;
  const HttpAnswer refused = Prepare();
  EXPECT_EQ(refused.status, 500);
  EXPECT_EQ(refused.body, "answered");
}

TEST_F(OrderCheckOutTest, NothingGoesToAnAddressThatIsMissingOrOpenToAll) {
  for (const char* address : {"", "http://partner.example/"}) {
    ApiConfig& config = ApiConfig::Configs();
    config.ApiBase = config.AccessTokenUrl = config.OrderUrlBase = address;
    EXPECT_EQ(Ask(OrderCheckOut::GetProducts).error, "the partner has no https address");
    EXPECT_EQ(Prepare().error, "the partner has no https address");
    // Refused before anything is sent: the local handler hasn't seen a request.
    EXPECT_TRUE(requests.empty());
  }
}

}  // namespace
}  // namespace casmora
