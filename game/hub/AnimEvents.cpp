/*
 * Offers the interface's animations a set of named actions: playing a sound, marking the two
 * moments of a loading screen, and refreshing a counter when its icon arrives. ScreenHidden lets
 * the scene change complete while the screen covers it, and ScreenClear later removes the screen.
 */
#include "hub/AnimEvents.h"

#include "engine/ui/Canvas.h"
#include "hub/Balances.h"
#include "hub/LoadingSceneScript.h"
#include "hub/UISoundType.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

constexpr int kOverlayLayer = 16;  // screens that are made anew each time

}  // namespace

DESCRIBE(AnimEvents) {
  Action("PlayUISound", &AnimEvents::PlayUISound);
  Action("ScreenHidden", &AnimEvents::ScreenHidden);
  Action("ScreenClear", &AnimEvents::ScreenClear);
  Action("CollectSoft", &AnimEvents::CollectSoft);
  // Animations call the quoted name, which here differs from the method's, so changing the text
  // would cut them off.
  Action("CollectBlood", &AnimEvents::CollectHearts);
  Action("CollectCapital", &AnimEvents::CollectCapital);
  Action("CollectWorker", &AnimEvents::CollectWorker);
}

void AnimEvents::PlayUISound(int soundType) {
  casmora::PlayUISound(static_cast<UISoundType>(soundType));
}

void AnimEvents::ScreenHidden() {
  LoadingSceneScript::S()->CompleteSceneTransition();
}

void AnimEvents::ScreenClear() {
  // A screen on this layer goes with its whole canvas; others are only switched off and can be
  // shown again.
  if (Owner()->layer == kOverlayLayer) {
    Destroy(GetInParents<Canvas>()->Owner());
  } else {
    SetActive(false);
  }
  Hud::ToggleBlocker(false, false, false);
}

void AnimEvents::CollectSoft() {
  Balances::Show(Currency::Sweat, false);
}
void AnimEvents::CollectHearts() {
  Balances::Show(Currency::Hearts, false);
}
void AnimEvents::CollectCapital() {
  Balances::Show(Currency::Capital, false);
}
void AnimEvents::CollectWorker() {
  Hud::UpdateDisplayWorkers();
}

}  // namespace casmora
