/*
 * Gives the lessons short ways to the town, its menus and its buildings, and tells whether town or
 * house is free for a lesson. Everything is looked up at the time of the call and nothing is
 * stored.
 */
#include "tutorial/ingame/Places.h"

#include "houseui/GameUIScript.h"
#include "progression/ProgressionRoadMenuUIScript.h"
#include "renovation/ui/TechTreeUIScript.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/FreeGiftsMenuUIScript.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/NeighborhoodUIScript.h"

namespace casmora::places {
namespace {

template <typename T>
T& Menu(HudMenu menu) {
  // Neither the menu nor its component is tested, so both must exist, and T must be the script
  // attached to that menu.
  return *Hud::Get(menu)->Get<T>();
}

}  // namespace

SceneScreen& Town() {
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
  // Town() needs the neighborhood's screen, so callers should first check where the player is, as
  // RoadLesson does.
  return !MenuUIScript::OpenMenuExists() && !Town().HasOpenMenu() && !Hud::StoreUIOpen() && !Hud::IsMapOpen();
}
bool IsHouseFree() {
  // Needs a GameUIScript, so ask only while there is one.
  const GameUIScript& house = *GameUIScript::S();
  return house.IsReady() && house.IsScreenFree() && !house.HasOpenMenu();
}
Ref<Button> RoadButton() {
  return NeighborhoodUIScript::S()->HUDProgressBar->ProgressButton;
}
Object* Building(LandmarkType landmark) {
  return NeighborhoodManagerScript::S()->Building(landmark);
}
Object* Market() {
  return Building(LandmarkType::renovationStation);
}
Object* HeartsLandmark() {
  return Building(LandmarkType::heartsLandmark);
}

}  // namespace casmora::places
