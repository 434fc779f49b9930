/*
 * Checks how missions are dealt out, counted and paid, on a clock that the tests move by hand
 * through home.now. The sets are mostly read back by logging in, which also brings them up to the
 * present moment. Where a test needs a certain mission, it patches one into the account with the
 * debug token and keeps the running set's deadline, so that the set still counts as current.
 * Rewards are measured as the difference between the balances before and after a claim.
 */
#include <gtest/gtest.h>

#include <set>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

JSONObject Missions(Player& player) {
  return player.Login().Object("player").Object("userData").Object("missionProgress");
}

std::vector<std::string> Ids(const JSONObject& set) {
  std::vector<std::string> ids;
  for (const JSONObject& entry : set.Objects("dailies")) ids.push_back(entry.Text("id"));
  return ids;
}

void Patch(const Home& home, const Player& player, JSONObject userData) {
  player.Call("debug/patchAccount",
              {{"token", home.settings.debugToken}, {"patch", JSONObject{{"userData", userData}}}});
}

// The game writes styles like names.
JSONObject CraftsmanHouse() {
  JSONObject house = SomeHouse();
  house.Set("style", "Craftsman");
  return house;
}

TEST(Missions, EachDayAndWeekHasItsOwn) {
  Home home;
  Player ann = home.NewPlayer();
  JSONObject first = Missions(ann);
  struct Case {
    int64_t away;
    bool isNewDay, isNewWeek;
  };
  // The steps add up: an hour, then a day, then 30 days more. Each is compared with the sets of
  // the step before, as first moves along at the end.
  for (const Case& c : {Case{kHour, false, false}, {kDay, true, false}, {30 * kDay, true, true}}) {
    home.now += c.away;
    // The game is still open, and asks as soon as its sets have ended.
    JSONObject answer = ann.Call("missions/updateAllMissions", {{"missionProgress", first}});
    EXPECT_EQ(answer.Has("missionProgress"), c.isNewDay) << c.away;
    EXPECT_EQ(answer.Has("voteData"), c.isNewDay) << "there are new sets to vote on";
    JSONObject now = Missions(ann);
    for (const auto& [set, isNew] :
         {std::pair{"dailyMission", c.isNewDay}, {"weeklyMissions", c.isNewWeek}}) {
      // Holds both ways: a new deadline where a new set is due, and the same one where it is not.
      EXPECT_EQ(now.Object(set).Text("deadline") != first.Object(set).Text("deadline"), isNew) << set;
      EXPECT_GT(now.Object(set).Get<int64_t>("deadline"), home.now) << set;
      EXPECT_EQ(now.Object(set).Objects("dailies").size(), 3u) << set;
    }
    first = now;
  }
}

TEST(Missions, AnotherOneComesInThePlaceOfEachThreeTimesADay) {
  Home home;
  Player ann = home.NewPlayer();
  std::vector<std::string> before = Ids(Missions(ann).Object("dailyMission"));
  for (size_t i = 0; i < 4; ++i) {
    // Places run 0, 1, 2 and then 0 again. The first three rerolls change their own place and
    // nothing else, the fourth changes nothing.
    size_t place = i % before.size();
    JSONObject answer = ann.Call("missions/rerollBonusMission", {{"missionIndex", place}});
    std::vector<std::string> after = Ids(answer.Object("missionProgress").Object("dailyMission"));
    ASSERT_EQ(after.size(), before.size());
    for (size_t j = 0; j < after.size(); ++j) EXPECT_EQ(after[j] != before[j], j == place && i < 3) << i;
    before = after;
  }
}

// Whatever the game says of them.
TEST(Missions, TheWeekIsCountedHereAndPaidOnce) {
  Home home(true);
  Player ann = home.NewPlayer();
  std::vector<JSONObject> entries{
      {{"id", "STY00001"}, {"target", "2"}, {"progress", "0"}, {"citySelect", "-1"}}};
  JSONObject set{{"deadline", Missions(ann).Object("weeklyMissions").Text("deadline")}, {"dailies", entries}};
  Patch(home, ann, {{"missionProgress", JSONObject{{"weeklyMissions", set}}}});
  auto claim = [&ann] {
    int64_t before = ann.Balance("ht");
    ann.Call("reward/grantWeeklyMissionReward", {{"id", "STY00001"}});
    return ann.Balance("ht") - before;
  };
  // Here the game claims that both houses are done. No hearts may come of it, as progress is
  // counted from the houses dealt in below.
  JSONObject wish = set.Clone();
  wish.Objects("dailies")[0].Set("progress", "2");
  wish.Objects("dailies")[0].Set("unclaimed", "True");
  ann.Call("missions/updateAllMissions", {{"missionProgress", JSONObject{{"weeklyMissions", wish}}}});
  EXPECT_EQ(claim(), 0);
  for (int i = 0; i < 2; ++i) {
    // Tried with none and then with one of the two Craftsman houses done; the second one makes the
    // claim worth 18.
    EXPECT_EQ(claim(), 0) << i;
    ann.Call("purchaser/buyHouse", CraftsmanHouse());
    ann.Sell(0);
  }
  EXPECT_EQ(claim(), 18);
  EXPECT_EQ(claim(), 0);
}

