#pragma once
#include <vector>

#include "selling/SoldHouse.h"
#include "selling/ui/OfferGrid.h"
#include "selling/ui/OfferMatchUIScript.h"
#include "selling/ui/OfferMeter.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The buyers of the first house. All that they do is settled: one more offer comes, then one that is high
// enough for a war, and in the end they fight until one couple is left.
class TutorialOfferUIScript : public MenuUIScript {
 public:
  static constexpr int kTargetPrice = 62'400;

  // Each takes a while.
  void ProcessStep1() { playing_ = StartTask(WaitForOffer()); }
  void ProcessStep2() { playing_ = StartTask(RushOffer()); }
  void ProcessStep3() { playing_ = StartTask(Fight()); }
  const std::vector<OfferPtr>& Present() const { return present_; }  // the best first
  SoldHouse Sale() const;                                            // to those who have won
  bool IsPlaying() const { return playing_.IsRunning(); }

  Ref<OfferGrid> grid;
  Ref<OfferMeter> meter;
  Ref<CMTextUIHelper> targetPrice, newNextOfferTime;
  Ref<Object> next, race, warResult;  // one strip: counts down to the next offer, then tells of the war
  Ref<CMTextUIHelper> buyersLeft, title;
  Ref<UIImage> roof;
  Ref<Object> warEndVFX;
  Ref<MenuUIScript> result;
  Ref<CMAvatarMaker> winner;
  Ref<CMTextUIHelper> winningPrice, wantedPrice;
  Ref<OfferMatchUIScript> budgetMatch, sizeMatch, styleMatch;

 protected:
  void OnShow() override;

 private:
  struct Turn;

  Task WaitForOffer();
  Task RushOffer();
  Task Fight();
  void ShowWar();
  void ShowBuyersLeft() const;
  Task Bid(size_t buyers, int price);
  Task Fold(size_t buyers);
  Task ShowResult();
  Task Arrange();  // by what they give
  Task Settle();
  Task Overtake(size_t buyers);  // the next better ones
  OfferCard& CardOf(size_t buyers) const { return *grid->CardOf(offers_.at(buyers)); }
  void Add(size_t buyers);
  void ShowTime(int seconds) const;
  Task CountDown(int seconds);  // to the next offer

  std::vector<OfferPtr> offers_, present_;  // all who ever come; those who are there, the best first
  TaskHandle playing_, countdown_;
};

}  // namespace casmora
