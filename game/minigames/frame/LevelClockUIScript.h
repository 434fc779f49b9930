#pragma once
#include "engine/animation/Animator.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The seconds of a level as a burning bar. What is more than a full bar lies over it in another colour.
class LevelClockUIScript : public Component {
 public:
  void Show(float remaining, float full);  // seconds; what has been won fills up
  void ShowBonus(int won);

  Ref<UIImage> under, fill;
  Ref<CMTextUIHelper> seconds, bonus;
  Ref<Animator> hourglass;

 private:
  float shown_ = 0;
  int second_ = -1;
};

}  // namespace casmora
