// Squads: finding and founding one, leading it, and leaving it. The game's words call them guilds.
#include <algorithm>
#include <array>

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/Realtime.h"
#include "server/account/Company.h"
#include "server/account/Leagues.h"
#include "server/account/Pace.h"
#include "server/account/Squads.h"
#include "server/account/Wallet.h"
#include "server/core/PlayerText.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr size_t kLongestDescription = 200, kLongestRegion = 60;
constexpr int kHighestHouseLevel = 21, kHighestRank = 20;

// ---- What the caller may do

Squad SquadLedByCaller(Call& call) {
  Squad squad = SquadOfCall(call);
  Require(squad.IsLed(call.account.Code()), "only who leads the squad may do this");
  return squad;
}

// Somebody else of his squad.
std::string MemberMeant(const Call& call, const Squad& squad, std::string_view name) {
  std::string code = call.request.Text(name);
  // Callers rely on this check: ChangeRole reads the member's role without asking again whether
  // there is one.
  Require(squad.Member(code).has_value(), "there is no such member");
  Require(code != call.account.Code(), "nobody does this to himself");
  return code;
}

// How many of the rank's thresholds his clout has reached.
int RankOf(const Call& call) {
  auto clout = call.account.Section("voteData").Get<int64_t>("totalReputationPoints");
  return static_cast<int>(std::ranges::count_if(
      call.content.title.Objects("TasteMakerRank"),
      [clout](const JSONObject& rank) { return rank.Get<int64_t>("reputationPoints") <= clout; }));
}

// The first threshold is 0, and so is the lowest rank that a squad can ask for.
bool IsGoodEnough(const Call& call, const JSONObject& settings) {
  // A squad that asks for rank 0 takes everybody whose count is at least 1. One that asks for 2
  // needs three thresholds reached.
  return call.account.HouseLevel() >= settings.Get<int>("houseLvlMinimum") &&
         RankOf(call) > settings.Get<int>("tasteMakerRankMinimum");
}

// ---- Finding one

// What somebody sees of a squad who doesn't belong to it.
JSONObject FromOutside(const Call& call, const JSONObject& guild) {
  // Clones are needed here, because the lines below blank out fields that the stored squad must
  // keep.
  JSONObject shown{{"settings", guild.Object("settings").Clone()},
                   {"seasonInfo", guild.Object("seasonInfo").Clone()}};
  shown.Object("settings").Set("guildCode", "");  // its members give it to friends
  for (const auto& [code, member] : guild.Object("members").Members()) {
    JSONObject facts = member.As<JSONObject>().Clone();
    // The fields are emptied and not removed, so the client still finds every key.
    for (std::string_view own : {"pushRegistrationToken", "gameTextLanguage", "groupId"}) facts.Set(own, "");
    shown.Object("members").Set(code, facts);
  }
  std::vector<JSONValue> banned;
  // The caller learns only whether he is banned himself. The codes of others stay inside.
  if (Contains(guild, "banned", call.account.Code())) banned.push_back(call.account.Code());
  shown.Set("banned", banned);
  return shown;
}

// Some of all that fit, each with the same chance.
template <typename Fits>
JSONObject SomeGuilds(const Call& call, size_t most, Fits fits) {
  std::vector<JSONObject> chosen;
  int64_t seen = 0;
  call.tree.ForEach("guilds", [&](const std::string&, const JSONObject& node) {
    if (!node.IsObject("guildData") || !fits(node.Object("guildData"))) return;
    // The draw is made for each squad that fits, even while the list still has room, so the random
    // sequence moves on by one for each.
    const int64_t place = call.random.Between(0, seen++);
    if (chosen.size() < most) {
      chosen.push_back(FromOutside(call, node.Object("guildData")));
    } else if (place < static_cast<int64_t>(most)) {
      chosen[static_cast<size_t>(place)] = FromOutside(call, node.Object("guildData"));
    }
  });
  return Success({{"guilds", chosen}});
}

JSONObject GetGuilds(Call& call) {
  constexpr size_t kSuggestions = 10;
  std::vector<JSONObject> levels = call.content.title.Object("GuildData").Objects("guildLevels");
  return SomeGuilds(call, kSuggestions, [&](const JSONObject& guild) {
    const JSONObject settings = guild.Object("settings");
    // The level is held between 1 and the number of rows, because the row below is level - 1. A
    // stored 0 would otherwise reach before the first row.
    auto level = std::clamp<size_t>(settings.Get<uint32_t>("level"), 1, levels.size());
    // These are the conditions that JoinGuild sets too, so the suggestions are squads that would
    // take the player.
    return settings.Text("recruitmentType") == "open" && IsGoodEnough(call, settings) &&
           settings.Get<int>("membersCount") < levels[level - 1].Get<int>("maxMemberCount") &&
           !Contains(guild, "banned", call.account.Code());
  });
}

