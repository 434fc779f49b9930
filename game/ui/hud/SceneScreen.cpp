/*
 * Looks the scene's screen up anew on each call and keeps no pointer.
 */
#include "ui/hud/SceneScreen.h"

#include "core/Engine.h"

namespace casmora {

SceneScreen* SceneScreen::S() {
  return World::FindFirst<SceneScreen>();
}

void SceneScreen::ReturnToIdle() {
  if (SceneScreen* scene = S()) scene->Cancel();
}

}  // namespace casmora
