/*
 * Slides the camera's viewport aside and fits the house into the rest. StartShiftCamera sets a
 * goal that OnUpdate approaches through Show; ResetCamera skips the way and shows 0 directly.
 */
#include "houseui/ViewportShift.h"

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"

namespace casmora {

DESCRIBE(ViewportShift) {
  Field("selectionPanelShiftTime", &ViewportShift::selectionPanelShiftTime);
}

namespace {

constexpr float kShift = 0.3f, kShiftOnLongScreens = 0.35f;
constexpr float kLongScreen = 2;  // as wide as so many heights

}  // namespace

float ViewportShift::FullShift() {
  const Vector2 screen = Graphics::Size();
  // 2400 by 1080 is 2.22 heights wide and gives 0.35; 1920 by 1080 is 1.78 and gives 0.3.
  return screen.x / screen.y > kLongScreen ? kShiftOnLongScreens : kShift;
}

void ViewportShift::StartShiftCamera() {
  goal_ = FullShift();
}

void ViewportShift::ResetCamera() {
  goal_ = 0;
  Show(0);
}

void ViewportShift::OnUpdate() {
  // The speed grows with the goal, so the full way takes selectionPanelShiftTime for both shifts.
  // The cap makes shift and goal exactly equal in the end, which Show needs to turn smooth edges
  // on again.
  if (shift_ < goal_) Show(std::min(goal_, shift_ + Clock::Delta() * goal_ / selectionPanelShiftTime));
}

// Smooth edges would cost too much while everything moves.
void ViewportShift::Show(float shift) {
  shift_ = shift;
  Camera* camera = Camera::Main();
  if (!camera) return;
  camera->viewport.x = shift;
  camera->antialiased = shift == goal_;
  const auto* scene = HouseScene::S();
  if (scene && scene->IsDoneLoading() && !HouseFlights::IsFlying()) scene->houseCamera->FitInto(1 - shift);
}

}  // namespace casmora
