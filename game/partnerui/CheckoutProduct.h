#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "partnershop/ProductRecords.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

std::string InDollars(double amount);  // the partner sells in dollars, whatever the player speaks

// A colour in which the product comes.
class ProductColorToggle : public Component {
 public:
  Ref<Button> button;
  Ref<UIImage> color;
  Ref<Object> mark;  // on the chosen one
};

// The product from close by: what it is like, what it costs, how many.
class CheckoutProduct : public Component {
 public:
  void Show(const SingleProductDataClass& product, int quantity);

  Ref<CMTextUIHelper> titleText, descriptionText, priceText, fullPriceText, quantityText, subtotalText,
      shippingText, reviewsText;
  Ref<ScrollView> descriptionList;
  Ref<Button> minusButton, plusButton;
  Ref<Object> starsPanel;
  std::vector<Ref<UIImage>> starImages;

 private:
  void ShowRating(const SingleProductDataClass& product);

  std::string shown_;
};

}  // namespace casmora
