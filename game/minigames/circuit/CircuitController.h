#pragma once
#include "engine/ui/LayoutGroup.h"
#include "minigames/circuit/CircuitBoard.h"
#include "minigames/circuit/CircuitPieceController.h"
#include "minigames/frame/LevelClockUIScript.h"
#include "minigames/frame/MiniGameController.h"
#include "ui/Rows.h"

namespace casmora {

// Turn the wires until all bulbs are lit.
class CircuitController : public MiniGameController {
 public:
  MiniGameType GetMiniGameType() const override { return MiniGameType::circuit; }
  const char* GetAchievementKey() const override { return "CIRL"; }
  Hosts::Outfit GetOutfit() const override { return Hosts::Outfit::Carpentry; }

  Ref<GridLayout> grid;
  Ref<RectTransform> frame;  // around the wires
  Rows<CircuitPieceController> piece;
  Rows<Object> spark;    // above the wires
  Rows<Object> triumph;  // over each lamp once all are lit
  Ref<LevelClockUIScript> levelClock;

 protected:
  void SetUp() override { PrepareLevel(1); }
  void PrepareLevel(int level) override;
  void StartLevel(int level) override;
  void StopPlay() override { clock_.isRunning = false; }
  void OnUpdate() override;

 private:
  float DurationOf(int level) const;
  void ShowBoard();
  void FitPieces();
  void PieceTapped(int cell);
  void ShowPower();
  void ShowSparks();
  void ShowTriumph();
  Task Begin();
  float Away() const;  // out of sight
  void StartLesson(size_t number);
  Task Teach(size_t number);
  Task Solve();

  CircuitBoard board_;
  LevelClock clock_;
  float duration_ = 1;
  int lessonCell_ = -1;  // the only one that the player may tap now
};

}  // namespace casmora
