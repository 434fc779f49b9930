#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"

namespace casmora {

using namespace engine;

// One card: it turns around, shines when it is found, and shakes when it was wrong.
class CardController : public Component {
 public:
  static constexpr float kTurnTime = 0.3f;

  void Deal(SpritePtr picture, float delay, bool faceUp = false);  // pops up after a while
  void Turn(bool faceUp);
  void TurnAway();  // and leaves what lies below it
  void Find(float delay);
  void Cheer(float delay);  // hops
  void Refuse();            // shakes and is covered again
  void Wiggle(float degrees);

  Ref<Object> cover, blankCover, glow;
  Ref<Object> rim;      // like the glow, but behind the picture
  Ref<Object> light;    // behind the open card
  Ref<UIImage> ground;  // below the picture, where cards have colours
  Ref<UIImage> icon;
  Ref<Button> button;

 private:
  void Run(Task motion);
  Task Appear(float delay);
  Task DoTurn(bool faceUp, float until = 1);
  Task Shine(float delay);
  Task Hop(float delay);
  Task ShakeAndCover();
  Task Swing(float degrees, int times);
  void ShowFace(bool faceUp);
  void ShowFound(bool isFound);
  void Rest(float size, float tilt = 0);
  Task MoveTo(float size, float tilt);

  TaskHandle motion_, rest_;
};

}  // namespace casmora