TEST(Missions, SomeCountOnlyInTheirCityAndPayMoreForIt) {
  Home home(true);
  Player ann = home.NewPlayer();
  auto claim = [&](int city) {
    // Patching in a fresh set lets the same id be paid again in the next call. With -1 a house in
    // any city counts, with 0 one in the first.
    JSONObject entry{
        {"id", "STY00001"}, {"target", "1"}, {"progress", "0"}, {"citySelect", std::to_string(city)}};
    JSONObject set{{"deadline", Missions(ann).Object("dailyMission").Text("deadline")},
                   {"dailies", std::vector<JSONObject>{entry}}};
    Patch(home, ann, {{"missionProgress", JSONObject{{"dailyMission", set}}}});
    ann.Call("purchaser/buyHouse", CraftsmanHouse());  // in the first city
    ann.Sell(0);
    // Read after the sale, so that nothing the sale brings is taken for the reward.
    const int64_t before = ann.Balance("ht");
    ann.Call("reward/grantDailyMissionReward", {{"id", "STY00001"}});
    return ann.Balance("ht") - before;
  };
  EXPECT_EQ(claim(-1), 7);
  EXPECT_EQ(claim(0), 7);
  EXPECT_EQ(claim(1), 0);

  // Whoever knows several cities is sent to one of them now and then.
  ann.Call("debug/setHouseLevel", {{"token", home.settings.debugToken}, {"level", 4}});
  std::set<int> cities;
  // The choice varies, so 60 days are sampled. More than two values mean -1 and at least two
  // cities, and none may lie beyond the level of 4.
  for (int day = 0; day < 60; ++day) {
    home.now += kDay;
    for (const JSONObject& entry : Missions(ann).Object("dailyMission").Objects("dailies"))
      cities.insert(entry.Get<int>("citySelect"));
  }
  EXPECT_TRUE(cities.contains(-1));
  EXPECT_GT(cities.size(), 2u);
  EXPECT_LE(*cities.rbegin(), 4);
}

TEST(Missions, AVideoCountsWhateverItBrings) {
  Home home;
  for (const char* video :
       {"offer/rushOfferWithAds", "freeGifts/houseRushMiniGameAdWatched", "miniGames/updateMiniGame"}) {
    // A new player for each video, so that progress starts afresh and 1 means that this video
    // counted.
    Player ann = home.NewPlayer();
    const JSONObject offers{{"houseIndex", "0"}, {"offers", SomeBuyers()}, {"updateKey", "advert"}};
    ann.Call("purchaser/buyHouse", SomeHouse());
    ann.Call("offer/listHouse", offers);
    ann.Call("freeGifts/playHouseRush");
    JSONObject today = ann.Call(video, offers).Object("missionProgress").Object("persistentDailyMissions");
    // Kept in a variable because find returns an iterator into it.
    const std::vector<JSONObject> dailies = today.Objects("persistentDailies");
    auto daily = std::ranges::find(dailies, "DLY00009", [](const JSONObject& one) { return one.Text("id"); });
    ASSERT_NE(daily, dailies.end()) << video;
    EXPECT_EQ(daily->Get<int>("progress"), 1) << video;
  }
}

TEST(Missions, WhatNobodyCollectsIsPaidAtTheDaysEnd) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  ann.Sell(0);
  const int64_t evening = ann.Balance("ch");
  home.now += kDay;
  const int64_t morning = ann.Balance("ch");
  // At least 1,000, since other dailies may be paid along with DLY00003.
  EXPECT_GE(morning, evening + 1000) << "a house was sold";
  // Too late: the day's end has paid it, and neither this claim nor the next midnight may add to
  // it.
  ann.Call("reward/grantPersistentDailyMissionReward", {{"id", "DLY00003"}});
  home.now += kDay;
  EXPECT_EQ(ann.Balance("ch"), morning);
}

// The tasks begin with the second house; what it shows counts, also after its sale.
TEST(Missions, TasksArePaidForWhatAHouseShows) {
  Home home(true);
  Player ann = home.NewPlayer();
  auto claim = [&ann](const char* task) {
    int64_t before = ann.Balance("ht");
    ann.Call("reward/grantMissionReward", {{"id", task}});
    return ann.Balance("ht") > before;
  };
  JSONObject token{{"token", home.settings.debugToken}};
  // The same steps with both houses: TASK0001 pays for renovating the second and not the first,
  // and TASK0000 pays for neither until the second is sold.
  for (bool isSecond : {false, true}) {
    ann.Call("purchaser/buyHouse", SomeHouse());
    EXPECT_FALSE(claim("TASK0000"));
    EXPECT_FALSE(claim("TASK0001")) << "its walls are still run-down";
    ann.Call("debug/renovateHouse", token.Clone());
    EXPECT_EQ(claim("TASK0001"), isSecond);
    ann.Sell(0);
  }
  EXPECT_TRUE(claim("TASK0000"));
  EXPECT_TRUE(claim("TASK0004"));
  EXPECT_FALSE(claim("TASK0004"));
  EXPECT_FALSE(claim("MULT0001"));
  EXPECT_FALSE(claim("VOT10000"));
}

}  // namespace
}  // namespace server
