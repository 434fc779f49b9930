#pragma once
#include "engine/scene/Event.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

namespace engine {

// Moves its content behind its viewport.
class ScrollView : public Component,
                   public IPointerDown,
                   public IDragBegin,
                   public IDrag,
                   public IDragEnd,
                   public IPointerWheel {
 public:
  enum class Movement {
    Elastic,  // can be pulled over the edge and swings back
    Clamped,  // stops at the edge
    Free,     // goes anywhere
  };

  Ref<RectTransform> content;
  Ref<RectTransform> viewport;  // its own rectangle when empty
  bool horizontal = true, vertical = true;
  Movement movement = Movement::Elastic;
  bool inertia = true;
  // Gets the drags that start along an axis on which this one doesn't move. Empty: the next one around it.
  Ref<ScrollView> outer;
  Event<Vector2> onChange;  // the normalised position

  // 0 is the left, 1 the right end; 0 when all fits.
  float HorizontalPosition() const;
  void SetHorizontalPosition(float position);
  // 1 is the top, 0 the lower end, below 0 while it is pulled past that; 1 when all fits.
  float VerticalPosition() const;
  void SetVerticalPosition(float position);

  void StopMovement() { velocity_ = {}; }
  Vector2 Velocity() const { return velocity_; }  // units a second
  bool IsDragged() const { return dragged_; }
  void ScrollTo(const RectTransform& element);  // just far enough to see all of it

  // A child that gets the drag itself can hand it over.
  void OnPointerDown(const PointerEvent& event) override;
  void OnDragBegin(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnDragEnd(const PointerEvent& event) override;
  void OnPointerWheel(const PointerEvent& event) override;

 protected:
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  struct Span;
  const RectTransform& View() const;
  Span Along(Axis axis) const;
  void MoveContent(const Vector2& movement);
  float Position(Axis axis) const;
  void SetPosition(Axis axis, float position);
  bool Scrolls(Axis axis) const { return axis == Axis::Horizontal ? horizontal : vertical; }
  ScrollView* OuterAlong(Axis axis) const;

  Vector2 velocity_;
  bool dragged_ = false;
  Vector2 grabbed_, contentAtGrab_;  // in the view's space
  Vector2 lastContent_, lastPosition_;
};

}  // namespace engine
