/*
 * Shows how a submitted house was judged and pays out what it earned. Setup stores the result and
 * marks it as not yet taken, OnShow writes the texts and starts the count of likes, and OnDisable
 * pays through Take. The flag isTaken_ links them: a result is paid once, either when the menu
 * goes or when the next Setup replaces it.
 */
#include "showcase/ui/SubmissionRewardFanfare.h"

#include <cmath>

#include "core/GameUtility.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/UISoundType.h"
#include "progression/Rewards.h"
#include "renovation/ReputationManager.h"
#include "showcase/EventManager.h"
#include "ui/AnimationUtils.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"

namespace casmora {

DESCRIBE(SubmissionRewardFanfare) {
  Field("TitleText", &SubmissionRewardFanfare::TitleText);
  Field("MainText", &SubmissionRewardFanfare::MainText);
  Field("likesText", &SubmissionRewardFanfare::likesText);
  Field("CapitalText", &SubmissionRewardFanfare::CapitalText);
  Field("CapitalMultiplierText", &SubmissionRewardFanfare::CapitalMultiplierText);
  Field("ReputationText", &SubmissionRewardFanfare::ReputationText);
  Field("ReputationMultiplierText", &SubmissionRewardFanfare::ReputationMultiplierText);
  Field("FanfareImage", &SubmissionRewardFanfare::FanfareImage);
  Field("DefaultFanfareSprite", &SubmissionRewardFanfare::DefaultFanfareSprite);
  Field("SadFanfareSprite", &SubmissionRewardFanfare::SadFanfareSprite);
  Field("CapitalIcon", &SubmissionRewardFanfare::CapitalIcon);
  Field("CapitalSprite", &SubmissionRewardFanfare::CapitalSprite);
  Field("GuildCapitalSprite", &SubmissionRewardFanfare::GuildCapitalSprite);
}

namespace {

struct Grade {
  float below;  // share of people who like the house
  const char* text;
};
// Sorted by rising limit, since the first grade whose limit lies above the share is chosen. A
// limit is exclusive: 0.5 already gets the second text. The last limit is above 1, so that a share
// of 1 still finds a grade and the search doesn't run off the end.
constexpr Grade kGrades[] = {{0.5f, "showcasePrizeBadFeedback_header"},
                             {0.7f, "showcasePrizeBaseFeedback_header"},
                             {0.8f, "showcasePrizeGoodFeedback_header"},
                             {0.9f, "showcasePrizeGreatFeedback_header"},
                             {2, "showcasePrizePerfectFeedback_header"}};
constexpr float kCounts = 0.8f;  // seconds

float LikesIn(const JSONObject& result) {
  // With a total of 0 the divisor becomes 1, so no votes give a plain number and not a division by
  // zero.
  return result.Get<float>("likes") / static_cast<float>(std::max(1, result.Get<int>("total")));
}

std::string Signed(int64_t amount) {
  // Only the plus is added here, as a negative number brings its own minus; 0 becomes "+0".
  return (amount >= 0 ? "+" : "") + FormatNumber(amount, "N0");
}

std::string Times(float factor) {
  return FormatNumber(factor, "0.##") + "X";
}

}  // namespace

void SubmissionRewardFanfare::Setup(int anteValue, const JSONObject& result, bool isShared) {
  // Has to come before result_ is replaced, or a reward still waiting would be lost. On the first
  // call isTaken_ is still true from its initial value, so nothing is paid.
  Take();  // of a house before
  anteValue_ = anteValue;
  result_ = result;
  CapitalIcon->SetSprite(isShared ? GuildCapitalSprite : CapitalSprite);
  isTaken_ = false;
}

void SubmissionRewardFanfare::OnShow() {
  using enum CMTextUIHelper::ColorType;
  if (!GameRuns()) return;
  const float likes = LikesIn(result_);
  const Grade& grade =
      *std::ranges::find_if(kGrades, [likes](const Grade& one) { return likes < one.below; });
  TitleText->SetText(GameText(grade.text));
  MainText->SetText(GameText("showcasePeople_detail"));
  // Compares addresses: the grade is a reference into kGrades, so only its first entry counts as
  // sad.
  const bool isSad = &grade == &kGrades[0];
  FanfareImage->SetSprite(isSad ? SadFanfareSprite : DefaultFanfareSprite);

  const float wager = result_.Get<float>("anteValueMultiplier");
  // The whole return is shown, not the difference to the wager; the colour tells gain from loss. A
  // wager of 100 at 1.5 shows "+150" in green, at 0.5 "+50" in red. Fractions are cut off.
  const auto back = static_cast<int64_t>(static_cast<float>(anteValue_) * wager);  // he has paid it before
  CapitalText->SetTextAndColor(Signed(back), back < anteValue_ ? RedText : GreenText);
  CapitalMultiplierText->SetText(Times(wager));
  // The result holds the new total, so the gain is what it has above the present one: 130 against
  // 100 shows "+30". This works only until Take has raised the reputation.
  ReputationText->SetText(
      Signed(result_.Get<int64_t>("newReputationPoints") - The<ReputationManager>().CurrentReputation()));
  BoostActiveAnimationUIScript::ShowAt(*ReputationText->Owner(), "cloutPowerUps");
  ReputationMultiplierText->SetText(Times(result_.Get<float>("reputationPointsMultiplier")));
  PlayUISound(isSad ? UISoundType::FANFARE_GENERIC_01 : UISoundType::FANFARE_BUY_HOUSE);
  StartTask(CountLikes());
}

Task SubmissionRewardFanfare::CountLikes() {
  const AnimationUtils::LerpFloatAction show = [this](float share) {
    likesText->SetText(FormatNumber(share, "P0"));
  };
  co_await AnimationUtils::LerpFloatWithAction(show, 0, LikesIn(result_), kCounts);
}

// The server has settled it already, so it counts however the player leaves.
void SubmissionRewardFanfare::OnDisable() {
  Take();
  if (GameRuns()) The<EventManager>().ShowEarned();
}

void SubmissionRewardFanfare::Take() {
  // The exchange sets the flag and returns its old value in one step, so a second call, from
  // OnDisable or the next Setup, ends here.
  if (std::exchange(isTaken_, true) || !GameRuns()) return;
  const JSONObject reward = result_.Object("returnReward");
  // The reward carries a total of capital, which is compared with what the player owns now. The
  // position of this menu is passed along only if that total is higher.
  const bool isGain = reward.Get<int64_t>("userVirtualCurrency") > Balances::OwnCapital();
  CollectReward(reward, isGain ? std::optional(GetTransform()->Position().XY()) : std::nullopt);
  // What the new day has paid meanwhile stays.
  auto& reputation = The<ReputationManager>();
  // The larger total wins, so reputation can't fall here: with 120 now and 100 in the result it
  // stays 120.
  reputation.ChangeReputation(
      std::max(reputation.CurrentReputation(), result_.Get<int64_t>("newReputationPoints")));
}

}  // namespace casmora
