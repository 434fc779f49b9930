#pragma once
#include <concepts>
#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "backend/CMServerClient.h"
#include "backend/CloudStorageUserAccountInfo.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "data/SkillTreeRow.h"
#include "liveops/PowerUp.h"
#include "liveops/RenovationAnalytics.h"
#include "ui/DialogUIScript.h"

namespace casmora {

// What to do with an answer. Whoever only needs to know that it came takes no argument.
class CM_SuccessCallbackJSON {
 public:
  CM_SuccessCallbackJSON() = default;
  template <std::invocable<const JSONObject&> Call>
  CM_SuccessCallbackJSON(Call call) : call_(std::move(call)) {}
  template <std::invocable Call>
  CM_SuccessCallbackJSON(Call call) {
    if constexpr (std::same_as<Call, std::function<void()>>) {
      if (!call) return;
    }
    call_ = [call = std::move(call)](const JSONObject&) { call(); };
  }

  void operator()(const JSONObject& answer) const {
    if (call_) call_(answer);
  }

 private:
  std::function<void(const JSONObject&)> call_;
};
using CM_ErrorCallback = std::function<void(const std::string& message)>;

// Everything that the game asks of its server: one operation for each function there. Files below backend/
// named after their areas hold them. A failure shows its dialog; after the disconnect dialog nothing is sent
// until a restart.
class CloudStorageDataManager {
 public:
  using Success = CM_SuccessCallbackJSON;
  using Error = CM_ErrorCallback;
  using Panel = DialogUIScript::DialogType;
  using Code = GameConstants::ErrorCode;

  static inline bool serverLoggedIn = false;
  static void Init();  // at every start of the game

  // How an operation fails. Without a text the usual one is shown.
  struct Failure {
    Code code;
    Panel panel = Panel::Disconnect;
    std::string text = {};
  };
  static void ExecuteCloudscript(const std::string& functionName, const JSONObject& request,
                                 const Failure& failure, Success success = {}, Error error = {});

  // One job in one house.
  struct Job {
    int houseIndex = 0;  // its city
    int renovationIndex = 0;
    std::string houseUniqueId;
    bool isSharedHouse = false;
  };

  // ---- Signing in, and the account (Session.cpp)
  static void LoginWithIOSDevice(Success success = {}, Error error = {});
  static void GetAccountInformation(std::function<void(const CloudStorageUserAccountInfo&)> success,
                                    Error error = {});
  static void ConfirmAccountToken(const std::string& accountToken, Success success = {}, Error error = {});
  static void GetGameText(const std::string& language, bool forceGet, Success success, Error error = {});
  static void LinkFacebook(Success success = {}, Error error = {});
  static void LinkApple(Success success = {}, Error error = {});
  static void UnlinkAmazon(Success success = {}, Error error = {});

  // ---- Money (Session.cpp). Answers with the balances "ch", "sw" and "ht".
  static void AddUserVirtualCurrency(const std::string& currency, int64_t amount, Success success = {},
                                     Error error = {});
  static void SubtractUserVirtualCurrency(const std::string& currency, int64_t amount, Success success = {},
                                          Error error = {});
  static void GetUserVirtualCurrency(Success success, Error error = {});
  static void ReceiptValidation(const JSONObject& receipt, const std::string& productId,
                                const std::string& offerId, const std::string& source, Success success,
                                Error error = {});

  static void CM_SendAnalyticsEvent(const std::string& endPoint,
                                    const std::vector<std::pair<std::string, std::string>>& fields,
                                    Success answered = {}, Error error = {});

  // ---- Friends elsewhere (Social.cpp)
  static JSONObject
  SocialAccount();  // id, token and permissions; without members when the player is signed out
  static bool IsFacebookTokenExpired();
  static void LoginFacebookOnly(const std::vector<std::string>& permissions, bool isReadPermission,
                                Success success = {}, Error error = {});
  static void RefreshToken(Success success = {}, Error error = {});
  static void PostMessageToFacebook(const std::string& message);

