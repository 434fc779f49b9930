#pragma once
#include "core/Singleton.h"

namespace casmora {

// The lessons that come up while the player plays.
class InGameTutorialMainManager : public Singleton<InGameTutorialMainManager> {
 public:
  void CheckProgress() {}  // there is no lesson yet that could be due

  static bool IsInLesson() { return S() && S()->isMilestoneRunning; }
  bool isMilestoneRunning = false;
};

}  // namespace casmora
