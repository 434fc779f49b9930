/*
 * Edits a squad's JSON document in place and queues what changed in call.changes, addressed by
 * path. Settings go through Set, members through SetMember and groups through SetGroup; these skip
 * values that are already there, and a member's change also recounts the squad's totals. Partners
 * are linked from both sides, by groupId in the member and groupMembers in the group, so pairing,
 * leaving and finishing a house must keep the two in step. The functions after the class start
 * from the caller and find his squad through OfCaller.
 */
#include "server/account/Squads.h"

#include <algorithm>

#include "server/Realtime.h"
#include "server/account/Chats.h"
#include "server/account/Leagues.h"
#include "server/core/Days.h"
#include "server/core/PlayerText.h"

namespace server {
namespace {

constexpr size_t kMostRemoved = 100;  // whose names old messages still need
constexpr size_t kMostBanned = 500;

// The highest level whose capital is reached, from 1.
int LevelFor(const Content& content, int64_t capital) {
  std::vector<JSONObject> levels = content.title.Object("GuildData").Objects("guildLevels");
  // The count is a level only while thresholds rise from row to row: with 0, 100 and 500, a
  // capital of 250 reaches two rows, so level 2. Below the first threshold it is 0, and SetCapital
  // then keeps the former level.
  return static_cast<int>(std::ranges::count_if(
      levels, [capital](const JSONObject& row) { return row.Get<int64_t>("capitalThreshold") <= capital; }));
}

// Takes the first name as the oldest, so it depends on names keeping the order in which they were
// added.
void DropOldest(JSONObject members) {
  while (members.Count() > kMostRemoved) members.Remove(members.Names().front());
}

}  // namespace

// ---- Finding it

std::optional<Squad> Squad::Find(Call& call, const std::string& id) {
  constexpr size_t kLongestId = 40;
  if (id.empty() || id.size() > kLongestId) return std::nullopt;
  std::optional<JSONObject> document = call.documents.Find("squad", id);
  return document ? std::optional(Squad(call, *document)) : std::nullopt;
}

std::optional<Squad> Squad::OfCaller(Call& call) {
  SettleLeague(call);
  std::optional<Squad> squad = Find(call, call.account.Private().Text("guildId"));
  // The guildId in the account isn't enough, because Remove leaves it as it is. Whoever is no
  // longer among the members gets no squad here.
  return squad && squad->Member(call.account.Code()) ? squad : std::nullopt;
}

Squad Squad::Found(Call& call, const JSONObject& document) {
  Squad squad(call, document);
  call.documents.Put("squad", squad.Id(), document);
  call.documents.Put("squadName", SmallLetters(squad.Settings().Text("guildName")),
                     {{"guildId", squad.Id()}});
  call.changes.push_back({"guilds/" + squad.Id(), JSONObject{{"guildData", document.Clone()}}});
  return squad;
}

// ---- Changing it

void Squad::Tell(const std::string& path, const JSONValue& value) const {
  // Cloned, because the document goes on changing during the operation and an entry queued earlier
  // must keep the value it had then.
  call_->changes.push_back({fmt::format("guilds/{}/guildData/{}", Id(), path), value.Clone()});
}

// A member or group that has changed is told whole.
void Squad::Change(std::string_view part, const std::string& name, const Values& values) {
  JSONObject record = document_.Object(part).Object(name);
  // An empty record counts as changed, so somebody new is told even when no values are given.
  bool isChanged = record.Count() == 0;
  for (const auto& [key, value] : values) {
    if (record.Has(key) && record.Get<JSONValue>(key) == value) continue;
    record.Set(key, value);
    isChanged = true;
  }
  if (isChanged) Tell(fmt::format("{}/{}", part, name), record);
}

void Squad::Set(const Values& settings) {
  for (const auto& [name, value] : settings) {
    if (Settings().Get<JSONValue>(name) == value) continue;
    Settings().Set(name, value);
    Tell(fmt::format("settings/{}", name), value);
  }
}

void Squad::Rename(const std::string& name) {
  // The old key has to be built before Set overwrites guildName. Removing comes before putting:
  // "Foxes" and "FOXES" share one key, and the other order would delete the entry just made.
  call_->documents.Remove("squadName", SmallLetters(Settings().Text("guildName")));
  call_->documents.Put("squadName", SmallLetters(name), {{"guildId", Id()}});
  Set({{"guildName", name}});
}

void Squad::SetSeason(const JSONObject& seasonInfo) {
  document_.Set("seasonInfo", seasonInfo);
  Tell("seasonInfo", seasonInfo);
}

// ---- Members

std::optional<JSONObject> Squad::Member(const std::string& code) const {
  JSONObject members = document_.Object("members");
  return members.Has(code) ? std::optional(members.Object(code)) : std::nullopt;
}

bool Squad::IsOwned(const std::string& code) const {
  std::optional<JSONObject> member = Member(code);
  return member && member->Text("role") == "owner";
}

bool Squad::IsLed(const std::string& code) const {
  std::optional<JSONObject> member = Member(code);
  return member && member->Text("role") != "member";
}

size_t Squad::MostMembers() const {
  std::vector<JSONObject> levels = call_->content.title.Object("GuildData").Objects("guildLevels");
  // Levels count from 1, rows from 0. With 10 rows, level 12 is read as 10, at index 9. The table
  // needs at least one row.
  auto level =
      static_cast<size_t>(std::clamp(Settings().Get<int>("level"), 1, static_cast<int>(levels.size())));
  return levels.at(level - 1).Get<size_t>("maxMemberCount");
}

void Squad::SetMember(const std::string& code, const Values& values) {
  Change("members", code, values);
  CountTogether();
}

// Adds up everybody again instead of applying a difference, so the totals can't drift away from
// the list.
void Squad::CountTogether() {
  int64_t clout = 0;
  for (const auto& [code, member] : document_.Object("members").Members())
    clout += member.As<JSONObject>().Get<int64_t>("reputationPoints");
  Set({{"membersCount", static_cast<int64_t>(CountMembers())}, {"totalReputationPoints", clout}});
}

void Squad::Remove(const std::string& code) {
  // Comes first, because the group is found through the member's record. With that gone, his group
  // would go on listing him.
  LeaveGroup(code);
  JSONObject members = document_.Object("members"), removed = document_.Object("removedMembers");
  // Taken out and put back, so that somebody removed for the second time moves to the end and
  // DropOldest treats him as the latest.
  removed.Remove(code);
  removed.Set(code, members.Object(code).Clone());
  DropOldest(removed);
  members.Remove(code);
  Tell("members/" + code, nullptr);
  CountTogether();
}

void Squad::Ban(const std::string& code) {
  AddOnce(document_, "banned", code);
  auto banned = document_.Get<std::vector<JSONValue>>("banned");
  // One call adds at most one code, so dropping the first is enough: 501 become 500.
  if (banned.size() > kMostBanned) document_.Set("banned", std::vector(banned.begin() + 1, banned.end()));
  Tell("banned", document_.Get<JSONValue>("banned"));
}

void Squad::Disband() {
  Set({{"isDisbanded", true}});
  for (const std::string& code : document_.Object("members").Names()) Remove(code);
  // Groups with a finished house are still listed, because FinishHouse keeps them, and their chats
  // have to go too.
  for (const std::string& group : document_.Object("eventGroups").Names()) EndGroup(group);
  ForgetChat(*call_, Chat());
  call_->documents.Remove("squadName", SmallLetters(Settings().Text("guildName")));
  call_->documents.Remove("squadCode", Settings().Text("guildCode"));
  call_->documents.Remove("squad", Id());
  call_->changes.push_back({"guilds/" + Id(), nullptr});
}

void Squad::HandOver(const std::string& code) {
  std::string former;
  // The former owner is looked for before the new one gets the role, or the search could come upon
  // the new one.
  for (const auto& [other, member] : document_.Object("members").Members()) {
    if (member.As<JSONObject>().Text("role") == "owner") former = other;
  }
  SetMember(code, {{"role", "owner"}});
  if (!former.empty() && former != code) SetMember(former, {{"role", "inviter"}});
  Announce("newOwner", former, code);
}

void Squad::MissOwner() {
  constexpr int64_t kPatience = 30 * kDay, kNotice = 7 * kDay;
  std::vector<JSONObject> members;
  for (const auto& [code, member] : document_.Object("members").Members())
    members.push_back(member.As<JSONObject>());
  // Pairs compare the role first and reputation only within a role: an inviter with 50 points
  // stands before a member with 900. Sorted downwards, the owner comes first.
  auto rank = [](const JSONObject& member) {
    std::string role = member.Text("role");
    return std::pair(role == "owner"     ? 2
                     : role == "inviter" ? 1
                                         : 0,
                     member.Get<int64_t>("reputationPoints"));
  };
  std::ranges::sort(members, std::greater(), rank);
  auto isHere = [this](const JSONObject& member) {
    const std::string code = member.Text("playerCode");
    JSONObject status = call_->documents.FindOrAdd("presence", code).Object("onlineStatus");
    // The caller counts as here whatever his presence says, since he is acting right now.
    return code == call_->account.Code() || status.Get<bool>("isActive") ||
           call_->now - status.Get<int64_t>("lastOnline") <= kPatience;
  };
  const auto next = std::ranges::find_if(members, isHere);  // the owner himself, unless he is missed
  // The first one here stands further down, so the owner is missed. If nobody is here, there is no
  // successor and nothing is handed over.
  const bool isAway = next != members.begin() && next != members.end();
  const bool isTold = document_.Has("demotionInfo");
  // The first call that misses him only sets a term seven days ahead. Noticed on day 40, the squad
  // changes hands at the first call from day 47 on, unless he is back by then.
  if (isAway && !isTold) {
    document_.Set("demotionInfo", JSONObject{{"time", call_->now + kNotice}});
    return Tell("demotionInfo", document_.Object("demotionInfo"));
  }
  if (!isTold || (isAway && call_->now < document_.Object("demotionInfo").Get<int64_t>("time"))) return;
  document_.Remove("demotionInfo");
  Tell("demotionInfo", nullptr);
  if (isAway) HandOver(next->Text("playerCode"));
}

// ---- Capital

void Squad::SetCapital(int64_t capital) {
  // The level never falls: with thresholds 0, 100 and 500, a squad of level 3 whose capital drops
  // to 100 stays at 3. Passing several thresholds at once gives one message, with the final level.
  int before = Settings().Get<int>("level"), level = std::max(before, LevelFor(call_->content, capital));
  Set({{"capital", std::clamp<int64_t>(capital, 0, kLargestAmount)}, {"level", level}});
  if (level > before) Announce("levelUp", "", "", {std::to_string(level)});
}

// ---- Partners

std::optional<JSONObject> Squad::Group(const std::string& id) const {
  if (id.empty()) return std::nullopt;
  JSONObject groups = document_.Object("eventGroups");
  return groups.Has(id) ? std::optional(groups.Object(id)) : std::nullopt;
}

std::optional<JSONObject> Squad::GroupOf(const std::string& code) const {
  std::optional<JSONObject> member = Member(code), group = member ? Group(member->Text("groupId")) : member;
  if (!group) return std::nullopt;
  std::string status = group->Text("eventStatus");
  return status == "_INACTIVE" || status == "_ACTIVE" ? group : std::nullopt;
}

std::string Squad::FindWaitingGroup() const {
  for (const auto& [id, group] : document_.Object("eventGroups").Members()) {
    if (IsWaiting(group.As<JSONObject>())) return id;
  }
  return {};
}

void Squad::SetGroup(const std::string& id, const Values& values) {
  Change("eventGroups", id, values);
}

void Squad::Pair(const std::string& id, const std::string& code) {
  auto partners = Group(id).value().Get<std::vector<std::string>>("groupMembers");
  partners.push_back(code);
  SetGroup(id, {{"groupMembers", partners}, {"timestamp", call_->now}});
  SetMember(code, {{"groupId", id}});
}

void Squad::LeaveGroup(const std::string& code) {
  std::optional<JSONObject> group = GroupOf(code);
  if (!group) return;
  const std::string id = group->Text("groupId"), caller = call_->account.Code();
  auto partners = group->Get<std::vector<std::string>>("groupMembers");
  SetGroup(id, {{"removedBy", caller == code ? "" : caller}});
  // FinishHouse, reached from here, frees both partners, so the steps below are only for a group
  // whose house hasn't begun.
  if (group->Text("eventStatus") == "_ACTIVE") return GiveUpHouse(id);
  std::erase(partners, code);
  if (partners.empty()) {
    EndGroup(id);
  } else {
    SetGroup(id, {{"groupMembers", partners}, {"timestamp", 0}});
  }
  SetMember(code, {{"groupId", ""}});
}

void Squad::EndGroup(const std::string& id) {
  document_.Object("eventGroups").Remove(id);
  Tell("eventGroups/" + id, nullptr);
  ForgetChat(*call_, PartnerChat(id));
}

int64_t Squad::CostOfHouse(const std::string& groupId) const {
  std::optional<JSONObject> house = call_->documents.Find("sharedHouse", SharedName(Id(), groupId));
  return house ? house->Get<int64_t>("investment") : 0;
}

// Most of its cost. Members lose something for their squad once a season, so that nobody ruins it with one
// house after the other.
int64_t Squad::Refund(const std::string& groupId) const {
  const int64_t cost = CostOfHouse(groupId), season = Season(*call_).Get<int64_t>("startTime");
  const auto partners = Group(groupId).value().Get<std::vector<std::string>>("groupMembers");
  for (const auto& [id, value] : document_.Object("eventGroups").Members()) {
    const auto other = value.As<JSONObject>();
    // The group's timestamp, which Pair sets, decides whether a loss belongs to this season, and
    // one partner in common is enough. This group's own loss isn't recorded yet, because
    // GiveUpHouse asks before it finishes the house.
    const bool hasLost = other.Get<int64_t>("profit") < 0 && other.Get<int64_t>("timestamp") >= season;
    if (hasLost && std::ranges::any_of(partners, [&other](const std::string& partner) {
          return Contains(other, "groupMembers", partner);
        }))
      return cost;
  }
  return cost * 9 / 10;
}

void Squad::GiveUpHouse(const std::string& groupId) {
  // Must come before FinishHouse, which deletes the house whose cost is read. For a cost of 1000,
  // the season's first loss returns 900 and leaves a profit of -100. The next returns the whole
  // 1000 with a profit of 0, so it isn't a loss itself.
  const int64_t refund = Refund(groupId);
  SetCapital(Capital() + refund);
  FinishHouse(groupId, "_TERMINATED", refund - CostOfHouse(groupId));
}

void Squad::FinishHouse(const std::string& groupId, std::string_view status, int64_t profit) {
  const auto partners = Group(groupId).value().Get<std::vector<std::string>>("groupMembers");
  SetGroup(groupId, {{"eventStatus", status}, {"profit", profit}});
  for (const std::string& partner : partners) {
    // SetMember would give a partner who has left the squad a new record.
    if (Member(partner)) SetMember(partner, {{"groupId", ""}});
  }
  const std::string name = SharedName(Id(), groupId);
  call_->documents.Remove("sharedHouse", name);
  call_->changes.push_back({"sharedHouses/" + name, nullptr});
}

std::string Squad::PartnerChat(const std::string& groupId) const {
  return fmt::format("directMessages/{}/messages", SharedName(Id(), groupId));
}

// ---- Its chat

void Squad::Say(JSONObject message) const {
  server::Say(*call_, Chat(), std::move(message));
}

void Squad::Announce(std::string_view action, const std::string& sender, const std::string& receiver,
                     const std::vector<std::string>& extra) const {
  Say({{"type", "system"},
       {"action", action},
       {"sender", sender},
       {"receiver", receiver},
       {"extraArgs", extra}});
}

bool IsWaiting(const JSONObject& group) {
  return group.Text("eventStatus") == "_INACTIVE" &&
         group.Get<std::vector<JSONValue>>("groupMembers").size() == 1;
}

// ---- The caller among others

Squad SquadOfCall(Call& call) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  const std::string meant = call.request.Text("guildId");
  bool isMeant = squad && (meant.empty() || meant == squad->Id());
  // An empty guildId in the request means his own squad. The dereference below relies on Require
  // not returning when this is false.
  Require(isMeant, "the player is no member of this squad");
  return *squad;
}

