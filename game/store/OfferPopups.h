// Offers that come up by themselves. The HUD shows them when the screen is free.
#pragma once
#include "store/LimitedTimeOfferUI.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// Hearts or a bundle for real money.
class LimitedTimeOfferPopup : public MenuUIScript, public HudPopup<LimitedTimeOffer> {
 public:
  void Setup(const LimitedTimeOffer& offer) override;

  Ref<CMTextUIHelper> TitleText;
  Ref<LimitedTimeOfferUI> offerUI;

 protected:
  void OnCreate() override;

 private:
  void PurchaseLimitedTimeOffer();
};

// A style that can be had for hearts, or cheaper than before.
class DealPopup : public MenuUIScript, public HudPopup<ShopOffer> {
 public:
  void Setup(const ShopOffer& offer) override;
  void NotNowButtonTapped() { ShowHide(false); }
  void PreviewButtonTapped();

  Ref<CMTextUIHelper> TitleText, DescriptionText, PriceText;
  Ref<UIImage> MainImage;

 protected:
  void OnCreate() override;

 private:
  std::string skill_;
};

}  // namespace casmora
