#pragma once
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "selling/Prices.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The other thing that one can do with a finished house: show it to others for a wager. The player switches
// between the two. Without showcases nothing of it is seen.
class ListHouseShowcase : public Component {
 public:
  void Setup(const HousePtr& house);
  bool IsOn() const { return inShowcaseMode_; }
  PriceRange AddWager(PriceRange profit) const;  // what may come on top
  Event<> toggled;

  void Toggle();  // bound in the template
  void OnAppraiseButtonClicked();

  Ref<Button> SwitchButton, ShowcaseButton;
  Ref<CMTextUIHelper> switchLabel, CloutText, ShowcaseTooltipText;

 private:
  void ToggleShowcaseMode(bool set);
  std::string WhyNot() const;  // empty: the house may be shown
  int Wager(bool highest) const;

  HousePtr house_;
  bool inShowcaseMode_ = false;
};

}  // namespace casmora
