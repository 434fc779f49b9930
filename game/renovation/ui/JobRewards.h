#pragma once

namespace engine {
class RectTransform;
}

namespace casmora {

// A finished job throws confetti, and its value flies from the job's bubble to the checklist.
void ThrowJobRewards(const engine::RectTransform& bubble, const engine::RectTransform& checklist,
                     bool isStaging);

}  // namespace casmora
