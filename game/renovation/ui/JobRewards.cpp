#include "renovation/ui/JobRewards.h"

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/ui/RectTransform.h"
#include "house/HouseScene.h"
#include "house/RenovationLooks.h"
#include "hub/UISoundType.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

using Sound = UISoundType;

Vector2 JobRewardsPlace(const RectTransform& bubble) {
  const auto* scene = HouseScene::S();
  const Camera* camera = Camera::Main();
  const bool isPiece = scene && camera && scene->looks->pride;
  return isPiece ? camera->WorldToScreen(*scene->looks->pride).point : bubble.WorldCenter().XY();
}

void ThrowJobRewards(Vector2 from, const RectTransform& checklist) {
  PlayUISound(Sound::OFFER_ADDED);
  if (auto* particles = UIParticleManager::S())
    particles->SpawnParticle(ParticleType::CAPITAL, from, checklist.WorldCenter().XY());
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
