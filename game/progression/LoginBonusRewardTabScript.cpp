/*
 * Draws one day of a login bonus in two layers: Setup writes what the reward is, and
 * UpdateCollectState lays the day's state over it. Setup has to come first, because the state
 * needs the hearts value it stores and may replace the icon and texts it wrote. The state is kept
 * so that the menu can ask for it when the tab is tapped.
 */
#include "progression/LoginBonusRewardTabScript.h"

#include "core/GameText.h"
#include "core/StringExtensions.h"
#include "engine/assets/Assets.h"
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
  Field("heartTag", &LoginBonusRewardTabScript::heartTag);
  Field("heartsText", &LoginBonusRewardTabScript::heartsText);
  Field("glow", &LoginBonusRewardTabScript::glow);
  Field("nextDayTag", &LoginBonusRewardTabScript::nextDayTag);
  Field("checkMark", &LoginBonusRewardTabScript::checkMark);
  Field("todaysTick", &LoginBonusRewardTabScript::todaysTick);
  Field("content", &LoginBonusRewardTabScript::content);
}

void LoginBonusRewardTabScript::Setup(const RewardTitleData& loginBonusReward, int index) {
  rewardIcon->SetSprite(GetRewardIcon(loginBonusReward));
  dayText->SetText(fmt::format("{} {}", GameText("day"), index + 1));
  RewardText text = GetRewardText(loginBonusReward);
  rewardText->SetText(ToUpper(text.typeLabel));
  amountText->SetText(text.amountLabel);
  // Kept as a number, since UpdateCollectState shows the heart tag just for a value above 0.
  heartsValue_ = GetHeartsValue(loginBonusReward);
  heartsText->SetText(FormatNumber(heartsValue_, "N0"));
}

void LoginBonusRewardTabScript::UpdateCollectState(ItemState itemState) {
  constexpr float kPale = 0.45f, kTodaysSize = 1.08f;
  state_ = itemState;
  const bool isCollected = itemState == ItemState::COLLECTED, leadsOn = itemState == ItemState::DAILY_MISSION;
  content->alpha = isCollected ? kPale : 1;
  checkMark->SetActive(isCollected);
  todaysTick->SetActive(leadsOn);
  // Several tabs can be today's at once: with 1 day collected and 3 unlocked, tabs 1 and 2 both
  // glow.
  const bool isToday = itemState == ItemState::UNLOCKED || leadsOn;
  glow->SetActive(isToday);
  GetTransform()->SetLocalScale(Vector3::One() * (isToday ? kTodaysSize : 1));
  nextDayTag->SetActive(itemState == ItemState::LOCKED_NEXT);
  heartTag->SetActive(heartsValue_ > 0 && !isCollected && !leadsOn);
  // Locked days stay tappable, because the menu answers such a tap with the details of a prop or a
  // jiggle.
  button->SetInteractable(!isCollected);
  // What follows writes over the reward's icon and texts. Another state doesn't bring them back,
  // that takes a new Setup.
  if (!leadsOn) return;
  rewardIcon->SetSprite(Assets::FindSprite("UI/Sprites/HUD/missions"));
  rewardText->SetText(GameText("loginBonus_dailyMissions"));
  const std::string bonus = GameText("bonusPercent_detail", "");
  amountText->SetText(std::string(Trim(bonus)));
}

void LoginBonusRewardTabScript::Jiggle() {
  nextDayTag->Get<CMAnimUIObjectScript>()->PlayTappedAnimation();
}

}  // namespace casmora
