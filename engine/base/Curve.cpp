/*
 * Shapes how a value moves over time. Curve::At finds the two keys around a time and lets Ease
 * bend the share of the way between them. Ease first keeps t in 0..1; Out and OutBack are then In
 * and InBack run backwards, as 1 - f(1 - t).
 */
#include "engine/base/Curve.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;

// How far Back goes past the end: a tenth.
constexpr float kOvershoot = 1.70158f;

float Back(float t) {
  return t * t * ((kOvershoot + 1) * t - kOvershoot);
}

float Bounce(float t) {
  // Falls, then three ever lower hops.
  struct Hop {
    float until, middle, low;
  };
  // until and middle are in elevenths of the time, low is the height at the middle. 7.5625 is (11
  // / 4) squared, so the first hop reaches 1 at t = 4/11.
  constexpr Hop hops[] = {{4, 0, 0}, {8, 6, 0.75f}, {10, 9, 0.9375f}, {11, 10.5f, 0.984375f}};
  for (const Hop& hop : hops) {
    float away = t - hop.middle / 11;
    if (t * 11 <= hop.until) return 7.5625f * away * away + hop.low;
  }
  return 1;
}

float Elastic(float t) {
  // The ends are returned as they are, since the formula gives about 1.0005 at 1.
  return t <= 0 || t >= 1 ? t : std::exp2(-10 * t) * std::sin((t * 10 - 0.75f) * 2 * kPi / 3) + 1;
}

}  // namespace

float Ease(Easing easing, float t) {
  t = std::clamp(t, 0.f, 1.f);
  float left = 1 - t;
  switch (easing) {
    case Easing::Linear:
      return t;
    case Easing::In:
      return t * t;
    case Easing::Out:
      return 1 - left * left;
    case Easing::InOut:
      return t < 0.5f ? 2 * t * t : 1 - 2 * left * left;
    case Easing::InBack:
      return Back(t);
    case Easing::OutBack:
      return 1 - Back(left);
    case Easing::InOutBack:
      return t < 0.5f ? Back(2 * t) / 2 : 1 - Back(2 * left) / 2;
    case Easing::OutBounce:
      return Bounce(t);
    case Easing::OutElastic:
      return Elastic(t);
    case Easing::Step:
      return t < 1 ? 0 : 1;
  }
  return t;
}

Curve::Curve(std::vector<CurveKey> keys) : keys_(std::move(keys)) {
  // Stable, so that two keys of the same time keep their order and make a jump to the later one.
  std::stable_sort(keys_.begin(), keys_.end(), [](const auto& a, const auto& b) { return a.time < b.time; });
}

float Curve::At(float time) const {
  auto next = std::upper_bound(keys_.begin(), keys_.end(), time,
                               [](float wanted, const CurveKey& key) { return wanted < key.time; });
  if (next == keys_.begin()) return keys_.empty() ? 0 : keys_.front().value;
  const CurveKey& from = *std::prev(next);
  if (next == keys_.end()) return from.value;
  // next is later than from, so this never divides by zero. Linear keys (0, 0) and (2, 10) give
  // 2.5 at 0.5.
  return from.value +
         (next->value - from.value) * Ease(next->easing, (time - from.time) / (next->time - from.time));
}

}  // namespace engine
