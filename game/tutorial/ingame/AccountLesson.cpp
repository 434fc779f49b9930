/*
 * Ties a lesson to a flag in the player's profile: the local preference is written afresh from
 * that flag, as 1 or 0, so the profile overrules what the device had stored.
 */
#include "tutorial/ingame/AccountLesson.h"

#include "backend/operations/UserData.h"
#include "data/Profile.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"

namespace casmora {

bool AccountLesson::IsKnown() const {
  return PlayerProfile().*flag_;
}

void AccountLesson::UpdateFinished() {
  Preferences::SetInt(MilestoneKeyString(), IsKnown() ? 1 : 0);
}

TutorialMilestone::Act AccountLesson::Remember() {
  return [this] {
    PlayerProfile().*flag_ = true;
    CloudStorageDataManager::UpdateTutorial(name_);
  };
}

}  // namespace casmora
