/*
 * Teaches the player about the reward "tier2Skills": he collects it on the city's road and is then
 * led to the tech tree, where the first locked skill is framed. RoadLesson decides when to start
 * and supplies the steps on the road; the code here adds the dialogue, the reports and the way to
 * the tree.
 */
#include "renovation/ui/TechTreeUIScript.h"
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"

namespace casmora {

// Skills lead to better ones.
class IG_MS_Tier2Skills : public RoadLesson {
 public:
  // RoadLesson compares this string with the rewards on the road and the keys of featureUnlocks,
  // so it must match them exactly.
  IG_MS_Tier2Skills() : RoadLesson("tier2Skills") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_Tier2Skills) {}

namespace {

// Goes by the lock shown on each icon, in the order of the list, and gives null when no lock is
// active.
const TechTreeIconScript* FirstLockedSkill() {
  const auto& skills = places::Skills().icons;
  for (size_t i = 0; i < skills.size(); ++i)
    if (skills[i]->locked->IsActiveSelf()) return skills[i];
  return nullptr;
}

}  // namespace

TutorialMilestone::Script IG_MS_Tier2Skills::Steps() {
  using namespace places;
  // FindRoad may jump over the step behind it, so OpenRoad must stay directly after it.
  // FirstLockedSkill is handed over as a function, to be asked once step 9 has shown the tree.
  return {
      /* 0 */ {ReportUnlock("tier_2_skills_start"), Say(Lisendra, EXCITED, "tutorial_tier_2_skills_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("tier_2_skills_collect"), CloseRoad, Say(Corvane, HAPPY, "tutorial_tier_2_skills_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::renovationStation); }, PointAt(Market)},
      /* 7 */ {[] { Town().Cancel(); }, [] { Hud::Flip(HudMenu::TechTree); }, Freeze(1)},
      /* 8 */ {Frame("TechTreeMenu/Panel/Content/stats/skillTreeButton")},
      /* 9 */ {[] { Skills().ShowTechTree(true); }, ReportUnlock("tier_2_skills_ui_open"), Freeze(1)},
      /* 10 */ {FrameOnly(FirstLockedSkill), Say(Lisendra, EXPLAINING, "tutorial_tier_2_skills_3")},
      /* 11 */ {Say(Corvane, SERIOUS, "tutorial_tier_2_skills_4")},
      /* 12 */ {ReportUnlock("tier_2_skills_complete")},
  };
}

}  // namespace casmora
