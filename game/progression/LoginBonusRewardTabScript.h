#pragma once
#include "data/ProgressionTables.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// One day of a login bonus.
class LoginBonusRewardTabScript : public Component {
 public:
  enum class ItemState { LOCKED, LOCKED_NEXT, UNLOCKED, COLLECTED };

  void Setup(const RewardTitleData& loginBonusReward, int index);
  void UpdateCollectState(ItemState itemState);
  void Jiggle();  // the mark of the day that is next

  Ref<Button> button;
  Ref<UIImage> rewardIcon;
  Ref<CMTextUIHelper> dayText, rewardText, amountText;
  Ref<Object> glow, nextDayTag, checkMark;
  Ref<CanvasGroup> content;  // pale when it is collected
};

}  // namespace casmora
