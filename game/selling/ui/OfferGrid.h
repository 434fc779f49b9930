#pragma once
#include "selling/ui/OfferCard.h"
#include "ui/Rows.h"

namespace casmora {

// The cards of all offers, on seven places. They follow the order of the offers that they are given: side by
// side, until the best two fight.
class OfferGrid : public Component {
 public:
  void AttachAllCurrentOffersToGridLayout(const std::vector<OfferPtr>& offers, int targetPrice);  // at once
  // Those that are gone shrink away, others change places, new ones pop up without a price. Gives the seconds
  // that it takes.
  float PerformOneAnimationCycle(const std::vector<OfferPtr>& offers);
  void BeginWar();                           // the meter goes, and the best offer burns
  void Crown(const OfferCard& best);         // before it stands in the best place
  float DropLosers(const OfferPtr& winner);  // who stays on his side of the house; gives the seconds too
  void ShowWinner();                         // the last card that is left, beside the house

  OfferCard* CardOf(const OfferPtr& offer) const;
  template <typename Action>
  void ForEach(Action action) const {  // card that isn't free
    for (size_t i = 0; i < cards.size(); ++i) {
      if (cards[i]->GetOffer()) action(*cards[i]);
    }
  }
  void SetPace(float pace);  // how much longer than usual everything takes
  float Pace() const { return pace_; }

  Rows<OfferCard> cards;
  std::vector<Ref<RectTransform>> place;  // the best one's is the first
  Ref<RectTransform> fire;

 private:
  OfferCard* FreeCard() const;
  void Stage(std::string_view state) const;
  void Put(size_t rank, Vector2 at, float scale, float width) const;
  void BurnAt(const Vector3& position) const;
  Task LeapTo(Vector3 position, float seconds);
  // False when they stay as they are.
  bool LineUp(size_t offers) const;
  bool CentreRow(size_t offers) const;  // in a war, below the best two

  int targetPrice_ = 0;
  float pace_ = 1;
  TaskHandle leap_;
  bool isWar_ = false;
};

}  // namespace casmora
