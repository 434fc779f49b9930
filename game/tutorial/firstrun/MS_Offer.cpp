#include "backend/operations/UserData.h"
#include "engine/storage/Preferences.h"
#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialOfferUIScript.h"

namespace casmora {

// Buyers come, fight and buy.
class MS_Offer : public FirstRunMilestone {
 public:
  void Init() override;

 protected:
  Script Steps() override;
};

DESCRIBE(MS_Offer) {}

// Whoever has seen this war needs no other lesson about wars.
void MS_Offer::Init() {
  FirstRunMilestone::Init();
  Preferences::SetInt("IG_MS_BiddingWar", 1);
  CloudStorageDataManager::UpdateTutorial("biddingWarTutorial");
}

TutorialMilestone::Script MS_Offer::Steps() {
  auto* offers = Part<TutorialOfferUIScript>();
  auto isOver = [=] { return !offers->IsPlaying(); };
  return {
      /* 0 */ {Open("Offers"), Freeze(1)},
      /* 1 */ {Next()},
      /* 2 */ {Say(Corvane, EXPLAINING, "offersList", Half::Right)},
      /* 3 */ {[=] { offers->ProcessStep1(); }, WaitUntil(isOver)},
      /* 4 */ {Say(Corvane, EXPLAINING, "biddingWarFail", Half::Left)},
      /* 5 */ {PointAt("Offers/Panel/Content/Next/next/rushButton")},
      /* 6 */ {Report("dedicated_tutorial_rush_offer"), [=] { offers->ProcessStep2(); }, WaitUntil(isOver)},
      /* 7 */ {PlaySong(Song::HOUSERUSH), Celebrate([=](HouseFanfares& fanfares) {
                 fanfares.ShowWar(offers->Present());
               })},
      /* 8 */ {Say(Corvane, TRIUMPH, "biddingWarTriggered")},
      /* 9 */ {[=] { offers->ProcessStep3(); }, WaitUntil(isOver)},
      /* 10 */ {Say(Corvane, EXPLAINING, "offersAccept")},
      /* 11 */ {PointAt("Result/Panel/Content/acceptButton")},
      /* 12 */
      {Report("dedicated_tutorial_accept_offer"), Close("Result"), Close("Offers"),
       PlaySong(Song::RENOVATING), Do(Deed::Sale),
       Celebrate([=](HouseFanfares& fanfares) { fanfares.ShowSale(offers->Sale()); })},
      /* 13 */ {Close("Result"), Close("Offers"), PlaySong(Song::RENOVATING), Do(Deed::Sale)},
  };
}

}  // namespace casmora
