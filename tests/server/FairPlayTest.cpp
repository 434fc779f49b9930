// What no honest game sends brings nothing, and what every honest one sends is believed.
#include <gtest/gtest.h>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

// Body for debug/patchAccount: the changes sit under patch.userData, next to the token that the
// debug calls carry.
JSONObject Patch(const Home& home, JSONObject userData) {
  return {{"token", home.settings.debugToken}, {"patch", JSONObject{{"userData", userData}}}};
}

// Eggshell on the walls of a living room costs 1,600 in the first city, and nearly seventy times as much in
// Kyoto.
TEST(FairPlay, WorkHasItsPriceAndTakesItsTime) {
  // The tests here that use debug calls build their Home with true.
  Home home(true);
  Player ann = home.NewPlayer();
  JSONObject palace = SomeHouse();
  palace.Set("template", "Palace");
  EXPECT_EQ(ann.Call("purchaser/buyHouse", palace).Text("status"), "_FAILED") << "nobody has built one";
  // Apart from this one field the house is the one bought below, so a refusal can be put down to
  // the look.
  for (const char* look : {"101|0", "d|", "|"}) {
    JSONObject house = SomeHouse();
    house.Objects("renovations")[0].Set("c", look);
    EXPECT_EQ(ann.Call("purchaser/buyHouse", house).Text("status"), "_FAILED") << look;
  }
  ann.Call("purchaser/buyHouse", SomeHouse());
  // Seconds become a deadline in milliseconds from the server's clock. The elbow grease grows with
  // the city: 100 in city 0, and 100 + 30 * 20 = 700 in Kyoto.
  auto begin = [&](int64_t seconds, int64_t cost, int city) {
    JSONObject job = SomeJob(home.now + 1000 * seconds, cost);
    job.Set("houseIndex", city);
    job.Set("elbowGreaseCost", 100 + 30 * city);
    return ann.Call("purchaser/initiateRenovation", job).Text("status");
  };
  // Nothing and half the price are refused, and neither attempt may occupy the place that the
  // third job takes. That one pays 1,600 and is accepted although it claims to need three seconds.
  EXPECT_EQ(begin(30, 0, 0), "_FAILED");
  EXPECT_EQ(begin(30, 800, 0), "_FAILED");
  EXPECT_EQ(begin(3, 1600, 0), "_SUCCESS");

  constexpr int kKyoto = 20;
  // Level and money come first, because the purchase below needs both: 20,000,000 less 14,800,000
  // leaves 5,200,000 for the work.
  ann.Call("debug/setHouseLevel", {{"token", home.settings.debugToken}, {"level", kKyoto}});
  ann.Call("debug/setBalances", {{"token", home.settings.debugToken}, {"ch", 20'000'000}});
  ASSERT_EQ(ann.Call("purchaser/buyHouse", SomeHouse(3 * kKyoto + 1, 14'800'000)).Text("status"), "_SUCCESS");
  // The price of the first city isn't enough here; 109,600 is 68.5 times 1,600.
  EXPECT_EQ(begin(1200, 1600, kKyoto), "_FAILED");
  EXPECT_EQ(begin(100'000, 109'600, kKyoto), "_SUCCESS");
  // The request names 1 as its new deadline, a moment long past, to see whether the server takes
  // it over.
  ann.Call("purchaser/rushRenovationWithAd",
           {{"houseIndex", kKyoto}, {"renovationIndex", "0"}, {"deadLines", "1"}});
  JSONObject result = SomeResult();
  result.Set("houseIndex", kKyoto);
  // Tries to collect and then reads the house from a fresh login, so the answer rests on what the
  // server has stored and not on its reply. An early attempt must leave the job as it is, since
  // the same job is collected again later.
  auto isDone = [&] {
    ann.Call("reward/newCollectRenovation", result);
    JSONObject data = ann.Login().Object("player").Object("userData");
    return data.Object("houseData").Objects("houses")[kKyoto].Get<bool>("renovated");
  };
  EXPECT_FALSE(isDone()) << "an advert saves its time and no more";
  home.now += 60'000;
  EXPECT_FALSE(isDone()) << "nor is a job shorter because it says so";
  // As long as the 100,000 seconds asked for at the beginning, so the job is over by its own
  // deadline too.
  home.now += 100'000'000;
  EXPECT_TRUE(isDone());
}

