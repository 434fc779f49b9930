// Squads: the server's words call them guilds.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

// ---- Finding one, and founding one
inline constexpr Operation CM_ValidateGuildName{{"guild/validateGuildName", Code::E134, Panel::None},
                                                Text("guildName")};
// The rank minimum is listed before the house level here, while CM_UpdateGuildSettings has them
// the other way round. Both are Number fields, so their types do not reveal a swap.
inline constexpr Operation CM_CreateGuild{{"guild/createGuild", Code::E135, Panel::Error},
                                          Text("guildName"),
                                          Text("guildInsigniaName"),
                                          Text("guildDescription"),
                                          Text("recruitmentType"),
                                          Text("region"),
                                          Number("tasteMakerRankMinimum"),
                                          Number("houseLvlMinimum")};
// Ask still raises callFailed for a refusal under Panel::None, and the caller's error function
// still runs. Only an ending error replaces the panel with Panel::Disconnect.
inline constexpr Operation CM_SearchGuilds{
    {"guild/searchGuilds", Code::E140, Panel::None}, Text("keyword"), Text("region")};
// Lists no fields, so unlike CM_SearchGuilds it has no keyword or region to narrow the result.
inline constexpr Operation CM_GetGuilds{{"guild/getGuilds", Code::E141, Panel::None}};
// A refusal asks for Panel::Error here, unlike the three lookups above.
inline constexpr Operation CM_JoinGuild{{"guild/joinGuild", Code::E142, Panel::Error}, Text("guildId")};
// The one path in this header that lies under "reporting/" instead of "guild/".
inline constexpr Operation CM_ReportGuild{
    {"reporting/submitGuildReport", Code::E145, Panel::Error}, Text("guildId"), Text("reportGuildReason")};

// ---- Its looks and rules
inline constexpr Operation CM_UpdateGuildName{
    {"guild/updateGuildName", Code::E138, Panel::Error}, Text("guildId"), Text("guildName")};
inline constexpr Operation CM_UpdateGuildInsignia{
    {"guild/updateGuildInsignia", Code::E139, Panel::Error}, Text("guildId"), Text("guildInsigniaName")};
// The description has two ways to the server: alone here, or together with the rules in
// CM_UpdateGuildSettings, under the same field name.
inline constexpr Operation CM_UpdateGuildDescription{
    {"guild/updateGuildDescription", Code::E154, Panel::Error}, Text("guildId"), Text("guildDescription")};
// None of the six fields is marked optional, so changing one rule means giving the present values
// of the others as well.
inline constexpr Operation CM_UpdateGuildSettings{{"guild/updateGuildSettings", Code::E137, Panel::Error},
                                                  Text("guildId"),
                                                  Text("recruitmentType"),
                                                  Number("houseLvlMinimum"),
                                                  Number("tasteMakerRankMinimum"),
                                                  Text("region"),
                                                  Text("guildDescription")};

// ---- Members
inline constexpr Operation CM_SetNewGuildOwner{
    {"guild/setNewGuildOwner", Code::E136, Panel::Error}, Text("guildId"), Text("newOwnerPlayerCode")};
// The member's code is listed before the guild id, as in CM_DemoteGuildMember; CM_SetNewGuildOwner
// and CM_KickPlayerFromGuild list the guild id first. All are Text fields, so mind the order.
inline constexpr Operation CM_PromoteGuildMember{{"guild/promoteGuildMember", Code::E146, Panel::Error},
                                                 Text("promotedMemberPlayerCode"),
                                                 Text("guildId")};
inline constexpr Operation CM_DemoteGuildMember{
    {"guild/demoteGuildMember", Code::E147, Panel::Error}, Text("demotedMemberPlayerCode"), Text("guildId")};
// The ban is the only optional field in this header.
inline constexpr Operation CM_KickPlayerFromGuild{{"guild/kickPlayerFromGuild", Code::E143, Panel::Error},
                                                  Text("guildId"),
                                                  Text("kickedMemberPlayerCode"),
                                                  OptionalFlag("ban")};
inline constexpr Operation CM_LeaveGuild{{"guild/leaveGuild", Code::E144, Panel::Error}, Text("guildId")};
// Has the same single field as CM_LeaveGuild; only the path and the error code tell the two apart.
inline constexpr Operation CM_DisbandGuild{{"guild/disbandGuild", Code::E148, Panel::Error}, Text("guildId")};

// ---- Talking
inline constexpr Operation CM_SendChatMessageToGuild{
    {"guild/sendChatMessageToGuild", Code::E149, Panel::Error}, Text("message"), Text("guildId")};
// A function and not an Operation, because the sender's code and name are added from the device.
// It is addressed by channel, not by guild id.
void CM_SendDirectChatMessage(const std::string& channelId, const std::string& message,
                              const std::string& recipientGameTextLanguage,
                              const std::string& recipientPushRegistrationToken, Success success = {},
                              Error error = {});
// The message id comes before the guild id.
inline constexpr Operation CM_CollectRewardMessage{
    {"guild/collectRewardMessage", Code::E151, Panel::Error}, Text("messageId"), Text("guildId")};

// ---- Common goods, leagues and events
inline constexpr Operation CM_ActivateGuildBasedWorker{
    {"guild/activateGuildBasedWorker", Code::E152, Panel::Error}, Text("guildId")};
// The amount is a 64-bit field like the balances in CloudStorageCombinedUserData, so a sum above
// 2147483647 still fits.
inline constexpr Operation CM_InvestVirtualCurrencyToGuild{
    {"guild/investVirtualCurrency", Code::E156, Panel::Error},
    Text("guildId"),
    Text("currencyType"),
    Field<int64_t>("amount")};
// This operation and the two leaderboards below name no panel, so they take the default one of
// their terms.
inline constexpr Operation CM_CheckAndUpdateSeasonInfo{{"guild/checkAndUpdateGuildSeasonInfo", Code::E153},
                                                       Text("guildId")};
// Needs no guild id, unlike CM_GetAllGuildLeaderboards.
inline constexpr Operation CM_GetGuildGlobalLeaderboard{{"guild/getGlobalLeaderboard", Code::E150}};
inline constexpr Operation CM_GetAllGuildLeaderboards{{"guild/getAllLeaderboards", Code::E155},
                                                      Text("guildId")};
inline constexpr Operation CM_JoinGuildEventGroup{
    {"guild/joinGuildEventGroup", Code::E157, Panel::Error}, Text("guildId"), Text("groupId")};
// The group id given on joining is not asked for again.
inline constexpr Operation CM_LeaveGuildEventGroup{{"guild/leaveGuildEventGroup", Code::E158, Panel::Error},
                                                   Text("guildId")};

}  // namespace casmora::CloudStorageDataManager
