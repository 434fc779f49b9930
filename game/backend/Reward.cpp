// What the player has earned. The server decides what it is, and pays once.
#include "backend/CloudStorageDataManager.h"
#include "backend/Requests.h"
#include "core/GameTextManager.h"
#include "data/Profile.h"
#include "hub/ManagerScript.h"
#include "liveops/PowerUpManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ProfileManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;
using Panel = CloudStorageDataManager::Panel;

constexpr const char* kSuccess = "_SUCCESS";

// For failures that show the error panel with a text. The text is looked up when the request is
// made, not when it fails. Calls that pass a code alone leave panel and text at what Failure has
// by default.
CloudStorageDataManager::Failure ErrorPanel(Code code) {
  return {code, Panel::Error,
          GameTextManager::GetTextStatic("serverError", "There was a server error, please try again later")};
}

}  // namespace

// Sends the house and the skill as they are at this moment, so whatever the job has changed in
// them must be written there before the call.
void CloudStorageDataManager::CM_CollectRenovation(const Job& job, const std::string& updatedSkill,
                                                   const std::vector<std::string>& unlockedSkills,
                                                   bool inCheckList, Success success, Error error) {
  ManagerScript& hub = *ManagerScript::S();
  // For a shared house houseIndex chooses nothing here: visitingSaveState must be set, and be the
  // house of this job. For an own one the index must be in range; the cast makes a huge number of
  // -1, which at refuses.
  HousePtr house = job.isSharedHouse
                       ? hub.visitingSaveState
                       : hub.houseManager->houseData.Houses().at(static_cast<size_t>(job.houseIndex));
  const auto& skills = hub.profileManager->skillTree;
  // A name that is not in the tree is sent all the same, with an empty object as its value.
  auto skill = skills.find(updatedSkill);
  JSONObject update = {{"key", updatedSkill},
                       {"value", skill == skills.end() ? JSONObject() : WriteRecord(skill->second)}};
  // What passes through to_string goes as text, 3 as "3", while inCheckList stays a boolean. The
  // isSharedHouse that SetHouse adds below is again a text, True or False.
  JSONObject request = {{"houseIndex", std::to_string(job.houseIndex)},
                        {"renovationIndex", std::to_string(job.renovationIndex)},
                        {"renovations", RenovationsOf(*house)},
                        {"predictedGain", std::to_string(house->predictedGain)},
                        {"investedSoft", std::to_string(house->investedSoft)},
                        {"maxSoft", std::to_string(house->maxSoft)},
                        {"investment", std::to_string(house->investment)},
                        {"problemAreas", house->problemAreas},
                        {"needImprovements", house->needsImprovements},
                        {"jobs", std::to_string(house->renosDone)},
                        {"timePlayed", std::to_string(hub.profileManager->profile.timePlayed)},
                        {"updateSkill", update},
                        {"unlockedSkillNames", unlockedSkills},
                        {"inCheckList", inCheckList}};
  SetHouse(request, job.houseUniqueId, job.isSharedHouse);
  ExecuteCloudscript("reward/newCollectRenovation", request, {Code::E72}, success, error);
}

void CloudStorageDataManager::CM_CollectCurrency(std::function<void(int64_t)> success, Error error) {
  auto* powerUps = PowerUpManager::Instance();
  float multiplier = powerUps ? powerUps->GetActiveMultiplier("elbowGreasePowerUps") : 1;
  Call(
      CMServerCallType::ExecuteCloudscript, "reward/collectCurrency", {{"multiplier", multiplier}},
      [success](const JSONObject& answer) {
        // The missions take their part of the answer before success runs, so success already finds
        // them renewed.
        if (auto* missions = PersistentDailyMissionManager::S()) missions->ParseServerJSON(answer);
        success(answer.Get<int64_t>("currencyChange"));
      },
      Unreachable(Code::E77, "collectCurrency", error));
}

