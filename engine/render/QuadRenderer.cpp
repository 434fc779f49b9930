/*
 * Turns a rectangle centred on its object's origin into one world-space quad in a batch of its
 * own. The texture points go through unchanged, so exchanging them mirrors or turns the picture.
 */
#include "engine/render/QuadRenderer.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Transform.h"

namespace engine {

DESCRIBE(QuadRenderer) {
  Field("size", &QuadRenderer::size);
  Field("color", &QuadRenderer::color);
  Field("material", &QuadRenderer::material);
  Field("lowerLeft", &QuadRenderer::lowerLeft);
  Field("lowerRight", &QuadRenderer::lowerRight);
  Field("upperLeft", &QuadRenderer::upperLeft);
  Field("upperRight", &QuadRenderer::upperRight);
}

Bounds QuadRenderer::LocalBounds() const {
  return {Vector3(size * -0.5f), Vector3(size * 0.5f)};
}

void QuadRenderer::AddQuads(const Camera&, std::vector<QuadBatch>& batches) const {
  const Matrix& placement = GetTransform()->LocalToWorld();
  // Corners are fractions of size: with size 2 by 1, (-0.5, 0.5) is (-1, 0.5) before the object's
  // placement.
  auto at = [&](float x, float y, Vector2 uv) {
    return QuadCorner{TransformPoint(placement, Vector3(size * Vector2{x, y})), uv, color};
  };
  // The order is the one Quad asks for, not that of the fields.
  batches.push_back({.material = material,
                     .quads = {{{at(-0.5f, -0.5f, lowerLeft), at(-0.5f, 0.5f, upperLeft),
                                 at(0.5f, 0.5f, upperRight), at(0.5f, -0.5f, lowerRight)}}}});
}

}  // namespace engine
