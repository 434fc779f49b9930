#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "server/core/Call.h"

namespace server {

// A squad in the hands of one operation. What this changes is stored with the operation, and the members hear
// of it in the same order. Who belongs to it, its list of members alone tells.
class Squad {
 public:
  using Values = std::vector<std::pair<std::string_view, JSONValue>>;

  static std::optional<Squad> Find(Call& call, const std::string& id);
  static std::optional<Squad> OfCaller(Call& call);  // nothing for whoever has been removed meanwhile
  static Squad Found(Call& call, const JSONObject& document);

  // {"settings", "members", "removedMembers", "eventGroups", "banned", "seasonInfo", "demotionInfo"}: to look
  // at, and to send.
  const JSONObject& Document() const { return document_; }
  std::string Id() const { return Settings().Text("guildId"); }
  JSONObject Settings() const { return document_.Object("settings"); }
  void Set(const Values& settings);
  void Rename(const std::string& name);
  void SetSeason(const JSONObject& seasonInfo);

  // ---- Members
  std::optional<JSONObject> Member(const std::string& code) const;
  JSONObject Caller() const { return Member(call_->account.Code()).value(); }
  bool IsLed(const std::string& code) const;  // by him and others, or by him alone
  bool IsOwned(const std::string& code) const;
  size_t CountMembers() const { return document_.Object("members").Count(); }
  size_t MostMembers() const;
  void SetMember(const std::string& code, const Values& values);  // who is new comes with the first of them
  void Remove(const std::string& code);
  void Ban(const std::string& code);  // he can't come back
  void Disband();
  void HandOver(const std::string& code);
  void MissOwner();  // whoever stays away for weeks loses his squad, if he doesn't come back when told so

  // ---- Capital. The level follows the most that it has ever had.
  int64_t Capital() const { return Settings().Get<int64_t>("capital"); }
  void SetCapital(int64_t capital);

  // ---- Two members with one house, or one who waits for a partner
  std::optional<JSONObject> Group(const std::string& id) const;
  std::optional<JSONObject> GroupOf(const std::string& code) const;  // only a live one
  std::string FindWaitingGroup() const;                              // its id; empty when nobody waits
  void SetGroup(const std::string& id, const Values& values);
  void Pair(const std::string& id, const std::string& code);  // with the one who waits there
  void LeaveGroup(const std::string& code);
  void EndGroup(const std::string& id);  // and its chat
  void GiveUpHouse(const std::string& groupId);
  int64_t Refund(const std::string& groupId) const;  // what comes back of its house without a buyer
  void FinishHouse(const std::string& groupId, std::string_view status, int64_t profit);
  std::string PartnerChat(const std::string& groupId) const;

  // ---- Its chat
  std::string Chat() const { return fmt::format("guilds/{}/messages", Id()); }
  void Say(JSONObject message) const;
  // "guildSystemMessage_" + action: what somebody did to somebody.
  void Announce(std::string_view action, const std::string& sender, const std::string& receiver = {},
                const std::vector<std::string>& extra = {}) const;

 private:
  Squad(Call& call, JSONObject document) : call_(&call), document_(std::move(document)) {}

  void Change(std::string_view part, const std::string& name, const Values& values);
  void Tell(const std::string& path, const JSONValue& value) const;
  void CountTogether();
  int64_t CostOfHouse(const std::string& groupId) const;

  Call* call_;
  JSONObject document_;
};

bool IsWaiting(const JSONObject& eventGroup);  // for a partner

// The caller's, for what only a member can do.
Squad SquadOfCall(Call& call);

// What others see of a player: his record in a squad, without his place there.
Squad::Values PublicFacts(const Account& account);
// After each of his operations: his squad sees what has become of him.
void KeepMemberUpToDate(Call& call);

// Whoever buys elbow grease leaves a tenth of it to each of the others, who find it in the chat.
void ShareElbowGrease(Call& call, int64_t bought);

// "guildInfo" of the login. A game that has known a squad notices there that it is gone.
JSONObject GuildInfo(Call& call);

}  // namespace server
