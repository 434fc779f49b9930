#include "house/camera/HouseFlights.h"
#include "tutorial/firstrun/FirstRunMilestone.h"
#include "tutorial/firstrun/TutorialRenovationPanel.h"
#include "tutorial/firstrun/TutorialTimeHover.h"

namespace casmora {

// Over the floor plan into the bedroom, which gets its furniture.
class MS_Staging : public FirstRunMilestone {
 protected:
  Script Steps() override;
  void BringIntoView() override;
};

DESCRIBE(MS_Staging) {}

// Two fingers can zoom past the bedroom on the plan, which fits the screen again when the camera comes back.
void MS_Staging::BringIntoView() {
  HouseFlights& flights = House().Flights();
  if (flights.View() != UIState::Interior_TopDown) return;
  flights.GoTo(UIState::Interior);
  flights.GoTo(UIState::Interior_TopDown);
}

TutorialMilestone::Script MS_Staging::Steps() {
  constexpr Work kBed = Work::Staging;
  auto* panel = Part<TutorialRenovationPanel>();
  auto* timer = Part<TutorialTimeHover>();
  auto bedroom = [] { return House().MiddleOf(kBed); };
  auto isInBedroom = [] {
    return House().Flights().Room() == House().RoomOf(kBed) && !HouseFlights::IsFlying();
  };
  auto enterBedroom = [=] {  // who skips steps hasn't tapped it
    if (!isInBedroom()) House().Flights().EnterRoom(House().RoomOf(kBed));
  };
  return {
      {
          /* -1 */ {Wear(Outfit::Concentration), Say(Lisendra, HAPPY, "backButton")},
          /* 0 */
          {Open("BackButton"), Hint("tapBackTooltip"), PointAt("BackButton")},
          /* 1 */ {Report("tap_exit_kitchen"), GoTo(UIState::Interior_TopDown)},
          /* 2 */ {Close("BackButton"), Freeze(0.3f)},
          /* 3 */ {Say(Corvane, EXPLAINING, "stagingIntro")},
          /* 4 */ {Say(Corvane, HAPPY, "stagingFlow")},
          /* 5 */
          {Hint("masterBedroomTooltip"), HoldAt(bedroom), [] { House().LetEnter(House().RoomOf(kBed)); },
           WaitUntil(isInBedroom)},
          /* 6 */
          {Report("enter_bedroom"), enterBedroom, Open("RenovationButton"), Hint("tapRenovationTooltip"),
           PointAt("RenovationButton")},
          /* 7 */
          {Report("tap_renovation_button"), Close("RenovationButton"), [=] { panel->Show(kBed); },
           Hint("tapStagingTooltip"), PointAt([=] { return panel->stagingTab; })},
          /* 8 */ {Report("tap_staging_tab"), [=] { panel->ShowMaterial(); }, Freeze(0.4f)},
          /* 9 */ {Say(Lisendra, HAPPY, "stagingMM1")},
          /* 10 */ {Hint("collectStagingTooltip"), PointAt([=] { return panel->material; })},
          /* 11 */
          {Report("tap_staging_icon"), [=] { panel->ShowColors(); }, [=] { panel->Choose(0); }, Freeze(0.8f)},
          /* 12 */ {Say(Corvane, EXPLAINING, "stagingMM2")},
          /* 13 */ {PointAt([=] { return panel->color[1]; })},
          /* 14 */ {[=] { panel->Choose(1); }, Freeze(1)},
          /* 15 */ {Report("tap_staging_start"), Say(Corvane, EXCITED, "stagingMM3")},
          /* 16 */ {Say(Lisendra, HAPPY, "stagingMM4")},
          /* 17 */ {Hint("tapConfirmTooltip"), PointAt([=] { return panel->confirmButton; }), LookAround()},
          /* 18 */
          {Pay(kBed), [=] { panel->Hide(); }, [=] { timer->Show(kBed); }, [=] { timer->StartTimer(); },
           WaitUntil([=] { return !timer->IsCounting(); })},
          /* 19 */ {Hint("collectFurnitureTooltip"), PointAt([=] { return timer->collectButton; })},
          /* 20 */ {Collect()},
          /* 21 */ {Freeze(0.5f)},
          /* 22 */ {Report("tap_staging_collect"), SayTogether(Lisendra, EXCITED, "listHouseIntro")},
          /* 23 */ {Say(Lisendra, EXCITED, "stagingmm5")},
          /* 24 */ {SayTogether(Lisendra, EXCITED, "listHouseIntro2")},
          /* 25 */ {Open("BackButton"), PointAt("BackButton")},
          /* 26 */ {GoTo(UIState::Interior)},
          /* 27 */ {Freeze(0.5f)},
          /* 28 */ {Say(Corvane, WOW, "listHouseIntro3")},
          /* 29 */
          {BeDone(kBed), Close("BackButton"), Close("RenovationButton"), [=] { panel->Hide(); },
           [=] { timer->SetActive(false); }},
      },
      -1};
}

}  // namespace casmora
