#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "progression/ProgressionRoadItem.h"
#include "store/Offers.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// An offer for real money with what is in it, what it saves, and how long it lasts. The store shows it as a
// card, a pop-up in the midst of the game.
class LimitedTimeOfferUI : public Component {
 public:
  void Setup(const LimitedTimeOffer& offer);
  const LimitedTimeOffer& Offer() const { return offer_; }

  Ref<UIImage> BackgroundImage, DarkBackgroundImage, IconImage, BasePackageIconImage, BundleItemIconImage;
  Ref<CMTextUIHelper> TitleText, DescriptionText, AmountText, TimerText, PriceText, PurchasesLeftText,
      SavingText;
  Rows<ExtraReward> contents;  // of a bundle, in place of the amount
  Ref<Object> Sticker;         // with the saving
  Ref<Button> button;

 protected:
  void OnUpdate() override;

 private:
  void UpdateTimer();

  LimitedTimeOffer offer_;
  float timer_ = 0;
};

}  // namespace casmora
