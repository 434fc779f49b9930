#include "hub/SplashScreenScript.h"

#include "backend/operations/Account.h"
#include "core/GameTextManager.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "hub/AudioManagerBase.h"
#include "hub/LoadingSceneScript.h"
#include "hub/SceneChange.h"

namespace casmora {
namespace {

Ref<SplashScreenScript> instance;

}  // namespace

DESCRIBE(SplashScreenScript) {
  Action("OnSplashScreenAnimationStart", &SplashScreenScript::OnSplashScreenAnimationStart);
  Action("OnSplashScreenAnimationMiddle", &SplashScreenScript::OnSplashScreenAnimationMiddle);
  Action("OnSplashScreenAnimationEnd", &SplashScreenScript::OnSplashScreenAnimationEnd);
}

SplashScreenScript* SplashScreenScript::Instance() {
  return instance.Get();
}

void SplashScreenScript::OnCreate() {
  if (instance) return Destroy(Owner());
  instance = this;
  audioSource_ = Get<AudioSource>();
  if (audioSource_) audioSource_->mute = !AudioManagerBase::IsSFXEnabled();
}

void SplashScreenScript::OnStart() {
  Get<Animator>()->Play("Splash");
  if (auto* loader = LoadingSceneScript::S()) loader->HideInGameLoadingScreen(true, LoadingScreenType::None);
}

void SplashScreenScript::Stay() {
  stays_ = true;
  StopAllTasks();
}

void SplashScreenScript::GoOn(Task task) {
  if (!stays_) StartTask(std::move(task));
}

void SplashScreenScript::OnSplashScreenAnimationStart() {
  if (audioSource_) audioSource_->Play();
}

Task SplashScreenScript::StartSplashScreen() {
  co_await NextFrame();
  co_await Until([] { return CloudStorageDataManager::serverLoggedIn; });
  bool isDone =
      LocalPrefsUtil::GetBool(LocalPrefsType::TUTORIAL_DEDICATED) || GetProfileCurrency::silenceTutorials;
  nextScene_ = isDone ? Loading::mainMenuScene : Loading::tutorialScene;
  log::Info("TutorialDone is {}. Loading {}...", isDone, nextScene_);
  LoadingSceneScript::S()->LoadScene(nextScene_, LoadingScreenType::None);
}

Task SplashScreenScript::TransferToScene() {
  co_await Until([this] { return !nextScene_.empty(); });
  if (nextScene_ == Loading::tutorialScene) {
    co_await Until([] { return GameTextManager::Instance()->TextLoaded(); });
  }
  LoadingSceneScript::S()->CompleteSceneTransition(nextScene_);
}

}  // namespace casmora
