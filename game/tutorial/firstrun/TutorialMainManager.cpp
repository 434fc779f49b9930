/*
 * Leads the player through an ordered list of lessons and hands over to the main menu. Begin waits
 * for sign-in and texts, finds the first lesson whose key is not stored as done, builds the house
 * and starts that lesson. CheckProgress then saves and moves on by one whenever the current lesson
 * is finished, until CompleteTutorial records the end and opens the menu. current_ is an index
 * into mileStones_ and may be used only while isRunning_ is true, which is what the other methods
 * check. The skipping at the end drives the same lessons at a fixed pace.
 */
#include "tutorial/firstrun/TutorialMainManager.h"

#include "backend/GDPRManager.h"
#include "backend/SignedIn.h"
#include "backend/operations/UserData.h"
#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "engine/storage/Preferences.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AudioManager.h"
#include "hub/LoadingSceneScript.h"
#include "hub/QualityManager.h"
#include "hub/SceneChange.h"
#include "liveops/AnalyticsManager.h"
#include "tutorial/TutorialMilestone.h"
#include "tutorial/TutorialUIScript.h"
#include "tutorial/firstrun/TutorialGameManager.h"
#include "tutorial/firstrun/TutorialHUDManager.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(TutorialMainManager) {
  Field("overlay", &TutorialMainManager::overlay);
  Field("screen", &TutorialMainManager::screen);
  Field("title", &TutorialMainManager::title);
  Field("progress", &TutorialMainManager::progress);
}

namespace {

using Content = AssetBundleLoader::ContentType;

// Also false while there is no loader, so whoever waits on it simply goes on waiting.
bool IsThere(Content content) {
  return AssetBundleLoader::S() && AssetBundleLoader::S()->IsContentDownloaded(content);
}

}  // namespace

void TutorialMainManager::OnStart() {
  // The order in which they are collected is the order of play.
  for (auto* lesson : Owner()->GetAll<TutorialMilestone>()) mileStones_.push_back(lesson);
  AnalyticsManager::Init();
  StartTask(Begin());
}

void TutorialMainManager::OnUpdate() {
  if (auto* loader = AssetBundleLoader::S()) progress->SetFillAmount(loader->DownloadProgress());
}

Task TutorialMainManager::Begin() {
  co_await Until([] { return IsSignedIn() && GameTextManager::Instance()->TextLoaded(); });
  QualityManager::DetermineAndSetQualityLevel();
  if (LocalPrefsUtil::GetBool(LocalPrefsType::TUTORIAL_DEDICATED)) {
    co_await OpenMainMenu();
    co_return;
  }
  auto isDone = [](const Ref<TutorialMilestone>& lesson) {
    return Preferences::GetInt(lesson->MilestoneKeyString()) == 1;
  };
  // Only the first gap counts: with keys 1, 1, 0, 1 current_ becomes 2. If all are done it equals
  // the size and is no valid index, so the next line has to leave before anything reads
  // mileStones_[current_].
  current_ = static_cast<size_t>(std::ranges::find_if_not(mileStones_, isDone) - mileStones_.begin());
  if (current_ == mileStones_.size()) co_return CompleteTutorial();  // the server hasn't heard of it
  co_await Until([] { return IsThere(Content::Default) && GDPRManager::IsLatestPrivacyPolicyAccepted(); });
  co_await TutorialGameManager::S()->BuildHouse();
  // Without a house no lesson can run, so the player goes straight to the menu and the tutorial
  // counts as complete.
  if (!TutorialGameManager::Stands()) {
    log::Error("The first house can't be built");
    co_return CompleteTutorial();
  }
  AudioManager::S()->PlaySong(AudioManager::SongType::RENOVATING);
  overlay->Show(true);
  // Set before Init, so that CurrentMilestone already answers with this lesson while it starts.
  isRunning_ = true;
  mileStones_[current_]->Init();
  co_await AnimationUtils::LerpAlpha(title, 1, 0, 1);
  title->SetActive(false);
}

