/*
 * Shows a single mission row and the strip with the day's common reward, both from a MissionTab
 * that already holds texts, icons and actions. Setup may be called again on the same row; it
 * compares ids to tell a new mission from a mere update. Between two Setups, ShowTime renews the
 * locked text, and Complete and Move change the looks while a claim is played. The strip shows the
 * way to its reward as dots joined by a line, and NextDot names the place where the next medal
 * should land.
 */
#include "progression/ui/MissionTabScript.h"

#include <utility>

#include "engine/animation/Animator.h"
#include "engine/ui/Arrival.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(MissionTabScript) {
  Field("techIcon", &MissionTabScript::techIcon);
  Field("description", &MissionTabScript::description);
  Field("fullDescription", &MissionTabScript::fullDescription);
  Field("lockedText", &MissionTabScript::lockedText);
  Field("goText", &MissionTabScript::goText);
  Field("progressBar", &MissionTabScript::progressBar);
  Field("rewards", &MissionTabScript::rewards);
  Field("locked", &MissionTabScript::locked);
  Field("completedCheckmark", &MissionTabScript::completedCheckmark);
  Field("collectButton", &MissionTabScript::collectButton);
  Field("goButton", &MissionTabScript::goButton);
  Field("rerollButton", &MissionTabScript::rerollButton);
  Field("content", &MissionTabScript::content);
  Field("ready", &MissionTabScript::ready);
}

DESCRIBE(MissionTabDotScript) {
  Field("InProgress", &MissionTabDotScript::InProgress);
  Field("Completed", &MissionTabDotScript::Completed);
  Field("ID", &MissionTabDotScript::ID);
}

DESCRIBE(MissionTabCompleteAllUIScript) {
  Field("dot", &MissionTabCompleteAllUIScript::dots);
  Field("HighlightedLine", &MissionTabCompleteAllUIScript::HighlightedLine);
  Field("RewardIcon", &MissionTabCompleteAllUIScript::RewardIcon);
  Field("RewardAmount", &MissionTabCompleteAllUIScript::RewardAmount);
  Field("completedCheckmark", &MissionTabCompleteAllUIScript::completedCheckmark);
  Field("CollectButton", &MissionTabCompleteAllUIScript::CollectButton);
}

namespace {

void ShowButton(Button& button, const std::function<void()>& action, bool show) {
  SetTap(button, action);
  // An empty action hides the button whatever the status, so a mission without a way to go has no
  // go button.
  button.SetActive(show && action);
}

}  // namespace

void ShowRewards(const std::vector<Ref<Object>>& places, const MissionTab& mission) {
  for (size_t i = 0; i < places.size(); ++i) {
    // Places beyond the rewards are switched off, since a reused row may have shown more before.
    // With one reward and two places, the second one goes dark.
    places[i]->SetActive(i < mission.rewards.size());
    if (i >= mission.rewards.size()) continue;
    places[i]->Child("Icon")->Get<UIImage>()->SetSprite(mission.rewards[i].icon);
    places[i]->Child("Label")->Get<CMTextUIHelper>()->SetText(mission.rewards[i].amount);
  }
}

void FlyRewards(const MissionTab& mission, const Component& from) {
  for (const MissionTab::Reward& reward : mission.rewards) {
    // Clout has no currency here and so nothing flies for it, but the sound is still played once.
    if (reward.currency) Balances::Fly(*reward.currency, from.GetTransform()->Position().XY());
  }
  PlayUISound(UISoundType::OFFER_ADDED);
}

void MissionTabScript::Setup(const MissionTab& mission) {
  // The object's name serves as memory of the mission last shown. Only a different id makes the
  // row arrive; a Refresh with the same mission leaves it standing. Others read the name too:
  // CloseUp compares it and MoveUp stops at it.
  if (std::exchange(Owner()->name, mission.id) != mission.id) Arrival::Of(*Owner()).Come();
  // Ends a "Struck" or "Leave" that the row may still be in from an earlier claim. CloseUp plays
  // its own move after this.
  Move("Rest");
  techIcon->SetSprite(mission.icon);
  description->SetText(mission.description);
  fullDescription->SetText(mission.fullDescription);
  progressBar->SetProgress(static_cast<float>(std::min(mission.progress, mission.target)),
                           static_cast<float>(mission.target));
  // Kept for the calls of ShowTime between two Setups, and set before the first of them. If it is
  // empty, the old text is left alone.
  whenOpen_ = mission.lockedText;
  ShowTime();
  ShowRewards(rewards, mission);
  goText->SetText(mission.goText);
  ShowStatus(mission.status);
  ShowButton(*collectButton, mission.claim, mission.status == MissionStatus::COMPLETED);
  ShowButton(*goButton, mission.go, mission.status == MissionStatus::IN_PROGRESS);
  ShowButton(*rerollButton, mission.reroll, mission.status == MissionStatus::IN_PROGRESS);
}

