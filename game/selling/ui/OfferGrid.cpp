/*
 * Lays out the offers of a sale and animates them as they change, from the first bids through a
 * bidding war to the winner. Places are laid out first and the cards are then sent to them, where
 * the index in the offers is the rank, 0 being the best. AttachAllCurrentOffersToGridLayout starts
 * it, and isWar_ then decides between lines beside the house and two bidders with a row. The steps
 * that take time return their seconds, so that a caller can wait before the next one.
 */
#include "selling/ui/OfferGrid.h"

#include "engine/animation/Animator.h"
#include "hub/UISoundType.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

DESCRIBE(OfferGrid) {
  Field("offer", &OfferGrid::cards);
  Field("place", &OfferGrid::place);
  Field("fire", &OfferGrid::fire);
}

namespace {

using Sound = UISoundType;

constexpr size_t kFirstInRow = 2;
constexpr float kColumn = 536, kColumnTop = 276, kColumnHeight = 710;  // beside the house, the best on top
constexpr float kLineStep = 222, kWidestLineStep = 236;
constexpr size_t kInColumn = 4;  // more stand in two, the second one between the strips at the house
constexpr float kTwoColumns[] = {574, 242}, kTwoTops[] = {200, 130}, kTwoStep = 166;
constexpr float kApart = 520, kBestScale = 1, kSecondScale = 0.88f;  // beside it, in a war
constexpr float kRow = 520, kRowHeight = -220, kCard = 256, kStep = 264, kLine = 156, kLargest = 1.14f;
constexpr float kMove = 0.3f, kRemove = 0.2f, kPop = 0.15f;  // seconds at the usual pace
constexpr float kFalls = 0.45f;

}  // namespace

void OfferGrid::AttachAllCurrentOffersToGridLayout(const std::vector<OfferPtr>& offers, int targetPrice) {
  targetPrice_ = targetPrice;
  Owner()->SetAsFirstSibling();
  Stage("Bids");
  Get<Animator>()->Play("Bids");
  isWar_ = false;
  LineUp(offers.size());
  // One card for each place. Those beyond the offers are emptied but still stand in their places,
  // ready for a newcomer.
  cards.Fill(place.size(), [&](OfferCard& card, size_t rank) {
    rank < offers.size() ? card.AssignOffer(offers[rank], targetPrice, true) : card.Clear();
    card.StandAt(static_cast<int>(rank), *place[rank]);
  });
}

float OfferGrid::PerformOneAnimationCycle(const std::vector<OfferPtr>& offers) {
  float seconds = 0;
  // Scales a time by the pace and remembers the longest, because the animations run side by side.
  auto takes = [&](float time) {
    seconds = std::max(seconds, time * pace_);
    return time * pace_;
  };
  const size_t firstInRow = isWar_ ? kFirstInRow : 0;
  // Before any card moves, as the number of offers shifts the places themselves.
  const bool isRowMoving = isWar_ ? CentreRow(offers.size()) : LineUp(offers.size());
  ForEach([&](OfferCard& card) {
    // With A, B, C turning into B, A, D, the first two swap, C shrinks and D pops up if a card is
    // free. At the usual pace that takes 0.3 seconds, the time of the swap.
    auto rank = std::ranges::find(offers, card.GetOffer()) - offers.begin();
    if (rank == std::ssize(offers)) {
      PlayUISound(Sound::TASK_CANCEL);
      // Shrink may take longer than asked, so its own answer counts.
      seconds = std::max(seconds, card.Shrink(kRemove * pace_));
    } else if (rank != card.Rank() || (isRowMoving && rank >= static_cast<int>(firstInRow))) {
      if (isWar_ && rank == 0) fire->Get<Animator>()->Play("Leap");
      card.MoveTo(static_cast<int>(rank), *place.at(static_cast<size_t>(rank)), takes(kMove));
    }
  });
  for (size_t rank = 0; rank < offers.size(); ++rank) {
    // Cards that are still shrinking aren't free. An offer that finds none is passed over in this
    // cycle.
    OfferCard* card = CardOf(offers[rank]) ? nullptr : FreeCard();
    if (!card) continue;
    PlayUISound(Sound::OFFER_ADDED);
    card->AssignOffer(offers[rank], targetPrice_, false);
    card->StandAt(static_cast<int>(rank), *place.at(rank));
    card->PopUp(takes(kPop));
  }
  return seconds;
}

