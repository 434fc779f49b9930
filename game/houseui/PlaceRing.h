#pragma once
#include "core/Engine.h"

namespace casmora {

// Lies around a small thing that the player's choice is about, like a lamp, so that he finds it in the room.
class PlaceRing : public Component {
 protected:
  void OnUpdate() override;
};

}  // namespace casmora
