#pragma once
#include "progression/ProgressionRoad.h"
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// The next reward on the city's road opens something new. The player takes it there, and is shown what it is
// good for.
class RoadLesson : public InGameTutorialMilestone {
 public:
  explicit RoadLesson(std::string reward) : reward_(std::move(reward)) {}  // a feature, or a city

  bool CheckMilestoneStart() override;
  void UpdateFinished() override;

 protected:
  // The four steps to the reward
  Step FindRoad();
  Step OpenRoad();
  Step FindReward();
  Step TakeReward();
  Step OpenBox();  // with more of it, which the player does himself

  static void CloseRoad();

  virtual bool IsDue() const { return IsNext(); }
  bool IsNext() const;
  bool IsLatest() const;  // the player has taken it, and nothing after it

 private:
  static ProgressionRoad RoadHere();
  static Ref<Button> NextCard();

  std::string reward_;
};

}  // namespace casmora
