#pragma once
#include "selling/BiddingWar.h"
#include "selling/ui/OfferGrid.h"

namespace casmora {

// Plays what happens among the buyers, one step after the other: new ones come and climb to their place, and
// when there are enough of them they fight until one is left. The house has the truth already.
class OfferShow : public Component {
 public:
  void Begin(const HousePtr& house);
  bool MayOpen(const OfferCard& card) const;                   // to look at its buyers
  bool IsUpToDate() const { return seen_ == house_->offers; }  // nobody is on the way to his place
  int CountFrom(int price) const;                              // of the offers that one sees
  void Hurry();  // whoever is on the way, as the next one is called

  bool IsKnockingDown() const { return isKnockingDown_; }  // nothing else asks to be tapped
  bool IsDecided() const { return isDecided_; }            // by the gavel

  bool IsFast() const { return speedUpButtonPressed_; }
  void BiddingWarSpeedUpButtonPressed();
  void BiddingWarSkipButtonPressed();

  Event<> offersChanged;  // what one sees of them
  Event<const OfferPtr&> warWon;

  Ref<OfferGrid> grid;
  Ref<Object> WarEndVFX;

 protected:
  void OnDisable() override;

 private:
  Task Play();
  bool IsArriving(const OfferPtr& offer) const;
  Task ShowArrival();
  Task ShowClimb(OfferPtr offer);
  void ShowAll();
  void PlayWarSong();
  Task EnterBiddingWarUI();
  Task PlayTurn();
  Task PerformOfferBiddingAction(BiddingWar::Turn turn);
  Task PerformOfferFoldingAction(BiddingWar::Turn turn);
  Task SimulateBiddingWarState();
  Task PlayFinishWarEndVFX();
  void ShowLeader();
  void AssignEmojiToOffersAfterEachMovement(int landingIndex, int startingIndex, bool isAtWar);
  void Feel(const OfferPtr& offer, OfferBiddingWarEmotion emotion, float delay = 0);
  void Feel(size_t index, OfferBiddingWarEmotion emotion, float delay) {
    if (index < seen_.size()) Feel(seen_[index], emotion, delay);
  }
  Task Pause(float seconds);  // at the present pace

  HousePtr house_;
  std::vector<OfferPtr> seen_;  // in the order of their cards
  bool speedUpButtonPressed_ = false, biddingWarSkipButtonPressed_ = false, isWarSong_ = false,
       isKnockingDown_ = false, isDecided_ = false;
  double spedUpAt_ = 0;
};

}  // namespace casmora