TutorialMilestone* TutorialMainManager::CurrentMilestone() const {
  return isRunning_ ? mileStones_[current_].Get() : nullptr;
}

void TutorialMainManager::CheckProgress() {
  if (!isRunning_ || !mileStones_[current_]->IsFinished()) return;
  // The key, the balances and the house are all saved before current_ moves, so a restart from
  // here on resumes with the next lesson and with what the last one achieved.
  Preferences::SetInt(mileStones_[current_]->MilestoneKeyString(), 1);
  TutorialHUDManager::S()->Save();
  TutorialGameManager::S()->Save();
  Preferences::Save();
  // Tested before the increment, so current_ never runs past the end: of five lessons the last has
  // index 4, and 4 + 1 == 5 ends here.
  if (current_ + 1 == mileStones_.size()) return CompleteTutorial();
  mileStones_[++current_]->Init();
}

// ---- Into the game

void TutorialMainManager::CompleteTutorial() {
  // From here on CurrentMilestone is null, CheckProgress returns at once and the loop in Skip
  // ends.
  isRunning_ = false;
  StopSkippingTutorial();
  AnalyticsManager::LogDesignEvent("tutorial1:initialTutorial:complete");
  AnalyticsManager::SendAttributionEvent("tutorial_complete", {});
  AnalyticsManager::SendFactsEvent("tutorial_dedicated", "initial_tutorial");
  // Begin reads this flag and from then on opens the main menu without looking at the lessons.
  LocalPrefsUtil::SetBool(LocalPrefsType::TUTORIAL_DEDICATED, true);
  CloudStorageDataManager::UpdateTutorial("dedicatedTutorial");
  StartTask(OpenMainMenu());
}

void TutorialMainManager::CheckAndPreloadMainMenu() {
  // The order of the two tests matters: while the scenes are missing the flag stays unset, so a
  // later call can still start the load. Once it has been set, further calls do nothing.
  if (!IsThere(Content::Scenes) || std::exchange(isPreloading_, true)) return;
  LoadingSceneScript::S()->LoadScene(Loading::mainMenuScene, LoadingScreenType::None);
}

Task TutorialMainManager::OpenMainMenu() {
  co_await Until([] { return IsThere(Content::Scenes); });
  // Does nothing if the load was already begun during the lessons.
  CheckAndPreloadMainMenu();
  LoadingSceneScript::S()->HideInGameLoadingScreen(false, LoadingScreenType::Clouds);
}

// ---- For those who work on the game

void TutorialMainManager::SkipToTutorialMilestoneStep(size_t milestone, int step) {
  StopSkippingTutorial();
  skipping_ = StartTask(Skip(milestone, step));
}

void TutorialMainManager::StopSkippingTutorial() {
  StopTask(skipping_);
  overlay->CoverAll(false);
}

Task TutorialMainManager::Skip(size_t milestone, int step) {
  constexpr float kPace = 0.5f;
  // For an earlier lesson the loop below doesn't run at all: with current_ 3 and milestone 2,
  // neither 3 < 2 nor 3 == 2 holds.
  const bool isBehind =
      milestone < current_ || (milestone == current_ && step < mileStones_[current_]->currentStep);
  if (isBehind) mileStones_[current_]->Init();  // it begins anew, and nothing more
  // Checked anew after each step, because a step may finish the lesson and move current_.
  // isRunning_ comes first: it ends the loop when the tutorial completes before the target is
  // reached.
  while (isRunning_ &&
         (current_ < milestone || (current_ == milestone && mileStones_[current_]->currentStep < step))) {
    // MayGoOn is false during the whole skip except within this one call, so only the steps made
    // here count.
    isSkippingStep_ = true;
    mileStones_[current_]->IncreaseStep();
    isSkippingStep_ = false;
    co_await Seconds(kPace);
  }
}

}  // namespace casmora
