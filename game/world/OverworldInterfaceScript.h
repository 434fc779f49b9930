#pragma once
#include "core/Engine.h"

namespace casmora {

// Lets a finger pan the map of cities, also from its buttons and cards.
class OverworldInterfaceScript : public Component {
 protected:
  void OnCreate() override;
};

}  // namespace casmora
