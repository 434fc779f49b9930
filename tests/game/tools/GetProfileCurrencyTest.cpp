/*
 * Checks that debugging counts as active only in a debug build with its panel switched on, and
 * that the best multipliers are found with ties included.
 */
#include "tools/GetProfileCurrency.h"

#include <gtest/gtest.h>

#include <utility>

#include "engine/platform/Device.h"
#include "tools/DebugUtils.h"

namespace casmora {
namespace {

TEST(GetProfileCurrencyTest, OnlyDeveloperBuildsHaveThePanel) {
  for (bool isDebugBuild : {false, true}) {
    // The flag is shared by the whole process, so its old value is kept and put back at the end of
    // each round.
    bool before = std::exchange(Device::Facts().isDebugBuild, isDebugBuild);
    Object* panel = Object::Create("Panel");
    panel->Add<GetProfileCurrency>();
    EXPECT_EQ(DebugUtils::IsDebugActive(), isDebugBuild);
    // In a debug build, hiding the panel is enough to end debugging; in the other build it was off
    // already.
    if (isDebugBuild) panel->SetActive(false);
    EXPECT_FALSE(DebugUtils::IsDebugActive());
    World::Clear();
    Device::Facts().isDebugBuild = before;
  }
}

TEST(DebugUtilsTest, FindsTheBestMultipliers) {
  enum class Buyer { Single, Couple, Family };
  std::map<std::string, float> multipliers = {{"F0", 1.2f}, {"F1", 1.5f}, {"F2", 1.5f}};
  EXPECT_EQ(DebugUtils::GetMaxMultiplierIndices<Buyer>(multipliers, "F"), (std::vector{1, 2}));
  EXPECT_THROW(DebugUtils::GetMaxMultiplierIndices<Buyer>(multipliers, "J"), std::out_of_range);
}

}  // namespace
}  // namespace casmora
