#pragma once
#include "core/Engine.h"

namespace casmora {

// What an editor does with mouse and keys. Nothing of this comes while a panel is open or a field is typed
// into, and no click that begins over the window.
class ITool {
 public:
  virtual ~ITool() = default;
  virtual void OnMouseMove(Vector2 pointer) = 0;
  virtual void OnMouseClick(Vector2 pointer) = 0;
  virtual void OnRightClick(Vector2) {}
  virtual void OnTurn() {}
  virtual void OnToggleSnap() {}
  virtual void OnChangeHeight(float) {}
  virtual void OnCancel() = 0;  // also while a panel is open
};

// Reads mouse and keys for the tool beside it, and moves the camera: W A S D or arrows, the wheel, and the
// buttons to turn and to pan.
class UserInterfaceScript : public Component {
 public:
  float ZoomSpeed = 10, YawSpeed = 1, PitchSpeed = 1;

  void ResetCamera();  // straight down, over the lot
  void ToggleOrthographicCamera();

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void CameraMovementAndZoom();

  Vector2 pressedAt_;
  bool isPressed_ = false, movesCamera_ = false;  // since a press over the scene
  bool isDrag_ = false;
};

}  // namespace casmora
