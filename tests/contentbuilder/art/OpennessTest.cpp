/*
 * Checks the light that FindOpenness leaves in a shape as the length of each corner's normal: 1 in
 * the open and less near the ground or other solids.
 */
#include "contentbuilder/art/shapes/Openness.h"

#include <gtest/gtest.h>

namespace content {
namespace {

float LightAt(const Shape& shape, const Vector3& position, const Vector3& normal) {
  // Looks in the first part only. A box has several corners at one position, so the direction of
  // the normal must match too.
  for (const Vertex& corner : shape.parts[0].corners)
    if ((corner.position - position).Length() < 1e-4f && corner.normal.Normalized().Dot(normal) > 0.99f)
      return corner.normal.Length();
  ADD_FAILURE() << "no such corner";
  return 0;
}

TEST(OpennessTest, IsDarkNearTheGroundAndBesideOtherThings) {
  Shape shape;
  shape.Of("#FFFFFF");
  shape.Box({0, 0, 0}, {1, 1, 1});
  // Leaves a gap of 0.1 beside the first box and rises above it, so the faces in the gap get less
  // light than the one on the open side.
  shape.Box({1.1f, 0, 0}, {1.6f, 1.2f, 1});
  FindOpenness(shape);

  const Vector3 up{0, 1, 0}, left{-1, 0, 0}, right{1, 0, 0};
  EXPECT_FLOAT_EQ(LightAt(shape, {0, 1, 0}, up), 1);
  EXPECT_GT(LightAt(shape, {0, 1, 0}, left), LightAt(shape, {0, 0, 0}, left));
  EXPECT_GT(LightAt(shape, {0, 1, 0}, left), LightAt(shape, {1, 1, 0}, right));
}

}  // namespace
}  // namespace content
