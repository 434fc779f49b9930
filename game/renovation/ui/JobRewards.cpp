/*
 * Stages the end of a job around the largest new piece, which all of these functions read from the
 * looks of the HouseScene. They find the pixel where the rewards start, fetch the piece's picture,
 * turn the camera to it, and spawn rays, confetti and coins. They keep no state of their own and
 * start no timers, so the caller sets the order. Without a scene, a new piece or an effect
 * template, the part that needs it is left out or falls back.
 */
#include "renovation/ui/JobRewards.h"

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/ui/RectTransform.h"
#include "house/HouseScene.h"
#include "house/RenovationLooks.h"
#include "house/camera/HouseCamera.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "ui/UIParticleManager.h"
#include "ui/effects/UIParticleSystem.h"

namespace casmora {

using Sound = UISoundType;

namespace {

// Rays behind the largest new piece, as behind all that is won. They stand parallel to the walls, and lie on
// a new floor.
void ShowPride() {
  constexpr float kBeforeWall = 0.12f, kLeast = 1.4f, kAround = 3;  // units, and times its half
  constexpr float kFlat = 0.1f, kAboveRugs = 0.06f;
  const auto* scene = HouseScene::S();
  const auto pride = scene ? scene->looks->pride : std::nullopt;
  const Object* light = pride ? Assets::FindTemplate("VFX/FX_Pride") : nullptr;
  if (!light) return;
  const Vector3 middle = pride->bounds.Center(), half = pride->bounds.Size() / 2;
  scene->houseCamera->Behold(middle);
  // Snaps the camera's turn to the nearest quarter, so that the rays stand square to the room: 130
  // degrees become 90, and 140 become 180.
  const float turn = 90 * std::round(scene->houseCamera->GetTransform()->Euler().y / 90);
  const Vector3 behind = Quaternion::FromEuler({0, turn, 0}) * Vector3::Forward();
  Transform& place = *Instantiate(*light)->GetTransform();
  // A piece less than 0.2 high is treated as a floor. The rays are laid flat just above it, as
  // wide as its shorter side.
  if (half.y < kFlat) {
    place.SetPosition(middle + Vector3::Up() * kAboveRugs);
    place.SetEuler({90, turn, 0});
    return place.SetLocalScale(Vector3::One() * (2 * std::min(half.x, half.z)));
  }
  // The direction lies along one axis, so its product with the half size leaves only the extent on
  // that axis. This gives the far side of the piece, and the rays stand 0.12 nearer than that.
  place.SetPosition(middle + behind * half - behind * kBeforeWall);
  place.SetEuler({0, turn, 0});
  // A piece whose longest side is 2 has a half of 1, and so a scale of 4.4.
  place.SetLocalScale(Vector3::One() * (kLeast + kAround * std::max({half.x, half.y, half.z})));
}

}  // namespace

// Above it, so that they hide nothing of it, with room to rise.
Vector2 JobRewardsPlace(const RectTransform& bubble) {
  constexpr float kHighest = 0.76f;  // of the screen
  const auto* scene = HouseScene::S();
  const Camera* camera = Camera::Main();
  if (!scene || !camera || !scene->looks->pride) return bubble.WorldCenter().XY();
  const Bounds& piece = scene->looks->pride->bounds;
  Vector2 top = camera->WorldToScreen(piece.Center()).point;
  // In perspective the corner that appears highest depends on the view, so all four upper corners
  // are projected. Only the height comes from them; x stays that of the middle.
  for (const float x : {piece.min.x, piece.max.x})
    for (const float z : {piece.min.z, piece.max.z})
      top.y = std::max(top.y, camera->WorldToScreen({x, piece.max.y, z}).point.y);
  // A tall or near piece could reach past the top of the screen, so the height stops at 0.76 of
  // it.
  return {top.x, std::min(top.y, kHighest * Graphics::Size().y)};
}

SpritePtr PictureOfNewPiece() {
  const auto* scene = HouseScene::S();
  return scene && scene->looks->pride ? Pictures::GetTechTreeIcons(ToLower(scene->looks->pride->name))
                                      : nullptr;
}

void ThrowJobRewards(Vector2 from, const RectTransform& checklist) {
  PlayUISound(Sound::OFFER_ADDED);
  const Object* coins = Assets::FindTemplate("VFX/UI_Spout_Capital");
  if (auto* particles = UIParticleManager::S(); particles && coins) {
    auto* fountain = Instantiate(*coins, particles->Owner())->Get<UIParticleSystem>();
    fountain->SetTarget(&checklist);
    // The place comes in screen pixels, while the anchored position is in the scaled units of the
    // particle layer.
    fountain->GetRectTransform()->SetAnchoredPosition(from / UIParticleManager::ScaleFactor());
  }
  const auto* scene = HouseScene::S();
  if (scene && scene->looks->pride) scene->houseCamera->Behold(scene->looks->pride->bounds.Center());
}

void CelebrateJob(Vector2 at, bool isStaging) {
  constexpr float kAway = 10;  // before the camera
  PlayUISound(Sound::FANFARE_BUY_HOUSE);
  ShowPride();
  // Staging leaves this null and so ends below, after the sound and the rays, which both kinds of
  // job get.
  const Object* confetti = isStaging ? nullptr : Assets::FindTemplate("VFX/FX_Cloud_Confetti_1");
  const Camera* camera = Camera::Main();
  if (!confetti || !camera) return;
  Instantiate(*confetti)->GetTransform()->SetPosition(camera->ScreenToWorld(at, kAway));
}

}  // namespace casmora
