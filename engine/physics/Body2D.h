#pragma once
#include <memory>

#include "engine/base/Math.h"
#include "engine/scene/Component.h"
#include "engine/scene/Event.h"

class b2Body;

namespace engine {

// A box with real dynamics in the x-y plane.
class Body2D : public Component {
 public:
  enum class Kind { Static, Kinematic, Dynamic };

  Body2D();
  ~Body2D() override;

  Kind GetKind() const { return kind_; }
  void SetKind(Kind kind);
  Vector2 Velocity() const;
  void Push(const Vector2& impulse, const Vector3& worldPoint);

  // A body without simulation moves with its parent and touches nothing.
  bool IsSimulated() const { return simulated_; }
  void SetSimulated(bool simulated);

  Vector2 Size() const { return size_; }
  void SetSize(const Vector2& size);  // of the box, in local units; the mass follows its area

  float gravityScale = 1, density = 1, friction = 0.4f, bounce = 0;
  bool freezeRotation = false;
  Event<Object*> onContact;  // the other body's object, once a touch

  static void SetGravity(float downwards);  // of all bodies

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class World2D;
  void Build();
  void Remove();
  void Shape();

  Kind kind_ = Kind::Dynamic;
  bool simulated_ = true;
  Vector2 size_{1, 1}, velocity_;
  b2Body* body_ = nullptr;
  unsigned placed_ = 0;  // version of the transform that the body agrees with
};

}  // namespace engine
