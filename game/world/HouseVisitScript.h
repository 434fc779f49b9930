#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "world/HouseManager.h"

namespace casmora {

// A house seen from the street: what it costs, and the button that buys it.
class HouseVisitScript : public MenuUIScript {
 public:
  void Visit(const HousePtr& house);  // the hub knows where it stands

  void OnBuyTapped();   // bound in the template
  void OnBackTapped();  // bound in the template
  void OnTreeTapped();  // bound in the template

  Event<> houseChanged;  // it is the player's now
  Event<> treePicked;
  Event<> left;

  Ref<UIImage> houseIcon;
  Ref<CMTextUIHelper> typeText, detailText, priceText;
  Ref<Button> buyButton, backButton, treeButton;

 protected:
  void OnCreate() override;

 private:
  void ShowState();
  void OnPurchaseEnded(const HouseManager::Purchase& purchase);

  HousePtr house_;
  int price_ = 0;
};

}  // namespace casmora