// Two codes tell the failures apart: E76 when the server answered with another status, E75 when
// the call itself failed. The methods below that check the status use one code for both.
void CloudStorageDataManager::CM_CollectRandomDrop(const std::vector<Vector4>& visitedSeeds,
                                                   std::function<void(int64_t)> success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "reward/collectRandomDrop", {{"visitedSeeds", visitedSeeds}},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess)
          return Disconnect(Code::E76, "collectRandomDrop", answer, error);
        // Only this one number is passed on. Unlike in GrantMission, nothing here gives the
        // currencies to ManagerScript, so that is left to success.
        success(answer.Object("userVirtualCurrency").Get<int64_t>("ch"));
      },
      Unreachable(Code::E75, "collectRandomDrop", error));
}

void CloudStorageDataManager::CM_GrantAchievementReward(const std::string& id,
                                                        std::function<void(int64_t)> success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "reward/grantAchievementReward", {{"id", id}},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess)
          return Disconnect(Code::E69, "grantAchievementReward", answer, error);
        success(answer.Get<int64_t>("reward"));
      },
      Unreachable(Code::E69, "grantAchievementReward", error));
}

// The common way of the four mission rewards, which differ in address, request and code; path also
// names the call when it fails. The callbacks may run after this method has returned, so they
// capture path and the others by value.
void CloudStorageDataManager::GrantMission(const std::string& path, const JSONObject& request, Code code,
                                           Success success, Error error, Send send) {
  Call(
      CMServerCallType::ExecuteCloudscript, path, request,
      [path, code, success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) return Disconnect(code, path, answer, error);
        // The new currencies are set before success runs, so that it starts from them.
        // ManagerScript must still exist when the answer comes.
        ManagerScript::S()->SetUserVirtualCurrency(answer.Object("userVirtualCurrency"));
        success(answer);
      },
      Unreachable(code, path, error), send);
}

// Sent again when no answer comes in time, so the same grant may reach the server twice, and
// paying once rests on the server. The other three leave send at its default. addLevels goes as
// text, 2 as "2".
void CloudStorageDataManager::CM_GrantMissionReward(const std::string& id, int addLevels, Success success,
                                                    Error error) {
  GrantMission("reward/grantMissionReward", {{"id", id}, {"add", std::to_string(addLevels)}}, Code::E71,
               success, error, Send::RetryOnTimeout);
}

// This method and the two below have a code each, so a failure shows which kind of mission it was,
// though GrantMission handles them alike.
void CloudStorageDataManager::CM_GrantDailyMissionReward(const std::string& id, Success success,
                                                         Error error) {
  GrantMission("reward/grantDailyMissionReward", {{"id", id}}, Code::E73, success, error);
}

void CloudStorageDataManager::CM_GrantWeeklyMissionReward(const std::string& id, Success success,
                                                          Error error) {
  GrantMission("reward/grantWeeklyMissionReward", {{"id", id}}, Code::E168, success, error);
}

void CloudStorageDataManager::CM_GrantPersistentDailyMissionReward(const std::string& id, Success success,
                                                                   Error error) {
  GrantMission("reward/grantPersistentDailyMissionReward", {{"id", id}}, Code::E119, success, error);
}

void CloudStorageDataManager::CM_GrantBoostersReward(Success success, Error error) {
  ExecuteCloudscript("announcements/boosterReward", {}, {Code::E68}, success, error);
}

void CloudStorageDataManager::CM_CollectCustomerSupportGift(Success success, Error error) {
  ExecuteCloudscript("userData/customerSupportGift", {}, {Code::E64}, success, error);
}

void CloudStorageDataManager::CM_GetDailyGifts(Success success, Error error) {
  ExecuteCloudscript("freeGifts/getDailyGifts", {}, {Code::E79}, success, error);
}

void CloudStorageDataManager::CM_CollectDailyGift(Success success, Error error) {
  ExecuteCloudscript("freeGifts/collectDailyGift", {}, ErrorPanel(Code::E78), success, error);
}

