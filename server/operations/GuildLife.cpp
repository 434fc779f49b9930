// What members of a squad do together: talk, give and take, compete, and find a partner.
#include <algorithm>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/Realtime.h"
#include "server/account/Chats.h"
#include "server/account/Company.h"
#include "server/account/Leagues.h"
#include "server/account/Pace.h"
#include "server/account/PowerUps.h"
#include "server/account/Squads.h"
#include "server/account/Wallet.h"
#include "server/core/PlayerText.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr size_t kLongestMessage = 500;

// ---- Talking

JSONObject SendMessage(Call& call) {
  Squad squad = SquadOfCall(call);
  Require(HadTimeFor(call, Pastime::WriteMessage), "nobody writes so quickly");
  // The sender is taken from the account and not from the request, so nobody can write under
  // another name.
  squad.Say({{"type", "chat"},
             {"message", WordsFrom(call, "message", 1, kLongestMessage)},
             {"sender", call.account.Code()}});
  if (call.settings.IsAtHome()) Ask(call, squad);
  return Success();
}

JSONObject SendDirectMessage(Call& call) {
  Squad squad = SquadOfCall(call);
  std::optional<JSONObject> group = squad.GroupOf(call.account.Code());
  // The channel in the request must be that of the player's own group. The chat below is then
  // found through the group, so the request can't lead to somebody else's.
  Require(group && group->Text("channelId") == call.request.Text("channelId"),
          "the player has no such partner");
  Require(HadTimeFor(call, Pastime::WriteMessage), "nobody writes so quickly");
  Say(call, squad.PartnerChat(group->Text("groupId")),
      {{"type", "chat"},
       {"message", WordsFrom(call, "message", 1, kLongestMessage)},
       {"sender", call.account.Code()}});
  return Success();
}

// A share that the storage has no room for is lost, as the game says before.
JSONObject CollectReward(Call& call) {
  Squad squad = SquadOfCall(call);
  const std::string id = call.request.Text("messageId"), code = call.account.Code();
  std::optional<JSONObject> message = FindMessage(call, squad.Chat(), id);
  // Rewards are listed under the players' codes, so a message can hold a different share for each
  // member, and only those named have one.
  Require(message && message->Object("rewards").Has(code), "there is nothing for the player");
  JSONObject reward = message->Object("rewards").Object(code);
  if (!reward.Get<bool>("collected")) {
    // The share is marked before it is paid, and a second call skips this block and only reports
    // the balances. TellMessage follows both steps, so the message goes out with its mark.
    reward.Set("collected", true);
    GiveUpToStorage(call, reward.Get<int64_t>("amount"));
    TellMessage(call, squad.Chat(), id);
  }
  return Success({{"userVirtualCurrency", Balances(call.account)}});
}

// ---- Giving and taking, once a season

bool IsDue(const Call& call, std::string_view memory) {
  return call.account.Private().Get<int64_t>(memory) < Season(call).Get<int64_t>("startTime");
}

JSONObject Invest(Call& call) {
  Squad squad = SquadOfCall(call);
  const int64_t amount = call.Amount("amount");
  std::vector<JSONObject> table = call.content.title.Object("GuildData").Objects("capitalInvestmentData");
  // The level picks the row, and levels beyond the table use the last one: with 10 rows, level 12
  // reads row 9. A negative level has to become 0 before the cast, which would turn it into a huge
  // number.
  auto level = std::min(static_cast<size_t>(std::max(0, call.account.HouseLevel())), table.size() - 1);
  Require(call.request.Text("currencyType") == "capital", "squads keep capital only");
  Require(amount > 0 && amount <= table[level].Get<int64_t>("maxCap"), "nobody gives as much at once");
  Require(IsDue(call, "guildInvestmentTime"), "the player has given something in this season");
  // Taking the capital is the last condition, since it is the one that changes something. After
  // the refusals above, the player still has his money.
  Require(Take(call.account, Currency::Capital, amount), "there is not enough capital");
  squad.SetCapital(squad.Capital() + amount);
  // This closes IsDue for the player until the next season starts.
  call.account.Private().Set("guildInvestmentTime", call.now);
  Increase(call.account.Private(), "investedCapital", amount);
  return Success({{"userVirtualCurrency", Balances(call.account)}});
}

JSONObject ActivateWorker(Call& call) {
  Squad squad = SquadOfCall(call);
  Require(IsDue(call, "guildWorkerTime"), "the contractor has been here in this season");
  // How long the contractor stays depends on the division that the squad is in now. The end is
  // fixed here, so a later change of division doesn't alter it.
  auto duration = DivisionOf(call.content, squad.Document()).Get<int64_t>("guildBasedWorkerDuration");
  Append(call.account.Section("items"), "activePowerUps",
         JSONObject{{"quantity", 1},
                    {"durationInMs", duration},
                    {"endTime", call.now + duration},
                    {"status", "Active"},
                    {"consumableType", "Time_Based"},
                    {"powerUpRarity", "common"},
                    {"powerUpType", "workerPowerUps"},
                    {"powerUpId", "time_based_guild_worker"},
                    {"powerUpAmount", 1}});
  call.account.Private().Set("guildWorkerTime", call.now);
  return Success({{"items", Items(call.account)}});
}

