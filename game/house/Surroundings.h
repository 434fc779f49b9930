#pragma once
#include <vector>

#include "core/Engine.h"

namespace casmora {

// The street around the house: neighbours and trees that would hide it from the player make room, as the
// walls do inside.
class Surroundings : public Component {
 protected:
  void OnLateUpdate() override;

 private:
  struct Thing {
    Ref<Object> object;
    Bounds bounds;
  };
  void Measure();

  std::vector<Thing> things_;
};

}  // namespace casmora
