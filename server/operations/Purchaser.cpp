// Buying a house, and the jobs in it.
#include <algorithm>
#include <array>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Math.h"
#include "server/account/Appraisal.h"
#include "server/account/Houses.h"
#include "server/account/Missions.h"
#include "server/account/Pace.h"
#include "server/account/PowerUps.h"
#include "server/account/Prices.h"
#include "server/account/SharedHouses.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr int kNeighborhoodsInCity = 3;
// Houses cost up to this share more or less than is usual in their neighbourhood.
constexpr double kPriceSpread = 0.07;

bool IsPriceOf(const Call& call, int neighborhood, int64_t price) {
  const std::vector<int64_t>& prices = call.content.housePrices;
  if (neighborhood < 1 || neighborhood > static_cast<int>(prices.size())) return false;
  const auto usual = static_cast<double>(prices[static_cast<size_t>(neighborhood) - 1]),
             lowest = HasOlderTables(call) ? std::min(usual, static_cast<double>(prices[0])) : usual;
  return static_cast<double>(price) >= lowest * (1 - kPriceSpread) - 1 &&
         static_cast<double>(price) <= usual * (1 + kPriceSpread) + 1;
}

JSONObject BuyHouse(Call& call) {
  auto city = call.request.Get<int>("houseIndex");
  auto neighborhood = call.request.Object("houseOwned").Get<int>("x");
  int64_t price = call.Amount("housePrice");
  size_t lots = call.account.Section("houseData").Objects("houses").size();
  if (call.request.Get<bool>("isSharedHouse")) {
    Require(IsPriceOf(call, neighborhood, price), "the house has another price");
    return BuySharedHouse(call, price);
  }
  Require(city >= 0 && static_cast<size_t>(city) < lots, "this city is not open yet");
  Require((neighborhood - 1) / kNeighborhoodsInCity == city, "the house stands in another city");
  Require(IsPriceOf(call, neighborhood, price), "the house has another price");
  Require(call.content.priceBook.HasHouse(call.request.Text("template")), "there is no house of this plan");
  const JSONObject own = HouseIn(call.account, city);
  const auto lot = [](const JSONObject& house) { return house.Get<engine::Vector2>("houseOwned"); };
  if (IsOwned(own) && lot(own) == lot(call.request))  // whose answer was lost asks for it again
    return Success({{"houseUniqueId", own.Text("houseUniqueId")}});
  Require(!IsOwned(own), "there is a house in this city already");
  Require(HadTimeFor(call, Pastime::BuyHouse), "nobody buys houses so quickly");
  Require(Take(call.account, Currency::Capital, price), "there is not enough capital");

  JSONObject house = BoughtHouse(call, price);
  SetHouseIn(call.account, city, house);
  AddOnce(call.account.Profile(), "styles", house.Text("style"));
  return Success({{"houseUniqueId", house.Text("houseUniqueId")}});
}

bool Agree(const JSONObject& job, const JSONObject& other, std::initializer_list<std::string_view> members) {
  return std::ranges::all_of(members,
                             [&](std::string_view name) { return job.Text(name) == other.Text(name); });
}

// A lost answer makes the game send the same job again.
bool HasBegun(const JSONObject& job, const JSONObject& same) {
  return Agree(job, same, {"room", "type", "set", "collection", "originalDeadline"});
}

// Both partners may choose the same wall at the same moment, or one of them sells the house meanwhile.
bool IsPartnerQuicker(const Call& call, const JSONObject& house, const JSONObject& place) {
  auto isThere = [&](const JSONObject& job) {
    return IsRunning(job) && job.Text("playerCode") != call.account.Code() &&
           Agree(job, place, {"room", "type", "set"});
  };
  return call.sharedHouse &&
         (house.Get<bool>("isSelling") || std::ranges::any_of(house.Objects("workers"), isThere));
}

// No work is over sooner than it can be, and a contractor does one job after the other: the time in which a
// request waited for a connection counts once. One that waited too long begins its time anew.
void SetEarliestEnd(const Call& call, const JSONObject& house, JSONObject job, JSONObject answer) {
  JSONObject work = house.Object("work"), free = work.Object("free");
  const std::string slot = call.request.Text("renovationIndex");
  int64_t begin =
      std::max(free.Has(slot) ? free.Get<int64_t>(slot) : work.Get<int64_t>("begun"), call.now - kHour);
  begin = std::min(begin, call.now + kAhead);
  free.Set(slot, begin);
  const int64_t shortest = ShortestTime(call, house, job), earliest = begin + shortest;
  if (job.Get<int64_t>("renovationTime") < shortest)  // BringBackMoments leaves it no more
    job.Set("renovationTime", std::to_string(shortest));
  if (job.Get<int64_t>("deadLines") >= earliest) return;
  job.Set("deadLines", std::to_string(earliest));
  answer.Set("deadLines", earliest);
}