// Role and groupId are left out, so writing these facts into a member's record keeps both: Change
// touches only the keys it is given.
Squad::Values PublicFacts(const Account& account) {
  const JSONObject& document = account.document;
  return {{"playerCode", account.Code()},
          {"username", document.Text("username")},
          {"avatarName", document.Object("accountInfo").Text("avatarName")},
          {"houseLvl", account.HouseLevel()},
          {"reputationPoints", account.Section("voteData").Get<int64_t>("totalReputationPoints")},
          {"gameTextLanguage", document.Text("language")},
          {"pushRegistrationToken", document.Text("pushToken")}};
}

void KeepMemberUpToDate(Call& call) {
  JSONObject remembered = call.account.Private();
  if (remembered.Text("guildId").empty()) return;
  JSONObject facts;
  for (const auto& [name, value] : PublicFacts(call.account)) facts.Set(name, value);
  facts.Set("investedCapital", remembered.Get<int64_t>("investedCapital"));
  // Compared with the facts noted last time, so an operation that changed none of them writes
  // nothing here.
  if (remembered.Object("shown") == facts) return;
  remembered.Set("shown", facts);
  call.documents.Put("figures", call.account.Code(),
                     {{"username", facts.Text("username")},
                      {"avatarName", facts.Text("avatarName")},
                      {"houseLvl", call.account.HouseLevel()},
                      {"voteDataTotalReputationPoints", facts.Get<int64_t>("reputationPoints")},
                      {"reputationPoints", facts.Get<int64_t>("reputationPoints")},
                      {"investedCapital", facts.Get<int64_t>("investedCapital")}});
  if (std::optional<Squad> squad = Squad::OfCaller(call))
    squad->SetMember(call.account.Code(), PublicFacts(call.account));
}

