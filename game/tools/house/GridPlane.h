#pragma once
#include "core/Engine.h"

namespace casmora {

// Lines on the floor that is being edited, one a cell.
class GridPlane : public Component {
 public:
  void ViewHideGrid();

 protected:
  void OnStart() override;

 private:
  void Follow();
};

// Arrows over the windows and the doors of the chosen room, or of all rooms while none is chosen.
class OpeningPointers : public Component {
 public:
  void Toggle();

 protected:
  void OnStart() override;

 private:
  void Point();
};

}  // namespace casmora
