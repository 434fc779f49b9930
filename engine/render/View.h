#pragma once
#include "engine/base/Math.h"
#include "engine/physics/Physics.h"

namespace engine {

// Where a point of the world appears.
struct Seen {
  Vector2 point;
  float depth =
      0;  // distance in front of the camera; 0 or less: at or behind it, and the point means nothing

  bool IsInFront() const { return depth > 0; }
};

// How a camera sees, as plain mathematics: neither an object nor a window is needed.
struct View {
  Vector3 position;
  Quaternion rotation;
  float fieldOfView = 60;  // vertical, degrees
  bool orthographic = false;
  float orthographicSize = 5;  // half the height, in units
  float nearPlane = 0.3f, farPlane = 1000;
  Rect pixels{0, 0, 1280, 720};  // the part of the screen that it fills; gives the aspect
  float aside = 0;  // how far to the right of their middle it aims, as a share of half their width

  float Aspect() const { return pixels.width / pixels.height; }
  Matrix WorldToCamera() const;
  Matrix Projection() const;  // left-handed, depth -1..1
  Matrix WorldToClip() const { return Projection() * WorldToCamera(); }
  View Widened(float width) const;  // over all so many pixels, with everything where it was

  Seen ToScreen(const Vector3& point) const;    // pixels, origin lower left
  Seen ToViewport(const Vector3& point) const;  // 0..1 over the filled part
  Vector3 ToWorld(Vector2 screenPoint, float depth) const;
  Ray RayThrough(Vector2 screenPoint) const;
};

// The six planes of what a camera sees.
class Frustum {
 public:
  explicit Frustum(const Matrix& worldToClip);
  bool Touches(const Vector3& center, const Vector3& halfSize) const;
  bool Touches(const Bounds& bounds) const { return Touches(bounds.Center(), bounds.Size() * 0.5f); }

 private:
  Vector4 planes_[6];
};

}  // namespace engine
