#pragma once
#include "minigames/frame/MiniGameTimerUIScript.h"

namespace casmora {

// Shows what happens to the levels of the game beside it.
class MiniGameUIController : public Component {
 public:
  static void TakeScreen();  // from the loading screen and the HUD

  Ref<MiniGameTimerUIScript> MiniGameTimer;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  MiniGameController* controller = nullptr;
  void OnGameLevelStarted(const int& level);
  void OnGameLevelCompleted(const int& level);
  void OnGameLevelFailed(const int& level);
  void OnGameCompleted(const int& level);
  void End(float share, int level);
};

}  // namespace casmora
