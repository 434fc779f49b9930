#pragma once
#include "core/Engine.h"
#include "engine/physics/Physics.h"
#include "engine/render/Renderer.h"

namespace casmora {

// Two equal pieces of furniture that stand side by side look like one: a joint covers the gap between them.
// Its object needs a Body to feel the neighbour.
class FurnitureReplacementScript : public Component, public IContacts {
 public:
  void OnContactEnter(BoxCollider& neighbor) override;

  Ref<Renderer> mesh;  // the joint, below this piece

 protected:
  void OnCreate() override;
};

}  // namespace casmora
