#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/AnimatorController.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Component.h"

namespace engine {

class Pose;

// Plays the states of a controller on its object and those below it, one at a time. Switching the object on
// starts the default state again. It moves only what the present state has tracks for, until the state's end.
class Animator : public Component {
 public:
  Animator();
  ~Animator() override;

  // Takes effect inside the call: the state is in its first pose on return, and stays there for this frame. A
  // share of 1 jumps to its end, past the events before it. False, with a log line and no change, when there
  // is no such state or the object is inactive.
  bool Play(std::string_view state, float share = 0);

  const std::string& StateName() const;  // empty while nothing plays
  bool IsIn(std::string_view state) const { return StateName() == state; }
  float StateLength() const;     // seconds of the present state
  float NormalizedTime() const;  // in lengths of the state; goes on past 1
  float LengthOf(std::string_view state) const;  // 0 when there is none

  // Values that the controller's conditions wait for.
  void SetTrigger(std::string_view name);
  void SetBool(std::string_view name, bool value) { SetInt(name, value); }
  void SetInt(std::string_view name, int value);
  int GetInt(std::string_view name) const;  // truth values are 0 and 1

  // For this animator only. An event that the state has already is not added again.
  void AddEvent(std::string_view state, const ClipEvent& event);

  const AnimatorControllerPtr& Controller() const { return controller_; }
  void SetController(AnimatorControllerPtr controller);  // begins with its default state

  float speed = 1;
  bool unscaled = false;  // goes on while the game's time stands still

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend struct AnimationHook;
  struct Value {
    std::string name;
    int value;
  };
  struct AddedEvent {
    std::string state;
    ClipEvent event;
  };

  static void AdvanceAll();
  void Advance();
  void Begin(const AnimatorState& state, float share);
  void BeginDefault();
  bool Follow(std::string_view name, int value);  // the conditions; false when none waits for the name
  void ApplyPose();
  void CollectEvents();
  bool RaiseEvents(double until);  // false when one of them began another state or stopped the animator
  void Raise(const ClipEvent& event);

  AnimatorControllerPtr controller_;
  const AnimatorState* state_ = nullptr;  // of the controller
  std::unique_ptr<Pose> pose_;
  double time_ = 0;  // seconds in the state
  int64_t begunIn_ = 0;
  unsigned plays_ = 0;
  std::vector<ClipEvent> events_;  // of the present state, added ones included
  size_t nextEvent_ = 0;
  std::vector<Value> values_;
  std::vector<AddedEvent> added_;
};

}  // namespace engine
