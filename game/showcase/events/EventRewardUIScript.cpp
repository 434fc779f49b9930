/*
 * Plays the end of an event: the final rank, the gift, its prizes one by one, and for a profit
 * ladder what is added to the lifetime's profit. Setup copies the reward and lists the prizes, and
 * the later stages read only these copies. ShowStage moves through the stages and locks the
 * background until each may be left. Taps lead on, except at the gift, which waits for the reward
 * to be collected.
 */
#include "showcase/events/EventRewardUIScript.h"

#include "core/GameText.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/PowerUpManager.h"
#include "progression/LootboxUIScript.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(EventRewardElementUIScript) {
  Field("icon", &EventRewardElementUIScript::icon);
  Field("glow", &EventRewardElementUIScript::glow);
  Field("rewardText", &EventRewardElementUIScript::rewardText);
}

DESCRIBE(EventRewardUIScript) {
  Field("backgroundTap", &EventRewardUIScript::backgroundTap);
  Field("collectButton", &EventRewardUIScript::collectButton);
  Field("giftButton", &EventRewardUIScript::giftButton);
  Field("rankingPart", &EventRewardUIScript::rankingPart);
  Field("rewardPart", &EventRewardUIScript::rewardPart);
  Field("profitPart", &EventRewardUIScript::profitPart);
  Field("tapHint", &EventRewardUIScript::tapHint);
  Field("profitIcon", &EventRewardUIScript::profitIcon);
  Field("cloutIcon", &EventRewardUIScript::cloutIcon);
  Field("titleText", &EventRewardUIScript::titleText);
  Field("subtitleText", &EventRewardUIScript::subtitleText);
  Field("rankText", &EventRewardUIScript::rankText);
  Field("eventTotalText", &EventRewardUIScript::eventTotalText);
  Field("rewardsLeftText", &EventRewardUIScript::rewardsLeftText);
  Field("earnedText", &EventRewardUIScript::earnedText);
  Field("lifetimeText", &EventRewardUIScript::lifetimeText);
  Field("giftBase", &EventRewardUIScript::giftBase);
  Field("giftLid", &EventRewardUIScript::giftLid);
  Field("boxBase", &EventRewardUIScript::boxBase);
  Field("boxLid", &EventRewardUIScript::boxLid);
  Field("box", &EventRewardUIScript::box);
  Field("playerAvatar", &EventRewardUIScript::playerAvatar);
  Field("ladder", &EventRewardUIScript::ladder);
  Field("element", &EventRewardUIScript::eventRewardElements);
  Action("AdvanceStage", &EventRewardUIScript::AdvanceStage);
  Action("CollectEventReward", &EventRewardUIScript::CollectEventReward);
}

namespace {

using Sound = UISoundType;

// The order is the order of play, since AdvanceStage goes to the next number. The last one has no
// case in ShowStage and closes the menu.
enum Stage { kRanking, kGift, kPrizes, kProfit, kLifetime, kOver };

constexpr float kLooksAtRank = 1, kAppears = 0.5F, kCounts = 1;  // seconds

}  // namespace

void EventRewardElementUIScript::Setup(const SpritePtr& sprite, const SpritePtr& behind, Color glowColor) {
  icon->SetSprite(sprite);
  glow->SetSprite(behind);
  glow->SetColor(glowColor);
  // The rows are used again for other prizes, and ShowPrizes writes an amount only in the summary;
  // an old one would otherwise remain.
  rewardText->SetText("");
}

void EventRewardUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  BlockBackButton();
}

void EventRewardUIScript::Setup(const EventReward& eventReward) {
  eventReward_ = eventReward;
  const bool isClout = eventReward.eventType == EventType::cloutLadderEvent;
  // With an old profit of 400 and a new one of 650, the event's total reads 250, the gain +250,
  // and the lifetime's label starts at 400.
  const std::string earned = FormatNumber(eventReward.newOverallProfit - eventReward.oldOverallProfit, "N0");
  profitIcon->SetActive(!isClout);
  cloutIcon->SetActive(isClout);
  rankText->SetText(GameText("rank_detail", eventReward.playerRank));
  eventTotalText->SetText(earned);
  earnedText->SetText("+" + earned);
  lifetimeText->SetText(FormatNumber(eventReward.oldOverallProfit, "N0"));
  playerAvatar->SetAvatar(ThisPlayer().avatarName);
  ShowGift(eventReward.playerRank, *giftBase, *giftLid);
  ShowGift(eventReward.playerRank, *boxBase, *boxLid);
  // The ladder wants an index from 0, while the rank counts from 1: rank 3 is row 2.
  ladder->Show(eventReward.finalLeaderboard, eventReward.eventType, eventReward.playerRank - 1);
  // Reads eventReward_, so it has to follow the copy made above.
  ListPrizes();
}

