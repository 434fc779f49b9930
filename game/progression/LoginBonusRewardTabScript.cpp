#include "progression/LoginBonusRewardTabScript.h"

#include "core/GameTextManager.h"
#include "engine/ui/CanvasGroup.h"
#include "progression/RewardDescription.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

DESCRIBE(LoginBonusRewardTabScript) {
  Field("button", &LoginBonusRewardTabScript::button);
  Field("rewardIcon", &LoginBonusRewardTabScript::rewardIcon);
  Field("dayText", &LoginBonusRewardTabScript::dayText);
  Field("rewardText", &LoginBonusRewardTabScript::rewardText);
  Field("amountText", &LoginBonusRewardTabScript::amountText);
  Field("glow", &LoginBonusRewardTabScript::glow);
  Field("nextDayTag", &LoginBonusRewardTabScript::nextDayTag);
  Field("checkMark", &LoginBonusRewardTabScript::checkMark);
  Field("content", &LoginBonusRewardTabScript::content);
}

void LoginBonusRewardTabScript::Setup(const RewardTitleData& loginBonusReward, int index) {
  rewardIcon->SetSprite(GetRewardIcon(loginBonusReward));
  dayText->SetText(fmt::format("{} {}", GameTextManager::GetTextStatic("day", "DAY"), index + 1));
  RewardText text = GetRewardText(loginBonusReward);
  rewardText->SetText(ToUpper(text.typeLabel));
  amountText->SetText(text.amountLabel);
}

void LoginBonusRewardTabScript::UpdateCollectState(ItemState itemState) {
  constexpr float kPale = 0.45f;
  bool isCollected = itemState == ItemState::COLLECTED, isReady = itemState == ItemState::UNLOCKED;
  content->alpha = isCollected ? kPale : 1;
  checkMark->SetActive(isCollected);
  glow->SetActive(isReady);
  nextDayTag->SetActive(itemState == ItemState::LOCKED_NEXT);
  button->SetInteractable(!isCollected);
}

void LoginBonusRewardTabScript::Jiggle() {
  nextDayTag->Get<CMAnimUIObjectScript>()->PlayTappedAnimation();
}

}  // namespace casmora
