#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "minigames/circuit/CircuitBoard.h"

namespace casmora {

using namespace engine;

// One tile with its wire, which turns under the finger and glows with power.
class CircuitPieceController : public Component {
 public:
  void Setup(CircuitBoard::Piece piece, int turns);
  void Turn();
  void ChargeWire(bool isPowered);
  void Shine(float delay);  // the level is solved

  Ref<Object> wire, glow, waiting, rays;
  Ref<UIImage> tile, On, Off, bulb;
  Ref<Button> button;

 private:
  void ShowAtRest();
  Task Rotate();
  Task Pop(float delay);

  CircuitBoard::Piece piece_ = CircuitBoard::Piece::Line;
  float angle_ = 0, wanted_ = 0;  // clockwise degrees
  TaskHandle rotation_, pop_;
};

}  // namespace casmora
