#pragma once
#include "engine/scene/Event.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RawImage.h"

namespace casmora {

using namespace engine;

// One tile: tells what the finger does with it, and moves there.
class JigsawPuzzlePieceController : public Component, public IPointerUp {
 public:
  void Place(const Vector2& position, int turns);  // at once
  void MoveTo(const Vector2& position);
  void Turn();

  Event<Vector2> released;  // how far the finger has moved, in pixels
  Ref<RawImage> picture;

  void OnPointerUp(const PointerEvent& event) override {
    released.Raise(event.Position() - event.PressPosition());
  }

 private:
  Task Glide(Vector2 to);
  Task Rotate();

  float angle_ = 0, wanted_ = 0;  // clockwise degrees
  TaskHandle glide_, rotation_;
};

}  // namespace casmora
