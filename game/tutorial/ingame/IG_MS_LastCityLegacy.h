#pragma once
#include "tutorial/ingame/RoadLesson.h"

namespace casmora {

// New cities have opened beyond the one that was the last. The player begins in the city before.
class IG_MS_LastCityLegacy : public RoadLesson {
 public:
  IG_MS_LastCityLegacy() : RoadLesson("") {}
  static bool IsMilestoneReady();

  bool CheckMilestoneStart() override;
  void UpdateFinished() override;
  void Init() override;

 protected:
  Script Steps() override;
};

}  // namespace casmora
