/*
 * Fills the product page of the checkout from a product record and a quantity, and turns amounts
 * into dollar text, for the order summary as well. Show writes all its texts afresh on each call,
 * so it can be repeated whenever the quantity changes. The one thing it remembers is which product
 * it showed last.
 */
#include "partnerui/CheckoutProduct.h"

#include <cmath>

#include "core/GameText.h"

namespace casmora {

DESCRIBE(ProductColorToggle) {
  Field("button", &ProductColorToggle::button);
  Field("color", &ProductColorToggle::color);
  Field("mark", &ProductColorToggle::mark);
}

DESCRIBE(CheckoutProduct) {
  Field("titleText", &CheckoutProduct::titleText);
  Field("descriptionText", &CheckoutProduct::descriptionText);
  Field("priceText", &CheckoutProduct::priceText);
  Field("fullPriceText", &CheckoutProduct::fullPriceText);
  Field("quantityText", &CheckoutProduct::quantityText);
  Field("subtotalText", &CheckoutProduct::subtotalText);
  Field("shippingText", &CheckoutProduct::shippingText);
  Field("reviewsText", &CheckoutProduct::reviewsText);
  Field("descriptionList", &CheckoutProduct::descriptionList);
  Field("minusButton", &CheckoutProduct::minusButton);
  Field("plusButton", &CheckoutProduct::plusButton);
  Field("starsPanel", &CheckoutProduct::starsPanel);
  Field("starImage", &CheckoutProduct::starImages);
}

std::string InDollars(double amount) {
  std::string text = fmt::format("{:.2f}", amount);
  constexpr size_t kCents = 3, kGroup = 3;
  // Commas go in from the right, so the places still to come don't shift: for 1234567.50 end
  // starts at 7, the commas land at 4 and then at 1, and the result is 1,234,567.50. With three
  // digits or fewer the loop doesn't run.
  for (size_t end = text.size() - kCents; end > kGroup; end -= kGroup) text.insert(end - kGroup, ",");
  return "$" + text;
}

void CheckoutProduct::Show(const SingleProductDataClass& product, int quantity) {
  using enum CMTextUIHelper::ColorType;
  titleText->SetText(CMTextUIHelper::PlainText(product.name));
  descriptionText->SetText(CMTextUIHelper::PlainText(product.longDescription));
  // exchange stores the new id and gives back the old one. The description jumps to position 1 for
  // another product, but stays where the player scrolled it when only the quantity changes.
  if (std::exchange(shown_, product.itemId) != product.itemId) descriptionList->SetVerticalPosition(1);

  quantityText->SetText(std::to_string(quantity));
  minusButton->SetInteractable(quantity > 1);
  plusButton->SetInteractable(quantity < product.LargestQuantity());

  priceText->SetText(InDollars(product.salePrice));
  fullPriceText->SetActive(product.msrp > product.salePrice);
  fullPriceText->SetText(InDollars(product.msrp));
  subtotalText->SetText(InDollars(product.SubTotal(quantity)));
  const bool isFree = product.ShipsFree(quantity);
  shippingText->SetTextAndColor(
      isFree ? GameText("ravurer_checkout_label_free") : InDollars(product.standardShipRate),
      isFree ? GreenText : StandardText);
  ShowRating(product);
}

void CheckoutProduct::ShowRating(const SingleProductDataClass& product) {
  // A rating that can't be read counts as 0, which hides both the stars and the number of reviews.
  const float stars = ParseNumber<float>(product.customerRating).value_or(0);
  starsPanel->SetActive(stars > 0);
  // Each image gets what those before it leave over: 3.5 stars give 3.5, 2.5, 1.5 and 0.5, so the
  // fourth is half full. This relies on SetFillAmount to bound amounts outside 0 to 1.
  for (size_t i = 0; i < starImages.size(); ++i) starImages[i]->SetFillAmount(stars - static_cast<float>(i));
  reviewsText->SetActive(stars > 0 && product.numReviews > 0);
  reviewsText->SetText(GameText("prop_reviews_detail", FormatNumber(product.numReviews, "N0")));
}

}  // namespace casmora
