// The partner's shop with real products. Nobody can be reached from here, so this backend plays the partner
// for the game in its own process: it prices orders, opens cards and confirms, and nothing is charged.
#include <algorithm>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/crypto/SealedToken.h"
#include "engine/crypto/Secret.h"
#include "engine/crypto/WebToken.h"
#include "server/account/Rewards.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr const char* kRefused = "_REFUSED";  // by the partner: the player may change something and go on
constexpr int64_t kOrderHolds = 30 * 60;      // seconds
constexpr size_t kOrdersKept = 20;

// Without products where nobody could confirm an order.
JSONObject Partner(const Call& call) {
  // Where there is no trial shop the empty object has no products either, so GetProducts answers
  // with an empty list instead of an error.
  return call.settings.hasTrialShop ? call.content.shop.Object("partner") : JSONObject();
}

std::optional<JSONObject> FindProduct(const Call& call, const std::string& id) {
  for (const JSONObject& product : Partner(call).Objects("products"))
    if (product.Text("itemId") == id) return product;
  return std::nullopt;
}

JSONObject GetProducts(Call& call) {
  std::vector<JSONObject> items;
  // Unknown ids are left out without a word, so the answer may hold fewer items than were asked
  // for.
  for (const std::string& id : engine::Split(call.request.Text("productIds"), ","))
    if (auto product = FindProduct(call, id)) items.push_back(*product);
  return Success({{"ravurerData", JSONObject{{"items", items}}}});
}

// ---- The partner's keys

struct Keys {
  // Both are raw bytes. They are Base64 only in the document that keeps them and in what ConfigFor
  // gives out.
  std::string certificate, privateKey;
  // Derived with a label of its own, as CallersKey is with "callers": a token signed for one
  // purpose doesn't open as the other.
  std::string OrderKey() const { return engine::HmacSha256(privateKey, "orders"); }
};

// Made at the first need and kept for good, for all players together. If the kept pair were
// replaced, orders prepared before could no longer be opened, and neither could cards sealed with
// the old certificate.
Keys PartnerKeys(const Call& call) {
  JSONObject kept = call.documents.FindOrAdd("meta", "partner");
  if (!kept.Has("privateKey")) {
    const engine::SealedToken::Identity made = engine::SealedToken::MakeIdentity("Ravurer");
    // Base64, because the raw bytes don't fit into JSON text.
    kept.Set("certificate", engine::ToBase64(made.certificate));
    kept.Set("privateKey", engine::ToBase64(made.privateKey));
  }
  return {engine::FromBase64(kept.Text("certificate")).value(),
          engine::FromBase64(kept.Text("privateKey")).value()};
}

// What the game needs to seal a card for the partner. The kid comes back in the header of the
// sealed card, where CheckCard compares it with the one in the order. x5t is in the URL form of
// Base64 and x5c in the plain one; the two can't be exchanged.
JSONObject ConfigFor(const Keys& keys, const std::string& kid) {
  const std::string certificate = engine::ToBase64(keys.certificate);
  return {{"WMJwtCertificate", certificate},
          {"WMJwtHeaders", JSONObject{{"kid", kid},
                                      {"x5t", engine::ToBase64Url(engine::Sha1(keys.certificate))},
                                      {"x5c", std::vector<std::string>{certificate}}}}};
}

// ---- Preparing

double Cents(double amount) {
  // To the nearest cent: 12.3456 becomes 1234.56, then 1235, then 12.35.
  return std::round(amount * 100) / 100;
}

// SealOrder puts the items and the grand total into the token, and the answers show the same ones,
// so what the player sees is what he confirms.
struct Priced {
  std::vector<JSONObject> items;
  JSONObject totals;
};

