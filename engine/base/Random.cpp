#include "engine/base/Random.h"

#include <array>
#include <chrono>

namespace engine {
namespace {

std::array<Random, 4>& Shared() {
  static std::array<Random, 4> generators;
  return generators;
}

uint64_t SeedFromTime() {
  static uint64_t count = 0;  // generators made within one tick differ too
  auto now = std::chrono::system_clock::now().time_since_epoch().count();
  return static_cast<uint64_t>(now) + (++count << 40);
}

}  // namespace

Random& Random::Game() {
  return Shared()[0];
}
Random& Random::Effects() {
  return Shared()[1];
}
Random& Random::Offers() {
  return Shared()[2];
}
Random& Random::Shuffles() {
  return Shared()[3];
}

void Random::SeedAll(uint64_t seed) {
  for (Random& generator : Shared()) generator.Seed(seed++);
}

Random::Random() : state_(SeedFromTime()) {}

int Random::Int(int from, int before) {
  if (before <= from) return from;
  uint64_t count = static_cast<uint64_t>(static_cast<int64_t>(before) - from);
  return static_cast<int>(from + static_cast<int64_t>(Next() * count >> 32));
}

float Random::Float(float from, float to) {
  double share = Next() / 4294967295.0;
  return static_cast<float>(from + (static_cast<double>(to) - from) * share);
}

// A counter in large steps, its bits well mixed: neighbouring seeds have nothing in common from the first
// draw on.
uint32_t Random::Next() {
  uint64_t bits = state_ += 0x9E3779B97F4A7C15;
  bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
  bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
  return static_cast<uint32_t>((bits ^ bits >> 31) >> 32);
}

}  // namespace engine
