#pragma once
#include "core/Singleton.h"
#include "engine/input/Gestures.h"

namespace casmora {

// Turns the gestures beside it into moves of the house's camera, taps on the house, and steps into it when
// the player holds a finger on it.
class PlayerInterfaceScript : public Singleton<PlayerInterfaceScript> {
 public:
  // Where a job was collected the finger may rest for a while.
  void SuspendViewSwitching() { suspended_ = kSuspension; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  static constexpr float kSuspension = 3;  // seconds

  void FingerTouchStart(const Gesture& gesture);
  void SimpleTap(const Gesture& gesture);
  void Drag(const Gesture& gesture);
  void DragTwoFinger(const Gesture& gesture);
  void Pinch(const Gesture& gesture);
  void LongTap(const Gesture& gesture);
  static bool MayMove(const Gesture& gesture);
  Task GoInside();

  float suspended_ = 0;
  bool hasSwitched_ = false;  // one step a touch
};

}  // namespace casmora