// Only ids and quantities come from the call; prices and shipping rates come from our own
// products. Two pieces at 10 with a rate of 5.99, sent to CO, make 20 + 5.99 + 1.60 tax + 0.27 =
// 27.86.
Priced Price(const Call& call, const JSONObject& shipping, const std::string& state) {
  constexpr double kTax = 0.08, kColorado = 0.27, kShipsFreeFrom = 35;
  constexpr int64_t kDelivery = 5;  // days
  Priced priced;
  double sum = 0, shippingTotal = 0;
  bool shipsFree = true;
  // The time now is in milliseconds; divided by kDay it gives whole days since 1970, which the
  // calendar turns into a date. The hour is always noon UTC, whenever the order comes.
  const std::chrono::year_month_day arrives{
      std::chrono::sys_days(std::chrono::days(call.now / kDay + kDelivery))};
  const std::string arrival =
      fmt::format("{}-{:02}-{:02}T12:00:00Z", static_cast<int>(arrives.year()),
                  static_cast<unsigned>(arrives.month()), static_cast<unsigned>(arrives.day()));
  for (const JSONObject& item : shipping.Objects("items")) {
    const auto product = FindProduct(call, item.Text("itemId"));
    Require(product.has_value(), "there is no such product");
    const int quantity = item.Get<int>("qty");
    // A product without a limit of its own can be ordered once: the missing 0 becomes 1.
    Require(quantity >= 1 && quantity <= std::max(1, product->Get<int>("maxItemsInOrder")),
            "so many can't be ordered");
    const auto price = product->Get<double>("salePrice");
    sum += price * quantity;
    // Shipping is paid once for the whole order, at its highest rate: 5.99 and 7.50 together cost
    // 7.50.
    shippingTotal = std::max(shippingTotal, product->Get<double>("standardShipRate"));
    // One product without free shipping takes it from the whole order.
    shipsFree = shipsFree && product->Get<bool>("freeShippingOver35Dollars");
    priced.items.push_back({{"itemId", item.Text("itemId")},
                            {"sellerId", 0},
                            {"qty", quantity},
                            {"unitPrice", price},
                            {"expectedDeliveryTimestamp", arrival}});
  }
  // An empty list passes the loop without meeting any condition, and would make an order of
  // nothing.
  Require(!priced.items.empty(), "nothing was ordered");
  // The sum of the goods before tax decides, and exactly 35 is enough.
  if (shipsFree && sum >= kShipsFreeFrom) shippingTotal = 0;
  const double tax = Cents(sum * kTax), coloradoTax = state == "CO" ? kColorado : 0;
  priced.totals = {{"subTotal", Cents(sum)}, {"shippingTotal", shippingTotal},
                   {"taxTotal", tax},        {"coloradoTax", coloradoTax},
                   {"feesTotal", 0},         {"grandTotal", Cents(sum + shippingTotal + tax + coloradoTax)}};
  return priced;
}

// Zip codes count through the country from east to west.
bool IsZipOf(const std::string& zip, const std::string& state) {
  // The row is the first digit of the zip code, and no other digit is looked at: 80202 reads row
  // 8, where CO stands and NY doesn't.
  constexpr std::string_view kByFirstDigit[] = {"CT MA ME NH NJ NY RI VT PR VI AE",
                                                "DE NY PA",
                                                "DC MD NC SC VA WV",
                                                "AL FL GA MS TN AA",
                                                "IN KY MI OH",
                                                "IA MN MT ND SD WI",
                                                "IL KS MO NE",
                                                "AR LA OK TX",
                                                "AZ CO ID NM NV UT WY",
                                                "AK CA HI OR WA AP AS GU MP PW"};
  // The length of the zip code is tested before its first character is read, and the digit before
  // it becomes an index. The state needs exactly two letters because find looks for any part of
  // the row: an empty state or a single letter would be found too.
  if (zip.size() < 5 || zip[0] < '0' || zip[0] > '9' || state.size() != 2) return false;
  return kByFirstDigit[zip[0] - '0'].find(state) != std::string_view::npos;
}

// The code of what is wrong with it; 0 for a good one.
int FindMistake(const JSONObject& address) {
  // Reports the first mistake in the order of the rules, and only that one: with an empty last
  // name and a wrong zip code it is 40083. Blanks alone count as empty. The zip code comes last,
  // since it can be judged only together with a state.
  struct Rule {
    const char* member;
    int code;
  };
  constexpr Rule kRules[] = {{"firstName", 40082},
                             {"lastName", 40083},
                             {"street1", 40084},
                             {"city", 40086},
                             {"stateOrProvinceCode", 40087}};
  for (const Rule& rule : kRules)
    if (engine::Trim(address.Text(rule.member)).empty()) return rule.code;
  return IsZipOf(address.Text("zip"), address.Text("stateOrProvinceCode")) ? 0 : 40088;
}

