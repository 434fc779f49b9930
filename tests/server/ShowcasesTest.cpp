/*
 * Plays through the voting on houses: an owner submits one with a wager, others vote on pairs, and
 * after a day the wager is settled. The helpers at the top build the requests with values that are
 * accepted, so that a test changes just the one that it is about. Time is the clock in Home, which
 * the tests move by hand, and the debug calls put accounts into states that would take long to
 * play. The tests need players with a house, which Owner provides.
 */
#include <gtest/gtest.h>
#include <algorithm>
#include <set>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

JSONObject Pose(double height = 5) {
  return {{"position", JSONObject{{"x", 1}, {"y", height}, {"z", 30}}},
          {"rotation", JSONObject{{"x", 10}, {"y", 180}, {"z", 0}}}};
}

JSONObject Views() {
  return {{"exterior", Pose()}, {"floorplan", Pose(40)}, {"room", Pose(2)}};
}

// Takes the first house, so the player must own one. The login fetches the account afresh, as the
// id is given by the server.
std::string HouseOf(Player& player) {
  return player.Login()
      .Object("player")
      .Object("userData")
      .Object("houseData")
      .Objects("houses")[0]
      .Text("houseUniqueId");
}

Player Owner(Home& home, const std::string& udid) {
  Player player = home.OldPlayer(udid);
  player.Call("purchaser/buyHouse", SomeHouse());
  return player;
}

// The wager is taken from the balance at once if paysBefore is set. Otherwise the balance stays
// untouched until the settlement, as older games expect.
JSONObject Submit(const Player& player, const std::string& house, int64_t wager = 6000,
                  JSONObject views = Views(), bool paysBefore = true) {
  return player.Call("voting/submitHouse",
                     {{"houseData", JSONObject{{"houseUniqueId", house}, {"votingCamera", views}}},
                      {"houseLvl", 0},
                      {"anteValue", wager},
                      {"paysBefore", paysBefore},
                      {"guildId", ""},
                      {"isSharedHouse", "False"},
                      {"isDeveloperHouse", false},
                      {"currentFrame", "diamond"}});
}

using Pairs = std::vector<std::vector<std::string>>;

Pairs AskForPairs(const Player& player) {
  Pairs pairs;
  // The answer is a list of lists, so the outer entries are read as plain values and their items
  // turned into objects one by one.
  for (const JSONValue& entries :
       player.Call("voting/getHousesPairs", {{"houseLvl", 0}}).Get<std::vector<JSONValue>>("housesPairs")) {
    std::vector<std::string> pair;
    for (const JSONValue& entry : entries.Items())
      pair.push_back(entry.As<JSONObject>().Object("houseData").Text("houseUniqueId"));
    pairs.push_back(pair);
  }
  return pairs;
}

JSONObject Vote(const Player& player, const std::vector<std::string>& pair, const std::string& liked) {
  return player.Call("voting/voteOnHousePair",
                     {{"likeHouse", liked}, {"housesPair", pair}, {"isInVotingTutorial", "False"}});
}

bool Shows(const Pairs& pairs, const std::string& house) {
  return std::ranges::any_of(pairs, [&](const auto& pair) { return std::ranges::count(pair, house) > 0; });
}

TEST(Showcases, AHouseThatIsSubmittedAgainPaysNothingMore) {  // the first answer was lost
  Home home(true);
  Player ann = Owner(home, "ann");
  const std::string house = HouseOf(ann);
  const JSONObject first = Submit(ann, house);
  const int64_t capital = ann.Balance("ch");
  // The whole answer is compared, so the repeated request must give the game all that it missed
  // and not just a success.
  EXPECT_EQ(Submit(ann, house).ToText(), first.ToText());
  EXPECT_EQ(ann.Balance("ch"), capital);
}

