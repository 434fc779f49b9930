#pragma once
#include "engine/base/Math.h"

namespace engine::gl {

// How far the sun gets, for the whole scene. It is kept from frame to frame, and only the places where
// something moved are drawn again.
class ShadowMap {
 public:
  static constexpr int kSize = 2048;
  static constexpr float kWidest = 260;  // units that it covers at most, around where the camera looks

  // While the view moves, small changes may wait until the last ones have been seen for some frames.
  static void Update(const Quaternion& light, const Vector3& focus, bool canWait = false);
  static const Matrix& WorldToTexture();  // 0..1 on all axes
  static float Texel();                   // units
  static unsigned Texture();
};

}  // namespace engine::gl
