#pragma once
#include "engine/render/View.h"

namespace engine::gl {

// The rig that is switched on; where there is none, a friendly noon.
struct Lighting {
  Quaternion direction;
  Color sunColor;
  float intensity = 1, shadow = 0;
  Color sky, ground, fogColor;
  float front = 0;
  float fogStart = 0, fogEnd = 0;
  float clearing = 0, cloud = 0;
  Vector3 spot;
  float spotlight = 0, warmth = 0;
  bool isBrief = false;  // for a frame that is gone at once: shadows may have narrower edges

  Lighting();
  bool HasFog() const { return fogEnd > fogStart; }
};

// What the shaders read in their block "Frame".
struct FrameBlock {
  Matrix worldToClip{1}, worldToShadow{1};
  Vector4 eye, sun, sunColor, sky, ground, fogColor, fog, spot;

  FrameBlock() = default;
  FrameBlock(const View& view, const Lighting& light);
  void Upload() const;
};

}  // namespace engine::gl
