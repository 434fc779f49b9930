#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/render/Quads.h"

namespace engine::gl {

struct QuadVertex {
  Vector3 position;
  Vector2 uv;
  std::array<uint8_t, 4> color;
};

// Quads that one call can draw.
struct QuadGroup {
  TexturePtr texture;
  MaterialPtr material;
  int maskDepth = 0;
  bool masked = false;  // drawn while a mask is open
  QuadBatch::Mask mask = QuadBatch::Mask::None;
  std::vector<QuadVertex> vertices;  // four each
};

// Clips quads, and puts neighbours together that look alike.
class QuadGroups {
 public:
  void Fill(const std::vector<QuadBatch>& batches);
  const QuadGroup* begin() const { return groups_.data(); }
  const QuadGroup* end() const { return groups_.data() + used_; }
  size_t VertexCount() const;

 private:
  QuadGroup& GroupFor(const QuadBatch& batch);

  std::vector<QuadGroup> groups_;  // kept with their memory from frame to frame
  size_t used_ = 0;
  int openMasks_ = 0;
};

}  // namespace engine::gl