// The token holds the whole order, so nothing of it and no address is kept here before it is paid.
std::string SealOrder(const Call& call, const Keys& keys, const Priced& priced, const std::string& kid) {
  // The random id makes two orders of the same goods differ, and so do their fingerprints in
  // PlaceOrder. With the player's id inside, OpenOrder can turn away a token that was made for
  // someone else.
  const JSONObject order{{"id", engine::ToHex(engine::RandomBytes(8))},
                         {"playerId", call.account.Id()},
                         {"kid", kid},
                         {"items", priced.items},
                         {"grandTotal", priced.totals.Get<double>("grandTotal")},
                         {"exp", call.now / 1000 + kOrderHolds}};
  return engine::WebToken::Sign(order.ToText(), keys.OrderKey());
}

JSONObject PrepareForGuest(const Call& call, const JSONObject& shipping) {
  const JSONObject address = shipping.Object("shippingInfo").Object("address");
  // A wrong address is a successful answer with an error inside, not a refusal. It is found before
  // any key is read or price computed.
  if (const int mistake = FindMistake(address)) {
    return Success({{"ravurerData", JSONObject{{"prepareErrorResponse",
                                                JSONObject{{"code", std::to_string(mistake)},
                                                           {"message", "the address can't be right"},
                                                           {"errorItems", std::vector<JSONValue>()}}}}}});
  }
  const Keys keys = PartnerKeys(call);
  // The same kid goes into the order and into the configuration for the card. That ties the two
  // together: a card sealed for one order doesn't pay for another.
  const std::string kid = engine::ToHex(engine::RandomBytes(8));
  const Priced priced = Price(call, shipping, address.Text("stateOrProvinceCode"));
  return Success({{"ravurerData", JSONObject{{"token", SealOrder(call, keys, priced, kid)},
                                             {"items", priced.items},
                                             {"taxes", std::vector<JSONValue>()},
                                             {"totals", priced.totals},
                                             {"shippingInfo", JSONObject{{"address", address}}}}},
                  {"WMjwtConfig", ConfigFor(keys, kid)}});
}

// Goes step by step: without a link the game is asked to sign in, with details missing it is sent
// to the account page, and only then is anything priced. Link writes the record anew without
// missingInfo, so signing in clears that list.
JSONObject PrepareForAccount(const Call& call, const JSONObject& shipping) {
  const JSONObject link = call.account.document.Object("accountInfo").Object("ravurerInfo");
  if (!link.Get<bool>("hasRavurerLinked")) return Success({{"loginRequired", true}});
  const JSONObject customer = Partner(call).Object("customer");
  const auto missing = link.Get<std::vector<std::string>>("missingInfo");
  if (!missing.empty())
    return Success({{"missingInfo", missing}, {"deepLinkUrl", customer.Text("accountPage")}});
  const Priced priced = Price(call, shipping, customer.Text("state"));
  // The empty kid marks an order that needs no card; PlaceOrder accepts only such a one from a
  // linked account.
  const std::string token = SealOrder(call, PartnerKeys(call), priced, "");
  const JSONObject payload{{"token", token},
                           {"purchaseContractId", token},
                           {"tenderPlanId", "trial"},
                           {"items", priced.items},
                           {"taxes", std::vector<JSONValue>()},
                           {"totals", priced.totals},
                           {"addressLineOne", customer.Text("addressLineOne")},
                           {"emailAddress", customer.Text("emailAddress")},
                           {"creditCard", customer.Object("creditCard")}};
  return Success({{"loginRequired", false},
                  {"access_token", token},
                  {"firstName", customer.Text("firstName")},
                  {"lastName", customer.Text("lastName")},
                  {"hasRavurerPlus", link.Get<bool>("hasRavurerPlus")},
                  {"ravurerData", JSONObject{{"payload", payload}}}});
}

