#pragma once
#include "core/Engine.h"

namespace casmora {

// Shows the house from outside, as it is now.
class HousePhoto : public Component {
 protected:
  void OnEnable() override;
  void OnUpdate() override;
};

// Shows it small in its garden, for what lies over that.
class HouseGardenView : public Component {
 protected:
  void OnEnable() override;
};

}  // namespace casmora
