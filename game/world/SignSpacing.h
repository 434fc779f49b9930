#pragma once
#include "core/Engine.h"

namespace casmora {

// Keeps the signs below it readable: those further away make room upwards.
class SignSpacing : public Component {
 protected:
  void OnUpdate() override;
};

}  // namespace casmora
