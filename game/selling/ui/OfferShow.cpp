/*
 * Plays the changes among a house's offers step by step on the grid, while the house itself may
 * already be ahead. seen_ holds the offers as the player sees them, and Play keeps comparing it
 * with the house's list: differences are shown as departures and arrivals, and only when both
 * agree does a war begin or go on. During a war each turn is first carried out in the house's data
 * and then acted out by the cards. The end of the war raises warWon, which closes the sequence.
 * Begin has to come first, since it sets the house that the others read.
 */
#include "selling/ui/OfferShow.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "houseui/HouseFanfares.h"
#include "houseui/HouseScreen.h"
#include "hub/AudioManager.h"
#include "hub/UISoundType.h"
#include "selling/OfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/effects/Veil.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(OfferShow) {
  Field("grid", &OfferShow::grid);
  Field("WarEndVFX", &OfferShow::WarEndVFX);
  Action("BiddingWarSpeedUpButtonPressed", &OfferShow::BiddingWarSpeedUpButtonPressed);
  Action("BiddingWarSkipButtonPressed", &OfferShow::BiddingWarSkipButtonPressed);
}

namespace {

using Emotion = OfferBiddingWarEmotion;
using Sound = UISoundType;
using Song = AudioManager::SongType;
using Status = BiddingWar::Status;

// Factors for durations, so the smaller one is faster: a think of 0.6 takes 1.5 seconds at 2.5 and
// 0.18 at 0.3.
constexpr float kUsualPace = 2.5f, kFastPace = 0.3f;

// Seconds at a pace of 1
constexpr float kThink = 0.6f, kTick = 0.4f, kSettle = 0.33f, kRest = 0.4f, kCalmBeforeWar = 0.9f;
constexpr float kToCompare = 0.2f, kSmirk = 0.3f, kOvertaken = 0.15f;

constexpr float kToRead = 0.7f;  // what is there already, before somebody else comes

constexpr uint64_t kJustArrived = 8'000;  // ms: the player may see them come

OfferManager& Offers() {
  return The<OfferManager>();
}

}  // namespace

void OfferShow::Begin(const HousePtr& house) {
  StopAllTasks();
  CancelCalls();
  house_ = house;
  WarEndVFX->SetActive(false);
  isKnockingDown_ = false;
  isDecided_ = house_->biddingWarCurrentStatus == Status::WarEnd;
  // Before a war, offers that have just come are left out, so that Play finds them missing and
  // lets them climb. In any other status all cards are there at once.
  seen_ = house_->offers;
  if (house_->biddingWarCurrentStatus == Status::PreWar)
    std::erase_if(seen_, [this](const OfferPtr& offer) { return IsArriving(offer); });
  grid->AttachAllCurrentOffersToGridLayout(seen_, Offers().GetTargetPrice(*house_));
  grid->SetPace(kUsualPace);
  speedUpButtonPressed_ = biddingWarSkipButtonPressed_ = false;
  offersChanged.Raise();
  StartTask(Play());
}

bool OfferShow::IsArriving(const OfferPtr& offer) const {
  return offer->HasComeWithin(kJustArrived, GameClock::Now());
}

void OfferShow::OnDisable() {
  isKnockingDown_ = false;
  CancelCalls();
  WarEndVFX->SetActive(false);
  // Only a war song that was started here is replaced. The manager may already be gone when the
  // scene is taken down.
  if (std::exchange(isWarSong_, false) && AudioManager::S()) AudioManager::S()->PlaySong(Song::FOR_SALE);
}

bool OfferShow::MayOpen(const OfferCard& card) const {
  return card.GetOffer() && card.ShowsPrice() && !BiddingWar::IsUndecided(*house_);
}

int OfferShow::CountFrom(int price) const {
  // Counts the offers on show, not the house's, so the number doesn't run ahead of the cards.
  return static_cast<int>(
      std::ranges::count_if(seen_, [price](const OfferPtr& offer) { return offer->offerValue >= price; }));
}

