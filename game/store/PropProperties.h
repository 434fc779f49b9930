#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// On each piece of decor that stands outside a house.
class PropProperties : public Component {
 public:
  std::string ID;
};

// Decor that looks like a product of the partner's shop.
class RavurerPropProperties : public PropProperties {
 public:
  std::string ProductId;  // in that shop
};

}  // namespace casmora
