#include "backend/GDPRManager.h"
#include "tutorial/TutorialDialogueSystem.h"
#include "tutorial/firstrun/FirstRunMilestone.h"

namespace casmora {

// The hosts say hello.
class MS_TitleScreen : public FirstRunMilestone {
 protected:
  Script Steps() override;

 private:
  static Act Wave(bool wave);
};

DESCRIBE(MS_TitleScreen) {}

TutorialMilestone::Act MS_TitleScreen::Wave(bool wave) {
  return [wave] { TutorialDialogueSystem::S()->Child("mainPanel/Stage/Greeting")->SetActive(wave); };
}

TutorialMilestone::Script MS_TitleScreen::Steps() {
  return {
      /* 0 */ {WaitUntil(GDPRManager::IsLatestPrivacyPolicyAccepted)},
      /* 1 */ {Freeze(0.5f)},
      /* 2 */ {Report("start_tutorial"), Open("SignIn"), Wave(true), SayTogether(Lisendra, HAPPY, "welcome")},
      /* 3 */ {SayTogether(Lisendra, HAPPY, "welcomeContinued")},
      /* 4 */ {Wave(false), SayTogether(Lisendra, HAPPY, "buyIntroduction")},
      /* 5 */ {Freeze(0.2f)},
      /* 6 */ {},
  };
}

}  // namespace casmora
