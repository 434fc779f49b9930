#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "engine/render/Texture.h"
#include "engine/scene/Arguments.h"
#include "engine/scene/Describe.h"

namespace engine {

// Calls an action of the components on the animated object. What the game does next often hangs on it.
struct ClipEvent {
  float time = 0;  // seconds
  std::string action;
  std::vector<Argument> arguments;
};

// One property of one object below the animator, over time.
struct ClipTrack {
  std::string target;    // path, empty for the animated object
  std::string property;  // "scale", "alpha" ..., or "Type.field" for a number of a component
  std::vector<Curve> curves;  // one for each part of the value
  std::vector<std::pair<float, std::string>> sprites;  // instead of curves
};

struct AnimatorState {
  std::string name;
  std::string next;  // follows at the end of the clip; without one the last pose stays
  float length = 1;  // seconds
  bool loop = false;
  std::vector<ClipTrack> tracks;
  std::vector<ClipEvent> events;  // by rising time
};

// When a value of the animator becomes this, the state begins, whatever plays.
struct AnimatorCondition {
  std::string parameter, state;
  int value = 1;
};

// Named states with their clips, shared by all animators of a kind. docs/assets.md describes the file.
class AnimatorController {
 public:
  // Mistakes are errors that name the state; the rest of the file counts.
  static std::shared_ptr<const AnimatorController> Read(const std::string& name, const Json& file,
                                                        std::vector<std::string>* mistakes = nullptr);

  const AnimatorState* Find(std::string_view state) const;
  const AnimatorState& Default() const { return states[static_cast<size_t>(defaultState)]; }

  std::string name;
  std::vector<AnimatorState> states;  // one at least
  std::vector<AnimatorCondition> conditions;
  int defaultState = 0;
};

using AnimatorControllerPtr = std::shared_ptr<const AnimatorController>;

}  // namespace engine
