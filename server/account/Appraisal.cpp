#include "server/account/Appraisal.h"

#include <algorithm>

#include "server/account/Leagues.h"
#include "server/account/PowerUps.h"
#include "server/account/Prices.h"

namespace server {
namespace {

constexpr double kUnknownWork = 2;     // done before we kept count of it
constexpr double kRounded = 1.05;      // the price of a job
constexpr double kOtherTables = 1.25;  // it has or had another one in the game
constexpr double kMood = 1.01;         // of a buyer
constexpr double kGoodMood = 1.1;      // of buyers who come for a war, over the target

// What the bids of a war add to the price: ten of 2 % are the most. On average it is 4 to 6 %, and of a
// million honest players none needs more than this.
constexpr double kLuckiestWar = 0.22, kUsualLuck = 0.11, kMostLuck = 0.5;

// In capital of the first neighbourhood, since work there grows dearer with the player.
double Worth(const Call& call, const JSONObject& house, const JSONObject& job, int64_t paid) {
  const PriceBook& priceBook = call.content.priceBook;
  const bool hasPlan = !priceBook.IsEmpty() && priceBook.HasHouse(house.Text("template"));
  if (!hasPlan) return static_cast<double>(paid) / PriceFactor(call, house) * kUnknownWork;
  auto look = priceBook.FindLook(house.Text("template"), job);
  if (!look) return 0;
  constexpr double kOwnStyle = 1.2, kPiece = 0.08;  // of the buyer
  constexpr int kSmall = 0;                         // as they see all that is outside
  const double share = look->furniture ? kOwnStyle + kPiece * look->pieces : priceBook.BestReturn();
  return priceBook.Price(*look, job.Get<int>("room") == 0 ? kSmall : look->size) * share;
}

// Later neighbourhoods have more demanding buyers.
double Nth(const JSONObject& table, const char* name, int place) {
  auto values = table.Get<std::vector<double>>(name);
  return values.empty() ? 1 : values[std::min(static_cast<size_t>(std::max(0, place)), values.size() - 1)];
}

// What costs nothing mends nothing.
int CountWork(const JSONObject& house) {
  int count = 0;
  for (const auto& [part, value] : house.Object("work").Object("worth").Members())
    count += value.As<double>() > 0;
  return count;
}

// Buyers take off something for all that is still wrong, and add something for stars. Each job mends one
// thing, at best the worst first.
double Condition(const Call& call, const JSONObject& house) {
  constexpr double kProblem = 0.05, kImprovement = 0.01, kStar = 0.01;
  if (HasUnknownWork(house)) return 1 + 3 * kStar;
  JSONObject work = house.Object("work");
  const int improvements = work.Get<int>("improvements"),
            left = work.Get<int>("problems") + improvements - CountWork(house),
            problems = std::max(0, left - improvements), open = std::clamp(left, 0, improvements),
            rooms = call.content.priceBook.CountRooms(house.Text("template"));
  const int stars = (problems == 0 ? 1 : 0) + (open == 0 ? 1 : 0) + (left + rooms <= 0 ? 1 : 0);
  return (1 - kProblem * problems) * (1 - kImprovement * open) * (1 + kStar * stars);
}

double LuckLeft(const Call& call) {
  JSONObject remembered = call.account.Private();
  return remembered.Has("luck") ? remembered.Get<double>("luck") : kMostLuck;
}

}  // namespace

// A newcomer's houses are easy ones.
void AppraisePurchase(const Call& call, const JSONObject& house) {
  JSONObject work = house.Object("work"), usual = NeighborhoodRow(call, house);
  work.Set("prices", call.content.prices);
  if (HasOlderTables(call) || call.account.Profile().Get<int>("numHousesFlipped") < 2) return;
  work.Set("problems", usual.Get<int>("M"));
  work.Set("improvements", usual.Get<int>("I"));
}

// Work on the same part counts once, however often it is done.
void AppraiseJob(const Call& call, const JSONObject& house, const JSONObject& job) {
  JSONObject worth = house.Object("work").Object("worth");
  auto paid = job.Get<int64_t>("paid");
  constexpr int kSets = 1;  // of furniture and the like; a room has its walls and its floor only once
  const int type = job.Get<int>("type"), set = type == kSets ? job.Get<int>("set") : 0;
  std::string part = fmt::format("{}/{}/{}", job.Get<int>("room"), type, set);
  worth.Set(part, std::max(worth.Get<double>(part), Worth(call, house, job, paid)));
}

void AppraiseOffers(const Call& call, const JSONObject& house) {
  JSONObject work = house.Object("work");
  double bonus = StrongestPowerUp(call, "offerPowerUps") + SquadBonus(call, "guildBasedOfferPowerUp");
  work.Set("bonus", std::max(work.Get<double>("bonus"), bonus));
}

double UnknownWork(const JSONObject& house) {
  return std::max(0.0, house.Get<double>("investment") - house.Get<double>("originalPrice") -
                           house.Object("work").Get<double>("paid"));
}

bool HasUnknownWork(const JSONObject& house) {
  return house.Object("work").Object("worth").Has("any") || UnknownWork(house) > 0;
}

void BelieveOffers(const JSONObject& house) {
  house.Object("work").Object("worth").Set("any", kLargestAmount);
}

double TargetPrice(const Call& call, const JSONObject& house) {
  return house.Get<double>("investment") * Nth(call.content.title.Object("OfferData"),
                                               "targetListPricePercentageArray",
                                               house.Object("houseOwned").Get<int>("x") - 1);
}

// Whoever has done nothing gets back what the house has cost, at best.
int64_t HighestOffer(const Call& call, const JSONObject& house) {
  const auto original = house.Get<double>("originalPrice"), unknown = UnknownWork(house);
  JSONObject work = house.Object("work");
  double worth = 0;
  for (const auto& [part, value] : work.Object("worth").Members()) worth += value.As<double>();
  const bool isOlder = work.Text("prices") != call.content.prices || HasOlderTables(call);
  double offer = original + worth * PriceFactor(call, house) * (isOlder ? kOtherTables : kRounded) +
                 unknown * kUnknownWork;
  offer *= Condition(call, house) * kMood * (1 + work.Get<double>("bonus"));
  offer *= Nth(call.content.title.Object("CityOfferIncreaseRateMap"), "CityOfferIncreaseRateMap",
               call.account.HouseLevel());
  if (worth == 0 && unknown == 0) offer = std::min(offer, original);
  // For a war that the game prepares buyers raise their offers, which stay when the player doesn't come.
  const double target = TargetPrice(call, house);
  return static_cast<int64_t>(offer < target ? offer : std::max(offer, target * kGoodMood));
}

// Buyers bid against each other only for a house that is worth its target price, and none goes too far.
int64_t HighestBid(const Call& call, const JSONObject& house) {
  const int64_t offer = HighestOffer(call, house);
  const double target = TargetPrice(call, house);
  if (static_cast<double>(offer) < target) return offer;
  const double best = static_cast<double>(offer) * (1 + std::min(kLuckiestWar, LuckLeft(call))),
               limit = target * (1 + house.Object("work").Get<double>("bonus")) *
                       call.content.title.Object("OfferData")
                           .Object("biddingWarData")
                           .Object("War")
                           .Object("Bidding")
                           .Get<double>("MaxPricePct") /
                       100;
  return std::max(offer, static_cast<int64_t>(std::min(best, limit)));
}

void CountLuck(const Call& call, const JSONObject& house, int64_t bid) {
  const double luck =
      std::max(0.0, static_cast<double>(bid) / static_cast<double>(HighestOffer(call, house)) - 1);
  call.account.Private().Set("luck", std::min(kMostLuck, LuckLeft(call) + kUsualLuck - luck));
}

}  // namespace server
