#include "ui/effects/BoostActiveAnimationUIScript.h"

#include "core/WhileAlive.h"

namespace casmora {

DESCRIBE(BoostActiveAnimationUIScript) {
  Field("BoostImage", &BoostActiveAnimationUIScript::BoostImage).Optional();
  Field("BoostAnimator", &BoostActiveAnimationUIScript::BoostAnimator).Optional();
  Field("GuildInsignia", &BoostActiveAnimationUIScript::GuildInsignia).Optional();
}

void BoostActiveAnimationUIScript::OnCreate() {
  if (GuildInsignia) GuildInsignia->SetActive(false);
}

void BoostActiveAnimationUIScript::OnDisable() {
  Destroy(Owner());
}

void BoostActiveAnimationUIScript::PlayAnimation(const SpritePtr& sprite) {
  if (BoostImage) BoostImage->SetSprite(sprite);
  if (!BoostAnimator) return;
  BoostAnimator->PlayObjectCustomAnim("anim_BoostActiveSoftPopup_Spawn",
                                      WhileAlive(this, [this] { Destroy(Owner()); }));
}

void BoostActiveAnimationUIScript::ShowGuildInsignia() {
  if (GuildInsignia) GuildInsignia->SetActive(true);
}

}  // namespace casmora
