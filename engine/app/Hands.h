// What a player's hands do to the game. The window, tours and tests all speak through here, so that nothing
// can be done in one of them and not in the others. Points are pixels from the lower left corner.
#pragma once
#include <string_view>

#include "engine/base/Math.h"
#include "engine/input/Keys.h"

namespace engine::Hands {

void Move(Vector2 pixel);
void Press(MouseButton button, Vector2 pixel);
void Release(MouseButton button, Vector2 pixel);
void Wheel(Vector2 pixel, float notches);
void Touch(int finger, Vector2 pixel);  // down, or moved
void Lift(int finger);

void KeyDown(Key key, bool shift = false, bool control = false);
void KeyUp(Key key);
void Type(std::string_view text);  // into the field that has the focus

}  // namespace engine::Hands
