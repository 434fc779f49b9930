#pragma once
#include <vector>

#include "engine/scene/Transform.h"
#include "engine/ui/LayoutSize.h"

namespace engine {

class AspectFitter;
class Canvas;
class CanvasGroup;
class Graphic;
class LayoutElement;
class LayoutGroup;
class Mask;
class SizeFitter;

// The rectangle of a UI element, placed by its parent's. On an overlay canvas its world position is its
// screen pixel. Layout happens when something reads a size or place that has become old, at the latest for
// drawing.
class RectTransform final : public Transform {
 public:
  // Anchors are shares of the parent's rectangle. The size is that between the anchors plus SizeDelta.
  Vector2 AnchorMin() const;
  Vector2 AnchorMax() const;
  Vector2 Pivot() const { return pivot_; }
  Vector2 AnchoredPosition() const { return AnchoredPosition3D().XY(); }
  Vector3 AnchoredPosition3D() const;
  Vector2 SizeDelta() const;
  void SetAnchorMin(const Vector2& anchor) { SetAnchors(anchor, anchorMax_); }
  void SetAnchorMax(const Vector2& anchor) { SetAnchors(anchorMin_, anchor); }
  void SetAnchors(const Vector2& min, const Vector2& max);
  void SetPivot(const Vector2& pivot);
  void SetAnchoredPosition(const Vector2& position);  // keeps its depth
  void SetAnchoredPosition3D(const Vector3& position);
  void SetSizeDelta(const Vector2& size);

  // Distances of the lower left and upper right corner from their anchors.
  Vector2 OffsetMin() const;
  Vector2 OffsetMax() const;
  void SetOffsetMin(const Vector2& offset);
  void SetOffsetMax(const Vector2& offset);

  // The rectangle in its own space, the pivot at 0, 0.
  Rect GetRect() const;
  float Width() const { return Size(Axis::Horizontal); }
  float Height() const { return Size(Axis::Vertical); }
  void SetWidth(float width);  // along the present anchors
  void SetHeight(float height);
  Rect RectIn(const Transform& space) const;  // around its four corners there
  Vector3 WorldCenter() const;

  void SetLocalPosition(const Vector3& position) override;
  RectTransform* ParentRect() const;
  Canvas* GetCanvas() const;  // the nearest one, on itself or above

  // The size that something on it wants has changed.
  void MarkLayout();
  // Lays out all below it anew, also children that code has moved.
  void RebuildNow();
  // What it wants from a layout group.
  LayoutSize WantedSize(Axis axis) const;

  // That of a UI component, which gets one in place of a plain transform.
  static RectTransform* Of(const Component& component);
  static RectTransform* Of(const Object* object);  // null for a plain transform

 protected:
  Vector3 ComputedPosition() const override;
  void OnParentChanged() override;
  void OnStructureChanged() override;

 private:
  friend class Canvas;
  friend class CanvasContent;
  friend class LayoutGroup;

  // What stands beside it on its object and is switched on; a canvas also when it is off.
  struct Parts {
    bool known = false;
    Canvas* canvas = nullptr;
    CanvasGroup* group = nullptr;
    Graphic* graphic = nullptr;
    Mask* mask = nullptr;
    LayoutGroup* layout = nullptr;
    LayoutElement* element = nullptr;
    SizeFitter* fitter = nullptr;
    AspectFitter* aspect = nullptr;
    std::vector<const ILayoutSize*> sizes;
  };
  const Parts& GetParts() const;

  // The state along one axis. What is old has nothing current below it.
  struct Side {
    float size = 0;
    bool sized = false;     // `size` is right
    bool arranged = false;  // the layout group has placed the children
    bool measured = false;  // `wanted` is right
    bool busy = false;      // its size is being found: whoever asks again gets the old one
    bool childSized = false;
    bool fills = false;  // stretched over its parent before a layout group placed it
    LayoutSize wanted;
  };
  Side& At(Axis axis) const { return sides_[static_cast<int>(axis)]; }

  float Size(Axis axis) const;
  float FindSize(Axis axis) const;
  void Update() const;            // size and place, as its parent's layout wants them
  void Arrange(Axis axis) const;  // its children
  void Outdate(Axis axis) const;
  void OutdateChildren(Axis axis) const;
  void Resized();
  void Place(Axis axis, float fromStart, float size);
  LayoutGroup* Arranger() const;  // the parent's group, if it places this one
  Vector2 AnchorPoint() const;    // where the anchored position counts from, in the parent's space

  Vector2 anchorMin_{0.5f, 0.5f}, anchorMax_{0.5f, 0.5f}, pivot_{0.5f, 0.5f};
  Vector3 anchoredPosition_;
  Vector2 sizeDelta_{100, 100};
  mutable Side sides_[2];
  mutable Parts parts_;
};

}  // namespace engine
