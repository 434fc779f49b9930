/*
 * Checks the market for houses: prices, the work a house needs, which houses are for sale, buying,
 * and the sizes told by room names. Much of it rests on one number, the seed remembered for a
 * house in the player's profile. Tests write such seeds, ask the market and compare, and some
 * reseed the global random numbers in between to show that the answer does not depend on them.
 */
#include "world/HouseManager.h"

#include <set>

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Record.h"
#include "engine/base/Random.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/ContentTables.h"
#include "hub/Place.h"
#include "tests/game/world/City.h"
#include "world/OpenHouses.h"

namespace casmora {
namespace {

class HouseManagerTest : public CityTest {
 protected:
  // A record holds the neighborhood, the house and the seed, in this order and as floats. Whole
  // numbers below 10000 fit into a float exactly, so seeds come back unchanged.
  void Remember(int house, int seed) {
    auto neighborhood = static_cast<float>(NeighborhoodOf(house));
    PlayerProfile().visitedSeeds.push_back(
        {neighborhood, static_cast<float>(house), static_cast<float>(seed), 1});
  }
  // The house number is its index in the city's list; a number outside the list throws.
  int NeighborhoodOf(int house) { return Waco().houses.at(static_cast<size_t>(house)).neighborhoodID; }
  const City& Waco() { return Atlas::Cities().at("Waco"); }

