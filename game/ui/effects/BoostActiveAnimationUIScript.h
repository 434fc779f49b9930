#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

// Pops up when a power-up begins to work, and goes by itself.
class BoostActiveAnimationUIScript : public Component {
 public:
  void PlayAnimation(const SpritePtr& sprite);
  void ShowGuildInsignia();

  Ref<UIImage> BoostImage;
  Ref<CMAnimUIObjectScript> BoostAnimator;
  Ref<Object> GuildInsignia;

 protected:
  void OnCreate() override;
  void OnDisable() override;
};

}  // namespace casmora
