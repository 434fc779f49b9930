/*
 * Decides whether what a player claims has really happened, judged by the stored account and not
 * by the request alone. IsEarned compares a counter with the threshold in the achievements table,
 * and IsDone does the same for main missions or looks for a deed or task remembered in the private
 * part of the account. PickTree, TakeAnnouncement and Redeem approve a claim and record it in one
 * step, so that repeating the call returns false. Objects taken from the account are changed in
 * place; nothing here writes them back afterwards.
 */
#include "server/account/Claims.h"

#include <algorithm>
#include <map>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/account/Houses.h"
#include "server/account/Missions.h"
#include "server/account/Skills.h"
#include "server/account/Wallet.h"

namespace server {
namespace {

int64_t Profile(const Account& account, std::string_view counter) {
  return account.Profile().Get<int64_t>(counter);
}

// A game that has no entry yet counts as a score of 0.
int64_t Score(const Account& account, std::string_view game) {
  JSONObject games = account.Section("miniGameData").Object("miniGames");
  return games.Has(game) ? games.Object(game).Get<int64_t>("highestAchievementScore") : 0;
}

int64_t Plays(const Account& account) {
  int64_t plays = 0;
  JSONObject games = account.Section("miniGameData").Object("miniGames");
  for (const std::string& game : games.Names()) plays += games.Object(game).Get<int64_t>("playCount");
  return plays;
}

// By the first letters of an achievement. Others earn nothing.
const std::map<std::string, int64_t (*)(const Account&), std::less<>> kCounters{
    {"OPNV", [](const Account& account) { return Profile(account, "visited"); }},
    {"HSLD", [](const Account& account) { return Profile(account, "numHousesFlipped"); }},
    {"LANV",
     [](const Account& account) {
       // Landmarks are kept as a list and not as a number, so its length is the count.
       return static_cast<int64_t>(account.Profile().Get<std::vector<JSONValue>>("landmarksVisited").size());
     }},
    {"COLL", [](const Account& account) { return Profile(account, "lifetimeSoft"); }},
    {"NETW", [](const Account& account) { return Profile(account, "lifeTimeEarnings"); }},
    {"CITY", [](const Account& account) { return int64_t{account.HouseLevel()} + 1; }},
    {"QFXP", Plays},
    {"PMXL", [](const Account& account) { return Score(account, "paintMixing"); }},
    {"CARL", [](const Account& account) { return Score(account, "carpentry"); }},
    {"CONL", [](const Account& account) { return Score(account, "concentration"); }},
    {"CIRL", [](const Account& account) { return Score(account, "circuit"); }},
    {"PUZL", [](const Account& account) { return Score(account, "jigsaw"); }},
};

// The type has to be furniture and the mark for run-down has to be gone; either alone doesn't
// count.
bool IsFurnished(const JSONObject& renovation) {
  constexpr int kFurniture = 1;
  return renovation.Get<int>("t") == kFurniture && !IsRunDown(renovation);
}

// Is nothing on this list still run-down?
bool IsCleared(const JSONObject& house, std::string_view list) {
  // An entry and a renovation belong together when r is x, s is y and t is z without its sign: the
  // entry (3, 0, -2) means r 3, s 0, t 2. An entry without such a renovation counts as cleared,
  // and so does an empty list.
  std::vector<JSONObject> renovations = house.Objects("renovations");
  return std::ranges::all_of(house.Objects(list), [&](const JSONObject& entry) {
    return std::ranges::none_of(renovations, [&](const JSONObject& one) {
      return one.Get<int>("r") == entry.Get<int>("x") && one.Get<int>("s") == entry.Get<int>("y") &&
             one.Get<int>("t") == std::abs(entry.Get<int>("z")) && IsRunDown(one);
    });
  });
}

// Has a job taught anything of it yet?
bool IsTrained(const Call& call, const std::string& ability) {
  // Either the level is above 1, or less experience is missing than in a fresh row. If a new row
  // lacks 100, then 80 missing means trained and 100 means not yet.
  const std::string skill = SkillTrainedBy(call.content, ability);
  auto missing = [](const JSONObject& row) {
    return row.Object("globalInfo").Get<int64_t>("expToNextLevel");
  };
  return SkillLevel(call.account, skill) > 1 ||
         missing(call.account.Section("skillTree").Object(skill)) < missing(NewSkillRow(call.content, skill));
}

}  // namespace

// The first four letters choose the counter and the whole name chooses the row with the threshold.
// Reaching the threshold exactly is enough. An unknown name or unknown letters give false before
// the row is read.
bool IsEarned(const Call& call, const std::string& achievement) {
  JSONObject table = call.content.title.Object("Achievements");
  auto counter = kCounters.find(achievement.substr(0, 4));
  return table.Has(achievement) && counter != kCounters.end() &&
         counter->second(call.account) >= table.Object(achievement).Get<int64_t>("achievement");
}

// Tasks are only added here, so one that has been seen done stays done when the house changes or
// is sold later.
void RememberTasks(const Call& call, const JSONObject& house) {
  JSONObject remembered = call.account.Private();
  auto remember = [&](std::string_view task, bool isDone) {
    if (isDone) AddOnce(remembered, "tasks", std::string(task));
  };
  // The count has to exceed 1, so a player's only house doesn't fulfil this task.
  remember("buyHouse",
           std::ranges::count_if(call.account.Section("houseData").Objects("houses"), IsOwned) > 1);
  // The tasks below count only after a first sale; what was done in a house before that is not
  // remembered.
  if (Profile(call.account, "numHousesFlipped") < 1) return;
  remember("renovation", house.Get<bool>("renovated"));
  remember("clearProblems", IsCleared(house, "problemAreas"));
  remember("clearNeedsImprovements", IsCleared(house, "needImprovements"));
  remember("clearStaging", std::ranges::any_of(house.Objects("renovations"), IsFurnished));
}

bool IsDone(const Call& call, const std::string& mainMission) {
  const Account& account = call.account;
  // The table is keyed by the first eight characters. What follows them, such as the final R of a
  // skill mission, doesn't change the row.
  JSONObject row = call.content.title.Object("MainMissions").Object(mainMission.substr(0, 8));
  auto begins = [&mainMission](std::string_view kind) { return mainMission.starts_with(kind); };
  auto hasSold = [&account](int64_t houses) { return Profile(account, "numHousesFlipped") >= houses; };
  // Characters 3 to 7 name the skill. SK0 asks for a level above 1; the others ask for the skill
  // itself, and with a final R also for some training in it.
  if (begins("SK")) {
    std::string skill = mainMission.substr(3, 5);
    bool isToUse = mainMission.ends_with('R');
    return begins("SK0") ? SkillLevel(account, skill) > 1
                         : HasSkill(account, skill) && (!isToUse || IsTrained(call, skill));
  }
  if (begins("CAPI")) {
    // The larger of the two counts, so that spending capital doesn't undo the mission and a
    // balance above the recorded maximum is enough.
    int64_t most = std::max(Profile(account, "largestCapital"), Balance(account, Currency::Capital));
    return most >= row.Get<int64_t>("threshold");
  }
  if (begins("VOT")) return Contains(account.Private(), "deeds", static_cast<int>(Deed::VoteSet));
  if (begins("SUB")) return Contains(account.Private(), "deeds", static_cast<int>(Deed::Showcase));
  if (begins("TUT")) return hasSold(1);  // what was read there is the game's own to judge
  if (row.Text("action") == "sellHouse") return hasSold(2);
  // What the houses show now has to be remembered before the list is read, or a task finished
  // since the last call would be missed.
  for (const JSONObject& house : account.Section("houseData").Objects("houses")) {
    if (IsOwned(house)) RememberTasks(call, house);
  }
  return Contains(account.Private(), "tasks", row.Text("action"));
}

bool PickTree(const Call& call, const engine::Vector4& seed) {
  // The lot is in y, and both ends of the range belong to it. The cast below drops a fraction, so
  // 9.5 means the same tree as 9.
  constexpr float kFirstLot = 9, kLastLot = 23;  // the others belong to friends
  if (seed.y < kFirstLot || seed.y > kLastLot) return false;
  // Whole periods since time 0: with an interval of 1000, the time 5999 is in period 5 and 6000
  // begins period 6.
  int64_t rollover = call.now / call.content.title.Object("MoneyTrees").Get<int64_t>("coolDownInterval");
  JSONObject trees = call.account.Private().Object("trees");
  // A new period forgets the trees picked in the last one. The number is set after clearing, which
  // would otherwise remove it too.
  if (trees.Get<int64_t>("rollover") < rollover) trees.Clear();
  trees.Set("rollover", rollover);
  return AddOnce(trees, "picked", static_cast<int>(seed.y));
}

bool TakeAnnouncement(const Call& call, std::string_view type) {
  std::vector<JSONObject> announcements = call.account.Profile().Objects("announcements");
  auto one = std::ranges::find(announcements, type, [](const JSONObject& some) { return some.Text("type"); });
  if (one == announcements.end()) return false;
  // Marking it again does no harm; whether it pays is decided by the list of paid types alone.
  one->Set("completed", true);
  return AddOnce(call.account.Private(), "paidAnnouncements", std::string(type));
}

bool Redeem(const Call& call, const std::string& transaction) {
  // The hash gives an identifier of fixed length and plain characters, whatever the transaction
  // text contains.
  std::string id = engine::ToHex(engine::Sha256(transaction));
  // The receipt documents are shared by all players, the list in the account is the player's own.
  // The shared one is asked first, so that a receipt known there isn't added to this account's
  // list.
  bool isKnown = call.documents.Find("receipt", id).has_value();
  if (isKnown || !AddOnce(call.account.Private(), "receipts", transaction)) return false;
  call.documents.Put("receipt", id, JSONObject{{"playerId", call.account.Id()}, {"time", call.now}});
  return true;
}

}  // namespace server
