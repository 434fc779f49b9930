/*
 * Shows a joining mesh halfway between two touching pieces of the same name that face roughly the
 * same way.
 */
#include "house/FurnitureReplacementScript.h"

#include "engine/scene/Transform.h"

namespace casmora {

DESCRIBE(FurnitureReplacementScript) {
  Field("mesh", &FurnitureReplacementScript::mesh);
}

void FurnitureReplacementScript::OnCreate() {
  if (mesh) mesh->Owner()->SetActive(false);
}

void FurnitureReplacementScript::OnContactEnter(BoxCollider& neighbor) {
  constexpr float kSameDirection = 0.5f;
  const Transform &here = *GetTransform(), &there = *neighbor.GetTransform();
  // Of two pieces with sums 3 and 4, the one with 3 shows its mesh; with equal sums neither does.
  auto order = [](const Transform& piece) { return piece.LocalPosition().x + piece.LocalPosition().z; };
  // One of the two is enough.
  if (!mesh || neighbor.Name() != Name() || order(here) >= order(there)) return;
  // For unit vectors, 0.5 means that pieces turned 60 degrees or more apart are not joined.
  if (here.Forward().Dot(there.Forward()) <= kSameDirection) return;
  Transform& joint = *mesh->GetTransform();
  joint.SetPosition(Lerp(here.Position(), there.Position(), 0.5f));
  joint.SetRotation(Lerp(here.Rotation(), there.Rotation(), 0.5f));
  mesh->Owner()->SetActive(true);
}

}  // namespace casmora
