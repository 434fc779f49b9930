/*
 * Cuts quads to an upright rectangle in the space of their corners. A quad wholly inside is passed
 * on untouched; another goes as a polygon through four cuts, one for each side, and the rest is
 * split into quads again. Depth is carried along but takes no part in the test.
 */
#include "engine/render/Quads.h"

#include <algorithm>

namespace engine {
namespace {

QuadCorner Between(const QuadCorner& a, const QuadCorner& b, float t) {
  return {Lerp(a.position, b.position, t), a.uv + (b.uv - a.uv) * t, Lerp(a.color, b.color, t)};
}

// Keeps the part of a polygon where a distance is not below 0.
template <typename Distance>
void Cut(std::vector<QuadCorner>& corners, Distance distance) {
  std::vector<QuadCorner> kept;
  for (size_t i = 0; i < corners.size(); ++i) {
    const QuadCorner &from = corners[i], &to = corners[(i + 1) % corners.size()];
    float a = distance(from.position), b = distance(to.position);
    if (a >= 0) kept.push_back(from);
    // The signs differ here, so a - b is not 0: a = 3 and b = -1 put the new corner 3/4 of the way
    // along.
    if ((a >= 0) != (b >= 0)) kept.push_back(Between(from, to, a / (a - b)));
  }
  corners = std::move(kept);
}

}  // namespace

void AddClipped(const Quad& quad, const Rect& clip, std::vector<Quad>& clipped) {
  auto isInside = [&](const QuadCorner& corner) {
    const Vector3& p = corner.position;
    return p.x >= clip.x && p.x <= clip.Right() && p.y >= clip.y && p.y <= clip.Top();
  };
  if (std::all_of(std::begin(quad.corners), std::end(quad.corners), isInside)) {
    clipped.push_back(quad);
    return;
  }
  std::vector<QuadCorner> corners(std::begin(quad.corners), std::end(quad.corners));
  Cut(corners, [&](const Vector3& p) { return p.x - clip.x; });
  Cut(corners, [&](const Vector3& p) { return clip.Right() - p.x; });
  Cut(corners, [&](const Vector3& p) { return p.y - clip.y; });
  Cut(corners, [&](const Vector3& p) { return clip.Top() - p.y; });
  // Quads fan out from corner 0. Six corners give 0 1 2 3 and 0 3 4 5; with five the second is 0 3
  // 4 4, a triangle. Fewer than three give nothing.
  for (size_t i = 1; i + 1 < corners.size(); i += 2) {
    const QuadCorner& last = corners[std::min(i + 2, corners.size() - 1)];
    clipped.push_back({{corners[0], corners[i], corners[i + 1], last}});
  }
}

}  // namespace engine
