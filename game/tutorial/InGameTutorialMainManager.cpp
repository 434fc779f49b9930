/*
 * Holds the lessons found among its children, starts them one at a time and drops those that are
 * over. Scene loads, a tick each second and explicit requests all try to start one, but none
 * begins until CheckProgress has been called once. Unless it is to run immediately, a lesson goes
 * through the HUD's queue and has its conditions checked again when its turn comes.
 */
#include "tutorial/InGameTutorialMainManager.h"

#include "backend/operations/UserData.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "data/Profile.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/TutorialUIScript.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(InGameTutorialMainManager) {
  Field("overlay", &InGameTutorialMainManager::overlay);
}

void InGameTutorialMainManager::OnCreate() {
  World::KeepAcrossScenes(Owner());
  for (auto* lesson : Owner()->GetAllInChildren<InGameTutorialMilestone>(true)) mileStones_.push_back(lesson);
  SceneLoader::loaded.Add(
      [this](const std::string& scene) {
        if (scene == Loading::startingScene) return Destroy(Owner());  // the game starts anew
        RunInGameTutorialMilestone();
      },
      this);
}

bool InGameTutorialMainManager::IsPlayerNew() {
  return !GetProfileCurrency::silenceTutorials && PlayerProfile().numHousesFlipped == 0 &&
         Preferences::GetInt("IG_MS_Landmark") != 1;
}

// What a lesson waits for may happen at any time.
void InGameTutorialMainManager::OnStart() {
  Hud::EachSecond([this] { RunInGameTutorialMilestone(); }, this);
}

// The account knows whether the player has walked through the city, perhaps on another device.
void InGameTutorialMainManager::CheckFirst() {
  const bool isDone =
      PlayerProfile().doneTutorial || LocalPrefsUtil::GetBool(LocalPrefsType::TUTORIAL_INGAME);
  // Writes 0 as well as 1, so the account and the saved flag overrule whatever stood here. This
  // must happen before CheckProgress asks which lessons are finished.
  Preferences::SetInt("IG_MS_VisitHouse", isDone ? 1 : 0);
  for (const auto& lesson : mileStones_) lesson->UpdateFinished();
}

void InGameTutorialMainManager::CheckProgress() {
  if (!std::exchange(initialCheckDone_, true)) CheckFirst();
  // Held here because the list may drop the lesson and Begin(nullptr) clears the current one,
  // while it is still needed below.
  const Ref<InGameTutorialMilestone> ended =
      currentMilestone_ && currentMilestone_->IsFinished() ? currentMilestone_ : nullptr;
  std::erase_if(mileStones_, [](const Ref<InGameTutorialMilestone>& lesson) {
    return !lesson->repeatable && lesson->IsFinished();
  });
  if (!ended) return;
  // The running lesson is cleared first, so that the mission check in SetAsFinished no longer
  // finds one in progress.
  Begin(nullptr);
  ended->currentStep = -1;
  if (!ended->repeatable) ended->SetAsFinished();
}

bool InGameTutorialMainManager::MayBegin() const {
  return initialCheckDone_ && !isMilestoneRunning && !GetProfileCurrency::silenceTutorials;
}

void InGameTutorialMainManager::RunInGameTutorialMilestone() {
  // The queued flag keeps the tick from queueing the same lesson again each second while it waits.
  if (!MayBegin() || isMilestoneQueued_) return;
  auto next = std::ranges::find_if(mileStones_, [](const Ref<InGameTutorialMilestone>& lesson) {
    return !lesson->startsOnRequest && lesson->CheckMilestoneStart();
  });
  if (next != mileStones_.end()) Queue(next->Get(), true);
}

void InGameTutorialMainManager::Request(InGameTutorialMilestone* lesson, bool runImmediately) {
  if (!MayBegin() || std::ranges::find(mileStones_, lesson) == mileStones_.end()) return;
  if (!lesson->CheckMilestoneStart()) return;
  if (runImmediately) return Begin(lesson);  // what is queued comes after it
  if (!isMilestoneQueued_) Queue(lesson, false);
}

void InGameTutorialMainManager::Queue(InGameTutorialMilestone* lesson, bool givesWay) {
  isMilestoneQueued_ = true;
  auto begin = [self = Ref(this), lesson = Ref(lesson), givesWay] {
    // Stands before the check of self, so the HUD is released even when the manager is gone.
    Hud::SetDoingAction(false);
    if (!self) return;
    // Must be cleared before the retry below, which returns at once while it is set.
    self->isMilestoneQueued_ = false;
    // What is queued comes first, unless it waits for the end of a menu that the lesson is about.
    const bool mustWait = givesWay && !lesson->comesBeforeNews && Hud::QueuedActionCount() > 0 &&
                          !MenuUIScript::OpenMenuExists();
    if (!mustWait && lesson->CheckMilestoneStart()) return self->Begin(lesson.Get());
    // A lesson that came up by itself is looked for anew and queues again behind the news. A
    // requested one is dropped and has to be asked for again.
    if (givesWay) self->RunInGameTutorialMilestone();
  };
  lesson->comesBeforeNews ? Hud::EnqueuePriorityAction(begin, true) : Hud::EnqueueAction(begin, true);
}

void InGameTutorialMainManager::Begin(InGameTutorialMilestone* lesson) {
  currentMilestone_ = lesson;
  isMilestoneRunning = lesson != nullptr;
  overlay->Show(isMilestoneRunning);
  // Comes last, when IsInLesson and CurrentMilestone already tell of this lesson.
  if (lesson) lesson->Init();
}

void InGameTutorialMainManager::CompleteTutorial() {
  LocalPrefsUtil::SetBool(LocalPrefsType::TUTORIAL_INGAME, true);
  PlayerProfile().doneTutorial = true;
  CloudStorageDataManager::UpdateTutorial("inGameTutorial");
}

}  // namespace casmora
