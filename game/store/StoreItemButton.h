#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "store/StoreItem.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The card of something that the store sells. A tap brings its bill.
class StoreItemButton : public Component {
 public:
  void Setup(const std::string& itemId);  // also in the template, as "item"
  void Setup(const StoreItem& item);
  void Refresh();  // price and stock may have changed

  Ref<Button> button;
  Ref<UIImage> IconImage;
  Ref<CMTextUIHelper> TitleText, DescriptionText, AmountText,
      PriceText;  // the middle two only on large cards
  Ref<Object> heartIcon, DarkenCard;
  Ref<UIImage> Price;  // the plate below the price, where there is one
  std::string item;

 protected:
  void OnStart() override;

 private:
  void OnTapped() const;
};

}  // namespace casmora
