/*
 * Explains the meter on the offers panel in a few spoken steps inside a house. The profile flag is
 * set in the last step, so a player who leaves before it still meets the start condition next
 * time.
 */
#include "tutorial/ingame/IG_MS_BiddingWar.h"

#include "data/Profile.h"

namespace casmora {

DESCRIBE(IG_MS_BiddingWar) {}

IG_MS_BiddingWar::IG_MS_BiddingWar() : AccountLesson(&Profile::biddingWarTutorial, "biddingWarTutorial") {}

TutorialMilestone::Script IG_MS_BiddingWar::Steps() {
  return {
      /* 0 */ {Say(Corvane, EXPLAINING, "biddingWar_legacy_1")},
      /* 1 */ {Say(Corvane, EXPLAINING, "biddingWar_legacy_2")},
      /* 2 */ {Block(), FrameOnly("Offers/Panel/Content/Meter"), Pass(2)},
      /* 3 */ {FrameOnly("Offers/Panel/Content/Meter"), Say(Corvane, EXPLAINING, "biddingWar_legacy_3")},
      /* 4 */ {Say(Corvane, EXPLAINING, "biddingWar_legacy_4")},
      /* 5 */ {Say(Corvane, EXPLAINING, "biddingWar_legacy_5")},
      /* 6 */ {Remember()},
  };
}

}  // namespace casmora