void MissionTabScript::ShowTime() {
  if (whenOpen_) lockedText->SetText(whenOpen_());
}

void MissionTabScript::ShowStatus(MissionStatus status) {
  constexpr float kPale = 0.5f;
  bool isLocked = status == MissionStatus::LOCKED, isCollected = status == MissionStatus::COLLECTED;
  content->alpha = isLocked || isCollected ? kPale : 1;
  ready->SetActive(status == MissionStatus::COMPLETED);
  locked->SetActive(isLocked);
  progressBar->SetActive(!isLocked);
  completedCheckmark->SetActive(isCollected);
}

// Changes the looks by hand, as the Refresh that would show the mission as collected is held back
// while the claim is played.
void MissionTabScript::Complete() {
  collectButton->SetActive(false);
  completedCheckmark->SetActive(true);
  Move("Struck");
}

void MissionTabScript::Move(std::string_view state) {
  auto* animator = Get<Animator>();
  // A row that is switched off plays nothing.
  if (animator->IsActiveAndEnabled()) animator->Play(state);
}

void MissionTabDotScript::Setup(int number, MissionStatus status) {
  // wasOpen must be read before the objects are switched below. Thus "Lit" plays only on the step
  // from open to reached, not again with each Refresh.
  const bool isOpen = status == MissionStatus::IN_PROGRESS, wasOpen = !Completed->IsActiveSelf();
  InProgress->SetActive(isOpen);
  Completed->SetActive(!isOpen);
  ID->SetText(isOpen ? std::to_string(number) : "");
  auto* animator = Get<Animator>();
  if (wasOpen && !isOpen && animator->IsActiveAndEnabled()) animator->Play("Lit");
}

// Which is lit when one more goal is reached.
const Component& MissionTabCompleteAllUIScript::NextDot() const {
  for (size_t i = 0; i < dots.size(); ++i)
    if (!dots[i]->Completed->IsActiveSelf()) return *dots[i];
  // With the dots all lit, the reward itself is the next goal.
  return *RewardIcon;
}

// The last step is the reward itself.
void MissionTabCompleteAllUIScript::Setup(const MissionTab& mission) {
  Owner()->name = mission.id;
  bool isCollected = mission.status == MissionStatus::COLLECTED;
  // The first dot stands at the start of the line, so reaching it fills nothing. With target 5 and
  // progress 3 this gives 2, and 2 of 4 fills half; progress 5 fills it whole. With target 2 there
  // is a single dot, and progress 1 already fills half.
  int done = mission.target > 2 ? mission.progress - 1 : mission.progress;
  float way = static_cast<float>(std::max(0, done)) / static_cast<float>(std::max(mission.target - 1, 2));
  HighlightedLine->SetFillAmount(isCollected ? 1 : way);
  // One dot less than the target, as the reward is the last step: target 5 makes four dots, and
  // with progress 3 the first three are lit.
  dots.Fill(static_cast<size_t>(std::max(0, mission.target - 1)), [&](MissionTabDotScript& dot, size_t i) {
    bool isDone = isCollected || static_cast<int>(i) < mission.progress;
    dot.Setup(static_cast<int>(i) + 1, isDone ? MissionStatus::COMPLETED : MissionStatus::IN_PROGRESS);
  });
  // Throws if there is no reward, so the mission must bring at least one; further ones are not
  // drawn here.
  const MissionTab::Reward& reward = mission.rewards.at(0);
  RewardIcon->SetSprite(reward.icon);
  RewardAmount->SetText(reward.amount);
  RewardIcon->Owner()->Parent()->SetActive(!isCollected);
  completedCheckmark->SetActive(isCollected);
  CollectButton->SetActive(!isCollected);
  // The button is seen from the start but can be pressed only when the reward waits.
  CollectButton->SetInteractable(mission.status == MissionStatus::COMPLETED);
  // The mission is copied, as the one passed in is gone by the time of the tap. Its claim is
  // called unchecked and must be set.
  SetTap(*CollectButton, [this, mission] {
    FlyRewards(mission, *CollectButton);
    mission.claim();
  });
}

}  // namespace casmora
