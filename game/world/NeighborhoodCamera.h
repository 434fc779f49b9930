#pragma once
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Camera.h"

namespace casmora {

// Looks at a city from above, always equally steeply. It circles an axis through the point that it looks at,
// and rises and sinks along its line of sight.
class NeighborhoodCamera : public Component {
 public:
  static constexpr float MAIN_CAMERA_FOV = 20;

  void InitCamera(const Transform* firstSight);  // the map is there; begins at a place worth seeing

  void RotateCamera_Neighborhood(float degree);
  void ZoomCamera_Neighborhood(float deltaY);  // units upwards
  // The ground follows a finger: it moves the other way than the camera.
  void PanCamera_Neighborhood(Vector2 startPosition, Vector2 deltaPosition, float deltaTime);
  void PanCameraEnd_Neighborhood(Vector2 startPosition);  // it drifts on
  void UpdateAndCheckCameraPositionAndOrigin();           // once a frame, while it drifts

  void TeleportToHouse(const Vector3& housePosition);
  // All of these and one of the others come into that part of the screen, from near by and with the last of
  // these close to its middle and the other beside it.
  void ShowWithOneOf(const std::vector<Vector3>& places, const std::vector<Vector3>& others,
                     const Rect& part);
  // Ignored while another flight is under way.
  void FlyToHousePosition(const Vector3& housePosition);
  void FlyToTargetPoint(const Vector3& targetLookAtPoint);  // stays as high as it is
  void ComeFrom(const Vector3& sight);  // shows it from afar, and eases from there to where it is now
  // Down to a house, to look at it from that side.
  void FlyCloseTo(const Vector3& position, const Vector3& side);

  float cameraDefaultHeight = 60;  // over the point that it looks at
  float cameraAngle = 26;          // downwards
  float maxOffset = 35,
        minOffset = 15;  // how far it stays within the city's edge, from the top and from below
  float offsetYMax = 25, offsetYMin = 25;  // how far it rises and sinks from where it began

 private:
  bool FindCity();
  void GetBorder();
  void Place();
  void Stand(const Vector3& origin);
  Vector3 Limited(const Vector3& move) const;  // so that the centre stays within its limits
  Vector3 GetMoveToHouseVector(const Vector3& housePosition) const;
  void Bring(const std::vector<Vector3>& places, const Rect& part);  // their middle
  Bounds Seen(const std::vector<Vector3>& places) const;             // on the screen, 0 to 1
  std::optional<Vector3> GroundMove(Vector2 from, Vector2 delta) const;
  float Tangent() const;
  Vector3 PlaceOnCircle() const;
  void FlyTo(const Vector3& lookAt, float height, float turn = 0);  // degrees on the circle
  void Come();
  Transform& CameraPlace() const { return *camera_->GetTransform(); }

  Ref<Camera> camera_;
  Bounds city_;
  Vector3 origin_;     // the centre of its circle, straight above the point that it looks at
  float height_ = 0;   // over that point
  float angle_ = 0;    // on the circle, from +x towards +z
  Vector3 min_, max_;  // limits of the centre
  Vector2 lastDeltaPosition_;
  float lastDeltaTime_ = 0;
  std::optional<Vector3> comesFrom_;
  float comesFromDistance_ = 0;
  float flightTime_ = 0;  // of all other flights
};

}  // namespace casmora
