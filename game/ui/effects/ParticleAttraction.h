#pragma once
#include "core/Engine.h"
#include "engine/render/Particles.h"

namespace casmora {

// Draws the particles of its object to a point of the screen.
class ParticleAttraction : public Component {
 public:
  void Setup(const Vector3& target);

  Vector3 target;     // in pixels, with the distance from the camera
  float speed = 1;    // share of the way a second
  float time = 0.8f;  // seconds before they start

 protected:
  void OnUpdate() override;

 private:
  void Attract();

  Ref<ParticleSystem> system_;
  float timer_ = 0;
  bool start_ = false, emitting_ = false;
};

}  // namespace casmora
