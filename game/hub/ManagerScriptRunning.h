// What the hub keeps for itself, so that a change here compiles the hub's own files alone.
#pragma once
#include "hub/ManagerScript.h"
#include "minigames/MiniGameDataStorage.h"
#include "selling/CMAvatarGenerator.h"
#include "showcase/Photoframer.h"

namespace casmora {

struct ManagerScript::Running {
  JSONObject loginUserData, loginVirtualCurrencyData;  // until the profile is loaded
  double frameMilliseconds = 0;                        // that the clock has not counted yet
  int64_t deviceTime = 0;                              // at the last frame
  float secondTimer = 0, slotCheckPause = 0;
  TaskHandle slotCheck;
  bool rollingOver = false;
  CMAvatarGenerator avatarGenerator;
  Photoframer photoframer;
  MiniGameDataStorage miniGameData;
};

}  // namespace casmora
