// What happens under a finger or the mouse, for UI elements and for world objects with colliders alike. An
// event goes to the nearest ancestor of the front-most object that handles its kind.
#pragma once
#include <memory>

#include "engine/base/Math.h"
#include "engine/scene/Object.h"
#include "engine/scene/Ref.h"

namespace engine {

// Live while the press lasts: a copy that is kept always tells the present state. Pixels, from the lower
// left.
class PointerEvent {
 public:
  PointerEvent();  // of no press

  Vector2 PressPosition() const;
  Vector2 Position() const;
  Vector2 Movement() const;  // in this frame
  float Wheel() const;       // notches in this frame, up is positive
  bool IsPressed() const;
  bool IsDragging() const;
  bool IsCancelled() const;  // it ended without being released

  Object* Under() const;    // the front-most object that takes input now
  Object* Pressed() const;  // the one that was pressed
  // The object that gets the drag. Another one may be set at any time and gets all that follows.
  Object* DragTarget() const;
  void SetDragTarget(Object* target) const;

 private:
  friend class PointerState;
  struct Data;
  explicit PointerEvent(std::shared_ptr<Data> data) : data_(std::move(data)) {}
  std::shared_ptr<Data> data_;
};

// To be implemented by components. Buttons and toggles react before other components of their object.
struct IPointerEnter {
  virtual void OnPointerEnter(const PointerEvent& event) = 0;
};
struct IPointerExit {
  virtual void OnPointerExit(const PointerEvent& event) = 0;
};
struct IPointerDown {
  virtual void OnPointerDown(const PointerEvent& event) = 0;
};
// Goes to the object that was pressed, wherever the pointer is now. Comes before the click.
struct IPointerUp {
  virtual void OnPointerUp(const PointerEvent& event) = 0;
};
// Pressed and released over the same object, without a drag.
struct IPointerClick {
  virtual void OnPointerClick(const PointerEvent& event) = 0;
};
// A press that moved further than a tap may (Fingers::kTapMovement). It is never a click, even if nobody
// listens to the drag; who does takes the press away from any other object.
struct IDragBegin {
  virtual void OnDragBegin(const PointerEvent& event) = 0;
};
struct IDrag {
  virtual void OnDrag(const PointerEvent& event) = 0;
};
struct IDragEnd {
  virtual void OnDragEnd(const PointerEvent& event) = 0;
};
// Up and down over the nearest one below the pointer.
struct IPointerWheel {
  virtual void OnPointerWheel(const PointerEvent& event) = 0;
};

// What the window, tours and tests report; it takes effect in the next frame. Pixels, from the lower left.
namespace PointerInput {

void Move(Vector2 pixel);
void Press(Vector2 pixel);
void Release(Vector2 pixel);
void Wheel(Vector2 pixel, float notches);
void Cancel();  // the press is over without a click, as when the application is paused

const PointerEvent& Current();  // of the last press; another one begins with the next

// UI that takes input.
bool IsOverUI(Vector2 pixel);
// The front-most object that takes input: of the UI, or else the nearest one of the world with a collider;
// null when there is none.
Object* ObjectAt(Vector2 pixel);

}  // namespace PointerInput
}  // namespace engine
