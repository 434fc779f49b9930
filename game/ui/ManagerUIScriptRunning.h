// What the HUD keeps for itself, so that a change here compiles its own files alone.
#pragma once
#include "ui/ManagerUIScript.h"
#include "ui/UIDialog.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/CurrencyUIScript.h"
#include "ui/hud/FanfareUIScript.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/HudQueues.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/HudTrips.h"

namespace casmora {

struct ManagerUIScript::Running {
  HudQueues queues;
  bool showingFanfare = false;
  float timer = 0;      // since the last second
  float firstLook = 0;  // seconds for which the player still has a new scene to himself
  TaskHandle pop;
  Ref<UIDialog> giftPropPopup;
};

}  // namespace casmora
