#pragma once
#include <string>

#include "ui/CMTextUIHelper.h"

namespace casmora {

struct PrepareTotals;

// Where the order goes, how it is paid, and what it comes to: before the player pays, and after.
class CheckoutSummary : public Component {
 public:
  struct Order {
    std::string product, name, address, cardEnding;
    int quantity = 1;
  };
  void Show(const Order& order, const PrepareTotals& totals);

  Ref<CMTextUIHelper> titleText, nameText, addressText, cardText, subtotalCaption, subtotalText, shippingText,
      taxText, coloradoTaxText, totalText;
  Ref<Object> coloradoTaxRow;
};

}  // namespace casmora
