/*
 * Turns directions and camera rotations into bearings, and bearings into points on the circle
 * around a part of the house.
 */
#include "house/camera/CameraOrbit.h"

namespace casmora {

float Wrapped(float degrees) {
  degrees = std::fmod(degrees, 360.0f);
  return degrees < 0 ? degrees + 360 : degrees;
}

float GetCameraAngle(const Vector3& away) {
  return away.x == 0 && away.z == 0 ? 0 : Wrapped(Degrees(std::atan2(away.z, away.x)));
}

float BearingOf(const Quaternion& cameraRotation) {
  return Wrapped(270 - cameraRotation.Euler().y);
}

Vector3 CameraOrbit::At(float bearing) const {
  float angle = Radians(bearing);
  return origin + Vector3(radius * std::cos(angle), 0, radius * std::sin(angle));
}

float CameraOrbit::Distance(float pitch) const {
  return std::max(radius, 0.0f) / std::cos(Radians(pitch));
}

float CameraOrbit::CornerNear(float bearing) const {
  const float corners[] = {corner, 180 - corner, 180 + corner, 360 - corner};
  // The quarter of the circle picks the corner: with a corner of 30, a bearing of 100 falls into
  // the second and gives 150.
  return corners[static_cast<size_t>(Wrapped(bearing) / 90) % std::size(corners)];
}

}  // namespace casmora
