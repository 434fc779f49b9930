#pragma once
#include <functional>

#include "engine/base/Log.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

// Where the buttons of the game's fixed dialogs lead, when that is in an area above the interface.
struct DialogActions {
  using Callback = std::function<void()>;

  Callback returnHouseToIdle = [] {
    if (SceneScreen* scene = SceneScreen::S()) scene->Cancel();
  };
  Callback goToFinishedJob = [] { engine::log::Warning("Nobody knows the room of a finished job."); };

  static DialogActions& Get() {
    static DialogActions actions;
    return actions;
  }
};

}  // namespace casmora
