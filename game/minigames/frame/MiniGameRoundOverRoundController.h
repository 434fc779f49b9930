#pragma once
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "minigames/frame/MiniGameController.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// The plate that announces a level, and the board at the end of a play.
class MiniGameRoundOverRoundController : public Component {
 public:
  using Action = std::function<void()>;

  void PlayLevelAnimation(int level, Action then);
  void CelebrateLevel(uint64_t wonTime);  // milliseconds; they fly to the clock
  // The share of the job's time that was won. Not ended: the job is done, but the player may go on.
  void SetupGameOver(float share, bool hasEnded);
  void ShowTicketBack();  // on the board, for a record
  void HideGameOver(Action then);
  bool IsShowingEnd() const { return isShowingEnd_; }

  bool isTimeOnItsWay = false;  // the game itself has something to show before CelebrateLevel

  Ref<Animator> MainAnimator;
  Ref<Object> LevelPlate, WonPlate, Board, Balloons, ticketBack;
  Rows<UIImage> LevelNumberImage;  // a digit
  Ref<UIImage> Roof, Picture, WonPicture;
  Ref<CMTextUIHelper> GameOverHeaderText, GameOverBodyText, WonTime;
  Ref<Button> GameOverWatchAdButton, GameOverContinueButton, GameOverCollectButton, GameOverExitButton;

 private:
  void SetupLook(bool isWon);
  void SetupButtons(float share, bool hasEnded);
  Task PlayState(std::string state, Action then);

  bool isShowingEnd_ = false;
};

}  // namespace casmora
