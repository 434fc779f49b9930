/*
 * Joins the gestures to the house: a tap goes to the scene's taps, a held finger leads a step
 * further in, and pinching out leads a step back. OnCreate hooks the handlers up. They share
 * suspended_, which the updates count down to 0, and hasSwitched_, which a new touch clears. Which
 * step comes next follows from the part of the house that the present view shows.
 */
#include "houseui/PlayerInterfaceScript.h"

#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "house/HouseTaps.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "hub/UISoundType.h"
#include "showcase/Showcase.h"

namespace casmora {

DESCRIBE(PlayerInterfaceScript) {}

namespace {

HouseScene& Scene() {
  return *HouseScene::S();
}
GameUIScript& Screen() {
  return *GameUIScript::S();
}
HousePart ShownPart() {
  return TraitsOf(Scene().flights->View()).part;
}
bool IsFramingPicture() {
  return IsSubmittingHouse();
}

}  // namespace

void PlayerInterfaceScript::OnCreate() {
  auto& gestures = *Get<GestureListener>();
  using This = PlayerInterfaceScript;
  auto bind = [this](Event<const Gesture&>& event, void (This::*handler)(const Gesture&)) {
    event.Add([this, handler](const Gesture& gesture) { (this->*handler)(gesture); }, this);
  };
  bind(gestures.onTouchStart, &This::FingerTouchStart);
  bind(gestures.onTap, &This::SimpleTap);
  bind(gestures.onLongTap, &This::LongTap);
  // A moving finger is no long tap in the making, so the ring goes.
  for (auto* moves : {&gestures.onDrag, &gestures.onTwoFingerDrag, &gestures.onPinch})
    moves->Add([](const Gesture&) { Screen().holdRing->HideIndicator(); }, this);

  auto& camera = *Get<HouseGestures>();
  camera.isFree = [] { return Screen().IsScreenFree(); };
  camera.mayPan = [] { return IsFramingPicture() || GetProfileCurrency::panningCamera; };
  camera.pinchedOut.Add([this] { StepOut(); }, this);
}

void PlayerInterfaceScript::OnUpdate() {
  suspended_ = std::max(0.0f, suspended_ - Clock::Delta());
}

void PlayerInterfaceScript::FingerTouchStart(const Gesture& gesture) {
  hasSwitched_ = false;
  // The ring promises a step inwards, so it stays away in a room, from which none leads further,
  // and where LongTap would refuse.
  if (ShownPart() != HousePart::Room && gesture.fingers == 1 && suspended_ == 0 && MayMove(gesture))
    Screen().holdRing->ShowIndicator(gesture.position);
}

void PlayerInterfaceScript::SimpleTap(const Gesture& gesture) {
  constexpr float kDoubleTap = 0.5f;  // the second one was meant for the collected job, not for its wall
  Screen().holdRing->HideIndicator();
  // The suspension starts at 3 seconds, so taps are dropped while more than 2.5 are left, that is
  // for the first half second; long taps wait for all three.
  if (!gesture.overUI && suspended_ <= kSuspension - kDoubleTap) Scene().taps->Click(gesture.position);
}

void PlayerInterfaceScript::StepOut() {
  const bool isInRoom = ShownPart() == HousePart::Room;
  // An open selection holds the player in a room; in the other views it doesn't stop him.
  if (IsFramingPicture() || (isInRoom && Screen().GameSelectionUIActive())) return;
  Screen().Cancel();
  Scene().flights->GoTo(isInRoom ? UIState::Interior : UIState::Exterior);
}

// ---- Into the house

void PlayerInterfaceScript::LongTap(const Gesture& gesture) {
  // The exchange stands last, so a touch is used up when the other conditions have let it pass; a
  // second long tap of the same touch then does nothing.
  if (gesture.fingers != 1 || !MayMove(gesture) || suspended_ > 0 || std::exchange(hasSwitched_, true))
    return;
  if (Screen().gameSelectionUIScript->IsAnimating()) return;
  const HousePart part = ShownPart();
  PlayUISound(UISoundType::SELECT_CITY_BUTTON);
  if (part == HousePart::Room) return;
  if (part == HousePart::Floor) {
    Scene().flights->EnterRoomAt(gesture.position);
  } else {
    Screen().Cancel();
    StartTask(GoInside());
  }
}

Task PlayerInterfaceScript::GoInside() {
  // The selection may still be active after Cancel; the flight waits until it has gone.
  co_await Until([] { return !Screen().GameSelectionUIActive(); });
  Scene().flights->GoTo(UIState::Interior);
}

}  // namespace casmora
