/*
 * Sends the game's calls to its server and brings the answers back to whoever asked. Queued calls
 * are taken up by ProcessQueue one at a time, while MakeServerCallNow starts Send beside the
 * queue. Send completes the request, signs it once and repeats that same request until it
 * succeeds, is given up or the game stops processing; PauseAfter decides between repeating and
 * giving up. The flags isCutOff_ and isSending_ and the times beside them are shared state, read
 * from outside through IsCutOff and SecondsIdle. OnCreate has to run before the free functions at
 * the end find a client.
 */
#include "backend/CMServerClient.h"

#include <map>
#include <optional>

#include "backend/CallFailed.h"
#include "backend/CallPace.h"
#include "backend/Connection.h"
#include "backend/GamesServiceSignIn.h"
#include "backend/HostedServicesManager.h"
#include "backend/LoginManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/operations/Social.h"
#include "core/AppVersion.h"
#include "core/ErrorCode.h"
#include "core/GameQueries.h"
#include "core/LocalPrefsUtil.h"
#include "engine/base/Random.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/crypto/WebToken.h"
#include "engine/platform/Device.h"
#include "liveops/AnalyticsManager.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

// Seconds added for each attempt made so far when retryAll is set: after the third, 0.99 plus a
// random part of up to one second.
constexpr float kPauseAnAttempt = 0.33f;
constexpr float kPauseWithoutConnection = 3;
constexpr float kPatience = 20;  // for a connection that is dead without saying so
constexpr float kPlayersPatience = 10;
constexpr const char* kPlatform = "android";

Ref<CMServerClient> instance;

// Below the server's address; types with a function name end in "/".
const std::map<CMServerCallType, std::string>& Paths() {
  static const std::map<CMServerCallType, std::string> paths = {
      {CMServerCallType::UserAccountInfo, "api/returnaccountinfo"},
      {CMServerCallType::UnlinkAmazon, "api/unlinkamazonaccount"},
      {CMServerCallType::UnlinkFacebook, "api/unlinkfacebookaccount"},
      {CMServerCallType::LinkFacebook, "api/linkfacebookaccount"},
      {CMServerCallType::LinkApple, "api/linkappleaccount"},
      {CMServerCallType::Auth, "auth/init/"},
      {CMServerCallType::Login, "api/login"},
      {CMServerCallType::CasmoraInit, "casmorainit"},
      {CMServerCallType::ReturnTitleData, "api/returntitledata"},
      {CMServerCallType::VirtualCurrency, "api/virtualcurrency"},
      {CMServerCallType::ValidatePurchase, "api/verifyiapaward"},
      {CMServerCallType::ReturnUserData, "api/returnuserdata"},
      {CMServerCallType::ReturnCombinedUserInfo, "api/returncombineduserinfo"},
      {CMServerCallType::ExecuteCloudscript, "cloudscript/"},
      {CMServerCallType::Analytics, "analytics/"},
      {CMServerCallType::SpecialEvents, "specialEvents/"},
      {CMServerCallType::AccountToken, "api/accounttoken"},
      {CMServerCallType::Realtime, "realtime/"},
  };
  return paths;
}

// The others come again by themselves, or nobody misses them.
bool CanWait(const ServerCallData& call) {
  // Calls of these two types aren't held until the connection returns, leave isCutOff_ as it is
  // when they end, and are exempt from the quiet drop in Send when processing stops.
  return call.type != CMServerCallType::Analytics && call.type != CMServerCallType::Realtime;
}

// Whoever stands before a server that is down answers for it. One that has stumbled itself gets half a
// minute, where the game would have to begin anew.
bool MayAnswerLater(const ServerCallData& call, const HttpAnswer& answer, int attempt) {
  constexpr int kServerError = 500, kBadGateway = 502, kGatewayTimeout = 504, kMostAttempts = 12;
  if (!CanWait(call)) return false;
  // A 503 is waited out however long it takes, even for a call that isn't needed. A 500 is
  // repeated for a needed call up to the twelfth attempt, which makes eleven pauses of 3 seconds,
  // 33 in all; a 404 isn't repeated here.
  return answer.outcome == HttpAnswer::Outcome::NoConnection ||
         (answer.status >= kBadGateway && answer.status <= kGatewayTimeout) ||
         (answer.status >= kServerError && call.isNeeded && attempt < kMostAttempts);
}

