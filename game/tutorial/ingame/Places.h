#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"

namespace casmora {

class FreeGiftsMenuUIScript;
class ManagerUIScript;
class NeighborhoodManagerScript;
class ProgressionRoadMenuUIScript;
class TechTreeUIScript;

// What lessons show to the player.
namespace places {

ManagerUIScript& Hud();
NeighborhoodManagerScript& Town();
ProgressionRoadMenuUIScript& Road();
TechTreeUIScript& Skills();
FreeGiftsMenuUIScript& Gifts();

bool IsTownFree();   // nothing lies over it
bool IsHouseFree();  // nor is the camera on its way, perhaps to a menu
Ref<Button> RoadButton();
Object* Market();
Object* HeartsLandmark();

}  // namespace places
}  // namespace casmora
