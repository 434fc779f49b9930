/*
 * Moves and lights one card of a mini-game. Two tasks work side by side: motion_ pops, turns,
 * shakes or hops the card through its own transform, while rest_ eases the button's transform to
 * the size and tilt in which the card lies. ShowFace and ShowFound switch the parts that are seen
 * and, with Rest, are called by the motions at the right moment. Cards without a light have no
 * resting pose, and rim and light may both be missing.
 */
#include "minigames/frame/CardController.h"

#include <numbers>

#include "core/Engine.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(CardController) {
  Field("cover", &CardController::cover);
  Field("blankCover", &CardController::blankCover);
  Field("glow", &CardController::glow);
  Field("rim", &CardController::rim);
  Field("light", &CardController::light);
  Field("ground", &CardController::ground);
  Field("icon", &CardController::icon);
  Field("button", &CardController::button);
}

namespace {

constexpr float kPop = 0.12f, kLarge = 1.16f, kInPlace = 1.05f, kSwing = 0.09f;
constexpr float kRaised = 1.02f, kTilt = 3, kResting = 0.94f, kRestTime = 0.14f;
constexpr float kOnEdge = 76;  // degrees: a card is thick, and never vanishes while it turns

}  // namespace

// A new motion begins from rest, whatever the last one had come to.
void CardController::Run(Task motion) {
  // The old task has to end before the reset, or it could write its own pose over it.
  StopTask(motion_);
  GetTransform()->SetLocalEuler({});
  GetTransform()->SetLocalScale({1, 1, 1});
  motion_ = StartTask(std::move(motion));
}

void CardController::ShowFace(bool faceUp) {
  cover->SetActive(!faceUp);
  blankCover->SetActive(faceUp);
  if (light) light->SetActive(faceUp);
  // An open card lies larger and tilted by 3 degrees, a covered one smaller and straight.
  faceUp ? Rest(kRaised, kTilt) : Rest(kResting);
}

void CardController::ShowFound(bool isFound) {
  glow->SetActive(isFound);
  if (rim) rim->SetActive(isFound);
  if (light) light->Child("Gold")->SetActive(isFound);
}

// How it lies there, whatever moves it.
void CardController::Rest(float size, float tilt) {
  if (!light) return;
  StopTask(rest_);
  rest_ = StartTask(MoveTo(size, tilt));
}

Task CardController::MoveTo(float size, float tilt) {
  Transform& card = *button->GetTransform();
  // Starts from the pose of this moment, so a Rest that replaces another one goes on without a
  // jump.
  const float oldSize = card.LocalScale().x, oldTilt = card.LocalEuler().z;
  for (float share = 0; share < 1;) {
    // Capped at 1, so the last step lands exactly on the wanted size and tilt, however long the
    // frame was.
    share = std::min(share + Clock::Delta() / kRestTime, 1.0f);
    const float now = Lerp(oldSize, size, share);
    card.SetLocalScale({now, now, 1});
    card.SetLocalEuler({0, 0, Lerp(oldTilt, tilt, share)});
    co_await NextFrame();
  }
}

void CardController::Deal(SpritePtr picture, float delay, bool faceUp) {
  icon->SetSprite(std::move(picture));
  // A card may be dealt again after it was found, so its glow goes out before it appears.
  ShowFound(false);
  ShowFace(faceUp);
  Run(Appear(delay));
}

Task CardController::Appear(float delay) {
  GetTransform()->SetLocalScale({0, 0, 1});
  co_await Seconds(delay);
  co_await AnimationUtils::LerpScale(GetTransform(), 0, kLarge, kPop);
  co_await AnimationUtils::LerpScale(GetTransform(), kLarge, 1, kPop);
}

void CardController::Turn(bool faceUp) {
  Run(DoTurn(faceUp));
}

void CardController::TurnAway() {
  // Half a turn takes 0.15 seconds: the card goes up to its edge, is covered and lies flat at
  // once.
  Run(DoTurn(false, 0.5f));
}

Task CardController::DoTurn(bool faceUp, float until) {
  for (float turned = 0; turned < until; turned += Clock::Delta() / kTurnTime) {
    if (turned >= 0.5f) ShowFace(faceUp);
    // The angle is 38 degrees at a quarter, 76 at the half and 38 again at three quarters; the
    // face changes at the steepest point.
    const float angle = 2 * kOnEdge * (turned < 0.5f ? turned : 1 - turned);
    const float lift = 1 + 0.1f * std::sin(turned * std::numbers::pi_v<float>);
    GetTransform()->SetLocalEuler({0, angle, 0});
    GetTransform()->SetLocalScale({lift, lift, 1});
    co_await NextFrame();
  }
  // Needed when until is 0.5, since the loop then ends before it changes the face, and when a long
  // frame skips the second half.
  ShowFace(faceUp);
  GetTransform()->SetLocalEuler({});
  GetTransform()->SetLocalScale({1, 1, 1});
}

void CardController::Find(float delay) {
  // Set before Run, which may stop a turn that hasn't shown the face yet.
  ShowFace(true);
  Run(Shine(delay));
}

Task CardController::Shine(float delay) {
  co_await Seconds(delay);
  ShowFound(true);
  Rest(kResting);
  // A card with a light swells to 1.05, others to 1.16; both come back to 1.
  const float most = light ? kInPlace : kLarge;
  co_await AnimationUtils::LerpScale(GetTransform(), 1, most, kPop);
  co_await AnimationUtils::LerpScale(GetTransform(), most, 1, 2 * kPop);
}

void CardController::Cheer(float delay) {
  // Not through Run: the card keeps its present angle and scale until its hop begins.
  StopTask(motion_);
  ShowFound(true);  // the last pair was still on its way there
  Rest(kResting);
  motion_ = StartTask(Hop(delay));
}

Task CardController::Hop(float delay) {
  constexpr float kHop = 0.26f, kHigh = 70;
  co_await Seconds(delay);
  // Read after the delay, so the hop starts from where the card lies by then.
  const Vector3 rest = GetTransform()->LocalPosition();
  for (float time = 0; time < kHop; time += Clock::Delta()) {
    // Half a sine wave: after 0.13 seconds the card is 70 higher, 6 percent narrower and 10
    // percent taller.
    const float up = std::sin(std::numbers::pi_v<float> * time / kHop);
    GetTransform()->SetLocalPosition(rest + Vector3(0, kHigh * up, 0));
    GetTransform()->SetLocalScale({1 - 0.06f * up, 1 + 0.1f * up, 1});
    co_await NextFrame();
  }
  // Run resets angle and scale but not the position, so the hop has to put that back itself.
  GetTransform()->SetLocalPosition(rest);
  GetTransform()->SetLocalScale({1, 1, 1});
}

void CardController::Refuse() {
  Run(ShakeAndCover());
}

Task CardController::ShakeAndCover() {
  // The face stays up for the 0.36 seconds of both swings, then the card turns back.
  co_await Swing(8, 2);
  co_await DoTurn(false);
}

void CardController::Wiggle(float degrees) {
  Run(Swing(degrees, 1));
}

Task CardController::Swing(float degrees, int times) {
  for (int i = 0; i < times; ++i) {
    co_await AnimationUtils::LerpRotationZ(GetTransform(), 0, degrees, kSwing / 2);
    co_await AnimationUtils::LerpRotationZ(GetTransform(), degrees, -degrees, kSwing);
    co_await AnimationUtils::LerpRotationZ(GetTransform(), -degrees, 0, kSwing / 2);
  }
}

}  // namespace casmora
