/*
 * Takes shop orders through the backend in memory, from the address to the order id. Prepare sends
 * an address and gets back a token and the means to seal a card, Card seals a number with them,
 * and Place sends token and card together. Most of the tests change one step of this path and look
 * at the status or the order id. The others cover linked accounts, the pause between orders, a
 * closed shop, and the web service, which is asked without a Player's signing.
 */
#include <gtest/gtest.h>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/SealedToken.h"
#include "tests/server/Player.h"

namespace server {
namespace {

// Each order here is for two of this item, at 219 apiece.
constexpr const char* kArmchair = "1917483180";

// Each test gets a fresh backend and player. `home` has to be declared before `ann`, who logs in
// to it as she is built and keeps a reference to its backend.
struct PartnerShop : testing::Test {
  Home home;
  Player ann = home.NewPlayer();

  static JSONObject Shipping(JSONObject address = {}) {
    // The quotes, braces and backslashes are there on purpose: they would break any JSON that is
    // put together without escaping.
    JSONObject whole{
        {"firstName", "Ann"}, {"lastName", "O'Hara \"Annie\" {B\\}"}, {"street1", "1 Elm St, \"A\" {2}\\"},
        {"city", "Waco"},     {"stateOrProvinceCode", "TX"},          {"zip", "76701"}};
    // Members of `address` replace those of the good one, so a test names only what it wants to be
    // wrong.
    for (const auto& [name, value] : address.Members()) whole.Set(name, value);
    return {{"items", std::vector<JSONObject>{{{"itemId", kArmchair}, {"qty", 2}}}},
            {"shippingInfo", JSONObject{{"address", whole}}}};
  }
  JSONObject Prepare(const JSONObject& address = {}) const {
    return ann.Call("ravurer/prepareOrder", {{"shippingData", Shipping(address)}});
  }

