/*
 * Keeps enabled boxes in the shared collider list and works out their place and bounds in the
 * world only when somebody asks and the transform, center or size has changed.
 */
#include "engine/physics/BoxCollider.h"

#include <limits>

#include "engine/physics/ColliderList.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Transform.h"

namespace engine {

DESCRIBE(BoxCollider) {
  Field("center", &BoxCollider::center);
  Field("size", &BoxCollider::size);
  Field("isTrigger", &BoxCollider::isTrigger);
}

void BoxCollider::OnEnable() {
  ActiveColliders().push_back(this);
}
void BoxCollider::OnDisable() {
  std::erase(ActiveColliders(), this);
}

void BoxCollider::Refresh() const {
  unsigned version = GetTransform()->Version();
  if (placed_ && version == version_ && placedCenter_ == center && placedSize_ == size) return;
  placed_ = true;
  version_ = version;
  placedCenter_ = center;
  placedSize_ = size;
  place_ = GetTransform()->LocalToWorld() * Placement(center, {}, size);
  constexpr float kFar = std::numeric_limits<float>::max();
  // Starts inside out, so that the first corner sets both ends.
  bounds_ = {{kFar, kFar, kFar}, {-kFar, -kFar, -kFar}};
  for (int corner = 0; corner < 8; ++corner) {
    // The three bits of corner choose the sides: 5 is binary 101 and gives (0.5, -0.5, 0.5).
    auto side = [corner](int bit) { return corner & bit ? 0.5f : -0.5f; };
    bounds_.Include(TransformPoint(place_, {side(1), side(2), side(4)}));
  }
}

const Matrix& BoxCollider::Place() const {
  Refresh();
  return place_;
}

Bounds BoxCollider::WorldBounds() const {
  Refresh();
  return bounds_;
}

}  // namespace engine
