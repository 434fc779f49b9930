/*
 * Splits a part of a mesh into groups of neighbouring triangles, each with its bounds. Wide
 * triangles go to the end of the part as one piece of their own, and the rest is halved again and
 * again until the groups are small. Only indices move, and only within the part, so vertices and
 * other parts stay as they are. A piece is recorded once the order in its range is final.
 */
#include "engine/render/MeshPieces.h"

#include <algorithm>
#include <numeric>

namespace engine {
namespace {

constexpr uint32_t kMany = 1000, kPiece = 256;  // triangles

constexpr float kWide = 0.125f;  // of the whole

class Pieces {
 public:
  Pieces(std::span<const Vertex> vertices, std::span<uint32_t> indices)
      : vertices_(vertices), indices_(indices) {}

  // Those that reach across many others would widen their pieces. They stay last: most lie below the rest.
  std::vector<MeshPiece> Of(const Mesh::Part& part) {
    // With a part 80 units long, triangles of 10 units or more count as wide.
    const float wide = kWide * LongestSide(Around(part));
    std::vector<uint32_t> order = Order(part);
    // Returns the range of those that failed the test, the wide ones. Being stable, it keeps the
    // drawing order within both groups.
    const auto large = std::ranges::stable_partition(order, [&](uint32_t triangle) {
      return LongestSide(Around({part.first + triangle * 3, 3})) < wide;
    });
    const auto small = part.count - static_cast<uint32_t>(large.size()) * 3;
    Arrange(part, order);
    // Around reads the first index, so an empty range must not get there.
    if (small > 0) Divide({part.first, small});
    if (!large.empty()) Add({part.first + small, part.count - small});
    return std::move(pieces_);
  }

 private:
  // Across the longest side, until pieces are small enough. Within them the order stays: what lies above is
  // drawn first.
  void Divide(const Mesh::Part& part) {
    // 1001 triangles become 500 and 501, then 250, 250, 250 and 251: four pieces.
    const uint32_t triangles = part.count / 3, half = triangles / 2;
    if (triangles <= kPiece) return Add(part);
    const Vector3 size = Around(part).Size();
    const auto axis = size.x >= std::max(size.y, size.z) ? &Vector3::x
                      : size.y >= size.z                 ? &Vector3::y
                                                         : &Vector3::z;
    std::vector<uint32_t> order = Order(part);
    const auto middle = order.begin() + half;
    // The sum of the three corners is three times the middle of the triangle, which sorts just as
    // well without a division.
    std::ranges::nth_element(order, middle, {}, [&](uint32_t triangle) {
      const uint32_t* t = &indices_[part.first + size_t{triangle} * 3];
      return At(t[0]).*axis + At(t[1]).*axis + At(t[2]).*axis;
    });
    // The split leaves each half in disorder. Sorting by triangle number brings back the order in
    // which they were drawn.
    std::sort(order.begin(), middle);
    std::sort(middle, order.end());
    Arrange(part, order);
    Divide({part.first, half * 3});
    Divide({part.first + half * 3, part.count - half * 3});
  }

  const Vector3& At(uint32_t index) const { return vertices_[index].position; }
  static float LongestSide(const Bounds& bounds) {
    const Vector3 size = bounds.Size();
    return std::max({size.x, size.y, size.z});
  }
  static std::vector<uint32_t> Order(const Mesh::Part& part) {
    std::vector<uint32_t> order(part.count / 3);
    std::iota(order.begin(), order.end(), 0u);
    return order;
  }
  Bounds Around(const Mesh::Part& part) const {
    const std::span<const uint32_t> own = indices_.subspan(part.first, part.count);
    // Starts at a corner rather than at the origin, which would otherwise widen the bounds.
    Bounds bounds{At(own[0]), At(own[0])};
    for (const uint32_t index : own) bounds.Include(At(index));
    return bounds;
  }
  void Add(const Mesh::Part& part) { pieces_.push_back({part, Around(part)}); }
  void Arrange(const Mesh::Part& part, const std::vector<uint32_t>& order) {
    const std::span<uint32_t> own = indices_.subspan(part.first, part.count);
    // The order names places from before the move, so it has to read from a copy while the range
    // is overwritten.
    const std::vector<uint32_t> before(own.begin(), own.end());
    for (size_t i = 0; i < order.size(); ++i) std::copy_n(&before[size_t{order[i]} * 3], 3, &own[i * 3]);
  }

  std::span<const Vertex> vertices_;
  std::span<uint32_t> indices_;
  std::vector<MeshPiece> pieces_;
};

}  // namespace

std::vector<MeshPiece> DivideIntoPieces(std::span<const Vertex> vertices, std::span<uint32_t> indices,
                                        const Mesh::Part& part) {
  if (part.count <= kMany * 3 || part.count % 3 != 0) return {};
  return Pieces(vertices, indices).Of(part);
}

}  // namespace engine
