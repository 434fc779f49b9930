/*
 * Checks that debugging counts as active only while a developer build has its panel switched on;
 * in a player's build the panel changes nothing.
 */
#include "core/GetProfileCurrency.h"

#include <gtest/gtest.h>

#include <utility>

#include "engine/platform/Device.h"

namespace casmora {
namespace {

TEST(GetProfileCurrencyTest, OnlyDeveloperBuildsHaveThePanel) {
  for (bool isDebugBuild : {false, true}) {
    // Keeps the old value, because the flag outlives this test.
    bool before = std::exchange(Device::Facts().isDebugBuild, isDebugBuild);
    Object* panel = Object::Create("Panel");
    panel->Add<GetProfileCurrency>();
    EXPECT_EQ(DebugUtils::IsDebugActive(), isDebugBuild);
    if (isDebugBuild) panel->SetActive(false);
    EXPECT_FALSE(DebugUtils::IsDebugActive());
    World::Clear();
    Device::Facts().isDebugBuild = before;
  }
}

}  // namespace
}  // namespace casmora
