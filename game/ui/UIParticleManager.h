#pragma once
#include "core/Engine.h"
#include "engine/render/Texture.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "ui/ParticleType.h"

namespace casmora {

class UIParticleSystem;

// Throws hearts, drops, coins and stars over the interface, and lets them fly to their counter.
class UIParticleManager : public Component {
 public:
  using PARTICLE_TYPE = ParticleType;

  static UIParticleManager* S() { return instance_.Get(); }

  // At a place on the canvas, in its units.
  void SpawnParticle(PARTICLE_TYPE type, Vector2 position, float lifetime = 5);
  // From a pixel of the screen to a counter, if there is any.
  void SpawnParticle(PARTICLE_TYPE type, Vector2 position, const RectTransform* target, float density = 1,
                     float scale = 1, float lifetime = 5);
  void SpawnParticle(const TexturePtr& texture, Vector2 position, const RectTransform* target,
                     float density = 1, float scale = 1, float lifetime = 5);

  Canvas* canvas() const { return Get<Canvas>(); }
  RectTransform* rectTransform() const { return RectTransform::Of(*this); }
  static float ScaleFactor();  // pixels of a unit; 1 without a manager

  // Where each kind flies when nobody says more; null when there is no such thing on the screen.
  static RectTransform* CounterOf(PARTICLE_TYPE type);

  Ref<Object> heartsParticle, sweatParticle, capitalParticle, starParticle, emptyParticle;

 protected:
  void OnCreate() override;

 private:
  const Object& TemplateOf(PARTICLE_TYPE type) const;
  void SetupParticle(UIParticleSystem& particle, Vector2 position, const RectTransform* target, float density,
                     float scale, float lifetime);
  void DestroyLater(Object* particle, float lifetime);

  static inline Ref<UIParticleManager> instance_;
};

}  // namespace casmora
