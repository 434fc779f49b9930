/*
 * Waits for some seconds after Setup, plays the particle system, and from then on pulls its
 * particles in each frame towards a point of the screen. The point is turned into a place in the
 * world anew each time, so it holds while the camera moves.
 */
#include "ui/effects/ParticleAttraction.h"

#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(ParticleAttraction) {
  Field("speed", &ParticleAttraction::speed);
  Field("time", &ParticleAttraction::time);
}

void ParticleAttraction::Setup(const Vector3& to) {
  target = to;
  system_ = Owner()->Get<ParticleSystem>();
  start_ = true;
}

void ParticleAttraction::OnUpdate() {
  if (start_ && (timer_ += Clock::Delta()) > time) {
    start_ = false;
    emitting_ = true;
    timer_ = 0;
    if (system_) system_->Play();
  }
  if (emitting_ && system_) Attract();
}

void ParticleAttraction::Attract() {
  constexpr float kArrived = 0.1f;
  const Camera* camera = Camera::Main();
  if (!camera) return;
  Vector3 goal = camera->ScreenToWorld(target.XY(), target.z);
  if (system_->space == ParticleSystem::Space::Local) goal = system_->GetTransform()->ToLocal(goal);
  for (Particle& particle : system_->particles) {
    Vector3 way = goal - particle.position;
    // With speed 2, a frame of 0.1 seconds covers a fifth of the way left; the cap of 1 stops long
    // frames from overshooting.
    if (way.Length() > kArrived) particle.position += way * std::min(1.0f, Clock::Delta() * speed);
  }
}

}  // namespace casmora
