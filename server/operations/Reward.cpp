// What the player has earned: finished jobs, elbow grease, money trees, missions, roads.
#include "server/account/Rewards.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Math.h"
#include "server/account/Accounts.h"
#include "server/account/Appraisal.h"
#include "server/account/Claims.h"
#include "server/account/EventCalendar.h"
#include "server/account/Houses.h"
#include "server/account/Missions.h"
#include "server/account/PowerUps.h"
#include "server/account/Prices.h"
#include "server/account/Roads.h"
#include "server/account/Skills.h"
#include "server/account/Store.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// Was this part of the room still run-down before the job?
bool IsFirstTime(const JSONObject& house, const JSONObject& job) {
  return std::ranges::any_of(house.Objects("renovations"), [&job](const JSONObject& renovation) {
    return renovation.Text("r") == job.Text("room") && renovation.Text("t") == job.Text("type") &&
           renovation.Text("s") == job.Text("set") && IsRunDown(renovation);
  });
}

// What was run-down stays so where nobody has worked. Rooms that always look alike change together.
std::vector<JSONObject> RenovationsAfter(const JSONObject& request, const JSONObject& house) {
  JSONObject worked = house.Object("work").Object("places");
  std::vector<JSONObject> before = house.Objects("renovations"), after = Renovations(request);
  for (JSONObject one : after) {
    if (worked.Has(PlaceOf(one.Text("t"), one.Text("s")))) continue;
    auto old = std::ranges::find_if(before, [&one](const JSONObject& other) {
      return std::ranges::all_of(std::initializer_list<const char*>{"r", "t", "s"},
                                 [&](const char* name) { return one.Text(name) == other.Text(name); });
    });
    if (old != before.end() && IsRunDown(*old)) one.Set("c", old->Text("c"));
  }
  return after;
}

// The game has worked out what the job did to the house; only the money in it is our own count.
void CopyResult(const JSONObject& request, JSONObject house) {
  house.Set("renovations", RenovationsAfter(request, house));
  house.Set("problemAreas", request.Get<std::vector<engine::Vector4>>("problemAreas"));
  house.Set("needImprovements", request.Get<std::vector<engine::Vector4>>("needImprovements"));
  for (std::string_view number : {"predictedGain", "investedSoft", "maxSoft", "jobs"}) {
    house.Set(number, request.Get<int64_t>(number));
  }
  house.Set("renovated", true);
}

// ---- In a shared house the game may not know yet what the partner has done: only the job itself counts.

// Rooms that always look alike change together.
void ShowWork(const Call& call, JSONObject house, const JSONObject& job) {
  const std::vector<int> mirrors =
      call.content.priceBook.RoomsLike(house.Text("template"), job.Get<int>("room"));
  std::vector<JSONObject> renovations = house.Objects("renovations");
  for (JSONObject& one : renovations) {
    const bool isRoom = one.Text("r") == job.Text("room");
    if (one.Text("t") != job.Text("type") || one.Text("s") != job.Text("set") ||
        (!isRoom && !std::ranges::count(mirrors, one.Get<int>("r"))))
      continue;
    const std::string looks = one.Text("c");
    one.Set("c", job.Text("collection") + looks.substr(std::min(looks.find('|'), looks.size())));
    one.Set("o", job.Object("overwrites"));
    if (isRoom) one.Set("rt", job.Text("roomType"));
  }
  house.Set("renovations", renovations);
}

// Mended ones stand first, with their type negated.
void MendProblem(const Call& call, JSONObject house, const JSONObject& job) {
  auto areas = house.Get<std::vector<engine::Vector4>>("problemAreas");
  const auto told = call.request.Get<std::vector<engine::Vector4>>("problemAreas");
  auto isMended = [&](const engine::Vector4& area) {
    const engine::Vector4 mended(area.x, area.y, -area.z, area.w);
    return area == engine::Vector4(job.Get<float>("room"), job.Get<float>("set"), job.Get<float>("type"),
                                   area.w) &&
           std::ranges::count(told, mended) > 0;
  };
  auto area = std::ranges::find_if(areas, isMended);
  if (area == areas.end()) return;
  area->z = -area->z;
  std::rotate(areas.begin(), area, area + 1);
  house.Set("problemAreas", areas);
}