// Both ways end in a token from SealOrder, which PlaceOrder opens again. Between the two calls the
// order is kept nowhere else.
JSONObject PrepareOrder(Call& call) {
  Require(call.settings.hasTrialShop, "the partner can't be reached");
  const JSONObject shipping = call.Record("shippingData");
  return shipping.Get<bool>("authenticated") ? PrepareForAccount(call, shipping)
                                             : PrepareForGuest(call, shipping);
}

// ---- Paying

[[noreturn]] void RefusePayment(const char* why) {
  // As this never returns, OpenOrder can end with it and needs no value there.
  throw Refused(why, kRefused);
}

// The Luhn check, from the right: every second digit is doubled and the digits of the result are
// added, so 7 gives 14 and then 5. The sum must be divisible by 10.
bool HasCheckDigit(std::string_view number) {
  int sum = 0;
  for (size_t i = 0; i < number.size(); ++i) {
    const int digit = number[number.size() - 1 - i] - '0';
    if (digit < 0 || digit > 9) return false;
    const int twice = digit * 2;
    sum += i % 2 == 0 ? digit : twice / 10 + twice % 10;
  }
  // Without the least length an empty number would pass, because its sum is 0.
  return number.size() >= 12 && sum % 10 == 0;
}

// For the order that it was sealed for, and nothing of it outlives this.
void CheckCard(const Call& call, const Keys& keys, const std::string& token, const std::string& kid) {
  // Stands before all other locals and so is destroyed after them: it is still in force when their
  // memory, with the card in it, is freed.
  const engine::WipesFreedMemory wipes;
  try {
    // The header is the part before the first dot and can be read without the key, so a card for
    // another order is turned away before anything is decrypted.
    const auto header = engine::FromBase64Url(engine::Split(token, ".").front());
    const auto read = header ? ParseFromOutside(*header) : std::nullopt;
    if (!read || read->Text("kid") != kid) RefusePayment("the card was sealed for another order");
    std::string opened = engine::SealedToken::Open(token, keys.privateKey);
    // Wipes the text on each way out, also when one of the refusals below throws.
    const engine::WipeAtEnd wipe(opened);
    const auto payload = ParseFromOutside(opened);
    if (!payload) RefusePayment("the card can't be read");
    const JSONObject card = payload->Object("paymentMethodDetails");
    // Somewhere it is still yesterday.
    const std::chrono::year_month_day today{std::chrono::sys_days(std::chrono::days(call.now / kDay - 1))};
    // A card is good to the end of its month. With the day taken off above, one for March is still
    // accepted on 1 April UTC and refused from the 2nd. ok() turns away months such as 0 or 13.
    const std::chrono::year_month expiry{std::chrono::year(card.Get<int>("expirationYear")),
                                         std::chrono::month(card.Get<unsigned>("expirationMonth"))};
    if (!expiry.ok() || expiry < today.year() / today.month()) RefusePayment("the card has expired");
    if (!HasCheckDigit(card.Text("pan"))) RefusePayment("there is no such card");
  } catch (const engine::SealedToken::Error&) {
    // Only errors of the unsealing come here; the refusals thrown inside the block pass through
    // with their own reasons.
    RefusePayment("the card can't be opened");
  }
}

// A token that can't be opened, one that can't be read and one of another player all end in the
// same refusal. The empty catch is meant to fall through to it.
JSONObject OpenOrder(const Call& call, const Keys& keys, const std::string& token) {
  try {
    const auto order = ParseFromOutside(engine::WebToken::Open(token, keys.OrderKey(), call.now));
    if (order && order->Text("playerId") == call.account.Id()) return *order;
  } catch (const engine::WebToken::Error&) {
  }
  RefusePayment("the order isn't valid any more");
}

// What comes with a purchase, by our own table and not by what the call says.
JSONObject GrantGift(const Call& call, const std::string& propId) {
  // Only props tagged "phygital" in the table come as a gift. For others the object is empty and
  // the order stands all the same.
  for (const JSONObject& prop : call.content.title.Object("RavurerData").Objects("ravurerProps"))
    if (prop.Text("propId") == propId && prop.Text("tag") == "phygital") return GrantProp(call, propId);
  return {};
}

