#pragma once
#include "hub/AudioManager.h"

namespace casmora {

// Something of the scenery that answers a tap with a sound.
class PlaySoundOnTap : public Component {
 public:
  void PlaySound() const { AudioManager::Play(SoundType); }

  AudioManager::UISoundType SoundType = AudioManager::UISoundType::CAR_HONK;
};

}  // namespace casmora
