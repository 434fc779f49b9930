/*
 * Ties the name SoundType to the field that PlaySound plays.
 */
#include "world/PlaySoundOnTap.h"

namespace casmora {

DESCRIBE(PlaySoundOnTap) {
  Field("SoundType", &PlaySoundOnTap::SoundType);
}

}  // namespace casmora
