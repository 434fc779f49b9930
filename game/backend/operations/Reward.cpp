/*
 * Asks for what the player has earned and passes on what the answer brings. AskForNumber serves
 * answers of which one number matters, and GrantMission those that carry new balances, which it
 * puts in place before the caller hears of success. Both show the player only the code.
 * CM_CollectRenovation works the other way round: it reports the house and the skill as the game
 * holds them, so these must be up to date before it is called.
 */
#include "backend/operations/Reward.h"

#include "backend/operations/Purchaser.h"
#include "backend/operations/Requests.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/SkillTreeRow.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/Boosters.h"
#include "tutorial/InGameTutorialMainManager.h"

namespace casmora::CloudStorageDataManager {
namespace {

// An answer without the number is a failure: read as 0 it would empty the player's pocket.
void AskForNumber(Terms terms, const char* member, const JSONObject& request,
                  std::function<void(int64_t)> success, Error error) {
  // terms is a copy, so the requirement holds for this call alone. With "reward" as the member, an
  // answer without "reward" goes the way of a failure and read does not run.
  terms.needs = member;
  // Only the pointer to the member's name is kept until the answer comes, so pass a literal or
  // something else that lives as long.
  auto read = [member, success = std::move(success)](const JSONObject& answer) {
    if (success) success(answer.Get<int64_t>(member));
  };
  Ask(Plain(terms), request, read, std::move(error));
}

void GrantMission(Terms terms, const JSONObject& request, Success success, Error error) {
  auto takeBalances = [success = std::move(success)](const JSONObject& answer) {
    // Comes before success, so that the caller already finds the new balances. An empty success
    // does nothing when called.
    Balances::Take(answer.Object("userVirtualCurrency"));
    success(answer);
  };
  Ask(Plain(terms), request, takeBalances, std::move(error));
}

}  // namespace

void CM_CollectRenovation(const Job& job, int predictedGain, const std::string& updatedSkill,
                          const std::vector<std::string>& unlockedSkills, bool inCheckList, Success success,
                          Error error) {
  // Index 2 means the player's third house. For a shared house the index is not used here: the
  // house being visited is taken, so the player must still be in it.
  HousePtr house = job.isSharedHouse ? Place::VisitedHouse()
                                     : PlayerHouses().Houses().at(static_cast<size_t>(job.houseIndex));
  const auto& skills = PlayerSkills();
  auto skill = skills.find(updatedSkill);
  // A skill that the player's records don't hold is still sent by its key, with an empty object as
  // its value.
  JSONObject update = {{"key", updatedSkill},
                       {"value", skill == skills.end() ? JSONObject() : WriteRecord(skill->second)}};
  // Two gains go out. "predictedGain" is the house's own figure as text, "gain" is the argument as
  // a number: a house with 900 and an argument of 120 give "900" and 120.
  JSONObject request = {{"renovations", WriteRecords(house->renovations)},
                        {"predictedGain", std::to_string(house->predictedGain)},
                        {"gain", predictedGain},
                        {"investedSoft", std::to_string(house->investedSoft)},
                        {"maxSoft", std::to_string(house->maxSoft)},
                        {"investment", std::to_string(house->investment)},
                        {"problemAreas", house->problemAreas},
                        {"needImprovements", house->needsImprovements},
                        {"jobs", std::to_string(house->renosDone)},
                        {"timePlayed", std::to_string(PlayerProfile().timePlayed)},
                        {"updateSkill", update},
                        {"unlockedSkillNames", unlockedSkills},
                        {"inCheckList", inCheckList}};
  JobMembers().Write(request, job);
  Ask({"reward/newCollectRenovation", Code::E72}, request, std::move(success), std::move(error));
}

// The multiplier is read when the request is made, so a booster that ends before the answer comes
// still counts in it.
void CM_CollectCurrency(Total success, Error error) {
  float multiplier = BoosterMultiplier("elbowGreasePowerUps");
  // Total is a plain std::function, which throws when called empty, hence the test. Success makes
  // this test itself.
  auto take = [success = std::move(success)](const JSONObject& answer) {
    if (success) success(answer.Get<int64_t>("currencyChange"));
  };
  Ask({.path = "reward/collectCurrency", .code = Code::E77, .saysWhy = false, .needs = "currencyChange"},
      {{"multiplier", multiplier}}, take, std::move(error));
}

// The total lies one level down, so AskForNumber, which reads only the top level, does not fit:
// {"userVirtualCurrency": {"ch": 340}} gives 340.
void CM_CollectRandomDrop(const std::vector<Vector4>& visitedSeeds, Total success, Error error) {
  auto read = [success = std::move(success)](const JSONObject& answer) {
    if (success) success(answer.Object("userVirtualCurrency").Get<int64_t>("ch"));
  };
  // The player reads E75 when the server can't be reached and E76 for other failures. Where lost
  // is not set, both are the same code.
  Ask({.path = "reward/collectRandomDrop",
       .code = Code::E76,
       .lost = Code::E75,
       .saysWhy = false,
       .needs = "userVirtualCurrency"},
      {{"visitedSeeds", visitedSeeds}}, read, std::move(error));
}

void CM_FinishHouseRushReward(const std::string& houseRushStatus, Total success, Error error) {
  AskForNumber({"freeGifts/houseRushMiniGameComplete", Code::E124}, "elbowGrease",
               {{"houseRushStatus", houseRushStatus}}, std::move(success), std::move(error));
}

void CM_GrantMultipleHouseReward(Total success, Error error) {
  AskForNumber({"announcements/multipleHouseReward", Code::E82}, "updatedCapital", {}, std::move(success),
               std::move(error));
}

// Passes on what the answer holds under "reward", an amount and not a balance: 50 means 50 more.
void CM_GrantAchievementReward(const std::string& id, std::function<void(int64_t)> success, Error error) {
  AskForNumber({"reward/grantAchievementReward", Code::E69}, "reward", {{"id", id}}, std::move(success),
               std::move(error));
}

// Of the four mission grants only this one is sent again when no answer comes. The levels go as
// text under "add", so 2 becomes "2".
void CM_GrantMissionReward(const std::string& id, int addLevels, Success success, Error error) {
  GrantMission({"reward/grantMissionReward", Code::E71, Panel::Disconnect, Send::AgainWhenNoAnswer},
               {{"id", id}, {"add", std::to_string(addLevels)}}, std::move(success), std::move(error));
}

// This grant and the two after it differ only in path and code.
void CM_GrantDailyMissionReward(const std::string& id, Success success, Error error) {
  GrantMission({"reward/grantDailyMissionReward", Code::E73}, {{"id", id}}, std::move(success),
               std::move(error));
}

void CM_GrantWeeklyMissionReward(const std::string& id, Success success, Error error) {
  GrantMission({"reward/grantWeeklyMissionReward", Code::E168}, {{"id", id}}, std::move(success),
               std::move(error));
}

void CM_GrantPersistentDailyMissionReward(const std::string& id, Success success, Error error) {
  GrantMission({"reward/grantPersistentDailyMissionReward", Code::E119}, {{"id", id}}, std::move(success),
               std::move(error));
}

void CM_CollectProgressionRoadReward(const std::string& cityNameId, ProgressionRoadType type, bool isPremium,
                                     Success success, Error error) {
  // The type only chooses the path. Both roads share the code E63, so the code alone does not tell
  // which one failed.
  bool isCityRoad = type == ProgressionRoadType::CityUnlockProgression;
  Terms terms =
      Later({isCityRoad ? "reward/collectCityUnlockProgression" : "reward/collectHouseProgressionRoadReward",
             Code::E63});
  bool isInLesson = InGameTutorialMainManager::IsInLesson();
  // Must come after Later, which sets the panel itself and would undo this. The apology that Later
  // chose stays.
  if (isInLesson) terms.panel = Panel::Disconnect;  // the lesson could not go on
  // The version number is that of the house progression road, whichever road is asked for.
  Ask(terms,
      {{"city", cityNameId},
       {"versionNumber", The<Account>().houseProgressionRoadUserGeneralInfo.versionNumber},
       {"isPremium", isPremium}},
      std::move(success), std::move(error));
}

}  // namespace casmora::CloudStorageDataManager