  // Comparing the written text compares whatever the record holds in one step.
  static std::string Written(const HousePtr& house) { return WriteRecord(*house).ToText(); }
};

// These very numbers are in players' accounts: a house never changes its price.
TEST_F(HouseManagerTest, SeedFixesThePrice) {
  // Fixed here, so that a change of the content does not move the expected prices. It is no upper
  // limit for them: seed 0 gives 105366.
  The<ContentTables>().neighborhoods.at(1).maxHousePrice = 100000;
  for (auto [seed, price] : {std::pair{0, 105366}, {1, 100932}, {4711, 100316}, {9999, 97643}}) {
    // Replaces the whole list, so that house 20 has just one seed in each round.
    PlayerProfile().visitedSeeds = {{1, 20, static_cast<float>(seed), 1}};
    Random::SeedAll(99);  // whatever was drawn before
    EXPECT_EQ(Market().GetPrice(1, 20), price) << "seed " << seed;
  }
}

// Looking at a house, or buying it, changes no other one.
TEST_F(HouseManagerTest, EachHouseHasItsOwnSeed) {
  PlayerProfile().visitedSeeds.clear();
  Remember(13, 42);
  EXPECT_EQ(Market().RetrieveHouseSeed(NeighborhoodOf(13), 13), 42);
  // Nothing is remembered for house 99, so a seed is drawn, from 0 to 9999.
  int drawn = Market().RetrieveHouseSeed(1, 99);
  EXPECT_TRUE(drawn >= 0 && drawn < 10000);

  HousePtr house = HouseDataInstance::New();
  // The profile has no seed for house 15. The 7 can only come from the house itself, first while
  // the player is in it, later because it is among the houses of the market.
  house->originalSeed = 7;
  house->houseOwned = {static_cast<float>(NeighborhoodOf(15)), 15};
  Place::EnterHouse(house);
  EXPECT_EQ(Market().RetrieveHouseSeed(NeighborhoodOf(15), 15), 7);
  EXPECT_EQ(Market().RetrieveHouseSeed(NeighborhoodOf(13), 13), 42);
  Place::LeaveHouse();
  Place::CurrentCityHouse();
  Market().houseData.SetHouses({house});
  EXPECT_EQ(Market().RetrieveHouseSeed(NeighborhoodOf(15), 15), 7);
  EXPECT_EQ(Market().RetrieveHouseSeed(NeighborhoodOf(13), 13), 42);
}

TEST_F(HouseManagerTest, HouseForSaleIsTheSameAtEveryVisit) {
  PlayerProfile().numHousesFlipped = 5;
  for (int house : {13, 15, 23}) {
    Remember(house, 100 * house);
    int neighborhood = NeighborhoodOf(house);
    HousePtr first = Market().SetupStartingHouseRenovations(neighborhood, house);
    // Puts the global random numbers into another state than at the first visit.
    Random::SeedAll(3);
    EXPECT_EQ(Written(Market().SetupStartingHouseRenovations(neighborhood, house)), Written(first));

    // A place is written as its x, y and z. If one stood in both lists, or twice in one, the set
    // would be smaller than the two lists together.
    std::set<std::string> places;
    for (const Vector4& place : first->problemAreas) {
      EXPECT_TRUE(place.x > 0 || place.z == 1) << "outside only furniture is a problem";
      places.insert(fmt::format("{} {} {}", place.x, place.y, place.z));
    }
    for (const Vector4& place : first->needsImprovements)
      places.insert(fmt::format("{} {} {}", place.x, place.y, place.z));
    EXPECT_EQ(places.size(), first->problemAreas.size() + first->needsImprovements.size())
        << "no place needs two kinds of work";

    // With the last argument set, only looks of room 0 may come back. The check for an empty list
    // matters, as the loop would pass without any.
    HousePtr outside = Market().SetupStartingHouseRenovations(neighborhood, house, true);
    for (const RenovationPtr& look : outside->renovations) EXPECT_EQ(look->room, 0);
    EXPECT_FALSE(outside->renovations.empty());
  }
}

TEST_F(HouseManagerTest, SecondHouseIsAnEasyOne) {
  // A fixed seed makes the house the same in each run.
  Remember(15, 1500);
  PlayerProfile().numHousesFlipped = 1;
  HousePtr house = Market().SetupStartingHouseRenovations(NeighborhoodOf(15), 15);
  EXPECT_LE(house->problemAreas.size(), 1u);
  EXPECT_LE(house->needsImprovements.size(), 1u);
}

TEST_F(HouseManagerTest, OneHouseOfEachBlockIsForSale) {
  std::vector<int> here = {1, 2, 3};
  EXPECT_EQ(OpenHouses(Waco(), here).Houses(), (std::vector{13, 15, 23})) << "for a beginner";

  PlayerProfile().numHousesFlipped = 5;
  // Repeated because houses are drawn at random, and one lucky draw would prove little.
  for (int day = 0; day < 20; ++day) {
    // House 16 is stored with its true neighborhood and must be kept. The other two records must
    // not lengthen the list, which still has three houses.
    PlayerProfile().availableHouses = {{static_cast<float>(NeighborhoodOf(16)), 16}, {1, 3}, {40, 12}};
    OpenHouses open(Waco(), here);
    ASSERT_EQ(open.Houses().size(), 3u);
    EXPECT_TRUE(open.IsNew());
    // Blocks are five houses long, starting at 9: house 13 gives 4 / 5 = 0, house 16 gives 7 / 5 =
    // 1 and house 23 gives 14 / 5 = 2.
    for (size_t block = 0; block < 3; ++block)
      EXPECT_EQ((open.Houses()[block] - 9) / 5, static_cast<int>(block));
    EXPECT_EQ(open.Houses()[1], 16) << "the one of before stays";
    // A second look on the same day must find the choice of the first and draw nothing new.
    OpenHouses later(Waco(), here);
    EXPECT_EQ(later.Houses(), open.Houses());
    EXPECT_FALSE(later.IsNew());
  }
}

TEST_F(HouseManagerTest, BoughtHouseStaysAfterARestart) {
  int64_t capital = Balances::OwnCapital();
  Place::EnterHouse(Market().SetupStartingHouseRenovations(NeighborhoodOf(15), 15));
  int price = Market().GetPrice(Place::NeighborhoodID(), 15);
  std::optional<HousePurchase> purchase;
  Market().purchaseEnded.Add([&](const HousePurchase& ended) { purchase = ended; });

  // One less than the price is refused, which pins the limit exactly.
  Balances::Set(Currency::Capital, price - 1);
  EXPECT_FALSE(Market().Buy(15));
  Balances::Set(Currency::Capital, capital);
  ASSERT_TRUE(Market().Buy(15));
  EXPECT_FALSE(Market().Buy(15)) << "the first purchase is still on its way";
  // Leaves before the answer arrives, so the purchase has to end without the player standing in
  // the house.
  Place::LeaveHouse();
  ASSERT_TRUE(Until([&] { return purchase.has_value(); }));
  EXPECT_TRUE(purchase->success && purchase->gotAchievements);
  EXPECT_FALSE(Market().owned) << "the player stands elsewhere by now";
  EXPECT_EQ(Balances::OwnCapital(), capital - price);

  // Clearing the world and arriving again acts as the restart, while the session goes on. The
  // house and the capital must come back from what was stored.
  World::Clear();
  Arrive();
  HousePtr house = Place::CurrentCityHouse();
  EXPECT_EQ(house->houseOwned.y, 15);
  EXPECT_EQ(house->originalPrice, price);
  EXPECT_EQ(Balances::OwnCapital(), capital - price);
}

TEST_F(HouseManagerTest, RoomNamesTellSizeAndKind) {
  // The size is width times length against the limits, and a limit belongs to the larger size: 3x3
  // is 9 and small, 2x5 is 10 and medium, 5x6 is 30 and extra large. A number after the kind is
  // ignored. ABC has no limits of its own and falls back to others, where 24 is small and 25
  // medium. Names without a size count as small.
  The<ContentTables>().tableRoomSizeThreshold.Add("TST", {.room = "TST", .sizes = {10, 20, 30}});
  using enum RenovationType::Size;
  const std::pair<const char*, RenovationType::Size> sizes[] = {
      {"3x3_TST", Small}, {"2x5_TST2", Medium}, {"5x5_TST", Large},  {"5x6_TST1", XLarge},
      {"4x6_ABC", Small}, {"5x5_ABC", Medium},  {"12x3_ABC", Large}, {"9x7_ABC", XLarge},
      {"hall", Small},    {"", Small}};
  for (const auto& [name, size] : sizes) EXPECT_EQ(Market().GetRoomSize(name), size) << name;
  // Digits after letters belong to the kind, but digits alone name none.
  EXPECT_EQ(HouseManager::GetRoomTypeID("3x4_KT1"), "KT1");
  EXPECT_EQ(HouseManager::GetRoomTypeID("3x4_12"), "");
}

}  // namespace
}  // namespace casmora
