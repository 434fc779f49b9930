// What the hub keeps for itself, so that a change here compiles the hub's own files alone.
#pragma once
#include "core/GamePhase.h"
#include "core/OnScreen.h"
#include "core/ServerTime.h"
#include "minigames/MiniGameDataStorage.h"
#include "selling/CMAvatarGenerator.h"
#include "showcase/Photoframer.h"
#include "start/ManagerScript.h"

namespace casmora {

struct ManagerScript::Running {
  JSONObject loginUserData, loginVirtualCurrencyData;  // until the profile is loaded
  double frameMilliseconds = 0;                        // that the clock has not counted yet
  int64_t deviceTime = 0;                              // at the last frame
  float secondTimer = 1;                               // the first look is at once
  float slotCheckPause = 0;
  bool rollingOver = false;
  ServerTime time;
  GamePhase phase;
  OnScreen onScreen;
  CMAvatarGenerator avatarGenerator;
  Photoframer photoframer;
  MiniGameDataStorage miniGameData;
};

}  // namespace casmora