// The game has begun the job already. It learns that there is none, and what the player really has.
JSONObject NothingBegun(const Call& call) {
  engine::log::Warning("{}: {} can't begin this job", call.path, call.account.Id());
  return Success({{"begun", false}, {"userVirtualCurrency", Balances(call.account)}});
}

// Without the plans all work is done at once.
bool HadTimeToChoose(const Call& call) {
  return call.content.priceBook.IsEmpty() || HadTimeFor(call, Pastime::ChooseLook);
}

JSONObject InitiateRenovation(Call& call) {
  JSONObject answer = Success();
  std::optional<JSONObject> house = FindHouse(call);
  JSONObject renovation = call.Record("renovation");
  if (!house) return NothingBegun(call);
  if (HasBegun(JobOf(call, *house), renovation)) return answer;
  const Range price = Cost(call, *house, renovation), usual = ElbowGrease(call, *house, renovation);
  const int64_t capital = std::min(call.Amount("capitalCost"), price.most),
                elbowGrease = call.Amount("elbowGreaseCost");
  Require(capital >= price.least, "this work costs more");
  Require(elbowGrease >= usual.least, "this work is harder");
  bool isPossible = IsPlanned(call, *house, renovation) && HasSkillFor(call, *house, renovation) &&
                    HasFreeContractor(call, *house) && !IsPartnerQuicker(call, *house, renovation) &&
                    Balance(call.account, Currency::Capital) >= capital && HadTimeToChoose(call) &&
                    Take(call.account, Currency::ElbowGrease, elbowGrease);
  if (!isPossible) return NothingBegun(call);

  Take(call.account, Currency::Capital, capital);
  Increase(*house, "investment", capital);
  Increase(house->Object("work"), "paid", capital);
  house->Object("work").Object("places").Set(PlaceOf(renovation.Text("type"), renovation.Text("set")), true);
  JSONObject job = EmptyJob();
  Merge(job, renovation);
  job.Set("paid", capital);
  job.Set("exp", std::to_string(std::min(elbowGrease, usual.most)));  // it teaches as much as it takes
  job.Set("playerCode", call.account.Code());
  if (call.request.Has("askedPlace")) job.Set("askedPlace", call.request.Text("askedPlace"));
  SetEarliestEnd(call, *house, job, answer);
  SetJobOf(call, *house, job);
  SetSkillOfJob(call, call.request.Text("skillId"));
  answer.Set("newLimitedTimeOffers", call.account.Section("store").Objects("limitedTimeOffers"));
  return answer;
}

// The job of the call, which may be over already; nothing when it is collected.
std::optional<JSONObject> FindJob(const Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (!house) return std::nullopt;
  JSONObject job = JobOf(call, *house);
  if (!IsRunning(job)) return std::nullopt;
  return job;
}

// In a shared house nobody pays for the end of a job that is over: his partner may have been quicker.
bool IsUnderWay(const Call& call, const std::optional<JSONObject>& job) {
  return job && (!call.sharedHouse || job->Get<int64_t>("deadLines") > call.now);
}

// A deadline only moves earlier: what is done stays done.
void Hasten(JSONObject job, int64_t deadline) {
  if (deadline > 0 && deadline < job.Get<int64_t>("deadLines"))
    job.Set("deadLines", std::to_string(deadline));
}

void Finish(JSONObject job) {
  job.Set("deadLines", "1");
  job.Set("hadEvents", "2");  // no event comes up in a job that is done
}

// Who doesn't pay goes on with the job as it is, and learns so. One that is gone has no deadline.
JSONObject RushRenovation(Call& call) {
  std::optional<JSONObject> job = FindJob(call);
  const int64_t price = call.Amount("heartsCost");
  if (!IsUnderWay(call, job) || price < LeastHearts(call, *FindHouse(call), *job) ||
      !Take(call.account, Currency::Hearts, price)) {
    const JSONObject present = job.value_or(EmptyJob());
    return Success({{"deadLines", present.Get<int64_t>("deadLines")},
                    {"hadEvents", present.Get<int64_t>("hadEvents")},
                    {"userVirtualCurrency", Balances(call.account)}});
  }
  Increase(*FindHouse(call), "blood", price);
  Finish(*job);
  return Success();
}