TEST(Showcases, OthersVoteOnceOnAHouseAndItsOwnerNever) {
  Home home(true);
  Player ann = Owner(home, "dev-1"), bea = home.OldPlayer("dev-2");
  const std::string house = HouseOf(ann);
  ASSERT_EQ(Submit(ann, house).Text("status"), "_SUCCESS");
  EXPECT_FALSE(Shows(AskForPairs(ann), house));

  const Pairs pairs = AskForPairs(bea);
  ASSERT_EQ(pairs.size(), 5u);
  ASSERT_TRUE(Shows(pairs, house));
  // Both houses were offered, but in different pairs, so together they are not something that Bea
  // was asked about.
  EXPECT_NE(Vote(bea, {pairs[0][0], pairs[1][0]}, pairs[0][0]).Text("status"), "_SUCCESS") << "no pair";
  // Runs from the last pair to the first, so the order of the votes is 4, 3, 2, 1, 0. The
  // comparison comes before the decrement, which keeps the unsigned index from wrapping in the
  // body.
  for (size_t i = pairs.size(); i-- > 0;) {  // a game may leave out a pair that it can't show
    // A house outside the pair is refused without using up the vote, as the proper one right after
    // it must still succeed.
    EXPECT_NE(Vote(bea, pairs[i], "another").Text("status"), "_SUCCESS");
    const bool isHere = std::ranges::count(pairs[i], house) > 0;
    JSONObject answer = Vote(bea, pairs[i], isHere ? house : pairs[i][0]);
    ASSERT_EQ(answer.Text("status"), "_SUCCESS");
    // The reward comes with the vote that completes the set, which is the one on pair 0 here, and
    // not with a particular pair.
    EXPECT_EQ(answer.Has("voteSetReward"), i == 0);
    EXPECT_NE(Vote(bea, pairs[i], pairs[i][1]).Text("status"), "_SUCCESS") << "twice";
  }
  EXPECT_FALSE(Shows(AskForPairs(bea), house));

  JSONObject shown =
      ann.Call("voting/getAllCitiesInProgressHouses", {{"houseLvl", 0}}).Objects("allCitiesHouses")[0];
  // One of the votes and one of the likes are Bea's, which leaves 10 likes in 20 votes that no
  // player in this test has cast.
  EXPECT_EQ(shown.Get<int>("likes"), 11);
  EXPECT_EQ(shown.Get<int>("total"), 21);
}

// True stands for a game that pays the wager when it submits, false for an older one that settles
// it at the end.
class Wagers : public testing::TestWithParam<bool> {};
INSTANTIATE_TEST_SUITE_P(Games, Wagers, testing::Values(true, false));

TEST_P(Wagers, AreSettledOnceAfterTheVotes) {
  Home home(true);
  Player ann = Owner(home, "dev-1");
  const int64_t paid = GetParam() ? 6000 : 0;
  const std::string house = HouseOf(ann);
  const int64_t before = ann.Balance("ch");
  JSONObject submission = Submit(ann, house, 6000, Views(), GetParam());
  EXPECT_EQ(submission.Get<int>("submissionKeys"), 2);
  EXPECT_EQ(ann.Balance("ch"), before - paid) << "nobody spends what he has staked, but an older game would";

  auto collect = [&] {
    return ann.Call("voting/getSubmissionReward", {{"houseLvl", 0}, {"isSharedHouse", "False"}});
  };
  collect();  // people still vote
  EXPECT_EQ(ann.Balance("ch"), before - paid);
  home.now += kDay;
  JSONObject result = collect();
  const double times = result.Get<double>("anteValueMultiplier");
  // Both kinds of game must end up with the same capital. With a multiplier of 1.5 the 6000 become
  // 9000, a gain of 3000; with 0 the loss is 6000, whether it was paid before or is taken now.
  const int64_t after = before + static_cast<int64_t>(6000 * (times - 1));
  EXPECT_EQ(ann.Balance("ch"), after);
  EXPECT_GT(result.Get<int>("total"), 20);
  EXPECT_GT(result.Get<int64_t>("newReputationPoints"), 0);
  // Collecting again repeats the same answer, for a game that lost the first one, but pays nothing
  // more.
  EXPECT_EQ(collect().Get<int64_t>("newReputationPoints"), result.Get<int64_t>("newReputationPoints"));
  EXPECT_EQ(ann.Balance("ch"), after);
  EXPECT_NE(Submit(ann, house).Text("status"), "_SUCCESS") << "the same house again";
}

