#pragma once
#include <vector>

namespace engine {

// The way from one value to the next. Back and Elastic pass the end and return, Step stays until the end.
enum class Easing { Linear, In, Out, InOut, InBack, OutBack, InOutBack, OutBounce, OutElastic, Step };

float Ease(Easing easing, float t);  // 0 at 0 and 1 at 1; t is kept in 0..1

struct CurveKey {
  float time = 0, value = 0;
  Easing easing = Easing::Linear;  // on the way to this key
};

// A number over time. Before its first and after its last key it holds their values, which may be any.
// In scene data: the name of an easing (from 0, 0 to 1, 1), or keys: [[0, 0], [0.3, 1.2, "Out"], [0.4, 1]].
class Curve {
 public:
  Curve() : Curve(Easing::Linear) {}
  explicit Curve(Easing easing) : keys_{{0, 0}, {1, 1, easing}} {}
  explicit Curve(std::vector<CurveKey> keys);  // in any order; none is always 0

  float At(float time) const;
  float Duration() const { return keys_.empty() ? 0 : keys_.back().time; }
  const std::vector<CurveKey>& Keys() const { return keys_; }

 private:
  std::vector<CurveKey> keys_;
};

}  // namespace engine
