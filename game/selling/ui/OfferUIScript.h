#pragma once
#include "selling/OfferManager.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/hud/HudPopup.h"
#include "ui/menus/AvatarLook.h"

namespace casmora {

// A buyer with his face and what he gives, or a free place for the next one.
class OfferCard : public Component {
 public:
  void Show(const Offer& offer, int targetPrice);

  Ref<Object> ActiveCard;  // absent from a free place
  Ref<AvatarLook> avatar;
  Ref<CMTextUIHelper> familyName, price;
  Ref<Button> button;
};

// The offers for the player's house, best first, and when the next one comes.
class OfferUIScript : public MenuUIScript, public HudPopup<HouseOnSale> {
 public:
  void Setup(const HouseOnSale& content) override;
  void BuyOfferInstantly();
  void WatchVideoForOffer();

  Ref<CMTextUIHelper> targetPrice, aboveTarget, newNextOfferTime, bloodRushCost, listingTime;
  Rows<OfferCard> offers;
  Ref<Button> rushRenovationButtonObject, adRushRenovationButtonObject;

 protected:
  void OnUpdate() override;

 private:
  void ShowOffers();
  void ShowTimes();

  HousePtr house_;
  std::vector<OfferPtr> shown_;
};

}  // namespace casmora
