/*
 * Leads from a reward on the road to the guild building in town and opens the guild menu. The road
 * closes before the flight to the building, and the flight is cancelled before the menu opens, so
 * that one view gives way to the next.
 */
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"

namespace casmora {

// Squads, in which players help each other.
class IG_MS_GuildCreation : public RoadLesson {
 public:
  IG_MS_GuildCreation() : RoadLesson("guildCreation") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_GuildCreation) {}

TutorialMilestone::Script IG_MS_GuildCreation::Steps() {
  using namespace places;
  // Wrapped in a function, so that the building is looked up for the step and not while the script
  // is built.
  const auto building = [] { return Building(LandmarkType::guildLandmark); };
  return {
      /* 0 */ {ReportUnlock("guild_creation_start"), Say(Lisendra, EXCITED, "tutorial_guild_creation_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */
      {ReportUnlock("guild_creation_collect"), CloseRoad,
       Say(Corvane, EXPLAINING, "tutorial_guild_creation_2")},
      /* 6 */ {[] { Town().FlyToLandmark(LandmarkType::guildLandmark); }, PointAt(building)},
      /* 7 */ {[] { Town().Cancel(); }, [] { Hud::Toggle(HudMenu::Guild, true); }, Freeze(1)},
      /* 8 */ {Say(Corvane, EXPLAINING, "tutorial_guild_creation_3")},
      /* 9 */ {ReportUnlock("guild_creation_complete")},
  };
}

}  // namespace casmora
