/*
 * Starts the hosted services once and connects them to login, links, push tokens and crash
 * reports. OnStart asks for the services, and Begin runs only when they answer "Available"; it
 * registers the listeners, requests the remote values and starts the analytics task. Whatever
 * needs a logged-in player waits in a task of its own, since a token or link can arrive before
 * login is done. Setting the user and reporting exceptions also depend on the accepted privacy
 * policy.
 */
#include "backend/HostedServicesManager.h"

#include "backend/CMServerClient.h"
#include "backend/GDPRManager.h"
#include "backend/LoginManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/operations/UserData.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "engine/platform/Outside.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "liveops/AnalyticsManager.h"

namespace casmora {
namespace {

Ref<HostedServicesManager> instance;

// Until asks this repeatedly, and LoginManager may not exist yet; that counts as not logged in.
bool IsLoggedIn() {
  return LoginManager::S() && LoginManager::S()->LoginDone();
}

void SetUser(const std::string& playerId) {
  if (!GDPRManager::IsLatestPrivacyPolicyAccepted()) return;
  for (const char* sink : {"crash", "product"})
    Outside::Ask(Service::SetUser, {{"sink", sink}, {"id", playerId}});
}

void OnSceneLoaded(const std::string& scene) {
  CrashReportManager::SetCustomKey("scene", scene);
  bool isInHouse = scene == "House";
  if (GameRuns() && The<GamePhase>().starting) {
    // A negative CityID means no city. It must not reach the cast below, where it would become a
    // huge index and make at() throw.
    bool hasCity = Place::CityID() >= 0;
    CrashReportManager::SetCustomKey(
        "current_city", hasCity ? Cities::cityNameIds.at(static_cast<size_t>(Place::CityID())) : "");
    CrashReportManager::SetCustomKey("house", isInHouse ? Place::TemplateName() : "");
  }
  // Clears the room on leaving the house, so a later report doesn't name a room from the scene
  // before.
  if (!isInHouse) CrashReportManager::SetCustomKey("room", "");
}

}  // namespace

DESCRIBE(HostedServicesManager) {}

HostedServicesManager* HostedServicesManager::S() {
  return instance.Get();
}

void HostedServicesManager::OnCreate() {
  // A second instance removes its own object, and the first one keeps its state and listeners.
  if (instance) return Destroy(Owner());
  instance = this;
  World::KeepAcrossScenes(Owner());
}

void HostedServicesManager::OnStart() {
  std::string project = CMServerClient::IsDevelopmentServer() ? "development" : "production";
  Outside::Ask(
      Service::StartHostedServices, {{"project", project}},
      [this](const JSONObject& answer) {
        if (answer.Text("status") == "Available") return Begin();
        log::Error("Hosted services are not available: {}", answer.Text("status"));
      },
      this);
}

void HostedServicesManager::Begin() {
  std::string player = LocalPrefsUtil::GetString(LocalPrefsType::PLAYER_ID);
  // The ID stored on the device names the player before login is done; StartAnalytics sets it
  // again from LoginManager. A blank one is skipped.
  if (!Trim(player).empty()) SetUser(player);
  Outside::Listen(
      News::PushToken, [this](const JSONObject& news) { StartTask(SendPushToken(news.Text("token"))); },
      this);
  Outside::Listen(
      News::LinkOpened, [this](const JSONObject& news) { OnDynamicLink(news.Text("address")); }, this);
  RealtimeDatabaseInitialized = true;
  std::string developmentServer = GameConstants::ServerUrlMap.at(ServerType::DEVELOPMENT);
  JSONObject defaults = {{"URL_DEV_BASE", developmentServer + "cloudscript/"}};
  Outside::Ask(Service::FetchRemoteValues,
               {{"fresh", GameConstants::IsDebugBuild()}, {"defaults", defaults}});
  StartTask(StartAnalytics());
}

Task HostedServicesManager::StartAnalytics() {
  co_await Until(IsLoggedIn);
  SetUser(LoginManager::S()->PlayerID());
  CrashReportManager::SetCustomKey("player_id", LoginManager::S()->PlayerID());
  SceneLoader::loaded.Add(OnSceneLoaded, this);
  AnalyticsInitialized = true;
  if (LoginManager::S()->accountInfo.isNewPlayer)
    AnalyticsManager::LogProductAnalyticsEvent("CM_PlayerCreated");
}

// The token is taken by value because the task outlives the call that started it; a reference
// could dangle during the wait.
Task HostedServicesManager::SendPushToken(std::string token) {
  co_await Until(IsLoggedIn);
  CloudStorageDataManager::CM_UpdatePushRegistrationToken(token);
}

void HostedServicesManager::OnDynamicLink(const std::string& link) {
  static const std::pair<const char*, DynamicLinkType> kKinds[] = {
      {"event=squad", DynamicLinkType::GuildEvent},
      {"event=hpr", DynamicLinkType::HouseProgressionRoad},
      {"event=season", DynamicLinkType::LootboxSeason}};
  // Both fields are set before the event is raised, so its listeners can read them.
  SourceLocation = link;
  DynamicLink = DynamicLinkType::None;
  // Only the part from "?" on is searched. A link without one gives an empty query, since min
  // turns npos into the link's size, and the kind stays None.
  std::string query = link.substr(std::min(link.find('?'), link.size()));
  for (const auto& [word, kind] : kKinds) {
    // The first match in table order wins: "?event=season&event=squad" gives GuildEvent.
    if (query.find(word) == std::string::npos) continue;
    DynamicLink = kind;
    break;
  }
  Raise(Events::DynamicLinkReceived);
  StartTask(ReportDynamicLink());
}

Task HostedServicesManager::ReportDynamicLink() {
  co_await Until(IsLoggedIn);
  AnalyticsManager::RegisterDynamicLinkReceived(std::string(EnumName(DynamicLink)));
}

void CrashReportManager::SetCustomKey(const std::string& key, const std::string& value) {
  Outside::Ask(Service::SetCrashKey, {{"key", key}, {"value", value}});
}

void CrashReportManager::ReportException(const std::string& message) {
  if (!GDPRManager::IsLatestPrivacyPolicyAccepted()) return;
  Outside::Ask(Service::LogEvent, {{"sink", "crash"}, {"event", "exception"}, {"message", message}});
}

std::vector<std::string> ABTestingManager::GetKeys(std::string_view prefix) {
  std::vector<std::string> keys = Outside::Read(Service::RemoteValues).Names();
  // Every name starts with an empty prefix, so the default keeps them all.
  std::erase_if(keys, [prefix](const std::string& key) { return !key.starts_with(prefix); });
  return keys;
}

std::string ABTestingManager::GetValue(std::string_view key) {
  return Outside::Read(Service::RemoteValues).Text(key);
}

}  // namespace casmora
