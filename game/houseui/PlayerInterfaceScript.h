#pragma once
#include "core/Singleton.h"
#include "house/camera/HouseGestures.h"

namespace casmora {

// Turns the gestures beside it into taps on the house, and steps into it when the player holds a finger on
// it. HouseGestures looks after the moves within a view.
class PlayerInterfaceScript : public Singleton<PlayerInterfaceScript> {
 public:
  // Where a job was collected the finger may rest for a while.
  void SuspendViewSwitching() { suspended_ = kSuspension; }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  static constexpr float kSuspension = 3;  // seconds

  bool MayMove(const Gesture& gesture) const { return Get<HouseGestures>()->MayMove(gesture); }
  void FingerTouchStart(const Gesture& gesture);
  void SimpleTap(const Gesture& gesture);
  void LongTap(const Gesture& gesture);
  void StepOut();
  Task GoInside();

  float suspended_ = 0;
  bool hasSwitched_ = false;  // one step a touch
};

}  // namespace casmora
