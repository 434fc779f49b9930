#pragma once
#include "engine/animation/Animator.h"
#include "engine/render/Particles.h"
#include "engine/ui/UIImage.h"
#include "ui/Rows.h"

namespace casmora {

// The tub in which the paints come together. While its lid is on it, nobody sees what they have made.
class PaintTub : public Component {
 public:
  void Clear();
  void StartPour(const Color& color);
  void Fill(float share, float spread);  // how full it is, and how far the newest paint has spread
  void StopPour();
  void Close();
  void Shake();
  void Open(const Color& mixture);

  Rows<UIImage> paint;  // the later ones lie on the others
  Rows<UIImage> gauge;  // the same paints in the house on the tub's front
  Ref<UIImage> tinPaint, stream, ripple, crown;
  Ref<Animator> tub, tin;
  Ref<ParticleSystem> drops, splash;

 protected:
  void OnUpdate() override;

 private:
  void ShowColors();

  std::vector<Color> colors_;
  bool isPouring_ = false;
  float surface_ = 0;                      // height of the paint
  float streamFront_ = 1, streamEnd_ = 1;  // shares of its way that they have fallen
};

}  // namespace casmora
