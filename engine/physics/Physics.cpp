/*
 * Answers ray, box and sphere queries by walking the list of active colliders, and moves Body
 * components that report what they touch. Each query drops colliders on unwanted layers first.
 * Rays and box queries then try the cheap world bounds before building an OrientedBox for the
 * exact test. Rays rest on Cross, which cuts the ray with three pairs of parallel faces; box
 * overlap rests on Touch, which looks for a separating axis. Body::OnFixedUpdate moves its object
 * first and then uses InBox, so contacts belong to the new place.
 */
#include "engine/physics/Physics.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/physics/ColliderList.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Transform.h"

namespace engine {

DESCRIBE(Body) {
  Field("velocity", &Body::velocity);
  Field("drag", &Body::drag);
}

std::vector<BoxCollider*>& ActiveColliders() {
  static std::vector<BoxCollider*> colliders;
  return colliders;
}

namespace {

float Part(const Vector3& v, int axis) {
  return axis == 0 ? v.x : axis == 1 ? v.y : v.z;
}

Vector3 Axis(const Matrix& place, int axis) {
  return {place[axis][0], place[axis][1], place[axis][2]};
}

bool Wanted(const BoxCollider& collider, uint32_t layers) {
  // The shift binds before the &: layer 3 is wanted when bit 3 of the mask, value 8, is set.
  return layers >> collider.Owner()->layer & 1;
}

// The share of a ray at which it enters and leaves a box given by its middle, its axes and their half
// lengths.
struct Crossing {
  float enter, leave;
  int axis;  // through whose face it enters
};

std::optional<Crossing> Cross(const std::array<Vector3, 3>& axes, const Vector3& halves,
                              const Vector3& middle, const Vector3& origin, const Vector3& direction) {
  Crossing crossing{-Physics::kEndless, Physics::kEndless, 0};
  Vector3 toMiddle = middle - origin;
  for (int i = 0; i < 3; ++i) {
    const Vector3& axis = axes[static_cast<size_t>(i)];
    float along = axis.Dot(direction), start = axis.Dot(toMiddle), half = Part(halves, i);
    // A ray parallel to these faces never crosses them: it misses if it runs outside them, and
    // otherwise they set no limit.
    if (std::abs(along) < 1e-9f) {
      if (std::abs(start) > half) return std::nullopt;
      continue;
    }
    // With a middle 5 ahead and a half length of 1, a ray along the axis enters at 4 and leaves at
    // 6. Against the axis the division gives 6 and 4, hence the swap.
    float enter = (start - half) / along, leave = (start + half) / along;
    if (enter > leave) std::swap(enter, leave);
    if (enter > crossing.enter) {
      crossing.enter = enter;
      crossing.axis = i;
    }
    crossing.leave = std::min(crossing.leave, leave);
    // The ray is inside the box only while it is between all three pairs, so the last entry must
    // not come after the first exit.
    if (crossing.enter > crossing.leave) return std::nullopt;
  }
  return crossing;
}

struct OrientedBox {
  std::array<Vector3, 3> axes;
  Vector3 halves, middle;

  explicit OrientedBox(const BoxCollider& collider) {
    const Matrix& place = collider.Place();
    Vector3 lengths(Axis(place, 0).Length(), Axis(place, 1).Length(), Axis(place, 2).Length());
    Transform* transform = collider.GetTransform();
    // Directions come from the transform, not from the matrix columns, because a column of a box
    // with a zero size has no direction.
    axes = {transform->Right(), transform->Up(), transform->Forward()};
    halves = lengths * 0.5f;
    middle = {place[3][0], place[3][1], place[3][2]};
  }