// What opens an account, pays, or tells where somebody lives. The player's own device needs no token, so its
// name is one of them.
bool IsSecret(const std::string& member) {
  constexpr std::string_view kSecrets[] = {"udid",         "deviceId",    "accountinfo", "receipt",
                                           "shippingData", "paymentData", "ravurerData"};
  // The ending is compared in lower case, so "accountToken" and "token" both count, but the names
  // in the list have to match exactly.
  return ToLower(member).ends_with("token") || std::ranges::find(kSecrets, member) != std::end(kSecrets);
}

// For those who work on the game.
std::string ForLog(const JSONObject& message) {
  JSONObject shown = message.Clone();
  for (const std::string& member : message.Names()) {
    if (IsSecret(member)) shown.Remove(member);
  }
  return shown.ToText();
}

void AddLoginFields(JSONObject& request) {
  request.Set("platform", kPlatform);
  request.Set("deviceId", Device::Id());
  request.Set("lastAppVersion", AppVersion::CurrentAppVersion());
  request.Set("accountToken", LoginManager::S()->AccountToken());
  const auto* services = HostedServicesManager::S();
  request.Set("source", services ? services->SourceLocation : "");
  request.Set("deviceModel", Device::Facts().model);
  if (LocalPrefsUtil::HasKey(LocalPrefsType::PENDING_PURCHASE_SERVER)) {
    request.Set("pendingPurchaseServer", LocalPrefsUtil::GetBool(LocalPrefsType::PENDING_PURCHASE_SERVER));
  }
  request.Set("abTestingGroup", ABTestingManager::GetValue("abTestingGroup"));
  JSONObject social = CloudStorageDataManager::SocialAccount();
  if (social.Has("id")) {
    request.Set("facebookId", social.Text("id"));
  } else if (LocalPrefsUtil::HasKey(LocalPrefsType::FACEBOOK_ID)) {
    request.Set("facebookId", LocalPrefsUtil::GetString(LocalPrefsType::FACEBOOK_ID, "0"));
  }
  request.Set("ip", "127.0.0.1");
}

}  // namespace

DESCRIBE(CMServerClient) {}

ServerType CMServerClient::currentServerType = ServerType::PRODUCTION3;

CMServerClient* CMServerClient::Instance() {
  return instance.Get();
}

void CMServerClient::OnCreate() {
  // A second client removes its owner and leaves the first in place, so there is one queue and one
  // order of calls.
  if (instance) return Destroy(Owner());
  instance = this;
  GameQueries::Get().isDevelopmentServer = IsDevelopmentServer;
}

void CMServerClient::OnStart() {
  StartTask(ProcessQueue());
}

std::string CMServerClient::GetBaseUrl() {
  // Other builds skip the stored choices. In a debug build a stored name that matches no server
  // type means DEVELOPMENT. The choice is written back to currentServerType, which
  // IsDevelopmentServer reads, and a type without an entry in ServerUrlMap makes at() throw.
  if (GameConstants::IsDebugBuild()) {
    if (LocalPrefsUtil::HasKey(LocalPrefsType::SERVER_TYPE)) {
      auto type = ParseEnum<ServerType>(LocalPrefsUtil::GetString(LocalPrefsType::SERVER_TYPE));
      currentServerType = type.value_or(ServerType::DEVELOPMENT);
    }
    if (LocalPrefsUtil::HasKey(LocalPrefsType::LOCAL_SERVER)) {
      GameConstants::SetLocalServer(LocalPrefsUtil::GetString(LocalPrefsType::LOCAL_SERVER));
    }
  }
  return GameConstants::ServerUrlMap.at(currentServerType);
}

bool CMServerClient::IsDevelopmentServer() {
  return currentServerType == ServerType::DEVELOPMENT || currentServerType == ServerType::DEVELOPMENT2 ||
         currentServerType == ServerType::LOCAL;
}

bool CMServerClient::ShouldLogSensitiveData() {
  return GameConstants::IsDebugBuild() || IsDevelopmentServer();
}

void CMServerClient::MakeServerCall(ServerCallData call) {
  serverCallQueue_.push_back(std::move(call));
}

void CMServerClient::MakeServerCallNow(ServerCallData call) {
  StartTask(Send(std::move(call)));
}

void CMServerClient::ToggleProcessServerCalls(bool process) {
  log::Info("{} queue server calls...", process ? "Starting" : "Stopping");
  processServerCalls_ = process;
  if (process) return;
  // The call already taken from the queue isn't cancelled: a success still reaches its callback,
  // while a failure ends without one if the call can wait.
  ClearPendingServerCalls();
  isSending_ = isCutOff_ = false;
}

