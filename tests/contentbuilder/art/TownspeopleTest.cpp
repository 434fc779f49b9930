#include "contentbuilder/art/Townspeople.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace content {
namespace {

float WayTo(const Shape& shape, const Vector3& place) {
  float way = 9;
  for (const Part& part : shape.parts)
    for (const Vertex& corner : part.corners) way = std::min(way, (corner.position - place).Length());
  return way;
}

// Whatever people hold is drawn where their hands are said to be.
TEST(TownspeopleTest, StandOnTheGroundAndReachWhatTheyHold) {
  const Vector3 left{-0.3f, 0.7f, 0.4f}, right{0.4f, 1, 0.1f};
  for (Who who : {Who::Roofer, Who::Girl, Who::Grandfather}) {
    const Shape leaning = DrawPerson(who, {.left = left, .right = right, .lean = 10});
    EXPECT_NEAR(leaning.Extent().min.y, 0, 0.03f);
    EXPECT_LT(WayTo(leaning, left), 0.14f);
    EXPECT_LT(WayTo(leaning, right), 0.14f);
  }
}

// The game turns legs about their hips.
TEST(TownspeopleTest, LegsReachFromTheHipToTheGround) {
  for (Who who : {Who::Roofer, Who::Girl})
    for (Seen seen : {Seen::FromAfar, Seen::CloseUp, Seen::FromNear})
      EXPECT_NEAR(DrawLeg(who, seen).Extent().min.y + HipOf(who).y, 0, 0.03f);
}

TEST(TownspeopleTest, CostumesHideHatsAndBuns) {
  for (Who who : {Who::Shopper, Who::Neighbour, Who::Gardener, Who::Baker, Who::LittleSister})
    EXPECT_GT(DrawCostume(who, {}).Extent().max.y, DrawPerson(who, {}).Extent().max.y);
}

}  // namespace
}  // namespace content
