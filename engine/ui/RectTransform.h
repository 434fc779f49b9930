#pragma once
#include "engine/scene/Transform.h"

namespace engine {

// The rectangle of a UI element, placed by its parent's. On an overlay canvas its world position is its screen
// pixel.
class RectTransform : public Transform {
 public:
  // Anchors are shares of the parent's rectangle. The size is that between the anchors plus SizeDelta.
  Vector2 AnchorMin() const { return anchorMin_; }
  Vector2 AnchorMax() const { return anchorMax_; }
  Vector2 Pivot() const { return pivot_; }
  Vector2 AnchoredPosition() const { return anchoredPosition_.XY(); }
  Vector3 AnchoredPosition3D() const { return anchoredPosition_; }
  Vector2 SizeDelta() const { return sizeDelta_; }
  void SetAnchorMin(const Vector2& anchor);
  void SetAnchorMax(const Vector2& anchor);
  void SetPivot(const Vector2& pivot);
  void SetAnchoredPosition(const Vector2& position);
  void SetAnchoredPosition3D(const Vector3& position);
  void SetSizeDelta(const Vector2& size);

  // Distances of the lower left and upper right corner from their anchors.
  Vector2 OffsetMin() const;
  Vector2 OffsetMax() const;
  void SetOffsetMin(const Vector2& offset);
  void SetOffsetMax(const Vector2& offset);

  // The rectangle in its own space, the pivot at 0, 0. Lays out first when something has changed.
  Rect GetRect() const;
  void SetWidth(float width);   // along the present anchors
  void SetHeight(float height);
  Rect RectIn(const Transform& space) const;  // around its four corners there
  Vector3 WorldCenter() const;
  bool ContainsWorldPoint(const Vector3& point) const;

  void SetLocalPosition(const Vector3& position) override;
  RectTransform* ParentRect() const;
  void RebuildNow();  // lays out all below it at once

 protected:
  Vector3 ComputedPosition() const override;

 private:
  friend class Layout;
  Vector2 anchorMin_{0.5f, 0.5f}, anchorMax_{0.5f, 0.5f}, pivot_{0.5f, 0.5f};
  Vector3 anchoredPosition_;
  Vector2 sizeDelta_{100, 100};
};

}  // namespace engine
