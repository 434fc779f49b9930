// What the player does with his squad. The server carries it out; all members, he too, see the change on the
// squad's nodes.
#include "backend/CloudStorageDataManager.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/Balances.h"
#include "liveops/PowerUpManager.h"
#include "renovation/ProfileManager.h"
#include "squads/GuildManager.h"

namespace casmora {
namespace {

namespace Server = CloudStorageDataManager;
using SuccessCallbackJSON = GuildManager::SuccessCallbackJSON;
using TakenCallback = GuildManager::TakenCallback;
using ErrorCallback = GuildManager::ErrorCallback;

// The key under which the calls that send a name hand over their taken callback, apart from the
// one for errors.
constexpr const char* kTaken = "_TAKEN";

// Fits a callback without arguments to the server calls, dropping the message. The check is needed
// because most callers may leave the error callback out, and calling an empty std::function
// throws.
CM_ErrorCallback Failed(ErrorCallback error) {
  return [error = std::move(error)](const std::string&) {
    if (error) error();
  };
}

}  // namespace

// ---- Finding one, and founding one

void GuildManager::TakeSearchResult(const JSONObject& answer) {
  // Appends to searchGuildResult, so callers clear it first. A squad that can't be read is left
  // out and the others stay.
  for (const JSONObject& guild : answer.Objects("guilds")) {
    if (auto read = GuildData::Read(guild)) searchGuildResult.push_back(std::move(*read));
  }
}

void GuildManager::GetGuilds(SuccessCallbackJSON success, ErrorCallback error) {
  // Cleared before the request, so the list is empty while the answer is on its way and stays so
  // if it fails.
  searchGuildResult.clear();
  // Handlers that touch this manager go through WhileAlive, since the answer comes later.
  // Callbacks that are merely passed on, as in ValidateGuildName, don't need it.
  Server::CM_GetGuilds(WhileAlive(this,
                                  [this, success](const JSONObject& answer) {
                                    TakeSearchResult(answer);
                                    success(answer);
                                  }),
                       Failed(std::move(error)));
}

void GuildManager::SearchGuilds(const std::string& keyword, const std::string& region,
                                SuccessCallbackJSON success, ErrorCallback error) {
  auto take = [this, success](const JSONObject& answer) {
    // Unlike GetGuilds, keeps the last result until an answer with squads arrives. An empty list
    // in the answer clears it; an answer without the list, or a failure, leaves it alone.
    if (answer.Has("guilds")) searchGuildResult.clear();
    TakeSearchResult(answer);
    success(answer);
  };
  Server::CM_SearchGuilds(keyword, region, WhileAlive(this, take), Failed(std::move(error)));
}

void GuildManager::JoinGuild(const std::string& guildId, SuccessCallbackJSON success, FullCallbackJSON full,
                             ErrorCallback error) {
  auto take = [this, success](const JSONObject& answer) {
    // The squad is set up before the event and the callback, so both find it in currentGuild when
    // the answer holds a readable one.
    TakeGuild(answer);
    Raise(Events::JoinGuild);
    success(answer);
  };
  // A full squad has a callback of its own, apart from error, so that the screen can tell the two
  // cases apart.
  Server::CM_JoinGuild(guildId, WhileAlive(this, take), Failed(std::move(error)),
                       {{"_FULL", std::move(full)}});
}

void GuildManager::ValidateGuildName(const std::string& newGuildName, SuccessCallbackJSON success,
                                     TakenCallback taken, ErrorCallback error) {
  // Changes nothing here: the answer goes straight to the caller. CreateGuild and UpdateGuildName
  // still need their own taken callback, since another squad may take the name in the meantime.
  Server::CM_ValidateGuildName(newGuildName, std::move(success), Failed(std::move(error)),
                               {{kTaken, std::move(taken)}});
}

void GuildManager::CreateGuild(const std::string& guildName, const std::string& guildInsigniaName,
                               const std::string& guildDescription,
                               GuildData::RecruitmentType recruitmentType, const std::string& region,
                               int tasteMakerRankMinimum, int houseLvlMinimum, SuccessCallbackJSON success,
                               TakenCallback taken, ErrorCallback error) {
  auto take = [this, success](const JSONObject& answer) {
    TakeGuild(answer);
    JSONObject balances = answer.Object("userVirtualCurrency");
    // The answer holds the new balance, not the price: 40 sets Hearts to 40. Without the entry the
    // balance stays as it is.
    if (balances.Has("ht")) Balances::Set(Currency::Hearts, balances.Get<int64_t>("ht"));
    success(answer);
  };
  // The recruitment type goes out as its name, so the order of the enumerators doesn't matter to
  // the server. Here tasteMakerRankMinimum comes before houseLvlMinimum.
  Server::CM_CreateGuild(guildName, guildInsigniaName, guildDescription,
                         std::string(EnumName(recruitmentType)), region, tasteMakerRankMinimum,
                         houseLvlMinimum, WhileAlive(this, take), Failed(std::move(error)),
                         {{kTaken, std::move(taken)}});
}

void GuildManager::TakeGuild(const JSONObject& answer) {
  // Without a readable squad in the answer the present one stays untouched, and the season isn't
  // marked as seen.
  if (!answer.Has("guildData")) return;
  const auto guild = GuildData::Read(answer.Object("guildData"));
  if (!guild) return;
  SetupGuildData(*guild);
  MarkSeasonSeen();  // the next end is the first that concerns him
}

void GuildManager::ReportGuild(const std::string& guildId, ReportGuildReason reason,
                               SuccessCallbackJSON success, ErrorCallback error) {
  // The reason is sent by name, as the recruitment type is. The id is that of the reported squad,
  // not of the player's own.
  Server::CM_ReportGuild(guildId, std::string(EnumName(reason)), std::move(success),
                         Failed(std::move(error)));
}

// ---- Leading it

void GuildManager::UpdateGuildName(const std::string& guildName, SuccessCallbackJSON success,
                                   TakenCallback taken, ErrorCallback error) {
  // currentGuild isn't changed here. It keeps the old name until OnGuildSettingsChanged brings the
  // new one, so success must not count on finding it there. The same holds for the insignia, the
  // description and the other settings.
  Server::CM_UpdateGuildName(currentGuild.guildId, guildName, std::move(success), Failed(std::move(error)),
                             {{kTaken, std::move(taken)}});
}

void GuildManager::UpdateGuildInsignia(const std::string& guildInsigniaName, SuccessCallbackJSON success,
                                       ErrorCallback error) {
  Server::CM_UpdateGuildInsignia(currentGuild.guildId, guildInsigniaName, std::move(success),
                                 Failed(std::move(error)));
}

void GuildManager::UpdateGuildDescription(const std::string& guildDescription, SuccessCallbackJSON success,
                                          ErrorCallback error) {
  Server::CM_UpdateGuildDescription(currentGuild.guildId, guildDescription, std::move(success),
                                    Failed(std::move(error)));
}

void GuildManager::UpdateGuildSettings(GuildData::RecruitmentType recruitmentType, int houseLvlMinimum,
                                       int tasteMakerRankMinimum, const std::string& region,
                                       const std::string& guildDescription, SuccessCallbackJSON success,
                                       ErrorCallback error) {
  // houseLvlMinimum comes before tasteMakerRankMinimum, the other way round than in
  // CM_CreateGuild. Both are int, so the compiler won't notice when they are swapped.
  Server::CM_UpdateGuildSettings(currentGuild.guildId, std::string(EnumName(recruitmentType)),
                                 houseLvlMinimum, tasteMakerRankMinimum, region, guildDescription,
                                 std::move(success), Failed(std::move(error)));
}

void GuildManager::PromoteGuildMember(const std::string& promotedMemberPlayerCode,
                                      SuccessCallbackJSON success, ErrorCallback error) {
  // The member's code comes first and the squad's id second, as in CM_DemoteGuildMember;
  // CM_SetNewGuildOwner and CM_KickPlayerFromGuild take the squad first. All are strings, so a
  // mix-up compiles.
  Server::CM_PromoteGuildMember(promotedMemberPlayerCode, currentGuild.guildId, std::move(success),
                                Failed(std::move(error)));
}

void GuildManager::DemoteGuildMember(const std::string& demotedMemberPlayerCode, SuccessCallbackJSON success,
                                     ErrorCallback error) {
  Server::CM_DemoteGuildMember(demotedMemberPlayerCode, currentGuild.guildId, std::move(success),
                               Failed(std::move(error)));
}

void GuildManager::SetNewGuildOwner(const std::string& newOwnerPlayerCode, SuccessCallbackJSON success,
                                    ErrorCallback error) {
  // The new roles arrive as changed members through OnGuildMembersChanged; the record isn't
  // touched here.
  Server::CM_SetNewGuildOwner(currentGuild.guildId, newOwnerPlayerCode, std::move(success),
                              Failed(std::move(error)));
}

void GuildManager::KickPlayerFromGuild(const std::string& kickedMemberPlayerCode, bool ban,
                                       SuccessCallbackJSON success, ErrorCallback error) {
  // The squad's id comes first here. The member leaves the record when OnGuildMembersRemoved hears
  // of it, not when success is called.
  Server::CM_KickPlayerFromGuild(currentGuild.guildId, kickedMemberPlayerCode, ban, std::move(success),
                                 Failed(std::move(error)));
}

// ---- Belonging to it

void GuildManager::SendChatMessage(const std::string& message, SuccessCallbackJSON success,
                                   ErrorCallback error) {
  // Not put into guildChatMessages here: the message comes back through OnGuildChatMessageAdded
  // like anybody else's, which doesn't count it as unread because its sender is the player.
  Server::CM_SendChatMessageToGuild(message, currentGuild.guildId, std::move(success),
                                    Failed(std::move(error)));
}

void GuildManager::CollectRewardMessage(const std::string& messageId, SuccessCallbackJSON success,
                                        ErrorCallback error) {
  // The message comes before the squad's id, as in CM_SendChatMessageToGuild. The new balance
  // isn't stored here; that is up to the caller's success.
  Server::CM_CollectRewardMessage(messageId, currentGuild.guildId, std::move(success),
                                  Failed(std::move(error)));
}

void GuildManager::InvestCapital(int64_t amount, SuccessCallbackJSON success, ErrorCallback error) {
  auto take = [this, success](const JSONObject& answer) {
    // Only the player's own balances are taken from the answer. The squad's capital is a setting
    // and comes through OnGuildSettingsChanged.
    if (answer.Has("userVirtualCurrency")) Balances::Take(answer.Object("userVirtualCurrency"));
    // Set by the game's clock and only on success, so a failed investment leaves the old time. The
    // next login with squad data replaces it by the server's value.
    lastGuildCapitalInvestmentTimestamp = GameClock::Now();
    success(answer);
  };
  Server::CM_InvestVirtualCurrencyToGuild(currentGuild.guildId, "capital", amount, WhileAlive(this, take),
                                          Failed(std::move(error)));
}

void GuildManager::ActivateGuildBasedWorker(SuccessCallbackJSON success, ErrorCallback error) {
  auto take = [this, success](const JSONObject& answer) {
    // The lists must hold the new items before SetLevel runs, and success comes last, so the
    // caller finds all of it up to date.
    The<PowerUpManager>().UpdatePowerUpListsInManager(answer.Object("items"));
    The<ProfileManager>().SetLevel();
    lastActivatedGuildWorkerTimestamp = GameClock::Now();
    success(answer);
  };
  Server::CM_ActivateGuildBasedWorker(currentGuild.guildId, WhileAlive(this, take), Failed(std::move(error)));
}

void GuildManager::JoinEventGroup(const std::string& groupId, SuccessCallbackJSON success,
                                  ErrorCallback error) {
  // The group that he joins or opens isn't taken from the answer; it arrives through
  // TakeEventGroups.
  Server::CM_JoinGuildEventGroup(currentGuild.guildId, groupId, std::move(success), Failed(std::move(error)));
}

void GuildManager::LeaveEventGroup(SuccessCallbackJSON success, ErrorCallback error) {
  // Sends no group id, just the squad's.
  Server::CM_LeaveGuildEventGroup(currentGuild.guildId, std::move(success), Failed(std::move(error)));
}

void GuildManager::LeaveGuild(SuccessCallbackJSON success, ErrorCallback error) {
  // Differs from DisbandGuild only in the server call; for this player both end without a squad.
  Leave(Server::CM_LeaveGuild, std::move(success), std::move(error));
}

void GuildManager::DisbandGuild(SuccessCallbackJSON success, ErrorCallback error) {
  Leave(Server::CM_DisbandGuild, std::move(success), std::move(error));
}

void GuildManager::Leave(const Server::Operation<Server::Text>& how, SuccessCallbackJSON success,
                         ErrorCallback error) {
  // Set before the request, because news of his removal can come before the answer, and
  // OnGuildMembersRemoved would then tell him that he was thrown out.
  isPlayerLeavingGuild = true;
  how(currentGuild.guildId,
      WhileAlive(this,
                 [this, success](const JSONObject& answer) {
                   // Also clears the stored GUILD_ID, so NoticeLostGuild stays quiet at the next
                   // login. If the live news was first, the id is empty already and SetupGuildData
                   // returns early.
                   SetupGuildData({});
                   // Only after the setup, so the flag covers the whole change.
                   isPlayerLeavingGuild = false;
                   success(answer);
                 }),
      Failed(WhileAlive(this, [this, error] {
        // He is still a member, so a later removal by somebody else must show its dialog again.
        isPlayerLeavingGuild = false;
        // Checked here too, because Failed sees only the wrapper around this function, which is
        // never empty.
        if (error) error();
      })));
}

// ---- Boards

void GuildManager::GetAllLeaderboards(SuccessCallbackJSON success) {
  // False while the request is out, so screens can tell the boards of an earlier request from
  // fresh ones.
  doneGettingLeaderboard = false;
  auto take = [this, success](const JSONObject& answer) {
    doneGettingLeaderboard = true;
    // An answer without a division keeps the one already known.
    if (answer.Has("divisionId")) currentGuild.currentSeasonDivisionId = answer.Text("divisionId");
    // A board that can't be read comes back empty with guildIndex -1, and the other one is still
    // filled.
    globalLeaderboard = GuildGlobalLeaderboard::Read(answer.Object("currentSeason"));
    capitalLeaderboard = GuildGlobalLeaderboard::Read(answer.Object("capitalLeaderboard"));
    isBucketingSystemLive = answer.Get<bool>("isBucketingSystemLive");
    success(answer);
  };
  Server::CM_GetAllGuildLeaderboards(currentGuild.guildId, WhileAlive(this, take));
}

// Refreshes only the division's board; capitalLeaderboard, the division's id and
// isBucketingSystemLive keep what GetAllLeaderboards last brought. Both share
// doneGettingLeaderboard.
void GuildManager::GetGlobalLeaderboard(SuccessCallbackJSON success) {
  doneGettingLeaderboard = false;
  Server::CM_GetGuildGlobalLeaderboard(WhileAlive(this, [this, success](const JSONObject& answer) {
    doneGettingLeaderboard = true;
    globalLeaderboard = GuildGlobalLeaderboard::Read(answer.Object("guildLeaderboardData"));
    success(answer);
  }));
}

}  // namespace casmora
