/*
 * Hands each movement to the keys, the pointer of the interface and the gestures, so that all of
 * them tell the same story. A mouse button also plays one or two fingers, and the first finger on
 * a screen also plays the left button. Touch and Lift share the places in touching, which tell a
 * landing finger from a moving one.
 */
#include "engine/app/Hands.h"

#include <array>
#include <optional>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/input/Gestures.h"
#include "engine/scene/Frame.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/SecondFinger.h"

namespace engine::Hands {
namespace {

constexpr float kTurnPerSecond = 90;  // degrees, while Q or E is held

// A drag with the right button is one of two fingers side by side.
constexpr Vector2 kSecondFinger{60, 0};

// The last place of each finger, empty while it is up. Lift gets no point and releases here.
std::array<std::optional<Vector2>, Fingers::kMost> touching;  // the screen

// Q and E together cancel out. A frame of 1/60 second turns by 1.5 degrees, and letters typed into
// a field don't turn anything.
void TurnByKeys() {
  int turn = (Keys::IsDown(Key::E) ? 1 : 0) - (Keys::IsDown(Key::Q) ? 1 : 0);
  if (turn != 0 && !TextInput::Focused()) {
    Fingers::Twist(Keys::Pointer(), static_cast<float>(turn) * kTurnPerSecond * Clock::UnscaledDelta());
  }
}

const FrameHook turnHook(FrameStep::Input, TurnByKeys, -50);

}  // namespace

void Move(Vector2 pixel) {
  Keys::FeedPointer(pixel);
  PointerInput::Move(pixel);
  Fingers::Move(0, pixel);
  Fingers::Move(1, pixel + kSecondFinger);
}

void Press(MouseButton button, Vector2 pixel) {
  // The pointer has to be at the place before the button changes.
  Move(pixel);
  Keys::Feed(button, true);
  if (button == MouseButton::Left) {
    PointerInput::Press(pixel);
    Fingers::Down(0, pixel);
  } else if (button == MouseButton::Right) {
    Fingers::Down(0, pixel);
    Fingers::Down(1, pixel + kSecondFinger);
  }
}

void Release(MouseButton button, Vector2 pixel) {
  Move(pixel);
  Keys::Feed(button, false);
  if (button == MouseButton::Left) PointerInput::Release(pixel);
  // The right button put down two fingers, the left one only finger 0, the middle one none.
  if (button == MouseButton::Right) Fingers::Up(1);
  if (button != MouseButton::Middle) Fingers::Up(0);
}

void Wheel(Vector2 pixel, float notches) {
  Keys::FeedWheel(notches);
  PointerInput::Wheel(pixel, notches);
  Fingers::Wheel(pixel, notches);
}

void Touch(int finger, Vector2 pixel) {
  // The exchange stores the new place and returns the old one; an empty old one means that the
  // finger just landed. A number outside the array throws.
  const bool isNew = !std::exchange(touching.at(static_cast<size_t>(finger)), pixel);
  if (finger == 0) {
    Keys::FeedPointer(pixel);
    if (isNew) Keys::Feed(MouseButton::Left, true);
    isNew ? PointerInput::Press(pixel) : PointerInput::Move(pixel);
  } else {
    isNew ? SecondFinger::Press(pixel) : SecondFinger::Move(pixel);
  }
  Fingers::Down(finger, pixel);  // does nothing while it is down
  Fingers::Move(finger, pixel);
}

void Lift(int finger) {
  const auto place = std::exchange(touching.at(static_cast<size_t>(finger)), std::nullopt);
  // Lifting a finger that isn't down does nothing.
  if (!place) return;
  if (finger == 0) {
    Keys::Feed(MouseButton::Left, false);
    PointerInput::Release(*place);
  } else {
    SecondFinger::Release(*place);
  }
  Fingers::Up(finger);
}

void KeyDown(Key key, bool shift, bool control) {
  bool typed = TextInput::Press(key, shift, control);
  // A Back that the text field used up isn't fed on, so one press doesn't act twice. Other keys
  // are fed either way.
  if (key != Key::Back || !typed) Keys::Feed(key, true);
}

void KeyUp(Key key) {
  Keys::Feed(key, false);
}

void Type(std::string_view text) {
  TextInput::Type(text);
}

}  // namespace engine::Hands
