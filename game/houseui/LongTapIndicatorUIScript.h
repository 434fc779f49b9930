#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// A ring below the finger that fills while the player holds it. When it is full he steps into the house.
class LongTapIndicatorUIScript : public Component {
 public:
  void ShowIndicator(Vector2 position);  // pixels
  void HideIndicator() { SetActive(false); }

  Ref<UIImage> indicator;
  float longTapTime = 0.4f;  // seconds, as the gestures have it

 protected:
  void OnUpdate() override;

 private:
  void Show(float time);

  float time_ = 0;
};

}  // namespace casmora