void CloudStorageDataManager::CM_CollectDailyTickets(Success success, Error error) {
  ExecuteCloudscript("freeGifts/collectDailyTickets", {}, ErrorPanel(Code::E162), success, error);
}

void CloudStorageDataManager::CM_CheckAndUpdateLoginBonus(Success success, Error error) {
  ExecuteCloudscript("freeGifts/checkAndUpdateLoginBonus", {}, {Code::E174}, success, error);
}

void CloudStorageDataManager::CM_CollectLoginBonusReward(const std::string& type, Success success,
                                                         Error error) {
  ExecuteCloudscript("reward/collectLoginBonusReward", {{"type", type}}, {Code::E172}, success, error);
}

void CloudStorageDataManager::CM_PlayHouseRush(Success success, Error error) {
  ExecuteCloudscript("freeGifts/playHouseRush", {}, {Code::E83}, success, error);
}

// The status given here is sent on without being looked at, and the gain is read from the answer's
// elbowGrease. It is not the status compared with kSuccess, which is the server's own.
void CloudStorageDataManager::CM_FinishHouseRushReward(const std::string& status,
                                                       std::function<void(int64_t)> success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "freeGifts/houseRushMiniGameComplete",
      {{"houseRushStatus", status}},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess)
          return Disconnect(Code::E124, "houseRushMiniGameComplete", answer, error);
        success(answer.Get<int64_t>("elbowGrease"));
      },
      Unreachable(Code::E124, "houseRushMiniGameComplete", error));
}

void CloudStorageDataManager::CM_HouseRushMiniGameAdWatched(Success success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "freeGifts/houseRushMiniGameAdWatched", {},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess)
          return Disconnect(Code::E171, "houseRushMiniGameAdWatched", answer, error);
        success(answer);
      },
      Unreachable(Code::E171, "houseRushMiniGameAdWatched", error));
}

// The type chooses only the address. The versionNumber sent is that of the house road even when a
// city road is collected, and it is read at the time of the call.
void CloudStorageDataManager::CM_CollectProgressionRoadReward(const std::string& cityNameId,
                                                              ProgressionRoadType type, bool isPremium,
                                                              Success success, Error error) {
  // Every type but CityUnlockProgression goes to the address of the house road, so a new type
  // would land there too.
  bool isCityRoad = type == ProgressionRoadType::CityUnlockProgression;
  const auto* lessons = InGameTutorialMainManager::S();
  Failure failure = ErrorPanel(Code::E63);
  // Without a tutorial manager no milestone counts as running. Only the panel is exchanged: code
  // E63 and the text stay.
  if (lessons && lessons->isMilestoneRunning)
    failure.panel = Panel::Disconnect;  // the lesson could not go on
  ExecuteCloudscript(
      isCityRoad ? "reward/collectCityUnlockProgression" : "reward/collectHouseProgressionRoadReward",
      {{"city", cityNameId},
       {"versionNumber", ManagerScript::S()->houseProgressionRoadUserGeneralInfo.versionNumber},
       {"isPremium", isPremium}},
      failure, success, error);
}

void CloudStorageDataManager::CM_CollectMultipleHouseReward(Success success, Error error) {
  ExecuteCloudscript("reward/multipleHouses", {}, {Code::E62}, success, error);
}

// The server gets the enumerator's name, so renaming a Feature changes the request. E62 is shared
// with CM_CollectMultipleHouseReward, and the code alone does not tell which of them failed.
void CloudStorageDataManager::CM_CollectGenericFeatureUnlockReward(GameConstants::Feature feature,
                                                                   Success success, Error error) {
  ExecuteCloudscript("reward/genericFeatureUnlock", {{"feature", EnumName(feature)}}, {Code::E62}, success,
                     error);
}

void CloudStorageDataManager::CM_CollectEventReward(Success success, Error error) {
  SpecialEvent("collectEventReward", Code::E108, success, error);
}

}  // namespace casmora
