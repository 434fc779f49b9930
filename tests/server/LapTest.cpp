/*
 * Plays longer stretches of the game through a Player's calls, checking balances along the way and
 * reading the stored state back from a fresh login. Two tests run the backend inside the process
 * on a Home; the third starts the real server program and kills it while requests are running.
 * Each step spends or collects what an earlier one left, so the order of calls matters. What must
 * last lies in a Folder that outlives the server using it.
 */
#include <gtest/gtest.h>

#include <thread>

#include "tests/server/Program.h"

namespace server {
namespace {

// Buy, renovate, list, sell, collect the road's reward, and find it all again after a restart.
TEST(Lap, EarnsAndLasts) {
  Folder folder;
  auto home = std::make_unique<Home>(false, folder.path);
  Player ann = home->NewPlayer();

  EXPECT_FALSE(ann.Call("purchaser/buyHouse", SomeHouse()).Text("houseUniqueId").empty());
  EXPECT_EQ(ann.Balance("ch"), 31'000);

  ann.Call("purchaser/initiateRenovation", SomeJob(kNoon + 30'000, 1500));
  ann.Call("purchaser/initiateRenovation", SomeJob(kNoon + 30'000, 1500));  // its answer was lost
  // 31,000 less one job's 1,500: the repeated request names the same job and so is not charged
  // again.
  EXPECT_EQ(ann.Balance("ch"), 29'500);
  ann.Call("purchaser/rushRenovation", {{"houseIndex", "0"}, {"renovationIndex", "0"}, {"heartsCost", "3"}});
  EXPECT_EQ(ann.Balance("ht"), 97);
  JSONObject collected = ann.Call("reward/newCollectRenovation", SomeResult());
  EXPECT_TRUE(collected.Object("store").Object("purchasedItems").Has("worker"));

  JSONObject offer{{"offerValue", 63'500}, {"offerStartTime", kNoon}, {"offerEndTime", kNoon + 120'000}};
  ann.Call("offer/listHouse", {{"houseIndex", "0"}, {"offers", std::vector<JSONValue>()}});
  ann.Call("offer/updateOfferAndLegacyOffers", {{"houseIndex", "0"}, {"offers", std::vector{offer}}});
  JSONObject sale = ann.Call("offer/acceptOffer", {{"houseIndex", "0"}, {"profit", 2000}, {"city", "waco"}});
  // The sale brings 54,000 + 1,500 + 2,000 = 57,500 and so leads to 87,000; the offerValue of
  // 63,500 is not what arrives.
  EXPECT_EQ(sale.Get<int64_t>("newCapital"), 29'500 + 54'000 + 1500 + 2000);
  EXPECT_EQ(sale.Object("progressionReturnInfo")
                .Object("tierDetails")
                .Object("basicInfo")
                .Get<int>("milestonesUnlocked"),
            2);

  JSONObject card = ann.Call("reward/collectCityUnlockProgression", {{"city", "waco"}});
  EXPECT_EQ(card.Object("returnReward").Text("rewardType"), "color");

  JSONObject before = ann.Login();
  std::string token = ann.token, id = ann.id;
  // The old Home must go first: assigning the new one alone would build it on the folder while the
  // old one was still alive.
  home.reset();
  home = std::make_unique<Home>(false, folder.path);
  // The old transport points into the destroyed backend, so the Player is built anew around the
  // kept id and token.
  ann = {In(*home->backend), "dev-1", id, token};
  JSONObject after = ann.Login();
  before.Object("player").Object("userData").Object("profile").Remove("uniqueSessionId");
  after.Object("player").Object("userData").Object("profile").Remove("uniqueSessionId");
  EXPECT_EQ(before.ToText(), after.ToText());
}

// The second sale in Waco opens the next city.
TEST(Lap, LeadsToTheNextCity) {
  Home home;
  Player ann = home.NewPlayer();
  for (int i = 0; i < 2; ++i) {
    ann.Call("purchaser/buyHouse", SomeHouse());
    ann.Sell(1000);
  }
  JSONObject reward;
  // Two sales have made three rewards due. The last of them, the city, is kept for the check, and
  // a fourth call must bring an empty one.
  for (int i = 0; i < 3; ++i)
    reward = ann.Call("reward/collectCityUnlockProgression", {{"city", "waco"}}).Object("returnReward");
  EXPECT_EQ(reward.Text("rewardType"), "city");
  EXPECT_EQ(ann.Balance("sw"), 3000);
  EXPECT_EQ(
      ann.Call("reward/collectCityUnlockProgression", {{"city", "waco"}}).Object("returnReward").Count(), 0u);

  JSONObject data = ann.Login().Object("player").Object("userData");
  EXPECT_EQ(data.Object("profile").Get<int>("houseLvl"), 1);
  EXPECT_EQ(data.Object("houseData").Objects("houses").size(), 2u);
  EXPECT_TRUE(data.Object("soldList").Objects("vector2List").empty());
  EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse(4, 75'600)).Text("status"), "_SUCCESS");
}

// Whatever was answered is there after a power cut. What was not may be, and sent again it costs nothing
// more.
TEST(Lap, SurvivesPowerCuts) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  constexpr int kCuts = 8;
  constexpr int64_t kCost = 10;
  Folder folder;
  auto program = std::make_unique<Program>(folder.path, folder.path);
  Player ann{Over(program->address)};
  ann.Login();
  ann.Call("purchaser/buyHouse", SomeHouse());
  // Jobs are told apart by this moment. It starts at the present and counts down, so each new job
  // asks for a deadline that has already passed.
  int64_t capital = ann.Balance("ch"), job = engine::Clock::UtcMilliseconds();
  auto begin = [&] {
    JSONObject request = SomeJob(job, kCost);
    request.Set("elbowGreaseCost", 0);
    ann.Call("purchaser/initiateRenovation", request);
  };

  for (int cut = 0; cut < kCuts; ++cut) {
    std::thread power([&program, cut] {
      std::this_thread::sleep_for(std::chrono::milliseconds(5 + 3 * cut));
      program->Kill();
    });
    try {
      while (true) {
        begin();
        // Reached once the answer is here. A cut inside begin() leaves capital and job as they
        // were, so the same job is sent again below.
        capital -= kCost;
        --job;
        ann.Call("reward/newCollectRenovation", SomeResult());
      }
    } catch (const std::runtime_error&) {
      // the connection is gone
    }
    // The thread uses program by reference, so it may be replaced after the join and no sooner.
    power.join();

    program = std::make_unique<Program>(folder.path, folder.path);
    ann.transport = Over(program->address);
    ASSERT_EQ(ann.Login().Text("status"), "_SUCCESS");
    int64_t found = ann.Balance("ch");
    // With 1,000 counted so far, 990 is also right: the job was stored but its answer was lost.
    ASSERT_TRUE(found == capital || found == capital - kCost) << found << " of " << capital;
    begin();
    // Whether charged now or before the cut, the job costs 10 in total.
    capital -= kCost;
    --job;
    ASSERT_EQ(ann.Balance("ch"), capital);
    ann.Call("reward/newCollectRenovation", SomeResult());
  }
}

}  // namespace
}  // namespace server
