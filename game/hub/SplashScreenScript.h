#pragma once
#include <string>

#include "core/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"

namespace casmora {

// The first scene, and that of every restart. Its animation plays while the player is signed in.
class SplashScreenScript : public Component {
 public:
  static SplashScreenScript* Instance();

  // Marks of the animation.
  void OnSplashScreenAnimationStart();
  void OnSplashScreenAnimationMiddle() { StartTask(StartSplashScreen()); }
  void OnSplashScreenAnimationEnd() { StartTask(TransferToScene()); }

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Task StartSplashScreen();
  Task TransferToScene();

  Ref<AudioSource> audioSource_;
  std::string nextScene_;
};

}  // namespace casmora
