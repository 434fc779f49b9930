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

}  // namespace casmora