  // Half of its length along a direction.
  float Reach(const Vector3& direction) const {
    return std::abs(axes[0].Dot(direction)) * halves.x + std::abs(axes[1].Dot(direction)) * halves.y +
           std::abs(axes[2].Dot(direction)) * halves.z;
  }
};

// Two boxes are apart when some axis of one of them, or across one of each, separates them.
bool Touch(const OrientedBox& a, const OrientedBox& b) {
  Vector3 between = b.middle - a.middle;
  auto separates = [&](const Vector3& axis) {
    // The axis needs no unit length, since both sides grow with it alike. Parallel edges give a
    // cross product near zero, which says nothing and is skipped. Boxes that just meet count as
    // touching.
    return axis.Dot(axis) > 1e-8f && std::abs(between.Dot(axis)) > a.Reach(axis) + b.Reach(axis);
  };
  for (const Vector3& one : a.axes) {
    if (separates(one)) return false;
    for (const Vector3& other : b.axes) {
      if (separates(one.Cross(other))) return false;
    }
  }
  return std::none_of(b.axes.begin(), b.axes.end(), separates);
}

bool BoundsOverlap(const Bounds& a, const Bounds& b) {
  return a.min.x <= b.max.x && b.min.x <= a.max.x && a.min.y <= b.max.y && b.min.y <= a.max.y &&
         a.min.z <= b.max.z && b.min.z <= a.max.z;
}

bool MayHit(const Bounds& bounds, const Ray& ray, float length) {
  static const std::array<Vector3, 3> kAxes = {Vector3::Right(), Vector3::Up(), Vector3::Forward()};
  // The small margin keeps rounding from dropping a flat box here that the exact test would hit.
  auto crossing = Cross(kAxes, bounds.Size() * 0.5f + Vector3(1e-3f, 1e-3f, 1e-3f), bounds.Center(),
                        ray.origin, ray.direction);
  return crossing && crossing->leave >= 0 && crossing->enter <= length;
}

}  // namespace

namespace Physics {

uint32_t DefaultLayers() {
  static const uint32_t layers = ~Layers::Mask({"NoRay"});
  return layers;
}

std::optional<RayHit> Raycast(const BoxCollider& collider, const Ray& given, float length) {
  // With a unit direction, the shares that Cross returns are distances and can be compared with
  // length.
  Ray ray{given.origin, given.direction.Normalized()};
  if (!MayHit(collider.WorldBounds(), ray, length)) return std::nullopt;
  OrientedBox box(collider);
  auto crossing = Cross(box.axes, box.halves, box.middle, ray.origin, ray.direction);
  // A negative entry means that the ray starts inside the box or past it.
  if (!crossing || crossing->enter < 0 || crossing->enter > length) return std::nullopt;
  Vector3 axis = box.axes[static_cast<size_t>(crossing->axis)];
  // The normal is turned to face the ray's origin.
  return RayHit{ray.At(crossing->enter), axis.Dot(ray.direction) > 0 ? -axis : axis, crossing->enter,
                const_cast<BoxCollider*>(&collider)};
}

std::optional<RayHit> Raycast(const Ray& ray, float length, uint32_t layers) {
  std::optional<RayHit> nearest;
  for (BoxCollider* collider : ActiveColliders()) {
    if (!Wanted(*collider, layers)) continue;
    // Each hit shortens the ray for the boxes that follow, so farther ones mostly fall out at
    // their bounds.
    auto hit = Raycast(*collider, ray, nearest ? nearest->distance : length);
    if (hit && (!nearest || hit->distance < nearest->distance)) nearest = hit;
  }
  return nearest;
}

std::vector<RayHit> RaycastAll(const Ray& ray, float length, uint32_t layers) {
  std::vector<RayHit> hits;
  for (BoxCollider* collider : ActiveColliders()) {
    if (!Wanted(*collider, layers)) continue;
    if (auto hit = Raycast(*collider, ray, length)) hits.push_back(*hit);
  }
  // Stable, so hits at equal distance keep the order of the collider list.
  std::stable_sort(hits.begin(), hits.end(),
                   [](const RayHit& a, const RayHit& b) { return a.distance < b.distance; });
  return hits;
}

std::vector<BoxCollider*> InBox(const BoxCollider& box, uint32_t layers) {
  std::vector<BoxCollider*> found;
  OrientedBox own(box);
  for (BoxCollider* collider : ActiveColliders()) {
    if (collider == &box || !Wanted(*collider, layers)) continue;
    if (!BoundsOverlap(box.WorldBounds(), collider->WorldBounds())) continue;
    if (Touch(own, OrientedBox(*collider))) found.push_back(collider);
  }
  return found;
}

std::vector<BoxCollider*> InSphere(const Vector3& center, float radius, uint32_t layers) {
  std::vector<BoxCollider*> found;
  for (BoxCollider* collider : ActiveColliders()) {
    if (!Wanted(*collider, layers)) continue;
    OrientedBox box(*collider);
    Vector3 nearest = box.middle, offset = center - box.middle;
    for (int i = 0; i < 3; ++i) {
      const Vector3& axis = box.axes[static_cast<size_t>(i)];
      // Clamping the offset on each axis gives the box's nearest point: with a half length of 1
      // and an offset of 3 it lies at 1, leaving a gap of 2. A center inside the box gives a gap
      // of 0.
      nearest += axis * std::clamp(offset.Dot(axis), -Part(box.halves, i), Part(box.halves, i));
    }
    if ((nearest - center).Length() <= radius) found.push_back(collider);
  }
  return found;
}

}  // namespace Physics

void Body::OnFixedUpdate() {
  if (velocity.Dot(velocity) > 0) {
    GetTransform()->Translate(velocity * kFixedStep, Space::World);
    // Drag 2 at a step of 0.02 seconds keeps 0.96 of the velocity. The floor of 0 makes a huge
    // drag stop the body instead of turning it round.
    velocity = velocity * std::max(0.0f, 1 - drag * kFixedStep);
  }
  auto listeners = Owner()->GetAll<IContacts>();
  if (listeners.empty()) return;
  // All contacts are gathered before any listener runs, because a listener may enable, disable or
  // destroy colliders and so change the list that InBox walks.
  std::vector<Ref<BoxCollider>> touching;
  for (BoxCollider* own : Owner()->GetAll<BoxCollider>()) {
    for (BoxCollider* other : Physics::InBox(*own)) {
      if (other->Owner() != Owner()) touching.push_back(other);
    }
  }
  auto before = std::exchange(touched_, touching);
  for (const auto& other : touching) {
    bool entered = std::find(before.begin(), before.end(), other) == before.end();
    for (IContacts* listener : listeners) {
      // An earlier listener may have destroyed the other collider.
      if (!other) break;
      entered ? listener->OnContactEnter(*other) : listener->OnContactStay(*other);
    }
  }
}

}  // namespace engine
