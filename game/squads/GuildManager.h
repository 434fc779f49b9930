#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "backend/operations/Operation.h"
#include "squads/GuildGlobalLeaderboard.h"
#include "squads/Squad.h"

namespace casmora {

// Changes the player's squad, and keeps its record as it is at this moment: whatever any member changes
// arrives here. Screens ask for changes; they never wait for an answer to know how things are.
class GuildManager : public Component, public Squad {
 public:
  using SuccessCallbackJSON = CM_SuccessCallbackJSON;  // with or without the answer
  using FullCallbackJSON = CM_SuccessCallbackJSON;
  using TakenCallback = std::function<void()>;  // another squad has the name
  using ErrorCallback = std::function<void()>;  // the player knows already

  GuildManager();
  ~GuildManager() override;

  // ---- Finding one, and founding one
  std::vector<GuildData> searchGuildResult;                                    // of the last search
  void GetGuilds(SuccessCallbackJSON success = {}, ErrorCallback error = {});  // some that suit the player
  void SearchGuilds(const std::string& keyword, const std::string& region, SuccessCallbackJSON success = {},
                    ErrorCallback error = {});
  void JoinGuild(const std::string& guildId, SuccessCallbackJSON success = {}, FullCallbackJSON full = {},
                 ErrorCallback error = {});
  void ValidateGuildName(const std::string& newGuildName, SuccessCallbackJSON success, TakenCallback taken,
                         ErrorCallback error);
  void CreateGuild(const std::string& guildName, const std::string& guildInsigniaName,
                   const std::string& guildDescription, GuildData::RecruitmentType recruitmentType,
                   const std::string& region, int tasteMakerRankMinimum, int houseLvlMinimum,
                   SuccessCallbackJSON success, TakenCallback taken, ErrorCallback error);
  enum class ReportGuildReason { name, hateSpeech, exploit };
  void ReportGuild(const std::string& guildId, ReportGuildReason reason, SuccessCallbackJSON success = {},
                   ErrorCallback error = {});

  // ---- Leading it: the server decides who may. What has changed comes over the buses.
  void UpdateGuildName(const std::string& guildName, SuccessCallbackJSON success, TakenCallback taken,
                       ErrorCallback error);
  void UpdateGuildInsignia(const std::string& guildInsigniaName, SuccessCallbackJSON success = {},
                           ErrorCallback error = {});
  void UpdateGuildDescription(const std::string& guildDescription, SuccessCallbackJSON success = {},
                              ErrorCallback error = {});
  void UpdateGuildSettings(GuildData::RecruitmentType recruitmentType, int houseLvlMinimum,
                           int tasteMakerRankMinimum, const std::string& region,
                           const std::string& guildDescription, SuccessCallbackJSON success = {},
                           ErrorCallback error = {});
  void PromoteGuildMember(const std::string& promotedMemberPlayerCode, SuccessCallbackJSON success = {},
                          ErrorCallback error = {});
  void DemoteGuildMember(const std::string& demotedMemberPlayerCode, SuccessCallbackJSON success = {},
                         ErrorCallback error = {});
  void SetNewGuildOwner(const std::string& newOwnerPlayerCode, SuccessCallbackJSON success = {},
                        ErrorCallback error = {});
  void KickPlayerFromGuild(const std::string& kickedMemberPlayerCode, bool ban,
                           SuccessCallbackJSON success = {}, ErrorCallback error = {});

  // ---- Belonging to it
  void SendChatMessage(const std::string& message, SuccessCallbackJSON success = {},
                       ErrorCallback error = {});
  void CollectRewardMessage(const std::string& messageId, SuccessCallbackJSON success = {},
                            ErrorCallback error = {});  // the answer has the new elbow grease
  void InvestCapital(int64_t amount, SuccessCallbackJSON success = {}, ErrorCallback error = {});
  void ActivateGuildBasedWorker(SuccessCallbackJSON success = {}, ErrorCallback error = {});
  // Without an id he takes whoever waits, or waits himself.
  void JoinEventGroup(const std::string& groupId, SuccessCallbackJSON success = {}, ErrorCallback error = {});
  void LeaveEventGroup(SuccessCallbackJSON success = {}, ErrorCallback error = {});
  void LeaveGuild(SuccessCallbackJSON success = {}, ErrorCallback error = {});
  void DisbandGuild(SuccessCallbackJSON success = {}, ErrorCallback error = {});

  // ---- Boards
  void GetAllLeaderboards(SuccessCallbackJSON success = {});
  void GetGlobalLeaderboard(SuccessCallbackJSON success = {});
  GuildGlobalLeaderboard globalLeaderboard;   // the squads of the division by clout
  GuildGlobalLeaderboard capitalLeaderboard;  // all squads
  bool doneGettingLeaderboard = false;
  bool isBucketingSystemLive = false;

  // ---- Seasons, and what a division gives to its squads
  void CheckAndUpdateSeasonInfo(bool forceShowImmediately, SuccessCallbackJSON success = {},
                                ErrorCallback error = {});
  bool doneCheckingSeasonInfo = false;
  void UpdatePermanentGuildBenefits();                            // when the active boosters were replaced
  void SetupUnsoldHouseDialog(const std::string& houseUniqueId);  // once a house

  // ---- Tables
  void SetupTitleData(const JSONObject& guildTitleData);
  std::vector<GuildCapitalInvestmentData> guildCapitalInvestmentDatas;  // by house level

  void Initialize(const JSONObject& userData);  // from the login
  void SetupGuildData(const GuildData& guild);  // another state of the squad, another one, or none

 protected:
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void NoticeLostGuild(const std::string& newGuildId);
  void Leave(const CloudStorageDataManager::Operation<CloudStorageDataManager::Text>& how,
             SuccessCallbackJSON success, ErrorCallback error);
  void TakeSearchResult(const JSONObject& answer);
  void TakeGuild(const JSONObject& answer);

  // What the squad's nodes tell
  Task BindListeners(std::string previousGuildId);
  void StopListening(const std::string& guildId);
  void OnGuildSettingsChanged(const JSONObject& settings);
  void OnGuildMembersAdded(const JSONObject& members);
  void OnGuildMembersChanged(const JSONObject& members);
  void OnGuildMembersRemoved(const JSONObject& members);
  void OnGuildChatMessageAdded(const JSONObject& messages);
  void OnGuildChatMessageChanged(const JSONObject& messages);
  void TakeEventGroups(const JSONObject& eventGroups, GuildEvents event);
  void OnGuildEventGroupsRemoved(const JSONObject& eventGroups);
  void OnGuildDemotionInfoChanged(const JSONObject& demotionInfo);
  void UpdateGuildTotalReputationPoints();

  void TakeSeason(const JSONObject& answer, bool forceShowImmediately);
  void ShowSeasonEnd(bool forceShowImmediately);
  void SetupGuildDivisionConstants(const std::vector<JSONObject>& constants);
  void UpdateGuildNotifications();

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
