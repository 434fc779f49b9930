#pragma once
#include "core/Engine.h"
#include "engine/input/Gestures.h"

namespace casmora {

// Turns the gestures beside it into moves of the city's camera and taps on the city.
class NeighborhoodInterfaceScript : public Component {
 public:
  void FingerTouchStart(const Gesture& gesture);
  void SimpleTap(const Gesture& gesture);
  void Drag(const Gesture& gesture);
  void DragEnd(const Gesture& gesture);
  void Pinch(const Gesture& gesture);
  void DragTwoFinger(const Gesture& gesture);

 protected:
  void OnCreate() override;

 private:
  static bool MayMove();

  // Until the next touch begins, one finger left over from two doesn't pan.
  bool isPinching_ = false, isDoubleDragging_ = false;
};

}  // namespace casmora
