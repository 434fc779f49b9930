/*
 * Shows and moves a single board through its life: hanging on the crane, falling, being cut, and
 * leaving the game. It knows no rules; its caller decides where it lands and what is kept. The
 * longer movements are tasks that advance once a frame, while tumbling away runs in OnUpdate after
 * DropBoard has switched it on. A board that tumbles or blinks destroys its own object at the end,
 * so the caller must not count on it afterwards.
 */
#include "minigames/carpentry/CarpentryBoardController.h"

#include "engine/assets/Assets.h"
#include "engine/ui/RectTransform.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(CarpentryBoardController) {
  using Board = CarpentryBoardController;
  Field("wood", &Board::wood);
  Field("perfectVFX", &Board::perfectVFX);
  Field("shade", &Board::shade);
  Field("crane", &Board::crane);
  Field("craneBar", &Board::craneBar);
  Field("leftClaw", &Board::leftClaw);
  Field("rightClaw", &Board::rightClaw);
  Field("craneLamp", &Board::craneLamp);
}

namespace {

constexpr float kGravity = 4200, kCraneSpeed = 1600, kOpenClaw = 42, kFarBelow = 2200;

}  // namespace

void CarpentryBoardController::Place(Vector2 at, float width, const std::string& material) {
  RectTransform& place = *RectTransform::Of(*this);
  place.SetAnchoredPosition(at);
  place.SetWidth(width);
  // The crane has a width of its own and must be set to fit the board.
  RectTransform::Of(crane.Get())->SetWidth(width);
  material_ = material;
  wood->SetSprite(Assets::FindSprite("UI/MiniGames/Boards/" + material));
}

void CarpentryBoardController::SetCenter(float x) {
  RectTransform& place = *RectTransform::Of(*this);
  place.SetAnchoredPosition({x, place.AnchoredPosition().y});
}

float CarpentryBoardController::Center() const {
  return RectTransform::Of(*this)->AnchoredPosition().x;
}

float CarpentryBoardController::Width() const {
  return RectTransform::Of(*this)->Width();
}

// ---- The crane

void CarpentryBoardController::ShowCrane() {
  crane->SetActive(true);
  shade->SetActive(false);
  SetCraneLight(CraneLight::Green);
}

void CarpentryBoardController::SetCraneLight(CraneLight light) {
  // Indexed by CraneLight, so the order has to match the enum: green, yellow, red.
  constexpr std::array<Color, 3> kLights = {Color{0.49f, 0.85f, 0.34f, 1}, Color{1, 0.9f, 0.1f, 1},
                                            Color{1, 0.25f, 0.2f, 1}};
  craneLamp->SetColor(kLights[static_cast<size_t>(light)]);
}

void CarpentryBoardController::MoveCraneAway(float direction) {
  leftClaw->SetLocalEuler({0, 0, -kOpenClaw});
  rightClaw->SetLocalEuler({0, 0, kOpenClaw});
  // The crane moves up to the board's parent, or it would go down with the falling board. FlyAway
  // destroys it at the end, so a board can send its crane away only once.
  crane->SetParent(Owner()->Parent());
  StartTask(FlyAway(RectTransform::Of(crane.Get()), direction));
}

Task CarpentryBoardController::FlyAway(Ref<RectTransform> leaving, float direction) {
  for (float time = 0; time < 0.7f; time += Clock::Delta()) {
    // Starts at a fifth of the full speed and reaches all of it after about 0.27 seconds.
    const float speed = kCraneSpeed * std::min(1.0f, 0.2f + 3 * time);
    leaving->SetAnchoredPosition(leaving->AnchoredPosition() +
                                 Vector2{direction, 0.35f} * (speed * Clock::Delta()));
    co_await NextFrame();
  }
  Destroy(leaving->Owner());
}

// ---- The board

// It gives way a little when it lands.
Task CarpentryBoardController::Fall(float height) {
  constexpr float kRest = 0.12f, kGive = 0.22f;
  RectTransform& place = *RectTransform::Of(*this);
  float speed = 0;
  while (true) {
    speed += kGravity * Clock::Delta();
    const Vector2 at = place.AnchoredPosition() - Vector2{0, speed * Clock::Delta()};
    // Tested before the position is set, so the board is never drawn below its resting height,
    // however long a frame was.
    if (at.y <= height) break;
    place.SetAnchoredPosition(at);
    co_await NextFrame();
  }
  for (float time = 0; time < kRest; time += Clock::Delta()) {
    const float give = kGive * (1 - time / kRest);
    // The board is squeezed around its middle, so it is lowered by half of the height it loses to
    // keep its underside in place. At first that is 0.22 * 64 / 2, about 7 units.
    place.SetAnchoredPosition({place.AnchoredPosition().x, height - give * kHeight / 2});
    place.SetLocalScale({1 + give / 8, 1 - give, 1});
    co_await NextFrame();
  }
  // The loop ends at some frame after kRest, not at exactly zero give, so place and scale are set
  // once more.
  place.SetAnchoredPosition({place.AnchoredPosition().x, height});
  place.SetLocalScale({1, 1, 1});
  shade->SetActive(true);
}

void CarpentryBoardController::CutTo(float center, float width) {
  SetCenter(center);
  RectTransform::Of(*this)->SetWidth(width);
}

void CarpentryBoardController::DropBoard(float push) {
  // It hops up a little before it falls. The spin has the opposite sign to the push: 260 gives
  // -234 degrees a second.
  velocity_ = {push, 160};
  spin_ = -push * 0.9f;
  isFalling_ = true;
  shade->SetActive(false);
}

void CarpentryBoardController::OnUpdate() {
  if (!isFalling_) return;
  RectTransform& place = *RectTransform::Of(*this);
  velocity_.y -= kGravity * 0.6f * Clock::Delta();
  place.SetAnchoredPosition(place.AnchoredPosition() + velocity_ * Clock::Delta());
  place.SetLocalEuler({0, 0, place.LocalEuler().z + spin_ * Clock::Delta()});
  // The speed of the fall, not the place, tells when it is over. From 160 upwards to 2200
  // downwards takes about 0.94 seconds.
  if (velocity_.y < -kFarBelow) Destroy(Owner());
}

void CarpentryBoardController::ShowPerfectLanding() {
  StartTask(ShowOutline());
}

Task CarpentryBoardController::ShowOutline() {
  constexpr float kTime = 0.5f;
  perfectVFX->SetActive(true);
  for (float time = 0; time < kTime; time += Clock::Delta()) {
    const float share = time / kTime;
    perfectVFX->Get<CanvasGroup>()->alpha = 1 - share * share;
    // The outline grows far more in height than in width, by 70 against 10 percent, while it fades
    // slowly at first and then faster.
    perfectVFX->GetTransform()->SetLocalScale({1 + 0.1f * share, 1 + 0.7f * share, 1});
    co_await NextFrame();
  }
  perfectVFX->SetActive(false);
}

void CarpentryBoardController::Blink() {
  StartTask(DoBlink());
}

Task CarpentryBoardController::DoBlink() {
  // Eight steps of 0.2 seconds, dim and full in turn, so the object lives on for about 1.6 seconds
  // after Blink returns.
  for (int i = 0; i < 8; ++i) {
    wood->SetAlpha(i % 2 == 0 ? 0.25f : 1);
    co_await Seconds(0.2f);
  }
  Destroy(Owner());
}

}  // namespace casmora
