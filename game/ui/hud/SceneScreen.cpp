#include "ui/hud/SceneScreen.h"

#include "core/Engine.h"

namespace casmora {

SceneScreen* SceneScreen::S() {
  return World::FindFirst<SceneScreen>();
}

}  // namespace casmora
