/*
 * Adds up the time without a touch once a city is loaded, and raises IdleStateUpdated with the new
 * state in param4 when idling begins or ends.
 */
#include "ui/layout/IdleStateManager.h"

#include "core/GameEvents.h"
#include "engine/input/Keys.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(IdleStateManager) {
  Field("idleTime", &IdleStateManager::idleTime);
}

void IdleStateManager::OnUpdate() {
  const ManagerUIScript* hud = ManagerUIScript::S();
  if (!hud || !hud->isCityLoaded) return;
  if (Keys::AnyTouch()) {
    timer_ = 0;
    if (idleStateActive_) ClearIdleState();
  }
  // The timer rests during idling, so the event is raised once and not on each update. Only a
  // touch zeroes it for the next wait.
  if (idleStateActive_) return;
  timer_ += Clock::Delta();
  if (timer_ > idleTime) TriggerIdleState();
}

void IdleStateManager::TriggerIdleState() {
  log::Debug("Idle State triggered");
  SetIdle(true);
}

void IdleStateManager::ClearIdleState() {
  log::Debug("Idle State cleared");
  SetIdle(false);
}

void IdleStateManager::SetIdle(bool idle) {
  idleStateActive_ = idle;
  EventParam param;
  param.param4 = idle;
  CMEventSystem::Raise(Events::IdleStateUpdated, param);
}

}  // namespace casmora
