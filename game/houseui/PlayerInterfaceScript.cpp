#include "houseui/PlayerInterfaceScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/render/Graphics.h"
#include "engine/ui/Pointer.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/AudioManager.h"
#include "showcase/VotingManager.h"
#include "tools/GetProfileCurrency.h"

namespace casmora {

DESCRIBE(PlayerInterfaceScript) {}

namespace {

constexpr float kPixelsPerDegree = 3;
constexpr float kFastestSweep = 20;  // degrees at once

GameManagerScript& Scene() {
  return *GameManagerScript::S();
}
GameUIScript& Screen() {
  return *GameUIScript::S();
}

// How far the finger went around the middle of the screen.
float Sweep(const Gesture& gesture) {
  Vector2 center = Graphics::Size() * 0.5f, to = gesture.position - center, from = to - gesture.movement;
  float turn = Degrees(std::atan2(from.x * to.y - from.y * to.x, from.x * to.x + from.y * to.y));
  return std::clamp(turn, -kFastestSweep, kFastestSweep);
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
  bind(gestures.onDrag, &This::Drag);
  bind(gestures.onTwoFingerDrag, &This::DragTwoFinger);
  bind(gestures.onPinch, &This::Pinch);
  bind(gestures.onLongTap, &This::LongTap);
  gestures.onTwoFingerStart.Add([](const Gesture&) { Scene().houseCamera->BeginPinch(); }, this);
}

void PlayerInterfaceScript::OnUpdate() {
  suspended_ = std::max(0.0f, suspended_ - Clock::Delta());
}

bool PlayerInterfaceScript::MayMove(const Gesture& gesture) {
  return !gesture.overUI && Screen().IsScreenFree() && !HouseFlights::IsFlying();
}

void PlayerInterfaceScript::FingerTouchStart(const Gesture& gesture) {
  hasSwitched_ = false;
  bool leadsOn = TraitsOf(Screen().currentUIState).part != HousePart::Room;
  if (leadsOn && gesture.fingers == 1 && suspended_ == 0 && MayMove(gesture))
    Screen().holdRing->ShowIndicator(gesture.position);
}

void PlayerInterfaceScript::SimpleTap(const Gesture& gesture) {
  Screen().holdRing->HideIndicator();
  if (!gesture.overUI) Scene().taps->Click(gesture.position);
}

void PlayerInterfaceScript::Drag(const Gesture& gesture) {
  Screen().holdRing->HideIndicator();
  if (gesture.fingers != 1 || !MayMove(gesture)) return;
  bool isPlan = Screen().currentUIState == UIState::Interior_TopDown;
  Scene().houseCamera->RotateCamera(isPlan ? -Sweep(gesture) : -gesture.movement.x / kPixelsPerDegree);
}

// Only while the player frames a picture of his house.
void PlayerInterfaceScript::DragTwoFinger(const Gesture& gesture) {
  Screen().holdRing->HideIndicator();
  bool mayPan = The<VotingManager>().inSubmissionState || GetProfileCurrency::panningCamera;
  if (mayPan && MayMove(gesture)) Scene().houseCamera->PanCamera(gesture.position, gesture.movement);
}

void PlayerInterfaceScript::Pinch(const Gesture& gesture) {
  Screen().holdRing->HideIndicator();
  if (!MayMove(gesture)) return;
  PointerInput::Cancel();  // one of the fingers may rest on a button, which isn't meant
  if (!Scene().houseCamera->ZoomCamera(gesture.pinch)) return;
  HousePart part = TraitsOf(Screen().currentUIState).part;
  bool mayLeave = !The<VotingManager>().inSubmissionState &&
                  !(part == HousePart::Room && Screen().GameSelectionUIActive());
  if (!mayLeave) return;
  Screen().Cancel();
  Scene().flights->GoTo(part == HousePart::Room ? UIState::Interior : UIState::Exterior);
}

// ---- Into the house

void PlayerInterfaceScript::LongTap(const Gesture& gesture) {
  if (gesture.fingers != 1 || !MayMove(gesture) || suspended_ > 0 || std::exchange(hasSwitched_, true))
    return;
  if (Screen().gameSelectionUIScript->IsAnimating()) return;
  HousePart part = TraitsOf(Screen().currentUIState).part;
  AudioManager::Play(AudioManager::UISoundType::SELECT_CITY_BUTTON);
  if (part == HousePart::Room) return;
  if (part == HousePart::Floor) {
    Scene().flights->EnterRoomAt(gesture.position);
  } else {
    Screen().Cancel();
    StartTask(GoInside());
  }
}

Task PlayerInterfaceScript::GoInside() {
  co_await Until([] { return !Screen().GameSelectionUIActive(); });
  Scene().flights->GoTo(UIState::Interior);
}

}  // namespace casmora
