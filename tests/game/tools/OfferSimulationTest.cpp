#include "tools/OfferSimulation.h"

#include "data/MetaData.h"
#include "selling/OfferMaker.h"
#include "tests/game/renovation/OwnHouse.h"
#include "tools/DebugUtils.h"
#include "tools/ModelHouse.h"

namespace casmora {
namespace {

class OfferSimulationTest : public OwnHouseTest {
 protected:
  static constexpr int kBuyers = 300;

  // Renovated, but nobody has placed furniture of a style.
  HousePtr RenovatedHouse(int neighborhood, int lot) {
    HousePtr house = Market().SetupStartingHouseRenovations(neighborhood, lot);
    The<Place>().EnterHouse(house);
    house->originalPrice = Market().GetPrice(neighborhood, lot);
    FurnishHouse(*house, 1);
    const HouseCondition condition = HouseCondition::Of(*house);
    for (const HouseCondition::Item& item : condition.items)
      if (item.metadata->isStaging) const_cast<Renovation*>(item.renovation)->renovated = false;
    return house;
  }
};

TEST_F(OfferSimulationTest, AgreesWithRealSales) {
  for (int neighborhood : {1, 14, 40}) {
    SCOPED_TRACE(neighborhood);
    const HousePtr house = RenovatedHouse(neighborhood, 9);
    OfferSimulation simulation;
    simulation.mockNeighborhood = BuyerWeights::Of(neighborhood);
    simulation.neighborhoodID = neighborhood;
    simulation.HousePrice = house->originalPrice;
    for (const HouseCondition::Item& item : HouseCondition::Of(*house).items) {
      simulation.renovations.push_back(item.choice);
      // As the window would choose it, where only kind and material are known.
      simulation.renovations.back().abilityID =
          OfferSimulation::AbilityFor(item.choice.renoCapability, item.choice.material);
    }
    ASSERT_GT(simulation.renovations.size(), 10u);

    double real = 0, simulated = 0;
    const OfferMaker buyers(*house);
    for (int i = 0; i < kBuyers; ++i) {
      real += buyers.MakeOffer(1, 2)->offerValue;
      simulation.AddBuyer();
      simulated += simulation.ValueFor(simulation.buyers.back());
    }
    EXPECT_GT(simulated / kBuyers, 1.1 * house->originalPrice);
    EXPECT_NEAR(simulated / real, 1, 0.05);
  }
}

TEST_F(OfferSimulationTest, DevelopersFinishAHouseAtOnce) {
  HousePtr house = Market().SetupStartingHouseRenovations(1, 9);
  The<Place>().EnterHouse(house);
  const auto problems = static_cast<int>(house->problemAreas.size());
  ASSERT_GT(problems, 0);
  EXPECT_EQ(DebugUtils::ForceFinishProblemAreaItems(*house, Offer::JobCharacteristic::High), problems);
  EXPECT_EQ(HouseCondition::Of(*house).problemAreas, 0);
  EXPECT_GT(house->investment, 0);
  DebugUtils::ForceFinishNeedsImprovementItems(*house, Offer::JobCharacteristic::High);
  EXPECT_EQ(HouseCondition::Of(*house).openImprovements, 0);
  EXPECT_GT(DebugUtils::ForceFinishStagingItems(*house, "SAV02"), 0);
  EXPECT_EQ(DebugUtils::ForceFinishStagingItems(*house, "SAV02"), 0);
}

TEST(DebugUtilsTest, RoomsMoveUpWhenOthersAreDeleted) {
  HouseDataInstance house;
  house.problemAreas = {{6, 0, 1, 0}, {3, 0, 1, 0}, {5, 0, 1, 0}};
  house.workers = {std::make_shared<RenovationInProgress>()};
  house.workers[0]->room = 2;
  house.workers[0]->deadline = 7;
  DebugUtils::FixShiftedRoomIndices(house, {2, 5});
  EXPECT_EQ(house.problemAreas, (std::vector<Vector4>{{4, 0, 1, 0}, {2, 0, 1, 0}}));
  EXPECT_EQ(house.workers[0]->deadline, 0u);
}

}  // namespace
}  // namespace casmora
