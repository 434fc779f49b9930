#pragma once
#include "data/Profile.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// Hands over what customer support has sent: a message, then one present after the other, if there are any.
class CustomerSupportUIScript : public Component {
 public:
  void ShowHide(bool show);           // hiding goes on with the next present
  void CollectCustomerSupportGift();  // bound in the template

  Ref<MenuUIScript> primaryPanel, secondaryPanel;
  Ref<CMTextUIHelper> titleText, descriptionText, giftTitleText, giftAmountText;
  Ref<Button> collectButton;
  Ref<UIImage> presentImage, giftImage;
  Ref<Object> shine;

 protected:
  void OnStart() override;

 private:
  void ShowNextGift();
  void SetupGiftPanel(const CustomerSupportGiftReward& reward);
};

}  // namespace casmora
