#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "houseui/menu/ColorChoice.h"
#include "houseui/menu/RenovationChoices.h"
#include "store/SponsorshipUIScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// A style or a material at its largest, with its price; those that the player hasn't learned yet are low.
// Chosen, it opens its colours and tells what they add to the house.
class SelectionButtonScript : public Component {
 public:
  void Setup(const RenovationChoice& choice);
  void ShowColors(SwatchStrip::Chosen chosen, int present);
  void HideColors();
  void ShowPotentialValue(const IRenovation& look);

  Ref<Button> button;
  Ref<UIImage> sample, lockedSample;
  Ref<CMTextUIHelper> nameText, priceText, lockedName, lockedTypeText;
  Ref<Object> open, price, locked, materialTypeNewColor;
  Ref<UIProgressBar> lockedAmountNeeded;
  Ref<SponsorshipBannerUIScript> sponsorshipBanner;
  Ref<ColorChoice> colors;

 private:
  void LockButton();

  RenovationChoice choice_;
};

}  // namespace casmora
