// Showcases: players photograph their houses and stake money on them, others choose the nicer one of two.
#include <algorithm>

#include "server/account/Appraisal.h"
#include "server/account/Houses.h"
#include "server/account/Ladders.h"
#include "server/account/Leagues.h"
#include "server/account/Missions.h"
#include "server/account/Pace.h"
#include "server/account/PowerUps.h"
#include "server/account/Rewards.h"
#include "server/account/Showcases.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr double kRoom = 1.05;  // the game may know of costs that are still on their way to us

JSONObject Rules(const Call& call) {
  return call.content.title.Object("VoteData");
}

JSONObject VoteData(const Call& call) {
  return call.account.Section("voteData");
}

// The bonuses are added, not multiplied: 0.2 from the power-up and 0.1 from the squad make 1.3.
double CloutBoost(const Call& call) {
  return 1 + StrongestPowerUp(call, "cloutPowerUps") + SquadBonus(call, "guildBasedCloutPowerUp");
}

// What doesn't fit into the store is lost.
JSONObject Grease(const Call& call, const JSONObject& amounts) {
  // The amount is given here; GrantCurrency is then called with 0, for the record that the answer
  // carries.
  GiveUpToStorage(call, amounts.Get<int64_t>("elbowgrease"));
  return GrantCurrency(call, "elbowgrease", 0);
}

// ---- Other players' houses

JSONObject GetHousesPairs(Call& call) {
  return Success({{"housesPairs", NewVoteSet(call)}});
}

JSONObject SetReward(const Call& call) {
  JSONObject amounts = call.content.rewards.Object("voteSet"), votes = VoteData(call);
  const double boost = CloutBoost(call);
  JSONObject grease = Grease(call, amounts);
  // Keys rise to the maximum but never fall to it: with a maximum of 5 and 2 keys to win, 4 become
  // 5, while 7 stay 7.
  votes.Set("submissionKeys", std::max(votes.Get<int>("submissionKeys"),
                                       std::min(votes.Get<int>("submissionKeys") + amounts.Get<int>("keys"),
                                                Rules(call).Get<int>("maxSubmissionKeys"))));
  const int64_t clout = GiveClout(call, amounts.Get<double>("clout") * boost);
  return {{"elbowGreaseReward", grease},
          {"reputationPoints", clout},
          {"submissionKeys", votes.Get<int>("submissionKeys")},
          {"elbowGreaseMultiplier", 1},
          {"reputationPointsMultiplier", boost},
          {"tastemakerFrame", Frames(call.account)}};
}

JSONObject VoteOnHousePair(Call& call) {
  Require(call.account.HasFeature("pollingPlace"), "he doesn't vote yet");
  // Refused before Vote, so that a hasty request leaves no vote behind.
  Require(HadTimeFor(call, Pastime::CompareHouses), "nobody looks at houses so quickly");
  const std::vector<int> likes =
      Vote(call, call.request.Text("likeHouse"), call.request.Get<std::vector<std::string>>("housesPair"));
  JSONObject amounts = call.content.rewards.Object("vote");
  JSONObject grease = Grease(call, amounts);
  const int64_t clout = GiveClout(call, amounts.Get<double>("clout") * CloutBoost(call));
  if (call.request.Get<bool>("isInVotingTutorial")) call.account.Profile().Set("votingTutorial", true);
  JSONObject answer =
      Success({{"housesLikesCount", likes}, {"returnReward", grease}, {"reputationPoints", clout}});
  if (IsVoteSetOver(call.account)) {
    Increase(VoteData(call), "dailyVoteSetsCount");
    answer.Set("voteSetReward", SetReward(call));
    if (CountDeed(call, Deed::VoteSet)) AddMissions(call, answer);
  }
  // Read after the set is settled, so that the count includes one that has just ended.
  answer.Set("dailyVoteSetsCount", VoteData(call).Get<int>("dailyVoteSetsCount"));
  answer.Set("tastemakerFrame", Frames(call.account));
  answer.Set("specialEvents", LadderNews(call));  // with what the set has brought
  return answer;
}

