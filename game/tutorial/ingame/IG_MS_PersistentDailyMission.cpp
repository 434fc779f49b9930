/*
 * Opens the mission menu on its daily missions and lets the hosts explain them in three lines,
 * with a report to analytics before and after.
 */
#include "tutorial/ingame/IG_MS_PersistentDailyMission.h"

#include "liveops/Analytics.h"
#include "progression/ui/MissionMenuUIScript.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(IG_MS_PersistentDailyMission) {}

namespace {

// The returned function keeps only the pointer, so the event has to be a string that outlives the
// step, such as a literal.
auto Tell(const char* event) {
  return [event] { Analytics::SendFactsEvent("persistentdailymissions_tutorial", event); };
}

void ShowThem() {
  Hud::Open(HudMenu::Mission, MissionView{.showsDailies = true});
}

}  // namespace

TutorialMilestone::Script IG_MS_PersistentDailyMission::Steps() {
  // ShowThem comes before the first words, so that the hosts speak with the menu open.
  return {
      /* 0 */ {Tell("start_tutorial"), ShowThem, Say(Lisendra, SERIOUS, "tutorial_daily_missions_1")},
      /* 1 */ {Say(Lisendra, HAPPY, "tutorial_daily_missions_2")},
      /* 2 */ {Say(Corvane, TRIUMPH, "tutorial_daily_missions_3")},
      /* 3 */ {Tell("end_tutorial")},
  };
}

}  // namespace casmora
