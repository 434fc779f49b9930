#pragma once
#include "data/ProgressionTables.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// One day of a login bonus.
class LoginBonusRewardTabScript : public Component {
 public:
  enum class ItemState { LOCKED, LOCKED_NEXT, UNLOCKED, COLLECTED, DAILY_MISSION };

  void Setup(const RewardTitleData& loginBonusReward, int index);
  void UpdateCollectState(ItemState itemState);
  void Jiggle();  // the mark of the day that is next
  ItemState CurrentItemState() const { return state_; }

  Ref<Button> button;
  Ref<UIImage> rewardIcon;
  Ref<CMTextUIHelper> dayText, rewardText, amountText;
  Ref<Object> heartTag;  // what it would cost in the store
  Ref<CMTextUIHelper> heartsText;
  Ref<Object> glow, nextDayTag, checkMark, todaysTick;
  Ref<CanvasGroup> content;  // pale when it is collected

 private:
  ItemState state_ = ItemState::LOCKED;
  int heartsValue_ = 0;
};

}  // namespace casmora
