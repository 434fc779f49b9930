/*
 * Shows what a complete set of votes has earned, and books it. Setup keeps the star count and the
 * server's reward, OnShow displays it, and Take writes it to the balances, once for each Setup.
 * The reward holds new totals, not increments, so OnShow subtracts the current balances to get the
 * amounts. It must therefore run before Take, or the differences would be gone.
 */
#include "showcase/ui/VotingSetRewardFanfare.h"

#include <array>

#include "core/GameEvents.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/UISoundType.h"
#include "progression/Rewards.h"
#include "renovation/ReputationManager.h"
#include "showcase/VotingManager.h"
#include "ui/AnimationUtils.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"

namespace casmora {

DESCRIBE(VotingSetRewardFanfare) {
  Field("StarsText", &VotingSetRewardFanfare::StarsText);
  Field("ElbowGreaseText", &VotingSetRewardFanfare::ElbowGreaseText);
  Field("ReputationText", &VotingSetRewardFanfare::ReputationText);
  Field("KeyText", &VotingSetRewardFanfare::KeyText);
  Field("ElbowGreaseCurrencyParent", &VotingSetRewardFanfare::ElbowGreaseCurrencyParent);
  Field("ReputationCurrencyParent", &VotingSetRewardFanfare::ReputationCurrencyParent);
  Field("KeyCurrencyParent", &VotingSetRewardFanfare::KeyCurrencyParent);
  Field("stars", &VotingSetRewardFanfare::stars);
  Action("OnCollectButtonTapped", &VotingSetRewardFanfare::OnCollectButtonTapped);
}

namespace {

// By the number of stars
constexpr std::array kJudgements = {
    "tastemakerBonusBadFeedback_header",    "tastemakerBonusBaseFeedback_header",
    "tastemakerBonusGoodFeedback_header",   "tastemakerBonusGreatFeedback_header",
    "tastemakerBonusBetterFeedback_header", "tastemakerBonusPerfectFeedback_header"};
constexpr float kBetweenStars = 0.16f, kGrows = 0.12f;  // seconds

// Nothing earned, or a balance that is already above the server's total, hides the whole row.
void ShowEarned(Object& row, CMTextUIHelper& label, int64_t earned) {
  row.SetActive(earned > 0);
  label.SetText(fmt::format("+{}", earned));
}

}  // namespace

void VotingSetRewardFanfare::OnCreate() {
  MenuUIScript::OnCreate();
  AddBackButton([this] { OnCollectButtonTapped(); }, true);
}

void VotingSetRewardFanfare::Setup(int stars, const JSONObject& reward) {
  // A reward that is still waiting is booked before reward_ is overwritten. On a new object
  // isTaken_ is true, so the call does nothing.
  Take();  // of a set before
  // The count later serves as an index into the six judgements, so it stays within 0 and 5: a 7
  // becomes 5.
  starCount_ = std::clamp(stars, 0, static_cast<int>(kJudgements.size()) - 1);
  reward_ = reward;
  isTaken_ = false;
}

void VotingSetRewardFanfare::OnShow() {
  if (!GameRuns()) return;
  StarsText->SetText(GameText(kJudgements[static_cast<size_t>(starCount_)]));
  const JSONObject grease = reward_.Object("elbowGreaseReward");
  ShowEarned(*ElbowGreaseCurrencyParent, *ElbowGreaseText,
             grease.Get<int64_t>("userVirtualCurrency") - Balances::Sweat());
  ShowEarned(*ReputationCurrencyParent, *ReputationText,
             reward_.Get<int64_t>("reputationPoints") - The<ReputationManager>().CurrentReputation());
  ShowEarned(*KeyCurrencyParent, *KeyText,
             reward_.Get<int64_t>("submissionKeys") - The<VotingManager>().currentKeyCount);
  BoostActiveAnimationUIScript::ShowAt(*ReputationText->Owner(), "cloutPowerUps");
  PlayUISound(UISoundType::FANFARE_BUY_HOUSE);
  StartTask(LightStars());
}

// After 0.32 s each star takes 0.12 s to grow and 0.16 s of rest, so five stars need about 1.7 s.
Task VotingSetRewardFanfare::LightStars() {
  for (const Ref<Object>& star : stars) star->SetActive(false);
  co_await UnscaledSeconds(2 * kBetweenStars);
  for (size_t i = 0; i < std::min(stars.size(), static_cast<size_t>(starCount_)); ++i) {
    stars[i]->SetActive(true);
    const Ref<Transform> star = stars[i]->GetTransform();
    co_await AnimationUtils::LerpScale(star, 0, 1, kGrows);
    co_await UnscaledSeconds(kBetweenStars);
  }
}

// A second tap while the popup closes has no effect. The reward isn't booked here but in
// OnDisable.
void VotingSetRewardFanfare::OnCollectButtonTapped() {
  if (IsLeaving()) return;
  ShowHide(false);
}

// Also when the player leaves without a tap: the server has granted it.
void VotingSetRewardFanfare::OnDisable() {
  Take();
}

// What the new day has paid meanwhile stays.
void VotingSetRewardFanfare::Take() {
  // The flag is set in the same step that tests it, so Setup, OnDisable and the voting menu can
  // all call Take without paying twice.
  if (std::exchange(isTaken_, true) || !GameRuns()) return;
  auto& reputation = The<ReputationManager>();
  JSONObject grease = reward_.Object("elbowGreaseReward");
  // The higher total wins: with 500 in hand and 450 in the reward, 500 stays.
  grease.Set("userVirtualCurrency", std::max(Balances::Sweat(), grease.Get<int64_t>("userVirtualCurrency")));
  CollectReward(grease, GetTransform()->Position().XY());
  reputation.ChangeReputation(
      std::max(reputation.CurrentReputation(), reward_.Get<int64_t>("reputationPoints")));
  The<VotingManager>().currentKeyCount = reward_.Get<int>("submissionKeys");
  // Raised after the count is set, so that listeners read the new number.
  Raise(Events::SubmissionKeysChanged);
}

}  // namespace casmora