// Whoever knows its code also finds a squad that takes only guests of its members, and is one.
JSONObject SearchGuilds(Call& call) {
  constexpr size_t kMostFound = 30;
  // The cut comes before the other steps, so an overlong keyword costs no more than 200 characters
  // of work for trimming and comparing.
  const std::string typed = call.request.Text("keyword").substr(0, 200),
                    keyword = SmallLetters(engine::Trim(typed)),  // keyboards end words with a blank
      region = call.request.Text("region");
  return SomeGuilds(call, kMostFound, [&](const JSONObject& guild) {
    const JSONObject settings = guild.Object("settings");
    // The code is compared before anything else, so it finds a squad of any recruitment. JoinGuild
    // later reads "invitedTo" to let a guest in. Only one invitation is remembered, and a later
    // match replaces it.
    if (SmallLetters(settings.Text("guildCode")) == keyword) {
      call.account.Private().Set("invitedTo", settings.Text("guildId"));
      return true;
    }
    // An empty keyword is found in every name, so it lists whatever the region allows. Closed
    // squads show up here as well, though JoinGuild turns the player away.
    return settings.Text("recruitmentType") != "inviteOnly" &&
           (region.empty() || settings.Text("region") == region) &&
           SmallLetters(settings.Text("guildName")).find(keyword) != std::string::npos;
  });
}

// ---- Its name

std::string NewName(Call& call, const std::string& former = {}) {
  std::string name = NameFrom(call, "guildName", 3, 20), small = SmallLetters(name);
  // The former name is let through, or a squad that only changes its capitals would be stopped by
  // its own entry.
  bool isTaken = small != SmallLetters(former) && call.documents.Find("squadName", small);
  if (isTaken) throw Refused("there is a squad of this name", "_TAKEN");
  return name;
}

JSONObject ValidateGuildName(Call& call) {
  std::optional<Squad> own = Squad::OfCaller(call);
  // Whoever has a squad may ask for its present name again. For the others there is no former name
  // to excuse.
  NewName(call, own ? own->Settings().Text("guildName") : "");
  return Success();
}

// ---- Founding one, coming and going

std::string NewCode(const Call& call) {
  constexpr std::string_view kLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
  std::string code;
  do {
    code.clear();
    for (char byte : engine::RandomBytes(6))
      code += kLetters[static_cast<unsigned char>(byte) % kLetters.size()];
  } while (call.documents.Find("squadCode", code));
  // The code is stored at once, so that the next squad's draw finds it taken.
  call.documents.Put("squadCode", code, {{"isTaken", true}});
  return code;
}

std::string RecruitmentFrom(const Call& call) {
  constexpr std::array<std::string_view, 3> kTypes{"open", "inviteOnly", "closed"};
  std::string type = call.request.Text("recruitmentType");
  Require(std::ranges::count(kTypes, type) > 0, "there is no such recruitment");
  return type;
}

// A minimum outside the range is moved to its nearest end and not refused: 50 for the house level
// becomes 21.
int MinimumFrom(const Call& call, std::string_view name, int highest) {
  return std::clamp(call.request.Get<int>(name), 0, highest);
}

// Membership is kept on two sides, and both are written here: the squad lists the player, and his
// private part names the squad. The empty groupId means that he has no partner yet.
void Enter(Call& call, Squad& squad, std::string_view role) {
  Squad::Values member = PublicFacts(call.account);
  member.insert(member.end(), {{"role", role}, {"groupId", ""}});
  squad.SetMember(call.account.Code(), member);
  call.account.Private().Set("guildId", squad.Id());
  if (call.settings.IsAtHome()) Attend(call, squad);
}

