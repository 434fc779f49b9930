#include "server/account/Claims.h"

#include <algorithm>
#include <map>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/account/Skills.h"
#include "server/account/Wallet.h"

namespace server {
namespace {

int64_t Profile(const Account& account, std::string_view counter) {
  return account.Profile().Get<int64_t>(counter);
}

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

}  // namespace

bool IsEarned(const Call& call, const std::string& achievement) {
  JSONObject table = call.content.title.Object("Achievements");
  auto counter = kCounters.find(achievement.substr(0, 4));
  return table.Has(achievement) && counter != kCounters.end() &&
         counter->second(call.account) >= table.Object(achievement).Get<int64_t>("achievement");
}

// Lessons, votes and showcases are the game's own to judge.
bool IsDone(const Call& call, const std::string& mainMission) {
  const Account& account = call.account;
  JSONObject row = call.content.title.Object("MainMissions").Object(mainMission);
  auto begins = [&mainMission](std::string_view kind) { return mainMission.starts_with(kind); };
  std::string skill = mainMission.substr(3);
  if (begins("SK0")) return SkillLevel(account, skill) > 1;
  if (begins("SK")) return HasSkill(account, skill);
  if (begins("CAPI")) {
    int64_t most = std::max(Profile(account, "largestCapital"), Balance(account, Currency::Capital));
    return most >= row.Get<int64_t>("threshold");
  }
  if (begins("MULT")) return account.HouseLevel() > 0;
  // The tasks begin after the first sale.
  if (begins("TASK"))
    return Profile(account, "numHousesFlipped") > (row.Text("action") == "sellHouse" ? 1 : 0);
  return true;
}

bool PickTree(const Call& call, const engine::Vector4& seed) {
  constexpr float kFirstLot = 9, kLastLot = 23;  // the others belong to friends
  if (seed.y < kFirstLot || seed.y > kLastLot) return false;
  int64_t rollover = call.now / call.content.title.Object("MoneyTrees").Get<int64_t>("coolDownInterval");
  JSONObject trees = call.account.Private().Object("trees");
  if (trees.Get<int64_t>("rollover") != rollover) trees.Clear();
  trees.Set("rollover", rollover);
  return AddOnce(trees, "picked", static_cast<int>(seed.y));
}

bool Redeem(const Call& call, const std::string& transaction) {
  std::string id = engine::ToHex(engine::Sha256(transaction));
  bool isKnown = call.documents.Find("receipt", id).has_value();
  if (isKnown || !AddOnce(call.account.Private(), "receipts", transaction)) return false;
  call.documents.Put("receipt", id, JSONObject{{"playerId", call.account.Id()}, {"time", call.now}});
  return true;
}

}  // namespace server
