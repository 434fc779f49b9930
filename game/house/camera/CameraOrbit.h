#pragma once
#include "core/Engine.h"

namespace casmora {

inline constexpr float kFloorHeight = 3;
inline constexpr float MAIN_CAMERA_FOV = 20;

float Wrapped(float degrees);               // in [0, 360)
float GetCameraAngle(const Vector3& away);  // bearing of a direction, from +x towards +z
// On which side of what it looks at the camera stands; also when it looks straight down.
float BearingOf(const Quaternion& cameraRotation);

// The circle on which the camera stands around a part of the house, and how far it can be moved from there.
struct CameraOrbit {
  Vector3 center;          // of that part; turns go around it
  Vector3 origin;          // the circle's own centre
  float radius = 0;        // none: the camera stands in the origin
  float reach = 0;         // how far the origin may leave the centre; none: it stays within the area
  float min = 0, max = 0;  // height of the origin, or at eye level the distance from it
  float corner = 0;        // bearing of the corner from which the part was fitted onto the screen
  Bounds area;

  Vector3 At(float bearing) const;
  float Distance(float pitch) const;  // from the camera to the middle of what it looks at
  // The nearest of the four corners that mirror the fitted one.
  float CornerNear(float bearing) const;
};

}  // namespace casmora
