/*
 * Follows a listed house through its offers: they come while the game is open or closed, end with
 * the listing, don't depend on where the player is, and lead to one sale only. The fixture lists
 * the house and moves the clocks; the tests then read the offers, of which the highest stands
 * first.
 */
#include "selling/OfferManager.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "engine/base/Random.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "tests/game/selling/Selling.h"

namespace casmora {
namespace {

using OfferManagerTest = SellingTest;

TEST_F(OfferManagerTest, BuyersComeWhileThePlayerIsAwayUntilTheListingEnds) {
  List();
  size_t first = House()->offers.size();
  EXPECT_GE(first, 2u);
  EXPECT_LE(first, 4u);
  const uint64_t period = OfferManager::GetOfferBaseTime(0);
  Pass(period);
  Offers().UpdateOffers(0, *House());
  EXPECT_EQ(House()->offers.size(), first + 1);
  int whileThere = Best();

  Away(period * 20);
  EXPECT_TRUE(House()->isSelling);
  EXPECT_EQ(House()->offers.size(), OfferManager::BIDDING_WAR_MAX_TOTAL_OFFERS);
  EXPECT_TRUE(std::ranges::is_sorted(House()->offers, std::greater(),
                                     [](const OfferPtr& offer) { return offer->offerValue; }));
  EXPECT_NEAR(Best(), whileThere, whileThere * 0.03);
  EXPECT_GT(House()->offerSchedule.offerReleaseTime, GameClock::Now());

  // Doubling the waiting offers makes the next buyer the lowest by far. The list is already full,
  // so one of the old offers has to give way for him to appear at the end.
  for (const OfferPtr& offer : House()->offers) offer->offerValue *= 2;
  Pass(period);
  Offers().UpdateOffers(0, *House());
  EXPECT_EQ(House()->offers.size(), OfferManager::BIDDING_WAR_MAX_TOTAL_OFFERS);
  EXPECT_LT(House()->offers.back()->offerValue, Best() * 2 / 3) << "whoever comes is seen, if last";

  Away(30 * GameConstants::DayMS);
  EXPECT_FALSE(House()->isSelling);
  EXPECT_TRUE(House()->offers.empty());
  EXPECT_EQ(Accept(), std::nullopt) << "nobody waits for a month";
  List();
  EXPECT_TRUE(Accept()) << "but others come";
}

// A journey to dearer houses doesn't make the one at home dearer.
TEST_F(OfferManagerTest, OffersDontDependOnWhereThePlayerIs) {
  for (const RenovationPtr& one : House()->renovations) one->renovated = true;
  auto best = [&](int neighborhood) {
    HousePtr house = House();
    Place::SetNeighborhoodID(neighborhood);
    // The same seed before each call gives the same draws, so only the neighborhood can make the
    // two results differ.
    Random::Offers().Seed(7);
    house->isSelling = true;
    house->listExpiration = GameClock::Now() + GameConstants::DayMS;
    house->offers.clear();
    house->offerSchedule = {};
    Offers().UpdateOffers(0, *house);
    return house->offers.at(0)->offerValue;
  };
  int atHome = best(1);
  EXPECT_GT(atHome, House()->originalPrice) << "work is paid";
  EXPECT_EQ(best(64), atHome);
}

TEST_F(OfferManagerTest, AHouseIsSoldOnceAndTheNextOneCanBeBought) {
  List();
  int64_t before = Balances::Capital();
  const int price = Best();
  // Kept because the slot in the city is empty after the sale, while the investment and the id are
  // still compared.
  const HousePtr sold = House();
  // The reported profit is the price less the investment, but the capital grows by the whole
  // price, and to 70,000 at least.
  ASSERT_EQ(Accept(), price - sold->investment);
  EXPECT_EQ(Balances::Capital(), std::max<int64_t>(before + price, 70'000));
  EXPECT_TRUE(Place::CurrentCityHouse()->IsEmptySlot());
  EXPECT_EQ(The<Account>().cityUnlockProgressionUserData.at("waco").soldHouseCount, 1);
  EXPECT_EQ(Accept(), std::nullopt) << "it is gone";

  BuyHouse();
  EXPECT_FALSE(House()->isSelling);
  EXPECT_NE(House()->houseUniqueId, sold->houseUniqueId);
}

}  // namespace
}  // namespace casmora
