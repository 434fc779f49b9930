#pragma once
#include <vector>

#include "core/Singleton.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UIImage.h"

namespace casmora {

class TutorialMilestone;
class TutorialUIScript;

// Leads a new player through his first house, lesson by lesson, and then into the game. Whoever leaves in
// between goes on with the lesson in which he was; whoever has finished never comes here again, on no device.
class TutorialMainManager : public Singleton<TutorialMainManager> {
 public:
  void CheckProgress();  // the next lesson follows one that is finished
  void CompleteTutorial();
  void CheckAndPreloadMainMenu();  // so that the player needn't wait for it at the end

  TutorialMilestone* CurrentMilestone() const;  // null before the first and after the last
  const std::vector<Ref<TutorialMilestone>>& Milestones() const { return mileStones_; }

  // ---- For those who work on the game: runs through all lessons up to a step.
  void SkipToTutorialMilestoneStep(size_t milestone, int step);
  void StopSkippingTutorial();
  bool SkippingTutorial() const { return skipping_.IsRunning(); }
  bool MayGoOn() const { return !SkippingTutorial() || isSkippingStep_; }  // meanwhile nothing else counts

  Ref<TutorialUIScript> overlay;
  Ref<Object> screen;  // all that the lessons show, by name
  Ref<CanvasGroup> title;
  Ref<UIImage> progress;  // of the download

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  Task Begin();
  Task OpenMainMenu();
  Task Skip(size_t milestone, int step);

  std::vector<Ref<TutorialMilestone>> mileStones_;
  size_t current_ = 0;
  bool isRunning_ = false, isSkippingStep_ = false, isPreloading_ = false;
  TaskHandle skipping_;
};

}  // namespace casmora
