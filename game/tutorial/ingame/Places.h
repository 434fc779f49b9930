#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

class FreeGiftsMenuUIScript;
class ProgressionRoadMenuUIScript;
class TechTreeUIScript;

// What lessons show to the player.
namespace places {

SceneScreen& Town();
ProgressionRoadMenuUIScript& Road();
TechTreeUIScript& Skills();
FreeGiftsMenuUIScript& Gifts();

bool IsTownFree();   // nothing lies over it
bool IsHouseFree();  // nor is the camera on its way, perhaps to a menu
Ref<Button> RoadButton();
Object* Building(LandmarkType landmark);
Object* Market();
Object* HeartsLandmark();

}  // namespace places
}  // namespace casmora
