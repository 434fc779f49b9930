#pragma once
#include "core/Engine.h"

namespace casmora {

// Paints the walls that change their colour after a job.
class PaintRoller : public Component {
 protected:
  void OnUpdate() override;

 private:
  float size_ = 0;  // a share; it comes and goes
};

}  // namespace casmora
