#pragma once
#include <optional>

#include "engine/scene/Event.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

namespace engine {

// Moves its content behind its viewport, whose mask lets it fade where it goes on.
class ScrollView : public Component, public IDragBegin, public IDrag, public IDragEnd, public IPointerWheel {
 public:
  enum class Movement {
    Elastic,  // can be pulled over the edge and swings back
    Clamped,  // stops at the edge
    Free,     // goes anywhere
  };

  Ref<RectTransform> content;
  Ref<RectTransform> viewport;  // its own rectangle when empty
  bool horizontal = false, vertical = true;
  Movement movement = Movement::Elastic;
  bool inertia = true;
  float row = 0;  // as high as this, with its gap: the content comes to rest where one begins
  // Gets the drags that start along an axis on which this one doesn't move. Empty: the next one around it.
  Ref<ScrollView> outer;
  Event<Vector2> onChange;  // both positions

  // 0 is the left, 1 the right end; 0 when all fits.
  float HorizontalPosition() const { return Position(Axis::Horizontal); }
  void SetHorizontalPosition(float position) { SetPosition(Axis::Horizontal, position); }
  // 1 is the top, 0 the lower end, below 0 while it is pulled past that; 1 when all fits.
  float VerticalPosition() const { return Position(Axis::Vertical); }
  void SetVerticalPosition(float position) { SetPosition(Axis::Vertical, position); }
  void ScrollTo(const RectTransform& element);  // just far enough to see all of it

  void StopMovement() { velocity_[0] = velocity_[1] = 0; }
  Vector2 Velocity() const { return {velocity_[0], velocity_[1]}; }  // units a second

  // A child that gets a drag itself can hand it over by calling these.
  void OnDragBegin(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnDragEnd(const PointerEvent& event) override;
  void OnPointerWheel(const PointerEvent& event) override;

 protected:
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  friend class RecyclingList;

  // View and content along one axis, in the view's space. Content that fits counts as large as the view.
  struct Span {
    float viewMin, viewSize, min, size;

    float Hidden() const { return size - viewSize; }
    float WayBack() const;  // to the nearest edge when the content is past it, otherwise 0
  };
  Span Along(Axis axis) const;
  const RectTransform& View() const;
  std::optional<Vector2> PointIn(const PointerEvent& event) const;  // in the view's space
  void Move(Axis axis, float way);
  void MoveAlone(Axis axis, float seconds);
  float WayToRow() const;
  float Position(Axis axis) const;
  void SetPosition(Axis axis, float position);
  bool Scrolls(Axis axis) const { return axis == Axis::Horizontal ? horizontal : vertical; }
  ScrollView* OuterAlong(Axis axis) const;
  void TellChange();
  void FadeEdges() const;

  float velocity_[2] = {0, 0};
  bool dragged_ = false;
  Vector2 grabbed_;                              // where the finger took hold, in the view's space
  float atGrab_[2] = {0, 0}, last_[2] = {0, 0};  // the content's lower left corner
  std::optional<Vector2> told_;
};

}  // namespace engine