// However often an order comes, and however it was sealed meanwhile, it is placed once.
JSONObject PlaceOrder(Call& call) {
  Require(call.settings.hasTrialShop, "the partner can't be reached");
  const JSONObject payment = call.Record("paymentData");
  JSONObject mine = call.account.Private();
  const bool isLinked = payment.Get<bool>("authenticated");
  const std::string transaction = call.request.Text("transactionId"), token = payment.Text("token");
  // The number is kept with the order, hence the limit to its length. PlaceForCaller cuts its own
  // number to the same 40.
  Require(!transaction.empty() && transaction.size() <= 40, "the order has no number");

  // 16 hex digits, or 8 bytes of the hash, are enough to know the token again; the token itself
  // isn't stored.
  const std::string fingerprint = engine::ToHex(engine::Sha256(token)).substr(0, 16);
  std::vector<JSONObject> orders = mine.Objects("partnerOrders");
  // Either sign is enough: the same number with a token that was prepared anew, or the same token
  // under a new number.
  auto placed = std::ranges::find_if(orders, [&](const JSONObject& order) {
    return order.Text("transaction") == transaction || order.Text("token") == fingerprint;
  });
  // A repeated order skips all the checks and gets its first order number again, even when its
  // token has run out or its card would no longer pass.
  if (placed == orders.end()) {
    const Keys keys = PartnerKeys(call);
    const JSONObject order = OpenOrder(call, keys, token);
    if (isLinked) {
      // Otherwise a guest's order could be sent as one of a linked account and would go through
      // without a card.
      if (!order.Text("kid").empty()) RefusePayment("this order needs a card");
    } else {
      const JSONObject card = payment.Object("paymentInfo").Object("cardInfo");
      CheckCard(call, keys, card.Text("cardNumber"), order.Text("kid"));
    }
    // The order number has eight digits, filled with zeros: 1234 becomes 00001234. The propId
    // comes from the call, so its length is cut before it is kept.
    orders.push_back({{"transaction", transaction},
                      {"token", fingerprint},
                      {"orderId", fmt::format("{:08}", call.random.Between(0, 99'999'999))},
                      {"propId", call.request.Text("propId").substr(0, 40)}});
    // The oldest order goes first. Once it is gone, neither its number nor its token is recognised
    // here.
    if (orders.size() > kOrdersKept) orders.erase(orders.begin());
    mine.Set("partnerOrders", orders);
    // Adding and erasing make the old iterator invalid, so it is set anew, to the order just added
    // at the end.
    placed = orders.end() - 1;
  }
  // From here on a new order and a repeated one are alike. The gift follows the propId kept with
  // the order, so a repeat that names another prop doesn't change it.
  const JSONObject confirmed{{"orderId", placed->Text("orderId")}};
  return Success({{"ravurerData", isLinked ? JSONObject{{"payload", confirmed}} : confirmed},
                  {"returnReward", GrantGift(call, placed->Text("propId"))}});
}

// ---- The linked account

void Link(Call& call, bool isLinked) {
  // The whole record is replaced. Without a link the customer is empty, which also clears the
  // names and the membership.
  const JSONObject customer = isLinked ? Partner(call).Object("customer") : JSONObject();
  call.account.document.Object("accountInfo")
      .Set("ravurerInfo", JSONObject{{"hasRavurerLinked", isLinked},
                                     {"hasRavurerPlus", customer.Get<bool>("hasRavurerPlus")},
                                     {"firstName", customer.Text("firstName")},
                                     {"lastName", customer.Text("lastName")}});
}

// In the place of the partner's pages: whoever asks is signed in.
JSONObject SignIn(Call& call) {
  Require(call.settings.hasTrialShop, "the partner can't be reached");
  Link(call, true);
  const JSONObject info{{"lastLogin", call.now}};
  // The login is stored and also sent out as a change, so that whoever follows this path hears of
  // it. The change gets a clone, because the stored object would otherwise be shared with it.
  call.documents.FindOrAdd("presence", call.account.Code()).Set("ravurerInfo", info);
  call.changes.push_back({fmt::format("players/{}/ravurerInfo", call.account.Code()), info.Clone()});
  return Success();
}

