// What no honest game sends brings nothing, and what every honest one sends is believed.
#include <gtest/gtest.h>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

JSONObject Patch(const Home& home, JSONObject userData) {
  return {{"token", home.settings.debugToken}, {"patch", JSONObject{{"userData", userData}}}};
}

// Eggshell on the walls of a living room costs 1,600 in the first city, and four times as much in Kyoto.
TEST(FairPlay, WorkHasItsPriceAndTakesItsTime) {
  Home home(true);
  Player ann = home.NewPlayer();
  JSONObject palace = SomeHouse();
  palace.Set("template", "Palace");
  EXPECT_EQ(ann.Call("purchaser/buyHouse", palace).Text("status"), "_FAILED") << "nobody has built one";
  ann.Call("purchaser/buyHouse", SomeHouse());
  auto begin = [&](int64_t seconds, int64_t cost, int city) {
    JSONObject job = SomeJob(home.now + 1000 * seconds, cost);
    job.Set("houseIndex", city);
    return ann.Call("purchaser/initiateRenovation", job).Text("status");
  };
  EXPECT_EQ(begin(30, 0, 0), "_FAILED");
  EXPECT_EQ(begin(30, 800, 0), "_FAILED");
  EXPECT_EQ(begin(3, 1600, 0), "_SUCCESS");

  constexpr int kKyoto = 20;
  ann.Call("debug/setHouseLevel", {{"token", home.settings.debugToken}, {"level", kKyoto}});
  ann.Call("debug/setBalances", {{"token", home.settings.debugToken}, {"ch", 1'000'000}});
  ASSERT_EQ(ann.Call("purchaser/buyHouse", SomeHouse(3 * kKyoto + 1, 216'000)).Text("status"), "_SUCCESS");
  EXPECT_EQ(begin(1200, 1600, kKyoto), "_FAILED");
  EXPECT_EQ(begin(100'000, 6400, kKyoto), "_SUCCESS");
  ann.Call("purchaser/rushRenovationWithAd",
           {{"houseIndex", kKyoto}, {"renovationIndex", "0"}, {"deadLines", "1"}});
  JSONObject result = SomeResult();
  result.Set("houseIndex", kKyoto);
  auto isDone = [&] {
    ann.Call("reward/newCollectRenovation", result);
    JSONObject data = ann.Login().Object("player").Object("userData");
    return data.Object("houseData").Objects("houses")[kKyoto].Get<bool>("renovated");
  };
  EXPECT_FALSE(isDone()) << "an advert saves its time and no more";
  home.now += 100'000'000;
  EXPECT_TRUE(isDone());
}

// Buyers give more for a house only when something has been done to it.
TEST(FairPlay, ASaleBringsWhatTheWorkIsWorth) {
  constexpr int64_t kPrice = 54'000;
  auto sale = [](int jobs) {
    Home home;
    Player ann = home.NewPlayer();
    ann.Call("purchaser/buyHouse", SomeHouse());
    for (int i = 0; i < jobs; ++i) {
      ann.Call("purchaser/initiateRenovation", SomeJob(home.now + 30'000 + i, 1600));
      ann.Call("reward/newCollectRenovation", SomeResult());
    }
    int64_t before = ann.Balance("ch");
    ann.Sell(1'000'000'000'000'000);
    return ann.Balance("ch") - before;
  };
  EXPECT_LT(sale(0), kPrice * 1.1);
  EXPECT_GT(sale(1), sale(0) + 1600) << "work pays";
  EXPECT_EQ(sale(1), sale(3)) << "but not the same work again";
}

TEST(FairPlay, WorkInARoomThatIsNotThereIsWorthNothing) {
  Home home;
  Player ann = home.NewPlayer();
  int64_t before = ann.Balance("ch");
  ann.Call("purchaser/buyHouse", SomeHouse());
  JSONObject job = SomeJob(home.now + 30'000, 20'000);
  job.Object("renovation").Set("room", "99");
  ann.Call("purchaser/initiateRenovation", job);
  ann.Sell(1'000'000'000);
  EXPECT_LT(ann.Balance("ch"), before);
}

// The answer to a sale was lost, or the game slept until its buyers had gone.
TEST(FairPlay, ALateSaleSellsNothing) {
  Home home;
  Player ann = home.NewPlayer();
  JSONObject sale{{"houseIndex", "0"}, {"profit", 1000}};
  sale.Set("houseUniqueId", ann.Call("purchaser/buyHouse", SomeHouse()).Text("houseUniqueId"));
  int64_t paid = ann.Balance("ch");
  ann.Call("offer/acceptOffer", sale);
  EXPECT_EQ(ann.Balance("ch"), paid) << "nobody knows that it is for sale";
  ann.Call("offer/listHouse", sale);
  ann.Call("offer/acceptOffer", sale);
  JSONObject next = ann.Call("purchaser/buyHouse", SomeHouse());
  int64_t capital = ann.Balance("ch");
  ann.Call("offer/acceptOffer", sale);
  EXPECT_EQ(ann.Balance("ch"), capital) << "the first house is gone, the second not for sale";

  sale.Set("houseUniqueId", next.Text("houseUniqueId"));
  JSONObject listing = sale;
  listing.Set("listExpiration", home.now + 3'600'000);
  ann.Call("offer/listHouse", listing);
  home.now += 7'200'000;
  EXPECT_EQ(ann.Call("offer/acceptOffer", sale).Text("status"), "_FAILED");
  EXPECT_EQ(ann.Balance("ch"), capital);
}

TEST(FairPlay, ThereAreOnlySoManyMoneyTrees) {
  Home home;
  Player ann = home.NewPlayer();
  auto pick = [&ann](int sign) {
    std::vector<JSONObject> seeds;
    for (int i = 0; i < 2000; ++i)
      seeds.push_back({{"x", sign * (i % 3 + 1)}, {"y", i % 100}, {"z", i}, {"w", 1}});
    ann.Call(sign > 0 ? "userData/resetWithRollOver" : "reward/collectRandomDrop", {{"visitedSeeds", seeds}});
    return ann.Balance("ch");
  };
  constexpr int64_t kTree = 500, kLots = 15;
  int64_t capital = ann.Balance("ch");
  for (int i = 0; i < 3; ++i) {
    pick(1);
    EXPECT_EQ(pick(-1), capital + kLots * kTree);
  }
  home.now += kDay;
  pick(1);
  EXPECT_EQ(pick(-1), capital + 2 * kLots * kTree);
}

TEST(FairPlay, ClaimsNeedTheirDeeds) {
  Home home(true);
  Player ann = home.NewPlayer();
  auto earned = [&] {
    int64_t before = ann.Balance("ht");
    for (const char* id : {"TASK0000", "TASK0004", "CAPI0001", "SK0PAM01U", "SK1PAM03U", "MULT0001"})
      ann.Call("reward/grantMissionReward", {{"id", id}});
    for (const char* id : {"HSLD0001u", "OPNV0001u", "LANV0001u", "CITY0001u", "QFXP0001u", "PMXL0001u"})
      ann.Call("reward/grantAchievementReward", {{"id", id}});
    return ann.Balance("ht") - before;
  };
  EXPECT_EQ(earned(), 0) << "a newcomer has done nothing yet";
  auto prepare = [&](const char* change, JSONObject with = {}) {
    with.Set("token", home.settings.debugToken);
    ann.Call(change, with);
  };
  prepare("debug/unlockSkills");
  prepare("debug/setHouseLevel", {{"level", 1}});
  for (int city : {0, 1}) prepare("debug/addHouse", {{"houseIndex", city}});
  prepare("debug/renovateHouse");
  ann.Call(
      "debug/patchAccount",
      Patch(
          home,
          {{"profile", JSONObject{{"numHousesFlipped", 2},
                                  {"largestCapital", 150'000},
                                  {"visited", 3},
                                  {"landmarksVisited", std::vector<std::string>{"Silos"}}}},
           {"skillTree", JSONObject{{"PAM01", JSONObject{{"globalInfo", JSONObject{{"currentLevel", 2}}}}}}},
           {"miniGameData",
            JSONObject{{"miniGames",
                        JSONObject{{"paintMixing",
                                    JSONObject{{"playCount", 3}, {"highestAchievementScore", 100}}}}}}}}));
  EXPECT_EQ(earned(), 5 + 10 + 10 + 5 + 10 + 10 + 6 * 5);
  EXPECT_EQ(earned(), 0) << "and is paid once";
}

TEST(FairPlay, AReceiptIsWorthSomethingToOnePlayer) {
  Home home;
  Player ann = home.NewPlayer("dev-1"), bob = home.NewPlayer("dev-2");
  JSONObject purchase{{"productId", "pinch_of_hearts"}, {"receipt", Receipt("pinch_of_hearts")}};
  EXPECT_EQ(ann.Call("api/verifyiapaward",
                     {{"productId", "truckload_of_hearts"}, {"receipt", Receipt("pinch_of_hearts")}})
                .Get<int>("heartsRewarded"),
            0)
      << "another pack was paid";
  EXPECT_EQ(ann.Call("api/verifyiapaward", purchase.Clone()).Get<int>("heartsRewarded"), 80);
  EXPECT_EQ(bob.Call("api/verifyiapaward", purchase.Clone()).Get<int>("heartsRewarded"), 0);
  EXPECT_EQ(bob.Balance("ht"), 50);
}

}  // namespace
}  // namespace server
