#include <gtest/gtest.h>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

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

  home.now = NextMonday(kNoon) - 2 * kDay;
  const std::string weekend = Running(ann);
  EXPECT_TRUE(weekend.starts_with("weekend_"));
  home.now = NextMonday(kNoon);
  EXPECT_EQ(Running(ann), "");
  home.now += 6 * kDay;
  EXPECT_NE(Running(ann), weekend) << "each weekend has its own";
}

TEST(Store, OffersEndWhetherThePlayerIsThereOrNot) {
  Home home;
  Player ann = home.NewPlayer();
  SellAHouse(ann);
  EXPECT_EQ(Running(ann), "starter ");
  home.now = NextMonday(kNoon) + kHour;
  ann.Login();
  EXPECT_EQ(Running(ann), "") << "and it doesn't begin again";
}

}  // namespace
}  // namespace server