void OfferGrid::BeginWar() {
  // A second call during the war does nothing.
  if (std::exchange(isWar_, true)) return;
  Stage("War");
  Get<Animator>()->Play("War");
  Put(0, {-kApart, OfferCard::kBelow * (kBestScale - 1)}, kBestScale, kCard);
  // Lowered by 296 * 0.12, about 36, so that the smaller card's lower edge is level with the best
  // one's, 296 below the centre line.
  Put(1, {kApart, OfferCard::kBelow * (kSecondScale - 1)}, kSecondScale, kCard);
  size_t offers = 0;
  ForEach([&offers](const OfferCard&) { ++offers; });
  CentreRow(offers);
  ForEach([this](OfferCard& card) {
    card.MoveTo(card.Rank(), *place.at(static_cast<size_t>(card.Rank())), kMove);
  });
  BurnAt(place[0]->LocalPosition());
  // Waits for the cards to reach their places before the grid comes to the front.
  CallLater(kMove, [this] { Owner()->SetAsLastSibling(); });  // stars and target lie on the strip then
}

// The price burns, not its bidder.
void OfferGrid::BurnAt(const Vector3& position) const {
  constexpr float kPrice = 111;
  fire->SetLocalPosition(position + Vector3(0, kPrice, 0));
}

// Behind the house.
Task OfferGrid::LeapTo(Vector3 position, float seconds) {
  const Vector3 from = place[0]->LocalPosition();
  for (float time = 0; time < seconds; time += Clock::Delta()) {
    BurnAt(Lerp(from, position, Ease(Easing::InOut, time / seconds)));
    co_await NextFrame();
  }
  BurnAt(position);
}

void OfferGrid::Put(size_t rank, Vector2 at, float scale, float width) const {
  place.at(rank)->SetAnchoredPosition(at);
  place[rank]->SetLocalScale(Vector3::One() * scale);
  place[rank]->SetWidth(width);
}

bool OfferGrid::LineUp(size_t offers) const {
  const Vector2 before = place[0]->AnchoredPosition();
  if (offers > kInColumn) {
    for (size_t i = 0; i < place.size(); ++i) {
      // There are two columns of four, so this layout holds at most eight places. Place 5 is the
      // second in the second column, at x 242 and y 130 - 166 = -36.
      const size_t column = i / kInColumn;
      const float y = kTwoTops[column] - kTwoStep * static_cast<float>(i % kInColumn);
      Put(i, {kTwoColumns[column], y}, kTwoStep / kLineStep, OfferCard::kLineWidth);
    }
  } else {
    // No offers count as one, which avoids a division by zero.
    const auto count = static_cast<float>(std::max<size_t>(offers, 1));
    // Three offers get the widest step of 236, so the first stands at 276 - 118 = 158; four share
    // the height at 177.5 each.
    const float step = std::min(kWidestLineStep, kColumnHeight / count);
    float y = kColumnTop - step / 2;
    for (size_t i = 0; i < place.size(); ++i, y -= step)
      Put(i, {kColumn, y}, step / kLineStep, OfferCard::kLineWidth);
  }
  // The places of one column share a step, so the first tells whether they shifted.
  return place[0]->AnchoredPosition() != before;
}

