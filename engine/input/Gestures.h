#pragma once
#include <functional>

#include "engine/base/Math.h"
#include "engine/scene/Component.h"
#include "engine/scene/Event.h"

namespace engine {

struct Gesture {
  Vector2 position, startPosition;  // pixels, from the lower left corner; the middle of two fingers
  Vector2 movement;                 // since the last event of this gesture
  float sinceLast = 0;              // seconds
  int fingers = 1;
  bool overUI = false;  // all fingers are on, or began on, UI elements that take input
  float pinch = 0;      // pixels that two fingers moved apart
  float twist = 0;      // degrees, clockwise
};

// Hears what the player's fingers do. Each movement is delivered once; switching the component off silences
// it. A mouse serves as fingers: the left button is one, a drag with the right one two, the wheel pinches, Q
// and E twist.
class GestureListener : public Component {
 public:
  // A second tap at the same place is a tap too for whoever doesn't listen to double taps.
  Event<const Gesture&> onTouchStart, onTap, onDoubleTap, onLongTap;
  Event<const Gesture&> onDrag, onDragEnd;
  Event<const Gesture&> onTwoFingerStart, onTwoFingerDrag, onTwoFingerDragEnd, onTwoFingerEnd;
  Event<const Gesture&> onPinch, onPinchEnd, onTwist, onTwistEnd;

  float longTapSeconds = 0.4f;
};

// The fingers that the gestures are made from.
namespace Fingers {

inline constexpr int kMost = 2;
inline constexpr float kTapMovement = 10;  // pixels that a finger may stray and still tap

void Down(int finger, Vector2 position);
void Move(int finger, Vector2 position);
void Up(int finger);
int Count();

void Wheel(Vector2 position, float notches);
void Twist(Vector2 position, float degrees);  // for as long as the keys are held, every frame

void SetEnabled(bool enabled);  // the whole service; fingers that are down are forgotten
bool IsEnabled();
const Gesture& Current();  // the latest

void SetOverUI(std::function<bool(Vector2)> test);

}  // namespace Fingers
}  // namespace engine
