#pragma once
#include "core/Engine.h"

namespace casmora {

// The partner's shop: real products for the player's own home.
class RavurerManager : public Component {
 public:
  void SetupTitleData(const JSONObject& ravurerData) {
    isNativeCheckoutEnabled = ravurerData.Object("enabled").Get<bool>("Android");
  }

  bool isNativeCheckoutEnabled = false;
};

}  // namespace casmora
