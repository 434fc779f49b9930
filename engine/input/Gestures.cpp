/*
 * Turns raw finger reports into taps, drags, pinches and twists. Down, Move, Up, Wheel and Twist
 * only queue reports; once a frame HandleReports works them off, tells the movement that is left
 * and then looks for long taps. What has happened since the first finger went down is kept in one
 * shared state, whose flags decide whether a lifted finger was a tap and which gestures still need
 * their end told. Events go out through Tell, except long taps, which come due for each listener
 * separately.
 */
#include "engine/input/Gestures.h"

#include <array>
#include <cmath>
#include <optional>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"

namespace engine {

DESCRIBE(GestureListener) {
  Field("onTouchStart", &GestureListener::onTouchStart);
  Field("onTap", &GestureListener::onTap);
  Field("onDoubleTap", &GestureListener::onDoubleTap);
  Field("onLongTap", &GestureListener::onLongTap);
  Field("onDrag", &GestureListener::onDrag);
  Field("onDragEnd", &GestureListener::onDragEnd);
  Field("onTwoFingerStart", &GestureListener::onTwoFingerStart);
  Field("onTwoFingerDrag", &GestureListener::onTwoFingerDrag);
  Field("onTwoFingerDragEnd", &GestureListener::onTwoFingerDragEnd);
  Field("onTwoFingerEnd", &GestureListener::onTwoFingerEnd);
  Field("onPinch", &GestureListener::onPinch);
  Field("onPinchEnd", &GestureListener::onPinchEnd);
  Field("onTwist", &GestureListener::onTwist);
  Field("onTwistEnd", &GestureListener::onTwistEnd);
  Field("longTapSeconds", &GestureListener::longTapSeconds);
}

namespace Fingers {
namespace {

using Channel = Event<const Gesture&> GestureListener::*;

constexpr float kDoubleTapSeconds = 0.3f;
constexpr float kDoubleTapReach = 40;  // pixels between the two
constexpr float kNotch = 60;           // pixels of pinch that a notch of the wheel is worth

struct Finger {
  Vector2 start, position;
  bool overUI = false;
};

struct Report {
  enum Kind { Down, Move, Up, Wheel, Twist } kind;
  int finger;
  Vector2 position;
  float amount = 0;
};

struct State {
  bool enabled = true;
  std::vector<Report> reports;
  std::array<std::optional<Finger>, kMost> fingers;
  std::function<bool(Vector2)> overUI = [](Vector2) { return false; };
  Gesture current;
  // The tap time starts far in the past so that the first tap can't count as the second of a pair.
  double touchedAt = 0, lastEventAt = 0, lastTapAt = -10;
  Vector2 lastTap;
  Vector2 lastMiddle;  // of the fingers, at the last event
  float lastSpread = 0, lastAngle = 0;
  bool moved = false;   // too far for a tap
  bool hadTwo = false;  // since the first finger went down
  bool pinched = false, twisted = false, dragged = false;
  std::vector<Ref<GestureListener>> longTapped;  // have had theirs in this touch
} state;

// Where nobody listens to it, the event may go to another channel instead.
void Tell(Channel channel, const Gesture& gesture, Channel otherwise = nullptr) {
  state.current = gesture;
  // Counted from the last event told on whichever channel, not from the last one of the same kind.
  state.current.sinceLast = static_cast<float>(Clock::UnscaledSeconds() - state.lastEventAt);
  state.lastEventAt = Clock::UnscaledSeconds();
  for (GestureListener* listener : World::FindAll<GestureListener>()) {
    if (!listener->IsActiveAndEnabled()) continue;
    // Decided for each listener: one without a handler for double taps gets a plain tap, while its
    // neighbour gets the double one.
    bool goesElsewhere = otherwise && (listener->*channel).IsEmpty();
    (listener->*(goesElsewhere ? otherwise : channel)).Raise(state.current);
  }
}

int Touching() {
  int count = 0;
  for (const auto& finger : state.fingers) count += finger.has_value();
  return count;
}

// The position is the mean of the fingers that are down: at x 100 and 300 each adds its half, 50 +
// 150 = 200. With no finger down all stays zero and overUI is false.
Gesture Now() {
  Gesture gesture;
  gesture.fingers = Touching();
  gesture.overUI = gesture.fingers > 0;
  for (const auto& finger : state.fingers) {
    if (!finger) continue;
    float share = 1.0f / static_cast<float>(gesture.fingers);
    gesture.position += finger->position * share;
    gesture.startPosition += finger->start * share;
    gesture.overUI &= finger->overUI || state.overUI(finger->position);
  }
  return gesture;
}

// Sets the places that the next movement is measured from. It has to run when the number of
// fingers changes, too: a second finger at x 300 beside one at 100 shifts the middle by 100 though
// nothing moved.
void RememberPlaces() {
  state.lastMiddle = Now().position;
  if (Touching() < 2) return;
  Vector2 between = state.fingers[1]->position - state.fingers[0]->position;
  state.lastSpread = between.Length();
  state.lastAngle = Degrees(std::atan2(between.y, between.x));
}

// Call it while both fingers still count as down, since Now takes the middle from them. Only
// movements that were told get an end, and onTwoFingerEnd comes last.
void EndTwoFingers() {
  Gesture gesture = Now();
  gesture.fingers = 2;
  if (std::exchange(state.pinched, false)) Tell(&GestureListener::onPinchEnd, gesture);
  if (std::exchange(state.twisted, false)) Tell(&GestureListener::onTwistEnd, gesture);
  if (std::exchange(state.dragged, false)) Tell(&GestureListener::onTwoFingerDragEnd, gesture);
  Tell(&GestureListener::onTwoFingerEnd, gesture);
}

void HandleDown(const Report& report) {
  auto& finger = state.fingers[static_cast<size_t>(report.finger)];
  // A finger that is already down keeps its start; the repeated report is dropped.
  if (finger) return;
  // A second finger ends the drag of the first. This must be told before the new finger is stored,
  // while Now still describes one finger.
  if (Touching() == 1 && std::exchange(state.dragged, false)) Tell(&GestureListener::onDragEnd, Now());
  finger = Finger{report.position, report.position, state.overUI(report.position)};
  if (Touching() == 1) {
    state.touchedAt = Clock::UnscaledSeconds();
    // A new touch starts here, so what the last one left behind is cleared before listeners hear
    // of it.
    state.moved = state.hadTwo = false;
    state.longTapped.clear();
    Tell(&GestureListener::onTouchStart, Now());
  } else {
    state.hadTwo = true;
    Tell(&GestureListener::onTwoFingerStart, Now());
  }
  RememberPlaces();
}

void HandleTap(const Gesture& gesture) {
  bool second = Clock::UnscaledSeconds() - state.lastTapAt < kDoubleTapSeconds &&
                (gesture.position - state.lastTap).Length() <= kDoubleTapReach;
  // A double tap uses up both taps. Taps at 1.0, 1.2 and 1.4 seconds in one place are a tap, a
  // double tap and a tap, not two double taps.
  state.lastTapAt = second ? -10 : Clock::UnscaledSeconds();
  state.lastTap = gesture.position;
  if (!second) return Tell(&GestureListener::onTap, gesture);
  Tell(&GestureListener::onDoubleTap, gesture, &GestureListener::onTap);
}

void HandleUp(const Report& report) {
  auto& finger = state.fingers[static_cast<size_t>(report.finger)];
  if (!finger) return;
  if (Touching() == 2) {
    EndTwoFingers();
    finger.reset();
    // The finger that stays may go on to drag, measured from where it is now. As hadTwo remains
    // set, lifting it is no tap.
    RememberPlaces();
    return;
  }
  // Taken before the finger is forgotten; afterwards Now would find none and give position zero.
  Gesture gesture = Now();
  finger.reset();
  if (std::exchange(state.dragged, false)) Tell(&GestureListener::onDragEnd, gesture);
  // A long tap heard by even one listener keeps the touch from being a tap for all of them.
  if (!state.moved && !state.hadTwo && state.longTapped.empty()) HandleTap(gesture);
}

// All that fingers did in one frame is one movement.
void TellMovement() {
  Gesture gesture = Now();
  gesture.movement = gesture.position - state.lastMiddle;
  if (gesture.fingers == 1) {
    // Stays set once the finger has strayed too far, even when it comes back to its start.
    state.moved |= (gesture.position - gesture.startPosition).Length() > kTapMovement;
    // Returns without RememberPlaces, so the way made below the limit isn't lost: a finger that
    // goes 6 and then 12 pixels from its start gets a first onDrag with a movement of 12.
    if (!state.moved || gesture.movement == Vector2()) return;
    state.dragged = true;
    Tell(&GestureListener::onDrag, gesture);
  } else if (gesture.fingers == 2) {
    Vector2 between = state.fingers[1]->position - state.fingers[0]->position;
    gesture.pinch = between.Length() - state.lastSpread;
    // Old angle minus new one makes clockwise positive, as y points up. The remainder takes the
    // short way round: from -179 to 179 degrees gives -358, which becomes 2.
    gesture.twist = std::remainder(state.lastAngle - Degrees(std::atan2(between.y, between.x)), 360.0f);
    if (gesture.movement != Vector2()) {
      state.dragged = true;
      Tell(&GestureListener::onTwoFingerDrag, gesture);
    }
    if (std::abs(gesture.pinch) > 0.01f) {
      state.pinched = true;
      Tell(&GestureListener::onPinch, gesture);
    }
    if (std::abs(gesture.twist) > 0.01f) {
      state.twisted = true;
      Tell(&GestureListener::onTwist, gesture);
    }
  }
  RememberPlaces();
}

void TellLongTaps() {
  // Straying or a second finger rules out a long tap until all fingers are up and a new touch
  // begins.
  if (Touching() != 1 || state.moved || state.hadTwo) return;
  Gesture gesture = Now();
  for (GestureListener* listener : World::FindAll<GestureListener>()) {
    bool had =
        std::find(state.longTapped.begin(), state.longTapped.end(), listener) != state.longTapped.end();
    if (had || !listener->IsActiveAndEnabled()) continue;
    if (Clock::UnscaledSeconds() - state.touchedAt < listener->longTapSeconds) continue;
    // Noted per listener, as each has its own longTapSeconds, and only once in a touch although
    // this runs every frame.
    state.longTapped.push_back(listener);
    state.current = gesture;
    listener->onLongTap.Raise(gesture);
  }
}

// The wheel and the turning keys are short gestures of two fingers.
void HandleStandIn(const Report& report) {
  Gesture gesture;
  gesture.position = gesture.startPosition = report.position;
  gesture.fingers = 2;
  gesture.overUI = state.overUI(report.position);
  bool pinch = report.kind == Report::Wheel;
  (pinch ? gesture.pinch : gesture.twist) = report.amount;
  // Start, change and end are told at once, so listeners see a complete gesture. The state of real
  // fingers isn't touched, apart from the latest gesture and its time.
  Tell(&GestureListener::onTwoFingerStart, gesture);
  Tell(pinch ? &GestureListener::onPinch : &GestureListener::onTwist, gesture);
  Tell(pinch ? &GestureListener::onPinchEnd : &GestureListener::onTwistEnd, gesture);
  Tell(&GestureListener::onTwoFingerEnd, gesture);
}

void HandleReports() {
  // The queue is emptied before listeners run: what they report meanwhile waits for the next frame
  // and can't disturb the loop.
  for (const Report& report : std::exchange(state.reports, {})) {
    // Asked for each report because a listener may switch the service off in the middle; the rest
    // is then dropped.
    if (!state.enabled) continue;
    switch (report.kind) {
      case Report::Down:
        HandleDown(report);
        break;
      case Report::Up:
        // Moves only store positions, so the last stretch has to be told while the finger still
        // counts as down.
        TellMovement();
        HandleUp(report);
        break;
      case Report::Move:
        if (auto& finger = state.fingers[static_cast<size_t>(report.finger)])
          finger->position = report.position;
        break;
      case Report::Wheel:
      case Report::Twist:
        HandleStandIn(report);
        break;
    }
  }
  if (!state.enabled) return;
  TellMovement();
  TellLongTaps();
}

const FrameHook hook(FrameStep::Input, HandleReports, 100);  // after the UI has had its events

// Keeps out fingers other than 0 and 1, which lets the handlers index the array without a check.
void Add(Report report) {
  if (report.finger >= 0 && report.finger < kMost) state.reports.push_back(report);
}

}  // namespace

void Down(int finger, Vector2 position) {
  Add({Report::Down, finger, position});
}
void Move(int finger, Vector2 position) {
  Add({Report::Move, finger, position});
}
void Up(int finger) {
  Add({Report::Up, finger, {}});
}
void Wheel(Vector2 position, float notches) {
  Add({Report::Wheel, 0, position, notches * kNotch});
}
void Twist(Vector2 position, float degrees) {
  Add({Report::Twist, 0, position, degrees});
}
int Count() {
  return Touching();
}
bool IsEnabled() {
  return state.enabled;
}
const Gesture& Current() {
  return state.current;
}
void SetOverUI(std::function<bool(Vector2)> test) {
  state.overUI = std::move(test);
}

// Fingers and running gestures are dropped without end events. A finger still held when the
// service comes back is ignored until its next Down.
void SetEnabled(bool enabled) {
  if (state.enabled == enabled) return;
  state.enabled = enabled;
  for (auto& finger : state.fingers) finger.reset();
  state.pinched = state.twisted = state.dragged = false;
}

}  // namespace Fingers
}  // namespace engine
