// Squads: the server's words call them guilds.
#include "backend/CloudStorageDataManager.h"
#include "backend/LoginManager.h"
#include "hub/ManagerScript.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;

}  // namespace

// Asks the server about a name without creating or changing a squad. It passes Panel::None where
// the calls that change a squad pass Panel::Error, so a caller that wants to tell the player about
// a refusal does it in its own error handler.
void CloudStorageDataManager::CM_ValidateGuildName(const std::string& guildName, Success success,
                                                   Error error) {
  ExecuteCloudscript("guild/validateGuildName", {{"guildName", guildName}}, {Code::E134, Panel::None},
                     success, error);
}

// Flattens the settings into the request beside the name and the insignia. The keys are the
// server's words and must stay as they are, even if a C++ field gets another name.
void CloudStorageDataManager::CM_CreateGuild(const std::string& guildName,
                                             const std::string& guildInsigniaName,
                                             const GuildSettings& settings, Success success, Error error) {
  ExecuteCloudscript("guild/createGuild",
                     {{"guildName", guildName},
                      {"guildInsigniaName", guildInsigniaName},
                      {"guildDescription", settings.guildDescription},
                      {"recruitmentType", settings.recruitmentType},
                      {"region", settings.region},
                      {"tasteMakerRankMinimum", settings.tasteMakerRankMinimum},
                      {"houseLvlMinimum", settings.houseLvlMinimum}},
                     {Code::E135, Panel::Error}, success, error);
}

// Both arguments are strings, so swapping them would still compile. The squad comes first here,
// the player code of the new owner second.
void CloudStorageDataManager::CM_SetNewGuildOwner(const std::string& guildId,
                                                  const std::string& newOwnerPlayerCode, Success success,
                                                  Error error) {
  ExecuteCloudscript("guild/setNewGuildOwner",
                     {{"guildId", guildId}, {"newOwnerPlayerCode", newOwnerPlayerCode}},
                     {Code::E136, Panel::Error}, success, error);
}

// Sends the same five settings as CM_CreateGuild, listed by hand in both places, so a new field in
// GuildSettings has to be added to each. All five go out on every call; fill in the unchanged ones
// too. Name and insignia are not among them and have calls of their own.
void CloudStorageDataManager::CM_UpdateGuildSettings(const std::string& guildId,
                                                     const GuildSettings& settings, Success success,
                                                     Error error) {
  ExecuteCloudscript("guild/updateGuildSettings",
                     {{"guildId", guildId},
                      {"recruitmentType", settings.recruitmentType},
                      {"houseLvlMinimum", settings.houseLvlMinimum},
                      {"tasteMakerRankMinimum", settings.tasteMakerRankMinimum},
                      {"region", settings.region},
                      {"guildDescription", settings.guildDescription}},
                     {Code::E137, Panel::Error}, success, error);
}

