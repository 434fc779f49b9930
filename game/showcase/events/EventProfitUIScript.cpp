/*
 * Shows what a gain has brought on the ladder, in up to three stages: the amount, the event's
 * total counting up, and the player's rank among the others. Setup has to come before the menu is
 * shown, since it copies the event that the stages read. ShowStage skips what doesn't apply and
 * starts the animation of the stage; a tap on the background leads on once that has ended.
 */
#include "showcase/events/EventProfitUIScript.h"

#include "core/GameText.h"
#include "core/The.h"
#include "hub/UISoundType.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(EventProfitUIScript) {
  Field("backgroundTap", &EventProfitUIScript::backgroundTap);
  Field("profitPart", &EventProfitUIScript::profitPart);
  Field("rankingPart", &EventProfitUIScript::rankingPart);
  Field("tapHint", &EventProfitUIScript::tapHint);
  Field("earnedText", &EventProfitUIScript::earnedText);
  Field("eventTotalText", &EventProfitUIScript::eventTotalText);
  Field("rankText", &EventProfitUIScript::rankText);
  Field("Title", &EventProfitUIScript::rankingTitle);
  Field("giftBase", &EventProfitUIScript::giftBase);
  Field("giftLid", &EventProfitUIScript::giftLid);
  Field("ladder", &EventProfitUIScript::ladder);
  Field("winners", &EventProfitUIScript::winners);
  Action("AdvanceStage", &EventProfitUIScript::AdvanceStage);
}

namespace {

using Sound = UISoundType;

constexpr float kAppears = 0.5F, kCounts = 1;  // seconds

}  // namespace

void EventProfitUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  BlockBackButton();
}

void EventProfitUIScript::Setup(int64_t profit) {
  profit_ = profit;
  // A copy, so the numbers stay the same through all stages even if the manager's event changes
  // meanwhile. Without an event, an empty one is used.
  event_ = The<EventManager>().activeEvent.value_or(LadderEventInstance());
  // The index counts from 0 and the rank from 1, so index 4 is rank 5.
  const int rank = event_.playerIndex + 1;
  const bool isClout = event_.eventDetails.eventType == EventType::cloutLadderEvent;
  rankingTitle->SetText(isClout ? GameText("cloutLadderRank_header")
                                : GameText("profitLadderFlipAnimation_profitLadderRank_header"));
  ladder->Show(event_.playerLeaderboard, event_.eventDetails.eventType, event_.playerIndex);
  winners->Show(event_.playerLeaderboard);
  ShowGift(rank, *giftBase, *giftLid);
  earnedText->SetText("+" + FormatNumber(profit, "N0"));
  // The event's profit already includes this gain. With 500 in all and a gain of 120 the label
  // starts at 380, and CountUp takes it to 500.
  eventTotalText->SetText(FormatNumber(event_.eventDetails.eventProfit - profit, "N0"));
  rankText->SetText(GameText("rank_detail", rank));
}

void EventProfitUIScript::OnShow() {
  if (GameRuns()) ShowStage(0);
}

void EventProfitUIScript::AdvanceStage() {
  // The button's state doubles as the lock: while an animation runs, a tap changes nothing.
  if (!backgroundTap->IsInteractable()) return;
  ShowStage(currentStage_ + 1);
}

void EventProfitUIScript::LetAdvance(bool may) {
  backgroundTap->SetInteractable(may);
  tapHint->SetActive(may);
}

// What was earned, how it adds up, and the ladder. Clout is seen on its counter anyway.
void EventProfitUIScript::ShowStage(int stage) {
  const bool isProfit = event_.eventDetails.eventType == EventType::profitLadderEvent,
             hasLadder = event_.eventDetails.leaderboardStatus == EventManager::PLAYERS_SET;
  // The two checks build on each other. A clout event without a set ladder goes from 0 to 2 to 3
  // and closes at once; a profit event without one closes after stage 1.
  if (stage < 2 && !isProfit) stage = 2;
  if (stage == 2 && !hasLadder) stage = 3;
  currentStage_ = stage;
  // Locked first; the ladder stage unlocks below, and the other two do so at the end of their
  // tasks.
  LetAdvance(false);
  profitPart->SetActive(stage < 2);
  rankingPart->SetActive(stage == 2);
  if (stage == 0) StartTask(ShowProfit());
  if (stage == 1) StartTask(CountUp());
  if (stage == 2) LetAdvance(true);
  if (stage >= 3) ShowHide(false);
}

Task EventProfitUIScript::ShowProfit() {
  PlayUISound(Sound::OFFER_ADDED);
  const Ref<Transform> label = earnedText->GetTransform();
  co_await AnimationUtils::LerpScale(label, 0, 1, kAppears);
  LetAdvance(true);
}

Task EventProfitUIScript::CountUp() {
  PlayUISound(Sound::FANFARE_SELL_HOUSE);
  const int64_t total = event_.eventDetails.eventProfit;
  const Ref<CMTextUIHelper> label = eventTotalText;
  // The animation counts in floats, which hold whole numbers exactly only up to 16,777,216. Larger
  // totals may end slightly off, so the exact one is written afterwards.
  co_await AnimationUtils::LerpNumberText(static_cast<float>(total - profit_), static_cast<float>(total),
                                          label, kCounts);
  eventTotalText->SetText(FormatNumber(total, "N0"));  // to the last token
  LetAdvance(true);
}

}  // namespace casmora
