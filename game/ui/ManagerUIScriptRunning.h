// What the HUD keeps for itself, so that a change here compiles its own files alone.
#pragma once
#include "ui/ManagerUIScript.h"

namespace casmora {

struct ManagerUIScript::Running {
  HudQueues queues;
  bool showingFanfare = false;
  float timer = 0;  // since the last second
  TaskHandle pop;
  Ref<UIDialog> giftPropPopup;
};

}  // namespace casmora
