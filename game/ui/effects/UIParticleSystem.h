#pragma once
#include "core/Engine.h"
#include "engine/render/Particles.h"
#include "engine/ui/Graphic.h"

namespace casmora {

// Draws the particles beside it as a part of the interface, and lets them fly to a counter.
class UIParticleSystem : public Graphic {
 public:
  void SetTarget(const RectTransform* counter);  // null: they don't fly
  void SetTexture(TexturePtr texture);           // in place of the particles' own picture
  void ScaleParticleDensity(float factor);

  bool flies = false;  // to the usual counter, unless somebody sets another one

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void BuildQuads(QuadList& quads) override;

 private:
  ParticleSystem& Particles();
  void TakeUsualTarget();
  void Steer(float seconds);
  void Land();

  Ref<const RectTransform> target_;
  float sinceLanding_ = 0;  // seconds
  Ref<ParticleSystem> particleSystem_;
};

}  // namespace casmora
