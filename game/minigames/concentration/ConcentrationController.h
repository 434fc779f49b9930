#pragma once
#include "engine/ui/LayoutGroup.h"
#include "minigames/concentration/ConcentrationBoard.h"
#include "minigames/frame/CardController.h"
#include "minigames/frame/LevelClockUIScript.h"
#include "minigames/frame/MiniGameController.h"
#include "ui/Rows.h"

namespace casmora {

// Find the pairs before the clock runs out. What is left of it counts for the next level too.
class ConcentrationController : public MiniGameController {
 public:
  MiniGameType GetMiniGameType() const override { return MiniGameType::concentration; }
  const char* GetAchievementKey() const override { return "CONL"; }
  Hosts::Outfit GetOutfit() const override { return Hosts::Outfit::Concentration; }

  // The seconds that a won level adds to the clock.
  static const std::map<int, int>& BuiltInTimeBonuses();
  static constexpr float kBaseDuration = 60;

  std::vector<std::string> iconNames;
  Ref<RectTransform> Board;
  Ref<GridLayout> grid, hollows;
  Rows<CardController> card;
  Rows<Object> hollow;  // in which each card lies
  Ref<LevelClockUIScript> levelClock;

 protected:
  void SetUp() override;
  void PrepareLevel(int level) override;
  void StartLevel(int level) override;
  void StopPlay() override { clock_.isRunning = false; }
  void Celebrate(uint64_t wonTime) override;
  void OnUpdate() override;

 private:
  void FitCards(int columns, int rows);
  Task DealCards();
  Task Teach();
  Task TeachPairs(bool isPair);
  void CardClicked(int id);
  Task ComparePair();
  void WiggleCards();

  ConcentrationBoard board_;
  LevelClock clock_;
  float timeAtStart_ = 0;  // of the level, for those who play it again
  std::map<int, int> timeBonuses_;
  float idle_ = 0, wiggleDirection_ = 1;
  bool knowsPairs_ = false, knowsMistakes_ = false;  // in the first lesson
};

}  // namespace casmora
