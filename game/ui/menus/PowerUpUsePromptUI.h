#pragma once
#include "data/PowerUp.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// Shows a booster closely, and asks before it is used.
class PowerUpUsePromptUI : public MenuUIScript {
 public:
  static void Prompt(const PowerUp& powerUp, bool isActive);

  void OnUseButtonClicked();  // bound in the template

  Ref<CMTextUIHelper> titleText, mainText, multiplierText, durationText, useButtonText;
  Ref<UIImage> iconImage;

 protected:
  void OnUpdate() override;

 private:
  void SetPowerUp(const PowerUp& powerUp, bool isActive);
  void ShowTimeLeft();
  static void Use(const PowerUp& powerUp);

  PowerUp powerUp_;
  bool isActive_ = false;
};

}  // namespace casmora
