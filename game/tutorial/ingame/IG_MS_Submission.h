#pragma once
#include "data/HousePtr.h"
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

// The whole way of a showcase, in a house for practice: three stars, three pictures, a wager.
class IG_MS_Submission : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;
  void Init() override;

 protected:
  Script Steps() override;

 private:
  void FinishWork();
  void LeaveHouse();

  HousePtr house_;
  int startingCityId_ = 0;
};

}  // namespace casmora
