#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Particles.h"

namespace casmora {

// Plays one of several emitters after the other, by chance: those with a higher weight more often.
class VFXLoopTimer : public Component {
 public:
  bool disableWhenIdle = true;
  std::vector<Vector2> delayInSeconds;   // least and most before the emitter starts, for each choice
  std::vector<Vector2> timersInSeconds;  // the same for the length of its turn
  std::vector<Ref<ParticleSystem>> particleEmitters;
  std::vector<int> chances;  // weights; more of them than emitters means turns without any

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void Choose();
  void StartEmitter();
  ParticleSystem* Current() const;

  std::vector<int> sums_;  // of the weights before each
  int totalChance_ = 0, currentIndex_ = -1;
  float timer_ = 0, time_ = 0, delayTimer_ = 0, delayTime_ = -1;
};

}  // namespace casmora