void OfferShow::Hurry() {
  // Only while a change is still to be shown; ShowArrival returns to the usual pace after the
  // climb.
  if (!IsUpToDate()) grid->SetPace(kFastPace);
}

void OfferShow::BiddingWarSpeedUpButtonPressed() {
  speedUpButtonPressed_ = true;
  spedUpAt_ = Clock::UnscaledSeconds();
  grid->SetPace(kFastPace);
}

// Its button appears below the finger that has just pressed the other one.
void OfferShow::BiddingWarSkipButtonPressed() {
  constexpr double kDoubleTap = 0.5;
  // After speeding up at 10.0, a press at 10.3 is ignored and one at 10.6 counts. PlayTurn reads
  // the flag when it starts, so a running turn is played to its end first.
  biddingWarSkipButtonPressed_ = Clock::UnscaledSeconds() > spedUpAt_ + kDoubleTap;
}

Task OfferShow::Pause(float seconds) {
  // Divides each frame by the present pace, so a change of pace also shortens a wait that has
  // already begun.
  for (float time = 0; time < seconds; time += Clock::Delta() / grid->Pace()) co_await NextFrame();
}

Task OfferShow::Play() {
  if (house_->biddingWarCurrentStatus == Status::WarEnd) {
    grid->ShowWinner();
    warWon.Raise(house_->offers.front());
    co_return;
  }
  if (house_->biddingWarCurrentStatus == Status::AtWar) PlayWarSong();  // he has been away in between
  bool isExplained = false;
  // One step per pass, and the order of the cases matters: a finished war goes first, a lesson
  // holds back everything else, and arrivals are seated before a war starts or takes its next
  // turn. The wait for the next frame keeps a pass with nothing to do from spinning.
  while (house_->isSelling) {
    const Status status = house_->biddingWarCurrentStatus;
    if (status == Status::WarEnd) {
      co_await PlayFinishWarEndVFX();
      co_return;
    }
    if (InGameTutorialMainManager::IsInLesson()) {  // the hosts explain the war; it waits
      if (!std::exchange(isExplained, true)) ShowAll();
    } else if (seen_ != house_->offers) {
      co_await ShowArrival();
    } else if (status == Status::WillEnterWar) {
      co_await EnterBiddingWarUI();
    } else if (status == Status::AtWar) {
      co_await PlayTurn();
    }
    co_await NextFrame();
  }
}

// ---- Before a war

Task OfferShow::ShowArrival() {
  // Shows a single change per call, departures before arrivals; Play calls again until both lists
  // agree. When nobody is gone or new, only the order can differ, and ShowAll takes over the
  // house's.
  auto isGone = [this](const OfferPtr& offer) {
    return std::ranges::find(house_->offers, offer) == house_->offers.end();
  };
  auto gone = std::ranges::find_if(seen_, isGone);
  if (gone != seen_.end()) {
    Feel(*gone, Emotion::Weary);
    seen_.erase(gone);
    const float seconds = grid->PerformOneAnimationCycle(seen_);
    co_await Seconds(seconds);
    co_return;
  }
  auto isNew = [this](const OfferPtr& offer) { return std::ranges::find(seen_, offer) == seen_.end(); };
  auto next = std::ranges::find_if(house_->offers, isNew);
  if (next != house_->offers.end()) {
    co_await ShowClimb(*next);
    grid->SetPace(kUsualPace);
  } else {  // their values have changed
    ShowAll();
    co_return;
  }
  offersChanged.Raise();
}

void OfferShow::ShowAll() {
  seen_ = house_->offers;
  grid->PerformOneAnimationCycle(seen_);
  grid->ForEach([](OfferCard& card) { card.UpdateDisplayData(); });
  if (!seen_.empty()) ShowLeader();
  offersChanged.Raise();
}

