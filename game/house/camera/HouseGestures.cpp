/*
 * Turns strokes and pinches into movements of the house's camera. OnCreate subscribes to the
 * GestureListener on the same object; drags and pinches then pass MayMove, which refuses them over
 * the UI, while something else claims the fingers and during a flight. Camera and view are looked
 * up through the scene at each gesture, so nothing is kept here between two of them.
 */
#include "house/camera/HouseGestures.h"

#include "engine/render/Graphics.h"
#include "engine/ui/Pointer.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"

namespace casmora {

DESCRIBE(HouseGestures) {}

namespace {

constexpr float kPixelsPerDegree = 3;
// Close to the middle of the screen a short stroke spans a wide angle, so one event is limited to
// this much either way.
constexpr float kFastestSweep = 20;  // degrees at once

HouseScene& Scene() {
  return *HouseScene::S();
}

// How far the finger went around the middle of the screen.
float Sweep(const Gesture& gesture) {
  // Cross and dot product give atan2 the signed angle between both places: from (100, 0) to (0,
  // 100) is 90 degrees, cut to 20.
  Vector2 center = Graphics::Size() * 0.5f, to = gesture.position - center, from = to - gesture.movement;
  float turn = Degrees(std::atan2(from.x * to.y - from.y * to.x, from.x * to.x + from.y * to.y));
  return std::clamp(turn, -kFastestSweep, kFastestSweep);
}

}  // namespace

void HouseGestures::OnCreate() {
  auto& gestures = *Get<GestureListener>();
  gestures.onDrag.Add([this](const Gesture& gesture) { Turn(gesture); }, this);
  gestures.onTwoFingerDrag.Add([this](const Gesture& gesture) { Pan(gesture); }, this);
  gestures.onTwoFingerStart.Add([](const Gesture&) { Scene().houseCamera->BeginPinch(); }, this);
  gestures.onPinch.Add([this](const Gesture& gesture) { Zoom(gesture); }, this);
}

bool HouseGestures::MayMove(const Gesture& gesture) const {
  return !gesture.overUI && isFree() && !HouseFlights::IsFlying();
}

void HouseGestures::Turn(const Gesture& gesture) const {
  if (gesture.fingers != 1 || !MayMove(gesture)) return;
  const UIState view = Scene().flights->View();
  HouseCamera& camera = *Scene().houseCamera;
  const float turn = gesture.movement.x / kPixelsPerDegree;
  if (turnsOnTheSpot && view == UIState::Room_Inner)
    return camera.GetTransform()->RotateAround(camera.GetTransform()->Position(), Vector3::Up(), turn);
  camera.RotateCamera(view == UIState::Interior_TopDown ? -Sweep(gesture) : -turn);
}

void HouseGestures::Pan(const Gesture& gesture) const {
  if (mayPan() && MayMove(gesture)) Scene().houseCamera->PanCamera(gesture.position, gesture.movement);
}

void HouseGestures::Zoom(const Gesture& gesture) {
  // This comes before the check, so a pinch that is refused still cancels the press.
  PointerInput::Cancel();  // one of the fingers may rest on a button, which isn't meant
  if (!MayMove(gesture)) return;
  if (Scene().houseCamera->ZoomCamera(gesture.pinch)) pinchedOut.Raise();
}

}  // namespace casmora
