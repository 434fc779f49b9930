#pragma once
#include "engine/base/Math.h"
#include "engine/scene/Component.h"

namespace engine {

enum class Space { World, Self };

struct Place {
  Vector3 position;
  Quaternion rotation;
  Vector3 scale;
};

// The place of an object. Every object has one; UI objects have a RectTransform.
class Transform : public Component {
 public:
  Vector3 LocalPosition() const;
  virtual void SetLocalPosition(const Vector3& position);
  Quaternion LocalRotation() const { return rotation_; }
  void SetLocalRotation(const Quaternion& rotation);
  Vector3 LocalEuler() const { return rotation_.Euler(); }
  void SetLocalEuler(const Vector3& degrees) { SetLocalRotation(Quaternion::FromEuler(degrees)); }
  Vector3 LocalScale() const { return scale_; }
  void SetLocalScale(const Vector3& scale);

  Vector3 Position() const;
  void SetPosition(const Vector3& position);
  Quaternion Rotation() const;
  void SetRotation(const Quaternion& rotation);
  Vector3 Euler() const { return Rotation().Euler(); }
  void SetEuler(const Vector3& degrees) { SetRotation(Quaternion::FromEuler(degrees)); }
  Vector3 LossyScale() const;  // of all ancestors together
  Place WorldPlace() const { return {Position(), Rotation(), LossyScale()}; }
  void TakeWorldPlace(const Place& place);

  Vector3 Right() const { return Rotation() * Vector3::Right(); }
  Vector3 Up() const { return Rotation() * Vector3::Up(); }
  Vector3 Forward() const { return Rotation() * Vector3::Forward(); }

  void Translate(const Vector3& movement, Space space = Space::Self);
  void Rotate(const Vector3& axis, float degrees, Space space = Space::Self);
  void RotateAround(const Vector3& point, const Vector3& worldAxis, float degrees);
  void LookAt(const Vector3& point);  // its own position changes nothing

  const Matrix& LocalToWorld() const;
  Matrix WorldToLocal() const;
  Vector3 ToWorld(const Vector3& localPoint) const { return TransformPoint(LocalToWorld(), localPoint); }
  Vector3 ToLocal(const Vector3& worldPoint) const { return TransformPoint(WorldToLocal(), worldPoint); }

  // Rises with every change of its place in the world.
  unsigned Version() const;

 protected:
  friend class Object;
  friend class Component;
  friend void Destroy(Component* component);
  friend std::unique_ptr<Object> Copy(const Object& source);
  // A UI rectangle computes its local position from its anchors.
  virtual Vector3 ComputedPosition() const { return position_; }
  void Moved() const;  // forget the matrices of this object and all below it
  virtual void OnParentChanged() {}
  // A child or a component of its object came, went, changed its position in the order or was switched on or
  // off. Goes up to the nearest one that cares.
  virtual void OnStructureChanged();

  Vector3 position_;

 private:
  Transform* Above() const;
  void CopyLocalPlace(const Transform& other);

  Quaternion rotation_;
  Vector3 scale_ = Vector3::One();
  mutable Matrix world_{1};
  mutable bool current_ = false;
  mutable unsigned version_ = 0;
};

}  // namespace engine
