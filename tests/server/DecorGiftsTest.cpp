/*
 * Claims free decoration from the server as a new player and checks the status of each answer. One
 * test takes the offers from the login data and tries them in two successive fortnights; the other
 * claims a present by fixed ids.
 */
#include <gtest/gtest.h>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

TEST(DecorGiftsTest, AnotherPieceIsGivenAwayEachFortnight) {
  Home home;
  Player player = home.NewPlayer();
  std::vector<std::string> claimed;
  // The clock moves on after a turn's offers have been tried, and the login then fetches them
  // anew.
  for (int turn = 0; turn < 2; ++turn, home.now += 14 * kDay) {
    player.Login();
    for (const JSONObject& offer :
         player.login.Object("player").Object("userData").Objects("availableProps")) {
      // The start belongs to the offer and the end doesn't, so of two adjoining offers one runs.
      const bool isRunning =
          offer.Get<int64_t>("startTime") <= home.now && home.now < offer.Get<int64_t>("endTime");
      const JSONObject wanted{{"offerId", offer.Text("offerId")}, {"propId", offer.Text("propId")}};
      const JSONObject answer = player.Call("purchaser/claimPropItem", wanted.Clone());
      EXPECT_EQ(answer.Text("status"), isRunning ? "_SUCCESS" : "_FAILED");
      if (!isRunning) continue;
      claimed.push_back(offer.Text("propId"));
      EXPECT_EQ(player.Call("purchaser/claimPropItem", wanted.Clone()).Text("status"), "_USED");
    }
  }
  // Two turns with two pieces: one per fortnight.
  ASSERT_EQ(claimed.size(), 2u);
  EXPECT_NE(claimed[0], claimed[1]);
}

TEST(DecorGiftsTest, ThePresentOfTheLessonIsThereOnce) {
  Home home;
  Player player = home.NewPlayer();
  auto claim = [&](const char* prop) {
    return player.Call("purchaser/claimPropItem", {{"offerId", "ravurerTutorial"}, {"propId", prop}})
        .Text("status");
  };
  // A wrong piece is refused without using up the present, since the right one still succeeds
  // afterwards.
  EXPECT_EQ(claim("8010"), "_FAILED");
  EXPECT_EQ(claim("3010"), "_SUCCESS");
  EXPECT_EQ(claim("3010"), "_USED");
}

}  // namespace
}  // namespace server