void OfferGrid::Crown(const OfferCard& best) {
  ForEach([&](OfferCard& card) { card.Crown(&card == &best); });
  // The fire burns at the first place, so it has to cross over when the runner-up is the best.
  // ShowWinner stops it through leap_.
  if (best.Rank() == 1) leap_ = StartTask(LeapTo(place[1]->LocalPosition(), kMove * pace_));
}

float OfferGrid::DropLosers(const OfferPtr& winner) {
  Owner()->SetAsLastSibling();  // stars and target lie on the strip
  float seconds = 0;
  ForEach([&](OfferCard& card) {
    // A winner from the row goes to the first place, while one of the best two stays put, since
    // ShowWinner later tells left from right by the rank.
    if (card.GetOffer() != winner)
      seconds = std::max(seconds, card.Shrink(kFalls * pace_));
    else if (card.Rank() >= static_cast<int>(kFirstInRow))
      card.MoveTo(0, *place[0], kMove * pace_);
  });
  PlayUISound(Sound::TASK_CANCEL);
  return seconds;
}

void OfferGrid::ShowWinner() {
  StopTask(leap_);
  ForEach([this](OfferCard& card) {
    // Whoever is still here wins, so the time from DropLosers must have passed and the losers'
    // cards be empty.
    card.Win();
    Get<Animator>()->Play(card.Rank() == 1 ? "WonRight" : "WonLeft");
  });
  Stage("Won");
  CallLater(OfferCard::kBlow, [this] {
    auto* panel = GetInParents<CMAnimUIObjectScript>()->Get<Animator>();
    if (panel->IsIn("Idle")) panel->Play("Panel_Struck");  // else it comes or leaves
  });
}

// The meter and the strip below the cards move with them.
void OfferGrid::Stage(std::string_view state) const {
  Owner()->Parent()->Get<Animator>()->Play(state);
}

// Between the best two; many stand in two lines.
bool OfferGrid::CentreRow(size_t offers) const {
  constexpr int kLongest = 3;
  // Counts the row without the best two, but at least one, so that inLine is never zero. There
  // must be at least three places. More than three cards are split into two lines, the first
  // taking the odd one.
  const int count = static_cast<int>(std::clamp(offers, kFirstInRow + 1, place.size()) - kFirstInRow),
            inLine = count > kLongest ? (count + 1) / 2 : count;
  const float scale =
      std::min(count > kLongest ? 0.82f : kLargest, kRow / (kStep * static_cast<float>(inLine)));
  const Vector3 first = place[kFirstInRow]->LocalPosition();
  for (int i = 0; i < static_cast<int>(place.size() - kFirstInRow); ++i) {
    // Each line is centred by itself. With seven offers the row has five: three at -1, 0 and 1,
    // then two at -0.5 and 0.5, in steps of 264 times the scale of about 0.66.
    const int line = i / inLine, inThis = std::min(inLine, count - line * inLine);
    const float x = static_cast<float>(i % inLine) - static_cast<float>(std::max(inThis, 1) - 1) / 2;
    Put(kFirstInRow + static_cast<size_t>(i),
        Vector2(x * kStep, static_cast<float>(line) * kLine) * scale + Vector2(0, kRowHeight), scale, kCard);
  }
  return place[kFirstInRow]->LocalPosition() != first;
}

OfferCard* OfferGrid::CardOf(const OfferPtr& offer) const {
  OfferCard* found = nullptr;
  ForEach([&](OfferCard& card) {
    if (card.GetOffer() == offer) found = &card;
  });
  return found;
}

OfferCard* OfferGrid::FreeCard() const {
  for (size_t i = 0; i < cards.size(); ++i) {
    // Null if each card is taken, which callers have to check.
    if (!cards[i]->GetOffer()) return cards[i];
  }
  return nullptr;
}

void OfferGrid::SetPace(float pace) {
  pace_ = pace;
  // Reaches the cards that exist now, free ones too; cards made later don't get it from here.
  for (size_t i = 0; i < cards.size(); ++i) cards[i]->emotions->pace = pace;
}

}  // namespace casmora
