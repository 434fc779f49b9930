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
  void Stay();  // under a dialog that only a new start can end

  // Marks of the animation.
  void OnSplashScreenAnimationStart();
  void OnSplashScreenAnimationMiddle() { GoOn(StartSplashScreen()); }
  void OnSplashScreenAnimationEnd() { GoOn(TransferToScene()); }

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void GoOn(Task task);
  Task StartSplashScreen();
  Task TransferToScene();

  Ref<AudioSource> audioSource_;
  std::string nextScene_;
  bool stays_ = false;
};

}  // namespace casmora
