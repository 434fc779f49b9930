#pragma once
#include "engine/render/Drawable.h"

namespace engine {

// A line through points, always as wide as it is seen from the camera.
class LineRenderer : public QuadDrawable {
 public:
  std::vector<Vector3> points;        // in the space of its object
  float width = 0.1f, endWidth = -1;  // in units; below 0: as wide as the start
  Color color;
  Color endColor{0, 0, 0, -1};  // alpha below 0: as the start
  bool closed = false;
  TexturePtr texture;  // along the line
  MaterialPtr material;

  Bounds LocalBounds() const override;
  void AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const override;
};

}  // namespace engine
