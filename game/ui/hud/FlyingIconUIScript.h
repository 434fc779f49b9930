#pragma once
#include "core/Engine.h"
#include "engine/ui/RectTransform.h"
#include "ui/ParticleType.h"

namespace casmora {

// An icon that rises over a house and flies to one of the player's balances.
class FlyingIconUIScript : public Component {
 public:
  void SetPosition(const Vector3& housePosition);

  Ref<RectTransform> icon;
  ParticleType counter = ParticleType::SWEAT;

 protected:
  void OnUpdate() override;
};

}  // namespace casmora