JSONObject RushWithAd(Call& call) {
  JSONObject answer = Success();
  std::optional<JSONObject> job = FindJob(call);
  if (!job) return answer;
  if (HadTimeFor(call, Pastime::WatchAdvert)) {
    int64_t earliest = job->Get<int64_t>("deadLines") - MostSavedByAdvert(call, *FindHouse(call));
    Hasten(*job, std::max(call.request.Get<int64_t>("deadLines"), earliest));
    job->Set("numRenoAdsWatched", std::to_string(job->Get<int>("numRenoAdsWatched") + 1));
    CountAdvert(call, answer);
  }
  answer.Set("deadLines", job->Get<int64_t>("deadLines"));
  return answer;
}

// The tier of the play that begins. Its record may be one further already: that is for the next play.
int TierPlayed(const Call& call, const std::string& game) {
  constexpr std::array kHighestTiers{1, 2, 2, 3, 3, 4};  // by city
  auto city = std::clamp<size_t>(call.request.Get<uint32_t>("houseIndex"), 0, kHighestTiers.size() - 1);
  JSONObject games = call.account.Section("miniGameData").Object("miniGames");
  const int reached = games.Has(game) ? std::max(0, games.Object(game).Get<int>("tier")) : 0;
  return std::clamp(call.request.Get<int>("tier"), std::min(std::max(0, reached - 1), kHighestTiers[city]),
                    std::min(reached, kHighestTiers[city]));
}

// The share of the job's time that a mini-game takes off so far: some for the ticket, more for each level.
double ShareWon(const Call& call, const JSONObject& play) {
  constexpr double kForTheTicket = 0.1;
  const int levels = play.Get<int>("levels");
  if (levels == 0) return kForTheTicket;
  JSONObject shares = call.content.title.Object("MiniGameData")
                          .Object(play.Text("game"))
                          .Object(fmt::format("timerReductions{}", play.Get<int>("tier")));
  return shares.Get<double>(std::to_string(std::min(levels, static_cast<int>(shares.Count()))));
}

// {"job", "game", "tier", "levels", "begin", "end"}: what is played, and the job's time before it.
bool PlayMiniGame(const Call& call, const JSONObject& job, bool begins) {
  JSONObject play = call.account.Private().Object("miniGame");
  std::string name =
      fmt::format("{}/{}", call.request.Text("houseIndex"), call.request.Text("renovationIndex"));
  if (begins) {
    play.Clear();
    play.Set("job", name);
    play.Set("game", call.request.Text("miniGameType"));
    play.Set("tier", TierPlayed(call, call.request.Text("miniGameType")));
    play.Set("begin", call.now - kLongestWay);
    play.Set("end", job.Get<int64_t>("deadLines"));
  } else if (play.Text("job") != name || job.Get<int64_t>("deadLines") > play.Get<int64_t>("end") ||
             !HadTimeFor(call, Pastime::WinLevel)) {
    return false;  // his partner may have begun another job there meanwhile
  } else {
    Increase(play, "levels");
  }
  auto end = play.Get<double>("end"), time = std::max(0.0, end - play.Get<double>("begin"));
  auto earliest = static_cast<int64_t>(end - time * ShareWon(call, play));
  Hasten(job, std::max({call.request.Get<int64_t>("deadLines"), earliest, int64_t{1}}));
  return true;
}

// A won mini-game shortens the job; a ticket plays it, as soon as there are tickets among the daily gifts.
JSONObject RushWithMiniGame(Call& call) {
  JSONObject answer = Success(), games = call.account.Section("miniGameData");
  const bool begins = call.request.Get<bool>("useTicket");
  const bool needsTicket = begins &&
                           call.account.Profile().Object("featureUnlocks").Get<bool>("dailyGifts") &&
                           !IsActive(call, "miniGameTicketPowerUps");
  std::optional<JSONObject> job = FindJob(call);
  const bool mayPlay = !needsTicket || games.Get<int>("tickets") > 0;
  if (IsUnderWay(call, job) && mayPlay && (!begins || HadTimeFor(call, Pastime::WinLevel)) &&
      PlayMiniGame(call, *job, begins)) {
    job->Set("isRushed", "True");
    const std::string name = call.request.Text("miniGameType");
    if (begins && games.Object("miniGames").Has(name)) {
      JSONObject game = games.Object("miniGames").Object(name),
                 paid = call.account.Private().Object("paidMiniGame");  // its record until now
      Increase(game, "playCount");
      paid.Clear();
      if (needsTicket) paid.Set(name, game.Get<int>("highestAchievementScore"));
      if (CountDeed(call, Deed::MiniGame)) AddMissions(call, answer);
    }
    if (needsTicket) Increase(games, "tickets", -1);
  }
  if (job && job->Get<int64_t>("deadLines") > call.request.Get<int64_t>("deadLines"))
    answer.Set("deadLines", job->Get<int64_t>("deadLines"));  // it isn't as far as the game thinks
  answer.Set("tickets", games.Get<int>("tickets"));
  return answer;
}