void AddResult(const Call& call, JSONObject house, const JSONObject& job) {
  ShowWork(call, house, job);
  MendProblem(call, house, job);
  for (std::string_view number : {"investedSoft", "maxSoft"})
    house.Set(number, call.request.Get<int64_t>(number));
  Increase(house, "predictedGain", call.request.Get<int64_t>("gain"));
  Increase(house, "jobs");
  house.Set("renovated", true);
}

// The house tells which one it was; where it doesn't, the game does.
std::string SkillUsed(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::optional<Look> look = call.content.priceBook.FindLook(house.Text("template"), job);
  return look ? look->skill : SkillOfJob(call).substr(0, 5);
}

bool IsOver(const Call& call, const JSONObject& job) {
  return job.Get<int64_t>("deadLines") <= call.now + kAhead;
}

// His next job can't have begun before this one was over, unless it was rushed.
void FreeContractor(const Call& call, const JSONObject& house, const JSONObject& job) {
  JSONObject free = house.Object("work").Object("free");
  const std::string slot = call.request.Text("renovationIndex");
  free.Set(slot, std::max(free.Get<int64_t>(slot), job.Get<int64_t>("deadLines")));
}

// The game has collected the work already. It learns that there is none yet, and what the player really has.
// Of a house that two partners share both hear anyway.
JSONObject NothingCollected(Call& call) {
  engine::log::Warning("{}: {} can't collect this job yet", call.path, call.account.Id());
  JSONObject answer = call.sharedHouse ? Success() : LoginReply(call);
  answer.Set("collected", false);
  return answer;
}

JSONObject CollectRenovation(Call& call) {
  JSONObject answer = Success(), gained = answer.Object("unlockedSkills");
  std::optional<JSONObject> house = FindHouse(call);
  JSONObject job = house ? JobOf(call, *house) : EmptyJob();
  const bool isPartners = call.sharedHouse && job.Text("playerCode") != call.account.Code();
  if (isPartners || (IsRunning(job) && !IsOver(call, job))) return NothingCollected(call);
  if (IsRunning(job)) {
    bool isFirst = IsFirstTime(*house, job);
    std::string skill = SkillUsed(call, *house, job);
    if (call.sharedHouse) {
      AddResult(call, *house, job);
    } else {
      CopyResult(call.request, *house);
    }
    AppraiseJob(call, *house, job);
    FreeContractor(call, *house, job);
    Train(call, SkillTrainedBy(call.content, skill), job.Get<int64_t>("exp"));
    SetJobOf(call, *house, EmptyJob());
    SetSkillOfJob(call, "");
    for (const std::string& name : call.request.Get<std::vector<std::string>>("unlockedSkillNames")) {
      if (IsWithinReach(call, name) && GainSkill(call, name))
        gained.Set(name, call.account.Section("skillTree").Object(name));
    }
    const auto city = call.request.Get<int>("houseIndex");
    if (CountRenovation(call, city, skill, isFirst)) AddMissions(call, answer);
  }
  AddStore(call, answer);
  return answer;
}

// Elbow grease an hour: each contractor doubles it, later ones add less.
double HourlyElbowGrease(const Call& call, const JSONObject& row) {
  double perHouse = row.Get<double>("baseSoftPerHouse");
  int contractors = std::max(1, call.account.Contractors());
  auto change = call.content.title.Get<int>("WorkerValueChange");
  if (change < 2 || contractors < change) return perHouse * std::pow(2, std::min(contractors, 40) - 1);
  return perHouse * std::pow(2, change - 2) * std::pow(1.15, contractors - change + 1);
}

