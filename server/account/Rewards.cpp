/*
 * Turns what a designer's table describes into changes of the player's account, and tells the game
 * what came of them. Grant picks a function by the description's type, lets it change the account
 * and build the reward object, and then does the same for the extra rewards, which may have extras
 * of their own. A granted city or feature can bring further rewards, which go into the same list
 * "returnExtraRewards". Copies of a JSONObject share their content here, so setting a value in a
 * section that was fetched changes the account itself.
 */
#include "server/account/Rewards.h"

#include <algorithm>
#include <map>

#include "engine/base/Log.h"
#include "server/account/Crates.h"
#include "server/account/Houses.h"
#include "server/account/PowerUps.h"
#include "server/account/Skills.h"
#include "server/account/Store.h"
#include "server/account/Wallet.h"

namespace server {
namespace {

JSONObject Reward(std::string_view type, std::string_view subType) {
  return {{"rewardType", type}, {"rewardSubType", subType}};
}

JSONObject Tickets(const Call& call, const JSONObject& description) {
  JSONObject games = call.account.Section("miniGameData");
  Increase(games, "tickets", description.Object("details").Get<int64_t>("amount"));
  JSONObject reward = Reward("ticket", "ticket");
  // The game gets the new total, not the number of tickets that were added.
  reward.Set("tickets", games.Get<int64_t>("tickets"));
  return reward;
}

JSONObject Contractors(const Call& call, const JSONObject& description) {
  // An amount of 0 or less still gives one contractor.
  auto amount = std::max<int64_t>(1, description.Object("details").Get<int64_t>("amount"));
  JSONObject houses = call.account.Section("houseData");
  houses.Set("numberOfWorkers", std::to_string(call.account.Contractors() + amount));
  JSONObject reward = Reward("worker", "");
  reward.Set("amount", amount);
  return reward;
}

// The subtype of the reward is the power-up that was really gained, which the description's rarity
// and id need not name.
JSONObject Booster(const Call& call, const JSONObject& description) {
  JSONObject details = description.Object("details");
  JSONObject powerUp = GainPowerUp(call, details.Text("rarity"), details.Text("id"));
  JSONObject reward = Reward("booster", powerUp.Text("powerUpId"));
  reward.Set("items", Items(call.account));
  reward.Set("newPowerUp", powerUp);
  return reward;
}

// The next city opens: one more lot, a full store of elbow grease, and the sales count from the start.
JSONObject NextCity(const Call& call, const JSONObject& description) {
  const Account& account = call.account;
  // Has to be read before the new level is set below: it is what the city that the player leaves
  // had in contractors.
  const int before = call.content.Progression(account.HouseLevel()).Get<int>("workers");
  // In the last city the level stays as it is. The sold list is emptied and the elbow grease
  // filled there all the same.
  int level = std::min(account.HouseLevel() + 1, call.content.LastCity());
  account.Profile().Set("houseLvl", level);
  account.Section("soldList").Set("vector2List", std::vector<JSONValue>());
  // A house that already stands in that city is kept; an empty lot would replace it.
  if (!IsOwned(HouseIn(account, level))) SetHouseIn(account, level, EmptyLot());
  JSONObject row = call.content.Progression(level);
  const int contractors = row.Get<int>("workers");
  JSONObject reward = Reward("city", description.Text("subType"));
  // Say the old city has 2 contractors and the new one 3. A player with 2 is simply set to 3. One
  // who bought a third has 3 already, so he gets the difference of 1 on top and comes to 4, and
  // the game is told of it as an extra reward.
  if (account.Contractors() < contractors) {
    account.Section("houseData").Set("numberOfWorkers", std::to_string(contractors));
  } else if (contractors > before) {  // he has bought as many before: the city's come on top
    Append(reward, "returnExtraRewards",
           Contractors(call, {{"details", JSONObject{{"amount", contractors - before}}}}));
  }
  SetBalance(account, Currency::ElbowGrease, row.Get<int64_t>("maxCap"));

  RollLimitedOffers(call);
  reward.Set("store", account.Section("store"));
  return reward;
}

using Granting = JSONObject (*)(const Call&, const JSONObject&);

// A new type of reward needs an entry here, or Grant logs an error and gives nothing. A "color"
// ignores its description, and "firstBooster" is granted like any other booster.
const std::map<std::string, Granting, std::less<>> kGrantings{
    {"currency",
     [](const Call& call, const JSONObject& what) {
       return GrantCurrency(call, what.Text("subType"), what.Object("details").Get<int64_t>("amount"));
     }},
    {"feature",
     [](const Call& call, const JSONObject& what) { return GrantFeature(call, what.Text("subType")); }},
    {"skill",
     [](const Call& call, const JSONObject& what) { return GrantSkill(call, what.Text("subType")); }},
    {"prop", [](const Call& call,
                const JSONObject& what) { return GrantProp(call, what.Object("details").Text("propId")); }},
    {"color", [](const Call& call, const JSONObject&) { return OpenCrate(call, "colorLootbox"); }},
    {"lootbox",
     [](const Call& call, const JSONObject& what) {
       // Any subtype other than "colorLootbox" opens the general crate.
       return OpenCrate(call, what.Text("subType") == "colorLootbox" ? "colorLootbox" : "allLootbox");
     }},
    {"ticket", Tickets},
    {"worker", Contractors},
    {"booster", Booster},
    {"firstBooster", Booster},
    {"city", NextCity},
};

// The price table holds three entries for a city, and the first of them sets the scale: city 2 is
// looked up at index 6. With 1000 there for the first city and 2500 for this one, 150 becomes 375
// and is then rounded down to 300. Multiplying before dividing keeps the fraction until then. The
// rounding holds for the first city too, where 150 becomes 100.
int64_t ScaledCapital(const Content& content, int city, int64_t amount) {
  constexpr int64_t kStep = 100;
  const std::vector<int64_t>& prices = content.housePrices;
  const auto first = static_cast<size_t>(std::clamp(city, 0, content.LastCity())) * 3;
  return amount * prices[first] / prices[0] / kStep * kStep;
}

}  // namespace

JSONObject Grant(const Call& call, const JSONObject& description) {
  auto granting = kGrantings.find(description.Text("type"));
  // The extra rewards of an unknown type are not given either, since this returns before they are
  // reached.
  if (granting == kGrantings.end()) {
    engine::log::Error("no such reward: {}", description.ToText());
    return {};
  }
  JSONObject reward = granting->second(call, description);
  for (const JSONObject& extra : description.Objects("extraRewards")) {
    Append(reward, "returnExtraRewards", Grant(call, extra));
  }
  return reward;
}

JSONObject GrantFeature(const Call& call, const std::string& feature) {
  JSONObject features = call.account.Profile().Object("featureUnlocks");
  features.Set(feature, true);
  JSONObject reward = Reward("feature", feature);
  reward.Set("featureUnlocks", features);
  // Rooms can change their kind from now on. The partner pays for the first style of a playroom.
  constexpr const char* kModern = "SCO01";
  // The style must be the player's already, because GrantRoom adds to the rooms that it has.
  if (feature == "houseRush" && HasSkill(call.account, kModern))
    Append(reward, "returnExtraRewards", GrantRoom(call, kModern, "playroom"));
  if (feature != "tier2Skills") return reward;

  // Skills gained below are entered here, so that the game can show them without asking for the
  // whole tree.
  JSONObject gained = reward.Object("unlockedSkills");
  JSONObject skills = call.account.Section("skillTree");
  for (const std::string& skill : skills.Names()) {
    std::string next = call.content.skills.Object(skill).Text("opens");
    int level = SkillLevel(call.account, SkillTrainedBy(call.content, skill));
    // The level is checked first because GainSkill changes the account: a skill below that level
    // must not open the next one.
    if (level >= kLevelThatOpensSkills && GainSkill(call, next)) {
      gained.Set(next, skills.Object(next));
    }
  }
  return reward;
}

JSONObject GrantCurrency(const Call& call, std::string_view name, int64_t amount) {
  std::optional<Currency> currency = FindCurrency(name);
  if (!currency) return {};
  Give(call.account, *currency, amount);
  JSONObject reward = Reward("currency", name);
  reward.Set("userVirtualCurrency", Balance(call.account, *currency));
  return reward;
}

JSONObject GrantSkill(const Call& call, const std::string& skill) {
  GainSkill(call, skill);
  // What counts is whether the player has the skill now, not whether this call brought it. One
  // that he had before is reported as a reward again.
  if (!HasSkill(call.account, skill)) return {};
  JSONObject reward = Reward("skill", skill);
  reward.Set("skillName", skill);
  reward.Set("skillValue", call.account.Section("skillTree").Object(skill));
  AddUpdated(call.account, {.skill = skill}, reward);
  return reward;
}

JSONObject GrantRoom(const Call& call, const std::string& style, const std::string& room) {
  JSONObject reward{{"rewardType", "room"}, {"rewardSubType", room}};
  JSONObject rooms = call.account.Section("skillTree").Object(style).Object("roomInfo");
  // A new room starts as a copy of the style's first one, so the style needs at least one room.
  // Without the clone both names would share one value, and a change to one room would show in the
  // other. A room that is there already keeps what it has.
  if (!rooms.Has(room)) rooms.Set(room, rooms.Members().at(0).value.Clone());
  AddUpdated(call.account, {.skill = style}, reward);
  return reward;
}

JSONObject GrantProp(const Call& call, const std::string& prop) {
  JSONObject reward = Reward("prop", "");
  reward.Set("propId", prop);
  // The first character decides: "12" would be furniture and "lamp" decor.
  const bool isFurniture = !prop.empty() && prop[0] >= '0' && prop[0] <= '9';  // decor has names
  if (isFurniture) {
    GainFurniture(call.account, prop);
    AddUpdated(call.account, {.skill = {}, .prop = prop, .room = {}}, reward);
  } else {
    AddOnce(call.account.Section("items"), "props", JSONObject{{"propId", prop}});
  }
  return reward;
}

// Cities count from 0, so 20 elbow grease become 60 in the third city. Capital follows the house
// prices instead and is rounded down to hundreds.
int64_t ScaledGift(const Call& call, std::string_view currency, int64_t amount) {
  const int city = call.account.HouseLevel();
  if (currency == "capital") return ScaledCapital(call.content, city, amount);
  return currency == "elbowgrease" ? amount * (city + 1) : amount;
}

// Writes into the rewards that it is given, so callers must pass a copy of anything that belongs
// to the content tables. Rewards nested inside these are left as they are.
void ScaleCapital(const Content& content, int city, const std::vector<JSONObject>& rewards) {
  for (const JSONObject& reward : rewards) {
    if (reward.Text("subType") != "capital") continue;
    JSONObject details = reward.Object("details");
    details.Set("amount", ScaledCapital(content, city, details.Get<int64_t>("amount")));
  }
}

}  // namespace server
