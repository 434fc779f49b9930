#pragma once
#include "core/Engine.h"

namespace casmora {

// Shows the house from outside, on the last photo of it.
class HousePhoto : public Component {
 protected:
  void OnUpdate() override;
};

}  // namespace casmora
