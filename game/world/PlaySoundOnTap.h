#pragma once
#include "core/Engine.h"
#include "hub/UISoundType.h"

namespace casmora {

// Something of the scenery that answers a tap with a sound.
class PlaySoundOnTap : public Component {
 public:
  void PlaySound() const { PlayUISound(SoundType); }

  UISoundType SoundType = UISoundType::CAR_HONK;
};

}  // namespace casmora
