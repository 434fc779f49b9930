#pragma once
#include "core/Engine.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"

namespace casmora {

// Keeps its first child over a point of the world.
class IconUIScript : public Component {
 public:
  // A moving anchor has to be set again.
  void SetObj(const Object* anchor, const Vector3& offset = {});
  void SetObj(const Vector3& position, bool lockToScreen);  // locked it is placed only once
  Object* GetObj() const { return obj_.Get(); }
  const Vector3& GetPos() const { return anchorPosition_; }

  // Moved away from others, in units of its canvas.
  bool IsInSight() const { return IsActiveAndEnabled() && iconRect_->Owner()->IsActiveSelf(); }
  bool CanGrow() const { return IsInSight() && group_->blocksInput && canGrow_; }
  Rect UnmovedRect() const;
  Rect UnmovedLargeRect() const;
  float rise = 0, riseOfLarge = 0;  // the latter as if it had grown already

 protected:
  void OnCreate() override;
  void OnLateUpdate() override;
  void SetSize(const Vector2& size) { iconRect_->SetSizeDelta(size); }

  Vector2 largest_;  // that it grows to where there is room

 private:
  void Place();
  Vector2 Large() const { return {std::max(size_.x, largest_.x), std::max(size_.y, largest_.y)}; }

  Ref<Object> obj_;
  Vector3 anchorPosition_;
  Ref<RectTransform> iconRect_;
  Ref<CanvasGroup> group_;
  Vector2 size_;
  bool canGrow_ = false;
  bool lockToScreen_ = false, updatePositions_ = true;
};

}  // namespace casmora
