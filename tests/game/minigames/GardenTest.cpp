/*
 * Tests the garden game by simulation, in steps of a tenth of a second. Gardener plays whole
 * levels by a simple rule, and only the pause between his touches decides whether he wins, which
 * shows that the levels can be won but not without effort. PlantTest follows single plants
 * instead: it waits for one to come up, touches it, and lets time pass to see what becomes of it.
 */
#include <gtest/gtest.h>

#include "minigames/landscaping/GardenPlot.h"

namespace casmora {
namespace {

constexpr int kGames = 10'000;
constexpr float kStep = 0.1f;

// Does what is most urgent, as often as his hands allow.
class Gardener {
 public:
  Gardener(float secondsPerTouch, uint64_t seed) : random_(seed), pause_(secondsPerTouch) {}

  // The seconds that were left; below 0 when it is lost.
  float Play(int level) {
    garden_.Start(level);
    float left = static_cast<float>(GardenPlot::LevelAt(level).seconds), next = 0;
    for (; left > 0 && !garden_.IsWon(); left -= kStep) {
      garden_.Advance(kStep);
      // The pause starts only after a touch that worked. When there was nothing to do, he looks
      // again at the very next step.
      if ((next -= kStep) > 0) continue;
      if (Touch()) next = pause_;
    }
    return garden_.IsWon() ? left : -1;
  }

 private:
  bool Touch() {
    int best = -1, urgency = 0;
    for (int slot = 0; slot < GardenPlot::kSlots; ++slot) {
      if (!garden_.At(slot)) continue;
      // Urgency 0 never beats the starting value, so such plants are left alone. Among equals the
      // first slot wins.
      if (const int now = UrgencyOf(*garden_.At(slot)); now > urgency) {
        best = slot;
        urgency = now;
      }
    }
    if (best < 0) return false;
    const GardenPlot::Plant& plant = *garden_.At(best);
    return plant.type == PlantType::Weed || plant.hasFruit ? garden_.SwipeUp(best) : garden_.Tap(best);
  }

  static int UrgencyOf(const GardenPlot::Plant& plant) {
    // Large weeds come before everything, then ripe fruit, thirsty sprouts and small weeds.
    // Watered plants rank at 0, because more water would harm them.
    if (plant.type == PlantType::Weed) return plant.size > 1 ? 5 : 2;
    if (plant.hasFruit) return 4;
    if (plant.isWatered) return 0;
    if (plant.type == PlantType::FlowerSprout || plant.type == PlantType::TreeSprout) return 3;
    return plant.type == PlantType::Flower || plant.type == PlantType::Tree ? 0 : 1;
  }

  // Has to stay above garden_, which is built from it; members are initialized in the order of
  // their declaration.
  engine::Random random_;
  GardenPlot garden_{random_};
  float pause_;
};

TEST(GardenTest, IsWonByQuickHandsAndLostByLazyOnes) {
  for (int level = 1; level <= GardenPlot::kLastLevel; ++level) {
    // The 10,000 games are shared out evenly among the levels, and both gardeners get the same
    // seeds.
    for (uint64_t seed = 1; seed <= kGames / GardenPlot::kLastLevel; ++seed) {
      ASSERT_GT(Gardener(0.7f, seed).Play(level), 0) << level << " with " << seed;
      ASSERT_LT(Gardener(8, seed).Play(level), 0) << level << " with " << seed;
    }
  }
}

class PlantTest : public testing::Test {
 protected:
  // The first place with such a plant, once there is one.
  int Await(PlantType type, int size = 1) {
    // Looks before it lets time pass, so a plant that is there already is found at once. It gives
    // up after 600 steps, about 60 seconds, with a failure and slot 0.
    for (int i = 0; i < 600; ++i) {
      for (int slot = 0; slot < GardenPlot::kSlots; ++slot)
        if (garden_.At(slot) && garden_.At(slot)->type == type && garden_.At(slot)->size >= size) return slot;
      garden_.Advance(kStep);
    }
    ADD_FAILURE() << "none came up";
    return 0;
  }
  // With pullsWeeds each weed is swiped after every step, so that none grows large during a long
  // wait.
  void Pass(float seconds, bool pullsWeeds = false) {
    for (; seconds > 0; seconds -= kStep) {
      garden_.Advance(kStep);
      for (int slot = 0; slot < GardenPlot::kSlots && pullsWeeds; ++slot)
        if (garden_.At(slot) && garden_.At(slot)->type == PlantType::Weed) garden_.SwipeUp(slot);
    }
  }

  engine::Random random_{7};
  GardenPlot garden_{random_};
};

TEST_F(PlantTest, WateredSproutsBlossomAndTooMuchWaterKillsThem) {
  garden_.Start(1);
  const int slot = Await(PlantType::FlowerSprout);
  EXPECT_TRUE(garden_.Tap(slot));
  EXPECT_FALSE(garden_.Tap(slot)) << "a double tap is one";
  Pass(3.2f);
  ASSERT_EQ(garden_.At(slot)->type, PlantType::Flower);
  EXPECT_EQ(garden_.Flowers(), 1);
  garden_.Tap(slot);
  Pass(3.2f);
  EXPECT_TRUE(garden_.At(slot)->isWaterLogged);
  garden_.Tap(slot);
  Pass(3.2f);
  // The slot may be empty by now or hold another plant; it just can't be the flower any more.
  EXPECT_FALSE(garden_.At(slot) && garden_.At(slot)->type == PlantType::Flower);
  EXPECT_EQ(garden_.Flowers(), 0);
}

TEST_F(PlantTest, TreesBearFruitAgainAndAgain) {
  garden_.Start(5);
  const int slot = Await(PlantType::TreeSprout);
  EXPECT_EQ(slot / GardenPlot::kColumns, 1) << "in their own row";
  // A tree sprout needs two waterings with time in between, where a flower sprout needs one.
  for (int i = 0; i < 2; ++i) {
    garden_.Tap(slot);
    Pass(3.2f, true);
  }
  ASSERT_EQ(garden_.At(slot)->type, PlantType::Tree);
  garden_.Tap(slot);  // no fruit yet: it comes after the water
  Pass(14, true);
  for (int fruits = 1; fruits <= 2; ++fruits) {
    ASSERT_TRUE(garden_.At(slot)->hasFruit);
    garden_.SwipeUp(slot);
    EXPECT_EQ(garden_.Fruits(), fruits);
    EXPECT_FALSE(garden_.SwipeUp(slot)) << "a second swipe at once would pull the tree";
    Pass(4.8f, true);
  }
}

TEST_F(PlantTest, WeedsAreTrimmedBeforeTheyCanBePulled) {
  garden_.Start(1);
  // A swipe takes a weed of size 3 down to 2, and only the next one removes it. The half second
  // between them keeps the second swipe from being ignored as a repeat.
  const int slot = Await(PlantType::Weed, 3);
  garden_.SwipeUp(slot);
  ASSERT_TRUE(garden_.At(slot));
  EXPECT_EQ(garden_.At(slot)->size, 2);
  Pass(0.5f);
  garden_.SwipeUp(slot);
  EXPECT_FALSE(garden_.At(slot));
}

}  // namespace
}  // namespace casmora
