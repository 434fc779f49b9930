#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "store/StoreItem.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The bill: what the player gets, what it costs, and a button to buy it.
class Popout : public MenuUIScript {
 public:
  void Setup(const StoreItem& item);
  const StoreItem& Item() const { return item_; }
  void SetBusy(bool busy);  // while it is being bought

  Ref<CMTextUIHelper> TitleText, BodyText, AmountText, RemainingText, PriceText;
  Ref<UIImage> Icon, BasePackageIcon, BundleItemIcon;
  Ref<Object> Panel;
  Ref<Object> HeartsIcon, loadingIcon;
  Ref<Button> PurchaseButton, CloseButton, InfoButton;  // the last one tells what a mystery crate holds

 private:
  StoreItem item_;
};

}  // namespace casmora
