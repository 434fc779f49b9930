#pragma once
#include "engine/ui/UIImage.h"
#include "ui/Rows.h"

namespace casmora {

// A house for each one that the newest city wants sold before the next city opens; those to come are faded.
class NeighborhoodProgressBarUIScript : public Component {
 public:
  Rows<UIImage> houseCells;
  Color fadedColor{1, 1, 1, 0.45f};

 protected:
  void OnStart() override;
};

}  // namespace casmora
