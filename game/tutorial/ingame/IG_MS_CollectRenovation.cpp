/*
 * Takes a beginner to the room of the job that ends first, after a line of dialogue. The start
 * needs at most one flipped house and UpdateFinished marks the lesson from two on, so the two
 * never overlap.
 */
#include "tutorial/ingame/IG_MS_CollectRenovation.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"
#include "renovation/Jobs.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

DESCRIBE(IG_MS_CollectRenovation) {}

namespace {

JobPtr NextToEnd() {
  return FindJob(FirstJobToEnd());
}

}  // namespace

bool IG_MS_CollectRenovation::CheckMilestoneStart() {
  return IsIn("House") && OwnsHouseHere() && PlayerProfile().numHousesFlipped <= 1 && NextToEnd();
}

void IG_MS_CollectRenovation::UpdateFinished() {
  if (PlayerProfile().numHousesFlipped > 1) Preferences::SetInt(MilestoneKeyString(), 1);
}

TutorialMilestone::Script IG_MS_CollectRenovation::Steps() {
  return {
      /* 0 */ {Say(Lisendra, TRIUMPH, "tutorial_job1_complete")},
      /* 1 */
      {[] {
        // Asked for again, since the job that allowed the start may be gone after the dialogue.
        if (JobPtr job = NextToEnd()) SceneScreen::S()->GoToRoom(job->room, -1);
      }},
  };
}

}  // namespace casmora
