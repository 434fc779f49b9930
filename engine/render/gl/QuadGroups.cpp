#include "engine/render/gl/QuadGroups.h"

#include <algorithm>
#include <cmath>

namespace engine::gl {
namespace {

// So many groups are looked back over for one that a batch could join.
constexpr size_t kLookBack = 24;

struct Extent {
  float left = INFINITY, bottom = INFINITY, right = -INFINITY, top = -INFINITY;

  void Include(const Vector3& p) {
    left = std::min(left, p.x);
    right = std::max(right, p.x);
    bottom = std::min(bottom, p.y);
    top = std::max(top, p.y);
  }
  Rect AsRect() const { return {left, bottom, right - left, top - bottom}; }
};

Extent Of(const Quad& quad) {
  Extent extent;
  for (const QuadCorner& corner : quad.corners) extent.Include(corner.position);
  return extent;
}

QuadCorner Between(const QuadCorner& a, const QuadCorner& b, float t) {
  return {Lerp(a.position, b.position, t), a.uv + (b.uv - a.uv) * t, Lerp(a.color, b.color, t)};
}

// Keeps the part of a polygon on one side of a line along an axis.
template <typename Distance>
void Cut(std::vector<QuadCorner>& corners, Distance inside) {
  std::vector<QuadCorner> kept;
  for (size_t i = 0; i < corners.size(); ++i) {
    const QuadCorner &from = corners[i], &to = corners[(i + 1) % corners.size()];
    float a = inside(from.position), b = inside(to.position);
    if (a >= 0) kept.push_back(from);
    if ((a >= 0) != (b >= 0)) kept.push_back(Between(from, to, a / (a - b)));
  }
  corners = std::move(kept);
}

std::array<uint8_t, 4> Bytes(const Color& c) {
  auto byte = [](float value) { return static_cast<uint8_t>(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
  return {byte(c.r), byte(c.g), byte(c.b), byte(c.a)};
}

}  // namespace

void AddClipped(const Quad& quad, const Rect& clip, std::vector<Quad>& clipped) {
  Extent extent = Of(quad);
  if (extent.right <= clip.x || extent.left >= clip.Right() || extent.top <= clip.y ||
      extent.bottom >= clip.Top()) {
    return;
  }
  if (extent.left >= clip.x && extent.right <= clip.Right() && extent.bottom >= clip.y &&
      extent.top <= clip.Top()) {
    clipped.push_back(quad);
    return;
  }
  std::vector<QuadCorner> corners(std::begin(quad.corners), std::end(quad.corners));
  Cut(corners, [&](const Vector3& p) { return p.x - clip.x; });
  Cut(corners, [&](const Vector3& p) { return clip.Right() - p.x; });
  Cut(corners, [&](const Vector3& p) { return p.y - clip.y; });
  Cut(corners, [&](const Vector3& p) { return clip.Top() - p.y; });
  for (size_t i = 1; i + 1 < corners.size(); i += 2) {
    clipped.push_back(
        {{corners[0], corners[i], corners[i + 1], corners[std::min(i + 2, corners.size() - 1)]}});
  }
}

void QuadGroups::Fill(const std::vector<QuadBatch>& batches, Order order) {
  used_ = 0;
  openMasks_ = 0;
  std::vector<Quad> clipped;
  for (const QuadBatch& batch : batches) {
    const std::vector<Quad>* quads = &batch.quads;
    if (batch.clip) {
      clipped.clear();
      for (const Quad& quad : batch.quads) AddClipped(quad, *batch.clip, clipped);
      quads = &clipped;
    }
    if (quads->empty() && batch.mask == QuadBatch::Mask::None) continue;
    Extent extent;
    for (const Quad& quad : *quads) {
      for (const QuadCorner& corner : quad.corners) extent.Include(corner.position);
    }
    QuadGroup& group = GroupFor(batch, extent.AsRect(), order);
    Color tint = batch.material ? batch.material->GetColor("_Color") : Color::White();
    for (const Quad& quad : *quads) {
      for (const QuadCorner& corner : quad.corners) {
        group.vertices.push_back({corner.position, corner.uv, Bytes(corner.color * tint)});
      }
    }
  }
}

QuadGroup& QuadGroups::GroupFor(const QuadBatch& batch, const Rect& covered, Order order) {
  bool isMask = batch.mask != QuadBatch::Mask::None;
  bool masked = openMasks_ > 0;
  size_t oldest =
      order == Order::Strict ? std::max<size_t>(used_, 1) - 1 : used_ - std::min(used_, kLookBack);
  for (size_t i = used_; !isMask && i-- > oldest;) {
    QuadGroup& group = groups_[i];
    if (group.mask != QuadBatch::Mask::None) break;
    if (group.texture == batch.texture && group.material == batch.material && group.masked == masked &&
        group.maskDepth == batch.maskDepth) {
      group.covered.push_back(covered);
      return group;
    }
    bool covers = std::any_of(group.covered.begin(), group.covered.end(),
                              [&](const Rect& rect) { return rect.Overlaps(covered); });
    if (covers) break;  // it would come out below what it has to cover
  }
  if (used_ == groups_.size()) groups_.emplace_back();
  QuadGroup& group = groups_[used_++];
  group.texture = batch.texture;
  group.material = batch.material;
  group.masked = masked;
  group.mask = batch.mask;
  group.vertices.clear();
  group.covered.assign(1, covered);
  // A shape is cut out of the shapes around it.
  if (batch.mask == QuadBatch::Mask::Push) group.maskDepth = openMasks_++;
  if (batch.mask == QuadBatch::Mask::Pop) group.maskDepth = openMasks_--;
  if (!isMask) group.maskDepth = batch.maskDepth;
  return group;
}

size_t QuadGroups::VertexCount() const {
  size_t count = 0;
  for (const QuadGroup& group : *this) count += group.vertices.size();
  return count;
}

}  // namespace engine::gl
