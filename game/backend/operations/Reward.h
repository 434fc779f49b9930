// What the player has earned. The server decides what it is, and pays once.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

struct Job;

// The house as the finished job leaves it, and what the player learned by it.
void CM_CollectRenovation(const Job& job, int predictedGain, const std::string& updatedSkill,
                          const std::vector<std::string>& unlockedSkills, bool inCheckList, Success success,
                          Error error = {});

// These give the new total.
using Total = std::function<void(int64_t total)>;
void CM_CollectCurrency(Total success, Error error = {});  // the elbow grease that has grown
void CM_CollectRandomDrop(const std::vector<Vector4>& visitedSeeds, Total success, Error error = {});
void CM_FinishHouseRushReward(const std::string& houseRushStatus, Total success, Error error = {});
void CM_GrantMultipleHouseReward(Total success, Error error = {});

// This one gives the hearts that were added.
void CM_GrantAchievementReward(const std::string& id, std::function<void(int64_t added)> success,
                               Error error = {});

// The player's balances are already the new ones when these succeed.
void CM_GrantMissionReward(const std::string& id, int addLevels, Success success = {}, Error error = {});
void CM_GrantDailyMissionReward(const std::string& id, Success success = {}, Error error = {});
void CM_GrantWeeklyMissionReward(const std::string& id, Success success = {}, Error error = {});
void CM_GrantPersistentDailyMissionReward(const std::string& id, Success success = {}, Error error = {});

inline constexpr Operation CM_GrantBoostersReward{{"announcements/boosterReward", Code::E68}};
inline constexpr Operation CM_CollectCustomerSupportGift{{"userData/customerSupportGift", Code::E64}};
inline constexpr Operation CM_CollectMultipleHouseReward{{"reward/multipleHouses", Code::E62}};
inline constexpr Operation CM_CollectGenericFeatureUnlockReward{{"reward/genericFeatureUnlock", Code::E62},
                                                                NameOf<GameConstants::Feature>("feature")};
inline constexpr Operation CM_CollectEventReward{SpecialEvent("collectEventReward", Code::E108)};
enum class ProgressionRoadType { HouseProgressionRoad, CityUnlockProgression };
void CM_CollectProgressionRoadReward(const std::string& cityNameId, ProgressionRoadType type, bool isPremium,
                                     Success success, Error error = {});

// The gift can be fetched later: play goes on.
constexpr Terms Later(Terms terms) {
  terms.panel = Panel::Error;
  terms.apology = "serverError";
  return terms;
}
inline constexpr Operation CM_GetDailyGifts{{"freeGifts/getDailyGifts", Code::E79}};
inline constexpr Operation CM_CollectDailyGift{Later({"freeGifts/collectDailyGift", Code::E78})};
inline constexpr Operation CM_CollectDailyTickets{Later({"freeGifts/collectDailyTickets", Code::E162})};
inline constexpr Operation CM_CheckAndUpdateLoginBonus{{"freeGifts/checkAndUpdateLoginBonus", Code::E174}};
inline constexpr Operation CM_CollectLoginBonusReward{{"reward/collectLoginBonusReward", Code::E172},
                                                      Text("type")};
inline constexpr Operation CM_PlayHouseRush{{"freeGifts/playHouseRush", Code::E83}};
inline constexpr Operation CM_HouseRushMiniGameAdWatched{
    Plain({"freeGifts/houseRushMiniGameAdWatched", Code::E171})};

}  // namespace casmora::CloudStorageDataManager
