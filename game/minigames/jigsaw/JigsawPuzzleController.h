#pragma once
#include "minigames/frame/LevelClockUIScript.h"
#include "minigames/frame/MiniGameController.h"
#include "minigames/jigsaw/JigsawPuzzlePieceController.h"
#include "minigames/jigsaw/SlidingBoard.h"
#include "ui/Rows.h"

namespace casmora {

// Slide and turn the tiles until the picture is whole.
class JigsawPuzzleController : public MiniGameController {
 public:
  MiniGameType GetMiniGameType() const override { return MiniGameType::jigsaw; }
  const char* GetAchievementKey() const override { return "PUZL"; }
  Hosts::Outfit GetOutfit() const override { return Hosts::Outfit::Concentration; }

  std::vector<std::string> sprites;     // the pictures
  Ref<RectTransform> frame, goalFrame;  // a tap brings the goal closer
  Ref<RawImage> goal;                   // the finished picture
  Ref<RectTransform> gap, missing;      // where no tile is, and where the last one belongs in the goal
  std::vector<Ref<PieceShape>> gapShape;
  Ref<Object> sheen;
  // Over the finished picture, laid out in the pictures' pixels. Each of them has a weather of its own.
  Ref<Object> alive;
  Ref<RectTransform> life;
  Rows<JigsawPuzzlePieceController> piece;  // by tile
  Ref<LevelClockUIScript> levelClock;

 protected:
  void SetUp() override;
  void PrepareLevel(int level) override;
  void StartLevel(int level) override;
  void StopPlay() override { clock_.isRunning = false; }
  void OnUpdate() override;

 private:
  float Away() const;  // out of sight
  void Mix(int level);
  void FitBoard();
  void ShowPicture(const SpritePtr& picture);
  void PlaceGap();
  PieceShape::Sides SidesAt(int cell) const;
  void CutPieces(float between);
  Vector2 PlaceOf(int cell) const;
  int SeenUnderFinger(int pressed) const;
  void Tapped(int tile);
  void Swiped(int tile, const Vector2& movement);
  void Slide(int tile);
  void CheckSolved();
  void AlertWrongRotations();
  Task Begin();
  bool IsLesson(size_t number) const;
  Task Teach();
  void Dim(int bright, float light);
  Task LetMove(int tile, const char* hint);
  bool MayMove(int tile) const { return clock_.isRunning || tile == lessonTile_; }
  Task Finish();

  SlidingBoard board_;
  LevelClock clock_;
  float duration_ = 1, side_ = 100;
  float goalPlace_ = 0;
  size_t texIndex = 0;   // pictures shown
  int lessonTile_ = -1;  // the only one that the player may move now
  bool hasTurned_ = false, isAlerted_ = false, isGoalClose_ = false;
};

}  // namespace casmora
