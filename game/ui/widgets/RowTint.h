#pragma once
#include "core/Engine.h"

namespace casmora {

// Beside the image below a picture in a list: each card has another colour than those around it.
class RowTint : public Component {
 protected:
  void OnEnable() override;
};

}  // namespace casmora
