/*
 * Changes scenes behind a cover of clouds or a carnival curtain. LoadScene prepares the next scene
 * and draws the cover, whose end is told through AnimEvents::ScreenHidden.
 * CompleteSceneTransition, to be called once the screen is covered, lets the prepared scene in,
 * and HideInGameLoadingScreen(true) takes the cover away until ScreenClear. A restart at the
 * starting scene goes through StartAgain instead, which first removes the long-lived services. One
 * instance lives across all scenes, and the functions in Loading pass their calls to it.
 */
#include "hub/LoadingSceneScript.h"

#include "backend/LoginManager.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/Template.h"
#include "hub/AnimEvents.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AudioManager.h"
#include "hub/UISoundType.h"
#include "hub/Whereabouts.h"
#include "ui/BackKey.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Dialogs.h"
#include "ui/UIParticleManager.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

// Set by the first OnCreate. ChangeScene needs it to be there, while IsLoading and
// HideInGameLoadingScreen also work without it.
Ref<LoadingSceneScript> instance;

// Plays a state unless it plays already; one that has ended is over at once.
void Play(Object& overlay, const char* state, void (AnimEvents::*whenOver)()) {
  // A different state is started, and the same state still on its way is left to run. If it has
  // run to its end, or there is no animator, the event is called directly, because no new
  // animation would bring it.
  auto* animator = overlay.Get<Animator>();
  if (animator && animator->StateName() != state) {
    animator->Play(state);
    return;
  }
  auto* events = overlay.Get<AnimEvents>();
  if (events && (!animator || animator->NormalizedTime() >= 1)) (events->*whenOver)();
}

// The new start that the dialog leads to brings damaged content anew.
void TellThatSceneIsMissing(const std::string& name) {
  Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode::E3, "scene " + name);
}

// Takes null for a service that isn't there. The whole object goes, not just the component.
template <typename T>
void DestroyObjectOf(T* service) {
  if (service) Destroy(service->Owner());
}

}  // namespace

DESCRIBE(LoadingSceneScript) {
  Field("inGameLoadingScreen", &LoadingSceneScript::inGameLoadingScreen);
  Field("inGameLoadingScreenProgressBar", &LoadingSceneScript::inGameLoadingScreenProgressBar).Optional();
  Field("inGameLoadingScreenProgressText", &LoadingSceneScript::inGameLoadingScreenProgressText).Optional();
  Field("carnivalTemplate", &LoadingSceneScript::carnivalTemplate).Optional();
}

LoadingSceneScript* LoadingSceneScript::S() {
  return instance.Get();
}

void LoadingSceneScript::OnCreate() {
  // A second one removes its own object before it registers for anything, and the first keeps its
  // load and its cover.
  if (instance) return Destroy(Owner());
  instance = this;
  World::KeepAcrossScenes(Owner());
  SceneLoader::loaded.Add([this](const std::string&) { loadingScene_ = false; }, this);
}

void Loading::ChangeScene(const std::string& scene, std::function<void()> callback) {
  // The scene ahead is asked first, so going from one mini game to another counts as entering.
  auto type = LoadingScreenType::Clouds;
  if (GameUtility::IsMiniGameScene(scene)) {
    type = LoadingScreenType::CarnivalIn;
  } else if (GameUtility::IsMiniGameScene(SceneLoader::ActiveScene())) {
    type = LoadingScreenType::CarnivalOut;
  }
  instance->LoadScene(scene, type, std::move(callback));
}

bool Loading::IsLoading() {
  return instance && instance->IsLoading();
}

void Loading::HideInGameLoadingScreen(bool hide) {
  if (instance) instance->HideInGameLoadingScreen(hide);
}

void LoadingSceneScript::LoadScene(const std::string& sceneName, LoadingScreenType type,
                                   std::function<void()> callback) {
  bool isRestart = sceneName == Loading::startingScene;
  if (loadingScene_ && !isRestart) return;
  // A restart comes through whatever else is on its way.
  SceneLoadPtr load = SceneLoader::Prepare(sceneName, std::move(callback));
  // Nothing has been changed yet at this point, so a load that was already on its way goes on.
  if (!load) return TellThatSceneIsMissing(sceneName);
  load_ = load;
  nextScene_ = sceneName;
  loadingScene_ = true;
  if (type != LoadingScreenType::None) HideInGameLoadingScreen(false, type);
}

void LoadingSceneScript::OnUpdate() {
  if (loadingScene_ && load_) ShowProgress(load_->Progress());
}

// Most scenes come before anybody would ask how long it takes.
void LoadingSceneScript::ShowProgress(float progress) {
  constexpr double kPatience = 1.5;
  // Counted in unscaled time from the moment the clouds came: covered at 10.0 s, the bar and the
  // text appear after 11.5 s. The bar's parent is switched, so that all around it disappears too.
  const bool isLong = Clock::UnscaledSeconds() > coveredAt_ + kPatience;
  if (inGameLoadingScreenProgressBar) {
    inGameLoadingScreenProgressBar->Owner()->Parent()->SetActive(isLong);
    inGameLoadingScreenProgressBar->SetFillAmount(progress);
  }
  if (inGameLoadingScreenProgressText) {
    inGameLoadingScreenProgressText->SetActive(isLong);
    inGameLoadingScreenProgressText->SetText(FormatNumber(progress, "P0"));
  }
}

