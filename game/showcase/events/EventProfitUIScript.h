#pragma once
#include "engine/ui/Button.h"
#include "showcase/events/EventLadder.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// What one sale, vote or showcase has earned on the ladder, and where it has brought the player.
class EventProfitUIScript : public MenuUIScript {
 public:
  void Setup(int64_t profit);
  void AdvanceStage();  // bound in the template

  Ref<Button> backgroundTap;
  Ref<Object> profitPart, rankingPart, tapHint;
  Ref<CMTextUIHelper> earnedText, eventTotalText, rankText, rankingTitle;
  Ref<UIImage> giftBase, giftLid;
  Ref<EventLadder> ladder;
  Ref<EventWinners> winners;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  void ShowStage(int stage);
  Task ShowProfit();
  Task CountUp();
  void LetAdvance(bool may);

  LadderEventInstance event_;
  int64_t profit_ = 0;
  int currentStage_ = 0;
};

}  // namespace casmora
