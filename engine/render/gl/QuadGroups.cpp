/*
 * Turns batches of quads into groups of vertices. Fill walks the batches in order, clips them, and
 * lets GroupFor either extend the last group or open another, so the drawing order is kept. Groups
 * beyond used_ are leftovers of earlier fills, kept for their memory; openMasks_ carries the
 * nesting of masks from batch to batch.
 */
#include "engine/render/gl/QuadGroups.h"

#include <algorithm>

namespace engine::gl {
namespace {

std::array<uint8_t, 4> Bytes(const Color& c) {
  auto byte = [](float value) { return static_cast<uint8_t>(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
  return {byte(c.r), byte(c.g), byte(c.b), byte(c.a)};
}

}  // namespace

void QuadGroups::Fill(const std::vector<QuadBatch>& batches) {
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
    // An empty mask still needs its group, or openMasks_ would lose count of a push or a pop.
    if (quads->empty() && batch.mask == QuadBatch::Mask::None) continue;
    QuadGroup& group = GroupFor(batch);
    Color tint = batch.material ? batch.material->GetColor("_Color") : Color::White();
    for (const Quad& quad : *quads) {
      for (const QuadCorner& corner : quad.corners) {
        group.vertices.push_back({corner.position, corner.uv, Bytes(corner.color * tint)});
      }
    }
  }
}

QuadGroup& QuadGroups::GroupFor(const QuadBatch& batch) {
  bool isMask = batch.mask != QuadBatch::Mask::None;
  bool masked = openMasks_ > 0;
  // A mask gets a group of its own, since it changes the stencil that later quads are tested
  // against.
  if (used_ > 0 && !isMask) {
    QuadGroup& last = groups_[used_ - 1];
    if (last.mask == QuadBatch::Mask::None && last.texture == batch.texture &&
        last.material == batch.material && last.masked == masked && last.maskDepth == batch.maskDepth) {
      return last;
    }
  }
  if (used_ == groups_.size()) groups_.emplace_back();
  QuadGroup& group = groups_[used_++];
  group.texture = batch.texture;
  group.material = batch.material;
  group.masked = masked;
  group.mask = batch.mask;
  group.vertices.clear();
  // A shape is cut out of the shapes around it.
  if (batch.mask == QuadBatch::Mask::Push) group.maskDepth = openMasks_++;
  // With no mask open, a push gets depth 0 and leaves one open; its pop gets depth 1 and leaves
  // none.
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
