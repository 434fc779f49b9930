#pragma once
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Particles.h"
#include "engine/ui/Graphic.h"

namespace casmora {

// Draws the particles beside it as a part of the interface, and lets them fly to a target.
class UIParticleSystem : public Graphic {
 public:
  void SetTarget(std::optional<Vector2> pixel);
  void SetTexture(TexturePtr texture);  // in place of the particles' own picture
  void ScaleParticleDensity(float factor);

  float speed = 0;  // share of the way a second; 0: they don't fly
  float time = 0;   // seconds before they do
  bool moveToTarget = false;

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void BuildQuads(QuadList& quads) override;

 private:
  ParticleSystem& Particles();
  void TakeUsualTarget();
  void MoveParticles(float seconds);

  void Land(size_t particle);

  Vector2 target_;  // in units of the canvas
  float lastLanding_ = -1;
  float timer_ = 0;
  std::vector<float> staggeredTimers_;
  Ref<ParticleSystem> particleSystem_;
};

}  // namespace casmora
