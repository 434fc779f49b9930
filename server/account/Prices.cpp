#include "server/account/Prices.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/base/Strings.h"
#include "server/account/Appraisal.h"
#include "server/account/PowerUps.h"
#include "server/account/Roads.h"
#include "server/account/Skills.h"
#include "server/core/Days.h"

namespace server {
namespace {

constexpr double kRoom = 0.75;     // one side may hear of a new level before the other
constexpr double kRounded = 0.95;  // prices in capital

int CityOf(int neighborhood) {
  constexpr int kNeighborhoodsInCity = 3;
  return (neighborhood - 1) / kNeighborhoodsInCity;
}

int NeighborhoodOf(const JSONObject& house) {
  return house.Object("houseOwned").Get<int>("x");
}

// With three stars what is left goes quickly and costs next to nothing. Nobody has them before each room is
// furnished.
bool IsNearlyDone(const Call& call, const JSONObject& house) {
  const int rooms = call.content.priceBook.CountRooms(house.Text("template"));
  return HasUnknownWork(house) || std::cmp_greater_equal(house.Object("work").Object("worth").Count(), rooms);
}

// Boosters, the first lessons and the rush at the end of a house shorten jobs.
double SmallestShare(const Call& call, const JSONObject& house) {
  double lessons = 1, booster = std::max(1.0, StrongestPowerUp(call, "renovationPowerUps"));
  for (auto share : call.content.title.Object("TimersModifier").Get<std::vector<double>>(NewestCity(call)))
    lessons = std::min(lessons, share);
  double rush = call.content.title.Object("ThreeStarBlitzValues").Get<double>("timeCostModifier");
  return lessons * (IsNearlyDone(call, house) ? rush : 1) / booster;
}

// Seconds that a job takes by the table of its neighbourhood, and the elbow grease for each.
struct Hours {
  double seconds, elbowGrease;
};
std::optional<Hours> HoursOf(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::string layout = house.Text("template");
  std::optional<Look> look = call.content.priceBook.FindLook(layout, job);
  int level = std::min(CityOf(NeighborhoodOf(house)), call.account.HouseLevel()) + 1;
  std::vector<JSONObject> rows = call.content.title.Objects("RenovationTimers");
  auto row =
      std::ranges::find(rows, level, [](const JSONObject& r) { return r.Get<int>("Neighborhoodlevel"); });
  if (!look || row == rows.end() || call.content.title.Object("OverrideTimers").Has(NewestCity(call)))
    return std::nullopt;
  double share = call.content.Progression(call.account.HouseLevel()).Get<double>("timeMultiplier") /
                 call.content.priceBook.RoomsOfTrade(layout, look->skill);
  return Hours{row->Get<double>(SizeName(look->size)) * share, row->Get<double>("Modifier")};
}

}  // namespace

bool HasOlderTables(const Call& call) {
  constexpr int64_t kLongestGame = 2 * kDay;
  return call.account.Private().Text("prices") != call.content.prices &&
         call.now - call.account.Profile().Get<int64_t>("lastLogin") < kLongestGame;
}

// The neighbourhood's own row; else the last one of the player's newest city, else the first.
JSONObject NeighborhoodRow(const Call& call, const JSONObject& house) {
  std::vector<JSONObject> rows =
      call.content.title.Object("ProblemAreasScaling").Objects("Problemareasscaling");
  JSONObject chosen = rows.at(0);
  for (const JSONObject& row : rows) {
    int neighborhood = row.Get<int>("N");
    if (CityOf(neighborhood) == call.account.HouseLevel()) chosen = row;
    if (neighborhood == NeighborhoodOf(house)) return row;
  }
  return chosen;
}

double PriceFactor(const Call& call, const JSONObject& house, bool isStaging) {
  std::string factors = NeighborhoodRow(call, house).Text("P");
  return JSONValue(engine::Split(factors, ",").at(isStaging ? 1 : 0)).As<double>();
}

// A house may be older than the plans.
bool IsPlanned(const Call& call, const JSONObject& house, const JSONObject& job) {
  const PriceBook& plans = call.content.priceBook;
  const std::string plan = house.Text("template");
  return plans.IsEmpty() || !plans.HasHouse(plan) || plans.FindLook(plan, job);
}

// Furniture in a shared house can be renewed as the partner has chosen it.
bool HasSkillFor(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::optional<Look> look = call.content.priceBook.FindLook(house.Text("template"), job);
  if (!look || HasOlderTables(call) || (call.sharedHouse && look->furniture)) return true;
  constexpr int kNotYetHeardOf = 1;  // level
  const int level = SkillLevel(call.account, SkillTrainedBy(call.content, look->skill)) + kNotYetHeardOf;
  return HasSkill(call.account, look->skill) && level >= look->level;
}

// Whoever still plays by dearer tables pays what he has seen.
Range Cost(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::optional<Look> look = call.content.priceBook.FindLook(house.Text("template"), job);
  if (!look) return {0, kLargestAmount};
  constexpr double kDearer = 2;
  const double price = call.content.priceBook.Price(*look, look->size),
               factor = PriceFactor(call, house, look->furniture.has_value()),
               lowest = HasOlderTables(call) ? 1 : factor;
  return {static_cast<int64_t>(price * lowest * kRounded),
          static_cast<int64_t>(price * factor * kDearer) + 1};
}

// The first houses have prices of their own for painting outside and for furniture.
Range ElbowGrease(const Call& call, const JSONObject& house, const JSONObject& job) {
  constexpr double kFirstPaint = 360, kFirstFurniture = 120;
  std::optional<Hours> hours = HoursOf(call, house, job);
  if (!hours) return {0, kLargestAmount};
  double most = hours->seconds * hours->elbowGrease, least = HasOlderTables(call) ? 0 : most;
  if (call.account.Profile().Get<int>("numHousesFlipped") <= 1) {
    least = std::min(least, kFirstFurniture);
    most = std::max(most, kFirstPaint);
  }
  if (IsNearlyDone(call, house))
    least = std::min(
        least, call.content.title.Object("ThreeStarBlitzValues").Get<double>("elbowGreaseCostModifier"));
  return {static_cast<int64_t>(least * kRoom), static_cast<int64_t>(most / kRoom) + 1};
}

int64_t LeastHearts(const Call& call, const JSONObject& house, const JSONObject& job) {
  constexpr int64_t kFirstHeart = 242'000, kNextHeart = 182'000;  // ms that they save
  int64_t saved = job.Get<int64_t>("deadLines") - call.now - kLongestWay;
  if (IsNearlyDone(call, house) || saved <= kFirstHeart) return 1;
  return (saved - kFirstHeart) / kNextHeart + 2;
}

int64_t ShortestTime(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::optional<Hours> hours = HoursOf(call, house, job);
  return hours ? static_cast<int64_t>(1000 * hours->seconds * SmallestShare(call, house) * kRoom) : 0;
}

// A newcomer's job may end at once.
int64_t MostSavedByAdvert(const Call& call, const JSONObject& house) {
  std::vector<JSONObject> rows = call.content.title.Objects("AdsRushTime");
  auto row = std::ranges::find(rows, CityOf(NeighborhoodOf(house)) + 1,
                               [](const JSONObject& r) { return r.Get<int>("city"); });
  if (call.account.HouseLevel() == 0 || row == rows.end()) return std::numeric_limits<int64_t>::max();
  double share = call.content.Progression(call.account.HouseLevel()).Get<double>("timeMultiplier");
  return static_cast<int64_t>(row->Get<double>("time") * share / kRoom);
}

}  // namespace server
