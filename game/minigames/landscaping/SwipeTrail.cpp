/*
 * Draws a band behind the pressed finger. OnUpdate adds the finger's place at the back of points_
 * and ClearTail eats the way from the front, until BuildQuads has nothing left to draw.
 */
#include "minigames/landscaping/SwipeTrail.h"

#include "core/Engine.h"
#include "engine/ui/Pointer.h"

namespace casmora {

DESCRIBE(SwipeTrail) {
  Field("clearSpeed", &SwipeTrail::clearSpeed);
  Field("width", &SwipeTrail::width);
}

void SwipeTrail::OnDisable() {
  points_.clear();
  Graphic::OnDisable();
}

void SwipeTrail::OnUpdate() {
  const PointerEvent& finger = PointerInput::Current();
  if (finger.IsPressed()) points_.push_back(GetTransform()->ToLocal(finger.Position()).XY());
  if (points_.empty()) return;
  float length = 0;
  for (size_t i = 1; i < points_.size(); ++i) length += (points_[i] - points_[i - 1]).Length();
  // Longer trails shrink faster; the width keeps short ones from lingering. At 60 frames a second,
  // a length of 200 loses 222 * 9 / 60, about 33.
  ClearTail((length + width) * clearSpeed * Clock::Delta());
  Redraw();
}

void SwipeTrail::ClearTail(float length) {
  while (points_.size() > 1) {
    const Vector2 way = points_[1] - points_[0];
    // With stretches of 10 and 30 and 15 to clear, the first point goes and the next moves 5
    // along.
    if (way.Length() > length) {
      points_[0] += way * (length / way.Length());
      return;
    }
    length -= way.Length();
    points_.pop_front();
  }
  // While the finger is down the last point stays, for the band to go on from.
  if (!PointerInput::Current().IsPressed()) points_.clear();
}

// A band that is widest and brightest at the finger.
void SwipeTrail::BuildQuads(QuadList& quads) {
  quads.Use(nullptr);
  auto corner = [this](size_t i, float side) {
    const Vector2 way = points_[std::min(i + 1, points_.size() - 1)] - points_[i > 0 ? i - 1 : 0];
    const Vector2 across = Vector2{-way.y, way.x} / std::max(way.Length(), 0.01f);
    // From 0 at the tail to 1 at the finger; the loop below needs two points, so this doesn't
    // divide by zero.
    const float share = static_cast<float>(i) / static_cast<float>(points_.size() - 1);
    return QuadCorner{
        points_[i] + across * (side * share * width / 2), {}, GetColor().WithAlpha(GetColor().a * share)};
  };
  for (size_t i = 1; i < points_.size(); ++i)
    quads.Add({{corner(i - 1, -1), corner(i - 1, 1), corner(i, 1), corner(i, -1)}});
}

}  // namespace casmora
