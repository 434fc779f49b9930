#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// Under this id house templates name a floor tile.
class FloorTypeID : public Component {
 public:
  std::string id;
};

}  // namespace casmora
