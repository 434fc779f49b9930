#pragma once
#include "core/Engine.h"
#include "hub/UISoundType.h"

namespace casmora {

// Plays the sounds that animations ask for.
class AnimationSoundCoordinator : public Component {
 public:
  void PlayAnimationWithSound(UISoundType sound) { PlayUISound(sound); }
};

}  // namespace casmora
