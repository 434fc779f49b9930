#pragma once
#include <vector>

#include "core/Singleton.h"

namespace casmora {

class InGameTutorialMilestone;
class TutorialUIScript;

// The lessons that come up while the player plays, one at a time, in the order of the scene. The HUD opens
// nothing else meanwhile.
class InGameTutorialMainManager : public Singleton<InGameTutorialMainManager> {
 public:
  static bool IsInLesson() { return S() && S()->isMilestoneRunning; }
  static bool IsPlayerNew();  // his first lessons aren't over: nobody offers or asks him anything yet

  void CheckProgress();               // drops the lessons that are finished
  void RunInGameTutorialMilestone();  // the first one that may begin by itself
  // One that waits to be asked for. It begins at once, or when the screen is free; not at all when it may
  // not, when it is finished, or when another one runs.
  template <typename T>
  void RunInGameTutorialMilestone(bool runImmediately) {
    Request(World::FindFirst<T>(true), runImmediately);
  }
  void CompleteTutorial();  // the player has seen the first ones
  InGameTutorialMilestone* CurrentMilestone() const { return currentMilestone_.Get(); }

  bool isMilestoneRunning = false;
  Ref<TutorialUIScript> overlay;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  bool MayBegin() const;
  void CheckFirst();
  void Request(InGameTutorialMilestone* lesson, bool runImmediately);
  void Queue(InGameTutorialMilestone* lesson, bool givesWay);
  void Begin(InGameTutorialMilestone* lesson);

  std::vector<Ref<InGameTutorialMilestone>> mileStones_;
  Ref<InGameTutorialMilestone> currentMilestone_;
  bool isMilestoneQueued_ = false, initialCheckDone_ = false;
};

}  // namespace casmora
