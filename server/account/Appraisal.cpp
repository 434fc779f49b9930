#include "server/account/Appraisal.h"

#include <algorithm>

#include "server/account/Leagues.h"
#include "server/account/PowerUps.h"
#include "server/account/Prices.h"

namespace server {
namespace {

constexpr double kUnknownWork = 2;             // done before we kept count of it
constexpr double kStars = 1.03, kMood = 1.01;  // of the house; of a buyer
constexpr double kBiddingWar = 1.22;           // ten bids of 2 % at most
constexpr double kGoodMood = 1.1;              // of buyers who come for a war, over the target
constexpr double kRoom = 1.05;                 // for rounding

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

}  // namespace

// Work on the same part counts once, however often it is done.
void AppraiseJob(const Call& call, const JSONObject& house, const JSONObject& job) {
  JSONObject worth = house.Object("work").Object("worth");
  auto paid = job.Get<int64_t>("paid");
  std::string part = fmt::format("{}/{}/{}", job.Get<int>("room"), job.Get<int>("type"), job.Get<int>("set"));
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
int64_t HighestOffer(const Call& call, const JSONObject& house, bool isWar) {
  const auto original = house.Get<double>("originalPrice"), unknown = UnknownWork(house);
  JSONObject work = house.Object("work");
  double worth = 0;
  for (const auto& [part, value] : work.Object("worth").Members()) worth += value.As<double>();
  if (worth == 0 && unknown == 0) return static_cast<int64_t>(original);

  const JSONObject& title = call.content.title;
  double offer = original + worth * PriceFactor(call, house) + unknown * kUnknownWork;
  offer *= kStars * kMood * (1 + work.Get<double>("bonus"));
  offer *=
      Nth(title.Object("CityOfferIncreaseRateMap"), "CityOfferIncreaseRateMap", call.account.HouseLevel());
  // Buyers bid against each other only for a house that is worth its target price, and none goes too far.
  const double target = TargetPrice(call, house), limit = target * (1 + work.Get<double>("bonus")) *
                                                          title.Object("OfferData")
                                                              .Object("biddingWarData")
                                                              .Object("War")
                                                              .Object("Bidding")
                                                              .Get<double>("MaxPricePct") /
                                                          100;
  if (isWar && offer >= target)
    offer = std::max(offer, std::min(std::max(offer, target * kGoodMood) * kBiddingWar, limit));
  return static_cast<int64_t>(offer * kRoom);
}

}  // namespace server
