#pragma once
#include "selling/ui/OfferMeter.h"
#include "selling/ui/OfferShow.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// The offers for the player's house, best first, when the next one comes, and how near a war is.
class OfferUIScript : public MenuUIScript, public HudPopup<HouseOnSale> {
 public:
  void Setup(const HouseOnSale& content) override;
  void BuyOfferInstantly();
  void WatchVideoForOffer();
  const HousePtr& House() const { return house_; }
  void StopListing();  // after a question: the buyers leave, and the player can work on it again

  Ref<OfferShow> show;
  Ref<OfferMeter> meter;
  Ref<CMTextUIHelper> targetPrice, newNextOfferTime, heartsRushCost, listingTime, buyersLeft;
  Ref<Button> adRushRenovationButtonObject;
  Ref<Object> NextOfferPanelWarInProgressGroup, NextOfferPanelWarEndGroup;  // before a war, and in it
  Ref<Object> speedUpBiddingWarButtonObject, skipBiddingWarButtonObject;
  Ref<Object> warResult, closeOfferUIButton;
  Ref<UIImage> roof;
  Ref<Object> HouseRenovationStars;
  Ref<CMTextUIHelper> title;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowHouse();
  void ShowOffers();
  void ShowOfferPanel(const OfferPtr& offer);
  void ShowNextOfferPanel();
  void ShowWar();
  bool IsCalm() const;  // nothing is being bought or sold

  HousePtr house_;
};

}  // namespace casmora
