#pragma once
#include "core/Engine.h"

namespace casmora {

// Moves the house aside while the renovation menu covers a part of the screen.
class ViewportShift : public Component {
 public:
  void StartShiftCamera();
  void ResetCamera();                                 // back at once
  static float FullShift();                           // with the menu open
  float TotalCurrentShift() const { return shift_; }  // as a share of the screen's width

  float selectionPanelShiftTime = 0.4f;  // seconds

 protected:
  void OnUpdate() override;

 private:
  void Show(float shift);

  float shift_ = 0, goal_ = 0;
};

}  // namespace casmora
