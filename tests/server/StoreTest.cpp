/*
 * Checks the store from the player's side: requests go through a Player, and the tests compare the
 * offers, rewards and balances that come back. Time passes only where a test assigns home.now, so
 * each step sets the clock first and then asks for the offers again. Two tests follow the
 * limited-time offers, and the last follows room sales paid in hearts.
 */
#include <gtest/gtest.h>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

// Each id gets a trailing space, so one offer reads "starter " and none reads "". Comparing the
// whole string also catches extra offers and a changed order.
std::string Running(const Player& player) {
  std::string ids;
  JSONObject store = player.Call("store/updateTimeOffers").Object("store");
  for (const JSONObject& offer : store.Objects("limitedTimeOffers")) ids += offer.Text("offerId") + " ";
  return ids;
}

void SellAHouse(const Player& player) {
  player.Call("purchaser/buyHouse", SomeHouse());
  player.Sell(1000);
}

TEST(Store, OffersForMoneyFollowThePlayer) {
  Home home;
  Player ann = home.NewPlayer();
  EXPECT_EQ(Running(ann), "") << "a newcomer is left in peace";
  SellAHouse(ann);
  EXPECT_EQ(Running(ann), "starter ");
  ann.Call("api/verifyiapaward",
           {{"productId", "starter_bundle"}, {"deal", "starter"}, {"receipt", Receipt("starter_bundle")}});
  EXPECT_EQ(Running(ann), "") << "there is one of it";

  // Two days before Monday noon is Saturday noon; the later step of six days from Monday lands on
  // Sunday of the following weekend.
  home.now = NextMonday(kNoon) - 2 * kDay;
  const std::string weekend = Running(ann);
  EXPECT_TRUE(weekend.starts_with("weekend_"));
  home.now = NextMonday(kNoon);
  EXPECT_EQ(Running(ann), "");
  home.now += 6 * kDay;
  EXPECT_NE(Running(ann), weekend) << "each weekend has its own";
}

TEST(Store, OffersEndWhetherThePlayerIsThereOrNot) {
  // 364 days are 52 whole weeks, so both passes begin on the same weekday. Setting the clock to
  // kNoon afterwards gives them the same time from there on, however far ahead the sale was made.
  for (int64_t ahead : {int64_t{0}, 364 * kDay}) {  // the clock, when it begins
    Home home;
    home.now += ahead;
    Player ann = home.NewPlayer();
    SellAHouse(ann);
    home.now = kNoon;
    EXPECT_EQ(Running(ann), "starter ");
    home.now = NextMonday(kNoon) + kHour;
    ann.Login();
    EXPECT_EQ(Running(ann), "") << "and it doesn't begin again";
  }
}

TEST(Store, SellsMoreKindsOfRoomsForTheStylesThatAPlayerHas) {
  Home home(true);
  Player ann = home.NewPlayer();
  auto debug = [&](const char* name, JSONObject with) {
    with.Set("token", home.settings.debugToken);
    ann.Call(std::string("debug/") + name, with);
  };
  // Order counts here too, since the ids are joined as the server lists them.
  auto offered = [&] {
    std::string ids;
    for (const JSONObject& offer : ann.Call("store/updateTimeOffers").Object("store").Objects("timeOffers"))
      if (offer.Text("type") == "stagingRoom" && offer.Get<bool>("available"))
        ids += offer.Text("currentOffer") + " ";
    return ids;
  };
  auto buy = [&](const char* item) {
    return ann.Call("store/buyItemWithHearts", {{"itemType", item}}).Object("returnReward");
  };
  debug("setBalances", {{"ht", 1000}});
  EXPECT_EQ(offered(), "") << "he can't change rooms yet";
  debug("unlockFeatures", {});
  EXPECT_EQ(offered(), "SCL01_playroom SCO01_playroom ");
  const JSONObject style = buy("SCL01_playroom").Object("updatedSkills").Object("SCL01");
  EXPECT_TRUE(style.Object("roomInfo").Has("playroom"));
  EXPECT_EQ(offered(), "SCO01_playroom ");
  // Neither a room already bought nor one for a style not on offer gives a reward.
  for (const char* item : {"SCL01_playroom", "SCL03_playroom"}) EXPECT_EQ(buy(item).Count(), 0u) << item;
  // Only the first purchase was charged: 1000 - 60 = 940.
  EXPECT_EQ(ann.Balance("ht"), 940);
}

}  // namespace
}  // namespace server
