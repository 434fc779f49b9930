#pragma once
#include "selling/SoldHouse.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// What a sale has brought: the stars of the house, its price, which counts up, and the profit.
class SaleResult : public Component {
 public:
  void Show(const SoldHouse& sale);

  Ref<Object> stars;
  Ref<Object> comfort;  // after a loss
  Ref<CMTextUIHelper> price, profit;
};

}  // namespace casmora
