/*
 * A lesson of seven steps in which the player taps the buy button, the deed is done and a fanfare
 * follows.
 */
#include "tutorial/firstrun/FirstRunMilestone.h"

namespace casmora {

// The first house becomes the player's.
class MS_BuyHouse : public FirstRunMilestone {
 protected:
  Script Steps() override;
};

DESCRIBE(MS_BuyHouse) {}

TutorialMilestone::Script MS_BuyHouse::Steps() {
  // The price is the change of capital with its sign turned. Step 6 does the deed again and closes
  // both parts, for a lesson that gave up before steps 3 and 5.
  return {
      /* 0 */
      {Open("SignIn"), Open("BuyMenu"),
       Price("BuyMenu/Panel/Content/price", -TutorialHUDManager::ChangeBy(Deed::House).capital), Freeze(1)},
      /* 1 */ {Say(Corvane, WOW, "capital")},
      /* 2 */ {Report("house_details"), Introduce(Bar::Capital), PointAt("BuyMenu/Panel/Content/buyButton")},
      /* 3 */ {Report("buy_house"), Do(Deed::House), Close("BuyMenu"), Freeze(0.6f)},
      /* 4 */ {Next()},
      /* 5 */ {Close("SignIn"), Celebrate(HouseFanfare::HouseBought)},
      /* 6 */ {Do(Deed::House), Close("BuyMenu"), Close("SignIn")},
  };
}

}  // namespace casmora
