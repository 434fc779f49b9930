#include "partnershop/OrderCheckOut.h"

#include "core/GameConstants.h"
#include "data/Record.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Signature.h"

namespace casmora {
namespace {

constexpr float kLongestWait = 30;  // seconds
constexpr const char* kNoAddress = "the partner has no https address";

HttpAnswer Failure(std::string why) {
  return {.outcome = HttpAnswer::Outcome::NoConnection, .error = std::move(why)};
}

// Keys, addresses and orders travel encrypted, or stay within this program.
void Send(HttpRequest request, Http::Then then) {
  const std::string& address = request.address;
  if (!address.starts_with("https://") && !address.starts_with("local:")) return then(Failure(kNoAddress));
  request.timeLimit = kLongestWait;
  Http::Send(std::move(request), std::move(then));
}

// ---- The catalogue knows us by a signature

struct Signature {
  std::string signedData;
  int64_t initTimestamp = 0;
};

// One serves for three minutes.
const Signature& GetSignature() {
  constexpr int64_t kHolds = 3 * 60 * 1000;
  static Signature last;
  const int64_t now = Clock::UtcMilliseconds();
  if (!last.signedData.empty() && now < last.initTimestamp + kHolds) return last;
  const ApiConfig& config = ApiConfig::Configs();
  try {
    const std::string text = fmt::format("{}\n{}\n{}\n", config.WMClientId, now, config.WMPrivateKeyVer);
    last = {ToBase64(SignWithRsa(text, FromBase64(config.WMPrivateCert).value_or(""))), now};
  } catch (const std::exception& error) {
    log::Error("What the partner is asked can't be signed: {}", error.what());
  }
  return last;
}

// ---- Orders need a token

struct AccessAuthObj {
  std::string access_token;
  int expires_in = 0;  // seconds
  int64_t expiredTimestamp = 0;

  template <typename Members>
  void List(Members& members) {
    members("access_token", access_token);
    members("expires_in", expires_in);
  }
  bool IsValid() const { return !access_token.empty() && Clock::UtcMilliseconds() < expiredTimestamp; }
};
AccessAuthObj token;

std::string InForm(std::string_view value) {
  constexpr std::string_view kPlain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
  std::string written;
  for (char c : value) {
    if (kPlain.find(c) != std::string_view::npos)
      written += c;
    else
      written += fmt::format("%{:02X}", static_cast<unsigned char>(c));
  }
  return written;
}

bool TakeToken(const std::string& answer) {
  const auto object = JSONObject::TryParse(answer);
  const auto read = object ? TryReadRecord<AccessAuthObj>(*object) : std::nullopt;
  if (!read || read->access_token.empty()) return false;
  token = *read;
  token.expiredTimestamp = Clock::UtcMilliseconds() + int64_t{1000} * token.expires_in;
  return true;
}

void GetAccessToken(Http::Then then) {
  const ApiConfig& config = ApiConfig::Configs();
  HttpRequest request{.address = config.AccessTokenUrl,
                      .method = "POST",
                      .headers = {{"WM_CONSUMER.ID", config.WMClientId},
                                  {"cache-control", "no-cache"},
                                  {"Content-Type", "application/x-www-form-urlencoded"}},
                      .body = fmt::format("grant_type=client_credentials&client_id={}&client_secret={}",
                                          InForm(config.WMClientId), InForm(config.WMClientSecret))};
  Send(std::move(request), [then = std::move(then)](const HttpAnswer& answer) {
    const bool isRead = !answer.IsSuccess() || TakeToken(answer.body);
    then(isRead ? answer : Failure("the partner's token can't be read"));
  });
}

void SendOrder(const char* call, const JSONObject& data, Http::Then then) {
  const ApiConfig& config = ApiConfig::Configs();
  HttpRequest request{.address = config.OrderUrlBase + call,
                      .method = "POST",
                      .headers = {{"X-Ravurer-User-IP", "127.0.0.1"},
                                  {"cache-control", "no-cache"},
                                  {"Content-Type", "application/json; charset=utf-8"},
                                  {"WM_CONSUMER.ID", config.WMClientId}},
                      .body = data.ToText()};
  auto send = [request = std::move(request), then] {
    HttpRequest known = request;
    known.headers.emplace_back("Authorization", "Bearer " + token.access_token);
    Send(std::move(known), then);
  };
  if (token.IsValid()) return send();
  GetAccessToken([send, then](const HttpAnswer& answer) { answer.IsSuccess() ? send() : then(answer); });
}

}  // namespace

ApiConfig& ApiConfig::Configs() {
  using GameConstants::Setting;
  static ApiConfig config{.WMClientId = Setting("PARTNER_CLIENT_ID"),
                          .WMClientSecret = Setting("PARTNER_CLIENT_SECRET"),
                          .WMPrivateCert = Setting("PARTNER_SIGNING_KEY"),
                          .WMPrivateKeyVer = Setting("PARTNER_SIGNING_KEY_VERSION"),
                          .ApiBase = Setting("PARTNER_CATALOGUE_URL"),
                          .AccessTokenUrl = Setting("PARTNER_TOKEN_URL"),
                          .OrderUrlBase = Setting("PARTNER_ORDER_URL"),
                          .ProductIds = Setting("PARTNER_PRODUCTS")};
  return config;
}

void OrderCheckOut::GetProducts(Http::Then then) {
  const ApiConfig& config = ApiConfig::Configs();
  if (config.ApiBase.empty()) return then(Failure(kNoAddress));
  const Signature& signature = GetSignature();
  Send({.address = config.ApiBase + "items?ids=" + config.ProductIds,
        .headers = {{"Cache-Control", "no-cache"},
                    {"Accept", "application/x-www-form-urlencoded"},
                    {"WM_CONSUMER.ID", config.WMClientId},
                    {"WM_CONSUMER.INTIMESTAMP", std::to_string(signature.initTimestamp)},
                    {"WM_SEC.KEY_VERSION", config.WMPrivateKeyVer},
                    {"WM_SEC.AUTH_SIGNATURE", signature.signedData}}},
       std::move(then));
}

void OrderCheckOut::PrepareOrder(const JSONObject& order, Http::Then then) {
  SendOrder("prepare", order, std::move(then));
}

void OrderCheckOut::PlaceOrder(const JSONObject& payment, Http::Then then) {
  SendOrder("place", payment, std::move(then));
}

}  // namespace casmora
