#pragma once
#include <functional>

namespace engine {

// The steps of a frame, in order.
enum class FrameStep {
  Input,      // keys, pointer, UI events, gestures
  Network,    // finished requests, then realtime events
  Fixed,      // every 0.02 s: OnFixedUpdate, bodies, contacts
  Update,     // OnStart of new components, OnUpdate
  Tasks,      // tasks and delayed calls that are due
  Animation,  // animators write after OnUpdate
  LateUpdate,
  Layout,
  Draw,        // left out when headless
  EndOfFrame,  // tasks waiting for it
  Free,        // memory of destroyed objects
};

inline constexpr float kFixedStep = 0.02f;

// A part of the engine takes its place in the frame by a static hook beside its code. Hooks of one step run
// by rising order; equal ones in no particular order.
class FrameHook {
 public:
  FrameHook(FrameStep step, std::function<void()> run, int order = 0);
};

void RunFrame(float seconds, bool draw = false);

}  // namespace engine