// The game does the same sum. What the storage has no room for waits for the next collection.
JSONObject CollectCurrency(Call& call) {
  JSONObject profile = call.account.Profile(), row = call.content.Progression(call.account.HouseLevel());
  auto storage = row.Get<int64_t>("maxCap"), last = profile.Get<int64_t>("lastCollectionTime");
  double hourly = HourlyElbowGrease(call, row), most = std::nearbyint(hourly * row.Get<double>("timeCap"));
  auto seconds = static_cast<double>(std::max<int64_t>(0, call.now - last) / 1000);
  double grown = std::nearbyint(hourly / 3600 * seconds) + profile.Get<double>("lastCollectionSurplus");
  double multiplier = std::max(1.0, StrongestPowerUp(call, "elbowGreasePowerUps"));
  if (RunningEvent(call, EventKind::Mini)) multiplier *= kDoubleGrease;
  auto collected = static_cast<int64_t>(std::nearbyint(std::min(grown, most) * multiplier));

  int64_t old = Balance(call.account, Currency::ElbowGrease), sum = old + collected;
  int64_t total = std::max(old, std::min(sum, storage));
  profile.Set("lastCollectionSurplus",  // what it had grown to before the multiplier
              static_cast<int64_t>(std::nearbyint(static_cast<double>(sum - total) / multiplier)));
  if (last == 0) total = std::max(old, storage);  // the first one fills the storage
  SetBalance(call.account, Currency::ElbowGrease, total);
  Increase(profile, "lifetimeSoft", total - old);  // surplus counts when there is room for it
  profile.Set("lastCollectionTime", call.now);
  JSONObject answer = Success({{"currencyChange", total}});
  if (CountDeed(call, Deed::CollectElbowGrease)) AddPersistentMissions(call, answer);
  return answer;
}

// A money tree is shaken when its x turns negative, which it does once.
JSONObject CollectRandomDrop(Call& call) {
  JSONObject profile = call.account.Profile();
  auto before = profile.Get<std::vector<engine::Vector4>>("visitedSeeds");
  auto after = call.request.Get<std::vector<engine::Vector4>>("visitedSeeds");
  JSONObject rewards = call.content.title.Object("MoneyTrees").Object("rewards");
  for (const engine::Vector4& seed : after) {
    bool isNewestCity = std::floor((-seed.x - 1) / 3) == static_cast<float>(call.account.HouseLevel());
    if (!call.account.HasFeature("moneyTrees") || seed.x >= 0 || !isNewestCity ||
        std::ranges::count(before, seed) || !PickTree(call, seed))
      continue;
    Give(call.account, Currency::Capital, rewards.Get<int64_t>(NewestCity(call)));
  }
  profile.Set("visitedSeeds", after);
  return Success({{"userVirtualCurrency", JSONObject{{"ch", Balance(call.account, Currency::Capital)}}}});
}

// All mission payments answer with the balances; a second request finds nothing to pay.
template <bool (*pay)(const Call&, const std::string&), bool tellsMissions>
JSONObject GrantMission(Call& call) {
  bool isPaid = pay(call, call.request.Text("id"));
  JSONObject answer = Success({{"userVirtualCurrency", Balances(call.account)}});
  if (!isPaid || !tellsMissions) return answer;
  AddMissions(call, answer);
  answer.Set("reputationPoints", call.account.Section("voteData").Get<int64_t>("totalReputationPoints"));
  return answer;
}

JSONObject GrantAchievement(Call& call) {
  std::string id = call.request.Text("id");
  if (id.ends_with('u')) id.pop_back();
  JSONObject table = call.content.title.Object("Achievements"), profile = call.account.Profile();
  int64_t reward = 0;
  if (IsEarned(call, id) && AddOnce(call.account.Private(), "paidAchievements", id)) {
    reward = table.Object(id).Get<int64_t>("reward");
    Give(call.account, Currency::Hearts, reward);
    if (Contains(profile, "achievements", id + "u")) {
      Delete(profile, "achievements", id + "u");
      AddOnce(profile, "achievements", id);
    }
  }
  return Success({{"reward", reward}});
}

// An entry that ends in "u" waits for its reward; after the payment it doesn't come back.
JSONObject UpdateAchievements(Call& call) {
  auto list = call.request.Get<std::vector<std::string>>("achievements");
  for (std::string& entry : list) {
    if (entry.ends_with('u') &&
        Contains(call.account.Private(), "paidAchievements", entry.substr(0, entry.size() - 1))) {
      entry.pop_back();
    }
  }
  call.account.Profile().Set("achievements", list);
  return Success();
}

