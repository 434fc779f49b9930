#pragma once
#include <string>

#include "data/PowerUp.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/hud/HudMenuScript.h"

namespace casmora {

// A kind of booster: whether one works now, and for how long.
class PowerUpInfoUI : public Component {
 public:
  Ref<Button> button;
  Ref<UIImage> icon;
  Ref<Object> selected, works;
  Ref<CMTextUIHelper> timeLeftText;
};

// What the player has of a category now, from his booster and from his squad.
class PowerUpCategoryUI : public Component {
 public:
  Ref<Button> button;
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> titleText, totalValueText, sourceText;
};

// The boosters of one kind and rarity.
class PowerUpButtonUI : public Component {
 public:
  Ref<Button> button;
  Ref<UIImage> powerUpIcon, powerUpRarityIcon;
  Ref<CMTextUIHelper> powerUpLabel, powerUpRarityLabel, powerUpQuantity;
  Ref<Object> inUseLabel;
};

// The player's boosters: what works now, and what he can switch on.
class InventoryMenuUIScript : public HudMenuScript {
 public:
  InventoryMenuUIScript() : HudMenuScript(FLAG_UI_INVENTORY) {}

  void OnLootboxButtonTapped();  // bound in the template

  Rows<PowerUpInfoUI> kinds;
  Rows<PowerUpCategoryUI> benefits;
  Rows<PowerUpButtonUI> rarities;
  Ref<Object> currentBenefitsParent, rarityOptionsParent;
  Ref<CMTextUIHelper> powerUpTitleText;

 protected:
  void OnCreate() override;
  void OnShow() override;
  void OnUpdate() override;

 private:
  void Fill();
  void ShowKinds();
  void ShowSquad(PowerUpInfoUI& row);
  void SetupCurrentBenefits();
  void SetupRarityOptions();
  void TogglePowerUpOptions(const std::string& category);
  void PlayUsePowerUpAnimation(const PowerUp& powerUp);

  std::string category_;  // whose boosters are shown; empty for the benefits
  float timer_ = 0;
};

}  // namespace casmora
