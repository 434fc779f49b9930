#pragma once
#include <deque>

#include "engine/ui/Graphic.h"

namespace casmora {

using namespace engine;

// The finger's way over the garden, which fades from its end.
class SwipeTrail : public Graphic {
 public:
  float clearSpeed = 9;  // lengths a second
  float width = 22;      // at the finger

 protected:
  void OnUpdate() override;
  void OnDisable() override;
  void BuildQuads(QuadList& quads) override;

 private:
  void ClearTail(float length);

  std::deque<Vector2> points_;
};

}  // namespace casmora
