#pragma once
#include "core/Engine.h"
#include "engine/ui/ScrollView.h"

namespace casmora {

namespace RectTransformExtensions {
void SetPivot(RectTransform& rectangle, const Vector2& pivot);  // it stays where it is
}

namespace ScrollRectExtensions {
// Where the content must stand for the child to be at the view's upper left.
Vector2 GetSnapToPositionToBringChildIntoView(const ScrollView& scrollRect, const RectTransform& child);
}  // namespace ScrollRectExtensions

// Fills the view of the main camera, if that is an orthographic one.
class ScreenScaler : public Component {
 public:
  Vector2 Setup();  // the size that it got
};

}  // namespace casmora
