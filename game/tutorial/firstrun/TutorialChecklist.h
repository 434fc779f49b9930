#pragma once
#include "renovation/ui/ChecklistCategoryUIScript.h"
#include "tutorial/firstrun/TutorialGameManager.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The first house's checklist: three things to do, a star for each. What has been done since the last look is
// told first.
class TutorialChecklist : public MenuUIScript {
 public:
  using Work = TutorialGameManager::Work;

  bool IsTelling() const { return telling_.IsRunning(); }
  ChecklistCardScript* CardOf(Work work) const;

  std::vector<Ref<ChecklistCategoryUIScript>> categories;
  std::vector<Ref<Object>> filledStars;
  Ref<RectTransform> predictedGainRect, panel;
  Ref<CMTextUIHelper> predictedGainText, title;
  Ref<UIImage> roof;
  Ref<Object> starGlow;

 protected:
  void OnShow() override;

 private:
  ChecklistCategory CategoryOf(Work work) const;
  void ShowGain(float gain);
  Task Tell();
  Task Celebrate();

  std::array<bool, 3> isTold_{};
  float shownGain_ = 0;
  TaskHandle telling_;
};

}  // namespace casmora
