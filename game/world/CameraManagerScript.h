#pragma once
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"

namespace casmora {

// Where a ray meets the level y; nothing when it looks past it.
std::optional<Vector3> OnLevel(const Ray& ray, float y);

// Moves the main camera: timed flights between two views, and the moves of fingers within a box. The camera
// drifts on with its Body after a fling.
class CameraManagerScript : public Component {
 public:
  static CameraManagerScript* S();

  void ResetCamera();   // takes the scene's main camera
  void UpdateCamera();  // once a frame, by the scene

  // ---- Flights. While one is under way nothing else moves the camera.
  bool IsAutoMove() const { return isAutoMove_; }
  float Progress() const { return autoMoveCounter_ / autoMoveTime; }  // of the flight, up to 1
  // Turns and change of view are those of the whole way, in degrees.
  void CameraAutoFlyToPoint(const Vector3& targetPosition, float RotatingAngle, float RotatingAngleVerticle,
                            float fov);
  void CameraAutoFlyTo(const Vector3& LookAtPoint, float Y);  // looks there from height Y
  void BreakOff() { isAutoMove_ = false; }                    // what it flew to is gone

  // ---- Fingers
  void TouchStop();
  void TouchMove(Vector2 startPosition, Vector2 deltaPosition, float deltaTime);
  void TouchMoveEnd(Vector2 startPosition);
  void TouchTwist(float degree);
  void TouchRotateVertical(float degree);
  void TouchPinch(float moveSpeed);
  void TouchPinchEnd(float moveSpeed);
  void SimpleMove(const Vector3& distance);
  void SimpleMoveEnd(const Vector3& speed);
  void CameraMoveTo(const Vector3& position);  // to see it in the middle

  void CheckBounds();
  void FixInvalidPosition();
  void CheckBoundsRotation();
  // Would a turn by these degrees look too flat or too steep? When it already does, the camera is turned
  // back.
  bool CheckBoundsRotation(const Vector3& cameraPosition, const Vector3& focusPosition, float degree);

  // ---- Designers, with mouse and keys
  void CameraMove(bool vertical, float moveSpeed);            // upwards; with the right button forwards
  void CameraMoveWorldSpace(bool vertical, float moveSpeed);  // over the ground, a small step each time
  void CameraZoom(float zoomSpeed);
  void CameraTilt(float yawSpeed, float pitchSpeed);
  void CameraPan();
  void FlyThrough(const std::vector<Vector3>& points, const std::vector<Quaternion>& turns);

  Ref<Camera> cam;
  Vector3 min{-50, 3, -50}, max{100, 30, 100};  // where the camera may be
  float xRotationMin = 20, xRotationMax = 80;   // how steeply it looks down
  float moveResistanceFactor = 4, zoomSpeedFactor = 0.1f, rotateSpeedFactor = 0.3f;
  float touchEndThreshold = 7;  // pixels; a slower fling doesn't drift
  float autoMoveTime = 0.5f;    // seconds of every flight

 protected:
  void OnCreate() override;

 private:
  void StartFlight(const Vector3& targetPosition);
  void Fly(float seconds);
  std::optional<Vector3> GroundAt(Vector2 screenPoint) const;
  std::optional<Vector3> Focus() const;  // the ground in the middle of the screen
  bool IsInside(const Vector3& position) const;
  Body* GetBody() const { return cam ? cam->Get<Body>() : nullptr; }

  Vector2 lastDeltaPosition_;
  float lastDeltaTime_ = 0;

  bool isAutoMove_ = false;
  float autoMoveCounter_ = 0;
  // A second
  Vector3 autoMoveSpeed_;
  float autoMoveAngle_ = 0, autoMoveAngleVerticle_ = 0, autoMoveFOV_ = 0;
};

}  // namespace casmora
