#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/UIImage.h"
#include "hub/SceneChange.h"

namespace casmora {

class CMTextUIHelper;

// Every change of scene goes through here: the next scene loads in the background, a loading screen covers
// the old one, and the next scene's controller takes the screen away when all is in place.
class LoadingSceneScript : public Component {
 public:
  static LoadingSceneScript* S();

  // Ignored while another scene loads, but for the restart from the splash screen.
  void LoadScene(const std::string& sceneName, LoadingScreenType type, std::function<void()> callback = {});
  void LoadSplashScreen() { LoadScene(Loading::startingScene, LoadingScreenType::Clouds); }
  void CompleteSceneTransition(const std::string& fallbackScene = "");  // the screen is covered

  void HideInGameLoadingScreen(bool hide);
  void HideInGameLoadingScreen(bool hide, LoadingScreenType type);

  bool IsLoading() const { return loadingScene_; }
  const std::string& NextScene() const { return nextScene_; }

  Ref<Object> inGameLoadingScreen;  // the clouds
  Ref<UIImage> inGameLoadingScreenProgressBar;
  Ref<CMTextUIHelper> inGameLoadingScreenProgressText;
  Ref<Object> carnivalTemplate;  // copied at its first use

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowClouds(LoadingScreenType type);
  void HideClouds(LoadingScreenType type);
  void MoveCarnival(bool hide, LoadingScreenType type);
  void ShowProgress(float progress);
  Task StartAgain();

  std::string nextScene_ = Loading::startingScene;
  SceneLoadPtr load_;
  bool loadingScene_ = false;
  double coveredAt_ = 0;
  LoadingScreenType currentType_ = LoadingScreenType::Clouds;
  Ref<Object> carnival_;
};

}  // namespace casmora
