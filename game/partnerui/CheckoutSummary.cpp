/*
 * Writes an order and its totals into the rows of a summary panel. The caller gathers the order's
 * texts; the amounts come from the prepared order and are shown as given, with nothing added up
 * here. Show overwrites every row, so the same panel can take another order later.
 */
#include "partnerui/CheckoutSummary.h"

#include "core/GameText.h"
#include "partnershop/OrderRecords.h"
#include "partnerui/CheckoutProduct.h"

namespace casmora {

DESCRIBE(CheckoutSummary) {
  Field("titleText", &CheckoutSummary::titleText);
  Field("nameText", &CheckoutSummary::nameText);
  Field("addressText", &CheckoutSummary::addressText);
  Field("cardText", &CheckoutSummary::cardText);
  Field("subtotalCaption", &CheckoutSummary::subtotalCaption);
  Field("subtotalText", &CheckoutSummary::subtotalText);
  Field("shippingText", &CheckoutSummary::shippingText);
  Field("taxText", &CheckoutSummary::taxText);
  Field("coloradoTaxText", &CheckoutSummary::coloradoTaxText);
  Field("totalText", &CheckoutSummary::totalText);
  Field("coloradoTaxRow", &CheckoutSummary::coloradoTaxRow);
}

void CheckoutSummary::Show(const Order& order, const PrepareTotals& totals) {
  using enum CMTextUIHelper::ColorType;
  titleText->SetText(CMTextUIHelper::PlainText(order.product));
  nameText->SetText(CMTextUIHelper::PlainText(order.name));
  addressText->SetText(CMTextUIHelper::PlainText(order.address));
  cardText->SetText(GameText("ravurer_checkout_label_ends_with", order.cardEnding));
  subtotalCaption->SetText(GameText("ravurer_checkout_label_subtotal", order.quantity));
  subtotalText->SetText(InDollars(totals.subTotal));
  // Zero or less counts as free and shows the green label; 5.99 shows $5.99 in the standard
  // colour.
  const bool isFree = totals.shippingTotal <= 0;
  shippingText->SetTextAndColor(
      isFree ? GameText("ravurer_checkout_label_free") : InDollars(totals.shippingTotal),
      isFree ? GreenText : StandardText);
  taxText->SetText(InDollars(totals.taxTotal));
  // Without this tax the whole row goes. Its text is still written, so it never holds the amount
  // of an earlier order.
  coloradoTaxRow->SetActive(totals.coloradoTax > 0);
  coloradoTaxText->SetText(InDollars(totals.coloradoTax));
  totalText->SetText(InDollars(totals.grandTotal));
}

}  // namespace casmora
