#pragma once
#include "engine/scene/Frame.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

namespace engine {

// Taps where a player sees it. Whatever lies over it there gets the tap.
inline void TapOn(const Component& thing) {
  constexpr float kFrame = 1.0f / 60;
  Vector2 pixel = RectTransform::Of(thing)->WorldCenter().XY();
  PointerInput::Press(pixel);
  RunFrame(kFrame);
  PointerInput::Release(pixel);
  RunFrame(kFrame);
}

}  // namespace engine
