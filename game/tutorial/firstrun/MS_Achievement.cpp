/*
 * A lesson of 19 steps numbered from −1, in which the player claims hearts and spends them on a
 * contractor. Taps on buttons, words and short pauses lead from one step to the next. From step 4
 * on, going on also asks TutorialMainManager to load the main menu in advance.
 */
#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialMainManager.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

// Hearts for a deed, a second contractor for the hearts, and off to the city.
class MS_Achievement : public FirstRunMilestone {
 public:
  void IncreaseStep() override;

 protected:
  Script Steps() override;
};

DESCRIBE(MS_Achievement) {}

void MS_Achievement::IncreaseStep() {
  constexpr int stepToStartPreloadingMainMenu = 4;
  FirstRunMilestone::IncreaseStep();
  // Asked again at each step from 4 to 17, so the call has to bear repetition. A lesson that gives
  // up early jumps to 17 and still gets here.
  if (currentStep >= stepToStartPreloadingMainMenu) TutorialMainManager::S()->CheckAndPreloadMainMenu();
}

TutorialMilestone::Script MS_Achievement::Steps() {
  // Runs in step 5 while Missions is still open, since the hearts start from its claim button;
  // step 6 closes it. Without button or particles the step goes on with no show.
  auto throwHearts = [] {
    const Object* button = World::FindObject("Missions/Panel/Content/claimButton");
    if (auto* particles = UIParticleManager::S(); particles && button)
      particles->SpawnParticle(ParticleType::HEARTS, RectTransform::Of(button)->WorldCenter().XY(),
                               RectTransform::Of(*Hud().hearts));
  };
  // currentStep starts at −2, and −2 + 19 = 17 is the last step. It does both deeds again, in
  // their order, because a lesson that gives up may have left out steps 6 and 12.
  return {{
              /* -1 */ {Open("Achievement"), PointAt("Achievement/Panel/Content/continueButton")},
              /* 0 */ {Close("Achievement"), Freeze(0.5f)},
              /* 1 */ {Say(Lisendra, SERIOUS, "hardCurrency")},
              /* 2 */
              {Open("MissionsButton"), Hint("tapAchievementsTooltip"), PointAt("MissionsButton")},
              /* 3 */ {Open("Missions"), Freeze(0.5f)},
              /* 4 */ {Hint("tapClaimTooltip"), PointAt("Missions/Panel/Content/claimButton")},
              /* 5 */ {Report("achievement_collect"), throwHearts, Freeze(0.5f)},
              /* 6 */ {Do(Deed::Achievement), Close("Missions"), Close("MissionsButton"), Freeze(1)},
              /* 7 */ {Introduce(Bar::Contractors), Say(Lisendra, EXCITED, "storeAndWorkers")},
              /* 8 */ {Open("StoreButton"), Freeze(0.3f)},
              /* 9 */ {Hint("tapStoreTooltip"), PointAt("StoreButton")},
              /* 10 */ {Open("Store"), PointAt("Store/Panel/Content/contractor")},
              /* 11 */ {Open("BuyPopup"), PointAt("BuyPopup/Panel/Content/yesButton")},
              /* 12 */
              {Report("purchase_contractor"), Close("BuyPopup"), Do(Deed::Contractor),
               Say(Lisendra, EXPLAINING, "workerIntro")},
              /* 13 */ {Close("Store"), SayTogether(Lisendra, EXCITED, "compliment")},
              /* 14 */ {Say(Corvane, TRIUMPH, "tavikComment")},
              /* 15 */ {Say(Lisendra, HAPPY, "wacoTexas")},
              /* 16 */ {Report("end_tutorial"), SayTogether(Corvane, HAPPY, "loadingStart")},
              /* 17 */ {Do(Deed::Achievement), Do(Deed::Contractor)},
          },
          -1};
}

}  // namespace casmora
