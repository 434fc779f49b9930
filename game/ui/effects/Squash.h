#pragma once
#include "core/Engine.h"

namespace casmora {

// Gives way when something lands on it, and springs back.
class Squash : public Component {
 public:
  static Squash& Of(Object& thing);  // made at its first use

  void Hit();

  float swells = 0;  // share that it grows with each hit

 protected:
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void Show();

  float flat_ = 0, speed_ = 0;  // share of its height, and what of that changes in a second
  float size_ = 1;
};

}  // namespace casmora
