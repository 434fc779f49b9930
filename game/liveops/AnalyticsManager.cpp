#include "liveops/AnalyticsManager.h"

#include "backend/GDPRManager.h"
#include "backend/HostedServicesManager.h"
#include "backend/LoginManager.h"
#include "backend/operations/Account.h"
#include "core/Cities.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "data/Profile.h"
#include "engine/platform/Outside.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "progression/RewardManager.h"

namespace casmora {
namespace {

// By these a person or his device could be found again.
constexpr std::string_view kPersonal[] = {"ip", "adId", "oldPlayerId", "newPlayerId", "receipt"};

void Log(const char* sink, const std::string& event, const Analytics::Fields& fields = {}) {
  if (!GDPRManager::IsLatestPrivacyPolicyAccepted()) return;
  JSONObject record = {{"sink", sink}, {"event", event}};
  for (const auto& [name, value] : fields) {
    if (std::ranges::count(kPersonal, name) == 0) record.Set(name, value);
  }
  Outside::Ask(Service::LogEvent, record);
}

// Steps of new players for which their makers advertise.
struct Milestones {
  void OnHouseSold() {
    if (PlayerProfile().numHousesFlipped == 2) Analytics::SendAttributionEvent("house1_sell", {});
  }
  void OnCollectReward(const RewardManager::ReturnReward& reward) {
    if (reward.type != GameConstants::CITY) return;
    size_t level = static_cast<size_t>(PlayerProgress::HouseLvl());
    if (level == 1) Analytics::SendAttributionEvent("unlock_kansas_city", {});
    bool isKnown = level < Cities::cityNameIds.size();
    Analytics::SendAttributionEvent("level_achieved",
                                    {{"level", isKnown ? Cities::cityNameIds[level] : "unknown_city"}});
  }
};
Milestones milestones;

}  // namespace

void AnalyticsManager::Init() {
  GlobalEventSystem::Instance()->EventSystem.StartListening(Events::HouseSold, &milestones,
                                                            &Milestones::OnHouseSold);
  // This bus would call a listener twice that a restart adds again.
  using enum RewardManager::RewardEvent;
  auto& rewards = RewardManager::RewardEventSystem();
  rewards.StopListening(RewardCollected, &milestones, &Milestones::OnCollectReward);
  rewards.StartListening(RewardCollected, &milestones, &Milestones::OnCollectReward);
}

void AnalyticsManager::SetUserId(const std::string& userId) {
  if (GDPRManager::IsLatestPrivacyPolicyAccepted())
    Outside::Ask(Service::SetUser, {{"sink", "attribution"}, {"id", userId}});
}

void AnalyticsManager::PlayerLogin(const std::string& ip) {
  SendNamedEvent("Core_Gameplay/playerLogin", {{"ip", ip}});
}

void AnalyticsManager::NewPlayerCreatedAdId(const std::string& advertisingId) {
  SendNamedEvent("First_Instance/playerCreatedAdId", {{"adId", advertisingId}});
}

void AnalyticsManager::RegisterFacebookConnected(bool isAfterPlayerIdUpdate, const std::string& otherPlayerId,
                                                 std::function<void()> answered) {
  LogDesignEvent("social:facebook:connected");
  CloudStorageDataManager::CM_SendAnalyticsEvent(
      "Core_Gameplay/facebookConnect",
      {{isAfterPlayerIdUpdate ? "oldPlayerId" : "newPlayerId", otherPlayerId}}, answered,
      [answered](const std::string&) {
        if (answered) answered();
      });
}

void AnalyticsManager::RegisterErrorEvent(const std::string& errorType, const std::string& description) {
  SendNamedEvent("Error/errorEvent", {{"errorCode", errorType}, {"description", description}});
}

void AnalyticsManager::RegisterSuccessfulLaunch(bool success) {
  if (!LoginManager::S()) return;  // a designer's tool
  std::string answer = success ? "yes" : "no";
  LogDesignEvent("launch:success:" + answer);
  SendFactsEvent("game_launch_success", answer);
}

void InterfaceAnalytics::RegisterGoToMarket(const std::string& eventId) {
  SendNamedEvent("Store_Purchase/goToMarket", {{"eventId", eventId}});
}

void InterfaceAnalytics::RegisterStoreEntered() {
  SendNamedEvent("Store_Purchase/enterStore", {});
}

void AnalyticsManager::RegisterSkillLevelUp(const std::string& skillId, int level) {
  LogDesignEvent(fmt::format("skill:{}:level{}", skillId, level));
  SendNamedEvent("Core_Gameplay/skillLevelUp", {{"houseLvl", std::to_string(PlayerProgress::HouseLvl())},
                                                {"skillId", skillId},
                                                {"level", std::to_string(level)}});
}

void InterfaceAnalytics::RegisterLandmarkTapped(const std::string& landmark) {
  if (landmark.empty()) return;
  LogDesignEvent(fmt::format("landmark:{}:tapped", Replace(landmark, ",", "")));
  SendFactsEvent("landmark_tap", landmark);
}

void InterfaceAnalytics::CapitalRankUp(const std::string& rank) {
  SendFactsEvent("capital_rank_up", Replace(rank, " ", "_"));
}

void InterfaceAnalytics::RegisterMovedIntoView(const std::string& id) {
  SendFactsEvent(ToLower(id) + "_moved_into_view");
}

void InterfaceAnalytics::RegisterMovedOutOfView(const std::string& id, const std::string& eventId) {
  SendFactsEvent(ToLower(id) + "_moved_out_of_view", eventId);
}

void Analytics::SendFactsEvent(const std::string& eventName, const std::string& eventId) {
  Log("facts", eventName, {{"id", eventId}});
  SendNamedEvent("Facts/factsEvent", {{"eventName", eventName}, {"eventId", eventId}});
}

void Analytics::SendNamedEvent(const std::string& path, const Fields& fields) {
  CloudStorageDataManager::CM_SendAnalyticsEvent(path, fields);
}

void Analytics::SendAttributionEvent(const std::string& name, const Fields& fields) {
  Log("attribution", name, fields);
}

void Analytics::LogProductAnalyticsEvent(const std::string& name, const std::string& parameter,
                                         const std::string& value) {
  const HostedServicesManager* services = HostedServicesManager::S();
  if (!services || !services->AnalyticsInitialized) return;
  Log("product", name, parameter.empty() && value.empty() ? Fields() : Fields{{parameter, value}});
}

void Analytics::LogDesignEvent(const std::string& name) {
  Log("design", name);
}

void Analytics::LogDesignEvent(const std::string& name, int64_t value) {
  Log("design", name, {{"value", std::to_string(value)}});
}

void Analytics::LogHeartsEarned(int64_t hearts, const std::string& type, const std::string& item) {
  Log("resource", fmt::format("source:hearts:{}:{}", type, item), {{"amount", std::to_string(hearts)}});
}

void Analytics::LogHeartsSpent(int64_t hearts, const std::string& type, const std::string& item) {
  Log("resource", fmt::format("sink:hearts:{}:{}", type, item), {{"amount", std::to_string(hearts)}});
}

}  // namespace casmora
