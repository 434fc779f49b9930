/*
 * Declares the controller that owns the garden's rules and the level clock and shows both through
 * the plants, tallies and texts it refers to.
 */
#pragma once
#include "minigames/frame/LevelClockUIScript.h"
#include "minigames/frame/MiniGameController.h"
#include "minigames/landscaping/PlantController.h"
#include "ui/Rows.h"

namespace casmora {

// Water what is to grow and pull what isn't, until there are flowers and fruits enough.
class LandscapingController : public MiniGameController {
 public:
  MiniGameType GetMiniGameType() const override { return MiniGameType::landscaping; }
  const char* GetAchievementKey() const override { return "LAND"; }

  Ref<RectTransform> PlotObj;
  // In the order of the garden's slots: the same index means the same place in both.
  Rows<PlantController> slot;
  Ref<Animator> flowerTally, fruitTally;
  Ref<Object> CursorTrailObj;
  Ref<CMTextUIHelper> FlowerCountText, FruitCountText;
  Ref<LevelClockUIScript> levelClock;

 protected:
  void SetUp() override;
  void PrepareLevel(int level) override;
  void StartLevel(int level) override;
  void StopPlay() override;
  void OnUpdate() override;

 private:
  void FitPlot();
  void PlacePlants();
  void React(int place, GardenPlot::Change change);
  void ShowTallies();
  void Count(Animator& tally, CMTextUIHelper& text, int count, int wanted) const;

  // Keeps a reference to the generator, which has to outlive it.
  GardenPlot garden_{Random::Shuffles()};
  LevelClock clock_;
  // The level after capping, by which the goals and the time are looked up.
  int gardenLevel_ = 1;
};

}  // namespace casmora