JSONObject RavurerRush(const Call& call) {
  JSONObject profile = call.account.Profile();
  return Success({{"ravurerRushDeadline", profile.Get<int64_t>("ravurerRushDeadline")},
                  {"ravurerRushSavings", profile.Get<int64_t>("ravurerRushSavings")},
                  {"ravurerRushAccelerated", profile.Get<bool>("ravurerRushAccelerated")}});
}

JSONObject RushWithRavurer(Call& call) {
  JSONObject profile = call.account.Profile();
  std::optional<JSONObject> job = FindJob(call);
  if (IsUnderWay(call, job) && profile.Get<bool>("ravurerRushAvailable")) {
    Increase(profile, "ravurerRushSavings", std::max<int64_t>(0, job->Get<int64_t>("deadLines") - call.now));
    Finish(*job);
    auto cooldown = call.content.title.Object("RavurerData").Get<int64_t>("ravurerRushCooldown");
    profile.Set("ravurerRushAvailable", false);
    profile.Set("ravurerRushAccelerated", false);
    profile.Set("ravurerRushDeadline", call.now + cooldown);
  }
  JSONObject answer = RavurerRush(call);
  if (job) answer.Set("deadLines", job->Get<int64_t>("deadLines"));
  return answer;
}

JSONObject ClaimRavurerRush(Call& call) {
  JSONObject profile = call.account.Profile();
  if (profile.Get<int64_t>("ravurerRushDeadline") <= call.now + kAhead)
    profile.Set("ravurerRushAvailable", true);
  return Success();
}

// Once in each pause.
JSONObject AccelerateRavurerRush(Call& call) {
  JSONObject profile = call.account.Profile();
  const bool isWaiting = profile.Get<int64_t>("ravurerRushDeadline") > call.now;
  if (isWaiting && !profile.Get<bool>("ravurerRushAccelerated")) {
    profile.Set("ravurerRushAccelerated", true);
    Increase(profile, "ravurerRushDeadline", -12 * kHour);
  }
  return RavurerRush(call);
}

JSONObject SetAnchoredProp(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  const std::string prop = call.request.Text("propId");
  Require(Contains(call.account.Section("items"), "props", JSONObject{{"propId", prop}}),
          "the player doesn't have this decor");
  if (house) house->Object("anchoredProps").Set(call.request.Text("anchorId"), prop);
  return Success();
}

JSONObject RemoveAnchoredProp(Call& call) {
  std::optional<JSONObject> house = FindHouse(call);
  if (house) house->Object("anchoredProps").Remove(call.request.Text("anchorId"));
  return Success();
}

constexpr Operation kRows[] = {
    {"purchaser/buyHouse", Panel::Error, BuyHouse, Caller::Owner},
    {"purchaser/initiateRenovation", Panel::Disconnect, InitiateRenovation, Caller::Owner},
    {"purchaser/rushRenovation", Panel::Disconnect, RushRenovation, Caller::Owner},
    {"purchaser/rushRenovationWithAd", Panel::Disconnect, RushWithAd, Caller::Owner},
    {"purchaser/rushRenovationWithMiniGame", Panel::None, RushWithMiniGame, Caller::Owner},
    {"purchaser/rushRenovationWithRavurer", Panel::Disconnect, RushWithRavurer, Caller::Owner},
    {"purchaser/claimRavurerRush", Panel::Disconnect, ClaimRavurerRush},
    {"purchaser/accelerateRavurerRush", Panel::Disconnect, AccelerateRavurerRush},
    {"purchaser/setAnchoredProp", Panel::Disconnect, SetAnchoredProp, Caller::Owner},
    {"purchaser/removeAnchoredProp", Panel::Disconnect, RemoveAnchoredProp, Caller::Owner},
};

}  // namespace

const Area kPurchaser(kRows);

}  // namespace server