// Whoever asks again, because the first answer was lost, hears what he has now.
JSONObject CollectDailyVoteSetsReward(Call& call) {
  const bool isPaid = VoteData(call).Get<bool>("dailyVoteSetsRewardCollected");
  // PayVoteDay runs only if the day isn't marked as paid, so asking again doesn't pay it a second
  // time.
  Require(isPaid || PayVoteDay(call), "there are sets left to vote on");
  PayPersistentMission(call, "DLY00004");
  return Success({{"dailyVoteSetsReward",
                   JSONObject{{"elbowGreaseReward", GrantCurrency(call, "elbowgrease", 0)},
                              {"reputationPoints", VoteData(call).Get<int64_t>("totalReputationPoints")}}}});
}

// ---- The player's own

// At most the largest share of the price that he hopes for, whatever his tables say, and no more than he has.
int64_t Wager(const Call& call, int city, const JSONObject& house) {
  const auto shares = Rules(call)
                          .Object("anteSystem")
                          .Get<std::vector<double>>(call.content.cities.at(static_cast<size_t>(city)));
  // A wager above the balance is refused, one above the limit only cut. With shares of 0.05 and
  // 0.1 and a target price of 200,000 the limit is 20,000, with kRoom 21,000, so 25,000 becomes
  // 21,000. Without shares it is 0.
  const int64_t wager = call.Amount("anteValue");
  const double highest = shares.empty() ? 0 : *std::ranges::max_element(shares) * TargetPrice(call, house);
  Require(wager <= Balance(call.account, Currency::Capital), "there is not enough capital");
  return std::min(wager, static_cast<int64_t>(highest * kRoom));
}

// Checks the house first, then stores the showcase, then takes the key. A shared house needs no
// key, and its wager is always marked as paid beforehand; for a house of the player's own the
// request decides.
JSONObject SubmitHouse(Call& call) {
  const bool isShared = call.sharedHouse.has_value();
  // Without this a request for a vanished shared house would go on with the player's own house in
  // that city.
  Require(isShared || !call.request.Get<bool>("isSharedHouse"), "the partners' house is gone");
  const auto city = call.request.Get<int>("houseLvl");
  Require(city >= 0 && city <= call.content.LastCity(), "there is no such city");
  Require(call.account.HasFeature("tier2Skills"), "he shows no houses yet");
  JSONObject house = isShared ? *call.sharedHouse : HouseIn(call.account, city),
             sent = call.Record("houseData"), votes = VoteData(call);
  Require(IsOwned(house) && house.Text("houseUniqueId") == sent.Text("houseUniqueId"),
          "the house is not his");
  // Looks the showcase up anew at each call, because it is missing before Submit and there after
  // it. The lambda below relies on that: it takes the value, so it may run only when there is one.
  const auto shown = [&] { return isShared ? SharedShowcase(call) : ShowcaseIn(call, city); };
  const auto state = [&] {
    return Success({{"houseData", shown().value()}, {"submissionKeys", votes.Get<int>("submissionKeys")}});
  };
  if (house.Get<bool>("isSubmitted") && shown()) return state();  // his first answer was lost
  // If either is set here, the mark on the house and the showcase disagree, as the case of both
  // has returned above.
  Require(!house.Get<bool>("isSubmitted") && !shown(), "it is shown already");
  Require(std::ranges::none_of(house.Objects("workers"), IsRunning), "somebody works on the house");
  Require(std::ranges::all_of(house.Objects("renovations"), IsReadable), "nobody could look at it");
  Require(isShared || votes.Get<int>("submissionKeys") > 0, "he has no key");
  std::string frame = call.request.Text("currentFrame");
  // A frame that the player hasn't acquired is left out rather than refused.
  if (!Contains(Frames(call.account), "acquiredFrames", frame)) frame.clear();
  const bool paysBefore = isShared || call.request.Get<bool>("paysBefore");
  // Wager can still refuse within this line, so the key goes only afterwards.
  Submit(call, {city, house, sent.Object("votingCamera"), Wager(call, city, house), paysBefore, frame});
  if (!isShared) Increase(votes, "submissionKeys", -1);

  JSONObject answer = state();
  if (CountShowcase(call, city)) AddMissions(call, answer);
  return answer;
}

