#include "server/account/Prices.h"

#include <algorithm>
#include <limits>

#include "engine/base/Strings.h"
#include "server/account/PowerUps.h"
#include "server/account/Roads.h"

namespace server {
namespace {

// Prices are rounded, and one side may hear of a new level before the other.
constexpr double kRoom = 0.75;

int CityOf(int neighborhood) {
  constexpr int kNeighborhoodsInCity = 3;
  return (neighborhood - 1) / kNeighborhoodsInCity;
}

int NeighborhoodOf(const JSONObject& house) {
  return house.Object("houseOwned").Get<int>("x");
}

// Boosters, the first lessons and the rush at the end of a house shorten jobs.
double SmallestShare(const Call& call) {
  double lessons = 1, booster = std::max(1.0, StrongestPowerUp(call, "renovationPowerUps"));
  for (auto share : call.content.title.Object("TimersModifier").Get<std::vector<double>>(NewestCity(call)))
    lessons = std::min(lessons, share);
  double rush = call.content.title.Object("ThreeStarBlitzValues").Get<double>("timeCostModifier");
  return lessons * rush / booster;
}

}  // namespace

// The neighbourhood's own row; else the last one of the player's newest city, else the first.
double PriceFactor(const Call& call, const JSONObject& house, bool isStaging) {
  std::vector<JSONObject> rows =
      call.content.title.Object("ProblemAreasScaling").Objects("Problemareasscaling");
  JSONObject chosen = rows.at(0);
  for (const JSONObject& row : rows) {
    int neighborhood = row.Get<int>("N");
    if (CityOf(neighborhood) == call.account.HouseLevel()) chosen = row;
    if (neighborhood != NeighborhoodOf(house)) continue;
    chosen = row;
    break;
  }
  return JSONValue(engine::Split(chosen.Text("P"), ",").at(isStaging ? 1 : 0)).As<double>();
}

// The cards show some work by the size of its part and some by that of the room.
int64_t LeastCost(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::optional<Look> look = call.content.priceBook.FindLook(house.Text("template"), job);
  if (!look) return 0;
  const PriceBook& prices = call.content.priceBook;
  double price = std::min(prices.Price(*look, look->size), prices.Price(*look, look->roomSize));
  return static_cast<int64_t>(price * PriceFactor(call, house, look->furniture.has_value()) * kRoom);
}

// It depends on the time that is left, but for a house that is nearly done.
int64_t LeastHearts(const Call& call) {
  return std::min<int64_t>(1, call.content.title.Object("ThreeStarBlitzValues").Get<int64_t>("heartsCost"));
}

int64_t ShortestTime(const Call& call, const JSONObject& house, const JSONObject& job) {
  std::string layout = house.Text("template"), city = NewestCity(call);
  std::optional<Look> look = call.content.priceBook.FindLook(layout, job);
  int level = std::min(CityOf(NeighborhoodOf(house)), call.account.HouseLevel()) + 1;
  std::vector<JSONObject> rows = call.content.title.Objects("RenovationTimers");
  auto row =
      std::ranges::find(rows, level, [](const JSONObject& r) { return r.Get<int>("Neighborhoodlevel"); });
  if (!look || row == rows.end() || call.content.title.Object("OverrideTimers").Has(city)) return 0;
  double milliseconds = 1000 * row->Get<double>(SizeName(std::min(look->size, look->roomSize))) /
                        call.content.priceBook.RoomsOfTrade(layout, look->skill) *
                        call.content.Progression(call.account.HouseLevel()).Get<double>("timeMultiplier");
  return static_cast<int64_t>(milliseconds * SmallestShare(call) * kRoom);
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