// A new one begins at the end, and tells its price when nobody above it gives less.
Task OfferShow::ShowClimb(OfferPtr offer) {
  if (!seen_.empty()) co_await Seconds(kToRead);
  size_t place = seen_.size();
  seen_.push_back(offer);
  const float pop = grid->PerformOneAnimationCycle(seen_);
  co_await Seconds(pop);
  // With 500, 400 and 300 on show, a new 450 starts at place 3, passes 300 and 400 and stops at
  // place 1. An equal value isn't passed. After the swap, `place` is where the overtaken offer
  // stands, so that one is shocked.
  for (; place > 0 && offer->offerValue > seen_[place - 1]->offerValue; --place) {
    std::swap(seen_[place], seen_[place - 1]);
    Feel(place, Emotion::Shock, kOvertaken);
    const float move = grid->PerformOneAnimationCycle(seen_);
    grid->CardOf(offer)->BringToFront();
    co_await Seconds(move);
  }
  grid->CardOf(offer)->UpdateDisplayData();
  const int index = static_cast<int>(place);
  if (seen_.size() > 1) AssignEmojiToOffersAfterEachMovement(index, index, false);
}

// ---- The war

void OfferShow::PlayWarSong() {
  AudioManager::S()->PlaySong(Song::HOUSERUSH);
  isWarSong_ = true;
}

Task OfferShow::EnterBiddingWarUI() {
  for (const OfferPtr& offer : seen_) Feel(offer, Emotion::Angry);
  offersChanged.Raise();
  co_await Pause(kCalmBeforeWar);
  PlayWarSong();
  HouseScreen::S()->fanfares->ShowWar(seen_);
  Wait isOver = Until([] { return !Hud::ShowingFanfare(); });
  co_await isOver;
  // Asked again, because the status may have changed while the fanfare was showing.
  if (house_->biddingWarCurrentStatus == Status::WillEnterWar) Offers().EnterBiddingWar(*house_);
  offersChanged.Raise();
}

Task OfferShow::PlayTurn() {
  if (biddingWarSkipButtonPressed_) {
    co_await SimulateBiddingWarState();
    co_return;
  }
  auto turn = Offers().war.BiddingWarProcess(*house_);
  if (!turn) co_return;
  grid->BeginWar();
  // Kept for the whole turn: after a fold the card may have lost its offer, so it isn't looked up
  // again to end the highlight.
  OfferCard& card = *grid->CardOf(turn->offer);
  card.BringToFront();
  card.Highlight(true);
  Feel(turn->offer, Emotion::Thinking);
  co_await Pause(kThink);
  if (turn->isBid) {
    co_await PerformOfferBiddingAction(*turn);
  } else {
    co_await PerformOfferFoldingAction(*turn);
  }
  card.Highlight(false);
  offersChanged.Raise();
  co_await Pause(kRest);
}

Task OfferShow::PerformOfferBiddingAction(BiddingWar::Turn turn) {
  OfferCard& card = *grid->CardOf(turn.offer);
  PlayUISound(Sound::TASK_CONFIRM_ALT);
  // The card is given real seconds, hence the factor; Pause applies the pace by itself.
  card.TickUpPrice(kTick * grid->Pace());
  co_await Pause(kTick);
  card.UpdateDisplayData();
  // Takes over the result of the turn. If seen_ stayed behind, Play would show an arrival instead
  // of the next turn.
  seen_ = house_->offers;
  const float move = grid->PerformOneAnimationCycle(seen_);
  AssignEmojiToOffersAfterEachMovement(turn.to, turn.from, true);
  co_await Seconds(move);
}

Task OfferShow::PerformOfferFoldingAction(BiddingWar::Turn turn) {
  Feel(turn.offer, Emotion::Sad);
  co_await Pause(kSettle);
  seen_ = house_->offers;
  const float move = grid->PerformOneAnimationCycle(seen_);
  co_await Seconds(move);
}