void ShareElbowGrease(Call& call, int64_t bought) {
  std::optional<Squad> squad = Squad::OfCaller(call);
  // Rounded down: 57 gives 5 to each of the others, while 9 gives nothing and sends no message.
  const int64_t share = bought / 10;
  if (!squad || share == 0) return;
  JSONObject rewards;
  for (const std::string& code : squad->Document().Object("members").Names()) {
    if (code != call.account.Code())
      rewards.Set(code, JSONObject{{"currencyType", "elbowgrease"}, {"amount", share}, {"collected", false}});
  }
  if (rewards.Count() > 0)
    squad->Say({{"type", "reward"}, {"sender", call.account.Code()}, {"rewards", rewards}});
}

JSONObject GuildInfo(Call& call) {
  JSONObject remembered = call.account.Private();
  std::optional<Squad> squad = Squad::OfCaller(call);
  JSONObject none{{"settings", JSONObject{{"guildId", ""}, {"level", 1}}}};
  return {{"lastActivatedGuildWorkerTimestamp", remembered.Get<int64_t>("guildWorkerTime")},
          {"lastGuildCapitalInvestmentTimestamp", remembered.Get<int64_t>("guildInvestmentTime")},
          {"guildData", squad ? squad->Document().Clone() : none}};
}

}  // namespace server