void CMServerClient::ForceProcessServerCalls() {
  log::Info("Forcing processing of all remaining {} server calls in queue", serverCallQueue_.size());
  // The queue is emptied by the exchange first, so ProcessQueue can't send the same calls again.
  // They run side by side, and their order of arrival is no longer given.
  for (ServerCallData& call : std::exchange(serverCallQueue_, {})) MakeServerCallNow(std::move(call));
}

Task CMServerClient::ProcessQueue() {
  while (true) {
    co_await Until([this] { return processServerCalls_ && !serverCallQueue_.empty(); });
    ServerCallData call = std::move(serverCallQueue_.front());
    serverCallQueue_.pop_front();
    isSending_ = true;
    lastSent_ = Clock::UnscaledSeconds();
    TaskHandle sending = StartTask(Send(std::move(call)));
    // Send ends after the last repeat, not the first failure, so a call that waits for the
    // connection holds back those behind it and keeps the order.
    co_await Ended(sending);
    isSending_ = false;
    lastAnswer_ = Clock::UnscaledSeconds();
  }
}

bool CMServerClient::IsCutOff() const {
  // With a queued call sent at second 100 and still not ended, this turns true just after second
  // 110, even if no failure has been reported.
  return isCutOff_ || (isSending_ && Clock::UnscaledSeconds() - lastSent_ > kPlayersPatience);
}

double CMServerClient::SecondsIdle() const {
  return isSending_ ? 0 : Clock::UnscaledSeconds() - lastAnswer_;
}

// Who asks: the server takes nobody's word for it but the login's.
void CMServerClient::Complete(ServerCallData& call) const {
  LoginManager* login = LoginManager::S();
  if (login) {
    // Has to come before PlayerID is read. An empty id is left out of the request, and Send takes
    // a login without it for a new player's.
    login->RestoreIdentity();
    if (!login->PlayerID().empty()) call.request.Set("playerId", login->PlayerID());
  }
  call.request.Set("udid", Device::Id());
  switch (call.type) {
    case CMServerCallType::Auth:
      call.request.Set("serverType", EnumName(currentServerType));
      break;
    case CMServerCallType::Login:
      AddLoginFields(call.request);
      break;
    case CMServerCallType::CasmoraInit:
      call.request.Set("buildNumber", AppVersion::BuildNumber());
      call.request.Set("platform", kPlatform);
      break;
    case CMServerCallType::ReturnUserData:  // may ask about somebody else
      if (!call.request.Has("getUserId")) break;
      // Replaces the player's own id set above, so this has to run after it; the server then gets
      // "playerId" alone, without "getUserId".
      call.request.Set("playerId", call.request.Text("getUserId"));
      call.request.Remove("getUserId");
      break;
    case CMServerCallType::LinkFacebook:
      call.request.Set("accessToken", CloudStorageDataManager::SocialAccount().Text("token"));
      call.request.Set("facebookId", CloudStorageDataManager::SocialAccount().Text("id"));
      call.request.Set("asksBefore", true);  // it opens another game
      break;
    case CMServerCallType::LinkApple:
      call.request.Set("appleId", LocalPrefsUtil::GetString(LocalPrefsType::APPLE_ID, "0"));
      break;
    default:
      break;
  }
}

HttpRequest CMServerClient::MakeRequest(const ServerCallData& call) const {
  std::string key = GameConstants::Setting("SIGNING_KEY");
  HttpRequest request;
  request.address = GetBaseUrl() + Paths().at(call.type) + call.functionName;
  request.method = "POST";
  request.headers = {{"Content-Type", "application/json"}};
  if (call.type == CMServerCallType::Auth) request.headers.emplace_back("apptoken", key);
  if (call.type == CMServerCallType::CasmoraInit) {
    request.headers.emplace_back("CloudToken", GameConstants::Setting("INIT_TOKEN"));
  }
  JSONObject body;
  body.Set("token", WebToken::Sign(call.request.ToText(), key));
  request.body = body.ToText();
  request.longestSilence = kPatience;
  // A total time limit is set just for calls that ask for it, and retryAll switches it off;
  // longestSilence applies either way.
  if (!retryAll && call.timeout && networkTimeout > 0) request.timeLimit = static_cast<float>(networkTimeout);
  return request;
}

// In seconds; nothing when it isn't sent again.
std::optional<float> CMServerClient::PauseAfter(const ServerCallData& call, const HttpAnswer& answer,
                                                int attempt) {
  // Quick repeats come first, whatever the failure was. With networkRetries at 2 the failures of
  // attempts 1 and 2 are repeated, and the third falls through to the rules below. Once the game
  // is cut off these are skipped in favour of the longer pause.
  if ((retryAll || call.timeout) && attempt <= networkRetries && !isCutOff_) {
    if (!retryAll) return 0.0f;
    return Random::Effects().Float(0, 1) + kPauseAnAttempt * static_cast<float>(attempt);
  }
  if (!MayAnswerLater(call, answer, attempt)) return std::nullopt;
  // Set before the wait, so that IsCutOff tells of the lost connection while the call is still
  // waiting.
  isCutOff_ = true;
  return kPauseWithoutConnection;
}

