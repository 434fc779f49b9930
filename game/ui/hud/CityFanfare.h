#pragma once
#include "core/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"

namespace casmora {

// Welcomes the player to a new city, and takes him there when he taps it away.
class CityFanfare : public Component {
 public:
  static inline bool leadsToNewCity = false;  // until he has arrived there

  void OnButtonClicked();

  Ref<engine::Button> button;
  Ref<engine::Animator> animator;  // its clips "Leaving" and "Closing" end it
  bool loadNeighborhoodOnComplete = true;

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  void OnComplete();
};

}  // namespace casmora
