/*
 * Checks which indices share the highest multiplier among the keys with a given prefix, and that a
 * prefix without keys throws.
 */
#include "tools/DebugUtils.h"

#include <gtest/gtest.h>

namespace casmora {
namespace {

TEST(DebugUtilsTest, FindsTheBestMultipliers) {
  enum class Buyer { Single, Couple, Family };
  std::map<std::string, float> multipliers = {{"F0", 1.2f}, {"F1", 1.5f}, {"F2", 1.5f}};
  // F1 and F2 tie at 1.5, so both indices are returned.
  EXPECT_EQ(DebugUtils::GetMaxMultiplierIndices<Buyer>(multipliers, "F"), (std::vector{1, 2}));
  EXPECT_THROW(DebugUtils::GetMaxMultiplierIndices<Buyer>(multipliers, "J"), std::out_of_range);
}

}  // namespace
}  // namespace casmora