// With three stars what is left is easy, also in a house whose work nobody has counted.
TEST(FairPlay, TheRestOfAHouseIsEasy) {
  Home home(true);
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  // The usual job for this city asks for 100 elbow grease, this one for 10. The same request is
  // sent twice, so the renovation between the two calls is what turns the refusal into a success.
  JSONObject job = SomeJob(home.now + 3000, 1600);
  job.Set("elbowGreaseCost", 10);
  EXPECT_EQ(ann.Call("purchaser/initiateRenovation", job).Text("status"), "_FAILED");
  ann.Call("debug/renovateHouse", {{"token", home.settings.debugToken}});
  EXPECT_EQ(ann.Call("purchaser/initiateRenovation", job).Text("status"), "_SUCCESS");
}

// It was begun in a tunnel, and its end has come before the line is back.
TEST(FairPlay, WorkGoesOnWithoutAConnection) {
  Home home(true);
  Player ann = home.NewPlayer();
  constexpr int kCity = 5;
  ann.Call("debug/setHouseLevel", {{"token", home.settings.debugToken}, {"level", kCity}});
  ann.Call("debug/setBalances", {{"token", home.settings.debugToken}, {"ch", 1'000'000}});
  ASSERT_EQ(ann.Call("purchaser/buyHouse", SomeHouse(3 * kCity + 1, 229'500)).Text("status"), "_SUCCESS");
  // Returns the deadline that the server has set, which may differ from the one sent; 0 stands for
  // no running job.
  auto begin = [&](int64_t deadline, int slot) {
    JSONObject job = SomeJob(deadline, 5000, slot);
    job.Set("houseIndex", kCity);
    job.Set("elbowGreaseCost", 500);
    return ann.Call("purchaser/initiateRenovation", job).Get<int64_t>("deadLines");
  };
  // The game claims an end one millisecond away, but the server answers with its own, between 70
  // seconds and an hour from now.
  const int64_t end = begin(home.now + 1, 0);
  ASSERT_GT(end, home.now + 70'000);
  ASSERT_LT(end, home.now + kHour);
  // A second job for the same slot, with a later deadline. The login below must still show the
  // first one's end.
  begin(home.now + kHour, 0);
  const JSONObject data = ann.Login().Object("player").Object("userData"),
                   house = data.Object("houseData").Objects("houses")[kCity];
  EXPECT_EQ(house.Objects("workers")[0].Get<int64_t>("deadLines"), end) << "no other takes its place";
  // At this moment the deadline sent for slot 1 has come already, so the server gives no new end.
  home.now = end;
  EXPECT_EQ(begin(end, 1), 0) << "it is done";
}

// Buyers give more for a house only when something has been done to it.
TEST(FairPlay, ASaleBringsWhatTheWorkIsWorth) {
  constexpr int64_t kPrice = 54'000;
  // Each call has a Home and a player of its own, so the sums differ by the number of jobs and not
  // by what was sold before.
  auto sale = [](int jobs) {
    Home home;
    Player ann = home.NewPlayer();
    ann.Call("purchaser/buyHouse", SomeHouse());
    for (int i = 0; i < jobs; ++i) {
      // The extra i milliseconds and the set number make the jobs differ, so the later ones can't
      // be taken for a repetition of the first request.
      JSONObject job = SomeJob(home.now + 30'000 + i, 1600);
      job.Object("renovation").Set("set", i);  // but a room has its walls only once
      ann.Call("purchaser/initiateRenovation", job);
      // A minute is more than the 30 seconds of the job, so it can be collected.
      home.now += 60'000;
      ann.Call("reward/newCollectRenovation", SomeResult());
    }
    // Read after the purchase and the work, so the result is what the sale pays in, not the
    // profit. The sum demanded is far beyond all value and leaves the amount to the server.
    int64_t before = ann.Balance("ch");
    ann.Sell(1'000'000'000'000'000);
    return ann.Balance("ch") - before;
  };
  // An untouched house brings less than 59,400. One job has to add more than the 1,600 it cost,
  // and two further ones on the same walls nothing.
  EXPECT_LT(sale(0), kPrice * 1.1);
  EXPECT_GT(sale(1), sale(0) + 1600) << "work pays";
  EXPECT_EQ(sale(1), sale(3)) << "but not the same work again";
}

TEST(FairPlay, WhatIsStillWrongMakesAHouseCheaper) {
  Home home;
  Player ann = home.NewPlayer();
  // Price paid less price received for an untouched house, positive when money was lost. The calls
  // share one player, so their order counts: the first two are the newcomer's houses and the third
  // is not.
  auto loss = [&] {
    const int64_t before = ann.Balance("ch");
    ann.Call("purchaser/buyHouse", SomeHouse());
    ann.Sell(1'000'000);
    home.now += kHour;
    return before - ann.Balance("ch");
  };
  EXPECT_EQ(loss(), 0) << "a newcomer's houses are easy ones";
  EXPECT_EQ(loss(), 0);
  // From the third house on more than 9,000 of the 54,000 is lost, although the seller asks for a
  // million.
  EXPECT_GT(loss(), 54'000 / 6);
}

// Buyers who fight for a house go up by 5 % or so, and now and then by 20 %.
TEST(FairPlay, NobodyIsAlwaysLucky) {
  Home home(true);
  Player ann = home.NewPlayer();
  std::vector<int64_t> profits;
  for (int house = 0; house < 10; ++house) {
    ann.Call("purchaser/buyHouse", SomeHouse());
    // The login data is cloned because the house in it is changed before it goes back as a patch.
    JSONObject houses = ann.Login().Object("player").Object("userData").Object("houseData").Clone();
    houses.Objects("houses")[0].Set("investment", 64'000);  // work of long ago
    ann.Call("debug/patchAccount", Patch(home, {{"houseData", houses}}));
    ann.Call("offer/listHouse", {{"houseIndex", "0"}, {"offers", SomeBuyers()}});
    // The bidding war is reported as status 4 at the present time, with the first buyer three
    // times over. It has to follow the listing and come before the acceptance, which settles the
    // price.
    JSONObject war{{"houseIndex", "0"}, {"biddingWarStatus", 4}, {"lastUpdateOfferTimestamp", home.now}};
    war.Set("offers", std::vector<JSONObject>(3, SomeBuyers()[0]));
    ann.Call("offer/updateOfferAndLegacyOffers", war);
    // The game asks for a million; what is kept is the profit that the server grants in its
    // answer.
    profits.push_back(
        ann.Call("offer/acceptOffer", {{"houseIndex", "0"}, {"profit", 1'000'000}}).Get<int64_t>("profit"));
    home.now += kHour;
  }
  EXPECT_GT(profits[0], 25'000);
  EXPECT_EQ(profits[1], profits[0]) << "luck comes twice";
  // The tenth sale must stay under three quarters of the first: had that brought 28,000, the last
  // would have to be below 21,000.
  EXPECT_LT(profits.back(), profits[0] * 3 / 4);
}

TEST(FairPlay, AClockThatWasAheadHoldsNobodyUp) {
  constexpr int64_t kDay = 86'400'000;
  Home home;
  Player ann = home.NewPlayer();
  // The first house is bought and sold a day ahead, so its times lie in the future once the clock
  // is put back. They must not block the next purchase.
  home.now += kDay;
  ann.Call("purchaser/buyHouse", SomeHouse());
  ann.Sell(60'000);
  home.now -= kDay;
  EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse()).Text("status"), "_SUCCESS");
}

// The job is refused without being charged: of the 54,000 and the 20,000 only the price of the
// house is missing afterwards. The sale then returns just that price, whatever is asked for a
// house without work.
TEST(FairPlay, NobodyWorksInARoomThatIsNotThere) {
  Home home;
  Player ann = home.NewPlayer();
  int64_t before = ann.Balance("ch");
  ann.Call("purchaser/buyHouse", SomeHouse());
  JSONObject job = SomeJob(home.now + 30'000, 20'000);
  job.Object("renovation").Set("room", "99");
  ann.Call("purchaser/initiateRenovation", job);
  EXPECT_EQ(ann.Balance("ch"), before - 54'000);
  ann.Sell(1'000'000'000);
  EXPECT_EQ(ann.Balance("ch"), before);
}

// The answer to a sale was lost, or the game slept until its buyers had gone.
TEST(FairPlay, ALateSaleSellsNothing) {
  Home home;
  Player ann = home.NewPlayer();
  JSONObject sale{{"houseIndex", "0"}, {"profit", 1000}, {"offers", SomeBuyers()}};
  // The id ties the sale to this very house; without it a repeated request could hit the next
  // house in the same place.
  sale.Set("houseUniqueId", ann.Call("purchaser/buyHouse", SomeHouse()).Text("houseUniqueId"));
  int64_t paid = ann.Balance("ch");
  // Sent before the listing, so it must pay nothing.
  ann.Call("offer/acceptOffer", sale);
  EXPECT_EQ(ann.Balance("ch"), paid) << "nobody knows that it is for sale";
  ann.Call("offer/listHouse", sale);
  ann.Call("offer/acceptOffer", sale);
  JSONObject next = ann.Call("purchaser/buyHouse", SomeHouse());
  // Read after the second purchase. The old request is then repeated with the id of the first
  // house, and the balance must stay.
  int64_t capital = ann.Balance("ch");
  ann.Call("offer/acceptOffer", sale);
  EXPECT_EQ(ann.Balance("ch"), capital) << "the first house is gone, the second not for sale";

  sale.Set("houseUniqueId", next.Text("houseUniqueId"));
  JSONObject listing = sale;
  // The offer ends after one hour. Two hours after the listing the sale is an hour late and fails;
  // ten minutes earlier it is 50 minutes late and still counts, so some delay is granted.
  listing.Set("listExpiration", home.now + 3'600'000);
  ann.Call("offer/listHouse", listing);
  home.now += 7'200'000;
  EXPECT_EQ(ann.Call("offer/acceptOffer", sale).Text("status"), "_FAILED");
  EXPECT_EQ(ann.Balance("ch"), capital);
  // The refusal above must have left the house listed, or this second attempt could not succeed.
  home.now -= 600'000;
  EXPECT_EQ(ann.Call("offer/acceptOffer", sale).Text("status"), "_SUCCESS") << "said in time, in a tunnel";
}

TEST(FairPlay, ThereAreOnlySoManyMoneyTrees) {
  Home home(true);
  Player ann = home.NewPlayer();
  // A positive sign reports 1,000 seeds with the reset, a negative one tries to collect as many.
  // The seeds differ in z, and the sign also turns x, so the two lists have none in common.
  auto pick = [&ann](int sign) {
    std::vector<JSONObject> seeds;
    for (int i = 0; i < 1000; ++i)
      seeds.push_back({{"x", sign * (i % 3 + 1)}, {"y", i % 100}, {"z", i}, {"w", 1}});
    ann.Call(sign > 0 ? "userData/resetWithRollOver" : "reward/collectRandomDrop", {{"visitedSeeds", seeds}});
    return ann.Balance("ch");
  };
  // However many seeds are sent, a day yields 15 * 500 = 7,500.
  constexpr int64_t kTree = 500, kLots = 15;
  int64_t capital = ann.Balance("ch");
  EXPECT_EQ(pick(-1), capital) << "nobody has told her of them";
  ann.Call("debug/unlockFeatures", {{"token", home.settings.debugToken}});
  // The reset is repeated on the same day without opening the limit again: the balance stays at
  // the first 7,500 in all three rounds.
  for (int i = 0; i < 3; ++i) {
    pick(1);
    EXPECT_EQ(pick(-1), capital + kLots * kTree);
  }
  // A day later the same seeds bring another 7,500, which makes 15,000 in all.
  home.now += kDay;
  pick(1);
  EXPECT_EQ(pick(-1), capital + 2 * kLots * kTree);
}

TEST(FairPlay, ClaimsNeedTheirDeeds) {
  Home home(true);
  Player ann = home.NewPlayer();
  // Sends the same twelve claims each time and returns the hearts they brought. Claims that bring
  // nothing don't stop the others, so one sum covers them all.
  auto earned = [&] {
    int64_t before = ann.Balance("ht");
    for (const char* id : {"TASK0000", "TASK0004", "CAPI0001", "SK0PAM01U", "SK1PAM03U", "MULT0001"})
      ann.Call("reward/grantMissionReward", {{"id", id}});
    for (const char* id : {"HSLD0001u", "OPNV0001u", "LANV0001u", "CITY0001u", "QFXP0001u", "PMXL0001u"})
      ann.Call("reward/grantAchievementReward", {{"id", id}});
    return ann.Balance("ht") - before;
  };
  EXPECT_EQ(earned(), 0) << "a newcomer has done nothing yet";
  // Adds the token that the debug calls need, so that the lines below name just the change itself.
  auto prepare = [&](const char* change, JSONObject with = {}) {
    with.Set("token", home.settings.debugToken);
    ann.Call(change, with);
  };
  prepare("debug/unlockSkills");
  prepare("debug/setHouseLevel", {{"level", 1}});
  for (int city : {0, 1}) prepare("debug/addHouse", {{"houseIndex", city}});
  prepare("debug/renovateHouse");
  // These deeds are written straight into the account instead of being played, each as the state
  // that a claim is checked against.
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
  // The first six numbers belong to the missions in the order of their list and make 50; six
  // achievements at 5 add 30, so 80 hearts in all.
  EXPECT_EQ(earned(), 5 + 10 + 10 + 5 + 10 + 10 + 6 * 5);
  EXPECT_EQ(earned(), 0) << "and is paid once";
}

// The receipt is first tried for a larger pack and must not be used up by that, since it still
// brings its 80 hearts afterwards. Then it is spent for the other player too, who keeps the 100 he
// began with.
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
  EXPECT_EQ(bob.Balance("ht"), 100);
}

// All that counts of what somebody has.
struct Wealth {
  // Kept as separate numbers, so that a gain in one can't hide behind a loss in another. Boosters
  // counts the kinds in stock, not the pieces.
  int64_t capital, hearts, elbowGrease, skill, contractors, city, boosters;

  // Asks the server anew, so what counts is its account and not the answers to single requests.
  static Wealth Of(const Player& player) {
    JSONObject all = player.Call("api/returncombineduserinfo").Object("player"),
               data = all.Object("userData"), wallet = all.Object("userVirtualCurrency"),
               skills = data.Object("skillTree"), stock = data.Object("items").Object("powerUpsInventory");
    Wealth wealth{.capital = wallet.Get<int64_t>("ch"),
                  .hearts = wallet.Get<int64_t>("ht"),
                  .elbowGrease = wallet.Get<int64_t>("sw"),
                  .skill = 0,
                  .contractors = data.Object("houseData").Get<int64_t>("numberOfWorkers"),
                  .city = data.Object("profile").Get<int64_t>("houseLvl"),
                  .boosters = static_cast<int64_t>(stock.Names().size())};
    // A house still owned counts at the price it was bought for. Otherwise a player who has just
    // bought one would look poorer than one who has sold his.
    for (const JSONObject& house : data.Object("houseData").Objects("houses")) {
      if (house.Object("houseOwned").Get<int>("x") > 0) wealth.capital += house.Get<int64_t>("originalPrice");
    }
    for (const std::string& skill : skills.Names()) {
      JSONObject info = skills.Object(skill).Object("globalInfo");
      // Joins level and progress in one number that grows with both: level 1 with 200 points to go
      // gives 999,800, with 50 to go 999,950. The level outweighs the rest as long as less than a
      // million points are missing.
      wealth.skill += 1'000'000 * info.Get<int64_t>("currentLevel") - info.Get<int64_t>("expToNextLevel");
    }
    return wealth;
  }
};

// One round of buying and selling without profit, with three cards claimed on top. With a pause of
// 0 the clock stands still, so many rounds fall into the same moment.
void Flip(Home& home, const Player& player, int64_t pause) {
  player.Call("purchaser/buyHouse", SomeHouse());
  player.Sell(0);
  for (int card = 0; card < 3; ++card) player.Call("reward/collectCityUnlockProgression", {{"city", "waco"}});
  home.now += pause;
}

// Somebody changes his game and sends whatever brings most. In the same time it brings him nothing that an
// honest player hasn't.
TEST(FairPlay, TricksBringNothing) {
  // Both players are run under the same conditions and compared. Where no honest play is given it
  // does nothing, so the trick must leave no more than a new player has.
  struct Trick {
    const char* name;
    std::function<void(Home&, const Player&)> play;
    std::function<void(Home&, const Player&)> honest = [](Home&, const Player&) {};
  };
  // The job claims to end after one millisecond. Changes replace members at the top of the
  // request; those inside renovation have to be set by the caller.
  auto job = [](const Home& home, int slot, JSONObject changes = {}) {
    JSONObject request = SomeJob(home.now + 1, 1600, slot);
    for (const auto& [name, value] : changes.Members()) request.Set(name, value);
    return request;
  };
  const JSONObject place{{"houseIndex", "0"}, {"renovationIndex", "0"}};
  // Adds house and slot to the given members; where a name occurs in both, the value from place
  // wins.
  auto with = [&place](JSONObject members) {
    for (const auto& [name, value] : place.Members()) members.Set(name, value);
    return members;
  };
  // Leaves the job running: the clock stays, and collecting is up to the caller.
  auto work = [&](Home& home, const Player& player) {
    player.Call("purchaser/buyHouse", SomeHouse());
    player.Call("purchaser/initiateRenovation", job(home, 0));
  };
  const Trick tricks[] = {
      {"an invented receipt",
       [](Home&, const Player& eve) {
         eve.Call("api/verifyiapaward",
                  {{"productId", "truckload_of_hearts"}, {"receipt", Receipt("truckload_of_hearts")}});
       }},
      {"an untouched house at the price of a palace",
       [](Home&, const Player& eve) {
         eve.Call("purchaser/buyHouse", SomeHouse());
         eve.Call("offer/listHouse", {{"houseIndex", "0"}, {"offers", SomeBuyers()}});
         // The war is reported with the two fields that NobodyIsAlwaysLucky uses too, but the
         // house has had no work. A profit of a billion must not lift the capital above the
         // starting sum.
         eve.Call("offer/updateOfferAndLegacyOffers", {{"houseIndex", "0"},
                                                       {"offers", SomeBuyers()},
                                                       {"biddingWarStatus", 4},
                                                       {"lastUpdateOfferTimestamp", kNoon}});
         eve.Call("offer/acceptOffer", {{"houseIndex", "0"}, {"profit", 1'000'000'000}});
       }},
      {"a house sold to nobody",
       [](Home&, const Player& eve) {
         eve.Call("purchaser/buyHouse", SomeHouse());
         // The listing names no buyers. Its end lies far ahead, so the sale isn't held up by the
         // hour being late.
         eve.Call("offer/listHouse", {{"houseIndex", "0"}, {"listExpiration", kNoon * 2}});
         eve.Call("offer/acceptOffer", {{"houseIndex", "0"}, {"profit", 10'000}});
       }},
      {"a house sold for work that has only begun",
       [&](Home& home, const Player& eve) {
         // No time passes between the beginning of the work and the sale, so the job can't count
         // as done.
         work(home, eve);
         eve.Sell(1'000'000);
       }},
      {"a house given away, for the help that ruined players get",
       [](Home&, const Player& eve) {
         eve.Call("purchaser/buyHouse", SomeHouse());
         // A loss of a million is asked for. Whatever help follows, the player must not end up
         // with more than one who did nothing.
         eve.Sell(-1'000'000);
       }},
      {"houses sold faster than one can walk",
       [](Home& home, const Player& eve) {
         // A hundred rounds at a standing clock may bring no more than the two of the honest
         // player, and that goes for the 300 cards against 6 as well.
         for (int i = 0; i < 100; ++i) Flip(home, eve, 0);
       },
       [](Home& home, const Player& ann) {
         for (int i = 0; i < 2; ++i) Flip(home, ann, 0);
       }},
      {"64 contractors",
       [&](Home& home, const Player& eve) {
         eve.Call("purchaser/buyHouse", SomeHouse());
         // Each slot is tried without money, without elbow grease and at the usual cost, so a
         // refusal of the first two still leaves the third. After an hour all are collected,
         // against two slots of the honest player.
         for (int slot = 0; slot < 64; ++slot) {
           eve.Call("purchaser/initiateRenovation", job(home, slot, {{"capitalCost", "0"}}));
           eve.Call("purchaser/initiateRenovation", job(home, slot, {{"elbowGreaseCost", "0"}}));
           eve.Call("purchaser/initiateRenovation", job(home, slot));
         }
         home.now += kHour;
         for (int slot = 0; slot < 64; ++slot) eve.Call("reward/newCollectRenovation", SomeResult(slot));
       },
       [&](Home& home, const Player& ann) {
         ann.Call("purchaser/buyHouse", SomeHouse());
         for (int slot = 0; slot < 2; ++slot) ann.Call("purchaser/initiateRenovation", job(home, slot));
         home.now += kHour;
         for (int slot = 0; slot < 2; ++slot) ann.Call("reward/newCollectRenovation", SomeResult(slot));
       }},
      {"a job that ends at once, by a word, a game or a heart that nobody has",
       [&](Home& home, const Player& eve) {
         while (eve.Balance("ht") > 0) eve.Call("purchaser/buySoftCurrency", {{"amount", "tenth"}});
         // Both players have spent their hearts by now, so even the rush for one heart can't be
         // paid.
         eve.Call("purchaser/buyHouse", SomeHouse());
         eve.Call("purchaser/initiateRenovation", SomeJob(home.now + 600'000, 1600));
         // Four ways to finish within the same moment: a rush for nothing, one for a missing
         // heart, a game without a ticket, and plain collecting. The clock doesn't move, so the
         // ten minutes are never over.
         eve.Call("purchaser/rushRenovation", with({{"heartsCost", "0"}}));
         eve.Call("purchaser/rushRenovation", with({{"heartsCost", "1"}}));
         eve.Call("purchaser/rushRenovationWithMiniGame", with({{"deadLines", 1}, {"useTicket", "False"}}));
         eve.Call("reward/newCollectRenovation", SomeResult());
       },
       [&](Home& home, const Player& ann) {
         while (ann.Balance("ht") > 0) ann.Call("purchaser/buySoftCurrency", {{"amount", "tenth"}});
         ann.Call("purchaser/buyHouse", SomeHouse());
         ann.Call("purchaser/initiateRenovation", SomeJob(home.now + 600'000, 1600));
       }},
      {"a floor that only masters lay",
       [&](Home& home, const Player& eve) {
         // Cost and elbow grease are raised together with the type and collection, which sit
         // inside renovation and so have to be set apart from job's changes.
         JSONObject request = job(home, 0, {{"capitalCost", "5000"}, {"elbowGreaseCost", "400"}});
         for (const auto& [name, value] : {std::pair{"type", "3"}, {"collection", "401"}})
           request.Object("renovation").Set(name, value);
         eve.Call("purchaser/buyHouse", SomeHouse());
         eve.Call("purchaser/initiateRenovation", request);
         home.now += kHour;
         eve.Call("reward/newCollectRenovation", SomeResult());
         eve.Sell(1'000'000);
       },
       [](Home& home, const Player& ann) {
         ann.Call("purchaser/buyHouse", SomeHouse());
         // The same hour passes here, so what grows with time is equal on both sides.
         home.now += kHour;
         ann.Sell(0);
       }},
      {"a master's skill for one job",
       [&](Home& home, const Player& eve) {
         JSONObject result = SomeResult(), request = job(home, 0);
         // Two attempts in one: the job promises a million points, and the result brings a
         // finished skill along. Taken at its word, that would count as 5 * 1,000,000 - 1 =
         // 4,999,999 in Wealth.
         request.Object("renovation").Set("exp", "1000000");
         eve.Call("purchaser/buyHouse", SomeHouse());
         eve.Call("purchaser/initiateRenovation", request);
         home.now += kHour;
         JSONObject master{{"globalInfo", JSONObject{{"currentLevel", 5}, {"expToNextLevel", 1}}},
                           {"levelInfo", std::vector<JSONValue>()}};
         result.Set("updateSkill", JSONObject{{"key", "PAM01"}, {"value", master}});
         result.Set("unlockedSkillNames", std::vector<std::string>{"PAM03", "SCL04", "ELE03"});
         eve.Call("reward/newCollectRenovation", result);
       },
       [&](Home& home, const Player& ann) {
         work(home, ann);
         home.now += kHour;
         ann.Call("reward/newCollectRenovation", SomeResult());
       }},
      {"ten times the elbow grease",
       [&](Home& home, const Player& eve) {
         // Collecting once at the start gives both players the same beginning for the minute that
         // follows. Then the requests differ by the multiplier alone.
         eve.Call("reward/collectCurrency");
         work(home, eve);
         home.now += 60'000;
         eve.Call("reward/collectCurrency", {{"multiplier", 10}});
       },
       [&](Home& home, const Player& ann) {
         ann.Call("reward/collectCurrency");
         work(home, ann);
         home.now += 60'000;
         ann.Call("reward/collectCurrency");
       }},
      {"gifts of another time, places never seen, games never played",
       [](Home&, const Player& eve) {
         for (const char* gift : {"announcements/boosterReward", "announcements/multipleHouseReward",
                                  "reward/multipleHouses", "userData/customerSupportGift"})
           eve.Call(gift);
         std::vector<std::string> landmarks;
         std::vector<JSONObject> houses;
         for (int i = 0; i < 100; ++i) {
           landmarks.push_back("Tower " + std::to_string(i));
           houses.push_back({{"x", i}, {"y", i}});
         }
         // A hundred made-up places and houses are reported first, then scores for five games. The
         // rewards are claimed last, because they would rest on these reports.
         eve.Call("userData/visitNewLandmark", {{"landmarksVisited", landmarks}});
         eve.Call("userData/visitOpenHouse", {{"visitedHouses", houses}});
         for (const char* game : {"paintMixing", "circuit", "jigsaw", "concentration", "carpentry"}) {
           eve.Call("miniGames/completeMiniGame", {{"miniGameType", game}, {"score", 1000}});
           eve.Call("miniGames/updateMiniGame",
                    {{"miniGameType", game}, {"updateKey", "highestScore"}, {"updateValue", 1000}});
         }
         for (const char* claim : {"LANV0001u", "LANV0002u", "OPNV0001u", "OPNV0002u", "PMXL0001u",
                                   "CIRL0001u", "PUZL0001u", "CONL0001u", "CARL0001u", "QFXP0001u"})
           eve.Call("reward/grantAchievementReward", {{"id", claim}});
       }},
  };
  for (const Trick& trick : tricks) {
    // The checks below are shared by all tricks, so a failure has to say which one it belongs to.
    SCOPED_TRACE(trick.name);
    auto result = [](const auto& play) {
      // Honest player and cheater each get a fresh Home, so neither finds traces of the other.
      // Receipts are made here by the same helper that earns 80 hearts in
      // AReceiptIsWorthSomethingToOnePlayer, yet in this Home they must bring nothing.
      Home home(false, {}, {}, false);
      Player player = home.NewPlayer();
      play(home, player);
      return Wealth::Of(player);
    };
    const Wealth honest = result(trick.honest), cheater = result(trick.play);
    // Not more is enough: a trick may well leave its player poorer, so equality isn't asked for.
    EXPECT_LE(cheater.capital, honest.capital);
    EXPECT_LE(cheater.hearts, honest.hearts);
    EXPECT_LE(cheater.elbowGrease, honest.elbowGrease);
    EXPECT_LE(cheater.skill, honest.skill);
    EXPECT_LE(cheater.contractors, honest.contractors);
    EXPECT_LE(cheater.city, honest.city);
    EXPECT_LE(cheater.boosters, honest.boosters);
  }
}

}  // namespace
}  // namespace server
