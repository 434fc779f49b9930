/*
 * Hashes lattice corners to repeatable values, blends the four around a point, and adds up such
 * fields at doubling frequencies.
 */
#include "contentbuilder/art/paint/Noise.h"

#include <cmath>

namespace content {

float Noise::Random(unsigned a, unsigned b) {
  uint32_t hash = a * 0x9E3779B1u ^ (b + 0x7F4A7C15u) * 0x85EBCA77u;
  hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
  hash = (hash ^ hash >> 12) * 0x297A2D39u;
  return float((hash ^ hash >> 15) & 0xFFFFFF) / float(0xFFFFFF);
}

float Noise::At(engine::Vector2 point, int repeat) const {
  float left = std::floor(point.x), low = std::floor(point.y);
  auto Ease = [](float t) { return t * t * (3 - 2 * t); };
  auto Corner = [&](int dx, int dy) {
    // The second remainder brings negatives into range: with repeat 4, -1 becomes 3, so both edges
    // share their corners.
    int x = ((int(left) + dx) % repeat + repeat) % repeat, y = ((int(low) + dy) % repeat + repeat) % repeat;
    return Random(unsigned(x * 7919 + y), seed_ * 31 + unsigned(repeat));
  };
  float x = Ease(point.x - left), y = Ease(point.y - low);
  float below = engine::Lerp(Corner(0, 0), Corner(1, 0), x),
        above = engine::Lerp(Corner(0, 1), Corner(1, 1), x);
  return engine::Lerp(below, above, y);
}

float Noise::Soft(engine::Vector2 point, int repeat, int layers) const {
  float sum = 0, weight = 1, total = 0;
  for (int layer = 0; layer < layers; ++layer) {
    sum += At(point, repeat) * weight;
    total += weight;
    // Point and repeat double together, so each finer layer closes at the same place. Dividing by
    // the total keeps the sum in 0..1; layers must be at least 1.
    point = point * 2;
    repeat *= 2;
    weight /= 2;
  }
  return sum / total;
}

}  // namespace content
