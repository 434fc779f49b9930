#pragma once
#include "engine/base/Math.h"

// Another finger than the one that PointerInput follows. It only clicks, as thumbs do in turn.
namespace engine::SecondFinger {

void Move(Vector2 pixel);
void Press(Vector2 pixel);
void Release(Vector2 pixel);

}  // namespace engine::SecondFinger
