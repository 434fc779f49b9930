#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "store/AnchorUI.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

enum class PropVendor { None, Amazon, Ravurer };

// Beside the properties of decor that is a product on sale somewhere. Its texts may know newer values.
class PurchasablePropProperties : public Component {
 public:
  // By the shop to which the text "prop_<id>_url" leads.
  static PropVendor GetPropVendor(const std::string& propId);

  float Stars = 0;
  int Ratings = 0;  // how many
  bool IsAmazonsChoice = false;
};

// A piece of decor, or an item of a room, from close by: bought for hearts, taken back from the garden, or
// looked up in the shop that sells the real thing.
class PropDetailsUIScript : public MenuUIScript, public HudPopup<PropView> {
 public:
  void Setup(const PropView& view) override;
  void OnViewButtonTapped();
  void OnRemoveButtonTapped();
  void OnSwapButtonTapped();
  void OnBuyButtonTapped();

  Ref<CMTextUIHelper> headerText, titleText, ratingsText, descriptionText, priceText;
  Ref<UIImage> propImage, amazonsChoiceImage;
  std::vector<Ref<UIImage>> starImages;
  Ref<Object> starsPanel, amazonButton, ravurerButton, removeButton, swapButton;
  Ref<Button> buyButton;

 private:
  void ShowProduct(const PurchasablePropProperties* product);
  void Report(const char* step) const;

  std::string propId_;
  bool isInGarden_ = false;  // the player is choosing what to put up
  Ref<AnchorUI> anchor_;     // on which it stands
};

}  // namespace casmora
