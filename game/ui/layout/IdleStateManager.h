#pragma once
#include "core/Engine.h"

namespace casmora {

// Notices when the player has not touched the screen for a while, so that the HUD can show where to go on.
class IdleStateManager : public Component {
 public:
  void TriggerIdleState();
  void ClearIdleState();

  float idleTime = 5;

 protected:
  void OnUpdate() override;

 private:
  void SetIdle(bool idle);

  bool idleStateActive_ = false;
  float timer_ = 0;
};

}  // namespace casmora
