#pragma once
#include "core/Engine.h"

namespace casmora {

// Shows the house on its picture, as one sees it when the picture appears.
class HousePhoto : public Component {
 protected:
  void OnEnable() override;
};

}  // namespace casmora
