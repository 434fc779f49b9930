/*
 * Draws people in several poses and checks by the bounds and corners of the shapes that feet meet
 * the ground, hands reach their places and costumes rise above the heads they cover.
 */
#include "contentbuilder/art/people/Townspeople.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace content {
namespace {

float WayTo(const Shape& shape, const Vector3& place) {
  // A shape without corners keeps this 9 and so fails the bounds of 0.14 below.
  float way = 9;
  for (const Part& part : shape.parts)
    for (const Vertex& corner : part.corners) way = std::min(way, (corner.position - place).Length());
  return way;
}

// Whatever people hold is drawn where their hands are said to be.
TEST(TownspeopleTest, StandOnTheGroundAndReachWhatTheyHold) {
  const Vector3 left{-0.3f, 0.7f, 0.4f}, right{0.4f, 1, 0.1f};
  for (people::Who who : {people::Who::Roofer, people::Who::Girl, people::Who::Grandfather}) {
    const Shape leaning = people::DrawPerson(who, {.left = left, .right = right, .lean = 10});
    EXPECT_NEAR(leaning.Extent().min.y, 0, 0.03f);
    EXPECT_LT(WayTo(leaning, left), 0.14f);
    EXPECT_LT(WayTo(leaning, right), 0.14f);
  }
}

// The game turns legs about their hips.
TEST(TownspeopleTest, LegsReachFromTheHipToTheGround) {
  // A leg is drawn around its hip at y = 0, so its lowest corner must lie the hip's height below
  // it, and the sum must come to 0.
  for (people::Who who : {people::Who::Roofer, people::Who::Girl})
    for (people::Seen seen : {people::Seen::FromAfar, people::Seen::CloseUp, people::Seen::FromNear})
      EXPECT_NEAR(people::DrawLeg(who, seen).Extent().min.y + people::HipOf(who).y, 0, 0.03f);
}

TEST(TownspeopleTest, CostumesHideHatsAndBuns) {
  for (people::Who who : {people::Who::Shopper, people::Who::Neighbour, people::Who::Gardener,
                          people::Who::Baker, people::Who::LittleSister})
    EXPECT_GT(people::DrawCostume(who, {}).Extent().max.y, people::DrawPerson(who, {}).Extent().max.y);
}

}  // namespace
}  // namespace content