Task CMServerClient::Send(ServerCallData call) {
  call.request = call.request.Clone();
  Complete(call);
  // However often it arrives, by this the server knows it for the same one.
  call.request.Set("callId", ToHex(RandomBytes(8)));
  bool isNewUser = call.type == CMServerCallType::Login && !call.request.Has("playerId");
  // Built once, outside the loop: each attempt carries the same signed body and the same callId.
  HttpRequest request = MakeRequest(call);
  log::Debug("Start API Call: {} {}", request.address, ShouldLogSensitiveData() ? ForLog(call.request) : "");
  for (int attempt = 1;; ++attempt) {
    // TryAgain raises the counter, and a difference from this copy ends either wait below: a
    // request in flight is cancelled and sent anew, a pause is cut short.
    const int asked = timesAsked_;
    HttpCall http = Http::Send(request);
    co_await Until([&] { return http.IsDone() || timesAsked_ != asked; });
    if (!http.IsDone()) {  // the player has more hope in a new one
      http.Cancel();
      continue;
    }
    const HttpAnswer& answer = http.Answer();
    Hud::ToggleDisconnectIcon(!answer.IsSuccess());
    if (answer.IsSuccess()) {
      // A call that can wait clears the flag; one that can't leaves it as it was. This precedes
      // the callbacks, so that they see the connection as restored.
      isCutOff_ &= !CanWait(call);
      TakeAnswer(call, isNewUser, answer.body);
      RealtimeDBManager::PublishAnswered();
      if (attempt > 1) AnalyticsManager::PlayerReconnected(call.functionName);
      co_return;
    }
    log::Warning("Failed call to {} with error {}", request.address, answer.error);
    if (!processServerCalls_ && CanWait(call)) co_return;  // the game begins anew
    const std::optional<float> pause = PauseAfter(call, answer, attempt);
    if (!pause) {
      isCutOff_ &= !CanWait(call);
      Fail(call, answer.error);
      co_return;
    }
    const double next = Clock::UnscaledSeconds() + *pause;
    co_await Until([&] { return Clock::UnscaledSeconds() >= next || timesAsked_ != asked; });
  }
}

void CMServerClient::TakeAnswer(const ServerCallData& call, bool isNewUser, const std::string& token) {
  if (!call.resultCallBack) return;
  JSONObject answer;
  try {
    std::string text = WebToken::Open(token, GameConstants::Setting("SIGNING_KEY"), Clock::UtcMilliseconds());
    answer = JSONObject::Parse(text);
    if (ShouldLogSensitiveData()) log::Debug("Returned {}", ForLog(answer));
  } catch (const std::exception& error) {
    log::Error("The answer to {} can't be used: {}", EnumName(call.type), error.what());
    // An answer that can't be opened or parsed counts as a failure and isn't asked for again,
    // since Send ends after this.
    return Fail(call, error.what());
  }
  gotSessionToken_ |= isNewUser || call.type == CMServerCallType::Auth;
  try {
    // Has a try block of its own: an exception from the caller's code is reported, but doesn't
    // lead to the error callback after a success.
    call.resultCallBack(answer);
  } catch (const std::exception& error) {
    log::Error("Caught exception (MakeApiCall: {} Success Callback) {}", call.functionName, error.what());
    AnalyticsManager::RegisterErrorEvent(call.functionName, error.what());
  }
}

void CMServerClient::Fail(const ServerCallData& call, const std::string& reason) {
  if (!call.errorCallback) return;
  try {
    call.errorCallback(reason);
  } catch (const std::exception& error) {
    log::Error("Caught exception (MakeApiCall: {} Error Callback) {}", call.functionName, error.what());
    AnalyticsManager::RegisterErrorEvent(call.functionName, error.what());
    // The failure keeps its default panel, Disconnect, because the caller's own handling of the
    // error has broken off.
    callFailed.Raise({GameConstants::ErrorCode::E4});
  }
}

// ---- For those who need nothing else of it

bool IsCutOff() {
  return instance && instance->IsCutOff();
}
void TryAgain() {
  if (instance) instance->TryAgain();
}
double SecondsIdle() {
  return instance ? instance->SecondsIdle() : Clock::UnscaledSeconds();
}

}  // namespace casmora
