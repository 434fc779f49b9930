/*
 * Shows one tile of the circuit and animates its turns and its light. Setup has to come first,
 * since the pictures and lights depend on the piece it stores. Turn only raises the wanted angle,
 * and a single Rotate task follows it and then swaps in the picture for the new quarter. Whether
 * there is power is decided by the caller, through ChargeWire.
 */
#include "minigames/circuit/CircuitPieceController.h"

#include <cmath>

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(CircuitPieceController) {
  Field("tile", &CircuitPieceController::tile);
  Field("wire", &CircuitPieceController::wire);
  Field("glow", &CircuitPieceController::glow);
  Field("waiting", &CircuitPieceController::waiting);
  Field("rays", &CircuitPieceController::rays);
  Field("On", &CircuitPieceController::On);
  Field("Off", &CircuitPieceController::Off);
  Field("bulb", &CircuitPieceController::bulb);
  Field("button", &CircuitPieceController::button);
}

namespace {

constexpr float kQuarter = 90, kQuarterTime = 0.075f, kPop = 0.12f, kLarge = 1.14f;

// Each quarter has a picture of its own, so that light and shadow stay where they are.
std::string PictureOf(CircuitBoard::Piece piece, int turns) {
  auto Named = [](const char* name, int quarter) {
    return "UI/Sprites/Things/wire_" + std::string(name) + "_" + std::to_string(quarter);
  };
  switch (piece) {
    case CircuitBoard::Piece::Line:
      // A straight wire looks the same after half a turn, so two pictures do: 3 turns show
      // wire_i_1. The remainders are needed because the angle keeps growing with each tap.
      return Named("i", turns % 2);
    case CircuitBoard::Piece::Arc:
      return Named("l", turns % 4);
    case CircuitBoard::Piece::TShaped:
      return Named("t", turns % 4);
    case CircuitBoard::Piece::Start:
      return Named("plug", turns % 4);
    default:
      return Named("end", turns % 4);
  }
}

}  // namespace

void CircuitPieceController::Setup(CircuitBoard::Piece piece, int turns) {
  // A pop cut short here may leave the tile enlarged, hence the scale set back below.
  StopAllTasks();
  piece_ = piece;
  angle_ = wanted_ = kQuarter * static_cast<float>(turns);
  GetTransform()->SetLocalScale({1, 1, 1});
  ShowAtRest();
  bulb->SetActive(piece == CircuitBoard::Piece::End);
}

void CircuitPieceController::ShowAtRest() {
  const std::string picture = PictureOf(piece_, static_cast<int>(std::lround(angle_ / kQuarter)));
  // The picture already holds the quarter, so a rotation left on the wire would turn it twice.
  wire->GetTransform()->SetLocalEuler({});
  // A socket always has power.
  if (piece_ != CircuitBoard::Piece::Start) Off->SetSprite(Assets::FindSprite(picture));
  On->SetSprite(Assets::FindSprite(picture + "_lit"));
}

// Taps add up: the wire turns on from where it is.
void CircuitPieceController::Turn() {
  wanted_ += kQuarter;
  if (!rotation_.IsRunning()) rotation_ = StartTask(Rotate());
}

Task CircuitPieceController::Rotate() {
  const float start = angle_;
  while (angle_ < wanted_) {
    angle_ = std::min(wanted_, angle_ + kQuarter * Clock::Delta() / kQuarterTime);
    // The old picture already shows the start angle, so only the difference is turned, negative
    // for clockwise. A second tap during a turn from 90 raises the goal to 270, and the same loop
    // runs on at the same speed.
    wire->GetTransform()->SetLocalEuler({0, 0, start - angle_});
    co_await NextFrame();
  }
  ShowAtRest();
}

void CircuitPieceController::ChargeWire(bool isPowered) {
  On->SetActive(isPowered);
  Off->SetActive(!isPowered);
  const bool isBulb = piece_ == CircuitBoard::Piece::End;
  bulb->SetSprite(
      Assets::FindSprite(isPowered ? "UI/Sprites/Things/wirelamp_lit" : "UI/Sprites/Things/wirelamp"));
  // Plain wires glow only from Pop, until the next call here puts them out.
  glow->SetActive(isPowered && (isBulb || piece_ == CircuitBoard::Piece::Start));
  waiting->SetActive(isBulb && !isPowered);
  rays->SetActive(isBulb && isPowered);
}

void CircuitPieceController::Shine(float delay) {
  // Two pops at once would pull the scale in different directions.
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
