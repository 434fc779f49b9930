/*
 * Subscribes to the gesture listener on the same object and passes its gestures on, after a few
 * guards, to the city's orbit camera or, for a tap, to the city itself. Moves of the camera share
 * the check in MayMove; a touch start and a tap look only at the UI and at an automatic flight.
 * Pinch and two-finger drag each set a flag that blocks one-finger panning, and the next touch
 * start clears both.
 */
#include "world/NeighborhoodInterfaceScript.h"

#include "core/OnScreen.h"
#include "core/The.h"
#include "engine/render/Camera.h"
#include "engine/ui/Pointer.h"
#include "world/CameraManagerScript.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(NeighborhoodInterfaceScript) {}

namespace {

constexpr float kPixelsPerDegree = 10, kPixelsPerHeight = 20;

bool IsFlying() {
  const auto* camera = CameraManagerScript::S();
  return camera && camera->IsAutoMove();
}

NeighborhoodCamera& OrbitCamera() {
  return *NeighborhoodManagerScript::S()->orbitCamera;
}

}  // namespace

void NeighborhoodInterfaceScript::OnCreate() {
  auto& gestures = *Get<GestureListener>();
  auto bind = [this](Event<const Gesture&>& event,
                     void (NeighborhoodInterfaceScript::*handler)(const Gesture&)) {
    // The handler is captured by value because bind's own parameter is gone by the time the event
    // fires.
    event.Add([this, handler](const Gesture& gesture) { (this->*handler)(gesture); }, this);
  };
  using This = NeighborhoodInterfaceScript;
  bind(gestures.onTouchStart, &This::FingerTouchStart);
  bind(gestures.onTap, &This::SimpleTap);
  bind(gestures.onDrag, &This::Drag);
  bind(gestures.onDragEnd, &This::DragEnd);
  bind(gestures.onPinch, &This::Pinch);
  bind(gestures.onTwoFingerDrag, &This::DragTwoFinger);
}

// Below the world map no camera is on.
bool NeighborhoodInterfaceScript::MayMove() {
  return Camera::Main() && !The<OnScreen>().inMenu && !IsFlying();
}

void NeighborhoodInterfaceScript::FingerTouchStart(const Gesture& gesture) {
  if (gesture.overUI || IsFlying()) return;
  CameraManagerScript::S()->TouchStop();
  isPinching_ = isDoubleDragging_ = false;
}

void NeighborhoodInterfaceScript::SimpleTap(const Gesture& gesture) {
  if (!gesture.overUI && !IsFlying()) NeighborhoodManagerScript::S()->Click(gesture.position);
}

// The ground stays below the finger, so the camera moves the other way.
void NeighborhoodInterfaceScript::Drag(const Gesture& gesture) {
  // The flags matter as well as the finger count: after a pinch one finger may stay down and would
  // otherwise pan with a jump.
  if (!MayMove() || gesture.fingers != 1 || isPinching_ || isDoubleDragging_) return;
  OrbitCamera().PanCamera_Neighborhood(gesture.position, gesture.movement * -1, gesture.sinceLast);
}

void NeighborhoodInterfaceScript::DragEnd(const Gesture& gesture) {
  if (MayMove() && !isPinching_ && !isDoubleDragging_)
    OrbitCamera().PanCameraEnd_Neighborhood(gesture.position);
}

void NeighborhoodInterfaceScript::Pinch(const Gesture& gesture) {
  if (!MayMove()) return;
  PointerInput::Cancel();  // one of the fingers may rest on a button, which isn't meant
  isPinching_ = true;
  // The sign is turned round: a pinch of 40 gives 40 / -20 = -2.
  OrbitCamera().ZoomCamera_Neighborhood(gesture.pinch / -kPixelsPerHeight);
}

void NeighborhoodInterfaceScript::DragTwoFinger(const Gesture& gesture) {
  if (!MayMove()) return;
  isDoubleDragging_ = true;
  // Only the sideways part turns the camera: a movement of 50 gives 50 / -10 = -5.
  OrbitCamera().RotateCamera_Neighborhood(gesture.movement.x / -kPixelsPerDegree);
}

}  // namespace casmora
