/*
 * Checks how meshes are divided into pieces, hit by rays and cut at a height. Dividing reorders
 * the index list in place, so the triangles are compared as a sorted set from before and after,
 * and the pieces must then cover that list without gaps. The ray tests measure distance as a
 * multiple of the ray's direction, with infinity for a miss, and the cutting test uses such misses
 * to learn which part is left.
 */
#include "engine/render/MeshPieces.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <cmath>

namespace engine {
namespace {

// Sorts the triangles but not the corners within them, so a changed order of triangles is accepted
// and a turned one isn't. The number of indices must be a multiple of 3.
std::vector<std::array<uint32_t, 3>> Triangles(const std::vector<uint32_t>& indices) {
  std::vector<std::array<uint32_t, 3>> triangles;
  for (size_t i = 0; i < indices.size(); i += 3)
    triangles.push_back({indices[i], indices[i + 1], indices[i + 2]});
  std::ranges::sort(triangles);
  return triangles;
}

TEST(MeshPieces, HoldEachTriangleOfALargeMeshOnce) {
  constexpr uint32_t side = 40;
  std::vector<Vertex> vertices;
  std::vector<uint32_t> indices;
  for (uint32_t i = 0; i < side * side; ++i) {
    const auto x = static_cast<float>(i % side), z = static_cast<float>(i / side);
    const auto first = static_cast<uint32_t>(vertices.size());
    for (const Vector3& at : {Vector3{x, 0, z}, {x, 0, z + 1}, {x + 1, 0, z}})
      vertices.push_back({at, {}, {}});
    for (uint32_t corner = 0; corner < 3; ++corner) indices.push_back(first + corner);
  }
  // The ground below all of it.
  const auto ground = static_cast<uint32_t>(vertices.size());
  for (const Vector3& at : {Vector3{0, -1, 0}, {0, -1, side}, {side, -1, 0}})
    vertices.push_back({at, {}, {}});
  // The big triangle goes first on purpose. If it stayed with the small ones, the first piece
  // would be 40 wide and fail the last check, which wants less than 20.
  indices.insert(indices.begin(), {ground, ground + 1, ground + 2});

  const auto before = Triangles(indices);
  const auto pieces = DivideIntoPieces(vertices, indices, {0, static_cast<uint32_t>(indices.size())});
  EXPECT_EQ(Triangles(indices), before);
  uint32_t next = 0;
  for (const MeshPiece& piece : pieces) {
    // Each piece has to begin where the one before ended.
    EXPECT_EQ(piece.part.first, next);
    next += piece.part.count;
    for (uint32_t i = piece.part.first; i < next; ++i) {
      const Vector3& at = vertices[indices[i]].position;
      EXPECT_TRUE(at.x >= piece.bounds.min.x && at.x <= piece.bounds.max.x);
      EXPECT_TRUE(at.z >= piece.bounds.min.z && at.z <= piece.bounds.max.z);
    }
  }
  EXPECT_EQ(next, indices.size());
  EXPECT_LT(pieces.front().bounds.Size().x, side / 2);
}

TEST(Mesh, MeetsARayAtItsNearestTriangle) {
  std::vector<Vertex> corners;
  for (float z : {5.0f, 3.0f})  // one behind the other
    for (const Vector3& at : {Vector3{0, 0, z}, {0, 2, z}, {2, 0, z}}) corners.push_back({at, {}, {}});
  const Mesh mesh(corners, {0, 1, 2, 3, 4, 5});
  const Vector3 inside{0.5f, 0.5f, 1}, beside{1.5f, 1.5f, 1};
  // From z = 1 a step of 2 meets z = 3 after exactly one step, although the triangle at z = 5
  // comes first in the list.
  EXPECT_FLOAT_EQ(mesh.Meet(inside, {0, 0, 2}), 1);
  EXPECT_TRUE(std::isinf(mesh.Meet(inside, {0, 0, -2}))) << "behind the eye";
  EXPECT_TRUE(std::isinf(mesh.Meet(beside, {0, 0, 2})));
}

TEST(Mesh, IsCutAtAHeight) {
  // A triangle with x + y up to 2. Below the height of 1 remain four corners, (0, 0), (0, 1), (1,
  // 1) and (2, 0), which takes two triangles. The point (1.1, 0.8) is inside, as 1.9 is less than
  // 2.
  const Mesh mesh({{{0, 0, 0}, {}, {}}, {{0, 2, 0}, {}, {}}, {{2, 0, 0}, {}, {}}}, {0, 1, 2});
  for (bool above : {true, false}) {
    const auto part = mesh.CutAt(1, above);
    EXPECT_EQ(std::isinf(part->Meet({0.5f, 1.2f, -1}, {0, 0, 1})), !above);
    EXPECT_EQ(std::isinf(part->Meet({0.5f, 0.8f, -1}, {0, 0, 1})), above);
    EXPECT_EQ(std::isinf(part->Meet({1.1f, 0.8f, -1}, {0, 0, 1})), above);  // in the half next to the edge
  }
}

}  // namespace
}  // namespace engine