// Doesn't ask for the trial shop, unlike SignIn: a link can be undone where the shop is closed.
JSONObject UnlinkAccount(Call& call) {
  Link(call, false);
  return Success();
}

// ---- His own web service, for a checkout without a player's account

std::string CallersKey(const Call& call) {
  return engine::HmacSha256(PartnerKeys(call).privateKey, "callers");
}

// The claim holds nothing but its end, so a token says that it was issued here within the last 15
// minutes and not to whom. The answer has no Success around it, as its members are those that web
// clients expect of a token.
JSONObject GiveToken(Call& call) {
  Require(call.settings.hasTrialShop, "the partner can't be reached");
  constexpr int64_t kHolds = 15 * 60;  // seconds
  const JSONObject claim{{"exp", call.now / 1000 + kHolds}};
  return {{"access_token", engine::WebToken::Sign(claim.ToText(), CallersKey(call))},
          {"token_type", "Bearer"},
          {"expires_in", kHolds}};
}

// What such callers order is kept together, as each player's orders are with him.
void TakeCaller(Call& call) {
  constexpr std::string_view kBearer = "Bearer ";
  const auto header = call.headers.find("Authorization");
  if (header == call.headers.end() || !header->second.starts_with(kBearer))
    RefusePayment("the caller has no token");
  try {
    // The content isn't needed: Open is called because it throws when the token doesn't hold.
    engine::WebToken::Open(header->second.substr(kBearer.size()), CallersKey(call), call.now);
  } catch (const engine::WebToken::Error&) {
    RefusePayment("the caller's token isn't valid");
  }
  // From here on the shared document stands in for a player's account. This has to happen before
  // PrepareOrder and PlaceOrder, which read the account's id and private part; the id in the token
  // must be the same in both calls.
  call.account.document = call.documents.FindOrAdd("meta", "partnerCallers");
}

JSONObject ListItems(Call& call) {
  // Such callers get the inner part alone, without the wrapping that the game expects.
  return GetProducts(call).Object("ravurerData");
}

JSONObject PrepareForCaller(Call& call) {
  TakeCaller(call);
  const JSONObject prepared = PrepareOrder(call);
  JSONObject order = prepared.Object("ravurerData");
  // In the game's answer the configuration stands beside ravurerData. It is moved inside, since
  // only that part is returned.
  order.Set("WMjwtConfig", prepared.Object("WMjwtConfig"));
  return order;
}

JSONObject PlaceForCaller(Call& call) {
  TakeCaller(call);
  const std::string token = call.Record("paymentData").Text("token");
  // The number is made from the token, so the same order sent again has the same number. The hash
  // has 64 hex digits and is cut to the 40 that PlaceOrder allows.
  call.request.Set("transactionId", engine::ToHex(engine::Sha256(token)).substr(0, 40));
  return PlaceOrder(call).Object("ravurerData");
}

// The rows for Caller::Anyone have no player behind them; preparing and placing ask for the token
// through TakeCaller instead. The paths for products, orders and unlinking are also in
// kQuietAreas, where they only refuse, so a renamed path concerns both tables.
constexpr Operation kRows[] = {
    {"partner/token", Panel::None, GiveToken, Caller::Anyone},
    {"partner/items", Panel::None, ListItems, Caller::Anyone},
    {"partner/prepare", Panel::None, PrepareForCaller, Caller::Anyone},
    {"partner/place", Panel::None, PlaceForCaller, Caller::Anyone},
    {"ravurer/getProducts", Panel::None, GetProducts},
    {"ravurer/prepareOrder", Panel::Error, PrepareOrder},
    {"ravurer/placeOrder", Panel::Error, PlaceOrder},
    {"ravurer/login", Panel::Error, SignIn},
    {"ravurer/unlinkAccount", Panel::Error, UnlinkAccount},
};

}  // namespace

const Area kRavurer(kRows);

}  // namespace server
