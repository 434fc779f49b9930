/*
 * Turns the state of mouse and keys into calls on the ITool of the same object and into camera
 * moves. OnUpdate passes on a cancel first, stops there while a panel is open or a text field has
 * the focus, and otherwise serves the tool and the camera. Both halves measure from pressedAt_,
 * which has to be set before the camera's half reads it.
 */
#include "tools/ToolInput.h"

#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "tools/ToolWindow.h"
#include "world/CameraManagerScript.h"

namespace casmora {

DESCRIBE(UserInterfaceScript) {
  Field("ZoomSpeed", &UserInterfaceScript::ZoomSpeed);
  Field("YawSpeed", &UserInterfaceScript::YawSpeed);
  Field("PitchSpeed", &UserInterfaceScript::PitchSpeed);
  Action("ResetCamera", &UserInterfaceScript::ResetCamera);
  Action("ToggleOrthographicCamera", &UserInterfaceScript::ToggleOrthographicCamera);
}

namespace {

constexpr float kDeadZone = 20;  // pixels; a press that moved further is no click
constexpr float kHeightStep = 0.01f;

// Control wins when Shift is held too.
float WithKeys(float slow, float usual, float fast) {
  return Keys::IsDown(Key::Control) ? slow : Keys::IsDown(Key::Shift) ? fast : usual;
}

}  // namespace

void UserInterfaceScript::OnStart() {
  CameraManagerScript::S()->ResetCamera();
}

void UserInterfaceScript::ResetCamera() {
  Transform& eye = *Camera::Main()->GetTransform();
  eye.SetPosition({6, 42, 5});
  eye.SetEuler({90, 0, 0});
}

void UserInterfaceScript::ToggleOrthographicCamera() {
  Camera& eye = *Camera::Main();
  eye.orthographic = !eye.orthographic;
}

void UserInterfaceScript::OnUpdate() {
  auto* tool = Get<ITool>();
  if (Keys::WentDown(Key::Back)) tool->OnCancel();
  if (ToolWindow::S()->IsOpen() || TextInput::Focused()) return;
  const Vector2 pointer = Keys::Pointer();
  const bool isOverScene = !PointerInput::IsOverUI(pointer);
  tool->OnMouseMove(pointer);
  if (Keys::WentDown(MouseButton::Left) || Keys::WentDown(MouseButton::Right) ||
      Keys::WentDown(MouseButton::Middle))
    pressedAt_ = pointer;
  // A press over the window clears the mark, so letting go over the scene is no click.
  if (Keys::WentDown(MouseButton::Left)) isPressed_ = isOverScene;
  // The exchange comes first so that a release uses up the press even when it was too far away.
  // Moving by (12, 9) is 15 pixels and clicks; (16, 12) is exactly 20 and doesn't.
  if (Keys::WentUp(MouseButton::Left) && std::exchange(isPressed_, false) &&
      (pointer - pressedAt_).Length() < kDeadZone)
    tool->OnMouseClick(pointer);
  // Sent on the press, before it is known whether a drag follows.
  if (Keys::WentDown(MouseButton::Right) && isOverScene) tool->OnRightClick(pointer);
  CameraMovementAndZoom();
  if (Keys::WentDown(Key::Tab)) tool->OnToggleSnap();
  // Acts on each update while the key is held: 50 updates add up to 0.5.
  if (Keys::IsDown(Key::Plus) || Keys::IsDown(Key::KeypadPlus)) tool->OnChangeHeight(kHeightStep);
  if (Keys::IsDown(Key::Minus) || Keys::IsDown(Key::KeypadMinus)) tool->OnChangeHeight(-kHeightStep);
  if (Keys::WentUp(Key::R)) tool->OnTurn();
}

void UserInterfaceScript::CameraMovementAndZoom() {
  CameraManagerScript& eye = *CameraManagerScript::S();
  const float speed = WithKeys(0.1f, 0.3f, 1);
  // The keys move the camera wherever the pointer is, so they come before the check of
  // movesCamera_.
  if (const float way = Keys::Axis("Horizontal"); way != 0) eye.CameraMove(false, speed * way);
  if (const float way = Keys::Axis("Vertical"); way != 0) eye.CameraMove(true, speed * way);
  const float wheel = Keys::Axis("Mouse ScrollWheel");
  const bool isPress = Keys::WentDown(MouseButton::Left) || Keys::WentDown(MouseButton::Right) ||
                       Keys::WentDown(MouseButton::Middle);
  // Decided at the press or the wheel's turn and then kept, so a drag that began over the scene
  // goes on when it crosses the window.
  if (isPress || wheel != 0) movesCamera_ = !PointerInput::IsOverUI(Keys::Pointer());
  if (isPress) isDrag_ = false;
  if (!movesCamera_) return;
  if (wheel != 0) eye.CameraZoom(ZoomSpeed * WithKeys(0.1f, 1, 10) * wheel);
  // Once set, it holds until the next press, even if the pointer comes back near the start.
  if (!isDrag_ && !isPress) isDrag_ = (Keys::Pointer() - pressedAt_).Length() >= kDeadZone;
  if (!isDrag_) return;  // a click leaves the camera alone
  if (Keys::IsDown(MouseButton::Left) || Keys::IsDown(MouseButton::Right))
    eye.CameraTilt(YawSpeed, PitchSpeed);
  if (Keys::IsDown(MouseButton::Middle)) eye.CameraPan();
}

}  // namespace casmora
