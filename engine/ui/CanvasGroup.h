#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Fades and switches everything below it at once. Groups inside of each other add up.
class CanvasGroup : public Component {
 public:
  float alpha = 1;
  bool interactable = true;  // off: buttons swallow taps and do nothing
  bool blocksInput = true;   // off: taps go to what is behind

  static bool AllowsInteraction(const Object& object);  // all groups above it
};

}  // namespace engine
