#pragma once
#include "core/Engine.h"

namespace casmora {

// Paints the walls that change their colour after a job; or a broom, which sweeps old things out before.
class PaintRoller : public Component {
 public:
  bool sweeps = false;

 protected:
  void OnUpdate() override;

 private:
  float size_ = 0;  // a share; it comes and goes
};

}  // namespace casmora
