#pragma once
#include <vector>

#include "data/HousePtr.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// How much the player stakes on his house: one of the city's steps. It is the last question before the house
// is shown.
class SubmitAnte : public MenuUIScript {
 public:
  void Setup(const HousePtr& house);   // begins with the smallest
  void Follow(const HousePtr& house);  // as it is now: a partner may work on it
  int AnteAmount() const { return amount_; }
  bool ValidateSubmittable();  // says why not

  void Change(int step);  // bound in the template

  Ref<CMTextUIHelper> AnteAmountText, AntePreviewText, AnteMultiplierText, CloutText, ButtonTooltipText;
  Ref<UIImage> AnteAmountCapitalImage, AntePreviewCapitalImage;
  SpritePtr capitalSprite, guildCapitalSprite;  // who stakes it: the player, or his squad
  Ref<Button> IncrementButton, DecrementButton, SubmitButton;

 private:
  void Refresh();

  HousePtr house_;
  std::vector<float> shares_;  // of the price that the player hopes for
  size_t index_ = 0;
  int amount_ = 0;
};

}  // namespace casmora
