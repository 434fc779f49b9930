/*
 * Ties the steps of a lesson to the manager and to the saved preferences. Each step forward saves,
 * lets the manager close what is finished and then looks for the next lesson. The static helpers
 * make the reports and conditions that lessons are built from.
 */
#include "tutorial/InGameTutorialMilestone.h"

#include <map>

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Preferences.h"
#include "hub/Place.h"
#include "liveops/AnalyticsManager.h"
#include "progression/MissionSteps.h"
#include "tutorial/InGameTutorialMainManager.h"

namespace casmora {

DESCRIBE(InGameTutorialMilestone) {
  Field("startsOnRequest", &InGameTutorialMilestone::startsOnRequest);
  Field("repeatable", &InGameTutorialMilestone::repeatable);
  Field("comesBeforeNews", &InGameTutorialMilestone::comesBeforeNews);
}

void InGameTutorialMilestone::Init() {
  TutorialMilestone::Init();
  // Freeze(1) gives an action, and the second pair of brackets runs it right away.
  Freeze(1)();
}

void InGameTutorialMilestone::IncreaseStep() {
  TutorialMilestone::IncreaseStep();
  Preferences::Save();
  auto& lessons = *InGameTutorialMainManager::S();
  // Has to come before the search for the next lesson, which gives up while one is still marked as
  // running.
  lessons.CheckProgress();
  lessons.RunInGameTutorialMilestone();
}

bool InGameTutorialMilestone::IsFinished() const {
  // Either is enough. The manager calls SetAsFinished, which writes the preference, after this has
  // already turned true for the running lesson.
  return Preferences::GetInt(MilestoneKeyString()) == 1 || TutorialMilestone::IsFinished();
}

void InGameTutorialMilestone::SetAsFinished() {
  Preferences::SetInt(MilestoneKeyString(), 1);
  CheckMissionProgress(MissionTrigger::tutorial);
}

TutorialUIScript& InGameTutorialMilestone::Overlay() const {
  return *InGameTutorialMainManager::S()->overlay;
}

TutorialMilestone::Act InGameTutorialMilestone::Report(const char* event) {
  static const std::map<std::string_view, const char*> kMilestones = {
      {"visit_house", "visitHouse"},
      {"back_to_neighborhood", "backToNeighborhood"},
      {"skill_tree", "skillTree"},
      {"tutorial_complete", "secondTutorial"},
  };
  // Keeps the pointer, not the text, so event must outlive the action, as a literal does.
  // "skill_tree" is sent twice, as "tutorial2:skillTree:complete" and under its own name; an event
  // that isn't in the map goes out once.
  return [event] {
    if (auto milestone = kMilestones.find(event); milestone != kMilestones.end())
      AnalyticsManager::LogDesignEvent(fmt::format("tutorial2:{}:complete", milestone->second));
    AnalyticsManager::SendInGameTutorialAnalyticEventHelper(event);
  };
}

TutorialMilestone::Act InGameTutorialMilestone::ReportUnlock(const char* event) {
  return [event] { AnalyticsManager::SendFactsEvent("unlock_tutorial", event); };
}

bool InGameTutorialMilestone::IsIn(std::string_view scene) {
  return SceneLoader::ActiveScene() == scene;
}

bool InGameTutorialMilestone::OwnsHouseHere() {
  const HousePtr house = Place::CurrentCityHouse();
  return house && !house->IsEmptySlot();
}

}  // namespace casmora