JSONObject CreateGuild(Call& call) {
  Require(!Squad::OfCaller(call), "the player has a squad already");
  // Six random bytes become twelve hex digits after the "g".
  std::string name = NewName(call), id = "g" + engine::ToHex(engine::RandomBytes(6));
  JSONObject settings{{"recruitmentType", RecruitmentFrom(call)},
                      {"guildId", id},
                      {"guildCode", NewCode(call)},
                      {"guildName", name},
                      {"guildInsigniaName", WordFrom(call, "guildInsigniaName")},
                      {"guildDescription", WordsFrom(call, "guildDescription", 0, kLongestDescription)},
                      {"region", WordsFrom(call, "region", 0, kLongestRegion)},
                      {"level", 1},
                      {"capital", 0},
                      {"totalReputationPoints", 0},
                      {"houseLvlMinimum", MinimumFrom(call, "houseLvlMinimum", kHighestHouseLevel)},
                      {"tasteMakerRankMinimum", MinimumFrom(call, "tasteMakerRankMinimum", kHighestRank)},
                      {"isDisbanded", false},
                      {"membersCount", 0}};
  auto price = call.content.title.Object("StoreData").Object("storePrices").Get<int64_t>("createGuild");
  // The hearts are taken after the name and the settings have been read, so a text that is refused
  // costs nothing.
  Require(Take(call.account, Currency::Hearts, price), "there are not enough hearts");
  // The squad is founded without members, and Enter then adds the founder as its owner. The answer
  // is cloned after that, so he is in it.
  Squad squad = Squad::Found(call, {{"settings", settings}, {"seasonInfo", FirstSeason(call)}});
  Enter(call, squad, "owner");
  return Success({{"guildData", squad.Document().Clone()}, {"userVirtualCurrency", Balances(call.account)}});
}

JSONObject JoinGuild(Call& call) {
  const std::string id = call.request.Text("guildId"), code = call.account.Code();
  Require(!Squad::OfCaller(call), "the player has a squad already");
  std::optional<Squad> squad = Squad::Find(call, id);
  Require(squad.has_value(), "there is no such squad any more");
  const std::string takes = squad->Settings().Text("recruitmentType");
  Require(takes != "closed", "the squad takes nobody");
  // An open squad takes anybody. Otherwise the last code that the player searched for has to be
  // this squad's.
  Require(takes == "open" || call.account.Private().Text("invitedTo") == id, "the squad takes only guests");
  Require(!Contains(squad->Document(), "banned", code), "the squad has banned the player");
  Require(IsGoodEnough(call, squad->Settings()), "the squad wants more experienced players");
  // A full squad is no refusal but an answer of its own, with the squad as an outsider sees it.
  if (squad->CountMembers() >= squad->MostMembers())
    return {{"status", "_FULL"}, {"guildData", FromOutside(call, squad->Document())}};
  // The pace is asked after all the other conditions, just before the player enters.
  Require(HadTimeFor(call, Pastime::LookAround), "nobody comes and goes so quickly");
  Enter(call, *squad, "member");
  squad->Announce("join", code);
  return Success({{"guildData", squad->Document().Clone()}});
}

// Whoever was removed a moment ago is where he wants to be.
JSONObject LeaveGuild(Call& call) {
  const std::string code = call.account.Code();
  std::optional<Squad> squad = Squad::OfCaller(call);
  if (!squad) return Success();
  // This is counted before anybody is removed. The last member may leave even as owner, and the
  // squad is then disbanded instead of standing empty.
  const bool isLast = squad->CountMembers() == 1;
  Require(isLast || !squad->IsOwned(code), "its owner has to find a new one first");
  if (isLast) {
    squad->Disband();
  } else {
    squad->Remove(code);
    squad->Announce("leave", code);
  }
  // An empty guildId is how the account says that it has no squad, so the player can found or join
  // another one.
  call.account.Private().Set("guildId", "");
  return Success();
}

JSONObject DisbandGuild(Call& call) {
  Squad squad = SquadOfCall(call);
  Require(squad.IsOwned(call.account.Code()), "only the owner may disband his squad");
  squad.Disband();
  call.account.Private().Set("guildId", "");
  return Success();
}

// ---- Members

JSONObject KickPlayer(Call& call) {
  Squad squad = SquadLedByCaller(call);
  const std::string code = MemberMeant(call, squad, "kickedMemberPlayerCode");
  const bool isBan = call.request.Get<bool>("ban");
  // This stops a leader who isn't the owner. The owner can't get here with his own code, since
  // MemberMeant has refused it.
  Require(!squad.IsOwned(code), "nobody removes the owner");
  squad.Remove(code);
  // The ban comes on top of the removal. Without it the player could join again, as JoinGuild
  // looks only at the list of the banned.
  if (isBan) squad.Ban(code);
  squad.Announce(isBan ? "ban" : "kick", call.account.Code(), code);
  return Success();
}

template <const char* member, const char* role, const char* action>
JSONObject ChangeRole(Call& call) {
  Squad squad = SquadLedByCaller(call);
  const std::string code = MemberMeant(call, squad, member);
  Require(!squad.IsOwned(code), "the owner stays what he is");
  // Whoever has the role already keeps it, and the squad's chat isn't told a second time.
  if (squad.Member(code)->Text("role") == role) return Success();
  squad.SetMember(code, {{"role", role}});
  squad.Announce(action, call.account.Code(), code);
  return Success();
}