void EventRewardUIScript::ListPrizes() {
  const CollectibleReward& reward = eventReward_.collectibleReward;
  const SpritePtr glow = Assets::FindSprite("UI/Sprites/UI/glow");
  const Color kCurrencyGlow = *Color::Parse("#FFF5C3");
  // Setup may run again for another reward, whose prizes must not join the old ones.
  prizes_.clear();
  auto add = [&](int amount, const char* icon, const std::string& name) {
    const std::string number = FormatNumber(amount, "N0");
    // An amount of 0 or less makes no prize, so the player sees no empty pages. The number is kept
    // twice: alone for the summary, and within the name for the prize's own page.
    if (amount > 0)
      prizes_.push_back({Assets::FindSprite(icon), glow, kCurrencyGlow, number, number + " " + name, ""});
  };
  add(reward.hearts, "UI/Sprites/Store Icons/icon_heart", GameText("hearts"));
  add(reward.capital, "UI/Sprites/Misc/icon_capital", GameText("capital"));
  add(reward.elbowGrease, "UI/Sprites/Store Icons/icon_tears02", GameText("elbowGrease"));
  for (const PowerUp& powerUp : reward.powerUps) {
    prizes_.push_back({Pictures::GetLargeImages(powerUp.powerUpId), glow,
                       GetBoosterGlowColor(powerUp.powerUpRarity), The<PowerUpManager>().Label(powerUp),
                       GameText(powerUp.powerUpId + "_name"),
                       The<PowerUpManager>().ShortDescription(powerUp)});
  }
}

void EventRewardUIScript::OnShow() {
  if (GameRuns()) ShowStage(kRanking);
}

void EventRewardUIScript::AdvanceStage() {
  // The gift stage never unlocks the background, so tapping can't skip the collecting.
  if (!backgroundTap->IsInteractable()) return;
  // The prizes are a single stage with many pages, so here a tap turns the page instead of leaving
  // the stage.
  currentStage_ == kPrizes ? ShowNextPrize() : ShowStage(currentStage_ + 1);
}

void EventRewardUIScript::LetAdvance(bool may) {
  backgroundTap->SetInteractable(may);
  tapHint->SetActive(may);
}

void EventRewardUIScript::ShowStage(int stage) {
  // Clout is on its counter already.
  const bool hasProfit = eventReward_.eventType == EventType::profitLadderEvent &&
                         eventReward_.newOverallProfit > eventReward_.oldOverallProfit;
  // Skips the lifetime's count as well, since that stage is reached only from this one.
  if (stage == kProfit && !hasProfit) stage = kOver;
  currentStage_ = stage;
  LetAdvance(false);
  rankingPart->SetActive(stage == kRanking);
  rewardPart->SetActive(stage == kGift || stage == kPrizes);
  profitPart->SetActive(stage == kProfit || stage == kLifetime);
  collectButton->SetActive(stage == kGift);
  // Both texts belong to the prize pages and are emptied for every stage. The title isn't, so the
  // gift keeps the one from the ranking.
  subtitleText->SetText("");
  rewardsLeftText->SetText("");
  switch (stage) {
    case kRanking:
      titleText->SetText(eventReward_.eventType == EventType::cloutLadderEvent
                             ? GameText("cloutLadderEndAnimation_complete_header")
                             : GameText("profitLadderEndAnimation_complete_header"));
      StartTask(ShowRank());
      break;
    case kGift:
      // Removes the rows of an earlier showing, which would otherwise stand beside the box.
      eventRewardElements.Fill(0, [](EventRewardElementUIScript&, size_t) {});
      // Collecting locks both buttons, so they are unlocked here in case the menu is shown again.
      collectButton->SetInteractable(true);
      giftButton->SetInteractable(true);
      box->SetActive(true);
      box->PlayObjectAppearAnim();
      break;
    case kPrizes:
      box->SetActive(false);
      currentRewardIndex_ = 0;
      // Without prizes this enters the next stage from within the switch. Nothing may follow the
      // switch, or it would run after the inner call and disturb what that has set up.
      prizes_.empty() ? ShowStage(kProfit) : ShowPrizes(0, 1);
      break;
    case kProfit:
      titleText->SetText(GameText("profitLadderEndAnimation_eventProfit_header"));
      StartTask(ShowProfit());
      break;
    case kLifetime:
      titleText->SetText(GameText("lifetimeProfitTokens_header"));
      StartTask(CountUp());
      break;
    default:
      ShowHide(false);
  }
}