void LoadingSceneScript::CompleteSceneTransition(const std::string& fallbackScene) {
  // The restart is asked first, since StartAgain releases the load itself, after the frame has
  // ended.
  if (loadingScene_ && nextScene_ == Loading::startingScene) {
    StartTask(StartAgain());
    return;
  }
  if (load_) return load_->Release();
  // Without a prepared load the scene is loaded directly: the fallback if one is given, otherwise
  // the last one asked for, which is the starting scene before any LoadScene.
  if (!fallbackScene.empty()) nextScene_ = fallbackScene;
  log::Warning("!! asyncLoadScene is null. Loading {} directly...", nextScene_);
  if (SceneLoader::Load(nextScene_)) return;
  // Otherwise LoadScene would go on ignoring all but a restart.
  loadingScene_ = false;
  TellThatSceneIsMissing(nextScene_);
}

// The splash screen brings all of these anew. The old scene has ended its frame by then and needs them no
// more.
Task LoadingSceneScript::StartAgain() {
  co_await EndOfFrame();
  load_->Release();
  // The bundles are unloaded while their loader is still there; its object is destroyed further
  // down.
  if (auto* loader = AssetBundleLoader::S()) loader->UnloadAll();
  if (GameRuns()) Destroy(The<Whereabouts>().Owner());
  DestroyObjectOf(AudioManager::S());
  DestroyObjectOf(LoginManager::S());
  DestroyObjectOf(AssetBundleLoader::S());
  DestroyObjectOf(UIParticleManager::S());
  DestroyObjectOf(GameTextManager::Instance());
  // The carnival hangs on this object, which outlives the restart, so it has to be removed by
  // itself. The next use makes a new copy.
  if (carnival_) Destroy(carnival_.Get());
}

// Hiding uses the type that was last shown, so that the right cover opens again. Showing without a
// type means clouds.
void LoadingSceneScript::HideInGameLoadingScreen(bool hide) {
  HideInGameLoadingScreen(hide, hide ? currentType_ : LoadingScreenType::Clouds);
}

void LoadingSceneScript::HideInGameLoadingScreen(bool hide, LoadingScreenType type) {
  // The back key is off for as long as the cover is up.
  BackKey::Enable(hide);
  if (!hide) currentType_ = type;
  if (hide) Hud::HideUI(false);
  if (type == LoadingScreenType::CarnivalIn || type == LoadingScreenType::CarnivalOut) {
    MoveCarnival(hide, type);
  } else if (inGameLoadingScreen) {
    hide ? HideClouds(type) : ShowClouds(type);
  }
}

void LoadingSceneScript::ShowClouds(LoadingScreenType type) {
  inGameLoadingScreen->SetActive(true);
  // ShowProgress measures from this time, so it must be set first; otherwise an old time could
  // show the bar at once.
  coveredAt_ = Clock::UnscaledSeconds();
  ShowProgress(0);
  if (type == LoadingScreenType::Clouds)
    return Play(*inGameLoadingScreen, "MoveIn", &AnimEvents::ScreenHidden);
  // Other types don't move in: the cover stands at once, and so ScreenHidden is called here.
  inGameLoadingScreen->Get<Animator>()->Play("Idle");
  inGameLoadingScreen->Get<AnimEvents>()->ScreenHidden();
}

void LoadingSceneScript::HideClouds(LoadingScreenType type) {
  // With no clouds up, ScreenClear isn't called either.
  if (!inGameLoadingScreen->IsActiveInHierarchy()) return;
  if (type == LoadingScreenType::Clouds)
    return Play(*inGameLoadingScreen, "MoveOut", &AnimEvents::ScreenClear);
  inGameLoadingScreen->Get<AnimEvents>()->ScreenClear();
}

void LoadingSceneScript::MoveCarnival(bool hide, LoadingScreenType type) {
  if (!carnival_ && carnivalTemplate) carnival_ = Instantiate(*carnivalTemplate, Owner());
  // Without a carnival the clouds take its place, both for covering and for clearing.
  if (!carnival_) return hide ? HideClouds(LoadingScreenType::Clouds) : ShowClouds(LoadingScreenType::Clouds);
  carnival_->SetActive(true);
  Hud::ToggleBlocker(true, false, false);
  bool isEntering = type == LoadingScreenType::CarnivalIn;
  // Entering covers with CarnivalStart and clears with CurtainOpen; leaving covers with
  // CurtainClose and clears with CarnivalEnd. The type must therefore be the same for both halves.
  if (hide) return Play(*carnival_, isEntering ? "CurtainOpen" : "CarnivalEnd", &AnimEvents::ScreenClear);
  Hud::HideUI(true);
  Play(*carnival_, isEntering ? "CarnivalStart" : "CurtainClose", &AnimEvents::ScreenHidden);
  PlayUISound(UISoundType::TASK_FINISH_NOW_COMPLETE);
}

}  // namespace casmora