  // ---- Buying and renovating (Purchaser.cpp)
  static void CM_BuyHouse(int housePrice, int houseIndex, const Profile& profile,
                          const HouseDataInstance& house, Success success, Error error = {});
  static void CM_InitiateRenovation(const RenovationInProgress& renovation, const Job& job, int skillLvl,
                                    int capitalCost, int sweatCost, const RenovationAnalytics& analytics,
                                    Success success = {}, Error error = {});
  static void CM_RushRenovation(const RenovationInProgress& renovation, const Job& job, int skillLvl,
                                const std::string& skillId, int heartCost, Success success = {},
                                Error error = {});
  static void CM_RushRenovationWithAd(const RenovationInProgress& renovation, const Job& job,
                                      const std::string& skillId, Success success = {}, Error error = {});
  static void CM_RushRenovationWithMiniGame(const RenovationInProgress& renovation, const Job& job,
                                            const std::string& skillId, const std::string& miniGameType,
                                            bool useTicket, bool infiniteTickets, Success success = {},
                                            Error error = {});
  static void CM_RushRenovationWithRavurer(const RenovationInProgress& renovation, const Job& job,
                                           const std::string& skillId, uint64_t oldDeadline,
                                           Success success = {}, Error error = {});
  static void CM_ClaimRavurerRush(Success success = {}, Error error = {});
  static void CM_AccelerateRavurerRush(Success success = {}, Error error = {});
  static void CM_NotifySharedHousePartner(const std::string& houseUniqueId, int renovationIndex,
                                          const std::string& channelId, Success success = {},
                                          Error error = {});
  static void CM_CancelSharedHouseRenovation(const std::string& houseUniqueId, int renovationIndex,
                                             Success success = {}, Error error = {});
  static void CM_BuyWorker(Success success, Error error = {});
  static void CM_BuyItemWithHearts(const std::string& itemType, Success success, Error error = {});
  static void CM_BuyMiniGameTickets(int ticketIndex, Success success, Error error = {});
  static void CM_UpdateTimeOffers(Success success, Error error = {});
  static void CM_PurchaseSoftCurrency(const std::string& amount, Success success, Error error = {});
  static void CM_PurchasePlayHouseRush(int houseIndex, int renovationIndex, int cost, Success success = {},
                                       Error error = {});
  static void CM_BuyColorSlot(const std::string& skillName, int skillLevel, const std::string& propId,
                              Success success, Error error = {});
  // A colour in one of the slots of a skill's level, or of a prop.
  struct ColorChoice {
    std::string skillName;
    int skillLevel = 0;
    std::string propId;
    int slotIndex = 0, color = 0;
  };
  static void CM_EquipColor(const ColorChoice& choice, const std::string& roomType, Success success,
                            Error error = {});
  static void CM_EquipColorWithHearts(const ColorChoice& choice, Success success, Error error = {});
  static void CM_SetAnchoredProp(const Job& house, const std::string& anchorId, const std::string& propId,
                                 Success success = {}, Error error = {});
  static void CM_RemoveAnchoredProp(const Job& house, const std::string& anchorId, Success success = {},
                                    Error error = {});
  static void CM_ClaimPropItem(const std::string& offerId, const std::string& propId,
                               const std::string& propType, const std::vector<int>& colors, Success success,
                               Error error = {}, Success used = {}, Success noPrime = {});
  static void CM_CollectSeasonalColor(const JSONObject& seasonalColor, Success success, Error error = {});

  // ---- Selling (Offer.cpp)
  static void CM_ListHouse(int houseIndex, const HouseDataInstance& house, Success success = {},
                           Error error = {});
  static void CM_StopListingHouse(int houseIndex, const HouseDataInstance& house, Success success = {},
                                  Error error = {});
  static void CM_AcceptOffer(int houseIndex, int64_t profit, bool targetReached, int numStars,
                             Success success, Error error = {});
  static void CM_RejectOffer(uint64_t offerStartTime, int offerValue, Success success = {}, Error error = {});
  static void CM_BuyInstantOffer(int price, int houseIndex, const HouseDataInstance& house,
                                 Success success = {}, Error error = {});
  static void CM_RushOfferWithAds(int houseIndex, const HouseDataInstance& house, Success success = {},
                                  Error error = {});
  static void CM_UpdateOfferAndLegacyOffers(int houseIndex, HouseDataInstance& house, Success success = {},
                                            Error error = {});
  static void CM_UpdateBiddingWarViews(int numBiddingWarViews, const std::string& city, Success success = {},
                                       Error error = {});