Task EventRewardUIScript::ShowRank() {
  PlayUISound(Sound::TASK_COMPLETE);
  const Ref<Transform> rank = rankText->GetTransform();
  co_await AnimationUtils::LerpScale(rank, 0, 1, kAppears);
  // The rank grows for half a second and then stands for another, so a hasty tap can't sweep it
  // away.
  co_await Seconds(kLooksAtRank);
  LetAdvance(true);
}

// ---- The gift

void EventRewardUIScript::CollectEventReward() {
  // Lets a reward be collected once: the buttons are locked before the request, and a second tap
  // ends here.
  if (currentStage_ != kGift || !collectButton->IsInteractable()) return;
  collectButton->SetInteractable(false);
  giftButton->SetInteractable(false);
  // The stage changes only after the manager has called back and the box has finished opening.
  // Until then the gift stays in view with its buttons locked.
  The<EventManager>().CollectEventReward(WhileAlive(this, [this] {
    PlayUISound(Sound::FANFARE_GENERIC_01);
    collectButton->SetActive(false);
    box->PlayObjectCustomAnim("Lootbox_Open", WhileAlive(this, [this] { ShowStage(kPrizes); }), "Opened");
  }));
}

// A count of 1 gives a prize its own page, and a higher one gives the summary. The range must lie
// within prizes_, as the rows read it without a check.
void EventRewardUIScript::ShowPrizes(size_t from, size_t count) {
  eventRewardElements.Fill(count, [this, from, count](EventRewardElementUIScript& row, size_t index) {
    const Prize& prize = prizes_[from + index];
    row.Setup(prize.icon, prize.glow, prize.glowColor);
    if (count > 1) row.rewardText->SetText(prize.amount);
  });
  if (count > 1) {
    titleText->SetText(GameText("youWon_detail"));
    subtitleText->SetText("");
    rewardsLeftText->SetText("");
  } else {
    // Of four prizes, the second has from = 1 and leaves 4 - 1 - 1 = 2. The last leaves 0, which
    // takes the plural text.
    const size_t left = prizes_.size() - from - 1;
    titleText->SetText(prizes_[from].name);
    subtitleText->SetText(prizes_[from].description);
    rewardsLeftText->SetText(left == 1 ? GameText("rewardsLeftSingular_detail")
                                       : GameText("rewardsLeftPlural_detail", left));
  }
  LetAdvance(true);
}

// One after the other, and then all that there was.
void EventRewardUIScript::ShowNextPrize() {
  // With three prizes the index goes to 1 and 2 for the remaining pages, 3 brings the summary, and
  // 4 leads on to the profit. A single prize gets no summary, as it would only show the same
  // again.
  ++currentRewardIndex_;
  if (currentRewardIndex_ < prizes_.size()) return ShowPrizes(currentRewardIndex_, 1);
  const bool hasSummary = currentRewardIndex_ == prizes_.size() && prizes_.size() > 1;
  hasSummary ? ShowPrizes(0, prizes_.size()) : ShowStage(kProfit);
}

// ---- The lifetime's profit

Task EventRewardUIScript::ShowProfit() {
  PlayUISound(Sound::OFFER_ADDED);
  const Ref<Transform> label = earnedText->GetTransform();
  co_await AnimationUtils::LerpScale(label, 0, 1, kAppears);
  LetAdvance(true);
}

Task EventRewardUIScript::CountUp() {
  PlayUISound(Sound::FANFARE_SELL_HOUSE);
  const Ref<CMTextUIHelper> label = lifetimeText;
  // Starts at the old profit, which Setup has already written to the label, so the number doesn't
  // jump when the count begins.
  co_await AnimationUtils::LerpNumberText(static_cast<float>(eventReward_.oldOverallProfit),
                                          static_cast<float>(eventReward_.newOverallProfit), label, kCounts);
  lifetimeText->SetText(FormatNumber(eventReward_.newOverallProfit, "N0"));  // to the last token
  LetAdvance(true);
}

}  // namespace casmora
