/*
 * Converts between world, viewport and screen for a camera looking along its +z, and tests boxes
 * against what it sees. The sideways shift aside enters the projection, ToViewport and ToWorld
 * alike; a change to one must be made in the others, or picking and drawing drift apart. Depth is
 * the distance along the view axis, not along the ray.
 */
#include "engine/render/View.h"

#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

namespace engine {

Matrix View::WorldToCamera() const {
  Quaternion inverse = rotation.Inverse();
  return Placement(inverse * -position, inverse, Vector3::One());
}

Matrix View::Projection() const {
  if (orthographic) {
    float top = orthographicSize, right = top * Aspect();
    Matrix projection = glm::orthoLH_NO(-right, right, -top, top, nearPlane, farPlane);
    projection[3][0] += aside;
    return projection;
  }
  Matrix projection = glm::perspectiveLH_NO(Radians(fieldOfView), Aspect(), nearPlane, farPlane);
  // In perspective the shift is multiplied by z and later divided by w, which equals z, so it is
  // the same at each depth. Without perspective it is simply added.
  projection[2][0] += aside;
  return projection;
}

View View::Widened(float width) const {
  View wide = *this;
  wide.pixels.x = 0;
  wide.pixels.width = width;
  // Keeps the middle of the view on its pixel: a view from x = 100, 200 wide, has it at 200, which
  // in a width of 800 is 200 / 800 * 2 - 1 = -0.5.
  wide.aside = (pixels.Center().x + aside * pixels.width / 2) / width * 2 - 1;
  return wide;
}

Seen View::ToViewport(const Vector3& point) const {
  Vector3 local = rotation.Inverse() * (point - position);
  float halfHeight = orthographic ? orthographicSize : local.z * std::tan(Radians(fieldOfView) / 2);
  // The shift is halved because the viewport runs from 0 to 1, the projection from -1 to 1.
  Seen seen{{0.5f + aside / 2, 0.5f}, local.z};
  // A point in the camera's plane has no place in perspective and gets the middle. Behind it the
  // depth is negative and the point is mirrored, so callers must look at the depth.
  if (halfHeight == 0) return seen;
  seen.point += Vector2(local.x / Aspect(), local.y) / (halfHeight * 2);
  return seen;
}

Seen View::ToScreen(const Vector3& point) const {
  Seen seen = ToViewport(point);
  seen.point = pixels.Min() + seen.point * pixels.Size();
  return seen;
}

Vector3 View::ToWorld(Vector2 screenPoint, float depth) const {
  Vector2 offset = screenPoint - pixels.Center() - Vector2(aside * pixels.width / 2, 0);
  float halfHeight = orthographic ? orthographicSize : depth * std::tan(Radians(fieldOfView) / 2);
  // World units for one pixel at this depth: a half height of 5 on 1000 pixels gives 0.01.
  float unit = halfHeight * 2 / pixels.height;
  return position + rotation * Vector3(offset.x * unit, offset.y * unit, depth);
}

Ray View::RayThrough(Vector2 screenPoint) const {
  Vector3 origin = ToWorld(screenPoint, nearPlane);
  Vector3 direction =
      orthographic ? rotation * Vector3::Forward() : (ToWorld(screenPoint, 1) - position).Normalized();
  return {origin, direction};
}

Frustum::Frustum(const Matrix& m) {
  // Each pair of planes comes from -w <= axis <= w, as w + axis and w - axis. They are not
  // normalized, so just the sign of a distance means something.
  for (int i = 0; i < 6; ++i) {
    int axis = i / 2;
    float sign = i % 2 ? -1.0f : 1.0f;
    Vector3 normal(m[0][3] + sign * m[0][axis], m[1][3] + sign * m[1][axis], m[2][3] + sign * m[2][axis]);
    planes_[i] = {normal.x, normal.y, normal.z, m[3][3] + sign * m[3][axis]};
  }
}

bool Frustum::Touches(const Vector3& center, const Vector3& half) const {
  for (const Vector4& p : planes_) {
    float distance = p.x * center.x + p.y * center.y + p.z * center.z + p.w;
    // Tests the corner of the box farthest along the plane's normal. If even that is behind, the
    // box is out; a box past a corner of the view may still pass.
    if (distance + std::abs(p.x) * half.x + std::abs(p.y) * half.y + std::abs(p.z) * half.z < 0) return false;
  }
  return true;
}

}  // namespace engine
