#pragma once
#include "ui/UIParticleManager.h"

namespace casmora {

// An icon that rises over a house and flies to one of the player's balances.
class FlyingIconUIScript : public Component {
 public:
  void SetPosition(const Vector3& housePosition);

  Ref<RectTransform> icon;
  UIParticleManager::PARTICLE_TYPE counter = UIParticleManager::PARTICLE_TYPE::SWEAT;

 protected:
  void OnUpdate() override;
};

}  // namespace casmora