std::string CityOf(const Call& call) {
  std::string city = call.request.Text("city");
  Require(std::ranges::count(call.content.cities, city) > 0, "there is no such city");
  return city;
}

JSONObject CollectCityRoad(Call& call) {
  JSONObject answer = Success();
  CollectCityCard(call, CityOf(call), answer);
  return answer;
}

JSONObject CollectHouseRoad(Call& call) {
  JSONObject answer = Success();
  CollectHouseCard(call, CityOf(call), call.request.Get<bool>("isPremium"), answer);
  return answer;
}

// The next day that is unlocked. After the newcomer's last day the weekly programme follows.
JSONObject CollectLoginBonus(Call& call) {
  std::string type = call.request.Text("type");
  JSONObject programmes = call.account.Profile().Object("loginBonus"), table = LoginBonusTable(call);
  JSONObject answer = Success({{"returnReward", JSONObject()}, {"loginBonusTypeChanged", false}});
  if (!programmes.Has(type) || !table.Has(type)) return answer;
  JSONObject programme = programmes.Object(type);
  std::vector<JSONObject> days = table.Object(type).Objects("rewards");
  auto day = programme.Get<size_t>("collected");
  if (day >= days.size() || day >= programme.Get<size_t>("unlocked")) return answer;
  programme.Set("collected", day + 1);
  programme.Set("lastCollectedLogin", call.now);
  answer.Set("returnReward", Grant(call, days[day]));
  answer.Set("loginBonusTypeChanged", type == "newPlayer" && day + 1 == days.size());
  return answer;
}

JSONObject MultipleHouses(Call& call) {
  BringUpToDate(call);  // who has just reached the second city hears of it at once
  JSONObject capital, feature;
  if (TakeAnnouncement(call, "multipleHouses") && !call.account.HasFeature("multipleHouses")) {
    capital = GrantCurrency(call, "capital", call.content.title.Get<int64_t>("MultipleHouseBoost"));
    feature = GrantFeature(call, "multipleHouses");
  }
  return Success(
      {{"returnReward", JSONObject{{"capitalReward", capital}, {"featureUnlockReward", feature}}}});
}

// The same gift, announced in the news.
JSONObject MultipleHousesAnnounced(Call& call) {
  MultipleHouses(call);
  return Success({{"updatedCapital", Balance(call.account, Currency::Capital)}});
}

// Tells what an open feature has brought; the roads open it.
JSONObject FeatureUnlock(Call& call) {
  std::string feature = call.request.Text("feature");
  bool isOpen = call.account.HasFeature(feature);
  return Success({{"returnReward", isOpen ? GrantFeature(call, feature) : JSONObject()}});
}

constexpr Operation kRows[] = {
    {"reward/newCollectRenovation", Panel::Disconnect, CollectRenovation, Caller::Owner},
    {"reward/collectCurrency", Panel::Disconnect, CollectCurrency},
    {"reward/collectRandomDrop", Panel::Disconnect, CollectRandomDrop},
    {"reward/grantMissionReward", Panel::Disconnect, GrantMission<PayMainMission, false>},
    {"reward/grantDailyMissionReward", Panel::Disconnect, GrantMission<PayBonusMission, true>},
    {"reward/grantWeeklyMissionReward", Panel::Disconnect, GrantMission<PayWeeklyMission, false>},
    {"reward/grantPersistentDailyMissionReward", Panel::Disconnect, GrantMission<PayPersistentMission, true>},
    {"reward/grantAchievementReward", Panel::Disconnect, GrantAchievement},
    {"reward/updateAchievements", Panel::Disconnect, UpdateAchievements},
    {"reward/collectCityUnlockProgression", Panel::Error, CollectCityRoad},
    {"reward/collectHouseProgressionRoadReward", Panel::Error, CollectHouseRoad},
    {"reward/collectLoginBonusReward", Panel::Disconnect, CollectLoginBonus},
    {"reward/multipleHouses", Panel::Disconnect, MultipleHouses},
    {"announcements/multipleHouseReward", Panel::Disconnect, MultipleHousesAnnounced},
    {"reward/genericFeatureUnlock", Panel::Disconnect, FeatureUnlock},
};

}  // namespace

const Area kReward(kRows);

}  // namespace server
