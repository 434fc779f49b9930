/*
 * Frames the days in the login bonus menu while Lisendra speaks one line, then ends on an empty
 * step.
 */
#include "tutorial/ingame/IG_MS_LoginBonusLegacy.h"

namespace casmora {

DESCRIBE(IG_MS_LoginBonusLegacy) {}

TutorialMilestone::Script IG_MS_LoginBonusLegacy::Steps() {
  return {
      /* 0 */ {FrameOnly("LoginBonusMenu/Panel/Content/days"),
               SayTogether(Lisendra, EXCITED, "tutorial_loginBonus_legacy_1")},
      /* 1 */ {},
  };
}

}  // namespace casmora