// An older game lets its player spend what he has staked.
TEST(Showcases, ALostWagerIsPaidByTheNextSale) {
  Home home(true);
  Player ann = Owner(home, "ann");
  auto setCapital = [&](int64_t capital) {
    ann.Call("debug/setBalances", {{"token", home.settings.debugToken}, {"ch", capital}});
  };
  Submit(ann, HouseOf(ann), 2000, Views(), false);
  // The wager of 2000 is still in the balance as far as the game knows. Lowering the capital to
  // 100 stands for having spent it.
  setCapital(100);
  home.now += kDay;
  const JSONObject result = ann.Call("voting/getSubmissionReward", {{"houseLvl", 0}});
  ASSERT_EQ(result.Get<int>("anteValueMultiplier"), 0) << "nobody likes a house as it was bought";
  // The balance stops at 0 instead of going negative: 100 of the 2000 are paid, and 1900 remain
  // owed.
  EXPECT_EQ(ann.Balance("ch"), 0);
  setCapital(200'000);
  ann.Sell(0);
  // The sale brings 54'000, from which the remaining 1900 are kept back, so 252'100 are left.
  EXPECT_EQ(ann.Balance("ch"), 200'000 + 54'000 - 1900);
}

// Nobody has counted the work in an old house; still it is there.
TEST(Showcases, PeopleLikeWorkOfLongAgo) {
  Home home(true);
  Player ann = Owner(home, "dev-1");
  const JSONObject wall{{"r", 1}, {"t", 2}, {"s", 0}, {"c", "101|0"}};
  JSONObject house = ann.Login().Object("player").Object("userData").Object("houseData").Objects("houses")[0];
  // Thirty equal pieces of work are written straight into the house, past the calls that would
  // have counted them. Submitting it must still succeed, and the votes must take the work into
  // account.
  house.Set("renovations", std::vector<JSONObject>(30, wall));
  house.Set("problemAreas", std::vector<JSONValue>());
  house.Set("investment", 70'000);
  const JSONObject userData{{"houseData", JSONObject{{"houses", std::vector{house}}}}};
  ann.Call("debug/patchAccount",
           {{"token", home.settings.debugToken}, {"patch", JSONObject{{"userData", userData}}}});
  ASSERT_EQ(Submit(ann, house.Text("houseUniqueId")).Text("status"), "_SUCCESS");
  home.now += kDay;
  JSONObject result = ann.Call("voting/getSubmissionReward", {{"houseLvl", 0}, {"isSharedHouse", "False"}});
  // Both are read as double, since dividing whole numbers would give 0 for any share below one.
  EXPECT_GT(result.Get<double>("likes") / result.Get<double>("total"), 0.2);
}

TEST(Showcases, AMissionAsksForOneInACity) {
  Home home(true);
  Player ann = Owner(home, "dev-1");
  // Target and progress are texts, as the game keeps them. One submission takes the progress from
  // 0 to the target of 1, which makes the reward ready to claim.
  const JSONObject mission{{"id", "SUB00000"}, {"target", "1"}, {"progress", "0"}, {"citySelect", "-1"}},
      set{{"dailies", std::vector{mission}}};
  const JSONObject userData{{"missionProgress", JSONObject{{"dailyMission", set}}}};
  ann.Call("debug/patchAccount",
           {{"token", home.settings.debugToken}, {"patch", JSONObject{{"userData", userData}}}});
  // The mission is read from the answer to the submission itself, so the game needs no second call
  // to learn of it.
  const JSONObject missions = Submit(ann, HouseOf(ann)).Object("missionProgress").Object("dailyMission");
  EXPECT_TRUE(missions.Objects("dailies").at(0).Get<bool>("unclaimed"));
}

TEST(Showcases, PeopleVoteNoLongerWhenTheClockWasAhead) {
  Home home(true);
  Player ann = Owner(home, "dev-1");
  const std::string house = HouseOf(ann);
  home.now += 365 * kDay;
  ASSERT_EQ(Submit(ann, house).Text("status"), "_SUCCESS");
  // The submission now lies a year in the future. Counted from that date, the voting would last a
  // year and a day; the test wants it over one day after the next look at the houses.
  home.now -= 365 * kDay;
  ann.Call("voting/getAllCitiesInProgressHouses", {{"houseLvl", 0}});
  home.now += kDay;
  EXPECT_GT(
      ann.Call("voting/getSubmissionReward", {{"houseLvl", 0}, {"isSharedHouse", "False"}}).Get<int>("total"),
      20);
}

TEST(Showcases, WhatNoGameSendsIsRefused) {
  Home home(true);
  Player ann = Owner(home, "dev-1"), bea = Owner(home, "dev-2");
  const std::string house = HouseOf(ann);
  JSONObject twoViews = Views();
  twoViews.Remove("room");
  // In turn: somebody else's house, a wager that is too high, a negative one, and a set of cameras
  // without the room.
  for (const JSONObject& answer : {Submit(bea, house), Submit(ann, house, 1'000'000), Submit(ann, house, -5),
                                   Submit(ann, house, 6000, twoViews)})
    EXPECT_NE(answer.Text("status"), "_SUCCESS");

  JSONObject odd = Views();
  // Unlike the cases above, this one is accepted but put right: a position far out is brought back
  // to at most 500, and a text that doesn't belong there is dropped, so other players aren't shown
  // either.
  odd.Object("exterior").Object("position").Set("x", 1e300);
  odd.Object("room").Set("roomType", "<size=900>");
  JSONObject shown =
      Submit(ann, house, 6000, odd).Object("houseData").Object("houseData").Object("votingCamera");
  EXPECT_LE(shown.Object("exterior").Object("position").Get<double>("x"), 500);
  EXPECT_FALSE(shown.Object("room").Has("roomType"));
}

}  // namespace
}  // namespace server
