/*
 * Moves pivots, finds scroll positions and fits an object to the camera's view.
 */
#include "ui/layout/LayoutExtensions.h"

#include "core/Engine.h"
#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(ScreenScaler) {}

void RectTransformExtensions::SetPivot(RectTransform& rectangle, const Vector2& pivot) {
  // The local position is that of the pivot, so it has to move along. From pivot (0, 0) to (1, 0)
  // at width 100, unscaled and unrotated, the offset is −100 and the position gains 100.
  Vector2 offset = (rectangle.Pivot() - pivot) * Vector2{rectangle.Width(), rectangle.Height()};
  Vector3 moved = rectangle.Rotation() * Vector3(offset * rectangle.LocalScale().XY());
  Vector3 position = rectangle.LocalPosition();
  rectangle.SetPivot(pivot);
  rectangle.SetLocalPosition(position - moved);
}

Vector2 ScrollRectExtensions::GetSnapToPositionToBringChildIntoView(const ScrollView& scrollRect,
                                                                    const RectTransform& child) {
  Vector2 view = scrollRect.viewport ? scrollRect.viewport->LocalPosition().XY() : Vector2();
  return (view + child.LocalPosition().XY()) * -1;
}

Vector2 ScreenScaler::Setup() {
  const Camera* camera = Camera::Main();
  if (!camera) return {};
  // The orthographic size is half the height: 5 at an aspect of 1.5 gives 15 by 10.
  float height = 2 * camera->orthographicSize;
  Vector2 size{height * camera->Aspect(), height};
  GetTransform()->SetLocalScale({size.x, size.y, 0.1f});
  return size;
}

}  // namespace casmora