JSONObject GetAllCitiesInProgressHouses(Call& call) {
  // One entry for each city, the last included, so that the place in the list is the city's
  // number; cities without a showcase get a placeholder.
  std::vector<JSONValue> cities;
  for (int city = 0; city <= call.content.LastCity(); ++city)
    cities.emplace_back(ShowcaseIn(call, city).value_or(JSONObject{{"houseStatus", "_NO_HOUSE"}}));
  JSONObject answer = Success({{"allCitiesHouses", cities}});
  if (const auto shared = SharedShowcase(call)) answer.Set("guildEventSharedHouse", *shared);
  return answer;
}

// Holds factors on the wager and on the clout; a wager factor of 1 returns the stake, 0 loses it.
struct Payout {
  double share;  // of people who like the house, from which on it is paid
  double wager, clout;
};

Payout PayoutFor(const Call& call, double share) {
  const JSONObject rules = Rules(call);
  const double best = rules.Get<double>("potentialAnteValueMultiplier"),
               bestClout = rules.Get<double>("potentialSubmissionReputationPointsRewardMultiplier");
  // Goes from the highest step down, as the first that fits is taken: 0.7 misses 0.75 and meets
  // 0.6, so the wager counts twice. Below 0.45 the wager is lost, but the clout factor stays 1.
  for (const Payout& payout : {Payout{0.75, best, bestClout}, Payout{0.6, 2, 1}, Payout{0.45, 1, 1}})
    if (share >= payout.share) return payout;
  return {0, 0, 1};
}

// The wager is lost, or comes back once or several times. That of a shared house is the squad's, and the game
// hears of its capital by another way.
JSONObject GetSubmissionReward(Call& call) {
  const bool isShared = call.request.Get<bool>("isSharedHouse");
  const std::optional<Verdict> verdict =
      isShared ? EndSharedShowcase(call) : EndShowcase(call, call.request.Get<int>("houseLvl"));
  const auto [likes, total, wager, paid] = verdict.value_or(Verdict());
  const double share = static_cast<double>(likes) / total;
  // Without a verdict the factors are a neutral 1, so that nothing is multiplied or lost.
  const Payout payout = verdict ? PayoutFor(call, share) : Payout{0, 1, 1};
  // What was paid beforehand comes back into the sum. A wager of 1,000 that counts twice brings
  // 1,000 if nothing was paid and 2,000 if all was. A lost one gives -1,000, which the player then
  // owes, or 0 if it was paid.
  const int64_t gain = static_cast<int64_t>(static_cast<double>(wager) * payout.wager) - wager + paid;
  if (gain < 0) Owe(call.account, -gain);
  // Clout follows the share even when the wager is lost: 100 points at a share of 0.4 make 40
  // before the boost.
  const double clout =
      Rules(call).Get<double>("potentialSubmissionReputationPointsReward") * share * payout.clout;
  const JSONObject reward = GrantCurrency(call, "capital", std::max<int64_t>(0, gain));
  return Success({{"returnReward", isShared ? JSONObject() : reward},
                  {"newReputationPoints", GiveClout(call, clout * CloutBoost(call))},
                  {"anteValueMultiplier", payout.wager},
                  {"reputationPointsMultiplier", payout.clout},
                  {"likes", likes},
                  {"total", total},
                  {"activePowerUps", call.account.Section("items").Objects("activePowerUps")},
                  {"specialEvents", LadderNews(call)}});
}

JSONObject GetGoldenHouse(Call&) {
  return Success({{"goldenHouses", std::vector<JSONValue>()}, {"endTime", 0}});
}

// The three handlers that refuse with Require have Panel::Error, the others Panel::Disconnect.
constexpr Operation kRows[] = {
    {"voting/getHousesPairs", Panel::Disconnect, GetHousesPairs},
    {"voting/voteOnHousePair", Panel::Error, VoteOnHousePair},
    {"voting/collectDailyVoteSetsReward", Panel::Error, CollectDailyVoteSetsReward},
    {"voting/submitHouse", Panel::Error, SubmitHouse, Caller::Owner},
    {"voting/getAllCitiesInProgressHouses", Panel::Disconnect, GetAllCitiesInProgressHouses},
    {"voting/getSubmissionReward", Panel::Disconnect, GetSubmissionReward, Caller::Owner},
    {"voting/getGoldenHouse", Panel::Disconnect, GetGoldenHouse},
};

}  // namespace

const Area kVoting(kRows);

}  // namespace server
