#pragma once
#include <gtest/gtest.h>

#include "engine/scene/Frame.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

namespace engine {

// What lies on top where a player sees this: itself or a part of it, unless something covers it.
inline Object* OnTopOf(const Component& thing) {
  return PointerInput::ObjectAt(RectTransform::Of(thing)->WorldCenter().XY());
}
inline bool IsWithinReach(const Component& thing) {
  Object* top = OnTopOf(thing);
  while (top && top != thing.Owner()) top = top->Parent();
  return top;
}

inline void TapOn(const Component& thing) {
  constexpr float kFrame = 1.0f / 60;
  const Ref<Object> object = thing.Owner();
  for (int frame = 0; frame < 60 && object && !Arrival::IsOver(*object); ++frame) RunFrame(kFrame);
  if (!object || !object->IsActiveInHierarchy()) return;  // it was leaving
  Object* top = OnTopOf(thing);
  EXPECT_TRUE(IsWithinReach(thing)) << thing.Name() << " lies below " << (top ? top->name : "nothing");
  Vector2 pixel = RectTransform::Of(thing)->WorldCenter().XY();
  PointerInput::Press(pixel);
  RunFrame(kFrame);
  PointerInput::Release(pixel);
  RunFrame(kFrame);
}

}  // namespace engine
