#pragma once
#include "selling/SoldHouse.h"
#include "selling/ui/CMAvatarMaker.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// What a sale has brought: who has the keys now, the stars of the house, its price, which counts up, and the
// profit.
class SaleResult : public Component {
 public:
  void Show(const SoldHouse& sale);

  Ref<CMAvatarMaker> buyers;
  Ref<Object> stars;
  Ref<CMTextUIHelper> price, profit;

 private:
  void ThrowCoins();
};

}  // namespace casmora