// ---- Partners

void OpenGroup(Call& call, Squad& squad) {
  const std::string id = "e" + engine::ToHex(engine::RandomBytes(4)), code = call.account.Code();
  squad.SetGroup(id, {{"eventStatus", "_INACTIVE"},
                      {"groupId", id},
                      {"channelId", SharedName(squad.Id(), id)},
                      {"houseUniqueId", ""},
                      {"groupMembers", std::vector{code}},
                      {"profit", 0},
                      {"timestamp", 0}});
  squad.SetMember(code, {{"groupId", id}});
  squad.Say({{"type", "eventGroup"}, {"sender", code}, {"groupId", id}});
}

JSONObject JoinEventGroup(Call& call) {
  Squad squad = SquadOfCall(call);
  Require(!squad.GroupOf(call.account.Code()), "the player has a partner, or waits for one");
  std::string id = call.request.Text("groupId");
  // Without an id the player gets any group that still waits, and opens his own if there is none.
  // An id that he names himself skips both steps.
  if (id.empty()) id = squad.FindWaitingGroup();
  if (id.empty()) {
    OpenGroup(call, squad);
    return Success();
  }
  std::optional<JSONObject> group = squad.Group(id);
  // A named group may have been filled or given up since the player saw its message, so it is
  // checked again before the two are paired.
  Require(group && IsWaiting(*group), "somebody else was quicker");
  squad.Pair(id, call.account.Code());
  return Success();
}

JSONObject LeaveEventGroup(Call& call) {
  SquadOfCall(call).LeaveGroup(call.account.Code());
  return Success();
}

// ---- Comparing

JSONObject PlayerStats(Call& call) {
  std::optional<JSONObject> figures =
      call.documents.Find("figures", call.request.Text("playerCode").substr(0, 40));
  Require(figures.has_value(), "there is no such player");
  return Success({{"playerStats", figures->Clone()}});
}

JSONObject CheckSeason(Call& call) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  JSONObject answer = Success({{"isBucketingSystemLive", true},
                               {"divisionsConstants", Divisions(call.content)},
                               {"eventInfo", EventHouse(call)}});
  if (squad) {
    if (call.settings.IsAtHome()) Attend(call, *squad);
    squad->MissOwner();
    // The season is copied after the calls above, so the answer shows whatever they changed in it.
    answer.Set("seasonInfo", squad->Document().Object("seasonInfo").Clone());
  }
  if (std::optional<JSONObject> unsold = call.documents.Find("unsoldHouse", call.account.Code()))
    answer.Set("unsoldHouse", unsold->Clone());  // each time: the game shows it once
  return answer;
}

JSONObject GetLeaderboards(Call& call) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  const std::string division =
      (squad ? DivisionOf(call.content, squad->Document()) : Divisions(call.content)[0]).Text("divisionId");
  JSONObject answer =
      Success({{"currentSeason", JSONObject{{"leaderboard", Board(call, BoardOrder::Clout, division)}}},
               {"capitalLeaderboard", JSONObject{{"leaderboard", Board(call, BoardOrder::Capital)}}},
               {"isBucketingSystemLive", true}});
  if (squad) answer.Set("divisionId", division);
  return answer;
}

JSONObject GetGlobalLeaderboard(Call& call) {
  // No division is passed here, so this is the clout board that isn't limited to one, unlike
  // "currentSeason" in GetLeaderboards.
  return Success({{"guildLeaderboardData", JSONObject{{"leaderboard", Board(call, BoardOrder::Clout)}}}});
}

constexpr Operation kRows[] = {
    {"guild/sendChatMessageToGuild", Panel::Error, SendMessage},
    {"guild/sendDirectMessage", Panel::Error, SendDirectMessage},
    {"guild/collectRewardMessage", Panel::Error, CollectReward},
    {"guild/investVirtualCurrency", Panel::Error, Invest},
    {"guild/activateGuildBasedWorker", Panel::Error, ActivateWorker},
    {"guild/joinGuildEventGroup", Panel::Error, JoinEventGroup},
    {"guild/leaveGuildEventGroup", Panel::Error, LeaveEventGroup},
    {"guild/getPlayerStats", Panel::Error, PlayerStats},
    {"guild/checkAndUpdateGuildSeasonInfo", Panel::Disconnect, CheckSeason},
    {"guild/getAllLeaderboards", Panel::Disconnect, GetLeaderboards},
    {"guild/getGlobalLeaderboard", Panel::Disconnect, GetGlobalLeaderboard},
};

}  // namespace

const Area kGuildLife(kRows);

}  // namespace server
