/*
 * Connects gestures on the map of cities to its manager: one finger pans, while a pinch cancels
 * the touch in progress.
 */
#include "world/OverworldInterfaceScript.h"

#include "core/OnScreen.h"
#include "core/The.h"
#include "engine/input/Gestures.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

DESCRIBE(OverworldInterfaceScript) {}

void OverworldInterfaceScript::OnCreate() {
  // The listener and the manager must sit on the same object as this component.
  auto& gestures = *Get<GestureListener>();
  auto& map = *Get<OverworldManagerScript>();
  gestures.onDrag.Add(
      [&map](const Gesture& gesture) {
        if (map.UnlockingCity() || The<OnScreen>().inMenu || gesture.fingers != 1) return;
        // From pixels to canvas units: 30 pixels at a scale of 1.5 move the map by 20.
        map.PanCamera_Overworld(gesture.movement / map.UI->GetCanvas()->ScaleFactor());
      },
      this);
  // One of the fingers may rest on a city, which isn't meant.
  gestures.onPinch.Add([](const Gesture&) { PointerInput::Cancel(); }, this);
}

}  // namespace casmora
