#pragma once
#include <array>

#include "engine/render/Drawable.h"

namespace engine {

// A rectangle in the world with a texture point for each corner: a tile that shows its part of a picture.
class QuadRenderer : public QuadDrawable {
 public:
  Vector2 size{1, 1};
  Color color;
  MaterialPtr material;  // its "_MainTex" is the picture
  Vector2 lowerLeft{0, 0}, lowerRight{1, 0}, upperLeft{0, 1}, upperRight{1, 1};

  Bounds LocalBounds() const override;
  void AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const override;
};

}  // namespace engine
