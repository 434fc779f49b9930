#pragma once
#include <functional>
#include <vector>

#include "engine/animation/AnimatorController.h"

namespace engine {

// The tracks of one state, tied to what they move.
class Pose {
 public:
  Pose(const AnimatorState& state, Object& root);

  void Apply(float time) const;
  bool IsEmpty() const { return movers_.empty(); }

 private:
  std::vector<std::function<void(float time)>> movers_;
};

}  // namespace engine
