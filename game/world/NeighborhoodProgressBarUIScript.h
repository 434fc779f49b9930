#pragma once
#include "core/Engine.h"

namespace casmora {

// A house for each one that the newest city wants sold before the next city opens; those to come are faded.
class NeighborhoodProgressBarUIScript : public Component {
 public:
  Ref<Object> houseCell;  // copied for each
  Color fadedColor{1, 1, 1, 0.35f};

 protected:
  void OnStart() override;
};

}  // namespace casmora
