#pragma once
#include <string>

#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "store/Offers.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

// A style or skill on offer, with its price and the time that is left.
class BuyStagingButton : public Component {
 public:
  void Setup(const ShopOffer& offer);
  bool UpdateTimer();  // false when the offer is over

  Ref<Button> button;
  Ref<UIImage> Icon, StyleIcon, WorkerReqIcon, StagingReqIcon;
  Ref<CMTextUIHelper> TitleText, DescriptionText, TimerText, DiscountText, PriceText, WorkerReqText,
      StagingReqText;
  Ref<Object> TimerParent, StyleCorner, DarkenCard;
  SpritePtr CheckmarkSprite, CrossSprite;

 private:
  void CheckPrerequisites();

  ShopOffer offer_;
};

// A shelf of the store: all of one kind that is on offer now. Without any there is no shelf.
class StoreStagingPanel : public Component {
 public:
  static void ShowPreview(const ShopOffer& offer);  // also for others who show the offer

  ShopOffer::Type category = ShopOffer::Type::staging;
  Rows<BuyStagingButton> offers;

 protected:
  void OnCreate() override;

 private:
  void Refresh();
  void UpdateTimers();
};

// A room in the style of an offer.
class StoreStagingPreviewElement : public Component {
 public:
  Ref<UIImage> PreviewImage;
  Ref<CMTextUIHelper> Text;
};

// What an offer makes of the rooms, before the player pays for it.
class StoreStagingPreview : public MenuUIScript {
 public:
  void Setup(const ShopOffer& offer);
  void OnBuyNowButtonTapped();

  Ref<CMTextUIHelper> PopoutHeaderText, PopoutPriceText;
  Ref<ScrollView> roomsView;
  Rows<StoreStagingPreviewElement> previews;
  Ref<Button> BuyNowButton;

 private:
  ShopOffer offer_;
};

}  // namespace casmora
