/*
 * Lets animations play an interface sound through a named action.
 */
#include "ui/effects/AnimationSoundCoordinator.h"

namespace casmora {

DESCRIBE(AnimationSoundCoordinator) {
  Action("PlayAnimationWithSound", &AnimationSoundCoordinator::PlayAnimationWithSound);
}

}  // namespace casmora
