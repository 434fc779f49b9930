/*
 * Hands out the missions of the day and the week, moves them on as the player does things, and
 * pays for them. StartMissionDay pays what is earned but not collected, then builds new sets from
 * the content tables. The counting functions go through the present sets and report whether
 * something moved, which CountAdvert uses to decide if the answer needs the missions. An entry
 * becomes unclaimed when it reaches its target and completed when it is paid. The sets live in the
 * account and are changed in place.
 */
#include "server/account/Missions.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "engine/base/Strings.h"
#include "server/account/Claims.h"
#include "server/account/Pace.h"
#include "server/account/Rewards.h"
#include "server/account/Skills.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"

namespace server {
namespace {

constexpr size_t kBonusMissions = 3;
constexpr size_t kKindLength = 3;    // the first letters of a mission's id name its kind
constexpr size_t kMainIdLength = 8;  // skill missions have a letter behind
constexpr int kRerollsADay = 3;

// Dailies that wait for a feature of the game.
const std::map<std::string, std::string, std::less<>> kFeatureOf{
    {"DLY00001", "renovationStation"}, {"DLY00004", "pollingPlace"}, {"DLY00005", "tier2Skills"},
    {"DLY00006", "dailyGifts"},        {"DLY00010", "dailyGifts"},   {"DLY00011", "dailyGifts"}};

JSONObject Progress(const Account& account) {
  // A handle: what is set on it, or on objects inside it, is stored in the account.
  return account.Section("missionProgress");
}
JSONObject BonusSet(const Account& account) {
  return Progress(account).Object("dailyMission");
}
JSONObject WeeklySet(const Account& account) {
  return Progress(account).Object("weeklyMissions");
}
JSONObject PersistentSet(const Account& account) {
  return Progress(account).Object("persistentDailyMissions");
}

std::optional<JSONObject> FindEntry(const std::vector<JSONObject>& entries, std::string_view id) {
  // The result still refers to the entry within its set, so callers mark it and move it on through
  // what they get here.
  auto found = std::ranges::find(entries, id, [](const JSONObject& entry) { return entry.Text("id"); });
  if (found == entries.end()) return std::nullopt;
  return *found;
}

// "quantityRange" is "lowest,highest" or "lowest,highest,what counts".
struct Range {
  explicit Range(const JSONObject& row) {
    std::vector<std::string> parts = engine::Split(row.Text("quantityRange"), ",");
    // A range of two parts gets an empty third one, so that parts[2] exists.
    parts.resize(3);
    // At least 1, because SetReward divides by it.
    lowest = std::max<int64_t>(1, JSONValue(parts[0]).As<int64_t>());
    highest = JSONValue(parts[1]).As<int64_t>();
    what = parts[2];
  }
  int64_t lowest, highest;
  std::string what;
};

// Some missions count in one of the player's cities only, and pay more the newer it is. Not every city has
// every style of houses: that of the row has it.
int DrawCity(const Call& call, const std::string& id, const JSONObject& row) {
  constexpr int kAnyCity = -1;
  const int newest = call.account.HouseLevel();
  // At level 0 there is no choice of cities. Above that, a cityShare of 0.3 names a city in about
  // three draws of ten.
  if (newest == 0 || call.random.Share() >= row.Get<double>("cityShare")) return kAnyCity;
  // For styles the row decides: its groups count from 1, the cities from 0.
  return id.starts_with("STY") ? row.Get<int>("group") - 1 : static_cast<int>(call.random.Between(0, newest));
}

JSONObject NewEntry(const Call& call, const std::string& id, const JSONObject& row) {
  Range range(row);
  // Flags and numbers are text here, whereas the persistent dailies hold real ones. Whoever writes
  // to an entry has to keep to the form of its set.
  return {{"id", id},
          {"unclaimed", "False"},
          {"completed", "False"},
          {"citySelect", std::to_string(DrawCity(call, id, row))},
          {"target", std::to_string(call.random.Between(range.lowest, range.highest))},
          {"progress", "0"},
          {"skill", id.starts_with("RTH") ? id.substr(kKindLength) : ""}};
}

// Votes and showcases come up once the player has done the first one.
bool IsOpen(const Call& call, const std::string& id, const JSONObject& row) {
  // Group 1 is open from house level 0 on, group 3 from level 2.
  if (row.Get<int>("group") > call.account.HouseLevel() + 1) return false;
  if (id.starts_with("RTH")) return HasSkill(call.account, id.substr(kKindLength));
  if (!id.starts_with("SUB") && !id.starts_with("VOT")) return true;
  // For votes this is "VOT10000". It counts as soon as it is earned, collected or not.
  std::string first = id.substr(0, kKindLength) + "10000";
  return Contains(Progress(call.account), "linearDone", first) ||
         Contains(Progress(call.account), "unclaimed", first);
}

// A mission of a kind that the others lack, and not the one that it replaces.
std::optional<JSONObject> DrawMission(const Call& call, const JSONObject& table,
                                      const std::vector<JSONObject>& others, std::string_view replaced = {}) {
  std::set<std::string> taken;
  for (const JSONObject& entry : others) taken.insert(entry.Text("id").substr(0, kKindLength));
  std::map<std::string, std::vector<std::string>> kinds;
  for (const std::string& id : table.Names()) {
    std::string kind = id.substr(0, kKindLength);
    if (!taken.contains(kind) && id != replaced && IsOpen(call, id, table.Object(id)))
      kinds[kind].push_back(id);
  }
  // A kind gets into the map together with its first mission, so Pick below has at least one to
  // choose from.
  if (kinds.empty()) return std::nullopt;
  // The kind is drawn first and then one of its missions, so a kind with ten missions comes up no
  // more often than one with a single mission.
  auto kind = std::next(kinds.begin(), call.random.Between(0, static_cast<int64_t>(kinds.size()) - 1));
  const std::string& id = call.random.Pick(kind->second);
  return NewEntry(call, id, table.Object(id));
}

void DrawSet(const Call& call, JSONObject set, const JSONObject& table, int64_t deadline) {
  std::vector<JSONObject> entries;
  while (entries.size() < kBonusMissions) {
    // The entries so far are passed on, so the kinds within a set differ. When no open kind is
    // left, the set stays smaller.
    std::optional<JSONObject> entry = DrawMission(call, table, entries);
    if (!entry) break;
    entries.push_back(*entry);
  }
  set.Set("deadline", std::to_string(deadline));
  set.Set("rerollCount", 0);
  set.Set("dailies", entries);
}

// A table cell by streak and house level, or by city; the last one serves all above.
int64_t Scaled(const JSONObject& row, std::string_view member, std::initializer_list<int> places) {
  JSONValue value = row.Get<JSONValue>(member);
  if (!row.Get<bool>("scaled")) return value.As<int64_t>();
  // Each place leads one level deeper. In [[10, 20], [30, 40]], a streak of 5 stops at the last
  // row, and house level 0 then gives 30. A place below 0 is taken as 0.
  for (int place : places) {
    if (value.Items().empty()) return 0;
    // Taken out first, since it is part of the value that is overwritten next.
    JSONValue inner =
        value.Items()[std::min(static_cast<size_t>(std::max(0, place)), value.Items().size() - 1)];
    value = inner;
  }
  return value.As<int64_t>();
}

void StartPersistentDay(const Call& call) {
  JSONObject set = PersistentSet(call.account);
  std::vector<JSONObject> yesterday = set.Objects("persistentDailies");
  // Yesterday's set ran out at the latest midnight, one day before the next. After a missed day
  // the deadline is older, and the streak begins at 0 again.
  bool wasYesterday = set.Get<int64_t>("deadline") == NextMidnight(call.now) - kDay;
  // An entry is completed when it is paid, not when it is earned, so the old set has to be paid
  // before this runs.
  bool allClaimed = !yesterday.empty() && std::ranges::all_of(yesterday, [](const JSONObject& entry) {
    return entry.Get<bool>("completed");
  });
  int streak = wasYesterday && allClaimed ? set.Get<int>("streak") + 1 : 0;

  int level = call.account.HouseLevel();
  JSONObject table = call.content.title.Object("persistentDailyMissions");
  JSONObject features = call.account.Profile().Object("featureUnlocks");
  std::vector<JSONObject> entries;
  for (const std::string& id : table.Names()) {
    auto feature = kFeatureOf.find(id);
    if (feature != kFeatureOf.end() && !features.Get<bool>(feature->second)) continue;
    JSONObject reward = table.Object(id).Object("reward");
    // Target and reward are fixed here by the streak and level of this moment; a new house later
    // in the day doesn't change them.
    entries.push_back({{"id", id},
                       {"unclaimed", false},
                       {"completed", false},
                       {"target", Scaled(table.Object(id).Object("requirement"), "quantity", {level})},
                       {"progress", 0},
                       {"rewardType", reward.Text("type")},
                       {"rewardAmount", Scaled(reward, "amount", {streak, level})}});
  }
  set.Set("deadline", NextMidnight(call.now));
  set.Set("streak", streak);
  set.Set("persistentDailies", entries);
}

void SetProgress(JSONObject entry, int64_t progress) {
  auto target = entry.Get<int64_t>("target");
  // A progress of 5 towards a target of 3 is stored as 3. Callers pass over entries that are
  // already paid; these would become unclaimed again here.
  entry.Set("progress", std::to_string(std::min(progress, target)));
  if (progress >= target) entry.Set("unclaimed", "True");
}

// Moves those missions of the day and of the week on that the test accepts, and the city if they name one.
template <typename Test>
bool CountSets(const Call& call, int city, Test counts) {
  bool moved = false;
  auto count = [&](const JSONObject& set, const JSONObject& table) {
    for (const JSONObject& entry : set.Objects("dailies")) {
      std::string id = entry.Text("id");
      auto progress = entry.Get<int64_t>("progress");
      const int wanted = entry.Get<int>("citySelect");
      const bool isElsewhere = wanted >= 0 && wanted != city;
      // A negative citySelect accepts any city. Leaving out full entries also keeps paid ones from
      // being opened again.
      if (isElsewhere || progress >= entry.Get<int64_t>("target")) continue;
      if (!table.Has(id) || !counts(id, table.Object(id))) continue;
      SetProgress(entry, progress + 1);
      moved = true;
    }
  };
  count(BonusSet(call.account), call.content.title.Object("BonusMissions"));
  count(WeeklySet(call.account), call.content.title.Object("WeeklyMissions"));
  return moved;
}

// Those that count visits at a sponsor's page, of which only the game knows.
bool IsVisit(std::string_view id) {
  return id.starts_with("HEB") || id.starts_with("WAL") || id.starts_with("SAM");
}

void PayReward(const Call& call, std::string_view type, int64_t amount) {
  // A type that is neither a currency nor reputation pays nothing.
  if (std::optional<Currency> currency = FindCurrency(type)) {
    Give(call.account, *currency, amount);
  } else if (type == "reputationPoints") {
    Increase(call.account.Section("voteData"), "totalReputationPoints", amount);
  }
}

// The same sum as the game shows: base x share of the target x bonus of the city, rounded up.
int64_t SetReward(const Call& call, const JSONObject& row, const JSONObject& entry,
                  std::string_view currency) {
  std::string id = entry.Text("id");
  if (IsVisit(id)) return row.Get<int64_t>(currency);
  std::vector<JSONObject> cities = call.content.title.Objects("MissionCityMultiplier");
  Range range(row);
  // std::clamp needs a lower bound that isn't above the upper one, hence the max for a row whose
  // highest is too small.
  auto target = std::clamp(entry.Get<int64_t>("target"), range.lowest, std::max(range.lowest, range.highest));
  auto city = entry.Get<int>("citySelect");

  // With double, the product could fall on the other side of a whole number, and rounding up would
  // then give another reward than the game shows.
  float reward = row.Get<float>(currency);
  if (id.starts_with("RTH")) {
    reward *=
        currency == "hearts" ? row.Get<float>("multiplier") : cities.at(0).Get<float>("quantityMultiplier");
  }
  // The factor is 1 at the lowest target and grows from there. With a range from 2 to 4, a target
  // of 3 and a base of 5 it is 5 * (1 / 2 + 1) = 7.5, paid as 8 when no city is named. For CAP
  // missions the target makes no difference.
  if (!id.starts_with("CAP")) reward *= static_cast<float>(target - range.lowest) / range.lowest + 1;
  if (city >= 0) {
    // Cities beyond the list take its last multiplier.
    reward *=
        cities.at(std::min(static_cast<size_t>(city), cities.size() - 1)).Get<float>("cityBasedMultiplier");
  }
  return static_cast<int64_t>(std::ceil(reward));
}

bool PayFromSet(const Call& call, const JSONObject& set, const JSONObject& table, const std::string& id) {
  std::optional<JSONObject> entry = FindEntry(set.Objects("dailies"), id);
  if (!entry || !entry->Get<bool>("unclaimed") || !table.Has(id)) return false;
  // Marked before it is paid, so a second call finds the entry no longer unclaimed and returns
  // false.
  entry->Set("unclaimed", "False");
  entry->Set("completed", "True");
  Give(call.account, Currency::Hearts, SetReward(call, table.Object(id), *entry, "hearts"));
  Give(call.account, Currency::Capital, SetReward(call, table.Object(id), *entry, "capital"));
  return true;
}

// What is earned and not collected is not lost with its set.
void PayAll(const Call& call, const std::vector<JSONObject>& missions,
            bool (*pay)(const Call&, const std::string&)) {
  // The pay functions look the entry up anew and refuse what isn't earned, so the whole set can be
  // passed. A daily that an earlier payment in this loop has filled is paid as well when its turn
  // comes later.
  for (const JSONObject& mission : missions) pay(call, mission.Text("id"));
}

}  // namespace

bool CountDeed(const Call& call, Deed deed) {
  // Remembers that the deed was done at all, even when no daily asks for it.
  AddOnce(call.account.Private(), "deeds", static_cast<int>(deed));
  const bool moved = deed == Deed::VoteSet &&
                     CountSets(call, call.account.HouseLevel(), [](const std::string& id, const JSONObject&) {
                       return id.starts_with("VOT");
                     });
  std::vector<JSONObject> entries = PersistentSet(call.account).Objects("persistentDailies");
  // The number of the deed in five digits is the id of its daily: 4 gives "DLY00004".
  std::optional<JSONObject> entry = FindEntry(entries, fmt::format("DLY{:05}", static_cast<int>(deed)));
  // A missing or full daily isn't counted, but a vote may still have moved one of the other sets.
  if (!entry || entry->Get<int>("progress") >= entry->Get<int>("target")) return moved;
  Increase(*entry, "progress");
  if (entry->Get<int>("progress") >= entry->Get<int>("target")) entry->Set("unclaimed", true);
  return true;
}

bool CountRenovation(const Call& call, int city, const std::string& skill, bool isFirst) {
  bool moved = CountDeed(call, Deed::Renovate);
  auto needsSkill = [&](const std::string& id, const JSONObject&) {
    // The id holds the first five characters of the skill. A renovation that isn't the first
    // counts for the daily alone.
    return isFirst && id == "RTH" + skill.substr(0, 5);
  };
  // CountSets has to stand on the left: once the daily has moved, || would skip it. The same goes
  // for CountSale and CountShowcase.
  return CountSets(call, city, needsSkill) || moved;
}

bool CountSale(const Call& call, int city, const JSONObject& house, int64_t price, int64_t profit) {
  bool moved = CountDeed(call, Deed::SellHouse);
  auto asksForIt = [&](const std::string& id, const JSONObject& row) {
    std::string what = Range(row).what;
    // The third part of the range is a limit to exceed: with "1,3,50000", a price of 50000 doesn't
    // count and 50001 does.
    if (id.starts_with("CAPO")) return price > JSONValue(what).As<int64_t>();
    if (id.starts_with("CAPP")) return profit > JSONValue(what).As<int64_t>();
    // Here group 2 stands for city 0 and group 3 for city 1.
    if (id.starts_with("FLP")) return row.Get<int>("group") - 2 == city;
    // Just the style of the house is converted, so the table has to hold its own in lower case.
    return id.starts_with("STY") && what == engine::ToLower(house.Text("style"));
  };
  return CountSets(call, city, asksForIt) || moved;
}

bool CountShowcase(const Call& call, int city) {
  bool moved = CountDeed(call, Deed::Showcase);
  auto asksForIt = [&](const std::string& id, const JSONObject&) {
    // A showcase in city 2 moves "SUB00002".
    return id == fmt::format("SUB{:05}", city);
  };
  return CountSets(call, city, asksForIt) || moved;
}

void AddMissions(const Call& call, JSONObject answer) {
  answer.Set("missionProgress", Progress(call.account));
}

void AddPersistentMissions(const Call& call, JSONObject answer) {
  answer.Set("missionProgress", JSONObject{{"persistentDailyMissions", PersistentSet(call.account)}});
}

void CountAdvert(const Call& call, JSONObject answer) {
  Increase(call.account.Profile(), "numTotalAdsWatched");
  if (CountDeed(call, Deed::Advert)) AddMissions(call, answer);
}

void StartMissionDay(const Call& call) {
  JSONObject daily = BonusSet(call.account), weekly = WeeklySet(call.account);
  // The old dailies are paid while they are still in place. Each claim is a deed, which would
  // otherwise count towards the new set, and the streak depends on what is completed by then.
  PayAll(call, PersistentSet(call.account).Objects("persistentDailies"), PayPersistentMission);
  PayAll(call, daily.Objects("dailies"), PayBonusMission);
  StartPersistentDay(call);
  DrawSet(call, daily, call.content.title.Object("BonusMissions"), NextMidnight(call.now));
  // The weekly set keeps its entries and progress until its own deadline has come.
  if (weekly.Get<int64_t>("deadline") > call.now) return;
  PayAll(call, weekly.Objects("dailies"), PayWeeklyMission);
  DrawSet(call, weekly, call.content.title.Object("WeeklyMissions"), NextMonday(call.now));
}

void ProlongMissionDay(const Call& call) {
  // Just the deadlines move; entries and progress stay. One set holds its deadline as text, the
  // other as a number. With the next midnight as its deadline, the persistent set can still carry
  // its streak into tomorrow.
  BonusSet(call.account).Set("deadline", std::to_string(NextMidnight(call.now)));
  PersistentSet(call.account).Set("deadline", NextMidnight(call.now));
}

void TakeVisits(const Call& call, const JSONObject& weeklySet) {
  JSONObject ours = WeeklySet(call.account);
  // With a different deadline, the game is speaking of another week's set.
  if (weeklySet.Text("deadline") != ours.Text("deadline")) return;
  for (const JSONObject& sent : weeklySet.Objects("dailies")) {
    std::optional<JSONObject> entry = FindEntry(ours.Objects("dailies"), sent.Text("id"));
    if (!entry || !IsVisit(sent.Text("id")) || entry->Get<bool>("completed")) continue;
    // The game sends a total, so the difference is what's new. It is taken over when it is
    // positive and HadTimeFor accepts it.
    int64_t more = sent.Get<int64_t>("progress") - entry->Get<int64_t>("progress");
    if (more > 0 && HadTimeFor(call, Pastime::LookAround, more))
      SetProgress(*entry, sent.Get<int64_t>("progress"));
  }
}

bool IsPaid(const Account& account, const std::string& mainMission) {
  // Eight characters leave out the letter behind a skill mission, so its variants share one
  // payment: "ABC00012x" and "ABC00012y" are both "ABC00012". PayMainMission stores the same short
  // form.
  return Contains(account.Private(), "paidMissions", mainMission.substr(0, kMainIdLength));
}

bool RedrawBonusMission(const Call& call, size_t index) {
  JSONObject set = BonusSet(call.account);
  std::vector<JSONObject> entries = set.Objects("dailies");
  if (index >= entries.size() || set.Get<int>("rerollCount") >= kRerollsADay) return false;
  JSONObject old = entries[index];
  // What is earned or already paid can't be exchanged.
  if (old.Get<bool>("unclaimed") || old.Get<bool>("completed")) return false;
  // Taken out before the draw, so that its kind is free again; its own id is excluded. This
  // changes a copy of the list, so the set stays whole when nothing is found.
  entries.erase(entries.begin() + static_cast<ptrdiff_t>(index));
  std::optional<JSONObject> entry =
      DrawMission(call, call.content.title.Object("BonusMissions"), entries, old.Text("id"));
  if (!entry) return false;
  entries.insert(entries.begin() + static_cast<ptrdiff_t>(index), *entry);
  set.Set("dailies", entries);
  Increase(set, "rerollCount");
  return true;
}

bool PayMainMission(const Call& call, const std::string& id) {
  std::string row = id.substr(0, kMainIdLength);
  JSONObject table = call.content.title.Object("MainMissions");
  // The id leaves the list even when nothing is paid below.
  Delete(Progress(call.account), "unclaimed", id);
  // AddOnce has to be last, as it records the payment: this may happen just for a known mission
  // that is done. When the row is recorded already, it stops a second payment.
  if (!table.Has(row) || !IsDone(call, id) || !AddOnce(call.account.Private(), "paidMissions", row))
    return false;
  Give(call.account, Currency::Hearts, table.Object(row).Get<int64_t>("hearts"));
  Give(call.account, Currency::Capital, table.Object(row).Get<int64_t>("capital"));
  return true;
}

bool PayBonusMission(const Call& call, const std::string& id) {
  return PayFromSet(call, BonusSet(call.account), call.content.title.Object("BonusMissions"), id);
}

bool PayWeeklyMission(const Call& call, const std::string& id) {
  return PayFromSet(call, WeeklySet(call.account), call.content.title.Object("WeeklyMissions"), id);
}

bool PayPersistentMission(const Call& call, const std::string& id) {
  JSONObject set = PersistentSet(call.account);
  std::optional<JSONObject> entry = FindEntry(set.Objects("persistentDailies"), id);
  if (!entry || !entry->Get<bool>("unclaimed")) return false;
  entry->Set("unclaimed", false);
  entry->Set("completed", true);
  PayReward(call, entry->Text("rewardType"), entry->Get<int64_t>("rewardAmount"));
  JSONObject row = call.content.title.Object("persistentDailyMissions").Object(id);
  if (row.Has("secondaryReward")) {
    JSONObject second = row.Object("secondaryReward");
    // The second reward follows the streak and house level at the time of payment, while the first
    // was fixed in the entry when the day began.
    PayReward(call, second.Text("type"),
              Scaled(second, "amount", {set.Get<int>("streak"), call.account.HouseLevel()}));
  }
  // A claim is a deed too and may move another daily on. DLY99999 is left out, so that its own
  // payment doesn't count as a claim.
  if (id != "DLY99999") CountDeed(call, Deed::ClaimDaily);
  return true;
}

}  // namespace server
