/*
 * Plays controller states on scene objects, frame by frame. A frame hook calls AdvanceAll, which
 * goes through the shared list of running animators; Advance then moves each one's time, poses the
 * object, raises the clip events that have come due and goes on to the next state. Play, the
 * default state, conditions and follow-up states all start through Begin, which resets time,
 * events and pose together. Clip events call into other components, which may switch the state or
 * the animator off in the middle of a step, so the code after such a call checks before it goes
 * on.
 */
#include "engine/animation/Animator.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/Pose.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Frame.h"

namespace engine {

DESCRIBE(Animator) {
  // Goes through the setter, so a new controller starts its default state; speed and unscaled are
  // plain members that are read anew each frame.
  Field("controller", &Animator::Controller, &Animator::SetController);
  Field("speed", &Animator::speed);
  Field("unscaled", &Animator::unscaled);
  Action("Play", &Animator::Play);
  Action("SetTrigger", &Animator::SetTrigger);
  Action("SetBool", &Animator::SetBool);
  Action("SetInt", &Animator::SetInt);
}

namespace {

// In seconds. A state of 1 s counts as ended at 0.999995 s.
constexpr double kTolerance = 1e-5;  // many short frames add up to a little less than their sum

// Animators that are gone or disabled stay in here until the next AdvanceAll sweeps them out.
std::vector<Ref<Animator>> running;

}  // namespace

// Stands outside the unnamed namespace because Animator names it as a friend, which gives it
// access to the private AdvanceAll.
struct AnimationHook {
  FrameHook hook{FrameStep::Animation, Animator::AdvanceAll};
} animationHook;

// Both are defined here, where Pose is a complete type; the header only declares it, and
// unique_ptr needs the whole type to delete it.
Animator::Animator() = default;
Animator::~Animator() = default;

// The count is taken before the loop, so an animator enabled by an event waits for the next frame.
// Going by index keeps the loop valid when the list grows, and the second check catches those that
// an earlier animator disabled or destroyed.
void Animator::AdvanceAll() {
  std::erase_if(running, [](const auto& animator) { return !animator || !animator->IsActiveAndEnabled(); });
  for (size_t i = 0, count = running.size(); i < count; ++i) {
    Animator* animator = running[i].Get();
    if (animator && animator->IsActiveAndEnabled()) Guarded("animation", [&] { animator->Advance(); });
  }
}

void Animator::OnEnable() {
  // One disabled and enabled again between two frames is still in the list; a second entry would
  // advance it twice a frame.
  if (std::find(running.begin(), running.end(), this) == running.end()) running.emplace_back(this);
  if (!state_) BeginDefault();  // another component may have begun one in its own creation
}

void Animator::OnDisable() {
  // Only an inactive object loses its state. When just the component is disabled the state is
  // kept, and enabling it goes on from there.
  if (!Owner()->IsActiveInHierarchy()) state_ = nullptr;
}

void Animator::SetController(AnimatorControllerPtr controller) {
  // state_ points into the old controller, so it must be cleared before that controller is let go.
  state_ = nullptr;
  controller_ = std::move(controller);
  if (IsActiveAndEnabled()) BeginDefault();
}

void Animator::BeginDefault() {
  if (!controller_) return;
  Begin(controller_->Default(), 0);
  // Values set earlier, even while the object was inactive, now choose the state; when several
  // match, the last one wins. Triggers are not stored and so are not repeated. The loop runs over
  // a copy, which stays valid if values_ changes meanwhile.
  for (const Value& value : std::vector(values_)) Follow(value.name, value.value);
}

bool Animator::Play(std::string_view state, float share) {
  const AnimatorState* found = controller_ ? controller_->Find(state) : nullptr;
  if (!found) {
    log::Warning("{}: {} has no state {}", Owner()->Path(), controller_ ? controller_->name : "no controller",
                 state);
    return false;
  }
  // Asks about the object only. A disabled animator on an active object takes the first pose but
  // does not advance until it is enabled.
  if (!Owner()->IsActiveInHierarchy()) {
    log::Debug("{}: nothing plays on an inactive object", Owner()->Path());
    return false;
  }
  Begin(*found, share);
  return true;
}

// The order matters: CollectEvents needs the new state_ and time_, and ApplyPose needs the new
// pose_. A share of 0.5 in a state of 2 s starts at 1 s. Raising plays_ tells a RaiseEvents
// further up the call stack that its events are out of date.
void Animator::Begin(const AnimatorState& state, float share) {
  state_ = &state;
  time_ = static_cast<double>(state.length) * share;
  begunIn_ = Clock::Frame();
  ++plays_;
  CollectEvents();
  pose_ = state.tracks.empty() ? nullptr : std::make_unique<Pose>(state, *Owner());
  ApplyPose();
}

void Animator::ApplyPose() {
  if (!pose_) return;
  double length = state_->length;
  // At 2.5 s, a state of 2 s shows its pose at 0.5 s if it loops and its last pose otherwise.
  pose_->Apply(static_cast<float>(state_->loop ? std::fmod(time_, length) : std::min(time_, length)));
}

void Animator::Advance() {
  if (!state_) return;
  double before = time_, length = state_->length;
  // A state begun in this frame keeps its first pose until the next one.
  if (begunIn_ != Clock::Frame())
    time_ += static_cast<double>(unscaled ? Clock::UnscaledDelta() : Clock::Delta()) * speed;
  bool ended = time_ >= length - kTolerance;
  // The frame that passes the end still applies the last pose. After that a state without a loop
  // leaves its object alone, so other code can move it.
  if (time_ != before && (state_->loop || before < length)) ApplyPose();
  if (!state_->loop) {
    // RaiseEvents comes first because false may mean that state_ is null or another state, whose
    // next must not be followed. Time beyond the end is not carried over; the next state begins at
    // 0.
    if (RaiseEvents(time_) && ended && !state_->next.empty()) {
      if (const AnimatorState* next = controller_->Find(state_->next)) Begin(*next, 0);
    }
    return;
  }
  // A loop that goes from 1.9 s to 2.1 s in a state of 2 s first raises what is left up to 2 s,
  // then starts the list again and raises events up to 0.1 s.
  if (std::floor(time_ / length) > std::floor(before / length)) {
    if (!RaiseEvents(length)) return;
    nextEvent_ = 0;
  }
  RaiseEvents(std::fmod(time_, length));
}

void Animator::CollectEvents() {
  events_ = state_->events;
  for (const AddedEvent& added : added_) {
    if (added.state == state_->name) events_.push_back(added.event);
  }
  // Stable, so at equal times the state's own events come before the added ones.
  std::stable_sort(events_.begin(), events_.end(),
                   [](const auto& a, const auto& b) { return a.time < b.time; });
  // Events before the present time count as past, while one exactly at it is still to come.
  // Starting at 1 s with events at 0.5, 1 and 1.5 s gives index 1.
  auto next =
      std::find_if(events_.begin(), events_.end(), [this](const auto& event) { return event.time >= time_; });
  nextEvent_ = static_cast<size_t>(next - events_.begin());
}

bool Animator::RaiseEvents(double until) {
  unsigned play = plays_;
  while (nextEvent_ < events_.size() && events_[nextEvent_].time <= until + kTolerance) {
    // A copy, with the index already moved on, because the event may begin a state and so rebuild
    // events_.
    ClipEvent event = events_[nextEvent_++];
    Raise(event);
    // Comparing plays_ also notices when the same state was begun again, which the state_ pointer
    // would not show.
    if (plays_ != play || !state_ || !IsActiveAndEnabled()) return false;
  }
  return true;
}

void Animator::Raise(const ClipEvent& event) {
  bool answered = false;
  for (Component* component : Owner()->GetAll<Component>()) {
    if (!TypeInfo::Of(*component).FindAction(event.action)) continue;
    // Set before the call, so that an action that fails is not also reported as unanswered.
    answered = true;
    Guarded(event.action, [&] { CallAction(*component, event.action, event.arguments); });
  }
  if (!answered)
    log::Warning("{}: no component here answers the clip event {}", Owner()->Path(), event.action);
}

const std::string& Animator::StateName() const {
  // Static, so the returned reference stays valid when nothing plays.
  static const std::string none;
  return state_ ? state_->name : none;
}

float Animator::StateLength() const {
  return state_ ? state_->length : 0;
}

float Animator::NormalizedTime() const {
  if (!state_) return 0;
  // Snaps to a whole number within the tolerance, so that the result agrees with Advance about the
  // end: 1.999995 s of 2 s gives exactly 1.
  double lengths = time_ / state_->length, whole = std::round(lengths);
  return static_cast<float>(std::abs(lengths - whole) * state_->length < kTolerance ? whole : lengths);
}

float Animator::LengthOf(std::string_view state) const {
  const AnimatorState* found = controller_ ? controller_->Find(state) : nullptr;
  return found ? found->length : 0;
}

void Animator::SetTrigger(std::string_view name) {
  // Follows the value 1, which a condition with a bare name waits for, and stores nothing, so the
  // same trigger works every time.
  if (!Follow(name, 1)) log::Warning("{}: no state waits for {}", Owner()->Path(), name);
}

void Animator::SetInt(std::string_view name, int value) {
  auto known =
      std::find_if(values_.begin(), values_.end(), [&](const Value& one) { return one.name == name; });
  // A new name starts at 0, so setting it to 0 first is no change and follows no condition.
  if (known == values_.end()) known = values_.insert(known, {std::string(name), 0});
  // Only a change is followed; setting the same value every frame does not restart the state.
  if (std::exchange(known->value, value) != value) Follow(name, value);
}

int Animator::GetInt(std::string_view name) const {
  for (const Value& one : values_) {
    if (one.name == name) return one.value;
  }
  return 0;
}

bool Animator::Follow(std::string_view name, int value) {
  bool known = false;
  for (const AnimatorCondition& condition :
       controller_ ? controller_->conditions : std::vector<AnimatorCondition>()) {
    if (condition.name != name) continue;
    known = true;
    if (condition.value != value) continue;
    // On an inactive object the name still counts as known, but nothing plays; BeginDefault
    // follows stored values later.
    if (Owner()->IsActiveInHierarchy()) Play(condition.state);
    // The first condition that matches the name and value wins.
    break;
  }
  return known;
}

void Animator::AddEvent(std::string_view state, const ClipEvent& event) {
  const AnimatorState* found = controller_ ? controller_->Find(state) : nullptr;
  if (!found) {
    log::Warning("{}: no state {} to add an event to", Owner()->Path(), state);
    return;
  }
  bool known = std::ranges::count(found->events, event) > 0 ||
               std::ranges::any_of(
                   added_, [&](const auto& added) { return added.state == state && added.event == event; });
  if (known) return;
  added_.push_back({std::string(state), event});
  // Rebuilds the list at once if the state is playing. An event earlier than the present time
  // waits for the next pass or the next start.
  if (state_ == found) CollectEvents();
}

}  // namespace engine