// The same bids, without anybody who watches them.
Task OfferShow::SimulateBiddingWarState() {
  grid->BeginWar();
  // Runs the war in the house's data until no turn is left. The grid isn't updated meanwhile, so
  // the losers still have cards that can look sad before DropLosers removes them.
  while (Offers().war.BiddingWarProcess(*house_)) {
  }
  seen_ = house_->offers;
  if (seen_.empty()) co_return;
  grid->SetPace(1);  // he sees the last bid, and then who loses
  OfferCard& best = *grid->CardOf(seen_.front());
  best.BringToFront();
  best.TickUpPrice(kTick);
  Feel(seen_.front(), Emotion::Smirk);
  co_await Seconds(kTick);
  grid->Crown(best);
  grid->ForEach([&](OfferCard& card) {
    card.emotions->Lead(&card == &best);
    if (&card != &best) card.emotions->UpdateEmotion(Emotion::Sad);
  });
  co_await Seconds(kToCompare);
  const float move = grid->DropLosers(seen_.front());
  offersChanged.Raise();
  co_await Seconds(move);
}

Task OfferShow::PlayFinishWarEndVFX() {
  constexpr int kPoppers = 3;
  constexpr float kBetweenPoppers = 0.9f, kLength = 5.2f;
  grid->SetPace(kUsualPace);
  grid->ForEach([](OfferCard& card) { card.emotions->getsBored = false; });
  grid->ShowWinner();
  isKnockingDown_ = true;
  // The result counts as decided only with the blow, and taps are free again once the card has
  // held and grown. Both calls are cancelled by OnDisable.
  CallLater(OfferCard::kBlow, [this] {
    isDecided_ = true;
    offersChanged.Raise();
  });
  CallLater(OfferCard::kBlow + OfferCard::kHolds + OfferCard::kGrows, [this] { isKnockingDown_ = false; });
  Stage::Clear(kLength);
  offersChanged.Raise();
  AudioManager::S()->StopSong();
  WarEndVFX->SetActive(true);
  for (int i = 0; i < kPoppers; ++i)
    CallLater(OfferCard::kBlow + OfferCard::kHolds + static_cast<float>(i) * kBetweenPoppers,
              [] { PlayUISound(Sound::BIDDING_WAR_END); });
  co_await Seconds(kLength);
  WarEndVFX->SetActive(false);
  AudioManager::S()->PlaySong(Song::RENOVATING);
  // Cleared only now: if the show is disabled during the finale, OnDisable still changes the song,
  // but afterwards it leaves the new one alone.
  isWarSong_ = false;
  warWon.Raise(seen_.front());
}

// ---- Feelings

void OfferShow::Feel(const OfferPtr& offer, Emotion emotion, float delay) {
  // An offer without a card is passed over. The delay is fixed at the pace of this moment.
  if (OfferCard* card = grid->CardOf(offer)) card->emotions->UpdateEmotion(emotion, delay * grid->Pace());
}

void OfferShow::ShowLeader() {
  // Needs at least one seen offer, which callers see to.
  grid->ForEach([this](OfferCard& card) { card.emotions->Lead(card.GetOffer() == seen_.front()); });
}

void OfferShow::AssignEmojiToOffersAfterEachMovement(int landingIndex, int startingIndex, bool isAtWar) {
  const bool hasMoved = landingIndex != startingIndex;
  if (landingIndex == 0 || hasMoved) Feel(static_cast<size_t>(landingIndex), Emotion::Smirk, kSmirk);
  if (landingIndex == 1) Feel(size_t{0}, Emotion::Relief, kSmirk);
  ShowLeader();
  if (!isAtWar) return;
  // The overtaken ones now stand one place lower, from landingIndex + 1 to startingIndex. From 3
  // to 1, place 3 is shocked after 0.15 and place 2 after 0.125, both times the pace. Outside a
  // war ShowClimb has already done this at each step.
  for (int passed = startingIndex; passed > landingIndex; --passed) {
    float order = static_cast<float>(startingIndex - passed);
    Feel(static_cast<size_t>(passed), Emotion::Shock, (0.3f - 0.05f * order) / 2);
  }
}

}  // namespace casmora
