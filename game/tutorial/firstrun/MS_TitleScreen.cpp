#include "backend/GDPRManager.h"
#include "tutorial/firstrun/FirstRunMilestone.h"

namespace casmora {

// The hosts say hello.
class MS_TitleScreen : public FirstRunMilestone {
 protected:
  Script Steps() override;
};

DESCRIBE(MS_TitleScreen) {}

TutorialMilestone::Script MS_TitleScreen::Steps() {
  return {
      /* 0 */ {WaitUntil(GDPRManager::IsLatestPrivacyPolicyAccepted)},
      /* 1 */ {Freeze(0.5f)},
      /* 2 */ {Report("start_tutorial"), Open("SignIn"), SayTogether(Lisendra, HAPPY, "welcome")},
      /* 3 */ {SayTogether(Lisendra, HAPPY, "welcomeContinued")},
      /* 4 */ {SayTogether(Lisendra, HAPPY, "buyIntroduction")},
      /* 5 */ {Freeze(0.2f)},
      /* 6 */ {},
  };
}

}  // namespace casmora
