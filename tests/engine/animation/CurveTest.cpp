/*
 * Checks that easings run from 0 to 1 and that curves read from JSON pass through their keys.
 */
#include "engine/base/Curve.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include "engine/scene/Describe.h"

namespace engine {
namespace {

TEST(CurveTest, EasingsRunFromStartToEnd) {
  // Step must stay the last easing, or those after it go untested.
  for (int i = 0; i <= static_cast<int>(Easing::Step); ++i) {
    auto easing = static_cast<Easing>(i);
    EXPECT_NEAR(Ease(easing, 0), 0, 1e-4) << EnumName(easing);
    EXPECT_NEAR(Ease(easing, 1), 1, 1e-4) << EnumName(easing);
    EXPECT_EQ(Ease(easing, 2), Ease(easing, 1)) << EnumName(easing);
    for (float t = 0; easing != Easing::Step && t < 1; t += 0.01f) {  // without jumps
      EXPECT_NEAR(Ease(easing, t), Ease(easing, t + 0.01f), 0.2f) << EnumName(easing) << " at " << t;
    }
  }
  EXPECT_GT(Ease(Easing::OutBack, 0.6f), 1.05f);
  EXPECT_LT(Ease(Easing::InBack, 0.4f), -0.05f);
}

TEST(CurveTest, HoldsItsEndsAndPassesItsKeys) {
  // The keys are out of order, and Step belongs to the way into its key: 3 holds until 1, where
  // the value jumps to 5. At 1.5 it is halfway from 5 to -1, which is 2.
  Curve curve = FieldKind<Curve>::Read(Json::parse(R"([[2, -1], [0, 3], [1, 5, "Step"]])"), {nullptr});
  struct Case {
    float time, value;
  } cases[] = {{-1, 3}, {0, 3}, {0.99f, 3}, {1, 5}, {1.5f, 2}, {2, -1}, {9, -1}};
  for (const Case& each : cases) EXPECT_FLOAT_EQ(curve.At(each.time), each.value) << each.time;
  EXPECT_EQ(Curve(std::vector<CurveKey>()).At(1), 0);
  EXPECT_FLOAT_EQ(FieldKind<Curve>::Read("In", {nullptr}).At(0.5f), 0.25f);
  EXPECT_THROW(FieldKind<Curve>::Read(Json::parse("[[1]]"), {nullptr}), std::invalid_argument);
}

}  // namespace
}  // namespace engine
