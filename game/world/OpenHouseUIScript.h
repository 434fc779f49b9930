#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "selling/ui/CMAvatarMaker.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

struct HouseCharacteristics;

// The card of a house for sale: its style and price, and who looks for a house around here.
class OpenHouseUIScript : public Component {
 public:
  void SetTypeText(const std::string& houseStyle);
  void SetPrice(int price);
  void SetCharacteristics(const HouseCharacteristics& characteristics);
  void ToggleCloseButtonEnabled(bool enable) { closeButton->SetInteractable(enable); }

  Ref<CMTextUIHelper> typeText, priceText;
  Ref<UIImage> houseIcon;
  Ref<UIImage> budgetImage, styleImage, familyImage;
  Ref<CMTextUIHelper> budgetText, styleText, familyText;
  Ref<CMAvatarMaker> buyers;  // may be missing
  Ref<Button> closeButton;
};

// The picture of a house style.
SpritePtr HouseIcon(const std::string& houseStyle);
void ShowIcon(UIImage& image, const SpritePtr& icon);  // nothing at all without one

}  // namespace casmora
