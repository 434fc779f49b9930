/*
 * Moves the player between the views of a house: outwards from room to floor to garden to
 * neighborhood, across between eye level and the view from above, and from floor to floor. Within
 * the house the moves are flights of HouseFlights, and MayMove turns taps away during a flight or
 * a fanfare. Refresh derives the buttons from the part in view and whether the camera rests, so it
 * must be called when either changes.
 */
#include "houseui/HouseViewControls.h"

#include "core/OnScreen.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "house/HouseVisibility.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "showcase/Showcase.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(HouseViewControls) {
  Field("viewButton", &HouseViewControls::viewButton);
  Field("viewChangeButton", &HouseViewControls::viewChangeButton);
  Field("insideButton", &HouseViewControls::insideButton);
  Field("moveUpFloor", &HouseViewControls::moveUpFloor);
  Field("moveDownFloor", &HouseViewControls::moveDownFloor);
  Field("viewInteriorButton", &HouseViewControls::viewInteriorButton);
  Field("viewExteriorButton", &HouseViewControls::viewExteriorButton);
  Field("viewNeighborhoodButton", &HouseViewControls::viewNeighborhoodButton);
  Field("moveFloorFrame", &HouseViewControls::moveFloorFrame);
  Action("ToggleViewPanel", &HouseViewControls::ToggleViewPanel);
  Action("CameraStateHorizontalTransfer", &HouseViewControls::CameraStateHorizontalTransfer);
  Action("CameraStateVerticalTransfer", &HouseViewControls::CameraStateVerticalTransfer);
  Action("MoveToFloor", &HouseViewControls::MoveToFloor);
}

namespace {

constexpr const char* kBackKey = "GameUIScript_ToggleViewPanel";

GameUIScript& Screen() {
  return *GameUIScript::S();
}
HouseScene& Scene() {
  return *HouseScene::S();
}
HousePart ShownPart() {
  return TraitsOf(Scene().flights->View()).part;
}

bool IsSharedHouse() {
  return Screen().currentSaveState && Screen().currentSaveState->isSharedHouse;
}

// What the eye-level button leads to, from each view.
constexpr UIState kOther[] = {UIState::Exterior_Eye, UIState::Interior_TopDown,
                              UIState::Room_Inner,   UIState::Exterior,
                              UIState::Interior,     UIState::Room,
                              UIState::Room,         UIState::Room};

}  // namespace

void HouseViewControls::OnEnable() {
  BackKey::Add(
      kBackKey, [this] { OnBackKey(); }, this);
}

bool HouseViewControls::MayMove() {
  return !HouseFlights::IsFlying() && !Hud::ShowingFanfare();
}

void HouseViewControls::ToggleViewPanel() {
  if (!MayMove()) return;
  Screen().Cancel();
  HousePart part = ShownPart();
  if (part != HousePart::Outside) {
    // One step outwards at a time: a room leads to its floor, a floor to the outside.
    Scene().flights->GoTo(part == HousePart::Room ? UIState::Interior : UIState::Exterior);
  } else if (!IsSharedHouse()) {
    // Outside a shared house nothing happens, which is why Refresh hides the button there.
    ConfirmBack();
  }
}

// While the player frames a picture for his showcase, what he has taken so far would be lost.
void HouseViewControls::ConfirmBack() {
  if (!IsSubmittingHouse()) return Back();
  // The dialog may outlive these controls, so the answer counts only while they exist.
  Dialogs::CreateGenericDialog(GameText("exitToNeighborhood_header"),
                               GameText("exitToNeighborhood_body") + " " + GameText("photoLossWarning_body"),
                               GameText("continue"), WhileAlive(this, [this] { Back(); }));
}

void HouseViewControls::OnBackKey() {
  // At eye level before the house, back swaps the view and doesn't leave for the neighborhood.
  Scene().flights->View() == UIState::Exterior_Eye ? CameraStateHorizontalTransfer() : ToggleViewPanel();
}

void HouseViewControls::CameraStateHorizontalTransfer() {
  if (!MayMove() || !Screen().IsScreenFree()) return;
  // The number of the view picks the entry, so kOther must follow the order of UIState and have
  // one for each: view 0 leads to Exterior_Eye.
  UIState view = Scene().flights->View(), other = kOther[static_cast<size_t>(view)];
  Scene().flights->GoTo(other);
  // The view was read before the flight began, so this reports where the player tapped and not
  // where he is going.
  InterfaceAnalytics::RegisterFirstPersonTapped(LooksDownFromCorner(view), Screen().GetCurrentRoomName());
}

void HouseViewControls::CameraStateVerticalTransfer() {
  if (MayMove() && !The<OnScreen>().inMenu && !Screen().HasOpenMenu())
    Scene().flights->GoTo(UIState::Interior);
}

void HouseViewControls::MoveToFloor(int move) {
  if (!MayMove()) return;
  Scene().visibility->MoveToFloor(move);
  // The floor is chosen first, then the camera flies to show it.
  Scene().flights->ShowFloor();
}

void HouseViewControls::Back() {
  PlayUISound(UISoundType::SELECT_CITY_BUTTON);
  The<OnScreen>().inMenu = false;
  // A shared house leads back to the neighborhood of the player's level, any other to the city
  // that is open.
  Hud::GotoNeighborhood(IsSharedHouse() ? PlayerProgress::HouseLvlClamped() : Place::OpenCity(), false);
}

void HouseViewControls::Refresh() {
  bool rests = !HouseFlights::IsFlying();
  HousePart part = ShownPart();
  viewButton->SetActive(part != HousePart::Outside || !IsSharedHouse());
  viewButton->SetInteractable(rests);
  viewInteriorButton->SetActive(part == HousePart::Room);
  viewExteriorButton->SetActive(part == HousePart::Floor);
  viewNeighborhoodButton->SetActive(part == HousePart::Outside);
  viewChangeButton->SetInteractable(rests);
  insideButton->SetActive(part == HousePart::Outside);
  insideButton->SetInteractable(rests);

  const HouseVisibility& visibility = *Scene().visibility;
  // MaxFloors is the highest floor, counted from 0, and not their number. With 1 there are two
  // floors: on 0 only up works, on 1 only down. With 0 there is nowhere to go and the frame stays
  // away.
  moveFloorFrame->SetActive(part == HousePart::Floor && visibility.MaxFloors() > 0);
  moveUpFloor->SetInteractable(visibility.CurrentFloor() < visibility.MaxFloors());
  moveDownFloor->SetInteractable(visibility.CurrentFloor() > 0);
}

}  // namespace casmora
