#include "renovation/ui/JobRewards.h"

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/ui/RectTransform.h"
#include "hub/UISoundType.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

using Sound = UISoundType;

void ThrowJobRewards(const RectTransform& bubble, const RectTransform& checklist) {
  PlayUISound(Sound::OFFER_ADDED);
  if (auto* particles = UIParticleManager::S())
    particles->SpawnParticle(ParticleType::CAPITAL, bubble.WorldCenter().XY(), checklist.WorldCenter().XY());
}

void ThrowJobConfetti(Vector2 at, bool isStaging) {
  constexpr float kAway = 10;  // before the camera
  PlayUISound(Sound::FANFARE_BUY_HOUSE);
  const Object* effect =
      Assets::FindTemplate(isStaging ? "VFX/FX_Sparkle_03_Falling" : "VFX/FX_Cloud_Confetti_1");
  const Camera* camera = Camera::Main();
  if (!effect || !camera) return;
  Instantiate(*effect)->GetTransform()->SetPosition(camera->ScreenToWorld(at, kAway));
}

}  // namespace casmora
