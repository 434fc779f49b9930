#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "backend/operations/Operation.h"
#include "core/EventSystem.h"
#include "data/HousePtr.h"
#include "squads/GuildChatMessage.h"
#include "squads/GuildData.h"
#include "squads/GuildGlobalLeaderboard.h"
#include "squads/GuildTables.h"

namespace casmora {

// The player's squad, as it is at this moment: whatever any member changes arrives here and is told on one of
// four buses. Screens listen to these and ask for changes here; they never wait for an answer to know how
// things are.
class GuildManager : public Component {
 public:
  enum class GuildEvents {
    LeavingGuild,            // the record is still that of the squad which he leaves
    ChatMessageAdded,        // chat bus: one that the player hasn't read
    ChatMessageChanged,      // chat bus
    ChatNotificationUpdate,  // the squad's badge: unread messages, or a season whose end he hasn't seen
    SettingsChanged,         // also another squad, or none
    MemberChanged,           // these four on the members' bus
    MemberAdded,             // also once for each who is there, when the player comes
    MemberRemoved,           // the player himself too
    MemberBanned,
    EventGroupChanged,  // these three on the event groups' bus
    EventGroupAdded,    // also once for each that is there
    EventGroupRemoved,
    SeasonInfoUpdated,
    DemotionInfoUpdated,
  };
  // Leagues of three divisions each, from the lowest to the highest. The first three mean a whole league.
  enum class GuildLeague {
    minor,
    major,
    allStar,
    minor3,
    minor2,
    minor1,
    major3,
    major2,
    major1,
    allStar3,
    allStar2,
    allStar1,
    champions,
  };
  struct GuildLevelData {
    int maxMemberCount = 20;
    int64_t capitalThreshold = 0;  // from which a squad has this level

    template <typename Members>
    void List(Members& members) {
      members("maxMemberCount", maxMemberCount);
      members("capitalThreshold", capitalThreshold);
    }
  };
  using SuccessCallbackJSON = CM_SuccessCallbackJSON;  // with or without the answer
  using FullCallbackJSON = CM_SuccessCallbackJSON;
  using ErrorCallback = std::function<void()>;  // the player knows already

  GuildManager();
  ~GuildManager() override;

  CMEventSystem::EventSystem<GuildEvents> GuildEventSystem;
  CMEventSystem::EventSystemWithParam<GuildEvents, GuildMemberData> GuildMemberEventSystem;
  CMEventSystem::EventSystemWithParam<GuildEvents, GuildEventGroupData> GuildEventGroupEventSystem;
  CMEventSystem::EventSystemWithParam<GuildEvents, GuildChatMessage> GuildChatEventSystem;

  // ---- The squad
  bool isInGuild = false;
  GuildData currentGuild;  // without an id while the player has no squad
  const GuildMemberData* TryGetMemberData(const std::string& playerCode) const;  // also who has left; or null
  const GuildMemberData* Player() const;                 // his own record; null without a squad
  const GuildEventGroupData* PlayersEventGroup() const;  // null without one
  HousePtr GetSquadHouseDataInstance() const;            // the house that he shares; null without one
  bool isPlayerLeavingGuild = false;

  // ---- Its chat. ChatManager has that of two partners, and knows what is on the screen.
  std::vector<GuildChatMessage> guildChatMessages;  // oldest first
  int guildChatUnreadMessageCount = 0;
  void MarkMessagesRead() { guildChatUnreadMessageCount = 0; }
  std::map<std::string, uint64_t> GuildEventGroupFullyJoinTime;  // by channel: when the partner came

  // ---- Finding one, and founding one
  std::vector<GuildData> searchGuildResult;                                    // of the last search
  void GetGuilds(SuccessCallbackJSON success = {}, ErrorCallback error = {});  // some that suit the player
  void SearchGuilds(const std::string& keyword, const std::string& region, SuccessCallbackJSON success = {},
                    ErrorCallback error = {});
  void JoinGuild(const std::string& guildId, SuccessCallbackJSON success = {}, FullCallbackJSON full = {},
                 ErrorCallback error = {});
  void ValidateGuildName(const std::string& newGuildName, SuccessCallbackJSON success = {},
                         ErrorCallback error = {});
  void CreateGuild(const std::string& guildName, const std::string& guildInsigniaName,
                   const std::string& guildDescription, GuildData::RecruitmentType recruitmentType,
                   const std::string& region, int tasteMakerRankMinimum, int houseLvlMinimum,
                   SuccessCallbackJSON success = {}, ErrorCallback error = {});
  enum class ReportGuildReason { name, hateSpeech, exploit };
  void ReportGuild(const std::string& guildId, ReportGuildReason reason, SuccessCallbackJSON success = {},
                   ErrorCallback error = {});

  // ---- Leading it: the server decides who may. What has changed comes over the buses.
  void UpdateGuildName(const std::string& guildName, SuccessCallbackJSON success = {},
                       ErrorCallback error = {});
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
  uint64_t lastActivatedGuildWorkerTimestamp = 0, lastGuildCapitalInvestmentTimestamp = 0;  // once a season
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
  bool isNewSeason = false;  // the squad menu shows how the last one ended, and clears this
  void MarkSeasonSeen();     // by whoever shows it
  GuildLeague GetCurrentGuildLeague() const;
  GuildLeague GetCurrentGuildPreviousSeasonLeague() const;
  const GuildDivisionConstants* GetGuildDivisionConstants(GuildLeague guildLeague) const;  // or null
  const GuildDivisionConstants* GetCurrentGuildDivisionConstants() const;
  std::map<GuildLeague, GuildDivisionConstants> guildDivisionConstants;
  void UpdatePermanentGuildBenefits();  // when the active boosters were replaced
  std::string eventHouseTemplate;       // which house partners renovate in this season
  int eventHouseNeighborhoodId = 0;
  void SetupUnsoldHouseDialog(const std::string& houseUniqueId);  // once a house

  // ---- Tables
  void SetupTitleData(const JSONObject& guildTitleData);
  GuildLevelData GetGuildLevelData(int level) const;  // by row: the first is level 1
  std::vector<GuildLevelData> guildLevels;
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
