/*
 * Drawables enter the draw list when enabled and leave it when disabled, which also resets their
 * visibility without raising onLeftView.
 */
#include "engine/render/Drawable.h"

#include <cmath>

#include "engine/render/DrawList.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Transform.h"

namespace engine {

DESCRIBE(Drawable) {
  Field("onCameIntoView", &Drawable::onCameIntoView);
  Field("onLeftView", &Drawable::onLeftView);
}

DESCRIBE(QuadDrawable) {
  Field("order", &QuadDrawable::order);
}

Bounds Drawable::WorldBounds() const {
  return Around(LocalBounds(), GetTransform()->LocalToWorld());
}

void Drawable::OnEnable() {
  DrawList::Add(*this);
}

void Drawable::OnDisable() {
  DrawList::Remove(*this);
  visible_ = false;
}

// Absolute values add up the furthest reach along each axis: half sizes (1, 2, 0) turned by 90
// degrees about z become (2, 1, 0).
Bounds Around(const Bounds& bounds, const Matrix& m) {
  Vector3 center = TransformPoint(m, bounds.Center()), half = bounds.Size() * 0.5f;
  auto reach = [&](int axis) {
    return std::abs(m[0][axis]) * half.x + std::abs(m[1][axis]) * half.y + std::abs(m[2][axis]) * half.z;
  };
  Vector3 around(reach(0), reach(1), reach(2));
  return {center - around, center + around};
}

}  // namespace engine
