#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/scene/Arguments.h"
#include "engine/scene/Describe.h"

namespace engine {

// Calls an action of the components on the animated object. What the game does next often hangs on it.
struct ClipEvent {
  float time = 0;  // seconds
  std::string action;
  std::vector<Argument> arguments = {};

  friend bool operator==(const ClipEvent&, const ClipEvent&) = default;
};

// One property of one object below the animator, over time.
struct ClipTrack {
  std::string target;         // its path; empty for the animated object
  std::string property;       // "scale", "alpha" ..., or "Type.field" of any component
  int part = 0;               // of a property such as a position, that the first curve moves
  std::vector<Curve> curves;  // one a part
  std::vector<std::pair<float, std::string>> sprites = {};  // in place of curves: time and picture
};

struct AnimatorState {
  std::string name;
  std::string next;  // follows at the end of the clip; without one the last pose stays
  float length = 1;  // seconds
  bool loop = false;
  std::vector<ClipTrack> tracks;
  std::vector<ClipEvent> events;  // by rising time
};

// When this value of an animator becomes so, the state begins, whatever plays.
struct AnimatorCondition {
  std::string name;
  int value;
  std::string state;
};

// Named states with their clips, shared by all animators of a kind. docs/assets.md describes the file.
class AnimatorController {
 public:
  // Mistakes are logged, or given to a checker; the rest of the file counts.
  static std::shared_ptr<const AnimatorController> Read(const std::string& name, const Json& file,
                                                        std::vector<std::string>* mistakes = nullptr);

  const AnimatorState* Find(std::string_view state) const;
  const AnimatorState& Default() const { return states[defaultState]; }

  std::string name;
  std::vector<AnimatorState> states;  // one at least
  std::vector<AnimatorCondition> conditions;
  size_t defaultState = 0;
};

using AnimatorControllerPtr = std::shared_ptr<const AnimatorController>;

}  // namespace engine
