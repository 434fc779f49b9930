#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Beside whatever comes and goes. Until it has come to rest, and as soon as it leaves, nothing in it can be
// pressed: a second quick tap is never meant for what the first one has brought, and of several buttons only
// one can be chosen.
class Arrival : public Component {
 public:
  static Arrival& Of(Object& object);  // made at its first use

  void Come();
  void Go() { Hold(true); }

  static bool IsOver(const Object& object);  // also that of all around it

  float seconds = 0.35f;  // longer than panels move, and than two quick taps take

 protected:
  void OnDisable() override { Hold(false); }

 private:
  void Hold(bool isHeld);
  Task ComeToRest();

  bool isHeld_ = false;
  TaskHandle coming_;
};

}  // namespace engine
