#pragma once
#include <string_view>

#include "engine/ui/UIImage.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

// Pops up when a power-up begins to work, and where it has raised something. It goes by itself.
class BoostActiveAnimationUIScript : public Component {
 public:
  // Small, beside a value of this category: for the player's power-up, or for what his squad adds. Nothing
  // comes when neither works. The caller may move it.
  static RectTransform* ShowAt(Object& value, std::string_view category);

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
