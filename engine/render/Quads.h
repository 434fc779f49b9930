// What the UI, particles and text hand to the renderer: textured quads in drawing order.
#pragma once
#include <optional>
#include <vector>

#include "engine/base/Math.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"

namespace engine {

struct QuadCorner {
  Vector3 position;
  Vector2 uv;
  Color color;
};

// Lower left, upper left, upper right, lower right.
struct Quad {
  QuadCorner corners[4];
};

// Quads that share everything but their corners. Neighbours that agree become one call.
struct QuadBatch {
  TexturePtr texture;        // null: plain colour
  MaterialPtr material;      // null: the standard UI look
  std::optional<Rect> clip;  // in the space of the corners
  int maskDepth = 0;         // inside of so many shapes; 0 for none
  // The quads' shape opens or closes a mask. Both take the same quads.
  enum class Mask { None, Push, Pop };
  Mask mask = Mask::None;
  std::vector<Quad> quads;
};

// What is left of a quad inside of a rectangle: none, one or several quads.
void AddClipped(const Quad& quad, const Rect& clip, std::vector<Quad>& clipped);

// Draws in order, without depth test, through a view-projection matrix.
void DrawQuads(const std::vector<QuadBatch>& batches, const Matrix& viewProjection);

}  // namespace engine