  // ---- What the player does and sees (UserData.cpp)
  using TitleData = std::map<std::string, std::string>;
  static void GetTitleData(std::function<void(const TitleData&)> success, Error error = {});
  static void GetUnpause(const std::vector<std::string>& keys,
                         std::function<void(const TitleData&, uint64_t time)> success, Error error = {});
  static void GetCurrentServerTime(std::function<void(uint64_t)> success, Error error = {});
  static void UpdateTutorial(const std::string& tutorialKey, Success success = {}, Error error = {});
  static void CM_UpdateMiniGame(const std::string& miniGameType, const std::string& updateKey,
                                int updateValue, Success success = {}, Error error = {});
  static void CM_CompleteMiniGame(const std::string& miniGameType, float timerReduction, int score, int tier,
                                  Success success = {}, Error error = {});
  static void CM_GetCircuitMiniGameBoard(int level, Success success, Error error = {});
  static void CM_UpdateCurrentUDID(Success success = {}, Error error = {});
  static void CM_CheckCurrentUDID(Success success = {}, Error error = {});
  static void CM_GetGlobalLeaderboard(Success success, Error error = {});
  static void CM_GetAllGlobalLeaderboards(Success success, Error error = {});
  static void CM_GetFriendsLeaderboard(const std::string& facebookToken, Success success, Error error = {});
  static void CM_CompleteAnnouncement(const std::string& announcement, Success success = {},
                                      Error error = {});
  static void CM_UpdateHouseProgressionAnimation(const std::string& cityNameId, Success success = {},
                                                 Error error = {});
  static void CM_UpdatePushRegistrationToken(const std::string& registrationToken);
  static void VisitHouse(Success success = {}, Error error = {});
  static void RefreshOpenHouse(Success success = {}, Error error = {});
  static void VisitNewLandmarks(Success success = {}, Error error = {});
  static void ResetWithRollover(Success success = {}, Error error = {});
  static void SetPlayerUsername(const std::string& username, Success success = {}, Error error = {});
  static void RequestPlayerAccountDeletion(Success success = {}, Error error = {});
  static void SetPlayerAvatar(const std::string& avatarImage, Success success = {}, Error error = {});
  using AvatarParts = std::map<AvatarPart, std::string>;
  static void SetPlayerAvatarCustomize(const AvatarParts& parts, Success success = {}, Error error = {});
  static void UnlockPlayerAvatarParts(const AvatarParts& parts, Success success = {}, Error error = {});
  static void CheckActivePowerUps(Success success, Error error = {});
  static void UsePowerUp(const PowerUp& powerUp, Success success, Error error = {});
  static void HintActivated(const std::string& category, const std::string& type, const std::string& state,
                            Success success = {}, Error error = {});
  static void CM_GetLocalStoreInfo(const std::string& infoType, const std::string& latestVersionNumber,
                                   const std::string& language, Success success, Error error = {});
  static void UpdateHouseProgressionRoadSeason(Success success, Error error = {});
  static void CM_GetPlayerStats(const std::string& playerCode, Success success, Error error = {});
  static void CM_GetNewsFeedPosts(const std::string& language, int offset, int limit, Success success,
                                  Error error = {});
  static void CM_UpdateUserAchievements(const std::vector<std::string>& achievements, Success success = {},
                                        Error error = {});
  static void CM_UpdateWatchedVideoProgress(int videoID, Success success = {}, Error error = {});
  static void CM_UpdateUserMissionProgress(const JSONObject& missionProgress, Success success = {},
                                           Error error = {});
  static void CM_RerollBonusMission(int missionIndex, Success success = {}, Error error = {});
  static void CM_JoinEvent(Success success, Error error = {});
  static void CM_CheckEvents(Success success, Error error = {});
  static void CM_GetMiniEvents(Success success, Error error = {});
  // Only a backend that runs in debug mode answers these.
  static void CallDebugFunction(const std::string& function, const JSONObject& members, Success success,
                                Error error = {});

