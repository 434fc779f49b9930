/*
 * Makes, finds and resets accounts, brings them up to the present content, settles what a new day
 * brings and builds the reply to a login. An account is a handle on its JSON document: its
 * sections are changed in place, which is why most functions here return nothing.
 * PrepareStartValues has to run before accounts are made or brought up to date, because both use
 * the start values and the version that it leaves in the content.
 */
#include "server/account/Accounts.h"

#include <fmt/chrono.h>

#include <algorithm>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/account/EventCalendar.h"
#include "server/account/Houses.h"
#include "server/account/Missions.h"
#include "server/account/Moments.h"
#include "server/account/Rewards.h"
#include "server/account/Roads.h"
#include "server/account/SharedHouses.h"
#include "server/account/Showcases.h"
#include "server/account/Skills.h"
#include "server/account/Squads.h"
#include "server/account/Store.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"

namespace server {
namespace {

std::string NewId(size_t bytes) {
  return engine::ToHex(engine::RandomBytes(bytes));
}

// What players tell each other: nothing in it can be misread.
std::string NewPlayerCode(Documents& documents) {
  // These are 32 letters, and 256 is a multiple of 32, so each is equally likely. The cast below
  // keeps bytes above 127 from becoming negative indexes. A code that already has a presence
  // document is drawn again.
  constexpr std::string_view kLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
  std::string code;
  do {
    code.clear();
    for (char byte : engine::RandomBytes(8))
      code += kLetters[static_cast<unsigned char>(byte) % kLetters.size()];
  } while (documents.Find("presence", code));
  return code;
}

void StartRoads(const Content& content, const Account& account) {
  JSONObject cityRoad = account.Section("cityUnlockProgression");
  JSONObject houseRoad = account.Section("houseProgressionRoad").Object("houseProgressionRoad");
  for (const std::string& city : content.cities) {
    JSONObject counts{{"soldHouseCount", 0}, {"milestonesUnlocked", 0}, {"milestonesCollected", 0}};
    // A real copy: both roads share the three counts, but each gets a further one that the other
    // must not show.
    JSONObject houseCounts = counts.Clone();
    counts.Set("unlockHouseProgressionRoad", false);
    houseCounts.Set("premiumMilestonesCollected", 0);
    cityRoad.Set(city, JSONObject{{"basicInfo", counts}});
    houseRoad.Set(city, JSONObject{{"basicInfo", houseCounts}});
  }
}

// The mystery crates of the season, which the store counts down.
JSONObject SwatchSeason(const Call& call) {
  JSONObject remembered = call.account.Private().Object("swatchSeason");
  if (remembered.Get<int64_t>("endTime") <= call.now) {
    Merge(remembered, call.content.rewards.Object("swatchSeason"));
    auto days = std::max<int64_t>(1, call.content.rewards.Get<int64_t>("seasonDays"));
    // The current week counts as the first. With 28 season days the end is 21 days after next
    // Monday, which is a Monday again.
    remembered.Set("endTime", NextMonday(call.now) + (days - 7) * kDay);
    remembered.Set("freeResetEndTime", 0);
  }
  return remembered;
}

// Not for whoever has what it advertises, nor when its time is over.
bool IsNews(const Call& call, const std::string& type) {
  const bool isInSquad = !call.account.Private().Text("guildId").empty();
  if (type == "guilds") return !isInSquad;
  if (type == "guildEvent") return isInSquad;
  if (type == "elbowGreaseEvent") return RunningEvent(call, EventKind::Mini).has_value();
  if (type == "deepLinkHPR") return false;  // belongs to a link; from the list it would come at each start
  const JSONObject advertised = call.content.rewards.Object("newsOfSkills");
  // A type without a list of skills is news for everybody. One with a list stays news as long as
  // at least one of its skills is missing.
  if (!advertised.Has(type)) return true;
  return std::ranges::any_of(advertised.Get<std::vector<std::string>>(type),
                             [&](const std::string& skill) { return !HasSkill(call.account, skill); });
}

// What the player hears of as soon as he has it. The game shows one each time it starts.
void AnnounceNews(const Call& call) {
  JSONObject profile = call.account.Profile(), features = profile.Object("featureUnlocks");
  const bool hasSoldTwo = profile.Get<int>("numHousesFlipped") > 1;
  std::vector<std::pair<std::string, bool>> news = {
      {"multipleHouses", call.account.HouseLevel() > 0 && !features.Get<bool>("multipleHouses")},
      {"boosters", features.Get<bool>("firstBooster")},
      {"specialEvents", hasSoldTwo && features.Get<bool>("specialEvents")},
      {"guilds", features.Get<bool>("guildCreation")},
      {"elbowGreaseEvent", true}};
  // What waits for those who have come so far. Whoever plays a city in a day hears of it in the next one.
  const size_t newest = static_cast<size_t>(call.account.HouseLevel());
  // At level 0 `newest - 1` wraps to the largest size_t, and the check against the number of
  // cities passes over it, as it does when the level is beyond the last city.
  for (size_t city : {newest, newest - 1}) {
    if (city >= call.content.cities.size()) continue;
    const std::string here = call.content.rewards.Object("cityNews").Text(call.content.cities[city]);
    if (!here.empty()) news.emplace_back(here, true);
  }
  std::vector<JSONObject> known = profile.Objects("announcements");
  // Completed ones stay in the list even when they are out of date: that is how a type is known
  // and doesn't come a second time.
  std::erase_if(known, [&](const JSONObject& one) {
    return !one.Get<bool>("completed") && !IsNews(call, one.Text("type"));
  });
  profile.Set("announcements", known);
  for (const auto& [type, isTrue] : news) {
    const bool isKnown =
        std::ranges::any_of(known, [&](const JSONObject& one) { return one.Text("type") == type; });
    if (isTrue && !isKnown && IsNews(call, type))
      Append(profile, "announcements", JSONObject{{"type", type}, {"completed", false}, {"build", ""}});
  }
}

}  // namespace

std::optional<Account> FindAccount(Documents& documents, const std::string& playerId) {
  constexpr size_t kLongestId = 40;
  // An id that is empty or longer than 40 characters is answered like an unknown one, without
  // asking the documents.
  if (playerId.empty() || playerId.size() > kLongestId) return std::nullopt;
  std::optional<JSONObject> document = documents.Find("account", playerId);
  if (!document) return std::nullopt;
  Account account{*document};
  if (account.Id() != playerId) throw Damaged(fmt::format("account {} is not where it belongs", playerId));
  return account;
}

void PrepareStartValues(Content& content) {
  // A handle on the start values themselves, so what is set through `start` lands in
  // content.newPlayer.
  Account start{content.newPlayer};
  for (const std::string& skill : content.skills.Names()) {
    if (!content.skills.Object(skill).Get<bool>("start")) continue;
    start.Section("skillTree").Set(skill, NewSkillRow(content, skill));
  }
  StartRoads(content, start);
  // Taken last, so that the hash covers the skills and roads just added. Of a new house only the
  // field names count: a new field changes the version, another value in it doesn't.
  content.startVersion = engine::ContentHash(content.newPlayer.ToText() + content.skills.ToText() +
                                             content.title.Object("CityUnlockProgression").ToText() +
                                             engine::Join(NewHouse({}, 0).Names(), " "));
}

void ResetAccount(const Call& call) {
  const Account& account = call.account;
  // Only these sections are emptied. What stands beside them, such as the player's id, code and
  // token, outlives the reset.
  for (std::string_view section : {"wallet", "accountInfo", "userData", "server"}) {
    JSONObject(account.document).Set(section, JSONObject());
  }
  LayOver(account, call.content.newPlayer);
  account.Private().Set("startVersion", call.content.startVersion);
  SetBalance(account, Currency::Capital, Balance(account, Currency::Capital));
}

void BringUpToDate(const Call& call) {
  AnnounceNews(call);
  JSONObject remembered = call.account.Private();
  // News are looked at in each call, but the rest runs once per version of the start values. An
  // account that was just reset already carries the present one.
  if (remembered.Text("startVersion") == call.content.startVersion) return;
  remembered.Set("startVersion", call.content.startVersion);
  Complete(call.account.document, call.content.newPlayer);
  CompleteSkills(call.content, call.account);
  MendPremiumCounts(call);
  OpenPassedFeatures(call);
  for (const JSONObject& house : call.account.Section("houseData").Objects("houses")) {
    if (IsOwned(house)) Complete(house, NewHouse({}, 0));
  }
}

void CreateAccount(Call& call, std::string playerId) {
  if (playerId.empty()) playerId = NewId(8);
  std::string code = NewPlayerCode(call.documents);
  call.account = {JSONObject{{"playerId", playerId},
                             {"playerCode", code},
                             {"accountToken", NewId(16)},
                             {"created", call.now},
                             {"udid", ""},
                             {"username", ""},
                             {"language", "english"},
                             {"pushToken", ""}}};
  call.documents.Put("account", playerId, call.account.document);
  JSONObject presence{{"onlineStatus", JSONObject{{"isActive", false}, {"lastOnline", 0}}}};
  // NewPlayerCode looks for this document, so it is also what marks the code as taken. The change
  // below puts the same status into the realtime tree.
  call.documents.Put("presence", code, presence);
  call.changes.push_back({"players/" + code, presence.Clone()});
  ResetAccount(call);
}

void LayOver(const Account& account, const JSONObject& values) {
  Merge(account.document, values);
}

void Settle(Call& call) {
  if (call.request.Has("timePlayed")) {
    call.account.Profile().Set("timePlayed", call.request.Get<uint64_t>("timePlayed"));
  }
  JSONObject remembered = call.account.Private();
  // Whole days since the epoch, so the day turns at midnight UTC. Moments come back on any other
  // day, even an earlier one; what follows below depends on the direction.
  const int64_t today = call.now / kDay, last = remembered.Get<int64_t>("day");
  if (!remembered.Has("day") || last != today) BringBackMoments(call);
  remembered.Set("day", today);
  if (last > today) ProlongMissionDay(call);  // the clock was wrong: what was paid then was today's
  if (last < today) {
    remembered.Remove("gifts");
    remembered.Remove("ticketsCollected");
    // Has to come before the vote count and the collected flag are set back for the new day.
    PayVoteDay(call);  // what he hasn't collected
    JSONObject votes = call.account.Section("voteData");
    votes.Set("dailyVoteSetsCount", 0);
    votes.Set("dailyVoteSetsRewardCollected", false);
    StartMissionDay(call);
  }
  SettleHouseRoad(call);
  RollShop(call);
  RollDecorGifts(call);
  RollLimitedOffers(call);
}

// His account went on from a copy.
void TellOfLoss(const Call& call) {
  JSONObject remembered = call.account.Private(), support = call.account.Profile().Object("customerSupport");
  if (!remembered.Has("mended")) return;
  const auto copied = std::chrono::sys_time<std::chrono::milliseconds>(
      std::chrono::milliseconds(remembered.Get<int64_t>("mended")));
  remembered.Remove("mended");
  JSONObject texts = call.content.Texts(call.account.document.Text("language")).Object("gameText");
  support.Set("message", engine::Replace(texts.Object("start").Text("start_mended"), "{0}",
                                         fmt::format("{:%Y-%m-%d %H:%M} UTC", copied)));
}

JSONObject LoginReply(Call& call, bool isNewPlayer) {
  // Comes first, because it writes its message into the profile that this reply carries.
  TellOfLoss(call);
  const JSONObject& account = call.account.document;
  // A new object around the same sections: `guildInfo` is added to the reply without getting into
  // the stored account.
  JSONObject userData;
  for (const auto& [name, section] : account.Object("userData").Members()) userData.Set(name, section);
  userData.Set("guildInfo", GuildInfo(call));
  JSONObject reply =
      Success({{"accountToken", account.Text("accountToken")},
               {"isNewPlayer", isNewPlayer},
               {"username", account.Text("username")},
               {"lastLogin", call.account.Profile().Get<int64_t>("lastLogin")},
               {"feedTimestamp", call.content.news.empty() ? 0 : call.content.news[0].Get<int64_t>("date")},
               {"isSeasonEnded", TakeSeasonEnded(call.account)},
               {"seasonalColors", SeasonalColors(call)},
               {"swatchSeason", SwatchSeason(call)},
               {"latestHouseProgressionRoad", HouseRoad(call)},
               {"player", JSONObject{{"playerId", call.account.Id()},
                                     {"playerCode", call.account.Code()},
                                     {"userInventory", account.Objects("userInventory")},
                                     {"userVirtualCurrency", Balances(call.account)},
                                     {"accountInfo", account.Object("accountInfo")},
                                     {"userData", userData}}}});
  AddStore(call, reply);
  reply.Remove("store");  // it stands in the user data
  return reply;
}

// One more day opens. A newcomer's own programme comes first, the weekly one when he has collected it.
void AdvanceLoginBonus(const Call& call) {
  JSONObject programmes = call.account.Profile().Object("loginBonus"),
             table = call.content.title.Object("LoginBonus");
  auto days = [&table](std::string_view name) {
    return static_cast<int>(table.Object(name).Objects("rewards").size());
  };
  JSONObject fresh = programmes.Object("newPlayer");
  // The newcomer's programme must have been opened, and something in it must be left to collect.
  // Otherwise the weekly one advances.
  const bool isNewcomer = fresh.Get<int>("unlocked") > 0 && fresh.Get<int>("collected") < days("newPlayer");
  const char* name = isNewcomer ? "newPlayer" : "weekly";
  JSONObject programme = programmes.Object(name);

  auto last = programme.Get<int64_t>("lastUnlockLogin");
  // Next midnight less a day is the start of today, so a second login on the same day opens
  // nothing.
  if (last >= NextMidnight(call.now) - kDay) return;
  // Next Monday less seven days is the start of this week. A last login on Tuesday with 2 open
  // gives 3 on Thursday, as missed days don't count; in the following week it starts again with 1
  // and nothing collected.
  const bool isNewWeek = !isNewcomer && last < NextMonday(call.now) - 7 * kDay;
  if (isNewWeek) programme.Set("collected", 0);
  const bool isFirst = isNewWeek || last == 0;
  programme.Set("unlocked", isFirst ? 1 : std::min(programme.Get<int>("unlocked") + 1, days(name)));
  programme.Set("lastUnlockLogin", call.now);
  // LoginBonusTable scales the rewards by this city, so they keep their size if the player moves
  // up after the day was opened.
  programme.Set("city", call.account.HouseLevel());
}

JSONObject LoginBonusTable(const Call& call) {
  // The times and the scaled rewards are for this player, while the content serves all, so the
  // table is changed in a copy.
  JSONObject table = call.content.title.Object("LoginBonus").Clone();
  for (const std::string& name : table.Names()) {
    table.Object(name).Set("endTime", name == "weekly" ? NextMonday(call.now) : 0);
    table.Object(name).Set("dailyResetTime", NextMidnight(call.now));
    ScaleCapital(call.content, call.account.Profile().Object("loginBonus").Object(name).Get<int>("city"),
                 table.Object(name).Objects("rewards"));
  }
  return table;
}

}  // namespace server
