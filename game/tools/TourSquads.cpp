/*
 * Carries out a tour's squad calls by looking their names up in two tables. Deeds are handed to
 * the squad manager or the HUD and answer through callbacks. Looks return what is still missing,
 * or nothing once the condition holds, and LookOut repeats them frame by frame until then or until
 * its time is up. Either way the tour's done receives an empty text for success and a reason
 * otherwise.
 */
#include "tools/TourSquads.h"

#include <map>

#include "core/The.h"
#include "data/HouseData.h"
#include "hub/Place.h"
#include "squads/ChatManager.h"
#include "squads/GuildManager.h"
#include "squads/PlayerStatusManager.h"
#include "squads/SharedHouseManager.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

using Done = engine::Tour::Done;

GuildManager& Squads() {
  return The<GuildManager>();
}

// Members are kept by player code, so a name takes a search through them all. The pointer leads
// into currentGuild: use it at once and don't keep it across frames, in which the squad may
// change.
const GuildMemberData* Find(const std::string& name) {
  for (const auto& [code, member] : Squads().currentGuild.members) {
    if (member.username == name) return &member;
  }
  return nullptr;
}

// Throws at once instead of waiting as a look does. A tour that promotes or kicks somebody who has
// just joined should let "sees" succeed first.
std::string CodeOf(const JSONObject& with) {
  const GuildMemberData* member = Find(with.Text("name"));
  if (!member) throw std::runtime_error("nobody in the squad is called " + with.Text("name"));
  return member->playerCode;
}

// ---- What they do

void Join(const JSONObject& with, const std::function<void()>& done, const std::function<void()>& refused) {
  // The callbacks copy their captures, because they run after this call has returned. An empty
  // result isn't a refusal: the search is repeated every half second until it finds something or
  // fails itself. The first hit is joined without comparing its name.
  Squads().SearchGuilds(
      with.Text("name"), "",
      [=] {
        const auto& found = Squads().searchGuildResult;
        if (found.empty()) {  // a new one is found a moment later
          Squads().CallLater(0.5f, [=] { Join(with, done, refused); });
          return;
        }
        Squads().JoinGuild(found[0].guildId, done, refused, refused);
      },
      refused);
}

using Deed = void (*)(const JSONObject& with, const std::function<void()>& done,
                      const std::function<void()>& refused);
const std::map<std::string, Deed, std::less<>> kDeeds = {
    {"found",
     [](const auto& with, const auto& done, const auto& refused) {
       Squads().CreateGuild(with.Text("name"), "keys_1", "", GuildData::RecruitmentType::open, "", 0, 0, done,
                            refused, refused);
     }},
    {"join", Join},
    {"leave", [](const auto&, const auto& done, const auto& refused) { Squads().LeaveGuild(done, refused); }},
    {"say", [](const auto& with, const auto& done,
               const auto& refused) { Squads().SendChatMessage(with.Text("message"), done, refused); }},
    {"promote", [](const auto& with, const auto& done,
                   const auto& refused) { Squads().PromoteGuildMember(CodeOf(with), done, refused); }},
    {"kick",
     [](const auto& with, const auto& done, const auto& refused) {
       Squads().KickPlayerFromGuild(CodeOf(with), with.template Get<bool>("ban"), done, refused);
     }},
    {"invest",
     [](const auto& with, const auto& done, const auto& refused) {
       Squads().InvestCapital(with.template Get<int64_t>("amount"), done, refused);
     }},
    {"pair",
     [](const auto&, const auto& done, const auto& refused) { Squads().JoinEventGroup("", done, refused); }},
    // To the house that partners renovate in this season, theirs or still for sale.
    {"visit",
     [](const auto&, const auto& done, const auto&) {
       // Without a shared house the trip goes to the one for sale, given by template and
       // neighborhood. done follows directly, so success means that the trip was asked for, not
       // that the player has arrived.
       HousePtr house = Squads().GetSquadHouseDataInstance();
       house ? Hud::GoToHouseData(house, true)
             : Hud::GoToGuildEventHouse(Squads().eventHouseTemplate, Squads().eventHouseNeighborhoodId, 0);
       done();
     }},
};

