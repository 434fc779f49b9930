#include "minigames/circuit/CircuitPieceController.h"

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(CircuitPieceController) {
  Field("wire", &CircuitPieceController::wire);
  Field("glow", &CircuitPieceController::glow);
  Field("rays", &CircuitPieceController::rays);
  Field("Tile", &CircuitPieceController::Tile);
  Field("On", &CircuitPieceController::On);
  Field("Off", &CircuitPieceController::Off);
  Field("bulb", &CircuitPieceController::bulb);
  Field("button", &CircuitPieceController::button);
}

namespace {

constexpr float kQuarter = 90, kQuarterTime = 0.075f, kPop = 0.12f, kLarge = 1.14f;

std::string PictureOf(CircuitBoard::Piece piece) {
  switch (piece) {
    case CircuitBoard::Piece::Line:
      return "UI/Sprites/Things/wire_i";
    case CircuitBoard::Piece::Arc:
      return "UI/Sprites/Things/wire_l";
    case CircuitBoard::Piece::TShaped:
      return "UI/Sprites/Things/wire_t";
    case CircuitBoard::Piece::Start:
      return "UI/Sprites/Things/wire_plug";
    default:
      return "UI/Sprites/Things/wire_end";
  }
}

}  // namespace

void CircuitPieceController::Setup(CircuitBoard::Piece piece, int turns) {
  StopAllTasks();
  piece_ = piece;
  angle_ = wanted_ = kQuarter * static_cast<float>(turns);
  GetTransform()->SetLocalScale({1, 1, 1});
  wire->GetTransform()->SetLocalEuler({0, 0, -angle_});
  Off->SetSprite(Assets::FindSprite(PictureOf(piece)));
  On->SetSprite(Assets::FindSprite(PictureOf(piece) + "_lit"));
  bulb->SetActive(piece == CircuitBoard::Piece::End);
}

// Taps add up: the wire turns on from where it is.
void CircuitPieceController::Turn() {
  wanted_ += kQuarter;
  if (!rotation_.IsRunning()) rotation_ = StartTask(Rotate());
}

Task CircuitPieceController::Rotate() {
  while (angle_ < wanted_) {
    angle_ = std::min(wanted_, angle_ + kQuarter * Clock::Delta() / kQuarterTime);
    wire->GetTransform()->SetLocalEuler({0, 0, -angle_});
    co_await NextFrame();
  }
}

void CircuitPieceController::ChargeWire(bool isPowered) {
  On->SetActive(isPowered);
  Off->SetActive(!isPowered);
  Tile->SetSprite(
      Assets::FindSprite(isPowered ? "UI/Sprites/Things/wiretile_lit" : "UI/Sprites/Things/wiretile"));
  const bool isBulb = piece_ == CircuitBoard::Piece::End;
  bulb->SetSprite(Assets::FindSprite(isPowered ? "UI/Sprites/Things/bulb" : "UI/Sprites/Things/bulb_off"));
  glow->SetActive(isBulb && isPowered);
  rays->SetActive(isBulb && isPowered);
}

void CircuitPieceController::Shine(float delay) {
  StopTask(pop_);
  pop_ = StartTask(Pop(delay));
}

Task CircuitPieceController::Pop(float delay) {
  co_await Seconds(delay);
  glow->SetActive(true);
  co_await AnimationUtils::LerpScale(GetTransform(), 1, kLarge, kPop);
  co_await AnimationUtils::LerpScale(GetTransform(), kLarge, 1, kPop);
}

}  // namespace casmora
