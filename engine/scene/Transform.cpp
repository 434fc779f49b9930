/*
 * Keeps an object's place relative to its parent and derives its place in the world from the
 * transforms above it. The world matrix is computed when asked for and kept while `current_` is
 * set. The local setters end in Moved, which drops the matrices of this transform and of those
 * below it; the world setters convert their argument into the parent's space and go through the
 * local ones.
 */
#include "engine/scene/Transform.h"

#include <glm/matrix.hpp>

#include "engine/scene/Describe.h"
#include "engine/scene/Object.h"

namespace engine {

DESCRIBE(Transform) {
  // A copy takes all three as they are, see CopyLocalPlace.
  Field("position", &Transform::LocalPosition, &Transform::SetLocalPosition).NotCopied();
  Field("rotation", &Transform::LocalRotation, &Transform::SetLocalRotation).NotCopied();
  Field("scale", &Transform::LocalScale, &Transform::SetLocalScale).NotCopied();
}

Transform* Transform::Above() const {
  const Object* parent = Owner() ? Owner()->Parent() : nullptr;
  return parent ? parent->GetTransform() : nullptr;
}

Vector3 Transform::LocalPosition() const {
  return ComputedPosition();
}

void Transform::SetLocalPosition(const Vector3& position) {
  position_ = position;
  Moved();
}

void Transform::SetLocalRotation(const Quaternion& rotation) {
  // Normalized here, so that rotations multiplied again and again don't drift from unit length.
  rotation_ = rotation.Normalized();
  Moved();
}

void Transform::SetLocalScale(const Vector3& scale) {
  if (scale == scale_) return;
  scale_ = scale;
  Moved();
}

Vector3 Transform::Position() const {
  const Matrix& matrix = LocalToWorld();
  // The matrix is stored by columns, and the fourth one holds the translation.
  return {matrix[3][0], matrix[3][1], matrix[3][2]};
}

void Transform::SetPosition(const Vector3& position) {
  SetLocalPosition(Above() ? Above()->ToLocal(position) : position);
}

Quaternion Transform::Rotation() const {
  return Above() ? Above()->Rotation() * rotation_ : rotation_;
}

void Transform::SetRotation(const Quaternion& rotation) {
  SetLocalRotation(Above() ? Above()->Rotation().Inverse() * rotation : rotation);
}

// Multiplies axis by axis and leaves rotations out: below a parent scaled (2, 1, 1), an unscaled
// child turned by 90 degrees about z still gives 2 for x.
Vector3 Transform::LossyScale() const {
  return Above() ? Above()->LossyScale() * scale_ : scale_;
}

void Transform::TakeWorldPlace(const Place& place) {
  Vector3 above = Above() ? Above()->LossyScale() : Vector3::One();
  // A world scale of 6 below a parent scale of 2 becomes 3 locally. A parent scale of 0 can't be
  // divided out, so the value is taken as it is.
  auto ratio = [](float a, float b) { return b == 0 ? a : a / b; };
  SetLocalScale(
      {ratio(place.scale.x, above.x), ratio(place.scale.y, above.y), ratio(place.scale.z, above.z)});
  SetRotation(place.rotation);
  SetPosition(place.position);
}

// Sets the fields without calling Moved: a matrix that was computed before would stay as it was.
void Transform::CopyLocalPlace(const Transform& other) {
  position_ = other.position_;
  rotation_ = other.rotation_;
  scale_ = other.scale_;
}

void Transform::Translate(const Vector3& movement, Space space) {
  SetPosition(Position() + (space == Space::Self ? Rotation() * movement : movement));
}

void Transform::Rotate(const Vector3& axis, float degrees, Space space) {
  Quaternion turn = Quaternion::FromAxis(axis, degrees);
  // Multiplied from the right, the turn is about the object's own axes; from the left, about those
  // of the world.
  SetRotation(space == Space::Self ? Rotation() * turn : turn * Rotation());
}

void Transform::RotateAround(const Vector3& point, const Vector3& worldAxis, float degrees) {
  Quaternion turn = Quaternion::FromAxis(worldAxis, degrees);
  SetPosition(point + turn * (Position() - point));
  SetRotation(turn * Rotation());
}

void Transform::LookAt(const Vector3& point) {
  Vector3 direction = point - Position();
  if (direction.Length() > 1e-5f) SetRotation(Quaternion::LookAlong(direction));
}

const Matrix& Transform::LocalToWorld() const {
  if (!current_) {
    Matrix local = Placement(ComputedPosition(), rotation_, scale_);
    // Asking the one above first makes the whole chain upwards current. Moved relies on this:
    // nothing below a transform that isn't current can be current.
    world_ = Above() ? Above()->LocalToWorld() * local : local;
    current_ = true;
  }
  return world_;
}

Matrix Transform::WorldToLocal() const {
  return glm::inverse(LocalToWorld());
}

// Counts changes between looks, not single ones: two moves without a matrix being asked for in
// between raise it by one.
unsigned Transform::Version() const {
  LocalToWorld();  // from here on the next change counts
  return version_;
}

void Transform::Moved() const {
  if (!current_) return;  // then nothing below it is current either
  current_ = false;
  ++version_;
  if (!Owner()) return;
  for (int i = 0; i < Owner()->ChildCount(); ++i) Owner()->Child(i)->GetTransform()->Moved();
}

void Transform::OnStructureChanged() {
  if (Above()) Above()->OnStructureChanged();
}

}  // namespace engine
