#pragma once
#include <cstdint>
#include <limits>
#include <optional>
#include <vector>

#include "engine/base/Math.h"
#include "engine/physics/BoxCollider.h"

namespace engine {

struct Ray {
  Vector3 origin, direction;

  Vector3 At(float distance) const { return origin + direction.Normalized() * distance; }
};

struct RayHit {
  Vector3 point, normal;  // the normal is exactly the box's own axis
  float distance = 0;
  BoxCollider* collider = nullptr;

  Object* HitObject() const { return collider->Owner(); }
};

// Boxes of active objects, with all changes made earlier in the frame. A ray that starts inside a box does
// not hit it.
namespace Physics {

inline constexpr float kEndless = std::numeric_limits<float>::infinity();
inline constexpr uint32_t kEveryLayer = ~0u;
uint32_t DefaultLayers();  // all but those that rays ignore

std::optional<RayHit> Raycast(const Ray& ray, float length = kEndless, uint32_t layers = DefaultLayers());
std::vector<RayHit> RaycastAll(const Ray& ray, float length = kEndless, uint32_t layers = DefaultLayers());
std::optional<RayHit> Raycast(const BoxCollider& collider, const Ray& ray, float length = kEndless);

std::vector<BoxCollider*> InBox(const BoxCollider& box, uint32_t layers = kEveryLayer);
std::vector<BoxCollider*> InSphere(const Vector3& center, float radius, uint32_t layers = kEveryLayer);

}  // namespace Physics

// For components beside a Body: what its colliders touch, at every fixed step.
class IContacts {
 public:
  virtual ~IContacts() = default;
  virtual void OnContactEnter(BoxCollider&) {}
  virtual void OnContactStay(BoxCollider&) {}
};

// Moves its object by a velocity that fades, and feels contacts. Nothing pushes it.
class Body : public Component {
 public:
  Vector3 velocity;
  float drag = 0;  // share of the velocity lost a second

 protected:
  void OnFixedUpdate() override;
  void OnDisable() override { touched_.clear(); }

 private:
  std::vector<Ref<BoxCollider>> touched_;
};

}  // namespace engine
