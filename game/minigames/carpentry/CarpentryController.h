#pragma once
#include "engine/render/Particles.h"
#include "engine/ui/Pointer.h"
#include "minigames/carpentry/BoardStack.h"
#include "minigames/carpentry/CarpentryBoardController.h"
#include "minigames/frame/MiniGameController.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// A crane brings boards; let go when one hangs above the stack. The whole screen is the button.
class CarpentryController : public MiniGameController, public IPointerDown, public IPointerUp {
 public:
  MiniGameType GetMiniGameType() const override { return MiniGameType::carpentry; }
  const char* GetAchievementKey() const override { return "CARL"; }
  Hosts::Outfit GetOutfit() const override { return Hosts::Outfit::Carpentry; }
  int Score() const override { return stack_.Count(); }
  std::string ScoreWords(int score) const override;

  // Units: the first board's width, and what the crane goes in a second.
  static constexpr float kFirstWidth = 413, kBaseSpeed = 227;

  Ref<RectTransform> site, saw;  // the first has all that stands on the ground
  Ref<UIImage> sky;
  Rows<UIImage> cloud;
  Ref<CarpentryBoardController> board;  // a sample
  Ref<RectTransform> goalLine, goalFlag;
  Ref<ParticleSystem> dust, sawdust;
  Ref<CMTextUIHelper> goalText, CounterText, tapIndicatorText;
  Ref<Object> tapIndicator;

 protected:
  void SetUp() override;
  void StartLevel(int level) override;
  void StopPlay() override;
  void OnUpdate() override;
  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;

 private:
  CarpentryBoardController& AddBoard(int index, float center, float width, const std::string& material);
  CarpentryBoardController& HangBoard(int index, float width, const std::string& material);
  float EdgeFor(float width) const;  // where a board is just out of sight
  Task AddCarpentryBoard(bool isFirstOfLevel);
  Task AddMilestoneBoard();
  float Away() const;  // of the board on the crane, in first widths
  void MoveBoard();
  Task CutCarpentryBoard();
  void Landed(CarpentryBoardController& landed);
  void SawOff(CarpentryBoardController& landed, const BoardStack::Board& below);
  Task PlaySaw(Vector2 at);
  Task Lose();
  void Restore();
  Task Teach(bool isFirstOfLevel);
  bool IsFirstGame() const;
  void Coach();
  void MoveCamera();

  BoardStack stack_{kFirstWidth};
  BoardStack::Levels tables_;
  std::vector<Ref<CarpentryBoardController>> boards_;  // by height
  Ref<CarpentryBoardController> current_;              // on the crane
  std::vector<Vector2> clouds_;
  float direction_ = -1, speed_ = 0, camera_ = 0, shake_ = 1;
  int woodVariety_ = 0;
  bool isTravelling_ = false, heldDown_ = false, isLost_ = false, looksBack_ = false;
};

}  // namespace casmora