  // ---- Rewards (Reward.cpp)
  static void CM_CollectRenovation(const Job& job, const std::string& updatedSkill,
                                   const std::vector<std::string>& unlockedSkills, bool inCheckList,
                                   Success success, Error error = {});
  static void CM_CollectCurrency(std::function<void(int64_t total)> success, Error error = {});
  static void CM_CollectRandomDrop(const std::vector<Vector4>& visitedSeeds,
                                   std::function<void(int64_t capital)> success, Error error = {});
  static void CM_GrantAchievementReward(const std::string& id, std::function<void(int64_t hearts)> success,
                                        Error error = {});
  static void CM_GrantMissionReward(const std::string& id, int addLevels, Success success = {},
                                    Error error = {});
  static void CM_GrantDailyMissionReward(const std::string& id, Success success = {}, Error error = {});
  static void CM_GrantWeeklyMissionReward(const std::string& id, Success success = {}, Error error = {});
  static void CM_GrantPersistentDailyMissionReward(const std::string& id, Success success = {},
                                                   Error error = {});
  static void CM_GrantBoostersReward(Success success, Error error = {});
  static void CM_CollectCustomerSupportGift(Success success, Error error = {});
  static void CM_GetDailyGifts(Success success, Error error = {});
  static void CM_CollectDailyGift(Success success, Error error = {});
  static void CM_CollectDailyTickets(Success success, Error error = {});
  static void CM_CheckAndUpdateLoginBonus(Success success, Error error = {});
  static void CM_CollectLoginBonusReward(const std::string& type, Success success, Error error = {});
  static void CM_PlayHouseRush(Success success, Error error = {});
  static void CM_FinishHouseRushReward(const std::string& status,
                                       std::function<void(int64_t elbowGrease)> success, Error error = {});
  static void CM_HouseRushMiniGameAdWatched(Success success = {}, Error error = {});
  enum class ProgressionRoadType { HouseProgressionRoad, CityUnlockProgression };
  static void CM_CollectProgressionRoadReward(const std::string& cityNameId, ProgressionRoadType type,
                                              bool isPremium, Success success, Error error = {});
  static void CM_CollectMultipleHouseReward(Success success, Error error = {});
  static void CM_CollectGenericFeatureUnlockReward(GameConstants::Feature feature, Success success,
                                                   Error error = {});
  static void CM_CollectEventReward(Success success, Error error = {});

  // ---- Squads (Guild.cpp)
  struct GuildSettings {
    std::string recruitmentType, region, guildDescription;
    int tasteMakerRankMinimum = 0, houseLvlMinimum = 0;
  };
  static void CM_ValidateGuildName(const std::string& guildName, Success success, Error error = {});
  static void CM_CreateGuild(const std::string& guildName, const std::string& guildInsigniaName,
                             const GuildSettings& settings, Success success, Error error = {});
  static void CM_SetNewGuildOwner(const std::string& guildId, const std::string& newOwnerPlayerCode,
                                  Success success = {}, Error error = {});
  static void CM_UpdateGuildSettings(const std::string& guildId, const GuildSettings& settings,
                                     Success success = {}, Error error = {});
  static void CM_UpdateGuildName(const std::string& guildId, const std::string& guildName,
                                 Success success = {}, Error error = {});
  static void CM_UpdateGuildInsignia(const std::string& guildId, const std::string& guildInsigniaName,
                                     Success success = {}, Error error = {});
  static void CM_UpdateGuildDescription(const std::string& guildId, const std::string& guildDescription,
                                        Success success = {}, Error error = {});
  static void CM_SearchGuilds(const std::string& keyword, const std::string& region, Success success,
                              Error error = {});
  static void CM_GetGuilds(Success success, Error error = {});
  static void CM_JoinGuild(const std::string& guildId, Success success, Success full, Error error = {});
  static void CM_ReportGuild(const std::string& guildId, const std::string& reason, Success success = {},
                             Error error = {});
  static void CM_KickPlayerFromGuild(const std::string& guildId, const std::string& playerCode, bool ban,
                                     Success success = {}, Error error = {});
  static void CM_LeaveGuild(const std::string& guildId, Success success = {}, Error error = {});
  static void CM_DisbandGuild(const std::string& guildId, Success success = {}, Error error = {});
  static void CM_PromoteGuildMember(const std::string& playerCode, const std::string& guildId,
                                    Success success = {}, Error error = {});
  static void CM_DemoteGuildMember(const std::string& playerCode, const std::string& guildId,
                                   Success success = {}, Error error = {});
  static void CM_SendChatMessageToGuild(const std::string& message, const std::string& guildId,
                                        Success success = {}, Error error = {});
  static void CM_SendDirectChatMessage(const std::string& channelId, const std::string& message,
                                       const std::string& recipientLanguage,
                                       const std::string& recipientToken, Success success = {},
                                       Error error = {});
  static void CM_CollectRewardMessage(const std::string& messageId, const std::string& guildId,
                                      Success success, Error error = {});
  static void CM_ActivateGuildBasedWorker(const std::string& guildId, Success success, Error error = {});
  static void CM_InvestVirtualCurrencyToGuild(const std::string& guildId, const std::string& currencyType,
                                              int64_t amount, Success success, Error error = {});
  static void CM_CheckAndUpdateSeasonInfo(const std::string& guildId, Success success, Error error = {});
  static void CM_GetGuildGlobalLeaderboard(Success success, Error error = {});
  static void CM_GetAllGuildLeaderboards(const std::string& guildId, Success success, Error error = {});
  static void CM_JoinGuildEventGroup(const std::string& guildId, const std::string& groupId,
                                     Success success = {}, Error error = {});
  static void CM_LeaveGuildEventGroup(const std::string& guildId, Success success = {}, Error error = {});