// ---- What they see: what is missing yet

std::string MissingMember(const JSONObject& with) {
  // Role and online state are compared if the step names them. A player without a status entry
  // counts as offline.
  const GuildMemberData* member = Find(with.Text("name"));
  if (!member) return "no member is called " + with.Text("name");
  if (with.Has("role") && with.Text("role") != EnumName(member->role))
    return "he is " + std::string(EnumName(member->role));
  if (!with.Has("online")) return "";
  const auto& players = The<PlayerStatusManager>().players;
  auto status = players.find(member->playerCode);
  bool isOnline = status != players.end() && status->second.isActive;
  return isOnline == with.Get<bool>("online") ? "" : isOnline ? "he is online" : "he is offline";
}

std::string MissingMessage(const JSONObject& with) {
  const auto& messages = Squads().guildChatMessages;
  // Exactly one is right: 0 means that the message hasn't come yet, 2 that it was delivered or
  // added twice.
  auto count = std::ranges::count(messages, with.Text("message"), &GuildChatMessage::message);
  return count == 1 ? "" : fmt::format("it stands {} times among {} messages", count, messages.size());
}

std::string MissingHouse(const JSONObject& with) {
  HousePtr house = Squads().GetSquadHouseDataInstance();
  if (!house) return with.Get<bool>("gone") ? "" : "there is no shared house";
  // A worker slot counts as a job while its deadline isn't 0.
  auto jobs = std::ranges::count_if(house->workers, [](const JobPtr& job) { return job->deadline != 0; });
  if (with.Get<bool>("gone")) return "it is still there";
  return jobs == with.Get<int>("jobs") ? "" : fmt::format("{} contractors work there", jobs);
}

// What the squad had, and what its partners have earned or lost with their houses since.
std::string MissingCapital(const JSONObject& with) {
  // The step gives the capital before the houses are settled. With 1000 given, an expired group
  // with a profit of 200 and a running one with 50, 1200 is expected; a negative profit lowers the
  // sum. The match must be exact.
  const GuildData& guild = Squads().currentGuild;
  auto expected = with.Get<int64_t>("capital");
  for (const auto& [id, group] : guild.eventGroups) {
    if (!group.IsNotExpired()) expected += group.profit;
  }
  return guild.capital == expected ? ""
                                   : fmt::format("it has {}, and should have {}", guild.capital, expected);
}

using Look = std::string (*)(const JSONObject& with);
const std::map<std::string, Look, std::less<>> kLooks = {
    {"sees", MissingMember},
    {"misses",
     [](const auto& with) { return Find(with.Text("name")) ? "he is still there" : std::string(); }},
    {"hears", MissingMessage},
    {"isOut", [](const auto&) { return Squads().isInGuild ? "he is in a squad" : std::string(); }},
    {"has", MissingCapital},
    {"house", MissingHouse},
};

// Takes its arguments by value, because the coroutine outlives the call that started it. The first
// look comes before any waiting, so a condition that already holds costs no frame. Patience is 9
// seconds unless the step says otherwise, summed up from frame times. When it runs out, the last
// missing text becomes the reason.
Task LookOut(Look look, JSONObject with, Done done) {
  const float patience = with.Has("seconds") ? with.Get<float>("seconds") : 9;
  std::string missing = look(with);
  for (float time = 0; !missing.empty() && time < patience; time += Clock::Delta()) {
    co_await NextFrame();
    missing = look(with);
  }
  done(missing);
}

}  // namespace

// Looks are searched first, so a name in both tables would never reach its deed. A deed's refusal
// carries no detail: whatever the manager refuses, the tour reads the same sentence.
void CallSquadFromTour(const std::string& name, const JSONObject& with, const Done& done) {
  if (auto look = kLooks.find(name); look != kLooks.end()) {
    Squads().StartTask(LookOut(look->second, with, done));
    return;
  }
  auto deed = kDeeds.find(name);
  if (deed == kDeeds.end()) throw std::runtime_error("there is no squad/" + name);
  deed->second(
      with, [done] { done(""); }, [done] { done("the server refuses"); });
}

}  // namespace casmora
