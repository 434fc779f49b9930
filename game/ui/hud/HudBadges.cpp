#include "ui/hud/HudBadges.h"

#include "engine/storage/Preferences.h"
#include "hub/ManagerScript.h"
#include "progression/PersistentDailyMissionManager.h"
#include "showcase/VotingManager.h"
#include "ui/hud/HudMenus.h"

namespace casmora {

DESCRIBE(HudBadges) {
  Field("missionsNotification", &HudBadges::missionsNotification);
  Field("eventsNotification", &HudBadges::eventsNotification);
  Field("inventoryNotification", &HudBadges::inventoryNotification);
  Field("newCityNotification", &HudBadges::newCityNotification);
  Field("storeNotification", &HudBadges::storeNotification);
}

DESCRIBE(HudScreenButton) {
  Field("screen", &HudScreenButton::screen);
}

void HudBadges::HideMissionNotification(bool hide) {
  missionsWait_ = !hide;
  ShowMissions();
}

void HudBadges::HideAchievementNotification(bool hide) {
  achievementsWait_ = !hide;
  ShowMissions();
}

void HudBadges::ShowMissions() {
  missionsNotification->ToggleNotificationIcon(missionsWait_ || achievementsWait_, IconType::Heart);
}

void HudBadges::ToggleLandmarkNotification(LandmarkType landmark, bool show, IconType iconType) {
  LandmarkBadge& badge = landmarks_.at(static_cast<size_t>(landmark));
  if (badge.show == show && badge.iconType == iconType) return;
  badge = {show, iconType};
  landmarkChanged.Raise(landmark);
}

void HudBadges::UpdateVotingLandmark() {
  const ManagerScript* hub = ManagerScript::S();
  if (!hub || !hub->votingManager) return;
  ToggleLandmarkNotification(LandmarkType::votingLandmark, VotesWait(*hub));
}

// Today's votes are a daily mission, and the way to learn voting.
bool HudBadges::VotesWait(const ManagerScript& hub) {
  if (!hub.IsFeatureUnlocked(GameConstants::Feature::pollingPlace)) return false;
  const VotingManager& voting = *hub.votingManager;
  const auto& missions = hub.persistentDailyMissionManager->persistentDailyMissions;
  if (missions.contains(PersistentDailyMission::ID::DLY00004) &&
      voting.dailyVoteSetsCount >= voting.maxDailyVoteSets) {
    return !voting.dailyVoteSetRewardCollected;
  }
  return voting.dailyVoteSetsCount < 1 && Preferences::GetInt("IG_MS_Voting") > 0;
}

void HudScreenButton::OnCreate() {
  SetActive(HudMenus::TemplateExists(screen));
}

}  // namespace casmora