  // Seals a card for one prepared order, since both the key and its "kid" come from that order's
  // reply. The month is fixed at 7.
  static std::string Card(const JSONObject& prepared, const std::string& number = "4111111111111111",
                          int year = 2028) {
    const JSONObject config = prepared.Object("WMjwtConfig");
    // fmt prints doubled braces as single ones, so the defaults give
    // {"paymentMethodDetails":{"expirationYear":2028,"expirationMonth":7,"pan":"4111111111111111"}}.
    return engine::SealedToken::Seal(
        fmt::format(R"({{"paymentMethodDetails":{{"expirationYear":{},"expirationMonth":7,"pan":"{}"}}}})",
                    year, number),
        {{"kid", config.Object("WMJwtHeaders").Text("kid")}},
        engine::FromBase64(config.Text("WMJwtCertificate")).value());
  }
  // `card` goes out as it is, so tests can pass a sealed, a damaged or a plain one. The reward
  // later comes under the propId, "10012".
  JSONObject Place(const JSONObject& prepared, const std::string& card,
                   const std::string& transaction = "1") const {
    const JSONObject payment{{"token", prepared.Object("ravurerData").Text("token")},
                             {"paymentInfo", JSONObject{{"cardInfo", JSONObject{{"cardNumber", card}}}}}};
    return ann.Call("ravurer/placeOrder",
                    {{"transactionId", transaction}, {"paymentData", payment}, {"propId", "10012"}});
  }
};

TEST_F(PartnerShop, AddressesComeBackAsTheyWereTypedAndOnlyGoodOnesArePriced) {
  const JSONObject order = Prepare().Object("ravurerData");
  const JSONObject address = order.Object("shippingInfo").Object("address");
  EXPECT_EQ(address.Text("lastName"), "O'Hara \"Annie\" {B\\}");
  EXPECT_EQ(address.Text("street1"), "1 Elm St, \"A\" {2}\\");
  // 2 x 219 = 438, the tax is 35.04, and together that is 473.04.
  EXPECT_DOUBLE_EQ(order.Object("totals").Get<double>("grandTotal"), 473.04);  // 2 x 219, and 8 % tax

  // Each row spoils one member of the good address. 10001 is a zip of New York while the state
  // stays TX, and it gets the same code as an empty zip.
  struct {
    const char *member, *value, *code;
  } mistakes[] = {
      {"firstName", " ", "40082"}, {"city", "", "40086"}, {"zip", "10001", "40088"}, {"zip", "", "40088"}};
  for (const auto& [member, value, code] : mistakes) {
    const JSONObject refused = Prepare({{member, value}}).Object("ravurerData");
    EXPECT_EQ(refused.Object("prepareErrorResponse").Text("code"), code) << member;
    EXPECT_FALSE(refused.Has("token"));
  }
}

TEST_F(PartnerShop, AnOrderIsPlacedOnceHoweverOftenItComes) {
  const JSONObject prepared = Prepare();
  const JSONObject first = Place(prepared, Card(prepared));
  const std::string id = first.Object("ravurerData").Text("orderId");
  EXPECT_FALSE(id.empty());
  EXPECT_TRUE(first.Object("returnReward").Object("updatedStagingProps").Has("10012"));
  // The card is sealed anew for the same order, and the first order id still comes back.
  EXPECT_EQ(Place(prepared, Card(prepared)).Object("ravurerData").Text("orderId"), id);
  // A new transaction id makes no new order either: it is the token of the prepared order that
  // counts.
  EXPECT_EQ(Place(prepared, Card(prepared), "2").Object("ravurerData").Text("orderId"), id);
  // Only preparing again leads to another order, even with the same items and address.
  const JSONObject next = Prepare();
  EXPECT_NE(Place(next, Card(next), "3").Object("ravurerData").Text("orderId"), id);
}

TEST_F(PartnerShop, TakesNoOtherCardThanThatOfTheOrder) {
  const JSONObject prepared = Prepare(), other = Prepare();
  std::string changed = Card(prepared);
  // Flips the lowest bit of the 30th character from the end, so the text keeps its length and
  // differs in one character.
  changed[changed.size() - 30] ^= 1;
  // The number ending in 2 fails the check digit: the Luhn sum of the good one is 30, and this
  // makes it 31. The expired card is of July 2023, and the clock of Home stands in November of
  // that year.
  struct {
    const char* what;
    std::string card;
  } cards[] = {{"of another order", Card(other)},
               {"expired", Card(prepared, "4111111111111111", 2023)},
               {"no such number", Card(prepared, "4111111111111112")},
               {"changed on its way", changed},
               {"plain", "4111111111111111"}};
  for (const auto& [what, card] : cards) EXPECT_EQ(Place(prepared, card).Text("status"), "_REFUSED") << what;
  // The same prepared order still goes through after five refusals, so a refused card must not
  // spend it.
  EXPECT_EQ(Place(prepared, Card(prepared)).Text("status"), "_SUCCESS") << "nothing was used up";
}

TEST_F(PartnerShop, OrdersOfOthersAndOldOnesCantBePlaced) {
  const JSONObject prepared = Prepare();
  const std::string card = Card(prepared);
  Player ben = home.NewPlayer("dev-2");
  // Place always sends as `ann`, so the swap lets Ben try her order with his own id and token.
  std::swap(ann, ben);
  EXPECT_EQ(Place(prepared, card).Text("status"), "_REFUSED");
  // Ann is herself again, so only the age of the order can be the reason for the next refusal.
  std::swap(ann, ben);
  // An hour in milliseconds. The order has to be void when exactly an hour has passed.
  home.now += 3'600'000;
  EXPECT_EQ(Place(prepared, card).Text("status"), "_REFUSED");
}

TEST_F(PartnerShop, ALinkedAccountPaysWithoutACard) {
  JSONObject shipping = Shipping();
  shipping.Set("authenticated", true);
  // Until the account is linked the shop only asks for a login. ravurer/login links it, and the
  // same request then prepares an order.
  EXPECT_TRUE(ann.Call("ravurer/prepareOrder", {{"shippingData", shipping}}).Get<bool>("loginRequired"));
  ann.Call("ravurer/login");
  const JSONObject prepared = ann.Call("ravurer/prepareOrder", {{"shippingData", shipping}});
  // A linked order has its token under "access_token", a guest's has it in "ravurerData". No card
  // is sent.
  const JSONObject payment{{"token", prepared.Text("access_token")}, {"authenticated", true}};
  const JSONObject placed =
      ann.Call("ravurer/placeOrder", {{"transactionId", "1"}, {"paymentData", payment}});
  EXPECT_FALSE(placed.Object("ravurerData").Object("payload").Text("orderId").empty());

  // Signed in or not, a guest's order needs a card.
  const JSONObject guests = Prepare();
  // Ann is linked by now, but the token is of an order prepared without "authenticated". Saying so
  // only when placing it must not replace the card.
  const JSONObject trick{{"token", guests.Object("ravurerData").Text("token")}, {"authenticated", true}};
  EXPECT_EQ(ann.Call("ravurer/placeOrder", {{"transactionId", "2"}, {"paymentData", trick}}).Text("status"),
            "_REFUSED");
}

TEST(PartnerRush, OnlyAPauseThatIsRunningGetsShorterAndOnlyOnce) {
  constexpr int64_t kHour = 3'600'000;
  // debug/patchAccount below needs the debug mode.
  Home home(true);
  const Player ann = home.NewPlayer();
  auto shortened = [&ann] {
    return ann.Call("purchaser/accelerateRavurerRush").Get<int64_t>("ravurerRushDeadline");
  };
  // With no pause running the deadline is 0, and the call must not start one.
  EXPECT_EQ(shortened(), 0);
  const int64_t end = home.now + 20 * kHour;
  const JSONObject profile{{"ravurerRushDeadline", end}};
  ann.Call("debug/patchAccount", {{"token", home.settings.debugToken},
                                  {"patch", JSONObject{{"userData", JSONObject{{"profile", profile}}}}}});
  // Of the 20 hours 12 are taken off, which leaves the end 8 hours from now. The second call gives
  // the same end, not one 12 hours earlier.
  EXPECT_EQ(shortened(), end - 12 * kHour);
  EXPECT_EQ(shortened(), end - 12 * kHour);
}

TEST(PartnerShopOfOthers, IsClosedWhereNobodyCouldConfirmAnOrder) {
  Home home(false, {}, {}, false);
  const Player ann = home.NewPlayer();
  for (const char* path : {"ravurer/prepareOrder", "ravurer/placeOrder", "ravurer/login"})
    EXPECT_EQ(ann.Call(path).Text("status"), "_FAILED") << path;
  // Unlike the three calls above, this one still answers with a list, but an empty one.
  const JSONObject products = ann.Call("ravurer/getProducts", {{"productIds", "1917483180"}});
  EXPECT_TRUE(products.Object("ravurerData").Objects("items").empty()) << "the player can't buy it";
}

TEST_F(PartnerShop, HisWebServicePlacesAnOrderOnceForWhoeverHasHisToken) {
  // Goes past Player: the body is plain JSON, neither signed nor opened, and an HTTP error is
  // returned instead of thrown. Without a token the header is just "Bearer ".
  auto ask = [this](const std::string& path, const JSONObject& body, const std::string& token = "") {
    const Answer answer =
        home.backend->Handle({path, {{"Authorization", "Bearer " + token}}, body.ToText()}).answer;
    return std::pair(answer.http, JSONObject::Parse(answer.body));
  };
  // Of the two ids only the first is known, and the other is left out without an error.
  EXPECT_EQ(ask("partner/items?ids=1917483180,7", {}).second.Objects("items").size(), 1u);
  EXPECT_EQ(ask("partner/prepare", Shipping()).first, 400);
  const std::string token = ask("partner/token", {}).second.Text("access_token");
  const JSONObject prepared = ask("partner/prepare", Shipping(), token).second;
  // Takes only the card, since order and access token stay the same. The web service answers a bad
  // card with 400, where the player's call says "_REFUSED" with status 200.
  auto place = [&](const std::string& card) {
    return ask("partner/place",
               {{"token", prepared.Text("token")},
                {"paymentInfo", JSONObject{{"cardInfo", JSONObject{{"cardNumber", card}}}}}},
               token);
  };
  EXPECT_EQ(place("4111111111111111").first, 400);
  const std::string order = place(Card(prepared)).second.Text("orderId");
  EXPECT_FALSE(order.empty());
  // The plain number before didn't use up the order, and the repeat returns the same id.
  EXPECT_EQ(place(Card(prepared)).second.Text("orderId"), order);
}

}  // namespace
}  // namespace server
