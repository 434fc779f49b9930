#pragma once

namespace engine {
class RectTransform;
}

namespace casmora {

// The value of a finished job flies from its bubble to the checklist.
void ThrowJobRewards(const engine::RectTransform& bubble, const engine::RectTransform& checklist);

// Then the player looks at what is new, and nothing lies over it. Confetti comes afterwards.
constexpr float kSecondsToLook = 1.8f;
void ThrowJobConfetti(const engine::RectTransform& from, bool isStaging);

}  // namespace casmora
