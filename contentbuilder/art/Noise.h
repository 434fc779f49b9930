#pragma once
#include "engine/base/Math.h"

namespace content {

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
