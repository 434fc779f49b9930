/*
 * Shows a small popup beside a value that an active power-up or a squad benefit raises. ShowAt
 * picks the case, copies and places the template, and starts its animation. The popup destroys its
 * object from the animation's callback, or as soon as it is disabled.
 */
#include "ui/effects/BoostActiveAnimationUIScript.h"

#include "core/The.h"
#include "core/WhileAlive.h"
#include "engine/assets/Assets.h"
#include "engine/ui/RectTransform.h"
#include "hub/Pictures.h"
#include "liveops/PowerUpManager.h"

namespace casmora {

DESCRIBE(BoostActiveAnimationUIScript) {
  Field("BoostImage", &BoostActiveAnimationUIScript::BoostImage).Optional();
  Field("BoostAnimator", &BoostActiveAnimationUIScript::BoostAnimator).Optional();
  Field("GuildInsignia", &BoostActiveAnimationUIScript::GuildInsignia).Optional();
}

RectTransform* BoostActiveAnimationUIScript::ShowAt(Object& value, std::string_view category) {
  constexpr float kSmall = 0.3f, kBeside = 40;
  if (!GameRuns()) return nullptr;
  const PowerUpManager& powerUps = The<PowerUpManager>();
  const PowerUp* own = powerUps.FindActive(category);
  // The player's own power-up comes first, so the insignia appears only when the squad alone
  // provides the boost.
  const bool isSquads = !own && powerUps.squadBenefits.contains(category);
  if (!own && !isSquads) return nullptr;
  Object* popup = Instantiate(*Assets::FindTemplate("UI/BoostActivePopup"), &value);
  RectTransform& place = *RectTransform::Of(popup);
  place.SetLocalScale(Vector3(1, 1, 1) * kSmall);
  // A value 100 wide puts the popup at x = 100 / 2 + 40 = 90.
  if (const auto* beside = RectTransform::Of(&value))
    place.SetAnchoredPosition({beside->Width() / 2 + kBeside, 0});
  auto* animation = popup->Get<BoostActiveAnimationUIScript>();
  // Has to follow OnCreate, which hides the insignia.
  if (isSquads) animation->ShowGuildInsignia();
  animation->PlayAnimation(Pictures::GetLargeImages(PowerUp::IdOfCategory(category)));
  return &place;
}

void BoostActiveAnimationUIScript::OnCreate() {
  if (GuildInsignia) GuildInsignia->SetActive(false);
}

void BoostActiveAnimationUIScript::OnDisable() {
  Destroy(Owner());
}

void BoostActiveAnimationUIScript::PlayAnimation(const SpritePtr& sprite) {
  if (BoostImage) BoostImage->SetSprite(sprite);
  // Without an animator the popup stays until it is disabled.
  if (!BoostAnimator) return;
  // WhileAlive guards the callback, since OnDisable may have destroyed the popup first.
  BoostAnimator->PlayObjectCustomAnim("anim_BoostActiveSoftPopup_Spawn",
                                      WhileAlive(this, [this] { Destroy(Owner()); }));
}

void BoostActiveAnimationUIScript::ShowGuildInsignia() {
  if (GuildInsignia) GuildInsignia->SetActive(true);
}

}  // namespace casmora