// Changes the name alone. CM_ValidateGuildName can be asked beforehand, but nothing here does that
// for the caller.
void CloudStorageDataManager::CM_UpdateGuildName(const std::string& guildId, const std::string& guildName,
                                                 Success success, Error error) {
  ExecuteCloudscript("guild/updateGuildName", {{"guildId", guildId}, {"guildName", guildName}},
                     {Code::E138, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_UpdateGuildInsignia(const std::string& guildId,
                                                     const std::string& guildInsigniaName, Success success,
                                                     Error error) {
  ExecuteCloudscript("guild/updateGuildInsignia",
                     {{"guildId", guildId}, {"guildInsigniaName", guildInsigniaName}},
                     {Code::E139, Panel::Error}, success, error);
}

// Sends the description without the other settings, so a caller that changes only this text needs
// no complete GuildSettings.
void CloudStorageDataManager::CM_UpdateGuildDescription(const std::string& guildId,
                                                        const std::string& guildDescription, Success success,
                                                        Error error) {
  ExecuteCloudscript("guild/updateGuildDescription",
                     {{"guildId", guildId}, {"guildDescription", guildDescription}},
                     {Code::E154, Panel::Error}, success, error);
}

// Passes keyword and region on as they are, empty ones included; which squads match is decided by
// the server.
void CloudStorageDataManager::CM_SearchGuilds(const std::string& keyword, const std::string& region,
                                              Success success, Error error) {
  ExecuteCloudscript("guild/searchGuilds", {{"keyword", keyword}, {"region", region}},
                     {Code::E140, Panel::None}, success, error);
}

// Needs no input from the caller and sends an empty request. Like the search, it passes
// Panel::None.
void CloudStorageDataManager::CM_GetGuilds(Success success, Error error) {
  ExecuteCloudscript("guild/getGuilds", {}, {Code::E141, Panel::None}, success, error);
}

// A squad may have filled up meanwhile; that is no failure.
void CloudStorageDataManager::CM_JoinGuild(const std::string& guildId, Success success, Success full,
                                           Error error) {
  // Used for a refusal by the server and for a call that fails altogether, so both end in the same
  // dialog, log line and callback. It captures error by value because the answer can come after
  // CM_JoinGuild has returned.
  auto fail = [error](const std::string& reason) {
    // There may be no dialog manager at this moment; the failure is still logged and handed to the
    // caller.
    if (auto* dialogs = DialogManager::S())
      dialogs->ShowDialog(Panel::Error, GameConstants::ToDescription(Code::E142));
    log::Error("guild/joinGuild failed: {}", reason);
    // The caller may leave error empty, but success and full are called without such a test, so he
    // has to pass both.
    if (error) error(reason);
  };
  // Uses Call directly instead of ExecuteCloudscript, because the answer has three outcomes here
  // and its status must be read before one is chosen.
  Call(
      CMServerCallType::ExecuteCloudscript, "guild/joinGuild", {{"guildId", guildId}},
      [=](const JSONObject& answer) {
        // "_SUCCESS" goes to success and "_FULL" to full, without a dialog. Any other status, an
        // empty one too, goes to fail with the server's message as the reason.
        std::string status = answer.Text("status");
        if (status == "_SUCCESS") return success(answer);
        if (status == "_FULL") return full(answer);
        fail(answer.Text("message"));
      },
      fail);
}

// Goes to the server's reporting functions, not to the guild ones, and the reason travels under
// the key reportGuildReason.
void CloudStorageDataManager::CM_ReportGuild(const std::string& guildId, const std::string& reason,
                                             Success success, Error error) {
  ExecuteCloudscript("reporting/submitGuildReport", {{"guildId", guildId}, {"reportGuildReason", reason}},
                     {Code::E145, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_KickPlayerFromGuild(const std::string& guildId,
                                                     const std::string& playerCode, bool ban, Success success,
                                                     Error error) {
  JSONObject request = {{"guildId", guildId}, {"kickedMemberPlayerCode", playerCode}};
  // The key is sent only for a ban. A plain kick leaves it out instead of sending false, so the
  // request then holds just the squad and the member.
  if (ban) request.Set("ban", true);
  ExecuteCloudscript("guild/kickPlayerFromGuild", request, {Code::E143, Panel::Error}, success, error);
}

// Names only the squad, not the player who leaves. CM_DisbandGuild below sends the same request to
// another function, so the path alone tells leaving from ending the squad.
void CloudStorageDataManager::CM_LeaveGuild(const std::string& guildId, Success success, Error error) {
  ExecuteCloudscript("guild/leaveGuild", {{"guildId", guildId}}, {Code::E144, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_DisbandGuild(const std::string& guildId, Success success, Error error) {
  ExecuteCloudscript("guild/disbandGuild", {{"guildId", guildId}}, {Code::E148, Panel::Error}, success,
                     error);
}

// Here the player code comes before the squad, the reverse of CM_KickPlayerFromGuild. Both are
// strings, so the compiler won't notice a mix-up.
void CloudStorageDataManager::CM_PromoteGuildMember(const std::string& playerCode, const std::string& guildId,
                                                    Success success, Error error) {
  ExecuteCloudscript("guild/promoteGuildMember",
                     {{"promotedMemberPlayerCode", playerCode}, {"guildId", guildId}},
                     {Code::E146, Panel::Error}, success, error);
}

// Differs from promoting in the path, the error code and the key of the member:
// demotedMemberPlayerCode instead of promotedMemberPlayerCode. A copied request with the old key
// would not name the member as this call does.
void CloudStorageDataManager::CM_DemoteGuildMember(const std::string& playerCode, const std::string& guildId,
                                                   Success success, Error error) {
  ExecuteCloudscript("guild/demoteGuildMember",
                     {{"demotedMemberPlayerCode", playerCode}, {"guildId", guildId}},
                     {Code::E147, Panel::Error}, success, error);
}

// The message comes first and the squad second. Unlike a direct message, the request carries no
// name or code of the sender.
void CloudStorageDataManager::CM_SendChatMessageToGuild(const std::string& message,
                                                        const std::string& guildId, Success success,
                                                        Error error) {
  ExecuteCloudscript("guild/sendChatMessageToGuild", {{"message", message}, {"guildId", guildId}},
                     {Code::E149, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_SendDirectChatMessage(const std::string& channelId,
                                                       const std::string& message,
                                                       const std::string& recipientLanguage,
                                                       const std::string& recipientToken, Success success,
                                                       Error error) {
  // The sender's code and name are taken from the running game at the time of the call, so
  // LoginManager and ManagerScript must both exist by then. The caller supplies only the channel,
  // the text and the recipient's language and push token.
  ExecuteCloudscript("guild/sendDirectMessage",
                     {{"channelId", channelId},
                      {"message", message},
                      {"playerCode", LoginManager::S()->PlayerCode()},
                      {"username", ManagerScript::S()->userName},
                      {"recipientGameTextLanguage", recipientLanguage},
                      {"recipientPushRegistrationToken", recipientToken}},
                     {Code::E175, Panel::Error}, success, error);
}

// Needs the squad as well as the message, with the message first.
void CloudStorageDataManager::CM_CollectRewardMessage(const std::string& messageId,
                                                      const std::string& guildId, Success success,
                                                      Error error) {
  ExecuteCloudscript("guild/collectRewardMessage", {{"messageId", messageId}, {"guildId", guildId}},
                     {Code::E151, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_ActivateGuildBasedWorker(const std::string& guildId, Success success,
                                                          Error error) {
  ExecuteCloudscript("guild/activateGuildBasedWorker", {{"guildId", guildId}}, {Code::E152, Panel::Error},
                     success, error);
}

// The amount goes out as a 64-bit number beside the currency's name. Nothing is taken from the
// player's balance here, so a caller that shows the balance has to bring it up to date himself.
void CloudStorageDataManager::CM_InvestVirtualCurrencyToGuild(const std::string& guildId,
                                                              const std::string& currencyType, int64_t amount,
                                                              Success success, Error error) {
  ExecuteCloudscript("guild/investVirtualCurrency",
                     {{"guildId", guildId}, {"currencyType", currencyType}, {"amount", amount}},
                     {Code::E156, Panel::Error}, success, error);
}

// Gives an error code but no panel, as the two leaderboard calls below do, so the default of that
// parameter's type applies.
void CloudStorageDataManager::CM_CheckAndUpdateSeasonInfo(const std::string& guildId, Success success,
                                                          Error error) {
  ExecuteCloudscript("guild/checkAndUpdateGuildSeasonInfo", {{"guildId", guildId}}, {Code::E153}, success,
                     error);
}

void CloudStorageDataManager::CM_GetGuildGlobalLeaderboard(Success success, Error error) {
  ExecuteCloudscript("guild/getGlobalLeaderboard", {}, {Code::E150}, success, error);
}

// Takes a squad, while CM_GetGuildGlobalLeaderboard sends an empty request.
void CloudStorageDataManager::CM_GetAllGuildLeaderboards(const std::string& guildId, Success success,
                                                         Error error) {
  ExecuteCloudscript("guild/getAllLeaderboards", {{"guildId", guildId}}, {Code::E155}, success, error);
}

// Joining names both the squad and the group; leaving, below, names only the squad, so the caller
// need not remember the group for it.
void CloudStorageDataManager::CM_JoinGuildEventGroup(const std::string& guildId, const std::string& groupId,
                                                     Success success, Error error) {
  ExecuteCloudscript("guild/joinGuildEventGroup", {{"guildId", guildId}, {"groupId", groupId}},
                     {Code::E157, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_LeaveGuildEventGroup(const std::string& guildId, Success success,
                                                      Error error) {
  ExecuteCloudscript("guild/leaveGuildEventGroup", {{"guildId", guildId}}, {Code::E158, Panel::Error},
                     success, error);
}

}  // namespace casmora