// These are named arrays because C++ doesn't take a string literal as a template argument.
constexpr char kPromoted[] = "promotedMemberPlayerCode", kDemoted[] = "demotedMemberPlayerCode";
constexpr char kInviter[] = "inviter", kMember[] = "member", kPromote[] = "promote", kDemote[] = "demote";

JSONObject SetNewOwner(Call& call) {
  Squad squad = SquadOfCall(call);
  Require(squad.IsOwned(call.account.Code()), "only the owner may choose another one");
  // MemberMeant rules out the owner himself, so a squad is handed only to somebody else in it.
  squad.HandOver(MemberMeant(call, squad, "newOwnerPlayerCode"));
  return Success();
}

// ---- Its looks and rules

JSONObject UpdateName(Call& call) {
  Squad squad = SquadLedByCaller(call);
  // The present name goes along as the former one, so changing only its capitals is allowed.
  squad.Rename(NewName(call, squad.Settings().Text("guildName")));
  return Success();
}

JSONObject UpdateInsignia(Call& call) {
  SquadLedByCaller(call).Set({{"guildInsigniaName", WordFrom(call, "guildInsigniaName")}});
  return Success();
}

JSONObject UpdateDescription(Call& call) {
  SquadLedByCaller(call).Set(
      {{"guildDescription", WordsFrom(call, "guildDescription", 0, kLongestDescription)}});
  return Success();
}

JSONObject UpdateSettings(Call& call) {
  // The caller's rights are checked first, then all the values are read, and only then is anything
  // set, so a wrong recruitment type changes nothing. All five settings are written each time, so
  // the request has to carry the unchanged ones too.
  SquadLedByCaller(call).Set(
      {{"recruitmentType", RecruitmentFrom(call)},
       {"houseLvlMinimum", MinimumFrom(call, "houseLvlMinimum", kHighestHouseLevel)},
       {"tasteMakerRankMinimum", MinimumFrom(call, "tasteMakerRankMinimum", kHighestRank)},
       {"region", WordsFrom(call, "region", 0, kLongestRegion)},
       {"guildDescription", WordsFrom(call, "guildDescription", 0, kLongestDescription)}});
  return Success();
}

// Whoever runs the server reads it in the log; each player is heard once.
JSONObject ReportGuild(Call& call) {
  constexpr std::array<std::string_view, 3> kReasons{"name", "hateSpeech", "exploit"};
  const std::string reason = call.request.Text("reportGuildReason");
  std::optional<Squad> squad = Squad::Find(call, call.request.Text("guildId"));
  Require(squad && std::ranges::count(kReasons, reason) > 0, "there is nothing to report");
  // A second report of the same squad is answered with success but not logged, even if it gives
  // another reason.
  if (AddOnce(call.account.Private(), "reportedGuilds", squad->Id())) {
    engine::log::Warning("{} reports the squad {} \"{}\" for {}", call.account.Code(), squad->Id(),
                         squad->Settings().Text("guildName"), reason);
  }
  return Success();
}

constexpr Operation kRows[] = {
    {"guild/getGuilds", Panel::None, GetGuilds},
    {"guild/searchGuilds", Panel::None, SearchGuilds},
    {"guild/validateGuildName", Panel::None, ValidateGuildName},
    {"guild/createGuild", Panel::Error, CreateGuild},
    {"guild/joinGuild", Panel::Error, JoinGuild},
    {"guild/leaveGuild", Panel::Error, LeaveGuild},
    {"guild/disbandGuild", Panel::Error, DisbandGuild},
    {"guild/kickPlayerFromGuild", Panel::Error, KickPlayer},
    {"guild/promoteGuildMember", Panel::Error, ChangeRole<kPromoted, kInviter, kPromote>},
    {"guild/demoteGuildMember", Panel::Error, ChangeRole<kDemoted, kMember, kDemote>},
    {"guild/setNewGuildOwner", Panel::Error, SetNewOwner},
    {"guild/updateGuildName", Panel::Error, UpdateName},
    {"guild/updateGuildInsignia", Panel::Error, UpdateInsignia},
    {"guild/updateGuildDescription", Panel::Error, UpdateDescription},
    {"guild/updateGuildSettings", Panel::Error, UpdateSettings},
    {"reporting/submitGuildReport", Panel::Error, ReportGuild},
};

}  // namespace

const Area kGuild(kRows);

}  // namespace server
