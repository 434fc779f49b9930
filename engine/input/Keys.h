// Keys and mouse buttons, as they are in this frame.
#pragma once
#include <string_view>

#include "engine/base/Math.h"

namespace engine {

enum class Key {
  Back,  // Escape, or a phone's back key
  Return,
  KeypadEnter,
  Tab,
  Delete,
  Backspace,
  Control,
  Shift,
  Left,
  Right,
  Up,
  Down,
  Home,
  End,
  Plus,
  KeypadPlus,
  Minus,
  KeypadMinus,
  A,
  C,
  D,
  E,
  Q,
  R,
  S,
  V,
  W,
  X,
};

enum class MouseButton { Left, Right, Middle };

namespace Keys {

bool IsDown(Key key);
bool WentDown(Key key);  // in this frame
bool WentUp(Key key);
bool IsDown(MouseButton button);
bool WentDown(MouseButton button);
bool WentUp(MouseButton button);
bool AnyTouch();  // a finger or the left button is down

Vector2 Pointer();          // in pixels, from the lower left corner
Vector2 PointerMovement();  // since the last frame
float Wheel();              // notches in this frame

// "Horizontal", "Vertical", "Cancel" and "Mouse ScrollWheel", from -1 to 1.
float Axis(std::string_view name);

// What the window, a tour or a test reports; seen from the next frame on.
void Feed(Key key, bool down);
void Feed(MouseButton button, bool down);
void FeedPointer(Vector2 position);
void FeedWheel(float notches);
void ReleaseAll();  // the window lost the keyboard

}  // namespace Keys
}  // namespace engine
