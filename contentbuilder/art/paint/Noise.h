#pragma once
#include <algorithm>

#include "engine/base/Math.h"

namespace content {

// From 0 to 1 while the value goes from the one to the other, with soft ends.
inline float Rise(float from, float to, float value) {
  const float way = std::clamp((value - from) / (to - from), 0.f, 1.f);
  return way * way * (3 - 2 * way);
}

// Random ground for drawings: equal for equal seeds on every machine, and without a seam.
class Noise {
 public:
  explicit Noise(unsigned seed) : seed_(seed) {}

  static float Random(unsigned a, unsigned b);  // 0..1

  // 0..1, smooth between whole numbers, repeating after so many of them.
  float At(engine::Vector2 point, int repeat) const;
  // The same in several layers, each half as large.
  float Soft(engine::Vector2 point, int repeat, int layers = 4) const;

 private:
  unsigned seed_;
};

}  // namespace content
