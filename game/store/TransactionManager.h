#pragma once
#include "core/Engine.h"

namespace casmora {

// The platform's store for real money.
class TransactionManager : public Component {
 public:
  void GetStoreItems();  // asks for the products' prices in the player's currency
};

}  // namespace casmora
