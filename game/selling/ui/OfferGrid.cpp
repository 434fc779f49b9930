#include "selling/ui/OfferGrid.h"

#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(OfferGrid) {
  Field("offer", &OfferGrid::cards);
  Field("place", &OfferGrid::place);
}

namespace {

using Sound = UISoundType;

constexpr float kMove = 0.3f, kRemove = 0.15f, kPop = 0.15f;  // seconds at the usual pace

}  // namespace

void OfferGrid::AttachAllCurrentOffersToGridLayout(const std::vector<OfferPtr>& offers, int targetPrice) {
  targetPrice_ = targetPrice;
  cards.Fill(place.size(), [&](OfferCard& card, size_t rank) {
    rank < offers.size() ? card.AssignOffer(offers[rank], targetPrice, true) : card.Clear();
    card.StandAt(static_cast<int>(rank), *place[rank]);
  });
}

float OfferGrid::PerformOneAnimationCycle(const std::vector<OfferPtr>& offers) {
  float seconds = 0;
  auto takes = [&](float time) {
    seconds = std::max(seconds, time * pace_);
    return time * pace_;
  };
  ForEach([&](OfferCard& card) {
    auto rank = std::ranges::find(offers, card.GetOffer()) - offers.begin();
    if (rank == std::ssize(offers)) {
      PlayUISound(Sound::TASK_CANCEL);
      card.Shrink(takes(kRemove));
    } else if (rank != card.Rank()) {
      card.MoveTo(static_cast<int>(rank), *place.at(static_cast<size_t>(rank)), takes(kMove));
    }
  });
  for (size_t rank = 0; rank < offers.size(); ++rank) {
    OfferCard* card = CardOf(offers[rank]) ? nullptr : FreeCard();
    if (!card) continue;
    PlayUISound(Sound::OFFER_ADDED);
    card->AssignOffer(offers[rank], targetPrice_, false);
    card->StandAt(static_cast<int>(rank), *place.at(rank));
    card->PopUp(takes(kPop));
  }
  return seconds;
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
    if (!cards[i]->GetOffer()) return cards[i];
  }
  return nullptr;
}

void OfferGrid::SetPace(float pace) {
  pace_ = pace;
  for (size_t i = 0; i < cards.size(); ++i) cards[i]->emotions->pace = pace;
}

}  // namespace casmora
