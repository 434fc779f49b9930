#pragma once
#include "engine/scene/Event.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UIImage.h"
#include "minigames/jigsaw/PieceShape.h"

namespace casmora {

using namespace engine;

// One tile: tells what the finger does with it, and moves there.
class JigsawPuzzlePieceController : public Component, public IPointerUp {
 public:
  void Place(const Vector2& position, int turns);  // at once
  void MoveTo(const Vector2& position);
  void Cut(const PieceShape::Sides& sides, float gap);  // as they are seen, however it is turned
  void Turn();
  void Refuse();  // there is no room
  void ShowCorrectRotation() { Flash({1, 0.82f, 0.3f, 1}); }
  void ShowIncorrectRotation() { Flash({1, 0.3f, 0.25f, 1}); }
  void Join(float delay);  // the picture is whole: it jumps, and loses its edge

  Event<> tapped;
  Event<Vector2> swiped;                                   // how far, in pixels
  const Vector2& PressedAt() const { return pressedAt_; }  // on the screen, the last time
  Ref<RawImage> picture;
  Ref<UIImage> edge;
  Ref<RectTransform> Shade, Wood;      // below it
  std::vector<Ref<PieceShape>> shape;  // of all that it is made of

  void OnPointerUp(const PointerEvent& event) override;

 private:
  void ShowAngle();
  Task Glide(Vector2 to);
  Task Rotate();
  void Flash(const Color& color);
  Task DoRefuse();
  Task DoJoin(float delay);

  float angle_ = 0, wanted_ = 0;  // clockwise degrees
  Vector2 pressedAt_;
  TaskHandle glide_, rotation_, flash_, pop_;
};

}  // namespace casmora
