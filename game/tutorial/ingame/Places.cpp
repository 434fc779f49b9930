#include "tutorial/ingame/Places.h"

#include "houseui/GameUIScript.h"
#include "progression/ProgressionRoadMenuUIScript.h"
#include "renovation/ui/TechTreeUIScript.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/HudTrips.h"
#include "world/FreeGiftsMenuUIScript.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/NeighborhoodUIScript.h"

namespace casmora::places {
namespace {

template <typename T>
T& Menu(HudMenu menu) {
  return *Hud().menus->Get(menu)->Get<T>();
}

}  // namespace

ManagerUIScript& Hud() {
  return *ManagerUIScript::S();
}
NeighborhoodManagerScript& Town() {
  return *NeighborhoodManagerScript::S();
}
ProgressionRoadMenuUIScript& Road() {
  return Menu<ProgressionRoadMenuUIScript>(HudMenu::ProgressionRoad);
}
TechTreeUIScript& Skills() {
  return Menu<TechTreeUIScript>(HudMenu::TechTree);
}
FreeGiftsMenuUIScript& Gifts() {
  return Menu<FreeGiftsMenuUIScript>(HudMenu::FreeGifts);
}

bool IsTownFree() {
  return !MenuUIScript::OpenMenuExists() && !Town().HasOpenMenu() && !Hud().StoreUIOpen() &&
         !Hud().trips->IsMapOpen();
}
bool IsHouseFree() {
  const GameUIScript& house = *GameUIScript::S();
  return house.IsReady() && house.IsScreenFree() && !house.HasOpenMenu();
}
Ref<Button> RoadButton() {
  return NeighborhoodUIScript::S()->HUDProgressBar->ProgressButton;
}
Object* Market() {
  return Town().Building(LandmarkType::renovationStation);
}
Object* HeartsLandmark() {
  return Town().Building(LandmarkType::heartsLandmark);
}

}  // namespace casmora::places
