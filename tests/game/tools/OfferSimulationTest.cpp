/*
 * Checks the offer simulation against real offers for the same house, and the developer shortcuts
 * that finish or repair a house's renovations. The comparison renovates a house, copies its
 * choices into a simulation, then lets both make many offers and compares the sums. The shortcut
 * tests count what was finished and look at the house's condition afterwards. Real houses must be
 * entered before they are furnished or finished here.
 */
#include "tools/OfferSimulation.h"

#include "data/MetaData.h"
#include "hub/Place.h"
#include "selling/OfferMaker.h"
#include "tests/game/renovation/OwnHouse.h"
#include "tools/DebugUtils.h"
#include "tools/ModelHouse.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

class OfferSimulationTest : public OwnHouseTest {
 protected:
  static constexpr int kBuyers = 300;

  HousePtr RenovatedHouse(int neighborhood, int lot, int stagingStyle) {  // 0: nobody has furnished it
    HousePtr house = Market().SetupStartingHouseRenovations(neighborhood, lot);
    Place::EnterHouse(house);
    house->originalPrice = Market().GetPrice(neighborhood, lot);
    // Style 0 is furnished as style 1 first, so that all the other renovations are done; the loop
    // below then takes back just the staging.
    FurnishHouse(*house, std::max(stagingStyle, 1));
    if (stagingStyle > 0) return house;
    const auto layout = Catalogue::Load(house->houseTemplate);
    for (const RenovationPtr& one : house->renovations) {
      const auto item = HouseCondition::Describe(*one, *layout);
      if (item && item->metadata->isStaging) one->renovated = false;
    }
    return house;
  }
};

TEST_F(OfferSimulationTest, AgreesWithRealSales) {
  struct Case {
    int neighborhood, stagingStyle;
  };
  // Unstaged houses in three neighborhoods, then staged ones in two of them, so that price level
  // and staging are both varied.
  for (const auto& [neighborhood, style] : {Case{1, 0}, Case{14, 0}, Case{40, 0}, Case{1, 5}, Case{40, 12}}) {
    SCOPED_TRACE(fmt::format("neighborhood {}, style {}", neighborhood, style));
    const HousePtr house = RenovatedHouse(neighborhood, 9, style);
    const auto layout = Catalogue::Load(house->houseTemplate);
    int staged = 0;
    OfferSimulation simulation;
    simulation.mockNeighborhood = BuyerWeights::Of(neighborhood);
    simulation.neighborhoodID = neighborhood;
    simulation.HousePrice = house->originalPrice;
    for (const HouseCondition::Item& item : HouseCondition::Of(*house).items) {
      simulation.renovations.push_back(item.choice);
      SimulatedRenovation& chosen = simulation.renovations.back();
      // As the window would choose it, where only kind and material are known.
      if (!item.metadata->isStaging) {
        // The ability isn't taken from the real renovation but looked up from kind and material,
        // so this lookup is tested as well.
        chosen.abilityID = OfferSimulation::AbilityFor(item.choice.renoCapability, item.choice.material);
        continue;
      }
      // Staging has no such lookup: its ability is the first level of the style's skill, and its
      // set comes from the layout of the house.
      chosen.abilityID = GameUtility::AbilityOf(GameUtility::GetStagingSkill(style), 1);
      chosen.stagingSet = layout->PieceOf(*item.renovation);
      ++staged;
    }
    // Makes sure the case really covers what it is meant to: staging in the furnished houses and
    // none in the others.
    EXPECT_EQ(staged > 0, style > 0);
    ASSERT_GT(simulation.renovations.size(), 10u);

    // Sums over 300 buyers are compared, not single offers, which differ from buyer to buyer.
    double real = 0, simulated = 0;
    const OfferMaker buyers(*house);
    for (int i = 0; i < kBuyers; ++i) {
      real += buyers.MakeOffer(1, 2)->offerValue;
      simulation.AddBuyer();
      simulated += simulation.ValueFor(simulation.buyers.back());
    }
    // The average offer must lie clearly above the price; otherwise two sums that merely repeat
    // the price would agree as well.
    EXPECT_GT(simulated / kBuyers, 1.1 * house->originalPrice);
    // The two sums may differ by 5 percent at most.
    EXPECT_NEAR(simulated / real, 1, 0.05);
  }
}

TEST_F(OfferSimulationTest, DevelopersFinishAHouseAtOnce) {
  HousePtr house = Market().SetupStartingHouseRenovations(1, 9);
  Place::EnterHouse(house);
  const auto problems = static_cast<int>(house->problemAreas.size());
  ASSERT_GT(problems, 0);
  // The result is the number of items finished, here one for each problem area.
  EXPECT_EQ(DebugUtils::ForceFinishProblemAreaItems(*house, Offer::JobCharacteristic::High), problems);
  EXPECT_EQ(HouseCondition::Of(*house).problemAreas, 0);
  EXPECT_GT(house->investment, 0);
  DebugUtils::ForceFinishNeedsImprovementItems(*house, Offer::JobCharacteristic::High);
  EXPECT_EQ(HouseCondition::Of(*house).openImprovements, 0);
  EXPECT_GT(DebugUtils::ForceFinishStagingItems(*house, "SAV02"), 0);
  // A second call finds nothing left to stage and returns 0.
  EXPECT_EQ(DebugUtils::ForceFinishStagingItems(*house, "SAV02"), 0);
}

TEST(DebugUtilsTest, RoomsMoveUpWhenOthersAreDeleted) {
  HouseDataInstance house;
  house.problemAreas = {{6, 0, 1, 0}, {3, 0, 1, 0}, {5, 0, 1, 0}};
  house.workers = {std::make_shared<RenovationInProgress>()};
  house.workers[0]->room = 2;
  house.workers[0]->deadline = 7;
  // Rooms 2 and 5 are deleted. The first number of a problem area is its room: 6 has two deleted
  // rooms before it and becomes 4, 3 has one and becomes 2, and the area in 5 goes away. The
  // worker in room 2 stays in the list, but his deadline is cleared.
  DebugUtils::FixShiftedRoomIndices(house, {2, 5});
  EXPECT_EQ(house.problemAreas, (std::vector<Vector4>{{4, 0, 1, 0}, {2, 0, 1, 0}}));
  EXPECT_EQ(house.workers[0]->deadline, 0u);
}

}  // namespace
}  // namespace casmora