  // ---- Showcases and the partner's shop (Voting.cpp)
  static void CM_GetVotingHousesPairs(Success success, Error error = {});
  static void CM_VoteOnHousePair(const std::string& likeHouse, const std::vector<std::string>& housesPair,
                                 bool inTutorial, Success success, Error error = {});
  static void CM_CollectDailyVoteSetReward(Success success, Error error = {});
  static void CM_SubmitHouse(const HouseDataInstance& house, int anteValue, const std::string& frame,
                             Success success, Error error = {});
  static void CM_GetSubmittedHouseData(Success success, Error error = {});
  static void CM_GetSubmissionReward(int houseLvl, bool isSharedHouse, Success success, Error error = {});
  static void CM_GetGoldenHouse(Success success, Error error = {});
  static void CM_SubmitVotingReport(const std::string& houseId, const std::string& cameraType,
                                    const JSONObject& house, Success success = {}, Error error = {});
  static void CM_RavurerGetProducts(bool isSandbox, const std::string& productIds, Success success,
                                    Error error = {});
  static void CM_RavurerPrepareOrder(bool isSandbox, const JSONObject& shippingData, Success success,
                                     Error error = {});
  static void CM_RavurerPlaceOrder(bool isSandbox, const JSONObject& paymentData,
                                   const std::string& transactionId, const std::string& propId,
                                   const std::string& propType, const std::string& propTag,
                                   const std::vector<int>& colors, Success success, Error error = {});
  static void CM_RavurerUnlinkAccount(Success success = {}, Error error = {});

 private:
  enum class Send { InTurn, Now, RetryOnTimeout };
  static void ExecuteCloudscript(const std::string& functionName, const JSONObject& request,
                                 const Failure& failure, Success success, Error error, Send send);
  // Calls that are none of the above convention: each status has its own meaning, or none.
  static void Call(CMServerCallType type, const std::string& functionName, const JSONObject& request,
                   std::function<void(const JSONObject&)> answered, Error failed, Send send = Send::InTurn);
  static void ChangeCurrency(const JSONObject& change, Success success, Error error);
  static void SpecialEvent(const std::string& functionName, Code code, Success success, Error error);
  static void GrantMission(const std::string& path, const JSONObject& request, Code code, Success success,
                           Error error, Send send = Send::InTurn);
  // Refused: the disconnect dialog without words. Not reached: with the word "CONNECTION".
  static void Disconnect(Code code, const std::string& operation, const JSONObject& answer,
                         const Error& error);
  static Error Unreachable(Code code, const std::string& operation, Error error);
};

}  // namespace casmora
