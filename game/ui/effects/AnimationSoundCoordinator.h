#pragma once
#include "hub/AudioManager.h"

namespace casmora {

// Plays the sounds that animations ask for.
class AnimationSoundCoordinator : public Component {
 public:
  void PlayAnimationWithSound(AudioManager::UISoundType sound) { AudioManager::Play(sound); }
};

}  // namespace casmora
