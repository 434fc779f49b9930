/*
 * Plays the motions of one card as tasks: it pops up, turns, shines, shakes and wiggles. Run ends
 * the motion before it and starts the next from an upright card of full size, so motion_ holds one
 * motion at a time. A motion can therefore be cut off at any frame, and whatever must show in the
 * end is set outside of it.
 */
#include "minigames/concentration/ConcentrationCardController.h"

#include <numbers>

#include "core/Engine.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(ConcentrationCardController) {
  Field("cover", &ConcentrationCardController::cover);
  Field("blankCover", &ConcentrationCardController::blankCover);
  Field("glow", &ConcentrationCardController::glow);
  Field("icon", &ConcentrationCardController::icon);
  Field("button", &ConcentrationCardController::button);
}

namespace {

constexpr float kPop = 0.12f, kLarge = 1.16f, kSwing = 0.09f;

}  // namespace

// A new motion begins from rest, whatever the last one had come to.
void ConcentrationCardController::Run(Task motion) {
  // Stopped first, or the old task could still write its angle or scale over the reset.
  StopTask(motion_);
  GetTransform()->SetLocalEuler({});
  GetTransform()->SetLocalScale({1, 1, 1});
  motion_ = StartTask(std::move(motion));
}

void ConcentrationCardController::ShowFace(bool faceUp) {
  cover->SetActive(!faceUp);
  blankCover->SetActive(faceUp);
}

void ConcentrationCardController::Deal(SpritePtr picture, float delay) {
  icon->SetSprite(std::move(picture));
  glow->SetActive(false);
  ShowFace(false);
  Run(Appear(delay));
}

Task ConcentrationCardController::Appear(float delay) {
  // At scale 0 the card can't be seen during its delay; then it grows to 1.16 and settles at 1
  // within 0.24 seconds.
  GetTransform()->SetLocalScale({0, 0, 1});
  co_await Seconds(delay);
  co_await AnimationUtils::LerpScale(GetTransform(), 0, kLarge, kPop);
  co_await AnimationUtils::LerpScale(GetTransform(), kLarge, 1, kPop);
}

void ConcentrationCardController::Turn(bool faceUp) {
  Run(DoTurn(faceUp));
}

Task ConcentrationCardController::DoTurn(bool faceUp) {
  for (float turned = 0; turned < 1; turned += Clock::Delta() / kTurnTime) {
    if (turned >= 0.5f) ShowFace(faceUp);
    // The angle climbs to 90 degrees and falls back: 0.25 gives 45, and so does 0.75. The face
    // changes while the card stands on edge.
    const float angle = turned < 0.5f ? turned * 180 : (1 - turned) * 180;
    const float lift = 1 + 0.1f * std::sin(turned * std::numbers::pi_v<float>);
    GetTransform()->SetLocalEuler({0, angle, 0});
    GetTransform()->SetLocalScale({lift, lift, 1});
    co_await NextFrame();
  }
  // A long frame can jump from below 0.5 to past 1, so the face is set once more.
  ShowFace(faceUp);
  GetTransform()->SetLocalEuler({});
  GetTransform()->SetLocalScale({1, 1, 1});
}

void ConcentrationCardController::Find(float delay) {
  // The turn that Run stops may not have reached its half, where the face appears.
  ShowFace(true);
  Run(Shine(delay));
}

Task ConcentrationCardController::Shine(float delay) {
  co_await Seconds(delay);
  glow->SetActive(true);
  co_await AnimationUtils::LerpScale(GetTransform(), 1, kLarge, kPop);
  // The card stays at 0.92 until Run resets its scale.
  co_await AnimationUtils::LerpScale(GetTransform(), kLarge, 0.92f, 2 * kPop);
}

void ConcentrationCardController::Refuse() {
  Run(ShakeAndCover());
}

Task ConcentrationCardController::ShakeAndCover() {
  // Two swings of 0.18 seconds each leave the wrong picture in sight before it is covered.
  co_await Swing(8, 2);
  co_await DoTurn(false);
}

void ConcentrationCardController::Wiggle(float degrees) {
  Run(Swing(degrees, 1));
}

Task ConcentrationCardController::Swing(float degrees, int times) {
  for (int i = 0; i < times; ++i) {
    co_await AnimationUtils::LerpRotationZ(GetTransform(), 0, degrees, kSwing / 2);
    co_await AnimationUtils::LerpRotationZ(GetTransform(), degrees, -degrees, kSwing);
    co_await AnimationUtils::LerpRotationZ(GetTransform(), -degrees, 0, kSwing / 2);
  }
}

}  // namespace casmora
