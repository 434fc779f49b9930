#include "engine/render/MeshPieces.h"

#include <algorithm>
#include <numeric>

namespace engine {
namespace {

constexpr uint32_t kMany = 1000, kPiece = 256;  // triangles

// Across the longest side, until pieces are small enough.
void Divide(std::span<const Vertex> vertices, std::span<uint32_t> indices, const Mesh::Part& part,
            std::vector<MeshPiece>& pieces) {
  auto corner = [&](uint32_t index) { return vertices[index].position; };
  const std::span<uint32_t> own = indices.subspan(part.first, part.count);
  Bounds bounds{corner(own[0]), corner(own[0])};
  for (const uint32_t index : own) bounds.Include(corner(index));
  const uint32_t triangles = part.count / 3;
  if (triangles <= kPiece) {
    pieces.push_back({part, bounds});
    return;
  }
  const Vector3 size = bounds.Size();
  const auto axis = size.x >= std::max(size.y, size.z) ? &Vector3::x
                    : size.y >= size.z                 ? &Vector3::y
                                                       : &Vector3::z;
  std::vector<uint32_t> order(triangles);
  std::iota(order.begin(), order.end(), 0u);
  const uint32_t half = triangles / 2;
  std::ranges::nth_element(order, order.begin() + half, {}, [&](uint32_t triangle) {
    const uint32_t* t = &own[size_t{triangle} * 3];
    return corner(t[0]).*axis + corner(t[1]).*axis + corner(t[2]).*axis;
  });
  const std::vector<uint32_t> before(own.begin(), own.end());
  for (size_t i = 0; i < order.size(); ++i) std::copy_n(&before[size_t{order[i]} * 3], 3, &own[i * 3]);
  Divide(vertices, indices, {part.first, half * 3}, pieces);
  Divide(vertices, indices, {part.first + half * 3, part.count - half * 3}, pieces);
}

}  // namespace

std::vector<MeshPiece> DivideIntoPieces(std::span<const Vertex> vertices, std::span<uint32_t> indices,
                                        const Mesh::Part& part) {
  std::vector<MeshPiece> pieces;
  if (part.count > kMany * 3 && part.count % 3 == 0) Divide(vertices, indices, part, pieces);
  return pieces;
}

}  // namespace engine
